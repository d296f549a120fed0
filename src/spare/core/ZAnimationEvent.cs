namespace Orvane;

/// <summary>Lets a clip call code: <c>LinkEvent</c> with a number runs the callback that was added at that place.</summary>
public sealed class ZAnimationEvent : ZComponentBase
{
    private readonly List<Action> callbackList = [];

    public void AddEvent(Action callback) => callbackList.Add(callback);
    public void ClearEvent() => callbackList.Clear();

    public void LinkEvent(int index)
    {
        if (index >= 0 && index < callbackList.Count)
            callbackList[index]();
    }
}

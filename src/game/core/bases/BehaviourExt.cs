namespace Orvane;

/// <summary>Things to do later. They run in game time and die with the component that owns them.</summary>
public static class BehaviourExt
{
    /// <summary>Runs the callback after so many seconds of game time; 0 means in the next frame.</summary>
    public static void Delay(this Component owner, float time, Action? callback)
    {
        if (callback is null)
            return;
        owner.StartRoutine(time == 0 ? DoDelay0(callback) : DoDelay(time, callback));
    }

    public static IEnumerator<Wait> DoDelay(float time, Action? callback)
    {
        yield return Wait.Seconds(time);
        callback?.Invoke();
    }

    public static IEnumerator<Wait> DoDelay0(Action? callback)
    {
        yield return Wait.Frame;
        callback?.Invoke();
    }
}

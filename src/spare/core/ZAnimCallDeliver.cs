namespace Orvane;

/// <summary>Lets a clip call operations that its template names: <c>CallByIndex</c> with the number of the entry.</summary>
public sealed class ZAnimCallDeliver : Component
{
    [Authored] public Handlers[] Events { get; set; } = [];

    public void CallByIndex(int index)
    {
        if (index >= 0 && index < Events.Length)
            Events[index].Invoke();
    }
}

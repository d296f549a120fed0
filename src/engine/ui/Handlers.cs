namespace Orvane.Engine;

/// <summary>What happens on a click: the template's calls first, then what code added.</summary>
public sealed class Handlers
{
    private readonly List<Action> added = [];

    /// <summary>The template's calls; copies of the object get their own.</summary>
    internal List<HandlerCall> Authored { get; } = [];

    public void Add(Action a) => added.Add(a);
    public void Remove(Action a) => added.Remove(a);

    /// <summary>Removes what code added; the template's calls stay.</summary>
    public void Clear() => added.Clear();

    /// <summary>The template's calls that no component at or above its object has.</summary>
    public IEnumerable<string> Unanswered => Authored.Where(static call => !call.IsAnswered).Select(static call => call.ToString());

    public void Invoke()
    {
        foreach (var call in Authored)
            call.Invoke();
        if (added.Count == 0)
            return;
        // A handler may add or remove others.
        foreach (var action in added.ToArray())
            Safely.Call(action);
    }
}

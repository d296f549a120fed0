using System.Reflection;

namespace Orvane;

/// <summary>Base of dialogs, views and managers: clip animations with a callback, buttons bound by name, log lines.</summary>
public abstract class ZComponentBase : ZBehaviourBase
{
    /// <summary>The node of an interface element.</summary>
    public RectNode RectNode => (RectNode)Node;

    /// <summary>
    /// Plays a clip of this object and answers its length; the callback follows when it has ended. Without such a
    /// clip the callback runs at once and the answer is 0.
    /// </summary>
    public float PlayAnimation(string name, Action? callback = null)
    {
        if (Object.Get<ClipPlayer>() is not { } player || player.Get(name) is null)
        {
            callback?.Invoke();
            return 0;
        }
        var length = player.Play(name);
        this.Delay(length, callback);
        return length;
    }

    public void StopAllAnimation() => Object.Get<ClipPlayer>()?.Stop();

    public void ZLog(string msg) => Log.Info(Line(msg));
    public void ZError(string msg) => Log.Error(Line(msg));

    /// <summary>Shows a value on the debug panel.</summary>
    public void DEBUG_INFO(string key, string value) => GetEventComp().Send(DebugSetValue.Create(key, value));

    /// <summary>
    /// Lets each button at or below <paramref name="root"/> call the public operation of this class that has the name
    /// of the button's object. What is switched off, and all below it, is left out.
    /// </summary>
    public void BindBtns(Node root)
    {
        if (!root.Object.Active)
            return;
        if (root.Object.Get<Button>() is { } button
            && GetType().GetMethod(root.Object.Name, BindingFlags.Public | BindingFlags.Instance, Type.EmptyTypes) is { } operation)
            button.Click.Add(() => operation.Invoke(this, BindingFlags.DoNotWrapExceptions, null, null, null));
        foreach (var child in root.Children)
            BindBtns(child);
    }

    private static string Line(string msg) => $"ZLog >> {Machine.UtcNow.ToLocalTime():HH:mm:ss.fff}, name: {msg}";
}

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

    /// <summary>
    /// Plays a clip of another object; the callback comes when it has ended, by way of the owner, so never while the
    /// owner is switched off. Without such a clip the callback runs at once and the answer is false.
    /// </summary>
    public static bool PlayObjectAnimation(this Component? owner, Component? target, string name, Action? callback = null)
    {
        if (!owner.Exists() || !target.Exists())
            return false;
        if (target.Object.Get<ClipPlayer>() is not { } player || player.Get(name) is null)
        {
            callback?.Invoke();
            return false;
        }
        var length = player.Play(name);
        if (owner.Object.ActiveInTree)
            owner.StartRoutine(DoDelay(length, callback));
        return true;
    }

    /// <summary>Switches the first child of that name on or off after a while.</summary>
    public static void DelaySetChildVisibleByName(this Component owner, float delay, Node? target, string childName, bool visible) =>
        owner.Delay(delay, () =>
        {
            if (target is null || !target.Object.Exists())
                return;
            foreach (var child in target.Children)
            {
                if (child.Object.Name != childName)
                    continue;
                child.Object.Active = visible;
                return;
            }
        });
}

namespace Orvane;

public static class SpareBehaviour
{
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
            owner.StartRoutine(BehaviourExt.DoDelay(length, callback));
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

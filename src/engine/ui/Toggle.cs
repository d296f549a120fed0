/*
 * Keeps grouped toggles in one static list and tells the groups apart by their object. Switching
 * one on, or letting one that is on join a group, switches the others there off. After a switch
 * through IsOn their Changed runs before its own.
 */
namespace Orvane.Engine;

/// <summary>A button that is on or off. Of the toggles with the same <see cref="Group"/> exactly one is on.</summary>
public class Toggle : Button
{
    private static readonly List<Toggle> grouped = [];
    private bool isOn;
    private SceneObject? group;

    /// <summary>Any change raises <see cref="Changed"/>, by touch or by code.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            // The last one on in a group refuses to go off, so clicking it again raises nothing;
            // without a group it goes off freely.
            if (isOn == value || !value && IsLastOn)
                return;
            isOn = value;
            if (value)
                SwitchOthersOff();
            Safely.Call(Changed, value);
        }
    }

    public SceneObject? Group
    {
        get => group;
        set
        {
            if (group == value)
                return;
            group = value;
            grouped.Remove(this);
            if (group is null)
                return;
            grouped.Add(this);
            if (isOn)
                SwitchOthersOff();
        }
    }

    public event Action<bool>? Changed;

    public override void OnPointerClick(PointerEvent e)
    {
        if (Interactable)
            IsOn = !IsOn;
        base.OnPointerClick(e);
    }

    internal override void Freed()
    {
        base.Freed();
        // The static list would otherwise keep this toggle alive and counted in its group.
        grouped.Remove(this);
    }

    private bool IsLastOn => group is not null && grouped.TrueForAll(t => t == this || t.group != group || !t.isOn);

    private void SwitchOthersOff()
    {
        if (group is null)
            return;
        // Loops over a copy, because a Changed handler may regroup toggles and so alter the list.
        foreach (var other in grouped.ToArray())
        {
            if (other == this || other.group != group || !other.isOn)
                continue;
            other.isOn = false;
            Safely.Call(other.Changed, false);
        }
    }
}

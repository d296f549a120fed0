/*
 * Draws the flags of one menu button and ties it to ZMenuButtonManager. OnCreate registers it
 * under its id, upon which the manager at once calls the three setters; OnDestroy gives the place
 * back. A press takes the opposite way: it clears the new mark in the manager, which then calls
 * SetNewFeature here.
 */
namespace Orvane;

/// <summary>A menu button that shows what <see cref="ZMenuButtonManager"/> remembers of it. Author its object active.</summary>
public sealed class ZNotifyButton : ZComponentBase
{
    private readonly ZNewFeatureMark _mark = new();

    /// <summary>The group that the button lies in.</summary>
    [Authored] public ZNotifyParentButton? parentButton { get; set; }
    [Authored] public SceneObject? goRedmark { get; set; }
    /// <summary>Covers the button instead of hiding it.</summary>
    [Authored] public SceneObject? goLock { get; set; }
    [Authored] public ZMenuButtonManager.MenuButtonId id { get; set; }
    [Authored] public float newFeatureScale { get; set; } = 1;

    /// <summary>
    /// With a lock the object's own active flag is not touched, and false switches the lock on.
    /// </summary>
    public void SetVisible(bool val)
    {
        if (goLock is not null)
            goLock.Active = !val;
        else
            Object.Active = val;
    }

    public void SetNotify(bool val)
    {
        if (goRedmark is not null)
            goRedmark.Active = val;
    }

    public void SetNewFeature(bool val, Template? template) => _mark.Show(val, template, Object, newFeatureScale);

    public void ActiveParentButtonNotify() => parentButton?.SetNotify(true);

    public void ActiveParentButtonNewFeature(Template? template) => parentButton?.SetNewFeature(true, template);

    /// <summary>
    /// Goes through the manager instead of straight to the mark, so that a button created later
    /// under this id doesn't show it again.
    /// </summary>
    public void OnButtonClick() => ZMenuButtonManager.Instance.SetNewFeature(id, false);

    protected override void OnCreate()
    {
        Object.Get<Button>()?.Click.Add(OnButtonClick);
        ZMenuButtonManager.Instance.RegisterButton(id, this);
    }

    protected override void OnDestroy() => ZMenuButtonManager.Instance.UnregisterButton(id, this);
}

namespace Orvane;

/// <summary>A group of menu buttons. Its marks come with those inside it, and go when it is pressed.</summary>
public sealed class ZNotifyParentButton : Component
{
    private readonly ZNewFeatureMark _mark = new();

    [Authored] public SceneObject? goRedmark { get; set; }
    [Authored] public float newFeatureScale { get; set; } = 1;

    public void SetNotify(bool val)
    {
        if (goRedmark is not null)
            goRedmark.Active = val;
    }

    public void SetNewFeature(bool val, Template? template) => _mark.Show(val, template, Object, newFeatureScale);

    public void OnButtonClick()
    {
        SetNotify(false);
        SetNewFeature(false, null);
    }

    protected override void OnCreate() => Object.Get<Button>()?.Click.Add(OnButtonClick);
}

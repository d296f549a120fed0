/*
 * Shows the icon, title and text of the feature row given to Init, and answers its closing with
 * NewFeatureClosed, upon which the feature's home button makes its entrance.
 */
namespace Orvane;

/// <summary>Tells what has just opened.</summary>
public sealed class ZMainNewFeatureDialog : ZGameDialogBase
{
    private ZTableNewFeature.Entry? _entry;
    private bool _appearFinished;

    [Authored] public Image iconImage { get; set; } = null!;
    [Authored] public Label titleLabel { get; set; } = null!;
    [Authored] public Label descLabel { get; set; } = null!;

    public void Init(ZTableNewFeature.Entry entry)
    {
        _entry = entry;
        iconImage.Sprite = Assets.Load<Sprite>(entry.FeatureIcon);
        CommonUtils.SetImageNativeSize(iconImage);
        ZLocalizeLabel.SetText(titleLabel, entry.FeatureTitle);
        ZLocalizeLabel.SetText(descLabel, entry.FeatureDesc);
        GetEventComp().Send(PlayAudio.Create("ui_feature_unlock"));
    }

    public override void OnAppearFinished()
    {
        base.OnAppearFinished();
        _appearFinished = true;
    }

    public override void OnClose()
    {
        // A close asked for before the dialog has fully appeared is dropped, and one during
        // closing doesn't send the event again.
        if (!_appearFinished || isClosing)
            return;
        if (_entry is not null)
            GetEventComp().Send(NewFeatureClosed.Create(_entry));
        base.OnClose();
    }
}

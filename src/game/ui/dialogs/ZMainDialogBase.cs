namespace Orvane;

/// <summary>Base of the dialogs that lie at the bottom of the stack at home and on the treasure map.</summary>
public abstract class ZMainDialogBase : ZGameDialogBase
{
    /// <summary>Catches every touch, and holds the back key, while something must not be interrupted.</summary>
    [Authored] public SceneObject? fullScreenMask { get; set; }

    public virtual void SetMask(bool enable)
    {
        if (fullScreenMask.Exists())
            fullScreenMask.Active = enable;
    }

    /// <summary>The back key opens the settings, where one can quit.</summary>
    public override void OnBackKey()
    {
        if (fullScreenMask is not { Active: true })
            base.OnBackKey();
    }

    public void OnBag() => ZUIManager.Instance.PushDialogIfNotExist("Main_Bag_Dialog");

    public void OnSetting() => ZUIManager.Instance.PushDialogIfNotExist("Main_Setting_Dialog");

    public void OnBeginnerPack() { }
}

namespace Orvane;

/// <summary>Base of the dialogs that lie at the bottom of the stack at home and on the treasure map.</summary>
public abstract class ZMainDialogBase : ZGameDialogBase
{
    /// <summary>Catches every touch while something must not be interrupted.</summary>
    [Authored] public SceneObject? fullScreenMask { get; set; }

    public virtual void SetMask(bool enable)
    {
        if (fullScreenMask.Exists()) fullScreenMask.Active = enable;
    }

    public void OnBag() => ZUIManager.Instance.PushDialogIfNotExist("Main_Bag_Dialog");

    public void OnSetting() => ZUIManager.Instance.PushDialogIfNotExist("Main_Setting_Dialog");

    public void OnBeginnerPack() { }
}

namespace Orvane;

/// <summary>Shows a target before and after a tool was used on it.</summary>
public sealed class ZMainUseItemToTargetSuccessDialog : ZGameDialogBase
{
    public void Init(int itemId, TargetDataWithSkill left, TargetDataWithSkill right) { }
}

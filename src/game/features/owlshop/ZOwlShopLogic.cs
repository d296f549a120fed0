namespace Orvane;

/// <summary>The owl's shop.</summary>
public sealed class ZOwlShopLogic : ZLogicBase
{
    protected override void registerEvents()
    {
        ZComingSoon.KeepButton(GetEventComp(), ZMenuButtonManager.MenuButtonId.Owl_Shop, ZNewFeatureHelper.Feature_Owl_Shop);
        GetEventComp().Listen<ClickOwl>(static _ =>
        {
            if (ZOwlShopHelper.IsUnlocked())
                ZComingSoon.Tip();
            else
                ZNewFeatureHelper.PromptUnlockLevel(ZNewFeatureHelper.Feature_Owl_Shop);
        });
    }
}

namespace Orvane;

/// <summary>What others ask of the owl's shop.</summary>
public static class ZOwlShopHelper
{
    public static bool IsUnlocked() => ZNewFeatureHelper.IsFeatureUnlocked(ZNewFeatureHelper.Feature_Owl_Shop);
}

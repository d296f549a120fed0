namespace Orvane;

/// <summary>Presents rewards on the whole screen.</summary>
public sealed class ZCommonRewardFullScreenDialog : ZGameDialogBase
{
    /// <param name="extraCoin">More coins for watching a video; 0 for none.</param>
    public void Init(Dictionary<int, int> rewards, string desc, int extraCoin) { }
}

/*
 * Refreshes and collects three rewards, then refreshes once more, so the dialog opens with the
 * fourth still uncollected.
 */
namespace Orvane;

internal sealed class GiftStage : IStageFiller
{
    public string Template => "Main_Daily_Bonus_Dialog";

    public void Prepare()
    {
        var gift = SampleRecord.Advanced().dailyBonusData;
        for (var day = 1; day < 4; day++)
        {
            gift.RefreshReward();
            gift.GetReward();
        }
        gift.RefreshReward();
    }
}

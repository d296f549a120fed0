/*
 * Shows the reward bubble to a sample player with four rewards, in amounts from 1 to 300.
 */
namespace Orvane;

internal sealed class RewardBubbleStage : IStageFiller
{
    public string Template => "RewardBubble";
    public void Prepare() => SampleRecord.Advanced();
    public void Fill(SceneObject shown) => shown.Get<ZRewardBubble>()!.Show(1, new Vector3(700, -100, 0), new() { [1] = 300, [2] = 5, [14] = 1, [142] = 1 });
}

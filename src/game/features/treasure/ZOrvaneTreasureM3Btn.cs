/*
 * Starts the current step from the map's play button and shows its number, which is written again
 * when the user data is loaded or the level is changed for debugging.
 */
namespace Orvane;

/// <summary>The play button of the treasure map.</summary>
public sealed class ZOrvaneTreasureM3Btn : ZComponentBase
{
    [Authored] public Label levelLabel { get; set; } = null!;

    private static int Step => ZOrvaneTreasureHelper.OrvaneTreasureData.level;

    public void OnMatch3()
    {
        if (ZOrvaneTreasureHelper.IsTreasureEventOpen() && Step <= ZOrvaneTreasureHelper.LastStep)
        {
            GetEventComp().Send(EraseTreasureLevel.Create(Step));
            return;
        }
        CommonUtils.Prompt("TID_UI_TREASURE_EVENT_OVER");
    }

    protected override void OnStart()
    {
        Show();
        GetEventComp().Listen<DebugOrvaneTreasureLevel>(_ => Show());
        GetEventComp().Listen<UserDataLoaded>(_ => Show());
    }

    /// <summary>
    /// After the last step the level is 16, and the label stays at 15.
    /// </summary>
    private void Show() => ZLocalizeLabel.SetText(levelLabel, "TID_CODE_LEVEL", Math.Min(Step, ZOrvaneTreasureHelper.LastStep));
}

namespace Orvane;

/// <summary>Level 8 as a player meets it who has two of one booster, one of another and none of the third.</summary>
internal abstract class PreparationStage(string template) : IStageFiller
{
    public string Template => template;

    public void Prepare()
    {
        var record = ZGameRuntime.UserData = SampleRecord.Advanced();
        record.SetLevel(8);
        record.SetFinishedLevel(7);
        foreach (var booster in ZTableManager.Instance.GetBooster().entries)
        {
            record.m3UserData.UnlockBooster(booster.Id);
            KeyValueStore.Set("booster" + record.GetUserId() + booster.Id, 1);
        }
        record.m3UserData.AddBoosterCount("pre_double_bomb", 2);
        record.m3UserData.AddBoosterCount("pre_line_erase", 1);
    }

    public void Fill(SceneObject shown) => shown.Get<ZGameLevelStartDialog>()!.Init(ZGameMode.NORMAL, 8, false);
}

internal sealed class LevelStartStage() : PreparationStage("Game_Level_Start_Dialog");
internal sealed class LevelRestartStage() : PreparationStage("Game_Lose_Restart_Dialog");

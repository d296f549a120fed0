/*
 * Sets up the dialogs of a running level so that each can be shown alone. ZStage.Place calls
 * Prepare before it copies the template and Fill after it: Prepare makes a player, a Runtime from
 * a board's JSON and the shared eraseController, and Fill hands them to the dialog's component.
 * Fill therefore depends on a finished Prepare. The concrete classes differ in template, board and
 * the state they put the Runtime into before Init.
 */
namespace Orvane;

/// <summary>A level in the middle of its play, with what its dialogs ask for.</summary>
internal abstract class LevelStage(string template, string page = "Stage/Boards/first") : IStageFiller
{
    public string Template => template;

    /// <summary>
    /// Null until Prepare has loaded the board; the Fill methods read it without a check.
    /// </summary>
    protected ZEraseRuntimeData Runtime { get; private set; } = null!;

    public virtual void Prepare()
    {
        var user = ZGameRuntime.UserData = new ZUserData();
        new SceneObject("record").Add<ZUserDataLogic>();
        // A count of 0 still unlocks in_bomb_set, so the player has that booster open but none
        // added to the stock.
        foreach (var (booster, count) in new Dictionary<string, int> { ["in_one_erase"] = 3, ["in_line_erase_h"] = 2, ["in_line_erase_v"] = 1, ["in_bomb_set"] = 0 })
        {
            user.m3UserData.UnlockBooster(booster);
            user.m3UserData.AddBoosterCount(booster, count);
            KeyValueStore.Set("booster" + user.GetUserId() + booster, 1);
        }
        // A missing board stops here, before Runtime is set, though the new player is already in
        // ZGameRuntime.
        if (Assets.Load<TextAsset>(page) is not { } file)
            throw new FileNotFoundException($"there is no board \"{page}\"");
        Runtime = new(1, [ZEraseMapData.FromJson(file.Text)], null, null, ZGameMode.NORMAL, false);
        // The dialogs about a running level find it here.
        ZEraseManager.Instance.eraseController = new(Runtime, null!, false);
        // A target of 1000 adds 600, three fifths of the goal.
        Runtime.IncreaseLevelScore(Runtime.goal.targetLevelScore * 3 / 5);
    }

    public abstract void Fill(SceneObject shown);
}

/// <summary>A board of one's choice with everything beside it.</summary>
internal class BoardInPlayStage(string page) : LevelStage("Game_Dialog", page)
{
    public override void Fill(SceneObject shown)
    {
        if (Scene.Find("ground") is { } ground)
            ground.Active = false;
        var dialog = shown.Get<ZEraseGameDialog>()!;
        // The controller from Prepare was built without a dialog. This one has it, and takes the
        // shared place before Init, so that whoever looks there during Init finds the right one.
        var level = new ZEraseMapController(Runtime, dialog, false);
        ZEraseManager.Instance.eraseController = level;
        level.Init();
        level.eraseMapBoard.SetMapContentHide(false);
        dialog.InitAnimation();
        dialog.Init(level);
        // The score was raised in Prepare, before the dialog existed, so the callback of Appear
        // announces it with an event.
        dialog.Appear(() => ZEventManager.Instance.Send(EraseAddLevelScoreDisplay.Create(Runtime.levelScore)));
        Runtime.IncreasePower(60);
    }
}

/// <summary>
/// ZStage.FillerOf passes over BoardInPlayStage, whose constructor needs a page; this class without
/// parameters is the one it can create for Game_Dialog.
/// </summary>
internal sealed class GameDialogStage() : BoardInPlayStage("Stage/Boards/first");

internal sealed class TargetStage() : LevelStage("Game_Target_Description_Dialog")
{
    public override void Fill(SceneObject shown) => shown.Get<ZEraseTargetDisplayDialog>()!.Init(Runtime, false, null);
}

internal sealed class BuyBoosterStage() : LevelStage("Game_Buy_Booster_Dialog")
{
    public override void Fill(SceneObject shown) => shown.Get<ZBuyBoosterDialog>()!.Init("in_bomb_set", null);
}

internal sealed class ContinueStage() : LevelStage("Game_Continue_Dialog")
{
    public override void Fill(SceneObject shown)
    {
        for (var i = 0; i < 3; i++)
            Runtime.increaseContinueTimes();
        shown.Get<ZGameContinueDialog>()!.Init(Runtime, _ => { });
    }
}

internal sealed class CoinContinueStage() : LevelStage("Game_CoinLevel_Continue_Dialog", "Stage/Boards/coins")
{
    public override void Fill(SceneObject shown)
    {
        Runtime.increaseContinueTimes();
        shown.Get<ZGameCoinLevelContinueDialog>()!.Init(Runtime, _ => { });
    }
}

internal sealed class SuccessStage() : LevelStage("Game_Success_Dialog")
{
    public override void Fill(SceneObject shown)
    {
        var dialog = shown.Get<ZGameSuccessDialog>()!;
        dialog.InitAnimation();
        dialog.Appear(null);
        // This is the controller from Prepare, which was built without a game dialog.
        dialog.Init(ZEraseManager.Instance.eraseController!, null);
    }
}

internal sealed class CompleteStage() : LevelStage("Game_Complete_Dialog")
{
    public override void Fill(SceneObject shown)
    {
        var dialog = shown.Get<ZGameCompleteDialog>()!;
        // With 20 moves left the cost is 17, which leaves 3 for the result.
        Runtime.CostMoveOrTime(Runtime.moveLeft - 3);
        // The success is recorded before the result below is built from the same Runtime.
        Runtime.RecordLevelSuccess();
        dialog.InitAnimation();
        dialog.Appear(null);
        dialog.Init(new(Runtime)
        {
            rewards = [new(1, 60, false, false, false), new(1151, 3, false, false, false), new(106, 2, false, false, false), new(1, 12, false, true, false)],
            bonusPercent = 20,
        }, null);
    }
}

internal sealed class ConfirmStage() : LevelStage("Game_Confirm_Dialog")
{
    public override void Fill(SceneObject shown) => shown.Get<ZGameConfirmDialog>()!.Init("TID_UI_SURE_TO_RESTART", "TID_UI_PAUSE_RESTART", "TID_UI_KEEP_PLAYING", null, null);
}

internal sealed class PauseStage() : LevelStage("Game_Setting_Dialog")
{
    public override void Prepare()
    {
        // The base puts the player in place first, and only then are the settings initialised.
        base.Prepare();
        ZGameSettings.Instance.Init();
    }

    public override void Fill(SceneObject shown) { }
}

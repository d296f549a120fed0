using System.Runtime.CompilerServices;
using ZMatch3Editor;

namespace Orvane.Game.Tests;

/// <summary>
/// Plays the game as somebody does who knows nothing but the screen: follows the hand where one shows, else clicks on what
/// lies on top, and drags pieces. Which pieces, the bot says.
/// </summary>
internal sealed class Person(GameRun game) : IDisposable
{
    // Long steps: nobody looks at the pictures between them.
    private const float Blink = 0.1f;

    // So many blinks without anything to do, and he leaves.
    private const int Patience = 40;

    private readonly ZBotAI _ai = new(false);
    private int _idle;
    private float _looked;

    /// <summary>What the person does about each dialog: the button to click, by its path.</summary>
    public Dictionary<string, string> Habits { get; } = new()
    {
        ["Main_Home_Dialog"] = "bottom/play/root/button",
        ["Main_New_Feature_Dialog"] = "panel/ok",
        ["Game_Level_Start_Dialog"] = "panel/prepare/buttons/start/root",
        ["Game_Lose_Restart_Dialog"] = "panel/prepare/buttons/start/root",
        ["Game_Continue_Dialog"] = "panel/close",
        ["Game_CoinLevel_Continue_Dialog"] = "panel/close",
        ["Game_Complete_Dialog"] = "panel/continue",
        ["Common_Reward_Full_Screen_Dialog"] = "tapArea",
        ["Main_Level_Chest_Dialog"] = "panel/ways/open/free",
        ["Common_Message_Dialog"] = "panel/one/single",
    };

    /// <summary>Seconds for which he looks at whatever is new before he does anything of his own.</summary>
    public float Looks { get; init; } = 2;

    public GameRun Game => game;

    /// <summary>Somebody who has won all levels before this one starts the game.</summary>
    /// <param name="isNewcomer">Has seen no tutorial yet; others have seen them all.</param>
    public static Person At(int level, string? data = null, bool development = false, bool isNewcomer = false, string language = "en")
    {
        var game = new GameRun("Main", data: data, development: development, language: language);
        game.Until(() => ZGameRuntime.UserData is not null);
        if (!isNewcomer)
            ZGameRuntime.UserData.introData.DebugFinishAllIntro();
        ZGameRuntime.UserData.SetFinishedLevel(level - 1);
        ZGameRuntime.UserData.SetLevel(level);
        // With what those levels have opened, and the targets that they ask for.
        foreach (var feature in ZTableManager.Instance.GetNewFeature().entries.Where(row => row.UnlockLevel < level))
            ZGameRuntime.UserData.AddPoppedFeature(feature.Id);
        game.Until(() => ZGameRuntime.Instance.GetLogic<ZTarImproveLogic>() is not null);
        ZEventManager.Instance.Send(DebugLevel.Create(level));
        return new(game) { Looks = isNewcomer ? 2 : 0 };
    }

    /// <summary>Told of each touch before it is done: from where to where.</summary>
    public event Action<Vector2, Vector2>? Touching;

    /// <summary>The names of the dialogs that were on top, in order.</summary>
    public List<string> Seen { get; } = [];

    public static string Sees => ZUIManager.Instance.GetTop()?.dialogName ?? "";
    /// <summary>The board waits for a move.</summary>
    public bool IsReady => Sees == "Game_Dialog" && Level is { eraseRuntime.hasEnded: false, appearAnimPlaying: false } level && level.CanUserBooster();

    private static ZEraseMapController? Level => ZEraseManager.Instance.eraseController;

    /// <summary>Goes on playing until something holds.</summary>
    /// <param name="look">Before he does anything, each time.</param>
    public void PlayUntil(Func<bool> condition, float seconds = 600, Action? look = null, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var time = 0f; !condition(); time += Blink)
        {
            if (time > seconds)
                throw new TimeoutException($"After {seconds} s still not: {what}\nseen: {string.Join(" ", Seen)}\n{string.Join("\n", game.Errors)}");
            game.Host.Step(Blink);
            look?.Invoke();
            // What he waits for may be gone with his next move.
            if (condition())
                return;
            Act();
        }
    }

    /// <summary>Goes on until he is at home and nothing is announced there any more.</summary>
    public void GoHome()
    {
        for (var calm = 0; calm < 10; calm++)
        {
            if (Sees != "Main_Home_Dialog")
                calm = 0;
            PlayUntil(() => Sees == "Main_Home_Dialog");
            Wait(Blink);
        }
    }

    /// <summary>Only watches until something holds.</summary>
    public void WaitUntil(Func<bool> condition, float seconds = 60, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var time = 0f; !condition(); time += Blink)
        {
            if (time > seconds)
                throw new TimeoutException($"After {seconds} s still not: {what}\n{string.Join("\n", game.Errors)}");
            game.Host.Step(Blink);
        }
    }

    /// <summary>Waits for a dialog to be on top and open, then clicks something in it.</summary>
    public void Click(string dialog, string path)
    {
        WaitUntil(() => Sees == dialog, what: "on top: " + dialog);
        Wait(0.7f);
        Click(path);
    }

    public void Wait(float seconds) => game.Wait(seconds);

    /// <summary>Clicks the middle of something in the top dialog.</summary>
    public void Click(string path) => Click(Find(path));
    public void Click(Node node) => Tap(Screen(node.Position));

    /// <summary>Something in the top dialog.</summary>
    public static Node Find(string path) => ZUIManager.Instance.GetTop()!.Node.Find(path) ?? throw new ArgumentException($"{Sees} has no {path}");

    /// <summary>Makes a move when the board waits for one.</summary>
    public bool Move()
    {
        if (!IsReady)
            return false;
        _ai.Init(Level!.eraseFlow);
        if (_ai.GetMove() is not { } move)
            return false;
        if (move.type == ZBotAI.AIMoveType.TAP)
        {
            Tap(PlaceOf(move.coFrom));
            Tap(PlaceOf(move.coFrom));
            return true;
        }
        Drag(PlaceOf(move.coFrom), PlaceOf(move.coTo));
        return true;
    }

    /// <summary>The tutorial that has the screen now, if one has.</summary>
    public static ZIntroDialog? Lesson => Scene.Find("Intro_Dialog")?.Get<ZIntroDialog>() is { introMask.IsBlockTouch: true } lesson ? lesson : null;

    /// <summary>Does what the hand of a tutorial shows, or taps where it asks for that.</summary>
    public void FollowHand()
    {
        if (Lesson is not { shownStep: { } step } lesson)
            return;
        var place = Screen(lesson.handRoot.Position);
        var cell = lesson.handRoot.Scale.X * ZEraseDefine.CELL_SIZE;
        if (!lesson.handRoot.Object.Active)
        {
            if (lesson.tapContinue.Active)
                Click(lesson.content);
            return;
        }
        switch (step.handAnim)
        {
            case HandAnim.MoveLeft: Drag(place, place - new Vector2(cell, 0)); break;
            case HandAnim.MoveRight: Drag(place, place + new Vector2(cell, 0)); break;
            case HandAnim.MoveDown: Drag(place, place - new Vector2(0, cell)); break;
            case HandAnim.MoveUp: Drag(place, place + new Vector2(0, cell)); break;
            case HandAnim.DoubleTap:
                Tap(place);
                Tap(place);
                break;
            default: Tap(place); break;
        }
    }

    public void Dispose() => game.Dispose();

    /// <summary>Does the next thing that comes to mind.</summary>
    public void Act()
    {
        if (Lesson is not null)
        {
            FollowHand();
            return;
        }
        var top = Sees;
        if (Seen.Count == 0 || Seen[^1] != top)
        {
            Seen.Add(top);
            _looked = 0;
        }
        // A board is seen once it has appeared.
        if (top == "Game_Dialog" && !IsReady && Level is { eraseRuntime.moveUsed: 0 })
            _looked = 0;
        if ((_looked += Blink) < Looks)
            return;
        if (top == "Game_Dialog")
            Move();
        else if (Habits.TryGetValue(top, out var button) && Find(button) is { Object.ActiveInTree: true } node)
            Click(node);
        else if (++_idle > Patience && top != "Main_Home_Dialog")
            game.Host.Press(Key.Escape);
        else
            return;
        _idle = 0;
    }

    private void Tap(Vector2 place)
    {
        Touching?.Invoke(place, place);
        game.Host.Tap(place);
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        Touching?.Invoke(from, to);
        game.Host.Press(from);
        game.Host.Step();
        game.Host.Move(to);
        game.Host.Step();
        game.Host.Release();
        game.Host.Step();
    }

    private static Vector2 PlaceOf(ZCoordinate cell) => Screen(Level!.eraseMapBoard.Coordinate2WordPos(cell));
    private static Vector2 Screen(Vector3 world) => new(world.X + 960, world.Y + 540);
}

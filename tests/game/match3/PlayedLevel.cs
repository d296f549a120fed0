using System.Runtime.CompilerServices;

namespace Orvane.Game.Tests;

/// <summary>The real game with a level on the screen, played by touches on the canvas alone.</summary>
internal sealed class PlayedLevel : IDisposable
{
    /// <param name="prepare">Changes the player's record before the level starts.</param>
    public PlayedLevel(int level, int seed = 1, int frameRate = 30, Action<ZUserData>? prepare = null)
    {
        FrameTime = 1f / frameRate;
        Game = new GameRun("Main");
        ZEraseRandom.Seed(seed);
        ZGameRuntime.StartLevel = level;
        Until(() => ZGameRuntime.Instance.GetLogic<ZNetCheckLogic>() is not null);
        // These players need no lesson.
        ZGameRuntime.UserData.introData.DebugFinishAllIntro();
        prepare?.Invoke(ZGameRuntime.UserData);
        Until(() => ZEraseManager.Instance.IsInM3());
    }

    public GameRun Game { get; }
    public float FrameTime { get; }
    public ZEraseMapController Level => ZEraseManager.Instance.eraseController!;
    public ZEraseRuntimeData Runtime => Level.eraseRuntime;

    /// <summary>Won, lost, or left.</summary>
    public bool IsOver => !ZEraseManager.Instance.IsInM3() || Runtime.hasEnded || Level.eraseFlow.isBonusModeWaiting || Level.IsInBonusTime;

    /// <summary>The board takes an action.</summary>
    public bool IsReady => ZEraseManager.Instance.IsInM3() && Level.eraseFlow is not null && Level.CanUserBooster();

    public PlayedLevel Play(float seconds)
    {
        for (var time = 0f; time < seconds - FrameTime / 2; time += FrameTime)
            Game.Host.Step(FrameTime);
        return this;
    }

    public PlayedLevel Until(Func<bool> condition, float seconds = 60, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var time = 0f; !condition(); time += FrameTime)
        {
            if (time > seconds)
                throw new TimeoutException($"After {seconds} s still not: {what}\n{string.Join("\n", Game.Errors)}");
            Game.Host.Step(FrameTime);
        }
        return this;
    }

    public PlayedLevel UntilReady() => Until(() => IsReady);

    /// <summary>Makes the move that the game itself would show, once the board takes one. False when the level is over.</summary>
    public bool Move()
    {
        Until(() => IsReady || IsOver);
        if (IsOver)
            return false;
        var move = Level.eraseMap.GetHintMove(Runtime)!;
        if (move.cos.Count == 1)
        {
            DoubleTap(move.cos[0]);
        }
        else if (Runtime.moveUsed % 2 == 0)
        {
            Drag(move.from, move.to);
        }
        else
        {
            Tap(move.from);
            Tap(move.to);
        }
        return true;
    }

    public void Drag(ZCoordinate from, ZCoordinate to)
    {
        Game.Host.Press(PlaceOf(from));
        Game.Host.Step(FrameTime);
        Game.Host.Move(PlaceOf(to));
        Game.Host.Step(FrameTime);
        Game.Host.Release();
        Game.Host.Step(FrameTime);
    }

    public void Tap(ZCoordinate cell) => Game.Host.Tap(PlaceOf(cell));

    public void DoubleTap(ZCoordinate cell)
    {
        Tap(cell);
        Tap(cell);
    }

    /// <summary>Taps an object of the name once what it belongs to has opened.</summary>
    public PlayedLevel Tap(string name)
    {
        Until(() => Scene.Find(name) is not null, what: $"an object \"{name}\" to tap");
        Play(1.2f);
        Game.Host.Tap(name);
        return this;
    }

    public void Dispose() => Game.Dispose();

    private Vector2 PlaceOf(ZCoordinate co)
    {
        var place = Level.eraseMapBoard.Coordinate2WordPos(co);
        return new(place.X + 960, place.Y + 540);
    }
}

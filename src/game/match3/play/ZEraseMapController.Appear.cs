namespace ZMatch3;

// From the targets of a page to the player's first move.
public sealed partial class ZEraseMapController
{
    /// <summary>Seconds over which a board appears or goes.</summary>
    private const float _appearAnimTime = 0.8f;
    private const float GroundTime = 1.1f, ContentDelay = 0.05f;

    // Before the player may act.
    private const float SkillWait = 2, BoosterWait = 1.7f, PlainWait = 0.1f;

    /// <summary>Tells what the page asks for; then the board and what lies beside it appear, and the play begins.</summary>
    public void ShowTarget()
    {
        // The pages are still being shown around.
        _isTargetDue = _eraseMapBoard.isMoving;
        if (!_isTargetDue)
            DisplayLevelTarget(WhilePlayed(() => MapAppear(WhilePlayed(ShowGameUI))));
    }

    public void DisplayLevelTarget(Action callback) =>
        ((ZEraseTargetDisplayDialog)ZUIManager.Instance.PushDialog("Game_Target_Description_Dialog")).Init(eraseRuntime, isEditor, callback);

    private void ShowGameUI()
    {
        _gameUI.SetHide(false);
        _gameUI.Init(this);
        _gameUI.Appear(WhilePlayed(StartFlow));
    }

    private void StartFlow()
    {
        _eraseFlow.Start(eraseMap, eraseRuntime.isInMainPage);
        _gameUI.CheckUnlockEnergy(false);
        if (eraseRuntime.isInMainPage)
            PreActions();
    }

    /// <summary>Hides every piece and the ground, each of which then appears by itself.</summary>
    public void HideBoardForAppear()
    {
        ForEachPiece((element, _) => element.elementView?.SetVisible(false));
        _eraseMapBoard.currentMapGrid.SetGroundViewAlpha(0);
    }

    public void MapAppear(Action callback)
    {
        if (eraseRuntime.totalPage > 1)
        {
            callback();
            return;
        }
        FadeGround(0, 1, GroundTime);
        var pattern = SharedRandom.Range(0, 3);
        ForEachPiece((element, isHidden) =>
        {
            if (element.elementView is null)
                return;
            var co = element.coordinate;
            var delay = pattern == 0 ? Spread(co) : pattern == 1 ? Gather(co) : ObliqueBelow(co);
            _animPlayer.AddAnim(isHidden ? _predefinedAnim.AppearanceForHide(element, delay) : _predefinedAnim.Appearance(element, delay));
        });
        new Sequence().Wait(ContentDelay).Call(() => _eraseMapBoard.SetMapContentHide(false)).Wait(_appearAnimTime).Call(callback).On(_eraseMapBoard);
    }

    // Each piece once, at its origin; whether another piece of its cell covers it while the board appears.
    private void ForEachPiece(Action<ZEraseElement, bool> action)
    {
        foreach (var cell in eraseMap.cells)
        {
            if (cell is null)
                continue;
            var isHidden = false;
            for (var layer = ZElementLayer.FLAP; layer <= ZElementLayer.SAND; layer++)
            {
                for (var shape = ZCellShape.CENTER; shape <= ZCellShape.SOUTH; shape++)
                {
                    if (cell.Get(layer, shape) is not { } element || element.coordinate != cell.coordinate)
                        continue;
                    action(element, isHidden);
                    isHidden |= element.isActive && element.hideLowerLayerAppear;
                }
            }
        }
    }

    /// <summary>Delays from the middle outward.</summary>
    public float Spread(ZCoordinate co) => FromMiddle(co) * _appearAnimTime;

    /// <summary>From the edges inward.</summary>
    public float Gather(ZCoordinate co) => (1 - FromMiddle(co)) * _appearAnimTime;

    /// <summary>From the upper left corner down.</summary>
    public float ObliqueBelow(ZCoordinate co)
    {
        var (columns, rows) = (eraseMap.width - 1, eraseMap.height - 1);
        return (float)(co.x + Math.Abs(co.y - rows)) / Math.Max(1, columns + rows) * _appearAnimTime;
    }

    private float FromMiddle(ZCoordinate co)
    {
        var (x, y) = (eraseMap.width / 2, eraseMap.height / 2);
        return (float)(Math.Abs(co.x - x) + Math.Abs(co.y - y)) / Math.Max(1, x + y);
    }

    /// <summary>The boosters chosen before the level and the skills that help at its start.</summary>
    public void PreActions()
    {
        var wait = PlainWait;
        List<ZCoordinate>? except = null;
        if (eraseRuntime.usedItems is { Length: > 0 } items)
        {
            except = GetIntroPosition();
            var placed = new HashSet<string>();
            if (_eraseFlow.ReplaceBoosterItems(true, items, except, false, placed))
                wait = BoosterWait;
            // A booster that found no place isn't used up.
            foreach (var id in items)
                Send(UseBoosterItemDone.Create(placed.Contains(id), id));
        }

        var added = AddByStartSkill();
        var skill = eraseRuntime.extraMapData?.skillData.GetSkill(SkillType.PreBooster) as ZPreBoosterSkill;
        Dictionary<ZCoordinate, ZElementName>? cells = null;
        if (skill?.GetBoosters() is { Count: > 0 } boosters)
        {
            cells = _eraseFlow.GetPreBoosterSkillReplaceCoordinate(boosters, except ?? GetIntroPosition());
            skill.replaceDic = cells ?? [];
        }
        if (added > 0 || cells is not null)
        {
            _predefinedAnim.PlayPreSkills(added, cells is not null ? skill : null,
                cells is not null ? WhilePlayed(() => _eraseFlow.PreBoosterSkillReplace(cells)) : null);
            wait = SkillWait;
        }
        new Sequence().Wait(wait).Call(WhilePlayed(GameStartAnimationAllDone)).On(_eraseMapBoard);
    }

    private int AddByStartSkill()
    {
        if (eraseRuntime.extraMapData?.skillData is not { } skills)
            return 0;
        if (eraseRuntime.mode == ZMapMode.TIME)
        {
            var time = (skills.GetSkill(SkillType.PreTime) as ZPreTimeSkill)?.GetTime() ?? 0;
            eraseRuntime.AddTime(time, false);
            return time;
        }
        var move = (skills.GetSkill(SkillType.PreMove) as ZPreMoveSkill)?.GetMove() ?? 0;
        eraseRuntime.AddMove(move, false);
        return move;
    }

    /// <summary>The cells that the tutorial of this level will need; none for a level without a row.</summary>
    public List<ZCoordinate>? GetIntroPosition()
    {
        if (ZTableManager.Instance.GetLevelByID(eraseRuntime.levelId) is null)
            return null;
        var cells = new List<ZCoordinate>();
        Send(GetIntroLaterTriggered.Create(eraseRuntime.levelId, step =>
        {
            if (step is null)
                return;
            foreach (var area in step.clickableCoords.Concat(step.inClickableCoords))
                AddCells(cells, area);
        }));
        return cells;
    }

    private static void AddCells(List<ZCoordinate> cells, Vector4 area)
    {
        var (x, y, width, height) = (Whole(area.X), Whole(area.Y), Whole(area.Z), Whole(area.W));
        for (var i = 0; i < width; i++)
        {
            for (var j = 0; j < height; j++)
            {
                var co = new ZCoordinate(x + i, y + j);
                if (!cells.Contains(co))
                    cells.Add(co);
            }
        }

        static int Whole(float value) => (int)MathF.Round(value, MidpointRounding.ToEven);
    }

    /// <summary>All has appeared: the tutorial may begin, and the player may act.</summary>
    public void GameStartAnimationAllDone()
    {
        Send(GameTargetDisplayDialogClosed.Create());
        if (eraseRuntime.gameMode == ZGameMode.NORMAL)
        {
            Send(EraseStartAnimationDone.Create(eraseRuntime.levelId));
            Send(ZUIEvents.DialogPush.Create("Game_Dialog", _gameUI));
            Send(ZUIEvents.DialogPushFinish.Create("Game_Dialog"));
            if (ZIntroHelper.GetIntroBoosterByLevel(eraseRuntime.levelId, false) is { Length: > 0 } boosterId)
                Send(BoosterUnlockIntro.Create(boosterId));
        }
        _appearAnimPlaying = false;
    }

    private Tween FadeGround(float from, float to, float time)
    {
        var grid = _eraseMapBoard.currentMapGrid;
        return Tween.Run(from, to, time, grid.SetGroundViewAlpha).On(_eraseMapBoard);
    }
}

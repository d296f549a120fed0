using GameEvents;

namespace Orvane;

// What an improvement looks like. The service has paid and counted it before any of this begins.
public sealed partial class ZMainTarImproveDialog
{
    private const string FlyEffect = "Match3/Effects/FX/Fx_fly_effect";
    private const float FlySeconds = 0.5f;
    private const float HoleMargin = 10, ShadeAlpha = 90f / 255;

    private readonly List<SceneObject> _flying = [];
    private Sequence? _improvement;
    private ImproveTargetData? _improved;
    private bool _slow;
    private bool _closeAfterwards;

    /// <summary>Plays "ui_improve_upgread": the target takes the ingredients in.</summary>
    [Authored] public ClipPlayer improveAnimation { get; set; } = null!;
    [Authored] public SceneObject improveEffect { get; set; } = null!;
    /// <summary>Darkens all but a new skill.</summary>
    [Authored] public ZIntroMask effectMask { get; set; } = null!;
    [Authored] public Image maskImage { get; set; } = null!;
    [Authored] public SceneObject itemAppearFx { get; set; } = null!;
    [Authored] public Clip itemAppearClip { get; set; } = null!;
    [Authored] public SceneObject addScoreFx { get; set; } = null!;
    [Authored] public Label addScoreLabel { get; set; } = null!;

    /// <summary>How long after a new skill has lit up the world slows down, for how long by the clock on the wall, and how much.</summary>
    [Authored] public float scaleTimeBegin { get; set; } = 0.3f;
    [Authored] public float scaleTimeDuration { get; set; } = 0.5f;
    [Authored] public float timeScale { get; set; } = 0.05f;

    /// <summary>An improvement is being shown. The cards rest, and the dialog stays open.</summary>
    public bool isImproving { get; private set; }

    public void DoImproveAnimation(ZLvTarget target, int level, ImproveInfo improveInfo)
    {
        GetEventComp().Send<StartImprove>();
        isImproving = true;
        _improved = _selected;
        PlaySound("ui_element_upgrade");
        if (Assets.Load<Template>(FlyEffect) is not { } fly)
        {
            Log.Error("there is no effect " + FlyEffect);
            EndImproving();
            return;
        }
        foreach (var cell in costGrid.Object.Below<ZCommonItem>())
            Fly(fly, cell);
        costGrid.Object.Active = false;

        _improvement = new Sequence();
        _improvement.Wait(FlySeconds).Call(() => improveAnimation.Play("ui_improve_upgread")).Wait(0.2f).Call(() => ShowAddedScore(target, level));
        if (improveInfo is { isUnlockSkill: true, success: true })
            AddNewSkill(_improvement, target);
        else if (improveInfo is { isAddSkillLevel: true, success: true })
            AddSkillLevel(_improvement, improveInfo.skillIndex + 1);
        else
            _improvement.Call(RaiseLevel);
        _improvement.Wait(0.4f).Call(() =>
        {
            costGrid.Object.Active = true;
            ShowNextCost();
            effectMask.Object.Active = false;
            GetEventComp().Send<ImproveSuccess>();
            if (improveInfo is { isUnlockSkill: true, success: true })
                GetEventComp().Send(IntroUnlockSkill.Create(improveInfo.skillType.ToString()));
        });
        _improvement.Wait(0.5f).Call(EndImproving);
        _improvement.On(this).Play();
    }

    protected override void OnDisable()
    {
        _improvement?.Kill();
        SetSlow(false);
        base.OnDisable();
    }

    // Whoever ends all tweens must leave neither a slow world nor a dialog that can't be closed.
    private void WatchImprovement()
    {
        if (isImproving && _improvement is { Alive: false })
            EndImproving();
    }

    private void EndImproving()
    {
        _improvement = null;
        RaiseLevel();
        SetSlow(false);
        foreach (var copy in _flying)
        {
            if (copy.Exists())
                copy.Destroy();
        }
        _flying.Clear();
        costGrid.Object.Active = true;
        effectMask.Object.Active = false;
        improveEffect.Active = false;
        addScoreFx.Active = false;
        isImproving = false;
        if (!_closeAfterwards)
            return;
        _closeAfterwards = false;
        OnClose();
    }

    // The dialog raises its own entry; the list as a whole is fetched only once.
    private void RaiseLevel()
    {
        if (_improved is null)
            return;
        _improved.level++;
        _improved = null;
        ShowTargetList(_targetList);
        ShowSelectedCard();
    }

    private void ShowAddedScore(ZLvTarget target, int level)
    {
        addScoreFx.Active = true;
        var score = ZTarImproveHelper.GetTargetImproveScore(target, level);
        addScoreLabel.Text = target == ZLvTarget.COIN ? $"+{score}%" : $"+{score}";
    }

    private void AddNewSkill(Sequence steps, ZLvTarget target)
    {
        steps.Call(() =>
        {
            RaiseLevel();
            var line = SkillLine(ZSkillHelper.GetTargetSkillList(target)?.Count ?? 0);
            line.Object.Get<ClipPlayer>()?.Play("ui_improve_unlock");
            PlaySound("ui_element_skill");
        });
        steps.Wait(0.06f).Call(() =>
        {
            var line = (RectNode)SkillLine(ZSkillHelper.GetTargetSkillList(target)?.Count ?? 0).Node;
            effectMask.Object.Active = true;
            var place = CommonUtils.GetRelativeBoundRect(effectMask.Node, line);
            effectMask.SetHighlightRect(new(place.X - HoleMargin, place.Y - HoleMargin, place.Width + 2 * HoleMargin, place.Height + 2 * HoleMargin));
            maskImage.Color = maskImage.Color with { A = 0 };
            new Sequence().Append(maskImage.FadeTo(ShadeAlpha, 0.3f)).Wait(0.2f).Append(maskImage.FadeTo(0, 0.3f)).On(this).Play();
        });
        steps.Wait(scaleTimeBegin).Call(() => StartRoutine(SlowDown(steps))).Wait(0.2f);
    }

    private void AddSkillLevel(Sequence steps, int index)
    {
        steps.Call(() =>
        {
            var effect = SkillLine(index).effect;
            effect.Active = false;
            effect.Active = true;
            PlaySound("ui_element_skill");
            this.Delay(1.3f, () => effect.Active = false);
        });
        steps.Wait(0.4f).Call(RaiseLevel);
    }

    // The last improvement of a target has already turned to the other side of the dialog.
    private ZProperty SkillLine(int index)
    {
        var lines = maxRoot.Active ? maxPs.properties : targetProperty.properties;
        return lines[Math.Clamp(index, 0, lines.Length - 1)];
    }

    // By the clock on the wall: a share of a slowed second is too short to be met by any frame.
    private IEnumerator<Wait> SlowDown(Sequence steps)
    {
        steps.Pause();
        SetSlow(true);
        yield return Wait.RealSeconds(scaleTimeDuration);
        SetSlow(false);
        steps.Play();
    }

    private void SetSlow(bool slow)
    {
        if (_slow == slow)
            return;
        _slow = slow;
        Clock.Scale = slow ? timeScale : 1;
    }

    private void ShowNextCost()
    {
        foreach (var cell in costGrid.Object.Below<ZCommonItem>())
        {
            var fx = itemAppearFx.Copy(cell.Object);
            CommonUtils.Normalize(fx.Node);
            fx.Active = true;
            var player = CommonUtils.GetOrAddComponent<ClipPlayer>(cell.Object);
            player.Add(itemAppearClip, "ui_item_add");
            player.Play("ui_item_add");
        }
    }

    /// <summary>One ingredient flies in a bow into the target, wherever that stands by then.</summary>
    private void Fly(Template template, ZCommonItem cell)
    {
        var copy = template.Copy(Object);
        _flying.Add(copy);
        copy.Get<ZFlyResource>()?.Init(cell.ItemId, cell.ItemCount);
        var from = cell.Node.Position;
        copy.Node.Position = from;
        var way = improveSelected.icon.Node.Position - from;
        var bow = from + way / 2 + 0.2f * new Vector3(-way.Y, way.X, 0) * (SharedRandom.Range(0f, 1f) > 0.5f ? -1 : 1);
        Tween.Run(0f, 1f, FlySeconds, t =>
        {
            var to = improveSelected.icon.Node.Position;
            copy.Node.Position = (1 - t) * (1 - t) * from + 2 * t * (1 - t) * bow + t * t * to;
        }).Eased(Ease.InSine).On(copy).OnDone(copy.Destroy);
    }
}

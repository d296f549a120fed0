using ZUIEvents;

namespace Orvane;

/// <summary>
/// What shows over all dialogs for a moment: tips, the fade that covers a change of scene, rewards on their way to
/// their counters, and the bubble that explains an item. Driven by the bus alone.
/// </summary>
public sealed partial class ZCommonPromptLayer : ZComponentBase
{
    /// <summary>A picture to show, by name, and who wants to know when it has gone.</summary>
    public sealed class PromptUnit
    {
        public delegate void Callback(string text);

        public string text = "";
        public Callback? callback;
    }

    private const string TipTween = "ShowTip";
    private const float TipSeconds = 2, TipMargin = 100;
    private const float CloseSeconds = 0.55f, OpenSeconds = 0.6f;

    // The last fade of each cover: only that one opens it.
    private readonly Dictionary<SceneObject, int> _covers = [];
    private int _fades;

    // When the leaves that open have opened; 0 while they are closed.
    private double _openAt;
    private ZItemInfo? _itemInfo;
    private Vector2 _tipAnchorPos;
    private double _tipShownAt;

    [Authored] public RectNode tip { get; set; } = null!;
    [Authored] public Label tipLabel { get; set; } = null!;
    [Authored] public Template? addItemTemplate { get; set; }
    /// <summary>Hidden child that is copied for each reward in flight.</summary>
    [Authored] public SceneObject flyEffect { get; set; } = null!;
    /// <summary>Covers the way into levels and back home.</summary>
    [Authored] public SceneObject? enterLevelLoading { get; set; }

    protected override void OnCreate()
    {
        _tipAnchorPos = tip.AnchoredPosition;
        tip.Object.Active = false;
        var events = GetEventComp();
        events.Listen<PromptShowTip>(e =>
        {
            Tween.KillNamed(TipTween);
            ShowTip(e.text);
        });
        events.Listen<CloseTip>(_ => HideTip());
        // What was said of the last screen doesn't cover the next one; what comes together with a dialog stays.
        events.Listen<DialogPush>(_ =>
        {
            if (Clock.Time > _tipShownAt)
                HideTip();
            if (_itemInfo.Exists())
                _itemInfo.Close();
        });
        events.Listen<LoadingFade>(OnLoadingFade);
        events.Listen<PlayAddItemsAnimation>(e => FlyItems(e.items, e.startPositions, e.onFinish));
        events.Listen<ShowItemInfo>(e => ShowItemInfo(e.itemId, e.position, e.contrary, e.owner));
    }

    /// <summary>Shows a text id, or a text as it is, for two seconds.</summary>
    public void ShowTip(string text)
    {
        _tipShownAt = Clock.Time;
        ZLocalizeLabel.SetText(tipLabel, text);
        tip.Size = tip.Size with { X = Math.Min(tipLabel.PreferredWidth, ((RectNode)tipLabel.Node).Size.X) + TipMargin };
        tip.LocalAngle = 0;
        tip.LocalScale = Vector3.One;
        tip.AnchoredPosition = _tipAnchorPos;
        tip.Object.Active = false;
        tip.Object.Active = true;
        tip.Object.Get<ClipPlayer>()?.Play("ui_tip_appear");
        GetEventComp().Send(PlayAudio.Create("ui_tips"));
        new Sequence().Wait(TipSeconds).Call(() => tip.Object.Active = false).On(this).Named(TipTween).Play();
    }

    private void HideTip()
    {
        Tween.KillNamed(TipTween);
        tip.Object.Active = false;
    }

    private void OnLoadingFade(LoadingFade e)
    {
        var cover = enterLevelLoading;
        var own = e.loadType == GameEvents.LoadingFade.LoadType.EnterTreasure;
        if (own)
        {
            cover = Assets.Load<Template>("Prefabs/ScreenFade_EnterTreasure")?.Copy(Object);
            if (cover is not null)
                CommonUtils.Normalize(cover.Node);
        }
        LoadingFade(cover, e.fadeIn, e.fadeOut, own);
    }

    /// <summary>
    /// Closes the cover, changes the scene behind it and opens it at once. Both callbacks come whether there is a cover or
    /// not. A fade that begins behind a closed cover keeps it closed; one that finds it opening waits for that.
    /// </summary>
    public void LoadingFade(SceneObject? loading, Action? fadeIn, Action? fadeOut, bool destroy)
    {
        var start = (float)Math.Max(0, _openAt - Clock.Time);
        var fade = ++_fades;
        if (loading.Exists())
        {
            loading.Active &= _covers.ContainsKey(loading);
            _covers[loading] = fade;
        }
        var sequence = new Sequence();
        sequence.Insert(start, At(() =>
        {
            if (!loading.Exists() || loading.Active && _openAt == 0)
                return;
            _openAt = 0;
            loading.Active = true;
            loading.Get<ClipPlayer>()?.Play("loading_appear");
        }));
        sequence.Insert(start + CloseSeconds, At(() => fadeIn?.Invoke()));
        sequence.Insert(start + CloseSeconds + 0.05f, At(() =>
        {
            if (!loading.Exists() || _covers[loading] != fade)
                return;
            _openAt = Clock.Time + OpenSeconds;
            loading.Get<ClipPlayer>()?.Play("loading_disappear");
        }));
        // What comes next begins while the last leaves still move.
        sequence.Insert(start + CloseSeconds + 0.5f, At(() => fadeOut?.Invoke()));
        sequence.Insert(start + CloseSeconds + 0.05f + OpenSeconds, At(() =>
        {
            if (!loading.Exists() || _covers[loading] != fade)
                return;
            _covers.Remove(loading);
            if (destroy)
                loading.Destroy();
            else
                loading.Active = false;
        }));
        sequence.On(this).Named("screen_fade_tween").Play();
    }

    public void ShowItemInfo(int itemId, Vector3 position, bool contrary, ZCommonItem? owner)
    {
        if (!_itemInfo.Exists())
        {
            if (Assets.Load<Template>("Prefabs/ItemInfo")?.Copy(Object) is not { } copy)
                return;
            CommonUtils.Normalize(copy.Node);
            _itemInfo = copy.Get<ZItemInfo>()!;
        }
        _itemInfo.Object.Active = true;
        _itemInfo.Init(itemId, position, contrary, owner);
    }

    /// <summary>Lets an item appear with its count, by itself.</summary>
    public void PlayAddItemAnimation(ItemData item, Vector2 startPos, Action<int>? onFinish)
    {
        if (addItemTemplate?.Copy(Object) is not { } copy)
            return;
        copy.Node.Index = 0;
        copy.Get<ZAddItemUI>()?.PlayAddItem(item, startPos, onFinish);
    }

    private static Tween At(Action action) => new Sequence().Call(action);
}

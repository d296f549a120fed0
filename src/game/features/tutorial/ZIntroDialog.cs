namespace Orvane;

/// <summary>
/// What a tutorial looks like: the screen goes dim but for the place that is meant, the owl says a line, a hand shows the
/// gesture. There is one, in front of all dialogs; each step shows itself in it.
/// </summary>
public sealed partial class ZIntroDialog : ZComponentBase
{
    private ZIntroBase? _owner, _currentIntro;
    private ZIntroSpeaker? _speaker;
    private bool _tapContinue;

    /// <summary>Dims the screen, and takes every touch but those of the step.</summary>
    [Authored] public ZIntroMask introMask { get; set; } = null!;

    /// <summary>Asks for a tap to go on.</summary>
    [Authored] public SceneObject tapContinue { get; set; } = null!;

    /// <summary>The owl and its line.</summary>
    [Authored] public RectNode content { get; set; } = null!;

    /// <summary>Its face, where no owl is on the screen that could speak.</summary>
    [Authored] public SceneObject owl { get; set; } = null!;
    [Authored] public ClipPlayer introAnimation { get; set; } = null!;
    [Authored] public SceneObject skip { get; set; } = null!;

    /// <summary>The step whose words and hand are on the screen.</summary>
    public ZIntroBase? shownStep => Object.Active ? _currentIntro : null;

    /// <summary>Takes every touch for a step that is still to come, and shows nothing.</summary>
    public void Prepare(ZIntroBase step)
    {
        _owner = step;
        Hide();
    }

    /// <summary>The control of a step can be used before the step is shown.</summary>
    public void LetThrough(string stepName) => introMask.TouchableArea = FindButton(stepName);

    /// <summary>Shows a step.</summary>
    public void Init(ZIntroBase intro)
    {
        _owner = _currentIntro = intro;
        _tapContinue = intro.tapContinue;
        Object.Active = true;
        content.Object.Active = intro.msgTID != "";
        skip.Active = intro.allowSkip;
        introMask.SetMaskVisible(true);
        introMask.IsBlockTouch = true;

        introMask.TouchableArea = FindButton(intro.stepName);
        var highlight = FindHighlight(intro.stepName);
        UpdateHighlightRect(intro.isOnMapboard, highlight, intro.clickableCoords, intro.inClickableCoords, intro.touchEqualHighLight && !intro.tapContinue);
        LetTapEndHelplessStep(intro);
        SetSpeaker(Find<ZIntroSpeaker>(marker => IsElementOfThisStep(marker.bindIntroSteps, intro.stepName)));
        SetGuidPosition(intro.introDialogPosition);
        if (content.Object.Active)
            SetMsg();
        var isCell = intro.isOnMapboard && intro.clickableCoords.Count > 0;
        ShowHand(intro.showHand && (isCell || highlight is not null), isCell, intro.rotationAngle, intro.handOffset, intro.GetCellCoordinate(), intro.handAnim);
        if (introMask.highlightBorder is { } border)
            border.Object.Active = !isCell && highlight is not null;
    }

    /// <summary>A step has ended, or its move is made. One that another step has followed changes nothing here.</summary>
    public void IntroStepFinish(ZIntroBase step, bool maskStay)
    {
        if (step != _owner)
            return;
        Hide();
        if (maskStay)
            return;
        _owner = null;
        // The player goes on at once, while the screen still lights up.
        introMask.IsBlockTouch = false;
        this.Delay(ZIntroMask.GoneSeconds, () => Object.Active = _owner is not null);
    }

    /// <summary>For the whole dim part of the screen.</summary>
    public void OnClick()
    {
        if (_currentIntro is { } step && _tapContinue)
            GetEventComp().Send(IntroTargetClicked.Create(step));
    }

    public void OnSkip()
    {
        if (_currentIntro is { allowSkip: true })
            GetEventComp().Send<SkipIntro>();
    }

    /// <summary>The back key belongs to the tutorial while there is one: it skips what can be skipped.</summary>
    public bool TakeBackKey()
    {
        if (!Object.Active || _owner is not { } step)
            return false;
        if (step.allowSkip)
            GetEventComp().Send<SkipIntro>();
        return true;
    }

    public void UpdateHighlightRect(bool isOnMapBoard, RectNode? maskTransform, List<Vector4> clickableCoords, List<Vector4> inClickableCoords,
        bool touchEqualHighLight)
    {
        if (isOnMapBoard && clickableCoords.Count > 0)
        {
            introMask.AddHighLightCoord(clickableCoords);
            if (touchEqualHighLight)
                introMask.TouchableWorldRects = [.. introMask.coordRectList];
        }
        if (isOnMapBoard && inClickableCoords.Count > 0)
            introMask.AddHighLightCoord(inClickableCoords);
        if (maskTransform is null)
            return;
        introMask.MaskTransform = maskTransform;
        if (touchEqualHighLight)
            introMask.TouchableArea = maskTransform;
    }

    /// <summary>The first visible control that stays bright in the step.</summary>
    public static RectNode? FindHighlight(string stepName) =>
        Find<ZIntroHighlight>(marker => IsElementOfThisStep(marker.bindIntroSteps, stepName))?.Node as RectNode;

    /// <summary>The first visible control whose click ends the step.</summary>
    public static RectNode? FindButton(string stepName) =>
        Find<ZIntroTargetButton>(marker => IsElementOfThisStep(marker.bindIntroSteps, stepName))?.Node as RectNode;

    public static bool IsElementOfThisStep(List<string>? intros, string stepName) =>
        intros is not null && intros.Exists(name => name.Equals(stepName, StringComparison.OrdinalIgnoreCase));

    protected override void OnCreate() => ZLocalizationManager.Instance.LanguageChangeEvent += OnLanguageChange;

    protected override void OnDestroy()
    {
        if (ZLocalizationManager.Instance is { } texts)
            texts.LanguageChangeEvent -= OnLanguageChange;
    }

    // Among the dialogs and in the clearing behind them.
    private static T? Find<T>(Predicate<T> isMeant) where T : Component
    {
        foreach (var marker in Scene.Find("Canvas")?.Below<T>() ?? [])
        {
            if (isMeant(marker))
                return marker;
        }
        return null;
    }

    // It needs no second face beside the bubble.
    private void SetSpeaker(ZIntroSpeaker? speaker)
    {
        if (_speaker.Exists())
            _speaker.FallSilent();
        _speaker = speaker;
        speaker?.Speak();
        owl.Active = speaker is null;
        introMask.Light(speaker?.place);
    }

    // Without the control that it needs a step would hold the screen for ever.
    private void LetTapEndHelplessStep(ZIntroBase intro)
    {
        if (_tapContinue || intro.isOnMapboard && intro.clickableCoords.Count > 0 || introMask.TouchableArea is not null)
            return;
        Log.Error($"There is no control for the tutorial step \"{intro.stepName}\"; a tap ends it");
        _tapContinue = true;
    }

    private void Hide()
    {
        _currentIntro = null;
        introMask.SetMaskVisible(false);
        StopWords();
        SetSpeaker(null);
        introMask.MaskTransform = null;
        introMask.highLightCoordList = null;
        introMask.TouchableArea = null;
        introMask.TouchableWorldRects = null;
        introMask.IsBlockTouch = true;
        Object.Active = true;
        content.Object.Active = false;
        handRoot.Object.Active = false;
        skip.Active = false;
        if (introMask.highlightBorder is { } border)
            border.Object.Active = false;
    }
}

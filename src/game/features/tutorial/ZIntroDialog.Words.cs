namespace Orvane;

// The line that the owl says, letter by letter.
public sealed partial class ZIntroDialog
{
    private const float LetterTime = 0.008f;

    // The line grows with its words, within the width that the layout gives it.
    private const float BubbleMargin = 142, NarrowestBubble = 360;

    private Routine? _currentAnim;
    private string _msgString = "";
    private float _fontSize, _widestBubble;
    private Vector2? _skipPlace;

    [Authored] public Label msg { get; set; } = null!;

    /// <summary>What the words are written on; it begins beside the owl's head.</summary>
    [Authored] public RectNode bubble { get; set; } = null!;

    /// <summary>Where the words stand, in fractions of the canvas from its middle.</summary>
    public void SetGuidPosition(Vector2 pos)
    {
        content.AnchoredPosition = pos * RectNode.Size;
        var button = (RectNode)skip.Node;
        button.AnchoredPosition = content.AnchoredPosition + (_skipPlace ??= button.AnchoredPosition);
    }

    public void SetMsg()
    {
        StopWords();
        _msgString = ZLocalizationManager.Instance.Translate(_currentIntro!.msgTID);
        if (ZLocalizationManager.Instance.CurrentFont is { } font)
            msg.Font = font;
        _currentAnim = StartRoutine(ShowMsgAnim(_msgString));
        GetEventComp().Send(PlayAudio.Create("ui_bubble_info"));
    }

    /// <summary>Shows the whole line at once. False when it was complete already.</summary>
    public bool TryFinishMsgAnimation()
    {
        if (_currentAnim is null)
            return false;
        StopWords();
        FinishWords();
        return true;
    }

    private void StopWords()
    {
        _currentAnim?.Stop();
        _currentAnim = null;
        tapContinue.Active = false;
    }

    private IEnumerator<Wait> ShowMsgAnim(string txt)
    {
        FitBubble(txt);
        msg.Text = "";
        var letters = ZEraseManager.Instance.IsInM3() ? 1 : 2;
        for (var typed = 0; typed < txt.Length;)
        {
            typed = Math.Min(typed + letters, txt.Length);
            // Inside a mark nothing new is to be seen.
            while (typed < txt.Length && CommonUtils.CheckRichTextComplete(txt[..typed]) == msg.Text)
                typed++;
            msg.Text = CommonUtils.CheckRichTextComplete(txt[..typed]);
            yield return Wait.Seconds(LetterTime);
        }
        _currentAnim = null;
        FinishWords();
    }

    private void FinishWords()
    {
        msg.Text = _msgString;
        tapContinue.Active = _tapContinue;
    }

    private void FitBubble(string txt)
    {
        if (_fontSize == 0)
            (_fontSize, _widestBubble) = (msg.FontSize, bubble.Size.X);
        msg.FontSize = _fontSize;
        msg.Text = txt;
        bubble.Size = bubble.Size with { X = Math.Clamp(msg.PreferredWidth + BubbleMargin, NarrowestBubble, _widestBubble) };
        // With its parent the place of the words has changed too.
        var room = ((RectNode)msg.Node).Size.Y;
        if (msg.PreferredHeight > room)
            msg.FontSize = MathF.Floor(room * _fontSize / msg.PreferredHeight);
    }

    private void OnLanguageChange(string language)
    {
        if (shownStep is not null && content.Object.Active)
            SetMsg();
    }
}

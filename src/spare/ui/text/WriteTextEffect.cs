namespace Orvane;

/// <summary>Types the text of its label out, from its creation or from <see cref="StartWrite"/> on.</summary>
public sealed class WriteTextEffect : Component
{
    private bool _isActive;
    private float _timer;
    private string _words = "";
    private Label? _text;

    /// <summary>Called when the text is complete.</summary>
    [Authored] public Handlers myEvent { get; set; } = new();
    [Authored] public int charsPerSecond { get; set; } = 8;

    /// <summary>Takes the label's present text as the one to write.</summary>
    public void ReloadText()
    {
        _text = Object.Get<Label>();
        _words = _text?.Text ?? "";
    }

    public void StartWrite(Action finishCallback)
    {
        ReloadText();
        _isActive = true;
        _timer = 0;
        myEvent.Clear();
        myEvent.Add(finishCallback);
    }

    public void OnFinish()
    {
        _isActive = false;
        _timer = 0;
        if (_text is not null)
            _text.Text = _words;
        myEvent.Invoke();
    }

    protected override void OnCreate()
    {
        ReloadText();
        if (_text is not null)
            _text.Text = "";
        charsPerSecond = Math.Max(1, charsPerSecond);
        _isActive = true;
    }

    protected override void OnFrame() => OnStartWriter();

    private void OnStartWriter()
    {
        if (!_isActive)
            return;
        var shown = (int)(_timer * charsPerSecond);
        if (shown > _words.Length)
        {
            OnFinish();
            return;
        }
        if (_text is not null && _text.Text.Length != shown)
            _text.Text = _words[..shown];
        _timer += Clock.Delta;
    }
}

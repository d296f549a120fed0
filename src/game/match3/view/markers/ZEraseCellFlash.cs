/*
 * Lights up a cell by changing only the alpha of its sprite. Flash and Hint share that sprite, so
 * each stops both tweens before it starts its own.
 */
namespace ZMatch3;

/// <summary>A cell that lights up.</summary>
public sealed class ZEraseCellFlash : ZEraseBaseView
{
    private const int ORDER = 60;
    private const float HINT_ALPHA = 0.65f;

    private SpriteView? _spRender;
    /// <summary>
    /// Read once in OnCreate; ShowAlpha keeps its red, green and blue and replaces its alpha.
    /// </summary>
    private Color _color;
    private Tween? _flashTween, _hintTween;

    [Authored] public float flashTime { get; set; } = 0.5f;
    [Authored] public float alphaStart { get; set; } = 1;

    protected override void OnCreate()
    {
        _spRender = Object.Get<SpriteView>();
        _color = _spRender!.Color;
        _spRender.SortingOrder = ORDER;
        ShowAlpha(alphaStart);
    }

    /// <summary>Lights up and goes out.</summary>
    public void Flash()
    {
        StopBoth();
        ShowAlpha(0);
        // The flash ease with 2 goes there and back within flashTime, so the alpha ends at 0.
        _flashTween = Tween.Run(this, 0, alphaStart, flashTime, static (flash, alpha) => flash.ShowAlpha(alpha)).Eased(Ease.Flash(2)).On(Node);
    }

    /// <summary>The same, slowly and not so bright.</summary>
    public void Hint(float duration)
    {
        StopBoth();
        ShowAlpha(0);
        // A duration of 1 gives 0.5 seconds up to 0.65 and 0.5 back to 0.
        _hintTween = new Sequence()
            .Append(Tween.Run(0f, HINT_ALPHA, duration / 2, ShowAlpha).Eased(Ease.OutSine))
            .Append(Tween.Run(HINT_ALPHA, 0f, duration / 2, ShowAlpha).Eased(Ease.InSine)).On(Node);
    }

    /// <summary>
    /// The alpha stays where the tween stopped, until the next Flash or Hint sets it to 0.
    /// </summary>
    protected override void OnDisable() => StopBoth();

    private void StopBoth()
    {
        _flashTween?.Kill();
        _hintTween?.Kill();
    }

    private void ShowAlpha(float alpha) => _spRender!.Color = _color with { A = alpha };
}

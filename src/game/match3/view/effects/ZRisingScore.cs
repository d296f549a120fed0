/*
 * Lifts a text by RISE units while it and its outline fade out, driven by a single tween that Show
 * starts and that calls Rise with t from 0 to 1. The node must stand in its place before Show,
 * which takes that position as the start.
 */
namespace ZMatch3;

/// <summary>A number that rises from where a score was won, and fades.</summary>
public sealed class ZRisingScore : Component
{
    private const float RISE = 100;

    private static readonly Color usual = new(1, 1, 0), usualOutline = new(0.11372549f, 0.07058824f, 0.007843138f, 0.52f);

    // A single point.
    private static readonly Color point = new(0.23985407f, 0.6856624f, 0.9245283f), pointOutline = new(0.023529412f, 0.015686275f, 0.1882353f, 0.52f);

    // Most scores are small.
    private static readonly string[] texts = [.. Enumerable.Range(0, 100).Select(score => $"+{score}")];

    private TextView _text = null!;
    private Outline _outline = null!;
    private Vector3 _start;

    protected override void OnCreate()
    {
        _text = Object.Get<TextView>()!;
        _outline = Object.Get<Outline>()!;
    }

    public void Show(int score, float duration)
    {
        _text.Text = score < texts.Length ? texts[score] : $"+{score}";
        _text.Color = score == 1 ? point : usual;
        _outline.Color = score == 1 ? pointOutline : usualOutline;
        // Rise places the node from this fixed start, so steps do not add up.
        _start = Node.LocalPosition;
        Tween.Run(this, 0, 1, duration, static (number, t) => number.Rise(t)).On(Node);
    }

    private void Rise(float t)
    {
        Node.LocalPosition = _start + new Vector3(0, RISE * t, 0);
        _text.Color = _text.Color with { A = 1 - t };
        // Both outline colours begin at 0.52, so usualOutline serves for either; halfway the
        // outline is at 0.26.
        _outline.Color = _outline.Color with { A = usualOutline.A * (1 - t) };
    }
}

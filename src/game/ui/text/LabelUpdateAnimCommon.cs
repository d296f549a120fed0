/*
 * Writes the old number at once, then a tween rewrites the label through Text until it reaches the
 * new one.
 */
namespace Orvane;

/// <summary>Counts up or down to the new value.</summary>
public sealed class LabelUpdateAnimCommon : ILabelUpdateAnim
{
    private const float Duration = 0.2f;
    private Tween? _action;

    public void Run(ZUserResLabel? owner, Label label, long from, long to, string? formatString)
    {
        label.Text = Text(from, formatString);
        // A run still under way must stop first, or two tweens would write different numbers in
        // turn.
        _action?.Kill();
        _action = Tween.Run(from, to, Duration, value => label.Text = Text(value, formatString))
            .On(label).OnDone(() => _action = null).Play();
        owner?.OnRunLabelSyncAnim();
    }

    /// <summary>
    /// With "x{0}", 5 becomes "x5"; only without a format do the digits follow the player's
    /// language.
    /// </summary>
    internal static string Text(long value, string? format) =>
        string.IsNullOrEmpty(format) ? CommonUtils.ToLocalizedString(value, "F0") : string.Format(format, value);
}

/*
 * Writes the final value in the format of LabelUpdateAnimCommon, ignoring the old one, then
 * notifies the owner if there is one.
 */
namespace Orvane;

/// <summary>Shows the new value at once.</summary>
public sealed class LabelUpdateAnimNone : ILabelUpdateAnim
{
    public void Run(ZUserResLabel? owner, Label label, long from, long to, string? formatString)
    {
        label.Text = LabelUpdateAnimCommon.Text(to, formatString);
        owner?.OnRunLabelSyncAnim();
    }
}

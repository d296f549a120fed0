namespace Orvane;

/// <summary>Counts a label up to its new value.</summary>
public sealed class LabelUpdateAnimCommon : ILabelUpdateAnim
{
    public void Run(ZUserResLabel? owner, Label label, long from, long to, string formatString) => label.Text = string.Format(formatString, to);
}

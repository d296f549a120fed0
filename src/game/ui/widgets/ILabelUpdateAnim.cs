namespace Orvane;

/// <summary>A way to bring the number on a label to its new value.</summary>
public interface ILabelUpdateAnim
{
    void Run(ZUserResLabel? owner, Label label, long from, long to, string formatString);
}

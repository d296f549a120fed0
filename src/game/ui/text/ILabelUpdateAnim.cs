namespace Orvane;

/// <summary>A way to bring the number on a counter to its new value.</summary>
public interface ILabelUpdateAnim
{
    /// <summary>The format has one placeholder, or is empty for the plain number.</summary>
    void Run(ZUserResLabel? owner, Label label, long from, long to, string? formatString);
}

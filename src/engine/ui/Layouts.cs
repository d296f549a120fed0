namespace Orvane.Engine;

/// <summary>All layouts that are switched on.</summary>
internal sealed class Layouts
{
    /// <summary>Right before drawing: inner layouts first.</summary>
    public void Arrange() { }
}

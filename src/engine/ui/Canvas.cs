using System.Numerics;

namespace Orvane.Engine;

/// <summary>Draws the graphics below it, in tree order. To everything else that is drawn it is one entry of the list.</summary>
public sealed class Canvas : Component
{
    private string sortingLayer = "UI";
    private int sortingOrder;

    public string SortingLayer { get => sortingLayer; set => Painter.Resort(ref sortingLayer, value); }
    public int SortingOrder { get => sortingOrder; set => Painter.Resort(ref sortingOrder, value); }

    /// <summary>Its touchable graphics under a point, topmost first.</summary>
    public IReadOnlyList<Graphic> Hit(Vector2 screenPoint) => Host.Current.Painter.Hit(screenPoint, this);
}

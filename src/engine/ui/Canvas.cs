using System.Numerics;

namespace Orvane.Engine;

/// <summary>Draws the graphics below it, in tree order. To everything else that is drawn it is one entry of the list.</summary>
public sealed class Canvas : Component
{
    private string sortingLayer = "UI";
    private int sortingOrder;

    public string SortingLayer
    {
        get => sortingLayer;
        set
        {
            if (sortingLayer == value) return;
            sortingLayer = value;
            Painter.Resort();
        }
    }

    public int SortingOrder
    {
        get => sortingOrder;
        set
        {
            if (sortingOrder == value) return;
            sortingOrder = value;
            Painter.Resort();
        }
    }

    /// <summary>Its touchable graphics under a point, topmost first.</summary>
    public IReadOnlyList<Graphic> Hit(Vector2 screenPoint) => Host.Current.Painter.Hit(screenPoint, this);
}

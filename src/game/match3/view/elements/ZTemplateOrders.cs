namespace ZMatch3;

/// <summary>
/// The renderers of a view with the drawing orders of its template: they tell what lies over what inside the view,
/// wherever on the board the whole is drawn.
/// </summary>
public sealed class ZTemplateOrders
{
    private readonly (Renderer Renderer, int Order)[] _orders;

    public ZTemplateOrders(IEnumerable<Renderer> renderers) => _orders = [.. renderers.Select(r => (r, r.SortingOrder))];

    /// <summary>Draws everything in the layer, from this order on.</summary>
    public void Put(string layer, int order)
    {
        foreach (var (renderer, own) in _orders)
        {
            renderer.SortingLayer = layer;
            renderer.SortingOrder = own + order;
        }
    }
}

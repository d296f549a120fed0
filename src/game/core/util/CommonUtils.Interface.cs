namespace Orvane;

// Pictures, texts and effects on the screen.
public static partial class CommonUtils
{
    /// <summary>Gives the image the size of its sprite times a factor, its anchors drawn together.</summary>
    public static void SetImageNativeSize(Image image, float scale = 1)
    {
        if (image.Sprite is not { } sprite)
            return;
        var node = (RectNode)image.Node;
        node.AnchorMax = node.AnchorMin;
        node.Size = sprite.Size * scale;
    }

    /// <summary>What an interface node covers, in the space of another node.</summary>
    public static Rect GetRelativeBoundRect(Node parentTrans, RectNode trans)
    {
        var corners = trans.Corners;
        var a = parentTrans.ToLocal(corners[0]);
        var b = parentTrans.ToLocal(corners[2]);
        var min = Vector3.Min(a, b);
        var max = Vector3.Max(a, b);
        return new Rect(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }
}

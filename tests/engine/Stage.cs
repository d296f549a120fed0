/*
 * Starts a host and puts a 1920 by 1080 canvas into its scene, so that tests can place rectangles
 * and images on it, step the host and read back the colour drawn at a point.
 */
namespace Orvane.Engine.Tests;

/// <summary>An empty scene with a canvas.</summary>
public sealed class Stage : IDisposable
{
    public Stage()
    {
        // The host must run before the first SceneObject is made; Play itself is ready, as
        // property initialisers run before this body.
        Host = Play.Start();
        Canvas = new SceneObject("Canvas", null, rect: true);
        ((RectNode)Canvas.Node).Size = new(1920, 1080);
        Canvas.Add<Canvas>();
    }

    public Play Play { get; } = new();
    public HeadlessHost Host { get; }
    public SceneObject Canvas { get; }

    public SceneObject Rect(string name, float width, float height, SceneObject? parent = null, float x = 0, float y = 0)
    {
        var made = new SceneObject(name, parent ?? Canvas, rect: true);
        var node = (RectNode)made.Node;
        (node.Size, node.AnchoredPosition) = (new(width, height), new(x, y));
        return made;
    }

    public Image Image(string name, float width, float height, Color color, SceneObject? parent = null, float x = 0, float y = 0)
    {
        var image = Rect(name, width, height, parent, x, y).Add<Image>();
        image.Color = color;
        return image;
    }

    /// <summary>What is seen at a point of the world.</summary>
    public Color ColorAt(float x, float y)
    {
        using var picture = Host.Draw(1920, 1080);
        using var pixels = picture.Picture!.PeekPixels();
        // The world has its origin in the middle and y upwards, the picture its origin at the
        // upper left and y downwards: (0, 0) is pixel (960, 540).
        var color = pixels.GetPixelColor((int)(x + 960), (int)(540 - y));
        return new(color.Red / 255f, color.Green / 255f, color.Blue / 255f);
    }

    public void Dispose() => Play.Dispose();
}

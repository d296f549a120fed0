using System.Numerics;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>The one view of the scene: it always shows the whole canvas, with the world's origin in its middle.</summary>
public sealed class Camera : Component
{
    private static readonly List<Camera> all = [];

    /// <summary>The first one that is switched on.</summary>
    public static Camera? Main => all.Count > 0 ? all[0] : null;

    /// <summary>Fills what lies beyond the canvas.</summary>
    public Color Bars { get; set; } = new(0, 0, 0);

    /// <summary>Treats the finished picture.</summary>
    public Material? Effect { get; set; }

    public Vector3 ToWorld(Vector2 screenPoint) => new(Screen.ToWorld(screenPoint), 0);

    public Vector2 ToScreen(Vector3 world) => Screen.FromWorld(world);

    /// <summary>The scene as it stands, on transparent ground.</summary>
    public Texture Draw(int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Math.Max(1, width), Math.Max(1, height), SKColorType.Rgba8888, SKAlphaType.Premul));
        Host.Current.Painter.DrawScene(surface.Canvas, width, height);
        return new Texture(surface.Snapshot());
    }

    internal override void SwitchedOn() => all.Add(this);
    internal override void SwitchedOff() => all.Remove(this);
}

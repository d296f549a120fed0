using SkiaSharp;
using Svg;
using Svg.Skia;

namespace Orvane.Engine;

/// <summary>SVG files become textures once, at load, as dense as the display needs them.</summary>
internal static class VectorArt
{
    static VectorArt()
    {
        // A picture may come from the network: it draws itself and reaches for nothing else.
        SvgDocument.DisableDtdProcessing = true;
        SvgDocument.ResolveExternalXmlEntites = ExternalType.None;
        SvgDocument.ResolveExternalImages = ExternalType.None;
        SvgDocument.ResolveExternalElements = ExternalType.None;
    }

    /// <summary>Pixels for one unit of the file.</summary>
    private static float Density => Host.Existing?.PixelsPerUnit ?? 1;

    /// <summary>Largest width and height of a picture, in pixels.</summary>
    public static int MaxSize => Host.Existing?.MaxTexture ?? 8192;

    public static bool LooksLikeIt(ReadOnlySpan<byte> bytes)
    {
        if (bytes.StartsWith("\uFEFF"u8))
            bytes = bytes[3..];
        return bytes.TrimStart(" \t\r\n"u8).StartsWith("<"u8);
    }

    public static Texture? Draw(byte[] bytes)
    {
        using var svg = new SKSvg();
        using var stream = new MemoryStream(bytes);
        var art = svg.Load(stream);
        if (art is null || !(art.CullRect.Width >= 1) || !(art.CullRect.Height >= 1))
            return null;

        var (width, height) = (art.CullRect.Width, art.CullRect.Height);
        if (width > MaxSize || height > MaxSize)
            return null;
        var density = Math.Min(Density, MaxSize / Math.Max(width, height));
        var info = new SKImageInfo((int)MathF.Ceiling(width * density), (int)MathF.Ceiling(height * density),
            SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Scale(info.Width / width, info.Height / height);
        surface.Canvas.DrawPicture(art);
        return new Texture(surface.Snapshot(), (int)MathF.Ceiling(width), (int)MathF.Ceiling(height));
    }
}

using System.Numerics;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>A picture in memory. It is uploaded by whoever draws it, when it is drawn, so it may be made on any thread.</summary>
public sealed class Texture : ILiving, IDisposable
{
    private SKImage? picture;
    private bool? endsClear;

    public Texture(int width, int height, Color fill)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Math.Max(1, width), Math.Max(1, height)));
        surface.Canvas.Clear(fill.ToSkia());
        picture = surface.Snapshot();
        (Width, Height) = (picture.Width, picture.Height);
    }

    internal Texture(SKImage picture) : this(picture, picture.Width, picture.Height) { }

    /// <param name="width">Size that the game sees; the picture itself may be denser.</param>
    internal Texture(SKImage picture, int width, int height)
    {
        this.picture = picture;
        (Width, Height) = (width, height);
    }

    public int Width { get; }
    public int Height { get; }
    public bool Removed => picture == null;

    internal SKImage? Picture => picture;

    /// <summary>All pixels at its edges are clear.</summary>
    internal bool EndsClear => endsClear ??= FindEdges();

    /// <summary>Its place in the album, and whether it waits for one.</summary>
    internal Album.Place? Place { get; set; }
    internal bool AwaitsPlace { get; set; }

    /// <summary>Pixels of the picture for one unit of the texture.</summary>
    internal Vector2 Density => picture == null ? Vector2.One : new((float)picture.Width / Width, (float)picture.Height / Height);

    /// <summary>PNG, JPEG or SVG; none for anything else. The bytes may come from anywhere.</summary>
    public static Texture? Decode(byte[] picture)
    {
        try
        {
            return VectorArt.LooksLikeIt(picture) ? VectorArt.Draw(picture) : DecodePixels(picture);
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            return null;
        }
    }

    internal static object? Import(AssetFile file)
    {
        var bytes = file.Bytes();
        return (VectorArt.LooksLikeIt(bytes) ? VectorArt.Draw(bytes) : DecodePixels(bytes)) ?? throw new FormatException("not a picture that can be read");
    }

    public byte[] ToPng()
    {
        if (picture == null) return [];
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    public void Dispose()
    {
        picture?.Dispose();
        picture = null;
    }

    private bool FindEdges()
    {
        using var pixels = picture?.PeekPixels();
        if (pixels == null) return false;
        var (right, bottom) = (pixels.Width - 1, pixels.Height - 1);
        for (var x = 0; x <= right; x++)
            if (pixels.GetPixelColor(x, 0).Alpha > 8 || pixels.GetPixelColor(x, bottom).Alpha > 8) return false;
        for (var y = 0; y <= bottom; y++)
            if (pixels.GetPixelColor(0, y).Alpha > 8 || pixels.GetPixelColor(right, y).Alpha > 8) return false;
        return true;
    }

    private static Texture? DecodePixels(byte[] bytes)
    {
        using var data = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(data);
        if (codec == null || codec.EncodedFormat is not (SKEncodedImageFormat.Png or SKEncodedImageFormat.Jpeg)) return null;
        // A few bytes can announce a picture of any size.
        var most = VectorArt.MaxSize;
        if (codec.Info.Width > most || codec.Info.Height > most) return null;

        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        if (codec.GetPixels(info, bitmap.GetPixels()) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput)) return null;
        bitmap.SetImmutable();
        return new Texture(SKImage.FromBitmap(bitmap));
    }
}

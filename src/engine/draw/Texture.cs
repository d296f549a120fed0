using System.Numerics;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>A picture in memory. It is uploaded by whoever draws it, when it is drawn, so it may be made on any thread.</summary>
public sealed class Texture : ILiving, IDisposable
{
    private SKImage? picture;

    public Texture(int width, int height, Color fill) : this(Fill(width, height, fill)) { }

    internal Texture(SKImage picture) : this(picture, picture.Width, picture.Height) { }

    /// <param name="width">Size that the game sees; the picture itself may be denser.</param>
    internal Texture(SKImage picture, int width, int height)
    {
        this.picture = picture;
        (Width, Height) = (width, height);
        var content = FindContent(picture);
        EndsClear = content is { Left: > 0, Top: > 0 } && content.Right < picture.Width && content.Bottom < picture.Height;
        Content = new(Math.Max(0, content.Left - 1), Math.Max(0, content.Top - 1), Math.Min(picture.Width, content.Right + 1), Math.Min(picture.Height, content.Bottom + 1));
    }

    public int Width { get; }
    public int Height { get; }
    public bool Removed => picture is null;

    internal SKImage? Picture => picture;

    /// <summary>The pixels that are to be seen, with a clear one around them where there is one.</summary>
    internal SKRect Content { get; }

    /// <summary>All pixels at its edges are clear.</summary>
    internal bool EndsClear { get; }

    /// <summary>Its place in the album, and whether it waits for one.</summary>
    internal Album.Place? Place { get; set; }
    internal bool AwaitsPlace { get; set; }

    /// <summary>Pixels of the picture for one unit of the texture.</summary>
    internal Vector2 Density => picture is null ? Vector2.One : new((float)picture.Width / Width, (float)picture.Height / Height);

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
        var texture = (VectorArt.LooksLikeIt(bytes) ? VectorArt.Draw(bytes) : DecodePixels(bytes)) ?? throw new FormatException("not a picture that can be read");
        texture.Pack();
        return texture;
    }

    public byte[] ToPng()
    {
        if (picture is null)
            return [];
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    public void Dispose()
    {
        picture?.Dispose();
        picture = null;
    }

    // The graphics card has its own copy of the pictures in sight, and the others need none: Skia unpacks a picture when it
    // uploads it, a piece of the board in 0.2 milliseconds, a backdrop in 20.
    private void Pack()
    {
        if (picture is null)
            return;
        using var pixels = picture.PeekPixels();
        using var packed = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 1));
        if (packed is null || SKImage.FromEncodedData(packed) is not { } small)
            return;
        picture.Dispose();
        picture = small;
    }

    private static SKImage Fill(int width, int height, Color color)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Math.Max(1, width), Math.Max(1, height)));
        surface.Canvas.Clear(color.ToSkia());
        return surface.Snapshot();
    }

    // Rows and columns of clear pixels around a picture are found at load and never drawn.
    private static SKRectI FindContent(SKImage picture)
    {
        var (width, height) = (picture.Width, picture.Height);
        using var pixels = picture.PeekPixels();
        if (pixels is null || pixels.BytesPerPixel != 4 || pixels.AlphaType == SKAlphaType.Opaque)
            return new(0, 0, width, height);
        var all = pixels.GetPixelSpan<uint>();
        int left = width, top = -1, right = 0, bottom = 0;
        for (var y = 0; y < height; y++)
        {
            var row = all.Slice(y * pixels.RowBytes / 4, width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0)
                continue;
            if (top < 0)
                top = y;
            bottom = y + 1;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1);
        }
        return top < 0 ? SKRectI.Empty : new(left, top, right, bottom);
    }

    private static Texture? DecodePixels(byte[] bytes)
    {
        using var data = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(data);
        if (codec is null || codec.EncodedFormat is not (SKEncodedImageFormat.Png or SKEncodedImageFormat.Jpeg))
            return null;
        // A few bytes can announce a picture of any size.
        var most = VectorArt.MaxSize;
        if (codec.Info.Width > most || codec.Info.Height > most)
            return null;

        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        if (codec.GetPixels(info, bitmap.GetPixels()) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
            return null;
        bitmap.SetImmutable();
        return new Texture(SKImage.FromBitmap(bitmap));
    }
}

namespace Orvane.Engine;

public sealed class Texture : ILiving, IDisposable
{
    public Texture(int width, int height, Color fill) => throw new NotImplementedException();
    public static Texture? Decode(byte[] picture) => throw new NotImplementedException();
    public byte[] ToPng() => throw new NotImplementedException();
    public int Width => throw new NotImplementedException();
    public int Height => throw new NotImplementedException();
    public bool Removed => throw new NotImplementedException();
    public void Dispose() => throw new NotImplementedException();
    internal static object? Import(AssetFile file) => throw new NotImplementedException();
    internal Texture(SkiaSharp.SKImage picture) => throw new NotImplementedException();
}

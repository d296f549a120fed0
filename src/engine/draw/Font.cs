namespace Orvane.Engine;

public sealed class Font
{
    public static Font Default => throw new NotImplementedException();
    public float Advance(string character, float size, bool bold) => throw new NotImplementedException();
    internal static object? Import(AssetFile file) => throw new NotImplementedException();
}

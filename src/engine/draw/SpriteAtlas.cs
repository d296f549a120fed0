namespace Orvane.Engine;

public sealed class SpriteAtlas
{
    public Sprite? Get(string name) => throw new NotImplementedException();
    internal static object? Import(AssetFile file) => throw new NotImplementedException();
}

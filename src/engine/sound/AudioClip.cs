namespace Orvane.Engine;

public sealed class AudioClip : ILiving
{
    public string Name => throw new NotImplementedException();
    public float Length => throw new NotImplementedException();
    public bool Removed => throw new NotImplementedException();
    internal static object? Import(AssetFile file) => throw new NotImplementedException();
}

using System.Numerics;

namespace Orvane.Engine;

public sealed class Material
{
    public string Effect => throw new NotImplementedException();
    public Sprite? Sprite { get; set; }
    public Material Copy() => throw new NotImplementedException();
    public void Set(string name, float value) => throw new NotImplementedException();
    public void Set(string name, Vector4 value) => throw new NotImplementedException();
    public void Set(string name, Vector4[] values) => throw new NotImplementedException();
    internal static object? Import(AssetFile file) => throw new NotImplementedException();
}

namespace Orvane.Engine;

public sealed class TextAsset
{
    public string Text => throw new NotImplementedException();
    public byte[] Bytes => throw new NotImplementedException();
}

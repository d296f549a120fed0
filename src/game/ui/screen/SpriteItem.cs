namespace Orvane;

/// <summary>A picture of the raw image pool with the number of its users and the seconds it has left without any.</summary>
public sealed class SpriteItem(int countDown)
{
    public Sprite? sprite;
    public int refCount;
    public int countDown = countDown;

    public override string ToString() => $"refCount{refCount}, countDown{countDown}";
}

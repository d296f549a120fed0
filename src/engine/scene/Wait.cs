namespace Orvane.Engine;

public sealed class Wait
{
    public static readonly Wait Frame = null!, FrameEnd = null!;
    public static Wait Seconds(float s) => throw new NotImplementedException();
    public static Wait RealSeconds(float s) => throw new NotImplementedException();
    public static Wait For(IEnumerator<Wait> inner) => throw new NotImplementedException();
    public static Wait For(LoadRequest load) => throw new NotImplementedException();
}

namespace Orvane.Engine;

public static class Ease
{
    public static readonly Func<float, float> Linear = null!, InSine = null!, OutSine = null!, InOutSine = null!, InQuad = null!, OutQuad = null!, InOutQuad = null!, OutCubic = null!;
    public static Func<float, float> InBack(float s = 1.70158f) => throw new NotImplementedException();
    public static Func<float, float> OutBack(float s = 1.70158f) => throw new NotImplementedException();
    public static Func<float, float> Flash(int times) => throw new NotImplementedException();
}

namespace Orvane.Engine;

public static class Clock
{
    public const float FixedStep = 0.02f;
    public static double Time => throw new NotImplementedException();
    public static float Delta => throw new NotImplementedException();
    public static float SmoothDelta => throw new NotImplementedException();
    public static double RealTime => throw new NotImplementedException();
    public static float Scale { get; set; }
}

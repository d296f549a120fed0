namespace Orvane;

/// <summary>Holds the place of a frame counter.</summary>
public sealed class ZDebugFPS : Component;

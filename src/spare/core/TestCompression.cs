namespace Orvane;

/// <summary>Does nothing: marks objects whose pictures are looked at for losses.</summary>
public sealed class TestCompression : Component;

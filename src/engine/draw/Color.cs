namespace Orvane.Engine;

public readonly record struct Color(float R, float G, float B, float A = 1);

using System.Diagnostics.CodeAnalysis;

namespace Orvane.Engine;

/// <summary>What can be removed while others still hold it: objects, components, textures, sprites, audio clips.</summary>
public interface ILiving
{
    bool Removed { get; }
}

public static class Life
{
    /// <summary>False for null and for what was removed.</summary>
    public static bool Exists([NotNullWhen(true)] this ILiving? x) => x is { Removed: false };
}

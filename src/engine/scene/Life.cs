using System.Diagnostics.CodeAnalysis;

namespace Orvane.Engine;

public interface ILiving
{
    bool Removed { get; }
}

public static class Life
{
    public static bool Exists([NotNullWhen(true)] this ILiving? x) => throw new NotImplementedException();
}

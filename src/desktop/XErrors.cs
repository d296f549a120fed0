using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane.Desktop;

/// <summary>What an X server refuses. By itself its library ends the game for that, also where another program is at fault: one
/// that asks for what was copied here and is gone before the answer.</summary>
internal static unsafe partial class XErrors
{
    /// <summary>From now on it is told, and the game goes on.</summary>
    public static void Survive() => XSetErrorHandler(&Tell);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Tell(nint display, byte* report)
    {
        // Behind four words.
        var codes = report + 4 * sizeof(nint);
        Log.WarnOnce($"the X server refuses request {codes[1]}.{codes[2]}: error {codes[0]}");
        return 0;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, byte*, int> handler);
}

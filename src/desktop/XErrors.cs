using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Orvane.Engine;

namespace Orvane.Desktop;

/// <summary>What an X server refuses. By itself its library ends the game for that, also where another program is at fault: one
/// that asks for what was copied here and is gone before the answer.</summary>
internal static unsafe partial class XErrors
{
    private const byte BadWindow = 3, BadDrawable = 9;

    /// <summary>The game's own.</summary>
    public static long Window { get; set; } = -1;

    /// <summary>From now on it is told, and the game goes on.</summary>
    public static void Survive() => XSetErrorHandler(&Tell);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Tell(nint display, byte* report)
    {
        // Behind four words. The third of them is what the request was for.
        var codes = report + 4 * sizeof(nint);
        Log.WarnOnce($"the X server refuses request {codes[1]}.{codes[2]}: error {codes[0]}");
        // Another program has removed the window: nobody could see the game any more, nor close it.
        if (codes[0] is BadWindow or BadDrawable && ((nint*)report)[2] == Window)
            Host.Existing?.Quit();
        return 0;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, byte*, int> handler);
}

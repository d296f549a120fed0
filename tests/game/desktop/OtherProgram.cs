/*
 * Plays a foreign X11 program that asks the clipboard's owner which formats it offers and
 * disconnects at once, so the owner has to answer a window that no longer exists. It needs libX11
 * and a running X display.
 */
using System.Runtime.InteropServices;

namespace Orvane.Game.Tests;

/// <summary>What else runs on the screen.</summary>
internal static partial class OtherProgram
{
    /// <summary>It asks for what was copied last, and is gone before the answer.</summary>
    public static void AskAndLeave()
    {
        // Null means the display named in DISPLAY.
        var display = XOpenDisplay(null);
        // An answer needs a window to go to. This one is never mapped, so nothing appears on the
        // screen.
        var asker = XCreateSimpleWindow(display, XDefaultRootWindow(display), 0, 0, 1, 1, 0, 0, 0);
        XConvertSelection(display, Name("CLIPBOARD"), Name("TARGETS"), Name("ANSWER"), asker, 0);
        // Closing first sends out the waiting request, then the server destroys the window with
        // the connection.
        XCloseDisplay(display);

        // The 0 creates names that the server doesn't know yet.
        nint Name(string text) => XInternAtom(display, text, 0);
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nint XCreateSimpleWindow(nint display, nint parent, int x, int y, int width, int height, int border, nint borderColor, nint color);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyIfKnown);

    [LibraryImport("libX11.so.6")]
    private static partial int XConvertSelection(nint display, nint selection, nint target, nint property, nint asker, nint time);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}

using System.Runtime.InteropServices;

namespace Orvane.Desktop;

/// <summary>What pictures and the graphics driver have freed goes back to the system. On Linux the C library would keep it: some
/// 100 MB once a few screens were open.</summary>
internal static partial class FreedMemory
{
    private const int MmapThreshold = -3, ArenaMax = -8;
    private static bool isKept = OperatingSystem.IsLinux();

    /// <summary>To be called before there are many threads, as each would get a heap of its own.</summary>
    public static void Prepare()
    {
        if (!isKept)
            return;
        try
        {
            mallopt(ArenaMax, 1);
            // Larger blocks are the system's own. By itself the limit rises with each that is freed.
            mallopt(MmapThreshold, 128 << 10);
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library, with other habits.
            isKept = false;
        }
    }

    /// <summary>Takes about a millisecond.</summary>
    public static void GiveBack()
    {
        if (isKept)
            malloc_trim(0);
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int what, int value);

    [LibraryImport("libc")]
    private static partial int malloc_trim(nint keep);
}

/*
 * Publishes the desktop project for another system with the dotnet tool into a temporary folder
 * and checks which files arrive there. Nothing of the result is started, so one machine can check
 * all three systems. Being explicit, the test runs only when asked for.
 */
using System.Diagnostics;

namespace Orvane.Game.Tests;

/// <summary>What is given to players, also of other systems than this one.</summary>
public sealed class PublishTests
{
    [Theory(Explicit = true)]
    [InlineData("win-x64", "Orvane.exe", "libSkiaSharp.dll", "libHarfBuzzSharp.dll", "SDL3.dll")]
    [InlineData("osx-arm64", "Orvane", "libSkiaSharp.dylib", "libHarfBuzzSharp.dylib", "libSDL3.dylib")]
    [InlineData("linux-arm64", "Orvane", "libSkiaSharp.so", "libHarfBuzzSharp.so", "libSDL3.so")]
    public void A_published_game_has_all_that_its_system_needs(string system, params string[] native)
    {
        using var folder = new TempFolder();
        var desktop = Path.Combine(GameRun.Content, "../src/desktop");
        using var publish = Process.Start(new ProcessStartInfo("dotnet",
            ["publish", desktop, "-c", "Release", "-r", system, "--self-contained", "true", "-o", folder.Path, "--nologo", "-v", "quiet"]) { RedirectStandardOutput = true })!;
        // Read before waiting: a full pipe would block dotnet, and both would wait for ever.
        var said = publish.StandardOutput.ReadToEnd();
        publish.WaitForExit();
        Assert.True(publish.ExitCode == 0, said);

        var files = Directory.GetFiles(folder.Path).Select(file => Path.GetFileName(file)).ToList();
        // Only missing names count here, further files are allowed.
        Assert.Empty(native.Except(files));
        Assert.Empty(files.Where(file => file.EndsWith(".pdb", StringComparison.Ordinal) && !file.StartsWith("Orvane", StringComparison.Ordinal)));
        Assert.Equal(Names(GameRun.Content), Names(Path.Combine(folder.Path, "content")));

        // Relative paths in a fixed order make the two folders comparable. Contents are not
        // compared.
        static IEnumerable<string> Names(string root) => Directory.GetFiles(root, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(root, file)).Order(StringComparer.Ordinal);
    }
}

/*
 * Saves pictures of single templates or of the running game as PNG files, drawn by a host without
 * a window. Take starts a new host for each picture, lets it play for a while and draws once.
 * TakeAll calls it for each template file in two folders and then for the game.
 */
using Orvane.Engine;

namespace Orvane.Desktop;

/// <summary>Pictures of the game, taken without a window.</summary>
internal sealed class Captures(Arguments arguments, string content)
{
    private readonly (int Width, int Height) size = arguments.Size ?? (1280, 720);

    /// <summary>One template, or the game as it stands some seconds after its start.</summary>
    public void Take(string? template, string file)
    {
        using var data = new TrialFolder(arguments.Data);
        try
        {
            using var host = new HeadlessHost(new HostOptions(template is null ? Program.FirstSceneOf(arguments) : "", content, data.Path, arguments.Development, arguments.Language));
            // The event outlives the host: without the removal below, TakeAll would print each
            // message once more with every picture.
            Log.Written += Tell;
            // Both start levels must be set before Play, which runs the game.
            ZGameRuntime.StartLevel = arguments.Level;
            ZMatch3Editor.ZEditorEraseDialog.StartLevel = arguments.EditedLevel;
            if (template is not null)
                ZStage.Show(template);
            host.Play(arguments.After ?? (template is null ? 14 : 1.5f));
            using var picture = host.Draw(size.Width, size.Height);
            // A bare file name gives the current folder; null comes only for a root.
            if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder)
                Directory.CreateDirectory(folder);
            File.WriteAllBytes(file, picture.ToPng());
            Console.WriteLine(file);
        }
        finally
        {
            Log.Written -= Tell;
        }
    }

    /// <summary>Every dialog and gallery page, and the game itself.</summary>
    public void TakeAll(string folder)
    {
        foreach (var place in (string[])["Dialogs", "Stage"])
        {
            var source = Path.Combine(content, "Resources", place);
            if (!Directory.Exists(source))
                continue;
            // Sorted, so that the pictures come in the same order on every system.
            foreach (var file in Directory.GetFiles(source, "*.xml").Order(StringComparer.Ordinal))
            {
                var name = Path.GetFileNameWithoutExtension(file);
                Take($"{place}/{name}", Path.Combine(folder, place, name + ".png"));
            }
        }
        Take(null, Path.Combine(folder, "Game.png"));
    }

    /// <summary>
    /// Warnings go to the error stream, which leaves the file names alone on the normal one.
    /// </summary>
    private static void Tell(string text, string stack, LogKind kind)
    {
        if (kind != LogKind.Info)
            Console.Error.WriteLine($"{kind}: {text}");
    }
}

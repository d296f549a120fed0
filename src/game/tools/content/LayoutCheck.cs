using System.Text.RegularExpressions;

namespace Orvane;

/// <summary>What is wrong between layouts and code: buttons that nobody answers, dialogs that nobody has drawn.</summary>
public static partial class LayoutCheck
{
    // Its ads between levels are never ready.
    private static readonly string[] _neverOpened = ["Main_InterAd_Tip_Dialog"];

    /// <summary>Reads every layout and, if they are whole, opens every dialog with its sample data.</summary>
    public static List<string> FindFaults(HeadlessHost host, string content)
    {
        var faults = new List<string>();
        Log.Written += Note;
        foreach (var path in LayoutsOf(content))
            Assets.Load<Template>(path);
        // What other threads have found comes with a frame.
        host.Step();
        // A dialog that lacks something can't take its data.
        if (faults.Count == 0)
        {
            foreach (var name in DialogsOf(content))
            {
                var shown = ZStage.Show("Dialogs/" + name);
                faults.AddRange(Unanswered(shown).Select(call => $"{name}: {call}"));
                shown.Destroy();
                host.Step();
            }
        }
        Log.Written -= Note;
        return [.. faults, .. FindMissing(content)];

        // A layout names its file and line itself.
        void Note(string text, string stack, LogKind kind)
        {
            // Many layouts share a part.
            if (kind > LogKind.Warning && !faults.Contains(text))
                faults.Add(text);
        }
    }

    /// <summary>The buttons below an object, hidden ones too, whose call reaches no component.</summary>
    public static IEnumerable<string> Unanswered(SceneObject shown) =>
        from button in shown.Below<Button>(inactive: true)
        from call in button.Click.Unanswered
        select $"the button \"{button.Object.Name}\" calls {call}, which nothing above it has";

    /// <summary>Dialogs that the code opens by a name that has no layout; none where the code isn't beside the content.</summary>
    public static IEnumerable<string> FindMissing(string content)
    {
        var source = Path.Combine(content, "../src/game");
        if (!Directory.Exists(source))
            return [];
        var known = DialogsOf(content).Concat(_neverOpened).ToHashSet();
        return from file in Directory.EnumerateFiles(source, "*.cs", SearchOption.AllDirectories)
               from Match opening in Opening().Matches(File.ReadAllText(file))
               let name = opening.Groups[1].Value
               where !known.Contains(name)
               select $"{Path.GetFileName(file)}: there is no dialog \"{name}\"";
    }

    private static IEnumerable<string> DialogsOf(string content) =>
        Directory.GetFiles(Path.Combine(content, "Resources", "Dialogs"), "*.xml").Order(StringComparer.Ordinal).Select(file => Path.GetFileNameWithoutExtension(file));

    /// <summary>All but scenes, and parts that only a dialog makes whole: these are read with it.</summary>
    private static IEnumerable<string> LayoutsOf(string content)
    {
        var resources = Path.Combine(content, "Resources");
        return Directory.GetFiles(resources, "*.xml", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(resources, file), null).Replace('\\', '/'))
            .Where(path => !path.StartsWith("Scenes/", StringComparison.Ordinal) && !path.StartsWith("UI/", StringComparison.Ordinal));
    }

    [GeneratedRegex(@"PushDialog\w*\(""(\w+)""")]
    private static partial Regex Opening();
}

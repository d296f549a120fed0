using System.Text.RegularExpressions;

namespace Orvane;

/// <summary>What is wrong between layouts and code: buttons that nobody answers, dialogs that nobody has drawn.</summary>
public static partial class LayoutCheck
{
    // Its ads between levels are never ready.
    private static readonly string[] _neverOpened = ["Main_InterAd_Tip_Dialog"];

    /// <summary>Opens every dialog with its sample data.</summary>
    public static IEnumerable<string> FindFaults(HeadlessHost host, string content)
    {
        foreach (var file in DialogsOf(content))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            var shown = ZStage.Show("Dialogs/" + name);
            foreach (var call in Unanswered(shown))
                yield return $"{name}: {call}";
            shown.Destroy();
            host.Step();
        }
        foreach (var fault in FindMissing(content))
            yield return fault;
    }

    /// <summary>The buttons below an object whose call reaches no component.</summary>
    public static IEnumerable<string> Unanswered(SceneObject shown) =>
        from button in shown.Below<Button>()
        from call in button.Click.Unanswered
        select $"the button \"{button.Object.Name}\" calls {call}, which nothing above it has";

    /// <summary>Dialogs that the code opens by a name that has no layout; none where the code isn't beside the content.</summary>
    public static IEnumerable<string> FindMissing(string content)
    {
        var source = Path.Combine(content, "../src/game");
        if (!Directory.Exists(source))
            return [];
        var known = DialogsOf(content).Select(Path.GetFileNameWithoutExtension).Concat(_neverOpened).ToHashSet();
        return from file in Directory.EnumerateFiles(source, "*.cs", SearchOption.AllDirectories)
               from Match opening in Opening().Matches(File.ReadAllText(file))
               let name = opening.Groups[1].Value
               where !known.Contains(name)
               select $"{Path.GetFileName(file)}: there is no dialog \"{name}\"";
    }

    private static IOrderedEnumerable<string> DialogsOf(string content) =>
        Directory.GetFiles(Path.Combine(content, "Resources", "Dialogs"), "*.xml").Order(StringComparer.Ordinal);

    [GeneratedRegex(@"PushDialog\w*\(""(\w+)""")]
    private static partial Regex Opening();
}

namespace Orvane.Game.Tests;

/// <summary>Somebody who uses the debug panel as it stands on the screen.</summary>
internal sealed class DebugPanel(Person person) : IDisposable
{
    public Person Person => person;

    /// <summary>What the last command has said.</summary>
    public static string Answer => Find("answer").Object.Get<Label>()!.Text;

    /// <summary>What the game tells about itself.</summary>
    public static string Lines => Find("info/view/lines").Object.Get<Label>()!.Text;

    public static bool IsOpen => Root.Node.Find("panel")!.Object.Active;
    public static bool IsVisible => Root.Get<CanvasGroup>()!.Alpha > 0;

    private static SceneObject Root => Scene.Find("Common_Debug_Dialog")!;

    /// <summary>Opens or closes it.</summary>
    public void Toggle()
    {
        person.WaitUntil(() => Scene.Find("Common_Debug_Dialog") is not null);
        person.Game.Host.Press(Key.F10);
        person.Game.Host.Step();
        person.Game.Host.Step();
    }

    /// <summary>Clicks a tab or a command by its caption.</summary>
    public void Press(string caption) => person.Click(Named(caption));

    /// <summary>Writes into the empty fields to the left of a command, and clicks it.</summary>
    public void Press(string caption, params string[] texts)
    {
        var field = Named(caption).Index;
        while (Place(field - 1).Object.Get<InputField>() is null)
            field--;
        field -= texts.Length;
        foreach (var text in texts)
        {
            person.Click(Place(field++));
            person.Game.Host.Type(text);
            person.Game.Host.Step();
        }
        Press(caption);
    }

    /// <summary>The commands of the open tab.</summary>
    public static string[] Commands() => [.. Find("commands").Children.Where(static place => place.Object.Get<Button>() is not null).Select(static place => place.Object.Name)];

    public void Dispose() => person.Dispose();

    private static Node Place(int index) => Find("commands").Children[index];

    private static Node Named(string caption) => Find("commands").Find(caption) ?? Find("tabs").Find(caption) ?? throw new ArgumentException($"the panel has no \"{caption}\"");

    private static Node Find(string path) => Root.Node.Find("panel/" + path)!;
}

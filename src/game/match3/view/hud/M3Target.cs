namespace ZMatch3;

/// <summary>One target of a level as dialogs show it.</summary>
public sealed class M3Target
{
    public SceneObject root { get; set; } = null!;
    public Image icon { get; set; } = null!;

    /// <summary>What one piece is worth; only the level's own display has it.</summary>
    public Label? score { get; set; }

    /// <summary>The improvement level that the level asks for; only the start dialogs have it.</summary>
    public Label? recommendLevel { get; set; }
}

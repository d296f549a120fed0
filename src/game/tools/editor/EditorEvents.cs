namespace GameEvents;

/// <summary>Loads an old level file into the level editor.</summary>
public sealed class EditorLoadLevel : ZGameEventBase<EditorLoadLevel>
{
    public string fileName = null!;

    public static EditorLoadLevel Create(string fileName)
    {
        var e = Create();
        e.fileName = fileName;
        return e;
    }
}

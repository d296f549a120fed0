namespace Orvane.Desktop;

/// <summary>A player's folder for a look at the game: the one that was named, else an empty one that goes with the look.</summary>
internal sealed class TrialFolder(string? named = null) : IDisposable
{
    public string Path { get; } = named ?? Directory.CreateTempSubdirectory("orvane").FullName;

    public void Dispose()
    {
        if (named is null)
            Directory.Delete(Path, recursive: true);
    }
}

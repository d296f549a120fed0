namespace Orvane.Engine;

/// <summary>Another game is in the player's folder.</summary>
public sealed class FolderInUseException(string folder) : InvalidOperationException($"the game is already running with the player's data in {folder}")
{
    public string Folder { get; } = folder;
}

namespace Orvane;

/// <summary>
/// Where a player's data lies. Development runs and the level editor have folders of their own, so that they may run
/// beside the game and never touch what the player has reached.
/// </summary>
public static class PlayersFolder
{
    /// <param name="root">In place of the system's folder for such data.</param>
    public static string Of(bool editor, bool development, string? root = null) => Path.Combine(
        root ?? Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create),
        editor ? "Orvane Editor" : development ? "Orvane Development" : "Orvane");
}

namespace Orvane;

/// <summary>Where the game's content lies: beside the program, or above it in a working copy.</summary>
public static class ContentFolder
{
    /// <summary>The folder that holds "Resources".</summary>
    public static string Find()
    {
        for (var folder = AppContext.BaseDirectory; folder is not null; folder = Path.GetDirectoryName(folder))
        {
            var content = Path.Combine(folder, "content");
            if (Directory.Exists(Path.Combine(content, "Resources")))
                return content;
        }
        throw new DirectoryNotFoundException("the folder \"content\" is missing beside the program");
    }
}

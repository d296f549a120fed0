namespace Orvane;

/// <summary>A save is there, whole for all one knows, but this machine doesn't give it out now.</summary>
internal sealed class UnreadableSaveException(string file, Exception cause) : IOException($"{file} can't be opened: {cause.Message}", cause)
{
    public string FileName { get; } = Path.GetFileName(file);
}

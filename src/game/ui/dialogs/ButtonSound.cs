namespace Orvane;

/// <summary>The sounds that buttons and dialogs choose from: ids of the audio table.</summary>
public enum ButtonSound
{
    None = -1,
    Open = 6,
    Close = 7,
    Button = 8,
    FullOpen = 21,
    FullClose = 22,
    Invalid = 120,
}

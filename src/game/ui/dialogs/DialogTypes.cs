namespace Orvane;

public enum DialogTypes
{
    None = 0,
    /// <summary>Opens over the home screen, whose edges slide away meanwhile.</summary>
    Popup = 1,
}

namespace Orvane;

/// <summary>A step of a tutorial.</summary>
public class ZIntroBase : ZComponentBase
{
    public IntroName introName { get; internal set; }
    public string stepName = "";

    /// <summary>Parts of the board that the player may touch, in cells: x, y, width, height.</summary>
    [Authored] public List<Vector4> clickableCoords { get; set; } = [];

    /// <summary>Parts that are only shown.</summary>
    [Authored] public List<Vector4> inClickableCoords { get; set; } = [];
}

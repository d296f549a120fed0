namespace Orvane;

/// <summary>The gesture that the hand of a tutorial shows.</summary>
public enum HandAnim
{
    Tap = 0,
    DoubleTap = 1,
    MoveLeft = 2,
    MoveRight = 3,
    MoveUp = 4,
    MoveDown = 5,

    /// <summary>It only points.</summary>
    Default = 6,
}

namespace Orvane;

/// <summary>The side of the screen that a notch may cover.</summary>
public enum AdaptSafeArea
{
    Left = 0,
    Right = 1,
}

/// <summary>Marks what has to make way for a notch. The canvas has none, so it stays where it is.</summary>
public sealed class ZAdjustSafeAreaAdapter : ZComponentBase
{
    [Authored] public AdaptSafeArea type { get; set; }
}

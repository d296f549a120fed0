namespace Orvane;

/// <summary>Marks the button of a dialog that the back key presses.</summary>
public sealed class ZBackButton : Component
{
    /// <summary>The key works only while the button can be seen.</summary>
    [Authored] public bool onlyWhenVisible { get; set; }

    public bool IsValid() => !onlyWhenVisible || Object.ActiveInTree;
}

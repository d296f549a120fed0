namespace Orvane;

/// <summary>A text field that outlives a caret beyond its text.</summary>
public sealed class ZInputField : InputField
{
    protected override void OnLateFrame()
    {
        try
        {
            base.OnLateFrame();
        }
        catch (ArgumentOutOfRangeException)
        {
            // Setting the text anew puts the caret inside, tells listeners and draws the label.
            Text = Text;
        }
    }
}

namespace Orvane;

/// <summary>Makes one finer fragment out of several.</summary>
public sealed class ZMainCombineDialog : ZGameDialogBase
{
    public void Init(int itemId) { }
}

namespace Orvane;

/// <summary>The debug panel of development runs.</summary>
public sealed class ZCommonDebugDialog : ZGameDialogBase
{
    public static void Load() { }
}

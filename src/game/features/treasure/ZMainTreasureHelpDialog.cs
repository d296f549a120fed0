namespace Orvane;

/// <summary>Tells how the treasure trail works.</summary>
public sealed class ZMainTreasureHelpDialog : ZGameDialogBase;

namespace Orvane;

/// <summary>The queue of dialogs that open by themselves.</summary>
public sealed partial class ZPopDialogLogic : ZLogicBase;

namespace Orvane;

/// <summary>Base of every dialog.</summary>
public abstract class ZGameDialogBase : ZComponentBase;

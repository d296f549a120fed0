namespace Orvane;

/// <summary>Lets the home dialog come and go with the dialogs above it.</summary>
public sealed class ZDialogTransitionLogic : ZLogicBase;

namespace ZUIEvents;

/// <summary>Asks for all dialogs to be closed.</summary>
public sealed class ClearDialog : ZGameEventBase<ClearDialog>;

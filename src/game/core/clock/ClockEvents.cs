namespace GameEvents;

/// <summary>The game clock has been set by a time server.</summary>
public sealed class NetworkTimeAvailable : ZGameEventBase<NetworkTimeAvailable>;

/// <summary>The clock of the device was found implausible.</summary>
public sealed class BI_BadTime : ZGameEventBase<BI_BadTime>;

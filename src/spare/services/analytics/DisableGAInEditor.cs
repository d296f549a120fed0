namespace Orvane;

/// <summary>Marks the scene of an editor. Reports needn't ask for it: none come from there.</summary>
public sealed class DisableGAInEditor : Component;

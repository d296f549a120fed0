namespace Orvane;

/// <summary>Keeps the player's skills.</summary>
public sealed class ZSkillLogic : ZLogicBase;

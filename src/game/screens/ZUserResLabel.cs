namespace Orvane;

/// <summary>A label that shows how much the player has of something.</summary>
public abstract class ZUserResLabel : ZComponentBase;

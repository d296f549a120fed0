namespace Orvane;

/// <summary>The tutorial steps that point at a booster.</summary>
public sealed class BoosterHighlightCfg
{
    public string boosterName { get; set; } = "";
    public List<string> introSteps { get; set; } = [];
}

namespace Orvane;

/// <summary>Its rectangle stays bright while one of these tutorial steps is shown.</summary>
public sealed class ZIntroHighlight : Component
{
    [Authored] public List<string> bindIntroSteps { get; set; } = [];
}

namespace Orvane;

/// <summary>A row of the panel that shows what an improvement gives.</summary>
public sealed class ZProperty : Component
{
    [Authored] public Label propertyName { get; set; } = null!;
    [Authored] public Label propertyValue { get; set; } = null!;

    /// <summary>The highlight of a value that has changed.</summary>
    [Authored] public SceneObject effect { get; set; } = null!;
}

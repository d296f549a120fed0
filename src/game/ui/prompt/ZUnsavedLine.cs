namespace Orvane;

/// <summary>The line that stands over everything for as long as the player's record can't be saved.</summary>
public sealed class ZUnsavedLine : ZComponentBase
{
    [Authored] public SceneObject line { get; set; } = null!;

    protected override void OnCreate() => GetEventComp().Listen<UserDataProps.Saved>(e => line.Active = !e.works);
}

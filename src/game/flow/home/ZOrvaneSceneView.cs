namespace Orvane;

/// <summary>The clearing behind the home screen.</summary>
public sealed class ZOrvaneSceneView : Component
{
    [Authored] public ZOrvaneOwl? owl { get; set; }
    [Authored] public ZOrvaneMushroom? mushroom { get; set; }
    [Authored] public ZOrvaneTent? tent { get; set; }
    [Authored] public SceneObject? campfire { get; set; }

    /// <summary>The owl and the fire are there only while the player is: they would move and crackle unseen.</summary>
    public void ShowLife(bool shown)
    {
        if (owl is not null)
            owl.Object.Active = shown;
        if (campfire is not null)
            campfire.Active = shown;
    }
}

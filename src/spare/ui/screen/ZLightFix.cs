/*
 * Puts the light at this object's position plus offset once, at the start; SaveLightPosition does
 * the reverse and takes offset from where the light stands.
 */
namespace Orvane;

/// <summary>Keeps a light at its place beside this object.</summary>
public sealed class ZLightFix : Component
{
    [Authored] public SceneObject? theLight { get; set; }
    [Authored] public Vector3 offset { get; set; }

    public void SaveLightPosition()
    {
        if (theLight is not null)
            offset = theLight.Node.Position - Node.Position;
    }

    protected override void OnStart()
    {
        if (theLight is not null)
            theLight.Node.Position = Node.Position + offset;
    }
}

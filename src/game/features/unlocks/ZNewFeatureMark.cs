/*
 * Keeps at most one copy of a template for a button: repeated shows leave it as it is.
 */
namespace Orvane;

/// <summary>The sparkle on a button that is new.</summary>
internal sealed class ZNewFeatureMark
{
    private SceneObject? _shown;

    public void Show(bool shown, Template? template, SceneObject button, float scale)
    {
        if (!shown)
        {
            if (_shown.Exists())
                _shown.Destroy();
            // Forgotten as well, so that the next show makes a new copy.
            _shown = null;
        }
        else if (_shown is null && template is not null)
        {
            _shown = template.Copy(button);
            _shown.Active = true;
            _shown.Node.LocalScale = new Vector3(scale);
        }
    }
}

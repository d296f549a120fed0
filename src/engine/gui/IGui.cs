namespace Orvane.Engine;

/// <summary>
/// A component that draws tools over everything, in development runs. It is asked for its controls in each frame, and once
/// more when one of them was used, so that the picture never lags behind.
/// </summary>
public interface IGui
{
    void OnGui(Gui gui);
}

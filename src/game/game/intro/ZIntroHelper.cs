namespace Orvane;

/// <summary>What the rest of the game asks of the running tutorial.</summary>
public static class ZIntroHelper
{
    /// <summary>The step that is on the screen now.</summary>
    public static object? currentStep => null;

    /// <summary>Lets steps of that name leave a hole of this size around an object.</summary>
    public static void AddIntroHighlight(SceneObject target, Vector2 size, params string[] stepNames) { }
}

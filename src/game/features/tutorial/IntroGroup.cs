namespace Orvane;

/// <summary>A tutorial that has been read: its template and the steps in their order.</summary>
public sealed class IntroGroup(IntroName name, SceneObject instance, ZIntroBase[] introArray)
{
    public IntroName name { get; } = name;
    public SceneObject instance { get; } = instance;
    public ZIntroBase[] introArray { get; } = introArray;

    /// <summary>The step before another one; none before the first.</summary>
    public ZIntroBase? Before(ZIntroBase step) => Array.IndexOf(introArray, step) is > 0 and var index ? introArray[index - 1] : null;
}

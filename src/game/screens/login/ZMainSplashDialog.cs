namespace Orvane;

/// <summary>The launch screen: shows the logo while the game's scene loads behind it.</summary>
public sealed class ZMainSplashDialog : Component
{
    private const float FadeSeconds = 0.5f;

    [Authored] public Image logo { get; set; } = null!;
    [Authored] public Image bg { get; set; } = null!;
    /// <summary>Stays over the next scene until it has faded.</summary>
    [Authored] public SceneObject rootObj { get; set; } = null!;

    protected override void OnStart()
    {
        Scene.Keep(rootObj);
        logo.Color = new Color(1, 1, 1, 0);
        StartRoutine(Show());
    }

    private IEnumerator<Wait> Show()
    {
        logo.FadeTo(1, FadeSeconds).After(0.3f).Eased(Ease.OutSine);
        // The next scene opens with this dialog: it must not stop to draw it.
        var next = Assets.LoadAsync<Template>("Dialogs/Main_Login_Dialog");
        yield return Wait.Seconds(1);
        yield return Wait.For(next);
        yield return Wait.For(Scene.LoadAsync("Main"));
        logo.FadeTo(0, FadeSeconds).Eased(Ease.OutSine);
        bg.FadeTo(0, FadeSeconds).Eased(Ease.OutSine);
        yield return Wait.Seconds(FadeSeconds);
        rootObj.Destroy();
    }
}

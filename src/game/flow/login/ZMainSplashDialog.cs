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
        foreach (var picture in logo.Object.Below<Image>())
            picture.Color = new Color(1, 1, 1, 0);
        StartRoutine(Show());
    }

    private IEnumerator<Wait> Show()
    {
        FadeLogo(1, 0.3f);
        // First this one is to be seen: what follows keeps all processors busy.
        yield return Wait.Frame;
        // The next scene opens with this dialog: it must not stop to draw it.
        var next = Assets.LoadAsync<Template>("Dialogs/Main_Login_Dialog");
        yield return Wait.Seconds(1);
        yield return Wait.For(next);
        yield return Wait.For(Scene.LoadAsync("Main"));
        FadeLogo(0, 0);
        bg.FadeTo(0, FadeSeconds).Eased(Ease.OutSine);
        yield return Wait.Seconds(FadeSeconds);
        rootObj.Destroy();
    }

    // The plate and the name on it.
    private void FadeLogo(float end, float after)
    {
        foreach (var picture in logo.Object.Below<Image>())
            picture.FadeTo(end, FadeSeconds).After(after).Eased(Ease.OutSine);
    }
}

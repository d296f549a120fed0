namespace Orvane;

/// <summary>An owl that is on the screen anyway: it says the lines of these tutorial steps itself.</summary>
public sealed class ZIntroSpeaker : Component
{
    [Authored] public List<string> bindIntroSteps { get; set; } = [];
    [Authored] public StateAnimator owlAnimator { get; set; } = null!;

    /// <summary>Stays bright while it speaks.</summary>
    [Authored] public RectNode place { get; set; } = null!;

    public void Speak() => owlAnimator.Play(nameof(ZOrvaneOwl.OwlState.Talk));

    /// <summary>It goes on with what it did before.</summary>
    public void FallSilent() => owlAnimator.Play((Object.Get<ZOrvaneOwl>()?.State ?? ZOrvaneOwl.OwlState.Idle).ToString());
}

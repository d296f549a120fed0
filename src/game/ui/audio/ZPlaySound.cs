namespace Orvane;

/// <summary>The click sound of a button.</summary>
public sealed class ZPlaySound : ZComponentBase
{
    [Authored] public ButtonSound type { get; set; } = ButtonSound.Button;

    protected override void OnCreate() => Object.Get<Button>()?.Click.Add(() => GetEventComp().Send(PlayAudio.Create(type)));
}

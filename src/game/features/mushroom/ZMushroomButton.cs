using UserDataProps;

namespace Orvane;

/// <summary>The way from home to the mushroom ring, there while the mushroom days are on.</summary>
public sealed class ZMushroomButton : ZComponentBase
{
    private const string AppearClip = "UI_main_button_appear", AddClip = "main_mushroom_add";
    private const float FlySeconds = 0.5f, ReadAfter = 1;

    /// <summary>Mushrooms fly in, and their number rises.</summary>
    [Authored] public ClipPlayer addAnimation { get; set; } = null!;
    [Authored] public Label addCountLabel { get; set; } = null!;
    [Authored] public ClipPlayer appearAnimation { get; set; } = null!;

    public void Init() => Object.Active = ZMushroomHelper.IsMushroomEventOpen();

    public void OnButton() => GetEventComp().Send<OpenMushroomDialog>();

    // When the home screen has come to rest, the ring is read in the background, and opens without a hitch.
    protected override void OnEnable() => this.Delay(ReadAfter, static () =>
    {
        if (ZMushroomHelper.IsMushroomEventOpen())
            ZMainMushroomDialog.ReadAhead();
    });

    protected override void OnStart()
    {
        var events = GetEventComp();
        events.Listen<MushroomOpenDialogClose>(_ =>
        {
            Init();
            appearAnimation.Play(AppearClip);
        });
        events.Listen<EventOpen>(_ => Init());
        events.Listen<EventClose>(_ => Init());
        events.Listen<UserDataLoaded>(_ => Init());
        events.Listen<MushroomAddAnimation>(e =>
        {
            addCountLabel.Text = $"+{e.mushroomCount}";
            addAnimation.Object.Active = true;
            addAnimation.Play(AddClip);
            events.Send(PlayAudio.Create("ui_resource_fly"));
            this.Delay(FlySeconds, () => events.Send(PlayAudio.Create("ui_item")));
        });
        Init();
    }
}

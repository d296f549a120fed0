namespace Orvane;

/// <summary>
/// Takes pictures for store pages in a development run: F9 one for the chosen store, F8 a quick one. It stands in the
/// scene, where its members are set; the pictures go below the player's folder.
/// </summary>
public sealed class CapSavePng : ZComponentBase
{
    public enum CapPlatform
    {
        IOS_65 = 0,
        IOS_55 = 1,
        IPAD = 2,
        ANDROID = 3,
    }

    private const int AlphaWidth = 1920, AlphaHeight = 1080;

    /// <summary>The store whose folder the picture goes to.</summary>
    [Authored] public CapPlatform platform { get; set; }

    /// <summary>Empty for the name of the dialog on top.</summary>
    [Authored] public string fileName { get; set; } = "";

    /// <summary>Takes what the camera of this object sees, on a clear ground, in place of the screen.</summary>
    [Authored] public bool withAlpha { get; set; }

    [Authored] public string path { get; set; } = "CapScreen";

    /// <summary>A picture without the debug panel. A player who has just begun gets a rich record for it first.</summary>
    public void SaveToPng()
    {
        GetEventComp().Send(DebugEnable.Create(false));
        if (!withAlpha)
        {
            GetEventComp().Send(SetUserForCapScreen.Create());
            SaveScreen(Path.Combine(path, Lower(platform.ToString()), Lower(ZGameSettings.Instance.GetCurrentLanguage()), NameOfPicture() + ".png"));
        }
        else if (Object.Get<Camera>() is { } camera)
        {
            using var picture = camera.Draw(AlphaWidth, AlphaHeight);
            Save(picture, "112.png");
        }
        this.Delay(1, () => GetEventComp().Send(DebugEnable.Create(true)));
    }

    /// <summary>The debug panel stays hidden, for more pictures.</summary>
    public void SaveToPngEditor()
    {
        GetEventComp().Send(DebugEnable.Create(false));
        if (!withAlpha)
            SaveScreen("111.png");
    }

    protected override void OnCreate() => Enabled = Host.Current.Development;

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.F9))
            SaveToPng();
        else if (Input.Pressed(Key.F8))
            SaveToPngEditor();
    }

    private string NameOfPicture() => fileName != "" ? fileName : ZUIManager.Instance.GetTop()?.dialogName ?? "screen";

    private static string Lower(string text) => text.ToLowerInvariant();

    private static void SaveScreen(string file) => Host.Current.Capture(picture => Save(picture, file));

    private static void Save(Texture picture, string file)
    {
        var place = Path.Combine(Files.Data, file);
        Files.Replace(place, picture.ToPng());
        Log.Info("saved: " + place);
    }
}

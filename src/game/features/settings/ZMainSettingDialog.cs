using ZSocial;

namespace Orvane;

/// <summary>The settings at home, and the ways from there: to the language, to us, and out of the game.</summary>
public class ZMainSettingDialog : ZGameDialogBase
{
    private const string UnknownDevice = "1001";
    private const int LongestId = 16, ShownOfLongId = 13;

    /// <summary>For the rows, from ribbon to frame.</summary>
    private const float Room = 680;

    [Authored] public Label currentLanguage { get; set; } = null!;
    [Authored] public Label? userIdLabel { get; set; }

    [Authored] public RowLayout rows { get; set; } = null!;

    /// <summary>The switch for notifications, where the system has any.</summary>
    [Authored] public SceneObject notification { get; set; } = null!;

    /// <summary>The row for ads between levels, and the two buttons in it, of which one is shown.</summary>
    [Authored] public SceneObject interAd { get; set; } = null!;
    [Authored] public SceneObject interAdOpen { get; set; } = null!;
    [Authored] public SceneObject interAdClose { get; set; } = null!;

    /// <summary>The row for the player's account, where he can have one, and the two buttons in it, of which one is shown.</summary>
    [Authored] public SceneObject account { get; set; } = null!;
    [Authored] public SceneObject socialLogin { get; set; } = null!;
    [Authored] public SceneObject socialLogout { get; set; } = null!;

    /// <summary>Buttons that lead to an address outside.</summary>
    [Authored] public SceneObject contactBtn { get; set; } = null!;
    [Authored] public SceneObject privacyBtn { get; set; } = null!;

    /// <summary>The platform on which the player can sign in here.</summary>
    protected SocialPlatformType _platformType;

    protected override void OnStart()
    {
        InitPlatform();
        account.Active = _platformType != SocialPlatformType.None;
        GetEventComp().Listen<SocialProps.IsLoggedIn<ZSocialApple>>(e => (socialLogin.Active, socialLogout.Active) = (!e.isLoggedIn, e.isLoggedIn));
        if (userIdLabel is not null)
            ZLocalizeLabel.SetText(userIdLabel, "TID_CODE_USER_ID", Shorten(GetDeviceId()));
        notification.Active = Notices.Available;
        interAd.Active = AdManager.Instance.HasInterstitials;
        interAdClose.Active = ZGameSettings.Instance.interAdEnable;
        interAdOpen.Active = !interAdClose.Active;
        contactBtn.Active = ZGameConfig.IsKnown(ZGameConfig.SupportEmail);
        privacyBtn.Active = ZGameConfig.IsKnown(ZGameConfig.PrivacyPage);
        FitRows();
        OnLanguageChange(ZLocalizationManager.Instance.CurrentLang);
        ZLocalizationManager.Instance.LanguageChangeEvent += OnLanguageChange;
    }

    protected virtual void InitPlatform() => _platformType = SocialPlatformType.None;

    protected override void OnDestroy()
    {
        if (ZLocalizationManager.Instance is { } texts)
            texts.LanguageChangeEvent -= OnLanguageChange;
        base.OnDestroy();
    }

    /// <summary>The settings only hide behind the languages; those bring them back.</summary>
    public void OnLanguage()
    {
        if (!isClosing)
            Disappear(static () => ZUIManager.Instance.PushDialogIfNotExist("Main_Language_Dialog"), false);
    }

    public void OnSocialLogin() => GetEventComp().Send(SocialManualLogin.Create(_platformType));
    public void OnSocialLogout() => GetEventComp().Send(SocialLogout.Create(_platformType));

    public void OnInterAd() => GoTo("Main_InterAd_Setting_Dialog");
    public void OnPrivacy() => GoTo("Main_Privacy_Policy_Dialog");

    /// <summary>The button; the hook of the same name it hides, which this dialog doesn't need.</summary>
    public new void OnQuit() => GoTo("Main_Quit_Dialog");

    public void OnCopyDeviceId()
    {
        ZPlatformUtils.Instance.SetClipboard(GetDeviceId());
        CommonUtils.Prompt("TID_UI_COPY_FINISHED");
    }

    /// <summary>Begins a letter to us that tells already what we would have to ask.</summary>
    public void OnContactUs()
    {
        var (texts, platform) = (ZLocalizationManager.Instance, ZPlatformUtils.Instance);
        var (game, window) = (CommonUtils.GetAppName(), Host.Current.Window);
        var about = texts.Translate("TID_CODE_EMAIL_BODY1",
            game, ZGameConfig.AppVersion, ZGameConfig.NativeVersion, platform.GetPlatform() + " " + platform.GetPlatformVersion(),
            platform.GetTimeZone(), window.X, window.Y, platform.GetSystemLanguage(), platform.GetUUID(), DescribeDay(),
            ZGameRuntime.UserData.GetUserId());
        platform.SendEmail(texts.Translate("TID_CODE_CONTRACT_US_TITLE", game), texts.Translate("TID_UI_EMAIL_BODY") + "\n" + about,
            ZGameConfig.SupportEmail);
        GetEventComp().Send(LeaveApplication.Create(LeaveApplicationReason.ContactUs));
    }

    // Gifts, tasks and events all wait for a new game day, and that for a time server.
    private static string DescribeDay()
    {
        var gift = ZGameRuntime.UserData.dailyBonusData;
        return $"{ZNewTimeUtils.GetServerUTCDateTime():yyyy-MM-dd HH:mm} {(ZNewTimeUtils.isTimeValid ? "" : "not ")}by a time server, gift {gift.rewardDay} of {gift.currentDay}";
    }

    /// <summary>What a player tells us so that we find him.</summary>
    public static string GetDeviceId()
    {
        var id = ZGameRuntime.UserData.GetDeviceId();
        if (id == "")
            id = ZPlatformUtils.Instance.GetUUID();
        return id == "" ? UnknownDevice : id;
    }

    internal static string Shorten(string id) => id.Length > LongestId ? id[..ShownOfLongId] + "..." : id;

    // A machine that can do much has more rows than the panel holds at their full size.
    private void FitRows()
    {
        var shown = rows.Node.Children.Where(static row => row.Object.Active).ToList();
        var height = shown.Sum(static row => ((RectNode)row).Size.Y) + rows.Spacing.Y * (shown.Count - 1);
        rows.Node.LocalScale = new Vector3(MathF.Min(1, Room / height));
    }

    private void OnLanguageChange(string lang)
    {
        foreach (var (code, name) in ZGameConfig.LanguageSupported)
            if (CommonUtils.IsStringAbsoluteEqualIgnoreCase(code, ZLocalizationManager.Instance.CurrentLang))
                currentLanguage.Text = name;
    }

    private void GoTo(string dialog)
    {
        if (!isClosing)
            ZUIManager.Instance.PopDialog(this, () => ZUIManager.Instance.PushDialogIfNotExist(dialog));
    }
}

/*
 * Schedules planned notifications on a phone through the given service and fits title and text to
 * the system version. ScheduleNotifications registers the channel before the first sending and
 * notes the ids, which ClearNotifications later cancels.
 */
using System.Globalization;
using ZNotification;

namespace Orvane;

/// <summary>Hands what is planned to a phone, which shows it at its time, and keeps to what an old one can show.</summary>
/// <param name="osVersion">Of the phone: numbers with dots between them.</param>
public sealed class PhoneNotifications(INotificationService service, string osVersion) : INotifier
{
    private const string ChannelId = "VelmoraOrvaneChannel";
    private const string DEFAULT_ANDROID_TID = "TID_UI_GAME_NAME";
    private const int ANDROID_VERSION_TO_SUPPORT_CUSTOM_TITLE = 7, ANDROID_VERSION_TO_SUPPORT_EMOJ = 6;

    /// <summary>
    /// The major version: "7.1.2" gives 7. Text that does not start with a number gives null, and
    /// both comparisons below are then false.
    /// </summary>
    private readonly int? _version =
        int.TryParse(osVersion.Split('.', StringSplitOptions.RemoveEmptyEntries).FirstOrDefault(), CultureInfo.InvariantCulture, out var major) ? major : null;
    private readonly List<int> _sendIds = [];
    private bool _hasChannel;

    public bool Clicked => service.HasOpenedGame;

    public void ScheduleNotifications(List<sNotification> list)
    {
        if (!_hasChannel)
            service.RegisterChannel(ChannelId, "Default Channel", "Generic notifications");
        _hasChannel = true;
        // Forgets the noted ids but cancels nothing; an earlier notification stays planned unless
        // its id is sent again.
        _sendIds.Clear();
        foreach (var one in list)
        {
            var time = ZNewTimeUtils.TimeStampToUtcDateTime(one.endTime).ToLocalTime();
            service.Send(one.id, ChannelId, HandleAndroidTitle(one.title), HandleAndroidText(one.text), time, "notify_icon", "icon");
            _sendIds.Add(one.id);
        }
    }

    public void ClearNotifications()
    {
        _sendIds.ForEach(service.Cancel);
        _sendIds.Clear();
        service.CancelAll();
    }

    /// <summary>
    /// Below version 7, or when it is unknown, the translated game name replaces the title.
    /// </summary>
    private string HandleAndroidTitle(string title) =>
        _version >= ANDROID_VERSION_TO_SUPPORT_CUSTOM_TITLE ? title : ZLocalizationManager.Instance.Translate(DEFAULT_ANDROID_TID);

    /// <summary>
    /// Below version 6 both halves of surrogate pairs are dropped, which removes most emoji; an
    /// unknown version keeps the text.
    /// </summary>
    private string HandleAndroidText(string text) =>
        _version < ANDROID_VERSION_TO_SUPPORT_EMOJ ? string.Concat(text.Where(static letter => !char.IsSurrogate(letter))) : text;
}

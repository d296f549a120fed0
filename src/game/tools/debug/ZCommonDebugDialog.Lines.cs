/*
 * Keeps the panel's information as named lines in _logDict and writes them into logLabel.
 * AddFirstLines sets the values known at the start, UpdateHandle renews the changing ones, and
 * SetLine takes those that arrive by event or from an exception. UpdateDict turns them all into
 * one text, but only while the panel is open. Lines stored while it is closed appear when it
 * opens, because OnShow calls UpdateHandle.
 */
using System.Globalization;
using System.Text;

namespace Orvane;

// What the game knows about itself, a line for each value.
public sealed partial class ZCommonDebugDialog
{
    /// <summary>
    /// A key that is set again keeps its place, so lines don't jump about; one that was removed
    /// comes back at the end.
    /// </summary>
    private readonly OrderedDictionary<string, string> _logDict = [];
    private readonly StringBuilder _strBuf = new();

    /// <summary>Shows the lines, in the order in which they first came.</summary>
    public void UpdateDict()
    {
        if (!panel.Active)
            return;
        _strBuf.Clear();
        foreach (var (key, value) in _logDict)
            _strBuf.Append(key).Append(": ").Append(value).Append('\n');
        logLabel.Text = _strBuf.ToString();
    }

    /// <summary>Once a second, while somebody looks, the values that change by themselves.</summary>
    private void UpdateHandle()
    {
        // OnShow also calls this, after switching the panel on, so the lines are fresh at once and
        // not up to a second old.
        if (!panel.Active)
            return;
        var record = ZGameRuntime.UserData;
        ShowClock(record.adData);
        _logDict["last dlg"] = ZUIManager.Instance.lastTimePushDialogName;
        _logDict["RawImagePoolInfo"] = ZRawImageManager.Instance.DumpInfo();
        _logDict["ShowAdLevel"] = ZGameTools.GetInterShowAdLevel().ToString();
        _logDict["AdInterTime"] = ZGameTools.GetInterAdCdTime().ToString();
        _logDict["Ios privilege"] = ZGameRuntime.iosPrivilege.ToString();
        _logDict["createVersion"] = record.dataCreateVersion.ToString();
        _logDict["iap money"] = record.iapData.GetTotalIapMoney().ToString(CultureInfo.InvariantCulture);
        _logDict["account Create Time"] = Written(ZNewTimeUtils.TimeStampToUtcDateTime(record.utcTimeWhenCreate));
        // 0 stands for no save on a server and would otherwise be shown as a real point in time.
        _logDict["last save Time"] = record.lastSaveServerTime == 0 ? "never on a server" : Written(ZNewTimeUtils.TimeStampToUtcDateTime(record.lastSaveServerTime));
        SetRecordLines(record);
        UpdateDict();
    }

    /// <summary>
    /// Runs while the panel is still closed, so it only fills the dictionary. What it sets first
    /// stays at the top.
    /// </summary>
    private void AddFirstLines()
    {
        var record = ZGameRuntime.UserData;
        _logDict["env"] = ZGameConfig.BuildEnv;
        if (ZGameRuntime.gameChannel is { } channel)
            _logDict["channel"] = channel.channel.ToString();
        _logDict["app version"] = ZGameConfig.AppVersion;
        _logDict["native version"] = ZGameConfig.NativeVersion.ToString();
        SetRecordLines(record);
        _logDict["last dlg"] = ZUIManager.Instance.lastTimePushDialogName;
        _logDict["max texture size"] = Machine.MaxTexture.ToString();
    }

    /// <summary>
    /// Used at the start and on each renewal, so a line added here gets an early place and stays up
    /// to date.
    /// </summary>
    private void SetRecordLines(ZUserData record)
    {
        _logDict["game day"] = record.lastRefreshTime.ToString();
        _logDict["abTestGroup"] = record.abTestGroup.ToString();
        _logDict["user id"] = record.GetUserId();
        _logDict["rv count"] = record.adData.rvCount.ToString();
        _logDict["inter count"] = record.adData.interCount.ToString();
        _logDict["rvInter count"] = record.adData.rvInterCount.ToString();
        _logDict["open protect level"] = record.m3UserData.openProtectLevel.ToString();
    }

    private void ShowClock(ZAdData ads)
    {
        _logDict["utc time"] = Written(ZNewTimeUtils.GetServerUTCDateTime());
        _logDict["refresh time"] = Written(ZNewTimeUtils.GetRefreshDataTime());
        // An end that has passed gives 0 and not a negative number: end 100 at time 130 is -30,
        // shown as 0.
        _logDict["Ad-free time"] = Math.Max(0, ads.freeAdEndTime - ZNewTimeUtils.GetServerTime()).ToString();
        // The line is there only while the time is not valid; removing a key that isn't present
        // does nothing.
        if (ZNewTimeUtils.isTimeValid)
            _logDict.Remove("normal time");
        else
            _logDict["normal time"] = "time invalid";
    }

    private void SetLine(string key, string value)
    {
        _logDict[key] = value;
        UpdateDict();
    }

    private void HandleException(string condition, string stackTrace, LogKind type)
    {
        if (type != LogKind.Exception)
            return;
        // Must come before SetLine, which draws nothing while the panel is closed. A later
        // exception replaces the earlier one, since both use the key "error".
        panel.Active = true;
        answer.Text = condition;
        SetLine("error", $"{condition}\n{stackTrace}");
    }

    /// <summary>
    /// Log and information take turns in the same panel. Switch turns the logger over from its
    /// present state, so it is called only when that differs from the one wanted.
    /// </summary>
    private void ShowLog(bool isLog)
    {
        logView.Active = isLog;
        scrollInfo.Active = !isLog;
        if (ZDebugLogger.Instance.open != isLog)
            ZDebugLogger.Instance.Switch(logText);
    }

    private static string Written(DateTime time) => time.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
}

using GameEvents;

namespace Orvane;

/// <summary>
/// The quick run: a known level again and again, each run paid and rewarded by itself, until the player stops it or his
/// energy ends. It begins as soon as the page opens; what all runs brought is shown together at the end.
/// </summary>
public sealed class ZMainPassLevelPage : ZComponentBase
{
    private const string ReserveKey = "orvane_pass_level_reserve", Row = "Item";
    private const float _passLevelTimeCost = 1.3f, ExtraCoinRate = 0.3f, RowHeight = 126;

    // A player who has just found this much is in a good mood.
    private const int RunsToAskRating = 3;
    private const float ScoreToAskRating = 0.4f;

    private readonly List<List<DropItemUI>> _allDropItems = [];
    private readonly List<double> _recordedAt = [];
    private readonly Stack<ZCommonItem> _commonItemPool = [];
    private ZQuickRun _run = null!;
    private bool _isRunning, _isIntro, _reserve, _inited;

    [Authored] public RecyclingList loopListView { get; set; } = null!;
    [Authored] public SceneObject stopBtn { get; set; } = null!;
    [Authored] public SceneObject startBtn { get; set; } = null!;
    [Authored] public Node poolRoot { get; set; } = null!;

    /// <summary>Marks what a skill has found, and what it has added to the coins.</summary>
    [Authored] public SceneObject extraFlag { get; set; } = null!;
    [Authored] public SceneObject plusFlag { get; set; } = null!;
    [Authored] public SceneObject check { get; set; } = null!;
    [Authored] public Label reserveLabel { get; set; } = null!;

    private static int Cost => ZGameRuntime.TableGameConfig.M3EnterEnergy;
    private static int Energy => ZGameRuntime.UserData.energyData.curValue;

    public void Init(ZTableLevel.Entry entry, ZEraseMapData mapData, bool isIntro)
    {
        if (_isRunning)
            return;
        _run = new(entry, mapData);
        _reserve = KeyValueStore.GetInt(ReserveKey) == 0;
        check.Active = _reserve;
        ZLocalizeLabel.SetText(reserveLabel, "TID_CODE_PASS_LEVEL_RESERVE", GetReserveCount());
        GetEventComp().Send<StartSweep>();
        StartRoutine(StartPassLevel(isIntro));
    }

    /// <summary>The button that begins again. It hides the hook of the same name, which this page doesn't need.</summary>
    public new void OnStart()
    {
        if (_isRunning)
            return;
        if (Energy < Cost)
            ZMainEnergyNotEnoughDialog.Offer();
        else
            StartRoutine(StartPassLevel(false));
    }

    public void OnStop()
    {
        if (!_isRunning)
            return;
        StopRoutines();
        ProcessStop(_isIntro);
    }

    /// <summary>The switch for keeping the energy of a level; it holds from the next run on.</summary>
    public void OnReserve()
    {
        _reserve = !_reserve;
        KeyValueStore.Set(ReserveKey, _reserve ? 0 : 1);
        check.Active = _reserve;
        GetEventComp().Send(PlayAudio.Create(_reserve ? "ui_switch_on" : "ui_switch_off"));
    }

    /// <summary>The dialog around the page closes.</summary>
    public void OnClose() => OnStop();

    /// <summary>So much energy stays, for a level that the player wants to play himself.</summary>
    public static int GetReserveCount() => Cost;

    public void PushCommonItem(ZCommonItem item)
    {
        _commonItemPool.Push(item);
        item.Node.SetParent(poolRoot);
    }

    /// <summary>None for an item without a row.</summary>
    public ZCommonItem? PopCommonItem(int itemId)
    {
        if (_commonItemPool.TryPop(out var item))
            return item;
        return ZTableManager.Instance.GetItemByID(itemId) is { } row
            ? ZResourceManager.Instance.CreateSync<SceneObject>(row.Prefab, true)?.Get<ZCommonItem>() : null;
    }

    private IEnumerator<Wait> StartPassLevel(bool isIntro)
    {
        _isRunning = true;
        _isIntro = isIntro;
        _allDropItems.Clear();
        _recordedAt.Clear();
        startBtn.Active = false;
        stopBtn.Active = true;
        // "Stop" comes up where the click was: a double click mustn't end at once what it began.
        ZUIManager.Instance.HoldInput();
        // Who has too little to keep anything wants to spend it.
        var ignoreReserve = Energy < Cost + GetReserveCount();
        while (isIntro && _allDropItems.Count == 0 || !isIntro && CanRun(ignoreReserve))
        {
            if (!isIntro && !ZWallet.Pay(ZUserData.ItemType.ENERGY, Cost, ResourceSlot.FastPassLevel))
                break;
            _allDropItems.Add(_run.Run(isIntro));
            _recordedAt.Add(Clock.Time);
            SyncUI();
            yield return Wait.Frame;
            yield return Wait.Frame;
            loopListView.SnapTo(_allDropItems.Count - 1);
            GetEventComp().Send(PlayAudio.Create("ui_sweep"));
            yield return Wait.Seconds(_passLevelTimeCost);
        }
        ProcessStop(isIntro);
    }

    private bool CanRun(bool ignoreReserve) => Energy >= Cost + (_reserve && !ignoreReserve ? GetReserveCount() : 0);

    private void SyncUI()
    {
        if (_inited)
            loopListView.SetCount(_allDropItems.Count, false);
        else
            loopListView.Init(_allDropItems.Count, OnGetItemByIndex, RowHeight);
        _inited = true;
    }

    private ListItem? OnGetItemByIndex(RecyclingList list, int index)
    {
        if (index < 0 || index >= _allDropItems.Count)
            return null;
        var item = list.Take(Row);
        var row = item.Object.Get<ZPassLevelItem>()!;
        if (!item.SetUp)
            row.Init(this);
        item.SetUp = true;
        row.SetItemData(index, (float)(Clock.Time - _recordedAt[index]), _allDropItems[index]);
        return item;
    }

    private void ProcessStop(bool isFromIntro)
    {
        _isRunning = false;
        startBtn.Active = true;
        stopBtn.Active = false;
        var runs = _allDropItems.Count;
        if (runs == 0)
            return;
        var (coins, score) = (0, 0);
        var reward = new Dictionary<int, int>();
        foreach (var drop in _allDropItems.SelectMany(drops => drops))
            reward[drop.itemId] = reward.GetValueOrDefault(drop.itemId) + drop.count;
        foreach (var (itemId, count) in reward)
        {
            if (ZTableManager.Instance.GetItemByID(itemId) is not { } row)
                continue;
            if (row.Type == ZUserData.ItemType.COIN)
                coins += count;
            else if (row.Type != ZUserData.ItemType.OWLCOIN)
                score += count * row.Quality switch { 1 => 1, 2 => 10, 3 => 100, _ => 0 };
            GetEventComp().Send(UserResSyncAnim.Create(row.Type, new LabelUpdateAnimCommon(), true));
        }

        var desc = ZLocalizationManager.Instance.Translate("TID_CODE_PASS_LEVEL_REWARD_DESC", runs);
        var dialog = ZCommonRewardFullScreenDialog.Show(reward, desc, isFromIntro ? 0 : (int)(coins * ExtraCoinRate));
        // The first two levels and those for coins bring no fragments.
        if (isFromIntro && reward.Keys.Any(ZGameTools.IsFragment))
            dialog.AppearEvent += static () => ZEventManager.Instance.Send(ManualTriggerIntro.Create(IntroName.Intro_Level_List_Shard));
        if (runs >= RunsToAskRating && (float)score / runs >= ScoreToAskRating)
            dialog.ClosedEvent += static () => ZEventManager.Instance.Send(AskRateApp.Create(null));
    }
}

/*
 * Creates the data tables, registers them under their keys and hands them out. Field initializers
 * build the tables before the constructor body runs; the constructor then adds those same objects
 * to _tableDict, through which the loaders fill them, while the typed accessors go straight to the
 * fields. A table fetched before a load is thus the one that the load fills. The accessors call no
 * loader, so a load has to come first. A new table needs a field, accessors and an Add line;
 * without the Add it can be fetched, but LoadTables passes it by.
 */
namespace Orvane;

// The tables in the order in which they load.
public sealed partial class ZTableManager
{
    /// <summary>
    /// The order of the Add calls is the order of loading, because _tableDict is an
    /// OrderedDictionary that LoadTables, AddLoadTableTasks and Keys walk from first to last.
    /// LoadTables logs a missing text and goes on, but it doesn't catch what LoadTable throws: a
    /// fault in one table leaves those after it unread. Add throws on a key that is already there,
    /// so two tables can't share one.
    /// </summary>
    internal ZTableManager()
    {
        // The key also names the data: Load asks for filepath/ad_config, and LoadFolder looks for
        // ad_config.json in its folder. Whoever renames a key has to rename the data with it.
        _tableDict.Add("ad_config", _tableAdConfig);
        _tableDict.Add("pass_level_drop", _tablePassLevelDrop);
        _tableDict.Add("drop", _tableDrop);
        _tableDict.Add("drop_group", _tableDropGroup);
        _tableDict.Add("improve_level", _tableImproveLevel);
        _tableDict.Add("item", _tableItem);
        _tableDict.Add("daily_bonus", _tableDailyBonus);
        _tableDict.Add("task_activity", _tableTaskActivity);
        _tableDict.Add("ads_video", _tableAdsVideo);
        _tableDict.Add("m3_goal", _tableM3Goal);
        // The one key that gets a language added: Load appends the current language in lower case,
        // and LoadFolder its own parameter, so "chs" leads to string_chs.json. A bundle and
        // LoadOneTable work with the plain key. Both loaders compare against this constant, so use
        // it here and no literal.
        _tableDict.Add(stringTableKey, _tableString);
        _tableDict.Add("game_config", _tableGameConfig);
        _tableDict.Add("level", _tableLevel);
        _tableDict.Add("audio", _tableAudio);
        _tableDict.Add("booster", _tableBooster);
        _tableDict.Add("m3_power", _tableM3Power);
        _tableDict.Add("improve_times", _tableImproveTimes);
        _tableDict.Add("owl_shop", _tableOwlShop);
        _tableDict.Add("times_price", _tableTimesPrice);
        _tableDict.Add("event", _tableEvent);
        _tableDict.Add("m3_element", _tableM3Element);
        _tableDict.Add("orvane_treasure_chest", _tableOrvaneTreasureChest);
        _tableDict.Add("skill_open", _tableSkillOpen);
        _tableDict.Add("m3_swap", _tableM3Swap);
        _tableDict.Add("pop_dialog", _tablePopDialog);
        _tableDict.Add("skill", _tableSkill);
        _tableDict.Add("iap_store", _tableIapStore);
        _tableDict.Add("improve_cost", _tableImproveCost);
        _tableDict.Add("notification", _tableNotification);
        _tableDict.Add("mushroom", _tableMushroom);
        _tableDict.Add("level_chest", _tableLevelChest);
        _tableDict.Add("m3_msg", _tableM3Msg);
        _tableDict.Add("item_chest", _tableItemChest);
        _tableDict.Add("m3_encourage", _tableM3Encourage);
        _tableDict.Add("daily_task", _tableDailyTask);
        _tableDict.Add("new_feature", _tableNewFeature);
    }

    /// <summary>
    /// The pattern of all tables below: a readonly field made once, an accessor for the whole table
    /// and one for a single row. The row is nullable, so a caller must be ready for an id that has
    /// none.
    /// </summary>
    private readonly ZTableAdConfig _tableAdConfig = new();
    public ZTableAdConfig GetAdConfig() => _tableAdConfig;
    public ZTableAdConfig.Entry? GetAdConfigByID(int id) => _tableAdConfig.GetEntryByID(id);

    private readonly ZTablePassLevelDrop _tablePassLevelDrop = new();
    public ZTablePassLevelDrop GetPassLevelDrop() => _tablePassLevelDrop;
    /// <summary>
    /// The id counts the quick passes of a level; it isn't the number of the level.
    /// </summary>
    public ZTablePassLevelDrop.Entry? GetPassLevelDropByID(int id) => _tablePassLevelDrop.GetEntryByID(id);

    private readonly ZTableDrop _tableDrop = new();
    public ZTableDrop GetDrop() => _tableDrop;
    public ZTableDrop.Entry? GetDropByID(int id) => _tableDrop.GetEntryByID(id);

    private readonly ZTableDropGroup _tableDropGroup = new();
    public ZTableDropGroup GetDropGroup() => _tableDropGroup;
    public ZTableDropGroup.Entry? GetDropGroupByID(int id) => _tableDropGroup.GetEntryByID(id);

    private readonly ZTableImproveLevel _tableImproveLevel = new();
    public ZTableImproveLevel GetImproveLevel() => _tableImproveLevel;
    public ZTableImproveLevel.Entry? GetImproveLevelByID(int id) => _tableImproveLevel.GetEntryByID(id);

    private readonly ZTableItem _tableItem = new();
    public ZTableItem GetItem() => _tableItem;
    public ZTableItem.Entry? GetItemByID(int id) => _tableItem.GetEntryByID(id);

    private readonly ZTableDailyBonus _tableDailyBonus = new();
    public ZTableDailyBonus GetDailyBonus() => _tableDailyBonus;
    public ZTableDailyBonus.Entry? GetDailyBonusByID(int id) => _tableDailyBonus.GetEntryByID(id);

    private readonly ZTableTaskActivity _tableTaskActivity = new();
    public ZTableTaskActivity GetTaskActivity() => _tableTaskActivity;
    public ZTableTaskActivity.Entry? GetTaskActivityByID(int id) => _tableTaskActivity.GetEntryByID(id);

    private readonly ZTableAdsVideo _tableAdsVideo = new();
    public ZTableAdsVideo GetAdsVideo() => _tableAdsVideo;
    /// <summary>
    /// A text id. ZTableRow.Id treats a row without one as a fault, whereas a missing number id
    /// reads as 0.
    /// </summary>
    public ZTableAdsVideo.Entry? GetAdsVideoByID(string id) => _tableAdsVideo.GetEntryByID(id);

    private readonly ZTableM3Goal _tableM3Goal = new();
    public ZTableM3Goal GetM3Goal() => _tableM3Goal;
    /// <summary>
    /// Neither an int nor a text: ZTableRow.Id reads such an id as an enumeration, by its name in
    /// any case or by a number in quotes. Anything else is a fault, so a name taken out of the
    /// enumeration must leave the data too.
    /// </summary>
    public ZTableM3Goal.Entry? GetM3GoalByID(ZLvTarget id) => _tableM3Goal.GetEntryByID(id);

    /// <summary>
    /// The only table that LoadStringTable reads again after a change of language. It refills this
    /// same object, so a reference from GetString stays valid. When the new text is missing or
    /// faulty, it logs an error and doesn't throw, unlike LoadTables.
    /// </summary>
    private readonly ZTableString _tableString = new();
    public ZTableString GetString() => _tableString;
    public ZTableString.Entry? GetStringByID(string id) => _tableString.GetEntryByID(id);

    private readonly ZTableGameConfig _tableGameConfig = new();
    public ZTableGameConfig GetGameConfig() => _tableGameConfig;
    public ZTableGameConfig.Entry? GetGameConfigByID(string id) => _tableGameConfig.GetEntryByID(id);

    private readonly ZTableLevel _tableLevel = new();
    public ZTableLevel GetLevel() => _tableLevel;
    public ZTableLevel.Entry? GetLevelByID(int id) => _tableLevel.GetEntryByID(id);

    private readonly ZTableAudio _tableAudio = new();
    public ZTableAudio GetAudio() => _tableAudio;
    public ZTableAudio.Entry? GetAudioByID(int id) => _tableAudio.GetEntryByID(id);

    private readonly ZTableBooster _tableBooster = new();
    public ZTableBooster GetBooster() => _tableBooster;
    public ZTableBooster.Entry? GetBoosterByID(string id) => _tableBooster.GetEntryByID(id);

    private readonly ZTableM3Power _tableM3Power = new();
    public ZTableM3Power GetM3Power() => _tableM3Power;
    public ZTableM3Power.Entry? GetM3PowerByID(string id) => _tableM3Power.GetEntryByID(id);

    private readonly ZTableImproveTimes _tableImproveTimes = new();
    public ZTableImproveTimes GetImproveTimes() => _tableImproveTimes;
    public ZTableImproveTimes.Entry? GetImproveTimesByID(int id) => _tableImproveTimes.GetEntryByID(id);

    private readonly ZTableOwlShop _tableOwlShop = new();
    public ZTableOwlShop GetOwlShop() => _tableOwlShop;
    /// <summary>
    /// The id picks a whole shop, 1 to 3, and not an item on offer; the entry carries the offers as
    /// arrays.
    /// </summary>
    public ZTableOwlShop.Entry? GetOwlShopByID(int id) => _tableOwlShop.GetEntryByID(id);

    private readonly ZTableTimesPrice _tableTimesPrice = new();
    public ZTableTimesPrice GetTimesPrice() => _tableTimesPrice;
    public ZTableTimesPrice.Entry? GetTimesPriceByID(int id) => _tableTimesPrice.GetEntryByID(id);

    private readonly ZTableEvent _tableEvent = new();
    public ZTableEvent GetEvent() => _tableEvent;
    public ZTableEvent.Entry? GetEventByID(int id) => _tableEvent.GetEntryByID(id);

    private readonly ZTableM3Element _tableM3Element = new();
    public ZTableM3Element GetM3Element() => _tableM3Element;
    /// <summary>
    /// Keyed like the goals, by a name of the enumeration instead of a free text.
    /// </summary>
    public ZTableM3Element.Entry? GetM3ElementByID(ZElementName id) => _tableM3Element.GetEntryByID(id);

    private readonly ZTableOrvaneTreasureChest _tableOrvaneTreasureChest = new();
    public ZTableOrvaneTreasureChest GetOrvaneTreasureChest() => _tableOrvaneTreasureChest;
    public ZTableOrvaneTreasureChest.Entry? GetOrvaneTreasureChestByID(int id) => _tableOrvaneTreasureChest.GetEntryByID(id);

    private readonly ZTableSkillOpen _tableSkillOpen = new();
    public ZTableSkillOpen GetSkillOpen() => _tableSkillOpen;
    public ZTableSkillOpen.Entry? GetSkillOpenByID(int id) => _tableSkillOpen.GetEntryByID(id);

    private readonly ZTableM3Swap _tableM3Swap = new();
    public ZTableM3Swap GetM3Swap() => _tableM3Swap;
    /// <summary>
    /// Takes the group of the dragged piece; the partner's group then decides which property of the
    /// entry to read.
    /// </summary>
    public ZTableM3Swap.Entry? GetM3SwapByID(string id) => _tableM3Swap.GetEntryByID(id);

    private readonly ZTablePopDialog _tablePopDialog = new();
    public ZTablePopDialog GetPopDialog() => _tablePopDialog;
    public ZTablePopDialog.Entry? GetPopDialogByID(int id) => _tablePopDialog.GetEntryByID(id);

    private readonly ZTableSkill _tableSkill = new();
    public ZTableSkill GetSkill() => _tableSkill;
    public ZTableSkill.Entry? GetSkillByID(SkillType id) => _tableSkill.GetEntryByID(id);

    private readonly ZTableIapStore _tableIapStore = new();
    public ZTableIapStore GetIapStore() => _tableIapStore;
    public ZTableIapStore.Entry? GetIapStoreByID(int id) => _tableIapStore.GetEntryByID(id);

    private readonly ZTableImproveCost _tableImproveCost = new();
    public ZTableImproveCost GetImproveCost() => _tableImproveCost;
    public ZTableImproveCost.Entry? GetImproveCostByID(int id) => _tableImproveCost.GetEntryByID(id);

    private readonly ZTableNotification _tableNotification = new();
    public ZTableNotification GetNotification() => _tableNotification;
    public ZTableNotification.Entry? GetNotificationByID(int id) => _tableNotification.GetEntryByID(id);

    private readonly ZTableMushroom _tableMushroom = new();
    public ZTableMushroom GetMushroom() => _tableMushroom;
    /// <summary>
    /// Steps count from 1. A row that lacks its id would be read as step 0.
    /// </summary>
    public ZTableMushroom.Entry? GetMushroomByID(int id) => _tableMushroom.GetEntryByID(id);

    private readonly ZTableLevelChest _tableLevelChest = new();
    public ZTableLevelChest GetLevelChest() => _tableLevelChest;
    public ZTableLevelChest.Entry? GetLevelChestByID(int id) => _tableLevelChest.GetEntryByID(id);

    private readonly ZTableM3Msg _tableM3Msg = new();
    public ZTableM3Msg GetM3Msg() => _tableM3Msg;
    public ZTableM3Msg.Entry? GetM3MsgByID(string id) => _tableM3Msg.GetEntryByID(id);

    private readonly ZTableItemChest _tableItemChest = new();
    public ZTableItemChest GetItemChest() => _tableItemChest;
    public ZTableItemChest.Entry? GetItemChestByID(int id) => _tableItemChest.GetEntryByID(id);

    private readonly ZTableM3Encourage _tableM3Encourage = new();
    public ZTableM3Encourage GetM3Encourage() => _tableM3Encourage;
    public ZTableM3Encourage.Entry? GetM3EncourageByID(int id) => _tableM3Encourage.GetEntryByID(id);

    private readonly ZTableDailyTask _tableDailyTask = new();
    public ZTableDailyTask GetDailyTask() => _tableDailyTask;
    public ZTableDailyTask.Entry? GetDailyTaskByID(int id) => _tableDailyTask.GetEntryByID(id);

    private readonly ZTableNewFeature _tableNewFeature = new();
    public ZTableNewFeature GetNewFeature() => _tableNewFeature;
    /// <summary>
    /// Looks up by the id column; the name column is a separate text of the entry.
    /// </summary>
    public ZTableNewFeature.Entry? GetNewFeatureByID(string id) => _tableNewFeature.GetEntryByID(id);
}

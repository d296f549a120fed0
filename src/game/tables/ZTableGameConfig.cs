/*
 * Loads the settings of the whole game into typed rows, from energy and starting money to the
 * limits of a level. LoadTable builds an Entry for each non-null element; the row that counts is
 * then found with GetEntryByID("group01"). That lookup gives null when the row is missing,
 * although the load itself succeeds. A setting stands in three places that must agree: its KEY_
 * text, its _ID name and its property in Entry. Loading again replaces the Entry objects, so one
 * kept from before goes on showing the old values.
 */
namespace Orvane;

/// <summary>The game's settings. The one row that counts is "group01"; times are in seconds.</summary>
public sealed class ZTableGameConfig() : ZTable<string, ZTableGameConfig.Entry>("game_config", TAB_FILE_DATA, typeof(_ID))
{
    /// <summary>
    /// GetInstanceFile returns this name, while messages about a broken table use the key
    /// "game_config".
    /// </summary>
    public const string TAB_FILE_DATA = "game_config.txt";

    /// <summary>
    /// Each text must be the lower-case tail of an _ID name, as "max_energy" is of ID_MAX_ENERGY.
    /// For a key without such a column GetValue answers an empty text.
    /// </summary>
    public const string
        KEY_ID = "id", KEY_SHOW_AD_LEVEL = "show_ad_level",
        KEY_INTERSTITIAL_ADS_BACKSTAGE_CD = "interstitial_ads_backstage_cd",
        KEY_PURCHASE_REMOVE_ADS = "purchase_remove_ads", KEY_MAX_ENERGY = "max_energy",
        KEY_PER_ENERGY_RECOVER_CD = "per_energy_recover_cd", KEY_BUY_ENERGY_COUNT = "buy_energy_count",
        KEY_REMOVE_ADS_GUIDE_CD = "remove_ads_guide_cd", KEY_REMOVE_ADS_UNLOCK_LEVEL = "remove_ads_unlock_level",
        KEY_M3_SKIP_LEVEL = "m3_skip_level", KEY_M3_ENTER_ENERGY = "m3_enter_energy",
        KEY_M3_BUY_TIME_NUM = "m3_buy_time_num", KEY_M3_BUY_STEP_NUM = "m3_buy_step_num",
        KEY_M3_RES_STEP_LINE_H = "m3_res_step_line_h", KEY_M3_RES_STEP_LINE_V = "m3_res_step_line_v",
        KEY_M3_POWER_ROCKET_COUNT = "m3_power_rocket_count", KEY_M3_RES_STEP_BOMB = "m3_res_step_bomb",
        KEY_M3_LIMIT_COMBINE_MAX = "m3_limit_combine_max", KEY_M3_ENERGY_BOMB_CAPACITY = "m3_energy_bomb_capacity",
        KEY_RATING_FIRST_LEVEL = "rating_first_level", KEY_RATING_US_CD = "rating_us_cd",
        KEY_BEGINNER_PACK_RECOMMEND_LEVEL = "beginner_pack_recommend_level", KEY_FB_GEM_REWARD = "fb_gem_reward",
        KEY_FB_LOGIN_GUIDE = "fb_login_guide", KEY_INIT_COIN = "init_coin", KEY_INIT_GEM = "init_gem",
        KEY_INIT_OWL_COIN = "init_owl_coin", KEY_RECOMMEND_UPDATE_CD = "recommend_update_cd",
        KEY_RECOMMEND_UPDATE_LEVEL = "recommend_update_level", KEY_REPAY_PACK_CD = "repay_pack_cd",
        KEY_UNPAY_PACK_CD = "unpay_pack_cd", KEY_COMBINE_COST_RATE = "combine_cost_rate",
        KEY_ESSENCE_COUNT_QUALITY_BLUE = "essence_count_quality_blue",
        KEY_ESSENCE_COUNT_QUALITY_PURPLE = "essence_count_quality_purple",
        KEY_FRAGMENT_COMBINE_STEP = "fragment_combine_step", KEY_ENERGY_DAILY_REWARD = "energy_daily_reward",
        KEY_M3_DIRECT_ENTER = "m3_direct_enter", KEY_PASS_LEVEL_COUNT = "pass_level_count",
        KEY_PLANE_INIT_POWER = "plane_init_power", KEY_PLANE_UNLOCK_LEVEL = "plane_unlock_level",
        KEY_M3_3STAR_LEFT_STEP = "m3_3star_left_step", KEY_M3_2STAR_LEFT_STEP = "m3_2star_left_step",
        KEY_M3_BOOSTER_TO_COIN = "m3_booster_to_coin", KEY_IDFA_REQUEST_LEVEL = "idfa_request_level",
        KEY_IDFA_REQUEST_CD = "idfa_request_cd";

    public enum _ID
    {
        /// <summary>
        /// ZTableColumns keeps only names that begin with "ID_", so this one and MAX_RECORD make no
        /// column.
        /// </summary>
        INVALID_INDEX = -1,
        /// <summary>
        /// Counting starts at 0, so ID_MAX_ENERGY is 4 and strCol[4] holds its raw text. A name put
        /// in the middle moves all later ones; code that uses plain numbers with strCol would then
        /// read a different column.
        /// </summary>
        ID_ID, ID_SHOW_AD_LEVEL, ID_INTERSTITIAL_ADS_BACKSTAGE_CD, ID_PURCHASE_REMOVE_ADS, ID_MAX_ENERGY,
        ID_PER_ENERGY_RECOVER_CD, ID_BUY_ENERGY_COUNT, ID_REMOVE_ADS_GUIDE_CD, ID_REMOVE_ADS_UNLOCK_LEVEL,
        ID_M3_SKIP_LEVEL, ID_M3_ENTER_ENERGY, ID_M3_BUY_TIME_NUM, ID_M3_BUY_STEP_NUM, ID_M3_RES_STEP_LINE_H,
        ID_M3_RES_STEP_LINE_V, ID_M3_POWER_ROCKET_COUNT, ID_M3_RES_STEP_BOMB, ID_M3_LIMIT_COMBINE_MAX,
        ID_M3_ENERGY_BOMB_CAPACITY, ID_RATING_FIRST_LEVEL, ID_RATING_US_CD, ID_BEGINNER_PACK_RECOMMEND_LEVEL,
        ID_FB_GEM_REWARD, ID_FB_LOGIN_GUIDE, ID_INIT_COIN, ID_INIT_GEM, ID_INIT_OWL_COIN, ID_RECOMMEND_UPDATE_CD,
        ID_RECOMMEND_UPDATE_LEVEL, ID_REPAY_PACK_CD, ID_UNPAY_PACK_CD, ID_COMBINE_COST_RATE,
        ID_ESSENCE_COUNT_QUALITY_BLUE, ID_ESSENCE_COUNT_QUALITY_PURPLE, ID_FRAGMENT_COMBINE_STEP,
        ID_ENERGY_DAILY_REWARD, ID_M3_DIRECT_ENTER, ID_PASS_LEVEL_COUNT, ID_PLANE_INIT_POWER, ID_PLANE_UNLOCK_LEVEL,
        ID_M3_3STAR_LEFT_STEP, ID_M3_2STAR_LEFT_STEP, ID_M3_BOOSTER_TO_COIN, ID_IDFA_REQUEST_LEVEL,
        ID_IDFA_REQUEST_CD,
        /// <summary>
        /// Follows the last column and so equals their number: 45, with ID_IDFA_REQUEST_CD at 44.
        /// New names belong above it.
        /// </summary>
        MAX_RECORD,
    }

    /// <summary>
    /// Called once for each non-null element, with rows numbered from 1; the new rows serve only
    /// after all of them were read.
    /// </summary>
    protected override Entry Read(ZTableRow row) => new(row);

    /// <summary>
    /// The properties are set once from the row. Writing to strCol later changes neither them nor
    /// what GetValue returns.
    /// </summary>
    public sealed class Entry(ZTableRow row) : ZTableEntry<string>(row)
    {
        public int ShowAdLevel { get; } = row.Int(KEY_SHOW_AD_LEVEL);
        /// <summary>
        /// Like the other times of the table this is in seconds: 1800 would be half an hour.
        /// </summary>
        public int InterstitialAdsBackstageCd { get; } = row.Int(KEY_INTERSTITIAL_ADS_BACKSTAGE_CD);
        public int MaxEnergy { get; } = row.Int(KEY_MAX_ENERGY);
        public int PerEnergyRecoverCd { get; } = row.Int(KEY_PER_ENERGY_RECOVER_CD);
        public int BuyEnergyCount { get; } = row.Int(KEY_BUY_ENERGY_COUNT);
        public int M3SkipLevel { get; } = row.Int(KEY_M3_SKIP_LEVEL);
        public int M3EnterEnergy { get; } = row.Int(KEY_M3_ENTER_ENERGY);
        public int M3ResStepLineH { get; } = row.Int(KEY_M3_RES_STEP_LINE_H);
        public int M3ResStepLineV { get; } = row.Int(KEY_M3_RES_STEP_LINE_V);
        public int M3PowerRocketCount { get; } = row.Int(KEY_M3_POWER_ROCKET_COUNT);
        public int M3ResStepBomb { get; } = row.Int(KEY_M3_RES_STEP_BOMB);
        public int M3LimitCombineMax { get; } = row.Int(KEY_M3_LIMIT_COMBINE_MAX);
        public int M3EnergyBombCapacity { get; } = row.Int(KEY_M3_ENERGY_BOMB_CAPACITY);
        public int RatingFirstLevel { get; } = row.Int(KEY_RATING_FIRST_LEVEL);
        public int RatingUsCd { get; } = row.Int(KEY_RATING_US_CD);
        public int FbGemReward { get; } = row.Int(KEY_FB_GEM_REWARD);
        public int InitCoin { get; } = row.Int(KEY_INIT_COIN);
        public int InitGem { get; } = row.Int(KEY_INIT_GEM);
        public int InitOwlCoin { get; } = row.Int(KEY_INIT_OWL_COIN);
        public int RecommendUpdateLevel { get; } = row.Int(KEY_RECOMMEND_UPDATE_LEVEL);
        /// <summary>
        /// Read as a whole number, unlike the rates of the drop table, which are floats from 0 to
        /// 1.
        /// </summary>
        public int CombineCostRate { get; } = row.Int(KEY_COMBINE_COST_RATE);
        public int EssenceCountQualityBlue { get; } = row.Int(KEY_ESSENCE_COUNT_QUALITY_BLUE);
        public int EssenceCountQualityPurple { get; } = row.Int(KEY_ESSENCE_COUNT_QUALITY_PURPLE);
        public int FragmentCombineStep { get; } = row.Int(KEY_FRAGMENT_COMBINE_STEP);
        public int EnergyDailyReward { get; } = row.Int(KEY_ENERGY_DAILY_REWARD);
        public int M3DirectEnter { get; } = row.Int(KEY_M3_DIRECT_ENTER);
        public int PlaneInitPower { get; } = row.Int(KEY_PLANE_INIT_POWER);
        public int PlaneUnlockLevel { get; } = row.Int(KEY_PLANE_UNLOCK_LEVEL);
        /// <summary>
        /// The first digit belongs to the "m3" prefix: this is m3_3star_left_step, for three stars,
        /// and the next property m3_2star_left_step, for two.
        /// </summary>
        public int M33starLeftStep { get; } = row.Int(KEY_M3_3STAR_LEFT_STEP);
        public int M32starLeftStep { get; } = row.Int(KEY_M3_2STAR_LEFT_STEP);

        // These change nothing. What a bought continue brings, for one, stands in ZContinueOffer.
        public int PurchaseRemoveAds { get; } = row.Int(KEY_PURCHASE_REMOVE_ADS);
        /// <summary>
        /// Their cells are still read on every load, through the same row.Int as the settings
        /// above. Without its property a column would remain in _ID and could be fetched as text
        /// with GetValue.
        /// </summary>
        public int RemoveAdsGuideCd { get; } = row.Int(KEY_REMOVE_ADS_GUIDE_CD);
        public int RemoveAdsUnlockLevel { get; } = row.Int(KEY_REMOVE_ADS_UNLOCK_LEVEL);
        public int M3BuyTimeNum { get; } = row.Int(KEY_M3_BUY_TIME_NUM);
        public int M3BuyStepNum { get; } = row.Int(KEY_M3_BUY_STEP_NUM);
        public int BeginnerPackRecommendLevel { get; } = row.Int(KEY_BEGINNER_PACK_RECOMMEND_LEVEL);
        public int FbLoginGuide { get; } = row.Int(KEY_FB_LOGIN_GUIDE);
        public int RecommendUpdateCd { get; } = row.Int(KEY_RECOMMEND_UPDATE_CD);
        public int RepayPackCd { get; } = row.Int(KEY_REPAY_PACK_CD);
        public int UnpayPackCd { get; } = row.Int(KEY_UNPAY_PACK_CD);
        public int PassLevelCount { get; } = row.Int(KEY_PASS_LEVEL_COUNT);
        public int M3BoosterToCoin { get; } = row.Int(KEY_M3_BOOSTER_TO_COIN);
        public int IdfaRequestLevel { get; } = row.Int(KEY_IDFA_REQUEST_LEVEL);
        public int IdfaRequestCd { get; } = row.Int(KEY_IDFA_REQUEST_CD);
    }
}

/*
 * Each test gets a temporary folder of its own, and Run starts a game on it and calls Init on the
 * settings singleton. Several runs in one test share that folder, so what one run stores the next
 * one finds, as after a real restart. Runs follow one another in using blocks, because the
 * singleton and the key-value store are static and belong to the game that is running.
 */
namespace Orvane.Game.Tests;

/// <summary>The player's settings: what a first start takes, what later ones restore, and who hears of a change.</summary>
public sealed class SettingsTests : IDisposable
{
    private readonly TempFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    private GameRun Run(string language = "en")
    {
        var game = new GameRun("", data: _folder.Path, language: language);
        ZGameSettings.Instance.Init();
        return game;
    }

    [Theory]
    [InlineData("zh", "CHS")]
    [InlineData("en", "EN")]
    [InlineData("de", "EN")]
    [InlineData("eo", "EN")]
    public void A_first_start_is_Chinese_on_a_Chinese_system_and_English_on_any_other(string system, string language)
    {
        using (Run(system))
            Assert.Equal(language, ZGameSettings.Instance.currentLanguage);
    }

    [Fact]
    public void Settings_are_restored_but_a_new_version_takes_the_systems_language_once()
    {
        using (Run())
        {
            var settings = ZGameSettings.Instance;
            Assert.True(settings.soundEnabled && settings.musicEnabled && settings.interAdEnable);
            settings.soundEnabled = false;
            // An unknown language is not refused but becomes CHS, which also differs from the
            // system's en and so shows below that the stored value wins.
            settings.currentLanguage = "xx";
            Assert.Equal("CHS", settings.currentLanguage);
        }
        using (Run())
        {
            Assert.False(ZGameSettings.Instance.soundEnabled);
            Assert.Equal("CHS", ZGameSettings.Instance.currentLanguage);
            // With the key of the current version gone, the next run takes itself for the first of
            // a new version and reads the system's language again.
            KeyValueStore.Delete("GameSetting__" + ZGameConfig.NativeVersion);
        }
        using (Run())
            Assert.Equal("EN", ZGameSettings.Instance.currentLanguage);
    }

    [Fact]
    public void Whoever_listens_hears_the_value_at_once_and_at_each_writing()
    {
        using var game = Run();
        var heard = new List<bool>();
        ZEventManager.Instance.Listen<ZSettingEvents.MusicEnabled>(e => heard.Add(e.enabled));
        ZGameSettings.Instance.musicEnabled = false;
        ZGameSettings.Instance.musicEnabled = false;
        // The leading true comes from Listen itself. The second false shows that writing an
        // unchanged value is announced too.
        Assert.Equal([true, false, false], heard);
    }

    [Fact]
    public void The_level_editor_is_silent_but_a_game_with_the_same_folder_is_not()
    {
        using (new Designer(data: _folder.Path))
            Assert.False(ZGameSettings.Instance.musicEnabled);
        using (Run())
            Assert.True(ZGameSettings.Instance.musicEnabled);
    }

    /// <summary>
    /// The limits lie at 950 and 1300, each belonging to the upper band: 949 gives 5 seconds, 950
    /// gives 10. From 1300 on the delay is left alone, so the expected 20 is the value set in the
    /// test.
    /// </summary>
    [Theory]
    [InlineData(true, 949, true, false, false, 5)]
    [InlineData(true, 950, true, true, false, 10)]
    [InlineData(true, 1299, true, true, false, 10)]
    [InlineData(true, 1300, false, true, true, 20)]
    [InlineData(false, 100, false, true, true, 20)]   // only development pretends
    public void Memory_decides_what_the_machine_is_asked_to_do(
        bool development, int memory, bool unloadSound, bool notify, bool analytics, int imageSeconds)
    {
        using var game = GameRun.Empty(development);
        KeyValueStore.Set(ZQualityLogic.debugRamKey, memory);
        // The delay is static and an earlier case may have lowered it, so it is set anew before
        // the component is added.
        ZRawImageManager.delayTime = 20;
        new SceneObject("quality").Add<ZQualityLogic>();
        Assert.Equal(
            (unloadSound, notify, analytics, imageSeconds),
            (ZQualityHelper.unloadSound, ZQualityHelper.enableNotify, ZQualityHelper.enableAnalytics, ZRawImageManager.delayTime));
    }
}

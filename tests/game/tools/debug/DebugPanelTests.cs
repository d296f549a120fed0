/*
 * Drives a running development game through its debug panel and checks what the panel says and
 * what it leaves behind in the save, the picture and the scene. Each test starts its own game, and
 * most wrap the person who plays it in a DebugPanel and call Toggle before they press a command.
 * The panel's texts are read from the current scene and User from the global runtime, so both
 * speak of the game that runs at that moment. WhatLasts and Contents turn the record and a save
 * folder into values that can be compared before and after.
 */
using System.Text.Json.Nodes;
using SkiaSharp;

namespace Orvane.Game.Tests;

/// <summary>What a developer reaches with the debug panel, by key, clicks and typing.</summary>
public sealed class DebugPanelTests
{
    // What a developer would type beside the commands that want to be told something.
    private static readonly Dictionary<string, string[]> _goodInput = new()
    {
        ["Add item"] = ["11", "5"],
        ["Reduce item"] = ["11", "2"],
        ["Set level"] = ["45"],
        ["Add activity points"] = ["30"],
        ["Shift seconds"] = ["-90"],
        ["Raise target"] = ["pebble", "3"],
        ["Add skill"] = ["coin"],
        ["Open level chest"] = ["10"],
        ["Add mushrooms"] = ["20"],
        ["Brightness"] = ["90"],
        ["Saturation"] = ["110.5"],
        ["Contrast"] = ["95"],
        ["Set memory"] = ["1000"],
        ["Set group"] = ["4"],
        ["Set step"] = ["7"],
    };

    /// <summary>
    /// Each text goes into all fields of a command at once. The last one is too large for a 32-bit
    /// integer, while the nine digits before it still fit.
    /// </summary>
    private static readonly string[] _badInput = ["", "lots", "-7", "123456789", "99999999999999"];

    /// <summary>
    /// Looked up anew on each use, so after a second game has started it gives that game's record
    /// and not the first one's.
    /// </summary>
    private static ZUserData User => ZGameRuntime.UserData;

    [Fact]
    public void A_fresh_start_leads_to_level_45_in_ten_seconds_and_leaves_the_players_own_save_alone()
    {
        using var machine = new TempFolder();
        // The player's folder and the development folder differ in the second flag alone. Only the
        // development game runs between the two looks at this one.
        var own = PlayersFolder.Of(false, false, machine.Path);
        // The player's game is disposed before the files are read, so the snapshot holds what it
        // left on disk.
        using (var player = Person.At(7, own))
            player.GoHome();
        var before = Contents(own);

        using var panel = new DebugPanel(new Person(new GameRun("Main", data: PlayersFolder.Of(false, true, machine.Path), development: true)));
        var person = panel.Person;
        // A newcomer finds himself in level 1 at once.
        person.WaitUntil(() => Person.Sees == "Game_Dialog");
        // The clock is read only once the newcomer stands in the level, so loading does not count
        // towards the ten seconds.
        var (start, today, coins) = (Clock.Time, ZNewTimeUtils.GetServerUTCDateTime().Date, User.GetCoins());
        panel.Toggle();
        panel.Press("Set level", "45");
        panel.Press("COMMON");
        foreach (var command in new[] { "Block guide", "+Coins", "+All Item", "+24 hours" })
            panel.Press(command);
        panel.Toggle();
        person.WaitUntil(() => person.IsReady);
        person.Game.Host.Press(Key.Escape);
        person.Click("Game_Setting_Dialog", "panel/leave");
        person.Click("Game_Confirm_Dialog", "panel/yes");
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        Assert.InRange(Clock.Time - start, 0, 10);

        // The current level is one past the last finished one, so level 45 means 44 finished
        // levels.
        Assert.Equal((45, 44), (User.GetLevel(), User.GetFinishedLevel()));
        Assert.True(User.GetCoins() >= coins + 500000);
        Assert.All(ZTableManager.Instance.GetBooster().entries, static booster => Assert.True(User.m3UserData.GetBoosterCount(booster.Id) >= 100));
        Assert.Equal(today.AddDays(1), ZNewTimeUtils.GetServerUTCDateTime().Date);
        Assert.Equal(before, Contents(own));
        Assert.Empty(person.Game.Errors);
    }

    /// <summary>
    /// Runs once from home and once from inside a level, because a command may find other listeners
    /// there.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_command_with_good_and_bad_input_leaves_a_save_that_loads(bool inLevel)
    {
        // Outlives the first game, so that the second one can load what was saved here.
        using var data = new TempFolder();
        // Counts the presses of all tabs together: the 8th, 16th and 24th are followed by 3.2
        // seconds of waiting, those between by 0.1.
        var pressed = 0;
        ZUserData before;
        using (var panel = new DebugPanel(Person.At(29, data.Path, development: true)))
        {
            var person = panel.Person;
            person.GoHome();
            if (inLevel)
            {
                person.PlayUntil(() => Person.Sees == "Game_Target_Description_Dialog");
                person.WaitUntil(() => person.IsReady);
            }
            panel.Toggle();
            foreach (var tab in new[] { "INPUT", "COMMON", "MATCH3", "TREASURE" })
            {
                panel.Press(tab);
                // Commands lists the buttons of the open tab only, so it must be read after the
                // tab is pressed.
                foreach (var command in DebugPanel.Commands())
                {
                    // A command that is missing from _goodInput is pressed once, without typing.
                    if (!_goodInput.TryGetValue(command, out var good))
                    {
                        Try(() => panel.Press(command), command);
                        continue;
                    }
                    // Enumerable.Repeat fills all fields with the same bad text, and the good
                    // input comes last. "Add item" thus gets "lots" "lots" among others and ends
                    // with "11" "5", six presses in all.
                    foreach (var texts in _badInput.Select(text => Enumerable.Repeat(text, good.Length)).Append(good))
                    {
                        // That empties the fields.
                        panel.Press(tab);
                        Try(() => panel.Press(command, [.. texts]), $"{command} {string.Join(" ", texts)}");
                    }
                    // Answer now belongs to the good input, as that was pressed last. It may be
                    // refused only where the panel says that nobody hears the command.
                    Assert.True(!DebugPanel.Answer.StartsWith("Nothing done", StringComparison.Ordinal) || DebugPanel.Answer.Contains("nobody hears"), $"{command}: {DebugPanel.Answer}");
                }
            }
            person.Wait(1);
            before = User;
            Assert.Empty(person.Game.Errors);

            // Checks two things about one press. If the panel answers "Nothing done", the lasting
            // part of the record must be the same as before. And the save, read into a fresh
            // ZUserData and written again, must give the same text.
            void Try(Action press, string what)
            {
                var lasts = WhatLasts();
                press();
                var save = User.ToJson().ToJsonString();
                Assert.True(lasts == WhatLasts() || !DebugPanel.Answer.StartsWith("Nothing done", StringComparison.Ordinal), what + " has done something after all");
                var read = new ZUserData();
                read.FromJson((JsonObject)JsonNode.Parse(save)!);
                Assert.True(save == read.ToJson().ToJsonString(), what + ": the save reads differently");
                // Many saves close together count as a fault of the game.
                person.Wait(++pressed % 8 == 0 ? 3.2f : 0.1f);
            }
        }
        using var next = new GameRun("Main", data: data.Path);
        next.Until(() => Person.Sees == "Main_Home_Dialog");
        // before still points to the record of the first game, while User is now the one that the
        // second game has loaded.
        Assert.Equal((before.GetLevel(), before.GetCoins()), (User.GetLevel(), User.GetCoins()));
        Assert.Empty(next.Errors);
    }

    [Fact]
    public void It_tells_why_a_button_at_home_is_missing()
    {
        using var panel = new DebugPanel(Person.At(7, development: true));
        panel.Person.GoHome();
        panel.Toggle();
        Assert.Contains("Daily gift: no button before level 10\n", DebugPanel.Lines);
        // Level 10 is the first that is no longer "before level 10", so the next reason takes
        // over. The short wait lets the panel write its lines again.
        User.SetLevel(10);
        panel.Person.Wait(0.2f);
        Assert.Contains("Daily gift: no button yet, as the player hasn't been told of it\n", DebugPanel.Lines);
    }

    [Fact]
    public void Brightness_saturation_and_contrast_change_the_picture_and_cost_nothing_at_100()
    {
        using var panel = new DebugPanel(Person.At(7, development: true));
        panel.Person.GoHome();
        panel.Toggle();
        // No effect at all is the starting state, and each command has to return to it at 100.
        Assert.Null(Camera.Main!.Effect);
        var own = Average();
        // The luminance by the Rec. 709 weights. They add up to 1, so a picture without any
        // saturation has this value in all three channels.
        var grey = Vector3.Dot(own, new(0.2126f, 0.7152f, 0.0722f));
        // The expected averages can be worked out from the old average because each change is
        // linear. Contrast 50 goes halfway to the middle grey of 127.5: a channel at 200 becomes
        // (200 + 127.5) / 2 = 163.75.
        foreach (var (command, percent, expected) in new[]
        {
            ("Brightness", "50", own / 2),
            ("Saturation", "0", new(grey)),
            ("Contrast", "50", (own + new Vector3(127.5f)) / 2),
        })
        {
            Set(command, percent);
            Assert.InRange(Vector3.Distance(expected, Average()), 0, 3);
            // Set back before the next command, so that each one is measured alone.
            Set(command, "100");
            Assert.Null(Camera.Main.Effect);
        }

        void Set(string command, string percent)
        {
            // That empties the fields.
            panel.Press("INPUT");
            panel.Press(command, percent);
        }

        // Of 255.
        Vector3 Average()
        {
            using var picture = panel.Person.Game.Host.Draw(320, 180);
            using var pixels = SKBitmap.FromImage(picture.Picture);
            // The float sum stays exact: 320 x 180 pixels of at most 255 make 14,688,000, which is
            // below 2^24, the limit up to which a float holds each whole number.
            return pixels.Pixels.Aggregate(Vector3.Zero, static (sum, pixel) => sum + new Vector3(pixel.Red, pixel.Green, pixel.Blue)) / pixels.Pixels.Length;
        }
    }

    [Fact]
    public void F9_takes_a_picture_of_a_rich_player_without_the_panel()
    {
        using var panel = new DebugPanel(new Person(new GameRun("Main", development: true)));
        var (person, host) = (panel.Person, panel.Person.Game.Host);
        // A newcomer may be held by a lesson instead of becoming ready, and either will do here.
        person.WaitUntil(() => person.IsReady || Person.Lesson is not null);
        panel.Toggle();
        host.Press(Key.F9);
        host.Step();
        host.Step();
        // The picture is named after the dialog on the screen, so Sees has to be asked while that
        // dialog is still there.
        var file = Path.Combine(person.Game.Data, "CapScreen", "ios_65", "en", Person.Sees + ".png");
        using var picture = Texture.Decode(File.ReadAllBytes(file))!;
        Assert.Equal((1920, 1080), (picture.Width, picture.Height));
        // The key itself makes the player rich: a newcomer is now at the last level of the table.
        Assert.Equal(ZTableManager.Instance.GetLevel().entries[^1].Id, User.GetLevel());
        // IsVisible reads the alpha of the panel. It is hidden for the picture and must be back
        // 1.2 seconds later.
        Assert.False(DebugPanel.IsVisible);
        person.Wait(1.2f);
        Assert.True(DebugPanel.IsVisible);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void An_exception_opens_the_panel_and_an_error_does_not()
    {
        using var game = new GameRun("Main", development: true);
        // IsOpen looks the dialog up in the scene and would throw if it were not there yet.
        game.Until(() => Scene.Find("Common_Debug_Dialog") is not null);
        // The plain error has to come first, since after the exception the panel is open anyway
        // and would prove nothing.
        Log.Error("only an error");
        Assert.False(DebugPanel.IsOpen);
        Log.Error(new InvalidOperationException("something broke"));
        Assert.True(DebugPanel.IsOpen);
        Assert.Contains("something broke", DebugPanel.Answer);
    }

    /// <summary>The record without the live events, which open and close by the clock.</summary>
    private static string WhatLasts()
    {
        // The parts are removed from a clone, so the node that ToJson returned stays whole.
        var save = (JsonObject)User.ToJson().DeepClone();
        // Remove returns false for a missing key, so a renamed part fails here by name and does
        // not slip into the comparison.
        foreach (var part in new[] { "_versionMap", "_eventsData", "_mushroomData", "_orvaneTreasureData" })
            Assert.True(save.Remove(part), part);
        return save.ToJsonString();
    }

    /// <summary>
    /// Maps the full path of each file to its bytes, so a new, missing or changed file makes two
    /// snapshots differ. Subfolders are not searched.
    /// </summary>
    private static Dictionary<string, byte[]> Contents(string folder) => Directory.GetFiles(folder).ToDictionary(file => file, File.ReadAllBytes);
}

/*
 * Checks what the engine takes from the machine around it: stored settings, the folder lock,
 * signals, files, random numbers, the log, clocks and assets. Play has a Data folder for what a
 * run writes and a Content folder that With fills. No run is started in advance, as some tests
 * need files in place first; With returns the Play so that Start can follow. Calling Start again
 * begins a new run on the same folders, which shows what outlives a run.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Orvane.Engine.Tests;

[Collection("host")]
public class MachineTests : IDisposable
{
    // Signals, by the numbers that all systems give them.
    private const int HangUp = 1, Terminate = 15;
    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    [Fact]
    public void Settings_outlive_the_run_and_a_broken_file()
    {
        play.Start();
        KeyValueStore.Set("a", 5);
        KeyValueStore.Set("b", 2f);
        KeyValueStore.Set("c", "汉字 \"x\"");
        play.Step();
        // A value is found only under its own type: b is a float, so GetInt gives the 7 handed in,
        // and a is an int, so GetFloat gives 9.
        Assert.Equal((7, 2f, 9f), (KeyValueStore.GetInt("b", 7), KeyValueStore.GetFloat("b"), KeyValueStore.GetFloat("a", 9)));
        play.Start();
        Assert.Equal((5, 2f, "汉字 \"x\""), (KeyValueStore.GetInt("a"), KeyValueStore.GetFloat("b"), KeyValueStore.GetString("c")));
        KeyValueStore.Delete("b");
        KeyValueStore.Save();

        // A file cut off in the middle. The next run falls back to the state before the last save:
        // a is 5 and not 6, and b is back although it was deleted.
        File.WriteAllText(Path.Combine(play.Data, "store.json"), "{ \"a\": 6, ");
        play.Start();
        Assert.Equal((5, true), (KeyValueStore.GetInt("a"), KeyValueStore.Has("b")));
    }

    [Fact]
    public void Settings_that_could_not_be_written_are_written_later()
    {
        play.Start();
        var inTheWay = Path.Combine(play.Data, "store.json.new");
        // A folder under the name that the store writes to first makes the saving fail.
        Directory.CreateDirectory(inTheWay);
        KeyValueStore.Set("a", 5);
        play.Step(60);
        Assert.StartsWith("settings could not be saved", Assert.Single(play.Errors));
        Directory.Delete(inTheWay);
        // Nothing is set again: the store has kept the value and tries anew by itself.
        play.Step(600);
        Assert.Contains("\"a\": 5", File.ReadAllText(Path.Combine(play.Data, "store.json")));
    }

    [Fact]
    public void A_players_folder_serves_one_game_at_a_time()
    {
        var path = Path.Combine(play.Data, "lock");
        Directory.CreateDirectory(play.Data);
        using (new FileStream(path, FileMode.Create, FileAccess.ReadWrite, FileShare.None))
            Assert.Contains("already running", Assert.Throws<FolderInUseException>(() => play.Start()).Message);
        play.Start();
        Assert.Throws<IOException>(() => new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None));
        // A second start of the same Play must let go of its own lock first, or it would be
        // refused like the attempt above.
        play.Start();
    }

    // The kernel lists the ignored signals as bits, the first one for HUP.
    private static bool OutlivesItsTerminal => File.Exists("/proc/self/status")
        && File.ReadLines("/proc/self/status").First(line => line.StartsWith("SigIgn:", StringComparison.Ordinal))[^1] is '1' or '3' or '5' or '7' or '9' or 'b' or 'd' or 'f';

    [Theory]
    [InlineData(Terminate)]
    [InlineData(HangUp)]
    public void A_signal_to_end_lets_the_game_close_by_itself(int signal)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "there is no such signal to send");
        // An ignored signal would never arrive. The mask is hexadecimal with HUP as its lowest
        // bit, so an odd last digit means ignored: 1 or 3 does, 6 does not.
        Assert.SkipWhen(signal == HangUp && OutlivesItsTerminal, "started with nohup: nobody may end it that way");
        var host = play.Start();
        // Must stand before the signal is sent, which would otherwise end the test process itself.
        using var signals = new EndingSignals(host);
        Assert.Equal(0, Send(Environment.ProcessId, signal));
        // The signal may be handled on another thread, so the result is waited for, ten seconds at
        // most.
        Assert.True(SpinWait.SpinUntil(() => host.Quitting, 10_000));
    }

    [DllImport("libc", EntryPoint = "kill")]
    private static extern int Send(int process, int signal);

    [Fact]
    public void A_file_is_replaced_whole_and_the_old_one_kept_on_demand()
    {
        var path = Path.Combine(play.Data, "sub", "save");
        Files.Replace(path, "one"u8.ToArray(), keepOld: true);
        Files.Replace(path, "two"u8.ToArray(), keepOld: true);
        // Without keepOld "two" is lost and the .bak stays at "one". The count of two files shows
        // that no temporary one remains.
        Files.Replace(path, "three"u8.ToArray());
        Assert.Equal(("three", "one"), (File.ReadAllText(path), File.ReadAllText(path + ".bak")));
        Assert.Equal(2, Directory.GetFiles(Path.GetDirectoryName(path)!).Length);
    }

    [Fact]
    public void Chance_repeats_from_its_state_and_keeps_to_its_ends()
    {
        play.Start();
        var state = SharedRandom.State;
        int[] first = [.. Enumerable.Range(0, 2000).Select(_ => SharedRandom.Range(-2, 3))];
        // The array was filled before this line; a lazy sequence would draw its numbers only when
        // compared, after the state was set back.
        SharedRandom.State = state;
        Assert.Equal(first, Enumerable.Range(0, 2000).Select(_ => SharedRandom.Range(-2, 3)));
        // The upper end 3 is left out. Five values in 2000 draws make 400 each on average, and
        // since a run begins with the same state, the limits of 300 and 500 can't fail by chance.
        Assert.Equal([-2, -1, 0, 1, 2], first.Distinct().Order());
        Assert.All(first.GroupBy(n => n), g => Assert.InRange(g.Count(), 300, 500));
        // An empty range gives its lower end.
        Assert.Equal(4, SharedRandom.Range(4, 4));
        play.Start();
        Assert.Equal(first[0], SharedRandom.Range(-2, 3));
    }

    [Fact]
    public void A_listener_of_the_log_may_log_itself_and_errors_and_notes_reach_the_file()
    {
        play.Start();
        var heard = 0;
        Log.Written += (text, _, _) =>
        {
            heard++;
            // Reaches the file but is not told to listeners again, or this handler would call
            // itself for ever.
            Log.Error("heard " + text);
        };
        Log.ErrorsOnly = true;
        Log.Info("quiet");
        // A note passes ErrorsOnly, and the path of the user's folder is shortened to "~".
        Log.Note("worth knowing in " + Environment.GetFolderPath(Environment.SpecialFolder.UserProfile));
        Log.Error("loud");
        Assert.Equal(1, heard);
        Assert.Equal(["loud"], play.Errors);
        var file = File.ReadAllText(Path.Combine(play.Data, "log.txt"));
        Assert.Contains("loud", file);
        Assert.Contains("heard loud", file);
        Assert.Contains("worth knowing in ~", file);
        Assert.DoesNotContain("quiet", file);
    }

    [Fact]
    public void Lines_of_other_threads_are_told_on_the_main_one()
    {
        play.Start();
        var other = new Thread(() => Log.Error("from afar"));
        other.Start();
        // After Join the line has surely been logged, so the empty list means that it waits for a
        // step of the main thread.
        other.Join();
        Assert.Empty(play.Errors);
        play.Step();
        Assert.Equal(["from afar"], play.Errors);
    }

    [Fact]
    public void Clocks_go_by_steps_alone_and_sleep_counts_for_the_machine()
    {
        var host = play.Start();
        var uptime = Machine.Uptime;
        var now = Machine.UtcNow;
        host.Play(0.5f);
        host.Sleep(60);
        // 500 ms were played and 60,000 slept. Sleep moves Uptime and UtcNow, but not
        // Clock.RealTime, which stays at 0.5.
        Assert.Equal(uptime + 60_500, Machine.Uptime, 1.0);
        Assert.Equal(60.5, (Machine.UtcNow - now).TotalSeconds, 2);
        Assert.Equal(0.5, Clock.RealTime, 3);
    }

    /// <summary>
    /// A path has no extension and must match in case, even where the file system ignores it. A
    /// folder, an empty path, a leading slash or ".." finds nothing.
    /// </summary>
    [Theory]
    [InlineData("Texts/a", "json")]
    [InlineData("Texts/A", null)]
    [InlineData("texts/a", null)]
    [InlineData("Texts/b", "text")]
    [InlineData("Texts/../Texts/a", null)]
    [InlineData("/Texts/a", null)]
    [InlineData("Texts", null)]
    [InlineData("", null)]
    public void Texts_are_found_by_their_exact_path(string path, string? text)
    {
        play.With("Texts/a.json", "json").With("Texts/b.txt", "text").Start();
        Assert.Equal(text, Assets.Load<TextAsset>(path)?.Text);
        // The wrong type gives null, no exception.
        Assert.Null(Assets.Load<Clip>(path));
    }

    [Fact]
    public void A_text_written_during_the_run_is_there_at_once()
    {
        play.With("Levels/one.json", "1").Start();
        Assert.Equal("1", Assets.Load<TextAsset>("Levels/one")!.Text);
        Assert.Null(Assets.Load<TextAsset>("Levels/two"));
        // Neither the text loaded before nor the earlier miss of "two" may be remembered.
        play.With("Levels/one.json", "one");
        // The true puts a byte order mark before the text, which must not appear in what is
        // loaded.
        File.WriteAllText(Path.Combine(play.Content, "Resources/Levels/two.txt"), "zwei", new UTF8Encoding(true));
        Assert.Equal(("one", "zwei"), (Assets.Load<TextAsset>("Levels/one")!.Text, Assets.Load<TextAsset>("Levels/two")!.Text));
        Assert.Equal(["one", "two"], Assets.List("Levels"));
    }

    [Fact]
    public void A_background_load_is_done_in_a_later_frame()
    {
        play.With("T.xml", "<Object><Board title='x'/></Object>").Start();
        var load = Assets.LoadAsync<Template>("T");
        var missing = Assets.LoadAsync<Template>("U");
        Assert.False(load.Done);
        play.Step();
        Assert.True(load.Done && missing.Done);
        Assert.Same(Assets.Load<Template>("T"), load.Asset);
        Assert.Null(missing.Asset);
        // The load is asked for first, then Stepped lets it finish, and only then is Asset read;
        // && keeps this order.
        Assert.Equal("x", Assets.LoadAsync<Board>("T") is { } board && Stepped() ? board.Asset!.Title : "");

        bool Stepped()
        {
            play.Step();
            return true;
        }
    }

    [Fact]
    public void Pictures_have_the_settings_of_their_folder()
    {
        play.With("UI/sprites.json", """{ "*": { "density": 50 }, "panel": { "border": [1, 2, 3, 4], "pivot": [0, 1] } }""")
            .With("Broken/sprites.json", "{\n\"*\": { \"density\": }}").Start();
        var pictures = play.Host.Assets.Pictures;
        // Density 50 comes from "*", since "panel" names only border and pivot.
        Assert.Equal(new PictureSettings(50, new Vector2(0, 1), new Vector4(1, 2, 3, 4)), pictures.Of("UI/panel"));
        Assert.Equal(new PictureSettings(50, new Vector2(0.5f, 0.5f), default), pictures.Of("UI/other"));
        Assert.Equal(100, pictures.Of("Icon/Common/coin").Density);
        Assert.Equal(1, pictures.Of("Broken/x").Density);
        // The missing value is on the second line, hence the 2. The unreadable file leaves its
        // pictures at density 1.
        Assert.StartsWith("Broken/sprites.json:2: ", Assert.Single(play.Errors));
    }
}

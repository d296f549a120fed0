/*
 * Checks how the player's file is written, read back and rescued when it is damaged. Most tests
 * let MakeSave leave a file with 2000 coins and a backup with 1500, damage one or both with Break,
 * and start another PlayerRun on the same folder; the number of coins then tells which copy was
 * read. A change followed by Host.Step makes the game write, while SaveToLocal writes at once.
 * Files that can't be read are expected beside the save as .broken1, .broken2 and so on.
 */
using System.Text;
using System.Text.Json.Nodes;
using ZXOREncryption;

namespace Orvane.Game.Tests;

/// <summary>The player's file: nothing that happens to it may cost the player more than the last change.</summary>
public class SaveFileTests
{
    /// <summary>A player's file with 2000 coins, whose backup has 1500.</summary>
    private static string MakeSave(TempFolder folder)
    {
        using var run = new PlayerRun(folder.Path);
        run.User.SetCoins(1500);
        // The first save writes 1500 and the second turns that file into the backup. One more save
        // here would push the 1500 out of it.
        run.Logic.SaveToLocal();
        run.User.SetCoins(2000);
        run.Logic.SaveToLocal();
        return run.SaveFile;
    }

    /// <summary>
    /// The second value is what the log must say about the file; without one the log isn't looked
    /// at. Both changed values are reported as a file that has changed, not as a number that can't
    /// be read.
    /// </summary>
    [Theory]
    [InlineData("cut")]
    [InlineData("empty")]
    [InlineData("noise")]
    [InlineData("one bad value", "has changed since it was written")]
    [InlineData("one bad number", "has changed since it was written")]
    [InlineData("without its end", "user data is uncompleted")]
    [InlineData("no object", "user data is uncompleted")]
    [InlineData("missing")]
    public void A_broken_file_is_kept_aside_and_its_backup_read(string fault, string told = "")
    {
        using var folder = new TempFolder();
        var file = MakeSave(folder);
        // The damaged bytes are kept to show at the end that the file set aside is the same to the
        // last byte.
        var broken = Break(file, fault);

        using (var run = new PlayerRun(folder.Path))
        {
            // 1500 is the backup's amount; 2000 would mean that the damaged file was used.
            Assert.Equal(1500, run.User.GetCoins());
            if (told != "")
                Assert.Matches($@"{told} \(.*{Path.GetFileName(file)}\)", File.ReadAllText(Path.Combine(folder.Path, "log.txt")));
            // Makes the game write a new file over the damaged place. The next run must find 1500
            // + 1 in it.
            run.User.ModifyCoins(1);
            run.Game.Host.Step();
        }
        using (var run = new PlayerRun(folder.Path))
            Assert.Equal(1501, run.User.GetCoins());
        // A file that is gone leaves nothing to set aside.
        if (fault != "missing")
            Assert.Equal(broken, File.ReadAllBytes(file + ".broken1"));
    }

    [Fact]
    public void Without_a_backup_the_player_starts_anew_and_the_file_stays()
    {
        using var folder = new TempFolder();
        var file = MakeSave(folder);
        File.Delete(file + ".bak");
        var first = Break(file, "noise");
        using (var run = new PlayerRun(folder.Path))
        {
            // The init_coin of the small tables, so this is a new player.
            Assert.Equal(1000, run.User.GetCoins());
            // Reading alone doesn't move the damaged file. It is set aside when the new player's
            // first change is written.
            Assert.Equal(first, File.ReadAllBytes(file));
            run.User.ModifyCoins(1);
            run.Game.Host.Step();
        }
        var second = Break(file, "cut");
        // The save of the run before may have left a backup, which would be read instead.
        // File.Delete doesn't mind if there is none.
        File.Delete(file + ".bak");
        using (var run = new PlayerRun(folder.Path))
        {
            run.User.ModifyCoins(2);
            run.Game.Host.Step();
        }
        // The second damaged file gets the next number and leaves the first one alone.
        Assert.Equal(first, File.ReadAllBytes(file + ".broken1"));
        Assert.Equal(second, File.ReadAllBytes(file + ".broken2"));
        // 1000 + 2: the coin of the first new player went with the file that was cut.
        using (var run = new PlayerRun(folder.Path))
            Assert.Equal(1002, run.User.GetCoins());
    }

    [Fact]
    public void When_the_backup_is_broken_too_both_stay()
    {
        using var folder = new TempFolder();
        var file = MakeSave(folder);
        // The order matters for the numbers below: the save becomes .broken1, its backup .broken2.
        byte[][] broken = [Break(file, "cut"), Break(file + ".bak", "one bad value")];
        using (var run = new PlayerRun(folder.Path))
        {
            // Two saves are enough to replace both the file and its backup, so after three neither
            // damaged copy could be left in its old place.
            for (var i = 0; i < 3; i++)
            {
                run.User.ModifyCoins(1);
                run.Logic.SaveToLocal();
            }
        }
        Assert.Equal(broken, [File.ReadAllBytes(file + ".broken1"), File.ReadAllBytes(file + ".broken2")]);
    }

    [Fact]
    public void A_file_that_breaks_during_the_run_costs_nothing()
    {
        using var run = new PlayerRun();
        run.User.SetUserId("someone");
        run.User.SetCoins(70);
        run.Game.Host.Step();
        // Without the backup there is nothing readable on the disk, so the load below has to leave
        // the record in memory as it is.
        File.Delete(run.SaveFile + ".bak");
        Break(run.SaveFile, "noise");
        run.Send(LoadLocalUserData.Create());
        Assert.Equal((70, "someone"), (run.User.GetCoins(), run.User.GetUserId()));
        // A load that fails must still end the loading state.
        Assert.False(run.User.IsInLoading());
    }

    [Fact]
    public void A_first_start_is_no_error()
    {
        using var run = new PlayerRun();
        Assert.Empty(run.Game.Errors);
        run.Game.Host.Step();
        // A frame without a change writes nothing, even for a new player.
        Assert.False(File.Exists(run.SaveFile));
        run.User.ModifyCoins(5);
        run.Game.Host.Step();
        Assert.True(File.Exists(run.SaveFile));
    }

    [Fact]
    public void A_single_changed_bit_never_gives_the_player_other_goods()
    {
        using var folder = new TempFolder();
        var path = MakeSave(folder);
        using var run = new PlayerRun(folder.Path);
        // The undamaged record with 2000 coins, against which a damaged file that is still
        // accepted gets compared.
        var whole = run.User.ToJson().ToJsonString();
        var bytes = File.ReadAllBytes(path);
        var (found, flipped) = (0, 0);
        // Every bit would take a minute. A step without a common divisor with 8 meets all places of a byte.
        for (var bit = 0; bit < bytes.Length * 8; bit += 61)
        {
            // Bit 61 is bit 5 of byte 7, bit 122 is bit 2 of byte 15. The remainder is taken
            // before the shift, so the mask stays within one byte. The same line after the write
            // turns the bit back, so a file has one wrong bit at a time.
            bytes[bit / 8] ^= (byte)(1 << bit % 8);
            File.WriteAllBytes(path, bytes);
            bytes[bit / 8] ^= (byte)(1 << bit % 8);
            flipped++;
            var record = new ZUserData();
            // The callback tries a save on a throwaway record, so this record gets nothing but
            // what Read settles on.
            record.FromJson(new ZSaveFile(path).Read(save => new ZUserData().FromJson(save)));
            // 1500 means that the damage was noticed and the backup taken. Otherwise the record
            // must be the whole one; cutting off its opening brace allows for an unknown member in
            // front.
            if (record.GetCoins() == 1500)
                found++;
            else
                Assert.EndsWith(whole[1..], record.ToJson().ToJsonString()); // only the seal's own name may differ
        }
        // Rounded down: of 105 flipped bits at least 94 must be noticed.
        Assert.InRange(found, flipped * 9 / 10, flipped);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_older_version_may_have_written_the_save(bool afterThisOne)
    {
        using var folder = new TempFolder();
        var file = MakeSave(folder);
        var save = (JsonObject)JsonNode.Parse(Plain(file))!;
        // Taken out before it is put back in front, since a JsonNode can have just one parent.
        var seal = save["_seal"]!;
        save.Remove("_seal");
        // It knows no seal, and keeps what it doesn't know in front.
        if (afterThisOne)
            save.Insert(0, "_seal", seal);
        // The changed coins no longer fit the old seal. The file must be accepted all the same,
        // both without a seal and with the outdated one in front.
        save["_coins"] = "3000";
        File.WriteAllText(file, EncryptorDecryptor.EncryptDecrypt(save.ToJsonString()));
        using var run = new PlayerRun(folder.Path);
        Assert.Equal(3000, run.User.GetCoins());
        Assert.Empty(run.Game.Errors);
    }

    [Fact]
    public void The_first_builds_plain_file_is_read()
    {
        using var folder = new TempFolder();
        var file = MakeSave(folder);
        File.WriteAllText(file, Plain(file));
        using var run = new PlayerRun(folder.Path);
        // 2000 shows that the plain file itself was read, as the backup would give 1500.
        Assert.Equal(2000, run.User.GetCoins());
    }

    [Fact]
    public void Many_changes_in_a_frame_are_one_write_once_the_game_has_started()
    {
        using var run = new PlayerRun(started: false);
        run.User.ModifyCoins(1);
        run.Game.Host.Step();
        Assert.False(File.Exists(run.SaveFile));
        // The change made before the start isn't lost: it is written in the first frame after this
        // event.
        run.Send(GameStart.Create());
        run.Game.Host.Step();
        Assert.True(File.Exists(run.SaveFile));

        // The version goes up by one with each change, not with each write: ten changes add 10
        // although the file is written once.
        var version = run.User.versionMap.GetVersion(run.User.GetClientId());
        var writes = 0;
        void Count(string text, string stack, LogKind kind) => writes += text == "save user data!" ? 1 : 0;
        Log.Written += Count;
        for (var i = 0; i < 10; i++)
            run.User.ModifyCoins(1);
        run.Game.Host.Step();
        // A second frame without changes must not write again.
        run.Game.Host.Step();
        // Log.Written is static and would go on calling Count after this test.
        Log.Written -= Count;
        Assert.Equal(1, writes);
        Assert.Equal(version + 10, run.User.versionMap.GetVersion(run.User.GetClientId()));
    }

    [Fact]
    public void Leaving_saves_the_last_change()
    {
        using var folder = new TempFolder();
        // Declared out here because the file is read again after the run has ended.
        string file;
        using (var run = new PlayerRun(folder.Path))
        {
            file = run.SaveFile;
            run.Game.Host.Step();
            run.User.SetCoins(123);
            // The pause must write by itself, as no frame is played after the change. Further
            // down, the end of the run has to do the same for 456.
            run.Game.Host.Pause(true);
            Assert.Contains("\"123\"", Plain(file));
            run.Game.Host.Pause(false);
            run.User.SetCoins(456);
        }
        Assert.Contains("\"456\"", Plain(file));
    }

    [Fact]
    public void A_full_disk_loses_nothing_and_is_tried_again_less_and_less_often()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "needs a limit on the size of files");
        using var run = new PlayerRun();
        run.User.SetCoins(100);
        run.Game.Host.Step();
        var before = File.ReadAllBytes(run.SaveFile);

        run.User.SetCoins(200);
        // The limit holds until this is disposed, so each attempt within these 60 seconds fails.
        using (new FullDisk())
            run.Game.Wait(60);
        Assert.Equal(before, File.ReadAllBytes(run.SaveFile));
        // After 0, 1, 3, 7, 15 and 31 seconds.
        Assert.Equal(6, run.Game.Errors.Count(error => error.StartsWith("Save local userdata error")));

        // The waits double, 1, 2, 4, 8 and 16 seconds, so the next attempt is due about 63 seconds
        // after the first. Five more seconds reach it.
        run.Game.Host.Play(5);
        Assert.Contains("\"200\"", Plain(run.SaveFile));
    }

    [Fact]
    public void A_save_is_brought_up_to_this_version()
    {
        using var run = new PlayerRun();
        var save = (JsonObject)run.User.ToJson().DeepClone();
        (save["_finishedLevel"], save["_level"], save["_dataCreateVersion"]) = ("12", "40", "30");
        run.User.Load(save);
        // The level is the finished one plus one, 12 + 1, whatever _level says.
        Assert.Equal((13, 2, 0), (run.User.GetLevel(), run.User.dataCreateVersion, run.User.abTestGroup));
        save["_finishedLevel"] = "90";
        run.User.Load(save);
        // 90 finished levels are more than the level table has, so the player stays at its last
        // one.
        Assert.Equal(60, run.User.GetLevel());
        save.Remove("_dataCreateVersion");
        save.Remove("_dataNowVersion");
        run.User.Load(save);
        Assert.Equal((0, ZGameConfig.NativeVersion), (run.User.dataCreateVersion, run.User.dataNowVersion));
    }

    /// <summary>
    /// The same call encrypts and decrypts, which is why Break uses it in both directions.
    /// </summary>
    private static string Plain(string file) => EncryptorDecryptor.EncryptDecrypt(File.ReadAllText(file));

    /// <summary>
    /// Damages the file in the named way and returns its new bytes, or none if it is gone. A
    /// misspelt fault changes nothing and fails at the check below.
    /// </summary>
    private static byte[] Break(string file, string fault)
    {
        var text = File.ReadAllText(file);
        switch (fault)
        {
            case "cut":
                File.WriteAllText(file, text[..(text.Length / 2)]);
                break;
            case "empty":
                File.WriteAllBytes(file, []);
                break;
            case "noise":
                var noise = new byte[text.Length];
                // A fixed seed gives the same noise in each run of the tests.
                new Random(3).NextBytes(noise);
                File.WriteAllBytes(file, noise);
                break;
            case "one bad value":
                // The letter O in place of the zero leaves valid JSON with a value that is no
                // number. 50 is the init_gem of the small tables.
                File.WriteAllText(file, EncryptorDecryptor.EncryptDecrypt(Plain(file).Replace("\"_gems\": \"50\"", "\"_gems\": \"5O\"")));
                break;
            case "one bad number":
                // Energy is written as a number and not as text, and 30 is PlayerRun.MaxEnergy.
                File.WriteAllText(file, EncryptorDecryptor.EncryptDecrypt(Plain(file).Replace("\"curValue\": 30", "\"curValue\": \"3o\"")));
                break;
            case "without its end":
                File.WriteAllText(file, EncryptorDecryptor.EncryptDecrypt(Plain(file).Replace("_completeEnd", "_complete")));
                break;
            case "no object":
                File.WriteAllText(file, EncryptorDecryptor.EncryptDecrypt("[1]"));
                break;
            case "missing":
                File.Delete(file);
                return [];
        }
        var broken = File.ReadAllBytes(file);
        // Replace does nothing when the text isn't found, for instance after a change of the
        // tables or the layout. Without this check such a case would test an undamaged file.
        Assert.NotEqual(text, Encoding.UTF8.GetString(broken));
        return broken;
    }
}

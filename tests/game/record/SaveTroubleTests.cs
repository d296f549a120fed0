/*
 * Plays the whole game, with its scenes and dialogs, on a data folder where the save is held by
 * another program, damaged or can't be written. PlayBefore leaves the files of a player at level
 * 12; a test then spoils something and starts a GameRun or a Person to see what is shown. Make
 * brings about a failure of writing that lasts until it is disposed, so that the recovery can be
 * watched in the same game.
 */
namespace Orvane.Game.Tests;

/// <summary>What a player sees of saves that can't be read or written: never a new game, or a lost evening, without a word.</summary>
public sealed class SaveTroubleTests : IDisposable
{
    /// <summary>
    /// Path of the node below Common_Prompt_Layer that is visible while a change could not be
    /// saved.
    /// </summary>
    private const string Unsaved = "unsaved/line";

    /// <summary>
    /// xUnit makes a new object of this class for each test case, so no two cases share a folder.
    /// </summary>
    private readonly TempFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    /// <summary>
    /// Null also when some other dialog is on top.
    /// </summary>
    private static ZCommonMessageDialog? Message => ZUIManager.Instance.GetTop() as ZCommonMessageDialog;
    private static bool IsLineShown => Scene.Find("Common_Prompt_Layer")!.Node.Find(Unsaved)!.Object.ActiveInTree;

    /// <summary>Somebody at level 12 has played, and left.</summary>
    private string PlayBefore(string language = "en")
    {
        using var person = Person.At(12, _folder.Path, language: language);
        person.GoHome();
        // Gives the game something to write. The tests count on finding a backup beside the save,
        // with level 12 in it as well.
        ZGameRuntime.UserData.ModifyCoins(1);
        person.Wait(0.2f);
        return ZUserDataLogic.localFilePath + ZGameRuntime.UserData.GetClientId();
    }

    [Theory]
    [InlineData("", "en", "can't be opened")]
    [InlineData(".bak", "zh", "打不开")]
    public void A_save_that_another_program_holds_stops_the_start(string copy, string language, string words)
    {
        var save = PlayBefore(language);
        // The backup is asked only without the save itself.
        if (copy != "")
            File.Delete(save);
        var before = File.ReadAllBytes(save + copy);
        // FileShare.None refuses other openings until the stream is disposed. The game is declared
        // after it and so ends first, which means that the file is held for the whole of its life.
        using (new FileStream(save + copy, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        using (var game = new GameRun("Main", data: _folder.Path))
        {
            game.Until(() => Scene.Find("failure") is { ActiveInTree: true });
            // Plays on to show that the failure stays and the home screen doesn't come up behind
            // it.
            game.Host.Play(5);
            var told = Scene.Find("failure")!.Below<Label>().Single().Text;
            Assert.Contains(words, told);
            Assert.Contains(Path.GetFileName(save + copy), told);
            Assert.Null(Scene.Find("Main_Home_Dialog"));
        }
        Assert.Equal(before, File.ReadAllBytes(save + copy));
        // A file that is held isn't damaged, so it must not be set aside. Once it is free, the
        // next start reads it as usual.
        Assert.Empty(Directory.GetFiles(_folder.Path, "*.broken*"));
        using var later = new GameRun("Main", data: _folder.Path);
        later.Until(() => Scene.Find("Main_Home_Dialog") is not null);
        Assert.Equal(12, ZGameRuntime.UserData.GetLevel());
    }

    [Theory]
    [InlineData("en", "already open")]
    [InlineData("zh", "已经开着")]
    public void A_second_game_on_the_folder_is_refused_in_the_players_language(string language, string words)
    {
        // Holding the lock file stands in for a first game that is running.
        using var first = new FileStream(Path.Combine(_folder.Path, "lock"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        var cause = Assert.Throws<FolderInUseException>(() => new GameRun("Main", data: _folder.Path));
        var told = ZRefusal.Tell(cause, GameRun.Content, language);
        Assert.Contains(words, told);
        Assert.Contains(_folder.Path, told);
        // A cause other than the folder is told with the exception's own message.
        Assert.Contains("no window", ZRefusal.Tell(new InvalidOperationException("no window"), GameRun.Content, language));
    }

    [Fact]
    public void Who_has_lost_both_copies_is_told_where_they_are()
    {
        var save = PlayBefore();
        // Each copy contains its own path, so the files named in the message can be matched with
        // the copies they came from.
        foreach (var copy in new[] { save, save + ".bak" })
            File.WriteAllText(copy, "damaged " + copy);
        using (var game = new GameRun("Main", data: _folder.Path))
        {
            game.Until(() => Message is not null);
            game.Host.Play(3);
            // The first line is the explanation, the lines after it name the files, the save
            // before its backup.
            var files = Message!.messageLabel.Text.Split('\n')[1..];
            Assert.Equal(["damaged " + save, "damaged " + save + ".bak"], files.Select(file => File.ReadAllText(Path.Combine(_folder.Path, file))));
            game.Host.Tap("single");
            game.Until(() => Scene.Find("Game_Dialog") is not null);
            Assert.Equal(1, ZGameRuntime.UserData.GetLevel());
        }
        // The loss is told once: after the new game has been saved, the next start has nothing to
        // report.
        using var again = new GameRun("Main", data: _folder.Path);
        // Waits for either outcome, so that an unwanted message fails at the check below and not
        // by running out of time.
        again.Until(() => Scene.Find("Game_Dialog") is not null || Message is not null);
        Assert.Null(Message);
    }

    [Theory]
    [InlineData("full disk")]
    [InlineData("read-only folder")]
    public void Who_can_not_save_sees_it_and_is_asked_before_leaving(string fault)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "needs a limit on the size of files");
        using var person = Person.At(12, _folder.Path);
        person.GoHome();
        Assert.False(IsLineShown);
        using (Make(fault))
        {
            ZGameRuntime.UserData.ModifyCoins(5);
            person.Wait(0.2f);
            Assert.True(IsLineShown);

            // ClickClose tells whether the window may close. The first click brings up the
            // question.
            Assert.False(person.Game.Host.ClickClose());
            Assert.False(person.Game.Host.ClickClose()); // asks once
            // The right button stays in the game. Home must be on top after one click, which a
            // second question would prevent.
            person.Click("Common_Message_Dialog", "panel/two/right");
            person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");

            // Leaving by the game's own menu has to ask as well.
            ZUIManager.Instance.PushDialog("Main_Quit_Dialog");
            person.Click("Main_Quit_Dialog", "panel/leave");
            person.Click("Common_Message_Dialog", "panel/two/right");
            person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
            Assert.True(IsLineShown);
        }
        // It tries again by itself.
        person.WaitUntil(() => !IsLineShown, 40);
        // With the change saved there is nothing left to ask.
        Assert.True(person.Game.Host.ClickClose());
    }

    [Fact]
    public void Who_leaves_all_the_same_may()
    {
        using var person = Person.At(12, _folder.Path);
        person.GoHome();
        using (Make("read-only folder"))
        {
            ZGameRuntime.UserData.ModifyCoins(5);
            // No frame is played after the change, so closing has to find out by itself that it
            // isn't saved.
            Assert.False(person.Game.Host.ClickClose());
            // The left button leaves in spite of the unsaved change.
            person.Click("Common_Message_Dialog", "panel/two/left");
            person.Game.Host.MayClose = null;
            Assert.True(person.Game.Host.ClickClose());
        }
    }

    /// <summary>
    /// Needs a loaded player, because ReadOnlyFolder takes the client id from the current record.
    /// </summary>
    private static IDisposable Make(string fault) => fault == "full disk" ? new FullDisk() : new ReadOnlyFolder();

    /// <summary>Nothing can be written beside the save. Tests may run as somebody whom no rights stop: a folder is in the way.</summary>
    private sealed class ReadOnlyFolder : IDisposable
    {
        /// <summary>
        /// A folder of this name keeps the game from creating a file there. The path is fixed when
        /// the object is made, so Dispose removes the same folder.
        /// </summary>
        private readonly string _inTheWay = ZUserDataLogic.localFilePath + ZGameRuntime.UserData.GetClientId() + ".new";

        public ReadOnlyFolder() => Directory.CreateDirectory(_inTheWay);

        /// <summary>
        /// Removes the folder only if it is empty, and after that writing works again.
        /// </summary>
        public void Dispose() => Directory.Delete(_inTheWay);
    }
}

/*
 * Moves levels between the editor and the disk, and guards against losing work. FileBar starts
 * each action; those that replace the level pass through AskUnlessSaved first, then end in
 * StartNew or LoadFile. Saving builds a record with TrySave, picks a path if needed and ends in
 * Write. _savedText tells whether the level has been changed here, _fileText whether its file has
 * been changed by somebody else, so both must follow each load and save.
 */
namespace ZMatch3Editor;

// The bar above all: playing, and level files.
public sealed partial class ZEditorEraseDialog
{
    private const string LevelPaths = "LEVEL_PATHS";

    // None for a new level. Both are set together.
    private string? _fileName, _filePath;

    // As the file was when it was last read or written, and the record that it held.
    private string _fileText = "", _savedText = "";

    /// <summary>Where the levels of this game lie.</summary>
    private static string GameLevels => Path.Combine(Files.Content, "Resources", "Levels");

    /// <summary>Where the last level was chosen.</summary>
    private static string LevelFolder
    {
        // Without a stored choice, the levels of this game are the folder.
        get => KeyValueStore.GetString(LevelPaths, GameLevels);
        set
        {
            // Another copy of the project has its own, and shares these settings.
            if (Path.GetFullPath(value) == Path.GetFullPath(GameLevels))
                KeyValueStore.Delete(LevelPaths);
            else
                KeyValueStore.Set(LevelPaths, value);
        }
    }

    private void FileBar()
    {
        using var _ = _gui.Row(boxed: true);
        _gui.Label(_fileName ?? "#new file", 150);
        if (_gui.Button("Play", 100))
            TryPlay();
        if (_gui.Button("New"))
            AskUnlessSaved("Start a new level? What is not saved will be lost.", StartNew);
        if (_gui.Button("Load"))
            AskUnlessSaved("Load another level? What is not saved will be lost.", () => ShowFileBrowser(true, path => LoadFile(path)));
        if (_gui.Button("Save"))
            SaveLevel();
        if (_gui.Button("Save as"))
            SaveAs();
        if (_gui.Button("Share"))
            Share();
        _gui.Flex();
        // CheckAllLevel sets _checking back to null when it is through, which brings the button
        // back; until then the label shows the level being checked.
        if (_checking is null && _gui.Button("Check all levels"))
            _checking = StartRoutine(CheckAllLevel());
        else if (_checking is not null)
            _gui.Label("Checking " + _checkingName);
        if (_gui.Button("Random old level"))
            AskUnlessSaved("Load an old level? What is not saved will be lost.", PickOldLevel);
    }

    private void StartNew()
    {
        (_fileName, _filePath, _fileText) = (null, null, "");
        Clear();
        mapController.InitMap();
        mapController.FillDefaultMap();
        // Comes after the board is filled, so that the fresh default board counts as saved and no
        // question is asked before anything is painted.
        NoteSaved();
        BoardChanged();
    }

    /// <param name="isNew">It is only a beginning: saving asks for a place.</param>
    private void LoadFile(string path, bool isNew = false)
    {
        // The file is read before anything is touched: if that fails, the open level stays as it
        // is and only the fault is shown.
        if (EditorLevelFile.Read(path, out var fault) is not { } record)
        {
            ShowTip(fault, null);
            return;
        }
        Load(record);
        if (isNew)
            (_fileName, _filePath, _fileText) = (null, null, "");
        else
            SetFile(path);
        NoteSaved();
        BoardChanged();
    }

    private void PickOldLevel()
    {
        var folder = Path.Combine(Files.ReadOnly, "OldLevels");
        var files = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json") : [];
        // A missing folder gives an empty array, so it ends in the same message as an empty one.
        // Otherwise only the file name is sent, without its folder, which is the form that
        // LoadOldLevel takes.
        if (files.Length == 0)
            ShowTip("There are no old levels", null);
        else
            GetEventComp().Send(EditorLoadLevel.Create(Path.GetFileName(files[SharedRandom.Range(0, files.Length)])));
    }

    /// <summary>
    /// Loaded without name or path, so that Save asks for a place instead of writing into the
    /// read-only folder.
    /// </summary>
    private void LoadOldLevel(string fileName) => LoadFile(Path.Combine(Files.ReadOnly, "OldLevels", fileName), isNew: true);

    /// <summary>Faults don't keep anybody from saving, but they are named.</summary>
    private void SaveLevel()
    {
        if (!TrySave(out var record))
            return;
        // A level without a file gets one only after Write has succeeded. A cancelled picker or a
        // failed write leaves it new.
        if (_fileName is null || _filePath is null)
        {
            ShowFileBrowser(false, path =>
            {
                if (Write(record, path))
                    SetFile(path);
            });
            return;
        }
        var file = Path.Combine(_filePath, _fileName);
        // The text on disk is compared with the text last read or written. A file that has been
        // deleted is written again without a question, while one that can't be read now gives an
        // empty text and so normally leads to the question.
        if (File.Exists(file) && ReadText(file) != _fileText)
        {
            ShowTip($"{_fileName} has changed on disk since it was loaded. Write over it?", overwrite =>
            {
                if (overwrite)
                    Write(record, file);
            });
            return;
        }
        Write(record, file);
    }

    /// <summary>Saves a copy; the level goes on under its former name.</summary>
    private void SaveAs()
    {
        if (TrySave(out var record))
            ShowFileBrowser(false, path => Write(record, path));
    }

    private bool Write(ZEraseMapData record, string path)
    {
        // One text serves the file and both remembered texts, so they can't differ by being built
        // twice.
        var text = record.ToJson();
        try
        {
            // GetBytes adds no byte order mark, and ReadAllText gives the same text back, on which
            // the comparison in SaveLevel relies.
            Files.Replace(path, System.Text.Encoding.UTF8.GetBytes(text));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            ShowTip($"{Path.GetFileName(path)} is not saved: {e.Message}", null);
            // The remembered texts are left alone, so the level still counts as unsaved.
            return false;
        }
        Log.Info("saved: " + path);
        // A copy saved under another path must not mark the open level as saved. While the level
        // has no file, any path counts, so its first save marks it even through SaveAs.
        if (_filePath is null || path == Path.Combine(_filePath, _fileName!))
            (_fileText, _savedText) = (text, text);
        // Looked for only once the file is written: faults lead to a message and frames on the
        // board, but the result stays true.
        var warnings = FindFaults(record);
        // A twin that is missing or can't be read is passed over without a warning.
        if (TwinOf(path) is { } twin && EditorLevelFile.Read(twin, out _) is { } other && !ZLevelCheck.HaveSameTargets(record, other))
            warnings.Add($"{Path.GetFileName(path)} and {Path.GetFileName(twin)} must ask for the same");
        if (warnings.Count > 0)
            ShowTip($"{Path.GetFileName(path)} is saved, but it can't be played yet:\n{Lines(warnings)}", null);
        return true;
    }

    /// <summary>A level where a booster is introduced has two files, for players with and without it.</summary>
    private static string? TwinOf(string path)
    {
        const string mark = "_booster";
        var name = Path.GetFileNameWithoutExtension(path);
        // Works both ways: "12_booster" leads to "12", and "12" to "12_booster".
        name = name.EndsWith(mark, StringComparison.Ordinal) ? name[..^mark.Length] : name + mark;
        var twin = Path.Combine(Path.GetDirectoryName(path)!, name + ".json");
        return File.Exists(twin) ? twin : null;
    }

    private void SetFile(string path)
    {
        (_fileName, _filePath, _fileText) = (Path.GetFileName(path), Path.GetDirectoryName(path)!, ReadText(path));
        // The next picker opens where this file lies.
        LevelFolder = _filePath;
    }

    /// <summary>
    /// A file that can't be read counts as empty, so callers need no handling of their own.
    /// </summary>
    private static string ReadText(string path)
    {
        try
        {
            return File.ReadAllText(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }

    /// <summary>Shows the file in its folder, from where it can be sent to others.</summary>
    private void Share()
    {
        if (_filePath is null)
            ShowTip("Save the level first", null);
        else
            Files.Open(_filePath);
    }

    private void ShowFileBrowser(bool isLoad, Action<string> callback)
    {
        showGui = false;
        if (isLoad)
            FilePicker.Open("Load", LevelFolder, "json", Done);
        else
            FilePicker.Save("Save", LevelFolder, _fileName ?? "level.json", Done);

        // Runs after a cancel as well, with no path, so that the panel comes back in either case.
        // It is shown before the callback, which may open a message.
        void Done(string? path)
        {
            showGui = true;
            if (!string.IsNullOrEmpty(path))
                callback(path);
        }
    }

    /// <summary>
    /// Shorter paths come first, which puts numbered files in the order of their numbers: 9, 10,
    /// 100 rather than 10, 100, 9. A missing folder gives an empty list.
    /// </summary>
    private static List<string> LevelFilesIn(string folder) =>
        Directory.Exists(folder) ? [.. Directory.GetFiles(folder, "*.json").OrderBy(f => f.Length).ThenBy(f => f, StringComparer.Ordinal)] : [];

    /// <summary>
    /// Takes the record as Save builds it and not the text of the file, so a file that is merely
    /// laid out differently doesn't count as changed.
    /// </summary>
    private void NoteSaved() => _savedText = Save().ToJson();

    private bool HasUnsaved()
    {
        try
        {
            return Save().ToJson() != _savedText;
        }
        catch (FormatException)
        {
            // Text that can't be understood was typed by somebody, so it is treated as unsaved
            // work and the question is asked.
            return true;
        }
    }

    /// <summary>
    /// The next step may run at once or only after the answer, so a caller can't rely on it being
    /// done when this returns.
    /// </summary>
    private void AskUnlessSaved(string question, Action next)
    {
        if (!HasUnsaved())
        {
            next();
            return;
        }
        ShowTip(question, yes =>
        {
            if (yes)
                next();
        });
    }

    /// <summary>
    /// False holds the closing back while the question is open; a yes then quits through the host.
    /// </summary>
    private bool MayClose()
    {
        if (!HasUnsaved())
            return true;
        _leaves = true;
        FilePicker.Cancel();
        ShowTip("Close the editor? What is not saved will be lost.", yes =>
        {
            if (yes)
                Host.Current.Quit();
        });
        return false;
    }
}

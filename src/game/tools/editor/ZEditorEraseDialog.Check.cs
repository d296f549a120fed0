using System.Diagnostics.CodeAnalysis;

namespace ZMatch3Editor;

// What is wrong with the level: told in words, and framed on the board until it changes.
public sealed partial class ZEditorEraseDialog
{
    private const int MostLines = 14;
    private const float FrameWidth = 4;
    private static readonly Color framed = new(1, 0.1f, 0.1f);

    private readonly HashSet<ZCoordinate> _faultyCells = [];
    private readonly Dictionary<ZLvTarget, string> _counts = [];

    private Routine? _checking;
    private string _checkingName = "";

    /// <summary>False, with a message, when something typed can't be understood.</summary>
    private bool TrySave([NotNullWhen(true)] out ZEraseMapData? record)
    {
        try
        {
            record = Save();
            return true;
        }
        catch (FormatException e)
        {
            record = null;
            ShowTip(e.Message, null);
            return false;
        }
    }

    /// <summary>The level can't be played as it is; the reasons are shown.</summary>
    private bool HasFaults(ZEraseMapData record)
    {
        var faults = FindFaults(record);
        if (faults.Count > 0)
            ShowTip(Lines(faults), null);
        return faults.Count > 0;
    }

    private List<string> FindFaults(ZEraseMapData record)
    {
        var faults = ZLevelCheck.Find(record);
        _faultyCells.Clear();
        _faultyCells.UnionWith(faults.SelectMany(fault => fault.cells));
        return faults.ConvertAll(fault => WithCaption(fault.text));
    }

    // Faults name a target as level files do, the panel by its caption.
    private string WithCaption(string fault)
    {
        var (id, caption) = Targets.Select(item => (item.id, item.name)).Append((id: ZLvTarget.COLLECTION, name: "Collectables"))
            .FirstOrDefault(target => fault.StartsWith($"target {target.id} ", StringComparison.Ordinal));
        return caption is null ? fault : $"target {caption}{fault[$"target {id}".Length..]}";
    }

    private static string Lines(List<string> lines) => lines.Count <= MostLines
        ? string.Join('\n', lines) : string.Join('\n', lines.Take(MostLines)) + $"\n… and {lines.Count - MostLines} more";

    /// <summary>The designer has painted.</summary>
    private void BoardChanged()
    {
        ForgetFaults();
        _counts.Clear();
    }

    private void ForgetFaults() => _faultyCells.Clear();

    /// <summary>How much of a target lies on the board.</summary>
    private string CountOf(ZLvTarget target)
    {
        if (!_counts.TryGetValue(target, out var count))
            _counts[target] = count = mapController.CountTargetInMap(target).ToString();
        return count;
    }

    private void ShowFaults()
    {
        var board = mapController.eraseMapBoard;
        foreach (var co in _faultyCells)
        {
            for (var i = 0; i < FrameWidth; i += 2)
            {
                var inset = 0.5f - (i + 1) / ZEraseDefine.CELL_SIZE;
                var low = board.Coordinate2WordPos(co.x - inset, co.y - inset);
                var high = board.Coordinate2WordPos(co.x + inset, co.y + inset);
                var host = Host.Current;
                host.Line(new(low.X, low.Y), new(high.X, low.Y), framed);
                host.Line(new(high.X, low.Y), new(high.X, high.Y), framed);
                host.Line(new(high.X, high.Y), new(low.X, high.Y), framed);
                host.Line(new(low.X, high.Y), new(low.X, low.Y), framed);
            }
        }
    }

    /// <summary>Checks a level file in each frame, while the designer goes on.</summary>
    private IEnumerator<Wait> CheckAllLevel()
    {
        // Whoever starts this keeps the routine first.
        yield return Wait.Frame;
        var faults = new List<string>();
        var files = LevelFilesIn(GameLevels);
        foreach (var file in files)
        {
            _checkingName = Path.GetFileNameWithoutExtension(file);
            Log.Info("checking " + _checkingName);
            if (EditorLevelFile.Read(file, out var fault) is { } record)
                faults.AddRange(ZLevelCheck.Find(record).Select(found => $"{_checkingName}: {found.text}"));
            else
                faults.Add(fault);
            yield return Wait.Frame;
        }
        _checking = null;
        ShowTip(faults.Count > 0 ? Lines(faults) : $"All {files.Count} levels are sound", null);
    }
}

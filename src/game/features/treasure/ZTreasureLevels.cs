namespace Orvane;

/// <summary>
/// Chooses the levels of the treasure trail: hard ones of the main road that differ from what the player plays there.
/// Who knows few of them gets others, so that every step has its level.
/// </summary>
public static class ZTreasureLevels
{
    /// <summary>By how much the choice has been widened.</summary>
    public enum Choice
    {
        Best,
        /// <summary>Levels that the player has won, too.</summary>
        Won,
        /// <summary>Only the first target must be one that the player can improve.</summary>
        OneTarget,
        Easy,
        /// <summary>Levels that this walk has had already.</summary>
        Again,
        /// <summary>Any targets, for a record that knows none.</summary>
        Any,
    }

    private const int FirstFarLevel = 70, Distance = 40, FirstWonLevel = 15, Enough = 3;
    private const float HardRate = 0.7f;
    private const string Coins = nameof(ZLvTarget.COIN);

    /// <summary>How hard a step is meant to be, from 1 to 3.</summary>
    public static int GetStepHard(int step) => step switch
    {
        1 or 2 or 4 or 7 or 11 => 1,
        3 or 5 or 8 or 9 or 12 or 13 => 2,
        _ => 3,
    };

    /// <summary>The level for a step, by lot from the third that is as hard as the step. 0 without any.</summary>
    /// <param name="taken">The levels that this walk has had.</param>
    public static int Draw(int step, int playerLevel, IReadOnlyCollection<int> taken, Predicate<string> isUnlocked)
    {
        List<ZTableLevel.Entry> found = [];
        for (var choice = Choice.Best; found.Count < Enough && choice <= Choice.Any; choice++)
            found = Find(ZTableManager.Instance.GetLevel().entries, choice, playerLevel, taken, isUnlocked);
        if (found.Count == 0)
            return 0;
        var third = found.Count / 3;
        var (from, below) = GetStepHard(step) switch
        {
            1 => (0, third),
            2 => (third, 2 * third),
            _ => (2 * third, found.Count),
        };
        // A lot of its own, which leaves all others as they are.
        var state = SharedRandom.State;
        SharedRandom.Seed((int)(Clock.Time % 1 * 10000));
        var drawn = found[SharedRandom.Range(from, below)];
        SharedRandom.State = state;
        return drawn.Id;
    }

    /// <summary>The levels that a choice offers, the easiest first.</summary>
    public static List<ZTableLevel.Entry> Find(
        IEnumerable<ZTableLevel.Entry> levels, Choice choice, int playerLevel, IReadOnlyCollection<int> taken, Predicate<string> isUnlocked)
    {
        return [.. levels.Where(Fits).OrderByDescending(row => (int)(row.PassRate * 100))];

        bool Fits(ZTableLevel.Entry row)
        {
            var isFar = row.Id >= FirstFarLevel && Math.Abs(row.Id - playerLevel) >= Distance && row.MinLevel < playerLevel;
            var isWon = choice >= Choice.Won && row.Id >= FirstWonLevel && row.Id < playerLevel;
            return (isFar || isWon)
                && (choice >= Choice.Easy || row.PassRate <= HardRate)
                && IsGoal(row.GetTargetByIndex(0)) && (choice >= Choice.OneTarget ? row.GetTargetByIndex(1) != Coins : IsGoal(row.GetTargetByIndex(1)))
                && (choice >= Choice.Again || !taken.Contains(row.Id));
        }

        // Colours are never unlocked: they can't be improved.
        bool IsGoal(string target) => target != Coins && (choice == Choice.Any || isUnlocked(target));
    }
}

namespace Orvane;

/// <summary>A page of the level list: six stones, and something to know the place by.</summary>
public sealed class ZLevelListPage : Component
{
    [Authored] public ZLevelItem[] levelItems { get; set; } = [];
    [Authored] public Image landmark { get; set; } = null!;

    /// <summary>In turn, a page each.</summary>
    [Authored] public Sprite[] landmarks { get; set; } = [];

    /// <param name="index">From 0.</param>
    /// <param name="introLevel">The level that the tutorial points at; below 1 for none.</param>
    public void SetItemData(int index, int perPageCount, Sprite star, Sprite greyStar, int introLevel, List<string> introSteps)
    {
        if (index < 0)
            return;
        for (var i = 0; i < perPageCount; i++)
        {
            var level = index * perPageCount + i + 1;
            levelItems[i].Init(level, star, greyStar, level == introLevel ? introSteps : []);
        }
        landmark.Sprite = landmarks[index % landmarks.Length];
    }
}

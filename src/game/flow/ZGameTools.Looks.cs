namespace Orvane;

// What the screens say of a level.
public static partial class ZGameTools
{
    /// <summary>How hard a level's screens make it look, from 1 to 5.</summary>
    public static int GetMainLevelHard(int level) => level switch
    {
        < 56 => 1,
        < 106 => 2,
        < 206 => 3,
        <= 400 => 4,
        _ => 5,
    };

    /// <summary>The play button of this level beckons. Levels 5 and 6 first teach something at home.</summary>
    public static bool NeedPlayHint(int level) => level switch
    {
        5 => ZIntroHelper.IsOver(IntroName.Intro_Improve_Unlock),
        6 => ZIntroHelper.IsOver(IntroName.Intro_Chest_Unlock),
        _ => level is >= 1 and <= 8,
    };
}

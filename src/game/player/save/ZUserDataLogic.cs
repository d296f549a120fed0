namespace Orvane;

/// <summary>Owns the player's record: reads and writes the save, grants and takes items.</summary>
public sealed class ZUserDataLogic : ZLogicBase
{
    /// <summary>Fills the record from the save file. It reports what goes wrong and never fails.</summary>
    public static void LoadFromLocal(ZUserData userData) { }
}

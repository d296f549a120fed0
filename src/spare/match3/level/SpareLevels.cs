namespace Orvane;

public static class SpareLevels
{
    extension(ZGameTools)
    {
        public static string GetLevelFileName(int levelId) => ZTableManager.Instance.GetLevelByID(levelId)?.LevelFile ?? "";
    }
}

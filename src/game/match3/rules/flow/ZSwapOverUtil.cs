namespace ZMatch3;

public static class ZSwapOverUtil
{
    public const string DEFAULT_ACTION = "Default";
    public static string GetActionName(string from, string to) => throw new NotImplementedException();
}

namespace Orvane.Engine;

public static class KeyValueStore
{
    public static bool Has(string key) => throw new NotImplementedException();
    public static void Delete(string key) => throw new NotImplementedException();
    public static void Clear() => throw new NotImplementedException();
    public static void Save() => throw new NotImplementedException();
    public static int GetInt(string key, int other = 0) => throw new NotImplementedException();
    public static void Set(string key, int value) => throw new NotImplementedException();
    public static float GetFloat(string key, float other = 0) => throw new NotImplementedException();
    public static void Set(string key, float value) => throw new NotImplementedException();
    public static string GetString(string key, string other = "") => throw new NotImplementedException();
    public static void Set(string key, string value) => throw new NotImplementedException();
}

namespace Orvane.Engine;

public static class Assets
{
    public static T? Load<T>(string path) where T : class => throw new NotImplementedException();
    public static LoadRequest<T> LoadAsync<T>(string path) where T : class => throw new NotImplementedException();
    public static IReadOnlyList<string> List(string folder) => throw new NotImplementedException();
    public static void Unload(object asset) => throw new NotImplementedException();
}

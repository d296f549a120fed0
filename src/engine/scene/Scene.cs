namespace Orvane.Engine;

public static class Scene
{
    public static SceneObject? Find(string name) => throw new NotImplementedException();
    public static void Load(string name) => throw new NotImplementedException();
    public static LoadRequest LoadAsync(string name) => throw new NotImplementedException();
    public static void Keep(SceneObject root) => throw new NotImplementedException();
}

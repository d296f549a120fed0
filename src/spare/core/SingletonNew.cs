/*
 * Holds one instance for each closed type T. Instance and GetInstance create it on demand, and
 * DestroyInstance lets it go, after which the next access makes a new one.
 */
namespace Orvane;

/// <summary>A plain object of which there is one, made by its first use.</summary>
public abstract class SingletonNew<T> where T : SingletonNew<T>, new()
{
    private static readonly PerRun<T?> s_instance = new(static () => null);

    public static T Instance => GetInstance();

    public static T GetInstance()
    {
        CreateInstance();
        return s_instance.Value!;
    }

    public static void CreateInstance()
    {
        if (HasInstance())
            return;
        // Stored before Init runs, so that Init may itself use Instance without creating a second
        // object.
        s_instance.Value = new T();
        s_instance.Value.Init();
    }

    public static void DestroyInstance()
    {
        s_instance.Value?.UnInit();
        s_instance.Value = null;
    }

    public static bool HasInstance() => s_instance.Value is not null;

    public virtual void Init() { }
    public virtual void UnInit() { }
}

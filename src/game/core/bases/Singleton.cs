namespace Orvane;

/// <summary>
/// A component of which the game has one. It is made by its first use and lives, whatever scenes come and go, to the
/// end of the run. Main thread only.
/// </summary>
public abstract class Singleton<T> : ZComponentBase where T : Singleton<T>, new()
{
    private sealed class State
    {
        public T? Instance;
        public bool IsDestroyed;
    }

    private static readonly PerRun<State> _state = new(static () => new State());

    protected Singleton()
    {
        var state = _state.Value;
        if (state.Instance.Exists())
            Log.Error($"Singleton {typeof(T).FullName} duplicated");
        state.Instance = (T)this;
        state.IsDestroyed = false;
    }

    /// <summary>
    /// None once it has been destroyed, until a scene brings another: so in hooks that run while the game shuts down,
    /// which ask with "?.".
    /// </summary>
    public static T Instance
    {
        get
        {
            var state = _state.Value;
            if (state.IsDestroyed)
                return null!;
            if (!state.Instance.Exists())
            {
                var holder = new SceneObject(typeof(T).FullName!);
                Scene.Keep(holder);
                state.Instance = holder.Add<T>();
            }
            return state.Instance;
        }
    }

    /// <summary>The present instance; none is made.</summary>
    protected static T? Placed => _state.Value.Instance.Exists() ? _state.Value.Instance : null;

    protected override void OnDestroy()
    {
        var state = _state.Value;
        if (state.Instance == this)
            state.IsDestroyed = true;
    }
}

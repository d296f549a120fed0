namespace Orvane;

/// <summary>The one way from other threads to the main thread, on which all of the game runs.</summary>
public sealed class ZMainThreadRunner : Singleton<ZMainThreadRunner>
{
    private static readonly List<Action> _pendingActionList = [];   // also the lock for itself and the flag
    private static readonly List<Action> _copyActionList = [];
    private static volatile Thread? _mainThread;
    private static volatile bool _isNoActionsPending = true;

    /// <summary>Makes the calling thread the main thread.</summary>
    public static void Init()
    {
        _mainThread = Thread.CurrentThread;
        _ = Instance;
    }

    /// <summary>Runs the action at once on the main thread; from any other it runs there in the next frame.</summary>
    public static void CallInMainThread(Action? action)
    {
        if (action is null)
            return;
        if (Thread.CurrentThread == _mainThread)
        {
            action();
            return;
        }
        lock (_pendingActionList)
        {
            _pendingActionList.Add(action);
            _isNoActionsPending = false;
        }
    }

    protected override void OnFrame()
    {
        if (_isNoActionsPending)
            return;
        lock (_pendingActionList)
        {
            _copyActionList.AddRange(_pendingActionList);
            _pendingActionList.Clear();
            _isNoActionsPending = true;
        }
        foreach (var action in _copyActionList)
        {
            try
            {
                action();
            }
            catch (Exception error)
            {
                // The actions behind it are somebody else's answers.
                Log.Error(error);
            }
        }
        _copyActionList.Clear();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _mainThread = null;
        lock (_pendingActionList)
            _pendingActionList.Clear();
    }
}

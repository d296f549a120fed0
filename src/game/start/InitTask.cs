namespace Orvane;

/// <summary>
/// One piece of start-up work, and the queue of them. Tasks run one after another, each until it calls
/// <see cref="Done"/>, at once or in a later frame; progress is measured in their weights.
/// </summary>
public sealed class InitTask
{
    public enum State
    {
        Start = 0,
        Doing = 1,
        Done = 2,
    }

    private sealed class Queue
    {
        public readonly Queue<InitTask> initTasks = new();
        public int totalCount;
        public int doneCount;
        public Action<float>? onProgress;
        public Action? onFinish;
        public Action<string>? onFail;
    }

    private static readonly PerRun<Queue> _queue = new(static () => new Queue());

    private readonly Action<InitTask> initFunc;
    private readonly string name;
    private readonly int weight;
    private State state = State.Start;

    private InitTask(Action<InitTask> initFunc, int weight, string name)
    {
        this.initFunc = initFunc;
        this.weight = weight;
        this.name = name;
    }

    /// <summary>Hears how much of the work is done, 0 to 1.</summary>
    public static event Action<float> onProgressEvent
    {
        add => _queue.Value.onProgress += value;
        remove => _queue.Value.onProgress -= value;
    }

    /// <summary>Comes once, when all tasks are done.</summary>
    public static event Action onFinishEvent
    {
        add => _queue.Value.onFinish += value;
        remove => _queue.Value.onFinish -= value;
    }

    /// <summary>Comes when a task can't be done: the queue stays where it is. The text is for the player.</summary>
    public static event Action<string> onFailEvent
    {
        add => _queue.Value.onFail += value;
        remove => _queue.Value.onFail -= value;
    }

    /// <summary>Appends a task. Its name appears where it fails.</summary>
    public static void AddTask(Action<InitTask> initFunc, int weight, string? name = null)
    {
        var queue = _queue.Value;
        queue.initTasks.Enqueue(new InitTask(initFunc, weight, name ?? initFunc.Method.Name));
        queue.totalCount += weight;
    }

    public void Doing() => state = State.Doing;

    public void Done() => state = State.Done;

    /// <summary>Says that the game can't start because of this task.</summary>
    /// <param name="advice">What the player reads in place of the cause.</param>
    public void Fail(string cause, string? advice = null)
    {
        var text = $"Start-up stopped at {name}: {cause}";
        Log.Error(text);
        _queue.Value.onFail?.Invoke(advice ?? text);
    }

    /// <summary>For a long task: reports how far it has come, 0 to 1.</summary>
    public void SetProgress(float progress) => _queue.Value.onProgress?.Invoke(GetProgress(progress, weight));

    /// <summary>The whole progress while a task of that weight is done to that part.</summary>
    public static float GetProgress(float fractionalPart, int weight)
    {
        var queue = _queue.Value;
        return queue.totalCount == 0 ? 1 : Math.Min((weight * fractionalPart + queue.doneCount) / queue.totalCount, 1);
    }

    /// <summary>The routine that runs the queue: it looks at the head once a frame.</summary>
    public static IEnumerator<Wait> Execute()
    {
        var queue = _queue.Value;
        queue.onProgress?.Invoke(GetProgress(0, 1));
        queue.doneCount = 0;
        while (queue.initTasks.TryPeek(out var task))
        {
            if (task.state == State.Done)
            {
                queue.initTasks.Dequeue();
                task.SetProgress(1);
                queue.doneCount += task.weight;
            }
            else if (task.state == State.Start && !task.Run())
            {
                yield break;
            }
            yield return Wait.FrameEnd;
        }
        queue.onFinish?.Invoke();
    }

    /// <summary>Runs all tasks within this call, whether they say that they are done or not.</summary>
    public static void ExecuteImmediately()
    {
        var queue = _queue.Value;
        while (queue.initTasks.TryPeek(out var task))
        {
            task.initFunc(task);
            queue.initTasks.Dequeue();
        }
        queue.onFinish?.Invoke();
    }

    private bool Run()
    {
        Doing();
        Log.Info("Start-up: " + name);
        try
        {
            initFunc(this);
            return true;
        }
        catch (Exception error)
        {
            Log.Error(error);
            Fail(error.Message);
            return false;
        }
    }
}

namespace Orvane;

/// <summary>Keeps the last lines of the log and, once it is switched on, shows them in a text.</summary>
public sealed class ZDebugLogger : Singleton<ZDebugLogger>
{
    private const int MostLines = 60;

    private bool _isListening;

    public bool open { get; private set; }
    public Label? output { get; private set; }

    /// <summary>Oldest first.</summary>
    public Queue<string> log { get; } = [];

    /// <summary>Listens from now on.</summary>
    public void Init()
    {
        if (_isListening)
            return;
        _isListening = true;
        Log.Written += HandleLog;
    }

    /// <summary>Shows the lines in a text, or hides it again; answers which.</summary>
    public bool Switch(Label o)
    {
        output = o;
        open = !open;
        o.Object.Active = open;
        Print();
        return open;
    }

    public void HandleLog(string logString, string stackTrace, LogKind type)
    {
        log.Enqueue(logString);
        if (log.Count > MostLines)
            log.Dequeue();
        Print();
    }

    public void Clear()
    {
        log.Clear();
        Print();
    }

    public void Print()
    {
        if (output.Exists())
            output.Text = string.Join('\n', log);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Log.Written -= HandleLog;
    }
}

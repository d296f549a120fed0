namespace Orvane;

/// <summary>A service that sends messages to players, by topics.</summary>
public interface IPushService
{
    /// <param name="onToken">Gets the address of this installation, on any thread.</param>
    void Init(Action<string> onToken);

    /// <param name="onResult">Whether it worked, and what the service says of it; on any thread.</param>
    void Subscribe(string topic, Action<bool, string> onResult);
    void UnSubscribe(string topic, Action<bool, string> onResult);
}

/// <summary>Messages from outside. Without a service there are none, and whoever asks for them is told so in the log.</summary>
public sealed class ZRemoteNotifications : Singleton<ZRemoteNotifications>
{
    private IPushService? _service;
    private bool _initSucc;

    /// <summary>Where messages to this installation go; empty until the service has told it.</summary>
    public string token { get; private set; } = "";

    public void Init(IPushService service)
    {
        _service = service;
        service.Init(address => ZMainThreadRunner.CallInMainThread(() =>
        {
            token = address;
            _initSucc = true;
            Log.Info("Push messages are there");
        }));
    }

    public void Subscribe(string topic)
    {
        if (_initSucc)
            _service!.Subscribe(topic, OnSendResult);
        else
            OnSendResult(false, $"No messages about {topic}: there is no push service");
    }

    public void UnSubscribe(string topic)
    {
        if (_initSucc)
            _service!.UnSubscribe(topic, OnSendResult);
    }

    public void OnSendResult(bool ok, string msg)
    {
        if (!ok)
            Log.Error(msg);
    }
}

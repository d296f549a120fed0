namespace Orvane;

/// <summary>
/// What the game needs of an ad network, for one kind of ad. Its listener may be called on any thread; the game's own
/// unit brings the calls to the main thread.
/// </summary>
public interface IAdService
{
    /// <summary>It can load nothing while the machine is offline.</summary>
    bool NeedsNetwork { get; }
    void SetListener(IAdListener listener);
    void Load(string placement);
    bool IsReady(string placement);
    void Show(string placement);
    /// <summary>One of its ads is certainly on the screen. Always false where that can't be known.</summary>
    bool IsOnScreen { get; }
}

/// <summary>What an ad network answers. A watched video: opened, closed, and the reward right before or after that.</summary>
public interface IAdListener
{
    void OnLoaded();
    void OnLoadFailed(string message);
    void OnOpened();
    void OnOpenFailed(string message);
    void OnReward();
    void OnClosed();
    void OnClicked();
}

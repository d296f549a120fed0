namespace Orvane;

/// <summary>A service that takes what the game reports; it overrides what it can use.</summary>
public abstract class ZTrackingProvider
{
    protected bool _disable;

    public abstract string Name { get; }

    /// <summary>Takes nothing in this run.</summary>
    public bool IsDisabled => _disable;

    public abstract void Init();

    public virtual void LogEvent(string name, Dictionary<string, string> param, int value) { }
    public virtual void LogEvent(string name) { }
    public virtual void LogEvent(string name, string label) { }
    public virtual void LogEvent(string name, Dictionary<string, string> param) { }

    public virtual void LogBusinessEvent(
        string currencyCode, int cents, string packageName, string itemId, string slot, string receipt, string signature)
    { }

    /// <param name="currency">The kind of what was added or spent.</param>
    /// <param name="slot1">What it came from or went into.</param>
    /// <param name="slot2">The very item.</param>
    public virtual void LogResourceEvent(bool add, string currency, float amount, ResourceSlot slot1, string slot2) { }

    public virtual void LogProgression(ProgressState state, int level, bool useBooster, int shuffCount) { }
    public virtual void LogErrorEvent(string slot, string error) { }
    public virtual void LevelUp(int level) { }

    /// <summary>The player has left the game, or is back.</summary>
    public virtual void Pause(bool paused) { }
}

/*
 * Fans each report out to the registered providers, in the order in which they were added. The
 * public Log methods only wrap their arguments in a call that Tell makes on one provider after the
 * other. LogFunnelEvent also uses the answer of Tell, together with a stored key for each step, to
 * report a step once. Providers come in through AddProvider; until one is there, reports go
 * nowhere and Tell returns false.
 */
namespace Orvane;

/// <summary>Hands what is worth knowing to every service that takes it. A player's run has none.</summary>
public sealed class ZTrackingManager : Singleton<ZTrackingManager>
{
    private const string FunnelKey = "tracking.fresh.";

    private readonly List<ZTrackingProvider> _providers = [];

    public void Init()
    {
        // Only a development run gets the file provider here.
        if (Host.Current.Development)
            AddProvider<ZTrackingProviderFile>();
    }

    public T AddProvider<T>() where T : ZTrackingProvider, new() => AddProvider(new T());

    public T AddProvider<T>(T provider) where T : ZTrackingProvider
    {
        // Init comes first: a provider that throws there is never added, and the exception reaches
        // the caller.
        provider.Init();
        _providers.Add(provider);
        return provider;
    }

    public void LogEvent(string name) => Tell(provider => provider.LogEvent(name));
    public void LogEvent(string name, string label) => Tell(provider => provider.LogEvent(name, label));
    public void LogEvent(string name, Dictionary<string, string> param) => Tell(provider => provider.LogEvent(name, param));
    public void LogEvent(string name, Dictionary<string, string> param, int value) => Tell(provider => provider.LogEvent(name, param, value));

    public void LogBusinessEvent(
        string currencyCode, int cents, string packageName, string itemId, string slot, string receipt, string signature) =>
        Tell(provider => provider.LogBusinessEvent(currencyCode, cents, packageName, itemId, slot, receipt, signature));

    public void LogResourceEvent(bool add, string currency, float amount, ResourceSlot slot1, string slot2) =>
        Tell(provider => provider.LogResourceEvent(add, currency, amount, slot1, slot2));

    public void LogProgression(ProgressState state, int level, bool useBooster, int shuffCount) =>
        Tell(provider => provider.LogProgression(state, level, useBooster, shuffCount));

    public void LogErrorEvent(string slot, string error) => Tell(provider => provider.LogErrorEvent(slot, error));
    public void LevelUp(int level) => Tell(provider => provider.LevelUp(level));
    public void Pause(bool paused) => Tell(provider => provider.Pause(paused));

    /// <summary>Reports a step of a new player once for each installation; false when that was done before.</summary>
    public bool LogFunnelEvent(string step)
    {
        // Each step has a key of its own, so changing the prefix or a step's name makes it count
        // as new.
        var key = FunnelKey + step;
        // The stored key is asked first, so a known step reaches no provider. When no provider
        // takes the step, the key stays unset and the step is tried again the next time it occurs.
        if (KeyValueStore.GetInt(key) == 1 || !Tell(provider => provider.LogEvent(step)))
            return false;
        KeyValueStore.Set(key, 1);
        return true;
    }

    /// <summary>True when somebody took it. A service that fails keeps nothing from the others, nor from the game.</summary>
    private bool Tell(Action<ZTrackingProvider> report)
    {
        var isTaken = false;
        foreach (var provider in _providers)
        {
            try
            {
                report(provider);
                // Asked after the report, because a provider may disable itself while it handles
                // it, as the file provider does when it can't write. One provider that is still
                // enabled is enough for true, even if its method does nothing.
                isTaken |= !provider.IsDisabled;
            }
            catch (Exception error)
            {
                Log.Error($"{provider.Name} has not taken a report: {error.Message}");
            }
        }
        return isTaken;
    }
}

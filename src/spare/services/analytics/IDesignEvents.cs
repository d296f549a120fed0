namespace Orvane;

/// <summary>An analytics service that counts events by their names and knows a few facts about who sends them.</summary>
public interface IDesignEvents
{
    string Name { get; }
    void Init();
    void RefreshRemoteConfig();

    void SetCustomId(string id);
    void SetBuild(string version);

    /// <param name="number">From 1 to 3.</param>
    void SetCustomDimension(int number, string value);

    void AddDesignEvent(string name);
    void AddErrorEvent(string message);
}

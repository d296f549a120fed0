namespace Orvane;

/// <summary>An analytics service that follows levels, and takes whatever an event carries.</summary>
public interface ILevelEvents
{
    string Name { get; }
    void Start(string appKey, string channel);

    void Event(string name);
    void Event(string name, string label);
    void Event(string name, Dictionary<string, string> param);
    void Event(string name, Dictionary<string, string> param, int value);

    void SetUserLevel(int level);
    void StartLevel(string label);
    void FailLevel(string label);
    void FinishLevel(string label);

    void Pause();
    void Resume();
}

namespace Orvane;

/// <summary>What became of a level.</summary>
public enum ProgressState
{
    Start = 0,
    Complete = 1,
    Failed = 2,
}

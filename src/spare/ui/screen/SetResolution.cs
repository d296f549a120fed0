namespace Orvane;

/// <summary>Two buttons that turn the window upright and back.</summary>
public sealed class SetResolution : Component
{
    private const int Long = 1920, Short = 1080;

    public void OnSet() => Host.Current.SetWindow(Short, Long);
    public void OnBack() => Host.Current.SetWindow(Long, Short);
}

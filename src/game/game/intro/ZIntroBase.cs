namespace Orvane;

/// <summary>A step of a tutorial.</summary>
public class ZIntroBase : ZComponentBase
{
    public IntroName introName { get; internal set; }
    public string stepName = "";
}

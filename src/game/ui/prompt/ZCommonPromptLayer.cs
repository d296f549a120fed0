namespace Orvane;

/// <summary>The layer of tips, fades and flying rewards.</summary>
public sealed partial class ZCommonPromptLayer : ZComponentBase
{
    /// <summary>A picture to show, by name, and who wants to know when it has gone.</summary>
    public sealed class PromptUnit
    {
        public delegate void Callback(string text);

        public string text = "";
        public Callback? callback;
    }
}

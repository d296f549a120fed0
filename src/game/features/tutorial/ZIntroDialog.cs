namespace Orvane;

/// <summary>The tutorial's pointing hand, words and mask.</summary>
public sealed class ZIntroDialog : ZComponentBase;

namespace Orvane;

/// <summary>Plays the sounds and the music that events ask for.</summary>
public sealed class ZAudioLogic : ZLogicBase;

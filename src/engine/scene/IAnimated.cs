namespace Orvane.Engine;

/// <summary>A component of the engine that moves by itself: called after the tweens and before the late hooks of each
/// frame, with the game time passed, as long as it is switched on.</summary>
internal interface IAnimated
{
    void Animate(float delta);
}

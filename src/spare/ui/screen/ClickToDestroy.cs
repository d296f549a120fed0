namespace Orvane;

/// <summary>Ends a beetle of the sample scene when it is clicked.</summary>
public sealed class ClickToDestroy : Component, IPointerClick
{
    private bool _isDead;

    public void OnPointerClick(PointerEvent e)
    {
        if (_isDead)
            return;
        _isDead = true;
        if (Node.Parent?.Object.Get<Bug>() is { } bug)
            bug.speed = 0;
        Object.Above<StateAnimator>()?.Set("isDead", true);
        this.Delay(1, Object.Destroy);
    }
}

/*
 * Drives one insect from a random start to its end. OnStart draws its scale, speed, row and side,
 * and OnFrame moves it until it has left by the opposite side and is destroyed. Releasing the
 * pointer on it instead marks it dead and destroys it a little later.
 */
namespace Orvane;

/// <summary>An insect that crawls across the screen and dies when it is tapped.</summary>
public sealed class Bug : Component, IPointerUp
{
    private const float ScreenWidth = 1920;
    private const int ScreenHeight = 1080;

    /// <summary>Speeds count in the width of a small insect.</summary>
    private const float Step = 100;

    [Authored] public float speed { get; set; } = 1;
    [Authored] public float minSpeed { get; set; } = 1;
    [Authored] public float maxSpeed { get; set; } = 5;

    private Vector2 size;
    private int direction = 1;   // 1 to the left, -1 to the right

    protected override void OnStart()
    {
        var beetle = Node.Find("beetle")!.Object.Get<SpriteView>()!;
        var scale = SharedRandom.Range(0.5f, 0.7f);
        Node.LocalScale = new Vector3(scale, scale, 1);
        size = new Vector2(beetle.Bounds.Width, beetle.Bounds.Height);
        beetle.SortingOrder = (int)MathF.Round(scale * 100);
        // Replaces the authored speed, and ties it to size: with scale 0.5 and limits 1 and 5 it
        // lies between 0.5 and 2.5, which OnFrame multiplies by Step.
        speed = scale * SharedRandom.Range(minSpeed, maxSpeed);

        var row = SharedRandom.Range(0, ScreenHeight);
        if (SharedRandom.Range(0, 2) == 1)
        {
            Place(ScreenWidth + 1, row, size.X / 2);
        }
        else
        {
            direction = -1;
            // The negative X scale mirrors the picture, so that it faces the way it crawls.
            Node.LocalScale = new Vector3(-scale, scale, 1);
            Place(-1, row, -size.X / 2);
        }
    }

    protected override void OnFrame()
    {
        Node.Position -= new Vector3(direction * speed * Step * Clock.Delta, 0, 0);
        // Multiplying by -direction makes the way travelled positive on both courses, so one test
        // serves both. World X 0 counts as the middle of the screen: with a size of 100 the insect
        // goes beyond 1060 on the far side.
        if (-direction * Node.Position.X > ScreenWidth / 2 + size.X)
            Object.Destroy();
    }

    public void OnPointerUp(PointerEvent e)
    {
        // It still crawls, at half speed and turned at random, until the delay is over.
        speed /= 2;
        Node.LocalAngle += SharedRandom.Range(0, 360);
        Object.Get<StateAnimator>()?.Set("isDead", true);
        this.Delay(1, Object.Destroy);
    }

    private void Place(float x, float y, float aside) =>
        Node.Position = Camera.Main!.ToWorld(new Vector2(x, y)) + new Vector3(aside, 0, 0);
}

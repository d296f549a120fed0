/*
 * Shows a fly in two sizes, the large one with a hit point bar. InitElement chooses size and bar
 * from the level and clears the animator flags; after that PlayBeHit, PlayIdle and PlayDeath drive
 * the two animators, and PlayBeHit also refills the bar.
 */
namespace ZMatch3;

/// <summary>A fly with a bar of hit points.</summary>
public sealed class ZEraseGadflyView : ZEraseElementView
{
    private const int SINK = 10;
    private const float HIT_TIME = 0.5f;

    [Authored] public StateAnimator gadAnimator { get; set; } = null!;
    [Authored] public StateAnimator gadflyAnimator { get; set; } = null!;
    [Authored] public SpriteView sprite { get; set; } = null!;
    [Authored] public Node main { get; set; } = null!;
    [Authored] public SceneObject bar { get; set; } = null!;
    [Authored] public SpriteView full { get; set; } = null!;
    [Authored] public SpriteView empty { get; set; } = null!;
    [Authored] public SpriteView[] hpBar { get; set; } = [];

    public override void InitElement(ZEraseElement element)
    {
        base.InitElement(element);
        sprite.SortingLayer = ZEraseDefine.ORDER_LAYER_ELEMENT;
        sprite.SortingOrder = OrderOf(element) - SINK;
        sprite.Enabled = true;

        // Level 1 is the small fly without a bar. Above that the level is also the number of
        // points the bar starts with.
        var isLarge = element.level > 1;
        main.LocalPosition = isLarge ? new(64, 59, 0) : new(0, -5, 0);
        sprite.Node.LocalScale = isLarge ? new(1.4f, 1.4f, 1) : new(0.75f, 0.75f, 1);
        bar.Active = isLarge;
        if (isLarge)
            InitHp(element.level);
        // PlayDeath leaves isDead set, so a reused view would otherwise begin dead.
        gadAnimator.Set("isDead", false);
        gadflyAnimator.Set("behit", false);
    }

    public void InitHp(int hp)
    {
        // With hp 2 and three marks, the first two are full and the last is empty. An hp beyond
        // the marks just fills them all.
        for (var i = 0; i < hpBar.Length; i++)
            hpBar[i].Sprite = i < hp ? full.Sprite : empty.Sprite;
    }

    public void PlayIdle()
    {
        gadAnimator.Set("isDead", false);
        gadflyAnimator.Set("behit", false);
        gadAnimator.Play("Fly");
    }

    public void PlayBeHit(int hpLeft)
    {
        // Drops the timer of an earlier hit. With hits at 0 and 0.3 s, the first timer would
        // otherwise clear the flag at 0.5 s, only 0.2 s into the second.
        StopRoutines();
        gadflyAnimator.Set("behit", true);
        this.Delay(HIT_TIME, () => gadflyAnimator.Set("behit", false));
        InitHp(hpLeft);
    }

    public void PlayDeath()
    {
        bar.Active = false;
        gadAnimator.Set("isDead", true);
    }

    // It keeps still while it grows.
    public override void OnAppear() => gadAnimator.Enabled = false;
    public override void OnAppearFinished() => gadAnimator.Enabled = true;
}

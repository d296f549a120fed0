/*
 * Writes the amount with a plus sign, shows the move picture or the time picture but never both,
 * and starts the appear clip, so each Init fully resets it.
 */
namespace ZMatch3;

/// <summary>"+3" moves or seconds, on its way to the counter.</summary>
public sealed class ZPreMoveView : Component
{
    [Authored] public SceneObject move { get; set; } = null!;
    [Authored] public SceneObject time { get; set; } = null!;
    [Authored] public TextView moveLabel { get; set; } = null!;
    [Authored] public ClipPlayer ani { get; set; } = null!;

    public void Init(bool isMove, int moveOrTime)
    {
        moveLabel.Text = $"+{moveOrTime}";
        move.Active = isMove;
        time.Active = !isMove;
        ani.Play("skill_move_appear");
    }
}

namespace ZMatch3;

// How many moves or seconds are left. A larger change is counted out.
public sealed partial class ZEraseGameDialog
{
    private const float CountTime = 0.4f, AddedTime = 2;

    private int currentMove;
    private int? _writtenMove;
    private Tween? runMoveTween;

    [Authored] public SceneObject moveRoot { get; set; } = null!;
    [Authored] public Label limitLabelMove { get; set; } = null!;
    [Authored] public SceneObject timeRoot { get; set; } = null!;
    [Authored] public Label limitLabelTime { get; set; } = null!;

    /// <summary>Shines when moves or seconds are added.</summary>
    [Authored] public SceneObject fxAdd { get; set; } = null!;

    /// <summary>The world position of the counter.</summary>
    public Vector3 GetMoveOrTimePosition() =>
        (runtime?.mode == ZMapMode.TIME ? limitLabelTime : limitLabelMove).Node.Position;

    /// <summary>Added moves or seconds have arrived at their counter.</summary>
    public void PlayMoveOrTime()
    {
        fxAdd.Active = true;
        this.Delay(AddedTime, () => fxAdd.Active = false);
        MoveChanged();
    }

    // On a level with a time limit this comes every frame.
    private void MoveChanged()
    {
        if (runtime is null)
            return;
        var to = RealMove(runtime);
        if (Math.Abs(to - currentMove) >= 2)
        {
            if (runMoveTween is not { Alive: true })
                Count(runtime);
            return;
        }
        runMoveTween?.Kill();
        if (to > currentMove)
            PlaySound("m3_add_step");
        SetMove(to);
    }

    // Time goes on meanwhile, so each step asks anew where it leads.
    private void Count(ZEraseRuntimeData runtime)
    {
        var from = currentMove;
        runMoveTween = Tween.Run(0f, 1f, CountTime, t =>
        {
            var to = RealMove(runtime);
            SetMove((int)float.Lerp(from, to, t));
            if (from < to)
                PlaySound("m3_add_step");
        }).Eased(Ease.InSine).On(this);
    }

    private static int RealMove(ZEraseRuntimeData runtime) =>
        runtime.mode == ZMapMode.TIME ? (int)MathF.Round(runtime.timeLeft, MidpointRounding.ToEven) : runtime.moveLeft;

    private void SetMove(int value)
    {
        currentMove = value;
        if (_writtenMove == value)
            return;
        _writtenMove = value;
        SetMoveText(value);
    }

    private void SetMoveText(int value)
    {
        if (runtime?.mode == ZMapMode.MOVE)
            limitLabelMove.Text = value.ToString();
        else if (runtime?.mode == ZMapMode.TIME)
            limitLabelTime.Text = $"{value / 60} : {Math.Max(value % 60, 0):D2}";
    }
}

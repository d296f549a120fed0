namespace Orvane;

// The hand that shows the gesture. Its fingertip is its place.
public sealed partial class ZIntroDialog
{
    private const float GestureDelay = 0.1f;

    private Vector2 _handOffset;
    private bool _isHandOnControl;

    /// <summary>Stands where the hand points; its clips are the gestures.</summary>
    [Authored] public RectNode handRoot { get; set; } = null!;

    /// <summary>Turns about the fingertip, while a gesture keeps its direction.</summary>
    [Authored] public Node handTurn { get; set; } = null!;

    public void ShowHand(bool showHand, bool isCellCoordinate, float rotation, Vector2 handOffset, Vector2 cellCoordinate, HandAnim handAnim)
    {
        handRoot.Object.Active = showHand;
        _isHandOnControl = showHand && !isCellCoordinate;
        if (!showHand)
            return;
        introAnimation.Play("hand_appear");
        handTurn.LocalAngle = rotation;
        _handOffset = handOffset;
        // A gesture on the board leads from one cell to the next, however large they are drawn.
        handRoot.LocalScale = new(isCellCoordinate ? introMask.canvasCellSize / ZEraseDefine.CELL_SIZE : 1);
        if (isCellCoordinate)
            handRoot.Position = ZEraseManager.Instance.GetWorldPosByCoordinate(cellCoordinate);
        else
            FollowControl();

        var hand = handRoot.Object.Get<ClipPlayer>()!;
        hand.Play("hand_default");
        if (ClipOf(handAnim) is not { } clip)
            return;
        var step = _currentIntro;
        this.Delay(GestureDelay, () =>
        {
            if (step == _currentIntro && handRoot.Object.Active)
                hand.Play(clip);
        });
    }

    protected override void OnLateFrame()
    {
        if (_isHandOnControl && handRoot.Object.Active)
            FollowControl();
    }

    private static string? ClipOf(HandAnim gesture) => gesture switch
    {
        HandAnim.Tap => "hand_tap",
        HandAnim.DoubleTap => "hand_double_tap",
        HandAnim.MoveLeft => "hand_move_left",
        HandAnim.MoveRight => "hand_move_right",
        HandAnim.MoveUp => "hand_move_up",
        HandAnim.MoveDown => "hand_move_down",
        _ => null,
    };

    private void FollowControl()
    {
        var rect = introMask.GetMaskRectUnderCanvas();
        handRoot.AnchoredPosition = new Vector2(rect.X + rect.Width / 2, rect.Y + rect.Height / 2) + _handOffset;
    }
}

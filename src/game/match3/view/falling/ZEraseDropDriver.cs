/*
 * Turns queued moves into motion on the screen. Init must supply the map and the speeds first;
 * until then frames do nothing. Each frame picks one leading element per cell, raises its speed
 * and spends the distance gained on its moves: a move begins once, is followed towards its target
 * and on arrival is finished for the layers stacked in the cell. Position, speed and queue live in
 * the elements' dropInfo, which is how a fall goes on from one frame to the next.
 */
namespace ZMatch3;

/// <summary>
/// Plays the falls that the rules have queued, frame by frame. The rules take the board for falling until the queues
/// are empty: so what is seen sets the pace.
/// </summary>
public sealed class ZEraseDropDriver : Component
{
    // The settings count in steps of the rules; views are a little slower.
    private const float STEPS_A_SECOND = 50, PACE = 0.95f;
    private const string CREATOR_CLIP = "SpecialCreator_anima";

    // States of a move that leads off the board and back.
    private const int LEAVES = 1;
    private const int FROM_SPECIAL_CREATOR = 1;

    private ZEraseMap? _map;
    private ZEraseMapBoard? _mapBoard;

    public float initSpeed { get; private set; }
    public float maxSpeed { get; private set; }
    public float accelerate { get; private set; }

    public void Init(ZEraseMap map, ZEraseMapBoard mapBoard)
    {
        _map = map;
        _mapBoard = mapBoard;
        var config = ZEraseConfig.segConfig;
        // Board units a second for one unit of the settings: a FALL_INTERVAL of 2 gives 50 / 2 *
        // 0.95 = 23.75, so a FALL_INIT_SPEED of 4 becomes 95.
        var unit = STEPS_A_SECOND / config.FALL_INTERVAL * PACE;
        initSpeed = unit * config.FALL_INIT_SPEED;
        maxSpeed = unit * config.FALL_MAX_SPEED;
        accelerate = unit * config.FALL_ACCELERATION;
    }

    /// <summary>Ends all falls; the views stay where they are.</summary>
    public void ClearAllDrop()
    {
        if (_map is null)
            return;
        foreach (var cell in _map.cells)
        {
            if (cell is not null)
                GetDropControlElement(cell)?.dropInfo.Clear();
        }
    }

    /// <summary>The element whose queue moves everything in the cell: the piece, else what lies next above it.</summary>
    public ZEraseElement? GetDropControlElement(ZEraseCell cell)
    {
        for (var layer = ZElementLayer.OBJECT; layer >= ZElementLayer.ROPE; layer--)
        {
            if (cell.Get(layer, ZCellShape.CENTER) is { } element)
                return element;
        }
        return null;
    }

    /// <summary>The element and all that shares its cell go to a place on the board.</summary>
    public void MoveToPositionWithOtherLayers(ZEraseElement element, Vector2 position)
    {
        if (_map?.GetCell(element.coordinate) is not { } cell)
            return;
        for (var layer = ZElementLayer.ROPE; layer <= ZElementLayer.OBJECT; layer++)
        {
            if (cell.Get(layer, ZCellShape.CENTER) is { } other)
                Place(other, position);
        }
    }

    /// <summary>
    /// The position is kept even for an element without a view, since Fall measures the way that is
    /// left from it. The bounce ends before the view moves, so that an earlier landing does not
    /// work against the new place.
    /// </summary>
    private static void Place(ZEraseElement element, Vector2 position)
    {
        element.dropInfo.position = position;
        if (element.elementView is not { } view)
            return;
        view.EndBounce();
        view.SetPosition(position);
    }

    /// <summary>Seconds for a way of so many board units.</summary>
    public float CalculateTime(float speed, float s) => speed >= maxSpeed
        ? ZEraseDefine.CELL_SIZE / speed
        : (MathF.Sqrt(speed * speed + 2 * accelerate * s) - speed) / accelerate;

    public void DoAlpha(ZEraseCell c, float from, float to, float duration)
    {
        for (var layer = ZElementLayer.FLAP; layer <= ZElementLayer.OBJECT; layer++)
            c.Get(layer, ZCellShape.CENTER)?.elementView?.DoAlpha(from, to, duration);
    }

    protected override void OnFrame()
    {
        if (_map is null)
            return;
        // One element leads for the whole cell and takes the other layers along; letting each
        // layer fall by itself would move the stack several times in a frame.
        foreach (var cell in _map.cells)
        {
            if (cell is not null && GetDropControlElement(cell) is { dropInfo.hasMove: true } element)
                Fall(cell, element);
        }
    }

    private void Fall(ZEraseCell cell, ZEraseElement element)
    {
        var info = element.dropInfo;
        // An element at rest has speed 0 and so starts at initSpeed.
        var before = Math.Max(initSpeed, info.fallingSpeed);
        var speed = Math.Min(maxSpeed, before + Clock.Delta * accelerate);
        info.fallingSpeed = speed;

        // The way that is left in this frame.
        var budget = Clock.Delta * ((int)(before + speed) / 2);
        // What a finished move leaves over goes into the next one: with a budget of 30 and 20
        // units to go, the cell arrives and 10 units remain. Otherwise a fast fall would lose the
        // rest of the frame at each cell.
        while (budget > 0 && info.hasMove)
        {
            var move = info.currentMove!;
            if (!move.triggered)
            {
                // Begin puts the element at the start of the move, so a second call would throw it
                // back there.
                move.triggered = true;
                // The time for one cell at the present speed sets the length of a fade. With speed
                // 100, acceleration 400 and a way of 100 it would be (sqrt(10000 + 80000) - 100) /
                // 400 = 0.5 seconds.
                Begin(cell, element, move, CalculateTime(speed, ZEraseDefine.CELL_SIZE));
            }
            var target = move.to.ToMapPosition();
            var distance = Vector2.Distance(info.position, target);
            // The budget is above 0 here, so the distance divided by is too. When both are equal
            // the element reaches the target now, and the next frame finishes the move.
            if (distance >= budget)
            {
                MoveToPositionWithOtherLayers(element, Vector2.Lerp(info.position, target, budget / distance));
                return;
            }
            Arrive(cell, target, speed);
            budget -= distance;
        }
    }

    private void Begin(ZEraseCell cell, ZEraseElement element, ZDropInfo.Move move, float time)
    {
        switch (move.dropType)
        {
            case ZEraseDropType.AIR or ZEraseDropType.TRANS:
                // The wormhole that plays is the one on the board: where the move starts when the
                // element leaves, where it ends when it comes back.
                var leaves = move.state == LEAVES;
                MoveToPositionWithOtherLayers(element, move.from.ToMapPosition());
                DoAlpha(cell, leaves ? 1 : 0, leaves ? 0 : 1, time);
                if (move.dropType == ZEraseDropType.TRANS)
                    _mapBoard!.currentMapGrid.groundView.GetWormHoleView(leaves ? move.from : move.to)?.PlayEffect();
                break;
            case ZEraseDropType.GENERATE:
                // A new piece has no cell to come from, so it starts one cell above its target and
                // fades in on the way.
                MoveToPositionWithOtherLayers(element, (move.to + ZDirection.TOP).ToMapPosition());
                DoAlpha(cell, 0, 1, time);
                if (move.state == FROM_SPECIAL_CREATOR && _mapBoard!.GetSpecialCreator(move.to)?.Get<ClipPlayer>() is { } creator)
                    creator.Play(CREATOR_CLIP);
                break;
            default:
                MoveToPositionWithOtherLayers(element, move.from.ToMapPosition());
                break;
        }
    }

    private static void Arrive(ZEraseCell cell, Vector2 target, float speed)
    {
        for (var layer = ZElementLayer.ROPE; layer <= ZElementLayer.OBJECT; layer++)
        {
            if (cell.Get(layer, ZCellShape.CENTER) is not { } element)
                continue;
            // Each layer has a queue of its own; finishing them together keeps the stack in step.
            element.dropInfo.finishCurrentMove();
            Place(element, target);
            if (element.dropInfo.hasMove)
                continue;
            // Only an empty queue clears the speed, so a fall over several cells keeps gathering
            // it. The bounce has to follow Place, which would end it.
            element.dropInfo.fallingSpeed = 0;
            element.elementView?.DoBounce(target.Y, speed / ZEraseConfig.segConfig.FALL_INERTIA);
        }
    }
}

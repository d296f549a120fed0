namespace ZMatch3;

/// <summary>
/// What shows one element on the board. Its nodes let several motions act at once: the view's own node falls, swaps and
/// flies, <see cref="anchor"/> grows and turns, <see cref="content"/> is pushed, <see cref="root"/> plays clips and hints.
/// </summary>
public partial class ZEraseElementView : ZEraseBaseView
{
    private ZEraseElement? _element;
    private ZEraseSpliceElementLayer? _elementGroundLayer;
    private ZEraseElementRigidBody? _body;
    private Node? _anchor, _content, _root;
    private Renderer[]? _renderArray;
    private ZNodeLooks? _looks;
    private ZViewUse? _use;

    public ZEraseElement element => _element!;
    public ZEraseSpliceElementLayer? elementViewLayer => _elementGroundLayer;
    public ZEraseElementRigidBody? body => _body;
    public Node anchor => _anchor!;
    public Node content => _content!;
    public Node root => _root!;

    /// <summary>The present one; it ends when the view goes back to the pool. Steps made for an earlier one must do nothing.</summary>
    internal ZViewUse use => _use ??= new(this);

    protected override void OnCreate()
    {
        _body = Object.Get<ZEraseElementRigidBody>();
        _anchor = Child(Node, "anchor");
        _content = Child(_anchor, "content");
        _root = Child(_content, "root");
        _looks = new(Node);
    }

    // A template without one of the nodes gets an empty one: what moves it is simply not seen.
    private static Node Child(Node parent, string name) => parent.Find(name) ?? new SceneObject(name, parent.Object).Node;

    /// <summary>Binds the view to an element and shows its state.</summary>
    public virtual void InitElement(ZEraseElement element)
    {
        Bind(element);
        SetAlpha(1);
    }

    protected void Bind(ZEraseElement element) => _element = element;

    /// <summary>Marks a cell in the common ground of such elements, or clears it.</summary>
    public virtual void ShowInGroundLayer(ZCoordinate co, bool show)
    {
        if (_elementGroundLayer.Exists())
            _elementGroundLayer.UpdateCoordinate(co, show);
    }

    /// <summary>The node that carries the glow round the piece; none for <see cref="root"/>.</summary>
    public virtual Node? GetOutLineParent() => root;

    /// <summary>Moves the whole view to a sorting layer and, unless told to ignore it, to one order there.</summary>
    public virtual void ChangeRenderOrder(string sortingLayerName, int order, bool ignoreOrder)
    {
        // Glows and sparks that stand on the piece for a while belong to the pool.
        _renderArray ??= [.. Object.Below<Renderer>().Where(r => r.Object.Above<ZPooledFx>() is null)];
        foreach (var render in _renderArray)
        {
            render.SortingLayer = sortingLayerName;
            if (!ignoreOrder)
                render.SortingOrder = order;
        }
    }

    /// <summary>The view begins to grow while the board appears.</summary>
    public virtual void OnAppear() { }

    public virtual void OnAppearFinished() { }

    /// <summary>Puts the nodes back to rest and stops every motion of the view.</summary>
    public void Reset()
    {
        // What moves the root owes something at its end, as a hint does the drawing order.
        Tween.KillTarget(root, complete: true);
        // A clip may have been broken off while it turned the view.
        Node.LocalAngle = 0;
        CommonUtils.Normalize(anchor);
        CommonUtils.Normalize(content);
        CommonUtils.Normalize(root);
        if (_body.Exists())
            _body.Reset();
        FinishBounce();
        Tween.KillTarget(Node);
        SetAlpha(1);
    }

    /// <summary>Takes the view off the board. The caller clears the element's reference to it.</summary>
    public void Release(bool useCache)
    {
        ShowInGroundLayer(element.coordinate, false);
        HideOutLine();
        if (Object.Get<ClipPlayer>() is { } player)
            player.Stop();
        if (useCache)
            ZEraseElementPool.Instance.Put(this, ZEraseManager.Instance.GetElementPrefab(element));
        else
            Object.Destroy();
    }

    /// <summary>The pool takes the view back: this use is over.</summary>
    internal void Park()
    {
        _use?.End();
        _use = null;
        HideOutLine();
        Reset();
        _looks?.Restore();
        _playingAnimPriority = -1;
        _elementGroundLayer = null;
    }

    public void SetPosition(ZCoordinate co) => SetPosition(co.ToMapPosition());
    public void SetPosition(Vector2 pos) => Node.LocalPosition = new(pos, 0);
    public Vector2 CoordinateToPosition(ZCoordinate co) => co.ToMapPosition();
    public void SetVisible(bool value) => Object.Active = value;

    /// <summary>The element joins the common ground of its kind, if it has one.</summary>
    public void SetGroundLayer(ZEraseSpliceElementLayer? layer)
    {
        _elementGroundLayer = layer;
        ShowInGroundLayer(element.coordinate, true);
    }
}

namespace ZMatch3;

/// <summary>
/// Keeps the views and effects that the board has no use for at the moment. What comes out is as good as new; what goes
/// in starts another use, so that whoever still holds it can tell (see <see cref="ZPooledFx"/> and
/// <see cref="ZEraseElementView.use"/>).
/// </summary>
public sealed class ZEraseElementPool : Singleton<ZEraseElementPool>
{
    public const string FX_PATH = "Match3/Effects/FX/";
    public const string ELEMENT_PATH = "Match3/Prefabs/Element/";
    private const string LAYER_PATH = "Match3/Prefabs/Layer/";

    private static readonly Vector3 parkingPlace = new(10000, 0, 0);

    private readonly Dictionary<string, Queue<ZEraseElementView>> _elementCache = [];
    private readonly Dictionary<string, Queue<SceneObject>> _fxCache = [];

    /// <summary>A view of the template, where it last was: the caller places it. None if there is no such template.</summary>
    public ZEraseElementView? Get(string prefabName, Node parent)
    {
        ZEraseElementView? view = null;
        if (_elementCache.TryGetValue(prefabName, out var parked))
        {
            while (!view.Exists() && parked.TryDequeue(out view))
            {
            }
        }
        if (!view.Exists())
            view = NewView(prefabName);
        if (view is null)
            return null;
        view.Node.SetParent(parent);
        view.Node.LocalScale = Vector3.One;
        view.Object.Active = true;
        return view;
    }

    /// <summary>Makes one view more, unless so many are here; whether it did.</summary>
    public bool Add(string prefabName, int most)
    {
        if (QueueOf(_elementCache, prefabName).Count >= most || NewView(prefabName) is not { } view)
            return false;
        Put(view, prefabName);
        return true;
    }

    private static ZEraseElementView? NewView(string prefabName)
    {
        var view = ZResourceManager.Instance.CreateSync<ZEraseElementView>(ELEMENT_PATH + prefabName, needInstantiate: true);
        if (view is null)
            Log.Error($"there is no element view \"{prefabName}\"");
        return view;
    }

    /// <summary>Takes a view back. One that is here already, or gone for good, is left alone.</summary>
    public void Put(ZEraseElementView? view, string prefabName)
    {
        if (!view.Exists() || view.Node.Parent == Node)
            return;
        view.Park();
        view.Object.Active = false;
        view.Node.SetParent(Node);
        view.Node.LocalPosition = parkingPlace;
        view.Node.LocalScale = Vector3.One;
        QueueOf(_elementCache, prefabName).Enqueue(view);
    }

    /// <summary>A new ground for the elements of a layer name.</summary>
    public ZEraseSpliceElementLayer? GetElementGroundLayer(string prefabName, Node parent)
    {
        var layer = ZResourceManager.Instance.CreateSync<ZEraseSpliceElementLayer>(LAYER_PATH + prefabName, needInstantiate: true);
        if (layer is null)
        {
            Log.Error($"there is no element ground \"{prefabName}\"");
            return null;
        }
        layer.Node.SetParent(parent);
        CommonUtils.Normalize(layer.Node);
        return layer;
    }

    /// <summary>An effect, active and in full size. Without such a template an empty one: what goes with it still happens.</summary>
    public SceneObject GetFx(string fxName, Node? parent)
    {
        SceneObject? fx = null;
        if (_fxCache.TryGetValue(fxName, out var parked))
        {
            while (!fx.Exists() && parked.TryDequeue(out fx))
            {
            }
        }
        if (!fx.Exists())
            fx = NewFx(fxName);
        fx.Node.SetParent(parent);
        fx.Node.LocalScale = Vector3.One;
        fx.Active = true;
        return fx;
    }

    /// <summary>Makes one effect more, unless so many are here; whether it did.</summary>
    public bool AddFx(string fxName, int most)
    {
        if (QueueOf(_fxCache, fxName).Count >= most)
            return false;
        PutFx(fxName, NewFx(fxName));
        return true;
    }

    private static SceneObject NewFx(string fxName)
    {
        var fx = ZResourceManager.Instance.CreateSync<SceneObject>(FX_PATH + fxName, needInstantiate: true);
        if (fx is null)
        {
            Log.Error($"there is no effect \"{fxName}\"");
            fx = new(fxName);
        }
        fx.Add<ZPooledFx>();
        return fx;
    }

    /// <summary>Takes an effect back. One that is here already, or gone for good, is left alone.</summary>
    public void PutFx(string fxName, SceneObject? fxObj)
    {
        if (!fxObj.Exists() || fxObj.Node.Parent == Node)
            return;
        // Switched off, its particles and trails are gone.
        fxObj.Active = false;
        fxObj.Get<ZPooledFx>()?.Park();
        fxObj.Node.SetParent(Node);
        fxObj.Node.LocalScale = Vector3.One;
        fxObj.Node.LocalAngle = 0;
        QueueOf(_fxCache, fxName).Enqueue(fxObj);
    }

    /// <summary>The level is over: nothing is kept for the next.</summary>
    public void Clear()
    {
        foreach (var parked in _elementCache.Values)
        {
            foreach (var view in parked)
                view.Object.Destroy();
        }
        _elementCache.Clear();
        foreach (var parked in _fxCache.Values)
        {
            foreach (var fx in parked)
                fx.Destroy();
            parked.Clear();
        }
    }

    private static Queue<T> QueueOf<T>(Dictionary<string, Queue<T>> cache, string name)
    {
        if (!cache.TryGetValue(name, out var queue))
            cache[name] = queue = new();
        return queue;
    }
}

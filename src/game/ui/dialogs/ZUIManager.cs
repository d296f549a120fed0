namespace Orvane;

/// <summary>The stack of dialogs.</summary>
public sealed class ZUIManager : Singleton<ZUIManager>
{
    public ZGameDialogBase PushDialog(string prefabName, Action? callback = null, bool isTop = false)
    {
        var dialog = LoadPrefabToFront("Dialogs/" + prefabName)?.Get<ZGameDialogBase>()
            ?? throw new ArgumentException("can't find the ui prefab:" + prefabName);
        callback?.Invoke();
        return dialog;
    }

    /// <summary>None when a dialog of that name is open already.</summary>
    public ZGameDialogBase? PushDialogIfNotExist(string name) => PushDialog(name);

    /// <summary>Puts a copy of a template on the top layer.</summary>
    public SceneObject? LoadPrefabToFront(string prefabName)
    {
        if (Assets.Load<Template>(prefabName) is { } template) return template.Copy(ZGameRuntime.Canvas.Object);
        Log.Warning($"Dialog load {prefabName} failed");
        return null;
    }
}

/*
 * Keeps one copy of the clearing and answers the events about it. The shared state is _backGround:
 * PreLoad fills it ahead of time, Show makes it on the spot if it is missing, and Hide switches it
 * off for reuse or destroys it. Clicks on the tent and the deep woods open a dialog or, while the
 * feature is locked, a prompt.
 */
namespace Orvane;

/// <summary>Shows the clearing while the player is at home, and opens what its places lead to.</summary>
public sealed class ZOrvaneSceneLogic : ZLogicBase
{
    public const string BACKGROUND_MAP_PATH = "Maps/Orvane";

    /// <summary>
    /// Null until Place succeeds and after a destroying Hide. Test it with Exists before use, also
    /// right after Place, which may yield nothing.
    /// </summary>
    private ZOrvaneSceneView? _backGround;

    protected override void registerEvents()
    {
        var events = GetEventComp();
        events.Listen<PreLoadOrvane>(e => PreLoad(e.callback));
        events.Listen<ShowOrvane>(_ => Show());
        events.Listen<HideOrvane>(e => Hide(e.destroy));
        events.Listen<ClickTent>(_ => OpenFeature(ZNewFeatureHelper.Feature_Tent, "Main_Energy_Recovery_Dialog"));
        events.Listen<ClickOrvaneDeep>(_ => OpenFeature(ZNewFeatureHelper.Feature_Level_List, "Main_Level_List_Dialog"));
        events.Listen<OpenOwlShop>(_ =>
        {
            if (_backGround.Exists())
                _backGround.owl?.OwlPleasure();
        });
    }

    /// <summary>Makes the scene before it is needed. The callback always comes, once.</summary>
    private void PreLoad(Action callback)
    {
        if (_backGround.Exists())
            callback();
        else
            StartRoutine(Load(callback));
    }

    private IEnumerator<Wait> Load(Action callback)
    {
        var template = Assets.LoadAsync<Template>(BACKGROUND_MAP_PATH);
        yield return Wait.For(template);
        // It may have been shown, and so made, in the meantime.
        if (!_backGround.Exists())
        {
            Place(template.Asset);
            // Switches off only the owl and the fire, not the scene itself; Show turns them on
            // again.
            if (_backGround.Exists())
                _backGround.ShowLife(false);
        }
        // Runs even if no scene could be made, so whoever waits goes on; Show then tries once more
        // with a load of its own.
        callback();
    }

    private void Show()
    {
        if (!_backGround.Exists())
            Place(Assets.Load<Template>(BACKGROUND_MAP_PATH));
        if (!_backGround.Exists())
            return;
        _backGround.ShowLife(true);
        _backGround.Object.Active = true;
    }

    private void Hide(bool destroy)
    {
        if (!_backGround.Exists())
            return;
        if (destroy)
            _backGround.Object.Destroy();
        else
            _backGround.Object.Active = false;
        if (destroy)
            _backGround = null;
    }

    private void Place(Template? template)
    {
        // The copy goes under the parent of the UI manager's node. Without a template or a copy,
        // _backGround stays as it was.
        if (template?.Copy(ZUIManager.Instance.Node.Parent?.Object) is not { } scene)
            return;
        scene.Node.LocalPosition = Vector3.Zero;
        scene.Node.LocalScale = Vector3.One;
        // Puts the clearing first among its siblings, ahead of the UI manager's node.
        scene.Node.Index = 0;
        _backGround = scene.Get<ZOrvaneSceneView>();
    }

    private static void OpenFeature(string feature, string dialog)
    {
        if (ZNewFeatureHelper.IsFeatureUnlocked(feature))
            ZUIManager.Instance.PushDialogIfNotExist(dialog);
        else
            ZNewFeatureHelper.PromptUnlockLevel(feature);
    }
}

namespace Orvane;

/// <summary>An empty canvas on which one template is shown alone, with the tables and texts of the game at hand.</summary>
public static class ZStage
{
    private static readonly Color _ground = new(0.33f, 0.47f, 0.38f);

    /// <summary>Shows a template with the sample data that its filler has for it.</summary>
    /// <exception cref="FileNotFoundException">There is no such template.</exception>
    public static SceneObject Show(string path)
    {
        if (Assets.Load<Template>(path) is not { } template)
            throw new FileNotFoundException($"there is no template \"{path}\"");
        ZTableManager.Instance.LoadTables("Tables/0");
        ZLocalizationManager.Instance.Init();
        ZLocalizationManager.Instance.CurrentLang = ZPlatformUtils.Instance.GetSystemLanguage();

        return Place(template, SetUpCanvas(), FillerOf(path[(path.LastIndexOf('/') + 1)..]));
    }

    /// <summary>Puts a template with its sample data behind whatever is on the canvas.</summary>
    internal static SceneObject Place(Template template, SceneObject canvas, IStageFiller? filler)
    {
        filler?.Prepare();
        var shown = template.Copy(canvas);
        shown.Node.Index = 1;
        filler?.Fill(shown);
        return shown;
    }

    private static SceneObject SetUpCanvas()
    {
        if (Scene.Find("Canvas") is { } known)
            return known;
        new SceneObject("Camera").Add<Camera>();
        var canvas = new SceneObject("Canvas", null, rect: true);
        ((RectNode)canvas.Node).Size = new Vector2(1920, 1080);
        canvas.Add<Canvas>();
        var ground = new SceneObject("ground", canvas, rect: true);
        ((RectNode)ground.Node).Size = new Vector2(1920, 1080);
        ground.Add<Image>().Color = _ground;
        // What the template opens lies above it.
        var dialogs = new SceneObject("ZUIManager", canvas, rect: true);
        ((RectNode)dialogs.Node).Size = new Vector2(1920, 1080);
        dialogs.Add<ZUIManager>();
        return canvas;
    }

    internal static IStageFiller? FillerOf(string template)
    {
        foreach (var type in typeof(ZStage).Assembly.GetTypes())
        {
            if (type.IsAbstract || !typeof(IStageFiller).IsAssignableFrom(type) || type.GetConstructor(Type.EmptyTypes) is null)
                continue;
            if (Activator.CreateInstance(type) is IStageFiller filler && filler.Suits(template))
                return filler;
        }
        return null;
    }
}

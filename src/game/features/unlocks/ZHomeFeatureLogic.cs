using UserDataProps;

namespace Orvane;

/// <summary>
/// A feature with a button at home. The button is there once the player has reached the feature's level and has heard of it,
/// and carries a badge while something waits. A feature derives from this and says what waits; the debug panel tells why a
/// button is not there.
/// </summary>
public abstract class ZHomeFeatureLogic : ZLogicBase
{
    private string _told = "";

    /// <summary>Its row in the table "new_feature".</summary>
    protected abstract string feature { get; }
    protected abstract ZMenuButtonManager.MenuButtonId button { get; }

    /// <summary>Something is there to be fetched or done.</summary>
    protected abstract bool hasNews { get; }

    /// <summary>The button comes only after a dialog has told of it.</summary>
    protected virtual bool isAnnounced => Row is { ShowUi: > 0 };

    private ZTableNewFeature.Entry? Row => ZTableManager.Instance.GetNewFeatureByID(feature);

    /// <summary>The player has reached its level.</summary>
    public bool IsUnlocked() => ZNewFeatureHelper.IsFeatureUnlocked(feature);

    /// <summary>He has heard of it, too.</summary>
    public bool IsButtonVisible() => IsUnlocked() && (!isAnnounced || ZGameRuntime.UserData.IsFeaturePopped(feature));

    /// <summary>Brings the button up to date, and its badge.</summary>
    public void NotifyButtonVisible()
    {
        ZMenuButtonManager.Instance.SetVisible(button, IsButtonVisible());
        NotifyRedPoint();
    }

    /// <summary>What a feature listens to itself comes after this: the newest listener hears first, and the button shows what it has done.</summary>
    protected override void registerEvents()
    {
        var events = GetEventComp();
        events.Listen<Level>(_ =>
        {
            if (IsUnlocked())
                Begin();
            NotifyButtonVisible();
        });
        events.Listen<NormalDayRefresh>(_ =>
        {
            if (IsUnlocked())
                BeginDay();
            NotifyButtonVisible();
        });
        events.Listen<NormalDayNotRefresh>(_ => NotifyButtonVisible());
        events.Listen<UserDataLoaded>(_ => NotifyButtonVisible());
        events.Listen<GameToHome>(_ => NotifyButtonVisible());
        events.Listen<NewFeatureClosed>(e =>
        {
            if (e.entry.Id != feature)
                return;
            NotifyRedPoint();
            PlayEntrance(NotifyButtonVisible);
        });
    }

    /// <summary>The feature is open. Comes with each level from then on.</summary>
    protected virtual void Begin() { }

    /// <summary>A new game day, once the feature is open.</summary>
    protected virtual void BeginDay() { }

    /// <summary>The player has just heard of it: its button appears before his eyes.</summary>
    protected virtual void PlayEntrance(Action done) => done();

    /// <summary>How things stand behind the button, for who looks for a fault.</summary>
    protected virtual string Describe() => hasNews ? "something waits" : "nothing waits";

    protected virtual void NotifyRedPoint()
    {
        ZMenuButtonManager.Instance.SetNotify(button, IsButtonVisible() && hasNews);
        Tell();
    }

    /// <summary>Says in the debug panel and in the log why the button is there or not, whenever that changes.</summary>
    protected void Tell()
    {
        var state = Row is not { } row ? "has no row in the table new_feature"
            : !IsUnlocked() ? $"no button before level {row.UnlockLevel}"
            : !IsButtonVisible() ? "no button yet, as the player hasn't been told of it"
            : Describe();
        if (state == _told)
            return;
        _told = state;
        var name = Row?.Name ?? feature;
        DEBUG_INFO(name, state);
        Log.Note($"{name}: {state}");
    }
}

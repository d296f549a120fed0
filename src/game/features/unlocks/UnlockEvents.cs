namespace GameEvents;

/// <summary>The introduction of a feature has closed.</summary>
public sealed class NewFeatureClosed : ZGameEventBase<NewFeatureClosed>
{
    public ZTableNewFeature.Entry entry = null!;

    public static NewFeatureClosed Create(ZTableNewFeature.Entry entry)
    {
        var e = Create();
        e.entry = entry;
        return e;
    }
}

/// <summary>The introduction of a feature is being shown.</summary>
public sealed class PopNewFeature : ZGameEventBase<PopNewFeature>
{
    public string newFeatureId = null!;

    public static PopNewFeature Create(string newFeatureId)
    {
        var e = Create();
        e.newFeatureId = newFeatureId;
        return e;
    }
}

/// <summary>Unlocks everything, for development.</summary>
public sealed class UnlockAllFeature : ZGameEventBase<UnlockAllFeature>;

namespace Orvane;

public static class SpareHomeFeatures
{
    extension(ZGameLogic)
    {
        /// <summary>Brings the badge of the tent up to date.</summary>
        public static void NotifyTent() => ZGameRuntime.Instance.GetLogic<ZGameLogic>()?.Object.Get<ZEnergyLogic>()?.NotifyButtonVisible();
    }

    extension(ZNewFeatureHelper)
    {
        /// <summary>A feature that is announced opens at just the level that the player has reached.</summary>
        public static bool HasNewFeatureUnlockThisLevel() => ZTableManager.Instance.GetNewFeature().entries
            .Any(static row => row.ShowUi == 1 && row.UnlockLevel == ZGameRuntime.UserData.GetLevel());
    }

    extension(ZDailyTaskLogic)
    {
        /// <summary>The tasks are open, and the player knows of them.</summary>
        public static bool IsAvaiable() => ZGameRuntime.Instance.GetLogic<ZDailyTaskLogic>()?.IsButtonVisible() == true;
    }

    /// <summary>The workshop is open, and the player knows of it.</summary>
    public static bool IsAvailable(this ZTarImproveLogic workshop) => workshop.IsButtonVisible();
}

namespace Orvane;

public static class SpareAds
{
    extension(AdManager ads)
    {
        /// <summary>All ads come from this service from now on.</summary>
        public void Use(IAdMediation service, string appId, string appKey)
        {
            service.SetLogDebug(Host.Current.Development);
            service.Init(appId, appKey);
            ads.UseVideos(new MediatedAds<IRewardedVideoCallbacks>(service.RewardedVideos, static unit => new ATCallbackListener(unit)));
            ads.UseInterstitials(new MediatedAds<IInterstitialCallbacks>(service.Interstitials, static unit => new InterstitialCallback(unit)));
        }

        public bool IsRewardVideoReady() => ads.IsVideoReady();

        /// <summary>No page has room for a banner.</summary>
        public void InitBannerAd() { }
        public void ShowBannerAd() { }
        public void HideBannerAd() { }
    }

    extension(ZGameTools)
    {
        public static bool IsAutoPopRewardInter() => false;
        public static bool IsShowNewGame() => false;
        public static int GetRemoteIosVersion() => 0;
        public static bool IsRemoteIosPrivilege() => false;
        public static bool IsOpenLevelProtect() => true;
        public static long GetServerVersion() => -1;

        /// <summary>The safe area is the whole canvas: nothing to undo.</summary>
        public static void AdjustSafeAreaInverse(RectNode node) { }
    }
}

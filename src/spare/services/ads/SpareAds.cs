namespace Orvane;

public static class SpareAds
{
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

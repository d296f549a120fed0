/*
 * Compares the memory in megabytes with two limits and leaves the result in the static state of
 * ZQualityHelper and ZRawImageManager. registerEvents runs Init first; a later DebugSetRAM only
 * stores its figure, which a later Init reads in an alpha build.
 */
namespace Orvane;

/// <summary>Sorts the machine into one of three tiers by its memory.</summary>
public sealed class ZQualityLogic : ZLogicBase
{
    public const string debugRamKey = "orvane_debug_ram";

    private const int LowMemory = 950;
    private const int MiddleMemory = 1300;

    protected override void registerEvents()
    {
        Init();
        GetEventComp().Listen<DebugSetRAM>(e => KeyValueStore.Set(debugRamKey, e.ram));
    }

    private static void Init()
    {
        var memory = Machine.MemoryMb;
        if (ZGameConfig.BuildEnv == ZGameConfig.BUILD_ENV_ALPHA && KeyValueStore.GetInt(debugRamKey) is var pretended and >= 1)
            memory = pretended;

        ZQualityHelper.unloadSound = memory < MiddleMemory;
        ZQualityHelper.enableNotify = memory >= LowMemory;
        ZQualityHelper.enableAnalytics = memory >= MiddleMemory;
        // At 1000 the delay becomes 10; from 1300 up it keeps the value it had.
        if (memory < LowMemory)
            ZRawImageManager.delayTime = 5;
        else if (memory < MiddleMemory)
            ZRawImageManager.delayTime = 10;
    }
}

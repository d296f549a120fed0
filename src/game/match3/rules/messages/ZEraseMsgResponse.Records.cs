namespace ZMatch3;

public sealed partial class ZEraseMsgResponse
{
    /// <summary>The outcome of a swap.</summary>
    public enum SwapType
    {
        /// <summary>The pieces go back.</summary>
        INVALID,

        /// <summary>The swap stands, and the other direction would give the same.</summary>
        REVERSIBLE,

        /// <summary>The swap stands, and the other direction would give something else.</summary>
        IRREVERSIBLE,
    }

    public delegate bool CanGenerate(ZEraseMap map, ZCoordinate co);
    public delegate IEraseAnim[]? GenElement(ZEraseElement e, float delay);
    public delegate IEraseAnim[]? ModifyElement(ZEraseElement oldElement, ZEraseElement newElement, float delay);

    public struct GenData
    {
        public ZCoordinate co;
        public ZElementName name;
        public float animDelay;
        public CanGenerate? canGenerate;
        public GenElement? generateAnim;
        public Action<ZEraseElement>? callback;
    }

    public struct ModifyData
    {
        public ZEraseElement element;
        public ZElementName toName;
        public float animDelay;
        public ModifyElement? onModify;
        public Action<ZEraseElement>? callback;
    }

    public struct BlockCellData
    {
        public ZCoordinate co;
        public int segCount;
    }

    public struct RocketTargetData
    {
        public ZCoordinate co;
        public uint segCount;
    }
}

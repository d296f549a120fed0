/*
 * Answers questions about levels: the file of a level, the piece behind a colour target, and what
 * the layers of a map page hold.
 */
namespace Orvane;

public static class SpareLevels
{
    extension(ZGameTools)
    {
        // An unknown id gives an empty name, not null.
        public static string GetLevelFileName(int levelId) => ZTableManager.Instance.GetLevelByID(levelId)?.LevelFile ?? "";
    }

    /// <summary>
    /// The target's distance from NORMAL_A is added to the element's NORMAL_A, so both enums must
    /// keep these colours in the same order.
    /// </summary>
    extension(ZTargetHelper)
    {
        /// <summary>The piece of a colour target; NULL for every other target.</summary>
        public static ZElementName GetTargetName(ZLvTarget target) =>
            target is >= ZLvTarget.NORMAL_A and <= ZLvTarget.NORMAL_F ? ZElementName.NORMAL_A + (target - ZLvTarget.NORMAL_A) : ZElementName.NULL;
    }

    extension(ZEraseMapData page)
    {
        public List<ZElementLayer> GetAllLayers() => page.layers.ConvertAll(layer => ZNames<ZElementLayer>.Parse(layer.layer));

        public bool IsElementLevel(ZElementName kind, ZElementLayer layer) => page.GetLayer(layer)?.Contains(kind.ToString()) ?? false;

        // Each name is parsed and looked up in the element table; a name without a row doesn't
        // match, and a missing layer gives false.
        public bool IsGroupLevel(ZElementGroup group, ZElementLayer layer) => page.GetLayer(layer)?.Exists(
            name => ZTableManager.Instance.GetM3ElementByID(ZNames<ZElementName>.Parse(name))?.Group == group) ?? false;
    }
}

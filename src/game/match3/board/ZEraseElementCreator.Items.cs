/*
 * Rolls the kinds of the pieces that enter a page, from lists in its level data. The element
 * creator picks a source by generator cell and calls RollName; for a normal piece the map then
 * asks RollJelly for a coat. CreatorNormal sets its weights in the constructor, and
 * ClearElementWeight later drops some to 0, as when the jam bags run out. CreatorCollection stands
 * outside that path: the map checks needDrop after a drop, turns new pieces into what RollName
 * gives and reports them through AddDrops.
 */
namespace ZMatch3;

/// <summary>The sources of pieces.</summary>
public sealed partial class ZEraseElementCreator
{
    public abstract class CreatorItem
    {
        public abstract bool hasJelly { get; }
        public abstract ZElementName RollName();

        /// <summary>The coat of a new piece, or NULL.</summary>
        public abstract ZElementName RollJelly();
        public abstract void ClearElementWeight(ZElementName[] elementName);
        public abstract CreatorType creatorType { get; }

        /// <summary>Pieces of the colour can come from here.</summary>
        public abstract bool DropColor(int color);
    }

    /// <summary>Drops kinds by weight.</summary>
    public sealed class CreatorNormal : CreatorItem
    {
        /// <summary>
        /// Keeps fractions of an override in a whole weight: 0.25 becomes 2500.
        /// </summary>
        private const int WEIGHT_SCALE_BASE = 10000;

        // What drops once the bonus time has made its share of special pieces, and from an empty list.
        private static readonly ZElementName[] _elements6 =
        [
            ZElementName.NORMAL_A, ZElementName.NORMAL_B, ZElementName.NORMAL_C,
            ZElementName.NORMAL_D, ZElementName.NORMAL_E, ZElementName.NORMAL_F,
        ];
        private static readonly int[] _weights6 = [1, 1, 1, 1, 1, 1];

        /// <summary>
        /// Runs parallel to elements: the same index gives the kind and its weight.
        /// </summary>
        private readonly int[] _weights;

        private bool _isEmptyLogged;

        // Chances in percent of the three coats.
        private readonly int[] _jellyProbability = new int[3];

        public CreatorNormal(ZEraseMapData.CreatorData data, int index, ZEraseMapExtraData? extraMapData)
        {
            creatorType = data.creatorType;
            elements = new ZElementName[data.elements.Count];
            _weights = new int[elements.Length];
            Dictionary<ZElementName, float>? overrides = null;
            extraMapData?.defaultDropWeightModify2.TryGetValue(index, out overrides);

            for (var i = 0; i < elements.Length; i++)
            {
                var entry = data.elements[i];
                var name = elements[i] = ZNames<ZElementName>.Parse(entry.k);
                // Coats get a chance instead of a weight: their entry in _weights stays 0, and
                // overrides do not reach them.
                if (name is >= ZElementName.JELLY_L1 and <= ZElementName.JELLY_L3)
                {
                    _jellyProbability[name - ZElementName.JELLY_L1] = entry.v;
                    hasJelly = true;
                    continue;
                }
                // Multiplied as long, since an entry of 300000 gives 3,000,000,000, more than an
                // int holds; the cap then makes the cast fit.
                _weights[i] = (int)Math.Min((long)entry.v * WEIGHT_SCALE_BASE, int.MaxValue);
                if (overrides is null || !overrides.TryGetValue(name, out var percent))
                    continue;
                // The override replaces the weight and does not scale it: an entry of 3 gives
                // 30000, and an override of 1.5 turns that into 15000.
                var weight = (int)(percent * WEIGHT_SCALE_BASE);
                Log.Info($"Modify drop {name} {_weights[i]}->{weight}");
                _weights[i] = weight;
            }
        }

        public ZElementName[] elements { get; }
        public override bool hasJelly { get; }
        public override CreatorType creatorType { get; }

        public override ZElementName RollName()
        {
            if (elements.Length == 0 && !_isEmptyLogged)
            {
                Log.Error("something drops from an empty list: colours come instead");
                _isEmptyLogged = true;
            }
            // Without a running flow the bonus test yields null, which is not true, so the
            // creator's own list is used.
            return elements.Length == 0 || ZPlayedLevel.current?.eraseFlow?.IsBonusTimeReachMax() == true
                ? ZEraseRandom.RandomElementByWeight(_elements6, _weights6)
                : ZEraseRandom.RandomElementByWeight(elements, _weights);
        }

        public override ZElementName RollJelly()
        {
            if (!hasJelly)
                return ZElementName.NULL;
            // Coats are tried in order, each with its own roll, and the first hit wins: a later
            // chance counts only after the earlier ones missed. The test for more than 0 keeps a
            // roll of 0 from passing for a coat without a chance.
            for (var i = 0; i < _jellyProbability.Length; i++)
            {
                if (_jellyProbability[i] > 0 && ZEraseRandom.Range(0, 100) <= _jellyProbability[i])
                    return ZElementName.JELLY_L1 + i;
            }
            return ZElementName.NULL;
        }

        /// <summary>
        /// Zeroes weights and removes nothing, so that elements and _weights stay aligned; no later
        /// step restores them.
        /// </summary>
        public override void ClearElementWeight(ZElementName[] elementName)
        {
            for (var i = 0; i < elements.Length; i++)
            {
                if (Array.IndexOf(elementName, elements[i]) >= 0)
                    _weights[i] = 0;
            }
        }

        public override bool DropColor(int color)
        {
            for (var i = 0; i < elements.Length; i++)
            {
                // A kind whose weight was cleared no longer counts, nor does one without a table
                // row.
                if (_weights[i] > 0 && ZTableManager.Instance.GetM3ElementByID(elements[i]) is { Group: ZElementGroup.NORMAL } row
                    && row.EraseColor == color)
                    return true;
            }
            return false;
        }
    }

    /// <summary>Turns dropped pieces into animals while the board has too few.</summary>
    public sealed class CreatorCollection(ZEraseMapData.CollectionTarget data) : CreatorItem
    {
        private readonly ZElementName[] _elements = [.. data.elements.Select(ZNames<ZElementName>.Parse)];

        /// <summary>Animals wanted on the board.</summary>
        public int min { get; } = data.min;

        /// <summary>The most that appear in the level.</summary>
        public int total { get; } = data.total;

        /// <summary>How many have appeared.</summary>
        public int dropped { get; private set; }
        public bool isEnable { get; } = data.isTarget;
        public bool needDrop => isEnable && dropped < total;

        public override bool hasJelly => false;
        public override CreatorType creatorType => CreatorType.Default;

        /// <summary>
        /// RollName does not count by itself: the caller must add each animal it places, or
        /// needDrop stays true past total.
        /// </summary>
        public void AddDrops(int count) => dropped += count;
        public override ZElementName RollName() => ZEraseRandom.RandomElement(_elements);
        public override ZElementName RollJelly() => ZElementName.NULL;
        public override void ClearElementWeight(ZElementName[] elementName) { }
        public override bool DropColor(int color) => false;
    }
}

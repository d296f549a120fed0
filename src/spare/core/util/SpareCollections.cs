/*
 * Adds list, cost and compression helpers that are called as static members of CommonUtils.
 * CompressToArray and DecompressToArray belong together: the first writes raw deflate data with
 * one extra byte, the second reads it back.
 */
using System.IO.Compression;

namespace Orvane;

public static class SpareCollections
{
    extension(CommonUtils)
    {
        /// <summary>The index of the first largest value, 0 without any.</summary>
        public static int GetListMaxIndex(List<int> list)
        {
            var max = 0;
            for (var i = 1; i < list.Count; i++)
                if (list[i] > list[max])
                    max = i;
            return max;
        }

        // A null or empty list gives false, a single value true.
        public static bool IsAllTheSame(List<int>? list) => list is { Count: > 0 } && list.TrueForAll(value => value == list[0]);

        public static T[] CollectionToArray<T>(ICollection<T> col) => [.. col];

        /// <summary>Adds the coins that all levels up to this one cost together.</summary>
        public static void GetCostCoin(int level, ref int cost) => cost += 120 * level * level;

        /// <summary>The data deflated, and one zero byte behind.</summary>
        public static byte[] CompressToArray(byte[] data)
        {
            using var packed = new MemoryStream();
            // The inner block must end before the zero byte is written, because disposing the
            // deflater flushes its last block; leaveOpen keeps the target usable after that.
            using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal, leaveOpen: true))
                deflate.Write(data);
            packed.WriteByte(0);
            return packed.ToArray();
        }

        public static byte[] DecompressToArray(byte[] data)
        {
            using var plain = new MemoryStream();
            // Inflating stops at the end mark of the deflate data, so the extra zero byte never
            // reaches the result.
            using var inflate = new DeflateStream(new MemoryStream(data), CompressionMode.Decompress);
            CopyToDst(inflate, plain, 1024);
            return plain.ToArray();
        }

        public static void CopyToDst(Stream source, Stream destination, int bufferLength) => source.CopyTo(destination, bufferLength);
    }
}

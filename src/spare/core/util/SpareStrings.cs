using static Orvane.CommonUtils;

namespace Orvane;

public static class SpareStrings
{
    extension(CommonUtils)
    {
        /// <summary>As <see cref="ParseEnum{T}"/>, but a text that isn't exactly a name gives the default.</summary>
        public static T TryParseEnum<T>(string k, T defaultEnum, bool ignoreCase = false) where T : struct, Enum =>
            Enum.GetNames<T>().Contains(k) ? ParseEnum<T>(k, ignoreCase) : defaultEnum;

        /// <summary>The text without the digits at its end.</summary>
        public static string CarveEndNum(string str)
        {
            var end = str.Length;
            while (end > 0 && char.IsNumber(str[end - 1]))
                end--;
            return str[..end];
        }

        public static string JoinIdsToString(List<int> ids, string sep) => string.Join(sep, ids);

        /// <summary>Reads groups such as "(1,2)(3,4)" into a list each; groups without a number are left out.</summary>
        public static void SplitStringToIdArrays(List<List<int>> results, string str, char sepBase, char sepLeft, char sepRight)
        {
            results.Clear();
            foreach (var piece in str.Replace(" ", "").Split(sepLeft))
            {
                var ids = new List<int>();
                SplitStringToIds(ids, piece.TrimEnd(sepRight, sepBase), sepBase);
                if (ids.Count > 0)
                    results.Add(ids);
            }
        }

        /// <summary>Takes "address:port" apart.</summary>
        public static void ParseHost(string host, out string addr, out int port)
        {
            var pieces = host.Split(':');
            addr = pieces[0];
            port = int.Parse(pieces[1]);
        }

        public static string ToPrettyString<K, V>(Dictionary<K, V> dict) where K : notnull =>
            "{" + string.Concat(dict.Select(entry => $" {entry.Key}={entry.Value} ")) + "}";

        /// <summary>Sorts a text for good into one of so many groups.</summary>
        public static int GroupByString(string str, int groupCount) => (int)(HashString(str) % ((uint)groupCount * 25) / 25);

        /// <summary>Where the pattern stands in the text, look-alike letters included; matches may overlap.</summary>
        public static List<int> KMPSearch(string text, string pattern)
        {
            var found = new List<int>();
            if (pattern.Length == 0)
            {
                if (text.Length == 0)
                    found.Add(0);
                return found;
            }
            for (var start = 0; start <= text.Length - pattern.Length; start++)
            {
                var same = 0;
                while (same < pattern.Length && SameCharForBadWord(text[start + same], pattern[same]))
                    same++;
                if (same == pattern.Length)
                    found.Add(start);
            }
            return found;
        }

        /// <summary>Notes for each place of a pattern how many of its first letters also end there; look-alike ones don't count.</summary>
        /// <param name="lpsArray">As long as the pattern.</param>
        public static void LongestPrefixSuffix(string pattern, int[] lpsArray)
        {
            var same = 0;
            for (var i = 0; i < pattern.Length; i++)
            {
                while (same > 0 && pattern[i] != pattern[same])
                    same = lpsArray[same - 1];
                if (i > 0 && pattern[i] == pattern[same])
                    same++;
                lpsArray[i] = same;
            }
        }

        /// <summary>A hash that is the same in every run and on every machine.</summary>
        public static uint HashString(string str)
        {
            var hash = 5381u;
            for (var i = str.Length - 1; i >= 0; i--)
                hash = unchecked(hash * 33) ^ str[i];
            return hash;
        }

        /// <summary>True for equal letters, whatever their case, and for those written for each other: 0 and o, and l, i and 1.</summary>
        public static bool SameCharForBadWord(char a, char b)
        {
            return Plain(a) == Plain(b);

            static char Plain(char c) => char.ToLowerInvariant(c) switch
            {
                '0' => 'o',
                'i' or '1' => 'l',
                var other => other,
            };
        }
    }
}

using System.Text.RegularExpressions;

namespace Orvane;

public sealed partial class ContentCheck
{
    [GeneratedRegex(@"\{\d+\}|<[^>]*>")]
    private static partial Regex Marks();

    // Every language has the same ids with the same placeholders and marks, sorted, so that two people can add rows.
    private void CheckTexts()
    {
        foreach (var (language, texts) in _texts)
        {
            var name = "string_" + language;
            var previous = "";
            foreach (var row in texts.entries)
            {
                Expect(string.CompareOrdinal(previous, row.Id) < 0, name, row.Id, "id", $"stands behind {previous}: sort the rows by id");
                Expect(row.GetValue("value").Trim() != "", name, row.Id, "value", "is empty");
                previous = row.Id;
            }
        }

        var (chs, en) = (_texts["chs"], _texts["en"]);
        foreach (var row in chs.entries)
        {
            if (en.GetEntryByID(row.Id) is not { } other)
                _faults.Add($"Table string_en: row {row.Id} is missing");
            else
                Expect(MarksOf(row).SequenceEqual(MarksOf(other)), "string_en", row.Id, "value", "has other placeholders or marks than in Chinese");
        }
        foreach (var row in en.entries)
            if (chs.GetEntryByID(row.Id) is null)
                _faults.Add($"Table string_chs: row {row.Id} is missing");

        static IEnumerable<string> MarksOf(ZTableString.Entry row) => Marks().Matches(row.GetValue("value")).Select(mark => mark.Value).Order();
    }
}

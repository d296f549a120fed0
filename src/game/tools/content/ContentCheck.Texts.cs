/*
 * Compares the text tables of the languages with each other, row by row. CheckTexts takes every
 * language in turn, so a missing row is found from a side that has it. Placeholders and marks are
 * compared only from the first language, or each difference would be reported from both sides.
 */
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
            var previous = "";
            foreach (var row in texts.entries)
            {
                var at = At("string_" + language, row.Id);
                // Strictly rising, so an id that stands there twice is reported too.
                at.Expect(string.CompareOrdinal(previous, row.Id) < 0, "id", $"stands behind {previous}: sort the rows by id");
                at.Expect(row.GetValue("value").Trim() != "", "value", "is empty");
                previous = row.Id;

                foreach (var (otherLanguage, others) in _texts)
                    if (others.GetEntryByID(row.Id) is not { } other)
                        _faults.Add($"Table string_{otherLanguage}: row {row.Id} is missing");
                    else if (language == _languages[0])
                        At("string_" + otherLanguage, row.Id).Expect(MarksOf(row).SequenceEqual(MarksOf(other)),
                            "value", $"has other placeholders or marks than in string_{language}");
            }
        }

        // Sorting lets a translation change the word order: "{1} of {0}" matches "{0}: {1}", but a
        // mark used twice must be there twice.
        static IEnumerable<string> MarksOf(ZTableString.Entry row) => Marks().Matches(row.GetValue("value")).Select(mark => mark.Value).Order();
    }
}

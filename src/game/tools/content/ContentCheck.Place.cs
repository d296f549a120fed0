/*
 * Puts single columns of one table row to the test and turns each failure into a fault that names
 * table, row and column. At binds a Place to a row, and the checks of the other tables call its
 * methods column by column. Broken references and bad values go through Expect into the shared
 * fault list, while File gathers absent paths by kind in _missingFiles. A failed test only adds
 * its line, so the caller goes on to the next column.
 */
namespace Orvane;

public sealed partial class ContentCheck
{
    /// <summary>
    /// Stands for a fragment still to be chosen, so ShownDrop counts it as chance and level chests
    /// may not hold it.
    /// </summary>
    private const int RandomFragment = 113;

    private Place At(string table, object id) => new(this, table, id);

    /// <summary>A row under the check. What one of its columns names must exist.</summary>
    private readonly struct Place(ContentCheck check, string table, object id)
    {
        private ZTableManager Tables => check._tables;

        public void Expect(bool sound, string column, string cause)
        {
            if (!sound)
                check._faults.Add($"Table {table}, row {id}, column {column}: {cause}");
        }

        /// <summary>
        /// Looks in one language only; CheckTexts reports an id that another language lacks.
        /// </summary>
        public void Text(string column, string? text) =>
            Expect(text is not null && check._texts["chs"].GetEntryByID(text) is not null, column, $"there is no text \"{text}\"");

        /// <summary>
        /// Compares with the names, exact in case, so a number such as "3" fails here though
        /// Enum.TryParse would take it.
        /// </summary>
        public void Name<T>(string column, string? name) where T : struct, Enum =>
            Expect(Enum.GetNames<T>().Contains(name), column, $"\"{name}\" is no {typeof(T).Name}");

        public void Item(string column, int item, ZUserData.ItemType? type = null)
        {
            var entry = Tables.GetItemByID(item);
            Expect(entry is not null, column, $"there is no item {item}");
            // An absent item passes here, since the line above has reported it; without a type any
            // item will do.
            Expect(entry is null || type is null || entry.Type == type, column, $"item {item} is no {type}");
        }

        public ZTableDrop.Entry? Drop(string column, int drop)
        {
            var entry = Tables.GetDropByID(drop);
            Expect(entry is not null, column, $"there is no drop {drop}");
            return entry;
        }

        /// <summary>A drop that is rolled once to be shown and once more to be given: both must come out alike.</summary>
        public void ShownDrop(string column, int id)
        {
            if (Drop(column, id) is not { } drop)
                return;
            var certain = true;
            // An id above 0 in a rate or select slot already means chance; 0 and below are empty
            // slots.
            for (var i = 0; i < drop.RateDropCount; i++)
                certain &= drop.GetRateDropByIndex(i) <= 0;
            for (var i = 0; i < drop.SelectDropCount; i++)
                certain &= drop.GetSelectDropByIndex(i) <= 0;
            // A fixed group is certain when it names a real item and its count can't vary: 2 to 2
            // passes, 1 to 3 fails. A group that doesn't exist is passed over, because
            // CheckRewards reports it at the drop.
            for (var i = 0; i < drop.FixedDropCount; i++)
                if (Tables.GetDropGroupByID(drop.GetFixedDropByIndex(i)) is { } group)
                    certain &= group.ItemId is > 0 and not RandomFragment && group.Min == group.Max;
            Expect(certain, column, $"drop {id} is shown before it is given, so nothing in it may be left to chance");
        }

        public void Picture(string column, string? path) => File("pictures", column, path, ".svg", ".png", ".jpg");
        public void Template(string column, string? path) => File("templates", column, path, ".xml");

        public void Dialog(string column, string? name)
        {
            if (!CommonUtils.IsConfigStringNull(name))
                Template(column, "Dialogs/" + name);
        }

        public void File(string kind, string column, string? path, params string[] extensions)
        {
            Expect(!string.IsNullOrEmpty(path), column, $"names none of the {kind}");
            if (string.IsNullOrEmpty(path))
                return;
            // Paths carry no extension, and one file with any of those allowed is enough.
            foreach (var extension in extensions)
                if (System.IO.File.Exists(Path.Combine(check._resources, path + extension)))
                    return;
            if (!check._missingFiles.TryGetValue(kind, out var files))
                check._missingFiles.Add(kind, files = new SortedDictionary<string, string>(StringComparer.Ordinal));
            // A path that many rows ask for is kept once, and so counts as one fault in the
            // report.
            files.TryAdd(path, $"table {table}, row {id}, column {column}");
        }
    }
}

namespace Orvane;

/// <summary>A row of a data table. Only the elements of <see cref="strCol"/> change after loading.</summary>
public abstract class ZTableEntry<TId>(ZTableRow row) where TId : notnull
{
    private readonly ZTableColumns _columns = row.Columns;
    private readonly string[] _loaded = row.Raw;

    /// <summary>
    /// The raw texts of all columns by their _ID: escapes undone, the empty text for anything that is no text.
    /// The text table's users rewrite them.
    /// </summary>
    public readonly string[] strCol = [.. row.Raw];

    public TId Id { get; } = row.Id<TId>();

    /// <summary>The raw text of a column as it was loaded; the empty text for a key that the table doesn't have.</summary>
    public string GetValue(string key) => _columns.IndexOf(key) is >= 0 and var column ? _loaded[column] : "";

    private protected static int At(int[] values, int idx) => (uint)idx < (uint)values.Length ? values[idx] : -1;
    private protected static float At(float[] values, int idx) => (uint)idx < (uint)values.Length ? values[idx] : -1;
    private protected static string At(string[] values, int idx) => (uint)idx < (uint)values.Length ? values[idx] : "";
}

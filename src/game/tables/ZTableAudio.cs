/*
 * Gives sounds and music their clip, volume and play type by numeric id. Entry reads the cells
 * once while the base class loads the table; GetEntryByID then answers null for an id that has no
 * row.
 */
namespace Orvane;

/// <summary>Sounds and music. The ids 6, 7, 8, 21 and 22 are those of ButtonSound.</summary>
public sealed class ZTableAudio() : ZTable<int, ZTableAudio.Entry>("audio", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "audio.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_TYPE = "type", KEY_RESOURCE = "resource", KEY_VOLUME = "volume",
        KEY_PLAYTYPE = "playtype";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_TYPE, ID_RESOURCE, ID_VOLUME, ID_PLAYTYPE,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    /// <summary>
    /// The initializers below run before the constructor of ZTableEntry, so these columns are read
    /// ahead of Id.
    /// </summary>
    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        public int Type { get; } = row.Int(KEY_TYPE);
        /// <summary>The clip's name.</summary>
        public string Resource { get; } = row.Text(KEY_RESOURCE);
        public float Volume { get; } = row.Float(KEY_VOLUME);
        /// <summary>See ZAudioManager.PlayType.</summary>
        public int Playtype { get; } = row.Int(KEY_PLAYTYPE);
    }
}

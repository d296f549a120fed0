/*
 * Reads the rules for dialogs that open unasked: condition and event as enumeration values, eat
 * and order as plain numbers.
 */
namespace Orvane;

/// <summary>Which dialogs may open by themselves on the way home, and in what order.</summary>
public sealed class ZTablePopDialog() : ZTable<int, ZTablePopDialog.Entry>("pop_dialog", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "pop_dialog.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_CONDITION = "condition", KEY_EVENT = "event", KEY_EAT = "eat",
        KEY_ORDER = "order";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_CONDITION, ID_EVENT, ID_EAT, ID_ORDER,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        /// <summary>
        /// A name in any case or a number in quotes, even one that no name stands for. A missing or
        /// unknown name is a fault and never a default; the same goes for Event.
        /// </summary>
        public ZPopDialogLogic.PopCondition Condition { get; } = row.Enum<ZPopDialogLogic.PopCondition>(KEY_CONDITION);
        public ZPopDialogLogic.PopEvent Event { get; } = row.Enum<ZPopDialogLogic.PopEvent>(KEY_EVENT);
        /// <summary>See ZPopDialogLogic.EatType.</summary>
        public int Eat { get; } = row.Int(KEY_EAT);
        /// <summary>
        /// 0 when missing, without a warning.
        /// </summary>
        public int Order { get; } = row.Int(KEY_ORDER);
    }
}

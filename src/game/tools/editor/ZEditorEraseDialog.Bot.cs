namespace ZMatch3Editor;

public sealed partial class ZEditorEraseDialog
{
    private void AIInfo() { }
    private void CancelBots() { }
    private ZEraseMapExtraData MakeExtraData(ZEraseMapData data) => new(data, 1);
}

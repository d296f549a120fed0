namespace ZMatch3Editor;

/// <summary>The page that the level editor is editing.</summary>
public sealed class ZEditorEraseMap : ZEraseMapBase
{
    public int realWidth { get; private set; }
    public int realHeight { get; private set; }

    public override void InitMap(int width, int height)
    {
        base.InitMap(width, height);
        SetRealSize(width, height);
    }

    /// <summary>The part of the grid that the level uses, from its lower left corner.</summary>
    public void SetRealSize(int w, int h) => (realWidth, realHeight) = (w, h);
}

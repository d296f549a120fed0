/*
 * Lays the floor from the cells of the edited map and writes numbers on the ends of worm holes.
 * InitEditorMap sizes the mesh and centres the node, then has SyncEditorGround draw the cells;
 * after an edit SyncEditorGround alone is enough. The numbers go on the markers in _wormHoles,
 * which AddWormHole fills, so a hole must be added before it can get one.
 */
using ZMatch3Editor;

namespace ZMatch3;

// The floor while a level is edited: it follows the edited cells.
public sealed partial class ZEraseGroundView
{
    private const int LABEL_SIZE = 30, LABEL_ORDER = 1000000;

    public void InitEditorMap(ZEditorEraseMap eraseMap)
    {
        _wormHoles = new SceneObject?[eraseMap.width, eraseMap.height];
        _groundMesh!.InitMap(ZEraseDefine.DEFAULT_MAP_W, ZEraseDefine.DEFAULT_MAP_H, ZEraseDefine.CELL_SIZE, new ZUVGroundAdapter());
        Node.LocalPosition = new(-ZEraseDefine.mapWidthInPixel / 2f, -ZEraseDefine.mapHeightInPixel / 2f, 0);
        SyncEditorGround(eraseMap);
    }

    public void SyncEditorGround(ZEditorEraseMap eraseMap)
    {
        // The loop only sets pieces and clears none, so a cell that was erased leaves the floor
        // through this step.
        _groundMesh!.CleanMesh();
        for (var x = 0; x < ZEraseDefine.DEFAULT_MAP_W; x++)
        {
            for (var y = 0; y < ZEraseDefine.DEFAULT_MAP_H; y++)
            {
                if (isEditorHasCell(eraseMap, new(x, y)))
                    _groundMesh.SetPiece(x, y, true);
            }
        }
        _groundMesh.UpdateMesh();
    }

    /// <summary>
    /// The bounds come first: &amp;&amp; stops at the first false, so GetPiece is not asked for a
    /// cell outside the map.
    /// </summary>
    public bool isEditorHasCell(ZEditorEraseMap editorMap, ZCoordinate co) =>
        co.IsInBox(editorMap.realWidth, editorMap.realHeight)
        && editorMap.IsInside(co)
        && editorMap.GetPiece(co)?.name != ZElementName.NULL;

    /// <summary>Writes a number on a worm hole's end: both ends of a pair carry the same.</summary>
    public void SetWormHoleColor(ZCoordinate co, int index)
    {
        if (At(_wormHoles, co) is not { } marker)
            return;
        // A label from an earlier call is written over, so numbers do not pile up. Index 0 reads
        // "1".
        var label = marker.Below<TextView>().FirstOrDefault() ?? CreateLabel("", marker.Node, Vector2.Zero, 0);
        label.Text = (index + 1).ToString();
    }

    public TextView CreateLabel(string txt, Node parent, Vector2 position, int offset)
    {
        var holder = new SceneObject(txt, parent.Object) { Layer = ZEraseDefine.M3_Layer };
        holder.Node.LocalPosition = new(position.X, position.Y + offset, 20);
        var label = holder.Add<TextView>();
        label.Text = txt;
        label.FontSize = LABEL_SIZE;
        label.Color = new(0, 0, 0);
        label.SortingLayer = ZEraseDefine.ORDER_LAYER_UI;
        label.SortingOrder = LABEL_ORDER;
        var rim = holder.Add<Outline>();
        (rim.Color, rim.Width) = (new(1, 1, 1), 3);
        return label;
    }
}

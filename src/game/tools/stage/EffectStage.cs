/*
 * Finds the effects by listing the XML files of the pool's folder, so a new file shows up without
 * a change here. Fill scales and lays out the grid; Place adds a caption and the restarting effect
 * to each cell.
 */
namespace Orvane;

/// <summary>All effects of the board side by side, each begun anew every two seconds.</summary>
internal sealed class EffectStage : IStageFiller
{
    private const int Columns = 10;
    private static readonly Vector2 step = new(188, 176);

    public string Template => "Effects";

    public void Fill(SceneObject shown)
    {
        shown.Node.SetParent(null);
        if (Scene.Find("ground") is { } ground)
            ground.Active = false;
        var folder = Path.Combine(Files.Content, "Resources", ZEraseElementPool.FX_PATH);
        var names = Directory.EnumerateFiles(folder, "*.xml").Select(file => Path.GetFileNameWithoutExtension(file)!).Order(StringComparer.OrdinalIgnoreCase).ToArray();
        // Rounds the rows up and shrinks the grid only if it is too tall: 70 names make 7 rows,
        // 1232 high, so the scale is about 0.86.
        var size = Math.Min(1, 1060 / (step.Y * ((names.Length + Columns - 1) / Columns)));
        shown.Node.LocalScale = new(size);
        // Centres the columns, from -846 to 846; dividing 440 by the scale keeps the top row's
        // height unchanged after scaling.
        for (var i = 0; i < names.Length; i++)
            Place(names[i], new Vector2(i % Columns - (Columns - 1) / 2f, -(i / Columns)) * step + new Vector2(0, 440 / size), shown);
    }

    private static void Place(string name, Vector2 place, SceneObject shown)
    {
        var cell = new SceneObject(name, shown);
        cell.Node.LocalPosition = new(place, 0);
        var label = new SceneObject("name", cell).Add<TextView>();
        label.Node.LocalPosition = new(0, -78, 0);
        label.Text = name;
        label.FontSize = 17;
        label.SortingLayer = ZEraseDefine.ORDER_LAYER_UI;
        var fx = ZEraseElementPool.Instance.GetFx(name, cell.Node);
        CommonUtils.Repeat(cell, 2, () =>
        {
            fx.Active = false;
            fx.Active = true;
        });
    }
}

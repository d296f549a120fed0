/*
 * Feeds the level editor random loads, sizes, tools and strokes, and after each round compares
 * three views of the level: the elements in the map, their pictures in the scene, and the saved
 * file. All choices come from one seeded Random, so a failure can be repeated from the seed and
 * round in its message. Agree ends by loading its own saved text, so the next round goes on from a
 * loaded level.
 */
namespace Orvane.Game.Tests;

/// <summary>Somebody who clicks about without sense: the picture, the model and the file must agree all the same.</summary>
public class RandomStrokesTests
{
    private static readonly string[] layers = ["Pieces", "Ground", "Vine", "Honey", "Ice cube", "Wood", "Bubble", "Flap", "Rope", "Wormhole", "Weights", "Other"];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Picture_model_and_saved_file_agree_after_thousands_of_strokes(int seed)
    {
        var chance = new Random(seed);
        using var designer = new Designer();
        // GetFiles promises no order, so the names are sorted; otherwise the same seed could pick
        // other files elsewhere.
        var files = Directory.GetFiles(Path.Combine(GameRun.Content, "Resources", "Levels"), "*.json").Order(StringComparer.Ordinal).ToArray();
        for (var round = 0; round < 50; round++)
        {
            if (chance.Next(6) == 0)
                designer.Editor.Load(ZEraseMapData.FromJson(File.ReadAllText(files[chance.Next(files.Length)])));
            if (chance.Next(4) == 0)
            {
                // Next leaves out its upper bound: widths run from 2 to 11 and heights from 2 to
                // 9, which is as much as the grid holds.
                designer.Type("Width", chance.Next(2, 12).ToString());
                designer.Type("Height", chance.Next(2, 10) + "\n");
                designer.Host.Step();
                // A question comes up only when the new size would cut something off.
                if (designer.Editor.tip != "")
                    designer.Answer("OK");
            }
            designer.Host.Click(layers[chance.Next(layers.Length)]);
            // Whatever lies below the layers: groups, tools, pictures.
            for (var i = 0; i < 3; i++)
                designer.Host.Tap(new Vector2(30 + chance.Next(1450), 1080 - 120 - chance.Next(3) * 34));
            designer.Host.Tap(new Vector2(1540, 4));
            // The cells span the largest board, so on a smaller one many strokes start, end or run
            // outside it.
            for (var stroke = 0; stroke < 20; stroke++)
                designer.Paint((chance.Next(11), chance.Next(9)), (chance.Next(11), chance.Next(9)));
            Agree(designer, $"seed {seed}, round {round}");
        }
        Assert.Empty(designer.Game.Errors);
    }

    private static void Agree(Designer designer, string when)
    {
        var (editor, map) = (designer.Editor, designer.Editor.mapController.eraseMap);
        var shown = new HashSet<ZEraseElementView>();
        for (var x = 0; x < map.width; x++)
        {
            for (var y = 0; y < map.height; y++)
            {
                // Walks all layers from NULL up to, but without, COUNT.
                for (var layer = ZElementLayer.NULL; layer < ZElementLayer.COUNT; layer++)
                {
                    if (map.GetElement(new(x, y), layer, ZCellShape.CENTER) is not { } element)
                        continue;
                    // The map can be larger than the level, and nothing may lie in the part beyond
                    // the real size.
                    Assert.True(x < map.realWidth && y < map.realHeight, $"{when}: {element} lies outside the level");
                    Assert.True(element.elementView is { } view && view.Object.Active && view.element == element, $"{when}: {element} has no picture");
                    shown.Add(element.elementView!);
                }
            }
        }
        // Pieces that wait above the level are not reached by the loops over the cells, but they
        // have pictures too.
        shown.UnionWith(map.GetAllPrePlacedElements().Select(element => element.elementView!));
        var there = editor.mapController.eraseMapBoard.currentMapGrid.elementRoot.Object.Below<ZEraseElementView>().ToHashSet();
        // SetEquals fails in both directions, for a picture left over as well as for one missing
        // from the scene. The message counts only those left over.
        Assert.True(there.SetEquals(shown), $"{when}: {there.Except(shown).Count()} pictures too many");

        var saved = editor.Save();
        var text = saved.ToJson();
        editor.Load(ZEraseMapData.FromJson(text));
        Assert.True(text == editor.Save().ToJson(), $"{when}: another file after loading");
    }
}

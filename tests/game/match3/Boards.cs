using System.Text;
using System.Text.RegularExpressions;

namespace Orvane.Game.Tests;

/// <summary>
/// Boards written as text, top row first, cells parted by blanks:
/// <code>
/// a b c d e f     the six colours; A to F their energy bombs
/// - | * @ +       the special pieces: row, column, bomb, colour, missile
/// . # ~ ?         a bare cell, no cell, a gap that pieces fall through, a random piece
/// stone2          every other kind by its name: STONE_L2, GIFT_BOX3 is giftbox3
/// a:ice1:sand2    covers and ground after the piece; .:jam1 on a bare cell
/// dish(3)         a parameter
/// [a] (b)         the move to make: the piece that the player takes, and where it goes; [+] alone is a double tap
/// </code>
/// </summary>
internal static partial class Boards
{
    private static readonly Dictionary<string, ZElementName> kinds = MakeKinds();
    private static readonly Dictionary<ZElementName, string> texts = kinds.ToDictionary(k => k.Value, k => k.Key);

    /// <summary>A board as it stands, in the same writing.</summary>
    public static string Draw(ZEraseMap map)
    {
        var rows = new List<string[]>();
        for (var y = map.height - 1; y >= 0; y--)
            rows.Add([.. Enumerable.Range(0, map.width).Select(x => Cell(map, new(x, y)))]);
        return Align(rows);
    }

    /// <summary>The same drawing in even columns and without the marks of a move.</summary>
    public static string Tidy(string drawing) => Align(Rows(drawing).ConvertAll(row => Array.ConvertAll(row, token => Mark().Replace(token, "$1"))));

    /// <summary>The cells marked in a drawing; the second is none for a double tap.</summary>
    public static (ZCoordinate From, ZCoordinate To) Move(string drawing) => (Find(drawing, '['), Find(drawing, '('));

    /// <summary>A page whose board looks so. Nothing enters it unless it is given something to drop.</summary>
    /// <param name="drops">What the top cell of each column drops, in the same writing: "a b c".</param>
    /// <param name="targets">What the page asks for: "JELLY 5, COIN 3". Without any, more purple than anybody will collect.</param>
    public static ZEraseMapData Page(string drawing, string drops = "", string targets = "NORMAL_F 9999", int limit = 20)
    {
        var rows = Rows(Tidy(drawing));
        var page = new ZEraseMapData { width = rows[0].Length, height = rows.Count, limit = limit };
        for (var y = 0; y < page.height; y++)
        {
            for (var x = 0; x < page.width; x++)
            {
                foreach (var part in rows[page.height - 1 - y][x].Split(':'))
                    Put(page, x + y * page.width, part);
            }
        }
        foreach (var target in targets.Split(',', StringSplitOptions.TrimEntries))
            page.targets.Add(new() { name = target.Split(' ')[0], count = int.Parse(target.Split(' ')[1]) });
        if (page.IsCoinLevel())
            page.mode = ZMapMode.TIME;
        if (drops.Length > 0)
            AddDrops(page, drops.Split(' '));
        return page;
    }

    private static void AddDrops(ZEraseMapData page, string[] drops)
    {
        page.creators.Add(new() { elements = [.. drops.Select(d => new ZEraseMapData.KeyValue { k = kinds[d].ToString(), v = 1 })] });
        for (var x = 0; x < page.width; x++)
        {
            for (var y = page.height - 1; y >= 0; y--)
            {
                if (!ZEraseDefine.HasCell(page.GetElement(new(x, y))))
                    continue;
                page.genPositions.Add(new() { x = x, y = y });
                break;
            }
        }
    }

    private static void Put(ZEraseMapData page, int index, string part)
    {
        var match = Parameter().Match(part);
        var kind = kinds[match.Groups[1].Value];
        var layer = ZEraseDefine.IsFixedElement(kind) ? ZTableManager.Instance.GetM3ElementByID(kind)!.Layer : ZElementLayer.OBJECT;
        var data = page.layers.Find(l => l.layer == layer.ToString());
        if (data is null)
        {
            var cells = page.width * page.height;
            data = new()
            {
                layer = layer.ToString(),
                elements = [.. Enumerable.Repeat(nameof(ZElementName.EMPTY), cells)],
                eleParams = [.. Enumerable.Repeat<string?>(null, cells)],
            };
            page.layers.Add(data);
        }
        data.elements[index] = kind.ToString();
        if (match.Groups[2].Success)
            data.eleParams[index] = match.Groups[2].Value;
    }

    private static string Cell(ZEraseMap map, ZCoordinate co)
    {
        if (map.GetCell(co) is not { } cell)
            return map.IsAirCell(co) ? "~" : "#";
        var text = new StringBuilder();
        text.Append(cell.Get(ZElementLayer.OBJECT, ZCellShape.CENTER) is { } piece ? Text(piece) : ".");
        for (var layer = ZElementLayer.FLAP; layer <= ZElementLayer.SAND; layer++)
        {
            if (layer != ZElementLayer.OBJECT && cell.Get(layer, ZCellShape.CENTER) is { } e)
                text.Append(':').Append(Text(e));
        }
        return text.ToString();
    }

    private static string Text(ZEraseElement e) => texts[e.name] + e switch
    {
        ZEraseDishElement dish => $"({dish.dishCount})",
        ZEraseColorBoxElement box => $"({box.woodColor})",
        ZEraseRainbowCakeElement cake => $"({cake.colors})",
        ZEraseFlapElement => $"({e.isActive})",
        ZEraseMouseHoleElement { holeState: ZEraseMouseHoleElement.HoleState.MOUSE } => "(1)",
        _ when e.HasSubscript => $"({e.param})",
        _ => "",
    };

    private static ZCoordinate Find(string drawing, char mark)
    {
        var rows = Rows(drawing);
        for (var row = 0; row < rows.Count; row++)
        {
            for (var x = 0; x < rows[row].Length; x++)
            {
                if (rows[row][x][0] == mark)
                    return new(x, rows.Count - 1 - row);
            }
        }
        return ZCoordinate.invalid;
    }

    private static List<string[]> Rows(string drawing) =>
        [.. drawing.Split('\n').Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).Where(row => row.Length > 0)];

    private static string Align(List<string[]> rows)
    {
        var widths = Enumerable.Range(0, rows[0].Length).Select(x => rows.Max(row => row[x].Length)).ToArray();
        return string.Join('\n', rows.Select(row => string.Join(' ', row.Select((cell, x) => cell.PadRight(widths[x]))).TrimEnd()));
    }

    private static Dictionary<string, ZElementName> MakeKinds()
    {
        var kinds = new Dictionary<string, ZElementName>
        {
            ["#"] = ZElementName.NULL,
            ["~"] = ZElementName.AIR,
            ["."] = ZElementName.EMPTY,
            ["?"] = ZElementName.RANDOM,
            ["-"] = ZElementName.LINE_H,
            ["|"] = ZElementName.LINE_V,
            ["*"] = ZElementName.BOMB,
            ["@"] = ZElementName.COLOR_ERASE,
            ["+"] = ZElementName.SQUARE_ERASE,
        };
        for (var color = 0; color < 6; color++)
        {
            kinds[((char)('a' + color)).ToString()] = ZElementName.NORMAL_A + color;
            kinds[((char)('A' + color)).ToString()] = ZElementName.ENERGYBOMB_A + color;
        }
        for (var kind = ZElementName.BALLOON; kind < ZElementName.COUNT; kind++)
            kinds.Add(LevelMark().Replace(kind.ToString(), "").ToLowerInvariant(), kind);
        return kinds;
    }

    [GeneratedRegex(@"^[\[(](.*)[\])]$")]
    private static partial Regex Mark();

    [GeneratedRegex(@"^([^(]+)(?:\((.*)\))?$")]
    private static partial Regex Parameter();

    [GeneratedRegex(@"_L(?=\d)|_")]
    private static partial Regex LevelMark();
}

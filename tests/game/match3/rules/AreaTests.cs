using System.Text.RegularExpressions;

namespace Orvane.Game.Tests;

/// <summary>How far effects reach. "x" marks the cells that they cover.</summary>
public class AreaTests
{
    private const string Field = """
        b b c c b b c
        c c b b c c b
        b b c c b b c
        c c b * c c b
        b b c c b b c
        c c b b c c b
        b b c c b b c
        """;

    [Fact]
    public void With_the_players_skill_bombs_reach_further()
    {
        var game = BoardGame.Start(Field);
        Assert.Equal("""
            b b c c b b c
            c c x x x c b
            b x x x x x c
            c x x x x x b
            b x x x x x c
            c c x x x c b
            b b c c b b c
            """, Mark(game, ZMapPickUtil.Bomb(game.Flow, new(3, 3), true, false)));
        Assert.Equal("""
            b b x x x b c
            c x x x x x b
            x x x x x x x
            x x x x x x x
            x x x x x x x
            c x x x x x b
            b b x x x b c
            """, Mark(game, ZMapPickUtil.SuperBomb(game.Flow, new(3, 3), true)));
    }

    /// <summary>Planks, stones and trapdoors stop a blast and lose a layer; what lies behind them is safe.</summary>
    [Fact]
    public void What_stops_an_explosion_shields_the_cells_behind_it() => BoardGame.Start("""
        b c b       d c
        c b d:wood2 b d
        b [*] c stone2 c
        c b d       b d
        b c c       d c
        """).Move().Shows("""
        b . b       d c
        . . d:wood1 b d
        . . .       stone1 c
        . . .       b d
        b . c       d c
        """);

    /// <summary>A rocket flies over holes up to the first cell that stops it, and ends the row at the edge.</summary>
    [Fact]
    public void A_rocket_passes_holes_and_stops_at_planks() => BoardGame.Start("""
        b # c [-] c # b:wood1 c
        b b c c   b b c       c
        """).Move().Shows("""
        . # . . . # b c
        b b c c b b c c
        """);

    /// <summary>Planks in the middle columns end their row, though the hit there belongs to the column.</summary>
    [Fact]
    public void Three_rows_and_columns_end_where_something_stops_them()
    {
        var game = BoardGame.Start("""
            b b c       c b b c
            c c b       b c c b
            b b stone2  c b b c
            c c b       * c c b
            b b c       c b b #
            c c b       b stone1 c b
            b b c       c b b c
            """);
        Assert.Equal("""
            b b c x x b c
            c c b x x c b
            b b x x x x x
            x x x x x x x
            x x x x x x #
            c c x x x c b
            b b x x b b c
            """, Mark(game, ZMapPickUtil.ThreeLine(game.Map, new(3, 3))));
    }

    /// <summary>Grass in the middle spreads over the nine cells around, then along the rows and columns.</summary>
    [Fact]
    public void Grass_rides_on_three_rows_and_columns_up_to_what_stops_it()
    {
        var game = BoardGame.Start("""
            b b c       c b b c
            c c b       b c c b
            b b stone2  c b b c
            c c b       *:jam c c b
            b b c       c b b #
            c c b       b stone1 c b
            b b c       c b b c
            """);
        Assert.Equal("""
            b b c x x b c
            c c b x x c b
            b b s x x x x
            x x x * x x x
            x x x x x x #
            c c x x x c b
            b b x x b b c
            """, Mark(game, ZMapPickUtil.JamThreeLine(game.Map, new(3, 3))));
    }

    /// <summary>The board with the cells crossed out, everything else by its first letter.</summary>
    private static string Mark(BoardGame game, List<ZCoordinate> cells)
    {
        var rows = Boards.Draw(game.Map).Split('\n').Select(row => Regex.Matches(row, @"\S+").Select(m => m.Value[0]).ToArray()).ToArray();
        foreach (var co in cells)
            rows[rows.Length - 1 - co.y][co.x] = 'x';
        return string.Join('\n', rows.Select(row => string.Join(' ', row)));
    }
}

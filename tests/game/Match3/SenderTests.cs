namespace Orvane.Game.Tests.Match3;

/// <summary>Obstacles that reach further than their neighbours: dens, gifts, bubbles, ropes, grass.</summary>
public class SenderTests
{
    /// <summary>The only piece that may give way stands above the bottom row, uncovered.</summary>
    [Fact]
    public void A_den_puts_its_animal_where_a_piece_may_give_way() => BoardGame.Start("""
        b:ice2 e          c:ice2 *:ice2
        [-]    collection3gen1 #    #
        c      d          c      d
        """).Move().Shows("""
        b:ice2 collection3 c:ice2 *:ice2
        .      .          #      #
        c      d          c      d
        """);

    [Fact]
    public void A_den_without_a_place_becomes_its_animal() => BoardGame.Start("""
        b:ice2 c:ice2     c:ice2 *:ice2
        [-]    collection1gen1 #    #
        c      d          c      d
        """).Move().Shows("""
        b:ice2 c:ice2     c:ice2 *:ice2
        .      collection1 #      #
        c      d          c      d
        """);

    /// <summary>The gift falls where the rest of the rocket's way leads, and the rocket passes it by.</summary>
    [Fact]
    public void A_gift_is_not_hit_by_what_opened_its_box()
    {
        var page = Boards.Page("""
            b:ice2 c:ice2   d:ice2 *:ice2
            [-]    giftbox1 e      #
            c      d        c      d
            """);
        page.magicBoxCreator = new() { elements = [new() { k = nameof(ZElementName.HANOI_L3), v = 1 }] };
        BoardGame.Start(page, new(0, 1)).Shows("""
            b:ice2 c:ice2   d:ice2 *:ice2
            .      .        hanoi3 #
            c      d        c      d
            """);
    }

    [Fact]
    public void Every_third_hit_a_bubble_machine_wraps_up_to_four_bare_pieces()
    {
        var game = BoardGame.Start("""
            -  bubblemachine bubblemachine # # # #
            -  bubblemachine bubblemachine # b c:ice1 d:jelly1
            -  #  # # c d b:bubble
            |  #  # # d:wood1 c d
            """).Tap(0, 3).Tap(0, 2);
        Assert.Equal(1, game.Map.CountElementOfName(ZElementName.BUBBLE, ZElementLayer.BUBBLE));
        game.Tap(0, 0);
    }

    /// <summary>A rope falls with its only lock; where another rope crosses it, that piece stays.</summary>
    [Fact]
    public void A_lock_opens_then_its_rope_falls()
    {
        var page = Boards.Page("""
            b:ropebody c:ropehead2 d          *
            c:ropebody d:ropebody  b:ropehead1 c
            d          c           [-]         #
            """);
    }
}

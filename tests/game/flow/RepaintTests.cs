/*
 * Plays the game on a headless host and checks that a picture kept up by partial repaints equals
 * one drawn anew. Each test makes a game, wraps its host in a Window and alternates input with
 * Window.Show, which steps the game and repaints one kept surface. On every eighth frame, if it
 * was not drawn whole, Compare notes differences in a list, and Check fails at the end if there
 * are any. Window.Parts counts the frames not drawn whole; the tests of resting scenes set it to
 * zero and then assert on it.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvane.Game.Tests;

/// <summary>A window draws only what has changed where that is little. It must show the same as if all had been drawn.</summary>
public sealed class RepaintTests
{
    // A round corner that lies on the edge of a part is smoothed a little otherwise, in a pixel or two.
    private const int Rounding = 2, Corners = 8;

    [Theory]
    [InlineData(1, true)]
    [InlineData(30, false)]
    public void A_played_level_is_whole_with_its_lessons_effects_and_pause(int level, bool isNewcomer)
    {
        using var person = Person.At(level, isNewcomer: isNewcomer);
        using var window = new Window(person.Game.Host, always: true);
        var looks = 0;
        // The condition turns true when asked for the 61st time, so the length of play is set by
        // looks and not by the level's outcome; each look shows four frames.
        person.PlayUntil(() => ++looks > 60, look: () => window.Show(4));
        ZUIManager.Instance.PushDialog("Game_Setting_Dialog");
        window.Show(40);
        window.Check();
    }

    [Fact]
    public void A_beginner_whose_play_button_glows_lets_the_woods_rest_too()
    {
        using var person = Person.At(2);
        using var window = new Window(person.Game.Host);
        person.GoHome();
        person.Wait(25);
        window.Show(30);
        window.Parts = 0;
        window.Show(120);
        // Each of the 120 frames must be less than a whole repaint. As 15 of them (32, 40 and so
        // on to 144) fall on a multiple of 8, Check below also gets its more than ten comparisons.
        Assert.Equal(120, window.Parts);
        window.Check();
    }

    [Fact]
    public void At_home_dialogs_come_and_go_and_only_owl_and_fire_stay_awake()
    {
        using var person = Person.At(200);
        using var window = new Window(person.Game.Host);
        person.GoHome();
        foreach (var dialog in (string[])["Main_Setting_Dialog", "Main_Bag_Dialog", "Main_Improve_Dialog", "Main_Daily_Bonus_Dialog", "Main_Level_List_Dialog"])
        {
            ZUIManager.Instance.PushDialog(dialog);
            window.Show(50);
            ZUIManager.Instance.PopDialog(dialog);
            window.Show(30);
        }
        person.Wait(25);
        window.Show(30);
        window.Parts = 0;
        window.Show(60);
        Assert.Equal(60, window.Parts);
        person.Game.Host.Tap(new Vector2(960, 1000));
        window.Show(60);
        // Parts still holds 60 from before the tap, so under 100 means that fewer than 40 of these
        // 60 frames were partial: the tap has to cause whole repaints.
        Assert.True(window.Parts < 100);
        window.Check();
    }

    [Fact]
    public void In_the_level_editor_panels_and_cells_are_whole()
    {
        using var game = new GameRun("Editor", development: true);
        using var window = new Window(game.Host, always: true);
        game.Wait(3);
        window.Show(30);
        foreach (var caption in (string[])["Ground", "Pieces", "Colours", "Drops", "Bot", "Basic", "Coin", "Other"])
        {
            game.Host.Click(caption);
            window.Show(15);
            game.Host.Tap(new Vector2(700, 500));
            window.Show(15);
        }
        window.Check();
    }

    /// <summary>What a player's window shows, compared with pictures drawn anew.</summary>
    private sealed class Window : IDisposable
    {
        private const int Width = 384, Height = 216;
        private readonly HeadlessHost host;
        private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        private readonly Repainter repainter;
        private readonly List<string> faults = [];
        private int frame, compared;

        /// <param name="always">Draws in parts also what changes much.</param>
        public Window(HeadlessHost host, bool always = false)
        {
            this.host = host;
            repainter = always ? new(host.Painter, Width, Height) { Little = (2, 100) } : new(host.Painter, Width, Height);
        }

        /// <summary>Pictures of which only a part was drawn.</summary>
        public int Parts { get; set; }

        public void Show(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                host.Step();
                frame++;
                // The surface keeps its pixels between frames, so whatever the repainter leaves
                // out stays as it was. A frame drawn whole can hide no stale part and is neither
                // counted nor compared.
                if (repainter.Draw(surface.Canvas, anew: false) && repainter.DrewAll)
                    continue;
                Parts++;
                if (frame % 8 == 0)
                    Compare();
            }
        }

        public void Check()
        {
            Assert.Empty(faults);
            // Without this a run in which nothing was drawn in parts would pass with an empty
            // list.
            Assert.True(compared > 10, $"only {compared} pictures were drawn in parts");
        }

        private void Compare()
        {
            compared++;
            using var anew = host.Draw(Width, Height);
            using var expected = anew.Picture!.PeekPixels();
            using var shown = surface.PeekPixels();
            var a = expected.GetPixelSpan<byte>();
            var b = shown.GetPixelSpan<byte>();
            var (others, last) = (0, 0);
            // Goes through single colour bytes, four to a pixel: byte 1540 belongs to pixel 385,
            // which is column 1 of row 1 at a width of 384. Corners is thus a count of bytes, and
            // eight of them may be as few as two pixels.
            for (var i = 0; i < a.Length; i++)
                if (Math.Abs(a[i] - b[i]) > Rounding)
                    (others, last) = (others + 1, i / 4);
            if (others > Corners)
                faults.Add($"picture {frame}, {ZUIManager.Instance?.GetTop()?.dialogName}: {others} values differ, the last at {last % Width}, {last / Width}");
        }

        public void Dispose()
        {
            repainter.Dispose();
            surface.Dispose();
        }
    }
}

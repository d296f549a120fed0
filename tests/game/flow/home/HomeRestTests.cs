/*
 * Lets the home screen settle, then paints it through one repainter onto a surface that is kept
 * between frames, and compares that surface with a complete drawing of the same moment. Untouched,
 * the screen must get by without a full repaint; after a tap the repainter must have drawn
 * everything.
 */
using SkiaSharp;

namespace Orvane.Game.Tests;

/// <summary>What the window shows while nobody touches anything.</summary>
public sealed class HomeRestTests
{
    [Fact]
    public void Only_the_owl_and_the_fire_go_on_until_somebody_touches_something()
    {
        const int width = 640, height = 360;
        using var person = Person.At(200);
        var host = person.Game.Host;
        person.PlayUntil(() => Person.Sees == "Main_Home_Dialog");
        person.Game.Wait(25);
        using var window = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var repainter = new Repainter(host.Painter, width, height);
        Show(20);
        for (var i = 0; i < 10; i++)
        {
            Show(6);
            Assert.False(repainter.DrewAll);
            // No step lies between the two pictures, so both show the same frame. The bytes are
            // compared, so a single stale pixel on the kept surface fails.
            using var whole = host.Draw(width, height);
            using var shown = new Texture(window.Snapshot());
            Assert.Equal(whole.ToPng(), shown.ToPng());
        }

        host.Tap(new System.Numerics.Vector2(960, 1000));
        Show(60);
        Assert.True(repainter.DrewAll);

        void Show(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                host.Step();
                Assert.True(repainter.Draw(window.Canvas, anew: false));
            }
        }
    }
}

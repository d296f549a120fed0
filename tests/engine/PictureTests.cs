/*
 * Draws small scenes without a window and checks single pixels, whole pictures or the recorded
 * errors. ColorAt takes a place in units from the centre, so a picture 100 wide without an offset
 * reaches from -50 to 50. Host.Draw gives a whole picture whose pixels count from the top left
 * corner; at 1920 × 1080 a unit is a pixel and (960, 540) the centre. Where layer, order and
 * canvas are equal, later graphics cover earlier ones, and many tests rest on that. Tests of
 * packing and repainting compare PNG bytes, which agree when the pixels do.
 */
using SkiaSharp;

namespace Orvane.Engine.Tests;

[Collection("host")]
public sealed class PictureTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    private static readonly Color red = new(1, 0, 0), green = new(0, 1, 0), blue = new(0, 0, 1);

    /// <summary>
    /// A square of 100 units around its object, in the world unless a parent on the canvas is
    /// given. Density 1 keeps the size of the texture, and the pivot of 0.5 centres it.
    /// </summary>
    private void Square(string layer, int order, Color color, SceneObject? parent = null)
    {
        var view = new SceneObject("square", parent).Add<SpriteView>();
        (view.SortingLayer, view.SortingOrder) = (layer, order);
        view.Sprite = new Sprite(new Texture(100, 100, color), new(0, 0, 100, 100), new(0.5f), 1);
    }

    [Fact]
    public void Layer_goes_before_order_and_order_before_the_place_in_the_tree()
    {
        Square("Effect", 0, green);
        Square("Element", 5, red);
        // Order 5 doesn't help red: its layer Element lies below Effect.
        Assert.Equal(green, stage.ColorAt(0, 0));
        Square("Effect", 0, blue);
        Assert.Equal(blue, stage.ColorAt(0, 0));
        // The order of -1 puts red under both others, though it comes last in the tree.
        Square("Effect", -1, red);
        Assert.Equal(blue, stage.ColorAt(0, 0));
    }

    [Fact]
    public void A_canvas_lies_over_the_world_and_a_further_one_where_its_layer_puts_it()
    {
        Square("GameUI", 0, red);
        var image = stage.Image("own", 100, 100, green);
        Assert.Equal(green, stage.ColorAt(0, 0));

        // A further canvas without a layer changes nothing. Given the layer Default, it leaves its
        // place above the world and goes under the square on GameUI.
        var inner = image.Object.Add<Canvas>();
        Assert.Equal(green, stage.ColorAt(0, 0));
        inner.SortingLayer = "Default";
        Assert.Equal(red, stage.ColorAt(0, 0));
    }

    [Fact]
    public void A_renderer_without_a_layer_stands_among_the_graphics_around_it()
    {
        stage.Image("below", 100, 100, red);
        // With null as its layer the square takes its turn in the tree, over "below" and under the
        // later "above".
        Square(null!, 0, green, stage.Canvas);
        Assert.Equal(green, stage.ColorAt(0, 0));
        stage.Image("above", 100, 100, blue);
        Assert.Equal(blue, stage.ColorAt(0, 0));
    }

    [Fact]
    public void A_mask_cuts_what_lies_below_it_but_not_itself()
    {
        var frame = stage.Image("frame", 100, 100, red);
        frame.Object.Add<Mask>();
        stage.Image("wide", 300, 40, green, frame.Object);
        // The frame reaches 50 to each side, the wide picture 150 across and 20 up. At 45 it is
        // visible, at 80 cut off, and at height 45 the frame shows itself.
        Assert.Equal(green, stage.ColorAt(45, 0));
        // The alpha is set to 0 on the colour seen, so that only red, green and blue are compared
        // with nothing.
        Assert.Equal(default, stage.ColorAt(80, 0) with { A = 0 });
        Assert.Equal(red, stage.ColorAt(0, 45));
    }

    [Fact]
    public void Groups_fade_everything_below_them()
    {
        var outer = stage.Image("outer", 100, 100, new(0, 0, 0));
        outer.Object.Add<CanvasGroup>().Alpha = 0.5f;
        var inner = stage.Image("inner", 100, 100, red, outer.Object);
        inner.Object.Add<CanvasGroup>().Alpha = 0.5f;
        // Alphas multiply: 0.5 × 0.5 leaves a quarter of the red on black.
        Assert.Equal(0.25f, stage.ColorAt(0, 0).R, 0.01f);
    }

    [Fact]
    public void A_group_that_fades_as_a_whole_lets_nothing_shine_through_its_parts()
    {
        stage.Image("ground", 400, 400, blue);
        var group = stage.Rect("group", 100, 100).Add<CanvasGroup>();
        (group.Alpha, group.Whole) = (0.5f, true);
        stage.Image("lower", 100, 100, red, group.Object);
        var inner = stage.Rect("inner", 100, 100, group.Object);
        inner.Add<Mask>();
        stage.Image("upper", 100, 100, green, inner, x: 50);
        stage.Image("after", 400, 50, green, y: 190);
        // Green first covers red inside the group, then half of the result goes over blue. Faded
        // singly, red would shine through with 0.25.
        Assert.Equal((0f, 0.5f, 0.5f), Rounded(stage.ColorAt(25, 0)));
        Assert.Equal((0.5f, 0f, 0.5f), Rounded(stage.ColorAt(-25, 0)));
        // The upper picture reaches from 0 to 100, but the mask ends at 50.
        Assert.Equal((0f, 0f, 1f), Rounded(stage.ColorAt(75, 0)));
        // Drawn after the group, so its fade must have ended by then.
        Assert.Equal((0f, 1f, 0f), Rounded(stage.ColorAt(0, 190)));

        static (float, float, float) Rounded(Color c) => (MathF.Round(c.R, 1), MathF.Round(c.G, 1), MathF.Round(c.B, 1));
    }

    private sealed class Inkless : Renderer
    {
        internal override Rect LocalBounds => default;

        internal override void Draw(Pen pen)
        {
            // Leaves the canvas in disorder on purpose, with a saved state not given back and an
            // empty clip. Unless the canvas is restored after the exception, the green picture
            // that follows stays invisible.
            pen.Canvas.Save();
            pen.Canvas.ClipRect(default);
            throw new InvalidOperationException("no ink");
        }
    }

    [Fact]
    public void What_cant_be_drawn_is_told_once_and_hides_nothing_else()
    {
        stage.Image("below", 300, 100, red);
        new SceneObject("inkless", stage.Canvas).Add<Inkless>();
        stage.Image("above", 100, 100, green);
        Assert.Equal((green, red), (stage.ColorAt(0, 0), stage.ColorAt(100, 0)));
        Assert.Contains("no ink", Assert.Single(stage.Play.Errors));
    }

    // It takes away what its effect needs at the end.
    private sealed class Spoiler : Renderer
    {
        internal override Rect LocalBounds => default;

        /// <summary>
        /// The material is shared with the picture below, whose effect then lacks its "_Border".
        /// </summary>
        internal override void Draw(Pen pen) => Material!.Set("_Border", []);
    }

    [Fact]
    public void An_effect_that_fails_is_told_once_and_hides_nothing()
    {
        var edges = new Material("edges");
        edges.Set("_FadeEnable", 1);
        stage.Image("below", 300, 100, red).Material = edges;
        new SceneObject("spoiler", stage.Canvas).Add<Spoiler>().Material = edges;
        stage.Image("above", 100, 100, green);
        for (var picture = 0; picture < 2; picture++)
        {
            // Set anew for each round, as Spoiler empties it while drawing.
            edges.Set("_Border", new Vector4(50, 150, -50, -150));
            Assert.Equal((green, red), (stage.ColorAt(0, 0), stage.ColorAt(100, 0)));
        }
        // Two rounds give one error, and red was seen in both: the picture appears without its
        // effect rather than not at all.
        Assert.Contains("\"edges\" can't be drawn", Assert.Single(stage.Play.Errors));
    }

    /// <summary>
    /// In these sizes 16:9 doesn't come out even: 1777 across would be 999.6 high. Rounding must
    /// not leave a dark line between canvas and bar.
    /// </summary>
    [Theory]
    [InlineData(1777, 1011)]
    [InlineData(1280, 719)]
    [InlineData(1999, 801)]
    [InlineData(1003, 1401)]
    public void In_a_window_of_any_size_the_canvas_reaches_the_bars(int width, int height)
    {
        stage.Image("ground", 1920, 1080, red);
        using var picture = stage.Host.Draw(width, height);
        using var pixels = picture.Picture!.PeekPixels();
        var place = Painter.PlaceOn(width, height);
        // The middle of each edge; Right and Bottom are the first pixels outside, hence the -1.
        // Comparing x and y along with the colour names the place when a check fails.
        foreach (var (x, y) in new[] { (place.Left, place.MidY), (place.Right - 1, place.MidY), (place.MidX, place.Top), (place.MidX, place.Bottom - 1) })
            Assert.Equal((x, y, SKColors.Red), (x, y, pixels.GetPixelColor(x, y)));
    }

    [Fact]
    public void What_an_opaque_picture_covers_is_not_drawn()
    {
        stage.Image("below", 400, 400, red);
        var cover = stage.Image("cover", 100, 100, green);
        // Lets the painter leave out what lies below, without asking whether the picture is large
        // enough.
        cover.Covers = true;
        // It is smaller than it should be, so that one can see past it.
        Assert.Equal((green, new Color(0, 0, 0)), (stage.ColorAt(0, 0), stage.ColorAt(150, 0)));
        // At 0.99 the cover is no longer opaque, so the ground has to be drawn again.
        cover.Object.Add<CanvasGroup>().Alpha = 0.99f;
        Assert.Equal(red, stage.ColorAt(150, 0));
    }

    /// <summary>
    /// The canvas reaches 960 to the side and 540 up and down. The first two holes lie wholly
    /// outside, the third runs from 940 to 980 across the edge. The centre has to stay covered in
    /// each case.
    /// </summary>
    [Theory]
    [InlineData(2000, 0)]
    [InlineData(0, -900)]
    [InlineData(940, 0)]
    public void A_hole_may_lie_outside_the_canvas(float x, float y)
    {
        var cover = stage.Image("cover", 1920, 1080, red);
        cover.Material = new Material("holes");
        cover.Material.Set("_RectArr", [new Vector4(x, y, 40, 40)]);
        cover.Material.Set("_Fade", 4);
        cover.Material.Set("_Spotlight", [new Vector4(x, y, 40, 40)]);
        using var picture = stage.Host.Draw(1920, 1080);
        using var pixels = picture.Picture!.PeekPixels();
        Assert.Equal(SKColors.Red, pixels.GetPixelColor(960, 540));
    }

    [Fact]
    public void Holes_stay_free_and_light_is_added()
    {
        stage.Image("ground", 400, 100, red);
        var cover = stage.Image("cover", 400, 100, green);
        cover.Material = new Material("holes");
        // Corner and size: the hole reaches from -20 to 20 both ways, so 0 is free and 60 covered.
        cover.Material.Set("_RectArr", [new Vector4(-20, -20, 40, 40)]);
        Assert.Equal(red, stage.ColorAt(0, 0));
        Assert.Equal(green, stage.ColorAt(60, 0));
        // Its edge can be soft: half is seen there, and all a little further in or out.
        cover.Material.Set("_Fade", 10);
        // 20 is the very edge of the hole and thus the middle of the soft band.
        Assert.InRange(stage.ColorAt(20, 0).R, 0.4f, 0.6f);
        Assert.Equal((red, green), (stage.ColorAt(0, 0), stage.ColorAt(40, 0)));

        cover.Material = new Material("add");
        Assert.Equal(new Color(1, 1, 0), stage.ColorAt(0, 0));
    }

    [Fact]
    public void Edges_fade_towards_the_nearest_border()
    {
        var image = stage.Image("list", 400, 100, red);
        image.Material = new Material("edges");
        // Only the 200 lies near, at the right edge of a picture 400 wide; the other three are out
        // of reach.
        image.Material.Set("_Border", new Vector4(1000, -1000, 200, -1000));
        Assert.Equal(red, stage.ColorAt(150, 0));
        image.Material.Set("_FadeEnable", 10);
        // 50 units before the border half is left, 150 units before it everything.
        Assert.Equal(0.5f, stage.ColorAt(150, 0).R, 0.02f);
        Assert.Equal(red, stage.ColorAt(50, 0));
    }

    /// <summary>
    /// The way names where the filling grows to: half filled to the Right shows the left half, from
    /// -50 to 0.
    /// </summary>
    [Theory]
    [InlineData(FillWay.Right, -20, 20)]
    [InlineData(FillWay.Left, 20, -20)]
    public void A_filled_image_shows_its_share(FillWay way, float shown, float hidden)
    {
        var image = stage.Image("bar", 100, 100, red);
        (image.Kind, image.Fill, image.FillWay) = (ImageKind.Filled, 0.5f, way);
        Assert.Equal(red, stage.ColorAt(shown, 0));
        Assert.Equal(0, stage.ColorAt(hidden, 0).R);
    }

    [Fact]
    public void A_sliced_picture_keeps_its_borders_whatever_its_density()
    {
        // 30 × 30 units in 60 × 60 pixels: a red rim of 10 units around blue.
        using var surface = SKSurface.Create(new SKImageInfo(60, 60));
        surface.Canvas.Clear(SKColors.Red);
        surface.Canvas.DrawRect(20, 20, 20, 20, new SKPaint { Color = SKColors.Blue });
        // 30 units for 60 pixels, so two pixels to a unit. The sprite's rectangle and its borders
        // of 10 are given in units.
        var texture = new Texture(surface.Snapshot(), 30, 30);
        var image = stage.Image("panel", 300, 200, Color.White);
        (image.Kind, image.Sprite) = (ImageKind.Sliced, new Sprite(texture, new(0, 0, 30, 30), new(0.5f), 1, new(10)));
        // The panel reaches 150 to the side and 100 up: 5 units inside its edge is rim, 15 is not.
        // A rim stretched with the picture would be 100 wide, since 300 is ten times 30.
        Assert.Equal(red, stage.ColorAt(-145, 0));
        Assert.Equal(blue, stage.ColorAt(-135, 0));
        Assert.Equal(blue, stage.ColorAt(135, 85));
        Assert.Equal(red, stage.ColorAt(135, 95));
    }

    [Fact]
    public void Pictures_are_read_by_what_they_hold_and_anything_else_is_refused()
    {
        Assert.Equal(8, Texture.Decode(new Texture(8, 4, red).ToPng())!.Width);
        Assert.Equal(30, Texture.Decode("<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 30 20'><rect width='30' height='20'/></svg>"u8.ToArray())!.Width);
        // Refusing means null and no exception, for empty data as for an SVG that breaks off.
        Assert.Null(Texture.Decode([]));
        Assert.Null(Texture.Decode("no picture"u8.ToArray()));
        Assert.Null(Texture.Decode("<svg"u8.ToArray()));
    }

    [Fact]
    public void Pictures_keep_every_pixel_though_they_are_packed()
    {
        const string glow = "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 160 90'><radialGradient id='g'><stop stop-color='#fa3'/><stop offset='1' stop-color='#3af' stop-opacity='0'/></radialGradient><rect width='160' height='90' fill='url(#g)'/></svg>";
        stage.Play.With("glow.svg", glow);
        var drawn = Texture.Decode(System.Text.Encoding.UTF8.GetBytes(glow))!;
        var packed = Assets.Load<Texture>("glow")!;
        // Skia holds this picture encoded and decodes it on demand, so the drawn results have to
        // be compared too.
        Assert.True(packed.Picture!.IsLazyGenerated);
        Assert.Equal(drawn.Content, packed.Content);
        var image = stage.Image("picture", 640, 360, Color.White);
        image.Sprite = new Sprite(drawn, new(0, 0, 160, 90), new(0.5f), 1);
        var expected = stage.Host.Draw(1920, 1080).ToPng();
        image.Sprite = new Sprite(packed, new(0, 0, 160, 90), new(0.5f), 1);
        Assert.Equal(expected, stage.Host.Draw(1920, 1080).ToPng());
    }

    [Fact]
    public void Small_pictures_look_the_same_from_a_shared_page()
    {
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        surface.Canvas.Clear(SKColors.Red);
        // Two halves with a hard edge: a shift, or a colour taken from a neighbour on the page,
        // would change the result.
        surface.Canvas.DrawRect(32, 0, 32, 64, new SKPaint { Color = SKColors.Lime });
        var texture = new Texture(surface.Snapshot());
        var image = stage.Image("picture", 300, 300, Color.White);
        image.Sprite = new Sprite(texture, new(0, 0, 64, 64), new(0.5f), 1);
        var own = stage.Host.Draw(640, 360).ToPng();

        // One that ends before it has filled a page takes nothing from the next.
        using (var brief = new Album())
        {
            stage.Host.Painter.Album = brief;
            stage.Host.Draw(640, 360);
        }
        using var album = new Album();
        stage.Host.Painter.Album = album;
        stage.Host.Draw(640, 360);
        for (var i = 0; i < 20; i++)
            album.Fill();
        // Shows that the picture really has its place on the page; otherwise the comparison that
        // follows would say nothing about it.
        Assert.NotNull(texture.Place);
        Assert.Equal(own, stage.Host.Draw(640, 360).ToPng());
        // The album is disposed when the method returns, while the stage lives on until Dispose,
        // so the painter must let go of it first.
        stage.Host.Painter.Album = null;
    }

    [Theory]
    [InlineData(8)]
    [InlineData(9)]
    public void An_outline_as_thick_as_the_holes_of_a_letter_fills_them(float width)
    {
        var label = stage.Rect("text", 200, 200).Add<Label>();
        (label.Text, label.FontSize, label.Color) = ("8", 50, green);
        (label.Object.Add<Outline>().Width, label.Object.Get<Outline>()!.Color) = (width, red);
        using var picture = stage.Host.Draw(1920, 1080);
        using var pixels = picture.Picture!.PeekPixels();
        // A line down the middle of the letter, 100 pixels above and below the centre: "#" where
        // red or green is seen, a blank for the dark ground. After trimming, a blank inside can
        // only be a hole that the outline left open.
        var column = string.Concat(Enumerable.Range(440, 200).Select(y => pixels.GetPixelColor(960, y)).Select(seen => seen.Red + seen.Green > 200 ? '#' : ' '));
        Assert.DoesNotContain(" ", column.Trim());
    }

    [Fact]
    public void Letters_glide_with_what_they_stand_on()
    {
        var label = stage.Rect("text", 200, 200).Add<Label>();
        (label.Text, label.FontSize, label.Color) = ("8", 50, green);
        // Letters that moved by whole pixels only would look the same in two of them.
        Assert.Distinct(new[] { 0, 0.5f, 1 }.Select(height =>
        {
            ((RectNode)label.Node).AnchoredPosition = new(0, height);
            using var picture = stage.Host.Draw(1920, 1080);
            using var pixels = picture.Picture!.PeekPixels();
            // The colours themselves are joined, so that smoothed edges count: half a unit must
            // give a column of its own.
            return string.Concat(Enumerable.Range(440, 200).Select(y => pixels.GetPixelColor(960, y)));
        }));
    }

    [Fact]
    public void Whatever_changes_the_picture_is_noticed_without_drawing_it()
    {
        var frame = stage.Rect("frame", 600, 600);
        frame.Add<Mask>();
        var group = stage.Rect("group", 500, 500, frame).Add<CanvasGroup>();
        var image = stage.Image("image", 400, 400, red, group.Object);
        var neighbour = stage.Image("neighbour", 300, 100, red, group.Object);
        var label = stage.Rect("text", 400, 100, group.Object).Add<Label>();
        (label.Text, label.Object.Add<Outline>().Width) = ("Text", 4);
        var camera = new SceneObject("camera").Add<Camera>();
        using var window = SKSurface.Create(new SKImageInfo(200, 108, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var repainter = new Repainter(stage.Host.Painter, 200, 108);
        var picture = Picture();
        // Without this rest, the true that Draw returns after a change could stem from work left
        // over.
        Assert.True(ComesToRest());

        // The changes build on each other, and each must alter the picture or the comparison below
        // fails. The canvas takes 192 of the 200 pixels across, which leaves 8 for the bars that
        // the first change colours.
        foreach (var change in (Action[])
        [
            () => camera.Bars = blue,
            () => image.Color = green,
            () => image.Node.LocalAngle = 10,
            // The smooth edge of a turned picture is rounded otherwise where a part cuts it.
            () => image.Node.LocalAngle = 0,
            () => image.Sprite = new(new(100, 100, new(1, 0.5f, 1)), new(0, 0, 100, 100), new(0.5f), 1),
            () => (image.Kind, image.Fill) = (ImageKind.Filled, 0.5f),
            () => image.Material = new("add"),
            () => (image.Material = neighbour.Material = new("colour")).Set("_Saturation", 0),
            () => neighbour.Material = null,
            () => label.Text = "Other",
            () => label.Color = red with { A = 0.8f },
            () => label.Color = red with { A = 0.3f },
            () => group.Alpha = 0.5f,
            () => group.Whole = true,
            () => ((RectNode)frame.Node).Size = new(300, 300),
            () => (camera.Effect = new("colour")).Set("_Saturation", 0),
            () => camera.Effect!.Set("_Brightness", 0.5f),
        ])
        {
            change();
            Assert.True(repainter.Draw(window.Canvas, false));
            Assert.True(ComesToRest());
            // Arguments are evaluated from left to right: the old picture is compared with the new
            // one, which then serves as the old one for the next change.
            Assert.NotEqual(picture, picture = Picture());
            using var shown = new Texture(window.Snapshot());
            // What was repainted step by step must equal, to the pixel, a picture drawn as a
            // whole.
            Assert.Equal(picture, shown.ToPng());
        }

        byte[] Picture() => stage.Host.Draw(200, 108).ToPng();
        // Any stops at the first call that has nothing to draw; after 20 calls with work each time
        // it gives up.
        bool ComesToRest() => Enumerable.Range(0, 20).Any(_ => !repainter.Draw(window.Canvas, false));
    }

    [Fact]
    public void Particles_that_were_stopped_begin_anew()
    {
        var particles = new SceneObject("sparks").Add<ParticleView>();
        (particles.Burst, particles.Rate, particles.Duration, particles.Lifetime, particles.Size) = (1, 0.1f, 10, new(0.1f, 0.1f), new(100, 100));
        // The rate of 0.1 is too low to have made a particle by now, so the one seen is that of
        // the burst.
        stage.Host.Step();
        Assert.True(stage.ColorAt(0, 0).R > 0.9f);
        particles.Stop();
        // Twice the lifetime of 0.1, so the particle is gone.
        stage.Host.Play(0.2f);
        Assert.Equal(0, stage.ColorAt(0, 0).R);
        particles.Emitting = true;
        particles.Play();
        stage.Host.Step();
        Assert.True(stage.ColorAt(0, 0).R > 0.9f);
    }

    [Fact]
    public void A_developers_line_is_gone_with_the_next_frame_though_nobody_has_drawn_it()
    {
        using var play = new Play(development: true);
        stage.Host.Dispose();
        play.Host.Line(new(-500, 0), new(500, 0), new(1, 0, 0));
        // Evaluated in this order: two drawings within one frame both show the line, and the step
        // takes it away.
        Assert.Equal((true, true, false), (IsRed(), IsRed(), IsRedAfterStep()));

        bool IsRed()
        {
            using var picture = play.Host.Draw(1920, 1080);
            using var pixels = picture.Picture!.PeekPixels();
            return pixels.GetPixelColor(960, 540).Red > 100;
        }

        bool IsRedAfterStep()
        {
            play.Step();
            return IsRed();
        }
    }

    [Fact]
    public void The_camera_treats_the_finished_picture_and_draws_the_scene_on_clear_ground()
    {
        stage.Image("red", 100, 100, red);
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Effect = new Material("colour");
        camera.Effect.Set("_Saturation", 0);
        var grey = stage.ColorAt(0, 0);
        Assert.Equal(grey.R, grey.G);
        Assert.InRange(grey.R, 0.15f, 0.35f);

        using var shot = camera.Draw(192, 108);
        using var pixels = shot.Picture!.PeekPixels();
        // One pixel stands for ten units, so the square is 10 pixels wide around (96, 54). Pure
        // red shows that Effect is not applied here, and the alpha of 0 that no ground is drawn.
        Assert.Equal(SKColors.Red, pixels.GetPixelColor(96, 54));
        Assert.Equal(0, pixels.GetPixelColor(5, 5).Alpha);
    }
}

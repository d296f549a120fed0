/*
 * Drives an immediate-mode panel through a headless host, by clicks, typed text, keys and the
 * wheel, and checks what the panel was told. The constructor starts a development run, adds the
 * Panel and steps twice, so that its controls can be found by their text. Panel.OnGui hands its
 * fields to the controls and stores what they return, while buttons and the F5 key add a line to
 * Heard. Text, keys and the wheel need a step before their effect can be read; after Click the
 * tests may look at once.
 */
namespace Orvane.Engine.Tests;

/// <summary>
/// xUnit runs the classes of one collection one after another. They use static state such as Input,
/// so two runs at once would disturb each other.
/// </summary>
[Collection("host")]
public sealed class GuiTests : IDisposable
{
    private readonly Play play = new(development: true);
    private readonly Panel panel;

    public GuiTests()
    {
        play.Start();
        panel = new SceneObject("panel").Add<Panel>();
        play.Step(2);
    }

    public void Dispose() => play.Dispose();

    private HeadlessHost Host => play.Host;

    private sealed class Panel : Component, IGui
    {
        public readonly List<string> Heard = [];
        public string Name = "", Other = "x";
        public int Kind, Pair;
        public bool On, Off;
        public Vector2 Position;
        private readonly string[] pairs = ["None", "First", "Second"];
        /// <summary>
        /// Made once and not in OnGui: a hundred new strings a frame would by themselves break the
        /// limit of 300 bytes that the test of the frame's cost sets.
        /// </summary>
        private readonly string[] many = [.. Enumerable.Range(1, 100).Select(i => "Row " + i)];

        public void OnGui(Gui gui)
        {
            gui.Enabled = !Off;
            using (gui.Area(new(20, 20, 400, 600)))
            {
                using (gui.Column(boxed: true))
                {
                    gui.Box("Settings");
                    Kind = gui.Bar(["Ice", "Wood", "Stone"], Kind);
                    using (gui.Row())
                    {
                        gui.Label("Name", 60);
                        Name = gui.Field(Name);
                        if (gui.Button("Apply"))
                            Heard.Add("apply " + Name);
                    }
                    using (gui.Row())
                    {
                        gui.Label("Other", 60);
                        Other = gui.Field(Other, 100);
                    }
                    Pair = gui.Choice(pairs, Pair, 120);
                    On = gui.Toggle(On, "Auto");
                    gui.Slider(0.4f);
                }
                using (gui.Scroll(ref Position))
                {
                    foreach (var row in many)
                        if (gui.Button(row))
                            Heard.Add(row);
                }
            }
            // Asked after the fields have returned their text, so that Name already holds what was
            // typed before the key.
            if (gui.Pressed(Key.F5))
                Heard.Add("play " + Name);
        }
    }

    [Fact]
    public void Controls_answer_once_for_each_click()
    {
        Host.Click("Wood");
        Host.Click("Auto");
        Host.Click("Apply");
        play.Step(3);
        Assert.Equal((1, true), (panel.Kind, panel.On));
        // Name is still empty, hence the bare "apply ". A click answered again in one of the three
        // steps would add a second line or turn the toggle back.
        Assert.Equal(["apply "], panel.Heard);

        panel.Off = true;
        play.Step();
        Host.Click("Apply");
        Assert.Single(panel.Heard);
    }

    [Fact]
    public void Enter_presses_the_button_beside_and_a_function_key_finds_the_text_complete()
    {
        Host.Click("Name", field: true);
        Host.Type("old");
        Host.Step();
        Host.Type("\n");
        Host.Step();
        Host.Click("Name", field: true);
        // Typing after a click replaces the old text: the result is "new", not "oldnew".
        Host.Type("new");
        Host.Press(Key.F5);
        Host.Step();
        // F5 has ended the typing, so Name keeps "new".
        Host.Type("lost");
        Host.Step();
        Assert.Equal(["apply old", "play new"], panel.Heard);
        Assert.Equal("new", panel.Name);
    }

    [Fact]
    public void A_text_is_complete_when_another_field_is_touched()
    {
        Host.Click("Name", field: true);
        Host.Type("a");
        Host.Click("Other", field: true);
        Host.Type("b");
        Host.Step();
        Assert.Equal(("a", "b"), (panel.Name, panel.Other));
        // What code has changed meanwhile stays.
        panel.Other = "loaded";
        // The field was still being edited when code set Other. The "c" typed after this step must
        // not write over "loaded".
        Host.Step();
        Host.Type("c");
        Host.Step();
        Assert.Equal("loaded", panel.Other);
    }

    [Fact]
    public void Tab_leads_from_field_to_field_and_loses_nothing_that_was_typed_in_between()
    {
        Host.Click("Name", field: true);
        Host.Type("a");
        Host.Tab();
        Host.Type("b");
        Host.Step();
        Assert.Equal(("a", "b"), (panel.Name, panel.Other));
        // Behind the last field comes the first, and the way back is the same.
        Host.Tab();
        Host.Type("c");
        Host.Step();
        // From Name, the first of the two fields, the way back wraps round to Other.
        Host.Tab(back: true);
        Host.Type("d");
        Host.Step();
        Assert.Equal(("c", "d"), (panel.Name, panel.Other));
    }

    [Fact]
    public void A_list_that_popped_up_takes_the_next_press_or_closes()
    {
        Host.Click("None");
        Host.Click("Second");
        Assert.Equal(2, panel.Pair);
        Host.Click("Second");
        Assert.True(Host.Shows("First"));
        // The open list takes this press and closes; the button hears nothing, which the empty
        // Heard proves.
        Host.Click("Apply");
        Assert.False(Host.Shows("First"));
        Assert.Empty(panel.Heard);
    }

    [Fact]
    public void The_wheel_moves_a_list_and_hidden_rows_take_no_touch()
    {
        // Row 60 exists but is scrolled out of view, and Click refuses what can't be touched.
        Assert.Throws<InvalidOperationException>(() => Host.Click("Row 60"));
        for (var i = 0; i < 15; i++)
        {
            Host.Wheel(new(100, 600), -1);
            Host.Step();
        }
        // One notch of -1 moves the list by 90 units, so 15 of them give 1350.
        Assert.Equal(15 * 90, panel.Position.Y);
        Host.Click("Row 45");
        Assert.Equal(["Row 45"], panel.Heard);
        // Far more than the list is long: the position stops at the end, where Row 100 can be
        // clicked.
        Host.Wheel(new(100, 600), -1000);
        play.Step(2);
        Host.Click("Row 100");
    }

    [Fact]
    public void A_press_on_a_control_is_none_for_what_lies_below()
    {
        var below = new SceneObject("below").Add<Box>();
        below.Size = new(1920, 1080);
        var touched = below.Object.Add<Touched>();
        Host.Click("Apply");
        Assert.Equal(0, touched.Count);
        // The panel's area ends at x = 420 (20 + 400), so this press lies beside it and must reach
        // the box.
        Host.Press(new Vector2(1000, 500));
        Host.Step();
        Assert.False(Input.OverControl);
        Host.Release();
        Host.Step();
        Assert.Equal(1, touched.Count);
    }

    [Fact]
    public void A_double_click_on_a_file_touches_nothing_behind_the_list()
    {
        var behind = new SceneObject("behind").Add<Box>();
        behind.Size = new(1920, 1080);
        var touched = behind.Object.Add<Touched>();
        play.With("7.json", "");
        string? answer = null;
        FilePicker.Open("Load", Path.Combine(play.Content, "Resources"), "json", file => answer = file);
        play.Step(2);
        var place = Host.Gui.Find("7.json")!.Value;
        Host.Tap(place);
        Assert.NotNull(answer);
        // The first tap has chosen the file. A second one so soon still belongs to the double
        // click and is swallowed; after 60 more steps a tap on the same place reaches the box.
        play.Step(6);
        Host.Tap(place);
        Assert.Equal(0, touched.Count);
        play.Step(60);
        Host.Tap(place);
        Assert.Equal(1, touched.Count);
    }

    private sealed class Touched : Component, IPointerDown
    {
        public int Count;
        public void OnPointerDown(PointerEvent e) => Count++;
    }

    [Fact]
    public void A_frame_costs_less_than_a_millisecond_and_next_to_no_memory()
    {
        // The first frames also compile the code and would spoil the measurement.
        play.Step(60);
        var before = GC.GetAllocatedBytesForCurrentThread();
        var watch = System.Diagnostics.Stopwatch.StartNew();
        play.Step(200);
        // Whole-number division: up to 60,199 bytes in 200 frames count as 300 and pass.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 200, 0, 300);
        Assert.InRange(watch.Elapsed.TotalMilliseconds / 200, 0, 1);
    }

    [Fact]
    public void A_file_is_found_by_the_beginning_of_its_name()
    {
        foreach (var name in new[] { "7", "17", "70" })
            play.With(name + ".json", "");
        string? answer = null;
        var folder = Path.Combine(play.Content, "Resources");
        FilePicker.Open("Load", folder, "json", file => answer = file);
        play.Step(2);
        // 7 and 70 begin with "7", while 17 only contains it; Enter takes 7.json.
        Host.Type("7");
        Host.Step();
        Host.Type("\n");
        play.Step(2);
        Assert.Equal(Path.Combine(folder, "7.json"), answer);

        FilePicker.Save("Save", folder, "level.json", file => answer = file);
        play.Step(2);
        // The blank at the end is dropped, so the name becomes 17.json. That file exists, and
        // Replace has to be clicked as well.
        Host.Type("17 ");
        Host.Step();
        Host.Click("Save", number: 1);
        Assert.EndsWith("7.json", answer);
        Host.Click("Replace");
        Assert.Equal(Path.Combine(folder, "17.json"), answer);

        FilePicker.Open("Load", folder, "json", file => answer = file);
        play.Step(2);
        Host.Click("Cancel");
        // Cancel calls back too, with null; without that the answer would still be 17.json.
        Assert.Null(answer);
    }
}

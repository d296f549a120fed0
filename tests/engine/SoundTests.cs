/*
 * Checks how sound recipes written as XML become clips and how sources play them through the
 * mixer. Load stores a recipe and loads it as a clip; the tests then read its samples, run its
 * recipe through the Synthesizer, or hang it on a source and listen with Mixer.Fill. Hearing
 * something takes an order of calls: HasDevice set, Play, a step of the host that hands the start
 * to the mixer, then Fill. Plain clips hold 48000 samples a second in one channel, loops 24000,
 * and the mixer interleaves two channels at 48000 frames a second.
 */
namespace Orvane.Engine.Tests;

/// <summary>
/// Classes of one collection do not run side by side, which is needed because the running host is
/// reached through statics such as Assets.
/// </summary>
[Collection("host")]
public sealed class SoundTests : IDisposable
{
    /// <summary>
    /// xUnit builds the class anew for each test case, so each case gets its own stage and an empty
    /// list of errors.
    /// </summary>
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The file is stored with the ending .sound but loaded by its bare name. A recipe that cannot
    /// be read gives null and leaves its message in stage.Play.Errors.
    /// </summary>
    private AudioClip? Load(string name, string recipe)
    {
        stage.Play.With(name + ".sound", recipe);
        return Assets.Load<AudioClip>(name);
    }

    [Theory]
    [InlineData("<Sound length='1'>\n<Tone wave='Sin'/></Sound>", "broken.sound:2", "wave")]
    [InlineData("<Sound length='1'><Tone notes='C4 H2'/></Sound>", "broken.sound:1", "'H2'")]
    [InlineData("<Sound length='1'><Tone notes='C4:x'/></Sound>", "broken.sound:1", "'C4:x'")]
    [InlineData("<Sound length='1'><Tone pitch='0'/></Sound>", "broken.sound:1", "pitch")]
    [InlineData("<Sound length='1'><Tone filter='a'/></Sound>", "broken.sound:1", "filter")]
    [InlineData("<Sound length='1'><Tone wawe='Sine'/></Sound>", "broken.sound:1", "wawe")]
    [InlineData("<Sound length='1'/>", "broken.sound:1", "Tone")]
    [InlineData("<Sound><Tone/></Sound>", "broken.sound:1", "length")]
    [InlineData("<Sound length='1'><Tone></Sound>", "broken.sound:1", "Tone")]
    public void A_broken_recipe_is_one_line_with_file_line_and_cause(string recipe, string place, string cause)
    {
        Assert.Null(Load("broken", recipe));
        // Single fails on a second message too, so one mistake must not set off others.
        var line = Assert.Single(stage.Play.Errors);
        Assert.Contains(place, line);
        Assert.Contains(cause, line);
    }

    /// <summary>
    /// Without a tempo the longest tone decides if the sound has no length: 0.3 of 0.2 and 0.3. At
    /// tempo 120 a beat is half a second, so 8 beats are 4 seconds, and C4, a rest of 2 and a chord
    /// make 1 + 2 + 1 = 4 beats, or 2 seconds.
    /// </summary>
    [Theory]
    [InlineData("<Sound length='0.5'><Tone/></Sound>", 0.5f)]
    [InlineData("<Sound><Tone length='0.2'/><Tone length='0.3'/></Sound>", 0.3f)]
    [InlineData("<Sound tempo='120' length='8'><Tone notes='C4'/></Sound>", 4)]
    [InlineData("<Sound tempo='120'><Tone notes='C4 -:2 A3+C4'/></Sound>", 2)]
    public void Lengths_are_seconds_or_with_a_tempo_beats(string recipe, float seconds)
    {
        Assert.Equal(seconds, Load("sound", recipe)!.Length, 0.001f);
        Assert.Empty(stage.Play.Errors);
    }

    /// <summary>
    /// Equal temperament around A4 = 440: C4 lies nine semitones below, 440 / 2^(9/12) = 261.63,
    /// and F#5 nine above, 739.99.
    /// </summary>
    [Theory]
    [InlineData("A4", 440)]
    [InlineData("A3", 220)]
    [InlineData("C4", 261.63f)]
    [InlineData("Bb4", 466.16f)]
    [InlineData("F#5", 739.99f)]
    public void Notes_have_their_pitch(string name, float hertz) => Assert.Equal(hertz, SoundRecipe.Pitch(name)!.Value, 0.01f);

    [Fact]
    public void Notes_sound_in_their_time_and_rests_are_silent()
    {
        var samples = Load("sound", "<Sound length='3'><Tone notes='- C5 -'/></Sound>")!.Samples;
        // Turns seconds into indices of a single channel. The note fills the second from 1 to 2;
        // the silent windows keep 0.01 s away from it, and silence means exactly zero.
        double Loudness(double from, double to) => samples[(int)(from * 48000)..(int)(to * 48000)].Average(s => Math.Abs((double)s));
        Assert.Equal(0, Loudness(0, 0.99));
        Assert.True(Loudness(1, 1.9) > 3000);
        Assert.Equal(0, Loudness(2.01, 3));
    }

    [Fact]
    public void A_note_in_brackets_is_softer()
    {
        var samples = Load("sound", "<Sound length='2'><Tone volume='0.1' notes='C5 (C5:1)'/></Sound>")!.Samples;
        // Both notes have the same pitch and last one second, so the ratio of their peaks shows
        // the brackets alone: 0.7 of the plain note.
        Assert.Equal(0.7, samples[48000..].Max() / (double)samples[..48000].Max(), 0.01);
    }

    [Fact]
    public void The_tail_of_a_loop_runs_into_its_beginning()
    {
        // The note sounds from 0.9 to 1.0 s and its echo comes 0.2 s later, from 1.1 to 1.2. In a
        // loop of one second that wraps to 0.1 to 0.2, which is 2400 to 4800 at 24000 samples a
        // second. Played once, the beginning stays silent.
        const string late = "<Sound length='1' {0} echo='0.2 0.5'><Tone notes='-:0.9 A4:0.1'/></Sound>";
        Assert.Equal(0, Load("once", late.Replace("{0}", ""))!.Samples[..2500].Max());
        Assert.True(Synthesizer.Play(Load("loop", late.Replace("{0}", "loop='true'"))!.Recipe)[2400..4800].Max() > 1000);
    }

    [Fact]
    public void A_note_sounds_the_same_wherever_the_tune_has_it()
    {
        // Forty-eight notes of a third of a beat: what rounding loses is no room for another one.
        var tune = Synthesizer.Play(Load("tune", "<Sound tempo='97' length='16' loop='true'><Tone fade='0.002 9' notes='A4:0.333333 -:0.666667'/></Sound>")!.Recipe);
        // A beat is about 14845 samples, and the note takes the first third, about 4948, so
        // offsets below 4500 stay inside it. Cutting i * beat to an integer shifts the comparison
        // by less than one sample; with some 55 samples to a wave that can still change a sine by
        // a tenth of its peak, which the tolerance leaves room for.
        var beat = 60 * 24000 / 97.0;
        for (var i = 1; i < 16; i++)
            for (var at = 0; at < 4500; at += 150)
                Assert.Equal(tune[at], tune[(int)(i * beat) + at], 2500.0);
        // The last beat ends in a rest of about 9900 samples. A further note squeezed in at the
        // end would be seen here.
        Assert.Equal(0, tune[^4500..].Max());
    }

    [Fact]
    public void Scattered_tones_come_from_both_sides_and_others_from_the_middle()
    {
        var samples = Load("rain", "<Sound length='1' echo='0.1 0.5'><Tone length='0.02' scatter='40'/></Sound>")!.Samples;
        double left = 0, right = 0, apart = 0;
        // A scattered tone makes the clip stereo, with left at even and right at odd indices.
        // Equal channels would leave apart at zero, so its lower bound proves that the sides
        // differ, while the ratio keeps them about equally loud.
        for (var i = 0; i < samples.Length; i += 2)
        {
            left += Math.Abs((double)samples[i]);
            right += Math.Abs((double)samples[i + 1]);
            apart += Math.Abs((double)samples[i] - samples[i + 1]);
        }
        Assert.InRange(left / right, 0.6, 1.6);
        Assert.True(apart > left / 5);
    }

    [Fact]
    public void A_ping_is_heard_at_the_beginning_of_a_note_and_a_voice_can_stand_aside()
    {
        // Each string carries a four-letter asset name in front of its recipe, so the two variants
        // are stored as separate files. The result is the mean distance between their samples in
        // the given range.
        double Difference(string one, string other, int from, int to)
        {
            var (a, b) = (Load(one[..4], one[4..])!.Samples, Load(other[..4], other[4..])!.Samples);
            return Enumerable.Range(from, to - from).Average(i => Math.Abs((double)a[i] - b[i]));
        }
        const string tune = "<Sound length='1'><Tone {0} notes='A4:0.5'/></Sound>";
        var (plain, struck) = ("tune" + tune.Replace("{0}", ""), "ping" + tune.Replace("{0}", "ping='4 0.2'"));
        // The half-second note is repeated to fill the second, so notes begin at samples 0 and
        // 24000. The ping changes the first 2000 samples of each; from 2400, or 50 ms, up to the
        // next note both tunes are identical.
        Assert.True(Difference(plain, struck, 0, 2000) > 500);
        Assert.Equal(0, Difference(plain, struck, 2400, 24000));
        Assert.True(Difference(plain, struck, 24000, 26000) > 500);

        var aside = Load("side", tune.Replace("{0}", "side='0.5'"))!.Samples;
        // With a side given the clip is stereo, and the even channel must peak at about half of
        // the odd one.
        Assert.Equal(0.5, aside.Where((_, i) => i % 2 == 0).Max() / (double)aside.Where((_, i) => i % 2 == 1).Max(), 0.15);
    }

    [Fact]
    public void A_held_note_begins_plain_and_then_sways_around_its_pitch()
    {
        var samples = Load("flute", "<Sound length='2'><Tone pitch='480' vibrato='0.5'/></Sound>")!.Samples;
        // Indices at which the signal rises through zero, one for each wave; the gaps between them
        // are the wave lengths. At 48000 samples a second a pitch of 480 has waves of 100 samples.
        var waves = Enumerable.Range(1, samples.Length - 1).Where(i => samples[i - 1] < 0 && samples[i] >= 0).ToArray();
        var lengths = waves.Zip(waves.Skip(1), (one, next) => next - one).ToArray();
        // The first 50 waves, about 0.1 s, keep the plain length. After wave 400, about 0.8 s,
        // lengths reach some 3 percent either way, which is half a semitone: 100 / 1.029 = 97 and
        // 100 * 1.029 = 103. The average shows that the sway is centred on the pitch.
        Assert.All(lengths[..50], length => Assert.InRange(length, 99, 101));
        Assert.InRange(lengths[400..].Min(), 96, 98);
        Assert.InRange(lengths[400..].Max(), 102, 104);
        Assert.Equal(100, lengths.Average(), 0.3);
    }

    [Fact]
    public void What_varies_is_never_far_off_and_never_twice_the_same()
    {
        var source = Source(Load("knock", "<Sound length='0.5' vary='0.5'><Tone pitch='1000'/></Sound>")!);
        stage.Host.Mixer.HasDevice = true;
        var pitches = new HashSet<int>();
        for (var i = 0; i < 20; i++)
        {
            source.Play();
            stage.Host.Step();
            // 19200 frames are 0.4 s, less than the clip's 0.5, so the sound lasts through the
            // buffer. At pitch 1000 that is 400 waves, and 387 to 413 allows about 3 percent
            // either way.
            var heard = new float[2 * 19200];
            stage.Host.Mixer.Fill(heard);
            var waves = 0;
            for (var at = 2; at < heard.Length; at += 2)
                if (heard[at - 2] < 0 && heard[at] >= 0)
                    waves++;
            Assert.InRange(waves, 387, 413);
            pitches.Add(waves);
            // Stop, step and fill let the old sound leave the mixer before the next round;
            // otherwise its waves would mix into the next count.
            source.Stop();
            stage.Host.Step();
            stage.Host.Mixer.Fill(heard);
        }
        Assert.True(pitches.Count > 5);
    }

    [Fact]
    public void A_loop_has_half_the_samples_and_sounds_the_same()
    {
        var heard = new float[2 * 4800];
        // Plays one variant into the shared buffer and returns its number of stored samples. The
        // fill of a single frame is done for both variants, so their buffers begin at the same
        // point of the wave.
        int Play(string loop)
        {
            var clip = Load("tone" + loop, $"<Sound length='1' loop='{loop}'><Tone pitch='480'/></Sound>")!;
            var source = Source(clip);
            source.Play();
            stage.Host.Step();
            // In which a loop comes in.
            stage.Host.Mixer.Fill(new float[2]);
            Array.Clear(heard);
            stage.Host.Mixer.Fill(heard);
            source.Stop();
            stage.Host.Mixer.Fill(new float[960]);
            Assert.Equal(1, clip.Length);
            return clip.Count;
        }
        stage.Host.Mixer.HasDevice = true;
        var whole = Play("false");
        // A copy is needed because the second Play writes into the same buffer.
        var once = heard.ToArray();
        Assert.Equal(whole, Play("true") * 2);
        for (var i = 0; i < once.Length; i++)
            Assert.Equal(once[i], heard[i], 0.03f);
    }

    [Fact]
    public void Music_has_samples_only_while_it_is_played()
    {
        var clip = Load("tune", "<Sound length='1' loop='true'><Tone/></Sound>")!;
        Assert.Empty(clip.Samples);
        var mixer = stage.Host.Mixer;
        mixer.HasDevice = true;
        var heard = new float[960];
        // The first round lets the mixer's start bring about the samples, the second has them
        // prepared beforehand; both must end alike.
        foreach (var prepared in new[] { false, true })
        {
            if (prepared)
                clip.Prepare();
            var voice = new Voice(clip) { Loop = true, Volume = 1 };
            mixer.Start(voice);
            // Once a voice has started there is nothing to take from the clip, even after Prepare.
            Assert.Null(clip.Take());
            stage.Host.Step();
            mixer.Fill(heard);
            Assert.True(heard.Max() > 0.1f);
            // Release takes two steps in this order: the mixer passes over the stopped voice in
            // Fill, then the host's step empties its samples.
            voice.Stopped = true;
            mixer.Fill(heard);
            stage.Host.Step();
            Assert.True(voice.Samples.IsEmpty);
        }
    }

    [Fact]
    public void Music_that_begins_in_the_middle_of_a_wave_does_not_click()
    {
        stage.Host.Mixer.HasDevice = true;
        // The tone starts at 0.5 s and wraps round the loop's end, so the loop begins 0.5 s into
        // it: 480.5 * 0.5 = 240.25 waves, a quarter past a zero crossing. The first sample heard
        // must be near zero all the same, so the mixer has to fade the music in.
        Source(Load("bed", "<Sound length='1' loop='true'><Tone pitch='480.5' length='1' at='0.5'/></Sound>")!).Play();
        stage.Host.Step();
        var heard = new float[960];
        stage.Host.Mixer.Fill(heard);
        Assert.True(heard.Max() > 0.1f);
        Assert.Equal(0, heard[0], 0.01f);
    }

    [Fact]
    public void Music_that_began_without_a_device_is_heard_once_there_is_one()
    {
        var source = Source(Load("tune", "<Sound length='1' loop='true'><Tone/></Sound>")!);
        source.Loop = true;
        source.Play();
        stage.Host.Step();
        // The start was made while there was no device, so the first fill finds no samples yet; a
        // further step has to come before the music is heard.
        stage.Host.Mixer.HasDevice = true;
        var heard = new float[960];
        stage.Host.Mixer.Fill(heard);
        // It is still being made.
        Assert.Equal(0, heard.Max());
        stage.Host.Step();
        stage.Host.Mixer.Fill(heard);
        Assert.True(heard.Max() > 0.1f);
        // In the middle of a wave that would click.
        Assert.Equal(0, heard[0], 0.01f);
    }

    [Fact]
    public void Music_that_cannot_be_made_is_silent_and_tells_why()
    {
        stage.Host.Mixer.HasDevice = true;
        // No memory holds eleven days in one note.
        Source(Load("endless", "<Sound length='1' loop='true'><Tone notes='C4:1000000'/></Sound>")!).Play();
        stage.Play.Step(2);
        stage.Host.Mixer.Fill(new float[960]);
        Assert.StartsWith("endless.sound", Assert.Single(stage.Play.Errors));
    }

    [Fact]
    public void Sources_started_in_one_frame_stay_in_step()
    {
        var clip = Load("tone", "<Sound length='1' loop='true'><Tone pitch='480'/></Sound>")!;
        var mixer = stage.Host.Mixer;
        mixer.HasDevice = true;
        var (one, two) = (Source(clip), Source(clip));
        one.Play();
        // This fill falls between the two calls of Play. If one began at once it would be 480
        // frames, or 4.8 waves, ahead of two; as starts wait for the step, both begin together and
        // their peaks add up.
        mixer.Fill(new float[960]);
        two.Play();
        stage.Host.Step();
        var together = new float[960];
        mixer.Fill(together);

        two.Stop();
        one.Play();
        stage.Host.Step();
        mixer.Fill(new float[960]);
        var alone = new float[960];
        one.Play();
        stage.Host.Step();
        mixer.Fill(alone);
        Assert.True(together.Max() > alone.Max() * 1.05f);
    }

    [Fact]
    public void The_more_of_one_sound_are_heard_the_softer_is_each()
    {
        var clip = Load("tone", "<Sound length='1'><Tone pitch='480' volume='0.1'/></Sound>")!;
        stage.Host.Mixer.HasDevice = true;
        // Measures the peak of count sources started in one step, then stops them and fills once
        // more, so that the voices of Loudest(3) are gone before Loudest(1) is measured.
        float Loudest(int count)
        {
            var sources = Enumerable.Range(0, count).Select(_ => Source(clip)).ToArray();
            Array.ForEach(sources, source => source.Play());
            stage.Host.Step();
            var heard = new float[960];
            stage.Host.Mixer.Fill(heard);
            Array.ForEach(sources, source => source.Stop());
            stage.Host.Mixer.Fill(new float[960]);
            return heard.Max();
        }
        // The waves run in phase, so the peaks add: 1 + 0.71 + 0.58 = 2.28 times one source
        // instead of 3, as if the n-th counted 1 / sqrt(n).
        Assert.Equal(1 + 1 / MathF.Sqrt(2) + 1 / MathF.Sqrt(3), Loudest(3) / Loudest(1), 0.05f);
    }

    [Fact]
    public void A_sound_stopped_in_the_frame_of_its_start_is_never_heard()
    {
        var source = Source(Load("tone", "<Sound length='1'><Tone/></Sound>")!);
        stage.Host.Mixer.HasDevice = true;
        // Both calls come before the step that would hand the start to the mixer.
        source.Play();
        source.Stop();
        stage.Host.Step();
        var heard = new float[960];
        stage.Host.Mixer.Fill(heard);
        Assert.Equal(0, heard.Max());
    }

    [Fact]
    public void A_pause_takes_nothing_of_a_sound()
    {
        var source = Source(Load("tone", "<Sound length='0.5'><Tone/></Sound>")!);
        source.Play();
        stage.Host.Step();
        stage.Host.Pause(true);
        // These steps must not count towards the half second of the sound; after the pause it is
        // still playing, and 0.6 s more ends it.
        stage.Host.Step(10);
        stage.Host.Pause(false);
        stage.Host.Step();
        Assert.True(source.IsPlaying);
        stage.Host.Play(0.6f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Without_a_device_a_sound_ends_by_the_clock()
    {
        var source = Source(Load("tone", "<Sound length='0.5'><Tone/></Sound>")!);
        source.Play();
        // No device is set, so the time played on the host decides: 0.4 s is within the clip's
        // 0.5, 0.6 s is past it. With Loop the source outlasts 2 s, and switching its object off
        // only interrupts it.
        stage.Host.Play(0.4f);
        Assert.True(source.IsPlaying);
        stage.Host.Play(0.2f);
        Assert.False(source.IsPlaying);

        source.Loop = true;
        source.Play();
        stage.Host.Play(2);
        Assert.True(source.IsPlaying);
        source.Object.Active = false;
        Assert.False(source.IsPlaying);
        source.Object.Active = true;
        Assert.True(source.IsPlaying);
    }

    /// <summary>
    /// Needs a running host, since the object is created in its scene.
    /// </summary>
    private static AudioSource Source(AudioClip clip)
    {
        var source = new SceneObject("source").Add<AudioSource>();
        source.Clip = clip;
        return source;
    }
}

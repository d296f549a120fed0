using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>Turns a recipe into samples.</summary>
internal static class Synthesizer
{
    public const int Rate = 48000;

    /// <summary>Interleaved, as many channels as the recipe needs.</summary>
    public static short[] Play(SoundRecipe recipe)
    {
        var length = Math.Max(1, (int)(recipe.Length * Rate));
        // A piece of music needs 20 MB of room while it is made: that must not wait for the garbage collector.
        using var room = new Room(length * 2);
        Span<float> left = room.Samples[..length], right = room.Samples[length..];
        // The same at each load: chance only spreads things.
        var random = new Random(recipe.Tones.Length * 7919 + length);
        foreach (var tone in recipe.Tones)
        {
            if (tone.Scatter > 0)
                Scatter(tone, random, left, right, recipe.Loop);
            else if (tone.Notes.Length > 0)
                PlayNotes(tone, random, left, right, recipe.Loop);
            else
                Sound(tone, tone.Pitch, tone.Length, tone.At, tone.Volume, 0, random, left, right, recipe.Loop);
        }
        if (recipe is { EchoDelay: > 0, EchoVolume: > 0 })
            Echo(recipe, left, right);
        if (!recipe.Loop)
            FadeEnd(left, right);
        return Join(left, right, recipe.Channels);
    }

    private static void PlayNotes(Tone tone, Random random, Span<float> left, Span<float> right, bool loop)
    {
        var at = tone.At;
        for (var i = 0; at * Rate < left.Length - 1; i = (i + 1) % tone.Notes.Length)
        {
            var note = tone.Notes[i];
            foreach (var pitch in note.Pitches)
                Sound(tone, new(pitch, pitch), note.Length, at, tone.Volume / MathF.Sqrt(note.Pitches.Length), 0, random, left, right, loop);
            at += note.Length;
        }
    }

    private static void Scatter(Tone tone, Random random, Span<float> left, Span<float> right, bool loop)
    {
        var length = tone.Length;
        for (var i = 0; i < tone.Scatter; i++)
        {
            var at = random.NextSingle() * left.Length / Rate;
            var pitch = tone.Notes.Length > 0 && tone.Notes[random.Next(tone.Notes.Length)].Pitches is [var one, ..] ? new Glide(one, one) : tone.Pitch;
            Sound(tone, pitch, length, at, tone.Volume * (0.3f + 0.7f * random.NextSingle()), random.NextSingle() * 1.6f - 0.8f, random, left, right, loop);
        }
    }

    /// <param name="side">-1 left, 1 right.</param>
    private static void Sound(Tone tone, Glide pitch, float seconds, float at, float volume, float side, Random random, Span<float> left, Span<float> right, bool loop)
    {
        var count = (int)(seconds * Rate);
        var from = (int)(at * Rate);
        // Without these moments a tone would begin and end with a click.
        var attack = Math.Clamp((int)(tone.Attack * Rate), Math.Min(48, count / 4), count);
        var release = Math.Clamp((int)(tone.Release * Rate), Math.Min(96, count / 4), Math.Max(1, count - attack));
        var (toLeft, toRight) = (volume * MathF.Min(1, 1 - side), volume * MathF.Min(1, 1 + side));
        var noise = (uint)random.Next() | 1;
        float phase = 0, low = 0, band = 0, step = pitch.From / Rate, strength = 0;

        for (var i = 0; i < count; i++)
        {
            var target = from + i;
            if (target >= left.Length)
            {
                // The tail of a loop runs into its beginning.
                if (!loop)
                    break;
                target %= left.Length;
            }
            // Gliding values change too slowly to be worked out for each sample.
            if (i % 32 == 0)
            {
                var share = (float)i / count;
                step = pitch.At(share) / Rate;
                if (tone.Filter is { } filter)
                    strength = 2 * MathF.Sin(MathF.PI * Math.Min(filter.At(share), Rate / 7f) / Rate);
            }
            var value = tone.Wave switch
            {
                Wave.Sine => MathF.Sin(phase * MathF.Tau),
                Wave.Triangle => 1 - 4 * MathF.Abs(phase - 0.5f),
                Wave.Square => (phase < 0.5f ? 0.7f : -0.7f) + 0.7f * (Corner(phase, step) - Corner((phase + 0.5f) % 1, step)),
                Wave.Saw => 0.7f * (2 * phase - 1 - Corner(phase, step)),
                _ => Noise(ref noise),
            };
            phase += step;
            if (phase >= 1)
                phase -= (int)phase;

            if (tone.Filter is not null)
            {
                low += strength * band;
                band += strength * (value - low - 1.2f * band);
                value = low;
            }
            if (i < attack)
                value *= (float)i / attack;
            var left_ = count - i;
            if (left_ < release)
                value *= (float)left_ / release * left_ / release;
            left[target] += value * toLeft;
            right[target] += value * toRight;
        }
    }

    // Rounds the jump of a wave, which would otherwise ring with tones that nobody asked for.
    private static float Corner(float phase, float step)
    {
        if (phase < step)
        {
            var t = phase / step;
            return t + t - t * t - 1;
        }
        if (phase > 1 - step)
        {
            var t = (phase - 1) / step;
            return t * t + t + t + 1;
        }
        return 0;
    }

    private static float Noise(ref uint state)
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return state / (float)uint.MaxValue * 2 - 1;
    }

    // Each echo comes more from the other side than the one before.
    private static void Echo(SoundRecipe recipe, Span<float> left, Span<float> right)
    {
        var delay = Math.Min(Math.Max(1, (int)(recipe.EchoDelay * Rate)), left.Length);
        for (var i = delay; i < left.Length; i++)
        {
            var (near, far) = (left[i - delay], right[i - delay]);
            left[i] += recipe.EchoVolume * (far * 0.7f + near * 0.3f);
            right[i] += recipe.EchoVolume * (near * 0.7f + far * 0.3f);
        }
        if (!recipe.Loop)
            return;

        // What is still to be heard at the end goes on at the beginning.
        using var room = new Room(delay * 2);
        Span<float> lastLeft = room.Samples[..delay], lastRight = room.Samples[delay..];
        left[^delay..].CopyTo(lastLeft);
        right[^delay..].CopyTo(lastRight);
        var at = 0;
        for (var volume = recipe.EchoVolume; volume > 0.001f && at + delay <= left.Length; volume *= recipe.EchoVolume)
        {
            for (var i = 0; i < delay; i++, at++)
            {
                var (near, far) = (lastLeft[i], lastRight[i]);
                left[at] += lastLeft[i] = recipe.EchoVolume * (far * 0.7f + near * 0.3f);
                right[at] += lastRight[i] = recipe.EchoVolume * (near * 0.7f + far * 0.3f);
            }
        }
    }

    private static void FadeEnd(Span<float> left, Span<float> right)
    {
        var count = Math.Min(left.Length, 240);
        for (var i = 1; i <= count; i++)
        {
            left[^i] *= (i - 1f) / count;
            right[^i] *= (i - 1f) / count;
        }
    }

    private static short[] Join(Span<float> left, Span<float> right, int channels)
    {
        var samples = new short[left.Length * channels];
        for (var i = 0; i < left.Length; i++)
        {
            samples[i * channels] = Sample(left[i]);
            if (channels == 2)
                samples[i * 2 + 1] = Sample(right[i]);
        }
        return samples;
    }

    // Loud passages bend instead of breaking.
    private static short Sample(float value) => (short)(MathF.Tanh(value) * 32000);

    private readonly unsafe ref struct Room(int count)
    {
        private readonly float* start = (float*)NativeMemory.AllocZeroed((nuint)count, sizeof(float));
        public Span<float> Samples => new(start, count);
        public void Dispose() => NativeMemory.Free(start);
    }
}

using System.Globalization;

namespace Orvane.Engine;

internal enum Wave { Sine, Triangle, Noise }

/// <summary>A value that may glide from one end to the other.</summary>
internal readonly record struct Glide(float From, float To)
{
    public float At(float share) => From == To ? From : From * MathF.Pow(To / From, share);
}

/// <summary>Several pitches at once, in Hz; none: a rest.</summary>
/// <param name="Volume">Of the tone's.</param>
internal readonly record struct Note(float[] Pitches, float Length, float Volume);

/// <summary>The struck metal or wood at the beginning of a note.</summary>
/// <param name="Height">How many times as high as the note.</param>
/// <param name="Volume">Of the note's; 0 for none.</param>
internal readonly record struct Ping(float Height, float Volume);

/// <summary>One voice of a sound, which begins after <see cref="At"/>. All times are in seconds.</summary>
/// <param name="Side">From -1, left, to 1.</param>
/// <param name="Vibrato">Semitones by which a long note sways, up and down.</param>
internal sealed record Tone(Wave Wave, Glide Pitch, float Length, float Attack, float Release, float Volume, Glide? Filter, Note[] Notes, int Scatter, float At, Ping Ping, float Side, float Vibrato);

/// <summary>What a .sound file asks for.</summary>
/// <param name="Vary">Semitones by which the pitch may be off, up or down, another one each time it is heard.</param>
internal sealed record SoundRecipe(float Length, bool Loop, float EchoDelay, float EchoVolume, float Vary, Tone[] Tones)
{
    // Of a note in brackets.
    private const float Soft = 0.7f;

    /// <summary>Two where anything comes from one side more than from the other.</summary>
    public int Channels { get; } = Tones.Any(t => t.Scatter > 0 || t.Side != 0) ? 2 : 1;

    /// <summary>Samples a second. A loop is minutes of music and has nothing above 10 kHz: half of them do.</summary>
    public int Rate { get; } = Loop ? Synthesizer.Rate / 2 : Synthesizer.Rate;

    /// <summary>In each channel.</summary>
    public int Samples => Math.Max(1, (int)(Length * Rate));

    /// <exception cref="FormatException">Names the file, the line and what is wrong.</exception>
    public static SoundRecipe Read(Part file)
    {
        var root = new Element(file);
        root.Expect("Sound", "length", "tempo", "loop", "echo", "vary");
        var beat = root.Number("tempo", 0) is > 0 and var tempo ? 60 / tempo : 1;
        var length = root.Number("length", 0) * beat;
        if (length < 0)
            throw root.Error("length", "is below 0");

        var tones = root.Children.Select(child => ReadTone(child, beat, length)).ToArray();
        if (tones.Length == 0)
            throw root.Error(null, "a sound needs a Tone");
        if (length == 0)
            length = tones.Max(t => t.At + (t.Notes.Length > 0 ? t.Notes.Sum(n => n.Length) : t.Length));
        const float longest = 600;
        if (length > longest)
            throw root.Error("length", $"is more than {longest} seconds");

        var echo = root.Numbers("echo", 2, [0, 0]);
        if (echo[1] is < 0 or > 0.95f)
            throw root.Error("echo", "needs a volume from 0 to 0.95");
        return new(length, root.Flag("loop"), Math.Max(0, echo[0] * beat), echo[1], root.Number("vary", 0), tones);
    }

    private static Tone ReadTone(Element e, float beat, float whole)
    {
        e.Expect("Tone", "wave", "pitch", "length", "fade", "volume", "filter", "notes", "scatter", "at", "ping", "side", "vibrato");
        if (!Enum.TryParse(e.Text("wave") ?? "Sine", true, out Wave wave) || !Enum.IsDefined(wave))
            throw e.Error("wave", $"is none of {string.Join(", ", Enum.GetNames<Wave>())}");
        var length = e.Number("length", 0) * beat;
        var notes = ReadNotes(e, length > 0 ? length : beat, beat);
        if (length <= 0)
            length = whole;
        if (length <= 0 && notes.Length == 0)
            throw e.Error("length", "must be above 0, here or for the whole sound");
        var ping = e.Numbers("ping", 2, [0, 0]);
        if (ping[0] < 0 || ping[1] is < 0 or > 1)
            throw e.Error("ping", "needs how much higher it is and a volume from 0 to 1");
        var fade = e.Numbers("fade", 2, [0, 0]);
        return new(wave, e.Glide("pitch") ?? new(440, 440), length, fade[0] * beat, fade[1] * beat, e.Number("volume", 1), e.Glide("filter"), notes,
            (int)e.Number("scatter", 0), Math.Max(0, e.Number("at", 0) * beat), new(ping[0], ping[1]), Math.Clamp(e.Number("side", 0), -1, 1),
            Math.Clamp(e.Number("vibrato", 0), 0, 1));
    }

    private static Note[] ReadNotes(Element e, float usual, float beat)
    {
        if (e.Text("notes") is not { } text)
            return [];
        var notes = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(word =>
        {
            var soft = word is ['(', .., ')'];
            var parts = (soft ? word[1..^1] : word).Split(':');
            var length = usual;
            if (parts.Length > 2 || parts.Length == 2 && !float.TryParse(parts[1], CultureInfo.InvariantCulture, out length))
                throw e.Error("notes", $"has '{word}', which is no note");
            if (parts.Length == 2)
                length *= beat;
            if (!(length > 0))
                throw e.Error("notes", $"has '{word}', which has no length");
            float[] pitches = parts[0] == "-" ? [] : [.. parts[0].Split('+').Select(name => Pitch(name) ?? throw e.Error("notes", $"has '{name}', which is no note"))];
            return new Note(pitches, length, soft ? Soft : 1);
        }).ToArray();
        return notes.Length > 0 ? notes : throw e.Error("notes", "is empty");
    }

    /// <summary>Hz of a note such as "C4", "F#3" or "Bb5".</summary>
    internal static float? Pitch(string name)
    {
        if (name.Length < 2 || "C D EF G A B".IndexOf(name[0]) is not (>= 0 and var step) || name[0] == ' ')
            return null;
        var rest = name.AsSpan(1);
        if (rest[0] is '#' or 'b')
        {
            step += rest[0] == '#' ? 1 : -1;
            rest = rest[1..];
        }
        return rest.Length == 1 && char.IsAsciiDigit(rest[0]) ? 440 * MathF.Pow(2, (step - 9) / 12f + rest[0] - '4') : null;
    }

    // An element of the file, whose complaints name their place.
    private readonly struct Element(Part part)
    {
        public IEnumerable<Element> Children => part.Parts.Select(p => new Element(p));

        public void Expect(string name, params string[] entries)
        {
            if (part.Name != name)
                throw new FormatException($"{part.Where}: {part.Name} is not known here");
            foreach (var entry in part.Entries)
                if (!entries.Contains(entry.Name))
                    throw new FormatException($"{entry.Where}: a {name} has no {entry.Name}");
        }

        public string? Text(string name) => part[name];

        public bool Flag(string name) => Text(name) switch
        {
            null or "false" => false,
            "true" => true,
            _ => throw Error(name, "is neither true nor false"),
        };

        public float Number(string name, float other) => Numbers(name, 1, [other])[0];

        public Glide? Glide(string name)
        {
            if (Text(name) is null)
                return null;
            var ends = Numbers(name, 2, []);
            return ends[0] > 0 && ends[1] > 0 ? new(ends[0], ends[1]) : throw Error(name, "must be above 0");
        }

        // A single number stands for all.
        public float[] Numbers(string name, int count, float[] other)
        {
            if (Text(name) is not { } text)
                return other;
            float[] numbers;
            try
            {
                numbers = Values.ReadNumbers(text);
            }
            catch (FormatException e)
            {
                throw Error(name, e.Message);
            }
            if (numbers.Length != count && numbers.Length != 1)
                throw Error(name, $"needs {count} numbers");
            return numbers.Length == count ? numbers : [.. Enumerable.Repeat(numbers[0], count)];
        }

        public FormatException Error(string? entry, string message) => new($"{part.Where}: {entry}{(entry is null ? "" : " ")}{message}");
    }
}

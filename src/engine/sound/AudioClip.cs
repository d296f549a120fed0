namespace Orvane.Engine;

/// <summary>A sound in memory, made from its recipe when it is loaded.</summary>
public sealed class AudioClip : ILiving
{
    private readonly float vary;

    internal AudioClip(string name, short[] samples, int channels, float vary) => (Name, Samples, Channels, this.vary) = (name, samples, channels, vary);

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length => (float)Samples.Length / Channels / Synthesizer.Rate;

    public bool Removed { get; private set; }

    internal short[] Samples { get; private set; }

    /// <summary>2: a sample for the left, one for the right; 1: each serves both.</summary>
    internal int Channels { get; }

    /// <summary>How fast it sounds this time: what repeats often is never quite the same.</summary>
    internal float NextSpeed() => vary == 0 ? 1 : MathF.Pow(2, vary * (Random.Shared.NextSingle() * 2 - 1) / 12);

    internal static object? Import(AssetFile file)
    {
        if (Part.Read(file.FullPath, file.ShortName) is not { } recipe)
            return null;
        try
        {
            var sound = SoundRecipe.Read(recipe);
            return new AudioClip(file.Name, Synthesizer.Play(sound), sound.Channels, sound.Vary);
        }
        catch (FormatException e)
        {
            Log.Error(e.Message);
            return null;
        }
    }

    /// <summary>What still sounds keeps the samples until it ends.</summary>
    internal void Free()
    {
        Removed = true;
        Samples = [];
    }
}

namespace Orvane.Engine;

/// <summary>A sound in memory, made from its recipe when it is loaded.</summary>
public sealed class AudioClip : ILiving
{
    private readonly int rate;
    private readonly float vary;

    internal AudioClip(string name, SoundRecipe sound)
    {
        (Name, Samples, Channels) = (name, Synthesizer.Play(sound), sound.Channels);
        (rate, vary) = (sound.Rate, sound.Vary);
    }

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length => (float)Samples.Length / Channels / rate;

    public bool Removed { get; private set; }

    internal short[] Samples { get; private set; }

    /// <summary>2: a sample for the left, one for the right; 1: each serves both.</summary>
    internal int Channels { get; }

    /// <summary>Samples for one of the device. What repeats often is never quite as fast as the last time.</summary>
    internal float NextSpeed() => (float)rate / Synthesizer.Rate * (vary == 0 ? 1 : MathF.Pow(2, vary * (Random.Shared.NextSingle() * 2 - 1) / 12));

    internal static object? Import(AssetFile file)
    {
        if (Part.Read(file.FullPath, file.ShortName) is not { } recipe)
            return null;
        try
        {
            return new AudioClip(file.Name, SoundRecipe.Read(recipe));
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

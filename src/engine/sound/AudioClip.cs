namespace Orvane.Engine;

/// <summary>A sound in memory, made from its recipe when it is loaded.</summary>
public sealed class AudioClip : ILiving
{
    internal AudioClip(string name, short[] samples) => (Name, Samples) = (name, samples);

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length => (float)Samples.Length / 2 / Synthesizer.Rate;

    public bool Removed { get; private set; }

    /// <summary>Interleaved stereo.</summary>
    internal short[] Samples { get; private set; }

    internal static object? Import(AssetFile file)
    {
        if (Part.Read(file.FullPath, file.ShortName) is not { } recipe) return null;
        try
        {
            return new AudioClip(file.Name, Synthesizer.Play(SoundRecipe.Read(recipe)));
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

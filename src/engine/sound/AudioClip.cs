namespace Orvane.Engine;

/// <summary>A sound, made from its recipe when it is loaded. Of music only the recipe is kept: what plays it makes its
/// samples, and gives them back.</summary>
public sealed class AudioClip : ILiving
{
    private Task<UnmanagedBuffer<short>?>? prepared;

    internal AudioClip(string name, SoundRecipe recipe)
    {
        (Name, Recipe) = (name, recipe);
        Samples = IsMusic ? [] : Synthesizer.Play(recipe);
    }

    public string Name { get; }

    internal SoundRecipe Recipe { get; }

    /// <summary>In seconds.</summary>
    public float Length => (float)Count / Recipe.Rate;

    public bool Removed { get; private set; }

    /// <summary>None of music.</summary>
    internal short[] Samples { get; private set; }

    /// <summary>Of samples in each channel.</summary>
    internal int Count => Recipe.Samples;

    /// <summary>2: a sample for the left, one for the right; 1: each serves both.</summary>
    internal int Channels => Recipe.Channels;

    internal bool IsMusic => Recipe.Loop;

    /// <summary>Music begins at once, and nothing stutters, if its samples are made some time before.</summary>
    public void Prepare()
    {
        // Where nothing is heard they are never missed.
        if (IsMusic && Host.Current.Mixer.HasDevice)
            prepared ??= Task.Run(Make);
    }

    /// <summary>What was prepared is not played after all.</summary>
    public void Release() => Take()?.ContinueWith(static made => made.Result?.Dispose());

    /// <summary>Those of music, for one who plays it.</summary>
    internal Task<UnmanagedBuffer<short>?>? Take()
    {
        var made = prepared;
        prepared = null;
        return made;
    }

    // None when it can't be made: then it is silent.
    private UnmanagedBuffer<short>? Make()
    {
        try
        {
            var buffer = new UnmanagedBuffer<short>(Count * Channels);
            Synthesizer.Play(Recipe, buffer.Samples);
            return buffer;
        }
        catch (Exception e)
        {
            Log.Error($"{Name}.sound can't be played: {e.Message}");
            return null;
        }
    }

    /// <summary>Samples for one of the device. What repeats often is never quite as fast as the last time.</summary>
    internal float NextSpeed() => (float)Recipe.Rate / Synthesizer.Rate * (Recipe.Vary == 0 ? 1 : MathF.Pow(2, Recipe.Vary * (Random.Shared.NextSingle() * 2 - 1) / 12));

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

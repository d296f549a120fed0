namespace Orvane.Engine;

/// <summary>Something that loads in the background.</summary>
public abstract class LoadRequest
{
    /// <summary>In a later frame at the earliest, also when it has failed.</summary>
    public bool Done { get; private set; }

    /// <summary>What is under way on another thread.</summary>
    internal Task? Work { get; init; }

    internal void Finish()
    {
        TakeResult();
        Done = true;
    }

    /// <summary>On the main thread, once the work is done.</summary>
    private protected abstract void TakeResult();
}

public sealed class LoadRequest<T> : LoadRequest
{
    private readonly Func<T?> take;

    internal LoadRequest(Func<T?> take) => this.take = take;

    /// <summary>None until it is done, and if nothing fitting was found.</summary>
    public T? Asset { get; private set; }

    private protected override void TakeResult() => Asset = take();
}

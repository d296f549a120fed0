using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>Memory for minutes of music: it goes back to the system at once, not when the garbage collector comes by.</summary>
internal sealed unsafe class UnmanagedBuffer<T>(int count) : IDisposable where T : unmanaged
{
    private T* start = (T*)NativeMemory.AllocZeroed((nuint)count, (nuint)sizeof(T));

    ~UnmanagedBuffer() => Free();

    public Span<T> Samples => new(start, start is null ? 0 : count);

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private void Free()
    {
        NativeMemory.Free(start);
        start = null;
    }
}

using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>Ctrl+C, a log-out or a closed terminal end the game as its closed window does, so that everything is saved.
/// Disposed when that is done.</summary>
internal sealed class EndingSignals : IDisposable
{
    private readonly ManualResetEventSlim done = new();
    private readonly PosixSignalRegistration[] caught;
    private readonly Host host;

    public EndingSignals(Host host)
    {
        this.host = host;
        caught = [Catch(PosixSignal.SIGINT), Catch(PosixSignal.SIGTERM), Catch(PosixSignal.SIGHUP)];
    }

    public void Dispose()
    {
        // First: Windows takes no registration back while a signal is still being answered.
        done.Set();
        foreach (var signal in caught)
            signal.Dispose();
    }

    private PosixSignalRegistration Catch(PosixSignal signal) => PosixSignalRegistration.Create(signal, End);

    // Called on another thread.
    private void End(PosixSignalContext signal)
    {
        signal.Cancel = true;
        host.Quit();
        // Windows ends the process when this returns.
        if (OperatingSystem.IsWindows())
            done.Wait();
    }
}

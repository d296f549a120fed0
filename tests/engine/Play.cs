/*
 * Runs a headless host on a temporary folder of its own, for tests to drive. The host is made by
 * Start, or by the first use of Host, so With can put content in place before it opens. Start
 * closes a host that is already there and hooks Note to the static log, which fills Errors and
 * Warnings until Dispose unhooks it.
 */
namespace Orvane.Engine.Tests;

/// <summary>One host at a time.</summary>
[CollectionDefinition("host", DisableParallelization = true)]
public class HostCollection;

/// <summary>A host with its own small content and an empty player's folder; what it logs as errors is kept.</summary>
public sealed class Play : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("orvane").FullName;
    private readonly bool development;
    private HeadlessHost? host;

    public Play(bool development = false) => this.development = development;

    public List<string> Errors { get; } = [];
    public List<string> Warnings { get; } = [];
    public HeadlessHost Host => host ?? Start();
    public string Data => Path.Combine(folder, "data");
    public string Content => Path.Combine(folder, "content");

    public Play With(string path, string text)
    {
        var file = Path.Combine(Content, "Resources", path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return this;
    }

    public HeadlessHost Start(string scene = "")
    {
        host?.Dispose();
        host = new HeadlessHost(new HostOptions(scene, Content, Data, development));
        Listen();
        return host;
    }

    /// <summary>Also before the host is there.</summary>
    public Play Listen()
    {
        // Taken off before it is put on, so a second Start or Listen leaves one subscription and
        // no message is noted twice.
        Log.Written -= Note;
        Log.Written += Note;
        return this;
    }

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            Host.Step();
    }

    private void Note(string text, string stack, LogKind kind)
    {
        if (kind >= LogKind.Error)
            Errors.Add(text);
        else if (kind == LogKind.Warning)
            Warnings.Add(text);
    }

    public void Dispose()
    {
        host?.Dispose();
        Log.Written -= Note;
        // Comes last, once the host that was given these folders is closed.
        Directory.Delete(folder, recursive: true);
    }
}

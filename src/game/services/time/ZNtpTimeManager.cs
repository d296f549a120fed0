using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;

namespace NTP;

/// <summary>
/// Asks network time servers for the time and sets the game clock by the first good answer. One question at a time, each
/// on a thread of its own: the game never waits for it.
/// </summary>
public sealed class ZNtpTimeManager
{
    /// <summary>Sends a request to a server and brings its answer. May block; fails with any exception.</summary>
    public delegate byte[] Transport(string server, byte[] request);

    private const string ServersPath = "Settings/time_servers";
    private const string LastServerKey = "NTP_URL_ORVANE";
    private const int Port = 123, AnswerMilliseconds = 5000, LongestQuestion = 60_000;
    private const int ReturnedStamp = 24, SentStamp = 40, StampLength = 8;
    private const float OfflineWait = 45, FirstPause = 60, LongestPause = 3600;

    /// <summary>How servers are reached: by UDP, or by what a test puts here.</summary>
    public static Transport Reach { get; set; } = OverUdp;

    public void GetNTPTimeAsync() => ZGameRuntime.Instance.StartRoutine(GetNTPTimeSync());

    private static IEnumerator<Wait> GetNTPTimeSync()
    {
        var last = KeyValueStore.GetString(LastServerKey);
        if (last != "" && Machine.Online)
        {
            var answer = Task.Run(() => AskForStart("CN", last));
            while (!answer.IsCompleted)
                yield return Wait.Frame;
            if (answer.Result is { } start)
            {
                SetClock(start);
                yield break;
            }
        }
        var servers = ReadServers(Assets.Load<TextAsset>(ServersPath)?.Text ?? "").ToList();
        // A network may come up after the game, with a name service that answers later still.
        for (var pause = FirstPause; ; pause = Math.Min(LongestPause, pause * 2))
        {
            foreach (var (region, server) in servers)
            {
                if (ZNewTimeUtils.isTimeValid)
                    yield break;
                while (!Machine.Online)
                    yield return Wait.Seconds(OfflineWait);
                var answer = Task.Run(() => AskForStart(region, server));
                while (!answer.IsCompleted)
                    yield return Wait.Frame;
                if (answer.Result is not { } start)
                    continue;
                KeyValueStore.Set(LastServerKey, server);
                SetClock(start);
                yield break;
            }
            Log.Warning("ntp done! No server has answered: until one does, no new game day begins");
            yield return Wait.Seconds(pause);
        }
    }

    /// <summary>
    /// When the machine was started, by the server's clock in milliseconds. The time itself would be old by the next frame
    /// if the window is minimised meanwhile: then none comes for as long as the player likes.
    /// </summary>
    private static long? AskForStart(string region, string server)
    {
        var asked = Machine.Uptime;
        var time = GetNetworkTime(region, server);
        var answered = Machine.Uptime;
        // The machine slept over this answer: nobody knows how old it is.
        return answered - asked < LongestQuestion ? time * 1000 - answered : null;
    }

    private static void SetClock(long start) => ZNewTimeUtils.SyncNtpTime((start + Machine.Uptime) / 1000);

    /// <summary>Unix seconds, or none when the server gives no good answer.</summary>
    public static long? GetNetworkTime(string countryCode, string url)
    {
        try
        {
            var request = new byte[48];
            request[0] = 0x1B; // version 3, from a client
            // The time of the question, for which any number serves. It comes back with the answer, which nobody can give
            // without having read the question.
            RandomNumberGenerator.Fill(request.AsSpan(SentStamp, StampLength));
            var answer = Reach(url, request);
            var time = ReadAnswer(answer);
            if (!answer.AsSpan(ReturnedStamp, StampLength).SequenceEqual(request.AsSpan(SentStamp, StampLength)))
                throw new InvalidDataException("this answers another question");
            Log.Info($"{countryCode} {url} True");
            return time;
        }
        catch (Exception e)
        {
            Log.Warning($"{countryCode} {url} False {e.Message}");
            return null;
        }
    }

    /// <summary>The time of an answer in Unix seconds.</summary>
    /// <exception cref="InvalidDataException">It is no answer that one can set a clock by.</exception>
    public static long ReadAnswer(ReadOnlySpan<byte> answer)
    {
        if (answer.Length < 48)
            throw new InvalidDataException("the answer is too short");
        if (answer[0] >> 6 == 3)
            throw new InvalidDataException("the server has no time itself");
        if ((answer[0] & 7) != 4)
            throw new InvalidDataException("this is no server's answer");
        if (answer[1] is 0 or > 15)
            throw new InvalidDataException("the server is not in step with any clock");
        long seconds = System.Buffers.Binary.BinaryPrimitives.ReadUInt32BigEndian(answer[SentStamp..]);
        if (seconds == 0)
            throw new InvalidDataException("the answer holds no time");
        // The count began in 1900 and began anew in February 2036.
        if (seconds < 0x80000000)
            seconds += 0x100000000;
        var time = seconds - 2208988800;
        return time >= ZGameConfig.BuildTime ? time : throw new InvalidDataException("the time lies before this game was built");
    }

    /// <summary>A country code and a server a line; # begins a remark.</summary>
    public static IEnumerable<(string Region, string Server)> ReadServers(string text) =>
        from line in text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
        where line[0] != '#'
        let words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        where words.Length == 2
        select (words[0], words[1]);

    private static byte[] OverUdp(string server, byte[] request)
    {
        var address = Array.Find(Dns.GetHostAddresses(server), one => one.AddressFamily == AddressFamily.InterNetwork)
            ?? throw new SocketException((int)SocketError.HostNotFound);
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { ReceiveTimeout = AnswerMilliseconds };
        socket.Connect(address, Port);
        socket.Send(request);
        var answer = new byte[128];
        return answer[..socket.Receive(answer)];
    }
}

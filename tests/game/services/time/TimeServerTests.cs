/*
 * These tests pin down how ZNtpTimeManager turns a time server's 48 byte answer into unix time,
 * and how the running game takes that time over. Answer builds a packet, and the tests hand it
 * either straight to ReadAnswer or through the static Reach delegate, which takes the place of the
 * network. Those that start the scene Main then drive the game until ZNewTimeUtils.isTimeValid
 * turns true, so Reach has to be set before the first Until or Wait.
 */
using NTP;

namespace Orvane.Game.Tests;

public sealed class TimeServerTests
{
    /// <summary>
    /// The defaults make a good answer, so a test spoils one value at a time. Without a question
    /// bytes 24 to 31 stay zero, and the answer belongs to nobody's question.
    /// </summary>
    private static byte[] Answer(uint seconds, byte mode = 4, byte stratum = 2, byte leap = 0, byte[]? question = null)
    {
        var answer = new byte[48];
        // Three values share the first byte: leap in the top two bits, version 3 in the next
        // three, mode in the last three. The defaults give 0 | 24 | 4 = 28.
        answer[0] = (byte)(leap << 6 | 3 << 3 | mode);
        answer[1] = stratum;
        System.Buffers.Binary.BinaryPrimitives.WriteUInt32BigEndian(answer.AsSpan(40), seconds);
        // The stamp of the question.
        question?.AsSpan(40, 8).CopyTo(answer.AsSpan(24));
        return answer;
    }

    /// <summary>
    /// NTP counts from 1900, 2,208,988,800 seconds before unix time: 4,007,404,800 less that is
    /// 1,798,416,000. The second value is small because the 32 bit count has wrapped, so
    /// 4,294,967,296 is added before subtracting.
    /// </summary>
    [Theory]
    [InlineData(4_007_404_800, 1_798_416_000)] // 28 December 2026
    [InlineData(28_402_304, 2_114_380_800)] // 1 January 2037: the servers' count has begun anew
    public void An_answer_is_read_in_its_own_era(uint seconds, long unixTime) => Assert.Equal(unixTime, ZNtpTimeManager.ReadAnswer(Answer(seconds)));

    [Fact]
    public void Nothing_but_a_good_answer_sets_a_clock()
    {
        byte[][] bad = [[], Answer(0), Answer(4_007_404_800, mode: 3), Answer(4_007_404_800, stratum: 0), Answer(4_007_404_800, stratum: 16),
            Answer(4_007_404_800, leap: 3), Answer(3_913_056_000) /* years ago */, Answer(4_007_404_800)[..47]];
        foreach (var answer in bad)
            Assert.Throws<InvalidDataException>(() => ZNtpTimeManager.ReadAnswer(answer));
    }

    [Fact]
    public void An_answer_counts_only_for_its_own_question()
    {
        using var game = GameRun.Empty();
        byte[]? first = null;
        ZNtpTimeManager.Reach = (_, question) => first = Answer(4_007_404_800, question: question);
        Assert.Equal(1_798_416_000, ZNtpTimeManager.GetNetworkTime("CN", "server"));
        // The replayed packet is good in itself but carries the stamp of the first question, so
        // the second call must return null.
        ZNtpTimeManager.Reach = (_, _) => first!;
        Assert.Null(ZNtpTimeManager.GetNetworkTime("CN", "server"));
        ZNtpTimeManager.Reach = (_, _) => Answer(4_007_404_800);
        Assert.Null(ZNtpTimeManager.GetNetworkTime("CN", "server"));
    }

    [Fact]
    public void An_answer_that_waits_while_the_window_is_minimised_is_no_old_time()
    {
        Assert.SkipUnless(Machine.Online, "The game asks no server while the machine has no network.");
        using var game = new GameRun("Main");
        using ManualResetEventSlim asked = new(), answers = new(), answered = new();
        game.Host.UtcNow = new DateTime(2026, 12, 28, 0, 0, 0, DateTimeKind.Utc);
        // The callback blocks until the test sets answers, so it has to run on another thread than
        // the one that drives the game.
        ZNtpTimeManager.Reach = (_, question) =>
        {
            asked.Set();
            answers.Wait();
            var answer = Answer((uint)(ZNewTimeUtils.UtcDateTimeToTimeStamp(game.Host.UtcNow) + 2_208_988_800), question: question);
            answered.Set();
            return answer;
        };
        game.Until(() => asked.IsSet);
        game.Host.Pause(true);
        answers.Set();
        // The packet must be stamped before the host sleeps. Only then is it 3600 seconds old when
        // the game gets to read it, and taking it at face value would miss the range below.
        answered.Wait(TestContext.Current.CancellationToken);
        game.Host.Sleep(3600);
        game.Host.Pause(false);
        game.Until(() => ZNewTimeUtils.isTimeValid);
        var now = ZNewTimeUtils.UtcDateTimeToTimeStamp(game.Host.UtcNow);
        Assert.InRange(ZNewTimeUtils.GetServerTime(), now - 1, now + 1);
    }

    [Fact]
    public void The_server_that_answered_last_is_asked_first()
    {
        Assert.SkipUnless(Machine.Online, "The game asks no server while the machine has no network.");
        using var game = new GameRun("Main");
        var asked = new List<string>();
        ZNtpTimeManager.Reach = (server, question) =>
        {
            asked.Add(server);
            return asked.Count == 1 ? throw new IOException("no answer") : Answer(4_007_404_800, question: question);
        };
        game.Until(() => ZNewTimeUtils.isTimeValid);
        var good = KeyValueStore.GetString("NTP_URL_ORVANE");
        // Exactly two calls: the first server throws, the second answers, and its name is the one
        // stored.
        Assert.Equal(2, asked.Count);
        Assert.Equal(asked[1], good);
        Assert.InRange(ZNewTimeUtils.GetServerTime(), 1_798_416_000, 1_798_416_100);
    }

    [Fact]
    public void A_network_that_comes_up_late_still_brings_the_time()
    {
        Assert.SkipUnless(Machine.Online, "The game asks no server while the machine has no network.");
        using var game = new GameRun("Main");
        var works = false;
        ZNtpTimeManager.Reach = (_, question) => Volatile.Read(ref works) ? Answer(4_007_404_800, question: question) : throw new IOException("no such host");
        // Attempts made in this stretch fail, and the game has to go on asking afterwards without
        // a restart.
        game.Wait(30);
        Volatile.Write(ref works, true);
        game.Wait(100);
        game.Until(() => ZNewTimeUtils.isTimeValid);
    }
}

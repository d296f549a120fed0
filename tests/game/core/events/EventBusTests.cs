/*
 * Checks the event bus through notes that listeners leave in `_heard`. `Listen` registers a
 * handler under a letter, `Send` delivers a numbered `Ping`, and a handler adds letter and number,
 * so the joined notes show who was called and in which order. `Gold` stands for a property whose
 * value comes from a provider. xUnit builds a new instance per test, so notes, listeners and bus
 * start empty, and `Dispose` ends the run.
 */
namespace Orvane.Game.Tests;

/// <summary>Who hears what, and in which order, when listeners come, go, fail and send while an event is under way.</summary>
public sealed class EventBusTests : IDisposable
{
    public sealed class Ping : ZGameEventBase<Ping>
    {
        public int number;
        public object? thing;

        public static Ping Create(int number)
        {
            var e = Create();
            e.number = number;
            return e;
        }
    }

    public sealed class Gold : ZGameEventBase<Gold>
    {
        public int count;

        public static Gold Create(int count)
        {
            var e = Create();
            e.count = count;
            return e;
        }
    }

    /// <summary>
    /// Field initialisers run from top to bottom, so the run exists before `_bus` creates its scene
    /// object.
    /// </summary>
    private readonly GameRun _game = GameRun.Empty();
    private readonly List<string> _heard = [];
    /// <summary>
    /// The last listener added under a letter replaces the earlier entry, so a later "remove" means
    /// the newest.
    /// </summary>
    private readonly Dictionary<char, ZEventListener> _listeners = [];
    private readonly ZGameEventComponent _bus = ZGameEventComponent.Create(new SceneObject("test"));
    private string _heardInAll => string.Join(" ", _heard);

    public void Dispose() => _game.Dispose();

    /// <summary>A listener that notes its name and the event's number, then does something.</summary>
    private void Listen(char name, Action<int>? then = null) => _listeners[name] = _bus.Listen<Ping>(e =>
    {
        var number = e.number;
        _heard.Add($"{name}{number}");
        // The note is written before the action, so a listener that throws still counts as having
        // heard the event.
        then?.Invoke(number);
    })!;

    private void Send(int number) => _bus.Send(Ping.Create(number));

    /// <summary>
    /// With "add D, send 2", D hears 2, which is sent after it came, but not 1, which was already
    /// under way. With "remove A, send 2", A misses both, though it was there when 1 was sent.
    /// </summary>
    public static TheoryData<string, string, string> Cases => new()
    {
        // what B does with event 1, what is heard of event 1, what of event 9 afterwards
        { "", "C1 B1 A1", "C9 B9 A9" },
        { "remove A", "C1 B1", "C9 B9" },
        { "remove B", "C1 B1 A1", "C9 A9" },
        { "remove C", "C1 B1 A1", "B9 A9" },
        { "add D", "C1 B1 A1", "D9 C9 B9 A9" },
        { "send 2", "C1 B1 C2 B2 A2 A1", "C9 B9 A9" },
        { "remove A, send 2", "C1 B1 C2 B2", "C9 B9" },
        { "add D, send 2", "C1 B1 D2 C2 B2 A2 A1", "D9 C9 B9 A9" },
        { "remove A, add A", "C1 B1", "A9 C9 B9" },
        { "fail", "C1 B1 A1", "C9 B9 A9" },
        { "remove all", "C1 B1", "" },
        { "destroy", "C1 B1", "" },
    };

    [Theory, MemberData(nameof(Cases))]
    public void Listeners_hear_newest_first_whatever_one_of_them_does(string deed, string first, string later)
    {
        Listen('A');
        Listen('B', number =>
        {
            // Without this, "send 2" would make B answer its own event 2 with another one, without
            // end.
            if (number != 1)
                return;
            foreach (var words in deed.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(d => d.Split(' ')))
            {
                switch (words)
                {
                    // Has to stand before the next pattern, which matches "remove all" too.
                    case ["remove", "all"]: ZEventManager.Instance.RemoveAllListenersForEvent(Ping.Create()); break;
                    case ["remove", var name]: _bus.RemoveListener(_listeners[name[0]]); break;
                    case ["add", var name]: Listen(name[0]); break;
                    // The inner event runs to its end before event 1 goes on to A, hence "C1 B1 C2
                    // B2 A2 A1".
                    case ["send", var next]: Send(int.Parse(next)); break;
                    case ["destroy"]: _bus.Object.DestroyNow(); break;
                    case ["fail"]: throw new InvalidOperationException("on purpose");
                }
            }
        });
        Listen('C');

        Send(1);
        Assert.Equal(first, _heardInAll);
        _heard.Clear();
        // Goes round the component, whose object is gone after "destroy".
        ZEventManager.Instance.Send(Ping.Create(9));
        Assert.Equal(later, _heardInAll);
        // One failure leaves two entries, the event's name and the exception. Event 9 adds none,
        // as B acts only on 1.
        Assert.Equal(deed == "fail" ? ["Exception in listener: Ping", "InvalidOperationException: on purpose"] : [], _game.Errors);
    }

    /// <summary>
    /// Removal goes by the returned listener, not by the handler: 1 is heard twice, 2 once.
    /// </summary>
    [Fact]
    public void The_same_handler_twice_is_two_listeners()
    {
        void Handler(Ping e) => _heard.Add($"{e.number}");
        var first = _bus.Listen<Ping>(Handler);
        _bus.Listen<Ping>(Handler);
        Send(1);
        _bus.RemoveListener(first);
        Send(2);
        Assert.Equal("1 1 2", _heardInAll);
    }

    /// <summary>
    /// Sending clears the fields and frees the object for the next `Create`, so a listener must
    /// copy what it wants to keep.
    /// </summary>
    [Fact]
    public void An_event_is_used_again_and_brings_nothing_along()
    {
        var e = Ping.Create(7);
        e.thing = this;
        _bus.Send(e);
        Assert.Equal((0, null), (e.number, e.thing));
        Assert.Same(e, Ping.Create());
        // While one is under way the next is another object.
        Assert.NotSame(e, Ping.Create());
    }

    /// <summary>
    /// The handler then gets null in place of an event.
    /// </summary>
    [Fact]
    public void A_listener_can_be_called_without_an_event()
    {
        _bus.Listen<Ping>(e => _heard.Add(e is null ? "none" : "one"));
        _bus.Send<Ping>();
        Assert.Equal("none", _heardInAll);
    }

    /// <summary>
    /// Defining the provider serves the early listener (early5), and listening later brings the
    /// value at once (late5). The new count is heard only after `NotifyProperty`, newest listener
    /// first.
    /// </summary>
    [Fact]
    public void A_property_reaches_whoever_listens_before_or_after_its_provider()
    {
        var count = 5;
        _bus.Listen<Gold>(e => _heard.Add($"early{e.count}"));
        Assert.Empty(_heard);
        _bus.DefineProperty(() => Gold.Create(count));
        _bus.Listen<Gold>(e => _heard.Add($"late{e.count}"));
        count = 6;
        _bus.NotifyProperty<Gold>();
        Assert.Equal("early5 late5 late6 early6", _heardInAll);
    }

    /// <summary>
    /// The exception reaches none of the three callers here. It is logged, and the listener isn't
    /// called at all.
    /// </summary>
    [Fact]
    public void A_provider_that_fails_delivers_nothing()
    {
        _bus.DefineProperty<Gold>(() => throw new InvalidOperationException("on purpose"));
        _bus.Listen<Gold>(_ => _heard.Add("value"));
        _bus.NotifyProperty<Gold>();
        Assert.Empty(_heard);
        Assert.NotEmpty(_game.Errors);
    }
}

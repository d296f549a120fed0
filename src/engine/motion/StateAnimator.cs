/*
 * Plays the clip of one state at a time and moves between states. Set only stores a number and
 * marks a change; the next Animate then checks the rules in Go once, shows the clip, and goes on
 * to Next if the clip has just ended. Play skips the rules and enters at once. SwitchedOff either
 * freezes the run or resets it, and SwitchedOn must tell the two apart to resume or start afresh.
 */
using System.Globalization;

namespace Orvane.Engine;

/// <summary>Is in one state at a time and plays its clip. Changed parameters lead to other states by the rules of the
/// template. Disabled it stands still; with its object switched off it goes back to the first state.</summary>
public sealed class StateAnimator : Component, IAnimated
{
    internal sealed class State
    {
        [Authored] public string Name { get; set; } = "";
        [Authored] public Clip? Clip { get; set; }

        /// <summary>Follows when the clip has ended.</summary>
        [Authored] public string? Next { get; set; }
    }

    internal sealed class Rule
    {
        private string parameter = "";
        private int value;
        private bool differs;

        /// <summary>Without it, from any state.</summary>
        [Authored] public string? From { get; set; }
        [Authored] public string To { get; set; } = "";

        /// <summary>"state=2", "isDead" or "!isDead".</summary>
        [Authored]
        public string When
        {
            get => differs ? "!" + parameter : value == 1 ? parameter : $"{parameter}={value}";
            set
            {
                var equals = value.IndexOf('=');
                // "state=2" gives parameter state and value 2; "!isDead" gives isDead, value 1 and
                // differs. A text after "=" that is no whole number makes int.Parse throw.
                differs = value.StartsWith('!');
                parameter = differs ? value[1..] : equals < 0 ? value : value[..equals];
                this.value = equals < 0 ? 1 : int.Parse(value.AsSpan(equals + 1), NumberStyles.Integer, CultureInfo.InvariantCulture);
            }
        }

        /// <summary>
        /// Reads as (stored == value) != differs. An unset parameter counts as 0, so "!isDead"
        /// holds before anyone sets it. A rule without a condition holds at each check.
        /// </summary>
        public bool Holds(Dictionary<string, int> parameters) =>
            parameter.Length == 0 || parameters.GetValueOrDefault(parameter) == value != differs;
    }

    private readonly Dictionary<string, int> parameters = [];
    private readonly ClipRun run;
    private State? state;
    private bool changed, frozen;
    /// <summary>
    /// When standing still began, or when a state was entered during it.
    /// </summary>
    private double stoodSince;
    private int activation;

    public StateAnimator() => run = new ClipRun(this);

    [Authored] internal List<State> States { get; set; } = [];
    [Authored] internal List<Rule> Go { get; set; } = [];

    /// <summary>Enters a state at once; it stays until a parameter changes.</summary>
    public void Play(string state)
    {
        if (Removed)
            return;
        // Changes made before this are dropped, or the rules could lead out of the state on the
        // next turn.
        if (Enter(state))
            changed = false;
        else
            WarnOfMissing(state);
    }

    public void Set(string parameter, bool value) => Set(parameter, value ? 1 : 0);

    public void Set(string parameter, int value)
    {
        if (parameters.GetValueOrDefault(parameter) == value)
            return;
        parameters[parameter] = value;
        changed = true;
    }

    private bool Enter(string name)
    {
        if (States.Find(s => s.Name == name) is not { } next)
            return false;
        state = next;
        run.EndInOrder();
        // A state without a clip just stays: Next needs a clip that ends.
        if (next.Clip is not null)
            run.Begin(next.Clip);
        // Disabled at 10, entered at 12, enabled at 15: the new clip must skip 3 seconds, not 5.
        if (!Live)
            stoodSince = Clock.Time;
        return true;
    }

    void IAnimated.Animate(float delta)
    {
        if (changed)
        {
            // Cleared first, so that a Set made by a clip's call while following the rules counts
            // for the next turn.
            changed = false;
            Follow();
        }
        // Tells a clip that ended in this turn from there being none before it.
        var played = run.Clip is not null;
        run.Show();
        if (!played || run.Clip is not null || state?.Next is not { } next)
            return;
        // Shown again at once, so the next clip's first pose comes in the same frame.
        if (Enter(next))
            run.Show();
        else
            WarnOfMissing(next);
    }

    private void WarnOfMissing(string state) => Log.WarnOnce($"\"{Object.Name}\" has no state \"{state}\"");

    private void Follow()
    {
        foreach (var rule in Go)
        {
            // The first rule that fits wins, and one that leads to the present state is passed
            // over, so its clip isn't restarted. With A to B and B to C both holding, one change
            // leads from A only to B.
            if (rule.To == state?.Name || (rule.From is not null && rule.From != state?.Name) || !rule.Holds(parameters))
                continue;
            if (!Enter(rule.To))
                WarnOfMissing(rule.To);
            return;
        }
    }

    internal override void SwitchedOn()
    {
        if (frozen && activation == Object.Activations)
        {
            frozen = false;
            run.Skip(Clock.Time - stoodSince);
            return;
        }
        // Its object was off while it was disabled.
        if (frozen)
            Reset();
        activation = Object.Activations;
        // A state chosen by Play before the activation is kept; its clip begins anew here.
        state ??= States.Count > 0 ? States[0] : null;
        if (state?.Clip is not null)
            run.Begin(state.Clip);
    }

    internal override void SwitchedOff()
    {
        frozen = Object.ActiveInTree;
        stoodSince = Clock.Time;
        if (!frozen)
            Reset();
    }

    private void Reset()
    {
        run.EndInOrder(withCalls: false);
        parameters.Clear();
        state = null;
        changed = frozen = false;
    }
}

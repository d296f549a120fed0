/*
 * Names a component's calls and finds out by reflection which repeated ones a class takes part in.
 * Of runs Find for a class not yet known and keeps the answer. Callers share that array, so it
 * must not be changed.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Orvane.Engine;

/// <summary>The calls of a component's life.</summary>
internal enum Hook { Create, SwitchOn, SwitchOff, Enable, Start, FixedStep, Frame, Animate, LateFrame, Gui, Pause, Resume, Quit, Disable, Destroy }

/// <summary>Which of the repeated hooks a class has a body for; the others are never called.</summary>
internal static class HookTable
{
    /// <summary>
    /// Names and parameters must match Component's methods, or the lookup in Find yields null and
    /// throws. Pause covers Resume too, as both call OnPause.
    /// </summary>
    private static readonly (Hook Hook, string Method, Type[] Parameters)[] repeated =
    [
        (Hook.FixedStep, "OnFixedStep", []),
        (Hook.Frame, "OnFrame", []),
        (Hook.LateFrame, "OnLateFrame", []),
        (Hook.Pause, "OnPause", [typeof(bool)]),
        (Hook.Quit, "OnQuit", []),
    ];

    private static readonly ConcurrentDictionary<Type, Hook[]> known = new();

    public static Hook[] Of(Type component) => known.GetOrAdd(component, Find);

    private static Hook[] Find(Type component)
    {
        var hooks = new List<Hook>();
        if (typeof(IAnimated).IsAssignableFrom(component))
            hooks.Add(Hook.Animate);
        if (typeof(IGui).IsAssignableFrom(component))
            hooks.Add(Hook.Gui);
        foreach ((var hook, var method, var parameters) in repeated)
        {
            var body = component.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic, parameters)!;
            // The lookup yields the most derived body, so one inherited from a class between
            // counts too.
            if (body.DeclaringType != typeof(Component))
                hooks.Add(hook);
        }
        return [.. hooks];
    }
}

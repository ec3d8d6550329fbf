/*
 * Raise picks the clip's events that fall within a span of time, and Call invokes each on the
 * node's components by reflection. A component whose method throws is logged, and the others still
 * get their call.
 */
using System.Globalization;
using System.Reflection;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Motion;

/// <summary>Calls methods by name, as clips ask for it.</summary>
internal static class MotionEvents
{
    /// <summary>Raises what lies behind the one time, up to and with the other.</summary>
    public static void Raise(MotionClip clip, Node node, double behind, double upTo)
    {
        if (clip.Events.Count == 0) return;
        // The start is left out and the end counts, so the spans 0 to 1 and 1 to 2 raise an event
        // at 1 only once. Events come in list order, not sorted by time.
        foreach (var happening in clip.Events)
            if (happening.Time > behind && happening.Time <= upTo) Call(clip, happening, node);
    }

    private static void Call(MotionClip clip, MotionEvent happening, Node node)
    {
        var isHeard = false;
        // The copy lets a called method add or remove components during the loop.
        foreach (var component in node.Components.ToArray())
        {
            // A stub counts as a listener even without the method, which keeps the warning below
            // quiet.
            isHeard |= component is IStub;
            if (!component.Alive() || MethodOf(component, happening.Method) is not { } method) continue;
            isHeard = true;
            try
            {
                new BoundCall(component, method, happening.Record ?? ArgumentFor(method, happening.Argument)).Invoke(null);
            }
            catch (Exception failure)
            {
                Log.Error($"{happening.Method} failed, called by the clip {clip.Name}", failure);
            }
        }
        // Reported belongs to the clip, so its players share one warning per method name.
        if (!isHeard && clip.Reported.Add(happening.Method))
            Log.Warn($"Nobody on {node.Path} has the method {happening.Method} that the clip {clip.Name} calls.");
    }

    private static MethodInfo? MethodOf(Component component, string name)
    {
        foreach (var method in component.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public))
            if (method.Name == name && !method.IsGenericMethod && method.GetParameters().Length < 2) return method;
        return null;
    }

    private static object? ArgumentFor(MethodInfo method, string? argument)
    {
        if (argument is null || method.GetParameters() is not [var parameter]) return argument;
        if (parameter.ParameterType.IsInstanceOfType(argument)) return argument;
        // Convert.ChangeType cannot turn text into an enum, hence the separate parse.
        return parameter.ParameterType.IsEnum
            ? Enum.Parse(parameter.ParameterType, argument)
            : Convert.ChangeType(argument, parameter.ParameterType, CultureInfo.InvariantCulture);
    }
}

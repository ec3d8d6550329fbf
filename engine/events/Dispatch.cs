using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Events;

/// <summary>Brings an event to the nearest node, from a given one upwards, that handles its kind.</summary>
internal static class Dispatch
{
    public static Node? HandlerOf<T>(Node? from) where T : class
    {
        for (var node = from; node is not null; node = node.Parent)
            foreach (var component in node.Components)
                if (component is T && component.IsActive) return node;
        return null;
    }

    /// <summary>Tells the nearest handler and answers its node.</summary>
    public static Node? Send<T>(Node? from, Action<T> tell) where T : class
    {
        var node = HandlerOf<T>(from);
        Tell(node, tell);
        return node;
    }

    /// <summary>Calls the components of this very node, also if it was hidden: those that got the beginning of a gesture also get its end.</summary>
    public static void Tell<T>(Node? node, Action<T> tell) where T : class
    {
        if (!node.Alive()) return;
        foreach (var component in node.Components.ToArray())
        {
            if (component is not T handler || !component.Enabled || component.IsDestroyed) continue;
            try
            {
                tell(handler);
            }
            catch (Exception failure)
            {
                Log.Error($"{component.GetType().Name} on {node.Path} failed in {typeof(T).Name}", failure);
            }
        }
    }
}

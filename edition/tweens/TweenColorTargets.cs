using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace LumoSystem.UI;

/// <summary>The things that a tween colors: the node's own, or all of its subtree with the colors that they had.</summary>
internal sealed class TweenColorTargets<T>(Func<T, Rgba> get, Action<T, Rgba> set) where T : Component
{
    private readonly List<(T Thing, Rgba Color)> all = [];

    public void Take(Node node, bool isRecursive)
    {
        all.Clear();
        if (isRecursive) all.AddRange(node.GetInChildren<T>(inactive: true).Select(thing => (thing, get(thing))));
    }

    /// <summary>Asks for each thing's new color by its recorded one; the node's own is asked for by what it has now.</summary>
    public void Set(Node node, Func<Rgba, Rgba> color)
    {
        if (all.Count == 0 && node.Get<T>() is { } own) set(own, color(get(own)));
        foreach (var (thing, recorded) in all)
            if (thing.Alive()) set(thing, color(recorded));
    }
}

using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace LumoSystem.UI;

/// <summary>The things that a tween colours: the node's own, or all of its subtree with the colours that they had.</summary>
internal sealed class SeenColours<T>(Func<T, Rgba> get, Action<T, Rgba> set) where T : Component
{
    private readonly List<(T Thing, Rgba Colour)> all = [];

    public void Take(Node node, bool isRecursive)
    {
        all.Clear();
        if (isRecursive) all.AddRange(node.GetInChildren<T>(inactive: true).Select(thing => (thing, get(thing))));
    }

    /// <summary>Asks for each thing's new colour by its recorded one; the node's own is asked for by what it has now.</summary>
    public void Set(Node node, Func<Rgba, Rgba> colour)
    {
        if (all.Count == 0 && node.Get<T>() is { } own) set(own, colour(get(own)));
        foreach (var (thing, recorded) in all)
            if (thing.Alive()) set(thing, colour(recorded));
    }
}

using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace LumoSystem.UI;

/// <summary>The graphics that a tween colours: the node's own, or all of its subtree with the colours that they had.</summary>
internal sealed class SeenColours
{
    private readonly List<(Graphic Graphic, Rgba Colour)> all = [];

    public void Take(Node node, bool isRecursive)
    {
        all.Clear();
        if (isRecursive) all.AddRange(node.GetInChildren<Graphic>(inactive: true).Select(graphic => (graphic, graphic.Tint)));
    }

    /// <summary>Asks for each graphic's new colour by its recorded one; the node's own graphic is asked for by what it has now.</summary>
    public void Set(Node node, Func<Rgba, Rgba> colour)
    {
        if (all.Count == 0 && node.Get<Graphic>() is { } own) own.Tint = colour(own.Tint);
        foreach (var (graphic, recorded) in all)
            if (graphic.Alive()) graphic.Tint = colour(recorded);
    }
}

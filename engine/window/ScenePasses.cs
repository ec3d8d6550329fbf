using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Window;

/// <summary>What the cameras and canvases of a scene see, from the hindmost to the one that covers all others.</summary>
public sealed class ScenePasses(SceneTree tree)
{
    private readonly Dictionary<Canvas, (CanvasPicture Picture, DrawPass Pass)> canvases = [];

    /// <summary>Behind everything.</summary>
    public Rgba Background { get; set; } = Rgba.Black;

    /// <summary>The passes of this frame. Canvases on which nothing changed are not collected anew.</summary>
    public IReadOnlyList<DrawPass> Collect()
    {
        foreach (var gone in canvases.Keys.Where(canvas => !tree.Canvases.Contains(canvas)).ToList()) canvases.Remove(gone);
        var passes = new List<DrawPass>();
        foreach (var canvas in tree.Canvases)
        {
            if (Canvas.Of(canvas.Node) != canvas) continue;
            if (!canvases.TryGetValue(canvas, out var known))
            {
                var picture = new CanvasPicture(canvas);
                canvases[canvas] = known = (picture, new DrawPass(picture.List, default));
            }
            known.Picture.Refresh();
            known.Pass.View = known.Picture.View;
            known.Pass.Background = passes.Count == 0 ? Background : null;
            passes.Add(known.Pass);
        }
        return passes;
    }
}

using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;

namespace Corvane3.Engine.Window;

/// <summary>What the cameras and canvases of a scene see, from the hindmost to the one that covers all others.</summary>
public sealed class ScenePasses(SceneTree tree)
{
    private readonly Dictionary<Canvas, (CanvasPicture Picture, DrawPass Pass)> canvases = [];
    private readonly Dictionary<Camera, (SpacePicture Picture, DrawPass Pass)> cameras = [];

    /// <summary>The color behind everything.</summary>
    public Rgba Background { get; set; } = Rgba.Black;

    /// <summary>The passes of this frame. What did not change is not collected anew.</summary>
    public IReadOnlyList<DrawPass> Collect()
    {
        foreach (var gone in canvases.Keys.Where(canvas => !tree.Canvases.Contains(canvas)).ToList()) canvases.Remove(gone);
        foreach (var gone in cameras.Keys.Where(camera => !tree.Space.Cameras.Contains(camera)).ToList()) cameras.Remove(gone);
        var lowest = tree.Canvases.Where(canvas => canvas.HidesOthers).Select(canvas => canvas.Order).DefaultIfEmpty(int.MinValue).Max();
        var ordered = tree.Space.Cameras.Where(camera => camera.Order >= lowest).Select(camera => (camera.Order, Pass: PassOf(camera)))
            .Concat(
                tree.Canvases.Where(canvas => canvas.Order >= lowest && !canvas.IsInSpace && Canvas.Of(canvas.Node) == canvas)
                    .Select(canvas => (canvas.Order, Pass: PassOf(canvas))));
        var passes = ordered.OrderBy(pass => pass.Order).Select(pass => pass.Pass).ToList();
        var first = passes.Find(pass => pass.Target is null);
        foreach (var pass in passes) pass.Background = pass == first ? Background : null;
        passes.AddRange(tree.Guests);
        return passes;
    }

    private DrawPass PassOf(Canvas canvas)
    {
        if (!canvases.TryGetValue(canvas, out var known))
        {
            var picture = new CanvasPicture(canvas);
            canvases[canvas] = known = (picture, new DrawPass(picture.List, default));
        }
        known.Picture.Refresh();
        known.Pass.View = known.Picture.View;
        return known.Pass;
    }

    private DrawPass PassOf(Camera camera)
    {
        if (!cameras.TryGetValue(camera, out var known))
        {
            var picture = new SpacePicture(camera);
            cameras[camera] = known = (picture, new DrawPass(picture.List));
        }
        known.Picture.Refresh();
        known.Pass.Target = camera.Target;
        return known.Pass;
    }
}

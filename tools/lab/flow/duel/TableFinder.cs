using System.Numerics;
using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;

namespace Corvane3.Tools.Lab;

/// <summary>Finds the pixels at which the pointer meets the things of a duel. What is covered or off the screen has none.</summary>
internal sealed class TableFinder(SceneTree tree)
{
    /// <summary>Offsets from a thing's middle in table units, the nearest first.</summary>
    private static readonly Vector3[] Probes =
    [
        .. from x in Enumerable.Range(-5, 11)
           from z in Enumerable.Range(-4, 9)
           orderby x * x + z * z
           select new Vector3(x / 2f, 0, z),
    ];

    private static Camera Camera => Program.instance.camera_!.cameraMain;

    public Vector2? PixelOf(CardView card) => card.model is { } model ? PixelOf(model, card.Position) : null;

    public Vector2? PixelOf(Node thing, Vector3 middle) =>
        Probes.Select(offset => PixelAt(middle + offset)).FirstOrDefault(pixel => pixel is { } at && NodeAt(at)?.IsInside(thing) == true);

    public Vector2? PixelAt(Vector3 point) => Camera.ToScreen(point) is { } pixel && IsOnScreen(pixel) ? pixel : null;

    public Vector2? PixelOf(Control control) =>
        control.CanBeUsed && control.Rect!.ToScreen(control.Rect.Area.Center) is { } pixel && IsOnScreen(pixel)
        && tree.Events.NodesAt(pixel).FirstOrDefault()?.IsInside(control.Node) == true
            ? pixel
            : null;

    /// <summary>The error for a thing that has to be clicked and has no pixel.</summary>
    public FlowException Covered(string thing, Vector3 middle) => new(PixelAt(middle) is { } pixel
        ? $"{thing} is behind {(tree.Events.NodesAt(pixel).FirstOrDefault() ?? NodeAt(pixel))?.Path ?? "nothing, but has no hit box"}"
        : $"{thing} is off the screen");

    private bool IsOnScreen(Vector2 pixel) => pixel.X > 0 && pixel.Y > 0 && pixel.X < tree.ScreenSize.X && pixel.Y < tree.ScreenSize.Y;

    private Node? NodeAt(Vector2 pixel) => tree.Events.NodesAt(pixel).Count > 0 ? null : Camera.Node.Get<Picker>()!.NodeAt(pixel);
}

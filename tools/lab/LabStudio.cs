using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;

namespace Corvane3.Tools.Lab;

/// <summary>Gives a view in space what it does not bring along: a camera that sees all of it, from above like a table, and light.</summary>
internal static class LabStudio
{
    private const float Angle = 32, Tilt = 55;

    public static void Light(SceneTree tree)
    {
        if (tree.Root.GetInChildren<Light>().Any()) return;
        var lamp = Stand(tree, "Lamp", new Vector3(-15, 40, -10)).Add<Light>();
        (lamp.Colour, lamp.Strength, lamp.Range, lamp.CastsShadows) = (Rgba.Parse("#FFD9A6"), 1.2f, 60, true);
        var sky = Stand(tree, "Sky", default).Add<Light>();
        (sky.Kind, sky.Colour, sky.Strength) = (LightKind.Sky, Rgba.Parse("#7F95D6"), 0.6f);
    }

    public static void Look(SceneTree tree, Rgba background)
    {
        if (tree.Space.Cameras.Count > 0) return;
        var seen = tree.Root.GetInChildren<MeshRenderer>(inactive: true).Select(thing => thing.Box).Where(box => box != default)
            .Append(new Bounds(default, new Vector3(6))).Aggregate((a, b) => a.Union(b));
        var node = Stand(tree, "Camera", default);
        node.Place.Angles = new Vector3(Tilt, 0, 0);
        var distance = seen.Reach.Length() * 1.15f / MathF.Sin(Angle / 2 * MathF.PI / 180);
        node.Place.Position = seen.Center - Vector3.Transform(Vector3.UnitZ, node.Place.Rotation) * distance;
        var camera = node.Add<Camera>();
        (camera.Angle, camera.Near, camera.Far, camera.Background) = (Angle, distance / 50, distance * 4, background);
    }

    private static Node Stand(SceneTree tree, string name, Vector3 place)
    {
        var node = new Node(name, tree.Root);
        node.Place.Position = place;
        return node;
    }
}

/*
 * Completes a scene in space so that it can be pictured. Enter leaves flat scenes alone, adds
 * lights where there are none, and then adds a camera unless the scene has one. A screen effect
 * dictates its own camera; otherwise Look encloses what is visible in one box and moves a camera
 * towards it for as long as Fits agrees. Whatever is added becomes a node under the scene's root.
 */
using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using LumoSystem.Effect;

namespace Corvane3.Tools.Lab;

/// <summary>Gives a view in space what it does not bring along: a camera that sees all of it, from above like a table, and light.</summary>
internal static class LabStudio
{
    private const float Angle = 32, Tilt = 55;

    public static void Enter(SceneTree tree, Rgba background)
    {
        if (tree.Root.Children.All(view => view.Rect is not null)) return; // what is flat needs none
        // Comes before the camera check, so a view with its own camera still gets light.
        Light(tree);
        if (tree.Space.Cameras.Count > 0) return;
        if (tree.Root.GetInChildren<ScreenEffect>().FirstOrDefault() is { } effect) LookLike(effect, tree, background);
        else Look(tree, background);
    }

    private static void Light(SceneTree tree)
    {
        // A single light of the view's own is enough to leave its lighting as it is.
        if (tree.Root.GetInChildren<Light>().Any()) return;
        var lamp = Stand(tree, "Lamp", new Vector3(-15, 40, -10)).Add<Light>();
        lamp.Color = Rgba.Parse("#FFD9A6");
        lamp.Strength = 1.2f;
        lamp.Range = 60;
        lamp.CastsShadows = true;
        var sky = Stand(tree, "Sky", default).Add<Light>();
        (sky.Kind, sky.Color, sky.Strength) = (LightKind.Sky, Rgba.Parse("#7F95D6"), 0.6f);
    }

    /// <summary>Sets the camera as the game does for an effect that fills the screen.</summary>
    private static void LookLike(ScreenEffect effect, SceneTree tree, Rgba background)
    {
        var node = Stand(tree, "Camera", effect.cameraPosition);
        node.Transform.Angles = effect.cameraAngle;
        var camera = node.Add<Camera>();
        (camera.IsParallel, camera.Height, camera.Background) = (effect.cameraViewType == ScreenEffect.ViewType.View2D, effect.camera2DSize * 2, background);
    }

    private static void Look(SceneTree tree, Rgba background)
    {
        var sprites = tree.Root.GetInChildren<SpriteRenderer>()
            .Select(sprite => new Bounds(default, new Vector3((sprite.Size ?? Vector2.One) / 2, 0)).In(sprite.Transform.World));
        // The added box reaches 6 units each way from the origin. It keeps tiny views from being
        // shown hugely enlarged, and gives Aggregate something to start with, as it would throw on
        // an empty sequence.
        var seen = tree.Root.GetInChildren<MeshRenderer>(inactive: true).Select(thing => thing.Box).Where(box => box != default).Concat(sprites)
            .Append(new Bounds(default, new Vector3(6))).Aggregate((a, b) => a.Union(b));
        var node = Stand(tree, "Camera", default);
        node.Transform.Angles = new Vector3(Tilt, 0, 0);
        // Starts far off. Near and Far are set from this first distance and stay, while the loop
        // below only moves the camera closer.
        var distance = seen.Reach.Length() * 8;
        var camera = node.Add<Camera>();
        camera.Angle = Angle;
        camera.Near = distance / 500;
        camera.Far = distance * 4;
        camera.Background = background;
        // Each turn goes 5% closer along the line of sight, with the box's center kept in the
        // middle. It ends at the first distance where a corner crosses the margin.
        do
        {
            distance *= 0.95f;
            node.Transform.Position = seen.Center - Vector3.Transform(Vector3.UnitZ, node.Transform.Rotation) * distance;
        }
        while (Fits(seen, camera, tree.ScreenSize));
    }

    private static bool Fits(Bounds box, Camera camera, Vector2 screen)
    {
        for (var corner = 0; corner < 8; corner++)
        {
            // The three bits of the number choose the signs of a corner: 5 is binary 101 and gives
            // (1, -1, 1).
            var side = new Vector3((corner & 1) * 2 - 1, (corner & 2) - 1, (corner & 4) / 2 - 1);
            if (camera.ToScreen(box.Center + box.Reach * side) is not { } at) return false;
            var share = at / screen;
            // Leaves 6% free at each edge: on a screen 1920 wide, corners must lie between 115.2
            // and 1804.8.
            if (MathF.Min(share.X, share.Y) < 0.06f || MathF.Max(share.X, share.Y) > 0.94f) return false;
        }
        return true;
    }

    private static Node Stand(SceneTree tree, string name, Vector3 place)
    {
        var node = new Node(name, tree.Root);
        node.Transform.Position = place;
        return node;
    }
}

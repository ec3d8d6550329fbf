using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Particles;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Engine.Window;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Tests.Engine.Space;

/// <summary>Draws things in space with OpenGL and looks at the pixels.</summary>
[Collection("Window")]
public sealed class SpaceDrawingTests : IDisposable
{
    private const int Width = 320, Height = 180;
    private static readonly Material Plain = new("Picture") { Queue = 2000 };
    private readonly TestScene scene = new();
    private readonly GameWindow window = new("Tests", new WindowSettings(Width, Height, WaitsForScreen: false, IsHidden: true), new InputCollector());
    private readonly GlComposer composer;
    private readonly ScenePasses passes;
    private readonly Camera camera;

    public SpaceDrawingTests()
    {
        composer = new GlComposer(window.Gl, ShaderLibrary.Shared);
        scene.Tree.ScreenSize = new Vector2(window.Width, window.Height);
        passes = new ScenePasses(scene.Tree);
        camera = Camera("Camera", Rgba.Black);
    }

    public void Dispose()
    {
        composer.Dispose();
        window.Dispose();
        scene.Dispose();
    }

    [Fact]
    public void What_stands_nearer_covers_what_is_behind_at_every_quality()
    {
        Plate("near", Rgba.Parse("#FF0000"), 4, 0, 0, -1);
        Plate("far", Rgba.Parse("#00FF00"), 8, 0, 0, 1);
        var moving = Plate("moving", Rgba.Parse("#0000FF"), 2, 6, 3, 0);
        foreach (var level in DrawingQuality.Levels.Append(DrawingQuality.Levels[0] with { Scale = 0.5f }))
        {
            composer.Quality = level;
            for (var frame = 0; frame < 12; frame++) // on the way what moved becomes still
            {
                moving.Transform.Position += new Vector3(0, frame % 2 == 0 ? 0.1f : -0.1f, 0);
                var picture = Draw();
                Assert.Equal(("red", "green", "blue", frame), (Color(picture, 0, 0), Color(picture, 3, 0), Color(picture, 6, 3), frame));
            }
        }
    }

    [Fact]
    public void Cameras_cover_each_other_and_forget_only_the_depth()
    {
        Plate("near", Rgba.Parse("#FF0000"), 12, 0, 0, -3);
        var above = Plate("above", Rgba.Parse("#00FF00"), 2, 0, 0, 4);
        above.Layer = Layers.Number("Above");
        camera.Mask = ~Layers.Mask("Above");
        camera.Cover = Rgba.Black.WithAlpha(0.5f);
        var overlay = Camera("Overlay", null);
        (overlay.Mask, overlay.Order) = (Layers.Mask("Above"), 1);
        TestScene.Seen(scene.Top, "Panel", 60, 200, 400).Get<Picture>()!.Tint = Rgba.Parse("#0000FF");

        var picture = Draw();
        Assert.Equal("green", Color(picture, 0, 0));
        Assert.InRange(picture.Pixels.GetPixel(Width / 2 - 40, Height / 2).Red, 120, 135);
        Assert.Equal(255, picture.Pixels.GetPixel(Width / 2 + 120, Height / 2).Blue);
    }

    [Fact]
    public void What_is_kept_of_still_things_is_what_would_be_drawn_anew()
    {
        var random = new Random(3);
        scene.Tree.Root.Add<Light>().CastsShadows = true;
        var plates = Enumerable.Range(0, 20)
            .Select(i => Plate("plate", new Rgba(i % 3 / 2f, i % 5 / 4f, 1), 2, random.Next(-6, 6), random.Next(-3, 3), random.Next(5))).ToList();
        Plate("wall", Rgba.Parse("#808080"), 30, 0, 0, 7);
        Node[] corners = [Plate("left", Rgba.White, 1, -8, -4, 0), Plate("right", Rgba.White, 1, 8, 4, 0)];
        for (var frame = 0; frame < 60; frame++)
        {
            if (frame % 13 == 0) plates[random.Next(plates.Count)].Transform.Position += new Vector3(1, 0.5f, 0);
            if (frame == 30) plates[4].DestroyNow();
            camera.Shaken = frame is > 20 and < 32 or 45 ? new Vector3(0.5f, frame % 2, 0) : default;
            camera.Transform.Position = new Vector3(frame is > 34 and < 38 or > 46 and < 57 ? 0.5f : 0, 0, -10); // for a moment, and long enough to rest
            if (frame == 40) plates[5].Get<MeshRenderer>()!.Material!.Set(Material.Tint, Rgba.Parse("#FFFF00"));
            if (frame == 58) foreach (var corner in corners) corner.DestroyNow();
            Draw();
        }
        for (var i = 0; i < 12; i++) Draw();
        var kept = Draw();
        using var other = new GlComposer(window.Gl, ShaderLibrary.Shared);
        foreach (var pass in passes.Collect()) if (pass.Space is { } space) space.StillChanges.AddAll();
        other.Compose(passes.Collect(), window.Width, window.Height, 0);
        other.Forget();
        other.Compose(passes.Collect(), window.Width, window.Height, 0);
        Assert.Equal(0, Differences(kept, other.Read()));
    }

    [Fact]
    public void A_camera_can_fill_a_picture_for_others()
    {
        var screen = Texture.Paint("screen", 64, 64, canvas => canvas.Clear(SKColors.Black));
        var seen = Plate("seen", Rgba.Parse("#00FF00"), 6, 0, 3, 0);
        seen.Layer = Layers.Number("Elsewhere");
        var other = Camera("Other", Rgba.Parse("#FF0000"));
        (other.Mask, other.Target) = (Layers.Mask("Elsewhere"), screen);
        camera.Mask = ~other.Mask;
        Plate("television", Rgba.White, 8, 0, 0, 0).Get<MeshRenderer>()!.Picture = screen;

        var picture = Draw();
        Assert.Equal("green", Color(picture, 0, 3)); // its upper half is up here too
        Assert.Equal("red", Color(picture, 0, -3));
        var read = composer.Read(screen)!.Pixels;
        Assert.Equal((SKColors.Lime, SKColors.Red), (read.GetPixel(32, 16), read.GetPixel(32, 60)));
        for (var frame = 0; frame < 12; frame++) Draw(); // the television itself has long been still
        seen.Transform.Position = new Vector3(0, -3, 0);
        Assert.Equal("red", Color(Draw(), 0, 3));
    }

    [Fact]
    public void Sprites_heed_masks_and_sorting()
    {
        Sprite("mask", null, 0, 4, 0);
        Sprite("inside", Rgba.Parse("#00FF00"), 1, 12, 2, MaskUse.Inside);
        Sprite("outside", Rgba.Parse("#FF0000"), 1, 8, 1, MaskUse.Outside);
        Sprite("hindmost", Rgba.Parse("#0000FF"), -1, 20, -2); // nearer, but of a lower order
        var picture = Draw();
        Assert.Equal("green", Color(picture, 0, 0));
        Assert.Equal("red", Color(picture, 3, 0));
        Assert.Equal("blue", Color(picture, 5.5f, 0));
    }

    [Fact]
    public void Nothing_is_left_of_a_thousand_effects()
    {
        Draw();
        var before = (composer.MeshCount, scene.Tree.Space.Renderers.Count, scene.Tree.Root.Subtree().Count());
        for (var round = 0; round < 50; round++)
        {
            for (var i = 0; i < 20; i++) Effect(i);
            scene.Loop.Advance(0.15, 0.05);
            Draw();
        }
        scene.Loop.Advance(3);
        for (var frame = 0; frame < 620; frame++)
        {
            composer.Forget();
            Draw(read: false);
        }
        Assert.Equal(before, (composer.MeshCount, scene.Tree.Space.Renderers.Count, scene.Tree.Root.Subtree().Count()));
    }

    private void Effect(int number)
    {
        var burst = new Node("Burst", scene.Tree.Root);
        burst.Add<ParticleSystem>().Preset = ParticlePreset.Burst;
        burst.Add<ParticleRenderer>();
        var arrow = new Node("Arrow", scene.Tree.Root);
        arrow.Add<Ribbon>().Arch(new(-5, 0, 0), new(5, number % 4, 0), 2, steps: 4);
        arrow.Destroy(0.1f);
    }

    private Camera Camera(string name, Rgba? background)
    {
        var node = new Node(name, scene.Tree.Root);
        node.Transform.Position = new Vector3(0, 0, -10);
        var made = node.Add<Camera>();
        (made.IsParallel, made.Height, made.Background) = (true, 12, background);
        return made;
    }

    private Node Plate(string name, Rgba color, float size, float x, float y, float z)
    {
        var node = new Node(name, scene.Tree.Root);
        node.Transform.Position = new Vector3(x, y, z);
        var body = node.Add<MeshRenderer>();
        (body.Mesh, body.Material, body.Tint) = (Shapes.Plane(new(size)), Plain.Clone(), color);
        return node;
    }

    private void Sprite(string name, Rgba? color, int order, float size, float z, MaskUse masks = MaskUse.None)
    {
        var node = new Node(name, scene.Tree.Root);
        node.Transform.Position = new Vector3(0, 0, z);
        if (color is not { } tint)
        {
            node.Add<SpriteMask>().Size = new Vector2(size);
            return;
        }
        var sprite = node.Add<SpriteRenderer>();
        (sprite.Sprite, sprite.Size, sprite.Tint) = (new Sprite(Texture.White), new Vector2(size), tint);
        (sprite.SortingOrder, sprite.Masks) = (order, masks);
    }

    private Texture Draw(bool read = true)
    {
        scene.Frame();
        composer.Compose(passes.Collect(), window.Width, window.Height, 0);
        return read ? composer.Read() : Texture.White;
    }

    /// <summary>The color at a point of the plane z = 0, of which 12 units fit into the height.</summary>
    private static string Color(Texture picture, float x, float y)
    {
        var pixel = picture.Pixels.GetPixel(Width / 2 + (int)(x * Height / 12), Height / 2 - (int)(y * Height / 12));
        return (pixel.Red > 200, pixel.Green > 200, pixel.Blue > 200) switch
        {
            (true, false, false) => "red",
            (false, true, false) => "green",
            (false, false, true) => "blue",
            _ => pixel.ToString(),
        };
    }

    private static int Differences(Texture one, Texture other)
    {
        var count = 0;
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
                if (one.Pixels.GetPixel(x, y) != other.Pixels.GetPixel(x, y)) count++;
        return count;
    }
}

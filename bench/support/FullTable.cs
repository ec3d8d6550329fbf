using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Particles;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Bench;

/// <summary>A table as full as it gets: 130 cards in 28 fields, 600 particles, and the interface of a duel over it.</summary>
internal sealed class FullTable
{
    private readonly List<Node> cards = [];
    private readonly Camera camera;
    private readonly Label clock;

    public FullTable(SceneTree tree)
    {
        camera = LookDown(tree.Root);
        Top(tree.Root);
        var body = Shapes.Slab(new(5.5f, 8), 0.2f, 0.32f);
        var material = new Material("Surface");
        var faces = Enumerable.Range(0, 40).Select(Face).ToList();
        for (var i = 0; i < 130; i++)
        {
            var field = i % 28;
            var card = In(tree.Root, "Card", new(((field % 7) - 3) * 9, 0.2f + i / 28 * 0.25f, ((field / 7) - 1.5f) * 9), new(90, 0, 0));
            card.Add<MeshRenderer>().Mesh = body;
            card.Get<MeshRenderer>()!.Material = material;
            card.Get<MeshRenderer>()!.Pictures = [faces[i % 40], faces[0], null];
            card.Add<HitBox>().Size = new(5.5f, 8, 0.4f);
            cards.Add(card);
        }
        for (var i = 0; i < 3; i++) Sparks(tree.Root, i);
        clock = Interface(tree.Root);
    }

    /// <summary>Moves two cards and changes a number, as happens in a duel.</summary>
    public void Play(int frame)
    {
        for (var i = 0; i < 2; i++) cards[i * 25 + 100].Transform.Position += new Vector3(0, MathF.Sin(frame * 0.1f) * 0.05f, 0);
        if (frame % 10 == 0) clock.Text = $"{frame / 10}";
    }

    public void Shake(int frame) => camera.Shaken = new Vector3(MathF.Sin(frame) * 0.3f, 0, 0);

    public void MoveAll(int frame)
    {
        foreach (var card in cards) card.Transform.Position += new Vector3(0, MathF.Sin(frame * 0.1f) * 0.02f, 0);
    }

    private static Node In(Node parent, string name, Vector3 place, Vector3 angles)
    {
        var node = new Node(name, parent);
        node.Transform.Position = place;
        node.Transform.Angles = angles;
        return node;
    }

    private static Camera LookDown(Node root)
    {
        var camera = In(root, "Camera", new(0, 95, -37), new(70, 0, 0)).Add<Camera>();
        (camera.Angle, camera.Near, camera.Far, camera.Background) = (31, 5, 220, Rgba.Black);
        In(root, "Lamp", new(-10, 50, 5), default).Add<Light>().Range = 90;
        root.Find("Lamp")!.Get<Light>()!.CastsShadows = true;
        var sky = In(root, "Sky", default, default).Add<Light>();
        (sky.Kind, sky.Strength) = (LightKind.Sky, 0.5f);
        return camera;
    }

    private static void Top(Node root)
    {
        var top = In(root, "Top", default, new(90, 0, 0)).Add<MeshRenderer>();
        top.Mesh = Shapes.Plane(new(124, 70), 12, 8);
        top.CastsShadow = false;
        top.Picture = Texture.Paint("top", 2000, 1130, canvas => canvas.Clear(new SKColor(20, 40, 90)));
        for (var i = 0; i < 28; i++)
        {
            var frame = In(root, "Field", new(((i % 7) - 3) * 9, 0.04f, ((i / 7) - 1.5f) * 9), new(90, 0, 0)).Add<MeshRenderer>();
            frame.Mesh = Shapes.Ring(3, 3.3f);
            frame.CastsShadow = false;
        }
    }

    private static void Sparks(Node root, int number)
    {
        var sparks = In(root, "Sparks", new((number - 1) * 20, 3, 0), default);
        var system = sparks.Add<ParticleSystem>();
        (system.Rate, system.Life, system.Maximum, system.StartSize, system.StartSpeed) = (500, 0.8f, 400, 0.8f, 9);
        sparks.Add<ParticleRenderer>();
    }

    private static Label Interface(Node root)
    {
        var canvas = Node.Flat("Screen");
        canvas.Add<Canvas>();
        canvas.SetParent(root);
        Label? last = null;
        for (var i = 0; i < 24; i++)
        {
            var plate = new Node("Plate", canvas);
            plate.Rect!.SizeDelta = new Vector2(240, 64);
            plate.Rect.AnchoredPosition = new Vector2(i % 2 == 0 ? -820 : 820, 480 - i / 2 * 80);
            (plate.Add<Shape>().Top, plate.Get<Shape>()!.Corners) = (Rgba.Parse("#24386A"), new Vector4(14, 0, 14, 0));
            last = new Node("Text", plate).Add<Label>();
            last.Text = $"Life {8000 - i * 100}";
        }
        return last!;
    }

    private static Texture Face(int number) => Texture.Paint("face", 354, 516, canvas =>
    {
        canvas.Clear(SKColor.FromHsv(number * 47 % 360, 60, 60));
        using var paint = new SKPaint { IsAntialias = true, Color = SKColor.FromHsv(number * 83 % 360, 50, 90) };
        for (var i = 0; i < 12; i++) canvas.DrawCircle(number * (i + 3) * 31 % 354, number * (i + 5) * 57 % 516, 16 + i * 4, paint);
    });
}

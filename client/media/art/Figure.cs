using System.Numerics;
using SkiaSharp;

namespace Corvane3.Media.Art;

/// <summary>The subject of a picture, as parts from back to front. It fills a square from -1 to 1 with y down; its feet are at 1.</summary>
internal sealed class Figure
{
    private readonly List<FigurePart> parts = [];
    private Matrix3x2 place = Matrix3x2.Identity;
    private bool swapsDyes;

    public IReadOnlyList<FigurePart> Parts => parts;

    /// <summary>The person whose colors the figure has; null when it has none.</summary>
    public PortraitLook? Wearer { get; set; }

    /// <summary>Adds a smooth outline through pairs of x and y; a point given twice is a corner.</summary>
    public void Shape(Ink ink, params ReadOnlySpan<float> points) => Add(ink, Curves.Smooth(Points(points)));

    /// <summary>Adds a <see cref="Shape"/> without light and shade.</summary>
    public void Flat(Ink ink, params ReadOnlySpan<float> points) => Add(ink, Curves.Smooth(Points(points)), isLine: true);

    /// <summary>Adds a <see cref="Limb"/> without light and shade.</summary>
    public void Stroke(Ink ink, params ReadOnlySpan<float> bones) => Add(ink, Curves.Limb(Bones(bones)), isLine: true);

    public void Dot(Ink ink, float x, float y, float radius)
    {
        Ball(ink, x, y, radius);
        parts[^1] = parts[^1] with { IsLine = true };
    }

    /// <summary>Adds an outline of straight edges.</summary>
    public void Cut(Ink ink, params ReadOnlySpan<float> points) => Add(ink, Curves.Straight(Points(points)));

    /// <summary>Triples of x, y and half the width there.</summary>
    public void Limb(Ink ink, params ReadOnlySpan<float> bones) => Add(ink, Curves.Limb(Bones(bones)));

    /// <summary>Adds a <see cref="Limb"/> that may bend sharply: where it covers itself, it has no edge.</summary>
    public void Bent(Ink ink, params ReadOnlySpan<float> bones)
    {
        using var outline = Curves.Limb(Bones(bones));
        Add(ink, outline.Simplify());
    }

    public void Ball(Ink ink, float x, float y, float wide, float high = 0)
    {
        if (high == 0) high = wide;
        Shape(ink, x - wide, y, x - wide * 0.71f, y - high * 0.71f, x, y - high, x + wide * 0.71f, y - high * 0.71f,
            x + wide, y, x + wide * 0.71f, y + high * 0.71f, x, y + high, x - wide * 0.71f, y + high * 0.71f);
    }

    /// <summary>Adds a cloud of leaves, wool or smoke: one outline with so many lumps.</summary>
    public void Tuft(Ink ink, float x, float y, float wide, float high, int lumps, float start = 0)
    {
        Span<float> points = stackalloc float[lumps * 8];
        for (var i = 0; i < lumps * 4; i++)
        {
            var turn = start + i / 4 * MathF.Tau / lumps + (i % 4 == 0 ? 0 : i % 4 == 1 ? 0 : i % 4 == 2 ? 0.3f : 0.7f) * MathF.Tau / lumps;
            var reach = i % 4 < 2 ? 0.84f : 1.06f;
            (points[i * 2], points[i * 2 + 1]) = (x + MathF.Cos(turn) * wide * reach, y + MathF.Sin(turn) * high * reach);
        }
        Shape(ink, points);
    }

    /// <summary>Adds a thin smooth line, for folds, seams and whiskers.</summary>
    public void Line(Ink ink, float width, params ReadOnlySpan<float> points)
    {
        var bones = new float[points.Length / 2 * 3];
        for (var i = 0; i < points.Length / 2; i++) (bones[i * 3], bones[i * 3 + 1], bones[i * 3 + 2]) = (points[i * 2], points[i * 2 + 1], width / 2);
        Add(ink, Curves.Limb(Bones(bones)), isLine: true);
    }

    /// <summary>Adds something that shines: an eye, a lamp, a spark.</summary>
    public void Light(float x, float y, float radius)
    {
        var middle = Vector2.Transform(new Vector2(x, y), place);
        var size = radius * MathF.Sqrt(MathF.Abs(place.GetDeterminant()));
        using var circle = new SKPathBuilder();
        circle.AddCircle(middle.X, middle.Y, size, SKPathDirection.Clockwise);
        parts.Add(new(circle.Detach(), Ink.Glow, false));
    }

    /// <summary>Does it once, and once more mirrored.</summary>
    public void Both(Action draw)
    {
        draw();
        Within(Matrix3x2.CreateScale(-1, 1), draw);
    }

    /// <summary>Draws as it is, or mirrored.</summary>
    public void Facing(bool away, Action draw) => Within(Matrix3x2.CreateScale(away ? -1 : 1, 1), draw);

    /// <summary>Draws wider or narrower.</summary>
    public void Wide(float factor, Action draw) => Within(Matrix3x2.CreateScale(factor, 1), draw);

    /// <summary>Draws with the two dyes exchanged, so that a thing stands out from the clothes behind it.</summary>
    public void Contrasting(Action draw)
    {
        swapsDyes = !swapsDyes;
        draw();
        swapsDyes = !swapsDyes;
    }

    /// <summary>Draws with a place, size and turn (in degrees, clockwise) of its own.</summary>
    public void In(float x, float y, float size, float turn, Action draw) =>
        Within(Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(turn * MathF.PI / 180) * Matrix3x2.CreateTranslation(x, y), draw);

    private void Within(Matrix3x2 inner, Action draw)
    {
        var before = place;
        place = inner * place;
        draw();
        place = before;
    }

    private void Add(Ink ink, SKPath outline, bool isLine = false) => parts.Add(new(outline, ink switch
    {
        Ink.Body when swapsDyes => Ink.Trim,
        Ink.Trim when swapsDyes => Ink.Body,
        _ => ink,
    }, isLine));

    private Vector2[] Points(ReadOnlySpan<float> values)
    {
        var points = new Vector2[values.Length / 2];
        for (var i = 0; i < points.Length; i++) points[i] = Vector2.Transform(new Vector2(values[i * 2], values[i * 2 + 1]), place);
        return points;
    }

    private Vector3[] Bones(ReadOnlySpan<float> values)
    {
        var scale = MathF.Sqrt(MathF.Abs(place.GetDeterminant()));
        var bones = new Vector3[values.Length / 3];
        for (var i = 0; i < bones.Length; i++)
        {
            var point = Vector2.Transform(new Vector2(values[i * 3], values[i * 3 + 1]), place);
            bones[i] = new(point, values[i * 3 + 2] * scale);
        }
        return bones;
    }
}

using System.Numerics;
using Corvane3.Duel;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>
/// Paints one player's mat: felt in the color of a house, a brass inlay round every zone, and a worn hem. The picture's upper edge
/// is the center line of the table. Coordinates are table units (x, z) unless a method says pixels.
/// </summary>
internal static class MatPainter
{
    public const float RimInset = 1.05f;

    public const int Width = (int)MatShape.Width * Resolution, Height = (int)MatShape.Depth * Resolution;

    /// <summary>Pixels per table unit.</summary>
    private const int Resolution = 24;

    private static readonly Rgba Brass = Rgba.Parse("#C2974C"), DullBrass = Rgba.Parse("#8A6C38");
    private static readonly SKRect Pixels = new(-Width / 2f, 0, Width / 2f, Height);

    private static IEnumerable<TableZone> Zones => TableZone.All.Concat(TableZone.Graves).Where(zone => zone.Side == 0);

    public static void Paint(SKCanvas canvas, Motif motif)
    {
        using var painter = Render(motif, Resolution, 1);
        canvas.DrawBitmap(painter.Finish(), 0, 0, SKSamplingOptions.Default);
    }

    /// <summary>Paints the slopes of the brass for the shader "Inlay", the same for every mat.</summary>
    public static void PaintRelief(SKCanvas canvas)
    {
        using var painter = Render(null, Resolution, 1);
        canvas.DrawBitmap(painter.Finish(asRelief: true), 0, 0, SKSamplingOptions.Default);
    }

    /// <summary>Paints both halves of the mat in a square of 512 pixels.</summary>
    public static void PaintIcon(SKCanvas canvas, Motif motif)
    {
        const int resolution = 7;
        using var painter = Render(motif, resolution, 2);
        var half = painter.Finish();
        using var outline = Line(MatShape.Hem.Select(point => new Vector2(point.X, -point.Y) * resolution));
        canvas.Translate(256, 256);
        for (var side = 0; side < 2; side++)
        {
            canvas.Save();
            canvas.ClipPath(outline, antialias: true);
            canvas.DrawBitmap(half, -half.Width / 2f, 0, SKSamplingOptions.Default);
            canvas.Restore();
            canvas.RotateDegrees(180);
        }
    }

    /// <summary>Paints the wooden table under the mats, with their shadow. The picture's middle is the table's.</summary>
    public static void PaintTable(SKCanvas canvas, int width, int height, float resolution, bool isUnderMats = true)
    {
        const float board = 8.75f;
        var dice = new Dice(5);
        using var brush = new Brush(canvas, Motif.Of(1).Palette, dice, default);
        using var paint = new SKPaint { IsAntialias = true };
        for (var top = -board * resolution / 2; top < height; top += board * resolution)
        {
            var plank = SKRect.Create(0, top, width, board * resolution);
            paint.Color = new SKColor(0x3A, 0x25, 0x19).Mix(new SKColor(0x2A, 0x1A, 0x13), dice.Next());
            canvas.DrawRect(plank, paint);
            canvas.Save();
            canvas.ClipRect(plank);
            var grain = SKRect.Create(-dice.Between(0, width), top - dice.Between(0, 200), width * 2, 340);
            brush.Texture(Grain.Brush, grain, new SKColor(0x14, 0x0B, 0x08, 170));
            brush.Texture(Grain.Clouds, grain, new SKColor(0x6A, 0x45, 0x2A, 70));
            canvas.Restore();
            brush.Line(0, top, width, top, 1.8f, SKColors.Black.Fade(0.75f));
            brush.Line(0, top + 1.6f, width, top + 1.6f, 1, new SKColor(0x8A, 0x62, 0x40, 50));
        }
        if (!isUnderMats) return;
        canvas.Translate(width / 2f, height / 2f);
        canvas.Scale(resolution);
        using var outline = Line([.. MatShape.Hem, .. MatShape.Hem.Select(point => -point)]);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.8f);
        (paint.Color, paint.MaskFilter) = (SKColors.Black.Fade(0.9f), blur);
        canvas.DrawPath(outline, paint);
    }

    /// <param name="motif">Null paints only the brass.</param>
    /// <param name="weight">Scales the width of the brass.</param>
    private static ReliefPainter Render(Motif? motif, float resolution, float weight)
    {
        var painter = new ReliefPainter(new Vector2(MatShape.Width, MatShape.Depth), resolution, center: new Vector2(0, -MatShape.Depth / 2));
        if (motif is not null)
        {
            InPixels(painter.Ground, brush => Felt(brush, motif), motif);
            foreach (var zone in Zones) Hollow(painter.Ground, motif, zone);
            InPixels(painter.Ground, brush => Marks(brush, motif), motif);
            Hem(painter.Ground, motif);
        }
        Inlays(painter, weight);
        return painter;
    }

    /// <summary>Paints in pixels with y down, as the shared painters do; the origin is the middle of the table.</summary>
    private static void InPixels(SKCanvas canvas, Action<Brush> paint, Motif motif)
    {
        using var brush = new Brush(canvas, motif.Palette, new Dice(motif.Number), default);
        canvas.Save();
        canvas.Scale(1f / Resolution, -1f / Resolution);
        paint(brush);
        canvas.Restore();
    }

    /// <summary>Paints the cloth. It is centered on the table, so two mats share one pool of light and one ring of glyphs.</summary>
    private static void Felt(Brush brush, Motif motif)
    {
        const float ring = 25.4f * Resolution;
        var canvas = brush.Canvas;
        using var light = SKShader.CreateRadialGradient(default, Width * 0.62f,
            [Dyed(motif, 1.7f).Mix(motif.Glow, 0.08f), Dyed(motif, 1.32f), Dyed(motif, 0.75f)], [0, 0.55f, 1], SKShaderTileMode.Clamp);
        using var felt = new SKPaint { Shader = light, IsDither = true };
        canvas.DrawRect(Pixels, felt);
        Cloth.Weft(canvas, motif, Width / 2f, Height, 0.42f);
        brush.Ring(0, 0, ring, 62, motif.Dark.Fade(0.3f));
        foreach (var offset in (ReadOnlySpan<float>)[-38, -31, 31, 38]) brush.Ring(0, 0, ring + offset, 2, motif.Glow.Fade(0.2f));
        for (var i = 0; i < 36; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 5 - 87.5f);
            Glyphs.Paint(brush, motif.Number * 90 + i, 0, ring, 17, 3, motif.Glow.Fade(0.3f));
            canvas.Restore();
        }
        brush.Texture(Grain.Clouds, Pixels, motif.Dark.Fade(0.22f));
        using var fibers = Grain.Paper.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat);
        using var dye = SKColorFilter.CreateBlendMode(motif.Dark.Fade(0.42f), SKBlendMode.SrcIn);
        using var nap = new SKPaint { Shader = fibers, ColorFilter = dye };
        canvas.DrawRect(Pixels, nap);
    }

    /// <summary>The color of the house under more or less light, as saturated as before.</summary>
    private static SKColor Dyed(Motif motif, float light)
    {
        motif.Cloth.ToHsv(out var hue, out var saturation, out var value);
        return SKColor.FromHsv(hue, saturation, value * light);
    }

    /// <summary>Paints a place that cards have worn dark, deepest along its inlay.</summary>
    private static void Hollow(SKCanvas canvas, Motif motif, TableZone zone)
    {
        using var outline = Frame(zone);
        using var paint = new SKPaint { IsAntialias = true, Color = Dyed(motif, 0.8f).Fade(0.8f) };
        canvas.DrawPath(outline, paint);
        canvas.Save();
        canvas.ClipPath(outline, antialias: true);
        (paint.Style, paint.Color) = (SKPaintStyle.Stroke, SKColors.Black.Fade(0.07f));
        for (var step = 1; step <= 5; step++)
        {
            paint.StrokeWidth = step * 0.4f;
            canvas.DrawPath(outline, paint);
        }
        canvas.Restore();
    }

    /// <summary>
    /// Paints the signs of the zones: the house's emblem on monster zones, a glyph on spell zones, and the gem of a pendulum scale on the outer two.
    /// </summary>
    private static void Marks(Brush brush, Motif motif)
    {
        foreach (var zone in Zones)
        {
            var (x, y) = (zone.Center.X * Resolution, -zone.Center.Z * Resolution);
            switch (zone)
            {
                case { Location: CardLocation.MonsterZone, Sequence: < 5 }:
                    Emblem(brush.Canvas, motif, x, y);
                    break;
                case { Location: CardLocation.MonsterZone }:
                    foreach (var size in (ReadOnlySpan<float>)[58, 40, 12]) Diamond(brush, x, y, size, motif.Glow.Fade(0.11f));
                    break;
                case { Location: CardLocation.SpellZone, Sequence: 0 or 4 }:
                    var gem = zone.Sequence == 0 ? new SKColor(0x5A, 0xA8, 0xFF) : new SKColor(0xFF, 0x6A, 0x5E);
                    foreach (var size in (ReadOnlySpan<float>)[30, 18]) Diamond(brush, x, y, size, gem.Fade(0.26f));
                    brush.Ring(x, y, 46, 2.4f, motif.Glow.Fade(0.22f));
                    break;
                case { Location: CardLocation.SpellZone, Sequence: < 5 }:
                    Glyphs.Paint(brush, motif.Number * 7 + zone.Sequence, x, y, 25, 4, motif.Glow.Fade(0.28f));
                    brush.Ring(x, y, 46, 2.4f, motif.Glow.Fade(0.22f));
                    break;
            }
        }
        brush.Dot(0, 0, 3.7f * Resolution, motif.Dark.Fade(0.55f));
        brush.Halo(0, 0, 3.2f * Resolution, motif.Glow.Fade(0.45f));
    }

    private static void Emblem(SKCanvas canvas, Motif motif, float x, float y)
    {
        const float size = 54;
        using var faint = new SKPaint { Color = SKColors.White.Fade(0.3f) };
        canvas.SaveLayer(SKRect.Create(x - size * 1.5f, y - size * 1.5f, size * 3, size * 3), faint);
        Metalwork.Paint(canvas, motif, x, y, size, motif.Glow.Mix(motif.Cloth, 0.45f));
        canvas.Restore();
    }

    private static void Diamond(Brush brush, float x, float y, float size, SKColor color)
    {
        using var diamond = Line([new(x, y - size), new(x + size * 0.72f, y), new(x, y + size), new(x - size * 0.72f, y)], closed: true);
        brush.Fill(diamond, color);
    }

    /// <summary>Paints a dark binding with a seam in brass thread, rubbed pale by sleeves and elbows.</summary>
    private static void Hem(SKCanvas canvas, Motif motif)
    {
        using var edge = Line(MatShape.Hem);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = RimInset * 2, Color = motif.Dark.Fade(0.6f) };
        canvas.DrawPath(edge, paint);
        using var fray = SKPathEffect.CreateDiscrete(0.22f, 0.07f, (uint)motif.Number);
        (paint.StrokeWidth, paint.Color, paint.PathEffect) = (0.3f, motif.Cloth.Lighter(0.35f).Fade(0.5f), fray);
        canvas.DrawPath(edge, paint);
        using var seam = Line(MatShape.Inset(RimInset / 2));
        using var stitches = SKPathEffect.CreateDash([0.55f, 0.38f], 0);
        (paint.StrokeWidth, paint.Color, paint.PathEffect) = (0.11f, Metalwork.Brass.Fade(0.7f), stitches);
        canvas.DrawPath(seam, paint);
    }

    private static void Inlays(ReliefPainter painter, float weight)
    {
        Inlay(Links(), 0.2f, DullBrass);
        Inlay(Line(MatShape.Inset(RimInset + 0.5f)), 0.08f, DullBrass);
        Inlay(Dial(), 0.12f, Brass);
        foreach (var zone in Zones) Inlay(Frame(zone), 0.19f, Brass);
        Inlay(Line(MatShape.Inset(RimInset)), 0.36f, Brass);

        void Inlay(SKPath path, float width, Rgba metal)
        {
            using (path) painter.Inlay(path, width * weight, metal);
        }
    }

    /// <summary>The center line, and the bridges that join each zone to the ones beside it and behind it.</summary>
    private static SKPath Links()
    {
        using var path = new SKPathBuilder();
        foreach (var (from, to) in (ReadOnlySpan<(float, float)>)[(3.7f, 4.65f), (12.55f, 33.9f)])
            foreach (var side in (ReadOnlySpan<int>)[-1, 1]) path.AddPoly([new(side * from, 0), new(side * to, 0)], false);
        foreach (var zone in Zones.Where(zone => zone is { Location: CardLocation.MonsterZone or CardLocation.SpellZone, Sequence: < 5 }))
        {
            var (x, z, half) = (zone.Center.X, zone.Center.Z, zone.Size / 2);
            if (zone.Sequence < 4) path.AddPoly([new(x + half.X, z), new(x + half.X + 0.7f, z)], false);
            if (zone.Location == CardLocation.MonsterZone) path.AddPoly([new(x, z - half.Y), new(x, z - half.Y - 0.5f)], false);
        }
        return path.Detach();
    }

    /// <summary>A standing stone's ring between the two sides, with one mark for each hour of the night.</summary>
    private static SKPath Dial()
    {
        using var path = new SKPathBuilder();
        path.AddCircle(0, 0, 3.7f);
        path.AddCircle(0, 0, 2.8f);
        for (var hour = 0; hour < 12; hour++)
        {
            var (x, z) = MathF.SinCos(hour * MathF.Tau / 12);
            path.AddPoly([new(x * 2.8f, z * 2.8f), new(x * 3.7f, z * 3.7f)], false);
        }
        path.AddPoly([.. Enumerable.Range(0, 8).Select(point =>
        {
            var (x, z) = MathF.SinCos(point * MathF.Tau / 8);
            var reach = point % 2 == 0 ? 2.7f : 0.8f;
            return new SKPoint(x * reach, z * reach);
        })]);
        return path.Detach();
    }

    private static SKPath Frame(TableZone zone) => Line(zone.Outline().Select(corner => new Vector2(corner.X, corner.Z)), closed: true);

    private static SKPath Line(IEnumerable<Vector2> points, bool closed = false)
    {
        using var path = new SKPathBuilder();
        path.AddPoly([.. points.Select(point => new SKPoint(point.X, point.Y))], closed);
        return path.Detach();
    }
}

/*
 * Paints the complete map in layers: ground, rivers, pools, roads, scattered plants and stones,
 * landmarks, boats, compass and frame. The ground is made in pixels, and what follows is drawn in
 * map units. Wind bends the rivers and roads and records their points, which Scatter later reads
 * to keep them clear, so the ways must come first. One dice with a fixed seed serves this class
 * and MoorFeatures, so the order of the throws is part of the picture.
 */
using System.Numerics;
using Corvane3.Media.Art;
using Corvane3.Media.Looks;
using SkiaSharp;

namespace Corvane3.Media.Map;

/// <summary>The map of the moor at dusk, without its names. It is the same on every machine.</summary>
internal sealed class MoorMapPainter(Brush brush)
{
    public const string Address = "MoorMap";
    public const int Width = MoorTerrain.Width * Resolution, Height = MoorTerrain.Height * Resolution;

    /// <summary>
    /// Pixels per map unit, for the ground bitmap and for the scale of the canvas alike.
    /// </summary>
    private const int Resolution = 2;

    private static readonly SKColor Water = new(0xFF3C86A0);
    private static readonly Vector2 Bog = new(1200, 800);
    private static readonly SKRect Whole = SKRect.Create(MoorTerrain.Width, MoorTerrain.Height);

    /// <summary>Each river from its spring to the sea.</summary>
    private static readonly Vector2[][] Rivers =
    [
        [new(1250, 170), new(1160, 270), new(980, 300), new(880, 410), new(860, 520), new(740, 560), new(640, 540), new(520, 560)],
        [new(1620, 330), new(1540, 440), new(1380, 510), new(1310, 640), new(1230, 760), new(1120, 850), new(1060, 940), new(1000, 1040)],
        [new(700, 170), new(620, 260), new(610, 380), new(500, 470)],
    ];

    /// <summary>
    /// Roads that meet share a point, such as (1040, 680). Wind shifts a point by noise that
    /// depends only on its place, so equal points move alike.
    /// </summary>
    private static readonly Vector2[][] Roads =
    [
        [new(2060, 850), new(1900, 790), new(1790, 800), new(1640, 750), new(1490, 670), new(1340, 690), new(1190, 650), new(1040, 680), new(900, 660),
            new(760, 615)],
        [new(760, 615), new(790, 490), new(730, 360), new(620, 310), new(480, 245)],
        [new(1040, 680), new(1130, 580), new(1085, 490)],
        [new(1140, 425), new(1270, 380), new(1310, 290), new(1400, 255), new(1560, 260), new(1640, 200), new(1740, 175)],
        [new(730, 360), new(850, 290), new(910, 210), new(1030, 192)],
        [new(1490, 670), new(1560, 560), new(1740, 470)],
    ];

    private static readonly Vector2[] Ferry = [new(700, 640), new(610, 690), new(490, 720), new(330, 770)];

    /// <summary>Center and radius.</summary>
    private static readonly Vector3[] Woods =
        [new(1500, 690, 190), new(1680, 900, 130), new(880, 790, 95), new(600, 110, 110), new(660, 450, 70), new(1950, 950, 110), new(1330, 470, 70)];

    private readonly MoorTerrain terrain = new();
    private readonly MoorFeatures features = new(brush);

    /// <summary>Points of rivers and roads, which trees and tors keep away from.</summary>
    private readonly List<Vector2> ways = [];

    private Dice Dice => brush.Dice;

    public static void Paint(SKCanvas canvas)
    {
        // Changing the seed, or the number of throws before a step, rearranges what that step and
        // later ones place by chance.
        using var brush = new Brush(canvas, Motif.Of(1).Palette, new Dice(7), SKPoint.Empty);
        new MoorMapPainter(brush).Paint();
    }

    private void Paint()
    {
        // The bitmap already has the full pixel size, so it must be drawn before the canvas is
        // scaled.
        using (var ground = MoorGroundPainter.Paint(terrain, Resolution)) brush.Canvas.DrawBitmap(ground, 0, 0, SKSamplingOptions.Default);
        brush.Canvas.Scale(Resolution);
        foreach (var river in Rivers) River(river);
        Pools();
        foreach (var road in Roads) Road(road, new SKColor(0xD0F0D8A0));
        Road(Ferry, MoorFeatures.Glyph.Fade(0.6f));
        // Rows go from the top down, so nearer things cover farther ones. The shift of at most 4
        // is less than the row step of 9, so rows never change places.
        for (var y = 10f; y < MoorTerrain.Height; y += 9)
            for (var x = 0f; x < MoorTerrain.Width; x += 11) Scatter(new Vector2(x + Dice.Between(0, 10), y + Dice.Between(0, 4)));
        foreach (var place in MoorPlace.All) features.Paint(place);
        features.Boat(480, 722);
        features.Boat(250, 520);
        features.Boat(630, 950);
        Compass(232, 330, 72);
        Frame();
    }

    /// <summary>A smooth line through the points that wanders a little.</summary>
    private List<Vector2> Wind(Vector2[] points, float sway)
    {
        var smooth = Curves.Along([.. Curves.Along([.. points.Select(point => new Vector3(point, 0))])]).Select(point => new Vector2(point.X, point.Y));
        // x and y take different noise, because equal values would move the line along one
        // diagonal only.
        var line = smooth.Select(point => point + new Vector2(MoorTerrain.Noise(point, 42, 2, 11), MoorTerrain.Noise(point, 42, 2, 21)) * sway).ToList();
        // Every third point is enough for the distance checks and keeps the list shorter. A
        // river's points are recorded before its course is cut off at the sea.
        ways.AddRange(line.Where((_, index) => index % 3 == 0));
        return line;
    }

    private void River(Vector2[] course)
    {
        // Stops at the first point below the shore, so the river ends at the coast even if its
        // course goes on. A course that starts in the sea draws nothing.
        var line = Wind(course, 17).TakeWhile(point => terrain.At(point) > -0.004f).ToList();
        // The bank is painted along the whole course before the water, since doing both for each
        // piece would lay dark joints over the water. It is 2 wider, so 1 shows on either side.
        foreach (var (color, bank) in (ReadOnlySpan<(SKColor, float)>)[(new SKColor(0xFF16283C), 2), (Water, 0)])
        {
            // The river widens from its spring: halfway along, the water is 0.8 + 3 = 3.8 wide.
            for (var i = 1; i < line.Count; i++) brush.Line(line[i - 1].X, line[i - 1].Y, line[i].X, line[i].Y, 0.8f + 6f * i / line.Count + bank, color);
        }
    }

    private void Road(Vector2[] course, SKColor color)
    {
        using var path = Curves.Straight([.. Wind(course, 7)], closed: false);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };
        (paint.StrokeWidth, paint.Color) = (5, MoorFeatures.Ink.Fade(0.3f));
        brush.Canvas.DrawPath(path, paint);
        // The first stroke is a solid dark bed. The same paint then gets dashes and a new color
        // for the narrower line on top.
        using var dashes = SKPathEffect.CreateDash([5, 5], 0);
        (paint.StrokeWidth, paint.Color, paint.PathEffect) = (1.9f, color, dashes);
        brush.Canvas.DrawPath(path, paint);
    }

    private void Pools()
    {
        for (var pool = 0; pool < 34; pool++)
        {
            var (at, size) = (Bog + new Vector2(Dice.Between(-120, 120), Dice.Between(-60, 80)), Dice.Between(6, 17));
            // Seven steps of 0.9 radians come to 6.3, just about a full turn, so the points go
            // once round the pool. Each has its own distance, which makes the bank uneven.
            var bank = Enumerable.Range(0, 7).Select(i => at + new Vector2(MathF.Cos(i * 0.9f), MathF.Sin(i * 0.9f) * 0.45f) * size * Dice.Between(0.7f, 1.2f));
            brush.Once(Curves.Smooth([.. bank]), Water.Darker(0.25f));
            features.Tuft(at.X + size, at.Y + 2, new SKColor(0xFFB8C880));
            // Only pools 0, 4, 8 and so on up to 32 go on to get a light, which makes nine.
            if (pool % 4 != 0) continue;
            brush.Halo(at.X, at.Y - 7, 16, new SKColor(0xB0C8F4A0));
            brush.Dot(at.X, at.Y - 7, 1.2f, SKColors.White);
        }
    }

    /// <summary>Puts what suits the ground at one point, or nothing.</summary>
    private void Scatter(Vector2 at)
    {
        var height = terrain.At(at);
        // Waves need deep water. The next line then ends the work for sea and beach, and for
        // ground kept free for a place.
        if (height < -0.19f && Dice.Luck(0.02f)) Wave(at);
        if (height < 0.035f || MoorPlace.All.Any(place => IsKeptFree(place, at))) return;
        // The first part is 1 in the middle of a wood, 0 at its edge and negative outside. The
        // noise frays the edge, so trees may stand a little outside or leave gaps within.
        var wooded = Woods.Max(wood => 1 - Vector2.Distance(at, new(wood.X, wood.Y)) / wood.Z) + MoorTerrain.Noise(at, 60, 2, 30) * 0.45f;
        // Inside a wood four of five points get a tree, and other ground below 0.4 gets a rare
        // lone one. A point that fails here can still get a tor, stone or tuft, but one too close
        // to a way stays empty.
        if (wooded > 0.15f && Dice.Luck(0.8f) || height < 0.4f && Dice.Luck(0.012f))
        {
            if (IsNearWay(at, 11)) return;
            // Pines rule the north of the map, above y = 260, and are the exception elsewhere.
            if (at.Y < 260 || Dice.Luck(0.12f)) features.Pine(at.X, at.Y, Dice.Between(5, 8));
            else features.Tree(at.X, at.Y, Dice.Between(4.5f, 7));
        }
        else if (height > 0.56f && Dice.Luck(0.085f) && !IsNearWay(at, 30)) features.Tor(at.X, at.Y, Dice.Between(11, 17) + (height - 0.56f) * 46);
        else if (height is > 0.25f and < 0.55f && Dice.Luck(0.005f) && !IsNearWay(at, 20)) features.Stone(at.X, at.Y, Dice.Between(12, 18));
        else if (height < 0.55f && Dice.Luck(0.09f)) features.Tuft(at.X, at.Y, Dice.Luck(0.5f) ? MoorFeatures.Ink.Fade(0.4f) : new SKColor(0x70E0B8E8));
    }

    /// <summary>True if the spot lies on the place's landmark or name, and so is kept free.</summary>
    private static bool IsKeptFree(MoorPlace place, Vector2 at) =>
        ((at - (place.At + place.NameAt) / 2) / new Vector2(place.Landmark is Landmark.Circle or Landmark.Town ? 115 : 88, 58)).LengthSquared() < 1;

    /// <summary>
    /// Compares squares to spare the root. It may go through the whole list, so callers throw the
    /// dice first and ask only for the few points that pass.
    /// </summary>
    private bool IsNearWay(Vector2 at, float distance) => ways.Exists(point => Vector2.DistanceSquared(point, at) < distance * distance);

    private void Wave(Vector2 at)
    {
        // The ends alternate between 0 and 2 above the point, so four strokes join into a zigzag
        // 16 long with two crests.
        for (var stroke = 0; stroke < 4; stroke++)
            brush.Line(at.X + stroke * 4, at.Y - stroke % 2 * 2, at.X + stroke * 4 + 4, at.Y - (stroke + 1) % 2 * 2, 0.7f, Water.Fade(0.7f));
    }

    private void Compass(float x, float y, float radius)
    {
        var canvas = brush.Canvas;
        canvas.Save();
        canvas.Translate(x, y);
        brush.Dot(0, 0, radius * 0.86f, MoorFeatures.Ink.Fade(0.45f));
        foreach (var ring in (ReadOnlySpan<float>)[0.62f, 0.84f, 0.87f]) brush.Ring(0, 0, radius * ring, 1, Metalwork.Brass.Fade(0.8f));
        for (var point = 0; point < 16; point++)
        {
            // Sixteen turns of 22.5 degrees make a full circle, so the canvas is upright again for
            // the rays. The glyphs stand at 22.5, 67.5 and so on, between the rays.
            canvas.RotateDegrees(22.5f);
            if (point % 2 == 0) Glyphs.Paint(brush, point, 0, -radius * 0.73f, 4.5f, 1, Metalwork.Brass);
        }
        for (var point = 0; point < 8; point++)
        {
            // The turns add up to 45, 135, 225 and 315 degrees for the four short rays, then to 0,
            // 90, 180 and 270 for the long ones, which therefore lie on top.
            canvas.RotateDegrees(point % 4 == 0 ? 45 : 90);
            var (length, half) = point < 4 ? (radius * 0.6f, 7) : (radius * 1.1f, 10);
            brush.Shape(Metalwork.Brass.Lighter(0.35f), new(0, 0), new(-half, -half), new(0, -length));
            brush.Shape(Metalwork.Brass.Darker(0.4f), new(0, 0), new(half, -half), new(0, -length));
        }
        canvas.Restore();
    }

    /// <summary>Paints mist, dusk towards the edges, and a graduated brass border.</summary>
    private void Frame()
    {
        const float border = 12, segment = 32;
        brush.Texture(Grain.Clouds, Whole, new SKColor(0x20C8D4FF));
        var (canvas, inner) = (brush.Canvas, SKRect.Inflate(Whole, -border, -border));
        // A unit circle stretched to 1.4 times half the map. It stays clear up to 0.55, reaches
        // about 0.71 at the middle of each side, and is darkest in the corners.
        using var dusk = SKShader.CreateRadialGradient(default, 1, [MoorFeatures.Ink.Fade(0), MoorFeatures.Ink.Fade(0.7f)], [0.55f, 1], SKShaderTileMode.Clamp,
            SKMatrix.CreateScaleTranslation(Whole.MidX * 1.4f, Whole.MidY * 1.4f, Whole.MidX, Whole.MidY));
        using var shade = new SKPaint { Shader = dusk };
        canvas.DrawRect(Whole, shade);
        // The stroke is centered on the edge of the map, so half of its 24 units falls outside and
        // 12 remain as the border.
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = border * 2, Color = MoorFeatures.Ink };
        canvas.DrawRect(Whole, paint);
        (paint.StrokeWidth, paint.Color) = (1.2f, Metalwork.Brass);
        canvas.DrawRect(inner, paint);
        canvas.DrawRect(SKRect.Inflate(inner, 5, 5), paint);
        // Dashes 5 wide, centered 2.5 outside the inner line, fill the gap between the two brass
        // lines with alternating segments.
        using var dashes = SKPathEffect.CreateDash([segment, segment], 0);
        (paint.StrokeWidth, paint.PathEffect) = (5, dashes);
        canvas.DrawRect(SKRect.Inflate(inner, 2.5f, 2.5f), paint);
    }
}

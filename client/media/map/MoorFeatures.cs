/*
 * Draws trees, rocks, boats and landmarks from flat polygons, lines and soft glows, in map units
 * with y growing downwards. Paint turns a place's landmark into calls of the private methods,
 * which share parts such as Inked, Peak, Arch and Window. Later strokes cover earlier ones, so the
 * order of calls decides what stands in front. Tints, sizes and glyphs come from the brush's dice,
 * which the caller uses too, so an added or dropped throw changes what is thrown afterwards.
 */
using System.Numerics;
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Map;

/// <summary>The small things that stand on the map, each drawn upright with its foot at a point.</summary>
internal sealed class MoorFeatures(Brush brush)
{
    public static readonly SKColor Ink = new(0xFF0D1226), Lamp = new(0xFFFFC870), Glyph = new(0xFF8FF0E4);

    private static readonly SKColor Rock = new(0xFFB4AEBE), Wall = new(0xFFD8C8A4), Leaves = new(0xFF2F6246);
    /// <summary>
    /// Used by position as well as at random: 0 is the boat's hull and the furnace, 1 the tower
    /// roofs, 2 the beam of the gate. Houses pick any of them.
    /// </summary>
    private static readonly SKColor[] Roofs = [new(0xFF9A4A3C), new(0xFF4A5680), new(0xFFA87A44)];

    private Dice Dice => brush.Dice;

    public void Tree(float x, float y, float size)
    {
        var color = Leaves.Turn(Dice.Between(-45, 25)).Lighter(Dice.Between(0, 0.1f));
        // The shadow falls to the right, and the lighter discs of the crown move up and to the
        // left, to agree with the shaded right sides of the buildings.
        brush.Line(x, y, x + size, y + 0.6f, size * 0.6f, Ink.Fade(0.28f));
        brush.Line(x, y, x, y - size, size * 0.22f, Ink);
        // This disc is 0.7 wider than the next one, and the rim left showing is the outline.
        brush.Dot(x, y - size * 1.2f, size * 0.8f + 0.7f, Ink);
        brush.Dot(x, y - size * 1.2f, size * 0.8f, color.Darker(0.28f));
        brush.Dot(x - size * 0.17f, y - size * 1.38f, size * 0.55f, color);
        brush.Dot(x - size * 0.3f, y - size * 1.55f, size * 0.24f, color.Mix(Lamp, 0.3f));
    }

    public void Pine(float x, float y, float size) => Peak(x, y, size * 0.62f, size * 2.4f, Leaves.Turn(Dice.Between(5, 35)));

    /// <summary>Paints a ridge with a moonlit and a dark face.</summary>
    public void Tor(float x, float y, float size)
    {
        var (top, shoulder) = (new SKPoint(x + size * Dice.Between(-0.15f, 0.15f), y - size * Dice.Between(0.95f, 1.25f)), Dice.Between(0.4f, 0.6f));
        // Both halves contain the top, so together they trace the skyline from the left foot to
        // the right one. The spine runs from below the foot up towards the top and parts the two
        // faces.
        SKPoint[] left = [new(x - size, y), new(x - size * 0.55f, y - size * shoulder), new(x - size * 0.36f, y - size * (shoulder + 0.06f)), top];
        SKPoint[] right = [top, new(x + size * 0.4f, y - size * 0.6f), new(x + size * 0.6f, y - size * 0.52f), new(x + size * 1.05f, y)];
        SKPoint[] spine = [new(x + size * 0.12f, y + size * 0.16f), new(x - size * 0.1f, y - size * 0.3f), new(x + size * 0.1f, y - size * 0.55f)];
        // The light face fills the whole silhouette first, and the dark one then covers what lies
        // right of the spine.
        Face([.. left, .. right, spine[0]], Rock.Mix(Lamp, 0.15f).Darker(0.08f));
        Face([.. right, .. spine], new SKColor(0xFF3A3860));
        // Left open, because a line along the foot would cut the rock off from the ground into
        // which it fades.
        Outline([.. left, .. right], closed: false);

        void Face(SKPoint[] points, SKColor color)
        {
            using var path = Curves.Straight([.. points.Select(point => new Vector2(point.X, point.Y))]);
            // The three colors are evenly spaced, so the face is solid for the upper half of its
            // height and then fades to nothing at the lowest point of the spine.
            brush.Fill(path, SKShader.CreateLinearGradient(top, new(top.X, spine[0].Y), [color, color, color.Fade(0)], SKShaderTileMode.Clamp));
        }
    }

    public void Tuft(float x, float y, SKColor color)
    {
        // The middle blade is 4.2 high, and the outer two are 3.2 high and lean outwards by 1.4.
        for (var blade = -1; blade <= 1; blade++) brush.Line(x + blade, y, x + blade * 2.4f, y - 4.2f + Math.Abs(blade), 0.6f, color);
    }

    public void Stone(float x, float y, float size)
    {
        brush.Halo(x, y - size * 0.5f, size * 1.5f, Glyph.Fade(0.3f));
        var half = size * 0.27f;
        Inked(Rock.Darker(0.42f), new(x - half * 1.1f, y), new(x - half * 0.9f, y - size * 0.85f), new(x + half * 0.2f, y - size),
            new(x + half * 0.9f, y - size * 0.8f), new(x + half * 1.1f, y));
        // The glyph number is thrown anew for each stone, after the caller has thrown its size.
        Glyphs.Paint(brush, Dice.Below(900), x, y - size * 0.47f, size * 0.18f, size * 0.045f, Glyph.Lighter(0.4f));
    }

    public void Boat(float x, float y)
    {
        brush.Ring(x, y + 2, 17, 0.6f, Glyph.Fade(0.3f), 0.22f);
        Inked(Wall, new(x, y - 26), new(x + 12, y - 6), new(x, y - 6));
        Inked(Wall.Darker(0.2f), new(x - 2, y - 21), new(x - 2, y - 6), new(x - 10, y - 6));
        Inked(Roofs[0], new(x - 13, y - 4), new(x + 14, y - 4), new(x + 9, y + 2), new(x - 9, y + 2));
        Window(x + 13, y - 7, 1.6f);
    }

    public void Paint(MoorPlace place)
    {
        var (x, y) = (place.X, place.Y);
        // The lamp glow goes under the landmark. Circle and Barrows bring a glow of their own, and
        // None matches no case below, so nothing is drawn for it.
        if (place.Landmark is not (Landmark.None or Landmark.Circle or Landmark.Barrows)) brush.Halo(x, y - 8, 85, Lamp.Fade(0.36f));
        switch (place.Landmark)
        {
            case Landmark.Circle: Circle(x, y); break;
            case Landmark.Town: Houses(x, y, 26, 76, () => Tower(x, y, 13, 42)); break;
            case Landmark.Hamlet: Houses(x, y, 6, 40, () => House(x, y, 12)); break;
            case Landmark.House: House(x, y, 21); break;
            case Landmark.Furnace: Houses(x, y, 11, 54, () => Furnace(x, y)); break;
            case Landmark.Tower: Tower(x, y, 17, 54); break;
            case Landmark.SunkenTower:
                // The rings have radii 19, 30, 41 and 52 and fade from 0.6 to 0.15. The tower
                // after them is wide but only 28 high, so it seems to stand deep in the water.
                for (var ring = 1; ring <= 4; ring++) brush.Ring(x, y, 8 + ring * 11, 0.9f, Glyph.Fade(0.6f / ring), 0.3f);
                Tower(x, y, 20, 28);
                break;
            case Landmark.Dome: Dome(x, y); break;
            case Landmark.Barrows:
                // Listed by rising y, so that nearer mounds overlap those behind.
                foreach (var (across, down) in (ReadOnlySpan<(int, int)>)[(4, -22), (-40, -8), (42, -4), (-2, 8)]) Barrow(x + across, y + down);
                break;
            case Landmark.Giant:
                // The giant is a large tor with two lit windows for eyes, painted after the rock
                // so that they show.
                Tor(x, y + 6, 58);
                foreach (var side in (ReadOnlySpan<int>)[-1, 1]) Window(x + side * 11, y - 22, 4);
                break;
            case Landmark.Gate:
                // The beam ends 16 from the middle, and the towers cover 12 to 24, so they must
                // come second to hide its ends.
                Inked(Roofs[2], new(x - 16, y - 21), new(x + 16, y - 21), new(x + 16, y - 15), new(x - 16, y - 15));
                foreach (var side in (ReadOnlySpan<int>)[-1, 1]) Tower(x + side * 18, y, 12, 28);
                break;
        }
    }

    private void Circle(float x, float y)
    {
        const int stones = 12;
        brush.Halo(x, y - 10, 170, Glyph.Fade(0.38f));
        // The flattening of 0.46 matches the ellipse of the stones, 32 / 70, so that rings and
        // stones seem to lie on the same ground.
        foreach (var radius in (ReadOnlySpan<float>)[30, 56, 84, 88]) brush.Ring(x, y, radius, 0.9f, Glyph.Fade(0.55f), 0.46f);
        // The half step puts the stones at 15, 45, 75 degrees and so on, which leaves the places
        // straight behind and in front of the center free.
        var ring = Enumerable.Range(0, stones).Select(i => (i + 0.5f) * MathF.Tau / stones)
            .Select(angle => (X: x + MathF.Cos(angle) * 70, Y: y + MathF.Sin(angle) * 32, Size: Dice.Between(18, 24)));
        // Sorting by y paints from back to front: six stones, the tall one in the middle, then the
        // other six. It also reads the whole ring first, so the sizes are thrown before any glyph.
        foreach (var stone in ring.Append((X: x, Y: y + 4, Size: 62)).OrderBy(stone => stone.Y)) Stone(stone.X, stone.Y, stone.Size);
    }

    /// <summary>Paints a spiral of houses around a building, from the back to the front.</summary>
    private void Houses(float x, float y, int count, float radius, Action middle)
    {
        // In radians, about 137.5 degrees, which keeps successive houses from lining up in spokes.
        const float goldenAngle = 2.4f;
        // The square root spreads the houses evenly over the area. In the town, with 26 houses and
        // radius 76, the first stands 76 * sqrt(3 / 28) = 25 from the middle, which leaves room
        // for the building, and the last stands at 76.
        var spots = Enumerable.Range(0, count).Select(i => (Angle: i * goldenAngle, Far: radius * MathF.Sqrt((i + 3f) / (count + 2))))
            .Select(spot => new Vector2(x + MathF.Cos(spot.Angle) * spot.Far, y + MathF.Sin(spot.Angle) * spot.Far * 0.55f)).OrderBy(spot => spot.Y).ToList();
        // Houses with a foot above y are farther away, so they go before the middle building and
        // the others after it.
        foreach (var spot in spots.Where(spot => spot.Y < y)) House(spot.X, spot.Y, Dice.Between(7, 10));
        middle();
        foreach (var spot in spots.Where(spot => spot.Y >= y)) House(spot.X, spot.Y, Dice.Between(7, 10));
    }

    private void House(float x, float y, float size)
    {
        // The corner is where the gable wall on the left meets the long wall on the right.
        var (eaves, ridge, corner) = (y - size * 0.8f, y - size * 1.5f, x - size * 0.1f);
        // The chimney comes first so that the roof covers its lower part.
        Inked(Wall.Darker(0.5f), new(x + size * 0.4f, ridge - size * 0.25f), new(x + size * 0.6f, ridge - size * 0.25f), new(x + size * 0.6f, eaves),
            new(x + size * 0.4f, eaves));
        Inked(Wall.Darker(0.42f), new(corner, y), new(corner, eaves), new(x + size, eaves), new(x + size, y));
        Inked(Wall, new(x - size, y), new(x - size, eaves), new(x - size * 0.55f, ridge), new(corner, eaves), new(corner, y));
        Inked(Dice.Pick<SKColor>(Roofs), new(x - size * 0.55f, ridge), new(x + size * 0.7f, ridge), new(x + size * 1.15f, eaves), new(corner, eaves));
        brush.Line(x - size * 0.55f, y - size * 0.12f, x - size * 0.55f, y - size * 0.42f, size * 0.24f, Ink.Fade(0.8f));
        foreach (var along in (ReadOnlySpan<float>)[0.22f, 0.68f]) Window(x + size * along, y - size * 0.42f, size * 0.24f);
    }

    private void Tower(float x, float y, float width, float height)
    {
        var (half, top) = (width / 2, y - height);
        Inked(Wall, new(x - half * 1.15f, y), new(x - half, top), new(x + half, top), new(x + half * 1.15f, y));
        brush.Shape(Ink.Fade(0.4f), new(x + half * 0.2f, y), new(x + half * 0.2f, top), new(x + half, top), new(x + half * 1.15f, y));
        Peak(x, top, half * 1.4f, width * 1.25f, Roofs[1]);
        // A window every 15 units, kept 8 away from top and foot: a tower 54 high gets three, one
        // of 28 gets one.
        for (var floor = top + 8; floor < y - 8; floor += 15) Window(x, floor, width * 0.26f);
    }

    private void Furnace(float x, float y)
    {
        // The drift grows with the square of the puff, from 1.5 to 73.5, while the height grows
        // evenly, so the smoke bends to the right as it thins.
        for (var puff = 1; puff <= 7; puff++) brush.Halo(x + puff * puff * 1.5f, y - 58 - puff * 8, 8 + puff * 3.5f, Rock.Fade(0.5f - puff * 0.05f));
        brush.Halo(x, y - 56, 46, new SKColor(0xFFFF7A30));
        Inked(Roofs[0], new(x - 22, y), new(x - 9, y - 34), new(x - 7, y - 56), new(x + 7, y - 56), new(x + 9, y - 34), new(x + 22, y));
        brush.Shape(Ink.Fade(0.4f), new(x + 6, y), new(x + 2, y - 56), new(x + 7, y - 56), new(x + 9, y - 34), new(x + 22, y));
        Window(x, y - 14, 7);
    }

    private void Dome(float x, float y)
    {
        // Two lines of different width make an outlined tube. It goes before the dome, which hides
        // its lower end.
        brush.Line(x, y - 28, x + 26, y - 54, 7.5f, Ink);
        brush.Line(x, y - 28, x + 26, y - 54, 5.5f, Lamp.Darker(0.15f));
        Inked(new SKColor(0xFF5E9C94), Arch(x, y - 20, 22, 23));
        Inked(Wall, new(x - 24, y), new(x - 24, y - 20), new(x + 24, y - 20), new(x + 24, y));
        for (var window = -1; window <= 1; window++) Window(x + window * 14, y - 10, 4.5f);
    }

    private void Barrow(float x, float y)
    {
        Inked(new SKColor(0xFF56705A), Arch(x, y, 23, 17));
        Inked(Rock, Arch(x, y, 6.5f, 11));
        brush.Shape(Ink, Arch(x, y, 4, 8));
        brush.Halo(x, y - 4, 24, new SKColor(0xC0B49CFF));
        brush.Dot(x, y - 3, 1.4f, SKColors.White);
    }

    /// <summary>
    /// Half an ellipse in 16 steps from the right foot over the top to the left foot. Width is
    /// measured from the middle, so 23 gives a mound 46 wide. The foot line appears only when the
    /// shape is closed.
    /// </summary>
    private static SKPoint[] Arch(float x, float y, float width, float height) =>
        [.. Enumerable.Range(0, 17).Select(i => new SKPoint(x + MathF.Cos(i * MathF.PI / 16) * width, y - MathF.Sin(i * MathF.PI / 16) * height))];

    private void Peak(float x, float y, float half, float height, SKColor color)
    {
        Inked(color, new(x - half, y), new(x, y - height), new(x + half, y));
        // Darkens the right side, starting just beside the middle of the foot, as if the peak had
        // two faces.
        brush.Shape(Ink.Fade(0.42f), new(x + half * 0.1f, y), new(x, y - height), new(x + half, y));
    }

    private void Window(float x, float y, float size)
    {
        brush.Halo(x, y, size * 3.2f, Lamp.Fade(0.55f));
        brush.Line(x, y - size * 0.2f, x, y + size * 0.2f, size, Lamp.Lighter(0.35f));
    }

    private void Inked(SKColor color, params SKPoint[] points)
    {
        brush.Shape(color, points);
        Outline(points, closed: true);
    }

    private void Outline(SKPoint[] points, bool closed)
    {
        // A closed outline starts at 0, whose predecessor wraps round to the last point: with four
        // points, (0 + 3) % 4 = 3. An open one starts at 1 and so skips that joining line.
        for (var i = closed ? 0 : 1; i < points.Length; i++)
        {
            var from = points[(i + points.Length - 1) % points.Length];
            brush.Line(from.X, from.Y, points[i].X, points[i].Y, 0.9f, Ink);
        }
    }
}

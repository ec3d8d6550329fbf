/*
 * Draws weapons, staffs, lanterns, wheels and halos as separate pieces for other drawings to use.
 * Most are built around their own 0, 0, so a caller moves, turns and scales them with In; Halo
 * takes its centre and radius as arguments instead. Cog and Halo work out their outlines by angle
 * in small stack buffers, while the rest use fixed points. The methods keep no state and do not
 * call one another.
 */
namespace Corvane3.Media.Art;

/// <summary>What figures hold and wear. Tools stand upright with their grip at 0, 0 and a length of about 1.</summary>
internal static class Gear
{
    public static void Sword(Figure f, Ink grip = Ink.Trim)
    {
        f.Cut(Ink.Metal, -0.055f, -0.08f, -0.045f, -0.85f, 0, -1, 0.045f, -0.85f, 0.055f, -0.08f);
        f.Line(Ink.Deep, 0.014f, 0, -0.1f, 0, -0.8f);
        f.Shape(grip, -0.2f, -0.1f, -0.2f, -0.1f, 0, -0.07f, 0.2f, -0.1f, 0.2f, -0.1f, 0.19f, -0.03f, 0, -0.01f, -0.19f, -0.03f);
        f.Limb(Ink.Deep, 0, -0.03f, 0.026f, 0, 0.17f, 0.022f);
        f.Ball(grip, 0, 0.2f, 0.042f);
    }

    public static void Spear(Figure f, bool banner)
    {
        f.Limb(Ink.Deep, 0, 0.95f, 0.022f, 0, -0.9f, 0.02f);
        if (banner) f.Shape(Ink.Trim, 0.02f, -0.74f, 0.02f, -0.74f, 0.26f, -0.7f, 0.5f, -0.78f, 0.5f, -0.78f, 0.4f, -0.56f, 0.52f, -0.34f, 0.52f, -0.34f, 0.26f, -0.3f, 0.02f, -0.36f, 0.02f, -0.36f);
        f.Shape(Ink.Metal, 0, -1.16f, 0, -1.16f, 0.07f, -0.95f, 0, -0.84f, 0, -0.84f, -0.07f, -0.95f);
    }

    public static void Axe(Figure f)
    {
        f.Limb(Ink.Deep, 0, 0.9f, 0.026f, 0, -0.8f, 0.024f);
        f.Both(() => f.Shape(Ink.Metal, 0.02f, -0.72f, 0.02f, -0.72f, 0.2f, -0.78f, 0.34f, -0.9f, 0.34f, -0.9f, 0.4f, -0.6f, 0.33f, -0.3f, 0.33f, -0.3f, 0.18f, -0.46f, 0.02f, -0.5f, 0.02f, -0.5f));
    }

    public static void Staff(Figure f, int head)
    {
        f.Limb(Ink.Deep, 0.01f, 0.95f, 0.02f, -0.01f, 0.2f, 0.024f, 0, -0.68f, 0.022f);
        switch (head)
        {
            case 0: // a crook around a stone
                f.Limb(Ink.Deep, 0, -0.66f, 0.024f, -0.13f, -0.82f, 0.026f, -0.05f, -1.0f, 0.024f, 0.13f, -0.95f, 0.02f, 0.13f, -0.8f, 0);
                f.Light(0.01f, -0.86f, 0.06f);
                break;
            case 1: // a lantern
                f.Cut(Ink.Metal, -0.09f, -0.7f, 0.09f, -0.7f, 0.12f, -0.92f, 0, -1.04f, -0.12f, -0.92f);
                f.Light(0, -0.82f, 0.062f);
                break;
            // Any number other than 0 and 1 ends up here, so a head out of range still gives a
            // finished staff.
            default: // a crescent
                f.Shape(Ink.Metal, -0.16f, -1.06f, -0.16f, -1.06f, -0.15f, -0.8f, 0, -0.68f, 0.15f, -0.8f, 0.16f, -1.06f, 0.16f, -1.06f, 0.07f, -0.88f, 0, -0.83f, -0.07f, -0.88f);
                f.Light(0, -0.97f, 0.045f);
                break;
        }
    }

    public static void Lantern(Figure f)
    {
        f.Line(Ink.Deep, 0.02f, -0.06f, -0.02f, 0, -0.14f, 0.06f, -0.02f);
        f.Cut(Ink.Metal, -0.09f, 0, 0.09f, 0, 0.12f, 0.06f, 0.1f, 0.3f, -0.1f, 0.3f, -0.12f, 0.06f);
        f.Light(0, 0.16f, 0.07f);
    }

    public static void Shield(Figure f, int glyph)
    {
        f.Shape(Ink.Metal, -0.24f, -0.26f, -0.24f, -0.26f, 0, -0.31f, 0.24f, -0.26f, 0.24f, -0.26f, 0.23f, 0.08f, 0, 0.36f, 0, 0.36f, -0.23f, 0.08f);
        f.Shape(Ink.Trim, -0.19f, -0.21f, -0.19f, -0.21f, 0, -0.25f, 0.19f, -0.21f, 0.19f, -0.21f, 0.18f, 0.06f, 0, 0.29f, 0, 0.29f, -0.18f, 0.06f);
        f.Line(Ink.Bone, 0.03f, 0, -0.18f, 0, 0.2f);
        // Only odd or even counts: an even glyph gets a crossbar, any other a chevron, both over
        // the same upright.
        if (glyph % 2 == 0) f.Line(Ink.Bone, 0.03f, -0.12f, -0.05f, 0.12f, -0.05f);
        else f.Line(Ink.Bone, 0.03f, -0.1f, -0.14f, 0, -0.02f, 0.1f, -0.14f);
    }

    /// <summary>Draws a wheel of brass, one unit across.</summary>
    public static void Cog(Figure f, int teeth, Ink ink = Ink.Metal)
    {
        // A tooth has four corners of two coordinates, hence eight floats. The buffer lives on the
        // stack and grows with teeth, so keep the count small.
        Span<float> rim = stackalloc float[teeth * 8];
        for (var i = 0; i < teeth * 4; i++)
        {
            // Corners go two out at 0.5, two in at 0.4. With 8 teeth there are 32 corners, 11.25
            // degrees apart; the added 0.5 puts the first at 5.625 degrees, so a tooth starts
            // evenly after the zero angle.
            var (turn, reach) = ((i + 0.5f) * MathF.Tau / (teeth * 4), i % 4 < 2 ? 0.5f : 0.4f);
            (rim[i * 2], rim[i * 2 + 1]) = (MathF.Cos(turn) * reach, MathF.Sin(turn) * reach);
        }
        f.Cut(ink, rim);
        f.Ball(Ink.Deep, 0, 0, 0.24f);
        f.Ball(ink, 0, 0, 0.1f);
    }

    /// <summary>Draws a cart's wheel with its hub at 0, 0.</summary>
    public static void Wheel(Figure f)
    {
        f.Ball(Ink.Trim, 0, 0, 0.46f);
        f.Ball(Ink.Deep, 0, 0, 0.36f);
        // Spokes run to 0.4, past the dark disc's 0.36, so they join the rim. The hub is drawn
        // afterwards to cover the point where they meet.
        for (var i = 0; i < 8; i++) f.In(0, 0, 1, i * 45 + 11, () => f.Limb(Ink.Trim, 0, 0, 0.035f, 0, -0.4f, 0.03f));
        f.Ball(Ink.Metal, 0, 0, 0.11f);
    }

    public static void Halo(Figure f, float x, float y, float radius, int spikes)
    {
        for (var i = 0; i < spikes; i++)
        {
            // In scales by radius, so a spike's foot at -1 sits on the ring. Even spikes reach 1.4
            // radii and odd ones 1.22; an odd count puts two long ones side by side. The lambda
            // reads the loop's shared i, so it has to run before the next pass.
            f.In(x, y, radius, i * 360f / spikes, () => f.Cut(Ink.Metal, -0.05f, -1, 0, i % 2 == 0 ? -1.4f : -1.22f, 0.05f, -1));
        }
        // Seventeen points of x, y and thickness make 51 floats. The last point repeats the first
        // angle, a full turn later, to close the ring. With 0 spikes this ring is all that is
        // drawn.
        Span<float> ring = stackalloc float[51];
        for (var i = 0; i < 17; i++) (ring[i * 3], ring[i * 3 + 1], ring[i * 3 + 2]) = (x + MathF.Cos(i * MathF.Tau / 16) * radius, y + MathF.Sin(i * MathF.Tau / 16) * radius, radius * 0.06f);
        f.Limb(Ink.Metal, ring);
    }
}

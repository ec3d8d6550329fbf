namespace Corvane3.Media.Art;

/// <summary>What pedlars carry over the moor.</summary>
internal static class Wares
{
    public static void Brazier(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Deep, 0.22f, 0.2f, 0.05f, 0.4f, 0.66f, 0.045f, 0.62f, 1.02f, 0.035f));
        f.Limb(Ink.Metal, -0.42f, 0.68f, 0.03f, 0.42f, 0.68f, 0.03f);
        f.Shape(Ink.Trim, 0.06f, -1.08f, 0.06f, -1.08f, -0.12f, -0.74f, -0.42f, -0.6f, -0.56f, -0.16f, 0, 0, 0.56f, -0.16f, 0.5f, -0.5f, 0.5f, -0.8f, 0.5f, -0.8f, 0.3f, -0.62f, 0.2f, -0.8f);
        f.Shape(Ink.Glow, -0.02f, -0.76f, -0.02f, -0.76f, -0.1f, -0.5f, -0.3f, -0.36f, -0.32f, -0.12f, 0, -0.02f, 0.34f, -0.12f, 0.28f, -0.4f, 0.1f, -0.48f);
        f.Shape(Ink.Body, -0.72f, -0.2f, -0.72f, -0.2f, 0, -0.06f, 0.72f, -0.2f, 0.72f, -0.2f, 0.5f, 0.22f, 0, 0.38f, -0.5f, 0.22f);
        for (var i = -2; i <= 2; i++) f.Line(Ink.Deep, 0.04f, i * 0.26f, -0.1f, i * 0.18f, 0.26f);
        f.Limb(Ink.Metal, -0.74f, -0.2f, 0.045f, 0, -0.06f, 0.05f, 0.74f, -0.2f, 0.045f);
        for (var i = 0; i < 6; i++) f.Light(dice.Between(-0.5f, 0.5f), dice.Between(-1.05f, -0.7f), 0.024f);
    }

    public static void OilLamp(Figure f, Dice dice)
    {
        f.Limb(Ink.Pale, -0.98f, -0.28f, 0.02f, -0.72f, -0.52f, 0.09f, -0.9f, -0.78f, 0.1f, -0.4f, -0.98f, 0.06f, -0.2f, -0.86f, 0);
        f.Limb(Ink.Metal, 0.44f, 0.1f, 0.05f, 0.84f, -0.06f, 0.05f, 0.94f, 0.26f, 0.05f, 0.5f, 0.42f, 0.04f);
        f.Shape(Ink.Trim, -0.34f, 0.92f, -0.34f, 0.92f, -0.12f, 0.62f, 0.2f, 0.62f, 0.42f, 0.92f, 0.42f, 0.92f);
        f.Shape(Ink.Metal, -1.04f, -0.14f, -1.04f, -0.14f, -0.86f, -0.2f, -0.56f, 0.06f, 0, -0.02f, 0.52f, 0.06f, 0.64f, 0.3f, 0.4f, 0.64f, -0.3f, 0.68f, -0.7f, 0.4f);
        f.Shape(Ink.Body, -0.34f, 0.02f, -0.34f, 0.02f, -0.2f, -0.22f, 0.04f, -0.3f, 0.28f, -0.22f, 0.42f, 0.02f, 0.42f, 0.02f);
        f.Ball(Ink.Trim, 0.04f, -0.38f, 0.09f);
        for (var i = 0; i < 4; i++) f.Line(Ink.Deep, 0.022f, -0.32f + i * 0.22f, 0.2f, -0.22f + i * 0.22f, 0.34f, -0.12f + i * 0.22f, 0.2f);
        f.Shape(Ink.Glow, -0.96f, -0.5f, -0.96f, -0.5f, -1.05f, -0.28f, -0.95f, -0.16f, -0.86f, -0.28f);
        for (var i = 0; i < 5; i++) f.Light(dice.Between(-0.9f, -0.1f), dice.Between(-1.05f, -0.5f), 0.026f);
    }

    public static void Drum(Figure f, Dice dice)
    {
        f.Ball(Ink.Deep, 0, 0.8f, 0.6f, 0.17f);
        f.Cut(Ink.Body, -0.68f, -0.08f, 0.68f, -0.08f, 0.6f, 0.8f, 0.34f, 0.92f, 0, 0.97f, -0.34f, 0.92f, -0.6f, 0.8f);
        for (var i = 0; i < 5; i++) f.Line(Ink.Bone, 0.035f, -0.6f + i * 0.24f, 0.08f, -0.46f + i * 0.23f, 0.84f, -0.36f + i * 0.24f, 0.08f);
        f.Ball(Ink.Metal, 0, -0.1f, 0.74f, 0.25f);
        f.Ball(Ink.Bone, 0, -0.13f, 0.63f, 0.19f);
        f.Line(Ink.Trim, 0.03f, -0.22f, -0.13f, 0, -0.04f, 0.22f, -0.13f, 0, -0.22f, -0.22f, -0.13f);
        var beat = dice.Between(-10, 10);
        foreach (var side in new[] { -1, 1 }) f.In(side * 0.12f, -0.2f, 1, side * 52 + beat, () =>
        {
            f.Limb(Ink.Deep, 0, 0, 0.03f, 0, -0.92f, 0.035f);
            f.Ball(Ink.Trim, 0, 0, 0.09f);
        });
    }

    public static void Shears(Figure f, Dice dice) => f.In(0, 0, 1.05f, dice.Between(-24, 24), () =>
    {
        var open = dice.Between(13, 22);
        foreach (var side in new[] { -1, 1 }) f.In(0, 0.06f, 1, side * open, () =>
        {
            f.Cut(Ink.Metal, side * 0.1f, 0.1f, side * 0.13f, -0.62f, side * -0.02f, -1.02f, side * -0.08f, 0);
            Ring(f, side * -0.06f, 0.72f, 0.24f);
            f.Limb(Ink.Body, side * -0.02f, 0, 0.09f, side * -0.1f, 0.3f, 0.08f, side * -0.07f, 0.48f, 0.09f);
        });
        f.Ball(Ink.Trim, 0, 0.06f, 0.075f);
        f.Light(0, 0.06f, 0.03f);
    });

    /// <summary>Draws a short gun with a mouth like a trumpet.</summary>
    public static void Blunderbuss(Figure f, Dice dice) => f.In(0, 0, 1, -18, () =>
    {
        f.Limb(Ink.Leather, -1.06f, 0.34f, 0.2f, -0.6f, 0.12f, 0.11f, 0.3f, 0.08f, 0.08f);
        f.Limb(Ink.Metal, -0.46f, -0.04f, 0.1f, 0.4f, -0.04f, 0.11f, 0.78f, -0.04f, 0.18f, 1.02f, -0.04f, 0.3f);
        f.Ball(Ink.Coal, 1.14f, -0.04f, 0.1f, 0.28f);
        f.Line(Ink.Metal, 0.05f, -0.5f, 0.16f, -0.42f, 0.36f, -0.24f, 0.34f, -0.2f, 0.14f);
        f.Limb(Ink.Trim, -0.38f, -0.12f, 0.06f, -0.5f, -0.34f, 0.04f);
    });

    public static void Cannon(Figure f, Dice dice)
    {
        f.Limb(Ink.Deep, -0.1f, 0.5f, 0.1f, -0.92f, 0.92f, 0.07f);
        f.In(0, 0.12f, 1, -dice.Between(16, 32), () =>
        {
            f.Ball(Ink.Metal, -0.74f, 0, 0.1f);
            f.Shape(Ink.Body, -0.64f, 0, -0.58f, -0.24f, -0.36f, -0.3f, 0.92f, -0.2f, 0.92f, -0.2f, 0.92f, 0.2f, 0.92f, 0.2f, -0.36f, 0.3f, -0.58f, 0.24f);
            foreach (var (x, half) in new[] { (-0.3f, 0.3f), (0.2f, 0.26f), (0.88f, 0.25f) }) f.Limb(Ink.Metal, x, -half, 0.05f, x, half, 0.05f);
            f.Ball(Ink.Deep, 0.95f, 0, 0.07f, 0.17f);
            f.Line(Ink.Bone, 0.03f, -0.42f, -0.28f, -0.4f, -0.46f, -0.54f, -0.54f);
            f.Light(-0.55f, -0.55f, 0.07f);
        });
        f.In(0, 0.54f, 1, 0, () => Gear.Wheel(f));
    }

    public static void Balloon(Figure f, Dice dice) => f.In(0, 0.02f, 1.08f, dice.Between(-9, 9), () =>
    {
        f.Both(() => f.Line(Ink.Deep, 0.018f, 0.24f, 0.2f, 0.16f, 0.7f));
        f.Both(() => f.Line(Ink.Deep, 0.018f, 0.08f, 0.3f, 0.08f, 0.7f));
        f.Shape(Ink.Body, 0, -1.02f, -0.48f, -0.88f, -0.7f, -0.42f, -0.52f, 0, -0.24f, 0.3f, -0.24f, 0.3f, 0.24f, 0.3f, 0.24f, 0.3f, 0.52f, 0, 0.7f, -0.42f, 0.48f, -0.88f);
        f.Both(() => f.Shape(Ink.Trim, 0, -1.02f, 0, -1.02f, 0.36f, -0.82f, 0.46f, -0.42f, 0.34f, 0, 0.16f, 0.3f, 0.16f, 0.3f, 0.06f, 0.3f, 0.06f, 0.3f, 0.18f, -0.4f));
        f.Shape(Ink.Pale, 0, -1.02f, 0, -1.02f, -0.13f, -0.8f, -0.17f, -0.42f, -0.06f, 0.3f, -0.06f, 0.3f, 0.06f, 0.3f, 0.06f, 0.3f, 0.17f, -0.42f, 0.13f, -0.8f);
        f.Limb(Ink.Metal, -0.24f, 0.3f, 0.035f, 0, 0.34f, 0.035f, 0.24f, 0.3f, 0.035f);
        f.Light(0, 0.5f, 0.07f);
        f.Cut(Ink.Bone, -0.21f, 0.68f, 0.21f, 0.68f, 0.17f, 0.98f, -0.17f, 0.98f);
        for (var i = 0; i < 3; i++) f.Line(Ink.Deep, 0.016f, -0.18f, 0.76f + i * 0.07f, 0.18f, 0.76f + i * 0.07f);
        f.Limb(Ink.Metal, -0.22f, 0.68f, 0.03f, 0.22f, 0.68f, 0.03f);
    });

    public static void Flask(Figure f, Dice dice) => f.In(0, 0, 1, dice.Between(-12, 12), () =>
    {
        f.Cut(Ink.Trim, -0.15f, -1.04f, 0.15f, -1.04f, 0.12f, -0.78f, -0.12f, -0.78f);
        f.Shape(Ink.Pale, -0.16f, -0.84f, -0.16f, -0.84f, 0.16f, -0.84f, 0.16f, -0.84f, 0.15f, -0.3f, 0.56f, 0, 0.68f, 0.4f, 0.42f, 0.86f, 0, 0.98f, -0.42f, 0.86f, -0.68f, 0.4f, -0.56f, 0, -0.15f, -0.3f);
        f.Shape(Ink.Deep, -0.6f, 0.2f, -0.6f, 0.2f, 0, 0.28f, 0.6f, 0.2f, 0.6f, 0.2f, 0.58f, 0.52f, 0.36f, 0.8f, 0, 0.9f, -0.36f, 0.8f, -0.58f, 0.52f);
        f.Shape(Ink.Trim, -0.56f, 0.26f, -0.56f, 0.26f, 0, 0.35f, 0.56f, 0.26f, 0.56f, 0.26f, 0.5f, 0.52f, 0.3f, 0.74f, 0, 0.82f, -0.3f, 0.74f, -0.5f, 0.52f);
        f.Limb(Ink.Metal, -0.2f, -0.72f, 0.04f, 0.2f, -0.72f, 0.04f);
        f.Limb(Ink.Bone, -0.42f, 0.02f, 0.03f, -0.52f, 0.24f, 0.02f);
        for (var i = 0; i < 9; i++) f.Light(dice.Between(-0.3f, 0.3f) * (i < 5 ? 1 : 0.3f), 0.66f - i * 0.15f, dice.Between(0.022f, 0.055f));
    });

    public static void Quill(Figure f, Dice dice)
    {
        f.Limb(Ink.Metal, 0.2f, 0.3f, 0.05f, -0.46f, 0.3f, 0.05f);
        f.Shape(Ink.Body, -0.36f, 0.32f, -0.36f, 0.32f, 0.1f, 0.32f, 0.1f, 0.32f, 0.32f, 0.6f, 0.34f, 0.98f, 0.34f, 0.98f, -0.6f, 0.98f, -0.6f, 0.98f, -0.58f, 0.6f);
        f.Cut(Ink.Bone, -0.42f, 0.62f, 0.16f, 0.62f, 0.16f, 0.86f, -0.42f, 0.86f);
        f.Line(Ink.Deep, 0.03f, -0.32f, 0.74f, -0.2f, 0.68f, -0.1f, 0.78f, 0.06f, 0.72f);
        f.In(-0.14f, 0.36f, 1, dice.Between(18, 36), () =>
        {
            f.Shape(Ink.Pale, 0, -0.16f, -0.2f, -0.4f, -0.26f, -0.86f, -0.06f, -1.42f, -0.06f, -1.42f, 0.14f, -1.1f, 0.2f, -0.6f, 0.12f, -0.3f);
            for (var i = 0; i < 6; i++) f.Both(() => f.Line(Ink.Deep, 0.014f, 0, -0.3f - i * 0.15f, 0.13f, -0.46f - i * 0.15f));
            f.Limb(Ink.Bone, 0, 0.06f, 0.024f, 0, -0.7f, 0.02f, -0.05f, -1.36f, 0);
        });
        for (var i = 0; i < 5; i++) f.Light(-0.3f + i * 0.1f + dice.Between(-0.05f, 0.05f), 0.1f - i * 0.13f, 0.03f);
    }

    public static void Kite(Figure f, Dice dice)
    {
        f.Line(Ink.Bone, 0.016f, 0.1f, 0.1f, -0.2f, 0.6f, -0.9f, 1.02f);
        f.In(0.16f, -0.26f, 0.94f, dice.Between(14, 34), () =>
        {
            f.Line(Ink.Bone, 0.024f, 0, 0.6f, 0.16f, 0.84f, -0.1f, 1.04f, 0.08f, 1.3f);
            foreach (var (x, y) in new[] { (0.14f, 0.8f), (-0.08f, 1.04f), (0.07f, 1.28f) })
                f.In(x, y, 0.13f, 20, () => f.Both(() => f.Cut(Ink.Trim, 0, 0, 1, -0.55f, 1, 0.55f)));
            f.Cut(Ink.Body, 0, -0.86f, 0.56f, -0.2f, 0, -0.2f);
            f.Cut(Ink.Trim, 0, -0.86f, -0.56f, -0.2f, 0, -0.2f);
            f.Cut(Ink.Trim, 0, 0.66f, 0.56f, -0.2f, 0, -0.2f);
            f.Cut(Ink.Pale, 0, 0.66f, -0.56f, -0.2f, 0, -0.2f);
            f.Both(() => f.Light(0.16f, -0.34f, 0.05f));
            f.Line(Ink.Deep, 0.035f, -0.16f, 0.04f, 0, 0.12f, 0.16f, 0.04f);
        });
    }

    public static void Telescope(Figure f, Dice dice)
    {
        for (var i = -1; i <= 1; i++) f.Limb(Ink.Deep, 0, 0.1f, 0.05f, i * 0.5f, 1.02f, 0.03f);
        f.In(0, 0, 1, -dice.Between(22, 40), () =>
        {
            f.Cut(Ink.Metal, -0.94f, -0.1f, -0.5f, -0.1f, -0.5f, 0.1f, -0.94f, 0.1f);
            f.Cut(Ink.Trim, -0.56f, -0.14f, 0.1f, -0.17f, 0.1f, 0.17f, -0.56f, 0.14f);
            f.Cut(Ink.Body, 0.04f, -0.2f, 0.9f, -0.26f, 0.9f, 0.26f, 0.04f, 0.2f);
            foreach (var (x, half) in new[] { (-0.92f, 0.13f), (-0.54f, 0.16f), (0.06f, 0.21f), (0.9f, 0.28f) }) f.Limb(Ink.Metal, x, -half, 0.04f, x, half, 0.04f);
            f.Ball(Ink.Deep, 0.95f, 0, 0.07f, 0.22f);
            f.Light(0.96f, 0, 0.07f);
        });
        f.Ball(Ink.Metal, 0, 0.1f, 0.11f);
    }

    /// <summary>Draws a ring that begins and ends at the top, where something covers the seam.</summary>
    private static void Ring(Figure f, float x, float y, float radius)
    {
        Span<float> ring = stackalloc float[51];
        for (var i = 0; i < 17; i++) (ring[i * 3], ring[i * 3 + 1], ring[i * 3 + 2]) = (x + MathF.Sin(i * MathF.Tau / 16) * radius, y - MathF.Cos(i * MathF.Tau / 16) * radius, 0.055f);
        f.Limb(Ink.Body, ring);
    }

    public static void Bellows(Figure f, Dice dice) => f.In(0.04f, 0.02f, 1, dice.Between(24, 40), () =>
    {
        f.Both(() => f.Limb(Ink.Leather, 0.1f, 0.7f, 0.09f, 0.2f, 1.06f, 0.075f));
        f.Cut(Ink.Metal, -0.14f, -0.46f, -0.065f, -0.94f, 0.065f, -0.94f, 0.14f, -0.46f);
        f.Shape(Ink.Deep, 0, -0.56f, -0.34f, -0.38f, -0.66f, 0.2f, -0.46f, 0.72f, 0, 0.86f, 0.46f, 0.72f, 0.66f, 0.2f, 0.34f, -0.38f);
        for (var i = 0; i < 5; i++) f.Both(() => f.Line(Ink.Leather, 0.04f, 0.34f, -0.2f + i * 0.2f, 0.66f - MathF.Abs(i - 2) * 0.06f, -0.14f + i * 0.18f));
        f.Shape(Ink.Body, 0, -0.54f, -0.24f, -0.36f, -0.5f, 0.2f, -0.36f, 0.66f, 0, 0.8f, 0.36f, 0.66f, 0.5f, 0.2f, 0.24f, -0.36f);
        foreach (var (x, y) in new[] { (0.2f, -0.26f), (0.36f, 0.06f), (0.4f, 0.36f), (0.24f, 0.62f) }) f.Both(() => f.Ball(Ink.Metal, x, y, 0.045f));
        f.Ball(Ink.Trim, 0, 0.22f, 0.2f);
        f.Ball(Ink.Deep, 0, 0.22f, 0.1f);
        for (var i = -1; i <= 1; i++) f.Line(Ink.Glow, 0.035f, i * 0.05f, -1, i * 0.16f, -1.2f);
    });
}

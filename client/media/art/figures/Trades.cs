namespace Corvane3.Media.Art;

/// <summary>People who are known by what they work with: any other figure, made small enough to carry or to lean on.</summary>
internal static class Trades
{
    private const float HeadY = -0.6f, HeadSize = 0.15f;

    /// <summary>Draws somebody beside a thing that stands on the ground, with a hand on it.</summary>
    public static void Beside(Figure f, Dice dice, Action<Figure, Dice> thing)
    {
        f.In(0.62f, 0.47f, 0.53f, 0, () => thing(f, dice));
        f.In(-0.24f, 0, 1, 0, () => Somebody(f, dice, isDead: false, 0.5f, 0.02f, -0.34f, 0.2f));
    }

    /// <summary>Draws somebody who holds up a thing.</summary>
    public static void Holding(Figure f, Dice dice, Action<Figure, Dice> thing) => Hold(f, dice, thing, isDead: false);

    /// <summary>Draws somebody who still comes to work with their thing, though they are dead.</summary>
    public static void Ghost(Figure f, Dice dice, Action<Figure, Dice> thing) => Hold(f, dice, thing, isDead: true);

    public static void Spade(Figure f, Dice dice)
    {
        f.Limb(Ink.Bone, 0, 0.4f, 0.06f, 0, -0.82f, 0.055f);
        f.Limb(Ink.Bone, -0.2f, -0.9f, 0.06f, 0.2f, -0.9f, 0.06f);
        f.Shape(Ink.Metal, -0.3f, 0.2f, -0.3f, 0.2f, 0.3f, 0.2f, 0.3f, 0.2f, 0.29f, 0.7f, 0, 1, -0.29f, 0.7f);
        f.Line(Ink.Deep, 0.03f, 0, 0.3f, 0, 0.8f);
    }

    public static void Pitchfork(Figure f, Dice dice)
    {
        f.Limb(Ink.Bone, 0, 1, 0.05f, 0, -0.3f, 0.05f);
        f.Limb(Ink.Metal, -0.28f, -0.86f, 0, -0.27f, -0.4f, 0.05f, 0, -0.26f, 0.07f, 0.27f, -0.4f, 0.05f, 0.28f, -0.86f, 0);
        f.Limb(Ink.Metal, 0, -0.26f, 0.05f, 0, -1, 0);
    }

    public static void Banner(Figure f, Dice dice) => f.In(0, 0.05f, 1, 0, () => Gear.Spear(f, banner: true));

    public static void CartWheel(Figure f, Dice dice) => f.In(0, 0.1f, 1.9f, 0, () => Gear.Wheel(f));

    public static void Whistle(Figure f, Dice dice)
    {
        f.Shape(Ink.Metal, -0.9f, -0.3f, -0.9f, -0.3f, 0.5f, -0.3f, 0.5f, -0.3f, 0.9f, 0.1f, 0.6f, 0.6f, 0.1f, 0.5f, -0.1f, 0.1f, -0.9f, 0, -0.9f, 0);
        f.Ball(Ink.Deep, 0.42f, 0.14f, 0.2f);
        for (var i = 0; i < 3; i++) f.Line(Ink.Glow, 0.07f, -0.1f + i * 0.3f, -0.55f, i * 0.36f, -0.95f);
    }

    public static void Bundle(Figure f, Dice dice)
    {
        f.Shape(Ink.Pale, -0.85f, 0.1f, -0.5f, -0.5f, 0.3f, -0.6f, 0.85f, -0.2f, 0.8f, 0.4f, 0.1f, 0.75f, -0.6f, 0.6f);
        f.Ball(Ink.Skin, -0.4f, -0.08f, 0.3f);
        People.Features(f, -0.4f, -0.06f, 0.28f);
        f.Line(Ink.Trim, 0.08f, -0.05f, -0.45f, 0.2f, 0.1f, -0.1f, 0.6f);
        f.Line(Ink.Trim, 0.08f, 0.4f, -0.5f, 0.55f, 0, 0.35f, 0.55f);
    }

    public static void Blowpipe(Figure f, Dice dice)
    {
        f.Limb(Ink.Metal, -0.9f, 0.7f, 0.045f, 0.1f, -0.2f, 0.04f);
        f.Ball(Ink.Pale, 0.44f, -0.5f, 0.46f);
        f.Ball(Ink.Glow, 0.44f, -0.5f, 0.3f);
        f.Line(Ink.Bone, 0.05f, 0.2f, -0.72f, 0.42f, -0.84f);
    }

    private static void Hold(Figure f, Dice dice, Action<Figure, Dice> thing, bool isDead)
    {
        f.In(-0.16f, 0, 1, 0, () => Somebody(f, dice, isDead, 0.58f, -0.16f, -0.36f, 0.16f));
        f.In(0.52f, -0.36f, 0.42f, 0, () => thing(f, dice));
        f.Ball(isDead ? Ink.Bone : Ink.Skin, 0.42f, -0.1f, 0.06f);
    }

    private static void Somebody(Figure f, Dice dice, bool isDead, float nearX, float nearY, float farX, float farY)
    {
        f.Both(() =>
        {
            f.Limb(Ink.Deep, 0.13f, 0.3f, 0.13f, 0.16f, 0.62f, 0.1f, 0.18f, 0.9f, 0.08f);
            f.Shape(Ink.Trim, 0.08f, 0.76f, 0.27f, 0.76f, 0.27f, 0.9f, 0.38f, 1, 0.38f, 1, 0.08f, 1, 0.08f, 1);
        });
        f.Shape(Ink.Body, 0, -0.42f, -0.27f, -0.36f, -0.33f, -0.05f, -0.3f, 0.36f, -0.36f, 0.64f, -0.36f, 0.64f, 0, 0.58f, 0.36f, 0.64f, 0.36f, 0.64f, 0.3f, 0.36f, 0.33f, -0.05f, 0.27f, -0.36f);
        if (dice.Luck(0.6f)) f.Shape(Ink.Pale, -0.13f, -0.18f, 0.13f, -0.18f, 0.17f, 0.1f, 0.24f, 0.56f, 0.24f, 0.56f, 0, 0.62f, -0.24f, 0.56f, -0.24f, 0.56f, -0.17f, 0.1f);
        else for (var i = 0; i < 4; i++) f.Dot(Ink.Metal, 0.02f, -0.16f + i * 0.17f, 0.028f);
        f.Limb(Ink.Deep, -0.29f, 0.14f, 0.035f, 0.29f, 0.14f, 0.035f);
        Arm(f, isDead, 1, nearX, nearY);
        Arm(f, isDead, -1, farX, farY);
        f.Shape(Ink.Trim, -0.18f, -0.43f, 0, -0.37f, 0.18f, -0.43f, 0.1f, -0.3f, 0, -0.18f, 0, -0.18f, -0.1f, -0.3f);
        if (isDead) People.Skull(f, 0, HeadY, HeadSize);
        else
        {
            f.Ball(Ink.Skin, 0, HeadY, HeadSize, HeadSize * 1.15f);
            People.Features(f, 0, HeadY + 0.02f, HeadSize * 0.9f);
        }
        f.In(0, HeadY, HeadSize, 0, () => Hat(f, dice));
    }

    private static void Arm(Figure f, bool isDead, int side, float x, float y)
    {
        var (elbowX, elbowY) = ((side * 0.3f + x) / 2 + side * 0.08f, (y - 0.3f) / 2 + 0.16f);
        f.Limb(Ink.Body, side * 0.27f, -0.28f, 0.1f, elbowX, elbowY, 0.085f, x, y, 0.06f);
        f.Ball(isDead ? Ink.Bone : Ink.Skin, x, y, 0.062f);
    }

    /// <summary>Draws a hat for a head that reaches from -1 to 1.</summary>
    private static void Hat(Figure f, Dice dice)
    {
        switch (dice.Way(6))
        {
            case 0: // a flat cap
                f.Shape(Ink.Trim, -1.1f, -0.3f, -1.15f, -0.9f, -0.2f, -1.4f, 0.9f, -1.1f, 1.15f, -0.4f, 1.15f, -0.4f, 0, -0.6f);
                f.Limb(Ink.Deep, 0, -0.5f, 0.1f, 1.5f, -0.34f, 0.09f);
                break;
            case 1: // a straw hat
                f.Shape(Ink.Bone, -2.1f, -0.42f, -2.1f, -0.42f, -0.95f, -0.75f, -0.8f, -1.5f, 0, -1.65f, 0.8f, -1.5f, 0.95f, -0.75f, 2.1f, -0.42f, 2.1f, -0.42f, 0, -0.3f);
                f.Limb(Ink.Trim, -0.9f, -0.8f, 0.11f, 0.9f, -0.8f, 0.11f);
                break;
            case 2: // a headscarf, tied under the chin
                f.Both(() => f.Limb(Ink.Trim, 0, -1.1f, 0.24f, 0.82f, -0.75f, 0.3f, 1.05f, 0, 0.22f, 0.5f, 0.9f, 0.14f, 0, 1.2f, 0.12f));
                f.Both(() => f.Limb(Ink.Trim, 0, 1.2f, 0.12f, 0.5f, 1.7f, 0));
                break;
            case 3: // a tall hat
                f.Cut(Ink.Deep, -0.8f, -0.6f, -0.95f, -2.2f, 0.95f, -2.2f, 0.8f, -0.6f);
                f.Limb(Ink.Deep, -1.5f, -0.6f, 0.13f, 1.5f, -0.6f, 0.13f);
                f.Limb(Ink.Trim, -0.8f, -0.86f, 0.12f, 0.8f, -0.86f, 0.12f);
                break;
            case 4: // a bun
                f.Ball(Ink.Deep, 0, -1.5f, 0.46f);
                f.Shape(Ink.Deep, -1.05f, 0.1f, -1.2f, -0.7f, 0, -1.35f, 1.2f, -0.7f, 1.05f, 0.1f, 0.75f, -0.5f, 0, -0.75f, -0.75f, -0.5f);
                break;
            default: // a pointed cap with a feather
                f.Shape(Ink.Body, -1.3f, -0.35f, -1.3f, -0.35f, -0.7f, -1.2f, 0.2f, -1.5f, 1.7f, -0.5f, 1.7f, -0.5f, 0, -0.6f);
                f.Limb(Ink.Pale, -0.7f, -0.6f, 0.05f, -1.1f, -1.6f, 0.16f, -1.9f, -2.1f, 0);
                break;
        }
    }
}

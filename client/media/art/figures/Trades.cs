namespace Corvane3.Media.Art;

/// <summary>The tools that people are known by.</summary>
internal static class Trades
{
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

    public static void Mallet(Figure f, Dice dice)
    {
        f.Limb(Ink.Bone, 0, 1, 0.07f, 0, -0.6f, 0.06f);
        f.Cut(Ink.Metal, -0.5f, -0.86f, 0.5f, -0.86f, 0.5f, -0.38f, -0.5f, -0.38f);
        f.Both(() => f.Limb(Ink.Deep, 0.4f, -0.84f, 0.05f, 0.4f, -0.4f, 0.05f));
    }

    public static void Banner(Figure f, Dice dice) => f.In(0, 0.05f, 1, 0, () => Gear.Spear(f, banner: true));

    public static void Pike(Figure f, Dice dice) => f.In(0, 0.05f, 1, 0, () => Gear.Spear(f, banner: false));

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
}

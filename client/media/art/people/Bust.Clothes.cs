/*
 * Draws the clothes of a bust, with a table that maps a garment's name to the method that paints
 * it. A garment is a stack of shapes laid from the back to the front, so the order of calls
 * decides what overlaps. Both supplies the mirrored half of paired pieces, and most long pieces
 * run down to y = 1.1. The methods are static and work only on the Figure they are given; Coat and
 * Apron share Collar.
 */
namespace Corvane3.Media.Art;

internal sealed partial class Bust
{
    /// <summary>
    /// Keys are case-sensitive, and a name entered twice would silently keep the later method. A
    /// new garment needs an entry here as well as its method.
    /// </summary>
    public static readonly Dictionary<string, Action<Figure>> Clothes = new()
    {
        ["coat"] = Coat, ["shawl"] = Shawl, ["scarf"] = Scarf, ["apron"] = Apron, ["armor"] = Armor, ["robe"] = Robe, ["uniform"] = Uniform,
    };

    private static void Coat(Figure f)
    {
        f.Cut(Ink.Bone, -0.18f, 0.32f, 0, 0.42f, 0.18f, 0.32f, 0.16f, 0.8f, -0.16f, 0.8f);
        f.Cut(Ink.Trim, -0.2f, 0.5f, 0, 0.72f, 0.2f, 0.5f, 0.2f, 1.1f, -0.2f, 1.1f);
        Collar(f);
        // The lapels follow the shirt, waistcoat and collar because they cover the outer edges of
        // these.
        f.Both(() => f.Cut(Ink.Deep, 0.17f, 0.28f, 0.38f, 0.4f, 0.31f, 0.53f, 0.39f, 0.58f, 0.14f, 1.1f, 0.14f, 0.62f));
        for (var i = 0; i < 3; i++) f.Ball(Ink.Metal, 0, 0.79f + i * 0.11f, 0.022f);
    }

    private static void Shawl(Figure f)
    {
        // The lower corner reaches x = -0.04, past the middle, so the mirrored halves overlap
        // there and leave no gap.
        f.Both(() => f.Shape(Ink.Trim, 0.15f, 0.27f, 0.15f, 0.27f, 0.44f, 0.36f, 0.68f, 0.55f, 0.7f, 0.7f, 0.36f,
            0.86f, -0.04f, 1.02f, -0.04f, 1.02f, 0, 0.56f, 0, 0.56f, 0.13f, 0.42f));
        for (var i = 0; i < 3; i++)
            f.Both(() => f.Stroke(Ink.Deep, 0.28f + i * 0.15f, 0.38f + i * 0.08f, 0, 0.2f + i * 0.11f, 0.53f + i * 0.1f, 0.009f, 0.05f, 0.64f + i * 0.11f, 0));
        f.Ball(Ink.Metal, 0, 0.6f, 0.06f);
        f.Light(0, 0.6f, 0.022f);
    }

    private static void Scarf(Figure f)
    {
        f.Line(Ink.Deep, 0.014f, -0.04f, 0.5f, -0.04f, 1.1f);
        for (var i = 0; i < 3; i++) f.Ball(Ink.Metal, -0.1f, 0.68f + i * 0.15f, 0.026f);
        f.Limb(Ink.Trim, 0.16f, 0.42f, 0.08f, 0.23f, 0.72f, 0.095f, 0.21f, 1.1f, 0.1f);
        for (var i = 0; i < 2; i++) f.Line(Ink.Bone, 0.028f, 0.15f, 0.78f + i * 0.09f, 0.31f, 0.77f + i * 0.09f);
        // The two wraps come after the hanging end, whose top at y = 0.42 they cover.
        f.Limb(Ink.Trim, -0.23f, 0.36f, 0.07f, 0, 0.46f, 0.085f, 0.23f, 0.36f, 0.07f);
        f.Limb(Ink.Trim, -0.18f, 0.27f, 0.055f, 0, 0.35f, 0.065f, 0.18f, 0.27f, 0.055f);
    }

    private static void Apron(Figure f)
    {
        Collar(f);
        f.Both(() => f.Limb(Ink.Trim, 0.31f, 0.36f, 0.035f, 0.26f, 0.7f, 0.035f));
        // The bib starts at y = 0.66 and so covers the strap ends at 0.7; the buttons then go on
        // top.
        f.Cut(Ink.Trim, -0.31f, 0.66f, 0.31f, 0.66f, 0.38f, 1.1f, -0.38f, 1.1f);
        f.Both(() => f.Ball(Ink.Metal, 0.255f, 0.71f, 0.03f));
        f.Cut(Ink.Deep, -0.14f, 0.84f, 0.14f, 0.84f, 0.12f, 1.04f, -0.12f, 1.04f);
    }

    private static void Armor(Figure f)
    {
        f.Cut(Ink.Trim, -0.22f, 0.42f, 0.22f, 0.42f, 0.26f, 1.1f, -0.26f, 1.1f);
        f.In(0, 0.72f, 0.8f, 0, () => Gear.Lantern(f));
        // Counts down so that the lowest, smallest shoulder plate is laid first and the upper ones
        // overlap it.
        for (var i = 2; i >= 0; i--)
            f.Both(() => f.In(0.54f + i * 0.06f, 0.47f + i * 0.11f, 1, 30 + i * 10, () => f.Ball(Ink.Metal, 0, 0, 0.22f - i * 0.03f, 0.11f)));
        f.Limb(Ink.Metal, -0.19f, 0.32f, 0.05f, 0, 0.43f, 0.07f, 0.19f, 0.32f, 0.05f);
    }

    private static void Robe(Figure f)
    {
        f.Cut(Ink.Deep, -0.17f, 0.33f, 0, 0.43f, 0.17f, 0.33f, 0.17f, 1.1f, -0.17f, 1.1f);
        f.Both(() => f.Limb(Ink.Trim, 0.22f, 0.34f, 0.06f, 0.22f, 0.65f, 0.075f, 0.19f, 1.1f, 0.08f));
        // The diamonds move inwards by 0.008 per step to follow the trim, which narrows towards
        // the hem.
        for (var i = 0; i < 3; i++)
            f.Both(() => f.In(0.215f - i * 0.008f, 0.6f + i * 0.16f, 0.045f, 0, () => f.Cut(Ink.Metal, 0, -1, 0.7f, 0, 0, 1, -0.7f, 0)));
        f.Line(Ink.Metal, 0.012f, -0.15f, 0.4f, -0.09f, 0.58f, 0, 0.66f, 0.09f, 0.58f, 0.15f, 0.4f);
        f.Light(0, 0.69f, 0.032f);
    }

    private static void Uniform(Figure f)
    {
        for (var i = 0; i < 4; i++)
        {
            // Rows are 0.13 apart and shrink from 0.19 to 0.145 on either side; the buttons sit
            // 0.01 beyond their ends.
            f.Line(Ink.Metal, 0.016f, -0.19f + i * 0.015f, 0.57f + i * 0.13f, 0, 0.59f + i * 0.13f, 0.19f - i * 0.015f, 0.57f + i * 0.13f);
            f.Both(() => f.Ball(Ink.Metal, 0.2f - i * 0.015f, 0.57f + i * 0.13f, 0.028f));
        }
        f.Both(() => f.Limb(Ink.Trim, 0.32f, 0.37f, 0.03f, 0.58f, 0.47f, 0.05f));
        f.Both(() => f.Cut(Ink.Trim, 0.155f, 0.24f, 0.21f, 0.37f, 0.01f, 0.5f, 0.01f, 0.35f));
    }

    /// <summary>
    /// The inner corner lies at x = 0, where the mirrored halves meet.
    /// </summary>
    private static void Collar(Figure f) => f.Both(() => f.Cut(Ink.Bone, 0.14f, 0.26f, 0.23f, 0.35f, 0.13f, 0.53f, 0, 0.42f));
}

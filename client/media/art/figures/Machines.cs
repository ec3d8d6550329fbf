/*
 * Draws mechanical figures by placing limbs, balls, polygons and lights on a Figure, in a space
 * centred on the body where y grows downward and feet stand near y = 1. Machine rolls for one of
 * the five drawings, and the others can also be called directly. They share no state beyond the
 * Figure and Dice handed to them. Statements run from back to front, so moving a call changes what
 * covers what. Gear supplies cogs, swords and lanterns, placed and scaled through In.
 */
namespace Corvane3.Media.Art;

/// <summary>Brass that reckons: walkers, servants, clocks, engines and birds on wires.</summary>
internal static class Machines
{
    public static void Machine(Figure f, Dice dice)
    {
        // The default arm takes whatever is not 0 to 3, so a sixth drawing needs both a new case
        // and a larger argument to Way.
        switch (dice.Way(5))
        {
            case 0: Walker(f, dice); break;
            case 1: Servant(f, dice); break;
            case 2: Clock(f, dice); break;
            case 3: Abacus(f, dice); break;
            default: Engine(f, dice); break;
        }
    }

    public static void Walker(Figure f, Dice dice)
    {
        // Two legs a side: the first bends at (0.7, -0.24) and lands at x = 0.74, the second bends
        // at (0.86, -0.04) and lands at x = 0.44. The callback reads i itself, which a for loop
        // shares between passes, so it must run before i moves on.
        for (var i = 0; i < 2; i++)
            f.Both(() => f.Limb(Ink.Deep, 0.3f, 0.1f, 0.05f, 0.7f + i * 0.16f, -0.24f + i * 0.2f, 0.05f, 0.74f - i * 0.3f, 0.98f, 0.016f));
        f.Both(() => f.Ball(Ink.Metal, 0.7f, -0.22f, 0.07f));
        f.Limb(Ink.Deep, -0.22f, -0.5f, 0.06f, -0.24f, -0.94f, 0.07f);
        f.Limb(Ink.Deep, 0.12f, -0.5f, 0.05f, 0.14f, -0.8f, 0.06f);
        f.Ball(Ink.Body, 0, -0.06f, 0.5f, 0.47f);
        f.Limb(Ink.Metal, -0.5f, 0, 0.04f, 0, 0.08f, 0.05f, 0.5f, 0, 0.04f);
        f.Ball(Ink.Metal, 0, -0.16f, 0.25f);
        f.Ball(Ink.Deep, 0, -0.16f, 0.18f);
        f.Light(0, -0.16f, 0.09f);
        // Seven rivets follow the sag of the metal band: the middle one sits at y = 0.19, the
        // outermost at 0.19 - 3 * 0.022 = 0.124.
        for (var i = 0; i < 7; i++) f.Ball(Ink.Metal, -0.42f + i * 0.14f, 0.19f - MathF.Abs(i - 3) * 0.022f, 0.018f);
        if (dice.Luck(0.5f)) f.In(0.34f, -0.42f, 0.34f, 10, () => Gear.Cog(f, 9, Ink.Trim));
    }

    public static void Servant(Figure f, Dice dice)
    {
        // The angle is an argument, so it is rolled before the tooth count inside the callback.
        // The cog comes first to stand behind the body.
        f.In(0, -0.16f, 1.3f, dice.Between(0, 40), () => Gear.Cog(f, dice.Pick(12, 16, 20), Ink.Deep));
        f.Both(() => f.Limb(Ink.Deep, 0.16f, 0.3f, 0.08f, 0.2f, 0.9f, 0.06f));
        f.Both(() => f.Cut(Ink.Metal, 0.08f, 0.6f, 0.32f, 0.6f, 0.36f, 1.02f, 0.06f, 1.02f));
        f.Cut(Ink.Body, -0.36f, -0.42f, 0.36f, -0.42f, 0.42f, -0.1f, 0.26f, 0.36f, -0.26f, 0.36f, -0.42f, -0.1f);
        f.Cut(Ink.Pale, -0.2f, -0.3f, 0.2f, -0.3f, 0.16f, 0.16f, -0.16f, 0.16f);
        f.In(0, -0.08f, 0.26f, 10, () => Gear.Cog(f, 8));
        f.Both(() => f.Ball(Ink.Metal, 0.48f, -0.32f, 0.14f));
        f.Both(() => f.Limb(Ink.Deep, 0.5f, -0.26f, 0.055f, 0.62f, 0.06f, 0.05f, 0.52f, 0.34f, 0.045f));
        f.Both(() => f.Limb(Ink.Metal, 0.6f, 0.06f, 0.085f, 0.53f, 0.3f, 0.075f));
        f.Shape(Ink.Metal, -0.2f, -0.46f, -0.2f, -0.46f, -0.22f, -0.7f, 0, -0.9f, 0.22f, -0.7f, 0.2f, -0.46f, 0.2f, -0.46f);
        f.Limb(Ink.Deep, -0.17f, -0.64f, 0.055f, 0.17f, -0.64f, 0.055f);
        if (dice.Luck(0.5f)) f.Light(0, -0.64f, 0.05f);
        else f.Both(() => f.Light(0.08f, -0.64f, 0.032f));
        if (dice.Luck(0.5f)) f.In(0.56f, 0.34f, 0.95f, 170, () => Gear.Sword(f));
    }

    public static void Clock(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Deep, 0.24f, 0.62f, 0.07f, 0.36f, 0.84f, 0.05f, 0.3f, 1, 0.05f, 0.42f, 1.01f, 0.02f));
        f.Cut(Ink.Deep, -0.3f, -0.72f, 0, -1.12f, 0.3f, -0.72f);
        f.Cut(Ink.Body, -0.42f, -0.72f, 0.42f, -0.72f, 0.36f, 0.68f, -0.36f, 0.68f);
        f.Limb(Ink.Metal, -0.46f, -0.7f, 0.035f, 0.46f, -0.7f, 0.035f);
        f.Limb(Ink.Metal, -0.4f, 0.66f, 0.035f, 0.4f, 0.66f, 0.035f);
        f.Ball(Ink.Metal, 0, -0.28f, 0.34f);
        f.Ball(Ink.Bone, 0, -0.28f, 0.28f);
        // Twelve marks, 30 degrees apart. Scaled by 0.26 they lie about 0.20 to 0.24 from the
        // centre, inside the face's radius of 0.28.
        for (var i = 0; i < 12; i++) f.In(0, -0.28f, 0.26f, i * 30, () => f.Line(Ink.Deep, 0.06f, 0, -0.94f, 0, -0.76f));
        f.In(0, -0.28f, 1, dice.Below(12) * 30, () => f.Limb(Ink.Deep, 0, 0.03f, 0.022f, 0, -0.2f, 0));
        f.In(0, -0.28f, 1, dice.Below(12) * 30, () => f.Limb(Ink.Deep, 0, 0.02f, 0.028f, 0, -0.14f, 0.004f));
        f.Cut(Ink.Deep, -0.2f, 0.16f, 0.2f, 0.16f, 0.18f, 0.6f, -0.18f, 0.6f);
        // The pivot is the frame's origin, so rod and bob swing as one. The bob hangs 0.86 * 0.42
        // = 0.36 below it, and 14 degrees either way keeps it within the dark door.
        f.In(0, 0.12f, 0.42f, dice.Between(-14, 14), () => { f.Line(Ink.Metal, 0.05f, 0, 0, 0, 0.8f); f.Light(0, 0.86f, 0.15f); });
        f.Both(() => f.Limb(Ink.Deep, 0.42f, -0.4f, 0.05f, 0.74f, -0.16f, 0.04f, 0.66f, 0.18f, 0.04f));
        f.Both(() => f.Ball(Ink.Metal, 0.66f, 0.2f, 0.06f));
        if (dice.Luck(0.5f)) f.In(0.68f, 0.24f, 0.85f, 0, () => Gear.Lantern(f));
    }

    public static void Abacus(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Deep, 0.4f, 0.5f, 0.06f, 0.5f, 0.98f, 0.05f));
        f.Cut(Ink.Deep, -0.64f, -0.6f, 0.64f, -0.6f, 0.64f, 0.6f, -0.64f, 0.6f);
        for (var row = 0; row < 6; row++)
        {
            var y = -0.44f + row * 0.18f;
            f.Line(Ink.Metal, 0.016f, -0.6f, y, 0.6f, y);
            // One of the seven slots stays empty. Since beads counts drawn beads only, the gap
            // does not disturb the colours: in row 1 with left = 2, the sums run from 1 to 6 and
            // slots 3 and 6 get Trim.
            var (left, beads) = (dice.Below(6), 0);
            for (var slot = 0; slot < 7; slot++)
            {
                if (slot == left) continue;
                f.Ball((row + beads++) % 3 == 0 ? Ink.Trim : Ink.Pale, -0.48f + slot * 0.16f, y, 0.07f, 0.078f);
            }
        }
        // The frame follows the wires because it has to cover their ends at x = 0.6.
        f.Both(() => f.Limb(Ink.Body, 0.64f, -0.66f, 0.07f, 0.64f, 0.66f, 0.07f));
        f.Limb(Ink.Body, -0.68f, -0.62f, 0.06f, 0.68f, -0.62f, 0.06f);
        f.Limb(Ink.Body, -0.68f, 0.62f, 0.06f, 0.68f, 0.62f, 0.06f);
        f.Both(() => f.Limb(Ink.Deep, 0.68f, -0.3f, 0.05f, 0.94f, -0.02f, 0.045f, 0.9f, 0.32f, 0.04f));
        f.Ball(Ink.Metal, 0, -0.82f, 0.2f, 0.17f);
        f.Both(() => f.Light(0.08f, -0.82f, 0.035f));
    }

    public static void Engine(Figure f, Dice dice)
    {
        f.Limb(Ink.Deep, -0.44f, -0.2f, 0.08f, -0.46f, -0.84f, 0.11f);
        // The puffs swell from 0.09 to 0.195 in width as they drift right and rise.
        for (var i = 0; i < 4; i++) f.Ball(Ink.Pale, -0.5f + i * 0.12f, -0.98f - i * 0.05f, 0.09f + i * 0.035f, 0.08f + i * 0.02f);
        f.Shape(Ink.Body, -0.86f, 0.24f, -0.8f, -0.16f, -0.6f, -0.26f, 0.5f, -0.26f, 0.72f, -0.1f, 0.76f, 0.24f, 0.6f, 0.5f, -0.7f, 0.5f);
        for (var i = 0; i < 4; i++) f.Limb(Ink.Metal, -0.56f + i * 0.3f, -0.27f, 0.025f, -0.56f + i * 0.3f, 0.5f, 0.025f);
        f.Cut(Ink.Trim, -0.94f, -0.62f, -0.6f, -0.62f, -0.6f, 0.5f, -0.94f, 0.5f);
        f.Ball(Ink.Metal, 0.72f, 0.1f, 0.22f, 0.26f);
        f.Light(0.74f, 0.1f, 0.11f);
        f.Light(-0.77f, -0.36f, 0.07f);
        var wheels = dice.Pick(2, 3, 4);
        // Wheels spread evenly from x = -0.6 to 0.6 and shrink as they grow in number: three stand
        // at -0.6, 0 and 0.6 with scale 1.7 / 3.6 = 0.47. The count must stay at 2 or more, since
        // one wheel would divide by zero.
        for (var i = 0; i < wheels; i++) f.In(-0.6f + i * 1.2f / (wheels - 1), 0.7f, 1.7f / (wheels + 0.6f), i * 17, () => Gear.Cog(f, 14));
    }
}

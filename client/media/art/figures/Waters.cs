/*
 * Draws frogs, fish, a jellyfish, a bell ringer and a net as layers of shapes on a Figure, with
 * chance taken from a Dice. Coordinates run from about -1.1 to 1.1, y grows downwards, and later
 * calls paint over earlier ones, so the order of calls is part of each picture. Aqua picks one of
 * three figures, and the public methods can also be called on their own. The frogs share
 * SittingFrog, which must run first, because clothes, bucket and held things are then laid over
 * its fixed coordinates. The class keeps no state between calls.
 */
namespace Corvane3.Media.Art;

/// <summary>What lives below the water or is made of it.</summary>
internal static class Waters
{
    public static void Aqua(Figure f, Dice dice)
    {
        // Ways 0 and 1 have their own figures and any other result gives a frog. The Frog called
        // here is the one with two arguments, which throws again for its clothing.
        switch (dice.Way(3))
        {
            case 0: Jelly(f, dice); break;
            case 1: Ringer(f, dice); break;
            default: Frog(f, dice); break;
        }
    }

    public static void Fish(Figure f, Dice dice)
    {
        // Half the height of the body, taken once so that back, belly, fins and gill line fit each
        // other. At 0.3 the body runs from y -0.3 to 0.3 and the back fin reaches -0.64.
        var deep = dice.Between(0.26f, 0.44f);
        // The tail and fins go down before the body, which then covers their roots.
        f.Shape(Ink.Trim, 0.66f, 0, 0.84f, -0.1f, 1.1f, -0.46f, 1.1f, -0.46f, 0.98f, 0, 1.1f, 0.44f, 1.1f, 0.44f, 0.84f, 0.12f);
        f.Shape(Ink.Trim, -0.3f, -deep * 0.8f, -0.1f, -deep - 0.34f, -0.1f, -deep - 0.34f, 0.12f, -deep - 0.14f, 0.32f, -deep - 0.22f, 0.32f, -deep - 0.22f, 0.44f, -deep * 0.4f);
        f.Shape(Ink.Trim, -0.1f, deep * 0.8f, 0.04f, deep + 0.28f, 0.04f, deep + 0.28f, 0.26f, deep * 0.7f);
        f.Shape(Ink.Body, -0.96f, 0.04f, -0.7f, -deep * 0.7f, -0.2f, -deep, 0.4f, -deep * 0.5f, 0.8f, 0, 0.4f, deep * 0.6f, -0.2f, deep, -0.7f, deep * 0.7f);
        f.Shape(Ink.Pale, -0.9f, 0.1f, -0.5f, 0.14f, 0, deep * 0.3f, 0.5f, 0.06f, 0.3f, deep * 0.64f, -0.2f, deep * 0.94f, -0.66f, deep * 0.66f);
        f.Line(Ink.Deep, 0.025f, -0.46f, -deep * 0.8f, -0.36f, 0, -0.46f, deep * 0.8f);
        // Fourteen small chevrons in rows of five, so the last row has four. The whole-number
        // division i / 5 gives the row: i = 13 lands in column 3 of row 2, at x 0.23 and 0.28
        // below the first row.
        for (var i = 0; i < 14; i++)
        {
            var (x, y) = (-0.22f + i % 5 * 0.15f, -deep * 0.5f + i / 5 * 0.14f);
            f.Line(Ink.Deep, 0.016f, x, y, x + 0.05f, y + 0.05f, x, y + 0.1f);
        }
        f.Shape(Ink.Trim, -0.3f, 0.06f, -0.04f, 0.1f, 0.1f, 0.26f, 0.1f, 0.26f, -0.16f, 0.22f);
        f.Line(Ink.Deep, 0.022f, -0.95f, 0.08f, -0.8f, 0.12f, -0.68f, 0.08f);
        f.Ball(Ink.Bone, -0.66f, -0.08f, 0.075f);
        f.Light(-0.67f, -0.08f, 0.035f);
        // Some fish get a stalk with a light in front of the mouth. Its root moves with deep, but
        // its tip stays at x -1.02, where the light is put.
        if (dice.Luck(0.5f))
        {
            f.Line(Ink.Deep, 0.022f, -0.56f, -deep * 0.8f, -0.7f, -deep - 0.34f, -0.98f, -deep - 0.26f, -1.02f, -0.34f);
            f.Light(-1.02f, -0.3f, 0.06f);
        }
        // The head points to negative x, so these specks rise in front of it, from y -0.2 up to
        // -0.9, each with its own drift and size.
        for (var i = 0; i < 6; i++) f.Light(-1 - dice.Between(0, 0.2f), -0.2f - i * 0.14f, dice.Between(0.012f, 0.03f));
    }

    public static void Jelly(Figure f, Dice dice)
    {
        // The tentacles go down before the bell, whose hem hides their roots at y -0.1. The sway
        // turns back on itself: 0.2 bends one 0.2 to the right, then 0.14 to the left, then 0.26
        // to the right, and the last width of 0 brings it to a point.
        for (var i = 0; i < 9; i++)
        {
            var (x, sway) = (-0.48f + i * 0.12f, dice.Between(-0.2f, 0.2f));
            f.Limb(i % 2 == 0 ? Ink.Trim : Ink.Deep, x, -0.1f, 0.035f, x + sway, 0.3f, 0.032f, x - sway * 0.7f, 0.62f, 0.02f, x + sway * 1.3f, dice.Between(0.8f, 1.05f), 0);
        }
        f.Both(() => f.Limb(Ink.Pale, 0.1f, -0.1f, 0.09f, 0.16f, 0.24f, 0.07f, 0.06f, 0.56f, 0));
        f.Shape(Ink.Body, 0, -0.86f, -0.42f, -0.72f, -0.64f, -0.3f, -0.66f, -0.06f, -0.66f, -0.06f, -0.44f, 0.02f, -0.22f, -0.06f, 0, 0.04f, 0.22f, -0.06f, 0.44f, 0.02f, 0.66f, -0.06f, 0.66f, -0.06f, 0.64f, -0.3f, 0.42f, -0.72f);
        f.Shape(Ink.Pale, 0, -0.76f, -0.24f, -0.64f, -0.34f, -0.3f, 0, -0.2f, 0.34f, -0.3f, 0.24f, -0.64f);
        f.Both(() => f.Ball(Ink.Trim, 0.46f, -0.32f, 0.07f));
        f.Light(0, -0.42f, 0.085f);
        f.Both(() => f.Light(0.17f, -0.36f, 0.035f));
    }

    /// <summary>Draws a frog with any other figure in its arms, as in "Frog/Key".</summary>
    public static void Frog(Figure f, Dice dice, Action<Figure, Dice> thing)
    {
        SittingFrog(f);
        // The thing is drawn at 0.64 of its size around (0, 0.46), so a figure that reaches from y
        // -1 to 1 fills -0.18 to 1.1. The hands come after it, or they would seem to lie behind
        // what they hold.
        f.In(0, 0.46f, 0.64f, 0, () => thing(f, dice));
        f.Both(() => f.Ball(Ink.Body, 0.44f, 0.56f, 0.11f, 0.08f));
    }

    /// <summary>Draws a frog under a bucket, with only its eyes looking out.</summary>
    public static void BucketFrog(Figure f, Dice dice)
    {
        SittingFrog(f);
        // The bucket turns about a point close to the middle of its rim, so a tilt of 9 degrees
        // moves the ends of the rim up or down by only about 0.09.
        f.In(0, -0.38f, 1, dice.Between(-9, 9), () =>
        {
            f.Cut(Ink.Metal, -0.6f, -0.02f, -0.44f, -0.62f, 0.44f, -0.62f, 0.6f, -0.02f);
            f.Limb(Ink.Metal, -0.6f, -0.02f, 0.045f, 0.6f, -0.02f, 0.045f);
            f.Limb(Ink.Deep, -0.5f, -0.42f, 0.03f, 0.5f, -0.42f, 0.03f);
            f.Line(Ink.Deep, 0.04f, -0.6f, -0.04f, -0.86f, 0.3f, -0.78f, 0.56f);
        });
    }

    /// <summary>Draws a frog with a hat or another piece of clothing.</summary>
    public static void Frog(Figure f, Dice dice)
    {
        SittingFrog(f);
        // Each way paints over the finished frog. Raising the 5 without adding a case would only
        // make the bag more frequent, since default takes what is left.
        switch (dice.Way(5))
        {
            case 0: Crown(f); break;
            case 1: // a scarf
                f.Shape(Ink.Trim, -0.3f, -0.1f, 0, 0, 0.3f, -0.1f, 0.44f, 0.06f, 0.2f, 0.2f, 0.26f, 0.5f, 0.26f, 0.5f, 0.1f, 0.5f, 0.1f, 0.5f, 0.06f, 0.2f, -0.44f, 0.08f);
                break;
            case 2: TopHat(f); break;
            case 3: // a horn
                f.In(0.02f, 0.3f, 0.62f, -14, () => Things.Horn(f, dice));
                break;
            default: // a bag, for it is leaving
                f.Line(Ink.Metal, 0.04f, -0.1f, 0.36f, 0, 0.24f, 0.1f, 0.36f);
                f.Cut(Ink.Trim, -0.32f, 0.38f, 0.32f, 0.38f, 0.34f, 0.82f, -0.34f, 0.82f);
                f.Both(() => f.Limb(Ink.Metal, 0.2f, 0.4f, 0.03f, 0.2f, 0.82f, 0.03f));
                break;
        }
    }

    /// <summary>
    /// Paints the bare frog from back to front: feet, thighs, body, arms, then head and eyes.
    /// Nothing in it is random, and its callers place crown, hat, bucket, chain and hands by fixed
    /// numbers, so moving the top of the head from y -0.5 means moving those too.
    /// </summary>
    private static void SittingFrog(Figure f)
    {
        f.Both(() => f.Shape(Ink.Deep, 0.3f, 0.92f, 0.6f, 0.86f, 0.94f, 0.9f, 0.98f, 1.02f, 0.98f, 1.02f, 0.3f, 1.02f, 0.3f, 1.02f));
        f.Both(() => f.Ball(Ink.Deep, 0.56f, 0.62f, 0.34f, 0.32f));
        f.Shape(Ink.Body, 0, -0.3f, -0.36f, -0.14f, -0.52f, 0.36f, -0.4f, 0.86f, 0, 0.98f, 0.4f, 0.86f, 0.52f, 0.36f, 0.36f, -0.14f);
        f.Shape(Ink.Pale, 0, -0.04f, -0.26f, 0.14f, -0.32f, 0.52f, 0, 0.9f, 0.32f, 0.52f, 0.26f, 0.14f);
        f.Both(() => f.Limb(Ink.Body, 0.34f, 0.16f, 0.1f, 0.44f, 0.6f, 0.075f, 0.3f, 0.94f, 0.05f));
        // The bumps under the eyes come before the head, which covers their lower half, while the
        // eyes themselves come after it. Both mirrors across x 0, so one set of numbers serves
        // left and right.
        f.Both(() => f.Ball(Ink.Body, 0.3f, -0.5f, 0.18f));
        f.Shape(Ink.Body, 0, -0.5f, -0.4f, -0.42f, -0.56f, -0.16f, -0.3f, 0.06f, 0, 0.1f, 0.3f, 0.06f, 0.56f, -0.16f, 0.4f, -0.42f);
        f.Line(Ink.Deep, 0.03f, -0.46f, -0.16f, -0.2f, -0.04f, 0, -0.02f, 0.2f, -0.04f, 0.46f, -0.16f);
        f.Both(() => f.Ball(Ink.Bone, 0.3f, -0.52f, 0.12f));
        f.Both(() => f.Ball(Ink.Deep, 0.3f, -0.52f, 0.075f, 0.05f));
        f.Both(() => f.Light(0.32f, -0.54f, 0.022f));
    }

    /// <summary>Draws water in the shape of a person with a bell.</summary>
    public static void Ringer(Figure f, Dice dice)
    {
        f.Shape(Ink.Body, 0, -0.5f, -0.22f, -0.42f, -0.2f, 0, -0.34f, 0.4f, -0.8f, 0.78f, -0.94f, 1, -0.94f, 1, 0.94f, 1, 0.94f, 1, 0.8f, 0.78f, 0.34f, 0.4f, 0.2f, 0, 0.22f, -0.42f);
        // Four ripples on each side spread towards the hem. The last one, i = 3, runs from (0.14,
        // 0.3) to (0.78, 0.96) and stays inside the hem, which ends at x 0.94.
        for (var i = 0; i < 4; i++) f.Both(() => f.Line(Ink.Pale, 0.022f, 0.05f + i * 0.03f, 0 + i * 0.1f, 0.14f + i * 0.1f, 0.5f, 0.3f + i * 0.16f, 0.96f));
        f.Shape(Ink.Trim, -0.14f, -0.56f, -0.2f, -0.8f, 0, -0.92f, 0.2f, -0.8f, 0.14f, -0.56f, 0.32f, -0.2f, 0.36f, 0.1f, 0.36f, 0.1f, 0.12f, -0.3f, 0, -0.66f, -0.12f, -0.3f, -0.36f, 0.1f, -0.36f, 0.1f, -0.32f, -0.2f);
        f.Ball(Ink.Skin, 0, -0.62f, 0.105f, 0.13f);
        People.Features(f, 0, -0.6f, 0.1f);
        // One throw decides arms and bells together. Raised hands end at (0.5, -0.72) and its
        // mirror point, and each gets a small bell. Lowered hands end near the middle and share
        // one bell of about twice that size, painted over them.
        var high = dice.Luck(0.5f);
        f.Both(() => f.Limb(Ink.Body, 0.18f, -0.36f, 0.07f, 0.42f, high ? -0.4f : -0.1f, 0.055f, high ? 0.5f : 0.1f, high ? -0.72f : 0.06f, 0.035f));
        if (high) f.Both(() => f.In(0.5f, -0.7f, 0.3f, 0, () => Things.Bell(f)));
        else f.In(0, 0.06f, 0.62f, 0, () => Things.Bell(f));
    }

    /// <summary>Draws a pike that has seen ponds come and go.</summary>
    public static void OldPike(Figure f, Dice dice)
    {
        // These fins lie above and below the body, so the sign of y is flipped by hand; Both would
        // mirror them from tail to head.
        foreach (var side in new[] { -1, 1 }) f.Shape(Ink.Trim, 0.4f, side * 0.14f, 0.5f, side * 0.42f, 0.5f, side * 0.42f, 0.74f, side * 0.36f, 0.72f, side * 0.1f);
        f.Shape(Ink.Trim, 0.8f, 0, 1.12f, -0.34f, 1.12f, -0.34f, 1, 0, 1.12f, 0.34f, 1.12f, 0.34f);
        // The lower jaw comes before the body and the teeth come after it, so that the teeth show
        // in front of both.
        f.Shape(Ink.Deep, -0.5f, 0.1f, -0.72f, 0.16f, -1.06f, 0.2f, -1.06f, 0.2f, -0.8f, 0.28f, -0.46f, 0.26f);
        f.Shape(Ink.Body, -1.12f, -0.02f, -1.12f, -0.02f, -0.8f, -0.1f, -0.56f, -0.26f, 0, -0.28f, 0.6f, -0.16f, 0.9f, -0.04f, 0.9f, 0.06f, 0.6f, 0.18f, 0, 0.3f, -0.5f, 0.24f, -0.6f, 0.12f, -1.1f, 0.08f);
        f.Shape(Ink.Pale, -0.5f, 0.16f, 0, 0.12f, 0.6f, 0.08f, 0.86f, 0.04f, 0.6f, 0.17f, 0, 0.29f, -0.46f, 0.23f);
        for (var i = 0; i < 5; i++) f.Cut(Ink.Bone, -1.06f + i * 0.09f, 0.07f, -0.99f + i * 0.09f, 0.08f, -1.03f + i * 0.09f, 0.17f);
        // Two rows of six spots, with i / 6 as the row. Odd spots sit 0.04 lower: i = 7 is the
        // second spot of the second row, at (-0.04, 0.02).
        for (var i = 0; i < 12; i++) f.Ball(Ink.Bone, -0.2f + i % 6 * 0.16f, -0.14f + i / 6 * 0.12f + i % 2 * 0.04f, 0.035f, 0.022f);
        f.Line(Ink.Deep, 0.03f, -0.36f, -0.2f, -0.28f, 0, -0.36f, 0.2f);
        f.Ball(Ink.Bone, -0.58f, -0.08f, 0.07f);
        f.Light(-0.6f, -0.08f, 0.035f);
        for (var i = 0; i < 4; i++) f.Light(-1.1f + i * 0.07f, -0.3f - i * 0.16f, 0.02f + i * 0.006f);
    }

    /// <summary>Draws a dolphin in the middle of a leap.</summary>
    public static void Dolphin(Figure f, Dice dice)
    {
        f.Shape(Ink.Trim, -0.7f, 0.5f, -0.96f, 0.44f, -1.12f, 0.66f, -1.12f, 0.66f, -0.84f, 0.68f, -0.72f, 0.96f, -0.72f, 0.96f, -0.58f, 0.72f);
        f.Shape(Ink.Trim, -0.12f, -0.5f, -0.34f, -0.98f, -0.34f, -0.98f, 0.12f, -0.84f, 0.28f, -0.52f);
        // A limb is a run of points, each an x, a y and a thickness, so one call gives the whole
        // bent body: 0.05 at the tail, 0.28 at its thickest and 0.16 at the head.
        f.Limb(Ink.Body, -0.74f, 0.6f, 0.05f, -0.5f, 0.1f, 0.16f, -0.06f, -0.28f, 0.28f, 0.42f, -0.24f, 0.26f, 0.74f, 0.06f, 0.16f);
        f.Limb(Ink.Body, 0.76f, 0.08f, 0.09f, 0.98f, 0.32f, 0.05f);
        f.Limb(Ink.Pale, -0.5f, 0.26f, 0.03f, -0.06f, -0.08f, 0.1f, 0.36f, -0.02f, 0.1f, 0.66f, 0.2f, 0.04f);
        f.Shape(Ink.Trim, 0.1f, -0.06f, 0.34f, 0.04f, 0.2f, 0.5f, 0.2f, 0.5f, 0.02f, 0.24f);
        f.Light(0.62f, -0.06f, 0.035f);
        // The spray has three heights in turn from i % 3, with tips at y 0.82, 0.89 and 0.96.
        for (var i = 0; i < 7; i++) f.Limb(i % 2 == 0 ? Ink.Bone : Ink.Water, -1 + i * 0.3f, 1.04f, 0.1f, -0.94f + i * 0.3f, 0.82f + i % 3 * 0.07f, 0.03f);
        for (var i = 0; i < 6; i++) f.Light(dice.Between(-1, 1), dice.Between(0.5f, 0.85f), 0.025f);
    }

    public static void LandingNet(Figure f, Dice dice) => f.In(0.1f, -0.06f, 1, dice.Between(24, 38), () =>
    {
        f.Limb(Ink.Bone, 0, -0.1f, 0.05f, 0, 1.14f, 0.055f);
        for (var i = -2; i <= 2; i++)
        {
            // Shortens the strands away from the middle so that the mesh fits the round hoop: 1
            // for i = 0, about 0.93 for 1 and 0.69 for 2. The loop can't go to 3 with this factor,
            // because 1 - 9 * 0.13 is negative and its root is not a number.
            var reach = MathF.Sqrt(1 - i * i * 0.13f);
            f.Line(Ink.Pale, 0.03f, i * 0.18f, -0.48f - reach * 0.36f, i * 0.18f + 0.03f, -0.48f, i * 0.18f, -0.48f + reach * 0.36f);
            f.Line(Ink.Pale, 0.03f, reach * -0.48f, -0.48f + i * 0.14f, 0, -0.45f + i * 0.14f, reach * 0.48f, -0.48f + i * 0.14f);
        }
        // The hoop starts and ends at the same point, which closes it, and it comes last to cover
        // the loose ends of the mesh.
        f.Limb(Ink.Metal, 0, -0.1f, 0.05f, -0.46f, -0.26f, 0.05f, -0.5f, -0.64f, 0.05f, 0, -0.86f, 0.05f, 0.5f, -0.64f, 0.05f, 0.46f, -0.26f, 0.05f, 0, -0.1f, 0.05f);
    });

    /// <summary>Draws a frog that used to be somebody.</summary>
    public static void FrogPrince(Figure f, Dice dice)
    {
        // Gives the same picture as way 0 of Frog, but without a throw.
        SittingFrog(f);
        Crown(f);
    }

    /// <summary>Draws a frog with a hat for Sundays and a chain for every day.</summary>
    public static void FrogMayor(Figure f, Dice dice)
    {
        SittingFrog(f);
        TopHat(f);
        // The chain dips to y 0.5 in the middle. The medal has its centre at 0.62 and a radius of
        // 0.15, so it begins at 0.47 and covers the lowest link.
        f.Limb(Ink.Metal, -0.36f, 0.08f, 0.05f, -0.2f, 0.4f, 0.055f, 0, 0.5f, 0.06f, 0.2f, 0.4f, 0.055f, 0.36f, 0.08f, 0.05f);
        f.Ball(Ink.Metal, 0, 0.62f, 0.15f);
        f.Ball(Ink.Trim, 0, 0.62f, 0.08f);
    }

    /// <summary>
    /// Three spikes on a base at y -0.5, which is the top of the head in SittingFrog. The numbers
    /// fit that frog alone.
    /// </summary>
    private static void Crown(Figure f) =>
        f.Cut(Ink.Metal, -0.2f, -0.5f, -0.26f, -0.82f, -0.1f, -0.66f, 0, -0.9f, 0.1f, -0.66f, 0.26f, -0.82f, 0.2f, -0.5f);

    /// <summary>
    /// The band and the brim come after the tall part because they lie on it, and the brim hides
    /// its lower edge at y -0.66.
    /// </summary>
    private static void TopHat(Figure f)
    {
        f.Cut(Ink.Deep, -0.17f, -0.66f, -0.2f, -1.08f, 0.2f, -1.08f, 0.17f, -0.66f);
        f.Limb(Ink.Trim, -0.16f, -0.75f, 0.045f, 0.16f, -0.75f, 0.045f);
        f.Limb(Ink.Deep, -0.32f, -0.67f, 0.035f, 0.32f, -0.67f, 0.035f);
    }
}

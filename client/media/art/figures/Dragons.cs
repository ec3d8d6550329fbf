/*
 * Draws dragons and serpents as layered strokes on a Figure, with dice settling the pose and small
 * variations. One Dragon overload picks among three poses, and the other hands a callback to a
 * pose so that another figure can be drawn as its burden. Poses are built from back to front, so
 * the order of calls decides what covers what: wings and tails usually come first, heads and eyes
 * last. Profile is the shared side view of a head, placed by the calling pose through In, which
 * sets position, scale and turn. The dice are passed along and read as drawing goes on, so adding,
 * dropping or moving a roll shifts the results of the later ones.
 */
namespace Corvane3.Media.Art;

/// <summary>Long necks, long tails, wings.</summary>
internal static class Dragons
{
    /// <summary>
    /// Way picks the pose: 1 soars, 2 broods, and what is left stands. Only the standing pose rolls
    /// again here, for a 15 percent chance of three heads instead of one.
    /// </summary>
    public static void Dragon(Figure f, Dice dice)
    {
        switch (dice.Way(3))
        {
            case 1: Soaring(f, dice); return;
            case 2: Brooding(f, dice); return;
        }
        Standing(f, dice, dice.Luck(0.15f) ? 3 : 1);
    }

    /// <summary>Draws a dragon with any other figure in its claws or in its coils, as in "Dragon/Harp".</summary>
    public static void Dragon(Figure f, Dice dice, Action<Figure, Dice> thing)
    {
        // The callback takes the place of the eggs, so it runs after the body and wing but before
        // the tail, which then wraps over it. In shrinks the thing to 0.3 of its size, and
        // Contrasting surrounds just the thing, not the dragon.
        if (dice.Way(2) == 0) Brooding(f, dice, () => f.In(0, 0.3f, 0.56f, 0, () => f.Contrasting(() => thing(f, dice))));
        else
        {
            // The order makes the grip: the whole dragon first, then the thing over its belly,
            // then a pair of forelimbs over the thing. Drawing the limbs earlier would leave it
            // floating in front of the claws.
            Standing(f, dice, 1);
            f.In(0, 0.42f, 0.56f, 0, () => f.Contrasting(() => thing(f, dice)));
            f.Both(() => f.Limb(Ink.Body, 0.36f, 0.3f, 0.07f, 0.28f, 0.46f, 0.06f));
        }
    }

    public static void Standing(Figure f, Dice dice, int heads)
    {
        // Wings come first so that tail, legs and body cover their roots. Trim is listed twice in
        // the pick to weigh it against Deep.
        Wings.Leather(f, 0.1f, -0.02f, dice.Between(0.86f, 1.05f), dice.Between(0.25f, 1), dice.Pick(Ink.Trim, Ink.Deep, Ink.Trim));
        f.Limb(Ink.Deep, 0.1f, 0.6f, 0.16f, 0.5f, 0.9f, 0.1f, 0.9f, 0.78f, 0.05f, 1.02f, 0.5f, 0);
        f.In(1.01f, 0.5f, 0.14f, 10, () => f.Cut(Ink.Trim, 0, -1.2f, 0.6f, 0.2f, 0, 0, -0.6f, 0.2f));
        f.Both(() => f.Limb(Ink.Body, 0.22f, 0.46f, 0.18f, 0.42f, 0.72f, 0.12f, 0.32f, 0.96f, 0.08f, 0.44f, 0.99f, 0.03f));
        f.Shape(Ink.Body, 0, -0.2f, -0.26f, 0.06f, -0.32f, 0.5f, -0.14f, 0.84f, 0.14f, 0.84f, 0.32f, 0.5f, 0.26f, 0.06f);
        f.Shape(Ink.Pale, 0, -0.1f, -0.14f, 0.1f, -0.17f, 0.5f, 0, 0.8f, 0.17f, 0.5f, 0.14f, 0.1f);
        // Five shallow V lines cross the belly, 0.13 apart, their outer ends running from y 0.12
        // to 0.64 and their middles 0.05 lower. They must follow the pale belly shape, which they
        // lie on.
        for (var i = 0; i < 5; i++) f.Line(Ink.Deep, 0.014f, -0.14f, 0.12f + i * 0.13f, 0, 0.17f + i * 0.13f, 0.14f, 0.12f + i * 0.13f);
        f.Both(() => f.Limb(Ink.Body, 0.2f, 0.1f, 0.09f, 0.42f, 0.3f, 0.065f, 0.3f, 0.48f, 0.05f));
        for (var i = 0; i < heads; i++)
        {
            // With three heads the leans are -0.42, 0 and 0.42, centred on the middle index 1. A
            // single head takes lean 0, because the formula would push index 0 to the left.
            var lean = heads == 1 ? 0 : (i - 1) * 0.42f;
            // Necks of a group are slimmed to 0.8, and the first is forced to face left, away from
            // the others.
            Neck(f, lean, heads == 1 ? 1 : 0.8f, i == 0 && heads > 1, dice);
        }
    }

    /// <summary>Draws a dragon high above, seen from below.</summary>
    public static void Soaring(Figure f, Dice dice) => Soaring(f, dice, () => { });

    /// <summary>Draws a dragon with the antlers of a stag.</summary>
    public static void Antlered(Figure f, Dice dice) => Soaring(f, dice, () => f.Both(() => Beasts.Antler(f, 0.1f, -0.84f, 1)));

    /// <summary>
    /// The crown callback runs inside the same turned frame, after the horns and before the head,
    /// so antlers tilt with the body and the head covers their roots. The tilt is rolled before
    /// anything within the frame.
    /// </summary>
    private static void Soaring(Figure f, Dice dice, Action crown) => f.In(0, 0.14f, 0.92f, dice.Between(-18, 18), () =>
    {
        Wings.Leather(f, 0.1f, -0.08f, dice.Between(0.98f, 1.12f), dice.Between(0.1f, 0.5f), dice.Pick(Ink.Trim, Ink.Deep));
        f.Limb(Ink.Body, 0, 0.3f, 0.17f, -0.08f, 0.62f, 0.1f, 0.12f, 0.84f, 0.055f, -0.04f, 1.08f, 0);
        f.In(-0.02f, 1.04f, 0.15f, 186, () => f.Cut(Ink.Trim, 0, -1.2f, 0.6f, 0.2f, 0, 0, -0.6f, 0.2f));
        f.Both(() => f.Limb(Ink.Deep, 0.12f, 0.3f, 0.1f, 0.3f, 0.5f, 0.06f, 0.26f, 0.72f, 0.02f));
        f.Limb(Ink.Body, 0, 0.38f, 0.2f, 0, 0, 0.28f, 0.02f, -0.3f, 0.18f, -0.08f, -0.54f, 0.125f, 0, -0.74f, 0.11f);
        // Seven spines run up the back from y 0.4 to -0.44. The first five stay on x 0; the last
        // two shift to -0.03 and -0.06 to follow the bend of the neck, so a change to that limb
        // needs a change here.
        for (var i = 0; i < 7; i++) f.In(i < 5 ? 0 : -0.03f * (i - 4), 0.4f - i * 0.14f, 0.13f, 0, () => f.Cut(Ink.Trim, -0.6f, 0.5f, 0, -0.9f, 0.6f, 0.5f));
        f.Both(() => f.Limb(Ink.Bone, 0.12f, -0.8f, 0.05f, 0.3f, -0.68f, 0.04f, 0.34f, -0.42f, 0));
        crown();
        f.Shape(Ink.Body, 0, -1.2f, -0.11f, -1.16f, -0.1f, -1, -0.21f, -0.86f, -0.14f, -0.7f, 0.14f, -0.7f, 0.21f, -0.86f, 0.1f, -1, 0.11f, -1.16f);
        f.Both(() => f.Ball(Ink.Deep, 0.05f, -1.13f, 0.018f));
        f.Both(() => f.Light(0.12f, -0.87f, 0.032f));
    });

    /// <summary>Draws a dragon asleep around its eggs.</summary>
    public static void Brooding(Figure f, Dice dice) => Brooding(f, dice, () =>
    {
        // The largest egg comes last so that it overlaps the two beside it. Its height is 1.3
        // times its width, 0.24 by 0.312, and the glow scales with the size too.
        foreach (var (x, y, size) in new[] { (-0.34f, 0.42f, 0.2f), (0.3f, 0.46f, 0.19f), (0, 0.4f, 0.24f) })
        {
            f.Ball(Ink.Bone, x, y, size, size * 1.3f);
            f.Light(x + 0.03f, y - 0.05f, size * 0.28f);
        }
    });

    /// <summary>
    /// The treasure callback is called once, between the folded wing and the tail. What it draws
    /// therefore lies on the body yet inside the coil, with the tail, neck and head in front.
    /// </summary>
    private static void Brooding(Figure f, Dice dice, Action treasure)
    {
        f.Limb(Ink.Body, -0.84f, 0.56f, 0.2f, -0.66f, 0.08f, 0.24f, -0.1f, -0.16f, 0.3f, 0.46f, -0.02f, 0.26f, 0.82f, 0.34f, 0.19f, 0.8f, 0.66f, 0.14f);
        // Half a sine wave lays eight spines along the arched back: y starts at -0.14, peaks near
        // -0.44 at index 4 and returns to about -0.20. The turn goes from -40 to 51 degrees so
        // that they fan out with the curve.
        for (var i = 0; i < 8; i++) f.In(-0.7f + i * 0.19f, -0.14f - 0.3f * MathF.Sin(i * 0.42f), 0.13f, -40 + i * 13, () => f.Cut(Ink.Trim, -0.55f, 0.5f, 0, -0.9f, 0.55f, 0.5f));
        f.Shape(Ink.Trim, -0.3f, -0.2f, -0.3f, -0.2f, -0.1f, -0.66f, 0.18f, -0.94f, 0.18f, -0.94f, 0.36f, -0.5f, 0.72f, -0.3f, 0.72f, -0.3f, 0.58f, 0.06f, 0.74f, 0.3f, 0.74f, 0.3f, 0.3f, 0.16f, 0.06f, 0.26f, 0.06f, 0.26f);
        f.Line(Ink.Deep, 0.028f, 0.18f, -0.92f, 0.1f, -0.3f, 0.06f, 0.24f);
        f.Line(Ink.Deep, 0.022f, 0.18f, -0.92f, 0.34f, -0.2f, 0.7f, 0.28f);
        treasure();
        f.Limb(Ink.Deep, -0.84f, 0.5f, 0.18f, -0.74f, 0.88f, 0.16f, -0.2f, 0.98f, 0.12f, 0.4f, 0.94f, 0.07f, 0.86f, 1, 0);
        f.Limb(Ink.Body, 0.82f, 0.56f, 0.15f, 0.66f, 0.8f, 0.13f, 0.4f, 0.76f, 0.12f);
        f.In(0.36f, 0.76f, 0.95f, dice.Between(-4, 6), () => Profile(f, -1, false));
    }

    public static void Wyrm(Figure f, Dice dice)
    {
        // It winds three times before it looks at you.
        f.Limb(Ink.Deep, 0.98f, 0.72f, 0, 0.6f, 0.9f, 0.08f, 0, 0.72f, 0.13f, -0.56f, 0.56f, 0.15f, -0.64f, 0.2f, 0.16f);
        // This limb starts at -0.62, 0.3, close to where the darker coil ended, so the two read as
        // one body. Its other end lies beneath the head placed below; move these joints together.
        f.Limb(Ink.Body, -0.62f, 0.3f, 0.15f, -0.4f, 0, 0.17f, 0.2f, 0.12f, 0.18f, 0.62f, -0.06f, 0.17f, 0.56f, -0.42f, 0.15f, 0.1f, -0.5f, 0.14f, -0.24f, -0.62f, 0.13f);
        for (var i = 0; i < 9; i++)
        {
            // The fins ride the wave of the upper coil: y is about -0.08 at index 2 and -0.30 at
            // index 7, while x advances from -0.36 to 0.52.
            var (x, y) = (-0.36f + i * 0.11f, -0.19f + 0.11f * MathF.Sin(i * 0.7f));
            f.In(x, y, 0.13f, i * 4, () => f.Shape(Ink.Trim, -0.5f, 0.5f, -0.5f, 0.5f, -0.2f, -0.4f, 0.4f, -0.8f, 0.4f, -0.8f, 0.5f, 0.5f, 0.5f, 0.5f));
        }
        f.Limb(Ink.Deep, -0.1f, 0.16f, 0.06f, 0, 0.42f, 0.05f, 0.16f, 0.4f, 0);
        f.In(-0.36f, -0.66f, 0.74f, dice.Between(-14, 6), () => Profile(f, -1, true));
        if (dice.Luck(0.6f)) f.Light(0.3f, 0.42f, 0.09f);
    }

    public static void SeaSerpent(Figure f, Dice dice)
    {
        f.Limb(Ink.Deep, 0.98f, 0.36f, 0, 0.84f, 0.6f, 0.07f, 0.78f, 1.1f, 0.09f);
        f.In(0.98f, 0.34f, 0.24f, 12, () => f.Shape(Ink.Trim, 0, 0.3f, -0.5f, -0.5f, -0.5f, -0.5f, 0, -0.2f, 0.5f, -0.6f, 0.5f, -0.6f));
        // Tail, hump and neck are separate limbs that all reach down to y 1.1, so they read as one
        // animal dipping under the lower edge. Shortening one of them would expose its loose end.
        f.Limb(Ink.Body, 0.62f, 1.1f, 0.13f, 0.56f, 0.62f, 0.14f, 0.32f, 0.42f, 0.15f, 0.12f, 0.62f, 0.15f, 0.08f, 1.1f, 0.15f);
        // The square of the distance from 1.4 bends the row of fins over the hump: y is about
        // 0.37, 0.31, 0.31 and 0.39. The turn grows by 20 degrees a step, from -26 to 34.
        for (var i = 0; i < 4; i++) f.In(0.2f + i * 0.12f, 0.3f + (i - 1.4f) * (i - 1.4f) * 0.035f, 0.16f, -26 + i * 20, () => f.Cut(Ink.Trim, -0.5f, 0.4f, 0, -0.8f, 0.5f, 0.4f));
        f.Limb(Ink.Body, -0.1f, 1.1f, 0.2f, -0.22f, 0.5f, 0.2f, -0.42f, 0.04f, 0.17f, -0.2f, -0.4f, 0.14f, 0.06f, -0.56f, 0.12f);
        f.Limb(Ink.Pale, 0.04f, 1.1f, 0.07f, -0.08f, 0.5f, 0.07f, -0.3f, 0.04f, 0.06f, -0.14f, -0.32f, 0.05f);
        f.Shape(Ink.Trim, -0.34f, 0.2f, -0.62f, -0.02f, -0.66f, -0.34f, -0.66f, -0.34f, -0.46f, -0.3f, -0.4f, -0.62f, -0.4f, -0.62f, -0.2f, -0.5f, -0.1f, -0.74f, -0.1f, -0.74f, 0.02f, -0.5f, -0.2f, -0.3f, -0.4f, 0);
        f.In(0.16f, -0.56f, 0.82f, dice.Between(-6, 16), () => Profile(f, 1, dice.Luck(0.4f)));
    }

    /// <summary>Draws a dragon's head from the side, looking along the sign, its neck ending at 0, 0.</summary>
    public static void Profile(Figure f, int side, bool whiskers)
    {
        // Each x is multiplied by side, so 1 looks towards positive x and -1 mirrors the head. Any
        // other size would stretch or flatten it. Horns come first so that the skull covers their
        // roots.
        f.Limb(Ink.Bone, side * -0.02f, -0.12f, 0.045f, side * -0.26f, -0.28f, 0.035f, side * -0.5f, -0.26f, 0);
        f.Limb(Ink.Bone, side * 0.06f, -0.16f, 0.04f, side * -0.06f, -0.38f, 0.03f, side * -0.26f, -0.5f, 0);
        f.Shape(Ink.Deep, side * -0.08f, 0.02f, side * 0.16f, 0.06f, side * 0.5f, 0.16f, side * 0.5f, 0.16f, side * 0.36f, 0.22f, side * 0.06f, 0.19f);
        f.Shape(Ink.Body, side * -0.16f, 0.04f, side * -0.08f, -0.16f, side * 0.12f, -0.22f, side * 0.34f, -0.12f, side * 0.58f, -0.1f, side * 0.66f, 0.02f, side * 0.62f, 0.1f, side * 0.62f, 0.1f, side * 0.3f, 0.05f, side * 0.06f, 0.1f);
        // Three teeth hang 0.09 apart, the first from x 0.36 to 0.42 with its point at 0.39. They
        // follow both jaws so that neither covers them.
        for (var i = 0; i < 3; i++) f.Cut(Ink.Bone, side * (0.36f + i * 0.09f), 0.055f, side * (0.42f + i * 0.09f), 0.06f, side * (0.39f + i * 0.09f), 0.14f);
        f.Ball(Ink.Deep, side * 0.57f, -0.03f, 0.02f);
        f.Light(side * 0.17f, -0.08f, 0.035f);
        if (whiskers) f.Line(Ink.Trim, 0.018f, side * 0.56f, 0.04f, side * 0.7f, 0.26f, side * 0.5f, 0.46f, side * 0.62f, 0.66f);
    }

    private static void Neck(Figure f, float lean, float size, bool turned, Dice dice)
    {
        // A turned neck skips the roll altogether, so it uses one roll fewer than a neck that
        // chooses its side by luck.
        var side = turned || dice.Luck(0.5f) ? -1 : 1;
        // The root takes only 0.3 of the lean, so three necks leave the shoulders close together,
        // at -0.126, 0 and 0.126, and spread higher up. Size thins the neck but does not shorten
        // it.
        f.Limb(Ink.Body, lean * 0.3f, 0.16f, 0.19f * size, lean - side * 0.12f, -0.16f, 0.14f * size, lean - side * 0.13f, -0.46f, 0.11f * size, lean + side * 0.04f, -0.66f, 0.1f * size);
        // Spines sit on the side away from the face. Their offset shrinks with the square of the
        // index, from 0.23 to 0.038, to follow the neck as it curves back under the head.
        for (var i = 0; i < 5; i++) f.In(lean - side * (0.23f - 0.012f * i * i), -0.08f - i * 0.12f, 0.1f * size, side * (-64 + i * 14), () => f.Cut(Ink.Trim, -0.5f, 0.4f, 0, -0.8f, 0.5f, 0.4f));
        // Multiplying the tilt by side mirrors its range as well, so a nod means the same
        // whichever way the head looks.
        f.In(lean + side * 0.06f, -0.68f, 0.82f * size, side * dice.Between(-12, 14), () => Profile(f, side, false));
    }
}

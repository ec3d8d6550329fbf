/*
 * Draws gods and fiends onto a Figure, layering halos and wings from Gear and Wings behind bodies
 * made of fixed points. Bearer, Daybreak and Thunderer reach beyond the usual span, so they run
 * inside an In that shrinks them to 0.88 and lowers them by 0.1. Fiend is the way in to three
 * kinds of demon: it rolls first and either hands over to Shadow or Imp or draws its own. Rolls
 * are taken from the shared dice as the drawing goes on, so reordering them changes the picture
 * that a given run of rolls produces.
 */
namespace Corvane3.Media.Art;

/// <summary>Those that are larger than their picture.</summary>
internal static class Gods
{
    public static void DivineBeast(Figure f, Dice dice)
    {
        Gear.Halo(f, 0, -0.5f, 0.5f, 20);
        Wings.Feathered(f, 0.12f, -0.1f, 1.08f, 0.9f, Ink.Metal, 11);
        Wings.Feathered(f, 0.12f, 0.1f, 0.9f, 0.05f, Ink.Trim, 9);
        f.Limb(Ink.Body, 0, -0.3f, 0.24f, 0, 0.1f, 0.36f, 0, 0.6f, 0.46f, 0, 1.12f, 0.62f);
        f.Shape(Ink.Metal, 0, -0.16f, -0.26f, 0, -0.3f, 0.4f, 0, 0.96f, 0, 0.96f, 0.3f, 0.4f, 0.26f, 0);
        // The pick skips head 1. The crown below is fitted to this place and scale, and must
        // follow the head to lie on top of it.
        f.In(0, -0.46f, 0.84f, 0, () => Beasts.Head(f, dice.Pick(0, 2, 3)));
        f.Cut(Ink.Metal, -0.22f, -0.76f, -0.3f, -1.02f, -0.12f, -0.88f, 0, -1.12f, 0.12f, -0.88f, 0.3f, -1.02f, 0.22f, -0.76f);
        f.Light(0, 0.26f, 0.1f);
    }

    /// <summary>Draws the one who carries the moor on its back, stones and all.</summary>
    public static void Bearer(Figure f, Dice dice) => f.In(0, 0.1f, 0.88f, 0, () =>
    {
        // The standing stones come before the back, which hides their feet at y -0.24. Each top is
        // at -0.46 - high, so the tallest, 0.6, reaches -1.06; the shoulders differ by 0.02, which
        // keeps the stones from looking regular.
        foreach (var (x, high) in new[] { (-0.62f, 0.36f), (-0.34f, 0.52f), (0.1f, 0.6f), (0.46f, 0.44f) })
            f.Cut(Ink.Bone, x - 0.08f, -0.24f, x - 0.07f, -0.36f - high, x, -0.46f - high, x + 0.07f, -0.38f - high, x + 0.09f, -0.24f);
        f.Limb(Ink.Leather, 0.74f, -0.1f, 0.05f, 0.78f, -0.6f, 0.03f);
        f.Tuft(Ink.Trim, 0.78f, -0.72f, 0.24f, 0.2f, 7);
        f.Both(() =>
        {
            f.Limb(Ink.Body, 0.66f, 0.2f, 0.3f, 0.82f, 0.66f, 0.22f, 0.78f, 1.1f, 0.27f);
            for (var i = 0; i < 3; i++) f.Ball(Ink.Bone, 0.62f + i * 0.16f, 1.06f, 0.075f, 0.1f);
        });
        f.Shape(Ink.Deep, -1.12f, 0.34f, -1.12f, 0.34f, -1, -0.08f, -0.5f, -0.38f, 0, -0.46f, 0.5f, -0.38f, 1, -0.08f, 1.12f, 0.34f, 1.12f, 0.34f, 0.5f, 0.22f, 0, 0.2f, -0.5f, 0.22f);
        // The upper edge runs 0.02 above the back's own, at -0.48 against -0.46 in the middle, so
        // the growth seems to lie on it; the lower edge is ragged. Move both outlines together.
        f.Shape(Ink.Trim, -1.04f, 0, -0.5f, -0.4f, 0, -0.48f, 0.5f, -0.4f, 1.04f, 0, 0.8f, -0.04f, 0.56f, -0.16f, 0.3f, -0.1f, 0.06f, -0.24f, -0.2f, -0.12f, -0.5f, -0.2f, -0.76f, -0.02f);
        f.Both(() => f.Limb(Ink.Bone, 0.26f, 0.3f, 0.09f, 0.56f, 0.36f, 0.08f, 0.62f, 0.66f, 0.05f, 0.46f, 0.8f, 0));
        f.Shape(Ink.Body, 0, 0.04f, -0.34f, 0.12f, -0.4f, 0.42f, -0.26f, 0.8f, 0, 0.96f, 0.26f, 0.8f, 0.4f, 0.42f, 0.34f, 0.12f);
        f.Shape(Ink.Pale, 0, 0.5f, -0.2f, 0.62f, -0.2f, 0.84f, 0, 0.95f, 0.2f, 0.84f, 0.2f, 0.62f);
        f.Both(() => f.Dot(Ink.Deep, 0.08f, 0.74f, 0.03f));
        f.Both(() => f.Limb(Ink.Deep, 0.1f, 0.34f, 0.03f, 0.3f, 0.26f, 0.03f));
        f.Both(() => f.Light(0.2f, 0.4f, 0.055f));
        // The square of i lifts the outer strands along the curve of the jaw: the middle one
        // starts at y 0.9, the outermost at 0.9 - 9 * 0.012, which is 0.792.
        for (var i = -3; i <= 3; i++) f.Limb(Ink.Trim, i * 0.08f, 0.9f - i * i * 0.012f, 0.045f, i * 0.09f, 1.06f - i * i * 0.012f, 0);
    });

    /// <summary>Draws the face of the morning, with a mane of fire.</summary>
    public static void Daybreak(Figure f, Dice dice) => f.In(0, 0.1f, 0.88f, 0, () =>
    {
        for (var ring = 0; ring < 2; ring++)
        {
            for (var i = 0; i < 14; i++)
            {
                // Fourteen flames stand about 25.7 degrees apart. The second ring is smaller, 0.86
                // against 1.1, and turned by 13 degrees, about half a step, so its flames fall
                // between those of the first. The lambda reads ring, so In has to run it at once.
                f.In(0, -0.06f, 1.1f - ring * 0.24f, i * 360f / 14 + ring * 13, () =>
                    f.Shape(ring == 0 ? Ink.Trim : Ink.Leather, -0.16f, -0.4f, -0.2f, -0.66f, 0.02f, -0.78f, 0.1f, -1.02f, 0.1f, -1.02f, 0.2f, -0.72f, 0.16f, -0.4f));
            }
        }
        // The face must follow the flames, as it covers their inner ends.
        f.Shape(Ink.Metal, 0, -0.62f, -0.36f, -0.52f, -0.5f, -0.16f, -0.4f, 0.22f, -0.2f, 0.48f, 0, 0.56f, 0.2f, 0.48f, 0.4f, 0.22f, 0.5f, -0.16f, 0.36f, -0.52f);
        f.Both(() => f.Shape(Ink.Bone, 0.02f, 0.1f, 0.2f, 0.08f, 0.28f, 0.24f, 0.16f, 0.42f, 0, 0.38f));
        f.Shape(Ink.Bone, -0.09f, -0.5f, 0.09f, -0.5f, 0.12f, 0.08f, -0.12f, 0.08f);
        f.Shape(Ink.Deep, -0.14f, 0.04f, 0, 0, 0.14f, 0.04f, 0.06f, 0.16f, 0, 0.2f, -0.06f, 0.16f);
        f.Both(() => f.Line(Ink.Deep, 0.03f, 0, 0.18f, 0.04f, 0.32f, 0.2f, 0.3f));
        f.Both(() => f.Shape(Ink.Deep, 0.12f, -0.16f, 0.12f, -0.16f, 0.24f, -0.27f, 0.39f, -0.24f, 0.39f, -0.24f, 0.3f, -0.12f));
        f.Both(() => f.Light(0.25f, -0.19f, 0.05f));
        f.Light(0, -0.4f, 0.07f);
        // Four bands step down by 0.12. Their inner ends move out by 0.1 a step while the outer
        // ends stay at x 1.2, so the lower ones are shorter.
        for (var i = 0; i < 4; i++) f.Both(() => f.Limb(Ink.Bone, 0.3f + i * 0.1f, 0.66f + i * 0.12f, 0, 0.7f, 0.6f + i * 0.12f, 0.05f, 1.2f, 0.7f + i * 0.12f, 0.02f));
    });

    /// <summary>Draws the one who strides from hill to hill on legs of lightning.</summary>
    public static void Thunderer(Figure f, Dice dice) => f.In(0, 0.1f, 0.88f, 0, () =>
    {
        // A leg is a hip and a foot, with the knee at their midpoint shifted right by 0.08: for
        // -0.56 and -0.78 the knee is at x -0.59. The clouds drawn later cover the hips.
        foreach (var (x, foot) in new[] { (-0.56f, -0.78f), (-0.24f, -0.3f), (0.2f, 0.4f), (0.5f, 0.86f) })
        {
            f.Limb(Ink.Deep, x, -0.2f, 0.1f, (x + foot) / 2 + 0.08f, 0.3f, 0.05f, foot, 1.06f, 0.035f);
            // The test leaves out the last leg, whose x is exactly 0.5, so three bolts are drawn.
            if (x < 0.5f) f.Cut(Ink.Glow, x + 0.12f, 0.06f, x + 0.24f, 0.06f, x + 0.18f, 0.32f, x + 0.27f, 0.32f, x + 0.08f, 0.86f, x + 0.15f, 0.42f, x + 0.06f, 0.42f);
        }
        f.Tuft(Ink.Deep, -0.08f, -0.2f, 0.9f, 0.36f, 9);
        f.Tuft(Ink.Water, -0.12f, -0.32f, 0.8f, 0.3f, 8, 0.5f);
        f.Tuft(Ink.Bone, -0.3f, -0.44f, 0.44f, 0.18f, 7, 0.2f);
        f.Limb(Ink.Water, 0.44f, -0.34f, 0.2f, 0.66f, -0.6f, 0.13f, 0.74f, -0.74f, 0.11f);
        // The tines share one root and bend near the midpoint to their tip: for 0.36, -1.16 the
        // bend is at 0.58, -0.97. The head follows and covers the root.
        foreach (var (tipX, tipY) in new[] { (0.36f, -1.16f), (0.58f, -1.22f), (0.94f, -1.2f), (1.12f, -1.08f) })
            f.Limb(Ink.Bone, 0.72f, -0.78f, 0.035f, (0.72f + tipX) / 2 + 0.04f, (tipY - 0.78f) / 2, 0.03f, tipX, tipY, 0);
        f.Shape(Ink.Water, 0.6f, -0.86f, 0.8f, -0.88f, 0.98f, -0.7f, 1.12f, -0.54f, 1.04f, -0.46f, 0.8f, -0.56f, 0.62f, -0.66f);
        f.Light(0.84f, -0.73f, 0.04f);
        // The little gabled shapes stand on y 1.06, level with the feet and clear of them, and
        // give the figure its scale.
        foreach (var x in new[] { -0.06f, 0.08f, 0.6f })
        {
            f.Cut(Ink.Leather, x - 0.06f, 1.06f, x - 0.06f, 0.94f, x, 0.87f, x + 0.06f, 0.94f, x + 0.06f, 1.06f);
            f.Light(x, 0.98f, 0.016f);
        }
    });

    public static void CreatorGod(Figure f, Dice dice)
    {
        // The radii are 0.92, 0.7 and 0.48. The innermost gets 0 spikes and is a bare ring, which
        // Halo allows because its spike loop then does not run.
        for (var i = 0; i < 3; i++) Gear.Halo(f, 0, -0.2f, 0.92f - i * 0.22f, i == 0 ? 24 : i == 1 ? 12 : 0);
        Wings.Feathered(f, 0.16f, -0.2f, 0.95f, 0.5f, Ink.Pale, 12);
        f.Shape(Ink.Body, 0, -0.72f, -0.3f, -0.54f, -0.36f, -0.1f, -0.2f, 0.36f, 0, 0.6f, 0.2f, 0.36f, 0.36f, -0.1f, 0.3f, -0.54f);
        f.Shape(Ink.Bone, 0, -0.6f, -0.22f, -0.44f, -0.26f, -0.1f, -0.12f, 0.3f, 0, 0.44f, 0.12f, 0.3f, 0.26f, -0.1f, 0.22f, -0.44f);
        f.Both(() => f.Shape(Ink.Deep, 0.05f, -0.12f, 0.05f, -0.12f, 0.13f, -0.18f, 0.22f, -0.13f, 0.22f, -0.13f, 0.13f, -0.08f));
        f.Limb(Ink.Metal, 0, -0.44f, 0.02f, 0, 0.08f, 0.03f);
        f.Line(Ink.Deep, 0.02f, -0.09f, 0.2f, 0, 0.22f, 0.09f, 0.2f);
        f.Light(0, -0.36f, 0.07f);
        f.Both(() => f.Limb(Ink.Bone, 0.72f, 1.1f, 0.13f, 0.66f, 0.7f, 0.1f, 0.48f, 0.56f, 0.07f, 0.3f, 0.6f, 0.03f));
        if (dice.Luck(0.5f)) f.Light(0, 0.78f, 0.12f);
    }

    /// <summary>
    /// Way picks the kind: 1 and 2 hand over completely, and any other result falls through to the
    /// horned one below. That one rolls for wings, then for their two measures only if it has them,
    /// then for horns, so having wings shifts the roll the horns get.
    /// </summary>
    public static void Fiend(Figure f, Dice dice)
    {
        switch (dice.Way(3))
        {
            case 1: Shadow(f, dice); return;
            case 2: Imp(f, dice); return;
        }
        if (dice.Luck(0.6f)) Wings.Leather(f, 0.2f, -0.2f, dice.Between(0.75f, 0.95f), dice.Between(0.3f, 1), Ink.Deep, Ink.Trim);
        f.Shape(Ink.Body, 0, -0.42f, -0.5f, -0.44f, -0.56f, -0.1f, -0.3f, 0.24f, -0.26f, 0.6f, -0.5f, 1.04f, -0.5f, 1.04f, 0, 0.9f, 0.5f, 1.04f, 0.5f, 1.04f, 0.26f, 0.6f, 0.3f, 0.24f, 0.56f, -0.1f, 0.5f, -0.44f);
        f.Shape(Ink.Deep, 0, -0.2f, -0.2f, -0.1f, -0.13f, 0.26f, -0.2f, 0.8f, 0.2f, 0.8f, 0.13f, 0.26f, 0.2f, -0.1f);
        f.Both(() => f.Limb(Ink.Body, 0.48f, -0.3f, 0.16f, 0.7f, 0, 0.12f, 0.62f, 0.4f, 0.09f));
        f.Both(() => { for (var i = 0; i < 4; i++) f.Limb(Ink.Bone, 0.55f + i * 0.055f, 0.42f, 0.028f, 0.5f + i * 0.08f, 0.56f, 0.02f, 0.52f + i * 0.06f, 0.72f, 0); });
        // Rolled outside Both so that the two sides match. Result 0 gives a horn that rises to a
        // point, 1 one that curls round and back down, and anything else three spikes a side. The
        // head is drawn next and covers the roots.
        var curl = dice.Below(3);
        f.Both(() =>
        {
            if (curl == 0) f.Limb(Ink.Bone, 0.12f, -0.66f, 0.07f, 0.34f, -0.86f, 0.06f, 0.3f, -1.14f, 0);
            else if (curl == 1) f.Limb(Ink.Bone, 0.13f, -0.66f, 0.08f, 0.42f, -0.78f, 0.07f, 0.5f, -0.5f, 0.05f, 0.32f, -0.42f, 0);
            else for (var i = 0; i < 3; i++) f.Limb(Ink.Bone, 0.06f + i * 0.05f, -0.72f + i * 0.06f, 0.045f, 0.1f + i * 0.14f, -0.92f + i * 0.07f, 0.035f, 0.08f + i * 0.2f, -1.14f + i * 0.12f, 0);
        });
        f.Shape(Ink.Trim, 0, -0.78f, -0.19f, -0.68f, -0.2f, -0.48f, -0.09f, -0.3f, 0, -0.24f, 0, -0.24f, 0.09f, -0.3f, 0.2f, -0.48f, 0.19f, -0.68f);
        f.Both(() => f.Shape(Ink.Deep, 0.03f, -0.5f, 0.03f, -0.5f, 0.16f, -0.6f, 0.16f, -0.6f, 0.13f, -0.46f));
        f.Both(() => f.Light(0.095f, -0.515f, 0.022f));
        for (var i = -2; i <= 2; i++) f.Cut(Ink.Bone, i * 0.035f - 0.015f, -0.37f, i * 0.035f + 0.015f, -0.37f, i * 0.035f, -0.31f);
    }

    /// <summary>Draws a shadow with many eyes.</summary>
    public static void Shadow(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Deep, 0.3f, 0, 0.14f, 0.74f, -0.16f, 0.09f, 0.82f, 0.3f, 0.07f, 0.7f, 0.56f, 0.05f));
        f.Both(() => { for (var i = 0; i < 4; i++) f.Limb(Ink.Deep, 0.7f, 0.54f, 0.035f, 0.56f + i * 0.09f, 0.74f, 0.028f, 0.58f + i * 0.08f, 0.94f, 0); });
        f.Shape(Ink.Body, 0, -0.94f, -0.34f, -0.78f, -0.5f, -0.3f, -0.44f, 0.3f, -0.64f, 1.06f, -0.64f, 1.06f, -0.3f, 0.9f, -0.12f, 1.08f, -0.12f, 1.08f, 0.1f, 0.88f, 0.3f, 1.06f, 0.3f, 1.06f, 0.62f, 0.94f, 0.62f, 0.94f, 0.44f, 0.3f, 0.5f, -0.3f, 0.34f, -0.78f);
        f.Both(() => f.Limb(Ink.Trim, 0.16f, -0.82f, 0.07f, 0.4f, -0.98f, 0.05f, 0.36f, -1.2f, 0));
        f.Shape(Ink.Deep, -0.34f, 0.02f, -0.34f, 0.02f, 0, 0.14f, 0.34f, 0.02f, 0.34f, 0.02f, 0.2f, 0.34f, 0, 0.42f, -0.2f, 0.34f);
        // The squares of i bend the row to the mouth and shorten the outer teeth: the middle one
        // is 0.135 long, the outermost 0.099.
        for (var i = -3; i <= 3; i++) f.Cut(Ink.Bone, i * 0.085f - 0.04f, 0.115f - i * i * 0.008f, i * 0.085f + 0.04f, 0.115f - i * i * 0.008f, i * 0.085f, 0.25f - i * i * 0.012f);
        // Three eyes at least, and up to seven. They are spread downwards by count, so three sit
        // at y -0.66, -0.46 and -0.26, and the lowest stays above the mouth however many there
        // are. Only the sideways place and the size are rolled.
        var eyes = 3 + dice.Below(5);
        for (var i = 0; i < eyes; i++) f.Light(dice.Between(-0.3f, 0.3f), -0.66f + i * 0.6f / eyes, dice.Between(0.025f, 0.06f));
    }

    /// <summary>Draws an imp with a fork.</summary>
    public static void Imp(Figure f, Dice dice)
    {
        Wings.Leather(f, 0.12f, 0, dice.Between(0.5f, 0.66f), 0.8f, Ink.Trim, Ink.Deep);
        f.Limb(Ink.Deep, 0.1f, 0.5f, 0.06f, 0.5f, 0.76f, 0.045f, 0.8f, 0.5f, 0.035f, 0.74f, 0.24f, 0.02f);
        // The spade is fitted to the tail's end at 0.74, 0.24 and has to move with it.
        f.In(0.74f, 0.2f, 0.13f, -10, () => f.Cut(Ink.Trim, 0, -1, 0.7f, 0.3f, 0, 0, -0.7f, 0.3f));
        // The fork leans by -6 degrees and comes before the arm, whose hand ends at -0.58, 0.04,
        // so that the hand closes over the shaft. Moving one means moving the other.
        f.In(-0.6f, 0.1f, 0.98f, -6, () =>
        {
            f.Limb(Ink.Metal, 0, 0.9f, 0.025f, 0, -0.6f, 0.025f);
            for (var i = -1; i <= 1; i++) f.Limb(Ink.Metal, 0, -0.56f, 0.025f, i * 0.15f, -0.7f, 0.025f, i * 0.16f, -1, 0);
        });
        f.Both(() => f.Limb(Ink.Body, 0.12f, 0.5f, 0.12f, 0.24f, 0.76f, 0.08f, 0.16f, 0.96f, 0.06f, 0.3f, 1, 0.03f));
        f.Shape(Ink.Body, 0, -0.2f, -0.22f, -0.06f, -0.28f, 0.34f, 0, 0.62f, 0.28f, 0.34f, 0.22f, -0.06f);
        f.Shape(Ink.Pale, 0, 0, -0.13f, 0.16f, -0.13f, 0.4f, 0, 0.54f, 0.13f, 0.4f, 0.13f, 0.16f);
        f.Limb(Ink.Body, -0.18f, 0, 0.07f, -0.42f, 0.16f, 0.06f, -0.58f, 0.04f, 0.05f);
        f.Limb(Ink.Body, 0.18f, 0, 0.07f, 0.38f, 0.2f, 0.06f, 0.24f, 0.36f, 0.05f);
        // Ears and horns come before the head, which covers their inner ends.
        f.Both(() => f.Shape(Ink.Body, 0.22f, -0.5f, 0.22f, -0.5f, 0.56f, -0.74f, 0.72f, -0.7f, 0.72f, -0.7f, 0.56f, -0.46f, 0.24f, -0.32f, 0.24f, -0.32f));
        f.Both(() => f.Limb(Ink.Bone, 0.12f, -0.68f, 0.055f, 0.24f, -0.88f, 0.04f, 0.16f, -1.04f, 0));
        f.Ball(Ink.Body, 0, -0.46f, 0.31f, 0.28f);
        f.Shape(Ink.Deep, -0.2f, -0.36f, -0.2f, -0.36f, 0, -0.3f, 0.2f, -0.36f, 0.2f, -0.36f, 0, -0.2f);
        f.Both(() => f.Cut(Ink.Bone, 0.08f, -0.325f, 0.14f, -0.345f, 0.11f, -0.26f));
        f.Both(() => f.Light(0.12f, -0.5f, 0.05f));
        // The brows drop towards the middle, from y -0.64 to -0.56, which gives the scowl.
        f.Both(() => f.Line(Ink.Deep, 0.035f, 0.04f, -0.56f, 0.2f, -0.64f));
    }
}

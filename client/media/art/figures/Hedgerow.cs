/*
 * Paints animals, nests and eggs onto a Figure in a space of about -1 to 1, with y growing
 * downwards, so ears sit near -1 and feet near 1. The strokes go from back to front and a later
 * one covers what lies beneath it, so the order of the calls is part of the picture. Both takes
 * the strokes of one side, and In sets a group at a place, size and turn. MouseHead and Egg are
 * shared between figures, and Spines between the rows of the hedgehog. No state is kept between
 * calls.
 */
namespace Corvane3.Media.Art;

/// <summary>What lives in hedges, banks and barns, and comes out at dusk.</summary>
internal static class Hedgerow
{
    /// <summary>
    /// The order is tail, body, legs, ears and head, so that the body hides the root of the tail
    /// and the head the roots of the ears. Points given twice in a Shape, such as -0.4, 0.98, mark
    /// a corner of its outline.
    /// </summary>
    public static void Fox(Figure f, Dice dice)
    {
        f.Limb(Ink.Russet, 0.1f, 0.86f, 0.1f, 0.56f, 0.86f, 0.19f, 0.86f, 0.54f, 0.22f, 0.88f, 0.2f, 0.18f);
        f.Limb(Ink.Bone, 0.89f, 0.26f, 0.19f, 0.86f, 0, 0.12f, 0.74f, -0.24f, 0);
        f.Shape(Ink.Russet, 0, -0.2f, -0.22f, -0.04f, -0.36f, 0.46f, -0.4f, 0.98f, -0.4f, 0.98f, 0.4f, 0.98f, 0.4f, 0.98f, 0.36f, 0.46f, 0.22f, -0.04f);
        f.Shape(Ink.Bone, 0, -0.1f, -0.19f, 0.02f, -0.16f, 0.3f, 0, 0.56f, 0, 0.56f, 0.16f, 0.3f, 0.19f, 0.02f);
        f.Both(() => f.Limb(Ink.Russet, 0.13f, 0.4f, 0.1f, 0.13f, 0.74f, 0.08f));
        f.Both(() => f.Limb(Ink.Coal, 0.13f, 0.7f, 0.08f, 0.14f, 0.93f, 0.08f));
        f.Both(() => f.Cut(Ink.Russet, 0.06f, -0.62f, 0.32f, -1.12f, 0.44f, -0.44f));
        f.Both(() => f.Cut(Ink.Coal, 0.2f, -0.66f, 0.3f, -0.98f, 0.37f, -0.54f));
        f.Shape(Ink.Russet, 0, -0.72f, -0.26f, -0.66f, -0.42f, -0.42f, -0.54f, -0.2f, -0.54f, -0.2f, -0.24f, -0.06f, -0.08f, 0.14f, 0, 0.18f, 0.08f, 0.14f, 0.24f, -0.06f, 0.54f, -0.2f, 0.54f, -0.2f, 0.42f, -0.42f, 0.26f, -0.66f);
        f.Both(() => f.Shape(Ink.Bone, 0.03f, 0.12f, 0.07f, -0.16f, 0.24f, -0.28f, 0.5f, -0.2f, 0.5f, -0.2f, 0.22f, -0.07f, 0.08f, 0.12f));
        f.Ball(Ink.Coal, 0, 0.13f, 0.06f, 0.05f);
        f.Both(() => f.Light(0.19f, -0.38f, 0.04f));
    }

    /// <summary>Draws a badger that is still asleep.</summary>
    public static void Badger(Figure f, Dice dice)
    {
        f.Shape(Ink.Deep, 0, -0.42f, -0.5f, -0.26f, -0.86f, 0.24f, -0.92f, 0.9f, -0.92f, 0.9f, 0, 1.02f, 0.92f, 0.9f, 0.92f, 0.9f, 0.86f, 0.24f, 0.5f, -0.26f);
        // The lambdas share the one loop variable, so Both has to run its action before it
        // returns; run later, they would see i as 6. The hairs step from (0.44, -0.1) down to
        // (0.79, 0.3).
        for (var i = 0; i < 6; i++) f.Both(() => f.Line(Ink.Bone, 0.022f, 0.44f + i * 0.07f, -0.1f + i * 0.08f, 0.5f + i * 0.07f, 0.14f + i * 0.08f));
        f.Both(() => f.Ball(Ink.Coal, 0.44f, -0.16f, 0.13f));
        f.Both(() => f.Ball(Ink.Bone, 0.46f, -0.18f, 0.07f));
        f.Shape(Ink.Bone, 0, -0.38f, -0.34f, -0.26f, -0.5f, 0.12f, -0.32f, 0.44f, -0.15f, 0.74f, 0, 0.82f, 0.15f, 0.74f, 0.32f, 0.44f, 0.5f, 0.12f, 0.34f, -0.26f);
        f.Both(() => f.Shape(Ink.Coal, 0.11f, -0.35f, 0.34f, -0.22f, 0.38f, 0.12f, 0.24f, 0.44f, 0.1f, 0.66f, 0.1f, 0.66f, 0.1f, 0.2f));
        f.Both(() => f.Line(Ink.Bone, 0.03f, 0.17f, 0.16f, 0.24f, 0.2f, 0.31f, 0.15f));
        f.Ball(Ink.Coal, 0, 0.72f, 0.11f, 0.085f);
        f.Both(() => f.Shape(Ink.Coal, 0.3f, 0.8f, 0.5f, 0.72f, 0.72f, 0.8f, 0.74f, 1, 0.3f, 1.02f));
        f.Both(() => { for (var i = 0; i < 4; i++) f.Limb(Ink.Bone, 0.35f + i * 0.11f, 0.92f, 0.03f, 0.35f + i * 0.11f, 1.06f, 0); });
    }

    public static void Mouse(Figure f, Dice dice)
    {
        f.Limb(Ink.Skin, 0.3f, 0.92f, 0.045f, 0.74f, 0.94f, 0.04f, 0.96f, 0.66f, 0.035f, 0.8f, 0.4f, 0.03f, 0.92f, 0.16f, 0);
        f.Shape(Ink.Body, 0, -0.12f, -0.32f, 0.1f, -0.5f, 0.6f, -0.4f, 0.96f, 0.4f, 0.96f, 0.5f, 0.6f, 0.32f, 0.1f);
        f.Shape(Ink.Pale, 0, 0.1f, -0.2f, 0.3f, -0.26f, 0.66f, 0, 0.9f, 0.26f, 0.66f, 0.2f, 0.3f);
        f.Both(() => f.Ball(Ink.Skin, 0.24f, 0.97f, 0.17f, 0.06f));
        MouseHead(f);
        f.Cut(Ink.Metal, -0.3f, 0.52f, 0.26f, 0.3f, 0.32f, 0.6f, -0.28f, 0.72f);
        f.Ball(Ink.Deep, 0.1f, 0.5f, 0.05f);
        f.Ball(Ink.Deep, -0.1f, 0.6f, 0.035f);
        f.Both(() => f.Limb(Ink.Body, 0.34f, 0.24f, 0.08f, 0.44f, 0.46f, 0.065f, 0.27f, 0.52f, 0.055f));
    }

    /// <summary>Draws two mice, one on the other's shoulders, who pass for somebody.</summary>
    public static void TwoMice(Figure f, Dice dice)
    {
        // The coat tilts by a roll of its own inside this frame, while the heads are placed
        // outside it and stay upright. They follow the coat because the lower one has to show over
        // the cloth.
        f.In(0, 0.24f, 0.8f, 0, () => Household.Coat(f, dice));
        f.In(0, 0.6f, 0.4f, 0, () => MouseHead(f));
        f.In(0, -0.42f, 0.74f, 0, () => MouseHead(f));
    }

    public static void Stoat(Figure f, Dice dice)
    {
        // It stands up to see over the grass.
        f.Limb(Ink.Russet, -0.1f, 0.88f, 0.1f, -0.5f, 0.92f, 0.09f, -0.76f, 0.66f, 0.08f);
        f.Limb(Ink.Coal, -0.74f, 0.7f, 0.09f, -0.88f, 0.42f, 0.09f, -0.82f, 0.14f, 0);
        f.Limb(Ink.Russet, 0.04f, 0.8f, 0.3f, -0.02f, 0.4f, 0.23f, 0.02f, 0, 0.17f, 0.08f, -0.4f, 0.15f, 0.12f, -0.62f, 0.16f);
        f.Limb(Ink.Bone, 0.16f, 0.74f, 0.16f, 0.12f, 0.4f, 0.14f, 0.13f, 0, 0.1f, 0.2f, -0.4f, 0.085f, 0.24f, -0.56f, 0.08f);
        f.Ball(Ink.Russet, 0, -0.86f, 0.1f);
        f.Ball(Ink.Russet, 0.26f, -0.9f, 0.08f);
        f.Shape(Ink.Russet, 0.08f, -0.9f, -0.08f, -0.76f, -0.04f, -0.56f, 0.2f, -0.48f, 0.42f, -0.52f, 0.58f, -0.62f, 0.56f, -0.72f, 0.34f, -0.84f);
        f.Shape(Ink.Bone, 0.2f, -0.5f, 0.3f, -0.58f, 0.56f, -0.64f, 0.5f, -0.54f, 0.34f, -0.47f);
        f.Ball(Ink.Coal, 0.57f, -0.68f, 0.045f);
        f.Light(0.28f, -0.72f, 0.035f);
        // Both forelegs reach to the same side, so they are listed by paw and not mirrored.
        // Shoulder and elbow follow from the height of the paw: for y = 0.2 they lie at 0.08 and
        // 0.28.
        foreach (var (x, y) in new[] { (0.36f, 0.2f), (0.44f, 0.06f) }) f.Limb(Ink.Russet, 0.08f, y - 0.12f, 0.07f, 0.22f, y + 0.08f, 0.06f, x, y, 0.045f);
        f.Ball(Ink.Russet, 0.3f, 0.96f, 0.2f, 0.07f);
        f.Ball(Ink.Russet, -0.06f, 0.98f, 0.18f, 0.06f);
    }

    public static void Hedgehog(Figure f, Dice dice)
    {
        // The longest row comes first and shorter ones are laid over it, which leaves the outer
        // tips showing. Lengths run 1.06, 0.91, 0.76, 0.61. The turn grows by 6 degrees a row,
        // nearly half the 13 between tips, so neighbouring rows do not line up.
        for (var row = 0; row < 4; row++) Spines(f, row % 2 == 0 ? Ink.Deep : Ink.Body, 1.06f - row * 0.15f, row * 6);
        f.Both(() => f.Ball(Ink.Deep, 0.3f, 0.95f, 0.16f, 0.08f));
        f.Both(() => f.Ball(Ink.Pale, 0.3f, 0.22f, 0.1f));
        f.Shape(Ink.Bone, 0, 0.14f, -0.32f, 0.26f, -0.38f, 0.54f, -0.16f, 0.76f, 0, 0.8f, 0.16f, 0.76f, 0.38f, 0.54f, 0.32f, 0.26f);
        f.Ball(Ink.Coal, 0, 0.64f, 0.085f, 0.07f);
        f.Line(Ink.Deep, 0.025f, -0.12f, 0.74f, 0, 0.78f, 0.12f, 0.74f);
        f.Both(() => f.Light(0.15f, 0.44f, 0.045f));
    }

    /// <summary>Draws a lizard on a warm wall, seen from above.</summary>
    public static void Lizard(Figure f, Dice dice) => f.In(0, 0.04f, 1, dice.Between(14, 34), () =>
    {
        foreach (var (y, reach, toY) in new[] { (-0.3f, 0.62f, -0.6f), (0.24f, 0.6f, 0.56f) })
        {
            f.Both(() =>
            {
                f.Limb(Ink.Deep, 0.1f, y, 0.09f, reach * 0.8f, (y + toY) / 2 + 0.1f, 0.075f, reach, toY, 0.05f);
                // Three toes spread away from the middle of the body, upwards when toY is negative
                // and downwards otherwise. With toY = -0.6 the middle toe ends at -0.76 and the
                // outer two at -0.72.
                for (var i = -1; i <= 1; i++) f.Limb(Ink.Deep, reach, toY, 0.035f, reach + 0.06f + i * 0.1f, toY + (toY < 0 ? -0.16f : 0.16f) + MathF.Abs(i) * 0.04f, 0.012f);
            });
        }
        f.Limb(Ink.Body, 0, -0.5f, 0.13f, 0.06f, -0.2f, 0.2f, -0.02f, 0.2f, 0.19f, -0.1f, 0.5f, 0.11f, 0.12f, 0.82f, 0.075f, 0.42f, 0.94f, 0.045f, 0.62f, 0.74f, 0);
        f.Shape(Ink.Body, 0, -1.06f, -0.14f, -0.92f, -0.21f, -0.7f, -0.1f, -0.46f, 0.1f, -0.46f, 0.21f, -0.7f, 0.14f, -0.92f);
        for (var i = 0; i < 6; i++) f.Ball(Ink.Trim, 0.05f - i * 0.018f, -0.36f + i * 0.15f, 0.055f);
        f.Both(() => f.Light(0.14f, -0.8f, 0.04f));
    });

    /// <summary>Draws something long without legs, which has come up to look.</summary>
    public static void Worm(Figure f, Dice dice)
    {
        f.Limb(Ink.Deep, -1, 0.7f, 0, -0.7f, 0.92f, 0.1f, -0.2f, 0.86f, 0.17f, 0.3f, 0.92f, 0.18f, 0.66f, 0.76f, 0.18f);
        f.Limb(Ink.Body, 0.5f, 0.86f, 0.17f, 0.74f, 0.6f, 0.18f, 0.5f, 0.3f, 0.19f, 0, 0.26f, 0.19f, -0.3f, 0, 0.19f, -0.24f, -0.36f, 0.19f, 0.06f, -0.58f, 0.22f, 0.28f, -0.56f, 0.2f);
        f.Limb(Ink.Pale, 0.5f, 0.42f, 0.05f, 0, 0.38f, 0.07f, -0.2f, 0.02f, 0.07f, -0.14f, -0.3f, 0.07f, 0.12f, -0.44f, 0.06f);
        for (var i = 0; i < 5; i++) f.Line(Ink.Deep, 0.025f, 0.4f - i * 0.13f, 0.12f, 0.42f - i * 0.13f, 0.24f);
        f.Line(Ink.Deep, 0.025f, 0.22f, -0.46f, 0.34f, -0.44f, 0.46f, -0.52f);
        f.Ball(Ink.Bone, 0.2f, -0.66f, 0.075f);
        f.Light(0.22f, -0.66f, 0.04f);
    }

    /// <summary>Draws eggs in a nest, of which one moves.</summary>
    public static void Nest(Figure f, Dice dice)
    {
        // The side eggs come first, so that the middle one covers their inner edges; the nest
        // follows and hides the lower ends of all three.
        f.Both(() => f.In(0.4f, 0.2f, 0.8f, 12, () => Egg(f)));
        Egg(f);
        f.Line(Ink.Deep, 0.035f, -0.36f, -0.2f, -0.16f, -0.06f, -0.06f, -0.26f, 0.1f, -0.1f, 0.22f, -0.24f);
        f.Shape(Ink.Leather, -1, 0.42f, -0.5f, 0.56f, 0, 0.6f, 0.5f, 0.56f, 1, 0.42f, 0.86f, 0.84f, 0.4f, 1.02f, -0.4f, 1.02f, -0.86f, 0.84f);
        // Remainders vary the straws without a roll: i % 3 shifts the ends, i % 2 sets ink and
        // bend. For i = 5 a Deep straw runs from (0, 0.7) over (0.3, 0.58) to a point at (0.45,
        // 0.88).
        for (var i = 0; i < 9; i++) f.Limb(i % 2 == 0 ? Ink.Metal : Ink.Deep, -1 + i * 0.2f, 0.5f + i % 3 * 0.1f, 0.03f, -0.7f + i * 0.2f, 0.74f - i % 2 * 0.16f, 0.035f, -0.5f + i * 0.19f, 0.64f + i % 3 * 0.12f, 0);
    }

    /// <summary>Draws a single egg, larger than any hen's, that has been waiting.</summary>
    public static void GreatEgg(Figure f, Dice dice)
    {
        f.Shape(Ink.Deep, -0.9f, 1.02f, -0.9f, 1.02f, -0.6f, 0.78f, 0, 0.72f, 0.6f, 0.78f, 0.9f, 1.02f, 0.9f, 1.02f);
        f.In(0, 0.04f, 1.16f, dice.Between(-9, 9), () => Egg(f));
        f.Cut(Ink.Glow, -0.3f, -0.16f, -0.12f, -0.02f, -0.02f, -0.24f, 0.12f, 0, 0.3f, -0.14f, 0.14f, 0.12f, -0.02f, -0.1f, -0.14f, 0.12f);
    }

    /// <summary>
    /// Fills one fan of spines as a single zigzag around (0, 0.8), low in the hedgehog's middle.
    /// The length is the reach of the tips; the turn, in degrees, shifts the whole fan.
    /// </summary>
    private static void Spines(Figure f, Ink ink, float length, float turn)
    {
        const int Count = 15;
        // Fifteen tips need 31 points, as a valley stands at either end, and a point takes two
        // floats: 62 in all. The loop includes Count * 2 for this reason; a smaller span would
        // make the last write throw.
        Span<float> edge = stackalloc float[Count * 4 + 2];
        for (var i = 0; i <= Count * 2; i++)
        {
            // Even steps are valleys at 0.76 of the length, odd ones are tips. The fan covers 196
            // degrees from 172 on, passing 270, which points straight up: with length 1.06 and no
            // turn, step 15 gives (0, -0.26).
            var (angle, reach) = ((172 + turn + i * 196f / (Count * 2)) * MathF.PI / 180, i % 2 == 0 ? length * 0.76f : length);
            (edge[i * 2], edge[i * 2 + 1]) = (MathF.Cos(angle) * reach, 0.8f + MathF.Sin(angle) * reach);
        }
        f.Cut(ink, edge);
    }

    private static void Egg(Figure f)
    {
        f.Shape(Ink.Bone, 0, -0.84f, -0.32f, -0.62f, -0.52f, -0.1f, -0.46f, 0.4f, 0, 0.72f, 0.46f, 0.4f, 0.52f, -0.1f, 0.32f, -0.62f);
        foreach (var (x, y, size) in new[] { (-0.2f, -0.44f, 0.06f), (0.18f, -0.52f, 0.045f), (0.28f, 0.1f, 0.07f), (-0.3f, 0.2f, 0.055f), (0.02f, 0.4f, 0.05f) })
            f.Ball(Ink.Trim, x, y, size);
    }

    /// <summary>Draws the head of a mouse around 0, -0.2.</summary>
    private static void MouseHead(Figure f)
    {
        // The ears come first so that the head covers their lower edges. The inner ball of 0.21 on
        // one of 0.31 leaves a rim of about 0.1.
        f.Both(() => f.Ball(Ink.Body, 0.42f, -0.62f, 0.31f));
        f.Both(() => f.Ball(Ink.Skin, 0.42f, -0.61f, 0.21f));
        f.Shape(Ink.Body, 0, -0.58f, -0.3f, -0.46f, -0.36f, -0.2f, -0.14f, 0.08f, 0, 0.16f, 0.14f, 0.08f, 0.36f, -0.2f, 0.3f, -0.46f);
        f.Both(() => { for (var i = 0; i < 3; i++) f.Line(Ink.Bone, 0.014f, 0.08f, 0.04f + i * 0.02f, 0.54f, -0.06f + i * 0.1f); });
        f.Ball(Ink.Skin, 0, 0.11f, 0.065f, 0.055f);
        f.Both(() => f.Light(0.16f, -0.22f, 0.045f));
    }
}

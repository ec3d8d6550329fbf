/*
 * Draws animals as stacks of simple strokes on a Figure, in units where a body reaches roughly
 * from -1 to 1 and y grows downward. Later strokes cover earlier ones, so the methods start with
 * far legs, tails and horns, go on to body and head, and mostly finish with eyes or things
 * carried. Both wraps parts that come in pairs, and In places a part in a frame of its own. Beast,
 * Insect, Dinosaur and Reptile roll the dice for a variant, while Antler and Doe are shared
 * building blocks.
 */
namespace Corvane3.Media.Art;

/// <summary>What runs, flies, creeps and roars.</summary>
internal static class Beasts
{
    /// <summary>
    /// One roll picks the animal, and the same dice go on to its method, which may roll again for
    /// details. A new animal needs both a case and a higher count in Way.
    /// </summary>
    public static void Beast(Figure f, Dice dice)
    {
        switch (dice.Way(4))
        {
            case 0: Stag(f, dice); break;
            case 1: Wolf(f, dice); break;
            case 2: Hare(f, dice); break;
            default: Bear(f, dice); break;
        }
    }

    /// <summary>Draws the head of a wolf, a boar, an ox or a stag, seen from the front and about one unit high.</summary>
    public static void Head(Figure f, int kind)
    {
        // Kinds 1, 2 and 3 add tusks, horns and antlers to the same skull, and any other number
        // leaves it bare, as for the wolf. Horns and antlers come before the skull, which hides
        // their roots. The tusks come after the muzzle, since they stand in front of it.
        if (kind == 2) f.Both(() => f.Limb(Ink.Bone, 0.22f, -0.2f, 0.1f, 0.62f, -0.24f, 0.085f, 0.74f, -0.62f, 0));
        if (kind == 3) f.Both(() => Antler(f, 0.12f, -0.3f, 0.9f));
        // The tip of the ear is passed twice in a row. Move both copies together when you change
        // it, here and in the other shapes with doubled points.
        f.Both(() => f.Shape(Ink.Deep, 0.12f, -0.26f, 0.26f, -0.58f, 0.26f, -0.58f, 0.4f, -0.3f, 0.34f, -0.06f));
        f.Shape(Ink.Body, 0, -0.36f, -0.26f, -0.3f, -0.38f, 0.02f, -0.22f, 0.26f, -0.14f, 0.52f, 0, 0.6f, 0.14f, 0.52f, 0.22f, 0.26f, 0.38f, 0.02f, 0.26f, -0.3f);
        f.Shape(Ink.Pale, 0, -0.1f, -0.12f, 0.14f, -0.15f, 0.42f, 0, 0.54f, 0.15f, 0.42f, 0.12f, 0.14f);
        f.Shape(Ink.Deep, -0.09f, 0.36f, 0.09f, 0.36f, 0, 0.47f, 0, 0.47f);
        if (kind == 1) f.Both(() => f.Limb(Ink.Bone, 0.12f, 0.5f, 0.04f, 0.24f, 0.46f, 0.036f, 0.26f, 0.26f, 0));
        f.Both(() => f.Light(0.15f, 0.02f, 0.035f));
    }

    public static void Dinosaur(Figure f, Dice dice)
    {
        if (dice.Way(2) == 0)
        {
            // One with a neck that sees over hills.
            f.Limb(Ink.Deep, -0.28f, 0.4f, 0.15f, -0.3f, 0.98f, 0.1f);
            f.Limb(Ink.Deep, 0.34f, 0.4f, 0.15f, 0.36f, 0.98f, 0.1f);
            // Limb takes its numbers in threes: x, y and thickness. This one stroke runs from the
            // tail tip, with thickness 0, through the belly at 0.34 and up the neck to the small
            // head. The far legs are drawn before it and the near legs after it.
            f.Limb(Ink.Body, -1.05f, 0.76f, 0, -0.74f, 0.44f, 0.1f, -0.2f, 0.22f, 0.34f, 0.24f, 0.2f, 0.33f, 0.48f, -0.2f, 0.17f, 0.44f, -0.66f, 0.1f, 0.6f, -0.86f, 0.09f, 0.84f, -0.78f, 0.045f);
            f.Limb(Ink.Body, -0.1f, 0.4f, 0.17f, -0.1f, 1, 0.12f);
            f.Limb(Ink.Body, 0.18f, 0.4f, 0.17f, 0.2f, 1, 0.12f);
            // The sine lifts the plates along the back, from y = -0.02 at the first to about -0.14
            // in the middle, while the angle turns from -20 to 16 degrees.
            for (var i = 0; i < 7; i++) f.In(-0.5f + i * 0.14f, -0.02f - 0.12f * MathF.Sin(i * 0.5f), 0.12f, -20 + i * 6, () => f.Cut(Ink.Trim, -0.5f, 0.5f, 0, -0.7f, 0.5f, 0.5f));
            f.Light(0.62f, -0.88f, 0.022f);
            return;
        }
        // The far leg comes first, in the darker ink. It bends at knee and ankle, and its last
        // point runs forward as the foot.
        f.Limb(Ink.Deep, -0.05f, 0.2f, 0.2f, -0.2f, 0.6f, 0.1f, -0.06f, 0.95f, 0.06f, 0.08f, 0.98f, 0.03f);
        f.Limb(Ink.Body, -1.1f, -0.1f, 0, -0.7f, 0.16f, 0.1f, -0.1f, 0.1f, 0.32f, 0.2f, -0.22f, 0.26f, 0.3f, -0.56f, 0.18f);
        f.Limb(Ink.Body, 0.08f, 0.2f, 0.23f, 0.06f, 0.6f, 0.12f, 0.22f, 0.95f, 0.07f, 0.4f, 0.98f, 0.03f);
        // The outline turns inward at (0.5, -0.52) and out again to (0.84, -0.36), which leaves
        // the mouth open. The teeth that follow hang into that gap from the upper jaw at y =
        // -0.56.
        f.Shape(Ink.Body, 0.12f, -0.6f, 0.26f, -0.86f, 0.56f, -0.88f, 0.94f, -0.72f, 0.96f, -0.56f, 0.96f, -0.56f, 0.5f, -0.52f, 0.5f, -0.52f, 0.84f, -0.36f, 0.84f, -0.36f, 0.56f, -0.3f, 0.26f, -0.34f);
        for (var i = 0; i < 5; i++) f.Cut(Ink.Bone, 0.6f + i * 0.075f, -0.56f, 0.67f + i * 0.075f, -0.56f, 0.64f + i * 0.07f, -0.47f);
        f.Limb(Ink.Deep, 0.36f, -0.16f, 0.06f, 0.52f, -0.04f, 0.04f, 0.6f, -0.12f, 0.01f);
        // The square makes the row climb faster toward the neck: the first plate sits at y =
        // -0.04, the last, with i = 7, at about -0.58.
        for (var i = 0; i < 8; i++) f.In(-0.62f + i * 0.115f, -0.04f - i * i * 0.011f, 0.14f, -24 - i * 3, () => f.Cut(Ink.Trim, -0.5f, 0.5f, 0, -0.7f, 0.5f, 0.5f));
        f.Light(0.5f, -0.75f, 0.026f);
    }

    public static void Reptile(Figure f, Dice dice)
    {
        if (dice.Way(2) == 0)
        {
            // A tortoise with a stone of its own.
            f.Limb(Ink.Deep, -0.3f, 0.56f, 0.15f, -0.34f, 0.94f, 0.12f);
            f.Limb(Ink.Deep, 0.56f, 0.56f, 0.14f, 0.62f, 0.94f, 0.12f);
            f.Limb(Ink.Pale, -0.7f, 0.56f, 0.09f, -1, 0.72f, 0);
            // The foot of the stone, at y = -0.2, lies lower than the top of the shell at -0.34.
            // The shell is painted later and covers it, so the stone seems to stand on the back.
            f.Cut(Ink.Pale, -0.3f, -0.2f, -0.26f, -0.84f, -0.08f, -1.02f, 0.12f, -0.8f, 0.18f, -0.2f);
            f.Line(Ink.Glow, 0.03f, -0.16f, -0.74f, -0.02f, -0.6f, -0.14f, -0.46f);
            f.Limb(Ink.Pale, 0.4f, 0.5f, 0.18f, 0.72f, 0.34f, 0.14f, 0.84f, 0.06f, 0.12f);
            f.Shape(Ink.Pale, 0.66f, -0.06f, 0.7f, -0.26f, 0.9f, -0.32f, 1.1f, -0.18f, 1.12f, -0.04f, 0.9f, 0.08f);
            f.Line(Ink.Deep, 0.026f, 0.86f, 0, 1, -0.02f, 1.1f, -0.1f);
            f.Ball(Ink.Deep, 0.9f, -0.16f, 0.055f);
            f.Light(0.915f, -0.17f, 0.026f);
            f.Limb(Ink.Pale, -0.56f, 0.56f, 0.17f, -0.62f, 0.95f, 0.14f);
            f.Limb(Ink.Pale, 0.3f, 0.56f, 0.17f, 0.34f, 0.95f, 0.14f);
            // The shell comes after neck, tail and legs, because it has to cover the ends where
            // they meet the body.
            f.Shape(Ink.Body, -0.86f, 0.58f, -0.86f, 0.58f, -0.74f, 0.06f, -0.42f, -0.26f, -0.06f, -0.34f, 0.3f, -0.22f, 0.56f, 0.12f, 0.64f, 0.58f, 0.64f, 0.58f, -0.1f, 0.7f);
            foreach (var (x, y, size) in new[] { (-0.1f, 0, 0.23f), (-0.5f, 0.2f, 0.19f), (0.3f, 0.22f, 0.19f), (-0.1f, 0.44f, 0.17f) })
                f.In(x, y, size, 0, () => f.Cut(Ink.Trim, -1, 0, -0.5f, -0.85f, 0.5f, -0.85f, 1, 0, 0.5f, 0.85f, -0.5f, 0.85f));
            f.Limb(Ink.Metal, -0.88f, 0.58f, 0.05f, -0.1f, 0.7f, 0.06f, 0.66f, 0.58f, 0.05f);
            return;
        }
        // The coil starts at the tail tip, turns at the left and comes back to the right. The next
        // limb starts close to its end and climbs to x = 0, where the hood is laid over it and
        // then the head over the hood.
        f.Limb(Ink.Deep, 0.7f, 0.9f, 0, 0.5f, 0.78f, 0.1f, -0.2f, 0.78f, 0.17f, -0.66f, 0.86f, 0.16f, -0.2f, 0.96f, 0.16f, 0.4f, 0.94f, 0.15f);
        f.Limb(Ink.Body, 0.54f, 0.9f, 0.14f, 0.56f, 0.62f, 0.16f, 0.1f, 0.5f, 0.17f, -0.3f, 0.34f, 0.16f, -0.16f, 0, 0.15f, 0, -0.3f, 0.15f);
        f.Shape(Ink.Body, 0, -0.86f, -0.22f, -0.74f, -0.46f, -0.42f, -0.34f, -0.06f, 0, 0.14f, 0.34f, -0.06f, 0.46f, -0.42f, 0.22f, -0.74f);
        f.Shape(Ink.Pale, 0, -0.6f, -0.14f, -0.4f, -0.15f, -0.1f, 0, 0.1f, 0.15f, -0.1f, 0.14f, -0.4f);
        f.Both(() => f.Shape(Ink.Trim, 0.22f, -0.46f, 0.34f, -0.42f, 0.3f, -0.2f, 0.2f, -0.22f));
        f.Shape(Ink.Deep, 0, -0.9f, -0.13f, -0.76f, -0.08f, -0.54f, 0, -0.48f, 0.08f, -0.54f, 0.13f, -0.76f);
        f.Both(() => f.Light(0.065f, -0.7f, 0.02f));
        f.Line(Ink.Trim, 0.016f, 0, -0.48f, 0, -0.36f, 0.05f, -0.3f);
    }

    /// <summary>
    /// An even roll chooses between the two. Both can also be called on their own when the choice
    /// is already made.
    /// </summary>
    public static void Insect(Figure f, Dice dice)
    {
        if (dice.Way(2) == 0) Moth(f, dice);
        else Beetle(f, dice);
    }

    public static void Moth(Figure f, Dice dice)
    {
        // The wings go down first, so that the body covers the place where they join.
        Wings.Moth(f, 0.04f, -0.1f, dice.Between(0.8f, 0.95f), dice.Next());
        f.Both(() => f.Limb(Ink.Deep, 0.04f, -0.4f, 0.014f, 0.2f, -0.66f, 0.03f, 0.42f, -0.8f, 0));
        f.Limb(Ink.Pale, 0, -0.4f, 0.1f, 0, -0.1f, 0.14f, 0, 0.3f, 0.1f, 0, 0.66f, 0);
        // Each stripe is a shallow V whose middle hangs 0.03 below its ends, and the five follow
        // one another 0.1 apart.
        for (var i = 0; i < 5; i++) f.Line(Ink.Deep, 0.02f, -0.1f, 0.02f + i * 0.1f, 0, 0.05f + i * 0.1f, 0.1f, 0.02f + i * 0.1f);
        f.Both(() => f.Light(0.055f, -0.42f, 0.03f));
    }

    public static void Beetle(Figure f, Dice dice)
    {
        for (var i = 0; i < 3; i++)
            f.Both(() => f.Limb(Ink.Deep, 0.3f, -0.1f + i * 0.26f, 0.05f, 0.64f, -0.3f + i * 0.3f, 0.042f, 0.86f, 0.02f + i * 0.36f, 0.01f));
        // Half the beetles get a single horn in the middle, the others a pair of pincers. Either
        // is drawn before the head, which covers the root.
        if (dice.Luck(0.5f)) f.Limb(Ink.Metal, 0, -0.56f, 0.08f, 0, -0.86f, 0.06f, 0.02f, -1.1f, 0.09f, 0.02f, -1.16f, 0);
        else f.Both(() => f.Limb(Ink.Metal, 0.1f, -0.58f, 0.06f, 0.34f, -0.76f, 0.06f, 0.2f, -1.06f, 0));
        f.Shape(Ink.Deep, 0, -0.7f, -0.2f, -0.58f, -0.22f, -0.4f, 0.22f, -0.4f, 0.2f, -0.58f);
        f.Shape(Ink.Pale, -0.3f, -0.42f, 0, -0.5f, 0.3f, -0.42f, 0.38f, -0.2f, 0, -0.12f, -0.38f, -0.2f);
        // The wing case starts at x = 0.01 and not at 0, so a thin dark seam can stay between the
        // two halves.
        f.Both(() => f.Shape(Ink.Body, 0.01f, -0.16f, 0.01f, -0.16f, 0.36f, -0.18f, 0.5f, 0.2f, 0.36f, 0.66f, 0.02f, 0.9f, 0.02f, 0.9f));
        // The roll stands inside the lambda, so it is made anew each time the lambda runs, and the
        // spots need not sit level.
        f.Both(() => f.Ball(Ink.Trim, 0.24f, dice.Between(0, 0.1f), 0.08f));
        f.Both(() => f.Ball(Ink.Trim, 0.22f, 0.42f, 0.065f));
        f.Both(() => f.Light(0.12f, -0.56f, 0.028f));
    }

    /// <summary>Draws a cricket that is about to jump.</summary>
    public static void Cricket(Figure f, Dice dice)
    {
        for (var i = 0; i < 2; i++) f.Limb(Ink.Deep, 0.52f - i * 0.3f, 0.36f, 0.055f, 0.7f - i * 0.34f, 0.62f, 0.045f, 0.62f - i * 0.3f, 0.94f, 0.03f);
        // The longer feeler rises from the head and sweeps back over the body as far as x = -0.1.
        f.Limb(Ink.Metal, 0.72f, -0.14f, 0.03f, 0.86f, -0.7f, 0.025f, 0.44f, -1.04f, 0.02f, -0.1f, -1, 0);
        f.Limb(Ink.Metal, 0.8f, -0.1f, 0.03f, 1.02f, -0.5f, 0.025f, 0.96f, -0.94f, 0);
        f.Limb(Ink.Body, -1, 0.34f, 0.05f, -0.5f, 0.34f, 0.2f, 0.1f, 0.22f, 0.28f, 0.4f, 0.14f, 0.27f);
        f.Shape(Ink.Pale, 0.34f, -0.14f, 0, -0.2f, -0.6f, 0.06f, -1.06f, 0.3f, -1.06f, 0.3f, -0.4f, 0.34f, 0.3f, 0.2f);
        f.Shape(Ink.Trim, 0.24f, -0.18f, 0.5f, -0.2f, 0.58f, 0.1f, 0.5f, 0.4f, 0.26f, 0.42f, 0.2f, 0.1f);
        f.Ball(Ink.Body, 0.7f, 0.06f, 0.24f, 0.27f);
        f.Light(0.78f, -0.02f, 0.045f);
        // The shin comes before the thigh. Both meet near (-0.57, -0.55), high above the back, and
        // that raised knee is what makes the leg look ready to jump.
        f.Limb(Ink.Deep, -0.56f, -0.54f, 0.05f, -0.84f, 0.2f, 0.04f, -0.96f, 0.92f, 0.035f, -0.76f, 0.98f, 0.02f);
        f.Limb(Ink.Body, 0.12f, 0.42f, 0.1f, -0.2f, 0, 0.17f, -0.58f, -0.56f, 0.06f);
    }

    public static void Stag(Figure f, Dice dice)
    {
        // The antlers come first, because the head drawn by Doe has to cover their roots at y =
        // -0.5. Their size is rolled inside the lambda, once for each run of it.
        f.Both(() => Antler(f, 0.09f, -0.5f, dice.Between(0.85f, 1.1f)));
        Doe(f, dice);
    }

    public static void Doe(Figure f, Dice dice)
    {
        // The animal is seen from the front: neck and chest form one limb that widens from 0.15 to
        // 0.56 and runs past y = 1, so no legs are needed.
        f.Limb(Ink.Body, 0, -0.3f, 0.15f, 0, 0.1f, 0.24f, 0, 0.6f, 0.44f, 0, 1.1f, 0.56f);
        f.Shape(Ink.Pale, 0, -0.1f, -0.14f, 0.1f, -0.2f, 0.56f, 0, 1, 0, 1, 0.2f, 0.56f, 0.14f, 0.1f);
        f.Both(() => f.Shape(Ink.Deep, 0.1f, -0.46f, 0.3f, -0.6f, 0.42f, -0.56f, 0.42f, -0.56f, 0.3f, -0.4f, 0.14f, -0.36f));
        f.Shape(Ink.Body, 0, -0.62f, -0.15f, -0.54f, -0.17f, -0.34f, -0.09f, -0.08f, 0, 0.02f, 0.09f, -0.08f, 0.17f, -0.34f, 0.15f, -0.54f);
        f.Shape(Ink.Deep, -0.06f, -0.08f, 0.06f, -0.08f, 0, 0, 0, 0);
        f.Line(Ink.Pale, 0.04f, 0, -0.5f, 0, -0.16f);
        f.Both(() => f.Light(0.1f, -0.36f, 0.022f));
    }

    public static void Wolf(Figure f, Dice dice)
    {
        // It sits and sings.
        f.Limb(Ink.Deep, -0.34f, 0.86f, 0.1f, -0.74f, 0.9f, 0.12f, -0.98f, 0.62f, 0);
        f.Shape(Ink.Body, 0.08f, -0.44f, -0.16f, -0.2f, -0.42f, 0.24f, -0.56f, 0.76f, -0.44f, 1, -0.44f, 1, 0.16f, 1, 0.34f, 0.3f, 0.36f, -0.16f);
        f.Limb(Ink.Body, 0.2f, 0.1f, 0.15f, 0.22f, 0.6f, 0.085f, 0.24f, 0.96f, 0.06f, 0.36f, 0.99f, 0.03f);
        f.Limb(Ink.Deep, -0.28f, 0.6f, 0.22f, -0.16f, 0.9f, 0.12f, 0.06f, 0.97f, 0.04f);
        f.Shape(Ink.Pale, 0.3f, -0.3f, 0.42f, -0.1f, 0.32f, 0.3f, 0.18f, 0.52f, 0.18f, 0.52f, 0.16f, 0.1f);
        f.Shape(Ink.Deep, 0.04f, -0.62f, -0.14f, -0.78f, -0.14f, -0.78f, -0.02f, -0.42f);
        // The muzzle points up to (0.5, -1.04). The doubled point at (0.4, -0.72) is the corner of
        // the open mouth, between the upper jaw and the shorter lower one.
        f.Shape(Ink.Body, 0.02f, -0.36f, 0, -0.62f, 0.16f, -0.74f, 0.4f, -0.94f, 0.5f, -1.04f, 0.5f, -1.04f, 0.54f, -0.92f, 0.4f, -0.72f, 0.4f, -0.72f, 0.56f, -0.76f, 0.56f, -0.76f, 0.42f, -0.54f, 0.36f, -0.3f);
        f.Light(0.2f, -0.68f, 0.022f);
        // The collar is optional and comes last, since it has to lie over both chest and neck.
        if (dice.Luck(0.5f)) f.Limb(Ink.Trim, 0.02f, -0.3f, 0.05f, 0.2f, -0.2f, 0.06f, 0.38f, -0.24f, 0.05f);
    }

    public static void Hare(Figure f, Dice dice)
    {
        f.Both(() => f.Shape(Ink.Body, 0.04f, -0.46f, 0.03f, -0.8f, 0.16f, -1.16f, 0.28f, -1.0f, 0.22f, -0.64f, 0.14f, -0.44f));
        f.Both(() => f.Shape(Ink.Trim, 0.09f, -0.54f, 0.1f, -0.8f, 0.18f, -1.04f, 0.22f, -0.92f, 0.17f, -0.62f));
        f.Shape(Ink.Body, 0, -0.2f, -0.3f, 0, -0.46f, 0.5f, -0.42f, 0.96f, 0.42f, 0.96f, 0.46f, 0.5f, 0.3f, 0);
        f.Shape(Ink.Pale, 0, -0.04f, -0.18f, 0.2f, -0.2f, 0.7f, 0, 0.9f, 0.2f, 0.7f, 0.18f, 0.2f);
        f.Both(() => f.Shape(Ink.Deep, 0.2f, 0.82f, 0.5f, 0.84f, 0.54f, 1, 0.54f, 1, 0.12f, 1, 0.12f, 1));
        f.Shape(Ink.Body, 0, -0.56f, -0.2f, -0.44f, -0.24f, -0.22f, -0.1f, -0.04f, 0.1f, -0.04f, 0.24f, -0.22f, 0.2f, -0.44f);
        f.Shape(Ink.Deep, -0.04f, -0.16f, 0.04f, -0.16f, 0, -0.1f, 0, -0.1f);
        f.Both(() => f.Light(0.13f, -0.3f, 0.03f));
        f.Both(() => f.Line(Ink.Bone, 0.01f, 0.07f, -0.12f, 0.36f, -0.16f));
        // The forelegs end near x = 0.07 and y = 0.42, where the lantern or sword is placed next.
        // Moving the paws means moving those two frames as well.
        f.Both(() => f.Limb(Ink.Body, 0.26f, 0.1f, 0.09f, 0.24f, 0.36f, 0.07f, 0.07f, 0.42f, 0.05f));
        if (dice.Luck(0.7f)) f.In(0, 0.42f, 0.9f, 0, () => Gear.Lantern(f));
        else f.In(0, 0.4f, 0.7f, 0, () => Gear.Sword(f));
    }

    public static void Bear(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Deep, 0.22f, 0.5f, 0.2f, 0.28f, 0.97f, 0.15f));
        f.Shape(Ink.Body, 0, -0.46f, -0.4f, -0.36f, -0.56f, 0.1f, -0.48f, 0.74f, 0, 0.9f, 0.48f, 0.74f, 0.56f, 0.1f, 0.4f, -0.36f);
        f.Shape(Ink.Pale, 0, -0.1f, -0.24f, 0.1f, -0.26f, 0.56f, 0, 0.74f, 0.26f, 0.56f, 0.24f, 0.1f);
        f.Both(() => f.Limb(Ink.Body, 0.42f, -0.2f, 0.17f, 0.72f, -0.3f, 0.14f, 0.78f, -0.66f, 0.11f));
        // The claws spread: their roots are 0.05 apart and their tips 0.07, so the first leans
        // inward, from 0.70 to 0.68, and the last outward, from 0.85 to 0.89.
        f.Both(() => { for (var i = 0; i < 4; i++) f.Limb(Ink.Bone, 0.7f + i * 0.05f, -0.72f, 0.02f, 0.68f + i * 0.07f, -0.86f, 0); });
        // The ears come before the head, which covers their lower halves.
        f.Both(() => f.Ball(Ink.Deep, 0.2f, -0.78f, 0.09f));
        f.Ball(Ink.Body, 0, -0.58f, 0.27f, 0.25f);
        f.Ball(Ink.Pale, 0, -0.48f, 0.13f, 0.11f);
        f.Ball(Ink.Deep, 0, -0.53f, 0.05f, 0.035f);
        f.Both(() => f.Light(0.12f, -0.64f, 0.026f));
        if (dice.Luck(0.5f)) f.Limb(Ink.Metal, -0.4f, -0.24f, 0.04f, 0, -0.1f, 0.05f, 0.4f, -0.24f, 0.04f);
    }

    /// <summary>
    /// x and y are the root, and size scales both lengths and thickness, so the proportions hold.
    /// The beam grows toward positive x, which is why the callers wrap it in Both. Three tines
    /// start at points close to the beam, so a change to the beam has to be carried over to them.
    /// </summary>
    public static void Antler(Figure f, float x, float y, float size)
    {
        f.Limb(Ink.Bone, x, y, 0.035f * size, x + 0.22f * size, y - 0.2f * size, 0.034f * size, x + 0.42f * size, y - 0.34f * size, 0.026f * size, x + 0.44f * size, y - 0.62f * size, 0);
        f.Limb(Ink.Bone, x + 0.12f * size, y - 0.12f * size, 0.022f * size, x + 0.1f * size, y - 0.36f * size, 0);
        f.Limb(Ink.Bone, x + 0.27f * size, y - 0.24f * size, 0.022f * size, x + 0.26f * size, y - 0.54f * size, 0);
        f.Limb(Ink.Bone, x + 0.38f * size, y - 0.3f * size, 0.02f * size, x + 0.62f * size, y - 0.46f * size, 0);
    }
}

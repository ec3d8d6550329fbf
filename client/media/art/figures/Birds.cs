/*
 * Draws birds as layers of strokes on a Figure, from the back to the front: usually tail and far
 * parts first, then body and head, with beak, eyes or a perch over them. Bird rolls for one of
 * five, and the other public methods draw one subject each. Several share a body: both forms of
 * Raven use PerchedRaven, Dove and Doves use FlyingDove, and Kingfisher builds on Sparrow.
 * Feathers come from loops whose counter sets position, length and ink, so their numbers have to
 * be changed together.
 */
namespace Corvane3.Media.Art;

/// <summary>Falcons, owls and cranes.</summary>
internal static class Birds
{
    /// <summary>
    /// The default catches the fifth way, the crane. The birds not named here, such as the wren or
    /// the fantail, do not come up by this roll and have to be called directly.
    /// </summary>
    public static void Bird(Figure f, Dice dice)
    {
        switch (dice.Way(5))
        {
            case 0: Falcon(f, dice); break;
            case 1: Owl(f, dice); break;
            case 2: Diver(f, dice); break;
            case 3: Raven(f, dice); break;
            default: Crane(f, dice); break;
        }
    }

    public static void Falcon(Figure f, Dice dice)
    {
        // The feather is drawn along x and turned by 90 degrees to point down. The five stand 13
        // degrees apart, from 64 to 116. The lambda reads the loop's one shared i, so it has to
        // run before the next round.
        for (var i = -2; i <= 2; i++) f.In(0, 0.4f, 0.56f, 90 + i * 13, () => f.Shape(i % 2 == 0 ? Ink.Body : Ink.Deep, 0, -0.12f, 0.9f, -0.15f, 1, 0, 1, 0, 0.9f, 0.15f, 0, 0.12f));
        Wings.Feathered(f, 0.1f, -0.18f, dice.Between(0.92f, 1.08f), dice.Between(0, 0.8f), Ink.Body, 10);
        f.Shape(Ink.Body, 0, -0.46f, -0.2f, -0.3f, -0.24f, 0.1f, 0, 0.6f, 0.24f, 0.1f, 0.2f, -0.3f);
        f.Shape(Ink.Pale, 0, -0.36f, -0.13f, -0.14f, -0.15f, 0.14f, 0, 0.5f, 0.15f, 0.14f, 0.13f, -0.14f);
        // Nine marks fill three columns and three rows: i % 3 is the column and the whole-number i
        // / 3 the row, so i = 5 is the last mark of the second row.
        for (var i = 0; i < 9; i++) f.Cut(Ink.Deep, -0.1f + i % 3 * 0.1f, -0.1f + i / 3 * 0.14f, -0.07f + i % 3 * 0.1f, -0.1f + i / 3 * 0.14f, -0.085f + i % 3 * 0.1f, -0.03f + i / 3 * 0.14f);
        f.Both(() => f.Limb(Ink.Metal, 0.09f, 0.5f, 0.035f, 0.12f, 0.66f, 0.03f, 0.17f, 0.76f, 0));
        // The body faces us but the head is in profile. Multiplying x by side turns beak, cheek
        // and eye the same way, so a new part of the face needs the factor too.
        var side = dice.Luck(0.5f) ? 1 : -1;
        f.Ball(Ink.Body, 0, -0.54f, 0.16f, 0.15f);
        f.Shape(Ink.Metal, side * 0.1f, -0.62f, side * 0.28f, -0.58f, side * 0.3f, -0.42f, side * 0.3f, -0.42f, side * 0.18f, -0.5f, side * 0.1f, -0.48f);
        f.Shape(Ink.Deep, side * 0.02f, -0.56f, side * 0.1f, -0.52f, side * 0.06f, -0.38f, side * 0.06f, -0.38f);
        f.Light(side * 0.06f, -0.58f, 0.026f);
    }

    public static void Owl(Figure f, Dice dice)
    {
        // The branch lies behind the body, and the claws are drawn near the end so that they close
        // over it.
        f.Limb(Ink.Deep, -0.9f, 0.9f, 0.05f, 0, 0.86f, 0.07f, 0.9f, 0.94f, 0.04f);
        f.Both(() => f.Cut(Ink.Deep, 0.14f, -0.78f, 0.36f, -1.02f, 0.4f, -0.6f));
        f.Shape(Ink.Body, 0, -0.84f, -0.34f, -0.74f, -0.48f, -0.3f, -0.44f, 0.4f, 0, 0.92f, 0.44f, 0.4f, 0.48f, -0.3f, 0.34f, -0.74f);
        f.Shape(Ink.Pale, 0, -0.3f, -0.24f, -0.1f, -0.26f, 0.36f, 0, 0.76f, 0.26f, 0.36f, 0.24f, -0.1f);
        for (var i = 0; i < 12; i++) f.Line(Ink.Deep, 0.02f, -0.16f + i % 3 * 0.13f, -0.05f + i / 3 * 0.16f, -0.125f + i % 3 * 0.13f, 0 + i / 3 * 0.16f, -0.09f + i % 3 * 0.13f, -0.05f + i / 3 * 0.16f);
        f.Both(() => f.Shape(Ink.Deep, 0.36f, -0.34f, 0.56f, -0.1f, 0.54f, 0.5f, 0.34f, 0.84f, 0.34f, 0.84f, 0.3f, 0.2f));
        // The eye is three discs around nearly the same centre, with radii of 0.18, 0.11 and 0.06.
        // They have to be drawn from the largest to the smallest, or the larger would hide the
        // others.
        f.Both(() => f.Ball(Ink.Bone, 0.17f, -0.54f, 0.18f));
        f.Both(() => f.Ball(Ink.Trim, 0.16f, -0.54f, 0.11f));
        f.Both(() => f.Light(0.16f, -0.54f, 0.06f));
        f.Cut(Ink.Metal, -0.05f, -0.48f, 0.05f, -0.48f, 0, -0.3f);
        f.Both(() => { for (var i = 0; i < 3; i++) f.Limb(Ink.Metal, 0.12f + i * 0.06f, 0.8f, 0.028f, 0.12f + i * 0.07f, 0.95f, 0); });
        if (dice.Luck(0.5f)) Gear.Halo(f, 0, -0.92f, 0.14f, 0);
    }

    /// <summary>Draws a falcon falling on something, seen from below.</summary>
    public static void Diver(Figure f, Dice dice) => f.In(0, 0, 1.02f, dice.Between(-16, 16), () =>
    {
        // The square pulls the outer feathers in: the middle tip reaches y = -1.02 and the
        // outermost, with i of -2 or 2, -0.94, which rounds the tail. The bird falls head down, so
        // the tail is at the top.
        for (var i = -2; i <= 2; i++) f.Limb(i % 2 == 0 ? Ink.Body : Ink.Deep, 0, -0.2f, 0.09f, i * 0.07f, -0.6f, 0.075f, i * 0.13f, -1.02f + i * i * 0.02f, 0);
        f.Both(() =>
        {
            // From the first feather to the last the tips swing out from x = 0.36 to about 1.03
            // and sink from y = -0.98 to about -0.18. The shorter feathers come next, and the arm
            // of the wing last, to cover the roots of both rows.
            for (var i = 0; i < 8; i++) f.Limb(i % 3 == 2 ? Ink.Deep : Ink.Body, 0.3f + i * 0.03f, 0.12f - i * 0.02f, 0.07f, 0.52f + i * 0.05f, -0.3f + i * 0.03f, 0.075f, 0.36f + i * 0.095f, -0.98f + i * 0.115f, 0);
            for (var i = 0; i < 5; i++) f.Limb(Ink.Pale, 0.2f + i * 0.05f, 0.16f, 0.06f, 0.36f + i * 0.06f, -0.08f, 0.06f, 0.3f + i * 0.09f, -0.44f + i * 0.06f, 0);
            f.Limb(Ink.Body, 0.06f, 0.26f, 0.14f, 0.36f, 0.18f, 0.12f, 0.62f, 0.02f, 0.07f, 0.8f, -0.16f, 0);
        });
        f.Shape(Ink.Body, 0, -0.5f, -0.17f, -0.2f, -0.22f, 0.24f, -0.12f, 0.52f, 0.12f, 0.52f, 0.22f, 0.24f, 0.17f, -0.2f);
        f.Shape(Ink.Pale, 0, -0.3f, -0.1f, 0, -0.12f, 0.26f, 0, 0.44f, 0.12f, 0.26f, 0.1f, 0);
        for (var i = 0; i < 8; i++) f.Line(Ink.Deep, 0.02f, -0.06f + i % 2 * 0.08f, -0.1f + i / 2 * 0.12f, -0.02f + i % 2 * 0.08f, -0.06f + i / 2 * 0.12f);
        f.Both(() => f.Limb(Ink.Metal, 0.07f, -0.14f, 0.035f, 0.12f, -0.32f, 0.03f, 0.1f, -0.42f, 0));
        f.Ball(Ink.Body, 0, 0.6f, 0.145f, 0.16f);
        f.Shape(Ink.Metal, -0.06f, 0.7f, 0.06f, 0.7f, 0.02f, 0.92f, 0.02f, 0.92f);
        f.Both(() => f.Shape(Ink.Deep, 0.05f, 0.56f, 0.12f, 0.6f, 0.08f, 0.74f, 0.08f, 0.74f));
        f.Both(() => f.Light(0.075f, 0.6f, 0.026f));
    });

    public static void Raven(Figure f, Dice dice)
    {
        PerchedRaven(f);
        // The lantern's frame starts just under the tip of the beak at (-0.74, -0.48), so it seems
        // to hang from it.
        if (dice.Luck(0.5f)) f.In(-0.76f, -0.42f, 0.7f, 0, () => Gear.Lantern(f));
    }

    /// <summary>Draws a raven on a stone.</summary>
    private static void PerchedRaven(Figure f)
    {
        f.Cut(Ink.Pale, -0.5f, 1.06f, -0.42f, 0.56f, 0.3f, 0.5f, 0.46f, 1.06f);
        f.Line(Ink.Glow, 0.035f, -0.04f, 0.66f, -0.04f, 0.98f);
        f.Line(Ink.Glow, 0.035f, -0.18f, 0.76f, 0.12f, 0.86f);
        f.Shape(Ink.Deep, 0.3f, 0.1f, 0.76f, 0.6f, 0.96f, 0.86f, 0.96f, 0.86f, 0.7f, 0.8f, 0.2f, 0.44f);
        f.Shape(Ink.Body, -0.3f, -0.44f, -0.44f, -0.06f, -0.3f, 0.36f, 0, 0.54f, 0.34f, 0.42f, 0.5f, 0.3f, 0.2f, -0.2f, 0.02f, -0.5f);
        // The five feathers share the wing tip's x of 0.62 while their tips rise from y = 0.72 to
        // 0.44. Deep and Trim take turns, so neighbours stay apart to the eye.
        for (var i = 0; i < 5; i++) f.Shape(i % 2 == 0 ? Ink.Deep : Ink.Trim, -0.1f + i * 0.02f, -0.2f + i * 0.09f, 0.24f, 0 + i * 0.08f, 0.72f - i * 0.07f, 0.62f, 0.72f - i * 0.07f, 0.62f, 0.2f, 0.34f + i * 0.03f, -0.12f, 0.06f + i * 0.07f);
        f.Ball(Ink.Body, -0.16f, -0.58f, 0.22f, 0.2f);
        f.Shape(Ink.Metal, -0.3f, -0.7f, -0.52f, -0.64f, -0.74f, -0.48f, -0.74f, -0.48f, -0.5f, -0.5f, -0.3f, -0.48f);
        f.Line(Ink.Deep, 0.014f, -0.34f, -0.58f, -0.66f, -0.52f);
        f.Light(-0.22f, -0.62f, 0.035f);
        f.Both(() => f.Limb(Ink.Metal, 0.04f, 0.46f, 0.03f, 0.05f, 0.58f, 0.02f));
    }

    public static void Crane(Figure f, Dice dice)
    {
        // side turns the neck, head and beak but not the legs or the body.
        var side = dice.Luck(0.5f) ? 1 : -1;
        f.Limb(Ink.Deep, -0.04f, 0.3f, 0.03f, 0, 0.64f, 0.022f, -0.04f, 1, 0.02f);
        // This leg is bent, with its knee at x = 0.24 and its foot at 0.76, while the other
        // reaches down to 1, so the crane stands on one leg.
        f.Limb(Ink.Deep, 0.1f, 0.3f, 0.03f, 0.24f, 0.56f, 0.022f, 0.1f, 0.76f, 0.018f);
        Wings.Feathered(f, 0.06f, -0.04f, dice.Between(0.85f, 1), dice.Between(0.5f, 1), Ink.Pale, 9);
        f.Shape(Ink.Pale, 0, -0.2f, -0.24f, 0, -0.22f, 0.24f, 0, 0.46f, 0.22f, 0.24f, 0.24f, 0);
        // The neck first leans away from the side the beak points to, then swings back past the
        // middle. That gives the S shape, and its last point, a little thicker, serves as the
        // head.
        f.Limb(Ink.Pale, 0, 0.04f, 0.12f, side * -0.1f, -0.26f, 0.06f, side * 0.06f, -0.54f, 0.045f, side * 0.05f, -0.78f, 0.055f, side * 0.14f, -0.86f, 0.06f);
        f.Cut(Ink.Metal, side * 0.16f, -0.92f, side * 0.5f, -0.8f, side * 0.16f, -0.82f);
        f.Shape(Ink.Trim, side * 0.02f, -0.84f, side * 0.1f, -0.95f, side * 0.2f, -0.9f, side * 0.12f, -0.87f);
        f.Light(side * 0.13f, -0.865f, 0.018f);
    }

    /// <summary>Draws a sparrow, carried along by the wind.</summary>
    public static void Sparrow(Figure f, Dice dice)
    {
        for (var i = 0; i < 3; i++) f.Line(Ink.Glow, 0.03f, -1.05f, -0.5f + i * 0.5f, -0.7f, -0.58f + i * 0.5f, -0.4f, -0.46f + i * 0.5f);
        f.Limb(Ink.Deep, -0.3f, 0.2f, 0.14f, -0.98f, 0.34f, 0.1f);
        f.Limb(Ink.Trim, -0.3f, 0.14f, 0.12f, -0.94f, 0.12f, 0.09f);
        f.Shape(Ink.Body, -0.62f, 0.14f, -0.24f, -0.3f, 0.2f, -0.5f, 0.62f, -0.3f, 0.56f, 0.26f, 0.1f, 0.6f, -0.36f, 0.46f);
        f.Shape(Ink.Pale, 0.6f, -0.1f, 0.52f, 0.3f, 0.1f, 0.56f, -0.3f, 0.42f, 0.1f, 0.3f);
        f.Ball(Ink.Body, 0.48f, -0.42f, 0.34f, 0.31f);
        f.Shape(Ink.Deep, 0.2f, -0.5f, 0.4f, -0.76f, 0.72f, -0.66f, 0.76f, -0.5f, 0.5f, -0.54f);
        f.Cut(Ink.Metal, 0.78f, -0.5f, 1.06f, -0.38f, 0.76f, -0.3f);
        f.Light(0.6f, -0.42f, 0.05f);
        // The raised wing comes after the body and head, as it is on the near side. The three
        // lines after it mark its feathers and have to follow any change to its outline.
        f.Shape(Ink.Trim, 0.24f, -0.1f, 0.24f, -0.1f, -0.1f, -0.4f, -0.5f, -0.98f, -0.5f, -0.98f, -0.66f, -0.4f, -0.4f, 0.1f, 0, 0.22f);
        for (var i = 0; i < 3; i++) f.Line(Ink.Deep, 0.025f, 0.04f - i * 0.12f, 0.06f, -0.2f - i * 0.1f, -0.24f, -0.46f - i * 0.03f, -0.6f + i * 0.12f);
    }

    /// <summary>Draws a kingfisher, which is half beak.</summary>
    public static void Kingfisher(Figure f, Dice dice) => f.In(-0.2f, 0.08f, 0.84f, 10, () =>
    {
        // The crest goes under the sparrow, whose head covers the roots of the feathers.
        for (var i = 0; i < 3; i++) f.Limb(Ink.Deep, 0.4f, -0.6f, 0.08f, 0.16f - i * 0.05f, -0.86f + i * 0.12f, 0);
        Sparrow(f, dice);
        // The long beak has to come last, since it covers the sparrow's own short one.
        f.Cut(Ink.Coal, 0.74f, -0.56f, 1.5f, -0.34f, 0.72f, -0.24f);
    });

    /// <summary>Draws a wren that has found a warm chimney.</summary>
    public static void Wren(Figure f, Dice dice)
    {
        // The smoke starts at the top of the right chimney and is drawn before it, so the pot and
        // its rim hide the lower end.
        f.Limb(Ink.Pale, 0.6f, 0.3f, 0.05f, 0.74f, -0.06f, 0.1f, 0.58f, -0.4f, 0.12f, 0.8f, -0.8f, 0.09f, 0.7f, -1.1f, 0);
        foreach (var (x, top) in new[] { (0.62f, 0.3f), (-0.1f, 0.36f) })
        {
            f.Cut(Ink.Leather, x - 0.24f, top, x + 0.24f, top, x + 0.3f, 1.06f, x - 0.3f, 1.06f);
            f.Limb(Ink.Russet, x - 0.28f, top, 0.06f, x + 0.28f, top, 0.06f);
        }
        // The feet end at y = 0.32, just above the left chimney's top at 0.36, where the rim's
        // thickness meets them. Change that height and the feet have to follow.
        f.Both(() => f.Limb(Ink.Metal, 0.05f, 0.16f, 0.025f, 0.06f, 0.32f, 0.022f));
        for (var i = 0; i < 3; i++) f.Limb(i == 1 ? Ink.Deep : Ink.Body, 0.2f, -0.12f, 0.08f, 0.42f + i * 0.06f, -0.6f + i * 0.1f, 0.06f);
        f.Shape(Ink.Body, -0.3f, -0.6f, 0, -0.42f, 0.34f, -0.2f, 0.3f, 0.08f, 0, 0.24f, -0.34f, 0.14f, -0.5f, -0.16f, -0.54f, -0.46f);
        f.Shape(Ink.Pale, -0.5f, -0.3f, -0.34f, -0.24f, -0.14f, 0, -0.04f, 0.2f, -0.3f, 0.12f, -0.46f, -0.1f);
        f.Shape(Ink.Deep, 0.3f, -0.16f, 0.3f, -0.16f, 0.02f, -0.24f, -0.14f, -0.12f, -0.02f, 0.06f);
        f.Line(Ink.Bone, 0.04f, -0.5f, -0.5f, -0.3f, -0.52f, -0.14f, -0.44f);
        f.Cut(Ink.Metal, -0.52f, -0.5f, -0.8f, -0.5f, -0.52f, -0.38f);
        f.Light(-0.38f, -0.43f, 0.035f);
    }

    /// <summary>Draws a bird folded from a letter.</summary>
    public static void PaperBird(Figure f, Dice dice) => f.In(0, 0, 1, dice.Between(-10, 6), () =>
    {
        f.Cut(Ink.Trim, 0.1f, 0.1f, 1.04f, -0.5f, 0.34f, 0.5f);
        f.Cut(Ink.Trim, -0.06f, 0.2f, -0.74f, -0.66f, -0.34f, 0.5f);
        f.Cut(Ink.Body, -0.74f, -0.66f, -1.08f, -0.3f, -0.6f, -0.44f);
        f.Cut(Ink.Deep, -0.16f, 0.24f, 0.5f, -1.02f, 0.36f, 0.3f);
        f.Cut(Ink.Body, -0.36f, 0.46f, 0, 0.1f, 0.36f, 0.46f, 0, 0.84f);
        // This is the near wing, laid over the other folds. The lines drawn on it next grow
        // shorter as they climb, ending at x = 0.2 first and -0.04 last, because the wing narrows
        // toward its tip.
        f.Cut(Ink.Bone, -0.34f, 0.46f, -0.12f, -0.9f, 0.36f, 0.44f);
        for (var i = 0; i < 4; i++) f.Line(Ink.Deep, 0.025f, -0.24f + i * 0.016f, 0.26f - i * 0.2f, 0.2f - i * 0.08f, 0.26f - i * 0.2f);
        f.Line(Ink.Pale, 0.025f, 0, 0.46f, 0, 0.8f);
    });

    /// <summary>Draws a dove that brings a letter.</summary>
    public static void Dove(Figure f, Dice dice)
    {
        FlyingDove(f);
        // The envelope is placed just below the tip of the beak at (0.98, -0.26), and drawn after
        // the dove so that it lies in front.
        f.In(0.84f, 0.02f, 0.3f, 12, () => Household.Envelope(f, dice));
    }

    /// <summary>Draws three doves that have somewhere to be.</summary>
    public static void Doves(Figure f, Dice dice)
    {
        f.In(-0.5f, -0.5f, 0.5f, -14, () => FlyingDove(f));
        f.In(-0.42f, 0.54f, 0.5f, 6, () => FlyingDove(f));
        // The third dove is the largest and comes last, which makes it the nearest.
        f.In(0.46f, 0.02f, 0.62f, -6, () => FlyingDove(f));
    }

    /// <summary>
    /// The order gives the depth: tail, far wing, body, head, and then the near wing over the body.
    /// There is no roll in here, so the doves of a group differ by their frames alone.
    /// </summary>
    private static void FlyingDove(Figure f)
    {
        for (var i = 0; i < 4; i++) f.Limb(i % 2 == 0 ? Ink.Pale : Ink.Bone, -0.34f, 0.3f, 0.09f, -0.98f, 0.2f + i * 0.15f, 0.09f);
        for (var i = 0; i < 6; i++) f.Limb(Ink.Pale, 0.16f, 0.06f, 0.08f, 0.3f - i * 0.07f, -0.5f, 0.08f, 0.44f - i * 0.13f, -1.08f + i * 0.05f, 0.02f);
        f.Shape(Ink.Bone, -0.6f, 0.34f, -0.2f, 0.04f, 0.2f, -0.08f, 0.44f, -0.34f, 0.7f, -0.3f, 0.74f, 0.06f, 0.5f, 0.44f, 0, 0.56f, -0.4f, 0.48f);
        f.Ball(Ink.Bone, 0.58f, -0.3f, 0.2f, 0.19f);
        // Every third feather takes the paler ink to break up the near wing. The tips swing back
        // and down, from (-0.3, -0.94) to (-0.9, -0.1).
        for (var i = 0; i < 7; i++) f.Limb(i % 3 == 2 ? Ink.Pale : Ink.Bone, 0.18f - i * 0.03f, 0.16f, 0.09f, -0.1f - i * 0.07f, -0.3f + i * 0.03f, 0.09f, -0.3f - i * 0.1f, -0.94f + i * 0.14f, 0.02f);
        f.Limb(Ink.Trim, 0.44f, -0.08f, 0.05f, 0.6f, -0.02f, 0.055f, 0.78f, -0.08f, 0.05f);
        f.Cut(Ink.Metal, 0.74f, -0.38f, 0.98f, -0.26f, 0.74f, -0.2f);
        f.Light(0.63f, -0.34f, 0.035f);
    }

    /// <summary>Draws a bird that has spread its tail for everybody.</summary>
    public static void Fantail(Figure f, Dice dice)
    {
        for (var row = 0; row < 2; row++)
        {
            for (var i = 0; i < 11 - row; i++)
            {
                // The back row has 11 feathers from -85 to 85 degrees, 17 apart. The front row has
                // 10, shorter by 0.34 and turned by half a step, 8.5, so each shows in a gap of
                // the row behind.
                f.In(0, 0.34f, 1.32f - row * 0.34f, -85 + row * 8.5f + i * 17, () =>
                {
                    // Comparing with row flips the pattern: the back row starts with Body and the
                    // front row with Pale.
                    f.Shape(i % 2 == row ? Ink.Body : Ink.Pale, 0, -0.1f, -0.11f, -0.62f, -0.1f, -0.92f, 0, -1, 0.1f, -0.92f, 0.11f, -0.62f);
                    f.Ball(Ink.Trim, 0, -0.82f, 0.06f, 0.08f);
                });
            }
        }
        f.Both(() => f.Limb(Ink.Metal, 0.1f, 0.7f, 0.03f, 0.12f, 0.98f, 0.028f));
        f.Shape(Ink.Body, 0, -0.42f, -0.12f, -0.3f, -0.13f, -0.06f, -0.32f, 0.3f, -0.24f, 0.66f, 0, 0.8f, 0.24f, 0.66f, 0.32f, 0.3f, 0.13f, -0.06f, 0.12f, -0.3f);
        f.Shape(Ink.Pale, 0, 0.06f, -0.16f, 0.32f, -0.12f, 0.58f, 0, 0.7f, 0.12f, 0.58f, 0.16f, 0.32f);
        for (var i = -1; i <= 1; i++) f.Limb(Ink.Metal, 0, -0.38f, 0.014f, i * 0.09f, -0.6f, 0.035f);
        f.Cut(Ink.Metal, -0.05f, -0.26f, 0.05f, -0.26f, 0, -0.12f);
        f.Both(() => f.Light(0.07f, -0.3f, 0.025f));
    }

    /// <summary>Draws so many birds that they darken the sky.</summary>
    public static void Flock(Figure f, Dice dice)
    {
        for (var i = 0; i < 13; i++)
        {
            // 5 and 13 share no factor, so the 13 birds take 13 different columns, and neighbours
            // in the loop stand far apart: 0, 5, 10, 2, 7. The four rows repeat in order, and a
            // small roll hides the grid.
            var (column, row) = (i * 5 % 13, i % 4);
            // Size grows with i from 0.2 to about 0.36, so the later birds, which may cover the
            // earlier ones, also look nearer.
            f.In(-0.86f + column * 0.143f, -0.72f + row * 0.44f + dice.Between(-0.08f, 0.08f), 0.2f + i * 0.013f, dice.Between(-18, 18), () =>
            {
                var ink = i % 3 == 0 ? Ink.Bone : i % 3 == 1 ? Ink.Body : Ink.Deep;
                f.Limb(ink, -1.1f, -0.5f, 0, -0.56f, -0.4f, 0.12f, 0, 0, 0.17f, 0.56f, -0.4f, 0.12f, 1.1f, -0.5f, 0);
                f.Shape(ink, 0.1f, -0.24f, -0.12f, -0.06f, -0.34f, 0.3f, -0.34f, 0.3f, -0.1f, 0.34f, 0.16f, 0.06f);
            });
        }
    }

    /// <summary>Draws a fledgling that has not left the nest, and says so.</summary>
    public static void Squab(Figure f, Dice dice)
    {
        f.Tuft(Ink.Pale, 0, 0.24f, 0.5f, 0.5f, 11);
        f.Both(() => f.Shape(Ink.Body, 0.3f, 0, 0.62f, -0.2f, 0.78f, -0.1f, 0.66f, 0.3f, 0.4f, 0.5f));
        f.Tuft(Ink.Body, 0, -0.4f, 0.4f, 0.36f, 11);
        for (var i = -1; i <= 1; i++) f.Limb(Ink.Body, i * 0.05f, -0.74f, 0.03f, i * 0.16f, -1, 0);
        f.Shape(Ink.Metal, -0.22f, -0.34f, 0, -0.5f, 0.22f, -0.34f, 0, -0.06f);
        // The dark shape lies inside the beak's and leaves a rim of it showing, which makes the
        // mouth look wide open.
        f.Shape(Ink.Deep, -0.15f, -0.33f, 0, -0.4f, 0.15f, -0.33f, 0, -0.14f);
        f.Both(() => f.Light(0.22f, -0.5f, 0.055f));
        // The nest comes after the bird and hides its lower half.
        f.Shape(Ink.Leather, -0.9f, 0.44f, -0.4f, 0.56f, 0, 0.6f, 0.4f, 0.56f, 0.9f, 0.44f, 0.76f, 0.84f, 0.36f, 1.02f, -0.36f, 1.02f, -0.76f, 0.84f);
        // The remainders of i shift the ends of the twigs, so the weave looks uneven without a
        // roll and stays the same each time.
        for (var i = 0; i < 8; i++) f.Limb(i % 2 == 0 ? Ink.Metal : Ink.Deep, -0.9f + i * 0.2f, 0.5f + i % 3 * 0.1f, 0.03f, -0.64f + i * 0.2f, 0.74f - i % 2 * 0.16f, 0.035f, -0.44f + i * 0.18f, 0.64f + i % 3 * 0.12f, 0);
    }

    /// <summary>Draws a raven with any other figure in its beak, as in "Raven/Key".</summary>
    public static void Raven(Figure f, Dice dice, Action<Figure, Dice> thing)
    {
        PerchedRaven(f);
        // At a scale of 0.44 around y = -0.02, a figure one unit high above its centre reaches up
        // to about -0.46, right under the beak's tip at -0.48.
        f.In(-0.72f, -0.02f, 0.44f, 0, () => f.Contrasting(() => thing(f, dice)));
    }
}

/*
 * Paints farm animals and a lion onto a Figure from fixed coordinates, with 0, 0 near the middle
 * and y growing downwards. Parts go on from back to front, so the order of the calls decides what
 * covers what. Ram and Goat share Face for the head, while Hen and Cockerel lay down their tails
 * and then call Fowl for the rest of the bird. Yard builds a scene by placing whole animals, its
 * own Hen among them, at reduced scale.
 */
namespace Corvane3.Media.Art;

/// <summary>What is fed in the morning and fetched home at night.</summary>
internal static class Farmyard
{
    /// <summary>Draws a dog that waits to be asked along.</summary>
    public static void Dog(Figure f, Dice dice)
    {
        // The tail goes first so that the body hides its root. A limb's numbers come in threes, x,
        // y and thickness, and the closing 0 brings the tip to a point.
        f.Limb(Ink.Body, 0.24f, 0.86f, 0.1f, 0.62f, 0.8f, 0.085f, 0.82f, 0.42f, 0.06f, 0.76f, 0.2f, 0);
        f.Both(() => f.Ball(Ink.Deep, 0.34f, 0.84f, 0.22f, 0.18f));
        f.Shape(Ink.Body, 0, -0.2f, -0.28f, -0.04f, -0.38f, 0.46f, -0.36f, 0.96f, 0.36f, 0.96f, 0.38f, 0.46f, 0.28f, -0.04f);
        f.Shape(Ink.Pale, 0, 0, -0.18f, 0.14f, -0.17f, 0.44f, 0, 0.66f, 0.17f, 0.44f, 0.18f, 0.14f);
        f.Both(() => f.Limb(Ink.Body, 0.15f, 0.4f, 0.11f, 0.15f, 0.92f, 0.09f));
        f.Both(() => f.Ball(Ink.Pale, 0.16f, 0.95f, 0.12f, 0.07f));
        f.Limb(Ink.Trim, -0.26f, -0.02f, 0.055f, 0, 0.08f, 0.06f, 0.26f, -0.02f, 0.055f);
        f.Ball(Ink.Metal, 0, 0.17f, 0.07f);
        f.Shape(Ink.Body, 0, -0.8f, -0.26f, -0.74f, -0.36f, -0.44f, -0.24f, -0.12f, 0, 0, 0.24f, -0.12f, 0.36f, -0.44f, 0.26f, -0.74f);
        f.Shape(Ink.Skin, -0.08f, -0.08f, 0.08f, -0.08f, 0.09f, 0.1f, 0, 0.2f, -0.09f, 0.1f);
        f.Shape(Ink.Pale, 0, -0.72f, -0.07f, -0.44f, -0.22f, -0.26f, -0.19f, -0.06f, 0, -0.1f, 0.19f, -0.06f, 0.22f, -0.26f, 0.07f, -0.44f);
        f.Ball(Ink.Coal, 0, -0.31f, 0.1f, 0.07f);
        f.Line(Ink.Deep, 0.025f, 0, -0.26f, 0, -0.12f);
        f.Both(() => f.Light(0.17f, -0.48f, 0.04f));
        // The ears are rolled for once, outside Both, so the pair gets one answer. The first kind
        // hangs down to y -0.16; the second rises to -1.04, above the skull's top at -0.8.
        if (dice.Luck(0.6f)) f.Both(() => f.Shape(Ink.Deep, 0.18f, -0.76f, 0.4f, -0.78f, 0.56f, -0.5f, 0.52f, -0.16f, 0.4f, -0.16f, 0.34f, -0.5f));
        else f.Both(() => f.Shape(Ink.Deep, 0.14f, -0.74f, 0.24f, -1.04f, 0.42f, -1, 0.6f, -0.78f, 0.6f, -0.78f, 0.42f, -0.78f, 0.34f, -0.58f));
    }

    /// <summary>Draws everybody who should be behind the fence.</summary>
    public static void Yard(Figure f, Dice dice)
    {
        // In takes a place, a scale and a turn. Down the list the animals stand lower and get
        // smaller, from 0.68 to 0.32, so the hen comes out in front. One dice runs through the
        // calls, so a roll made for one animal changes what the next one gets.
        f.In(0.06f, -0.3f, 0.68f, 0, () => Neighbors.Ox(f, dice));
        f.In(-0.62f, 0.44f, 0.54f, 0, () => f.Contrasting(() => Neighbors.Goose(f, dice)));
        f.In(0.56f, 0.54f, 0.46f, 0, () => f.Contrasting(() => Wayside.Pig(f, dice)));
        f.In(-0.04f, 0.68f, 0.32f, 0, () => Hen(f, dice));
    }

    /// <summary>
    /// Seen from the side and facing right, so nothing is mirrored with Both and the legs are
    /// placed one by one. The far pair comes before the body and the near pair after it; the
    /// harness comes last.
    /// </summary>
    public static void Horse(Figure f, Dice dice)
    {
        f.Limb(Ink.Deep, -0.42f, 0.24f, 0.13f, -0.34f, 0.62f, 0.07f, -0.4f, 0.96f, 0.06f);
        f.Limb(Ink.Deep, 0.36f, 0.24f, 0.12f, 0.6f, 0.46f, 0.075f, 0.48f, 0.76f, 0.06f);
        f.Limb(Ink.Trim, -0.66f, -0.04f, 0.07f, -0.96f, 0.14f, 0.12f, -0.92f, 0.54f, 0.08f, -1.02f, 0.8f, 0);
        f.Limb(Ink.Body, -0.5f, 0.08f, 0.27f, 0, 0.12f, 0.25f, 0.3f, 0.04f, 0.27f, 0.5f, -0.32f, 0.18f, 0.62f, -0.68f, 0.14f);
        // Seven locks step down the neck, from a root at 0.56, -0.88 to one at 0.26, -0.1. Tips
        // move left by 0.06 a step and roots by 0.05, so lower locks sweep back further.
        for (var i = 0; i < 7; i++) f.Limb(Ink.Trim, 0.56f - i * 0.05f, -0.88f + i * 0.13f, 0.075f, 0.36f - i * 0.05f, -0.78f + i * 0.14f, 0.07f, 0.26f - i * 0.06f, -0.56f + i * 0.13f, 0);
        f.Cut(Ink.Body, 0.52f, -0.82f, 0.54f, -1.12f, 0.7f, -0.86f);
        f.Shape(Ink.Body, 0.56f, -0.9f, 0.5f, -0.66f, 0.64f, -0.5f, 0.84f, -0.42f, 1, -0.28f, 1.12f, -0.34f, 1.1f, -0.48f, 0.9f, -0.7f, 0.74f, -0.88f);
        f.Shape(Ink.Pale, 0.96f, -0.58f, 0.9f, -0.42f, 1, -0.28f, 1.12f, -0.34f, 1.1f, -0.48f);
        f.Ball(Ink.Coal, 1.05f, -0.42f, 0.024f);
        f.Light(0.74f, -0.7f, 0.036f);
        f.Limb(Ink.Body, -0.56f, 0.2f, 0.18f, -0.66f, 0.6f, 0.085f, -0.6f, 0.92f, 0.065f);
        f.Limb(Ink.Body, 0.22f, 0.2f, 0.14f, 0.22f, 0.6f, 0.08f, 0.2f, 0.92f, 0.065f);
        // The hooves cover the ends of the near legs, at x -0.6 and 0.2, and must move with them.
        // They reach further to the right, the way the horse faces.
        foreach (var x in new[] { -0.58f, 0.22f }) f.Cut(Ink.Coal, x - 0.09f, 0.9f, x + 0.07f, 0.9f, x + 0.13f, 1.02f, x - 0.1f, 1.02f);
        f.Line(Ink.Leather, 0.035f, 0.86f, -0.72f, 0.76f, -0.46f);
        f.Line(Ink.Leather, 0.035f, 0.82f, -0.58f, 0.5f, -0.4f, 0.2f, -0.2f);
        f.Shape(Ink.Trim, -0.32f, -0.2f, 0.08f, -0.2f, 0.1f, 0.16f, -0.34f, 0.16f);
    }

    /// <summary>Draws a ram with its head down and its horns first.</summary>
    public static void Ram(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Coal, 0.3f, 0.6f, 0.11f, 0.32f, 0.95f, 0.09f));
        f.Tuft(Ink.Bone, 0, 0.2f, 0.78f, 0.62f, 12);
        f.Tuft(Ink.Pale, 0, 0.3f, 0.5f, 0.42f, 9);
        Face(f);
        f.Tuft(Ink.Bone, 0, -0.5f, 0.24f, 0.17f, 8);
        f.Both(() =>
        {
            f.Limb(Ink.Metal, 0.12f, -0.5f, 0.11f, 0.36f, -0.78f, 0.14f, 0.72f, -0.72f, 0.14f, 0.92f, -0.4f, 0.125f, 0.78f, -0.08f, 0.105f, 0.5f, -0.08f, 0.075f, 0.46f, -0.3f, 0.045f, 0.6f, -0.36f, 0);
            // The ridges are set by hand along the horn's curve, from the outer edge inwards, so a
            // change to the horn's points needs a change here too.
            foreach (var (x, y, toX, toY) in new[] { (0.32f, -0.9f, 0.38f, -0.66f), (0.54f, -0.94f, 0.54f, -0.68f), (0.84f, -0.82f, 0.7f, -0.6f), (1.02f, -0.5f, 0.82f, -0.44f), (0.98f, -0.2f, 0.8f, -0.26f), (0.74f, 0.02f, 0.7f, -0.18f) })
                f.Line(Ink.Deep, 0.028f, x, y, toX, toY);
        });
    }

    /// <summary>Draws a goat with the end of a rope in its mouth.</summary>
    public static void Goat(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Deep, 0.22f, 0.6f, 0.1f, 0.24f, 0.95f, 0.08f));
        f.Shape(Ink.Body, 0, -0.2f, -0.3f, 0, -0.48f, 0.4f, -0.36f, 0.76f, 0.36f, 0.76f, 0.48f, 0.4f, 0.3f, 0);
        // Unlike the ram's, these horns come before Face, so the skull, whose top is at y -0.62,
        // covers their roots at -0.56.
        f.Both(() => f.Limb(Ink.Bone, 0.1f, -0.56f, 0.08f, 0.24f, -0.86f, 0.07f, 0.5f, -1.08f, 0.045f, 0.74f, -1.1f, 0));
        Face(f);
        f.Limb(Ink.Bone, 0, 0.14f, 0.11f, 0, 0.34f, 0.07f, 0.03f, 0.56f, 0);
        f.Limb(Ink.Metal, -0.06f, 0.1f, 0.045f, -0.4f, 0.2f, 0.05f, -0.6f, 0.5f, 0.05f, -0.46f, 0.86f, 0.05f, -0.8f, 0.94f, 0.045f);
        // The rope frays from its last point, -0.8, 0.94, which is repeated here; the strands end
        // at y 0.86, 0.93 and 1.
        for (var i = 0; i < 3; i++) f.Line(Ink.Metal, 0.025f, -0.8f, 0.94f, -1, 0.86f + i * 0.07f);
    }

    public static void Hen(Figure f, Dice dice)
    {
        for (var i = 0; i < 4; i++) f.Limb(i % 2 == 0 ? Ink.Deep : Ink.Trim, -0.4f, 0.2f, 0.14f, -0.72f - i * 0.05f, -0.16f + i * 0.13f, 0.11f, -0.84f - i * 0.05f, -0.42f + i * 0.17f, 0.03f);
        Fowl(f, 0.14f);
        f.Ball(Ink.Bone, -0.5f, 0.9f, 0.16f, 0.12f);
    }

    public static void Cockerel(Figure f, Dice dice)
    {
        // Three inks take turns by i % 3. The feathers arch before they fall: the first climbs to
        // y -0.66 and drops to its tip at -1.1, -0.16.
        for (var i = 0; i < 6; i++)
            f.Limb(i % 3 == 0 ? Ink.Trim : i % 3 == 1 ? Ink.Deep : Ink.Pale, -0.36f, 0.16f, 0.1f, -0.66f - i * 0.03f, -0.62f + i * 0.12f, 0.11f, -0.98f, -0.66f + i * 0.18f, 0.08f, -1.1f + i * 0.02f, -0.16f + i * 0.15f, 0);
        Fowl(f, 0.21f);
        // The strokes start at x 0.9, where Fowl's beak ends, and fan out from 0.12 apart to 0.2
        // apart.
        for (var i = 0; i < 3; i++) f.Line(Ink.Glow, 0.035f, 0.9f, -0.74f + i * 0.12f, 1.1f, -0.86f + i * 0.2f);
    }

    /// <summary>Draws a lion, who was made for a house front and means to keep it.</summary>
    public static void Lion(Figure f, Dice dice)
    {
        f.Limb(Ink.Metal, 0.2f, 0.88f, 0.08f, 0.66f, 0.9f, 0.07f, 0.86f, 0.56f, 0.05f, 0.76f, 0.3f, 0.045f);
        f.Tuft(Ink.Russet, 0.76f, 0.18f, 0.14f, 0.17f, 6);
        f.Shape(Ink.Metal, 0, -0.2f, -0.3f, 0, -0.42f, 0.46f, -0.42f, 0.98f, -0.42f, 0.98f, 0.42f, 0.98f, 0.42f, 0.98f, 0.42f, 0.46f, 0.3f, 0);
        f.Both(() => f.Limb(Ink.Metal, 0.18f, 0.36f, 0.13f, 0.18f, 0.9f, 0.11f));
        f.Both(() => f.Ball(Ink.Bone, 0.19f, 0.95f, 0.14f, 0.075f));
        // The mane must lie over the body but under the ears and face, which it would otherwise
        // hide.
        f.Tuft(Ink.Russet, 0, -0.34f, 0.7f, 0.66f, 15);
        f.Tuft(Ink.Leather, 0, -0.36f, 0.5f, 0.48f, 13);
        f.Both(() => f.Ball(Ink.Metal, 0.28f, -0.7f, 0.1f));
        f.Shape(Ink.Metal, 0, -0.74f, -0.28f, -0.62f, -0.34f, -0.34f, -0.2f, -0.04f, 0, 0.04f, 0.2f, -0.04f, 0.34f, -0.34f, 0.28f, -0.62f);
        f.Both(() => f.Ball(Ink.Bone, 0.1f, -0.12f, 0.13f, 0.1f));
        f.Cut(Ink.Coal, -0.1f, -0.28f, 0.1f, -0.28f, 0, -0.16f);
        f.Line(Ink.Deep, 0.025f, 0, -0.16f, 0, -0.04f);
        f.Both(() => f.Light(0.15f, -0.42f, 0.04f));
    }

    /// <summary>
    /// Draws the ears first so that the skull covers their inner ends. The head spans y -0.62 to
    /// 0.2, and Ram and Goat fit wool, horns, beard and rope to those numbers, so a change here
    /// touches both.
    /// </summary>
    private static void Face(Figure f)
    {
        f.Both(() => f.Shape(Ink.Deep, 0.14f, -0.42f, 0.4f, -0.44f, 0.56f, -0.26f, 0.56f, -0.26f, 0.34f, -0.2f, 0.16f, -0.26f));
        f.Shape(Ink.Body, 0, -0.62f, -0.2f, -0.52f, -0.23f, -0.24f, -0.14f, 0.1f, 0, 0.2f, 0.14f, 0.1f, 0.23f, -0.24f, 0.2f, -0.52f);
        f.Shape(Ink.Pale, 0, -0.08f, -0.13f, 0.02f, -0.1f, 0.14f, 0, 0.2f, 0.1f, 0.14f, 0.13f, 0.02f);
        f.Both(() => f.Dot(Ink.Coal, 0.05f, 0.06f, 0.025f));
        f.Both(() => f.Light(0.13f, -0.28f, 0.035f));
    }

    /// <summary>Draws a hen without her tail, with a comb of a size.</summary>
    private static void Fowl(Figure f, float comb)
    {
        foreach (var x in new[] { -0.06f, 0.16f })
        {
            f.Limb(Ink.Metal, x, 0.6f, 0.04f, x, 0.94f, 0.03f);
            for (var i = -1; i <= 1; i++) f.Limb(Ink.Metal, x, 0.92f, 0.028f, x + 0.04f + i * 0.12f, 1.02f, 0);
        }
        // Height and thickness both grow with comb: the tops stand at y -0.74 - comb, so -0.88 for
        // the hen's 0.14 and -0.95 for the cockerel's 0.21. The body comes next and hides the
        // roots at -0.66.
        for (var i = 0; i < 3; i++) f.Limb(Ink.Russet, 0.42f + i * 0.11f, -0.66f, comb * 0.5f, 0.38f + i * 0.13f, -0.74f - comb, comb * 0.34f);
        f.Shape(Ink.Body, 0.46f, -0.74f, 0.26f, -0.56f, 0.14f, -0.1f, -0.2f, 0, -0.6f, -0.04f, -0.6f, 0.3f, -0.3f, 0.66f, 0.2f, 0.7f, 0.52f, 0.4f, 0.6f, -0.1f, 0.68f, -0.56f);
        f.Shape(Ink.Trim, -0.5f, 0.1f, -0.1f, 0.04f, 0.26f, 0.18f, 0.2f, 0.44f, -0.16f, 0.5f, -0.5f, 0.4f, -0.66f, 0.22f, -0.66f, 0.22f);
        for (var i = 0; i < 3; i++) f.Line(Ink.Deep, 0.022f, -0.42f + i * 0.18f, 0.42f, -0.3f + i * 0.18f, 0.3f, -0.16f + i * 0.14f, 0.22f);
        f.Cut(Ink.Metal, 0.64f, -0.64f, 0.9f, -0.54f, 0.64f, -0.48f);
        f.Ball(Ink.Russet, 0.62f, -0.38f, 0.065f, 0.11f);
        f.Light(0.53f, -0.6f, 0.04f);
    }
}

/*
 * Draws a cat, an ox, a goose, a coach and a ferryman on a Figure, one independent method for
 * each, with nothing shared but the Figure and Dice passed in. Parts are laid down from back to
 * front in a space where y grows downward and the ground is near y = 1. Dice mostly chooses extras
 * such as a bell, a scarf or luggage. Many Shape outlines list a point twice in a row, and whoever
 * moves such a point has to move both copies.
 */
namespace Corvane3.Media.Art;

/// <summary>Whom one meets on the moor roads.</summary>
internal static class Neighbors
{
    /// <summary>
    /// Seen from the front and sitting: the tail goes first to lie behind the body, and the head
    /// comes after the ears so that it hides their roots.
    /// </summary>
    public static void Cat(Figure f, Dice dice)
    {
        f.Limb(Ink.Deep, 0.2f, 0.88f, 0.1f, 0.66f, 0.86f, 0.1f, 0.8f, 0.5f, 0.08f, 0.66f, 0.2f, 0.07f, 0.84f, -0.02f, 0.03f);
        f.Shape(Ink.Body, 0, -0.2f, -0.24f, -0.04f, -0.4f, 0.44f, -0.42f, 0.98f, -0.42f, 0.98f, 0.42f, 0.98f, 0.42f, 0.98f, 0.4f, 0.44f, 0.24f, -0.04f);
        f.Shape(Ink.Pale, 0, 0, -0.15f, 0.14f, -0.16f, 0.46f, 0, 0.68f, 0.16f, 0.46f, 0.15f, 0.14f);
        f.Both(() => f.Limb(Ink.Body, 0.13f, 0.4f, 0.1f, 0.14f, 0.92f, 0.085f));
        f.Both(() => f.Ball(Ink.Pale, 0.15f, 0.95f, 0.1f, 0.06f));
        f.Both(() => f.Cut(Ink.Body, 0.06f, -0.62f, 0.36f, -1.04f, 0.38f, -0.4f));
        f.Both(() => f.Cut(Ink.Trim, 0.15f, -0.66f, 0.31f, -0.88f, 0.32f, -0.54f));
        f.Shape(Ink.Body, 0, -0.74f, -0.28f, -0.66f, -0.42f, -0.38f, -0.28f, -0.12f, 0, -0.04f, 0.28f, -0.12f, 0.42f, -0.38f, 0.28f, -0.66f);
        f.Both(() => f.Shape(Ink.Glow, 0.06f, -0.38f, 0.06f, -0.38f, 0.16f, -0.5f, 0.29f, -0.46f, 0.29f, -0.46f, 0.2f, -0.34f));
        // The pupil is a limb that is thin at both ends and 0.022 wide in the middle, which makes
        // an upright slit. It must follow the glowing eye to show.
        f.Both(() => f.Limb(Ink.Deep, 0.175f, -0.47f, 0.006f, 0.175f, -0.42f, 0.022f, 0.175f, -0.37f, 0.006f));
        f.Cut(Ink.Trim, -0.045f, -0.25f, 0.045f, -0.25f, 0, -0.2f);
        // The whiskers fan out: roots are 0.02 apart, tips 0.09 apart, from y = -0.3 to -0.12. The
        // loop runs inside the callback, so i belongs to that one call.
        f.Both(() => { for (var i = 0; i < 3; i++) f.Line(Ink.Bone, 0.012f, 0.1f, -0.2f + i * 0.02f, 0.5f, -0.3f + i * 0.09f); });
        f.Limb(Ink.Trim, -0.2f, -0.06f, 0.045f, 0, 0.02f, 0.05f, 0.2f, -0.06f, 0.045f);
        // The bell hangs just below the lowest point of the collar at (0, 0.02), so the two have
        // to move together.
        if (dice.Luck(0.6f)) f.In(0, 0.14f, 0.13f, 0, () => Things.Bell(f));
    }

    /// <summary>Draws an ox.</summary>
    public static void Ox(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Deep, 0.34f, 0.5f, 0.17f, 0.36f, 0.97f, 0.12f));
        // The lower edge zigzags between about y = 0.66 and 0.84 to give a shaggy hem, which falls
        // over the tops of the legs drawn before it.
        f.Shape(Ink.Body, 0, -0.56f, -0.44f, -0.48f, -0.74f, 0, -0.68f, 0.5f, -0.5f, 0.78f, -0.5f, 0.78f, -0.34f, 0.66f, -0.2f, 0.84f, -0.2f, 0.84f, 0, 0.68f, 0.2f, 0.84f, 0.2f, 0.84f, 0.34f, 0.66f, 0.5f, 0.78f, 0.5f, 0.78f, 0.68f, 0.5f, 0.74f, 0, 0.44f, -0.48f);
        for (var i = 0; i < 4; i++) f.Both(() => f.Line(Ink.Deep, 0.025f, 0.4f + i * 0.08f, -0.1f + i * 0.06f, 0.44f + i * 0.06f, 0.4f));
        // The horns start at x = 0.2, inside the head's outline. The head is drawn later and
        // covers these roots, as it does those of the ears.
        f.Both(() => f.Limb(Ink.Bone, 0.2f, -0.4f, 0.1f, 0.68f, -0.42f, 0.09f, 0.96f, -0.62f, 0.06f, 1.04f, -0.98f, 0));
        f.Both(() => f.Shape(Ink.Deep, 0.24f, -0.3f, 0.46f, -0.3f, 0.62f, -0.16f, 0.62f, -0.16f, 0.42f, -0.1f, 0.26f, -0.16f));
        f.Shape(Ink.Body, 0, -0.56f, -0.28f, -0.46f, -0.3f, -0.14f, -0.2f, 0.3f, 0, 0.42f, 0.2f, 0.3f, 0.3f, -0.14f, 0.28f, -0.46f);
        f.Shape(Ink.Pale, -0.18f, 0.12f, 0, 0.06f, 0.18f, 0.12f, 0.22f, 0.3f, 0, 0.42f, -0.22f, 0.3f);
        f.Both(() => f.Ball(Ink.Deep, 0.09f, 0.22f, 0.035f));
        // An open line with both ends at y = 0.28, just below the nostrils, reads as a ring
        // through the nose.
        f.Line(Ink.Metal, 0.035f, -0.08f, 0.28f, -0.06f, 0.44f, 0.06f, 0.44f, 0.08f, 0.28f);
        f.Both(() => f.Light(0.17f, -0.1f, 0.035f));
        f.Shape(Ink.Trim, 0, -0.66f, -0.26f, -0.54f, -0.26f, -0.2f, -0.26f, -0.2f, -0.14f, -0.28f, -0.08f, -0.04f, -0.08f, -0.04f, 0.02f, -0.24f, 0.12f, -0.06f, 0.12f, -0.06f, 0.16f, -0.28f, 0.26f, -0.2f, 0.26f, -0.2f, 0.26f, -0.54f);
    }

    public static void Goose(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Metal, 0.12f, 0.66f, 0.04f, 0.12f, 0.94f, 0.035f));
        f.Both(() => f.Cut(Ink.Metal, 0.12f, 0.88f, 0.34f, 1.02f, 0, 1.02f));
        f.Shape(Ink.Bone, -1, -0.02f, -1, -0.02f, -0.6f, 0.06f, -0.1f, -0.06f, 0.34f, 0.06f, 0.46f, 0.34f, 0.28f, 0.66f, -0.14f, 0.76f, -0.56f, 0.6f, -0.8f, 0.3f);
        // One limb of four points makes the curved neck. It starts inside the body and ends near
        // the head's centre, and since it has the body's ink no joint shows.
        f.Limb(Ink.Bone, 0.28f, 0.32f, 0.2f, 0.42f, -0.04f, 0.13f, 0.3f, -0.4f, 0.095f, 0.42f, -0.72f, 0.1f);
        f.Ball(Ink.Bone, 0.46f, -0.78f, 0.17f, 0.15f);
        f.Shape(Ink.Metal, 0.58f, -0.86f, 0.74f, -0.82f, 0.96f, -0.72f, 0.96f, -0.72f, 0.76f, -0.68f, 0.58f, -0.7f);
        f.Ball(Ink.Deep, 0.5f, -0.82f, 0.03f);
        f.Shape(Ink.Pale, -0.88f, 0.12f, -0.88f, 0.12f, -0.4f, 0.06f, 0.1f, 0.12f, 0.2f, 0.36f, -0.1f, 0.52f, -0.5f, 0.42f);
        for (var i = 0; i < 4; i++) f.Line(Ink.Deep, 0.018f, -0.6f + i * 0.16f, 0.36f + i * 0.02f, -0.36f + i * 0.16f, 0.24f, -0.2f + i * 0.1f, 0.16f);
        // The goose carries a lantern near the tip of its beak or else wears a scarf, never both.
        // The lantern's place depends on the beak's tip at (0.96, -0.72).
        if (dice.Luck(0.5f)) f.In(0.84f, -0.7f, 1.5f, 0, () => Gear.Lantern(f));
        else f.Shape(Ink.Trim, 0.22f, -0.34f, 0.3f, -0.26f, 0.44f, -0.34f, 0.46f, -0.22f, 0.56f, 0.06f, 0.56f, 0.06f, 0.42f, 0.04f, 0.42f, 0.04f, 0.34f, -0.16f, 0.2f, -0.22f);
    }

    /// <summary>Draws a coach without horses.</summary>
    public static void Coach(Figure f, Dice dice)
    {
        f.Limb(Ink.Deep, -0.3f, 0.6f, 0.04f, 0.6f, 0.62f, 0.045f, 1.06f, 0.44f, 0.03f);
        f.Shape(Ink.Deep, 0.42f, 0.2f, 0.7f, 0.16f, 0.9f, 0.3f, 0.86f, 0.5f, 0.86f, 0.5f, 0.4f, 0.5f, 0.4f, 0.5f);
        f.Limb(Ink.Trim, -0.74f, -0.52f, 0.06f, 0, -0.62f, 0.07f, 0.5f, -0.52f, 0.06f);
        f.Shape(Ink.Body, -0.7f, -0.48f, -0.7f, -0.48f, 0.46f, -0.48f, 0.46f, -0.48f, 0.44f, 0.1f, 0.3f, 0.5f, -0.1f, 0.62f, -0.5f, 0.5f, -0.68f, 0.1f);
        // The door goes over the body and the first window over the door, so these three must keep
        // their order. The other two windows sit on either side.
        f.Cut(Ink.Pale, -0.28f, -0.4f, 0.1f, -0.4f, 0.1f, 0.5f, -0.28f, 0.5f);
        f.Cut(Ink.Glow, -0.22f, -0.32f, 0.04f, -0.32f, 0.04f, -0.02f, -0.22f, -0.02f);
        f.Cut(Ink.Glow, -0.6f, -0.32f, -0.36f, -0.32f, -0.36f, -0.04f, -0.58f, -0.04f);
        f.Cut(Ink.Glow, 0.18f, -0.32f, 0.38f, -0.32f, 0.37f, -0.04f, 0.18f, -0.04f);
        f.Ball(Ink.Metal, 0.04f, 0.16f, 0.03f);
        foreach (var (x, radius) in new[] { (-0.52f, 0.4f), (0.6f, 0.32f) })
        {
            // The centre is lifted by the radius so that both wheels touch the ground at y = 1:
            // the large one sits at 0.6, the small one at 0.68.
            var y = 1 - radius;
            f.Ball(Ink.Trim, x, y, radius);
            f.Ball(Ink.Deep, x, y, radius * 0.8f);
            // Ten spokes, 36 degrees apart, with up to 3 degrees of unevenness rolled for each. In
            // units of the radius they end at 0.86, within the rim that the dark disc leaves
            // between 0.8 and 1.
            for (var i = 0; i < 10; i++) f.In(x, y, radius, i * 36 + dice.Between(0, 3), () => f.Limb(Ink.Trim, 0, 0, 0.07f, 0, -0.86f, 0.06f));
            f.Ball(Ink.Metal, x, y, radius * 0.2f);
        }
        f.In(0.56f, -0.36f, 1.3f, 0, () => Gear.Lantern(f));
        // Three trunks stand 0.32 apart on the roof. The middle one is Bone and reaches y = -0.9,
        // the outer two are Metal and reach -0.8.
        if (dice.Luck(0.5f)) for (var i = 0; i < 3; i++) f.Cut(i % 2 == 0 ? Ink.Metal : Ink.Bone, -0.56f + i * 0.32f, -0.58f, -0.3f + i * 0.32f, -0.58f, -0.32f + i * 0.32f, -0.8f - i % 2 * 0.1f, -0.54f + i * 0.32f, -0.8f - i % 2 * 0.1f);
    }

    /// <summary>Draws a ferryman in his boat.</summary>
    public static void Ferry(Figure f, Dice dice)
    {
        // The pole comes first, so that sleeves and hands close over it and the boat hides its
        // lower part.
        f.Limb(Ink.Deep, 0.62f, -1.08f, 0.022f, 0.3f, 1.06f, 0.026f);
        f.Shape(Ink.Trim, 0, -0.66f, -0.2f, -0.5f, -0.28f, -0.1f, -0.42f, 0.56f, -0.42f, 0.56f, 0.4f, 0.56f, 0.4f, 0.56f, 0.28f, -0.1f, 0.2f, -0.5f);
        for (var i = 0; i < 3; i++) f.Line(Ink.Deep, 0.02f, -0.1f + i * 0.1f, -0.2f, -0.18f + i * 0.18f, 0.5f);
        f.Limb(Ink.Trim, 0.14f, -0.34f, 0.1f, 0.38f, -0.2f, 0.085f, 0.5f, -0.3f, 0.06f);
        f.Limb(Ink.Trim, -0.14f, -0.34f, 0.1f, 0.06f, -0.06f, 0.085f, 0.42f, 0.02f, 0.06f);
        // Both hands lie on the pole's line: at y = -0.3 it passes x = 0.50, at y = 0.02 it passes
        // x = 0.46. If the pole is tilted, hands and sleeves must follow.
        f.Ball(Ink.Bone, 0.51f, -0.31f, 0.05f);
        f.Ball(Ink.Bone, 0.45f, 0.02f, 0.05f);
        f.Shape(Ink.Trim, 0, -0.98f, 0, -0.98f, -0.22f, -0.78f, -0.24f, -0.5f, 0, -0.4f, 0.24f, -0.5f, 0.22f, -0.78f);
        f.Shape(Ink.Deep, 0.02f, -0.84f, -0.11f, -0.7f, -0.09f, -0.52f, 0.1f, -0.52f, 0.14f, -0.7f);
        f.Both(() => f.Light(0.05f, -0.66f, 0.02f));
        // The hull follows the ferryman because its upper edge, at y = 0.44 to 0.52, has to cover
        // the robe's hem at 0.56 for him to stand inside.
        f.Shape(Ink.Body, -1.1f, 0.16f, -1.1f, 0.16f, -0.84f, 0.44f, 0, 0.52f, 0.84f, 0.44f, 1.1f, 0.16f, 1.1f, 0.16f, 0.9f, 0.74f, 0.56f, 0.92f, -0.56f, 0.92f, -0.9f, 0.74f);
        f.Line(Ink.Deep, 0.025f, -0.94f, 0.6f, 0, 0.7f, 0.94f, 0.6f);
        // The rail repeats the points of the hull's upper edge, so a new hull shape needs the same
        // change here.
        f.Limb(Ink.Metal, -1.1f, 0.18f, 0.04f, -0.84f, 0.44f, 0.04f, 0, 0.52f, 0.04f, 0.84f, 0.44f, 0.04f, 1.1f, 0.18f, 0.04f);
        // A bent post rises from the left end of the boat to (-0.84, -0.3), where the lantern
        // hangs.
        f.Line(Ink.Deep, 0.03f, -1.06f, 0.2f, -1.02f, -0.24f, -0.84f, -0.3f);
        f.In(-0.84f, -0.28f, 1.5f, 0, () => Gear.Lantern(f));
    }
}

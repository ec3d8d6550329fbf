/*
 * Draws one place, such as a lighthouse or a mill, onto the figure it is given. Draw lets the dice
 * pick a method from a table, and a caller can also ask for a place by name. Each method builds
 * its picture from back to front, so the order of its statements decides what covers what. Y grows
 * downwards: the ground lies near 1, and a height is subtracted from it. Nothing is kept between
 * calls, and variation comes from the dice, so adding or moving a draw changes what later draws
 * receive.
 */
namespace Corvane3.Media.Art;

/// <summary>What field spells show: places that people give directions by.</summary>
internal static class Places
{
    /// <summary>
    /// The position is what the dice select, so reordering or inserting entries changes which place
    /// a given draw yields.
    /// </summary>
    private static readonly Action<Figure, Dice>[] All = [Gate, Lighthouse, Mill, Tree, Castle, Bridge];

    public static void Draw(Figure f, Dice dice) => All[dice.Way(All.Length)](f, dice);

    public static void Gate(Figure f, Dice dice)
    {
        // Each step inwards is taller: x runs 0.86, 0.73, 0.60 while the height runs 0.50, 0.67,
        // 0.84. The lambda reads the shared loop variable, so it has to run before the loop moves
        // on.
        for (var i = 0; i < 3; i++) f.Both(() => Stone(f, 0.86f - i * 0.13f, 0.9f, 0.1f, 0.5f + i * 0.17f, Ink.Deep));
        f.Cut(Ink.Glow, -0.28f, 1, -0.26f, -0.5f, 0.26f, -0.5f, 0.28f, 1);
        f.Both(() => Stone(f, 0.44f, 1, 0.19f, 1.6f, Ink.Body));
        // The posts peak at 1 - 1.6 = -0.6, inside this slab, which hides their uneven tops.
        f.Cut(Ink.Pale, -0.78f, -0.52f, -0.74f, -0.8f, 0.72f, -0.86f, 0.8f, -0.54f);
        for (var i = 0; i < 4; i++) f.Both(() => f.Line(Ink.Glow, 0.03f, 0.36f, -0.3f + i * 0.28f, 0.5f, -0.2f + i * 0.28f, 0.42f, -0.1f + i * 0.28f));
        f.Light(0, -0.7f, 0.05f);
    }

    public static void Lighthouse(Figure f, Dice dice)
    {
        foreach (var side in new[] { -1, 1 }) f.Cut(Ink.Glow, 0, -0.66f, side * 1.5f, -0.98f + dice.Between(-0.1f, 0.1f), side * 1.5f, -0.6f);
        f.Shape(Ink.Deep, -0.9f, 1.05f, -0.9f, 1.05f, -0.56f, 0.76f, -0.2f, 0.64f, 0.3f, 0.66f, 0.64f, 0.8f, 0.96f, 1.05f, 0.96f, 1.05f);
        f.Cut(Ink.Body, -0.26f, 0.74f, -0.16f, -0.46f, 0.16f, -0.46f, 0.26f, 0.74f);
        // The tower loses 0.1 of half width over a height of 1.2, hence 0.03 for each band 0.36
        // further up. Change the tower's outline and these figures must follow, or the bands stick
        // out.
        for (var i = 0; i < 3; i++) f.Cut(Ink.Bone, -0.235f + i * 0.03f, 0.5f - i * 0.36f, 0.235f - i * 0.03f, 0.5f - i * 0.36f, 0.222f - i * 0.03f, 0.32f - i * 0.36f, -0.222f + i * 0.03f, 0.32f - i * 0.36f);
        f.Cut(Ink.Metal, -0.25f, -0.46f, 0.25f, -0.46f, 0.22f, -0.54f, -0.22f, -0.54f);
        f.Cut(Ink.Deep, -0.14f, -0.54f, 0.14f, -0.54f, 0.14f, -0.8f, -0.14f, -0.8f);
        f.Cut(Ink.Metal, -0.2f, -0.8f, 0, -1.04f, 0.2f, -0.8f);
        f.Light(0, -0.67f, 0.09f);
        f.Cut(Ink.Trim, 0.3f, 0.72f, 0.3f, 0.46f, 0.5f, 0.32f, 0.7f, 0.46f, 0.7f, 0.78f);
        f.Light(0.5f, 0.58f, 0.035f);
    }

    public static void Mill(Figure f, Dice dice)
    {
        f.Shape(Ink.Deep, -1.1f, 1.05f, -1.1f, 1.05f, -0.5f, 0.7f, 0.4f, 0.66f, 1.1f, 1.05f, 1.1f, 1.05f);
        f.Cut(Ink.Body, -0.36f, 0.76f, -0.22f, -0.28f, 0.22f, -0.28f, 0.36f, 0.76f);
        f.Cut(Ink.Trim, -0.28f, -0.26f, 0, -0.66f, 0.28f, -0.26f);
        f.Cut(Ink.Deep, -0.1f, 0.76f, -0.1f, 0.44f, 0, 0.36f, 0.1f, 0.44f, 0.1f, 0.76f);
        f.Light(0, 0.1f, 0.045f);
        // Drawn once, before the loop, so the four sails stay at right angles. A quarter turn is
        // enough, as the cross looks the same after 90 degrees.
        var turn = dice.Between(0, 90);
        for (var i = 0; i < 4; i++) f.In(0, -0.28f, 0.86f, turn + i * 90, () =>
        {
            f.Limb(Ink.Deep, 0, 0, 0.03f, 0, -1, 0.02f);
            f.Cut(Ink.Bone, 0.02f, -0.24f, 0.24f, -0.26f, 0.24f, -0.98f, 0.02f, -0.98f);
            for (var bar = 0; bar < 4; bar++) f.Line(Ink.Deep, 0.02f, 0.02f, -0.4f - bar * 0.16f, 0.24f, -0.4f - bar * 0.16f);
        });
        // Shares its centre with the sails' origin and comes after them to cover where they meet.
        f.Ball(Ink.Metal, 0, -0.28f, 0.07f);
    }

    public static void Tree(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Deep, 0.1f, 0.8f, 0.12f, 0.4f, 0.98f, 0.06f, 0.8f, 1.04f, 0));
        f.Limb(Ink.Deep, 0, 1, 0.24f, 0.03f, 0.4f, 0.15f, -0.03f, -0.2f, 0.13f);
        f.Both(() => f.Limb(Ink.Deep, 0, 0.1f, 0.1f, 0.4f, -0.2f, 0.06f, 0.76f, -0.36f, 0));
        f.Tuft(Ink.Deep, 0, -0.4f, 0.98f, 0.5f, 15, dice.Next());
        // The draw sits inside the lambda, so each run of it takes a fresh number.
        f.Both(() => f.Tuft(Ink.Body, 0.46f, -0.42f, 0.44f, 0.3f, 11, dice.Next()));
        f.Tuft(Ink.Body, 0, -0.62f, 0.56f, 0.36f, 12, dice.Next());
        f.Tuft(Ink.Pale, -0.16f, -0.76f, 0.36f, 0.18f, 10, dice.Next());
        for (var i = 0; i < 7; i++)
        {
            // One y serves both the cord's end and the light, which keeps them joined; x runs
            // evenly from -0.72 to 0.72.
            var (x, y) = (-0.72f + i * 0.24f, dice.Between(0.02f, 0.3f));
            f.Line(Ink.Deep, 0.012f, x, -0.2f, x, y);
            f.Light(x, y, 0.04f);
        }
    }

    public static void Castle(Figure f, Dice dice)
    {
        f.Shape(Ink.Deep, -1.1f, 1.05f, -1.1f, 1.05f, -0.7f, 0.5f, 0, 0.34f, 0.7f, 0.5f, 1.1f, 1.05f, 1.1f, 1.05f);
        // The middle tower comes last, to stand before its neighbours, and its x of exactly 0 also
        // selects the pale ink below.
        foreach (var (x, top, half) in new[] { (-0.66f, -0.1f, 0.12f), (0.6f, -0.24f, 0.13f), (-0.34f, -0.44f, 0.14f), (0.28f, -0.36f, 0.13f), (0, -0.66f, 0.17f) })
        {
            f.Cut(x == 0 ? Ink.Pale : Ink.Body, x - half, 0.6f, x - half * 0.9f, top, x + half * 0.9f, top, x + half, 0.6f);
            f.Cut(Ink.Trim, x - half * 1.25f, top, x, top - half * 3, x + half * 1.25f, top);
            // A window that fails the roll skips its position draw too, so the number of draws
            // varies.
            for (var i = 0; i < 3; i++) if (dice.Luck(0.7f)) f.Light(x + dice.Between(-0.05f, 0.05f), top + 0.14f + i * 0.2f, 0.022f);
        }
        // Reaches from 0.3 to 0.8 and so covers the towers' feet at 0.6; it must follow them.
        f.Cut(Ink.Body, -0.8f, 0.8f, -0.8f, 0.3f, 0.76f, 0.3f, 0.76f, 0.8f);
        f.Cut(Ink.Glow, -0.12f, 0.8f, -0.12f, 0.54f, 0, 0.42f, 0.12f, 0.54f, 0.12f, 0.8f);
    }

    public static void Bridge(Figure f, Dice dice)
    {
        f.Shape(Ink.Body, -1.2f, 0.5f, -1.2f, 0.5f, -0.6f, 0.16f, 0, 0.02f, 0.6f, 0.16f, 1.2f, 0.5f, 1.2f, 0.5f, 1.2f, 1.04f, 1.2f, 1.04f, 0.9f, 1.04f, 0.9f, 1.04f, 0.6f, 0.6f, 0, 0.4f, -0.6f, 0.6f, -0.9f, 1.04f, -0.9f, 1.04f, -1.2f, 1.04f, -1.2f, 1.04f);
        // Squaring i makes the posts sink equally on both sides, along with the deck: tops go from
        // 0.02 in the middle to 0.345 at either end.
        for (var i = -5; i <= 5; i++) f.Limb(Ink.Pale, i * 0.2f, 0.02f + i * i * 0.013f, 0.03f, i * 0.2f, 0.2f + i * i * 0.012f, 0.03f);
        f.Limb(Ink.Pale, -1.1f, 0.3f, 0.035f, -0.6f, 0.04f, 0.035f, 0, -0.06f, 0.035f, 0.6f, 0.04f, 0.035f, 1.1f, 0.3f, 0.035f);
        f.Both(() => f.Limb(Ink.Deep, 0.6f, 0.1f, 0.03f, 0.6f, -0.6f, 0.025f));
        f.Both(() => f.In(0.6f, -0.56f, 1, 0, () => Gear.Lantern(f)));
        f.Cut(Ink.Trim, -0.2f, -0.06f, -0.24f, -0.66f, 0, -0.92f, 0.24f, -0.66f, 0.2f, -0.06f);
        f.Light(0, -0.42f, dice.Between(0.05f, 0.09f));
    }

    /// <summary>
    /// The peak is at foot - height, with shoulders slightly lower and unequal so the stone looks
    /// rough.
    /// </summary>
    private static void Stone(Figure f, float x, float foot, float half, float height, Ink ink) =>
        f.Cut(ink, x - half, foot, x - half * 0.84f, foot - height * 0.94f, x, foot - height, x + half * 0.8f, foot - height * 0.95f, x + half, foot);
}

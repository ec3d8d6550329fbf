/*
 * Builds four fixed emblems out of inked parts on a Figure: a stone, a quill, a thorny flower and
 * a fire. Coordinates lie roughly between -1 and 1 around the middle, with y growing downwards.
 * Each method takes a Figure and a Dice, the pair that FigureSheet hands to its figure drawings,
 * but draws nothing from the dice, so the shapes come out alike each time. Parts are added from
 * the large ones to the details.
 */
using Corvane3.Media.Art;

namespace Corvane3.Media.Looks;

/// <summary>Emblems that no card shows, and how an emblem is worked in metal.</summary>
internal static class Emblems
{
    public static void StandingStone(Figure f, Dice dice)
    {
        f.Shape(Ink.Deep, -0.82f, 0.98f, -0.5f, 0.8f, 0, 0.74f, 0.5f, 0.8f, 0.82f, 0.98f, 0.82f, 0.98f, 0, 1.06f, -0.82f, 0.98f);
        f.Both(() => f.Cut(Ink.Deep, 0.5f, 0.86f, 0.54f, 0.12f, 0.64f, 0, 0.76f, 0.16f, 0.8f, 0.9f));
        f.Cut(Ink.Body, -0.36f, 0.92f, -0.33f, -0.62f, -0.1f, -0.98f, 0.2f, -0.84f, 0.31f, -0.5f, 0.37f, 0.92f);
        // The upright at x = 0 carries both side strokes: the next two lines start on it, at y
        // -0.46 and 0.1, so they have to move along with it.
        f.Line(Ink.Glow, 0.07f, 0, -0.56f, 0, 0.56f);
        f.Line(Ink.Glow, 0.07f, 0, -0.46f, 0.2f, -0.24f, 0, -0.04f);
        f.Line(Ink.Glow, 0.07f, 0, 0.1f, -0.2f, 0.3f);
    }

    public static void Quill(Figure f, Dice dice) => f.In(0, 0, 1, 28, () =>
    {
        f.Shape(Ink.Pale, 0, -1.02f, 0, -1.02f, -0.26f, -0.7f, -0.34f, -0.2f, -0.28f, 0.24f, -0.06f, 0.52f, 0.06f,
            0.52f, 0.24f, 0.3f, 0.3f, -0.2f, 0.2f, -0.72f);
        // Barbs start 0.17 apart but their tips 0.18, so they flatten downwards: the first rises
        // by 0.2, from -0.5 to -0.7, and the last by 0.15, from 0.35 to 0.2.
        for (var i = 0; i < 6; i++) f.Both(() => f.Line(Ink.Deep, 0.022f, 0, -0.5f + i * 0.17f, 0.14f, -0.58f + i * 0.17f, 0.25f, -0.7f + i * 0.18f));
        // The shaft thickens from 0.01 at the top to 0.03 at y 0.78. The nib begins at 0.72, so
        // the two overlap without a gap.
        f.Limb(Ink.Metal, 0, -0.86f, 0.01f, 0, 0.2f, 0.026f, 0.01f, 0.78f, 0.03f);
        f.Cut(Ink.Metal, -0.05f, 0.72f, 0.07f, 0.72f, 0.02f, 1.02f);
        f.Light(0.02f, 1.05f, 0.04f);
    });

    public static void Thorn(Figure f, Dice dice)
    {
        f.Limb(Ink.Deep, 0, 1, 0.05f, -0.16f, 0.5f, 0.055f, 0.1f, 0.05f, 0.05f, 0, -0.5f, 0.035f);
        // The three thorns are rooted where the stem bends, left, right and near the middle. A
        // change to the stem's points calls for new roots here.
        f.Cut(Ink.Metal, -0.15f, 0.42f, -0.36f, 0.3f, -0.12f, 0.56f);
        f.Cut(Ink.Metal, 0.08f, 0.16f, 0.3f, 0.02f, 0.08f, 0, 0.06f, 0.1f);
        f.Cut(Ink.Metal, 0.02f, -0.2f, -0.2f, -0.34f, 0.04f, -0.34f);
        f.Both(() => f.Shape(Ink.Body, 0.06f, 0.52f, 0.06f, 0.52f, 0.34f, 0.24f, 0.66f, 0.3f, 0.82f, 0.42f, 0.82f, 0.42f, 0.6f, 0.6f, 0.3f, 0.64f));
        // Petals 0, 2 and 4 are Trim and 1 and 3 Pale. Five is odd, so the first and last, which
        // are neighbours, share a colour.
        for (var i = 0; i < 5; i++)
            f.In(0, -0.6f, 1, i * 72,
                () => f.Shape(i % 2 == 0 ? Ink.Trim : Ink.Pale, 0, 0, -0.2f, -0.16f, -0.16f, -0.4f, 0, -0.44f, 0.16f, -0.4f, 0.2f, -0.16f));
        f.Ball(Ink.Metal, 0, -0.6f, 0.12f);
        f.Light(0, -0.6f, 0.06f);
    }

    public static void Ember(Figure f, Dice dice)
    {
        f.Shape(Ink.Trim, 0.06f, -1.02f, 0.06f, -1.02f, 0.2f, -0.6f, 0.58f, -0.24f, 0.56f, 0.34f, 0.3f, 0.72f, 0,
            0.8f, -0.34f, 0.7f, -0.58f, 0.3f, -0.46f, -0.12f, -0.36f, -0.44f, -0.36f, -0.44f, -0.18f, -0.2f, 0, -0.5f);
        f.Shape(Ink.Metal, 0.04f, -0.42f, 0.04f, -0.42f, 0.34f, 0, 0.34f, 0.36f, 0, 0.66f, -0.32f, 0.36f, -0.26f, 0.02f, -0.1f, 0.12f);
        f.Shape(Ink.Glow, 0, 0.02f, 0, 0.02f, 0.16f, 0.3f, 0, 0.54f, -0.16f, 0.3f);
        // The logs' middle lies at y 0.82, just under the flame's foot at 0.8, so fire and wood
        // touch.
        f.Both(() => f.Limb(Ink.Deep, 0.66f, 0.98f, 0.07f, 0, 0.82f, 0.085f, -0.5f, 0.98f, 0.07f));
        f.Light(0.5f, -0.62f, 0.035f);
        f.Light(-0.46f, -0.74f, 0.025f);
    }
}

/*
 * Draws hats in the head's square, each built from back to front, since later shapes cover earlier
 * ones. DrawHead runs a hat's Front last, after hair and eyewear, and shifts it slightly further
 * with the gaze than the hair. A Back, which only the hood has, is drawn before the hair and the
 * body. CoversHair decides which part of the hairstyle is drawn beneath.
 */
namespace Corvane3.Media.Art;

internal sealed partial class Bust
{
    /// <summary>
    /// A look without any of these words gets no hat; unlike hair, there is no fallback. The four
    /// that leave the hair uncovered sit on the full hairstyle.
    /// </summary>
    public static readonly Dictionary<string, Hat> Hats = new()
    {
        ["cap"] = new(Cap), ["tophat"] = new(TopHat), ["straw"] = new(Straw), ["pointed"] = new(Pointed), ["helmet"] = new(Helmet),
        ["knitted"] = new(Knitted), ["kerchief"] = new(Kerchief), ["tricorn"] = new(Tricorn), ["hood"] = new(HoodRim, Back: Hood),
        ["wreath"] = new(Wreath, CoversHair: false), ["crown"] = new(Crown, CoversHair: false),
        ["goggles"] = new(Goggles, CoversHair: false), ["candles"] = new(Candles, CoversHair: false),
    };

    private static void Cap(Figure f)
    {
        f.Shape(Ink.Deep, -0.31f, -0.17f, -0.38f, -0.3f, -0.22f, -0.46f, 0.12f, -0.5f, 0.39f, -0.36f, 0.31f, -0.17f, 0, -0.24f);
        f.Shape(Ink.Trim, -0.32f, -0.16f, -0.32f, -0.16f, -0.18f, -0.27f, 0.18f, -0.27f, 0.32f, -0.16f, 0.32f, -0.16f, 0, -0.165f);
        f.Ball(Ink.Metal, 0, -0.35f, 0.04f);
    }

    private static void TopHat(Figure f)
    {
        f.Shape(Ink.Deep, -0.25f, -0.24f, -0.25f, -0.24f, -0.29f, -0.68f, -0.29f, -0.68f, 0, -0.72f, 0.29f, -0.68f,
            0.29f, -0.68f, 0.25f, -0.24f, 0.25f, -0.24f);
        // The band follows the crown's sides: these widen from 0.25 at -0.24 to 0.29 at -0.68,
        // which makes about 0.262 at -0.38. Change both shapes together.
        f.Cut(Ink.Trim, -0.25f, -0.24f, -0.262f, -0.38f, 0.262f, -0.38f, 0.25f, -0.24f);
        f.Limb(Ink.Deep, -0.44f, -0.29f, 0.016f, -0.3f, -0.225f, 0.04f, 0, -0.215f, 0.045f, 0.3f, -0.225f, 0.04f, 0.44f, -0.29f, 0.016f);
        f.Ball(Ink.Metal, 0.14f, -0.325f, 0.04f);
    }

    private static void Straw(Figure f)
    {
        f.Shape(Ink.Metal, -0.62f, -0.15f, -0.36f, -0.33f, 0.36f, -0.33f, 0.62f, -0.15f, 0.34f, -0.15f, 0, -0.19f, -0.34f, -0.15f);
        f.Shape(Ink.Metal, -0.28f, -0.28f, -0.28f, -0.28f, -0.21f, -0.52f, 0, -0.57f, 0.21f, -0.52f, 0.28f, -0.28f, 0.28f, -0.28f, 0, -0.28f);
        f.Limb(Ink.Trim, -0.25f, -0.32f, 0.035f, 0, -0.305f, 0.04f, 0.25f, -0.32f, 0.035f);
    }

    private static void Pointed(Figure f)
    {
        f.Shape(Ink.Body, -0.29f, -0.24f, -0.29f, -0.24f, -0.14f, -0.56f, 0.06f, -0.73f, 0.36f, -0.62f, 0.36f, -0.62f,
            0.17f, -0.56f, 0.29f, -0.24f, 0.29f, -0.24f);
        f.Limb(Ink.Trim, -0.23f, -0.31f, 0.035f, 0, -0.31f, 0.04f, 0.24f, -0.31f, 0.035f);
        f.Limb(Ink.Deep, -0.6f, -0.13f, 0, -0.34f, -0.21f, 0.045f, 0, -0.235f, 0.05f, 0.34f, -0.21f, 0.045f, 0.6f, -0.2f, 0);
        f.Light(0.38f, -0.58f, 0.026f);
    }

    private static void Helmet(Figure f)
    {
        f.Shape(Ink.Metal, -0.32f, -0.2f, -0.32f, -0.2f, -0.24f, -0.44f, 0, -0.54f, 0.24f, -0.44f, 0.32f, -0.2f, 0.32f, -0.2f);
        f.Limb(Ink.Metal, 0, -0.57f, 0.022f, 0, -0.24f, 0.028f);
        f.Limb(Ink.Metal, -0.47f, -0.13f, 0.012f, -0.28f, -0.2f, 0.04f, 0, -0.22f, 0.042f, 0.28f, -0.2f, 0.04f, 0.47f, -0.13f, 0.012f);
        // The lambda captures the loop's one i, not a copy, so this relies on Both running it
        // before the next step. The dots lie 0.105 and 0.21 from the middle, clear of the ridge.
        for (var i = 1; i <= 2; i++) f.Both(() => f.Dot(Ink.Deep, i * 0.105f, -0.3f + i * 0.008f, 0.011f));
    }

    private static void Knitted(Figure f)
    {
        f.Tuft(Ink.Bone, 0.03f, -0.57f, 0.085f, 0.08f, 8);
        f.Shape(Ink.Trim, -0.31f, -0.2f, -0.31f, -0.2f, -0.24f, -0.43f, 0, -0.53f, 0.24f, -0.43f, 0.31f, -0.2f, 0.31f, -0.2f);
        f.Limb(Ink.Trim, -0.28f, -0.19f, 0.055f, 0, -0.245f, 0.06f, 0.28f, -0.19f, 0.055f);
        // The square of i bends the row of ribs along the band: they start at -0.28 in the middle
        // and at -0.232 on the outside.
        for (var i = -4; i <= 4; i++) f.Line(Ink.Deep, 0.008f, i * 0.064f, -0.28f + i * i * 0.003f, i * 0.066f, -0.205f + i * i * 0.003f);
    }

    private static void Kerchief(Figure f)
    {
        // Both tails start from one point and come first, so that the cloth covers their knot.
        f.Limb(Ink.Trim, 0.3f, -0.14f, 0.03f, 0.42f, -0.14f, 0.05f, 0.53f, -0.04f, 0);
        f.Limb(Ink.Trim, 0.3f, -0.14f, 0.03f, 0.39f, -0.02f, 0.05f, 0.41f, 0.14f, 0);
        f.Shape(Ink.Trim, -0.325f, -0.07f, -0.325f, -0.07f, -0.29f, -0.33f, 0, -0.47f, 0.29f, -0.33f, 0.335f, -0.09f,
            0.335f, -0.09f, 0.14f, -0.225f, -0.14f, -0.225f);
        // i & 1 is 1 for negative odd numbers, too, where i % 2 would give -1 and push those dots
        // down instead of up. Dots 1 and -1 both land at -0.359.
        for (var i = -3; i <= 3; i++) f.Dot(Ink.Bone, i * 0.08f, -0.3f - (i & 1) * 0.07f + i * i * 0.011f, 0.014f);
    }

    private static void Tricorn(Figure f)
    {
        f.Limb(Ink.Bone, 0.16f, -0.4f, 0.02f, 0.3f, -0.58f, 0.055f, 0.5f, -0.66f, 0);
        f.Ball(Ink.Deep, 0, -0.36f, 0.27f, 0.2f);
        f.Both(() => f.Shape(Ink.Deep, 0, -0.16f, 0, -0.16f, 0.3f, -0.16f, 0.54f, -0.27f, 0.54f, -0.27f, 0.28f, -0.44f, 0.12f, -0.35f));
        // Retraces the upper edge of the brim with the same points, so the two have to change
        // together.
        f.Both(() => f.Line(Ink.Metal, 0.02f, 0, -0.165f, 0.12f, -0.35f, 0.28f, -0.44f, 0.54f, -0.27f));
    }

    private static void Hood(Figure f) =>
        f.Shape(Ink.Deep, 0, -0.58f, 0, -0.58f, -0.33f, -0.38f, -0.47f, 0.1f, -0.42f, 0.55f, 0.42f, 0.55f, 0.47f, 0.1f, 0.33f, -0.38f);

    /// <summary>
    /// Half a ring: down the outer edge from the top to 0.6, then back up the inner edge to -0.3,
    /// which leaves the face open.
    /// </summary>
    private static void HoodRim(Figure f) => f.Both(() => f.Shape(Ink.Body, 0, -0.6f, 0, -0.6f, 0.33f, -0.41f, 0.48f, 0.06f, 0.4f, 0.42f, 0, 0.6f, 0, 0.6f,
        0.28f, 0.36f, 0.345f, 0.04f, 0.23f, -0.22f, 0, -0.3f, 0, -0.3f));

    private static void Wreath(Figure f)
    {
        // Eleven leaves follow the curve of the head. Even ones lean 25 degrees one way and odd
        // ones 25 the other, on top of 16 degrees a step: i = 1 gives 41, i = 2 gives 7.
        for (var i = -5; i <= 5; i++)
            f.In(i * 0.062f, -0.31f + i * i * 0.005f, 1, i * 16 + (i & 1) * 50 - 25, () => f.Limb(Ink.Trim, 0, 0.05f, 0, 0, -0.03f, 0.04f, 0, -0.14f, 0));
        for (var i = -2; i <= 2; i++) f.Tuft(Ink.Bone, i * 0.135f, -0.28f + i * i * 0.024f, 0.036f, 0.036f, 5);
    }

    private static void Crown(Figure f)
    {
        f.Cut(Ink.Metal, -0.24f, -0.3f, -0.31f, -0.6f, -0.14f, -0.47f, 0, -0.68f, 0.14f, -0.47f, 0.31f, -0.6f, 0.24f, -0.3f, 0, -0.28f);
        f.Limb(Ink.Trim, -0.235f, -0.33f, 0.02f, 0, -0.315f, 0.022f, 0.235f, -0.33f, 0.02f);
        f.Light(0, -0.46f, 0.024f);
    }

    private static void Goggles(Figure f)
    {
        f.Limb(Ink.Deep, -0.31f, -0.18f, 0.028f, 0, -0.28f, 0.03f, 0.31f, -0.18f, 0.028f);
        f.Both(() => f.Ball(Ink.Metal, 0.11f, -0.28f, 0.098f));
        f.Both(() => f.Ball(Ink.Trim, 0.11f, -0.28f, 0.066f));
        // Not drawn with Both, as the glints are no mirror images: each lies 0.02 to the left of
        // its lens, whose centers are at -0.11 and 0.11.
        foreach (var x in (float[])[-0.13f, 0.09f]) f.Dot(Ink.Bone, x, -0.303f, 0.016f);
    }

    private static void Candles(Figure f)
    {
        for (var i = -2; i <= 2; i++)
        {
            var (x, top) = (i * 0.125f, -0.56f + i * i * 0.03f);
            f.Limb(Ink.Bone, x, top + 0.24f, 0.026f, x, top, 0.024f);
            f.Shape(Ink.Glow, x, top - 0.025f, x - 0.024f, top - 0.06f, x, top - 0.14f, x, top - 0.14f, x + 0.024f, top - 0.06f);
        }
        // Comes last to cover the feet of the candles, which end at -0.32 in the middle and -0.2
        // outside.
        f.Limb(Ink.Metal, -0.3f, -0.19f, 0.024f, 0, -0.3f, 0.028f, 0.3f, -0.19f, 0.024f);
    }

    public sealed record Hat(Action<Figure> Front, Action<Figure>? Back = null, bool CoversHair = true);
}

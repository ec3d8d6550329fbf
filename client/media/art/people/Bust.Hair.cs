/*
 * Draws hair in up to three parts: one behind the body, one over the head, and one for use under a
 * hat. DrawBehindHead runs the first before the shoulders are drawn; DrawHead later runs one of
 * the other two, depending on the hat's CoversHair. The drawing methods share the head's square,
 * where y grows downwards from the eyes.
 */
namespace Corvane3.Media.Art;

internal sealed partial class Bust
{
    /// <summary>
    /// The keys are words of a look. "short" has to stay, since the constructor falls back on it. A
    /// null part draws nothing, so curls vanish from the front under a covering hat.
    /// </summary>
    public static readonly Dictionary<string, Hairstyle> Hairstyles = new()
    {
        ["bald"] = new(null, Temples, Temples),
        ["short"] = new(null, SideParting, Temples),
        ["tousled"] = new(null, Tousled, Temples),
        ["curls"] = new(f => f.Tuft(Ink.Hair, 0, -0.08f, 0.44f, 0.4f, 13), f => f.Tuft(Ink.Hair, 0, -0.3f, 0.31f, 0.15f, 9), null),
        ["long"] = new(f => Mane(f, 0.7f), Then(CenterParting, Locks), Then(CenterParting, Locks)),
        ["bob"] = new(f => Mane(f, 0.33f), Fringe, Fringe),
        ["braids"] = new(null, Then(Braids, CenterParting), Then(Braids, CenterParting)),
        ["bun"] = new(f => f.Ball(Ink.Hair, 0, -0.46f, 0.16f, 0.14f), CenterParting, CenterParting),
    };

    /// <summary>
    /// A combined delegate runs its parts in order, so the second lies on top: the parting covers
    /// the upper ends of the braids.
    /// </summary>
    private static Action<Figure> Then(Action<Figure> first, Action<Figure> second) => first + second;

    private static void Temples(Figure f) =>
        f.Both(() => f.Shape(Ink.Hair, 0.24f, -0.22f, 0.31f, -0.17f, 0.315f, -0.03f, 0.27f, 0.05f, 0.27f, 0.05f, 0.25f, -0.08f));

    private static void SideParting(Figure f)
    {
        f.Shape(Ink.Hair, -0.285f, 0.04f, -0.285f, 0.04f, -0.33f, -0.18f, -0.22f, -0.39f, 0.03f, -0.46f, 0.26f,
            -0.38f, 0.33f, -0.16f, 0.285f, 0.04f, 0.285f, 0.04f,
            0.24f, -0.14f, 0.15f, -0.26f, 0.15f, -0.26f, -0.04f, -0.19f, -0.23f, -0.16f, -0.23f, -0.16f);
        for (var i = 0; i < 3; i++) Strand(f, 0.13f, -0.3f - i * 0.045f, -0.05f, -0.26f - i * 0.06f, -0.24f + i * 0.02f, -0.21f - i * 0.055f);
    }

    private static void Tousled(Figure f)
    {
        f.Shape(Ink.Hair, -0.29f, 0.03f, -0.29f, 0.03f, -0.32f, -0.22f, 0, -0.44f, 0.32f, -0.22f, 0.29f, 0.03f, 0.29f, 0.03f, 0.2f, -0.2f, -0.2f, -0.2f);
        // Seven tufts fan out around a point just above the eyes, from -78 to 78 degrees.
        for (var i = -3; i <= 3; i++) f.In(0, -0.08f, 1, i * 26, () => f.Limb(Ink.Hair, 0, -0.22f, 0.075f, 0.02f, -0.35f, 0.055f, 0.09f, -0.46f, 0));
        for (var i = -2; i <= 2; i++) f.Limb(Ink.Hair, i * 0.08f, -0.31f, 0.06f, i * 0.1f - 0.01f, -0.22f, 0.045f, i * 0.11f - 0.05f, -0.13f, 0);
    }

    private static void CenterParting(Figure f) => f.Both(() =>
    {
        f.Shape(Ink.Hair, 0, -0.42f, 0, -0.42f, 0.2f, -0.39f, 0.325f, -0.2f, 0.32f, 0, 0.28f, 0.08f, 0.28f, 0.08f,
            0.23f, -0.11f, 0.1f, -0.2f, 0, -0.29f, 0, -0.29f);
        for (var i = 0; i < 2; i++) Strand(f, 0.04f, -0.32f - i * 0.05f, 0.18f + i * 0.03f, -0.22f - i * 0.07f, 0.28f, -0.06f - i * 0.08f);
    });

    private static void Fringe(Figure f)
    {
        f.Shape(Ink.Hair, -0.27f, 0.22f, -0.27f, 0.22f, -0.35f, -0.04f, -0.26f, -0.34f, 0, -0.44f, 0.26f, -0.34f, 0.35f, -0.04f, 0.27f, 0.22f, 0.27f, 0.22f,
            0.24f, -0.13f, 0.24f, -0.13f, 0, -0.155f, -0.24f, -0.13f, -0.24f, -0.13f);
        for (var i = -2; i <= 2; i++) Strand(f, i * 0.04f, -0.38f, i * 0.08f, -0.28f, i * 0.09f, -0.16f);
    }

    /// <summary>
    /// The sides run from 0.05 down to end - 0.06, so end has to be greater than 0.11 or the
    /// outline folds back. At 0.33 a bob stops short of the chin at 0.38.
    /// </summary>
    private static void Mane(Figure f, float end) =>
        f.Shape(Ink.Hair, 0, -0.42f, -0.3f, -0.3f, -0.39f, 0.05f, -0.39f, end - 0.06f, -0.25f, end, 0.25f, end, 0.39f, end - 0.06f, 0.39f, 0.05f, 0.3f, -0.3f);

    private static void Locks(Figure f) =>
        f.Both(() => f.Limb(Ink.Hair, 0.295f, -0.1f, 0.03f, 0.325f, 0.15f, 0.055f, 0.3f, 0.45f, 0.07f, 0.35f, 0.68f, 0.05f, 0.3f, 0.86f, 0));

    private static void Braids(Figure f) => f.Both(() =>
    {
        f.Limb(Ink.Hair, 0.33f, 0.72f, 0.03f, 0.335f, 0.82f, 0.045f, 0.32f, 0.92f, 0);
        // Counts down so that each ball overlaps the one below it. Odd ones shift by 0.018, which
        // makes the braid zigzag.
        for (var i = 6; i >= 0; i--) f.Ball(Ink.Hair, 0.3f + i * 0.004f + i % 2 * 0.018f, 0.1f + i * 0.098f, 0.056f - i * 0.002f, 0.07f);
        f.Ball(Ink.Trim, 0.33f, 0.755f, 0.045f, 0.024f);
    });

    /// <summary>
    /// Tapers to nothing at both ends. Brow is the hair color darkened, so strands are drawn after
    /// the hair that they lie on.
    /// </summary>
    private static void Strand(Figure f, float x0, float y0, float x1, float y1, float x2, float y2) =>
        f.Stroke(Ink.Brow, x0, y0, 0, x1, y1, 0.006f, x2, y2, 0);

    /// <summary>What hangs behind the shoulders, what lies over the head, and what a hat leaves of that.</summary>
    public sealed record Hairstyle(Action<Figure>? Back, Action<Figure> Front, Action<Figure>? UnderHat);
}

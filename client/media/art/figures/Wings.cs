/*
 * Draws three kinds of wings, working out one side and leaving the other to Figure.Both. Callers
 * give the root (x, y) and a span that scales nearly all offsets, plus a lift or ragged amount
 * that bends the shape. Within a wing the order matters: skin or feathers go down first, and
 * bones, veins or markings cover them. The methods share no state; Hang serves only the leather
 * wing.
 */
namespace Corvane3.Media.Art;

/// <summary>Pairs of wings, to be drawn before the body that they belong to.</summary>
internal static class Wings
{
    /// <summary>Draws wings of long feathers, fanned out in two rows. Lift 1 points up, 0 sideways.</summary>
    public static void Feathered(Figure f, float x, float y, float span, float lift, Ink ink = Ink.Body, int feathers = 9) => f.Both(() =>
    {
        for (var row = 0; row < 2; row++)
        {
            for (var i = 0; i < feathers; i++)
            {
                // Runs from 0 at the body to 1 at the outermost feather. The division needs at
                // least two feathers, as a single one would give 0 / 0, which is NaN.
                var share = i / (feathers - 1f);
                // In degrees, the fan goes from 102 to 36 at lift 0, and from 40 to -46 at lift 1.
                var turn = 62 - lift * 62 - share * (66 + lift * 20) + 40;
                // The sine makes the feathers longest a little past the middle: 0.62 of the span
                // at share 0, about 1.04 near share 0.6 and 0.84 at share 1. The second row is
                // shorter, so the tips of the first still show.
                var length = span * (row == 0 ? 1 : 0.62f) * (0.62f + 0.42f * MathF.Sin(share * 2.6f));
                var (rootX, rootY) = (x + span * 0.42f * share * (1 - lift * 0.45f), y - span * (0.1f + lift * 0.42f) * share);
                var color = row == 1 ? Ink.Pale : i % 3 == 2 ? Ink.Deep : ink;
                f.In(rootX, rootY, length, turn, () => f.Shape(color, 0, -0.09f, 0.45f, -0.13f, 0.86f, -0.09f, 1, 0, 1, 0, 0.84f, 0.08f, 0.4f, 0.1f, 0, 0.07f));
            }
        }
        // The arm comes last because it hides the feather roots.
        f.Limb(ink, x - 0.04f, y + 0.05f, span * 0.11f, x + span * 0.2f, y - span * (0.12f + lift * 0.2f), span * 0.1f,
            x + span * 0.46f, y - span * (0.12f + lift * 0.46f), span * 0.06f, x + span * 0.62f, y - span * (0.05f + lift * 0.6f), 0.01f);
    });

    /// <summary>Draws wings of skin between long fingers.</summary>
    public static void Leather(Figure f, float x, float y, float span, float lift, Ink skin = Ink.Deep, Ink bone = Ink.Body) => f.Both(() =>
    {
        var (wristX, wristY) = (x + span * 0.42f, y - span * (0.3f + 0.45f * lift));
        // Finger tips as x, y pairs, from the top down. The outline below joins neighbours in this
        // order, and the loop over four fingers relies on there being eight numbers.
        ReadOnlySpan<float> tips =
        [
            x + span * 1.0f, y - span * (0.26f + 0.62f * lift),
            x + span * 1.04f, y + span * (0.2f - 0.3f * lift),
            x + span * 0.78f, y + span * (0.52f - 0.2f * lift),
            x + span * 0.4f, y + span * 0.6f,
        ];
        // Between two fingers the skin hangs in towards the wrist.
        f.Shape(skin, x, y, x, y, wristX, wristY, wristX, wristY, tips[0], tips[1], tips[0], tips[1],
            Hang(tips[0], tips[2], wristX), Hang(tips[1], tips[3], wristY), tips[2], tips[3], tips[2], tips[3],
            Hang(tips[2], tips[4], wristX), Hang(tips[3], tips[5], wristY), tips[4], tips[5], tips[4], tips[5],
            Hang(tips[4], tips[6], wristX), Hang(tips[5], tips[7], wristY), tips[6], tips[7], tips[6], tips[7],
            x + span * 0.12f, y + span * 0.36f);
        for (var i = 0; i < 4; i++)
        {
            var (tipX, tipY) = (tips[i * 2], tips[i * 2 + 1]);
            // The middle point is pushed slightly outwards and up, so that the finger bows instead
            // of running straight.
            f.Limb(bone, wristX, wristY, span * 0.028f, (wristX + tipX) / 2 + span * 0.04f, (wristY + tipY) / 2 - span * 0.03f, span * 0.02f, tipX, tipY, 0);
        }
        // Runs from body to wrist, then on to a short claw that narrows to 0.
        f.Limb(bone, x - 0.03f, y + 0.04f, span * 0.085f, x + span * 0.2f, y - span * 0.1f, span * 0.06f, wristX, wristY, span * 0.035f, wristX + span * 0.05f, wristY - span * 0.14f, 0);
    });

    /// <summary>Draws two pairs of wings with eyes on them, like a moth's.</summary>
    public static void Moth(Figure f, float x, float y, float span, float ragged) => f.Both(() =>
    {
        // A higher ragged value pulls one point of the lower edge inwards and pushes the next one
        // down, from 0.7 to 1.0 of the span at ragged 1.
        f.Shape(Ink.Deep, x, y + 0.1f, x + span * 0.45f, y + span * 0.12f, x + span * 0.78f, y + span * 0.4f, x + span * (0.6f - ragged * 0.2f), y + span * 0.78f,
            x + span * 0.42f, y + span * (0.7f + ragged * 0.3f), x + span * 0.1f, y + span * 0.45f);
        f.Shape(Ink.Body, x, y, x, y, x + span * 0.3f, y - span * 0.45f, x + span * 0.84f, y - span * 0.74f, x + span * 1.08f, y - span * 0.66f, x + span * 1.08f, y - span * 0.66f,
            x + span * (0.94f - ragged * 0.1f), y - span * 0.24f, x + span * 0.9f, y + span * 0.08f, x + span * 0.46f, y + span * 0.22f, x, y + 0.14f);
        f.Shape(Ink.Pale, x + span * 0.16f, y - span * 0.08f, x + span * 0.46f, y - span * 0.4f, x + span * 0.82f, y - span * 0.52f, x + span * 0.72f, y - span * 0.14f, x + span * 0.42f, y + span * 0.06f);
        f.Ball(Ink.Trim, x + span * 0.56f, y - span * 0.24f, span * 0.13f);
        f.Ball(Ink.Deep, x + span * 0.56f, y - span * 0.24f, span * 0.07f);
        f.Ball(Ink.Trim, x + span * 0.42f, y + span * 0.46f, span * 0.09f);
        // Vein ends step outwards and down, from (0.5, -0.52) to (0.86, 0.08) in spans from the
        // root.
        for (var i = 0; i < 4; i++)
            f.Line(Ink.Deep, 0.012f, x + 0.03f, y, x + span * (0.5f + i * 0.12f), y - span * (0.52f - i * 0.2f));
    });

    /// <summary>
    /// Works on one coordinate at a time: the midpoint of a and b, moved 30% towards the wrist.
    /// With a = 1, b = 0.6 and wrist = 0.4, the midpoint 0.8 becomes 0.68.
    /// </summary>
    private static float Hang(float a, float b, float wrist) => (a + b) / 2 + (wrist - (a + b) / 2) * 0.3f;
}

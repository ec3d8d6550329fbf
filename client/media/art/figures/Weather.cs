/*
 * Draws weather pictures onto a Figure, one method per subject, as layers in which later shapes
 * cover earlier ones. The methods hold no state and don't call one another; the Dice argument
 * supplies small variations, so reordering its calls changes the picture that a given run of rolls
 * produces. Coordinates centre on 0 and y grows downwards. Limb reads its numbers as x, y and
 * thickness, and a thickness of 0 makes a pointed end.
 */
namespace Corvane3.Media.Art;

/// <summary>What comes over the hill when the washing is out.</summary>
internal static class Weather
{
    public static void Comet(Figure f, Dice dice) => f.In(-0.04f, 0.06f, 1, dice.Between(-12, 12), () =>
    {
        // The tails start near (-0.4, 0.4), so the head has to follow them to hide their roots.
        f.Limb(Ink.Deep, -0.4f, 0.4f, 0.4f, 0.3f, -0.24f, 0.26f, 1.1f, -0.72f, 0);
        f.Limb(Ink.Body, -0.4f, 0.4f, 0.34f, 0.2f, -0.34f, 0.16f, 0.72f, -1.06f, 0);
        f.Limb(Ink.Trim, -0.4f, 0.42f, 0.28f, 0.3f, 0, 0.13f, 1.1f, -0.2f, 0);
        f.Limb(Ink.Bone, -0.4f, 0.4f, 0.24f, 0.1f, -0.06f, 0.1f, 0.72f, -0.6f, 0);
        f.Ball(Ink.Bone, -0.44f, 0.44f, 0.36f);
        f.Light(-0.44f, 0.44f, 0.25f);
        for (var i = 0; i < 9; i++) f.Light(0.1f + i * 0.1f, dice.Between(-0.9f, 0.2f), dice.Between(0.014f, 0.035f));
    });

    /// <summary>Draws a cloud that rains.</summary>
    public static void RainCloud(Figure f, Dice dice)
    {
        for (var i = 0; i < 12; i++)
        {
            // Since i * 5 % 4 is worked out in integers, the rows cycle through 0, 1, 2, 3, giving
            // y = 0.02, 0.23, 0.44, 0.65, while x runs evenly from -0.8 to about 0.8.
            var (x, y) = (-0.8f + i * 0.145f, 0.02f + i * 5 % 4 * 0.21f);
            f.Limb(i % 3 == 0 ? Ink.Pale : Ink.Water, x + 0.08f, y, 0, x + 0.01f, y + 0.2f, 0.045f, x - 0.02f, y + 0.29f, 0.05f);
        }
        f.Tuft(Ink.Deep, 0.06f, -0.4f, 0.98f, 0.4f, 9, dice.Between(0, 1));
        f.Tuft(Ink.Body, -0.34f, -0.42f, 0.6f, 0.36f, 8, dice.Between(0, 1));
        f.Tuft(Ink.Pale, 0.36f, -0.56f, 0.54f, 0.34f, 8, dice.Between(0, 1));
    }

    /// <summary>Draws a wind that has picked up leaves.</summary>
    public static void Gust(Figure f, Dice dice)
    {
        f.Limb(Ink.Pale, -1.1f, 0.14f, 0, -0.3f, 0.02f, 0.075f, 0.4f, 0, 0.1f, 0.84f, -0.24f, 0.1f, 0.7f, -0.64f, 0.095f, 0.34f, -0.6f, 0.08f, 0.34f, -0.34f, 0.05f, 0.5f, -0.34f, 0);
        f.Limb(Ink.Body, -0.9f, -0.24f, 0, -0.4f, -0.28f, 0.07f, 0, -0.42f, 0.08f, 0.06f, -0.8f, 0.075f, -0.24f, -0.92f, 0.065f, -0.34f, -0.72f, 0.04f, -0.2f, -0.66f, 0);
        f.Limb(Ink.Bone, -0.84f, 0.48f, 0, -0.2f, 0.34f, 0.075f, 0.4f, 0.4f, 0.09f, 0.68f, 0.66f, 0.085f, 0.44f, 0.9f, 0.07f, 0.2f, 0.76f, 0.045f, 0.32f, 0.64f, 0);
        foreach (var (x, y, turn) in new[] { (-0.66f, -0.56f, 20f), (0.98f, 0.2f, -40f), (-0.5f, 0.76f, 60f), (0.86f, -0.92f, 10f), (-0.1f, 0.16f, -20f) })
        {
            f.In(x, y, 0.17f, turn + dice.Between(-20, 20), () =>
            {
                f.Shape(Ink.Trim, -1, 0, -1, 0, -0.4f, -0.46f, 0.4f, -0.4f, 1, 0, 1, 0, 0.4f, 0.4f, -0.4f, 0.46f);
                // The rib starts at -1.3, beyond the leaf's end at -1, and so leaves a stalk.
                f.Line(Ink.Deep, 0.12f, -1.3f, 0, 0.8f, 0);
            });
        }
    }

    /// <summary>Draws the sun, who looks back.</summary>
    public static void Sun(Figure f, Dice dice)
    {
        // Sixteen turns of 22.5 degrees close the circle, long rays alternating with short. The
        // lambda reads the shared loop variable, so it must run before i moves on. Rays start at
        // 0.56, inside the 0.62 disc that then covers their bases.
        for (var i = 0; i < 16; i++) f.In(0, 0, 1, i * 22.5f, () => f.Cut(i % 2 == 0 ? Ink.Trim : Ink.Russet, -0.14f, -0.56f, 0, i % 2 == 0 ? -1.06f : -0.86f, 0.14f, -0.56f));
        f.Ball(Ink.Metal, 0, 0, 0.62f);
        f.Ball(Ink.Bone, 0, 0.02f, 0.5f);
        f.Both(() => f.Ball(Ink.Russet, 0.3f, 0.14f, 0.09f));
        f.Both(() => f.Ball(Ink.Coal, 0.18f, -0.1f, 0.06f, 0.09f));
        f.Both(() => f.Line(Ink.Coal, 0.035f, 0.08f, -0.27f, 0.2f, -0.31f, 0.3f, -0.25f));
        f.Line(Ink.Coal, 0.04f, -0.22f, 0.18f, 0, 0.3f, 0.22f, 0.18f);
    }

    /// <summary>Draws icicles under an eave.</summary>
    public static void Icicles(Figure f, Dice dice)
    {
        foreach (var (x, wide, tip) in new[] { (-0.76f, 0.13f, 0.1f), (-0.46f, 0.17f, 0.62f), (-0.1f, 0.21f, 1.06f), (0.28f, 0.15f, 0.4f), (0.56f, 0.16f, 0.78f), (0.84f, 0.1f, 0) })
        {
            // Here wide is half the width at the eave, and (tip - 0.7f) / 2 is the height halfway
            // between -0.7 and the tip: 0.18 for a tip at 1.06.
            f.Shape(Ink.Pale, x - wide, -0.7f, x - wide, -0.7f, x + wide, -0.7f, x + wide, -0.7f, x + wide * 0.5f, (tip - 0.7f) / 2, x, tip, x, tip, x - wide * 0.6f, (tip - 0.7f) / 2);
            f.Line(Ink.Bone, 0.03f, x - wide * 0.4f, -0.6f, x - wide * 0.2f, (tip - 0.8f) / 2);
        }
        f.Tuft(Ink.Bone, 0, -0.74f, 1.04f, 0.2f, 9);
        // The two glints sit just above the tips at 1.06 and 0.78, and must be moved by hand with
        // those icicles.
        f.Light(-0.1f, 0.98f, 0.035f);
        f.Light(0.56f, 0.72f, 0.025f);
    }

    /// <summary>Draws a bow of light over a hill.</summary>
    public static void Rainbow(Figure f, Dice dice)
    {
        const int Steps = 9;
        Span<float> arch = stackalloc float[Steps * 3];
        ReadOnlySpan<Ink> colors = [Ink.Russet, Ink.Metal, Ink.Bone, Ink.Body, Ink.Trim];
        for (var band = 0; band < colors.Length; band++)
        {
            for (var i = 0; i < Steps; i++)
            {
                // The angle runs from pi to two pi, where the sine is negative, so the arch rises:
                // at i = 4 the outer band peaks at 0.5 - 1.04 * 1.2 = -0.748. All 27 floats are
                // rewritten for each band, so one buffer serves them all.
                var (turn, reach) = (MathF.PI * (1 + i / (Steps - 1f)), 1.04f - band * 0.115f);
                (arch[i * 3], arch[i * 3 + 1], arch[i * 3 + 2]) = (MathF.Cos(turn) * reach, 0.5f + MathF.Sin(turn) * reach * 1.2f, 0.062f);
            }
            f.Limb(colors[band], arch);
        }
        // Drawn last, to cover the feet of the bands at y = 0.5.
        f.Both(() => f.Tuft(Ink.Bone, 0.8f, 0.6f, 0.36f, 0.22f, 8));
        f.Both(() => f.Tuft(Ink.Pale, 0.62f, 0.74f, 0.3f, 0.16f, 7));
    }
}

namespace Corvane3.Media.Art;

/// <summary>What comes over the hill when the washing is out.</summary>
internal static class Weather
{
    public static void Comet(Figure f, Dice dice) => f.In(-0.04f, 0.06f, 1, dice.Between(-12, 12), () =>
    {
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
                f.Line(Ink.Deep, 0.12f, -1.3f, 0, 0.8f, 0);
            });
        }
    }
}

namespace Corvane3.Media.Art;

/// <summary>The races that only the speed format knows.</summary>
internal static class Strangers
{
    public static void MagicalKnight(Figure f, Dice dice)
    {
        Gear.Halo(f, 0, -0.28f, 0.66f, 16);
        People.Warrior(f, dice);
        for (var i = 0; i < 7; i++)
        {
            var turn = (200 + i * 23.3f) * MathF.PI / 180;
            f.Light(MathF.Cos(turn) * 0.66f, -0.28f + MathF.Sin(turn) * 0.66f, 0.045f);
        }
    }

    public static void CelestialWarrior(Figure f, Dice dice)
    {
        Wings.Feathered(f, 0.12f, -0.3f, dice.Between(0.9f, 1.02f), dice.Between(0.45f, 0.9f), Ink.Pale, 9);
        Gear.Halo(f, 0, -0.8f, 0.2f, 0);
        People.Warrior(f, dice);
    }

    public static void Hydragon(Figure f, Dice dice) => Dragons.Standing(f, dice, 3);

    /// <summary>Draws a head that thinks, and what it thinks of.</summary>
    public static void OmegaPsycho(Figure f, Dice dice)
    {
        Gear.Halo(f, 0, -0.16f, 0.78f, dice.Pick(8, 12));
        f.Both(() =>
        {
            for (var i = 0; i < 4; i++) f.Limb(Ink.Skin, 0.62f + i * 0.09f, 0.7f, 0.05f, 0.58f + i * 0.12f, 0.46f, 0.045f, 0.56f + i * 0.14f, 0.26f + MathF.Abs(i - 1.5f) * 0.06f, 0.02f);
            f.Shape(Ink.Skin, 0.56f, 0.66f, 0.94f, 0.66f, 0.9f, 0.92f, 0.74f, 1, 0.6f, 0.9f);
        });
        f.Shape(Ink.Deep, 0, -0.84f, -0.44f, -0.66f, -0.5f, -0.2f, -0.36f, 0.3f, 0, 0.62f, 0.36f, 0.3f, 0.5f, -0.2f, 0.44f, -0.66f);
        f.Shape(Ink.Skin, 0, -0.56f, -0.34f, -0.42f, -0.4f, -0.1f, -0.28f, 0.32f, 0, 0.56f, 0.28f, 0.32f, 0.4f, -0.1f, 0.34f, -0.42f);
        People.Features(f, 0, 0, 0.42f);
        f.Cut(Ink.Metal, -0.42f, -0.42f, 0, -0.3f, 0.42f, -0.42f, 0.36f, -0.56f, 0, -0.46f, -0.36f, -0.56f);
        f.Light(0, -0.42f, 0.09f);
        for (var i = 0; i < 5; i++) f.Light(dice.Between(-0.5f, 0.5f), -0.9f - dice.Between(0, 0.16f), 0.03f);
    }

    /// <summary>Draws two arms of stars around a bright center.</summary>
    public static void Galaxy(Figure f, Dice dice) => f.In(0, -0.04f, 1, dice.Between(-40, 40), () =>
    {
        const int Steps = 12;
        Span<float> arm = stackalloc float[Steps * 3];
        for (var side = 0; side < 2; side++)
        {
            for (var i = 0; i < Steps; i++)
            {
                var (turn, reach) = (side * MathF.PI + i * 0.36f, 0.14f + i * 0.074f);
                (arm[i * 3], arm[i * 3 + 1], arm[i * 3 + 2]) = (MathF.Cos(turn) * reach, MathF.Sin(turn) * reach * 0.72f, 0.13f * (1 - i / (Steps - 1f)));
                if (i > 2) f.Light(MathF.Cos(turn + 0.2f) * reach * 1.1f, MathF.Sin(turn + 0.2f) * reach * 0.8f, dice.Between(0.016f, 0.04f));
            }
            f.Limb(side == 0 ? Ink.Body : Ink.Trim, arm);
        }
        f.Ball(Ink.Pale, 0, 0, 0.26f, 0.2f);
        f.Light(0, 0, 0.14f);
        for (var i = 0; i < 12; i++) f.Light(dice.Between(-0.9f, 0.9f), dice.Between(-0.8f, 0.8f), 0.014f);
    });

    /// <summary>Draws somebody who is half a machine.</summary>
    public static void Cyborg(Figure f, Dice dice)
    {
        Machines.Servant(f, dice);
        f.Shape(Ink.Skin, 0, -0.84f, 0, -0.84f, 0.15f, -0.76f, 0.18f, -0.58f, 0.1f, -0.42f, 0, -0.38f, 0, -0.38f);
        f.Shape(Ink.Trim, 0, -0.92f, 0, -0.92f, 0.2f, -0.84f, 0.24f, -0.56f, 0.24f, -0.56f, 0.14f, -0.72f, 0, -0.76f, 0, -0.76f);
        f.Ball(Ink.Deep, 0.08f, -0.6f, 0.03f, 0.022f);
        f.Light(-0.09f, -0.64f, 0.04f);
        f.Limb(Ink.Skin, 0.5f, -0.28f, 0.085f, 0.62f, 0.04f, 0.075f, 0.53f, 0.32f, 0.055f);
    }
}

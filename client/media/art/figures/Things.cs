namespace Corvane3.Media.Art;

/// <summary>What spells and traps are: things that somebody left on the moor.</summary>
internal static class Things
{
    /// <summary>Some for each effect that a card is found by, in the order of their bits; more for those that many cards have.</summary>
    private static readonly Action<Figure, Dice>[][] OfEffects =
    [
        [Hammer, Seal, Wares.Shears], [Swords, Spear, Wares.Cannon], [Door, Mirror, Wares.Balloon], [Grave, Candle],
        [Hand, Ringing, Wares.Kite], [Book, Well], [Letters, Candle], [Millstone, Hourglass],
        [Letters, Well, Wares.Quill], [Key, Compass, Wares.Telescope], [Well, Hand], [Compass, Scales],
        [Crown, Dolls], [Scales, Anvil, Wares.Flask], [Spear, Swords], [Swords, Hammer],
        [Snare, Door], [Spear, Horn], [Horn, Cauldron, Wares.Drum, Wares.OilLamp], [Dolls, Mirror],
        [Mirror, Dolls], [Mirror, Orrery], [Bomb, Candle, Wares.Brazier, Wares.Cannon], [Chalice, Ringing],
        [Anvil, Seal], [Ringing, Mirror], [Hourglass, DicePair], [DicePair, Letters],
        [Cauldron, Chalice], [Harp, Orrery], [Orrery, Compass], [Seal, Hammer],
    ];

    private static readonly Action<Figure, Dice>[] Others = [Book, Candle, Ringing, Letters, Hourglass, Key, Chalice];

    /// <summary>Draws a thing for one of the card's effects. Of several, the card's code decides which.</summary>
    public static void Draw(Figure f, Dice dice, long effects)
    {
        var known = Enumerable.Range(0, OfEffects.Length).Where(bit => (effects >> bit & 1) != 0).SelectMany(bit => OfEffects[bit]).ToArray();
        if (known.Length == 0) known = Others;
        known[dice.Way(known.Length)](f, dice);
    }

    public static void Ringing(Figure f, Dice dice) => f.In(0, -0.2f, 1, dice.Between(-24, 24), () => f.In(0, 0.2f, 1, 0, () => Bell(f)));

    public static void Bell(Figure f)
    {
        f.Line(Ink.Metal, 0.07f, -0.1f, -0.72f, -0.1f, -0.92f, 0.1f, -0.92f, 0.1f, -0.72f);
        f.Limb(Ink.Deep, 0, 0.3f, 0.05f, 0.06f, 0.78f, 0.07f);
        f.Ball(Ink.Deep, 0.06f, 0.78f, 0.12f);
        f.Shape(Ink.Metal, 0, -0.76f, -0.32f, -0.6f, -0.38f, -0.1f, -0.48f, 0.32f, -0.72f, 0.58f, -0.72f, 0.58f, 0, 0.68f, 0.72f, 0.58f, 0.72f, 0.58f, 0.48f, 0.32f, 0.38f, -0.1f, 0.32f, -0.6f);
        f.Limb(Ink.Trim, -0.44f, 0.2f, 0.035f, 0, 0.26f, 0.04f, 0.44f, 0.2f, 0.035f);
        f.Line(Ink.Glow, 0.035f, 0, -0.44f, 0, 0.04f);
        f.Line(Ink.Glow, 0.035f, -0.14f, -0.3f, 0, -0.2f, 0.14f, -0.3f);
    }

    public static void Hammer(Figure f, Dice dice) => f.In(0, 0.1f, 1, dice.Between(-38, -18), () =>
    {
        f.Limb(Ink.Deep, 0, 0.9f, 0.06f, 0, -0.4f, 0.05f);
        for (var i = 0; i < 4; i++) f.Limb(Ink.Trim, -0.06f, 0.4f + i * 0.1f, 0.025f, 0.06f, 0.44f + i * 0.1f, 0.025f);
        f.Cut(Ink.Metal, -0.56f, -0.8f, -0.4f, -0.86f, 0.4f, -0.86f, 0.56f, -0.8f, 0.56f, -0.36f, 0.4f, -0.3f, -0.4f, -0.3f, -0.56f, -0.36f);
        f.Both(() => f.Cut(Ink.Deep, 0.36f, -0.86f, 0.44f, -0.84f, 0.44f, -0.32f, 0.36f, -0.3f));
        f.Line(Ink.Glow, 0.035f, 0, -0.72f, 0, -0.44f);
        f.Line(Ink.Glow, 0.035f, -0.12f, -0.64f, 0.12f, -0.52f);
    });

    public static void Swords(Figure f, Dice dice)
    {
        var turn = dice.Between(28, 42);
        f.In(0, 0.15f, 1.25f, turn, () => f.In(0, 0.3f, 1, 0, () => Gear.Sword(f)));
        f.In(0, 0.15f, 1.25f, -turn, () => f.In(0, 0.3f, 1, 0, () => Gear.Sword(f, Ink.Metal)));
        if (dice.Luck(0.5f)) f.In(0, 0.1f, 1.1f, 0, () => Gear.Shield(f, dice.Below(9)));
    }

    public static void Spear(Figure f, Dice dice)
    {
        for (var i = -1; i <= 1; i++) f.In(i * 0.1f, 0.05f, 0.95f, i * 24 + dice.Between(-3, 3), () => Gear.Spear(f, i == 0));
    }

    public static void Door(Figure f, Dice dice)
    {
        f.Cut(Ink.Deep, -0.62f, 1, -0.62f, -0.56f, -0.36f, -0.86f, 0, -0.98f, 0.36f, -0.86f, 0.62f, -0.56f, 0.62f, 1);
        f.Cut(Ink.Glow, -0.42f, 1, -0.42f, -0.46f, -0.22f, -0.7f, 0, -0.78f, 0.22f, -0.7f, 0.42f, -0.46f, 0.42f, 1);
        f.Cut(Ink.Body, 0.42f, -0.46f, 0.42f, 1, dice.Between(0.72f, 0.86f), 1.12f, 0.78f, -0.56f);
        for (var i = 0; i < 5; i++) f.Both(() => f.Cut(Ink.Pale, 0.44f, -0.3f + i * 0.27f, 0.66f, -0.3f + i * 0.27f, 0.66f, -0.1f + i * 0.27f, 0.44f, -0.1f + i * 0.27f));
        f.Cut(Ink.Metal, -0.14f, -0.8f, 0.14f, -0.8f, 0.1f, -1.06f, -0.1f, -1.06f);
    }

    public static void Grave(Figure f, Dice dice)
    {
        f.Cut(Ink.Deep, 0.12f, 0.9f, 0.3f, -0.1f, 0.56f, -0.16f, 0.74f, 0.9f);
        f.Shape(Ink.Body, -0.5f, 0.92f, -0.5f, 0.92f, -0.5f, -0.4f, -0.28f, -0.82f, 0.12f, -0.84f, 0.34f, -0.4f, 0.36f, 0.92f, 0.36f, 0.92f);
        f.Line(Ink.Glow, 0.045f, -0.08f, -0.5f, -0.08f, 0.2f);
        f.Line(Ink.Glow, 0.045f, -0.28f, -0.3f, 0.12f, -0.12f);
        for (var i = 0; i < 4; i++) f.In(-0.66f + i * 0.4f, 0.74f + dice.Between(0, 0.1f), 0.3f, 0, () => Candle(f, dice));
    }

    public static void Hand(Figure f, Dice dice) => f.In(0, 0.1f, 1, dice.Between(-8, 8), () =>
    {
        for (var i = 0; i < 4; i++) f.Limb(Ink.Bone, -0.24f + i * 0.16f, 0.1f, 0.085f, -0.34f + i * 0.22f, -0.36f, 0.07f, -0.38f + i * 0.25f, -0.78f + (i - 1.4f) * (i - 1.4f) * 0.08f, 0.045f);
        f.Limb(Ink.Bone, 0.24f, 0.36f, 0.11f, 0.52f, 0.16f, 0.08f, 0.68f, -0.12f, 0.05f);
        f.Shape(Ink.Bone, -0.34f, 0, 0.34f, 0, 0.36f, 0.4f, 0.2f, 0.66f, -0.22f, 0.66f, -0.36f, 0.4f);
        f.Cut(Ink.Trim, -0.3f, 0.62f, 0.28f, 0.62f, 0.4f, 1.1f, -0.42f, 1.1f);
        f.Light(0, 0.3f, 0.11f);
    });

    public static void Book(Figure f, Dice dice)
    {
        f.Both(() => f.Shape(Ink.Trim, 0, 0.62f, 0, 0.62f, 0.5f, 0.42f, 1, 0.5f, 1, 0.5f, 0.94f, -0.3f, 0.94f, -0.3f, 0.5f, -0.38f, 0, -0.2f, 0, -0.2f));
        f.Both(() => f.Shape(Ink.Bone, 0, 0.52f, 0, 0.52f, 0.46f, 0.3f, 0.92f, 0.38f, 0.92f, 0.38f, 0.86f, -0.38f, 0.86f, -0.38f, 0.46f, -0.46f, 0, -0.26f, 0, -0.26f));
        for (var i = 0; i < 5; i++) f.Both(() => f.Line(Ink.Deep, 0.02f, 0.12f, -0.14f + i * 0.12f, 0.44f, -0.3f + i * 0.13f, 0.76f, -0.25f + i * 0.13f));
        for (var i = 0; i < 5; i++) f.Light(dice.Between(-0.4f, 0.4f), -0.5f - i * 0.12f, 0.05f - i * 0.006f);
    }

    public static void Letters(Figure f, Dice dice)
    {
        for (var i = 0; i < 5; i++)
        {
            f.In(-0.56f + i * 0.28f, 0.3f - MathF.Sin(i * 0.8f) * 0.5f, 0.42f, -34 + i * 17 + dice.Between(-8, 8), () =>
            {
                f.Cut(i % 2 == 0 ? Ink.Bone : Ink.Pale, -0.6f, -0.9f, 0.6f, -0.9f, 0.6f, 0.9f, -0.6f, 0.9f);
                f.Cut(Ink.Trim, -0.44f, -0.74f, 0.44f, -0.74f, 0.44f, 0.06f, -0.44f, 0.06f);
                f.Light(0, -0.34f, 0.15f);
                for (var line = 0; line < 3; line++) f.Line(Ink.Deep, 0.05f, -0.42f, 0.26f + line * 0.2f, 0.42f, 0.26f + line * 0.2f);
            });
        }
    }

    public static void Millstone(Figure f, Dice dice)
    {
        f.Ball(Ink.Body, 0, 0, 0.86f);
        f.Ball(Ink.Deep, 0, 0, 0.2f);
        for (var i = 0; i < 12; i++) f.In(0, 0, 1, i * 30 + dice.Between(0, 4), () => f.Limb(Ink.Deep, 0.1f, -0.3f, 0.03f, 0.02f, -0.74f, 0.012f));
        f.Light(0, 0, 0.1f);
    }

    public static void Key(Figure f, Dice dice) => f.In(0, 0, 1, dice.Between(-40, 40), () =>
    {
        f.Limb(Ink.Metal, 0, -0.3f, 0.07f, 0, 0.94f, 0.06f);
        f.Cut(Ink.Metal, 0.04f, 0.5f, 0.36f, 0.5f, 0.36f, 0.62f, 0.24f, 0.62f, 0.24f, 0.7f, 0.4f, 0.7f, 0.4f, 0.88f, 0.04f, 0.88f);
        f.Limb(Ink.Trim, -0.14f, -0.26f, 0.05f, 0.14f, -0.26f, 0.05f);
        f.In(0, -0.6f, 0.72f, 0, () => Gear.Cog(f, dice.Pick(3, 5, 6, 8)));
        f.Light(0, -0.6f, 0.09f);
    });

    public static void Well(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Deep, 0.52f, 0.4f, 0.05f, 0.5f, -0.6f, 0.05f));
        f.Cut(Ink.Trim, -0.78f, -0.46f, 0, -0.98f, 0.78f, -0.46f, 0.62f, -0.42f, 0, -0.78f, -0.62f, -0.42f);
        f.Limb(Ink.Deep, -0.52f, -0.34f, 0.05f, 0.52f, -0.34f, 0.05f);
        f.Line(Ink.Bone, 0.03f, 0.1f, -0.34f, 0.1f, 0.16f);
        f.Ball(Ink.Deep, 0, 0.3f, 0.72f, 0.17f);
        f.Ball(Ink.Glow, 0, 0.32f, 0.56f, 0.1f);
        f.Shape(Ink.Body, -0.74f, 0.34f, -0.74f, 0.34f, 0, 0.52f, 0.74f, 0.34f, 0.74f, 0.34f, 0.66f, 0.98f, 0, 1.06f, -0.66f, 0.98f);
        for (var i = 0; i < 9; i++) f.Cut(Ink.Pale, -0.6f + i % 5 * 0.25f, 0.58f + i / 5 * 0.2f, -0.42f + i % 5 * 0.25f, 0.6f + i / 5 * 0.2f, -0.42f + i % 5 * 0.25f, 0.74f + i / 5 * 0.2f, -0.6f + i % 5 * 0.25f, 0.72f + i / 5 * 0.2f);
    }

    public static void Compass(Figure f, Dice dice)
    {
        f.Ball(Ink.Metal, 0, 0, 0.84f);
        f.Ball(Ink.Bone, 0, 0, 0.72f);
        for (var i = 0; i < 8; i++) f.In(0, 0, i % 2 == 0 ? 0.66f : 0.44f, i * 45, () => { f.Cut(Ink.Trim, 0, -1, 0, 0, -0.17f, -0.17f); f.Cut(Ink.Deep, 0, -1, 0, 0, 0.17f, -0.17f); });
        f.In(0, 0, 0.7f, dice.Between(0, 360), () => f.Shape(Ink.Metal, 0, -0.92f, 0, -0.92f, 0.11f, 0, 0, 0.92f, 0, 0.92f, -0.11f, 0));
        f.Light(0, 0, 0.07f);
    }

    public static void Crown(Figure f, Dice dice)
    {
        f.Ball(Ink.Deep, 0, 0.2f, 0.72f, 0.18f);
        f.Cut(Ink.Metal, -0.76f, 0.5f, -0.86f, -0.4f, -0.44f, 0.02f, 0, -0.66f, 0.44f, 0.02f, 0.86f, -0.4f, 0.76f, 0.5f, 0, 0.64f);
        f.Limb(Ink.Trim, -0.74f, 0.44f, 0.08f, 0, 0.56f, 0.09f, 0.74f, 0.44f, 0.08f);
        f.Both(() => f.Light(0.85f, -0.44f, 0.065f));
        f.Light(0, -0.7f, 0.08f);
        for (var i = 0; i < 5; i++) f.Ball(i % 2 == dice.Below(2) ? Ink.Bone : Ink.Pale, -0.5f + i * 0.25f, 0.5f - MathF.Abs(i - 2) * 0.03f, 0.05f);
    }

    public static void CrownOnStone(Figure f, Dice dice)
    {
        f.Cut(Ink.Deep, 0.3f, 0.94f, 0.36f, 0.24f, 0.56f, 0.32f, 0.72f, 0.94f);
        f.Cut(Ink.Body, -0.6f, 0.96f, -0.5f, 0.14f, 0.44f, 0.1f, 0.54f, 0.96f);
        f.Line(Ink.Glow, 0.04f, -0.02f, 0.42f, -0.02f, 0.8f);
        f.Line(Ink.Glow, 0.04f, -0.16f, 0.54f, -0.02f, 0.66f, 0.12f, 0.54f);
        f.In(-0.03f, -0.22f, 0.74f, 0, () => Crown(f, dice));
    }

    public static void Scales(Figure f, Dice dice)
    {
        var tip = dice.Between(-0.16f, 0.16f);
        f.Limb(Ink.Metal, 0, 0.9f, 0.05f, 0, -0.8f, 0.05f);
        f.Shape(Ink.Metal, -0.34f, 0.98f, -0.34f, 0.98f, 0, 0.78f, 0.34f, 0.98f, 0.34f, 0.98f);
        f.Limb(Ink.Metal, -0.78f, -0.56f + tip, 0.03f, 0, -0.64f, 0.05f, 0.78f, -0.56f - tip, 0.03f);
        foreach (var side in new[] { -1, 1 })
        {
            var y = -0.56f - side * tip;
            f.Line(Ink.Pale, 0.02f, side * 0.78f, y, side * 0.78f - 0.26f, y + 0.72f);
            f.Line(Ink.Pale, 0.02f, side * 0.78f, y, side * 0.78f + 0.26f, y + 0.72f);
            f.Shape(Ink.Trim, side * 0.78f - 0.32f, y + 0.7f, side * 0.78f - 0.32f, y + 0.7f, side * 0.78f + 0.32f, y + 0.7f, side * 0.78f + 0.32f, y + 0.7f, side * 0.78f, y + 0.92f);
            f.Light(side * 0.78f, y + 0.62f, 0.08f + side * tip * 0.2f);
        }
        f.Ball(Ink.Trim, 0, -0.82f, 0.1f);
    }

    public static void Snare(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Metal, 0, 0.62f, 0.06f, 0.56f, 0.5f, 0.07f, 0.86f, 0.1f, 0.06f, 0.74f, -0.36f, 0.05f));
        for (var i = 0; i < 8; i++)
        {
            var turn = -62 + i * 17.5f;
            f.Both(() => f.In(0.24f, 0.02f, 0.62f, turn + 90, () => f.Cut(Ink.Bone, -0.09f, -0.98f, 0.09f, -0.98f, 0, -0.56f)));
        }
        f.Ball(Ink.Deep, 0, 0.4f, 0.24f, 0.1f);
        f.Light(0, 0.36f, 0.08f);
        for (var i = 0; i < 4; i++) f.In(-0.2f - i * 0.2f, 0.74f + i * 0.07f, 0.16f, i * 90 + dice.Between(0, 20), () => f.Line(Ink.Metal, 0.3f, -0.6f, 0, 0, 0.5f, 0.6f, 0, 0, -0.5f, -0.6f, 0));
    }

    public static void Horn(Figure f, Dice dice) => f.In(0, 0, 1, dice.Between(-16, 16), () =>
    {
        f.Limb(Ink.Bone, -0.86f, -0.5f, 0.03f, -0.52f, 0.1f, 0.1f, 0, 0.36f, 0.18f, 0.5f, 0.1f, 0.27f, 0.7f, -0.4f, 0.36f);
        f.Limb(Ink.Metal, 0.34f, -0.4f, 0.06f, 1.06f, -0.42f, 0.06f);
        f.Ball(Ink.Deep, 0.7f, -0.46f, 0.33f, 0.1f);
        f.Limb(Ink.Metal, -0.1f, 0.14f, 0.05f, -0.02f, 0.56f, 0.05f);
        f.Line(Ink.Trim, 0.035f, -0.5f, 0.14f, -0.3f, 0.8f, 0.3f, 0.8f, 0.52f, 0.2f);
        for (var i = 0; i < 3; i++) f.Light(0.66f + i * 0.08f, -0.62f - i * 0.18f, 0.06f - i * 0.012f);
    });

    public static void Dolls(Figure f, Dice dice)
    {
        for (var i = 0; i < 3; i++)
        {
            f.In(-0.58f + i * 0.58f, 0.2f + (i == 1 ? 0.14f : 0), 0.62f, dice.Between(-6, 6), () =>
            {
                f.Shape(i == 1 ? Ink.Body : Ink.Trim, 0, -0.4f, -0.4f, 0.5f, -0.56f, 1, -0.56f, 1, 0.56f, 1, 0.56f, 1, 0.4f, 0.5f);
                f.Ball(Ink.Bone, 0, -0.5f, 0.36f);
                f.Both(() => f.Light(0.13f, -0.5f, 0.05f));
                f.Both(() => f.Limb(Ink.Deep, 0.2f, 0, 0.07f, 0.52f, 0.3f, 0.05f));
            });
        }
    }

    public static void Mirror(Figure f, Dice dice)
    {
        f.Limb(Ink.Metal, 0, 0.5f, 0.08f, 0, 1.06f, 0.06f);
        f.Ball(Ink.Metal, 0, -0.16f, 0.66f, 0.8f);
        f.Ball(Ink.Deep, 0, -0.16f, 0.55f, 0.68f);
        f.Ball(Ink.Pale, 0, -0.16f, 0.5f, 0.63f);
        f.Cut(Ink.Bone, -0.3f, 0.1f, 0.1f, -0.66f, 0.24f, -0.58f, -0.2f, 0.26f);
        f.Both(() => f.Light(0.13f, -0.2f, 0.04f));
        if (dice.Luck(0.5f)) f.Line(Ink.Deep, 0.02f, 0.1f, -0.78f, 0.02f, -0.3f, 0.2f, 0, 0.08f, 0.46f);
        f.Ball(Ink.Trim, 0, -1, 0.1f);
    }

    /// <summary>Draws two mirrors that see nothing but each other.</summary>
    public static void Mirrors(Figure f, Dice dice) => f.Both(() => f.In(0.56f, 0, 0.86f, 10, () => f.Wide(0.56f, () => Mirror(f, dice))));

    public static void Bomb(Figure f, Dice dice)
    {
        f.Line(Ink.Bone, 0.05f, 0.24f, -0.5f, 0.4f, -0.78f, 0.66f, -0.76f);
        f.Cut(Ink.Metal, 0.06f, -0.4f, 0.3f, -0.56f, 0.42f, -0.34f, 0.2f, -0.2f);
        f.Ball(Ink.Deep, 0, 0.26f, 0.64f);
        f.Line(Ink.Glow, 0.05f, -0.2f, -0.1f, 0, 0.14f, -0.14f, 0.36f, 0.1f, 0.66f);
        f.Light(0.7f, -0.76f, 0.11f);
        for (var i = 0; i < 7; i++) f.Light(0.7f + dice.Between(-0.3f, 0.3f), -0.76f + dice.Between(-0.3f, 0.3f), 0.022f);
    }

    public static void Chalice(Figure f, Dice dice)
    {
        f.Limb(Ink.Metal, 0, 0.2f, 0.1f, 0, 0.5f, 0.06f, 0, 0.78f, 0.1f);
        f.Shape(Ink.Metal, -0.42f, 0.96f, -0.42f, 0.96f, 0, 0.7f, 0.42f, 0.96f, 0.42f, 0.96f);
        f.Shape(Ink.Metal, -0.62f, -0.42f, -0.62f, -0.42f, 0.62f, -0.42f, 0.62f, -0.42f, 0.48f, 0.1f, 0, 0.36f, -0.48f, 0.1f);
        f.Ball(Ink.Deep, 0, -0.42f, 0.62f, 0.13f);
        f.Ball(Ink.Glow, 0, -0.41f, 0.52f, 0.09f);
        f.Ball(Ink.Trim, 0, 0, 0.11f);
        f.Both(() => f.Ball(Ink.Trim, 0.33f, -0.08f, 0.07f));
        for (var i = 0; i < 6; i++) f.Light(dice.Between(-0.34f, 0.34f), -0.56f - i * 0.09f, 0.036f);
    }

    public static void Anvil(Figure f, Dice dice)
    {
        f.Cut(Ink.Deep, -0.44f, 0.5f, 0.44f, 0.5f, 0.56f, 1, -0.56f, 1);
        f.Shape(Ink.Metal, -1, -0.2f, -1, -0.2f, 0.76f, -0.24f, 0.76f, -0.24f, 0.74f, 0, 0.34f, 0.1f, 0.26f, 0.34f, 0.44f, 0.54f, 0.44f, 0.54f, -0.44f, 0.54f, -0.44f, 0.54f, -0.26f, 0.34f, -0.36f, 0.1f);
        f.In(0.1f, -0.36f, 0.92f, 90 + dice.Between(-12, 12), () => Gear.Sword(f));
        for (var i = 0; i < 8; i++) f.Light(dice.Between(-0.5f, 0.5f), dice.Between(-0.8f, -0.3f), 0.024f);
    }

    public static void Hourglass(Figure f, Dice dice) => f.In(0, 0, 1, dice.Between(-14, 14), () =>
    {
        f.Both(() => f.Limb(Ink.Metal, 0.52f, -0.86f, 0.04f, 0.52f, 0.86f, 0.04f));
        f.Shape(Ink.Pale, -0.44f, -0.8f, 0.44f, -0.8f, 0.34f, -0.3f, 0.05f, 0, 0.34f, 0.3f, 0.44f, 0.8f, -0.44f, 0.8f, -0.34f, 0.3f, -0.05f, 0, -0.34f, -0.3f);
        f.Shape(Ink.Trim, -0.28f, -0.36f, -0.28f, -0.36f, 0.28f, -0.36f, 0.28f, -0.36f, 0, -0.02f, 0, -0.02f);
        f.Line(Ink.Glow, 0.025f, 0, 0, 0, 0.5f);
        f.Shape(Ink.Glow, -0.38f, 0.78f, -0.38f, 0.78f, 0, 0.4f, 0.38f, 0.78f, 0.38f, 0.78f);
        f.Limb(Ink.Metal, -0.62f, -0.88f, 0.08f, 0.62f, -0.88f, 0.08f);
        f.Limb(Ink.Metal, -0.62f, 0.88f, 0.08f, 0.62f, 0.88f, 0.08f);
    });

    public static void DicePair(Figure f, Dice dice)
    {
        for (var i = 0; i < 2; i++)
        {
            f.In(-0.4f + i * 0.84f, 0.24f - i * 0.5f, 0.5f, dice.Between(-30, 30), () =>
            {
                f.Cut(Ink.Bone, -0.8f, -0.56f, 0, -0.94f, 0.8f, -0.56f, 0, -0.16f);
                f.Cut(Ink.Pale, -0.8f, -0.56f, 0, -0.16f, 0, 0.86f, -0.8f, 0.4f);
                f.Cut(Ink.Body, 0.8f, -0.56f, 0, -0.16f, 0, 0.86f, 0.8f, 0.4f);
                f.Light(0, -0.56f, 0.1f);
                for (var dot = 0; dot < 3; dot++) f.Ball(Ink.Deep, -0.6f + dot * 0.2f, -0.14f + dot * 0.3f, 0.07f, 0.09f);
                for (var dot = 0; dot < 2; dot++) f.Ball(Ink.Deep, 0.24f + dot * 0.32f, 0.4f - dot * 0.36f, 0.07f, 0.09f);
            });
        }
    }

    public static void Cauldron(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Deep, 0.4f, 0.7f, 0.06f, 0.52f, 1.02f, 0.04f));
        f.Shape(Ink.Body, -0.74f, -0.1f, -0.74f, -0.1f, 0.74f, -0.1f, 0.74f, -0.1f, 0.78f, 0.36f, 0.4f, 0.84f, -0.4f, 0.84f, -0.78f, 0.36f);
        f.Ball(Ink.Deep, 0, -0.12f, 0.78f, 0.17f);
        f.Ball(Ink.Glow, 0, -0.11f, 0.62f, 0.11f);
        f.Both(() => f.Limb(Ink.Trim, 0.06f, -0.14f, 0.09f, 0.34f, -0.4f, 0.07f, 0.06f, -0.66f, 0.05f, 0.2f, -1, 0));
        f.Both(() => f.Light(0.4f, -0.4f - dice.Between(0, 0.3f), 0.05f));
        f.Line(Ink.Metal, 0.04f, -0.76f, 0.14f, 0, 0.26f, 0.76f, 0.14f);
    }

    public static void Harp(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Metal, 0.2f, 0.84f, 0.1f, 0.62f, 0.4f, 0.09f, 0.46f, -0.3f, 0.07f, 0.7f, -0.9f, 0.02f));
        f.Limb(Ink.Metal, -0.5f, -0.56f, 0.05f, 0, -0.5f, 0.06f, 0.5f, -0.56f, 0.05f);
        for (var i = 0; i < 7; i++) f.Line(Ink.Glow, 0.018f, -0.3f + i * 0.1f, -0.5f, -0.2f + i * 0.066f, 0.78f);
        f.Ball(Ink.Trim, 0, 0.86f, 0.24f, 0.12f);
        if (dice.Luck(0.5f)) f.Both(() => f.Light(0.7f, -0.92f, 0.05f));
    }

    public static void Orrery(Figure f, Dice dice)
    {
        for (var i = 0; i < 3; i++) f.In(0, -0.1f, 1, i * 60 + dice.Between(-10, 10), () =>
        {
            Span<float> ring = stackalloc float[51];
            for (var step = 0; step < 17; step++) (ring[step * 3], ring[step * 3 + 1], ring[step * 3 + 2]) = (MathF.Cos(step * MathF.Tau / 16) * 0.9f, MathF.Sin(step * MathF.Tau / 16) * 0.34f, 0.022f);
            f.Limb(Ink.Metal, ring);
            f.Ball(i == 1 ? Ink.Trim : Ink.Pale, 0.9f, 0, 0.1f);
        });
        f.Light(0, -0.1f, 0.2f);
        f.Limb(Ink.Metal, 0, 0.3f, 0.04f, 0, 0.9f, 0.05f);
        f.Shape(Ink.Metal, -0.34f, 1, -0.34f, 1, 0, 0.84f, 0.34f, 1, 0.34f, 1);
    }

    public static void Seal(Figure f, Dice dice)
    {
        f.In(-0.05f, 0, 1, dice.Between(-10, 0), () => f.Cut(Ink.Body, 0, -0.86f, -0.6f, -0.6f, -0.86f, 0, -0.6f, 0.6f, 0, 0.86f, -0.12f, 0.4f, 0.08f, 0.1f, -0.14f, -0.3f));
        f.In(0.05f, 0, 1, dice.Between(2, 14), () => f.Cut(Ink.Trim, 0.06f, -0.86f, 0.6f, -0.6f, 0.86f, 0, 0.6f, 0.6f, 0.06f, 0.86f, -0.04f, 0.4f, 0.16f, 0.1f, -0.06f, -0.3f));
        f.Line(Ink.Glow, 0.05f, 0.02f, -0.9f, -0.08f, -0.3f, 0.12f, 0.1f, -0.08f, 0.4f, 0.03f, 0.9f);
        f.Both(() => f.Line(Ink.Metal, 0.05f, 0.3f, -0.36f, 0.52f, 0, 0.3f, 0.36f));
    }

    public static void Candle(Figure f, Dice dice)
    {
        f.Shape(Ink.Metal, -0.6f, 0.86f, -0.6f, 0.86f, 0.6f, 0.86f, 0.6f, 0.86f, 0.3f, 1.02f, -0.3f, 1.02f);
        f.Cut(Ink.Bone, -0.24f, -0.2f, 0.24f, -0.2f, 0.27f, 0.9f, -0.27f, 0.9f);
        f.Limb(Ink.Bone, 0.2f, -0.16f, 0.06f, 0.25f, dice.Between(0.1f, 0.5f), 0.05f);
        f.Line(Ink.Deep, 0.04f, 0, -0.2f, 0, -0.36f);
        f.Shape(Ink.Glow, 0, -0.3f, -0.16f, -0.46f, 0, -0.96f, 0, -0.96f, 0.16f, -0.46f);
    }
}

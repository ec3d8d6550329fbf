/*
 * Paints household things onto a Figure, from back to front, in a space of about -1 to 1 with y
 * growing downwards. Many of the public methods open a frame with In, tilted by a roll of the
 * Dice, and draw the parts inside it so that they lean together. A roll that several strokes share
 * is taken before them, and none is made inside Both, where the two sides could come out
 * differently. Steam, Digit, Boot and Bee are small parts that these methods place, and Coat also
 * serves Hedgerow.TwoMice.
 */
namespace Corvane3.Media.Art;

/// <summary>What hangs, stands and steams in the houses of the moor.</summary>
internal static class Household
{
    public static void Boots(Figure f, Dice dice)
    {
        // The first boot leans by 2 to 9 degrees; the second stands straight and is drawn later,
        // in front of it. Their leathers differ so that the two can be told apart where they
        // overlap.
        f.In(-0.5f, -0.1f, 1, dice.Between(-9, -2), () => Boot(f, Ink.Deep));
        f.In(0.04f, 0.06f, 1, 0, () => Boot(f, Ink.Body));
    }

    public static void Bread(Figure f, Dice dice)
    {
        for (var i = -1; i <= 1; i++) Steam(f, i * 0.42f, -0.36f);
        f.Cut(Ink.Deep, -1.04f, 0.62f, 1.04f, 0.62f, 0.92f, 0.86f, -0.92f, 0.86f);
        f.Shape(Ink.Metal, -0.84f, 0.66f, -0.84f, 0.66f, 0.84f, 0.66f, 0.84f, 0.66f, 0.98f, 0.24f, 0.62f, -0.14f, 0, -0.26f, -0.62f, -0.14f, -0.98f, 0.24f);
        // One roll, taken before the loop, gives the four slashes in the crust the same slant.
        // They are centred on the loaf, at -0.57, -0.19, 0.19 and 0.57.
        var slant = dice.Between(14, 30);
        for (var i = 0; i < 4; i++) f.In(-0.57f + i * 0.38f, 0.14f, 1, slant, () => f.Shape(Ink.Bone, 0, -0.3f, 0, -0.3f, 0.09f, 0, 0, 0.3f, 0, 0.3f, -0.07f, 0));
    }

    /// <summary>
    /// Hook, sleeves and buttons lie in one tilted frame, so the coat swings as a whole. TwoMice
    /// sets its heads to fit these measures, so a change to collar or front shows there as well.
    /// </summary>
    public static void Coat(Figure f, Dice dice) => f.In(0, 0.04f, 1, dice.Between(-5, 5), () =>
    {
        f.Line(Ink.Metal, 0.05f, 0, -0.78f, 0.02f, -0.94f, 0.12f, -1, 0.14f, -1.1f);
        f.Both(() => f.Limb(Ink.Body, 0.34f, -0.54f, 0.17f, 0.66f, -0.06f, 0.15f, 0.76f, 0.42f, 0.14f));
        f.Both(() => f.Limb(Ink.Trim, 0.62f, 0.4f, 0.06f, 0.9f, 0.36f, 0.06f));
        f.Shape(Ink.Body, -0.28f, -0.8f, -0.28f, -0.8f, 0.28f, -0.8f, 0.28f, -0.8f, 0.5f, -0.52f, 0.4f, 0.1f, 0.64f, 0.94f, 0.64f, 0.94f, 0, 1, -0.64f, 0.94f, -0.64f, 0.94f, -0.4f, 0.1f, -0.5f, -0.52f);
        f.Line(Ink.Deep, 0.03f, 0, -0.5f, 0.03f, 0.98f);
        f.Both(() => f.Cut(Ink.Trim, 0, -0.4f, 0.06f, -0.9f, 0.34f, -0.82f, 0.3f, -0.56f));
        f.Both(() => f.Limb(Ink.Deep, 0.2f, 0.36f, 0.03f, 0.42f, 0.34f, 0.03f));
        for (var i = 0; i < 4; i++) f.Ball(Ink.Metal, 0.11f, -0.26f + i * 0.24f, 0.045f);
    });

    public static void Kettle(Figure f, Dice dice) => f.In(0, 0, 1, dice.Between(-8, 4), () =>
    {
        for (var i = 0; i < 2; i++) Steam(f, 0.88f + i * 0.14f, -0.36f - i * 0.1f);
        // Handle and spout come before the body, which hides their roots. The first wisp of steam
        // starts at (0.88, -0.36), just over the mouth of the spout at (0.92, -0.26).
        f.Limb(Ink.Deep, -0.5f, -0.1f, 0.05f, -0.56f, -0.66f, 0.05f, 0, -0.94f, 0.07f, 0.5f, -0.66f, 0.05f, 0.44f, -0.1f, 0.05f);
        f.Limb(Ink.Metal, 0.44f, 0.42f, 0.17f, 0.74f, 0.1f, 0.1f, 0.92f, -0.26f, 0.07f);
        f.Shape(Ink.Body, -0.44f, -0.22f, 0.38f, -0.22f, 0.66f, 0.26f, 0.62f, 0.84f, 0.62f, 0.84f, -0.68f, 0.84f, -0.68f, 0.84f, -0.72f, 0.26f);
        f.Shape(Ink.Metal, -0.46f, -0.16f, -0.46f, -0.16f, -0.03f, -0.4f, 0.4f, -0.16f, 0.4f, -0.16f);
        f.Ball(Ink.Trim, -0.03f, -0.42f, 0.09f);
        f.Limb(Ink.Metal, -0.68f, 0.82f, 0.06f, 0.62f, 0.82f, 0.06f);
    });

    /// <summary>Shirts and a sheet on a line in the wind.</summary>
    public static void Washing(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Deep, 0.98f, 1, 0.045f, 0.94f, -0.8f, 0.04f));
        f.Line(Ink.Bone, 0.035f, -0.96f, -0.7f, 0, -0.5f, 0.96f, -0.7f);
        // One gust drives the three pieces, scaled so that they do not hang quite parallel: a gust
        // of 20 turns them by -20, -24 and -18 degrees. The frames start near the line and the
        // cloth at about y = 0 within them, so a piece swings from where it hangs.
        var gust = dice.Between(14, 30);
        f.In(-0.5f, -0.56f, 0.62f, -gust, () =>
        {
            f.Both(() => f.Limb(Ink.Bone, 0.3f, 0.14f, 0.16f, 0.7f, 0.44f, 0.13f));
            f.Shape(Ink.Bone, -0.42f, 0, -0.42f, 0, 0.42f, 0, 0.42f, 0, 0.36f, 0.6f, 0.48f, 1.2f, 0.48f, 1.2f, 0, 1.1f, -0.4f, 1.24f, -0.4f, 1.24f, -0.34f, 0.6f);
            f.Line(Ink.Deep, 0.04f, 0, 0.04f, 0.03f, 1.1f);
        });
        f.In(0.06f, -0.5f, 0.62f, -gust * 1.2f, () =>
        {
            f.Shape(Ink.Trim, -0.3f, 0, -0.3f, 0, 0.3f, 0, 0.3f, 0, 0.5f, 1.4f, 0.5f, 1.4f, 0.14f, 1.42f, 0.14f, 1.42f, 0.02f, 0.5f, 0.02f, 0.5f, -0.14f, 1.42f, -0.14f, 1.42f, -0.5f, 1.36f, -0.5f, 1.36f);
            f.Limb(Ink.Deep, -0.3f, 0.04f, 0.05f, 0.3f, 0.04f, 0.05f);
        });
        f.In(0.58f, -0.58f, 0.62f, -gust * 0.9f, () =>
        {
            f.Shape(Ink.Body, -0.4f, 0, -0.4f, 0, 0.4f, -0.06f, 0.4f, -0.06f, 0.5f, 0.5f, 0.36f, 1.1f, 0.36f, 1.1f, 0, 1, -0.5f, 1.16f, -0.5f, 1.16f, -0.36f, 0.5f);
            for (var i = 0; i < 3; i++) f.Line(Ink.Pale, 0.06f, -0.38f, 0.24f + i * 0.28f, 0, 0.17f + i * 0.28f, 0.42f, 0.21f + i * 0.28f);
        });
    }

    /// <summary>Draws a window that is better not leaned on.</summary>
    public static void Window(Figure f, Dice dice)
    {
        f.Shape(Ink.Trim, -0.74f, 0.84f, -0.74f, 0.84f, -0.74f, -0.3f, -0.5f, -0.86f, 0, -1.06f, 0.5f, -0.86f, 0.74f, -0.3f, 0.74f, 0.84f, 0.74f, 0.84f);
        f.Both(() => f.Shape(Ink.Glow, 0.04f, -0.3f, 0.04f, -0.3f, 0.04f, -0.9f, 0.04f, -0.9f, 0.38f, -0.74f, 0.6f, -0.3f, 0.6f, -0.3f));
        // The panes are 0.25 high and 0.33 apart, which leaves 0.08 of the frame as a bar between
        // them. The same 0.08 separates the top row from the arch, which ends at -0.3, and the
        // left panes from the right.
        for (var i = 0; i < 3; i++) f.Both(() => f.Cut(Ink.Glow, 0.04f, -0.22f + i * 0.33f, 0.6f, -0.22f + i * 0.33f, 0.6f, 0.03f + i * 0.33f, 0.04f, 0.03f + i * 0.33f));
        f.Cut(Ink.Body, -0.92f, 0.76f, 0.92f, 0.76f, 0.84f, 0.98f, -0.84f, 0.98f);
    }

    /// <summary>Draws a round window of petals.</summary>
    public static void RoseWindow(Figure f, Dice dice)
    {
        f.Ball(Ink.Metal, 0, 0, 1.02f);
        f.Ball(Ink.Deep, 0, 0, 0.92f);
        var turn = dice.Between(0, 30);
        for (var i = 0; i < 12; i++) f.In(0, 0, 1, i * 30 + turn, () =>
        {
            f.Shape(i % 3 == 0 ? Ink.Trim : i % 3 == 1 ? Ink.Body : Ink.Pale, 0, -0.34f, 0, -0.34f, 0.15f, -0.64f, 0, -0.84f, -0.15f, -0.64f);
            f.Light(0.21f, -0.8f, 0.045f);
        });
        f.Ball(Ink.Metal, 0, 0, 0.31f);
        f.Light(0, 0, 0.22f);
    }

    /// <summary>Draws a kiln of brick with its door open.</summary>
    public static void Furnace(Figure f, Dice dice)
    {
        f.Tuft(Ink.Pale, dice.Between(0.2f, 0.5f), -0.98f, 0.34f, 0.14f, 7);
        f.Shape(Ink.Body, -0.86f, 0.98f, -0.86f, 0.98f, -0.8f, 0.1f, -0.42f, -0.44f, -0.24f, -0.92f, -0.24f, -0.92f, 0.24f, -0.92f, 0.24f, -0.92f, 0.42f, -0.44f, 0.8f, 0.1f, 0.86f, 0.98f, 0.86f, 0.98f);
        for (var row = 0; row < 8; row++)
        {
            // Half the width of a course of bricks, following the outline: 0.24, 0.32 and 0.4 in
            // the chimney, then 0.5, 0.62, 0.74 and, held back by the cap, 0.8 twice.
            var half = row < 3 ? 0.24f + row * 0.08f : MathF.Min(0.8f, 0.5f + (row - 3) * 0.12f);
            f.Line(Ink.Deep, 0.02f, -half, -0.66f + row * 0.2f, half, -0.66f + row * 0.2f);
            // Joints stand 0.6 of the half width apart, and odd courses are shifted by half a
            // joint, as in a real wall. The furthest lies at 1.5 * 0.6 = 0.9 of the half width, so
            // none leaves its course.
            for (var i = -1; i <= 1; i++) f.Line(Ink.Deep, 0.02f, (i + row % 2 * 0.5f) * half * 0.6f, -0.66f + row * 0.2f, (i + row % 2 * 0.5f) * half * 0.6f, -0.46f + row * 0.2f);
        }
        f.Limb(Ink.Metal, -0.28f, -0.9f, 0.06f, 0.28f, -0.9f, 0.06f);
        f.Shape(Ink.Deep, -0.48f, 0.98f, -0.48f, 0.98f, -0.44f, 0.42f, 0, 0.12f, 0.44f, 0.42f, 0.48f, 0.98f, 0.48f, 0.98f);
        f.Shape(Ink.Glow, -0.36f, 0.98f, -0.36f, 0.98f, -0.34f, 0.5f, 0, 0.26f, 0.34f, 0.5f, 0.36f, 0.98f, 0.36f, 0.98f);
        for (var i = 0; i < 5; i++) f.Light(dice.Between(-0.6f, 0.6f), dice.Between(0.1f, 0.6f), 0.022f);
    }

    /// <summary>Draws a board full of sums.</summary>
    public static void Slate(Figure f, Dice dice) => f.In(0, 0, 1, dice.Between(-10, 10), () =>
    {
        f.Cut(Ink.Metal, -0.9f, -0.74f, 0.9f, -0.74f, 0.9f, 0.74f, -0.9f, 0.74f);
        f.Cut(Ink.Deep, -0.78f, -0.62f, 0.78f, -0.62f, 0.78f, 0.62f, -0.78f, 0.62f);
        // The fifteen digits are rolled one by one, so the rows do not form a real sum. They are
        // drawn at a tenth of their size to fit steps of 0.28 by 0.3.
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 5; column++)
                f.In(-0.58f + column * 0.28f, -0.4f + row * 0.3f, 0.1f, 0, () => Digit(f, dice.Below(4)));
        f.Line(Ink.Bone, 0.035f, -0.64f, 0.38f, 0.64f, 0.36f);
        f.Line(Ink.Bone, 0.035f, 0.2f, 0.5f, 0.6f, 0.49f);
        f.Line(Ink.Bone, 0.025f, 0.84f, 0.7f, 0.98f, 0.86f, 0.8f, 1);
        f.Limb(Ink.Bone, 0.8f, 0.98f, 0.045f, 0.56f, 0.94f, 0.045f);
    });

    /// <summary>Draws a long table with a candle, cups and empty chairs.</summary>
    public static void Table(Figure f, Dice dice)
    {
        // The chairs come first because the table top, which begins at -0.04, has to hide the
        // lower ends of their backs at 0.1.
        for (var i = -1; i <= 1; i++)
        {
            f.Cut(Ink.Trim, i * 0.6f - 0.2f, -0.62f, i * 0.6f + 0.2f, -0.62f, i * 0.6f + 0.17f, 0.1f, i * 0.6f - 0.17f, 0.1f);
            for (var bar = -1; bar <= 1; bar++) f.Line(Ink.Deep, 0.035f, i * 0.6f + bar * 0.09f, -0.5f, i * 0.6f + bar * 0.09f, 0.04f);
        }
        f.Both(() => f.Limb(Ink.Deep, 0.72f, 0.3f, 0.07f, 0.8f, 1, 0.05f));
        f.Cut(Ink.Body, -0.84f, -0.04f, 0.84f, -0.04f, 1.06f, 0.3f, -1.06f, 0.3f);
        f.Cut(Ink.Deep, -1.06f, 0.3f, 1.06f, 0.3f, 1.04f, 0.42f, -1.04f, 0.42f);
        // Three cups are certain: the test i != 3 settles them without a roll, and just the fourth
        // depends on Luck. Odd ones stand 0.06 lower, so the row does not look ruled.
        for (var i = 0; i < 4; i++) if (i != 3 || dice.Luck(0.6f)) f.In(-0.72f + i * 0.48f, 0.08f + i % 2 * 0.06f, 0.13f, 0, () => f.Shape(Ink.Metal, -0.7f, -0.9f, -0.7f, -0.9f, 0.7f, -0.9f, 0.7f, -0.9f, 0.5f, 0.7f, -0.5f, 0.7f));
        f.In(0, -0.12f, 0.3f, 0, () => Things.Candle(f, dice));
    }

    /// <summary>Draws a cup on its saucer.</summary>
    public static void Teacup(Figure f, Dice dice)
    {
        for (var i = -1; i <= 1; i++) Steam(f, i * 0.26f, -0.4f);
        f.Ball(Ink.Trim, 0, 0.78f, 0.96f, 0.18f);
        f.Ball(Ink.Bone, 0, 0.74f, 0.82f, 0.12f);
        f.Limb(Ink.Bone, 0.5f, -0.08f, 0.06f, 0.94f, -0.1f, 0.065f, 0.9f, 0.3f, 0.06f, 0.46f, 0.42f, 0.05f);
        f.Shape(Ink.Bone, -0.66f, -0.22f, -0.66f, -0.22f, 0.66f, -0.22f, 0.66f, -0.22f, 0.56f, 0.36f, 0.26f, 0.74f, -0.26f, 0.74f, -0.56f, 0.36f);
        f.Line(Ink.Body, 0.09f, -0.6f, 0.08f, 0, 0.2f, 0.6f, 0.08f);
        f.Ball(Ink.Metal, 0, -0.22f, 0.68f, 0.15f);
        f.Ball(Ink.Deep, 0, -0.21f, 0.58f, 0.1f);
        f.In(0.3f, -0.24f, 1, dice.Between(16, 34), () => f.Limb(Ink.Metal, 0, 0, 0.03f, 0, -0.62f, 0.03f, 0, -0.74f, 0.06f));
    }

    /// <summary>Curtains that let a little light through.</summary>
    public static void Curtains(Figure f, Dice dice)
    {
        // The light and both curtains take their shape from this one roll. With 0.1, the light
        // reaches 0.15 to either side at y = 0.1 and the cloth begins at 0.2; near the hem it is
        // 0.08 against 0.1, so a dark strip stays between them.
        var gap = dice.Between(0.07f, 0.14f);
        f.Shape(Ink.Glow, 0, -0.8f, 0, -0.8f, gap * 1.5f, 0.1f, gap * 0.8f, 0.9f, gap * 0.8f, 0.9f, gap * -0.8f, 0.9f, gap * -0.8f, 0.9f, gap * -1.5f, 0.1f);
        f.Both(() =>
        {
            f.Shape(Ink.Body, gap * 0.5f, -0.86f, gap * 0.5f, -0.86f, 0.86f, -0.86f, 0.86f, -0.86f, 0.82f, 0.1f, 0.94f, 0.98f, 0.94f, 0.98f, 0.5f, 0.92f, gap, 1, gap, 1, gap * 2, 0.1f);
            for (var i = 0; i < 4; i++) f.Line(i % 2 == 0 ? Ink.Deep : Ink.Pale, 0.035f, 0.22f + i * 0.17f, -0.8f, 0.24f + i * 0.16f, 0.1f, 0.25f + i * 0.18f, 0.92f);
            f.Ball(Ink.Metal, 1, -0.9f, 0.09f);
        });
        f.Limb(Ink.Metal, -0.98f, -0.9f, 0.05f, 0.98f, -0.9f, 0.05f);
        for (var i = 0; i < 7; i++) f.Ball(Ink.Trim, -0.81f + i * 0.27f, -0.86f, 0.06f, 0.09f);
    }

    /// <summary>Draws a tray of thirteen buns.</summary>
    public static void Buns(Figure f, Dice dice)
    {
        f.Cut(Ink.Deep, -0.78f, -0.3f, 0.78f, -0.3f, 1.04f, 0.8f, -1.04f, 0.8f);
        f.Cut(Ink.Trim, -1.04f, 0.78f, 1.04f, 0.78f, 1, 0.92f, -1, 0.92f);
        for (var i = 0; i < 13; i++)
        {
            // Whole-number division and remainder lay out the first twelve in three rows of four.
            // The thirteenth, i = 12, falls into row 3 and so takes the size of a fourth row,
            // 0.245 by 0.22.
            var (row, column) = (i / 4, i % 4);
            // Lower rows spread wider and hold larger buns, as if nearer to the viewer: i = 5 is
            // row 1, column 1 and lands at (-0.22, 0.14). The last bun leaves the grid and sits
            // alone above the tray.
            var (x, y) = i == 12 ? (0, -0.62f) : ((column - 1.5f) * (0.38f + row * 0.06f), -0.2f + row * 0.34f);
            f.Ball(Ink.Metal, x, y, 0.17f + row * 0.025f, 0.16f + row * 0.02f);
            f.Line(Ink.Bone, 0.035f, x - 0.08f, y - 0.05f, x + 0.08f, y - 0.05f);
            f.Line(Ink.Bone, 0.035f, x, y - 0.11f, x, y + 0.02f);
        }
        f.Light(0, -0.86f, 0.04f);
    }

    /// <summary>Draws a wall of pigeonholes with post in them.</summary>
    public static void Pigeonholes(Figure f, Dice dice)
    {
        f.Cut(Ink.Trim, -0.98f, -0.96f, 0.98f, -0.96f, 0.98f, 0.96f, -0.98f, 0.96f);
        for (var i = 0; i < 16; i++)
        {
            // i / 4 is worked out in whole numbers before the float comes in, so it counts rows: i
            // = 6 is column 2 of row 1, at (0.23, -0.23).
            var (x, y) = (-0.69f + i % 4 * 0.46f, -0.68f + i / 4 * 0.45f);
            f.Cut(Ink.Deep, x - 0.19f, y - 0.19f, x + 0.19f, y - 0.19f, x + 0.19f, y + 0.19f, x - 0.19f, y + 0.19f);
            // The second roll is made just for holes without a letter. Read as chances, 0.7 of the
            // holes hold post, 0.3 * 0.4 = 0.12 a light, and 0.18 stay dark.
            if (dice.Luck(0.7f)) f.In(x, y + 0.04f, 1, dice.Between(-16, 16), () =>
            {
                f.Cut(dice.Pick(Ink.Bone, Ink.Pale), -0.15f, -0.1f, 0.15f, -0.1f, 0.15f, 0.12f, -0.15f, 0.12f);
                f.Line(Ink.Deep, 0.018f, -0.14f, -0.09f, 0, 0.03f, 0.14f, -0.09f);
                f.Ball(Ink.Body, 0, 0.03f, 0.035f);
            });
            else if (dice.Luck(0.4f)) f.Light(x, y, 0.04f);
        }
    }

    /// <summary>Draws the knocker on a door.</summary>
    public static void Knocker(Figure f, Dice dice)
    {
        f.Cut(Ink.Body, -0.86f, -1.06f, 0.86f, -1.06f, 0.86f, 1.04f, -0.86f, 1.04f);
        for (var i = -1; i <= 1; i++) f.Line(Ink.Deep, 0.03f, i * 0.43f, -1.04f, i * 0.43f, 1.02f);
        f.Ball(Ink.Metal, 0, -0.26f, 0.42f);
        // The frame is set on the centre of the face, so the turn carries ten balls round it, 36
        // degrees apart. At 0.44 they straddle its edge, which lies at 0.42.
        for (var i = 0; i < 10; i++) f.In(0, -0.26f, 1, i * 36, () => f.Ball(Ink.Metal, 0, -0.44f, 0.12f));
        f.Both(() => f.Ball(Ink.Deep, 0.16f, -0.36f, 0.07f, 0.05f));
        f.Both(() => f.Light(0.16f, -0.36f, 0.025f));
        f.Ball(Ink.Trim, 0, -0.18f, 0.1f, 0.08f);
        // The ring has a frame of its own, hung below the nose at (0, -0.06), so that it can swing
        // while the face keeps still.
        f.In(0, -0.06f, 1, dice.Between(-14, 14), () =>
        {
            f.Both(() => f.Limb(Ink.Bone, 0, 0, 0.05f, 0.38f, 0.14f, 0.06f, 0.4f, 0.5f, 0.065f, 0, 0.74f, 0.08f));
            f.Ball(Ink.Bone, 0, 0.74f, 0.12f);
        });
    }

    /// <summary>Draws a pan of embers on a long handle.</summary>
    public static void WarmingPan(Figure f, Dice dice) => f.In(0, 0, 1, dice.Between(-12, 12), () =>
    {
        f.Limb(Ink.Trim, 0.1f, 0, 0.07f, 0.94f, -0.92f, 0.05f);
        f.Ball(Ink.Deep, -0.3f, 0.42f, 0.66f, 0.56f);
        f.Ball(Ink.Metal, -0.3f, 0.34f, 0.66f, 0.54f);
        f.Ball(Ink.Body, -0.3f, 0.34f, 0.5f, 0.4f);
        // MathF takes radians, while the turns given to In are degrees. 0.785 is about a quarter
        // of pi, so eight steps go once round, on an ellipse of 0.34 by 0.27 inside the bed of 0.5
        // by 0.4.
        for (var i = 0; i < 8; i++) f.Light(-0.3f + MathF.Cos(i * 0.785f) * 0.34f, 0.34f + MathF.Sin(i * 0.785f) * 0.27f, 0.045f);
        f.Light(-0.3f, 0.34f, 0.09f);
        f.Ball(Ink.Metal, 0.97f, -0.95f, 0.08f);
    });

    /// <summary>Draws a stack of coins, with one standing on top.</summary>
    public static void Coins(Figure f, Dice dice)
    {
        for (var i = 0; i < 4; i++)
        {
            // Rolled once per coin, since edge and face must shift together. The darker ball lies
            // 0.04 lower and shows as the edge. The stack grows upwards, so a coin covers the one
            // beneath it.
            var x = dice.Between(-0.07f, 0.07f);
            f.Ball(Ink.Deep, x, 0.94f - i * 0.11f, 0.74f, 0.16f);
            f.Ball(Ink.Metal, x, 0.9f - i * 0.11f, 0.74f, 0.16f);
        }
        f.In(0, -0.24f, 1, dice.Between(-14, 14), () =>
        {
            f.Ball(Ink.Deep, 0.07f, 0, 0.72f);
            f.Ball(Ink.Metal, 0, 0, 0.72f);
            f.Ball(Ink.Trim, 0, 0, 0.58f);
            f.Ball(Ink.Metal, 0, 0, 0.53f);
            for (var i = 0; i < 8; i++) f.In(0, 0, 1, i * 45, () => f.Cut(Ink.Trim, -0.06f, -0.28f, 0, -0.46f, 0.06f, -0.28f));
            f.Ball(Ink.Bone, 0, 0, 0.25f);
            f.Both(() => f.Dot(Ink.Deep, 0.09f, -0.05f, 0.03f));
            f.Line(Ink.Deep, 0.03f, -0.1f, 0.07f, 0, 0.12f, 0.1f, 0.07f);
        });
    }

    public static void Broom(Figure f, Dice dice) => f.In(0, 0, 1, dice.Between(14, 26), () =>
    {
        f.Limb(Ink.Trim, 0, -1.12f, 0.045f, 0, 0.3f, 0.055f);
        f.Shape(Ink.Metal, -0.13f, 0.1f, -0.13f, 0.1f, 0.13f, 0.1f, 0.13f, 0.1f, 0.34f, 0.46f, 0.46f, 1, 0.46f, 1, 0, 1.06f, -0.46f, 1, -0.46f, 1, -0.34f, 0.46f);
        for (var i = -4; i <= 4; i++) f.Line(Ink.Deep, 0.022f, i * 0.03f, 0.3f, i * 0.07f, 0.56f, i * 0.095f, 1);
        for (var i = 0; i < 2; i++) f.Limb(Ink.Body, -0.17f - i * 0.07f, 0.2f + i * 0.12f, 0.035f, 0.17f + i * 0.07f, 0.2f + i * 0.12f, 0.035f);
    });

    /// <summary>Draws a jam jar with a spoon and a wasp.</summary>
    public static void Jam(Figure f, Dice dice)
    {
        // The spoon comes first, so that jar and jam hide its lower end. The wasp at the end is
        // the same Bee that flies round the hive, at about a third of its size.
        f.In(0.1f, -0.5f, 1, dice.Between(14, 30), () => f.Limb(Ink.Metal, 0, 0.5f, 0.035f, 0, -0.4f, 0.035f, 0, -0.54f, 0.07f));
        f.Shape(Ink.Pale, -0.44f, -0.5f, -0.44f, -0.5f, 0.44f, -0.5f, 0.44f, -0.5f, 0.44f, -0.34f, 0.64f, -0.1f, 0.64f, 0.9f, 0.54f, 1, -0.54f, 1, -0.64f, 0.9f, -0.64f, -0.1f, -0.44f, -0.34f);
        f.Shape(Ink.Body, -0.56f, 0, -0.56f, 0, -0.2f, 0.07f, 0.2f, -0.05f, 0.56f, 0, 0.56f, 0, 0.56f, 0.86f, 0.48f, 0.93f, -0.48f, 0.93f, -0.56f, 0.86f);
        f.Limb(Ink.Metal, -0.46f, -0.48f, 0.06f, 0.46f, -0.48f, 0.06f);
        f.Cut(Ink.Bone, -0.38f, 0.26f, 0.38f, 0.26f, 0.38f, 0.7f, -0.38f, 0.7f);
        for (var i = 0; i < 3; i++) f.Ball(Ink.Trim, -0.18f + i * 0.18f, 0.5f - i % 2 * 0.08f, 0.1f);
        f.Line(Ink.Bone, 0.05f, -0.5f, -0.06f, -0.52f, 0.7f);
        f.In(-0.46f, -0.74f, 0.34f, dice.Between(-20, 20), () => Bee(f));
    }

    /// <summary>Draws a hive of straw with three bees that come home.</summary>
    public static void Hive(Figure f, Dice dice)
    {
        f.Cut(Ink.Deep, -0.9f, 0.86f, 0.9f, 0.86f, 0.8f, 1.04f, -0.8f, 1.04f);
        // The courses are listed from the bottom up. They lie at most 0.24 apart but are at least
        // 0.28 thick, so they overlap and no gap shows between them.
        foreach (var (y, wide) in new[] { (0.74f, 0.6f), (0.5f, 0.66f), (0.26f, 0.64f), (0.02f, 0.56f), (-0.22f, 0.42f), (-0.44f, 0.2f) })
            f.Limb(Ink.Metal, -wide, y, 0.14f, 0, y + 0.03f, 0.15f, wide, y, 0.14f);
        f.Ball(Ink.Coal, 0, 0.62f, 0.2f, 0.18f);
        f.In(-0.66f, -0.62f, 0.26f, dice.Between(-20, 20), () => Bee(f));
        f.In(0.3f, -0.88f, 0.2f, dice.Between(-30, 10), () => Bee(f));
        f.In(0.82f, -0.3f, 0.24f, dice.Between(-10, 30), () => Bee(f));
    }

    /// <summary>
    /// Draws the insect around the origin, wings first so that the body covers their roots. It
    /// rolls nothing and fills about a unit, so the callers shrink it to between 0.2 and 0.34 and
    /// tilt it through In.
    /// </summary>
    private static void Bee(Figure f)
    {
        f.Both(() => f.Ball(Ink.Bone, 0.36f, -0.46f, 0.3f, 0.44f));
        f.Ball(Ink.Metal, 0, 0, 0.74f, 0.4f);
        for (var i = -1; i <= 1; i++) f.Limb(Ink.Deep, i * 0.32f, -0.32f, 0.07f, i * 0.32f, 0.32f, 0.07f);
    }

    /// <summary>Draws an onion that came up.</summary>
    public static void Onion(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Body, 0.05f, -0.4f, 0.08f, 0.12f, -0.8f, 0.07f, 0.42f, -1.04f, 0));
        f.Limb(Ink.Body, 0, -0.4f, 0.09f, dice.Between(-0.06f, 0.06f), -1.1f, 0);
        for (var i = -2; i <= 2; i++) f.Line(Ink.Bone, 0.03f, i * 0.05f, 0.8f, i * 0.12f, 0.94f, i * 0.16f, 1.04f);
        f.Shape(Ink.Metal, 0, -0.6f, -0.16f, -0.36f, -0.62f, -0.06f, -0.7f, 0.4f, -0.4f, 0.78f, 0, 0.88f, 0.4f, 0.78f, 0.7f, 0.4f, 0.62f, -0.06f, 0.16f, -0.36f);
        // i is a factor for the width, so it starts at 1; with 0 the line would fall on the middle
        // axis. At y = 0 the two lines on a side pass through 0.24 and 0.48.
        for (var i = 1; i <= 2; i++) f.Both(() => f.Line(Ink.Trim, 0.025f, 0.04f * i, -0.42f, 0.24f * i, 0, 0.25f * i, 0.42f, 0.05f * i, 0.84f));
    }

    /// <summary>Draws a spider that waits in its web.</summary>
    public static void Web(Figure f, Dice dice)
    {
        for (var i = 0; i < 8; i++) f.In(0, 0, 1, i * 45, () =>
        {
            f.Line(Ink.Bone, 0.022f, 0, 0, 0, -1.04f);
            // A thread starts on this spoke, 0.24 out per ring, and ends where the next spoke has
            // the same distance, as 0.24 * sin 45 is about 0.17. The point between is nearer to
            // the centre, at about 0.21, so the thread sags. Another number of spokes needs other
            // end points.
            for (var ring = 1; ring <= 4; ring++) f.Line(Ink.Bone, 0.018f, 0, ring * -0.24f, ring * 0.08f, ring * -0.19f, ring * 0.17f, ring * -0.17f);
        });
        f.In(0, 0.1f, 0.9f, dice.Between(-20, 20), () =>
        {
            for (var i = 0; i < 4; i++) f.Both(() => f.Limb(Ink.Deep, 0.1f, -0.08f + i * 0.07f, 0.035f, 0.4f, -0.36f + i * 0.18f, 0.03f, 0.62f, -0.3f + i * 0.28f, 0.015f));
            f.Ball(Ink.Body, 0, 0.26f, 0.28f, 0.32f);
            f.Ball(Ink.Deep, 0, -0.12f, 0.18f, 0.16f);
            f.Line(Ink.Trim, 0.05f, 0, 0.08f, 0, 0.46f);
            f.Line(Ink.Trim, 0.05f, -0.12f, 0.26f, 0.12f, 0.26f);
            f.Both(() => f.Light(0.07f, -0.17f, 0.035f));
        });
    }

    public static void Envelope(Figure f, Dice dice) => f.In(0, 0, 1, dice.Between(-12, 12), () =>
    {
        f.Cut(Ink.Bone, -0.98f, -0.62f, 0.98f, -0.62f, 0.98f, 0.66f, -0.98f, 0.66f);
        f.Both(() => f.Line(Ink.Deep, 0.03f, 0.96f, 0.64f, 0.3f, 0.04f));
        f.Cut(Ink.Pale, -0.98f, -0.62f, 0.98f, -0.62f, 0, 0.24f);
        f.Ball(Ink.Trim, 0, 0.16f, 0.27f, 0.25f);
        f.Ball(Ink.Body, 0, 0.16f, 0.18f, 0.17f);
        f.Light(0, 0.16f, 0.05f);
    });

    public static void Suitcase(Figure f, Dice dice) => f.In(0, 0.1f, 1, dice.Between(-6, 6), () =>
    {
        f.Limb(Ink.Deep, -0.26f, -0.5f, 0.06f, -0.22f, -0.84f, 0.06f, 0.22f, -0.84f, 0.06f, 0.26f, -0.5f, 0.06f);
        f.Cut(Ink.Trim, -0.94f, -0.56f, 0.94f, -0.56f, 0.94f, 0.74f, -0.94f, 0.74f);
        f.Both(() => f.Cut(Ink.Metal, 0.4f, -0.58f, 0.58f, -0.58f, 0.58f, 0.76f, 0.4f, 0.76f));
        f.Line(Ink.Deep, 0.035f, -0.92f, -0.2f, 0.92f, -0.2f);
        f.Both(() => f.Ball(Ink.Bone, 0.49f, -0.2f, 0.1f));
        f.Cut(Ink.Bone, -0.26f, 0.06f, 0.22f, 0, 0.26f, 0.4f, -0.22f, 0.46f);
    });

    /// <summary>Draws a fiddle with its bow.</summary>
    public static void Fiddle(Figure f, Dice dice) => f.In(0, 0, 1, dice.Between(18, 32), () =>
    {
        // The body hides the lower part of the neck. Bridge, strings and bow then lie over it,
        // with the bow last because it crosses the strings.
        f.Limb(Ink.Deep, 0, 0, 0.07f, 0, -0.9f, 0.055f);
        f.Limb(Ink.Metal, -0.15f, -0.86f, 0.035f, 0.15f, -0.86f, 0.035f);
        f.Ball(Ink.Deep, 0, -1, 0.1f);
        f.Shape(Ink.Body, 0, -0.36f, -0.34f, -0.3f, -0.42f, -0.04f, -0.26f, 0.2f, -0.5f, 0.44f, -0.44f, 0.84f, 0, 0.98f, 0.44f, 0.84f, 0.5f, 0.44f, 0.26f, 0.2f, 0.42f, -0.04f, 0.34f, -0.3f);
        f.Both(() => f.Line(Ink.Deep, 0.04f, 0.2f, 0.08f, 0.14f, 0.2f, 0.24f, 0.34f, 0.18f, 0.46f));
        f.Limb(Ink.Bone, -0.16f, 0.5f, 0.035f, 0.16f, 0.5f, 0.035f);
        f.Cut(Ink.Deep, -0.07f, 0.62f, 0.07f, 0.62f, 0.1f, 0.9f, -0.1f, 0.9f);
        for (var i = 0; i < 3; i++) f.Line(Ink.Glow, 0.018f, -0.04f + i * 0.04f, -0.84f, -0.05f + i * 0.05f, 0.64f);
        f.Limb(Ink.Bone, -0.9f, 0.5f, 0.035f, 0.94f, -0.1f, 0.03f);
    });

    public static void Organ(Figure f, Dice dice)
    {
        for (var i = 0; i < 9; i++)
        {
            // The distance from the middle pipe, i = 4, sets the height, so the outer pipes rise
            // highest: the top lies at -0.42 in the middle and at -1.02 for i = 0 and 8.
            var (x, top) = (-0.72f + i * 0.18f, -0.42f - MathF.Abs(i - 4) * 0.15f);
            f.Cut(i % 2 == 0 ? Ink.Metal : Ink.Bone, x - 0.078f, top, x + 0.078f, top, x + 0.078f, 0.2f, x, 0.36f, x - 0.078f, 0.2f);
            f.Cut(Ink.Deep, x - 0.05f, 0.02f, x + 0.05f, 0.02f, x, 0.12f);
        }
        // The case begins at 0.26 and so hides the pointed feet of the pipes, which reach down to
        // 0.36.
        f.Cut(Ink.Body, -0.9f, 0.26f, 0.9f, 0.26f, 0.84f, 1, -0.84f, 1);
        f.Both(() => f.Limb(Ink.Body, 0.9f, -0.9f, 0.05f, 0.92f, 0.5f, 0.07f));
        f.Cut(Ink.Bone, -0.6f, 0.44f, 0.6f, 0.44f, 0.66f, 0.58f, -0.66f, 0.58f);
        for (var i = 0; i < 8; i++) f.Line(Ink.Deep, 0.035f, -0.49f + i * 0.14f, 0.45f, -0.52f + i * 0.15f, 0.54f);
        f.Both(() => f.Limb(Ink.Trim, 0.14f, 0.78f, 0.05f, 0.4f, 0.78f, 0.05f));
    }

    public static void Chandelier(Figure f, Dice dice)
    {
        f.Line(Ink.Metal, 0.05f, 0, -1.1f, 0, -0.3f);
        f.Ball(Ink.Trim, 0, -0.5f, 0.12f);
        f.Both(() => f.Limb(Ink.Metal, 0, -0.3f, 0.04f, 0.4f, 0.5f, 0.045f, 0.84f, 0.34f, 0.04f, 0.86f, 0.16f, 0.04f));
        f.Both(() => f.Limb(Ink.Metal, 0, -0.2f, 0.04f, 0.14f, 0.56f, 0.045f, 0.42f, 0.5f, 0.04f, 0.44f, 0.3f, 0.04f));
        f.Limb(Ink.Metal, 0, -0.3f, 0.09f, 0, 0.3f, 0.14f, 0, 0.66f, 0.06f, 0, 0.84f, 0);
        // The five holders are listed in full, as one stands in the middle and has no partner.
        // Their places are tied to the arms: the outer arm ends at (0.86, 0.16), within the holder
        // that spans 0.1 to 0.2. Move one and the other must follow.
        foreach (var (x, y) in new[] { (-0.86f, 0.1f), (-0.44f, 0.24f), (0.44f, 0.24f), (0.86f, 0.1f), (0, 0.06f) })
        {
            f.Cut(Ink.Metal, x - 0.13f, y, x + 0.13f, y, x + 0.06f, y + 0.1f, x - 0.06f, y + 0.1f);
            f.Cut(Ink.Bone, x - 0.06f, y - 0.3f, x + 0.06f, y - 0.3f, x + 0.06f, y, x - 0.06f, y);
            f.Shape(Ink.Glow, x, y - 0.58f, x, y - 0.58f, x - 0.07f, y - 0.4f, x, y - 0.31f, x + 0.07f, y - 0.4f);
        }
    }

    /// <summary>Draws a sack with nothing in it.</summary>
    public static void Sack(Figure f, Dice dice)
    {
        f.Shape(Ink.Body, -0.2f, -0.5f, -0.36f, -0.1f, -0.62f, 0.4f, -0.6f, 0.92f, 0, 1, 0.6f, 0.92f, 0.56f, 0.4f, 0.3f, -0.1f, 0.2f, -0.5f);
        f.Shape(Ink.Pale, -0.18f, -0.5f, -0.44f, -0.88f, -0.14f, -0.8f, 0.04f, -0.94f, 0.2f, -0.8f, 0.44f, -0.84f, 0.18f, -0.5f);
        f.Limb(Ink.Bone, -0.22f, -0.5f, 0.06f, 0.22f, -0.5f, 0.06f);
        for (var i = 0; i < 4; i++) f.Line(Ink.Deep, 0.03f, -0.12f + i * 0.08f, -0.36f, -0.3f + i * 0.2f, 0.1f, -0.36f + i * 0.24f, 0.6f);
        f.Cut(Ink.Trim, 0.06f, 0.4f, 0.4f, 0.34f, 0.44f, 0.66f, 0.1f, 0.7f);
    }

    /// <summary>
    /// Side and size of the tilt are rolled apart, so the top leans 8 to 16 degrees one way or the
    /// other. A single roll from -16 to 16 could leave it upright.
    /// </summary>
    public static void SpinningTop(Figure f, Dice dice) => f.In(0, 0, 1, dice.Pick(-1, 1) * dice.Between(8, 16), () =>
    {
        f.Limb(Ink.Metal, 0, -1.06f, 0.07f, 0, -0.4f, 0.06f);
        f.Shape(Ink.Body, 0, -0.5f, -0.5f, -0.4f, -0.84f, -0.04f, -0.5f, 0.42f, -0.1f, 0.86f, 0, 1.04f, 0, 1.04f, 0.1f, 0.86f, 0.5f, 0.42f, 0.84f, -0.04f, 0.5f, -0.4f);
        f.Shape(Ink.Trim, -0.82f, -0.08f, 0, 0.1f, 0.82f, -0.08f, 0.72f, 0.16f, 0, 0.34f, -0.72f, 0.16f);
        f.Line(Ink.Metal, 0.05f, -0.56f, -0.34f, 0, -0.22f, 0.56f, -0.34f);
        f.Line(Ink.Metal, 0.05f, -0.38f, 0.54f, 0, 0.62f, 0.38f, 0.54f);
        f.Both(() => f.Line(Ink.Glow, 0.03f, 0.98f, -0.36f, 1.08f, -0.04f, 0.94f, 0.28f));
    });


    /// <summary>
    /// Lets a wisp rise 0.64 from (x, y), swaying by 0.05. Both ends have radius 0, so it thins out
    /// to nothing. It rolls nothing; the callers vary the wisps by where they place them.
    /// </summary>
    private static void Steam(Figure f, float x, float y) =>
        f.Limb(Ink.Pale, x, y, 0, x + 0.05f, y - 0.14f, 0.025f, x, y - 0.28f, 0.03f, x - 0.05f, y - 0.42f, 0.025f, x, y - 0.56f, 0.02f, x + 0.03f, y - 0.64f, 0);

    /// <summary>Draws a digit. Only those are used that look the same when the figure faces the other way.</summary>
    private static void Digit(Figure f, int digit)
    {
        switch (digit)
        {
            // The hole is a second ball in Ink.Deep, so a nought looks open just on a ground of
            // that ink, such as the slate has.
            case 0: f.Ball(Ink.Bone, 0, 0, 0.7f, 1); f.Ball(Ink.Deep, 0, 0, 0.4f, 0.7f); break;
            case 1: f.Line(Ink.Bone, 0.3f, 0, -1, 0, 1); break;
            case 2: f.Line(Ink.Bone, 0.3f, 0, -0.7f, 0, 0.7f); f.Line(Ink.Bone, 0.3f, -0.7f, 0, 0.7f, 0); break;
            // Sets two noughts of 0.6 the size one above the other. The inner call passes 0, so it
            // goes one level deep and ends. Any number besides 0, 1 and 2 lands here.
            default: foreach (var y in new[] { -0.5f, 0.5f }) f.In(0, y, 0.6f, 0, () => Digit(f, 0)); break;
        }
    }

    /// <summary>
    /// Draws one boot in the leather the caller chooses, with the toe towards positive x. Sole and
    /// cuff follow the upper, so that they cover its lower and upper edges.
    /// </summary>
    private static void Boot(Figure f, Ink leather)
    {
        f.Shape(leather, -0.32f, -0.86f, -0.32f, -0.86f, 0.24f, -0.9f, 0.24f, -0.9f, 0.2f, -0.2f, 0.3f, 0.24f, 0.66f, 0.44f, 0.84f, 0.8f, 0.84f, 0.8f, -0.34f, 0.8f, -0.34f, 0.8f, -0.28f, 0.1f);
        f.Cut(Ink.Trim, -0.38f, 0.76f, 0.88f, 0.76f, 0.88f, 0.88f, 0.06f, 0.88f, 0, 0.96f, -0.38f, 0.96f);
        f.Limb(Ink.Pale, -0.34f, -0.82f, 0.09f, 0.26f, -0.86f, 0.09f);
        for (var i = 0; i < 4; i++) f.Line(Ink.Bone, 0.035f, 0, -0.42f + i * 0.17f, 0.2f + i * 0.02f, -0.5f + i * 0.17f);
    }
}

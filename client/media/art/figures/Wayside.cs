/*
 * Draws roadside things, weather, buildings, a pig and other single pictures, each by one method
 * that takes a Figure to paint on and a Dice for its variations. The methods don't call each other
 * and share no state; smaller parts such as wheels, lanterns and candles come from Gear, Things
 * and Wares. Each picture is built from back to front, with y growing downwards and the ground
 * near y 1. In moves, scales and turns what its action draws, Both adds the mirror image and
 * Facing may flip it, so numbers inside such an action count from the local origin.
 */
namespace Corvane3.Media.Art;

/// <summary>What stands beside the roads, and what is pushed, pulled and climbed there.</summary>
internal static class Wayside
{
    /// <summary>
    /// The sacks come before the box, whose upper edge at y -0.16 hides their lower ends, and the
    /// wheel comes last because it stands in front. The whole cart tilts by -7 to 1 degrees, wheel
    /// included.
    /// </summary>
    public static void Handcart(Figure f, Dice dice) => f.In(0, 0.04f, 1, dice.Between(-7, 1), () =>
    {
        f.Limb(Ink.Deep, -1.06f, -0.18f, 0.045f, -0.6f, 0.2f, 0.05f, 0.7f, 0.3f, 0.05f);
        f.Limb(Ink.Deep, -0.52f, 0.24f, 0.045f, -0.56f, 0.88f, 0.04f);
        f.Ball(Ink.Bone, -0.28f, -0.3f, 0.3f, 0.34f);
        f.Ball(Ink.Trim, 0.58f, -0.3f, 0.28f, 0.3f);
        f.Ball(Ink.Pale, 0.16f, -0.46f, 0.32f, 0.38f);
        f.Limb(Ink.Deep, 0.06f, -0.8f, 0.03f, 0.26f, -0.8f, 0.03f);
        f.Cut(Ink.Body, -0.72f, -0.16f, 1, -0.16f, 0.84f, 0.36f, -0.58f, 0.36f);
        // The sides of the box slope inwards, so the second plank line is 0.05 shorter at each
        // end: it runs from x -0.61 to 0.89.
        for (var i = 0; i < 2; i++) f.Line(Ink.Deep, 0.025f, -0.66f + i * 0.05f, 0.02f + i * 0.17f, 0.94f - i * 0.05f, 0.02f + i * 0.17f);
        // The wheel has a turn of its own, so its spokes stand differently from cart to cart.
        f.In(0.18f, 0.5f, 1, dice.Between(0, 45), () => Gear.Wheel(f));
    });

    /// <summary>
    /// The sign and the size of the lean are thrown apart, so the ladder leans 9 to 17 degrees to
    /// one side or the other. One throw from -17 to 17 could leave it upright.
    /// </summary>
    public static void Ladder(Figure f, Dice dice) => f.In(0, 0, 1, dice.Pick(-1, 1) * dice.Between(9, 17), () =>
    {
        f.Both(() => f.Limb(Ink.Trim, 0.42f, 1.02f, 0.065f, 0.3f, -1.04f, 0.055f));
        // The rungs shrink with the rails, which close in from x 0.42 at the foot to 0.3 at the
        // top. The lowest rung reaches 0.4 at y 0.78 and the seventh 0.304 at y -0.9.
        for (var i = 0; i < 7; i++) f.Limb(Ink.Metal, -0.4f + i * 0.016f, 0.78f - i * 0.28f, 0.045f, 0.4f - i * 0.016f, 0.78f - i * 0.28f, 0.045f);
        f.In(0.1f, -0.32f, 1.5f, 0, () => Gear.Lantern(f));
    });

    /// <summary>Draws a coil of rope with a loose end.</summary>
    public static void Rope(Figure f, Dice dice)
    {
        // The rising end goes down first, so that the coils cover the place where it enters them
        // at (0.6, 0.2).
        f.Limb(Ink.Bone, dice.Between(-0.3f, 0.1f), -1.08f, 0.065f, -0.3f, -0.6f, 0.07f, 0.3f, -0.3f, 0.07f, 0.6f, 0.2f, 0.07f);
        // The coils are stacked from the ground up, each painted over the one below and 0.03
        // narrower: the first lies at y 0.7 with a half width of 0.82, the fourth at 0.19 with
        // 0.73.
        for (var i = 0; i < 4; i++)
        {
            var y = 0.7f - i * 0.17f;
            f.Ball(i % 2 == 0 ? Ink.Bone : Ink.Pale, 0, y, 0.82f - i * 0.03f, 0.27f);
            // The strand marks follow the bulge of the coil. The term 4 - |twist - 4| is 0 at both
            // ends and 4 in the middle, so a mark starts 0.13 below the centre of the coil at the
            // edge and 0.21 below it in the middle.
            for (var twist = 0; twist < 9; twist++) f.Line(Ink.Deep, 0.025f, -0.66f + twist * 0.16f, y + 0.13f + (4 - MathF.Abs(twist - 4)) * 0.02f, -0.6f + twist * 0.16f, y + 0.22f + (4 - MathF.Abs(twist - 4)) * 0.012f);
        }
        // A dark oval on the top coil stands for the hole, so it has to come after all four coils.
        f.Ball(Ink.Deep, 0, 0.16f, 0.48f, 0.12f);
        f.Limb(Ink.Bone, 0.5f, 0.72f, 0.07f, 0.86f, 0.86f, 0.07f, 1.02f, 0.66f, 0.06f);
    }

    public static void Signpost(Figure f, Dice dice)
    {
        f.Limb(Ink.Deep, 0, 1.04f, 0.09f, 0, -1, 0.075f);
        // Odd boards are flipped to point the other way, and each has its own tilt. The actions
        // read i, which a for loop shares between its rounds, so the colours come out right only
        // if each action runs before the next round begins.
        for (var i = 0; i < 4; i++) f.Facing(i % 2 == 1, () => f.In(0, -0.76f + i * 0.32f, 1, dice.Between(-13, 9), () =>
        {
            f.Cut(i < 2 ? Ink.Bone : Ink.Trim, -0.2f, -0.12f, 0.72f, -0.12f, 0.94f, 0, 0.72f, 0.12f, -0.2f, 0.12f);
            f.Line(Ink.Deep, 0.035f, -0.06f, 0, 0.14f, -0.03f, 0.3f, 0.03f, 0.62f, 0);
        }));
        f.Tuft(Ink.Body, 0, 0.98f, 0.4f, 0.14f, 7);
    }

    /// <summary>Draws a cloud that lightning comes out of.</summary>
    public static void Thunderbolt(Figure f, Dice dice)
    {
        // The bolt lies between the clouds: this dark one is behind it, and the two lighter ones
        // come later and overlap its top, so that it seems to come out of them.
        f.Tuft(Ink.Deep, 0.1f, -0.66f, 0.92f, 0.36f, 9, dice.Between(0, 1));
        f.In(0.06f, 0.14f, 1, dice.Between(-12, 12), () => f.Cut(Ink.Glow, 0.06f, -0.74f, -0.36f, 0.14f, -0.06f, 0.1f, -0.26f, 0.9f, 0.36f, -0.14f, 0.06f, -0.1f, 0.36f, -0.74f));
        f.Tuft(Ink.Body, -0.3f, -0.56f, 0.6f, 0.28f, 7, dice.Between(0, 1));
        f.Tuft(Ink.Pale, 0.46f, -0.58f, 0.5f, 0.22f, 7, dice.Between(0, 1));
        f.Both(() => f.Line(Ink.Glow, 0.03f, 0.5f, -0.3f, 0.62f, -0.02f, 0.54f, 0.06f, 0.7f, 0.36f));
    }

    /// <summary>
    /// Handles first, then the beam across them, then the blade and the wheel. All of it is turned
    /// together, clods included, at 0.9 of its size.
    /// </summary>
    public static void Plough(Figure f, Dice dice) => f.In(-0.04f, 0.1f, 0.9f, dice.Between(-6, 6), () =>
    {
        f.Limb(Ink.Trim, -1.04f, -0.66f, 0.05f, -0.62f, -0.3f, 0.055f, 0.04f, 0.5f, 0.07f);
        f.Limb(Ink.Deep, -0.86f, -0.86f, 0.05f, -0.4f, -0.4f, 0.055f, 0.24f, 0.36f, 0.07f);
        f.Limb(Ink.Body, -0.36f, 0.06f, 0.07f, 0.3f, -0.06f, 0.08f, 1.04f, 0.2f, 0.06f);
        f.Limb(Ink.Metal, 0.42f, -0.04f, 0.04f, 0.5f, 0.6f, 0.05f);
        f.Shape(Ink.Metal, -0.34f, 0.62f, -0.34f, 0.62f, -0.1f, 0.2f, 0.2f, 0.24f, 0.3f, 0.56f, 0.66f, 0.82f, 0.66f, 0.82f, 0.1f, 0.84f);
        f.In(0.84f, 0.52f, 0.72f, dice.Between(0, 45), () => Gear.Wheel(f));
        // The clods come last and lie over the lower edge of the blade. Each one passes its own i
        // as the last number, so they don't all get the same values.
        for (var i = 0; i < 6; i++) f.Tuft(Ink.Deep, -0.9f + i * 0.28f, 0.9f, 0.2f, 0.1f, 5, i);
    });

    /// <summary>
    /// The pole and the crossbar stay outside Facing, as only the bird and its arrow turn with the
    /// wind.
    /// </summary>
    public static void Weathercock(Figure f, Dice dice)
    {
        f.Limb(Ink.Deep, 0, 1.04f, 0.05f, 0, 0, 0.04f);
        f.Limb(Ink.Metal, -0.6f, 0.62f, 0.03f, 0.6f, 0.62f, 0.03f);
        f.Both(() => f.Ball(Ink.Trim, 0.64f, 0.62f, 0.09f));
        f.Facing(dice.Luck(0.5f), () =>
        {
            f.Limb(Ink.Metal, -0.86f, 0.3f, 0.035f, 0.8f, 0.3f, 0.035f);
            f.Cut(Ink.Metal, 1.04f, 0.3f, 0.74f, 0.14f, 0.74f, 0.46f);
            // The tail feathers share one root, which the body then covers. They rise step by
            // step: the first ends low at (-0.96, 0.08), the fourth high at (-0.54, -0.7).
            for (var i = 0; i < 4; i++) f.Limb(i % 2 == 0 ? Ink.Trim : Ink.Body, -0.3f, 0, 0.1f, -0.7f + i * 0.04f, -0.2f - i * 0.16f, 0.1f, -0.96f + i * 0.14f, 0.08f - i * 0.26f, 0.02f);
            f.Shape(Ink.Metal, -0.5f, -0.1f, -0.1f, -0.12f, 0.2f, -0.44f, 0.3f, -0.8f, 0.54f, -0.84f, 0.6f, -0.6f, 0.5f, 0, 0.2f, 0.26f, -0.2f, 0.22f);
            f.Shape(Ink.Trim, 0.28f, -0.76f, 0.28f, -0.76f, 0.22f, -1, 0.36f, -0.9f, 0.42f, -1.08f, 0.5f, -0.9f, 0.64f, -1, 0.58f, -0.76f, 0.58f, -0.76f);
            f.Cut(Ink.Bone, 0.56f, -0.74f, 0.8f, -0.64f, 0.56f, -0.58f);
            f.Limb(Ink.Trim, 0.56f, -0.54f, 0.05f, 0.58f, -0.36f, 0.07f);
            f.Dot(Ink.Deep, 0.46f, -0.7f, 0.04f);
            f.Limb(Ink.Trim, -0.26f, 0, 0.12f, 0.1f, 0.02f, 0.09f, 0.22f, -0.1f, 0.02f);
        });
    }

    /// <summary>
    /// The order makes the parts overlap: arms and flukes, shank, crossbar, ring, and the rope over
    /// them all.
    /// </summary>
    public static void Anchor(Figure f, Dice dice) => f.In(0, 0, 1, dice.Between(-24, 24), () =>
    {
        f.Both(() => f.Limb(Ink.Metal, 0, 0.84f, 0.1f, 0.5f, 0.68f, 0.09f, 0.78f, 0.2f, 0.06f));
        f.Both(() => f.Cut(Ink.Metal, 0.8f, -0.08f, 1.02f, 0.36f, 0.52f, 0.26f));
        f.Limb(Ink.Metal, 0, -0.66f, 0.07f, 0, 0.88f, 0.1f);
        f.Limb(Ink.Trim, -0.5f, -0.44f, 0.07f, 0.5f, -0.44f, 0.07f);
        f.Ball(Ink.Metal, 0, -0.84f, 0.2f);
        // The hole in the ring is a dark disc painted on a larger one, not a real opening, so what
        // lies behind the ring doesn't show through.
        f.Ball(Ink.Deep, 0, -0.84f, 0.11f);
        f.Limb(Ink.Bone, 0.02f, -0.86f, 0.045f, 0.4f, -0.7f, 0.045f, 0.2f, -0.16f, 0.045f, -0.24f, 0.1f, 0.045f, 0.2f, 0.42f, 0.045f, 0.34f, 1.02f, 0.045f);
    });

    /// <summary>Steps that go up to a light.</summary>
    public static void Stair(Figure f, Dice dice) => f.Facing(dice.Luck(0.5f), () =>
    {
        f.Shape(Ink.Deep, 0.3f, -0.4f, 0.3f, -0.4f, 0.3f, -0.86f, 0.6f, -1.08f, 0.9f, -0.86f, 0.9f, -0.4f, 0.9f, -0.4f);
        f.Shape(Ink.Glow, 0.4f, -0.4f, 0.4f, -0.4f, 0.4f, -0.82f, 0.6f, -0.97f, 0.8f, -0.82f, 0.8f, -0.4f, 0.8f, -0.4f);
        // The steps are laid from the door downwards. Each block runs on to x 1 and is 0.24 high
        // for a drop of 0.2, so the next one overlaps it by 0.04 and no gap can show. The seventh
        // starts at (-0.96, 0.78) and ends at y 1.02.
        for (var i = 0; i < 7; i++)
        {
            var (x, y) = (0.24f - i * 0.2f, -0.42f + i * 0.2f);
            f.Cut(Ink.Body, x, y, 1, y, 1, y + 0.24f, x, y + 0.24f);
            f.Cut(Ink.Pale, x - 0.05f, y, 1, y, 1, y + 0.055f, x - 0.05f, y + 0.055f);
        }
        f.Limb(Ink.Metal, -0.9f, 0.3f, 0.04f, 0.2f, -0.84f, 0.04f);
        // The post tops rise by 0.34 for each 0.33 sideways, which keeps them on the handrail,
        // while their feet rise by 0.33, the slope of the steps. A change to the rail has to be
        // made here too.
        for (var i = 0; i < 4; i++) f.Limb(Ink.Metal, -0.82f + i * 0.33f, 0.22f - i * 0.34f, 0.025f, -0.82f + i * 0.33f, 0.66f - i * 0.33f, 0.025f);
    });

    /// <summary>Draws a stile: two steps over a fence.</summary>
    public static void Stile(Figure f, Dice dice)
    {
        // Only the left end of a rail is shifted by chance, so each rail slopes a little in its
        // own way.
        for (var i = 0; i < 3; i++) f.Limb(Ink.Body, -1.04f, -0.34f + i * 0.36f + dice.Between(-0.05f, 0.05f), 0.065f, 1.04f, -0.34f + i * 0.36f, 0.065f);
        f.Both(() => f.Limb(Ink.Trim, 0.44f, 1, 0.09f, 0.42f, -0.76f, 0.08f));
        // The legs come before the two treads, which hide their tops. The second leg, at x 0.14,
        // also passes behind the lower tread on its way to the upper one.
        f.Limb(Ink.Deep, -0.2f, 1, 0.06f, -0.2f, 0.5f, 0.06f);
        f.Limb(Ink.Deep, 0.14f, 1, 0.06f, 0.14f, 0.16f, 0.06f);
        f.Cut(Ink.Bone, -0.62f, 0.44f, 0.34f, 0.44f, 0.42f, 0.56f, -0.7f, 0.56f);
        f.Cut(Ink.Bone, -0.3f, 0.04f, 0.62f, 0.04f, 0.7f, 0.16f, -0.38f, 0.16f);
        foreach (var x in new[] { -0.92f, 0.84f }) f.Tuft(Ink.Pale, x, 0.9f, 0.26f, 0.16f, 7, x);
    }

    /// <summary>Draws chimney pots with one smoke from them all.</summary>
    public static void Chimneys(Figure f, Dice dice)
    {
        // One wind for the whole column of smoke. The puffs move by wind * i, so at 0.3 they stand
        // at x 0, 0.3 and 0.6, and the lowest stays above the place where the three strands meet.
        var wind = dice.Between(-0.3f, 0.3f);
        f.Both(() => f.Limb(Ink.Pale, 0.56f, -0.14f, 0.05f, 0.46f, -0.34f, 0.08f, 0.2f, -0.5f, 0.1f));
        f.Limb(Ink.Pale, 0, -0.14f, 0.05f, 0, -0.5f, 0.1f);
        // Counts down so that the lowest and widest puff is painted last, over the higher ones.
        for (var i = 2; i >= 0; i--) f.Tuft(Ink.Pale, wind * i, -0.56f - i * 0.2f, 0.34f - i * 0.05f, 0.18f, 7, i);
        foreach (var x in new[] { -0.56f, 0, 0.56f })
        {
            f.Cut(Ink.Trim, x - 0.13f, -0.14f, x + 0.13f, -0.14f, x + 0.18f, 0.34f, x - 0.18f, 0.34f);
            f.Limb(Ink.Metal, x - 0.16f, -0.12f, 0.045f, x + 0.16f, -0.12f, 0.045f);
            f.Light(x, -0.2f, 0.05f);
        }
        // The wall and its ledge come after the pots and cover their feet, which reach down to y
        // 0.34.
        f.Cut(Ink.Body, -0.86f, 0.32f, 0.86f, 0.32f, 0.86f, 1.02f, -0.86f, 1.02f);
        f.Cut(Ink.Pale, -0.94f, 0.28f, 0.94f, 0.28f, 0.94f, 0.4f, -0.94f, 0.4f);
        // Odd rows are shifted by 0.06. The last brick of the middle row then ends at x 0.82,
        // inside the wall that ends at 0.86, so a shift above 0.1 would push it over the edge.
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 5; i++) f.Cut(Ink.Deep, -0.78f + i * 0.33f + row % 2 * 0.06f, 0.48f + row * 0.18f, -0.56f + i * 0.33f + row % 2 * 0.06f, 0.48f + row * 0.18f, -0.56f + i * 0.33f + row % 2 * 0.06f, 0.58f + row * 0.18f, -0.78f + i * 0.33f + row % 2 * 0.06f, 0.58f + row * 0.18f);
    }

    /// <summary>Draws cut peat and a spade.</summary>
    public static void Turves(Figure f, Dice dice)
    {
        // The spade stands behind the pile, so it is drawn before the turves.
        f.In(0.62f, -0.1f, 1, dice.Between(8, 18), () =>
        {
            f.Limb(Ink.Trim, 0, -0.86f, 0.045f, 0, 0.4f, 0.05f);
            f.Limb(Ink.Trim, -0.18f, -0.9f, 0.05f, 0.18f, -0.9f, 0.05f);
            f.Cut(Ink.Metal, -0.2f, 0.3f, 0.2f, 0.3f, 0.18f, 0.86f, 0, 1, -0.18f, 0.86f);
        });
        // A pile of 4, 3, 2 and 1 turves. Each row starts 0.2 further right, half the distance
        // between two turves, which puts every turf over a joint. The single top one lands at
        // (-0.14, -0.02).
        for (var row = 0; row < 4; row++)
            for (var i = 0; i < 4 - row; i++)
            {
                var (x, y) = (-0.74f + i * 0.4f + row * 0.2f, 0.82f - row * 0.28f);
                f.Cut(Ink.Deep, x - 0.19f, y - 0.13f, x + 0.17f, y - 0.14f, x + 0.19f, y + 0.12f, x - 0.18f, y + 0.13f);
                f.Line(Ink.Body, 0.025f, x - 0.13f, y - 0.03f, x + 0.1f, y - 0.05f);
            }
        // A small crown lies on the pile. Its x is that of the top turf, so the two have to move
        // together.
        f.In(-0.14f, -0.42f, 0.34f, dice.Between(-16, 16), () => Things.Crown(f, dice));
    }

    /// <summary>Draws a ford with stepping stones and a post that shows the depth.</summary>
    public static void Ford(Figure f, Dice dice)
    {
        // The larger oval goes under the water and shows around it as the bank.
        f.Ball(Ink.Trim, 0, 0.56f, 1.1f, 0.46f);
        f.Ball(Ink.Water, 0, 0.58f, 1.04f, 0.4f);
        for (var i = 0; i < 9; i++)
        {
            var (x, y) = (dice.Between(-0.56f, 0.56f), 0.28f + i * 0.07f);
            f.Line(i % 3 == 0 ? Ink.Bone : Ink.Pale, 0.022f, x - 0.2f, y, x, y + 0.03f, x + 0.2f, y);
        }
        f.Limb(Ink.Bone, 0.46f, 0.44f, 0.085f, 0.44f, -0.98f, 0.08f);
        // The marks on the post alternate between long and short, as on a ruler: they end at x 0.5
        // for even i and at 0.44 for odd.
        for (var i = 0; i < 6; i++) f.Limb(Ink.Deep, 0.38f, -0.8f + i * 0.2f, 0.02f, i % 2 == 0 ? 0.5f : 0.44f, -0.8f + i * 0.2f, 0.02f);
        // The pale oval covers the foot of the post at y 0.44, so that it seems to stand in the
        // water.
        f.Ball(Ink.Pale, 0.46f, 0.46f, 0.17f, 0.04f);
        for (var i = 0; i < 5; i++)
        {
            // The stones come nearer from left to right: they go lower and grow from 0.15 to
            // 0.222, the last one at (0.66, 0.74). Drawing them in this order keeps a near stone
            // in front of a far one.
            var (x, y, size) = (-0.78f + i * 0.36f, 0.34f + i * 0.1f, 0.15f + i * 0.018f);
            // Each stone is three ovals from the bottom up: a ring on the water, the side, and the
            // flat top. In another order the side would cover the top.
            f.Ball(Ink.Pale, x, y + size * 0.6f, size * 1.3f, size * 0.34f);
            f.Ball(Ink.Metal, x, y + size * 0.2f, size * 1.1f, size * 0.62f);
            f.Ball(Ink.Bone, x, y, size, size * 0.4f);
        }
        // Five reeds fan out from one root. The middle one is the tallest, with its tip at y
        // -0.56, and the outer two stop at -0.36.
        for (var i = -2; i <= 2; i++) f.Limb(Ink.Trim, -0.84f, 0.3f, 0.03f, -0.84f + i * 0.06f, -0.1f, 0.025f, -0.84f + i * 0.13f, -0.56f + MathF.Abs(i) * 0.1f, 0);
    }

    /// <summary>Draws a kennel with somebody awake in it.</summary>
    public static void Kennel(Figure f, Dice dice)
    {
        f.Cut(Ink.Body, -0.72f, -0.2f, 0, -0.84f, 0.72f, -0.2f, 0.72f, 0.98f, -0.72f, 0.98f);
        // The plank lines cross the whole front, because the doorway is painted over them
        // afterwards.
        for (var i = 0; i < 5; i++) f.Line(Ink.Deep, 0.022f, -0.7f, -0.04f + i * 0.22f, 0.7f, -0.04f + i * 0.22f);
        f.Both(() => f.Limb(Ink.Trim, 0, -0.88f, 0.1f, 0.92f, -0.08f, 0.1f));
        f.Shape(Ink.Deep, -0.48f, 0.98f, -0.48f, 0.98f, -0.46f, 0.2f, 0, -0.16f, 0.46f, 0.2f, 0.48f, 0.98f, 0.48f, 0.98f);
        // Only the head is tilted. The paws are drawn outside this action, after it, so they stay
        // level on the ground.
        f.In(0, 0.42f, 1, dice.Between(-9, 9), () =>
        {
            f.Both(() => f.Shape(Ink.Metal, 0.12f, -0.22f, 0.12f, -0.22f, 0.36f, -0.34f, 0.42f, 0.1f, 0.3f, 0.16f));
            f.Shape(Ink.Metal, 0, -0.28f, -0.26f, -0.18f, -0.28f, 0.12f, -0.16f, 0.4f, 0, 0.46f, 0.16f, 0.4f, 0.28f, 0.12f, 0.26f, -0.18f);
            f.Ball(Ink.Bone, 0, 0.24f, 0.16f, 0.17f);
            f.Ball(Ink.Deep, 0, 0.15f, 0.08f, 0.055f);
            f.Both(() => f.Light(0.12f, -0.03f, 0.045f));
        });
        f.Both(() => f.Limb(Ink.Metal, 0.2f, 0.94f, 0.1f, 0.34f, 0.96f, 0.08f));
    }

    /// <summary>Draws a ring of chalk on the ground with lights around it.</summary>
    public static void ChalkRing(Figure f, Dice dice)
    {
        // Light and dark ovals in turn leave two rings of chalk. The outer one is what shows
        // between the half widths 1.04 and 0.95, so each light oval needs the smaller dark one
        // right after it.
        f.Ball(Ink.Bone, 0, 0.5f, 1.04f, 0.46f);
        f.Ball(Ink.Deep, 0, 0.5f, 0.95f, 0.4f);
        f.Ball(Ink.Bone, 0, 0.5f, 0.8f, 0.33f);
        f.Ball(Ink.Deep, 0, 0.5f, 0.75f, 0.3f);
        for (var i = 0; i < 5; i++)
        {
            // Joins each of five points to the second one after it, which gives a star.
            // Subtracting 1.57, about a quarter turn, puts the first point at the far side, at (0,
            // 0.19). Past the fifth point the angle simply goes round again, so i = 4 ends at
            // point 1.
            var (from, to) = (i * MathF.Tau / 5 - 1.57f, (i + 2) * MathF.Tau / 5 - 1.57f);
            f.Line(Ink.Bone, 0.04f, MathF.Cos(from) * 0.76f, 0.5f + MathF.Sin(from) * 0.31f, MathF.Cos(to) * 0.76f, 0.5f + MathF.Sin(to) * 0.31f);
        }
        // The candles are listed from the farthest to the nearest, so that a near one is painted
        // over those behind it.
        foreach (var (x, y) in new[] { (0f, -0.08f), (-0.84f, 0.16f), (0.84f, 0.16f), (-0.6f, 0.66f), (0.6f, 0.66f) }) f.In(x, y, 0.3f, 0, () => Things.Candle(f, dice));
    }

    /// <summary>Draws poles, planks and a bucket on a rope.</summary>
    public static void Scaffold(Figure f, Dice dice)
    {
        // The braces lie behind the poles, and the poles behind the planks, so the three groups
        // have to keep this order.
        f.Limb(Ink.Deep, -0.74f, 0.94f, 0.035f, 0.74f, 0.2f, 0.035f);
        f.Limb(Ink.Deep, -0.74f, -0.34f, 0.035f, 0.74f, 0.14f, 0.035f);
        foreach (var x in new[] { -0.78f, 0, 0.78f }) f.Limb(Ink.Trim, x, 1.02f, 0.05f, x, -1.04f, 0.045f);
        for (var i = 0; i < 3; i++) f.Cut(i == 1 ? Ink.Bone : Ink.Metal, -1.02f, -0.5f + i * 0.55f, 1.02f, -0.5f + i * 0.55f, 1, -0.39f + i * 0.55f, -1, -0.39f + i * 0.55f);
        // The end of the rope, shared with the bucket so that the two stay joined. At its longest,
        // 0.1, the bottom of the bucket is at y 0.46 and still clear of the lowest plank at 0.6.
        var reach = dice.Between(-0.2f, 0.1f);
        f.Line(Ink.Bone, 0.03f, 0.4f, -0.44f, 0.4f, reach);
        f.Cut(Ink.Body, 0.22f, reach + 0.04f, 0.58f, reach + 0.04f, 0.52f, reach + 0.36f, 0.28f, reach + 0.36f);
        f.In(-0.4f, -0.82f, 1.1f, 0, () => Gear.Lantern(f));
    }

    public static void Bonfire(Figure f, Dice dice)
    {
        // Five logs lean out from one foot at (0, 0.9), at -56, -28, 0, 28 and 56 degrees, each up
        // to 5 degrees off. The flame covers them next, and the two front logs and the stones then
        // cover its base.
        for (var i = 0; i < 5; i++) f.In(0, 0.9f, 1, -56 + i * 28 + dice.Between(-5, 5), () => f.Limb(i % 2 == 0 ? Ink.Deep : Ink.Trim, 0, 0.06f, 0.09f, 0, -0.84f, 0.07f));
        f.Shape(Ink.Glow, 0.04f, -1.06f, 0.04f, -1.06f, -0.1f, -0.56f, -0.36f, -0.62f, -0.36f, -0.62f, -0.3f, -0.3f, -0.52f, 0.1f, -0.4f, 0.5f, 0, 0.64f, 0.4f, 0.5f, 0.52f, 0.06f, 0.34f, -0.24f, 0.4f, -0.56f, 0.4f, -0.56f, 0.16f, -0.4f);
        f.Both(() => f.Limb(Ink.Body, 0.1f, 0.94f, 0.1f, 0.86f, 0.8f, 0.09f));
        for (var i = 0; i < 7; i++) f.Ball(i % 2 == 0 ? Ink.Bone : Ink.Pale, -0.9f + i * 0.3f, 0.98f, 0.16f, 0.1f);
        for (var i = 0; i < 8; i++) f.Light(dice.Between(-0.7f, 0.7f), dice.Between(-1, -0.3f), 0.024f);
    }

    /// <summary>Draws seeds that the wind carries.</summary>
    public static void Thistledown(Figure f, Dice dice)
    {
        // The three seeds go from the smallest to the largest, so the nearest one is painted last.
        // Only that one has a random tilt.
        f.In(-0.62f, 0.5f, 0.42f, -24, Seed);
        f.In(0.66f, 0.34f, 0.5f, 26, Seed);
        f.In(0, -0.14f, 0.86f, dice.Between(-8, 8), Seed);

        // Draws one seed around its own origin, where stalk and hairs meet; the callers' In gives
        // it place, size and tilt.
        void Seed()
        {
            f.Limb(Ink.Bone, 0, 0, 0.035f, 0, 0.6f, 0.03f);
            f.Limb(Ink.Deep, 0, 0.54f, 0.05f, 0, 0.76f, 0.1f, 0, 1.06f, 0.02f);
            // Eleven hairs, 16 degrees apart, from -80 to 80. Each is drawn straight up and turned
            // by an In inside that of the seed, so the two turns add up.
            for (var i = -5; i <= 5; i++)
                f.In(0, 0.04f, 1, i * 16, () =>
                {
                    f.Limb(Ink.Pale, 0, 0, 0.022f, 0, -0.86f, 0.022f);
                    f.Ball(Ink.Bone, 0, -0.9f, 0.075f);
                });
        }
    }

    /// <summary>Draws a prize pig with a rosette.</summary>
    public static void Pig(Figure f, Dice dice)
    {
        // The legs are drawn first, and the body hides their upper ends.
        foreach (var x in new[] { -0.5f, -0.16f, 0.3f, 0.54f }) f.Limb(Ink.Deep, x, 0.4f, 0.12f, x, 0.94f, 0.08f);
        f.Line(Ink.Pale, 0.06f, -0.86f, 0, -1, -0.14f, -0.9f, -0.26f, -0.84f, -0.12f, -1.02f, -0.04f);
        f.Ball(Ink.Pale, -0.1f, 0.14f, 0.82f, 0.56f);
        f.Ball(Ink.Pale, 0.62f, -0.06f, 0.38f, 0.36f);
        f.Cut(Ink.Body, 0.34f, -0.28f, 0.36f, -0.64f, 0.62f, -0.36f);
        f.Cut(Ink.Body, 0.7f, -0.36f, 0.94f, -0.6f, 0.92f, -0.22f);
        f.Ball(Ink.Body, 0.86f, 0.04f, 0.18f, 0.15f);
        // Nostrils and eyes are given as pairs of x, since the pig is seen from the side and Both
        // would put the second one near the tail.
        foreach (var x in new[] { 0.8f, 0.92f }) f.Dot(Ink.Deep, x, 0.04f, 0.035f);
        foreach (var x in new[] { 0.58f, 0.84f }) f.Dot(Ink.Deep, x, -0.16f, 0.04f);
        // The rosette is pinned on last: ribbons, then the frill over their upper ends, then the
        // button.
        f.In(-0.16f, 0.04f, 0.44f, dice.Between(-10, 10), () =>
        {
            f.Both(() => f.Cut(Ink.Trim, 0.02f, 0.2f, 0.2f, 0.16f, 0.36f, 0.9f, 0.2f, 0.8f, 0.1f, 0.94f));
            f.Tuft(Ink.Trim, 0, 0, 0.46f, 0.46f, 10);
            f.Ball(Ink.Metal, 0, 0, 0.25f);
        });
    }

    /// <summary>Draws a wave that is about to break.</summary>
    public static void Wave(Figure f, Dice dice)
    {
        f.Shape(Ink.Water, -1.1f, 1, -1.1f, 1, -1, 0.3f, -0.6f, -0.5f, 0, -0.94f, 0.6f, -0.8f, 0.84f, -0.34f, 0.72f, -0.06f, 0.72f, -0.06f, 0.56f, -0.36f, 0.26f, -0.4f, 0.02f, 0, 0.2f, 0.5f, 0.7f, 0.7f, 1.1f, 0.68f, 1.1f, 0.68f, 1.1f, 1, 1.1f, 1);
        // The lines of foam follow the back of the wave and draw together towards the crest. From
        // the first to the fourth, the lower ends lie 0.6 apart but the upper ends only 0.15.
        for (var i = 0; i < 4; i++) f.Limb(Ink.Bone, -0.92f + i * 0.2f, 0.94f, 0.02f, -0.76f + i * 0.17f, 0.1f, 0.025f, -0.36f + i * 0.1f, -0.46f + i * 0.07f, 0.02f, 0.16f + i * 0.05f, -0.74f + i * 0.08f, 0.01f);
        f.Limb(Ink.Bone, -0.5f, -0.62f, 0.02f, 0, -0.94f, 0.08f, 0.6f, -0.8f, 0.1f, 0.86f, -0.34f, 0.08f, 0.72f, -0.04f, 0.03f);
        // The drops fall from the lip, which ends near x 0.72, and are spread from x 0.94 to 0.34
        // at random heights.
        for (var i = 0; i < 6; i++) f.Ball(Ink.Bone, 0.94f - i * 0.12f, 0.06f + dice.Between(-0.14f, 0.3f), 0.05f);
        for (var i = 0; i < 5; i++) f.Tuft(Ink.Bone, 0.24f + i * 0.2f, 0.76f + i % 2 * 0.08f, 0.17f, 0.09f, 6, i);
    }

    /// <summary>Draws a rocket that leaves a milk churn.</summary>
    public static void Churn(Figure f, Dice dice)
    {
        // The rocket tilts about its own middle at y -0.5. Without a tilt, the tip of its flame is
        // at y 0.02, just where the mouth of the churn begins.
        f.In(0, -0.5f, 1, dice.Between(-10, 10), () =>
        {
            f.Limb(Ink.Trim, 0.02f, 0.5f, 0.025f, 0.02f, -0.1f, 0.025f);
            f.Cut(Ink.Body, -0.15f, -0.24f, 0.15f, -0.24f, 0.15f, 0.22f, -0.15f, 0.22f);
            f.Cut(Ink.Trim, -0.22f, -0.22f, 0, -0.58f, 0.22f, -0.22f);
            // Two slanted bands, 0.08 higher on the right than on the left and exactly as wide as
            // the tube.
            for (var i = 0; i < 2; i++) f.Cut(Ink.Bone, -0.15f, -0.1f + i * 0.18f, 0.15f, -0.18f + i * 0.18f, 0.15f, -0.1f + i * 0.18f, -0.15f, -0.02f + i * 0.18f);
            f.Cut(Ink.Glow, -0.1f, 0.24f, 0.1f, 0.24f, 0, 0.52f);
        });
        // The handles come before the churn, which covers the ends that touch it.
        f.Both(() => f.Limb(Ink.Deep, 0.36f, 0.26f, 0.045f, 0.62f, 0.32f, 0.045f, 0.52f, 0.58f, 0.045f));
        f.Shape(Ink.Metal, -0.36f, 0.1f, -0.36f, 0.1f, 0.36f, 0.1f, 0.36f, 0.1f, 0.3f, 0.3f, 0.52f, 0.52f, 0.52f, 1, 0.52f, 1, -0.52f, 1, -0.52f, 1, -0.52f, 0.52f, -0.3f, 0.3f);
        f.Ball(Ink.Deep, 0, 0.1f, 0.36f, 0.08f);
        f.Limb(Ink.Trim, -0.52f, 0.9f, 0.045f, 0.52f, 0.9f, 0.045f);
        for (var i = 0; i < 6; i++) f.Light(dice.Between(-0.6f, 0.6f), dice.Between(-0.2f, 0.1f), 0.026f);
    }

    /// <summary>
    /// One limb bends round from heel to heel through the top at (0, -0.78) and is left open below.
    /// It is thinnest at the heels, 0.14 against 0.2 at the top.
    /// </summary>
    public static void Horseshoe(Figure f, Dice dice) => f.In(0, 0.04f, 1, dice.Between(-16, 16), () =>
    {
        f.Limb(Ink.Metal, -0.44f, 0.74f, 0.14f, -0.72f, 0, 0.19f, -0.5f, -0.58f, 0.2f, 0, -0.78f, 0.2f, 0.5f, -0.58f, 0.2f, 0.72f, 0, 0.19f, 0.44f, 0.74f, 0.14f);
        f.Both(() => f.Limb(Ink.Trim, 0.34f, 0.82f, 0.08f, 0.58f, 0.86f, 0.08f));
        // Four holes on a side, placed along the bend of the iron, become eight through Both. If
        // the limb above is reshaped, these points have to follow it.
        f.Both(() => { foreach (var (x, y) in new[] { (0.3f, -0.7f), (0.62f, -0.36f), (0.72f, 0.02f), (0.62f, 0.4f) }) f.Ball(Ink.Deep, x, y, 0.055f); });
        f.Light(0, -0.78f, 0.045f);
    });

    /// <summary>Draws a cottage under thatch.</summary>
    public static void Cottage(Figure f, Dice dice) => f.Facing(dice.Luck(0.5f), () =>
    {
        // Smoke and chimney come first because the thatch covers the foot of the chimney, and it
        // also covers the upper edge of the walls.
        for (var i = 0; i < 3; i++) f.Tuft(Ink.Pale, 0.56f + i * 0.12f, -0.84f - i * 0.12f, 0.12f + i * 0.04f, 0.08f, 6, i);
        f.Cut(Ink.Trim, 0.38f, -0.7f, 0.62f, -0.7f, 0.62f, -0.1f, 0.38f, -0.1f);
        f.Cut(Ink.Bone, -0.78f, 0, 0.78f, 0, 0.78f, 0.98f, -0.78f, 0.98f);
        f.Shape(Ink.Metal, -1.06f, 0.24f, -1.06f, 0.24f, -0.8f, -0.28f, -0.5f, -0.64f, 0.5f, -0.64f, 0.8f, -0.28f, 1.06f, 0.24f, 1.06f, 0.24f, 0.5f, 0.14f, 0, 0.26f, -0.5f, 0.14f);
        // The straw lines spread as they go down: the outermost starts at x 0.45, passes 0.65 and
        // ends at 0.85.
        for (var i = -5; i <= 5; i++) f.Line(Ink.Deep, 0.02f, i * 0.09f, -0.56f, i * 0.13f, -0.2f, i * 0.17f, 0.12f);
        f.Limb(Ink.Deep, -0.5f, -0.62f, 0.06f, 0.5f, -0.62f, 0.06f);
        f.Shape(Ink.Body, -0.18f, 0.98f, -0.18f, 0.98f, -0.18f, 0.5f, 0, 0.38f, 0.18f, 0.5f, 0.18f, 0.98f, 0.18f, 0.98f);
        f.Dot(Ink.Metal, 0.1f, 0.72f, 0.03f);
        // Each window is four panes, with i % 2 as the column and i / 2 as the row. A pane is 0.11
        // wide and the step is 0.14, which leaves a bar of 0.03 between them.
        foreach (var x in new[] { -0.5f, 0.5f })
            for (var i = 0; i < 4; i++) f.Cut(Ink.Glow, x - 0.13f + i % 2 * 0.14f, 0.46f + i / 2 * 0.14f, x - 0.02f + i % 2 * 0.14f, 0.46f + i / 2 * 0.14f, x - 0.02f + i % 2 * 0.14f, 0.57f + i / 2 * 0.14f, x - 0.13f + i % 2 * 0.14f, 0.57f + i / 2 * 0.14f);
    });

    /// <summary>Draws a pedlar's tray.</summary>
    public static void Tray(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Trim, 0.88f, 0.24f, 0.05f, 0.6f, -0.6f, 0.05f, 0, -1.02f, 0.06f));
        f.Cut(Ink.Deep, -0.78f, -0.04f, 0.78f, -0.04f, 1, 0.5f, -1, 0.5f);
        // The wares stand inside the tray, so they come after its dark inside and before its front
        // board. The balls at y 0.42 reach down to 0.53 and are partly hidden by that board, which
        // begins at 0.46.
        f.In(-0.56f, -0.02f, 0.36f, 0, () => Things.Candle(f, dice));
        f.In(-0.12f, -0.04f, 0.34f, 0, () => Wares.Flask(f, dice));
        f.In(0.3f, 0.04f, 0.3f, 0, () => Things.Ringing(f, dice));
        f.In(0.68f, 0.14f, 0.28f, 30, () => Things.Key(f, dice));
        for (var i = 0; i < 4; i++) f.Ball(i % 2 == 0 ? Ink.Trim : Ink.Bone, -0.6f + i * 0.4f, 0.42f, 0.11f);
        f.Cut(Ink.Body, -1.02f, 0.46f, 1.02f, 0.46f, 0.94f, 0.84f, -0.94f, 0.84f);
        f.Limb(Ink.Metal, -1.02f, 0.46f, 0.045f, 1.02f, 0.46f, 0.045f);
    }

    /// <summary>Draws a maze of hedges from above.</summary>
    public static void Maze(Figure f, Dice dice)
    {
        f.Ball(Ink.Pale, 0, 0, 1.02f);
        for (var ring = 0; ring < 4; ring++)
        {
            // Each hedge has its own radius, from 0.95 down to 0.29, and its own turn, which
            // decides where its opening lies.
            var (radius, gap) = (0.95f - ring * 0.22f, dice.Between(0, 360));
            f.In(0, 0, 1, gap, () =>
            {
                // Room for 21 points of x, y and thickness. The memory lives only while this
                // action runs, so the points must be used before it returns.
                Span<float> hedge = stackalloc float[63];
                // The angles run from 0.3 to about 5.96, short of a full round of 6.28, which
                // leaves an opening of about 0.62, or 36 degrees. With more points or a larger
                // step the ring would close.
                for (var i = 0; i < 21; i++) (hedge[i * 3], hedge[i * 3 + 1], hedge[i * 3 + 2]) = (MathF.Cos(0.3f + i * 0.283f) * radius, MathF.Sin(0.3f + i * 0.283f) * radius, 0.06f);
                f.Limb(ring % 2 == 0 ? Ink.Body : Ink.Deep, hedge);
                // A short hedge blocks the path to the next ring inwards, a quarter turn from the
                // opening. It is 0.22 long, the distance between two rings; the innermost ring has
                // no other inside it and gets none.
                if (ring < 3) f.Limb(Ink.Body, 0, radius, 0.055f, 0, radius - 0.22f, 0.055f);
            });
        }
        f.Light(0, 0, 0.1f);
    }

    public static void Snowflake(Figure f, Dice dice)
    {
        // Thrown once, outside the loop, so that the six arms stay 60 degrees apart. A range of 60
        // is enough, since a further turn by 60 gives the same flake.
        var turn = dice.Between(0, 60);
        for (var i = 0; i < 6; i++) f.In(0, 0, 1, turn + i * 60, () =>
        {
            f.Limb(Ink.Bone, 0, 0, 0.07f, 0, -1, 0.045f);
            // Inside the turned action, Both mirrors across the arm itself, so the side branches
            // stay even on each arm.
            f.Both(() => f.Limb(Ink.Bone, 0, -0.56f, 0.045f, 0.28f, -0.84f, 0.03f));
            f.Both(() => f.Limb(Ink.Pale, 0, -0.3f, 0.045f, 0.18f, -0.48f, 0.03f));
            f.Light(0, -1, 0.05f);
        });
        f.Light(0, 0, 0.12f);
    }
}

namespace Corvane3.Media.Art;

/// <summary>What people do with a thing: each figure is made small enough to carry, to work with or to lean on.</summary>
internal static class Poses
{
    /// <summary>Draws somebody who does something with a thing.</summary>
    public delegate void Pose(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing);

    /// <summary>Draws somebody who has a thing in hand, in one of several ways.</summary>
    public static void Holding(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing) =>
        dice.Way(5).Choose(Showing, Sitting, Cradling, Raising, Carrying)(f, dice, look, thing);

    /// <summary>Draws somebody at a thing that stands on the ground, in one of several ways.</summary>
    public static void Beside(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing) =>
        dice.Way(3).Choose(Leaning, Kneeling, Resting)(f, dice, look, thing);

    public static void Showing(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing)
    {
        new Person(f, look) { Neck = new(-0.2f, -0.3f), Hip = new(-0.14f, 0.26f), NearHand = new(-0.42f, 0.24f), FarHand = new(0.34f, 0.02f),
            NearFoot = new(-0.34f, 1), FarFoot = new(0.06f, 1), Turn = 0.2f, Gaze = new(0.9f, 0), Tilt = 3 }
            .Draw(() => f.In(0.5f, -0.24f, 0.42f, 0, () => thing(f, dice)));
    }

    /// <summary>Draws somebody on a stone with the thing on the knees.</summary>
    public static void Sitting(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing) => f.In(-0.06f, -0.3f, 1.3f, 0, () =>
    {
        f.Shape(Ink.Deep, -0.62f, 1, -0.62f, 1, -0.6f, 0.66f, -0.46f, 0.56f, -0.02f, 0.56f, 0.12f, 0.66f, 0.14f, 1, 0.14f, 1);
        new Person(f, look) { Hip = new(-0.22f, 0.46f), Neck = new(-0.17f, -0.08f), NearHand = new(0.14f, 0.34f), FarHand = new(0.3f, 0.3f),
            NearFoot = new(0.2f, 1), FarFoot = new(0.42f, 0.98f), Turn = 0.6f, Gaze = new(0.7f, 0.6f), Tilt = 7, IsSeated = true, HandsMeet = true }
            .Draw(() => f.In(0.28f, 0.17f, 0.22f, 0, () => thing(f, dice)));
    });

    /// <summary>Draws somebody, seen from close by, who holds the thing in both arms.</summary>
    public static void Cradling(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing) => f.In(0, 0.2f, 1.5f, 0, () =>
        new Person(f, look) { NearHand = new(-0.2f, 0.2f), FarHand = new(0.2f, 0.16f), Gaze = new(0.35f, 0.9f), Tilt = 9, HandsMeet = true }
            .Draw(() => f.In(0.02f, 0.06f, 0.26f, 0, () => thing(f, dice))));

    /// <summary>Draws somebody from close by with a finger on the lips.</summary>
    public static void Hushing(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing) => f.In(0, 0.2f, 1.5f, 0, () =>
    {
        new Person(f, look) { NearHand = new(-0.02f, -0.31f), FarHand = new(0.26f, 0.14f), Gaze = new(0, 0), HandsMeet = true }
            .Draw(() => f.In(0.2f, 0, 0.26f, 0, () => thing(f, dice)));
        f.Stroke(look.Has("bones") ? Ink.Bone : Ink.Skin, -0.005f, -0.33f, 0.026f, 0.005f, -0.46f, 0.02f);
    });

    /// <summary>Draws somebody who lifts the thing as high as they can.</summary>
    public static void Raising(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing)
    {
        f.Shape(Ink.Deep, -0.95f, 1.04f, -0.95f, 1.04f, -0.4f, 0.9f, 0.1f, 0.72f, 0.4f, 0.74f, 0.72f, 1.04f, 0.72f, 1.04f);
        new Person(f, look) { Hip = new(-0.08f, 0.26f), Neck = new(-0.04f, -0.3f), NearHand = new(-0.34f, 0.2f), FarHand = new(0.36f, -0.62f),
            NearFoot = new(-0.36f, 0.94f), FarFoot = new(0.2f, 0.76f), Turn = 0.3f, Gaze = new(0.7f, -1), Tilt = -6 }
            .Draw(() => f.In(0.4f, -0.84f, 0.32f, 0, () => thing(f, dice)));
    }

    /// <summary>Draws somebody on their way with the thing before them.</summary>
    public static void Carrying(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing) =>
        new Person(f, look) { Hip = new(-0.16f, 0.27f), Neck = new(-0.08f, -0.28f), NearHand = new(0.32f, 0.06f), FarHand = new(0.52f, 0.02f),
            NearFoot = new(-0.46f, 0.94f), FarFoot = new(0.2f, 1), Turn = 0.8f, Gaze = new(1, 0.1f), Tilt = -2, HandsMeet = true }
            .Draw(() => f.In(0.5f, -0.2f, 0.36f, 0, () => thing(f, dice)));

    /// <summary>Draws somebody who strides along with a pole, banner or staff.</summary>
    public static void Marching(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> pole) =>
        new Person(f, look) { Hip = new(-0.1f, 0.27f), Neck = new(-0.02f, -0.29f), NearHand = new(0.34f, -0.04f), FarHand = new(-0.4f, 0.16f),
            NearFoot = new(-0.44f, 0.94f), FarFoot = new(0.28f, 1), Turn = 0.55f, Gaze = new(0.9f, -0.3f), Tilt = -3 }
            .Draw(() => f.In(0.36f, -0.14f, 0.86f, 9, () => pole(f, dice)));

    /// <summary>Draws somebody on their way home with a tool over the shoulder.</summary>
    public static void Shouldering(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> pole) =>
        new Person(f, look) { Hip = new(0, 0.27f), Neck = new(0.02f, -0.29f), NearHand = new(0.16f, 0.09f), FarHand = new(0.42f, 0.2f),
            NearFoot = new(-0.3f, 0.96f), FarFoot = new(0.26f, 1), Turn = 0.4f, Gaze = new(0.7f, -0.2f), Tilt = 8 }
            .Draw(() => f.In(-0.32f, -0.32f, 0.8f, -50, () => pole(f, dice)));

    /// <summary>Draws somebody at work in the ground, one foot on the spade.</summary>
    public static void Digging(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> spade)
    {
        new Person(f, look) { Hip = new(-0.3f, 0.26f), Neck = new(-0.04f, -0.22f), NearHand = new(0.32f, -0.12f), FarHand = new(0.4f, 0.2f),
            NearFoot = new(-0.44f, 1), FarFoot = new(0.34f, 0.66f), Turn = 0.75f, Gaze = new(0.8f, 0.7f), Tilt = 4, HandsMeet = true }
            .Draw(() => f.In(0.42f, 0.48f, 0.68f, -9, () => spade(f, dice)));
        f.Shape(Ink.Leather, 0.02f, 1.06f, 0.02f, 1.06f, 0.16f, 0.92f, 0.36f, 0.96f, 0.6f, 0.84f, 0.84f, 0.7f, 1.04f, 0.88f, 1.12f, 1.06f, 1.12f, 1.06f);
    }

    /// <summary>Draws somebody who swings a hammer at a heap of stones.</summary>
    public static void Striking(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> hammer)
    {
        new Person(f, look) { Hip = new(-0.3f, 0.28f), Neck = new(-0.22f, -0.26f), NearHand = new(-0.14f, -0.74f), FarHand = new(0.06f, -0.66f),
            NearFoot = new(-0.62f, 1), FarFoot = new(0.02f, 1), Turn = 0.5f, Gaze = new(0.8f, 0.6f), Tilt = 4 }
            .Draw(() => f.In(-0.3f, -0.84f, 0.46f, -64, () => hammer(f, dice)));
        foreach (var (x, y, wide) in new[] { (0.3f, 0.88f, 0.2f), (0.68f, 0.88f, 0.24f), (1.06f, 0.9f, 0.2f), (0.5f, 0.66f, 0.2f), (0.88f, 0.68f, 0.22f), (0.72f, 0.46f, 0.2f) })
            f.Shape(Ink.Bone, x - wide, y + 0.1f, x - wide * 0.9f, y - 0.08f, x, y - 0.12f, x + wide * 0.9f, y - 0.07f, x + wide, y + 0.1f, x, y + 0.13f);
    }

    /// <summary>Draws somebody down on one knee, with a hand on the thing.</summary>
    public static void Kneeling(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing) => f.In(0, -0.18f, 1.18f, 0, () =>
    {
        f.In(0.5f, 0.46f, 0.54f, 0, () => thing(f, dice));
        new Person(f, look) { Hip = new(-0.36f, 0.5f), Neck = new(-0.26f, -0.04f), NearHand = new(-0.02f, 0.42f), FarHand = new(0.3f, 0.24f),
            NearFoot = new(-0.7f, 1), FarFoot = new(0.04f, 1), Turn = 0.6f, Gaze = new(0.9f, 0.5f), Tilt = 6, IsSeated = true, HandsMeet = true }.Draw();
    });

    /// <summary>Draws somebody who leans on the thing, with crossed legs.</summary>
    public static void Leaning(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing)
    {
        f.In(0.52f, 0.44f, 0.56f, 0, () => thing(f, dice));
        new Person(f, look) { Hip = new(-0.3f, 0.26f), Neck = new(-0.14f, -0.28f), NearHand = new(-0.5f, 0.12f), FarHand = new(0.34f, 0.02f),
            NearFoot = new(-0.28f, 1), FarFoot = new(-0.5f, 1), Turn = 0.1f, Gaze = new(-0.5f, 0), Tilt = 8, HandsMeet = true }.Draw();
    }

    /// <summary>Draws somebody who sits on the ground with the back to the thing.</summary>
    public static void Resting(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing)
    {
        f.In(-0.34f, 0.24f, 0.76f, 0, () => thing(f, dice));
        new Person(f, look) { Hip = new(-0.02f, 0.84f), Neck = new(-0.08f, 0.28f), NearHand = new(0.26f, 0.56f), FarHand = new(0.42f, 0.54f),
            NearFoot = new(0.6f, 1), FarFoot = new(0.8f, 0.98f), Turn = 0.6f, Gaze = new(0.6f, -0.6f), Tilt = -4, IsSeated = true, HandsMeet = true }.Draw();
    }

    /// <summary>Draws somebody who pushes a wheel or a cart along.</summary>
    public static void Pushing(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing)
    {
        f.In(0.5f, 0.44f, 0.58f, 14, () => thing(f, dice));
        new Person(f, look) { Hip = new(-0.5f, 0.3f), Neck = new(-0.16f, -0.14f), NearHand = new(0.26f, 0.04f), FarHand = new(0.36f, -0.04f),
            NearFoot = new(-0.92f, 0.96f), FarFoot = new(-0.24f, 1), Turn = 0.8f, Gaze = new(1, 0.1f), Tilt = -12, HandsMeet = true }.Draw();
    }

    /// <summary>Draws somebody from close by with the thing at the mouth.</summary>
    public static void Blowing(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing) => f.In(-0.3f, 0.3f, 1.6f, 0, () =>
        new Person(f, look) { NearHand = new(0.18f, -0.3f), FarHand = new(0.3f, -0.3f), Turn = 0.5f, Gaze = new(1, -0.3f), Tilt = -8, HandsMeet = true }
            .Draw(() => f.In(0.36f, -0.4f, 0.24f, 0, () => thing(f, dice))));

    /// <summary>Draws somebody behind a table with the thing on it.</summary>
    public static void Reckoning(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing) => f.In(0, 0.14f, 1.35f, 0, () =>
    {
        new Person(f, look) { Neck = new(-0.12f, -0.24f), Hip = new(-0.14f, 0.3f), NearHand = new(-0.3f, 0.3f), FarHand = new(0.2f, 0.2f),
            Gaze = new(0.7f, 0.8f), Tilt = 6, HandsMeet = true }.Draw();
        f.Cut(Ink.Leather, -0.78f, 0.36f, 0.78f, 0.36f, 0.86f, 0.46f, -0.86f, 0.46f);
        f.Cut(Ink.Trim, -0.82f, 0.46f, 0.82f, 0.46f, 0.78f, 0.9f, -0.78f, 0.9f);
        f.In(0.3f, 0.14f, 0.3f, 0, () => thing(f, dice));
    });

    /// <summary>Draws somebody halfway up the thing.</summary>
    public static void Climbing(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing)
    {
        f.In(0.24f, 0, 1, 0, () => thing(f, dice));
        new Person(f, look) { Hip = new(-0.2f, 0.16f), Neck = new(-0.24f, -0.38f), NearHand = new(0.12f, -0.3f), FarHand = new(0.26f, -0.66f),
            NearFoot = new(-0.02f, 0.84f), FarFoot = new(0.26f, 0.56f), Turn = 0.7f, Gaze = new(0.8f, -0.9f), Tilt = -5 }.Draw();
    }

    /// <summary>Draws somebody in the middle of a jump over the thing.</summary>
    public static void Vaulting(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing)
    {
        f.In(0, 0.42f, 0.62f, 0, () => thing(f, dice));
        new Person(f, look) { Hip = new(-0.12f, 0), Neck = new(0.08f, -0.5f), NearHand = new(0.24f, -0.02f), FarHand = new(0.56f, -0.62f),
            NearFoot = new(-0.7f, 0.16f), FarFoot = new(0.5f, 0.24f), Turn = 0.7f, Gaze = new(1, 0.2f), Tilt = -6 }.Draw();
    }

    /// <summary>Draws somebody with a drum at the belly.</summary>
    public static void Drumming(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> drum) =>
        new Person(f, look) { NearHand = new(-0.3f, 0), FarHand = new(0.3f, 0), NearFoot = new(-0.3f, 1), FarFoot = new(0.24f, 0.9f), Gaze = new(-0.6f, -0.4f),
            Tilt = -5, HandsMeet = true }.Draw(() => f.In(0, 0.32f, 0.42f, 0, () => drum(f, dice)));

    /// <summary>Draws somebody on top of the thing.</summary>
    public static void Guarding(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing)
    {
        f.In(0, 0.5f, 0.9f, 0, () => thing(f, dice));
        f.In(0, -0.26f, 0.78f, 0, () => new Person(f, look) { NearHand = new(-0.2f, 0.16f), FarHand = new(0.2f, 0.16f), NearFoot = new(-0.26f, 1),
            FarFoot = new(0.26f, 1), Gaze = new(0, 0), HandsMeet = true }.Draw());
    }

    /// <summary>Draws somebody on stilts with the thing held up high.</summary>
    public static void OnStilts(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing) => f.In(0, 0, 0.98f, 0, () =>
    {
        foreach (var (x, y, footX) in new[] { (-0.2f, 0.3f, -0.44f), (0.2f, 0.26f, 0.4f) })
        {
            f.Limb(Ink.Bone, x, y - 0.5f, 0.035f, footX, 1.02f, 0.04f);
            f.Limb(Ink.Leather, x - 0.12f, y + 0.04f, 0.04f, x + 0.12f, y + 0.04f, 0.04f);
        }
        f.In(0, -0.4f, 0.7f, 0, () =>
            new Person(f, look) { NearHand = new(-0.36f, 0.1f), FarHand = new(0.5f, -0.4f), NearFoot = new(-0.3f, 1), FarFoot = new(0.3f, 0.94f), Turn = 0.2f,
                Gaze = new(0.6f, 0.5f), Tilt = -5 }.Draw(() => f.In(0.6f, -0.56f, 0.3f, 0, () => thing(f, dice))));
    });

    /// <summary>Draws two people who do not look at each other, and the thing between them.</summary>
    public static void BackToBack(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> thing)
    {
        f.In(0, -0.5f, 0.5f, 0, () => thing(f, dice));
        Stand(1, f.Contrasting);
        Stand(-1, draw => draw());

        void Stand(int side, Action<Action> dressed) => f.In(side * 0.42f, 0.04f, 0.96f, 0, () => f.Facing(side < 0, () => dressed(() =>
            new Person(f, look) { NearHand = new(0.02f, 0.06f), FarHand = new(0.16f, 0.1f), Turn = 0.5f, Gaze = new(1, -0.2f), Tilt = -4, HandsMeet = true }.Draw())));
    }

    /// <summary>Draws somebody on the back of an animal.</summary>
    public static void Riding(Figure f, Dice dice, PortraitLook look, Action<Figure, Dice> animal)
    {
        f.In(-0.2f, -0.34f, 0.7f, 0, () => new Person(f, look) { NearHand = new(0.24f, 0.12f), FarHand = new(0.46f, -0.5f), NearFoot = new(-0.2f, 0.94f),
            FarFoot = new(0.2f, 0.94f), Turn = 0.5f, Gaze = new(1, -0.2f), Tilt = -4 }.Draw());
        f.In(0.02f, 0.3f, 0.8f, 0, () => animal(f, dice));
    }


    private static Pose Choose(this int way, params ReadOnlySpan<Pose> poses) => poses[way];
}

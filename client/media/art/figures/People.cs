/*
 * Draws upright figures, from warriors and mages to the dead, on a Figure, using Dice for their
 * variants. The public entry points roll for a pose or a whole other drawing, some of them in
 * Mages, and then lay parts down from back to front. Shared helpers such as Dressed, Legs, Cloak,
 * Hat, Features and Skull keep to one body plan: y grows downward, the head is near y = -0.6,
 * shoulders near -0.4 and feet near 1. No state is kept between calls, but helpers roll the same
 * Dice, so adding or moving a roll shifts the ones after it.
 */
namespace Corvane3.Media.Art;

/// <summary>Those who stand upright and wear something.</summary>
internal static class People
{
    /// <summary>
    /// Each pose gives Dressed the places of the two hands and then puts weapons, shields or lights
    /// at about the same coordinates. To move a hand, change both. What is drawn before Dressed
    /// lies behind the body, what comes after lies in front.
    /// </summary>
    public static void Warrior(Figure f, Dice dice)
    {
        switch (dice.Way(5))
        {
            case 0: // the sword planted before the feet
                // Both hands get the same x here, which Dressed reads as a mirrored pair, so the
                // arms end at 0.16 and -0.16.
                Dressed(f, dice, 0.16f, 0.1f, 0.16f, 0.1f);
                f.In(0, 0.02f, 0.92f, 180, () => Gear.Sword(f));
                f.Both(() => f.Ball(Ink.Skin, 0.045f, 0.06f, 0.055f));
                break;
            case 1: // the sword raised
                Dressed(f, dice, 0.56f, -0.74f, -0.44f, 0.12f);
                // The sword turns about the raised hand, since the frame's origin is there. The
                // fist is drawn next so that it closes over the grip.
                f.In(0.58f, -0.76f, 0.82f, dice.Between(-34, 12), () => Gear.Sword(f));
                f.Ball(Ink.Skin, 0.57f, -0.74f, 0.055f);
                f.In(-0.46f, 0.12f, 1.1f, -5, () => Gear.Shield(f, dice.Below(9)));
                break;
            case 2: // spear and shield
                // The spear goes before the body and the fist after it, which puts the shaft
                // behind the arm but inside the hand. The shield comes last and covers the left
                // hand.
                f.In(0.5f, 0.05f, 1.02f, dice.Between(-2, 12), () => Gear.Spear(f, dice.Luck(0.6f)));
                Dressed(f, dice, 0.5f, 0.1f, -0.2f, 0.1f);
                f.Ball(Ink.Skin, 0.51f, 0.08f, 0.055f);
                f.In(-0.2f, 0.14f, 1.25f, 0, () => Gear.Shield(f, dice.Below(9)));
                break;
            case 3: // a light held out into the dark
                f.In(-0.5f, 0.12f, 0.96f, -6, () => Gear.Axe(f));
                Dressed(f, dice, 0.72f, -0.4f, -0.48f, 0.12f);
                // The lantern is placed a little below the outstretched hand at (0.72, -0.4), and
                // the fist then covers its top.
                f.In(0.74f, -0.36f, 1.15f, 0, () => Gear.Lantern(f));
                f.Ball(Ink.Skin, 0.73f, -0.42f, 0.055f);
                f.Ball(Ink.Skin, -0.49f, 0.1f, 0.055f);
                break;
            default: // a drawn bow
                Dressed(f, dice, 0.78f, -0.3f, -0.2f, -0.3f);
                // The bow is symmetrical about the arrow's height: its tips lie 0.72 above and
                // below y = -0.3, and its grip is near the right hand at (0.78, -0.3).
                f.Limb(Ink.Metal, 0.5f, -1.02f, 0, 0.76f, -0.66f, 0.035f, 0.82f, -0.3f, 0.04f, 0.76f, 0.06f, 0.035f, 0.5f, 0.42f, 0);
                // The string is two straight lines from the tips to the left hand at (-0.2, -0.3),
                // which makes it look drawn. The arrow starts at the same point, so these lines,
                // the arrow and the hand move together.
                f.Line(Ink.Bone, 0.014f, 0.5f, -1.02f, -0.2f, -0.3f);
                f.Line(Ink.Bone, 0.014f, 0.5f, 0.42f, -0.2f, -0.3f);
                f.Line(Ink.Deep, 0.03f, -0.2f, -0.3f, 1.02f, -0.3f);
                f.Ball(Ink.Skin, -0.2f, -0.3f, 0.055f);
                f.Cut(Ink.Metal, 1, -0.36f, 1.16f, -0.3f, 1, -0.24f);
                f.Light(1.12f, -0.3f, 0.03f);
                break;
        }
    }

    /// <summary>Draws a fighter up to the hands, which are where the arguments say.</summary>
    private static void Dressed(Figure f, Dice dice, float rightX, float rightY, float leftX, float leftY)
    {
        // Cloak, legs, torso, arms, shoulder plates and helmet follow in order of depth: the cloak
        // has to lie behind everything, and the plates have to hide where the arms begin.
        if (dice.Luck(0.75f)) Cloak(f, Ink.Trim, dice.Between(0.45f, 0.74f));
        Legs(f);
        Torso(f, dice);
        Arm(f, 1, rightX, rightY);
        // Equal x values stand for a symmetrical pose, so the left one is negated: 0.16 and 0.16
        // become 0.16 and -0.16. The test is exact, which works because callers pass the same
        // literal twice. Two hands at one and the same x can therefore not be asked for.
        Arm(f, -1, leftX == rightX ? -leftX : leftX, leftY);
        f.Both(() => f.Shape(Ink.Metal, 0.14f, -0.45f, 0.3f, -0.53f, 0.47f, -0.42f, 0.48f, -0.25f, 0.48f, -0.25f, 0.32f, -0.3f, 0.18f, -0.32f));
        Helmet(f, dice);
    }

    /// <summary>
    /// Draws a sleeve from the shoulder at (side * 0.31, -0.36) through an elbow to the hand at (x,
    /// y). The side is 1 for the right and -1 for the left, and it also turns the elbow outward.
    /// Nothing limits the distance, so a far hand simply stretches the arm.
    /// </summary>
    private static void Arm(Figure f, int side, float x, float y)
    {
        // Straight distance from shoulder to hand. Beyond about 0.45 the bend below stays at its
        // least value of 0.08, so even a long arm keeps a slight crook.
        var reach = MathF.Sqrt((x - side * 0.31f) * (x - side * 0.31f) + (y + 0.36f) * (y + 0.36f));
        var bend = MathF.Max(0.08f, 0.42f - reach * 0.75f); // the nearer the hand, the further out the elbow
        // The elbow is the midpoint of shoulder and hand, pushed outward by bend and down by 0.1.
        // For the archer's left hand at (-0.2, -0.3) the reach is 0.125 and the bend 0.326, which
        // puts the elbow at (-0.58, -0.23).
        var (elbowX, elbowY) = ((side * 0.31f + x) / 2 + side * bend, (y - 0.36f) / 2 + 0.1f);
        f.Limb(Ink.Deep, side * 0.31f, -0.36f, 0.1f, elbowX, elbowY, 0.085f, x, y, 0.055f);
    }

    /// <summary>
    /// Two of the three ways hand over to Mages and return. Otherwise the mage stands here with a
    /// staff, which is drawn first so that robe and sleeve fall over it.
    /// </summary>
    public static void SpellCaster(Figure f, Dice dice)
    {
        switch (dice.Way(3))
        {
            case 1: Mages.Rider(f, dice); return;
            case 2: Mages.Stargazer(f, dice); return;
        }
        f.In(0.52f, 0.05f, 1, 4, () => Gear.Staff(f, dice.Below(3)));
        // Half the width of the hem. The points at y = 0.5 are derived from it, at 0.63 * wide, so
        // a wide robe also flares higher up while shoulders and waist stay as they are.
        var wide = dice.Between(0.5f, 0.74f);
        f.Shape(Ink.Body, 0, -0.52f, -0.2f, -0.44f, -0.3f, -0.1f, -0.42f * wide * 1.5f, 0.5f, -wide, 1, -wide, 1, -wide * 0.5f, 0.94f, 0, 1.02f, wide * 0.5f, 0.94f, wide, 1, wide, 1, 0.42f * wide * 1.5f, 0.5f, 0.3f, -0.1f, 0.2f, -0.44f);
        f.Shape(Ink.Trim, -0.06f, -0.4f, 0.06f, -0.4f, 0.12f, 0.3f, 0.17f, 0.96f, 0.17f, 0.96f, 0, 1, -0.17f, 0.96f, -0.17f, 0.96f, -0.12f, 0.3f);
        // Four small chevrons run down the front panel, 0.24 apart, each with its middle point
        // 0.06 lower than its ends.
        for (var i = 0; i < 4; i++) f.Line(Ink.Metal, 0.016f, -0.05f, -0.1f + i * 0.24f, 0, -0.04f + i * 0.24f, 0.05f, -0.1f + i * 0.24f);
        f.Both(() => f.Line(Ink.Deep, 0.02f, 0.2f, 0.1f, 0.3f, 0.5f, 0.36f, 0.95f));
        f.Both(() => f.Shape(Ink.Body, 0.14f, -0.42f, 0.34f, -0.36f, 0.52f, -0.02f, 0.6f, 0.2f, 0.6f, 0.2f, 0.44f, 0.26f, 0.26f, 0.06f));
        f.Both(() => f.Shape(Ink.Deep, 0.44f, 0.02f, 0.56f, 0.02f, 0.6f, 0.2f, 0.44f, 0.25f));
        // The hand goes over both sleeve and staff, close to the staff's origin at (0.52, 0.05).
        f.Ball(Ink.Skin, 0.53f, 0.06f, 0.055f);
        f.Ball(Ink.Skin, 0, -0.58f, 0.115f, 0.14f);
        if (dice.Luck(0.55f)) f.Shape(Ink.Pale, -0.1f, -0.56f, 0, -0.5f, 0.1f, -0.56f, 0.13f, -0.3f, 0, 0.05f, 0, 0.05f, -0.13f, -0.3f);
        // The hat follows face and beard because its brim or hood has to overlap the head. The
        // eyes come later still, so no hat can cover them.
        Hat(f, dice);
        f.Both(() => f.Light(0.045f, -0.575f, 0.014f));
        var spells = dice.Below(4);
        // The lights climb by 0.2 a step and sway with the cosine: the first is at (-0.62, -0.15),
        // the second at (-0.45, -0.35). With no spells rolled the loop draws nothing.
        for (var i = 0; i < spells; i++) f.Light(-0.5f - 0.12f * MathF.Cos(i * 2), -0.15f - i * 0.2f, 0.035f);
    }

    /// <summary>
    /// Two ways lead to entirely different drawings and return. The rest make a winged figure, with
    /// wings and halo first so that they stay behind gown and head.
    /// </summary>
    public static void Fairy(Figure f, Dice dice)
    {
        switch (dice.Way(5))
        {
            case 2: Wheel(f, dice); return;
            case 4: Mages.OnTheMoon(f, dice); return;
        }
        if (dice.Luck(0.65f)) Wings.Feathered(f, 0.08f, -0.3f, dice.Between(0.82f, 1.05f), dice.Between(0.2f, 0.95f), Ink.Pale, 8);
        else Wings.Moth(f, 0.05f, -0.2f, dice.Between(0.78f, 0.95f), dice.Next());
        Gear.Halo(f, 0, -0.62f, dice.Between(0.22f, 0.3f), dice.Pick(0, 8, 12, 16));
        // Half the width of the hem. The right side ends at y = 0.82 and the left at 0.86, so the
        // gown hangs slightly askew.
        var flare = dice.Between(0.3f, 0.56f);
        f.Shape(Ink.Body, 0, -0.46f, -0.15f, -0.4f, -0.12f, -0.12f, -0.2f, 0.3f, -flare, 0.86f, -flare, 0.86f, -0.1f, 0.9f, 0, 1.05f, 0, 1.05f, 0.14f, 0.9f, flare, 0.82f, flare, 0.82f, 0.2f, 0.3f, 0.12f, -0.12f, 0.15f, -0.4f);
        f.Shape(Ink.Trim, -0.12f, -0.12f, 0, -0.05f, 0.12f, -0.12f, 0.1f, -0.02f, 0.16f, 0.6f, 0.03f, 0.9f, -0.02f, 0.3f, -0.1f, -0.02f);
        // Rolled once and kept, because the arms and what is drawn at the hands have to agree.
        var raised = dice.Luck(0.5f);
        // Raised arms end at (0.42, -0.62), lowered ones at (0.1, 0.02), where the hands nearly
        // meet before the body.
        f.Both(() => f.Limb(Ink.Skin, 0.13f, -0.37f, 0.05f, 0.3f, raised ? -0.3f : -0.12f, 0.042f, raised ? 0.42f : 0.1f, raised ? -0.62f : 0.02f, 0.03f));
        f.Ball(Ink.Skin, 0, -0.6f, 0.1f, 0.125f);
        Features(f, 0, -0.6f, 0.095f);
        f.Shape(Ink.Metal, -0.12f, -0.56f, -0.13f, -0.7f, 0, -0.77f, 0.13f, -0.7f, 0.12f, -0.56f, 0.19f, -0.3f, 0.19f, -0.3f, 0.08f, -0.48f, 0.07f, -0.64f, 0, -0.68f, -0.07f, -0.64f, -0.08f, -0.48f, -0.19f, -0.3f, -0.19f, -0.3f);
        // Raised hands get a light just above them. Lowered hands hold a single light, a harp or a
        // bell, placed on the middle line between them.
        if (raised) f.Both(() => f.Light(0.43f, -0.7f, 0.045f));
        else if (dice.Way(3) == 0) f.Light(0, -0.04f, 0.075f);
        else if (dice.Way(3) == 1) f.In(0, 0.02f, 0.26f, 0, () => Things.Harp(f, dice));
        else f.In(0, 0, 0.24f, 0, () => Things.Bell(f));
    }

    /// <summary>Wings around a wheel around an eye. It says "do not be afraid".</summary>
    public static void Wheel(Figure f, Dice dice)
    {
        // Two pairs of wings, set at different heights and in different inks, come first so that
        // the rings and the eye lie over their roots.
        Wings.Feathered(f, 0.1f, -0.16f, 1, 0.95f, Ink.Pale, 8);
        Wings.Feathered(f, 0.1f, 0.1f, 0.9f, 0.1f, Ink.Body, 8);
        // Six feathers fan out around straight down: the shape points up, and turning it by 150 to
        // 210 degrees in steps of 12 centres the fan on 180.
        for (var i = 0; i < 6; i++) f.In(0, 0.16f, 0.72f, 150 + i * 12, () => f.Shape(i % 2 == 0 ? Ink.Pale : Ink.Body, 0, 0, -0.12f, -0.6f, 0, -1.05f, 0, -1.05f, 0.12f, -0.6f));
        Gear.Halo(f, 0, -0.06f, 0.56f, dice.Pick(12, 16, 20));
        Gear.Halo(f, 0, -0.06f, 0.4f, 0);
        // Eight lights, 45 degrees apart, circle at radius 0.48, midway between the halos of 0.4
        // and 0.56. The added 0.4 radians keeps them off the level and upright axes.
        for (var i = 0; i < 8; i++) f.Light(MathF.Cos(i * MathF.Tau / 8 + 0.4f) * 0.48f, -0.06f + MathF.Sin(i * MathF.Tau / 8 + 0.4f) * 0.48f, 0.026f);
        f.Shape(Ink.Bone, -0.32f, -0.06f, -0.32f, -0.06f, 0, -0.3f, 0.32f, -0.06f, 0.32f, -0.06f, 0, 0.18f);
        f.Ball(Ink.Trim, 0, -0.06f, 0.16f);
        f.Ball(Ink.Deep, 0, -0.06f, 0.09f);
        // The glint sits up and to the right of the pupil's centre. It must come last, after
        // white, iris and pupil.
        f.Light(0.04f, -0.1f, 0.03f);
    }

    /// <summary>
    /// Three of the four ways are separate drawings that return at once. The remaining one is a
    /// ragged figure with open ribs and a lantern in either hand or, if the callback of In is not
    /// mirrored, as Both lays it out.
    /// </summary>
    public static void Zombie(Figure f, Dice dice)
    {
        switch (dice.Way(4))
        {
            case 1: Shroud(f, dice); return;
            case 2: BoneKing(f, dice); return;
            case 3: Stilts(f, dice); return;
        }
        // Leans the head sideways. The cloak's peak and the skull both use this value, and if only
        // one did, the skull would slip out of its hood.
        var bowed = dice.Between(-0.08f, 0.08f);
        if (dice.Luck(0.4f)) f.In(-0.46f, 0.1f, 1, -4, () => Gear.Spear(f, true));
        // A cloak that nobody mended, open over the ribs.
        f.Shape(Ink.Deep, bowed, -0.86f, bowed, -0.86f, -0.24f, -0.62f, -0.4f, -0.3f, -0.5f, 0.3f, -0.66f, 0.95f, -0.66f, 0.95f, -0.48f, 0.8f, -0.4f, 1.02f, -0.4f, 1.02f, -0.24f, 0.84f, -0.1f, 1.0f, -0.1f, 1.0f,
            0.06f, 0.82f, 0.22f, 1.02f, 0.22f, 1.02f, 0.34f, 0.82f, 0.6f, 0.96f, 0.6f, 0.96f, 0.5f, 0.3f, 0.4f, -0.3f, 0.24f, -0.62f);
        f.Shape(Ink.Body, -0.2f, -0.3f, 0, -0.36f, 0.2f, -0.3f, 0.24f, 0.2f, 0.12f, 0.74f, 0.12f, 0.74f, 0, 0.6f, -0.14f, 0.78f, -0.14f, 0.78f, -0.24f, 0.2f);
        // Four ribs a side start at the spine, 0.11 apart, and thin out to 0.004 at their ends.
        // The spine is drawn after them and covers where they meet.
        for (var i = 0; i < 4; i++) f.Both(() => f.Limb(Ink.Bone, 0, -0.2f + i * 0.11f, 0.02f, 0.12f, -0.23f + i * 0.11f, 0.022f, 0.17f, -0.14f + i * 0.1f, 0.004f));
        f.Limb(Ink.Bone, 0, -0.3f, 0.03f, 0, 0.3f, 0.024f);
        Skull(f, bowed, -0.55f, 0.155f);
        f.Both(() => f.Limb(Ink.Deep, 0.32f, -0.3f, 0.1f, 0.48f, 0, 0.09f, 0.5f, 0.18f, 0.11f));
        f.Both(() => f.Limb(Ink.Bone, 0.5f, 0.14f, 0.035f, 0.5f, 0.28f, 0.02f));
        // Hung just under the bony fingertip at (0.5, 0.28), outside Both, so there is one lantern
        // and it is on the right.
        f.In(0.5f, 0.36f, 0.95f, 0, () => Gear.Lantern(f));
    }

    /// <summary>Draws an empty shroud with candles.</summary>
    public static void Shroud(Figure f, Dice dice)
    {
        f.Shape(Ink.Pale, 0, -0.74f, -0.3f, -0.6f, -0.5f, -0.1f, -0.86f, 0.1f, -0.86f, 0.1f, -0.56f, 0.26f, -0.5f, 0.6f, -0.7f, 1.04f, -0.7f, 1.04f, -0.4f, 0.86f, -0.24f, 1.06f, -0.24f, 1.06f, -0.04f, 0.84f, 0.2f, 1.06f, 0.2f, 1.06f,
            0.36f, 0.8f, 0.66f, 0.96f, 0.66f, 0.96f, 0.5f, 0.5f, 0.56f, 0.24f, 0.86f, 0.04f, 0.86f, 0.04f, 0.5f, -0.1f, 0.3f, -0.6f);
        for (var i = 0; i < 5; i++) f.Line(Ink.Deep, 0.018f, -0.3f + i * 0.15f, -0.1f, -0.36f + i * 0.18f, 0.3f, -0.4f + i * 0.2f, 0.8f);
        // A dark oval where a face would be, followed by two lights as eyes. The order matters,
        // since the oval would cover them.
        f.Ball(Ink.Deep, 0, -0.42f, 0.22f, 0.26f);
        f.Both(() => f.Light(0.08f, -0.44f, 0.04f));
        // Five candles stand in an arc over the head. The i * i terms lower the outer ones: the
        // middle candle starts at y = -0.68, the ones at i = 2 and -2 at -0.58.
        for (var i = -2; i <= 2; i++)
        {
            f.Limb(Ink.Bone, i * 0.11f, -0.68f + i * i * 0.025f, 0.035f, i * 0.13f, -0.88f + i * i * 0.03f, 0.035f);
            // The flame uses the same 0.13 and 0.03 factors as the candle's top, which keeps it
            // 0.02 above its own candle. Changing one line means changing the other.
            f.Shape(Ink.Glow, i * 0.13f, -0.9f + i * i * 0.03f, i * 0.13f - 0.035f, -0.96f + i * i * 0.03f, i * 0.13f, -1.08f + i * i * 0.03f, i * 0.13f, -1.08f + i * i * 0.03f, i * 0.13f + 0.035f, -0.96f + i * i * 0.03f);
        }
        if (dice.Luck(0.5f)) f.Both(() => f.In(0.84f, 0.12f, 0.7f, 0, () => Gear.Lantern(f)));
    }

    /// <summary>Draws the skeleton of a king.</summary>
    public static void BoneKing(Figure f, Dice dice)
    {
        if (dice.Luck(0.6f)) Gear.Halo(f, 0, -0.36f, 0.62f, dice.Pick(8, 12, 16));
        // The mantle comes before the ribs and spine, which lie open upon it, and runs past y = 1
        // so that the figure ends like a bust, without legs.
        f.Shape(Ink.Trim, 0, 0.1f, -0.6f, 0.3f, -0.96f, 0.8f, -0.96f, 1.1f, -0.96f, 1.1f, 0.96f, 1.1f, 0.96f, 1.1f, 0.96f, 0.8f, 0.6f, 0.3f);
        f.Both(() => f.Shape(Ink.Metal, 0.3f, 0.3f, 0.6f, 0.22f, 0.92f, 0.5f, 0.92f, 0.5f, 0.7f, 0.56f, 0.4f, 0.5f));
        for (var i = 0; i < 4; i++) f.Both(() => f.Limb(Ink.Bone, 0, 0.46f + i * 0.15f, 0.03f, 0.2f, 0.42f + i * 0.15f, 0.035f, 0.3f, 0.54f + i * 0.15f, 0.01f));
        f.Limb(Ink.Bone, 0, 0.2f, 0.07f, 0, 1.1f, 0.045f);
        // The skull is drawn at 0.4, against 0.155 for the cloaked figure in Zombie, so it reaches
        // up to -0.26 - 1.05 * 0.4 = -0.68.
        Skull(f, 0, -0.26f, 0.4f);
        // The crown has to follow the skull: its lower edge, between y = -0.54 and -0.62, hides
        // the top of the bone.
        f.Cut(Ink.Metal, -0.36f, -0.54f, -0.46f, -0.98f, -0.22f, -0.76f, 0, -1.12f, 0.22f, -0.76f, 0.46f, -0.98f, 0.36f, -0.54f, 0, -0.62f);
        f.Light(0, -0.76f, 0.045f);
    }

    /// <summary>Draws a tall figure on stilts with a lamp for a head.</summary>
    public static void Stilts(Figure f, Dice dice)
    {
        // Four points bend each leg at two joints before it narrows to 0.02 at the ground. The
        // coat follows and covers the hips.
        f.Both(() => f.Limb(Ink.Bone, 0.08f, 0.1f, 0.05f, 0.22f, 0.5f, 0.04f, 0.16f, 0.66f, 0.045f, 0.3f, 1.05f, 0.02f));
        f.Shape(Ink.Body, 0, -0.56f, -0.2f, -0.44f, -0.34f, 0.06f, -0.4f, 0.44f, -0.4f, 0.44f, -0.18f, 0.3f, -0.06f, 0.5f, -0.06f, 0.5f, 0.14f, 0.3f, 0.4f, 0.44f, 0.4f, 0.44f, 0.34f, 0.06f, 0.2f, -0.44f);
        for (var i = 0; i < 3; i++) f.Both(() => f.Line(Ink.Deep, 0.02f, 0.05f + i * 0.06f, -0.36f, 0.08f + i * 0.09f, 0.2f));
        f.Both(() => f.Limb(Ink.Bone, 0.2f, -0.36f, 0.05f, 0.56f, -0.1f, 0.035f, 0.46f, 0.36f, 0.03f, 0.54f, 0.56f, 0));
        // Three fingers spread from the wrist at (0.47, 0.36) to x = 0.38, 0.47 and 0.56, and
        // taper to nothing.
        f.Both(() => { for (var i = 0; i < 3; i++) f.Limb(Ink.Bone, 0.47f, 0.36f, 0.018f, 0.38f + i * 0.09f, 0.6f, 0); });
        f.In(0, -0.96f, 1.5f, dice.Between(-8, 8), () => Gear.Lantern(f));
        // The collar comes last to cover the place where the lantern meets the shoulders.
        f.Shape(Ink.Trim, -0.24f, -0.48f, 0, -0.58f, 0.24f, -0.48f, 0.16f, -0.34f, 0, -0.28f, -0.16f, -0.34f);
    }

    /// <summary>
    /// A floating figure with crossed legs: it ends at about y = 0.6, and loose stones drift in the
    /// space where others have their feet.
    /// </summary>
    public static void Psycho(Figure f, Dice dice)
    {
        var rings = 1 + dice.Below(3);
        // Rings widen by 0.17, from 0.42 to 0.59 and 0.76. Only the innermost rolls for its last
        // argument, the others pass 0 and use up no roll.
        for (var i = 0; i < rings; i++) Gear.Halo(f, 0, -0.36f, 0.42f + i * 0.17f, i == 0 ? dice.Pick(0, 6, 12) : 0);
        f.Shape(Ink.Body, 0, -0.42f, -0.2f, -0.34f, -0.24f, 0.06f, -0.34f, 0.3f, 0.34f, 0.3f, 0.24f, 0.06f, 0.2f, -0.34f);
        // The thigh goes out to x = 0.5 and the shin comes back to 0.02, so the two mirrored legs
        // meet in the middle and look crossed.
        f.Both(() => f.Limb(Ink.Deep, 0.1f, 0.3f, 0.13f, 0.5f, 0.32f, 0.12f, 0.42f, 0.5f, 0.09f, 0.02f, 0.5f, 0.07f));
        f.Shape(Ink.Trim, -0.1f, -0.36f, 0.1f, -0.36f, 0.06f, 0.4f, 0, 0.62f, 0, 0.62f, -0.06f, 0.4f);
        f.Both(() => f.Limb(Ink.Body, 0.18f, -0.28f, 0.085f, 0.44f, -0.05f, 0.075f, 0.52f, 0.2f, 0.05f));
        f.Both(() => f.Ball(Ink.Skin, 0.53f, 0.22f, 0.05f));
        f.Ball(Ink.Skin, 0, -0.58f, 0.13f, 0.16f);
        Features(f, 0, -0.54f, 0.12f);
        f.Shape(Ink.Deep, -0.14f, -0.56f, -0.15f, -0.72f, 0, -0.82f, 0.15f, -0.72f, 0.14f, -0.56f, 0, -0.66f);
        f.Light(0, -0.66f, 0.035f);
        for (var i = 0; i < 5 + dice.Below(4); i++)
        {
            // Place, size and turn are rolled for each stone, within a band below the legs. The
            // outline itself is fixed, so only scale and angle make the stones differ.
            var (x, y) = (dice.Between(-0.85f, 0.85f), dice.Between(0.62f, 0.98f));
            f.In(x, y, dice.Between(0.05f, 0.12f), dice.Between(0, 90), () => f.Cut(Ink.Pale, -1, -0.5f, 0.2f, -1, 1, 0, 0.3f, 0.9f, -0.8f, 0.6f));
        }
    }

    /// <summary>
    /// A robed figure whose face is a mask, with further masks hanging on both sides. The loose
    /// ones go first and so lie behind the robe.
    /// </summary>
    public static void Illusion(Figure f, Dice dice)
    {
        var masks = 2 + dice.Below(3);
        for (var i = 0; i < masks; i++)
        {
            // Masks alternate between right and left, moving outward and down: the first is at
            // (0.5, -0.5), the second at (-0.58, -0.24). The sign of side also tilts them opposite
            // ways.
            var side = i % 2 == 0 ? 1 : -1;
            f.In(side * (0.5f + i * 0.08f), -0.5f + i * 0.26f, 0.62f, side * 14, () => Mask(f, i));
        }
        f.Shape(Ink.Trim, 0, -0.44f, -0.26f, -0.3f, -0.36f, 0.2f, -0.2f, 0.6f, -0.46f, 1, -0.46f, 1, -0.1f, 0.86f, 0.3f, 1.04f, 0.3f, 1.04f, 0.26f, 0.6f, 0.42f, 0.2f, 0.26f, -0.3f);
        for (var i = 0; i < 5; i++) f.Line(Ink.Deep, 0.016f, -0.2f + i * 0.1f, -0.2f, -0.26f + i * 0.12f, 0.3f, -0.3f + i * 0.14f, 0.88f);
        // Kind 7 is odd, which gives the curve of mouth with raised corners, and is the one value
        // for which Mask lights the eyes. The loop above stays below 7, so only this face glows.
        f.In(0, -0.56f, 1.15f, dice.Between(-8, 8), () => Mask(f, 7));
    }

    /// <summary>
    /// Shares Legs with the warriors but has its own bare torso and broader arms, and takes its
    /// head from Beasts in place of Helmet. The weapon is drawn first, so the right arm, which ends
    /// at (0.54, 0.14), lies over the shaft.
    /// </summary>
    public static void BeastWarrior(Figure f, Dice dice)
    {
        if (dice.Luck(0.6f)) f.In(0.54f, 0.12f, 1.02f, 6, () => Gear.Axe(f));
        else f.In(0.54f, 0.08f, 1.02f, 5, () => Gear.Spear(f, dice.Luck(0.5f)));
        Legs(f);
        f.Shape(Ink.Body, 0, -0.5f, -0.4f, -0.42f, -0.44f, -0.1f, -0.28f, 0.34f, 0.28f, 0.34f, 0.44f, -0.1f, 0.4f, -0.42f);
        f.Shape(Ink.Trim, -0.3f, 0.24f, 0.3f, 0.24f, 0.34f, 0.62f, 0.34f, 0.62f, 0.12f, 0.54f, 0, 0.7f, 0, 0.7f, -0.12f, 0.54f, -0.34f, 0.62f, -0.34f, 0.62f);
        f.Limb(Ink.Metal, -0.34f, -0.36f, 0.04f, 0, -0.02f, 0.045f, 0.28f, 0.26f, 0.04f);
        f.Both(() => f.Limb(Ink.Body, 0.36f, -0.34f, 0.14f, 0.52f, -0.06f, 0.12f, 0.54f, 0.14f, 0.09f));
        f.Both(() => f.Limb(Ink.Metal, 0.53f, -0.02f, 0.11f, 0.54f, 0.1f, 0.1f));
        // Last, so that the head covers the neckline. The roll inside the callback picks one of
        // the head's kinds.
        f.In(0, -0.52f, 0.56f, 0, () => Beasts.Head(f, dice.Below(4)));
    }

    /// <summary>Draws a face with closed eyes and a closed mouth.</summary>
    public static void Features(Figure f, float x, float y, float size) => f.In(x, y, size, 0, () =>
    {
        f.Both(() => f.Line(Ink.Deep, 0.11f, 0.2f, 0, 0.42f, 0.1f, 0.64f, 0));
        f.Line(Ink.Trim, 0.13f, -0.16f, 0.66f, 0, 0.71f, 0.16f, 0.66f);
    });

    /// <summary>
    /// Draws a skull around (x, y), in units of size, so callers place it by the level of the eye
    /// sockets. It reaches 1.05 sizes up and 1.15 down. The lights in the sockets come last, as the
    /// dark balls would cover them.
    /// </summary>
    public static void Skull(Figure f, float x, float y, float size)
    {
        f.In(x, y, size, 0, () =>
        {
            f.Shape(Ink.Bone, -0.62f, 0.5f, -0.95f, 0.1f, -0.9f, -0.6f, 0, -1.05f, 0.9f, -0.6f, 0.95f, 0.1f, 0.62f, 0.5f, 0.5f, 1.15f, 0.5f, 1.15f, -0.5f, 1.15f, -0.5f, 1.15f);
            f.Both(() => f.Ball(Ink.Deep, 0.4f, 0.02f, 0.28f, 0.3f));
            f.Cut(Ink.Deep, 0, 0.32f, 0.14f, 0.62f, -0.14f, 0.62f);
            for (var i = -2; i <= 2; i++) f.Line(Ink.Deep, 0.06f, i * 0.19f, 0.84f, i * 0.19f, 1.12f);
            f.Both(() => f.Light(0.4f, 0.04f, 0.1f));
        });
    }

    /// <summary>
    /// Draws a cloak from fixed shoulders to a hem that reaches wide to either side. Only the
    /// points from y = 0.5 down scale with wide: at 0.6 they lie at 0.52 and then 0.6. It has to be
    /// drawn before the body it hangs behind.
    /// </summary>
    public static void Cloak(Figure f, Ink ink, float wide)
    {
        f.Shape(ink, 0, -0.5f, -0.32f, -0.44f, -0.44f, 0, -wide * 0.86f, 0.5f, -wide, 1, -wide, 1, -wide * 0.5f, 0.9f, 0, 1, wide * 0.5f, 0.9f, wide, 1, wide, 1, wide * 0.86f, 0.5f, 0.44f, 0, 0.32f, -0.44f);
        f.Both(() => f.Line(Ink.Deep, 0.022f, 0.36f, 0.05f, wide * 0.7f, 0.5f, wide * 0.76f, 0.94f));
    }

    /// <summary>
    /// Draws both legs with metal boots. The thighs start at y = 0.24, above the hem that Torso or
    /// the beast's loincloth lays over them, so call this before the torso.
    /// </summary>
    public static void Legs(Figure f) => f.Both(() =>
    {
        f.Limb(Ink.Deep, 0.13f, 0.24f, 0.13f, 0.17f, 0.6f, 0.09f, 0.19f, 0.94f, 0.07f);
        f.Shape(Ink.Metal, 0.1f, 0.66f, 0.27f, 0.66f, 0.26f, 0.9f, 0.34f, 1.02f, 0.34f, 1.02f, 0.1f, 1.02f, 0.1f, 1.02f);
    });

    /// <summary>
    /// Lays tunic, front panel, belt and emblem over one another in that order. The hem falls to y
    /// = 0.74 in the middle and hides the tops of the legs.
    /// </summary>
    private static void Torso(Figure f, Dice dice)
    {
        f.Shape(Ink.Body, 0, -0.48f, -0.3f, -0.42f, -0.3f, -0.1f, -0.22f, 0.14f, -0.3f, 0.56f, -0.3f, 0.56f, 0, 0.5f, 0.3f, 0.56f, 0.3f, 0.56f, 0.22f, 0.14f, 0.3f, -0.1f, 0.3f, -0.42f);
        f.Shape(Ink.Pale, -0.13f, -0.4f, 0.13f, -0.4f, 0.12f, 0.1f, 0.15f, 0.62f, 0, 0.74f, 0, 0.74f, -0.15f, 0.62f, -0.12f, 0.1f);
        f.Limb(Ink.Metal, -0.24f, 0.13f, 0.04f, 0.24f, 0.13f, 0.04f);
        // The emblem is a diamond, whose last point repeats the first to close the line, or a
        // single upright stroke.
        if (dice.Luck(0.5f)) f.Line(Ink.Trim, 0.03f, -0.07f, -0.2f, 0, -0.3f, 0.07f, -0.2f, 0, -0.06f, -0.07f, -0.2f);
        else f.Line(Ink.Trim, 0.03f, 0, -0.32f, 0, -0.02f);
    }

    /// <summary>
    /// Draws head and face first and then one of five coverings. The helm and the hood hide the
    /// face entirely, while the hat and the circlet leave it to be seen, so Features is needed
    /// before the choice.
    /// </summary>
    private static void Helmet(Figure f, Dice dice)
    {
        f.Ball(Ink.Skin, 0, -0.6f, 0.11f, 0.13f);
        Features(f, 0, -0.58f, 0.1f);
        switch (dice.Below(5))
        {
            case 0: // a great helm with a plume
                // The plume starts at the crown of the helm and goes before it, so that the metal
                // hides its root.
                f.Shape(Ink.Trim, 0, -0.76f, -0.05f, -0.98f, 0.16f, -1.06f, 0.36f, -0.9f, 0.42f, -0.66f, 0.42f, -0.66f, 0.2f, -0.84f, 0.05f, -0.78f);
                f.Shape(Ink.Metal, -0.15f, -0.44f, -0.15f, -0.44f, -0.17f, -0.68f, 0, -0.82f, 0.17f, -0.68f, 0.15f, -0.44f, 0.15f, -0.44f, 0, -0.39f);
                f.Limb(Ink.Deep, -0.12f, -0.62f, 0.014f, 0.12f, -0.62f, 0.014f);
                f.Line(Ink.Deep, 0.02f, 0, -0.78f, 0, -0.42f);
                break;
            case 1: // a hood
                f.Shape(Ink.Trim, 0, -0.86f, 0, -0.86f, -0.2f, -0.68f, -0.22f, -0.44f, 0, -0.36f, 0.22f, -0.44f, 0.2f, -0.68f);
                f.Shape(Ink.Deep, 0, -0.74f, -0.11f, -0.62f, -0.09f, -0.48f, 0.09f, -0.48f, 0.11f, -0.62f);
                // The hood's dark opening has covered the face, so two lights stand in for the
                // eyes.
                f.Both(() => f.Light(0.045f, -0.6f, 0.016f));
                break;
            case 2: // horns
                // The horns begin inside the cap's outline, which is drawn next and hides their
                // thick ends.
                f.Both(() => f.Limb(Ink.Bone, 0.12f, -0.7f, 0.05f, 0.3f, -0.74f, 0.045f, 0.34f, -0.96f, 0));
                f.Shape(Ink.Metal, -0.15f, -0.54f, -0.16f, -0.7f, 0, -0.8f, 0.16f, -0.7f, 0.15f, -0.54f, 0.04f, -0.58f, 0, -0.46f, 0, -0.46f, -0.04f, -0.58f);
                f.Both(() => f.Light(0.055f, -0.56f, 0.013f));
                break;
            case 3: // a broad hat
                f.Shape(Ink.Deep, -0.32f, -0.64f, -0.32f, -0.64f, -0.12f, -0.7f, -0.1f, -0.84f, 0.1f, -0.84f, 0.12f, -0.7f, 0.32f, -0.64f, 0.32f, -0.64f, 0, -0.58f);
                f.Limb(Ink.Trim, -0.12f, -0.7f, 0.02f, 0.12f, -0.7f, 0.02f);
                break;
            default: // a circlet over long hair
                f.Shape(Ink.Deep, -0.12f, -0.52f, -0.14f, -0.68f, 0, -0.76f, 0.14f, -0.68f, 0.12f, -0.52f, 0.24f, -0.34f, 0.24f, -0.34f, 0.08f, -0.42f, 0.08f, -0.62f, -0.08f, -0.62f, -0.08f, -0.42f, -0.24f, -0.34f, -0.24f, -0.34f);
                f.Limb(Ink.Metal, -0.12f, -0.65f, 0.018f, 0, -0.62f, 0.02f, 0.12f, -0.65f, 0.018f);
                break;
        }
    }

    /// <summary>
    /// Puts a hood or a pointed hat on a head that the caller has already drawn near (0, -0.58).
    /// Callers with the head elsewhere open a frame with In first, as Mages does.
    /// </summary>
    public static void Hat(Figure f, Dice dice)
    {
        // Moves the tip of the pointed hat sideways. It is rolled before the choice, so the hood,
        // which does not use it, still takes the same first roll.
        var bend = dice.Between(-0.26f, 0.26f);
        if (dice.Luck(0.3f))
        {
            // The outline runs down inside the hood again, at x = -0.1 and 0.1, which leaves the
            // face open between them.
            f.Shape(Ink.Deep, 0, -0.88f, 0, -0.88f, -0.2f, -0.66f, -0.22f, -0.42f, -0.1f, -0.44f, -0.1f, -0.64f, 0, -0.7f, 0.1f, -0.64f, 0.1f, -0.44f, 0.22f, -0.42f, 0.2f, -0.66f);
            return;
        }
        f.Shape(Ink.Deep, -0.38f, -0.6f, -0.38f, -0.6f, -0.14f, -0.72f, 0.14f, -0.72f, 0.38f, -0.6f, 0.38f, -0.6f, 0.16f, -0.63f, -0.16f, -0.63f);
        f.Shape(Ink.Body, -0.17f, -0.68f, -0.17f, -0.68f, -0.09f, -0.92f, bend, -1.2f, bend, -1.2f, 0.1f, -0.92f, 0.17f, -0.68f, 0.17f, -0.68f);
        f.Limb(Ink.Metal, -0.16f, -0.71f, 0.025f, 0, -0.69f, 0.028f, 0.16f, -0.71f, 0.025f);
    }

    /// <summary>
    /// Draws a mask around the origin, to be placed, scaled and tilted by the caller. The kind
    /// changes only the mouth and the eyes: odd kinds have their mouth's middle below its ends,
    /// even kinds above.
    /// </summary>
    private static void Mask(Figure f, int kind)
    {
        f.Shape(Ink.Bone, 0, 0.26f, 0, 0.26f, -0.14f, 0.08f, -0.18f, -0.14f, -0.1f, -0.24f, 0, -0.2f, 0.1f, -0.24f, 0.18f, -0.14f, 0.14f, 0.08f);
        f.Both(() => f.Shape(Ink.Deep, 0.03f, -0.04f, 0.03f, -0.04f, 0.09f, -0.1f, 0.14f, -0.07f, 0.14f, -0.07f, 0.08f, -0.01f));
        if (kind % 2 == 1) f.Line(Ink.Trim, 0.024f, -0.07f, 0.1f, 0, 0.14f, 0.07f, 0.1f);
        else f.Line(Ink.Trim, 0.024f, -0.06f, 0.15f, 0, 0.1f, 0.06f, 0.15f);
        f.Line(Ink.Trim, 0.02f, 0, -0.2f, 0, -0.08f);
        if (kind == 7) f.Both(() => f.Light(0.085f, -0.055f, 0.016f));
    }
}

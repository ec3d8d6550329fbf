/*
 * Draws beings made of fire, stone, storm, plants and light, as layered strokes on a Figure. Pyro,
 * Rock and Plant roll the dice and hand over to one of several figures, most of which can also be
 * called directly. Flame, Boulder, Bolt and Cap are shared pieces that the larger figures place,
 * scale and repeat. Layers go from back to front, so moving a call changes what hides what. The
 * same dice pass through the calls, so every roll taken in a shared piece moves the ones that
 * follow it. Several loops hand In or Both a lambda that reads the loop counter, which needs the
 * lambda to run before the next pass.
 */
namespace Corvane3.Media.Art;

/// <summary>Fire, stone, storm, hedge and light that got up and went.</summary>
internal static class Elementals
{
    /// <summary>
    /// Results 1 to 3 hand over and return; what is left draws the plain walking flame below, with
    /// or without arms.
    /// </summary>
    public static void Pyro(Figure f, Dice dice)
    {
        switch (dice.Way(4))
        {
            case 1: Hearth(f, dice); return;
            case 2: Lantern(f, dice); return;
            case 3: Phoenix(f, dice); return;
        }
        // The roll is kept because it is needed twice: the arms go behind the flame, and the
        // lights near their ends go in front of it. Rolling again could give lights without arms.
        var arms = dice.Luck(0.6f);
        if (arms) f.Both(() => f.Limb(Ink.Trim, 0.2f, 0.1f, 0.17f, 0.6f, -0.06f, 0.12f, 0.7f, -0.46f, 0.07f, 0.82f, -0.78f, 0));
        Flame(f, dice);
        if (arms) f.Both(() => f.Light(0.72f, -0.56f, 0.04f));
        // Nine sparks take three rolls each: x, y and radius. They come last, so they can lie over
        // the flame and its face as well as around it.
        for (var i = 0; i < 9; i++) f.Light(dice.Between(-0.8f, 0.8f), dice.Between(-1.1f, 0.4f), dice.Between(0.008f, 0.026f));
    }

    /// <summary>Draws a lantern with a spark that never left it.</summary>
    public static void Lantern(Figure f, Dice dice)
    {
        f.Line(Ink.Metal, 0.04f, -0.2f, -0.7f, 0, -1.04f, 0.2f, -0.7f);
        f.Both(() => f.Limb(Ink.Metal, 0.44f, 0.6f, 0.05f, 0.56f, 0.78f, 0.05f, 0.5f, 1, 0.03f));
        f.Cut(Ink.Metal, -0.32f, -0.6f, 0, -0.8f, 0.32f, -0.6f, 0.56f, -0.4f, -0.56f, -0.4f);
        // The dark pane goes down before the flame so that the fire stands out against it, and the
        // side bars follow so that the flame looks enclosed.
        f.Cut(Ink.Deep, -0.46f, -0.4f, 0.46f, -0.4f, 0.54f, 0.6f, -0.54f, 0.6f);
        // At half size the flame's base comes to y 0.55, from 0.98 times 0.5 plus 0.06. That is
        // just above the foot plate, which starts at 0.56.
        f.In(0, 0.06f, 0.5f, 0, () => Flame(f, dice));
        f.Both(() => f.Limb(Ink.Metal, 0.47f, -0.42f, 0.035f, 0.55f, 0.6f, 0.035f));
        f.Cut(Ink.Metal, -0.62f, 0.56f, 0.62f, 0.56f, 0.54f, 0.74f, -0.54f, 0.74f);
    }

    public static void Rock(Figure f, Dice dice)
    {
        switch (dice.Way(4))
        {
            case 1: Hill(f, dice); return;
            case 2: Menhir(f, dice); return;
            case 3: Gateway(f, dice); return;
        }
        // One roll sets the build: it moves feet and arms outwards and swells belly and chest, but
        // leaves the limb stones at their own size. Using it throughout keeps the arms beside the
        // chest at either extreme.
        var wide = dice.Between(0.85f, 1.12f);
        // Each foot is a call of its own, so each rolls its own rim and the two differ. The arms
        // below go through Both instead.
        Boulder(f, dice, -0.26f * wide, 0.78f, 0.25f, Ink.Deep);
        Boulder(f, dice, 0.26f * wide, 0.78f, 0.25f, Ink.Deep);
        f.Both(() =>
        {
            Boulder(f, dice, 0.6f * wide, -0.16f, 0.22f, Ink.Body);
            Boulder(f, dice, 0.72f * wide, 0.16f, 0.18f, Ink.Deep);
            Boulder(f, dice, 0.74f * wide, 0.48f, 0.21f, Ink.Body);
        });
        // The belly comes before the chest so that the larger upper stone rests over it, and both
        // cover the inner edges of the arm stones.
        Boulder(f, dice, 0, 0.34f, 0.36f * wide, Ink.Deep);
        Boulder(f, dice, 0, -0.1f, 0.5f * wide, Ink.Body);
        // The other branch grows five spikes instead. Their roots are 0.25 apart and their tips
        // 0.275, so the row fans out slightly. Both choices come before the head, which hides
        // whatever stands behind it.
        if (dice.Luck(0.5f)) f.Both(() => f.Shape(Ink.Trim, 0.3f, -0.42f, 0.5f, -0.5f, 0.78f, -0.36f, 0.8f, -0.26f, 0.6f, -0.3f, 0.42f, -0.3f)); // moss
        else for (var i = 0; i < 5; i++) f.Limb(Ink.Trim, -0.5f + i * 0.25f, -0.46f, 0.02f, -0.54f + i * 0.27f, -0.62f, 0.06f, -0.55f + i * 0.275f, -0.8f, 0);
        f.Cut(Ink.Pale, -0.2f, -0.46f, -0.17f, -0.86f, 0.02f, -0.98f, 0.19f, -0.82f, 0.22f, -0.46f);
        f.Both(() => f.Light(0.08f, -0.7f, 0.028f));
        // The number picks one of three glowing signs. The outer ends of the upper stroke lie at y
        // -0.2, -0.12 or -0.04 against a middle of -0.1, so 0 gives a V, 1 is almost flat and 2
        // points up. Signs 1 and 2 also get a second stroke lower down.
        var mark = dice.Below(3);
        f.Line(Ink.Glow, 0.035f, 0, -0.34f, 0, 0.14f);
        f.Line(Ink.Glow, 0.035f, -0.14f, -0.2f + mark * 0.08f, 0, -0.1f, 0.14f, -0.2f + mark * 0.08f);
        if (mark > 0) f.Line(Ink.Glow, 0.035f, -0.12f, 0.12f, 0, 0.02f, 0.12f, 0.12f);
    }

    public static void Thunder(Figure f, Dice dice)
    {
        // Bolts serve as arms and legs and start inside the area of the cloud, so they must be
        // drawn before it for their roots to be hidden.
        f.Both(() => Bolt(f, 0.3f, 0, 0.92f, 0.74f, dice));
        f.Both(() => Bolt(f, 0.1f, 0.1f, 0.24f, 1.04f, dice));
        for (var i = 0; i < 11; i++)
        {
            // Eleven puffs stand evenly on an ellipse 0.46 wide and 0.24 high around 0, -0.28.
            // Indices 0, 3, 6 and 9 are dark, and each puff rolls its own width and height. The
            // pale ball drawn next fills the middle and carries the face.
            var turn = i * MathF.Tau / 11;
            f.Ball(i % 3 == 0 ? Ink.Deep : Ink.Body, MathF.Cos(turn) * 0.46f, -0.28f + MathF.Sin(turn) * 0.24f, dice.Between(0.2f, 0.3f), dice.Between(0.17f, 0.25f));
        }
        f.Ball(Ink.Pale, 0, -0.3f, 0.46f, 0.3f);
        f.Both(() => f.Limb(Ink.Metal, 0.2f, -0.56f, 0.05f, 0.42f, -0.82f, 0.05f, 0.3f, -1.08f, 0));
        f.Both(() => f.Shape(Ink.Deep, 0.06f, -0.24f, 0.06f, -0.24f, 0.3f, -0.42f, 0.3f, -0.42f, 0.28f, -0.2f));
        f.Both(() => f.Light(0.19f, -0.28f, 0.045f));
    }

    public static void Plant(Figure f, Dice dice)
    {
        // The default stands for the one remaining result, 2. Changing the number given to Way
        // without adding a case would send the extra results to the hedge as well.
        switch (dice.Way(4))
        {
            case 3: Scarecrow(f, dice); break;
            case 0: Flower(f, dice); break;
            case 1: Mushroom(f, dice); break;
            default: Hedge(f, dice); break;
        }
    }

    public static void Cyberse(Figure f, Dice dice)
    {
        for (var i = 0; i < 3; i++)
        {
            // Three blades a side are stacked downwards, each shorter than the one above: the tip
            // goes from 0.94, -0.9 to 0.70, -0.06. The middle one takes the other ink so that the
            // edges stay visible.
            f.Both(() => f.Cut(i % 2 == 0 ? Ink.Trim : Ink.Body, 0.22f, -0.3f + i * 0.22f, 0.94f - i * 0.12f, -0.9f + i * 0.42f, 0.78f - i * 0.1f, -0.3f + i * 0.34f, 0.3f, -0.04f + i * 0.22f));
        }
        f.Both(() => f.Cut(Ink.Deep, 0.02f, 0.3f, 0.3f, 0.2f, 0.26f, 0.66f, 0.36f, 1.02f, 0.08f, 1.02f));
        f.Cut(Ink.Body, 0, -0.52f, 0.34f, -0.34f, 0.24f, 0.1f, 0, 0.44f, -0.24f, 0.1f, -0.34f, -0.34f);
        // The pale and dark facets reuse corners of the body outline and meet at 0, -0.16, where
        // the core light sits. Moving a corner of the body means moving the same corner here.
        f.Cut(Ink.Pale, 0, -0.52f, 0.34f, -0.34f, 0, -0.16f);
        f.Cut(Ink.Deep, 0, -0.16f, -0.24f, 0.1f, 0, 0.44f);
        f.Cut(Ink.Trim, 0, -0.96f, 0.17f, -0.78f, 0.1f, -0.54f, 0, -0.46f, -0.1f, -0.54f, -0.17f, -0.78f);
        f.Cut(Ink.Pale, 0, -0.96f, 0.17f, -0.78f, 0, -0.7f);
        f.Line(Ink.Glow, 0.02f, -0.12f, -0.68f, 0, -0.62f, 0.12f, -0.68f);
        f.Light(0, -0.16f, 0.07f);
        // Small squares turned by 45 degrees become loose diamonds. These are the only rolls in
        // this figure, so its body has one fixed shape.
        for (var i = 0; i < 8; i++) f.In(dice.Between(-0.95f, 0.95f), dice.Between(-0.9f, 0.9f), dice.Between(0.02f, 0.06f), 45, () => f.Cut(Ink.Glow, -0.5f, -0.5f, 0.5f, -0.5f, 0.5f, 0.5f, -0.5f, 0.5f));
    }

    public static void Hearth(Figure f, Dice dice)
    {
        // The pipe reaches down to y -0.4, below the top of the stove at -0.54, so the stove must
        // come later to cover the joint.
        f.Limb(Ink.Deep, 0.3f, -0.4f, 0.1f, 0.3f, -0.9f, 0.1f);
        f.Limb(Ink.Metal, 0.16f, -0.92f, 0.05f, 0.44f, -0.92f, 0.05f);
        // The puffs drift right and up while growing: x goes from 0.32 to 0.60, y from -1.08 to
        // -1.20 and the first radius from 0.13 to 0.21.
        for (var i = 0; i < 3; i++) f.Tuft(Ink.Pale, 0.32f + i * 0.14f, -1.08f - i * 0.06f, 0.13f + i * 0.04f, 0.09f + i * 0.03f, 7, i);
        f.Both(() => f.Limb(Ink.Deep, 0.46f, 0.72f, 0.08f, 0.58f, 0.9f, 0.07f, 0.5f, 1.02f, 0.05f));
        f.Shape(Ink.Body, -0.66f, 0.8f, -0.66f, 0.8f, -0.7f, -0.3f, -0.5f, -0.54f, 0.5f, -0.54f, 0.7f, -0.3f, 0.66f, 0.8f, 0.66f, 0.8f);
        f.Limb(Ink.Metal, -0.74f, -0.36f, 0.05f, 0.74f, -0.36f, 0.05f);
        f.Shape(Ink.Deep, -0.44f, 0.62f, -0.44f, 0.62f, -0.44f, 0.2f, 0, -0.02f, 0.44f, 0.2f, 0.44f, 0.62f, 0.44f, 0.62f);
        // Only the tip of each tongue is rolled, between y 0.1 and 0.3; the feet stay put so that
        // the fire keeps to its opening. The grate bars follow, in front of the fire.
        for (var i = 0; i < 5; i++) f.Shape(Ink.Glow, -0.36f + i * 0.16f, 0.6f, -0.42f + i * 0.17f, 0.42f, -0.34f + i * 0.17f, dice.Between(0.1f, 0.3f), -0.34f + i * 0.17f, 0.2f, -0.26f + i * 0.17f, 0.44f);
        for (var i = 0; i < 7; i++) f.Line(Ink.Metal, 0.022f, -0.36f + i * 0.12f, 0.56f, -0.36f + i * 0.12f, 0.66f);
        f.Both(() => f.Light(0.24f, -0.18f, 0.055f));
        f.Both(() => f.Limb(Ink.Deep, 0.68f, 0, 0.06f, 0.92f, 0.14f, 0.05f, 0.86f, 0.4f, 0.05f));
        // A turn of -170 degrees puts the spear almost upside down beside the left hand, which
        // makes it serve as a poker.
        f.In(-0.86f, 0.3f, 0.6f, -170, () => Gear.Spear(f, false));
    }

    public static void Phoenix(Figure f, Dice dice)
    {
        // Five tail plumes fan out to x -0.6 and 0.6. The remainder of a negative odd number is -1
        // in C#, so testing for 0 still alternates the inks correctly on the left side.
        for (var i = -2; i <= 2; i++) f.Limb(i % 2 == 0 ? Ink.Trim : Ink.Metal, 0, 0.3f, 0.08f, i * 0.1f, 0.66f, 0.07f, i * 0.3f, 1.05f, 0);
        Wings.Feathered(f, 0.08f, -0.1f, 1.02f, dice.Between(0.6f, 1), Ink.Trim, 9);
        f.Shape(Ink.Metal, 0, -0.34f, -0.2f, -0.1f, -0.2f, 0.2f, 0, 0.56f, 0, 0.56f, 0.2f, 0.2f, 0.2f, -0.1f);
        f.Limb(Ink.Trim, 0, 0, 0.13f, -0.08f, -0.34f, 0.09f, 0.04f, -0.6f, 0.08f);
        // Four crest plumes start together at the head and sweep back, their tips going from
        // -0.12, -1.06 to -0.42, -0.70. The head ball comes next and covers the common root.
        for (var i = 0; i < 4; i++) f.Limb(Ink.Metal, 0.02f, -0.66f, 0.03f, -0.1f - i * 0.06f, -0.86f + i * 0.04f, 0.025f, -0.12f - i * 0.1f, -1.06f + i * 0.12f, 0);
        f.Ball(Ink.Trim, 0.06f, -0.64f, 0.11f, 0.1f);
        f.Cut(Ink.Metal, 0.14f, -0.7f, 0.36f, -0.6f, 0.13f, -0.57f);
        f.Light(0.09f, -0.66f, 0.025f);
        f.Light(0, 0.1f, 0.08f);
    }

    /// <summary>Draws a hill that stood up with everything on it.</summary>
    public static void Hill(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Deep, 0.34f, 0.6f, 0.22f, 0.4f, 1.06f, 0.2f));
        f.Both(() => f.Limb(Ink.Body, 0.6f, 0, 0.2f, 0.92f, 0.26f, 0.17f, 0.84f, 0.7f, 0.15f));
        f.Shape(Ink.Body, -0.8f, 0.66f, -0.84f, 0.1f, -0.5f, -0.34f, 0, -0.5f, 0.5f, -0.34f, 0.84f, 0.1f, 0.8f, 0.66f, 0, 0.84f);
        // The turf edge runs slightly outside the hill's own outline, at y -0.56 against -0.5 on
        // top, so no bare strip of the hill shows above it. Its lower edge is ragged.
        f.Shape(Ink.Trim, -0.86f, 0.08f, -0.5f, -0.4f, 0, -0.56f, 0.5f, -0.4f, 0.86f, 0.08f, 0.6f, -0.06f, 0.4f, 0.06f, 0.1f, -0.1f, -0.24f, 0.04f, -0.5f, -0.08f);
        for (var i = 0; i < 3; i++)
        {
            var x = -0.42f + i * 0.3f;
            // The remainder times 0.1 lifts only the middle one of the three, so they do not stand
            // in a row. The light below uses the same term and must keep doing so to stay inside
            // its shape.
            f.Cut(Ink.Bone, x - 0.1f, -0.36f - i % 2 * 0.1f, x - 0.1f, -0.56f - i % 2 * 0.1f, x, -0.7f - i % 2 * 0.1f, x + 0.1f, -0.56f - i % 2 * 0.1f, x + 0.1f, -0.36f - i % 2 * 0.1f);
            f.Light(x, -0.5f - i % 2 * 0.1f, 0.026f);
        }
        f.Limb(Ink.Deep, 0.5f, -0.32f, 0.035f, 0.52f, -0.62f, 0.025f);
        f.Tuft(Ink.Pale, 0.52f, -0.76f, 0.2f, 0.18f, 8);
        f.Both(() => f.Shape(Ink.Deep, 0.12f, 0.22f, 0.12f, 0.22f, 0.3f, 0.1f, 0.44f, 0.2f, 0.44f, 0.2f, 0.3f, 0.3f));
        f.Both(() => f.Light(0.28f, 0.2f, 0.05f));
        f.Line(Ink.Deep, 0.045f, -0.3f, 0.54f, 0, 0.48f, 0.3f, 0.54f);
    }

    /// <summary>Draws three standing stones that walk together.</summary>
    public static void Gateway(Figure f, Dice dice)
    {
        // One foot gets the step added and the other subtracted, so a step of 0.12 puts them at y
        // 1.16 and 0.92. The tops stay at -0.36, where the crossing stone drawn later covers them
        // down to about -0.3, so the joint holds for any step.
        var step = dice.Between(-0.08f, 0.12f);
        f.Cut(Ink.Deep, -0.72f, 1.04f + step, -0.64f, -0.36f, -0.2f, -0.36f, -0.26f, 1.04f + step);
        f.Cut(Ink.Deep, 0.24f, 1.04f - step, 0.2f, -0.36f, 0.66f, -0.36f, 0.74f, 1.04f - step);
        // The signs keep their height whatever the step was. Both puts them on both legs, so their
        // x range of 0.36 to 0.54 has to fit the left stone as well as the right one.
        for (var i = 0; i < 3; i++) f.Both(() => f.Line(Ink.Glow, 0.03f, 0.36f, 0 + i * 0.3f, 0.54f, 0.08f + i * 0.3f, 0.44f, 0.2f + i * 0.3f));
        f.Cut(Ink.Body, -0.94f, -0.32f, -0.9f, -0.8f, -0.5f, -0.94f, 0.56f, -0.9f, 0.92f, -0.74f, 0.96f, -0.3f);
        f.Shape(Ink.Trim, -0.9f, -0.78f, -0.5f, -0.96f, 0, -0.93f, 0.56f, -0.92f, 0.92f, -0.74f, 0.6f, -0.78f, 0.3f, -0.72f, 0, -0.8f, -0.4f, -0.74f);
        f.Both(() => f.Ball(Ink.Deep, 0.34f, -0.54f, 0.14f, 0.09f));
        f.Both(() => f.Light(0.34f, -0.54f, 0.05f));
        f.Line(Ink.Deep, 0.04f, -0.14f, -0.4f, 0, -0.43f, 0.14f, -0.4f);
        f.Both(() => f.Limb(Ink.Body, 0.86f, -0.36f, 0.1f, 1, 0.06f, 0.09f, 0.9f, 0.4f, 0.12f));
    }

    /// <summary>Draws a standing stone with a face, awake.</summary>
    public static void Menhir(Figure f, Dice dice)
    {
        // The arms are slabs resting at the sides, drawn first so that the main stone overlaps
        // their inner edges.
        f.Both(() => f.Cut(Ink.Deep, 0.5f, 1.02f, 0.56f, 0.2f, 0.7f, 0.12f, 0.84f, 0.24f, 0.88f, 1.02f));
        f.Cut(Ink.Body, -0.56f, 1.04f, -0.5f, -0.5f, -0.3f, -0.98f, 0.1f, -1.1f, 0.4f, -0.84f, 0.52f, -0.3f, 0.58f, 1.04f);
        f.Cut(Ink.Pale, -0.3f, -0.98f, 0.1f, -1.1f, 0.02f, -0.5f, -0.12f, -0.36f, -0.4f, -0.5f);
        f.Limb(Ink.Deep, -0.42f, -0.4f, 0.04f, 0, -0.34f, 0.07f, 0.42f, -0.4f, 0.04f);
        f.Both(() => f.Ball(Ink.Deep, 0.2f, -0.22f, 0.12f, 0.09f));
        f.Both(() => f.Light(0.2f, -0.22f, 0.045f));
        f.Cut(Ink.Pale, -0.07f, -0.3f, 0.07f, -0.3f, 0.12f, 0.08f, -0.12f, 0.08f);
        f.Line(Ink.Deep, 0.04f, -0.2f, 0.26f, 0, 0.22f, 0.2f, 0.26f);
        // The roll tilts the two cross strokes: at 0 each falls from y 0.6 to 0.74, near 0.07 it
        // is level, and at 0.1 it rises from 0.70 to 0.64. The same carving thus gives different
        // letters.
        var marks = dice.Between(0, 0.1f);
        for (var i = 0; i < 3; i++) f.Line(Ink.Glow, 0.035f, -0.26f + i * 0.26f, 0.46f, -0.26f + i * 0.26f, 0.9f);
        // Each stroke joins two neighbouring uprights, from x -0.26 to 0 and from 0 to 0.26. The
        // spacing of 0.26 must match the loop above.
        for (var i = 0; i < 2; i++) f.Line(Ink.Glow, 0.035f, -0.26f + i * 0.26f, 0.6f + marks, i * 0.26f, 0.74f - marks);
        f.Both(() => f.Tuft(Ink.Trim, 0.46f, 1.02f, 0.2f, 0.12f, 7));
    }

    /// <summary>Draws a stone with the sun cut into it, where the light comes first.</summary>
    public static void Sunstone(Figure f, Dice dice)
    {
        f.Shape(Ink.Body, -0.94f, 1.02f, -0.94f, 1.02f, -0.98f, 0.2f, -0.64f, -0.62f, 0, -0.84f, 0.7f, -0.56f, 0.98f, 0.24f, 0.92f, 1.02f, 0.92f, 1.02f);
        f.Shape(Ink.Pale, -0.64f, -0.6f, 0, -0.82f, 0.68f, -0.54f, 0.3f, -0.56f, -0.2f, -0.58f);
        f.Ball(Ink.Glow, 0, 0.14f, 0.24f);
        // In moves the origin to the centre of the disc, so a turn of 30 degrees per ray swings it
        // around the sun. Rays start at 0.34, leaving a gap of 0.1 beyond the disc's radius of
        // 0.24, and alternate between lengths that end at 0.6 and 0.48.
        for (var i = 0; i < 12; i++) f.In(0, 0.14f, 1, i * 30, () => f.Limb(Ink.Glow, 0, -0.34f, 0.045f, 0, i % 2 == 0 ? -0.6f : -0.48f, 0));
        f.Both(() => f.Tuft(Ink.Trim, 0.7f, 1, 0.3f, 0.14f, 8));
    }

    /// <summary>Draws a stump that has pulled up its roots to go for a walk.</summary>
    public static void Stump(Figure f, Dice dice)
    {
        // Roots and branches are laid down before the trunk, whose outline hides where they begin.
        f.Both(() => f.Limb(Ink.Deep, 0.16f, 0.3f, 0.16f, 0.42f, 0.6f, 0.1f, 0.36f, 0.86f, 0.07f, 0.7f, 1.02f, 0));
        f.Both(() => f.Limb(Ink.Body, 0.1f, 0.3f, 0.15f, 0.14f, 0.7f, 0.09f, 0.08f, 1.02f, 0));
        f.Both(() => f.Limb(Ink.Deep, 0.32f, -0.1f, 0.11f, 0.72f, -0.2f, 0.07f, 0.8f, -0.62f, 0.045f, 0.98f, -0.86f, 0));
        f.Both(() => f.Tuft(Ink.Trim, 0.86f, -0.72f, 0.2f, 0.16f, 7));
        f.Shape(Ink.Body, -0.4f, -0.66f, -0.4f, -0.66f, -0.36f, 0, -0.5f, 0.42f, 0, 0.54f, 0.5f, 0.42f, 0.36f, 0, 0.4f, -0.66f, 0.4f, -0.66f);
        // The cut face is centred on the top edge of the trunk and, at 0.41, is a little wider
        // than its 0.4, so it covers that straight edge. The smaller pale ring shares its centre.
        f.Ball(Ink.Bone, 0, -0.66f, 0.41f, 0.15f);
        f.Ball(Ink.Pale, 0, -0.66f, 0.24f, 0.08f);
        f.Both(() => f.Ball(Ink.Deep, 0.16f, -0.2f, 0.1f, 0.12f));
        f.Both(() => f.Light(0.16f, -0.2f, 0.045f));
        f.Line(Ink.Deep, 0.045f, -0.2f, 0.12f, 0, 0.2f, 0.2f, 0.12f);
        f.Limb(Ink.Deep, 0.1f, -0.68f, 0.03f, 0.16f, -0.96f, 0.025f);
        f.Tuft(Ink.Trim, 0.2f, -1, 0.16f, 0.1f, 6);
    }

    public static void Scarecrow(Figure f, Dice dice)
    {
        // Pole and crossbar come first, since sleeves and coat hang over them and leave only the
        // ends in sight.
        f.Limb(Ink.Deep, 0, 1.06f, 0.05f, 0, -0.4f, 0.05f);
        f.Limb(Ink.Deep, -0.94f, -0.3f, 0.04f, 0, -0.24f, 0.05f, 0.94f, -0.3f, 0.04f);
        f.Both(() => f.Shape(Ink.Body, 0.1f, -0.4f, 0.5f, -0.42f, 0.78f, -0.4f, 0.78f, -0.4f, 0.74f, 0, 0.74f, 0, 0.56f, -0.1f, 0.5f, 0.06f, 0.5f, 0.06f, 0.24f, -0.1f));
        f.Shape(Ink.Body, -0.24f, -0.42f, 0.24f, -0.42f, 0.28f, 0.2f, 0.42f, 0.74f, 0.42f, 0.74f, 0.2f, 0.62f, 0.08f, 0.82f, 0.08f, 0.82f, -0.1f, 0.62f, -0.3f, 0.8f, -0.3f, 0.8f, -0.28f, 0.2f);
        f.Limb(Ink.Trim, -0.26f, 0.1f, 0.04f, 0.27f, 0.1f, 0.04f);
        // Five straws stick out of each sleeve. Their tips step down from y -0.42 to -0.14 and
        // alternate between x 0.96 and 1.02, which keeps the ends uneven without any roll.
        f.Both(() => { for (var i = 0; i < 5; i++) f.Limb(Ink.Metal, 0.78f, -0.32f, 0.025f, 0.96f + i % 2 * 0.06f, -0.42f + i * 0.07f, 0); });
        // The straw hair is larger than the head and goes behind it, so only a fringe shows. The
        // hat is drawn after the face to sit on top of both.
        f.Tuft(Ink.Trim, 0, -0.66f, 0.27f, 0.25f, 10, dice.Next());
        f.Ball(Ink.Bone, 0, -0.64f, 0.2f, 0.2f);
        f.Both(() => f.Light(0.08f, -0.66f, 0.035f));
        f.Line(Ink.Deep, 0.022f, -0.1f, -0.55f, 0, -0.52f, 0.1f, -0.55f);
        f.Shape(Ink.Deep, -0.46f, -0.76f, -0.46f, -0.76f, 0, -0.86f, 0.46f, -0.76f, 0.46f, -0.76f, 0, -0.7f);
        f.Shape(Ink.Deep, -0.2f, -0.8f, -0.14f, -1.08f, 0.1f, -1.14f, 0.2f, -0.8f);
        for (var i = 0; i < 3; i++) f.Ball(Ink.Trim, -0.12f + i * 0.12f, -0.84f, 0.045f);
    }

    private static void Flame(Figure f, Dice dice)
    {
        for (var i = 0; i < 3; i++)
        {
            // Each layer is smaller and set lower: sizes 1, 0.73 and 0.46. With the offsets below,
            // the bases fall at about y 0.98, 0.88 and 0.78 and the tips at -1.06, -0.61 and
            // -0.16, so each inner flame stays within the one around it. Each tip rolls its own
            // sway.
            var (size, sway) = (1 - i * 0.27f, dice.Between(-0.16f, 0.16f));
            // The tip is given twice with the same sway; both copies must change together or the
            // point comes apart.
            f.In(0, i * 0.16f + 0.02f, size, 0, () => f.Shape(i == 0 ? Ink.Trim : i == 1 ? Ink.Metal : Ink.Bone, 0, 0.96f, -0.44f, 0.8f, -0.58f, 0.3f, -0.4f, -0.1f, -0.52f, -0.5f, -0.52f, -0.5f, -0.22f, -0.36f,
                sway, -1.08f, sway, -1.08f, 0.2f, -0.42f, 0.48f, -0.66f, 0.48f, -0.66f, 0.42f, -0.14f, 0.6f, 0.3f, 0.44f, 0.8f));
        }
        // The face belongs to the flame itself and is drawn over all three layers, so whoever
        // places a flame gets the face at the same scale.
        f.Both(() => f.Shape(Ink.Deep, 0.05f, 0.28f, 0.05f, 0.28f, 0.2f, 0.16f, 0.2f, 0.16f, 0.17f, 0.32f));
        f.Line(Ink.Deep, 0.035f, -0.12f, 0.48f, 0, 0.54f, 0.12f, 0.48f);
    }

    /// <summary>Draws a flame that got up: as tall as its house.</summary>
    public static void Blaze(Figure f, Dice dice)
    {
        // These are the arms from Pyro, here without a roll and without the lights near the hands.
        // A change to one pair does not reach the other.
        f.Both(() => f.Limb(Ink.Trim, 0.2f, 0.1f, 0.17f, 0.6f, -0.06f, 0.12f, 0.7f, -0.46f, 0.07f, 0.82f, -0.78f, 0));
        Flame(f, dice);
        for (var i = 0; i < 9; i++) f.Light(dice.Between(-0.8f, 0.8f), dice.Between(-1.1f, 0.4f), dice.Between(0.008f, 0.026f));
    }

    /// <summary>Draws a flame that looks out of a small box.</summary>
    public static void Snuffbox(Figure f, Dice dice)
    {
        // Open lid, dark lining, flame and box front must keep this order: the fire then rises in
        // front of the lid but out of the box.
        f.Cut(Ink.Metal, -0.78f, 0.2f, 0.78f, 0.2f, 0.92f, -0.3f, -0.64f, -0.3f);
        f.Cut(Ink.Deep, -0.66f, 0.16f, 0.7f, 0.16f, 0.8f, -0.22f, -0.54f, -0.22f);
        // The flame's base ends at about y 0.47, well behind the front that begins at 0.26, while
        // the mouth reaches only about 0.2 and stays visible. A larger scale or lower position
        // would sink the face into the box.
        f.In(0, -0.14f, 0.62f, 0, () => Flame(f, dice));
        f.Cut(Ink.Body, -0.8f, 0.26f, 0.8f, 0.26f, 0.72f, 0.98f, -0.72f, 0.98f);
        f.Limb(Ink.Metal, -0.82f, 0.26f, 0.05f, 0.82f, 0.26f, 0.05f);
        f.Ball(Ink.Metal, 0, 0.44f, 0.12f);
        f.Both(() => f.Line(Ink.Metal, 0.04f, 0.26f, 0.66f, 0.46f, 0.54f, 0.54f, 0.72f));
    }

    /// <summary>Draws a flame that comes up between the boards.</summary>
    public static void UnderTheFloor(Figure f, Dice dice)
    {
        f.In(0, -0.02f, 0.86f, 0, () => Flame(f, dice));
        for (var i = 0; i < 3; i++)
        {
            // Boards are 0.17 deep and 0.21 apart, which leaves a slit of 0.04 between them. Each
            // is 0.1 wider on either side than the one before, so the floor seems to come nearer.
            var (y, wide) = (0.42f + i * 0.21f, 0.9f + i * 0.1f);
            // The first board stops near x -0.34 to leave the hole the flame comes through. Its
            // right half is drawn after the loop in the same ink, because one outline cannot hold
            // both pieces.
            f.Cut(i % 2 == 0 ? Ink.Leather : Ink.Bone, -wide, y, i == 0 ? -0.34f : wide, y, i == 0 ? -0.4f : wide + 0.05f, y + 0.17f, -wide - 0.05f, y + 0.17f);
            f.Both(() => f.Dot(Ink.Deep, wide - 0.1f, y + 0.08f, 0.025f));
        }
        f.Cut(Ink.Leather, 0.34f, 0.42f, 0.9f, 0.42f, 0.95f, 0.59f, 0.4f, 0.59f);
    }

    /// <summary>Draws a flame behind bars, which do not keep it from looking out.</summary>
    public static void Caged(Figure f, Dice dice)
    {
        f.Line(Ink.Metal, 0.06f, -0.14f, -0.96f, 0, -1.14f, 0.14f, -0.96f);
        f.In(0, 0.02f, 0.84f, 0, () => Flame(f, dice));
        // Seven bars spread from a narrow top to x -0.72 and 0.72 at the foot, in front of the
        // flame. The eyes span about x 0.04 to 0.17 on each side, between the middle bar and the
        // next at roughly 0.23, so no bar crosses them.
        for (var i = -3; i <= 3; i++) f.Limb(Ink.Metal, i * 0.05f, -0.94f, 0.03f, i * 0.22f, -0.5f, 0.034f, i * 0.24f, 0.9f, 0.034f);
        f.Limb(Ink.Metal, -0.7f, -0.4f, 0.04f, 0.7f, -0.4f, 0.04f);
        f.Limb(Ink.Metal, -0.8f, 0.92f, 0.08f, 0.8f, 0.92f, 0.08f);
    }


    private static void Boulder(Figure f, Dice dice, float x, float y, float size, Ink ink)
    {
        // Seven corners are stored as x and y in turn, hence 14 numbers; the loop count and this
        // length must change together.
        Span<float> rim = stackalloc float[14];
        for (var i = 0; i < 7; i++)
        {
            // Corners are about 0.9 radians apart and each shifts by at most 0.2, so neighbours
            // cannot swap places and the rim does not cross itself. The reach varies from 0.86 to
            // 1.12 of the size, and the heights are then flattened by 0.86. A stone costs 14
            // rolls.
            var (turn, reach) = (i * MathF.Tau / 7 + dice.Between(-0.2f, 0.2f), size * dice.Between(0.86f, 1.12f));
            (rim[i * 2], rim[i * 2 + 1]) = (x + MathF.Cos(turn) * reach, y + MathF.Sin(turn) * reach * 0.86f);
        }
        f.Cut(ink, rim);
        // The crack is measured from the centre in parts of the size, so it scales with the stone
        // and keeps inside the rim.
        f.Line(Ink.Deep, 0.014f, x - size * 0.4f, y - size * 0.5f, x - size * 0.1f, y - size * 0.1f, x - size * 0.3f, y + size * 0.4f);
    }

    private static void Bolt(Figure f, float x, float y, float toX, float toY, Dice dice)
    {
        // Six points in x and y pairs make five segments.
        Span<float> way = stackalloc float[12];
        for (var i = 0; i < 6; i++)
        {
            // Dividing by 5f keeps the fraction, giving 0, 0.2 and so on up to 1; whole-number
            // division would leave all but the last point at the start. Inner points are pushed
            // sideways by 0.063 to 0.135, right on even and left on odd indices, while both ends
            // stay exact. The ends still use up a roll each.
            var share = i / 5f;
            (way[i * 2], way[i * 2 + 1]) = (x + (toX - x) * share + (i is 0 or 5 ? 0 : i % 2 == 0 ? 0.09f : -0.09f) * dice.Between(0.7f, 1.5f), y + (toY - y) * share);
        }
        // The stroke thins from 0.05 to 0.022 along the way, which is why the bolt is drawn as
        // single segments and not as one line.
        for (var i = 0; i < 5; i++) f.Line(Ink.Glow, 0.05f - i * 0.007f, way[i * 2], way[i * 2 + 1], way[i * 2 + 2], way[i * 2 + 3]);
    }

    public static void Flower(Figure f, Dice dice)
    {
        f.Limb(Ink.Deep, 0, 1.1f, 0.07f, 0.06f, 0.6f, 0.055f, 0, -0.1f, 0.05f);
        f.Both(() => f.Shape(Ink.Body, 0.02f, 0.72f, 0.02f, 0.72f, 0.3f, 0.36f, 0.76f, 0.3f, 0.76f, 0.3f, 0.56f, 0.66f));
        f.Both(() => f.Limb(Ink.Deep, 0.02f, 0.4f, 0.03f, 0.3f, 0.16f, 0.026f, 0.5f, 0.22f, 0));
        // One roll serves both rows, because the second row is placed by the same petal count.
        var petals = dice.Pick(7, 9, 12);
        for (var row = 0; row < 2; row++)
        {
            // Petals share the circle evenly, and the smaller inner row is turned by half a step
            // to show between the outer ones: with 9 petals the step is 40 degrees and the shift
            // 20. The f keeps the fraction, since 360 does not divide evenly by 7.
            for (var i = 0; i < petals; i++)
                f.In(0, -0.36f, row == 0 ? 0.62f : 0.42f, i * 360f / petals + row * 180f / petals, () => f.Shape(row == 0 ? Ink.Trim : Ink.Pale, 0, 0, -0.24f, -0.56f, 0, -1, 0, -1, 0.24f, -0.56f));
        }
        // The disc comes after the petals to cover the point where they all meet, and it carries
        // the face.
        f.Ball(Ink.Metal, 0, -0.36f, 0.18f);
        f.Both(() => f.Light(0.065f, -0.39f, 0.025f));
        f.Line(Ink.Deep, 0.02f, -0.06f, -0.29f, 0, -0.26f, 0.06f, -0.29f);
    }

    public static void Mushroom(Figure f, Dice dice)
    {
        // The two small ones go first so that the large one stands in front. They have no face:
        // eyes, mouth and arms are added here for the large one alone.
        f.In(-0.62f, 0.62f, 0.4f, -8, () => Cap(f, Ink.Trim, dice));
        f.In(0.62f, 0.7f, 0.32f, 8, () => Cap(f, Ink.Trim, dice));
        Cap(f, Ink.Body, dice);
        f.Both(() => f.Light(0.1f, 0.2f, 0.03f));
        f.Line(Ink.Deep, 0.022f, -0.07f, 0.36f, 0, 0.4f, 0.07f, 0.36f);
        f.Both(() => f.Limb(Ink.Bone, 0.2f, 0.4f, 0.05f, 0.42f, 0.5f, 0.04f, 0.44f, 0.72f, 0.02f));
    }

    private static void Cap(Figure f, Ink ink, Dice dice)
    {
        f.Shape(Ink.Bone, -0.16f, -0.1f, 0.16f, -0.1f, 0.2f, 0.5f, 0.3f, 0.98f, 0.3f, 0.98f, -0.3f, 0.98f, -0.3f, 0.98f, -0.2f, 0.5f);
        // The dark underside comes after the stalk and before the cap, so it hides the stalk's top
        // and shows only as a rim below the cap.
        f.Shape(Ink.Deep, -0.66f, -0.06f, 0, -0.16f, 0.66f, -0.06f, 0, 0.12f);
        f.Shape(ink, 0, -0.88f, -0.44f, -0.7f, -0.74f, -0.2f, -0.76f, 0, -0.76f, 0, 0, -0.1f, 0.76f, 0, 0.76f, 0, 0.74f, -0.2f, 0.44f, -0.7f);
        // Spots keep an even spacing of 0.2 across, from x -0.5 to 0.5, and roll only their height
        // on the cap and their width. That spreads them without clumps.
        for (var i = 0; i < 6; i++) f.Ball(Ink.Pale, -0.5f + i * 0.2f, -0.36f + dice.Between(-0.22f, 0.1f), dice.Between(0.04f, 0.09f), 0.05f);
    }

    public static void Hedge(Figure f, Dice dice)
    {
        f.Both(() => f.Limb(Ink.Deep, 0.12f, 0.2f, 0.14f, 0.2f, 0.66f, 0.1f, 0.36f, 1.02f, 0.05f));
        f.Both(() => f.Limb(Ink.Deep, 0.2f, 0, 0.1f, 0.62f, -0.08f, 0.07f, 0.84f, 0.3f, 0.03f, 0.8f, 0.5f, 0));
        f.Both(() => f.Limb(Ink.Deep, 0.66f, -0.04f, 0.05f, 0.92f, -0.2f, 0.03f, 0.98f, -0.5f, 0));
        // The foliage goes from a large dark mass to smaller and paler ones set mostly higher,
        // which gives it depth. Each tuft takes a fresh number from the dice, so no two need share
        // an outline.
        f.Tuft(Ink.Deep, 0, -0.3f, 0.62f, 0.56f, 13, dice.Next());
        f.Tuft(Ink.Body, -0.08f, -0.42f, 0.5f, 0.42f, 11, dice.Next());
        f.Tuft(Ink.Body, 0.26f, -0.12f, 0.3f, 0.24f, 8, dice.Next());
        f.Tuft(Ink.Pale, -0.16f, -0.58f, 0.3f, 0.2f, 9, dice.Next());
        f.Both(() => f.Limb(Ink.Deep, 0.1f, -0.74f, 0.04f, 0.3f, -0.98f, 0.028f, 0.26f, -1.18f, 0));
        // Berries may land anywhere on the leaves, even where the eyes go, so the eyes have to be
        // drawn after them.
        for (var i = 0; i < 7; i++) f.Ball(Ink.Trim, dice.Between(-0.5f, 0.5f), dice.Between(-0.8f, 0.06f), 0.035f);
        f.Both(() => f.Ball(Ink.Deep, 0.17f, -0.3f, 0.1f, 0.08f));
        f.Both(() => f.Light(0.17f, -0.3f, 0.045f));
    }
}

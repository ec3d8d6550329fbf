/*
 * Draws three mages, on a broom, at a telescope and in a crescent moon, from back to front on a
 * Figure. People chooses between these and its own figures, and in turn lends its Hat and
 * Features, so the two classes depend on each other. Hat expects a head near (0, -0.58), which is
 * why heads are drawn at that height inside a shifted frame. Rider and OnTheMoon put the whole
 * scene in one tilted frame, so their parts lean together.
 */
namespace Corvane3.Media.Art;

/// <summary>Those who are up at night, and seldom on the ground.</summary>
internal static class Mages
{
    /// <summary>Draws a mage on a broom, with a light at its end.</summary>
    public static void Rider(Figure f, Dice dice) => f.In(0, 0.06f, 1.06f, dice.Between(-14, 2), () =>
    {
        f.Shape(Ink.Trim, 0.04f, -0.4f, -0.2f, -0.3f, -0.56f, -0.3f, -1.1f, -0.06f, -1.1f, -0.06f, -0.84f, 0.06f, -0.98f, 0.3f, -0.98f, 0.3f, -0.5f, 0.26f, -0.1f, 0.3f);
        f.Limb(Ink.Deep, 0.1f, 0.16f, 0.11f, 0.42f, 0.38f, 0.085f, 0.3f, 0.72f, 0.06f, 0.44f, 0.76f, 0.035f);
        f.Limb(Ink.Deep, -0.6f, 0.32f, 0.035f, 0.2f, 0.2f, 0.035f, 0.98f, 0.1f, 0.03f);
        // Seven bristles leave one point and fan out: tips run from y = 0.18 to 0.72 and taper to
        // nothing. Even ones are Metal, odd ones Bone.
        for (var i = 0; i < 7; i++) f.Limb(i % 2 == 0 ? Ink.Metal : Ink.Bone, -0.56f, 0.31f, 0.03f, -0.86f, 0.26f + i * 0.05f, 0.035f, -1.16f, 0.18f + i * 0.09f, 0);
        f.Limb(Ink.Trim, -0.6f, 0.25f, 0.035f, -0.58f, 0.4f, 0.035f);
        f.Shape(Ink.Body, 0.1f, -0.46f, -0.1f, -0.36f, -0.16f, 0, -0.34f, 0.24f, -0.34f, 0.24f, 0.04f, 0.42f, 0.36f, 0.34f, 0.36f, 0.34f, 0.28f, 0, 0.28f, -0.36f);
        f.Limb(Ink.Body, 0.16f, -0.3f, 0.08f, 0.4f, -0.14f, 0.075f, 0.56f, 0.1f, 0.06f);
        f.Ball(Ink.Skin, 0.58f, 0.14f, 0.05f);
        f.Limb(Ink.Trim, -0.14f, 0.05f, 0.03f, 0.3f, 0.04f, 0.03f);
        // This frame moves the head 0.12 forward, over the leaning shoulders, while its contents
        // keep the coordinates that Hat relies on.
        f.In(0.12f, 0, 1, 4, () =>
        {
            f.Shape(Ink.Pale, -0.12f, -0.6f, -0.3f, -0.5f, -0.46f, -0.52f, -0.46f, -0.52f, -0.28f, -0.4f, -0.06f, -0.44f);
            f.Ball(Ink.Skin, 0, -0.58f, 0.12f, 0.14f);
            f.Light(0.05f, -0.58f, 0.018f);
            People.Hat(f, dice);
        });
        f.In(0.94f, 0.16f, 1.3f, 4, () => Gear.Lantern(f));
    });

    /// <summary>Draws a stargazer with a telescope and notes.</summary>
    public static void Stargazer(Figure f, Dice dice)
    {
        f.In(0.42f, 0.2f, 0.78f, 0, () => Wares.Telescope(f, dice));
        f.Shape(Ink.Body, -0.36f, -0.5f, -0.56f, -0.4f, -0.62f, 0, -0.74f, 0.5f, -0.9f, 1, -0.9f, 1, -0.4f, 0.94f, 0.08f, 1, 0.08f, 1, 0, 0.5f, -0.1f, 0, -0.18f, -0.4f);
        f.Shape(Ink.Trim, -0.56f, -0.4f, -0.36f, -0.5f, -0.16f, -0.4f, -0.04f, -0.1f, -0.04f, -0.1f, -0.36f, -0.02f, -0.7f, -0.06f, -0.7f, -0.06f);
        // Folds spread with the robe: 0.2 apart at the top, 0.26 apart at the hem.
        for (var i = 0; i < 3; i++) f.Line(Ink.Deep, 0.02f, -0.56f + i * 0.2f, 0.1f, -0.66f + i * 0.26f, 0.9f);
        f.Limb(Ink.Body, -0.24f, -0.3f, 0.09f, -0.1f, -0.04f, 0.08f, 0.06f, 0.2f, 0.06f);
        f.Ball(Ink.Skin, 0.08f, 0.24f, 0.055f);
        f.Limb(Ink.Body, -0.52f, -0.3f, 0.09f, -0.74f, 0, 0.08f, -0.7f, 0.24f, 0.06f);
        // The page is drawn as a square from -1 to 1 and shrunk to 0.2, so its ruled lines are in
        // page units. It follows the arm and lies over the hand's end at (-0.7, 0.24).
        f.In(-0.72f, 0.34f, 0.2f, -12, () =>
        {
            f.Cut(Ink.Bone, -0.8f, -1, 0.8f, -1, 0.8f, 1, -0.8f, 1);
            for (var i = 0; i < 4; i++) f.Line(Ink.Deep, 0.08f, -0.55f, -0.6f + i * 0.4f, 0.55f, -0.6f + i * 0.4f);
        });
        f.In(-0.32f, 0, 1, -6, () =>
        {
            f.Ball(Ink.Skin, 0, -0.58f, 0.13f, 0.15f);
            if (dice.Luck(0.5f)) f.Shape(Ink.Pale, -0.08f, -0.54f, 0.02f, -0.48f, 0.12f, -0.54f, 0.16f, -0.3f, 0.06f, 0, 0.06f, 0, -0.08f, -0.28f);
            f.Light(0.06f, -0.59f, 0.02f);
            People.Hat(f, dice);
        });
        // Stars stand at even steps from x = 0.3 to 1, but their heights are rolled one by one,
        // between -0.5 and -1.
        for (var i = 0; i < 6; i++) f.Light(0.3f + i * 0.14f, -0.5f - dice.Between(0, 0.5f), 0.026f);
    }

    /// <summary>Draws a mage who has climbed into the crescent moon and hung up a lamp.</summary>
    public static void OnTheMoon(Figure f, Dice dice) => f.In(0, 0, 1.05f, dice.Between(-8, 8), () =>
    {
        const int Steps = 30;
        // Room for two arcs of Steps points with two floats a point. The span lives in this
        // callback because a lambda cannot capture one from outside.
        Span<float> crescent = stackalloc float[Steps * 4];
        for (var i = 0; i < Steps; i++)
        {
            // The float in the divisor matters: with integers the share would stay 0 until the
            // last step. Steps must be at least 2.
            var share = i / (Steps - 1f);
            // The outer arc runs from -40 to 190 degrees, through the bottom as y grows downward.
            // The inner arc runs back from 190 to -40, so the points in order make one closed
            // outline instead of crossing over.
            var (outer, inner) = ((-40 + share * 230) * MathF.PI / 180, (190 - share * 230) * MathF.PI / 180);
            (crescent[i * 2], crescent[i * 2 + 1]) = (MathF.Cos(outer) * 0.96f, 0.04f + MathF.Sin(outer) * 0.96f);
            // The sine is 0 at both ends and 1 halfway, so the inner radius goes from 0.95 at the
            // horns to about 0.61 at the belly, against 0.96 outside.
            var thick = 0.34f * MathF.Sin(share * MathF.PI);
            (crescent[(Steps + i) * 2], crescent[(Steps + i) * 2 + 1]) = (MathF.Cos(inner) * (0.95f - thick), 0.04f + MathF.Sin(inner) * (0.95f - thick));
        }
        f.Cut(Ink.Metal, crescent);
        // The cord starts at the right horn: at -40 degrees the outer arc ends near (0.74, -0.58).
        // A change to the arc's angles or radius has to move cord and lantern too.
        f.Line(Ink.Bone, 0.014f, 0.72f, -0.56f, 0.72f, -0.3f);
        f.In(0.72f, -0.3f, 1.5f, 0, () => Gear.Lantern(f));
        // The sitter has a frame of its own, so wings, gown, face and halo can be moved along the
        // crescent by changing this line alone.
        f.In(-0.12f, 0.18f, 0.86f, -8, () =>
        {
            Wings.Feathered(f, 0.06f, -0.3f, dice.Between(0.6f, 0.74f), dice.Between(0.5f, 0.95f), Ink.Pale, 7);
            f.Shape(Ink.Body, 0, -0.46f, -0.16f, -0.38f, -0.16f, -0.06f, -0.3f, 0.26f, -0.1f, 0.5f, 0.4f, 0.46f, 0.72f, 0.8f, 0.72f, 0.8f, 0.86f, 0.56f, 0.86f, 0.56f, 0.6f, 0.18f, 0.2f, 0.06f, 0.16f, -0.38f);
            f.Line(Ink.Deep, 0.02f, 0, 0.2f, 0.4f, 0.26f, 0.74f, 0.6f);
            f.Limb(Ink.Skin, 0.13f, -0.34f, 0.05f, 0.32f, -0.1f, 0.042f, 0.26f, 0.14f, 0.03f);
            f.Limb(Ink.Skin, -0.13f, -0.34f, 0.05f, -0.26f, -0.08f, 0.042f, -0.06f, 0.12f, 0.03f);
            f.Ball(Ink.Skin, 0, -0.6f, 0.115f, 0.135f);
            People.Features(f, 0, -0.6f, 0.1f);
            f.Shape(Ink.Trim, -0.13f, -0.54f, -0.15f, -0.7f, 0, -0.8f, 0.15f, -0.7f, 0.13f, -0.54f, 0.26f, -0.26f, 0.26f, -0.26f, 0.1f, -0.46f, 0.08f, -0.64f, 0, -0.69f, -0.08f, -0.64f, -0.13f, -0.46f);
            Gear.Halo(f, 0, -0.66f, 0.24f, dice.Pick(0, 8, 12));
        });
    });
}

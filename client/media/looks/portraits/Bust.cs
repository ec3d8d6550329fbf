/*
 * Builds the figure of a person out of shapes, from the back of the hat to its front, for a
 * painter to draw. Pose sets the order, Body and Head add the plain anatomy, and clothes, hair and
 * hats are drawing actions chosen by the look. The parts share one figure and one seeded dice.
 */
using Corvane3.Media.Art;

namespace Corvane3.Media.Looks;

/// <summary>
/// Poses a person from the chest up. Clothes are drawn in the figure's square. All that belongs to the head is drawn around
/// the point between the eyes, where the head is 0.6 wide and reaches from -0.38 to 0.38.
/// </summary>
internal sealed partial class Bust(PortraitLook look)
{
    private readonly Figure f = new();

    public Figure Pose()
    {
        // The face goes on with these same dice, so another throw here would change the face of
        // existing seeds. The jaw is thrown even for a round head, which ignores it.
        var dice = new Dice(look.Seed);
        var (tilt, build, jaw) = (dice.Between(-5, 5), dice.Between(0.94f, 1.05f), dice.Between(0.18f, 0.22f));
        var (hair, hat) = (look.Choice(Hairstyles) ?? Hairstyles["short"], look.Choice(Hats));
        void AtHead(Action<Figure>? draw) => f.In(0, -0.17f, 1.08f, tilt, () => draw?.Invoke(f));

        AtHead(hat?.Back);
        AtHead(hair.Back);
        // Scaling by build and moving by 1 - build keeps y = 1 in place, so only what lies above
        // it shifts.
        f.In(0, 1 - build, build, 0, () => Body(look.Choice(Clothes) ?? Clothes["coat"]));
        AtHead(_ => Head(look.Has("round") ? 0.245f : jaw, look.Has("round") ? 0.305f : 0.275f));
        AtHead(_ => Face(dice));
        AtHead(hat is { CoversHair: true } ? hair.UnderHat : hair.Front);
        AtHead(_ => Eyewear());
        AtHead(hat?.Front);
        return f;
    }

    private void Body(Action<Figure> clothes)
    {
        f.Shape(Ink.Body, 0, 0.27f, -0.24f, 0.32f, -0.56f, 0.44f, -0.72f, 0.66f, -0.82f, 1.1f, -0.82f, 1.1f,
            0.82f, 1.1f, 0.82f, 1.1f, 0.72f, 0.66f, 0.56f, 0.44f, 0.24f, 0.32f);
        f.Both(() => f.Stroke(Ink.Deep, 0.5f, 0.68f, 0, 0.52f, 0.88f, 0.014f, 0.5f, 1.1f, 0.02f));
        f.Shape(Ink.Skin, -0.125f, 0.05f, -0.125f, 0.05f, 0.125f, 0.05f, 0.125f, 0.05f, 0.135f, 0.28f, 0.17f, 0.36f, 0, 0.48f, -0.17f, 0.36f, -0.135f, 0.28f);
        f.Flat(Ink.SkinShade, -0.125f, 0.1f, 0.125f, 0.1f, 0.13f, 0.25f, 0, 0.31f, -0.13f, 0.23f);
        clothes(f);
    }

    private void Head(float jaw, float cheek)
    {
        f.Both(() =>
        {
            // The ears come before the skull, which then hides their inner edge.
            f.Ball(Ink.Skin, 0.295f, 0.05f, 0.05f, 0.075f);
            if (look.Has("earrings")) f.Ball(Ink.Metal, 0.31f, 0.155f, 0.028f, 0.034f);
        });
        f.Shape(Ink.Skin, 0, -0.38f, -0.21f, -0.3f, -0.29f, -0.06f, -cheek, 0.13f, -jaw, 0.28f, -0.08f, 0.372f,
            0.08f, 0.372f, jaw, 0.28f, cheek, 0.13f, 0.29f, -0.06f, 0.21f, -0.3f);
    }
}

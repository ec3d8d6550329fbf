namespace Corvane3.Media.Art;

/// <summary>
/// Poses a person from the chest up. Clothes are drawn in the figure's square. All that belongs to the head is drawn around
/// the point between the eyes, where the head is 0.6 wide and reaches from -0.38 to 0.38.
/// </summary>
internal sealed partial class Bust
{
    private readonly Figure f;
    private readonly PortraitLook look;
    private readonly Dice dice;
    private readonly float tilt, build, jaw;
    private readonly Hairstyle hair;
    private readonly Hat? hat;

    /// <param name="figure">What the person is added to; a figure of its own when null.</param>
    public Bust(PortraitLook look, Figure? figure = null)
    {
        (this.look, f, dice) = (look, figure ?? new Figure(), new Dice(look.Seed));
        (tilt, build, jaw) = (dice.Between(-5, 5), dice.Between(0.94f, 1.05f), dice.Between(0.18f, 0.22f));
        (hair, hat) = (look.Choice(Hairstyles) ?? Hairstyles["short"], look.Choice(Hats));
    }

    /// <summary>Where the face looks: from -1 for the left to 1 for the right, and the same up and down.</summary>
    public (float X, float Y) Gaze { get; init; }

    public Figure Pose()
    {
        if (look.Has("wings")) Wings.Feathered(f, 0.3f, 0.66f, 0.95f, 0.9f, Ink.Bone);
        AtHead(DrawBehindHead);
        f.In(0, 1 - build, build, 0, Body);
        AtHead(DrawHead);
        return f;
    }

    /// <summary>Draws the hair and the hood that the shoulders hide.</summary>
    public void DrawBehindHead()
    {
        hat?.Back?.Invoke(f);
        hair.Back?.Invoke(f);
    }

    public void DrawHead()
    {
        if (look.Has("bones")) People.Skull(f, 0, 0, 0.34f);
        else
        {
            Head(look.Has("round") ? 0.245f : look.Has("thin") ? 0.17f : jaw, look.Has("round") ? 0.305f : look.Has("thin") ? 0.26f : 0.275f);
            Turned(0.085f, () => Face(dice));
        }
        Turned(0.02f, () => (hat is { CoversHair: true } ? hair.UnderHat : hair.Front)?.Invoke(f));
        Turned(0.085f, Eyewear);
        Turned(0.03f, () => hat?.Front(f));
    }

    /// <summary>Draws what is worn over the body, in the figure's square: the neck is at 0.32.</summary>
    public void DrawClothes() => (look.Choice(Clothes) ?? Clothes["coat"])(f);

    private void AtHead(Action draw) => f.In(0, -0.17f, 1.08f, tilt, draw);

    /// <summary>Moves what lies on the front of the head the way the face looks.</summary>
    private void Turned(float reach, Action draw) => f.In(Gaze.X * reach, Gaze.Y * reach * 0.6f, 1, 0, draw);

    private void Body()
    {
        f.Shape(Ink.Body, 0, 0.27f, -0.24f, 0.32f, -0.56f, 0.44f, -0.72f, 0.66f, -0.82f, 1.1f, -0.82f, 1.1f,
            0.82f, 1.1f, 0.82f, 1.1f, 0.72f, 0.66f, 0.56f, 0.44f, 0.24f, 0.32f);
        f.Both(() => f.Stroke(Ink.Deep, 0.5f, 0.68f, 0, 0.52f, 0.88f, 0.014f, 0.5f, 1.1f, 0.02f));
        DrawNeck();
        DrawClothes();
    }

    public void DrawNeck()
    {
        f.Shape(Ink.Skin, -0.125f, 0.05f, -0.125f, 0.05f, 0.125f, 0.05f, 0.125f, 0.05f, 0.135f, 0.28f, 0.17f, 0.36f, 0, 0.48f, -0.17f, 0.36f, -0.135f, 0.28f);
        f.Flat(Ink.SkinShade, -0.125f, 0.1f, 0.125f, 0.1f, 0.13f, 0.25f, 0, 0.31f, -0.13f, 0.23f);
    }

    private void Head(float jaw, float cheek)
    {
        Turned(-0.05f, () => f.Both(() =>
        {
            f.Ball(Ink.Skin, 0.295f, 0.05f, 0.05f, 0.075f);
            if (look.Has("earrings")) f.Ball(Ink.Metal, 0.31f, 0.155f, 0.028f, 0.034f);
        }));
        f.Shape(Ink.Skin, 0, -0.38f, -0.21f, -0.3f, -0.29f, -0.06f, -cheek, 0.13f, -jaw, 0.28f, -0.08f, 0.372f,
            0.08f, 0.372f, jaw, 0.28f, cheek, 0.13f, 0.29f, -0.06f, 0.21f, -0.3f);
    }
}

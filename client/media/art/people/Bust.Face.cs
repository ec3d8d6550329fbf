/*
 * Draws the face of a bust from the traits in look, and holds the tables of expressions and beards
 * to choose from. Face picks one Mood and passes it to Eye and Mouth, which turn its numbers into
 * offsets. It paints from the skin outwards: cheeks, eyes, beard, mouth, nose, then pipe. Eyewear
 * is not part of that run and has to come after it, since it lies over the eyes. Paired features
 * are described on the positive x side and mirrored.
 */
namespace Corvane3.Media.Art;

internal sealed partial class Bust
{
    /// <summary>
    /// Distance of an eye from the middle, shared by eyes, lenses and patch. The bridge and side
    /// pieces of the glasses are fixed numbers that fit 0.12, so they must change with it.
    /// </summary>
    private const float EyeX = 0.12f;

    /// <summary>
    /// The spelling must match the strings passed to look.Has.
    /// </summary>
    public static readonly string[] Details =
        ["glasses", "monocle", "eyepatch", "freckles", "old", "round", "thin", "child", "lashes", "earrings", "pipe", "bones", "wings"];

    /// <summary>
    /// Eyes = 0 selects the shut eye and Open = 0 the closed mouth, so both are switches as well as
    /// amounts. A positive BrowSlope lowers the inner end of the brow, and a negative Smile drops
    /// the corners of the mouth.
    /// </summary>
    public static readonly Dictionary<string, Mood> Moods = new()
    {
        ["calm"] = new(Eyes: 0.9f, BrowSlope: 0, BrowLift: 0, Smile: 0.008f),
        ["smile"] = new(0.9f, -0.008f, 0.008f, 0.03f),
        ["grin"] = new(0.75f, -0.01f, 0.015f, 0.035f, Open: 0.05f),
        ["laughing"] = new(0, -0.015f, 0.015f, 0.04f, Open: 0.065f),
        ["stern"] = new(0.7f, 0.03f, -0.012f, -0.012f),
        ["sly"] = new(0.6f, 0.016f, 0, 0.018f, Skew: 0.022f),
        ["sleepy"] = new(0.4f, -0.014f, 0.012f, 0.004f),
        ["worried"] = new(1.15f, -0.034f, 0.014f, -0.012f, Skew: -0.006f),
    };

    /// <summary>
    /// The number given to Beard is the y of its lowest point.
    /// </summary>
    public static readonly Dictionary<string, Action<Figure>> Beards = new()
    {
        ["beard"] = f => Beard(f, 0.5f),
        ["longbeard"] = f => Beard(f, 0.86f),
        ["mustache"] = Mustache,
        ["goatee"] = f => f.Shape(Ink.Hair, -0.07f, 0.32f, 0, 0.305f, 0.07f, 0.32f, 0.06f, 0.42f, 0, 0.52f, 0, 0.52f, -0.06f, 0.42f),
        ["whiskers"] = f => f.Both(() => f.Shape(Ink.Hair, 0.27f, -0.08f, 0.31f, 0.1f, 0.31f, 0.25f, 0.21f, 0.3f, 0.16f, 0.2f, 0.235f, 0.1f)),
    };

    private void Face(Dice dice)
    {
        // A named expression wins, then the choice made by look, then calm, which must therefore
        // stay in the table. The inner ?? is needed because a dictionary throws on a null key.
        var mood = Moods.GetValueOrDefault(look.Expression ?? "") ?? look.Choice(Moods) ?? Moods["calm"];
        var (gaze, nose) = (dice.Between(-0.012f, 0.012f) + Gaze.X * 0.018f, dice.Between(0.035f, 0.055f));
        f.Both(() => Cheek());
        // Gaze is multiplied by side to undo the mirroring, so both pupils look the same way. Skew
        // gets the same sign, which raises one brow and lowers the other.
        foreach (var side in (int[])[-1, 1]) f.Facing(side < 0, () => Eye(mood, gaze * side, side * mood.Skew));
        look.Choice(Beards)?.Invoke(f);
        Mouth(mood);
        // The table draws only the beard itself for these two, so the mustache is added here, over
        // the mouth.
        if (look.Has("beard") || look.Has("longbeard")) Mustache(f);
        f.Stroke(Ink.SkinShade, 0.022f, 0.01f, 0, nose * 0.8f, 0.1f, 0.007f, nose, 0.14f, 0.009f, 0, 0.165f, 0.01f, -nose, 0.145f, 0.003f);
        if (look.Has("pipe")) Pipe();
    }

    private void Cheek()
    {
        // The dots share a centre and shrink from 0.08 to 0.035, so the middle is painted six
        // times and the rim once.
        for (var i = 0; i < 6; i++) f.Dot(Ink.Blush, 0.175f, 0.14f, 0.08f - i * 0.009f);
        if (look.Has("freckles"))
            for (var i = 0; i < 5; i++) f.Dot(Ink.SkinShade, 0.1f + i * 0.027f, 0.105f + i % 2 * 0.026f, 0.0065f);
        // Only wrinkles follow; marks meant for other faces belong above this return.
        if (!look.Has("old")) return;
        f.Line(Ink.SkinShade, 0.008f, 0.075f, 0.145f, 0.125f, 0.2f, 0.135f, 0.27f);
        f.Line(Ink.SkinShade, 0.006f, 0.08f, 0.062f, 0.13f, 0.072f, 0.18f, 0.052f);
        f.Line(Ink.SkinShade, 0.006f, 0.2f, 0.01f, 0.235f, 0.03f);
        f.Line(Ink.SkinShade, 0.006f, 0, -0.185f, 0.07f, -0.187f, 0.13f, -0.172f);
    }

    private void Eye(Mood mood, float gaze, float browLift)
    {
        var brow = -0.095f - mood.BrowLift - browLift;
        var weight = look.Has("lashes") ? 0.009f : 0.015f;
        // For stern, brow is -0.083, the inner end drops to -0.053 and the outer end rises to
        // -0.09.
        f.Stroke(Ink.Brow, 0.055f, brow + mood.BrowSlope, weight, 0.13f, brow - 0.016f, weight, 0.205f, brow + 0.008f - mood.BrowSlope / 2, 0.003f);
        f.In(EyeX, 0.005f, 1, 0, () =>
        {
            // Height of the upper lid: wider eyes give a smaller y, about -0.029 at 0.9 and -0.006
            // at 0.4. A shut eye takes a fixed arch instead, as the formula would put it at 0.012,
            // below the corners.
            var lid = mood.Eyes == 0 ? -0.022f : 0.012f - 0.046f * mood.Eyes;
            if (mood.Eyes > 0) OpenEye(lid, gaze);
            f.Stroke(Ink.Pupil, -0.058f, 0.008f, 0.003f, -0.025f, lid, 0.008f, 0.025f, lid, 0.009f, 0.062f, 0.004f, 0.004f);
            if (look.Has("lashes")) f.Stroke(Ink.Pupil, 0.04f, lid * 0.6f, 0.009f, 0.084f, lid * 0.6f - 0.012f, 0);
        });
    }

    private void OpenEye(float lid, float gaze)
    {
        f.Flat(Ink.Bone, -0.056f, 0.008f, -0.056f, 0.008f, -0.025f, lid, 0.025f, lid, 0.058f, 0.005f, 0.058f, 0.005f, 0.024f, 0.029f, -0.024f, 0.029f);
        // The flat top follows the lid, so a drooping lid cuts into the pupil. It reaches 0.025 to
        // either side of gaze, which leaves room for a gaze of about 0.03 within the white.
        f.Flat(Ink.Pupil, gaze - 0.024f, lid, gaze + 0.024f, lid, gaze + 0.025f, 0.012f, gaze, 0.029f, gaze - 0.025f, 0.012f);
        f.Dot(Ink.Bone, gaze, lid * 0.4f + 0.004f, 0.0065f);
    }

    private void Mouth(Mood mood)
    {
        const float y = 0.25f;
        // Corners rise with Smile, and Skew lifts the right one further. For sly that gives left
        // 0.232, right 0.21 and a half width of 0.0786.
        var (left, right, half) = (y - mood.Smile, y - mood.Smile - mood.Skew, 0.066f + mood.Smile * 0.7f);
        if (mood.Open == 0)
        {
            f.Stroke(Ink.SkinShade, -0.035f, y + 0.026f, 0, 0, y + 0.034f, 0.008f, 0.035f, y + 0.026f, 0);
            f.Stroke(Ink.Lip, -half, left, 0.004f, -0.03f, y - mood.Smile * 0.15f, 0.009f, 0.03f, y - mood.Smile * 0.15f, 0.009f, half, right, 0.004f);
            return;
        }
        f.Flat(Ink.Lip, -half, left, -half, left, 0, y - 0.018f, half, right, half, right, 0.05f, y + mood.Open * 0.6f, -0.05f, y + mood.Open * 0.6f);
        f.Stroke(Ink.Bone, -half * 0.8f, left + 0.012f, 0, -half * 0.4f, y - 0.008f, 0.011f, half * 0.4f, y - 0.008f, 0.011f, half * 0.8f, right + 0.012f, 0);
    }

    private void Pipe()
    {
        // The stem starts at y = 0.25, the height of the mouth, and the bowl then covers its far
        // end.
        f.Stroke(Ink.Pupil, 0.04f, 0.25f, 0.009f, 0.14f, 0.32f, 0.012f, 0.27f, 0.37f, 0.016f);
        f.Shape(Ink.Metal, 0.24f, 0.26f, 0.24f, 0.26f, 0.35f, 0.26f, 0.35f, 0.26f, 0.345f, 0.37f, 0.29f, 0.405f, 0.245f, 0.37f);
        f.Light(0.295f, 0.255f, 0.018f);
    }

    private void Eyewear()
    {
        if (look.Has("glasses"))
        {
            f.Both(Lens);
            f.Both(() => f.Line(Ink.Metal, 0.013f, 0, -0.012f, 0.034f, 0));
            f.Both(() => f.Line(Ink.Metal, 0.013f, 0.21f, 0, 0.29f, -0.02f));
        }
        if (look.Has("monocle"))
        {
            Lens();
            f.Line(Ink.Metal, 0.008f, 0.19f, 0.06f, 0.25f, 0.3f, 0.22f, 0.56f, 0.3f, 0.7f);
        }
        if (!look.Has("eyepatch")) return;
        // The strap goes first so that the patch covers it. The patch sits on the side opposite
        // the monocle, so both can be worn.
        f.Line(Ink.Pupil, 0.018f, -0.285f, 0.05f, -EyeX, -0.04f, 0.22f, -0.24f);
        f.Ball(Ink.Pupil, -EyeX, 0.008f, 0.08f, 0.068f);
    }

    /// <summary>
    /// Thirteen points at twelfths of a turn: the last repeats the first and closes the ring.
    /// </summary>
    private void Lens() =>
        f.Line(Ink.Metal, 0.015f,
            [.. Enumerable.Range(0, 13)
                .SelectMany(i => new[] { EyeX + 0.088f * MathF.Cos(i * MathF.Tau / 12), 0.008f + 0.082f * MathF.Sin(i * MathF.Tau / 12) })]);

    private static void Beard(Figure f, float tip)
    {
        f.Shape(Ink.Hair, -0.285f, 0, -0.285f, 0, -0.3f, 0.22f, -0.21f, tip * 0.82f, 0, tip, 0.21f, tip * 0.82f, 0.3f, 0.22f, 0.285f, 0, 0.285f, 0,
            0.22f, 0.15f, 0.1f, 0.2f, -0.1f, 0.2f, -0.22f, 0.15f);
        // Squaring i treats both sides alike: with tip = 0.5 the middle strand ends at 0.47 and
        // the outermost at 0.42.
        for (var i = -2; i <= 2; i++)
            f.Stroke(Ink.Brow, i * 0.085f, 0.34f - i * i * 0.012f, 0, i * 0.08f, tip * 0.74f, 0.006f, i * 0.055f, tip * (0.94f - i * i * 0.025f), 0);
    }

    /// <summary>
    /// Lies at about y = 0.2, between the nose at 0.165 and the mouth at 0.25.
    /// </summary>
    private static void Mustache(Figure f) =>
        f.Both(() => f.Limb(Ink.Hair, 0.015f, 0.195f, 0.02f, 0.08f, 0.21f, 0.028f, 0.145f, 0.225f, 0.016f, 0.195f, 0.19f, 0));

    /// <summary>How far eyes and mouth are open, and how brows and the corners of the mouth stand.</summary>
    public sealed record Mood(float Eyes, float BrowSlope, float BrowLift, float Smile, float Open = 0, float Skew = 0);
}

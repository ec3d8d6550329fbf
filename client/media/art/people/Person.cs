using System.Numerics;

namespace Corvane3.Media.Art;

/// <summary>
/// Draws a whole person, who stands on 1 and is about 1.8 high, from where hips, neck, hands and feet are; knees and elbows follow.
/// "Near" is the arm and leg on the viewer's side: the left ones of the picture in somebody who faces us or looks right.
/// </summary>
internal sealed class Person(Figure f, PortraitLook look)
{
    private const float TorsoLength = 0.56f, HeadSize = 0.6f, ClothesSize = 0.52f, ArmLength = 0.5f;

    /// <summary>How far down to the feet the clothes reach.</summary>
    private static readonly Dictionary<string, float> Hems = new()
    {
        ["coat"] = 0.52f, ["shawl"] = 0.82f, ["scarf"] = 0.4f, ["apron"] = 0.58f, ["armor"] = 0.34f, ["robe"] = 0.9f, ["uniform"] = 0.3f,
    };

    private readonly string clothes = look.Words.FirstOrDefault(Hems.ContainsKey) ?? "coat";
    private readonly float girth = look.Has("round") ? 1.34f : look.Has("thin") || look.Has("child") ? 0.84f : 1;

    public Vector2 Hip { get; init; } = new(0, 0.26f);

    public Vector2 Neck { get; init; } = new(0, -0.3f);

    public Vector2 NearHand { get; init; } = new(-0.38f, 0.2f);

    public Vector2 FarHand { get; init; } = new(0.38f, 0.2f);

    public Vector2 NearFoot { get; init; } = new(-0.17f, 1);

    public Vector2 FarFoot { get; init; } = new(0.17f, 1);

    /// <summary>How far the body is turned to the right, from 0 to 1.</summary>
    public float Turn { get; init; }

    /// <summary>Where the face looks, as in <see cref="Bust.Gaze"/>.</summary>
    public Vector2 Gaze { get; init; }

    /// <summary>How far the head leans to the right, in degrees.</summary>
    public float Tilt { get; init; }

    /// <summary>Whether the far arm lies in front of the body, too.</summary>
    public bool HandsMeet { get; init; }

    public bool IsSeated { get; init; }

    private Ink Skin => look.Has("bones") ? Ink.Bone : Ink.Skin;

    /// <summary>The point between the eyes.</summary>
    public Vector2 Head => Neck + Vector2.Transform(new Vector2(Turn * 0.06f, -0.25f), Matrix3x2.CreateRotation(Lean * MathF.PI / 360));

    /// <summary>The angle of the back, in degrees.</summary>
    private float Lean => MathF.Atan2(Neck.X - Hip.X, Hip.Y - Neck.Y) * 180 / MathF.PI;

    /// <param name="held">Draws what lies in the hands, between sleeves and fingers.</param>
    public void Draw(Action? held = null)
    {
        f.Wearer = look;
        var bust = new Bust(look, f) { Gaze = (Gaze.X, Gaze.Y + (look.Has("child") ? 0.7f : 0)) };
        var coversShoulders = clothes is "shawl" or "armor";
        if (look.Has("wings")) AtNeck(() => Wings.Feathered(f, 0.08f, 0.16f, 0.8f, 0.7f, Ink.Bone, 7));
        AtHead(bust.DrawBehindHead);
        if (!HandsMeet) Arm(FarHand, isFar: true);
        Leg(FarFoot, isFar: true);
        Leg(NearFoot, isFar: false);
        if (!IsSeated) Skirt();
        AtNeck(Torso);
        Dress(bust.DrawNeck);
        if (!coversShoulders) Dress(bust.DrawClothes);
        AtNeck(Belt);
        if (HandsMeet) Arm(FarHand, isFar: true);
        Arm(NearHand, isFar: false);
        if (coversShoulders) Dress(bust.DrawClothes);
        AtHead(bust.DrawHead);
        held?.Invoke();
        Hand(FarHand);
        Hand(NearHand);
    }

    private void Hand(Vector2 at)
    {
        f.Ball(Skin, at.X, at.Y, 0.06f, 0.066f);
        f.Stroke(Skin, at.X + 0.01f, at.Y - 0.035f, 0.024f, at.X + 0.062f, at.Y - 0.052f, 0.02f);
    }

    private void AtHead(Action draw) => f.In(Head.X, Head.Y, look.Has("child") ? HeadSize * 1.12f : HeadSize, Tilt + Lean * 0.5f, draw);

    private void AtNeck(Action draw) => f.In(Neck.X, Neck.Y, Vector2.Distance(Hip, Neck) / TorsoLength, Lean, () => f.Wide(girth, draw));

    private void Torso() => f.Shape(Ink.Body, 0, -0.05f, -0.11f, -0.02f, -0.21f, 0.05f, -0.235f, 0.2f, -0.21f, 0.42f, -0.24f, 0.62f,
        0, 0.66f, 0.24f, 0.62f, 0.21f, 0.42f, 0.235f, 0.2f, 0.21f, 0.05f, 0.11f, -0.02f);

    private void Belt()
    {
        f.Limb(Ink.Leather, -0.225f, 0.53f, 0.034f, 0, 0.56f, 0.036f, 0.225f, 0.53f, 0.034f);
        f.Cut(Ink.Metal, -0.045f + Turn * 0.08f, 0.525f, 0.045f + Turn * 0.08f, 0.525f, 0.045f + Turn * 0.08f, 0.6f, -0.045f + Turn * 0.08f, 0.6f);
    }

    private void Dress(Action draw) => AtNeck(() => f.In(Turn * 0.07f, -0.32f * ClothesSize, ClothesSize, 0, draw));

    /// <summary>Draws what hangs from the hips, as wide as the step that it covers.</summary>
    private void Skirt()
    {
        var hem = Hems[clothes];
        var (left, right) = (MathF.Min(NearFoot.X, FarFoot.X), MathF.Max(NearFoot.X, FarFoot.X));
        var (leftHem, rightHem) = (Hip.X + (left - 0.1f - Hip.X) * hem - 0.13f * girth, Hip.X + (right + 0.1f - Hip.X) * hem + 0.13f * girth);
        var y = Hip.Y + (1 - Hip.Y) * hem;
        var half = 0.235f * girth;
        f.Shape(Ink.Body, Hip.X - half, Hip.Y - 0.04f, Hip.X + half, Hip.Y - 0.04f, (Hip.X + half + rightHem) / 2 + 0.03f, (Hip.Y + y) / 2,
            rightHem, y, rightHem, y,
            (leftHem + rightHem) / 2, y + 0.04f, leftHem, y, leftHem, y, (Hip.X - half + leftHem) / 2 - 0.03f, (Hip.Y + y) / 2);
        for (var i = 1; i < 4; i++) f.Line(Ink.Deep, 0.014f, Hip.X + half * (i - 2) * 0.5f, Hip.Y + 0.14f, leftHem + (rightHem - leftHem) * i / 4, y - 0.03f);
    }

    private void Arm(Vector2 hand, bool isFar)
    {
        var side = isFar ? 1 : -1;
        var shoulder = Neck + Vector2.Transform(new Vector2((side * 0.2f - Turn * side * 0.1f) * girth, 0.1f), Matrix3x2.CreateRotation(Lean * MathF.PI / 180));
        var elbow = new[] { true, false }.Select(bendsRight => Joint(shoulder, hand, ArmLength, bendsRight))
            .MaxBy(point => point.Y + point.X * (side * (1 - Turn) - Turn) * 0.8f);
        f.Bent(Ink.Body, shoulder.X, shoulder.Y, 0.095f, elbow.X, elbow.Y, 0.085f, hand.X, hand.Y, 0.064f);
    }

    private void Leg(Vector2 foot, bool isFar)
    {
        var side = isFar ? 1 : -1;
        var hip = Hip + new Vector2(side * 0.1f * girth * (1 - Turn * 0.7f), 0.04f);
        var ankle = foot - new Vector2(0, 0.07f);
        var knee = Joint(hip, ankle, IsSeated ? 0.78f : 0.66f, bendsRight: isFar || Turn > 0.3f);
        f.Bent(IsSeated && Hems[clothes] > 0.5f ? Ink.Body : Ink.Deep, hip.X, hip.Y, 0.135f, knee.X, knee.Y, 0.11f, ankle.X, ankle.Y, 0.08f);
        var shin = MathF.Atan2(knee.X - ankle.X, ankle.Y - knee.Y) * 180 / MathF.PI;
        f.In(foot.X, foot.Y, 1, foot.Y > 0.97f ? shin * 0.15f : shin, () => f.Facing(!isFar && Turn <= 0.3f, () =>
        {
            f.Shape(Ink.Leather, -0.1f, -0.3f, -0.1f, -0.3f, 0.1f, -0.3f, 0.1f, -0.3f, 0.09f, -0.13f, 0.2f, -0.09f, 0.23f, 0, 0.23f, 0, -0.1f, 0, -0.1f, 0);
            f.Limb(Ink.Trim, -0.1f, -0.29f, 0.028f, 0.1f, -0.29f, 0.028f);
        }));
    }

    /// <summary>Finds the elbow or knee of a limb of a length between its ends.</summary>
    private static Vector2 Joint(Vector2 from, Vector2 to, float length, bool bendsRight)
    {
        var way = to - from;
        var reach = MathF.Max(way.Length(), 0.01f);
        var bulge = MathF.Sqrt(MathF.Max(0, length * length - reach * reach)) / 2;
        var side = new Vector2(way.Y, -way.X) / reach;
        return (from + to) / 2 + side * (bendsRight ? bulge : -bulge);
    }
}

namespace Corvane3.Engine.Input;

/// <summary>Turns a stick into steps: small movements count as none, all others as a full one.</summary>
public static class DeadZone
{
    private const float Size = 0.35f;

    public static float Apply(float value) => MathF.Abs(value) < Size ? 0 : MathF.Sign(value);
}

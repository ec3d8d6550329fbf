using System.Numerics;
using Corvane3.Engine.Scene;

namespace LumoSystem.UI;

/// <summary>Turns a node in steps, if wanted about a point.</summary>
public sealed class TweenStepRotation : Tween
{
    public Vector3 from { get; set; }
    public Vector3 to { get; set; }
    public Vector3 origin { get; set; }
    public Vector3 step { get; set; }

    public override void OnSetValue(float value)
    {
        var angles = Vector3.Lerp(from, to, Math.Clamp(value, 0, 1));
        for (var axis = 0; axis < 3; axis++)
            if (step[axis] > 0) angles[axis] = from[axis] + MathF.Round((angles[axis] - from[axis]) / step[axis]) * step[axis];
        var rotation = Euler.ToRotation(angles);
        if (origin.LengthSquared() >= 1e-10f) Transform.Position = origin + Vector3.Transform(Transform.Position - origin, rotation);
        Transform.Rotation = rotation;
    }
}

using System.Numerics;
using Corvane3.Engine.Scene;

namespace LumoSystem.UI;

/// <summary>Turns a node, angle by angle or by the shortest way. Degrees.</summary>
public class TweenRotation : Tween
{
    public Vector3 from { get; set; }
    public Vector3 to { get; set; }
    public bool quaternionLerp { get; set; }

    public override void OnSetValue(float value)
    {
        var share = Math.Clamp(value, 0, 1);
        if (quaternionLerp) Transform.Rotation = Quaternion.Slerp(Euler.ToRotation(from), Euler.ToRotation(to), share);
        else Transform.Angles = Vector3.Lerp(from, to, share);
    }
}

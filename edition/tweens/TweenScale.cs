using System.Numerics;

namespace LumoSystem.UI;

public class TweenScale : Tween
{
    public Vector3 from { get; set; }
    public Vector3 to { get; set; } = Vector3.One;

    public override void OnSetValue(float value) => Transform.Scale = Vector3.Lerp(from, to, Math.Clamp(value, 0, 1));
}

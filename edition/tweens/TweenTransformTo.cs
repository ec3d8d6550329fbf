using System.Numerics;
using Corvane3.Engine.Scene;

namespace LumoSystem.UI;

/// <summary>Leads a node to another one, also when that moves.</summary>
public sealed class TweenTransformTo : Tween
{
    private Vector3 fromPosition;
    private Quaternion fromRotation;
    private Vector3 fromScale;

    public Node? to { get; set; }

    public override void CaptureFrom()
    {
        if (to.Alive()) (fromPosition, fromRotation, fromScale) = (Transform.WorldPosition, Transform.WorldRotation, Transform.Scale);
    }

    public override void OnSetValue(float value)
    {
        if (!to.Alive()) return;
        var share = Math.Clamp(value, 0, 1);
        Transform.WorldPosition = Vector3.Lerp(fromPosition, to.Transform.WorldPosition, share);
        Transform.WorldRotation = Quaternion.Slerp(fromRotation, to.Transform.WorldRotation, share);
        Transform.Scale = Vector3.Lerp(fromScale, to.Transform.Scale, share);
    }
}

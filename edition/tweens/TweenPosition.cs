using System.Numerics;

namespace LumoSystem.UI;

/// <summary>Moves a node from one place to another.</summary>
public sealed class TweenPosition : Tween
{
    public Vector3 from { get; set; }
    public Vector3 to { get; set; }

    public override void OnSetValue(float value)
    {
        var position = Vector3.Lerp(from, to, Math.Clamp(value, 0, 1));
        if (Rect is { } rect) rect.AnchoredPosition3D = position;
        else Transform.Position = position;
    }
}

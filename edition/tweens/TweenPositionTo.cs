using System.Numerics;

namespace LumoSystem.UI;

/// <summary>Moves a rectangle from where it is.</summary>
public sealed class TweenPositionTo : Tween
{
    private Vector3 from;

    public Vector3 to { get; set; }

    public override void CaptureFrom() => from = Rect?.AnchoredPosition3D ?? default;

    public override void OnSetValue(float value)
    {
        if (Rect is { } rect) rect.AnchoredPosition3D = Vector3.Lerp(from, to, Math.Clamp(value, 0, 1));
    }
}

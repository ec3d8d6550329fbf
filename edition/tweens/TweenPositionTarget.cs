using System.Numerics;

namespace LumoSystem.UI;

/// <summary>Moves a rectangle on some axes and leaves it to others on the rest.</summary>
public class TweenPositionTarget : Tween
{
    public Vector3 from { get; set; }
    public Vector3 to { get; set; }
    public bool updateX { get; set; }
    public bool updateY { get; set; }
    public bool updateZ { get; set; }

    public override void OnSetValue(float value)
    {
        if (Rect is not { } rect) return;
        var (now, moved) = (rect.AnchoredPosition3D, Vector3.Lerp(from, to, Math.Clamp(value, 0, 1)));
        rect.AnchoredPosition3D = new Vector3(updateX ? moved.X : now.X, updateY ? moved.Y : now.Y, updateZ ? moved.Z : now.Z);
    }
}

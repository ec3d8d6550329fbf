namespace LumoSystem.UI;

/// <summary>Moves a rectangle to where it stood when the tween began.</summary>
public sealed class TweenPositionTargetFrom : TweenPositionTarget
{
    public override void CaptureFrom() => to = Rect?.AnchoredPosition3D ?? default;
}

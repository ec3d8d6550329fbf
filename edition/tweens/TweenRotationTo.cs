namespace LumoSystem.UI;

/// <summary>Turns a node from how it stands.</summary>
public sealed class TweenRotationTo : TweenRotation
{
    public override void CaptureFrom() => from = Transform.Angles;
}

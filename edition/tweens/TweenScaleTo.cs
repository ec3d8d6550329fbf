namespace LumoSystem.UI;

/// <summary>Grows or shrinks from the scale that is there.</summary>
public sealed class TweenScaleTo : TweenScale
{
    public override void CaptureFrom() => from = Transform.Scale;
}

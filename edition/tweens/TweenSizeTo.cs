namespace LumoSystem.UI;

/// <summary>Changes a size from what it is.</summary>
public sealed class TweenSizeTo : TweenSize
{
    public override void CaptureFrom() => from = Current;
}

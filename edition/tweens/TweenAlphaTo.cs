using Corvane3.Engine.Elements;

namespace LumoSystem.UI;

/// <summary>Fades from the opacity that is there.</summary>
public sealed class TweenAlphaTo : TweenAlpha
{
    public override void CaptureFrom()
    {
        base.CaptureFrom();
        from = Node.Get<CanvasGroup>()?.Opacity ?? 1;
    }
}

using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Fades the picture on its node in and out, so that a companion's tile alternates between two forms.</summary>
public sealed class FormCrossfade : Component
{
    private const double HoldSeconds = 3, FadeSeconds = 1, HalfCycle = HoldSeconds + FadeSeconds;

    private double start;

    protected override void OnEnabled()
    {
        start = Frame.Clock.RealTime;
        Blend(0);
    }

    protected override void OnFrame()
    {
        var time = (Frame.Clock.RealTime - start) % (2 * HalfCycle);
        var progress = Math.Clamp((time % HalfCycle - HoldSeconds) / FadeSeconds, 0, 1);
        var eased = (float)(progress * progress * (3 - 2 * progress));
        Blend(time < HalfCycle ? eased : 1 - eased);
    }

    private void Blend(float share) => Node.Get<Picture>()!.Tint = Rgba.White.WithAlpha(share);
}

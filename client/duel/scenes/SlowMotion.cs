using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Duel;

/// <summary>Slows the game down and lets it recover. It gives way as soon as anybody else sets the time scale.</summary>
internal sealed class SlowMotion
{
    private const float SlowestScale = 0.1f;

    /// <summary>The length on the clock that it slows, so it lasts about four times as long.</summary>
    private const double Seconds = 0.85;

    private Tween? recovery;
    private float lastScale;

    private static Program Game => Program.instance;

    public void Start(Node owner)
    {
        recovery?.Kill();
        Game.TimeScale = lastScale = SlowestScale;
        recovery = Tween.Between(SlowestScale, 1f, Seconds, SetScale).Eased(Ease.InQuad).For(owner);
    }

    private void SetScale(float scale)
    {
        if (Game.TimeScale == lastScale) Game.TimeScale = lastScale = scale;
        else recovery?.Kill();
    }
}

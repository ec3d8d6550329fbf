using Corvane3.Engine.Particles;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;

namespace Corvane3.Duel;

/// <summary>Fades the particles and tints of a weather in, and out again before it goes.</summary>
public sealed class ThemeFader : Component
{
    private const float FadeSeconds = 0.8f;

    private readonly List<(ParticleSystem System, float Rate)> systems = [];
    private readonly List<(ParticleRenderer Renderer, Rgba Color)> particles = [];
    private readonly List<(SpriteRenderer Renderer, Rgba Color)> quads = [];
    private double fadeOutTime = double.PositiveInfinity;
    private float level;

    public void FadeOutAndDestroy() => fadeOutTime = double.NegativeInfinity;

    /// <summary>Ends the effect after this time, which includes the fade.</summary>
    public void EndAfter(float seconds) => fadeOutTime = Frame.Clock.Time + seconds - FadeSeconds;

    protected override void OnCreated()
    {
        systems.AddRange(Node.GetInChildren<ParticleSystem>(inactive: true).Select(system => (system, system.Rate)));
        particles.AddRange(Node.GetInChildren<ParticleRenderer>(inactive: true).Select(renderer => (renderer, renderer.Tint)));
        quads.AddRange(Node.GetInChildren<SpriteRenderer>(inactive: true).Select(renderer => (renderer, renderer.Tint)));
        Apply();
    }

    protected override void OnFrame()
    {
        var destroying = Frame.Clock.Time >= fadeOutTime;
        if (level == 1 && !destroying) return;
        level = Math.Clamp(level + (destroying ? -1 : 1) * (float)Frame.Clock.DeltaOn(TimeKind.Scaled) / FadeSeconds, 0, 1);
        Apply();
        if (destroying && level == 0) Node.Destroy();
    }

    /// <summary>Applies the current level. Fog outlives the fade, so living particles are dimmed too.</summary>
    private void Apply()
    {
        foreach (var (system, rate) in systems) system.Rate = rate * level;
        foreach (var (renderer, color) in particles) renderer.Tint = color with { A = color.A * level };
        foreach (var (renderer, color) in quads) renderer.Tint = color with { A = color.A * level };
    }
}

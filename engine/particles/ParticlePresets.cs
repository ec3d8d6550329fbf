using System.Numerics;
using Corvane3.Engine.Motion;
using Corvane3.Loop;

namespace Corvane3.Engine.Particles;

/// <summary>Settings from which most effects start.</summary>
internal static class ParticlePresets
{
    public static void Apply(ParticlePreset preset, ParticleSystem system)
    {
        switch (preset)
        {
            case ParticlePreset.Burst: Burst(system); break;
            case ParticlePreset.Trail: Trail(system); break;
            case ParticlePreset.Wave: Wave(system); break;
            case ParticlePreset.Ring: Ring(system); break;
        }
    }

    /// <summary>Flies apart from one point and slows down.</summary>
    private static void Burst(ParticleSystem system)
    {
        Once(system, count: 60);
        system.Life = new FloatRange(0.4f, 0.9f);
        system.StartSpeed = new FloatRange(1, 8);
        system.StartSize = new FloatRange(0.2f, 0.7f);
        system.SpeedOverLife = new Curve(1, 0, Ease.OutQuad);
        system.SizeOverLife = new Curve(1, 0);
    }

    /// <summary>Stays behind where the node has been.</summary>
    private static void Trail(ParticleSystem system)
    {
        system.InWorldSpace = true;
        system.Rate = 0;
        system.RatePerUnit = 12;
        system.Life = new FloatRange(0.3f, 0.6f);
        system.StartSize = new FloatRange(0.3f, 0.5f);
        system.SizeOverLife = new Curve(1, 0);
        system.ColorOverLife = Fading();
    }

    /// <summary>Runs outwards over the ground all round.</summary>
    private static void Wave(ParticleSystem system)
    {
        Once(system, count: 64);
        system.Shape = EmitterShape.Ring;
        system.Box = new Vector3(0.5f, 0, 0.5f);
        system.Life = 0.6f;
        system.StartSpeed = 8;
        system.StartSize = 0.4f;
        system.SpeedOverLife = new Curve(1, 0.2f, Ease.OutQuad);
        system.SizeOverLife = new Curve(1, 2);
        system.ColorOverLife = Fading();
    }

    /// <summary>Rises from a circle for as long as it plays.</summary>
    private static void Ring(ParticleSystem system)
    {
        system.Shape = EmitterShape.Ring;
        system.Box = new Vector3(2, 0, 2);
        system.Rate = 120;
        system.Life = new FloatRange(0.5f, 1.2f);
        system.StartSize = new FloatRange(0.15f, 0.4f);
        system.Velocity = new Vector3(0, 0.8f, 0);
        system.ColorOverLife = Fading();
    }

    private static void Once(ParticleSystem system, int count)
    {
        system.Loops = false;
        system.Duration = 0.1f;
        system.Rate = 0;
        system.Bursts = [new ParticleBurst(0, count)];
        system.DestroysWhenOver = true;
    }

    private static Gradient Fading() => new(new GradientKey(0, Rgba.White), new GradientKey(1, Rgba.White.WithAlpha(0)));
}

using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Particles;

/// <summary>
/// Gives birth to particles and moves them; others draw them. All settings may change while it runs, and hold for the
/// particles born from then on, those named "over life" for the living ones too. On a flat node everything stays in its plane.
/// </summary>
public sealed partial class ParticleSystem : Component
{
    private ParticlePreset preset;

    /// <summary>Sets what belongs to a usual form. What is set afterwards changes it.</summary>
    public ParticlePreset Preset
    {
        get => preset;
        set
        {
            preset = value;
            ParticlePresets.Apply(value, this);
        }
    }

    /// <summary>Seconds of one cycle of births.</summary>
    public float Duration { get; set; } = 5;

    public bool Loops { get; set; } = true;

    public bool PlaysOnActivation { get; set; } = true;

    public TimeKind Clock { get; set; }

    public float SimulationSpeed { get; set; } = 1;

    /// <summary>The node goes when the last particle has gone.</summary>
    public bool DestroysWhenOver { get; set; }

    /// <summary>The most that live at once.</summary>
    public int Maximum { get; set; } = 1000;

    /// <summary>Births in a second.</summary>
    public float Rate { get; set; } = 10;

    /// <summary>Births for each unit that the node moves through the world.</summary>
    public float RatePerUnit { get; set; }

    public List<ParticleBurst> Bursts { get; set; } = [];

    public EmitterShape Shape { get; set; }

    /// <summary>The size of the space in which they are born, about the node.</summary>
    public Vector3 Box { get; set; }

    /// <summary>Seconds that a particle lives.</summary>
    public FloatRange Life { get; set; } = 5;

    public FloatRange StartSize { get; set; } = 1;

    public Rgba StartColor { get; set; } = Rgba.White;

    /// <summary>Away from the middle of the box, in units a second.</summary>
    public FloatRange StartSpeed { get; set; }

    /// <summary>Leaves particles where they are in the world when the node moves.</summary>
    public bool InWorldSpace { get; set; }

    /// <summary>What all of them share, in units a second.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>Multiplies all movement, by the share of life that is over.</summary>
    public Curve? SpeedOverLife { get; set; }

    public Curve? SizeOverLife { get; set; }

    public Gradient? ColorOverLife { get; set; }

    /// <summary>How strongly they drift about, in units a second.</summary>
    public float Noise { get; set; }

    /// <summary>How often that changes from one unit to the next.</summary>
    public float NoiseFrequency { get; set; } = 0.3f;

    /// <summary>The picture of a particle. Null for a soft dot.</summary>
    public Texture? Texture { get; set; }

    public Material? Material { get; set; }

    /// <summary>How many times its width a particle is long, along its way. 0 leaves it as it is.</summary>
    public float Stretch { get; set; }
}

using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Engine.Particles;

/// <summary>One particle as it is now, in the space of its system or of the world.</summary>
public struct Particle
{
    public Vector3 Position;

    /// <summary>Units it moves in a second.</summary>
    public Vector3 Velocity;

    public float Size;
    public Rgba Color;

    /// <summary>Seconds it has lived, and will have lived at its end.</summary>
    public float Age, Life;

    internal Vector3 OwnVelocity;
    internal float BirthSize;
    internal float Chance;
}

/*
 * Makes the starting state of one particle, carries it through time and refreshes the look of the
 * living. A birth runs through Born, then ToWorld if particles stay in the world, then Move for
 * what is left of the frame. Survivors of a step go through Move too, and Color comes last, so
 * that it covers the newborn as well.
 */
using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Particles;

public sealed partial class ParticleSystem
{
    private const float GoldenShare = 0.618034f;
    /// <summary>
    /// The share of a full circle at which the last one was born, kept between births. From 0 it
    /// runs 0.618, 0.236, 0.854.
    /// </summary>
    private float turn;

    private Particle Born()
    {
        var random = Node.Tree!.Loop.Random;
        var position = Birthplace(random);
        return new Particle
        {
            Position = position,
            OwnVelocity = Outwards(position, random) * StartSpeed.Pick(random),
            BirthSize = StartSize.Pick(random),
            Life = Life.Pick(random),
            Chance = random.NextSingle() * 100,
        };
    }

    private Vector3 Birthplace(Random random)
    {
        if (Shape == EmitterShape.Box) return new Vector3(Centered(random), Centered(random), Centered(random)) * Box;
        turn = (turn + GoldenShare) % 1; // any number of them is spread evenly, with no two on one spot
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        // With a Box of (4, 2, 6), x reaches 2, y stays within 1 and z reaches 3: the side of a
        // tube. On a flat node Box.Z becomes the height of an ellipse.
        return Rect is null ? new Vector3(cos, Centered(random) * 2, sin) * Box / 2 : new Vector3(cos * Box.X, sin * Box.Z, 0) / 2;
    }

    private Vector3 Outwards(Vector3 position, Random random)
    {
        // The middle has no direction, and normalizing zero gives NaN, so a random direction is
        // drawn until it is long enough.
        while (position.LengthSquared() < 1e-8f)
            position = new Vector3(Centered(random), Centered(random), Rect is null ? Centered(random) : 0);
        return Vector3.Normalize(position);
    }

    private void ToWorld(ref Particle particle, Vector3 back)
    {
        // The node stands at the end of its way in this frame; back moves the birth to where it
        // was then. Halfway through a move by 4, that is -2.
        particle.Position = Transform.ToWorld(particle.Position) + back;
        particle.OwnVelocity = Vector3.TransformNormal(particle.OwnVelocity, Transform.World);
        particle.BirthSize *= MathF.Abs(Transform.WorldScale.X);
    }

    private void Move(ref Particle particle, float seconds)
    {
        particle.Age += seconds;
        var velocity = particle.OwnVelocity + Velocity;
        if (Noise > 0) velocity += Drift(particle.Position * NoiseFrequency, particle.Chance + particle.Age * NoiseFrequency) * Noise;
        if (SpeedOverLife is not null) velocity *= SpeedOverLife.At(particle.Age / particle.Life);
        // OwnVelocity stays as it was at birth, so wind and curve do not add up from step to step.
        particle.Velocity = velocity;
        particle.Position += velocity * seconds;
    }

    private void Color()
    {
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            var share = particle.Age / particle.Life;
            // Reckoned from BirthSize, not from the last Size, or the curve would multiply itself
            // with each step.
            particle.Size = particle.BirthSize * (SizeOverLife?.At(share) ?? 1);
            particle.Color = ColorOverLife is null ? StartColor : StartColor * ColorOverLife.At(share);
        }
    }

    /// <summary>A smooth wind that turns from place to place and from moment to moment.</summary>
    private Vector3 Drift(Vector3 at, float moment)
    {
        var (x, y, z) = (at.X * MathF.Tau, at.Y * MathF.Tau, at.Z * MathF.Tau);
        moment *= MathF.Tau;
        return new Vector3(
            MathF.Sin(y + moment) * MathF.Cos(z + 0.7f * moment),
            MathF.Sin(z + 1.3f * moment) * MathF.Cos(x + moment),
            Rect is null ? MathF.Sin(x + 0.9f * moment) * MathF.Cos(y + 1.1f * moment) : 0);
    }

    private static float Centered(Random random) => random.NextSingle() - 0.5f;
}

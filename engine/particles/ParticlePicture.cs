using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Particles;

/// <summary>Shows the particles of its node in the plane of a canvas.</summary>
public sealed class ParticlePicture : Graphic
{
    public ParticlePicture() => CatchesPointer = false;

    protected internal override float Margin => Node.Get<ParticleSystem>() is { } system ? Reach(system) : 0;

    public override void Draw(DrawList list)
    {
        if (Node.Get<ParticleSystem>() is not { } system) return;
        var seen = list.World;
        if (system.InWorldSpace && Matrix4x4.Invert(Transform.World, out var back)) list.World = back * seen;
        ParticleQuads.Draw(system, list, Matrix4x4.Identity, SeenTint, Material);
        list.World = seen;
    }

    private float Reach(ParticleSystem system)
    {
        var reach = 0f;
        foreach (ref readonly var particle in system.Particles)
        {
            var position = system.InWorldSpace ? Transform.FromWorld(particle.Position) : particle.Position;
            reach = MathF.Max(reach, position.Length() + particle.Size * MathF.Max(1, system.Stretch));
        }
        return reach;
    }
}

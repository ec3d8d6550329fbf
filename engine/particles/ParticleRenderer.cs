using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Particles;
using Corvane3.Loop;

namespace Corvane3.Engine.Space;

/// <summary>Shows the particles of its node in space.</summary>
public sealed class ParticleRenderer : SpaceGraphic
{
    private int frames;

    public Rgba Tint { get; set; } = Rgba.White;

    public Material? Material { get; set; }

    protected internal override int Look => Node.Get<ParticleSystem>() is { IsAlive: true } ? ++frames : base.Look;

    protected override Bounds Bounds => default;

    protected internal override void Collect(SpacePicture picture)
    {
        if (Node.Get<ParticleSystem>() is { Particles.Length: > 0 }) picture.Add(this);
    }

    public override void Draw(DrawList list, SpacePicture picture)
    {
        var system = Node.Get<ParticleSystem>()!;
        var viewer = picture.Viewer;
        if (system.InWorldSpace) list.World = Matrix4x4.Identity;
        else if (Matrix4x4.Invert(Transform.World, out var back)) viewer *= back;
        ParticleQuads.Draw(system, list, viewer, Tint, Material);
    }
}

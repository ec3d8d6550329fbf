using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Space;

/// <summary>Lights things in space: a lamp from where it stands, a sun along the z axis of its node, a sky from everywhere.</summary>
public sealed class Light : Component
{
    public LightKind Kind { get; set; }

    public Rgba Colour { get; set; } = Rgba.White;

    public float Strength { get; set; } = 1;

    /// <summary>Where a lamp has lost half of its light.</summary>
    public float Range { get; set; } = 10;

    /// <summary>One light can; among several the first one does.</summary>
    public bool CastsShadows { get; set; }

    /// <summary>The height of the ground, on which things have soft dark patches where no real shadows are drawn.</summary>
    public float Ground { get; set; }

    internal SpaceLight Seen => new(
        Kind,
        Kind == LightKind.Lamp ? Place.WorldPosition : -Vector3.Transform(Vector3.UnitZ, Place.WorldRotation),
        new Vector3(Colour.R, Colour.G, Colour.B) * Strength, Range, CastsShadows);

    protected override void OnEnabled()
    {
        Node.Tree!.Space.Lights.Add(this);
        Node.Tree.Repaint();
    }

    protected override void OnDisabled()
    {
        Node.Tree?.Space.Lights.Remove(this);
        Node.Tree?.Repaint();
    }
}

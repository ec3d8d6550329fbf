using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Space;

/// <summary>Lights things in space: a lamp from where it stands, a sun along the z axis of its node, a sky from everywhere.</summary>
public sealed class Light : SpaceComponent
{
    private LightKind kind;
    private Rgba color = Rgba.White;
    private float strength = 1, range = 10, ground;
    private bool castsShadows;

    public LightKind Kind { get => kind; set => Change(ref kind, value); }

    public Rgba Color { get => color; set => Change(ref color, value); }

    public float Strength { get => strength; set => Change(ref strength, value); }

    /// <summary>Where a lamp has lost half of its light.</summary>
    public float Range { get => range; set => Change(ref range, value); }

    /// <summary>One light can; among several the first one does.</summary>
    public bool CastsShadows { get => castsShadows; set => Change(ref castsShadows, value); }

    /// <summary>The height of the ground, on which things have soft dark patches where no real shadows are drawn.</summary>
    public float Ground { get => ground; set => Change(ref ground, value); }

    internal SpaceLight Seen => new(
        Kind,
        Kind == LightKind.Lamp ? Transform.WorldPosition : -Vector3.Transform(Vector3.UnitZ, Transform.WorldRotation),
        new Vector3(Color.R, Color.G, Color.B) * Strength, Range, CastsShadows);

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

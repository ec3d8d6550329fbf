using Corvane3.Engine.Views;

namespace Corvane3.Engine.Motion;

/// <summary>What a clip does to one property.</summary>
public sealed class MotionCurve : IRecord
{
    /// <summary>Names from child to child, "Card/Face"; empty for the node that plays the clip.</summary>
    public string Path { get; set; } = "";

    /// <summary>The class of the component. "Node" is the node itself; empty its place.</summary>
    public string Part { get; set; } = "";

    /// <summary>
    /// The property, and one of its numbers where it has several: "Position.Y", "Tint.A". Without that all of them take the
    /// value, as in "Scale". Behind a material stands the name of its value: "Material.Glow".
    /// </summary>
    public string Property { get; set; } = "";

    public Curve Curve { get; set; } = new(new CurveKey(0, 0));
}

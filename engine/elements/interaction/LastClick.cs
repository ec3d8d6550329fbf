using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Events;

/// <summary>The last click with one button of the mouse, or with any finger: each tap is a pointer of its own.</summary>
internal sealed class LastClick
{
    public Node? Target { get; set; }

    /// <summary>The dialog that the target belongs to, if any.</summary>
    public IFocusScope? Dialog { get; set; }

    public Vector2 Place { get; set; }
    public double Time { get; set; } = double.NegativeInfinity;

    /// <summary>How many clicks on the target have followed quickly upon each other.</summary>
    public int Count { get; set; }
}

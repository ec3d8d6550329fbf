using Corvane3.Engine.Views;

namespace Corvane3.Engine.Motion;

/// <summary>Calls a public method of the components beside the player when a clip passes the time.</summary>
public sealed class MotionEvent : IRecord
{
    public double Time { get; set; }

    public string Method { get; set; } = "";

    /// <summary>For methods that take one. It is converted to what the method wants.</summary>
    public string? Argument { get; set; }

    /// <summary>For methods that take a record, in place of <see cref="Argument"/>.</summary>
    public IRecord? Record { get; set; }
}

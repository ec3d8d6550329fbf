using Corvane3.Engine.Views;

namespace Corvane3.Engine.Motion;

/// <summary>Calls a public method of the components beside the player when a clip passes the time.</summary>
public sealed class MotionEvent : IRecord
{
    public double Time { get; set; }

    public string Method { get; set; } = "";

    /// <summary>The argument, for methods that take one. It is converted to the parameter's type.</summary>
    public string? Argument { get; set; }

    /// <summary>The record for methods that take one, in place of <see cref="Argument"/>.</summary>
    public IRecord? Record { get; set; }
}

using Corvane3.Engine.Views;

namespace Corvane3.Engine.Motion;

/// <summary>A way from one state to another, and what opens it. All that it asks for must hold.</summary>
public sealed class AnimatorTransition : IRecord
{
    /// <summary>The name of the state in the same layer.</summary>
    public string To { get; set; } = "";

    /// <summary>The trigger that it takes, if any.</summary>
    public string On { get; set; } = "";

    /// <summary>Bools that must be true, or false where an exclamation mark stands before them: "Open !Locked".</summary>
    public string If { get; set; } = "";

    /// <summary>The share of the state's clip that must have played, 1 for all of it.</summary>
    public double? After { get; set; }

    /// <summary>How long the look goes over from what it was.</summary>
    public double Seconds { get; set; }
}

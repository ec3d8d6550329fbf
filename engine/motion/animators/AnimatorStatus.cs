namespace Corvane3.Engine.Motion;

/// <summary>What a layer of an animator is doing.</summary>
/// <param name="State">The state's name; empty when the layer has none.</param>
/// <param name="Time">Seconds since it began, which go on counting when its clip loops.</param>
/// <param name="Length">Seconds that the clip lasts at the state's speed.</param>
/// <param name="IsChanging">The look still goes over from the state before.</param>
public readonly record struct AnimatorStatus(string State, double Time, double Length, bool IsChanging)
{
    /// <summary>How often the clip has been played, 0.5 for the middle of the first time.</summary>
    public double Progress => Length > 0 ? Time / Length : 1;
}

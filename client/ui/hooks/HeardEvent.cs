namespace Corvane3.UI;

/// <summary>A sound that an animation played.</summary>
public readonly record struct HeardEvent(double Time, string Label)
{
    public static readonly HeardEvent None = new(double.NegativeInfinity, "");
}

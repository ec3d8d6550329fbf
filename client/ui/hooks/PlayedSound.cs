namespace Corvane3.UI;

/// <summary>A sound that an animation played.</summary>
public readonly record struct PlayedSound(double Time, string Label)
{
    public static readonly PlayedSound None = new(double.NegativeInfinity, "");
}

namespace Oxbrill;

/// <summary>One cubic segment of a streamed curve.</summary>
public sealed record StreamedCurveKey(int index, float[] coeff)
{
    public float inSlope;

    public float outSlope => coeff[2];
    public float value => coeff[3];

    /// <summary>The slope with which this segment arrives at the next key; infinite for a step.</summary>
    public float CalculateNextInSlope(float dx, StreamedCurveKey rhs)
    {
        if (coeff is [0, 0, 0, _]) return float.PositiveInfinity;
        dx = Math.Max(dx, 0.0001f);
        var dy = rhs.value - value;
        return (dy + 2 * dy - dx * outSlope - dx * outSlope - coeff[1] / (1 / (dx * dx))) / dx;
    }
}

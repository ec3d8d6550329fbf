namespace Corvane3.Media.Synth;

/// <summary>Lets one band of tones through. The band may move at any time.</summary>
internal struct Band
{
    private float first, second, turn, damp, share;

    /// <summary>Sets the filter's frequency and width. Width 1 is about an octave.</summary>
    public void Tune(float hertz, float width)
    {
        turn = MathF.Tan(MathF.PI * Math.Clamp(hertz, 20, Sound.Rate * 0.45f) / Sound.Rate);
        damp = Math.Max(width, 0.02f) * 1.4f;
        share = 1 / (1 + turn * (turn + damp));
    }

    public float Pass(float sample)
    {
        var band = Step(sample, out _);
        return band * damp;
    }

    /// <summary>All tones below the band, and the band itself.</summary>
    public float Below(float sample)
    {
        Step(sample, out var low);
        return low;
    }

    private float Step(float sample, out float low)
    {
        var rest = sample - second;
        var band = share * (first + turn * rest);
        low = second + turn * band;
        first = 2 * band - first;
        second = 2 * low - second;
        return band;
    }
}

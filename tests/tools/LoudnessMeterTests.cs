/*
 * Feeds a LoudnessMeter with generated sine tones and compares its average and its loudest value
 * with expected readings, so that the weighting of low and high pitches is tested too.
 */
using System.Numerics;
using Corvane3.Engine.Sound;
using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

public sealed class LoudnessMeterTests
{
    /// <summary>The first two are signals with which every such meter is tried.</summary>
    [Theory]
    [InlineData(1000, -23, -23)]
    [InlineData(1000, -33, -33)]
    [InlineData(40, -23, -29.5)]
    [InlineData(6000, -23, -19.7)]
    public void A_tone_is_as_loud_as_an_ear_finds_it(double hertz, double level, double expected)
    {
        var meter = new LoudnessMeter();
        meter.Add(Tone(hertz, level, 2));
        meter.Add(Tone(hertz, level - 40, 2)); // a quiet passage does not count
        // Had the quiet half counted, the average would fall by about 3 dB, well outside the
        // tolerance.
        Assert.Equal(expected, meter.Average, 0.5);
        Assert.Equal(expected, meter.LoudestAt(0.5), 0.3);
    }

    /// <summary>
    /// The level is that of the peak: -20 gives an amplitude of 0.1, the same on both channels.
    /// </summary>
    private static Vector2[] Tone(double hertz, double level, double seconds) =>
        [.. Enumerable.Range(0, (int)(seconds * Mixer.Rate)).Select(frame =>
            new Vector2((float)(Math.Pow(10, level / 20) * Math.Sin(Math.Tau * hertz * frame / Mixer.Rate))))];
}

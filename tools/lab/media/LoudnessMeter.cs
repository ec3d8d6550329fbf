using System.Numerics;
using System.Runtime.Intrinsics;
using Corvane3.Engine.Sound;

namespace Corvane3.Tools.Lab;

/// <summary>Measures loudness as ITU-R BS.1770 does, in LUFS.</summary>
internal sealed class LoudnessMeter
{
    private const int BlockFrames = Mixer.Rate / 10, BlocksPerMoment = 4;
    private const double Silence = -70, QuietPassage = -10;

    /// <summary>The mean power of each tenth of a second.</summary>
    private readonly List<double> blocks = [];
    private Filter head = new(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
    private Filter lowCut = new(1, -2, 1, -1.99004745483398, 0.99007225036621);
    private double power;
    private int frames;

    /// <summary>The loudness of all that is no silence and no quiet passage.</summary>
    public double Average
    {
        get
        {
            var moments = Enumerable.Range(0, blocks.Count).Select(PowerFrom).Where(moment => LoudnessOf(moment) > Silence).DefaultIfEmpty().ToList();
            var gate = LoudnessOf(moments.Average()) + QuietPassage;
            return LoudnessOf(moments.Where(moment => LoudnessOf(moment) > gate).DefaultIfEmpty().Average());
        }
    }

    /// <summary>The loudest 0.4 seconds.</summary>
    public double Most => LoudnessOf(Enumerable.Range(0, blocks.Count).Max(PowerFrom));

    public void Add(ReadOnlySpan<Vector2> heard)
    {
        foreach (var frame in heard)
        {
            var ears = lowCut.Pass(head.Pass(Vector128.Create((double)frame.X, frame.Y)));
            power += Vector128.Dot(ears, ears);
            if (++frames < BlockFrames) continue;
            blocks.Add(power / BlockFrames);
            (power, frames) = (0, 0);
        }
    }

    /// <summary>The loudest 0.4 seconds of those that begin within 0.4 seconds.</summary>
    public double LoudestAt(double seconds) =>
        LoudnessOf(Enumerable.Range((int)(seconds * Mixer.Rate / BlockFrames), BlocksPerMoment).Max(PowerFrom));

    private double PowerFrom(int block) => blocks.Skip(block).Take(BlocksPerMoment).Sum() / BlocksPerMoment;

    private static double LoudnessOf(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    /// <summary>A filter with two poles and two zeros, for both ears.</summary>
    private struct Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private Vector128<double> first, second;

        public Vector128<double> Pass(Vector128<double> input)
        {
            var output = input * b0 + first;
            first = input * b1 - output * a1 + second;
            second = input * b2 - output * a2;
            return output;
        }
    }
}

using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Corvane3.Engine.Sound;

namespace Corvane3.Media.Synth;

/// <summary>A sound on its way: samples for both ears, as many as were put into it.</summary>
/// <param name="expectedSeconds">Room for so much from the start. Growing copies everything.</param>
internal sealed class Sound(double expectedSeconds = 0.5) : IDisposable
{
    public const int Rate = Mixer.Rate;

    private Tape<Vector2> tape = new((int)(expectedSeconds * Rate));

    public int Length { get; private set; }

    public double Seconds => (double)Length / Rate;

    public Span<Vector2> Frames => tape.All[..Length];

    /// <summary>Adds a voice. Pan goes from -1, left, to 1, right.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Add(ReadOnlySpan<float> voice, double at, float loud, float pan = 0)
    {
        var start = (int)Math.Round(at * Rate);
        Reach(start + voice.Length);
        var turn = (pan + 1) * MathF.PI / 4;
        var ears = new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * (loud * MathF.Sqrt(2));
        var target = MemoryMarshal.Cast<Vector2, float>(Frames.Slice(start, voice.Length));
        var (both, done) = (Vector128.Create(ears.X, ears.Y, ears.X, ears.Y), 0);
        for (; done + 1 < voice.Length; done += 2)
        {
            var two = target.Slice(done * 2, 4);
            (Vector128.Create<float>(two) + both * Vector128.Create(voice[done], voice[done], voice[done + 1], voice[done + 1])).CopyTo(two);
        }
        if (done < voice.Length) Frames[start + done] += ears * voice[done];
    }

    /// <summary>Makes the sound at least so long.</summary>
    public void Reach(int length)
    {
        if (length <= Length) return;
        if (length > tape.All.Length)
        {
            using var full = tape;
            tape = new Tape<Vector2>(Math.Max(length, full.All.Length * 2));
            full.All.CopyTo(tape.All);
        }
        Length = length;
    }

    /// <summary>Cuts what comes later, softly.</summary>
    public void End(int length)
    {
        if (length >= Length) return;
        Frames[length..].Clear();
        Length = length;
        FadeOut(Rate / 50);
    }

    public void FadeOut(int over)
    {
        var frames = Frames;
        over = Math.Min(over, Length);
        for (var i = 0; i < over; i++) frames[^(i + 1)] *= (float)i / over;
    }

    /// <summary>Leaves out the silence at the end.</summary>
    public void Trim()
    {
        var frames = Frames;
        var last = Length;
        while (last > 0 && Vector2.Abs(frames[last - 1]) is var frame && frame.X < 0.0006f && frame.Y < 0.0006f) last--;
        Length = last;
        FadeOut(Rate / 100);
    }

    public void Dispose() => tape.Dispose();
}

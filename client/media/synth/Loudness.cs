using System.Numerics;
using System.Runtime.CompilerServices;

namespace Corvane3.Media.Synth;

/// <summary>Brings sounds to the same loudness, as an ear and not as a meter of peaks would judge it.</summary>
internal static class Loudness
{
    /// <summary>The maximum level.</summary>
    public const float Peak = 0.89f;

    /// <summary>An ear needs so many seconds to hear how loud something is.</summary>
    private const float Window = 0.12f;

    /// <summary>The power that an ear notices in the loudest stretch: low tones count less, high ones more.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static float Of(ReadOnlySpan<Vector2> frames, float window = Window)
    {
        var (low, middle, power, most) = (Vector2.Zero, Vector2.Zero, 0f, 0f);
        var (toLow, toMiddle, follow) = (MathF.Tau * 120 / Sound.Rate, MathF.Tau * 1500 / Sound.Rate, 1 / (window * Sound.Rate));
        foreach (var frame in frames)
        {
            low += (frame - low) * toLow;
            middle += (frame - middle) * toMiddle;
            var heard = frame - low * 0.8f + (frame - middle) * 0.6f;
            power += (heard.LengthSquared() / 2 - power) * follow;
            most = MathF.Max(most, power);
        }
        return MathF.Sqrt(most);
    }

    /// <summary>Tops that stick out bend before they would reach the peak.</summary>
    public static void Set(Sound sound, float loudness, float window = Window)
    {
        var frames = sound.Frames;
        var now = Of(frames, window);
        if (now <= 0) return;
        var scale = loudness / now;
        foreach (ref var frame in frames) frame = new Vector2(Bend(frame.X * scale), Bend(frame.Y * scale));
    }

    private static float Bend(float sample)
    {
        const float straight = 0.6f;
        var over = MathF.Abs(sample) - straight;
        return over <= 0 ? sample : MathF.CopySign(straight + (Peak - straight) * over / (over + Peak - straight), sample);
    }
}

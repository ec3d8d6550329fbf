using System.Numerics;

namespace Corvane3.Engine.Sound;

/// <summary>Mixes music, effects and voices. Whoever plays them pulls the samples; any thread may.</summary>
public sealed class Mixer
{
    public const int Rate = 48000;

    /// <summary>The level up to which sounds add up unchanged; what is louder is compressed into the rest.</summary>
    private const float Loud = 0.8f;

    public Mixer()
    {
        Music = new Music(this);
        Effects = new SoundChannel(this);
        Voices = new SoundChannel(this);
    }

    public Music Music { get; }

    public SoundChannel Effects { get; }

    public SoundChannel Voices { get; }

    internal Lock Gate { get; } = new();

    /// <summary>Mixes the next frames at <see cref="Rate"/>: X for the left ear, Y for the right one.</summary>
    public void Read(Span<Vector2> frames)
    {
        frames.Clear();
        AddMusic(frames);
        AddSounds(frames);
        foreach (ref var frame in frames) frame = Limit(frame);
    }

    /// <summary>Adds the next frames of music alone. They may be read ahead of the other sounds, which have to come at once.</summary>
    public void AddMusic(Span<Vector2> frames)
    {
        lock (Gate) Music.AddTo(frames);
    }

    /// <summary>Adds the next frames of effects and voices.</summary>
    public void AddSounds(Span<Vector2> frames)
    {
        lock (Gate)
        {
            Effects.AddTo(frames);
            Voices.AddTo(frames);
        }
    }

    public static Vector2 Limit(Vector2 frame) => new(Limit(frame.X), Limit(frame.Y));

    /// <summary>Ends playbacks within a few milliseconds: a hard cut would click.</summary>
    internal static void FadeOut(List<Playback> leaving, Span<Vector2> frames)
    {
        foreach (var playback in leaving) playback.AddTo(frames[..Math.Min(frames.Length, Rate / 200)], 0);
        leaving.Clear();
    }

    private static float Limit(float sample)
    {
        var over = MathF.Abs(sample) - Loud;
        return over <= 0 ? sample : MathF.CopySign(Loud + (1 - Loud) * over / (over + 1 - Loud), sample);
    }
}

using System.Numerics;

namespace Corvane3.Engine.Sound;

/// <summary>Mixes music, effects and voices. Whoever plays them pulls the samples; any thread may.</summary>
public sealed class Mixer
{
    public const int Rate = 48000;

    /// <summary>Up to here sounds add up as they are; what is louder is squeezed into the rest.</summary>
    private const float Loud = 0.8f;

    private readonly List<Playback> leaving = [];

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

    /// <summary>The next frames at <see cref="Rate"/>: X for the left ear, Y for the right one.</summary>
    public void Read(Span<Vector2> frames)
    {
        frames.Clear();
        AddTo(frames, frames, frames);
        foreach (ref var frame in frames) frame = Limit(frame);
    }

    /// <summary>Adds the next frames of each channel to frames of its own, for whoever wants to compare them. Nothing is limited yet.</summary>
    public void AddTo(Span<Vector2> music, Span<Vector2> effects, Span<Vector2> voices)
    {
        lock (Gate)
        {
            FadeOut(effects);
            Music.AddTo(music);
            Effects.AddTo(effects);
            Voices.AddTo(voices);
        }
    }

    public static Vector2 Limit(Vector2 frame) => new(Limit(frame.X), Limit(frame.Y));

    /// <summary>Ends a playback within the next few milliseconds: a hard cut would click.</summary>
    internal void LetGo(Playback playback) => leaving.Add(playback);

    private void FadeOut(Span<Vector2> frames)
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

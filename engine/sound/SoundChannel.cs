using System.Numerics;

namespace Corvane3.Engine.Sound;

/// <summary>Plays any number of clips at once, each one time, under a common volume. Together they get no louder than one that is strong.</summary>
public sealed class SoundChannel
{
    /// <summary>The highest power of both ears at full volume. Music has a third of it.</summary>
    private const float MaxPower = 0.024f;

    /// <summary>The share of a frame in what an ear notices: its loudness follows within 0.1 s, and tones above 1500 Hz count more.</summary>
    private const float ToLoudness = 1 / (0.1f * Mixer.Rate), ToMiddle = MathF.Tau * 1500 / Mixer.Rate, Brightness = 0.6f;

    private readonly Mixer mixer;
    private readonly List<(Playback Playback, float Scale)> playing = [];
    private readonly List<Playback> leaving = [];
    private Vector2 middle;
    private float power;

    internal SoundChannel(Mixer mixer) => this.mixer = mixer;

    public float Volume
    {
        get;
        set => (field, power) = (value, 0); // what was heard before tells nothing about the new volume
    } = 1;

    public bool IsPlaying
    {
        get
        {
            lock (mixer.Gate) return playing.Count > 0;
        }
    }

    /// <summary>What sounds now.</summary>
    public IReadOnlyList<SoundClip> Clips
    {
        get
        {
            lock (mixer.Gate) return [.. playing.Select(one => one.Playback.Clip)];
        }
    }

    /// <param name="speed">A higher one also makes the tone higher.</param>
    public void Play(SoundClip clip, float scale = 1, float speed = 1)
    {
        lock (mixer.Gate) playing.Add((new Playback(clip, speed: speed), scale));
    }

    /// <summary>Cuts off all that still sounds.</summary>
    public void StopAll()
    {
        lock (mixer.Gate)
        {
            leaving.AddRange(playing.Select(one => one.Playback));
            playing.Clear();
        }
    }

    internal void AddTo(Span<Vector2> target)
    {
        Span<Vector2> chunk = stackalloc Vector2[512];
        for (; target.Length > 0; target = target[Math.Min(chunk.Length, target.Length)..])
        {
            var frames = chunk[..Math.Min(chunk.Length, target.Length)];
            frames.Clear();
            Mix(frames);
            Level(frames);
            for (var i = 0; i < frames.Length; i++) target[i] += frames[i];
        }
    }

    private void Mix(Span<Vector2> target)
    {
        Mixer.FadeOut(leaving, target);
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            var (playback, scale) = playing[i];
            playback.AddTo(target, Volume * scale);
            if (playback.IsOver) playing.RemoveAt(i);
        }
    }

    /// <summary>Holds down what piles up. The first stroke of a blow is over before that begins.</summary>
    private void Level(Span<Vector2> frames)
    {
        var most = MaxPower * Volume * Volume;
        foreach (ref var frame in frames)
        {
            middle += (frame - middle) * ToMiddle;
            power += ((frame + (frame - middle) * Brightness).LengthSquared() - power) * ToLoudness;
            if (power > most) frame *= MathF.Sqrt(most / power);
        }
    }
}

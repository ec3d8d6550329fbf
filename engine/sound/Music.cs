using System.Numerics;

namespace Corvane3.Engine.Sound;

/// <summary>The one source of music: it plays a clip, from any place, round a loop.</summary>
public sealed class Music
{
    private readonly Mixer mixer;
    private readonly List<Playback> leaving = [];
    private Playback? playback;
    private (double Start, double End)? loop;

    internal Music(Mixer mixer) => this.mixer = mixer;

    public float Volume { get; set; } = 1;

    public SoundClip? Clip => playback?.Clip;

    public bool IsPlaying => playback is { IsOver: false };

    /// <summary>Seconds since the start of the clip.</summary>
    public double Position
    {
        get
        {
            lock (mixer.Gate) return playback is null ? 0 : (double)playback.Position / playback.Clip.Rate;
        }
        set
        {
            if (Clip is { } clip) Play(clip, value, loop);
        }
    }

    /// <summary>Takes the place of what played before. With a loop it jumps back to its start whenever it reaches its end.</summary>
    public void Play(SoundClip clip, double from = 0, (double Start, double End)? loop = null)
    {
        lock (mixer.Gate)
        {
            Stop();
            this.loop = loop;
            playback = new Playback(clip, Frame(from))
            {
                Loop = loop is { } round ? (Frame(round.Start), Frame(round.End)) : null,
            };
        }

        long Frame(double seconds) => (long)Math.Round(seconds * clip.Rate);
    }

    public void Stop()
    {
        lock (mixer.Gate)
        {
            if (playback is not null) leaving.Add(playback);
            playback = null;
        }
    }

    internal void AddTo(Span<Vector2> target)
    {
        Mixer.FadeOut(leaving, target);
        playback?.AddTo(target, Volume);
    }
}

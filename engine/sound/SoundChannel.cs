using System.Numerics;

namespace Corvane3.Engine.Sound;

/// <summary>Plays any number of clips at once, each one time, under a common volume.</summary>
public sealed class SoundChannel
{
    private readonly Mixer mixer;
    private readonly List<(Playback Playback, float Scale)> playing = [];

    internal SoundChannel(Mixer mixer) => this.mixer = mixer;

    public float Volume { get; set; } = 1;

    public bool IsPlaying
    {
        get
        {
            lock (mixer.Gate) return playing.Count > 0;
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
            foreach (var (playback, _) in playing) mixer.LetGo(playback);
            playing.Clear();
        }
    }

    internal void AddTo(Span<Vector2> target)
    {
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            var (playback, scale) = playing[i];
            playback.AddTo(target, Volume * scale);
            if (playback.IsOver) playing.RemoveAt(i);
        }
    }
}

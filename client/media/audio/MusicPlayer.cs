using Corvane3.Engine;
using Corvane3.Engine.Sound;
using Corvane3.Loop;

namespace Corvane3.Media;

/// <summary>
/// Changes from one music to the next: it loads first and then fades out what plays. The newest wish that can be met
/// counts, however late an older one comes in.
/// </summary>
internal sealed class MusicPlayer(Music music, Func<string, Task<SoundClip?>> load)
{
    private const double SecondsToChange = 0.2, SecondsToStop = 0.5;

    private int lastWish, metWish;
    private Tween? fading;
    private float share = 1, volume = 1;

    /// <summary>How loud the last track is meant to be beside others.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>What the user set, from 0 to 1.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            Share = share;
        }
    }

    private float Share
    {
        get => share;
        set
        {
            share = value;
            music.Volume = Scale * volume * share;
        }
    }

    /// <summary>The loop of the clip is asked for just before it plays.</summary>
    public async Task Play(string address, float scale, Func<SoundClip, (double Start, double End)> loop)
    {
        var wish = ++lastWish;
        var clip = await load(address);
        if (clip is null || wish < metWish) return;
        metWish = wish;
        if (music.IsPlaying) await FadeOut(SecondsToChange);
        if (wish != metWish) return;
        Scale = scale;
        music.Play(clip, loop: loop(clip));
        Share = 1;
        ProcessMemory.Collect(); // the track before took 20 MB or more
    }

    public async Task Stop()
    {
        var wish = metWish = ++lastWish;
        await FadeOut(SecondsToStop);
        if (wish != metWish) return;
        music.Stop();
        Share = 1;
    }

    private async Task FadeOut(double seconds)
    {
        fading?.Kill();
        fading = Tween.To(this, static player => player.Share, static (player, share) => player.Share = share, 0f, seconds).OnRealTime();
        await fading.Ended;
    }
}

using Corvane3.Engine;
using Corvane3.Engine.Sound;
using Corvane3.Loop;

namespace Corvane3.Media;

/// <summary>
/// Changes from one music to the next: it loads first and then fades out what plays. The newest wish that can be met
/// counts, however late an older one comes in. What plays already goes on.
/// </summary>
internal sealed class MusicPlayer(Music music, Func<string, Task<SoundClip?>> load)
{
    private const double SecondsToChange = 0.2, SecondsToStop = 0.5, SecondsToComeBack = 0.8;
    private const string MenuMusic = "BGM_MENU";

    private int lastWish, metWish;
    private Tween? fading;
    private float share = 1, volume = 1;
    private string heard = "";
    private (string Address, double Seconds) left = ("", 0);

    /// <summary>True until music is played for the first time.</summary>
    public bool IsUnused => lastWish == 0;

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

    /// <summary>Plays the clip at this address. Its loop is asked for just before it plays.</summary>
    public async Task Play(string address, float scale, Func<SoundClip, (double Start, double End)> loop)
    {
        var wish = ++lastWish;
        var clip = await load(address);
        if (clip is null || wish < metWish) return;
        metWish = wish;
        if (music.IsPlaying && music.Clip == clip)
        {
            fading?.Kill();
            loop(clip);
            (heard, Scale, Share) = (address, scale, 1);
            return;
        }
        if (music.IsPlaying) await FadeOut(SecondsToChange);
        if (wish != metWish) return;
        fading?.Kill(); // a stop fades out for its time, even if nothing played
        Leave();
        (heard, Scale) = (address, scale);
        var from = address == left.Address ? left.Seconds : 0;
        Share = from > 0 ? 0 : 1;
        music.Play(clip, from, loop(clip));
        if (from > 0) FadeTo(1, SecondsToComeBack);
        ProcessMemory.Collect(); // the track before took 20 MB or more
    }

    public async Task Stop()
    {
        var wish = metWish = ++lastWish;
        await FadeOut(SecondsToStop);
        if (wish != metWish) return;
        Leave();
        music.Stop();
        Share = 1;
    }

    private Task FadeOut(double seconds) => FadeTo(0, seconds).Ended;

    private Tween FadeTo(float target, double seconds)
    {
        fading?.Kill();
        return fading = Tween.To(this, static player => player.Share, static (player, share) => player.Share = share, target, seconds).OnRealTime();
    }

    /// <summary>Remembers where the menu's music was left, so that it goes on there later. All other music begins anew.</summary>
    private void Leave()
    {
        if (music.IsPlaying && heard.StartsWith(MenuMusic, StringComparison.Ordinal)) left = (heard, music.Position);
    }
}

using Corvane3.Engine.Sound;
using Corvane3.Loop;

namespace Corvane3;

public sealed partial class AudioManager
{
    public const string BGM_MENU_MAIN = "BGM_MENU_01";

    private const string BGM_MENU_MORNING = "BGM_MENU_02";

    private string track = "", menu = BGM_MENU_MAIN;
    private (float Start, float End) loop = (0, 10);

    /// <summary>The track that was begun last.</summary>
    public static string currentBGM => Current?.track ?? "";

    [Contract] public static float loopStart => Current?.loop.Start ?? 0;

    public static float loopEnd => Current?.loop.End ?? 10;

    [Contract] public static float currentBGMScale => Current?.musicPlayer!.Scale ?? 1;

    /// <summary>Fades out what plays and begins a track, as soon as it is loaded. What is missing changes nothing.</summary>
    public static void PlayBGM(string path, float volumeScale = 1)
    {
        if (Current is { } manager) manager.musicPlayer!.Play(path, volumeScale, clip => manager.Begin(path, clip)).Forget();
    }

    /// <summary>Goes back to the music of the menus.</summary>
    /// <param name="changes">The other of the two pieces, as after each duel.</param>
    public static void PlayMenuBGM(bool changes = false)
    {
        if (Current is not { } manager) return;
        if (changes) manager.menu = manager.menu == BGM_MENU_MAIN ? BGM_MENU_MORNING : BGM_MENU_MAIN;
        PlayBGM(manager.menu);
    }

    public static void StopBGM() => Current?.musicPlayer!.Stop().Forget();

    /// <summary>Records the track and the part that repeats: all but the last second, if nothing else is known.</summary>
    public static void SetCurrentBGM(string bgm, float bgmLength)
    {
        if (Current is not { } manager) return;
        manager.track = bgm;
        manager.loop = loops.FirstOrDefault(known => known.name == bgm) is { name: not null } row && row.endTime <= bgmLength
            ? (row.startTime, row.endTime)
            : (0, MathF.Max(bgmLength - 1, 0));
    }

    internal bool IsMusicPlaying => mixer is { Music.IsPlaying: true };

    private (double Start, double End) Begin(string path, SoundClip clip)
    {
        SetCurrentBGM(path, (float)clip.Seconds);
        if (clip.Loop is not { } own) return loop;
        loop = ((float)own.Start, (float)own.End);
        return own;
    }
}

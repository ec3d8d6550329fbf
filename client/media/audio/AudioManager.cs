using Corvane3.Data;
using Corvane3.Engine;
using Corvane3.Engine.Sound;
using Corvane3.Loop;
using Corvane3.Media;
using Corvane3.UI;

namespace Corvane3;

/// <summary>
/// Plays everything that is heard: music with its loops, sound effects and voices, by address. Its static names are silent without a program.
/// </summary>
public sealed partial class AudioManager : Manager, ISounds, INamedSounds
{
    /// <summary>The sounds that the menu needs first. They are made ahead of time.</summary>
    private static readonly string[] FirstEffects = ["SE_MENU_SELECT_01", "SE_MENU_DECIDE", "SE_MENU_CANCEL"];

    private Mixer? mixer;
    private SoundStore? store;
    private MusicPlayer? musicPlayer;
    private EffectPlayer? effects;

    /// <summary>The music that is heard, for who wants to look inside.</summary>
    public Music Heard => mixer!.Music;

    private static AudioManager? Current => Program.Current?.audio_ is { mixer: not null } manager ? manager : null;

    /// <summary>Says what is heard and where the sounds lie, before the manager starts.</summary>
    public void Connect(Mixer to, SoundStore from)
    {
        (mixer, store) = (to, from);
        musicPlayer = new MusicPlayer(to.Music, from.LoadAsync);
        effects = new EffectPlayer(to.Effects, from.Has, from.LoadAsync);
    }

    public override void Initialize()
    {
        ApplyStoredVolumes();
        BeginMenuMusicAsync().Forget();
        foreach (var effect in FirstEffects) store!.LoadAsync(effect).Forget();
    }

    public static void ApplyStoredVolumes()
    {
        SetBGMVol(Config.Get(ClientOptions.BgmVol));
        SetSeVol(Config.Get(ClientOptions.SEVol));
        SetVoiceVol(Config.Get(ClientOptions.VoiceVol));
    }

    public static void SetBGMVol(float vol)
    {
        if (Current is { } manager) manager.musicPlayer!.Volume = vol;
    }

    public static void SetSeVol(float vol)
    {
        if (Current is { } manager) manager.mixer!.Effects.Volume = vol;
    }

    public static void SetVoiceVol(float vol)
    {
        if (Current is { } manager) manager.mixer!.Voices.Volume = vol;
    }

    public static void PlayVoice(SoundClip clip) => Current?.mixer!.Voices.Play(clip);

    /// <summary>Plays a voice that comes with the game, such as "VOICE/VoiceSample".</summary>
    public static void PlayVoiceByResourcePath(string path) => Current?.PlayVoiceAsync(path).Forget();

    /// <summary>Loads a sound file of the data folder, of whatever format. Null if it is missing or cannot be decoded.</summary>
    public static async Task<SoundClip?> LoadAudioFileUniAsync(string path)
    {
        var file = DataFolder.Current.PathOf(path);
        if (!File.Exists(file)) return null;
        var clip = await SoundClip.LoadAsync(file, static path => DataFile.ReadBytes(path));
        return clip.IsSilent ? null : clip;
    }

    void ISounds.PlaySE(string label, float volume) => PlaySE(label, volume);

    bool ISounds.HasSE(string label) => effects!.Has(label);

    /// <summary>Motions and timelines anywhere in the scene find their sounds here.</summary>
    void INamedSounds.Play(string address, float volume) => PlaySE(address, volume);

    void ISounds.PlayVoiceByResourcePath(string path) => PlayVoiceByResourcePath(path);

    /// <summary>
    /// Starts the menu's music once the menu is there, since the very first start has to make it. Returning the memory that a start takes stops all threads, so
    /// that is done before anything plays.
    /// </summary>
    private async Task BeginMenuMusicAsync()
    {
        await Frame.Until(() => Program.Current?.BootScreen is null);
        var music = await store!.LoadAsync(BGM_MENU_MAIN);
        await Task.Run(ProcessMemory.Release);
        if (musicPlayer!.IsUnused) PlayBGM(BGM_MENU_MAIN);
        GC.KeepAlive(music);
    }

    private async Task PlayVoiceAsync(string path)
    {
        if (store!.Has(path) && await store.LoadAsync(path) is { } clip) PlayVoice(clip);
    }
}

using System.Numerics;
using Corvane3.Loop;
using SDL;

namespace Corvane3.Engine.Sound;

/// <summary>
/// The machine's default sound device. Once open it moves by itself when the default changes. A thread keeps it supplied: the system's
/// own would have to wait whenever the collector stops all managed code, and music would have holes.
/// </summary>
public sealed unsafe class SdlSoundDevice : ISoundDevice
{
    /// <summary>Another program may have held the device.</summary>
    private const long MillisecondsUntilAskedAgain = 30_000;

    /// <summary>How many samples are mixed ahead. Music may react late to a change of volume; the sound of a click must not be late.</summary>
    private const int MusicAhead = Mixer.Rate / 4, SoundsAhead = Mixer.Rate / 25;

    private const int MillisecondsBetweenDeliveries = 5;

    /// <summary>The sound server is gone if no device has taken samples for so long. A virtual one can need 2 s before it takes its first.</summary>
    private const int MillisecondsUntilLost = 4000;

    /// <summary>Closing a device waits for a suspended sound server. The end of the game does not.</summary>
    private const int MillisecondsToClose = 1000;

    /// <summary>The system adds music and sounds, so they leave room for each other.</summary>
    private const float Gain = 0.8f;

    private SDL_AudioDeviceID device;
    private SDL_AudioStream* music, sounds;
    private Thread? supplier;
    private volatile bool isClosing;
    private bool isReady;
    private int devicesThatFailed = -1;
    private long failedAt;

    public bool IsOpen => supplier is { IsAlive: true };

    public bool TryOpen(Mixer mixer)
    {
        if (IsOpen) return true;
        if (supplier is not null) Quit(); // a sound server that was restarted is only found anew
        isReady = isReady || SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        var devices = CountDevices();
        var isNew = devices != devicesThatFailed || Environment.TickCount64 - failedAt > MillisecondsUntilAskedAgain;
        return isNew && (Open(mixer) || Fail(devices));
    }

    public void Dispose()
    {
        isClosing = true;
        if (supplier?.Join(MillisecondsToClose) != false) Quit();
    }

    private void Quit()
    {
        supplier = null;
        SDL3.SDL_PumpEvents(); // what it has yet to do about lost devices would find them freed
        if (isReady) SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        isReady = false;
    }

    private bool Open(Mixer mixer)
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "1024"); // it takes so many at once; fewer run out on a busy machine
        var format = new SDL_AudioSpec { format = SDL3.SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        device = SDL3.SDL_OpenAudioDevice(SDL3.SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format);
        if (device == 0) return false;
        music = SDL3.SDL_CreateAudioStream(&format, &format);
        sounds = SDL3.SDL_CreateAudioStream(&format, &format);
        if (!SDL3.SDL_BindAudioStream(device, music) || !SDL3.SDL_BindAudioStream(device, sounds))
        {
            Close();
            return false;
        }
        SDL3.SDL_SetAudioDeviceGain(device, Gain);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, SDL3.SDL_GetCurrentAudioDriver()); // any other would block the device for a sound server that restarts
        supplier = new Thread(() => Supply(mixer)) { Name = "Sound", IsBackground = true };
        supplier.Start();
        return true;
    }

    private void Close()
    {
        if (device == 0) return;
        SDL3.SDL_DestroyAudioStream(music);
        SDL3.SDL_DestroyAudioStream(sounds);
        SDL3.SDL_CloseAudioDevice(device);
        device = 0;
    }

    private void Supply(Mixer mixer)
    {
        SDL3.SDL_SetCurrentThreadPriority(SDL_ThreadPriority.SDL_THREAD_PRIORITY_TIME_CRITICAL);
        Span<Vector2> frames = stackalloc Vector2[256];
        var heard = Environment.TickCount64;
        for (; !isClosing && Environment.TickCount64 - heard < MillisecondsUntilLost; Thread.Sleep(MillisecondsBetweenDeliveries))
        {
            while (IsShort(sounds, SoundsAhead))
            {
                frames.Clear();
                mixer.AddSounds(frames);
                Deliver(sounds, frames);
            }
            while (IsShort(music, MusicAhead))
            {
                frames.Clear();
                mixer.AddMusic(frames);
                Deliver(music, frames);
                if (CountDevices() > 0) heard = Environment.TickCount64;
            }
        }
        Close();
    }

    private static bool IsShort(SDL_AudioStream* stream, int frames) =>
        SDL3.SDL_GetAudioStreamQueued(stream) is >= 0 and var bytes && bytes < frames * sizeof(Vector2);

    private static void Deliver(SDL_AudioStream* stream, Span<Vector2> frames)
    {
        foreach (ref var frame in frames) frame = Mixer.Limit(frame);
        fixed (Vector2* data = frames) SDL3.SDL_PutAudioStreamData(stream, (nint)data, frames.Length * sizeof(Vector2));
    }

    private static int CountDevices()
    {
        var count = 0;
        SDL3.SDL_free(SDL3.SDL_GetAudioPlaybackDevices(&count));
        return count;
    }

    /// <summary>Notes that so many devices failed. They are not asked again for a while: the system's sound library complains aloud every time.</summary>
    private bool Fail(int devices)
    {
        if (devices != devicesThatFailed) Log.Info($"No sound for now: {SDL3.SDL_GetError()}");
        (devicesThatFailed, failedAt) = (devices, Environment.TickCount64);
        return false;
    }
}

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

    /// <summary>The system adds music and sounds, so they leave room for each other.</summary>
    private const float Gain = 0.8f;

    private SDL_AudioDeviceID device;
    private SDL_AudioStream* music, sounds;
    private Thread? supplier;
    private volatile bool isClosing;
    private bool isReady;
    private int[]? devicesThatFailed;
    private long failedAt;

    public bool IsOpen => supplier is not null;

    public bool TryOpen(Mixer mixer)
    {
        if (IsOpen) return true;
        isReady = isReady || SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        var devices = Devices();
        var isNew = !devices.SequenceEqual(devicesThatFailed ?? [-1]) || Environment.TickCount64 - failedAt > MillisecondsUntilAskedAgain;
        return isNew && (Open(mixer) || Fail(devices));
    }

    public void Dispose()
    {
        isClosing = true;
        supplier?.Join();
        supplier = null;
        Close();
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
        for (; !isClosing; Thread.Sleep(MillisecondsBetweenDeliveries))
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
            }
        }
    }

    private static bool IsShort(SDL_AudioStream* stream, int frames) =>
        SDL3.SDL_GetAudioStreamQueued(stream) is >= 0 and var bytes && bytes < frames * sizeof(Vector2);

    private static void Deliver(SDL_AudioStream* stream, Span<Vector2> frames)
    {
        foreach (ref var frame in frames) frame = Mixer.Limit(frame);
        fixed (Vector2* data = frames) SDL3.SDL_PutAudioStreamData(stream, (nint)data, frames.Length * sizeof(Vector2));
    }

    private static int[] Devices()
    {
        using var devices = SDL3.SDL_GetAudioPlaybackDevices();
        var ids = new int[devices?.Count ?? 0];
        for (var i = 0; i < ids.Length; i++) ids[i] = (int)devices![i];
        return ids;
    }

    /// <summary>Notes that these devices failed. They are not asked again for a while: the system's sound library complains aloud every time.</summary>
    private bool Fail(int[] devices)
    {
        var isKnown = devices.SequenceEqual(devicesThatFailed ?? [-1]);
        (devicesThatFailed, failedAt) = (devices, Environment.TickCount64);
        if (!isKnown) Log.Info($"No sound for now: {SDL3.SDL_GetError()}");
        return false;
    }
}

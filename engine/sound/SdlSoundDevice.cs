using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Corvane3.Loop;
using SDL;

namespace Corvane3.Engine.Sound;

/// <summary>The machine's default sound device. Once open it moves by itself when the default changes.</summary>
public sealed unsafe class SdlSoundDevice : ISoundDevice
{
    /// <summary>Another program may have held the device.</summary>
    private const long MillisecondsUntilAskedAgain = 30_000;

    private SDL_AudioStream* stream;
    private GCHandle source;
    private bool isReady;
    private int[]? devicesThatFailed;
    private long failedAt;

    public bool IsOpen => stream != null;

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
        if (stream != null)
        {
            SDL3.SDL_DestroyAudioStream(stream);
            stream = null;
            source.Free();
        }
        if (isReady) SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        isReady = false;
    }

    private bool Open(Mixer mixer)
    {
        var format = new SDL_AudioSpec { format = SDL3.SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        source = GCHandle.Alloc(mixer);
        stream = SDL3.SDL_OpenAudioDeviceStream(
            SDL3.SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(source));
        if (stream != null) return SDL3.SDL_ResumeAudioStreamDevice(stream);
        source.Free();
        return false;
    }

    private static int[] Devices()
    {
        using var devices = SDL3.SDL_GetAudioPlaybackDevices();
        var ids = new int[devices?.Count ?? 0];
        for (var i = 0; i < ids.Length; i++) ids[i] = (int)devices![i];
        return ids;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint source, SDL_AudioStream* stream, int wanted, int total)
    {
        var mixer = (Mixer)GCHandle.FromIntPtr(source).Target!;
        var frames = stackalloc Vector2[512];
        while (wanted > 0)
        {
            var count = Math.Min((wanted + sizeof(Vector2) - 1) / sizeof(Vector2), 512);
            mixer.Read(new Span<Vector2>(frames, count));
            SDL3.SDL_PutAudioStreamData(stream, (nint)frames, count * sizeof(Vector2));
            wanted -= count * sizeof(Vector2);
        }
    }

    /// <summary>The same devices are not asked again for a while: the system's sound library complains aloud every time.</summary>
    private bool Fail(int[] devices)
    {
        var isKnown = devices.SequenceEqual(devicesThatFailed ?? [-1]);
        (devicesThatFailed, failedAt) = (devices, Environment.TickCount64);
        if (!isKnown) Log.Info($"No sound for now: {SDL3.SDL_GetError()}");
        return false;
    }
}

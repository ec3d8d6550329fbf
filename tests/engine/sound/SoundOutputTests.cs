using Corvane3.Engine.Sound;
using Corvane3.Loop;
using SDL;

namespace Corvane3.Tests.Engine.Sound;

public class SoundOutputTests
{
    [Fact]
    public void Without_a_device_time_passes_for_sounds_until_one_appears()
    {
        using var loop = FrameLoop.CreateManual();
        var device = new Device();
        using var output = new SoundOutput(loop, device);
        output.Mixer.Music.Play(SoundClip.Silent("rest", 60));
        loop.Advance(10);
        Assert.Equal(10, output.Mixer.Music.Position, 0.02);
        device.IsThere = true;
        loop.Advance(10);
        Assert.True(device.IsOpen);
        Assert.InRange(output.Mixer.Music.Position, 10, 12.1);
    }

    [Fact]
    public void The_machines_device_pulls_sound_by_itself()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy");
        var mixer = new Mixer();
        mixer.Effects.Play(SoundClip.Silent("rest", 0.02));
        using var device = new SdlSoundDevice();
        Assert.True(device.TryOpen(mixer));
        WaitUntil(() => !mixer.Effects.IsPlaying);
    }

    private sealed class Device : ISoundDevice
    {
        public bool IsThere { get; set; }

        public bool IsOpen { get; private set; }

        public bool TryOpen(Mixer mixer) => IsOpen = IsThere;

        public void Dispose() { }
    }
}

using Corvane3.Engine.Sound;

namespace Corvane3.Tests.Engine.Sound;

public class SoundClipTests
{
    public static TheoryData<string, byte[], double, float, float> Files => new()
    {
        { "8 bits", Sounds.Wav(1, 8, 8000, 800, [192], [64]), 0.1, 0.5f, -0.5f },
        { "16 bits, one ear for both", Sounds.Wav(1, 16, 48000, 4800, [0, 0x40]), 0.1, 0.5f, 0.5f },
        { "24 bits", Sounds.Wav(1, 24, 44100, 4410, [0, 0, 0x20], [0, 0, 0xC0]), 0.1, 0.25f, -0.5f },
        { "32 bits", Sounds.Wav(1, 32, 96000, 9600, [0, 0, 0, 0x40], [0, 0, 0, 0]), 0.1, 0.5f, 0 },
        { "floats", Sounds.Wav(3, 32, 48000, 4800, BitConverter.GetBytes(0.5f), BitConverter.GetBytes(-0.1f)), 0.1, 0.5f, -0.1f },
        { "samples of an unknown kind", Sounds.Wav(17, 4, 8000, 800, [192, 64]), 0.1, 0, 0 },
        { "a rate that no sound has", Sounds.Wav(1, 8, int.MaxValue, 4800, [192]), 0, 0, 0 },
        { "Ogg with Opus in it", Opus(), 0.23, 0, 0 },
        { "Ogg with nothing behind its head", HeadOfVorbis(), 0, 0, 0 },
        { "Ogg that claims to last for days", Sounds.Endless, 0, 0, 0 },
        { "Ogg that the decoder would search for ever", HeadsWithinPages(), 0, 0, 0 },
        { "no sound at all", "hello"u8.ToArray(), 0, 0, 0 },
        { "cut off in its head", Sounds.Steady(1, 1)[..30], 0, 0, 0 },
    };

    [Theory]
    [MemberData(nameof(Files))]
    public void Every_file_lasts_its_time_and_sounds_if_it_can(string name, byte[] file, double seconds, float left, float right)
    {
        var clip = SoundClip.Decode(name, file);
        Assert.Equal(seconds, clip.Seconds, 0.001);
        Assert.Equal((left, right) == default, clip.IsSilent);
        var mixer = new Mixer();
        mixer.Music.Play(clip); // as it is: effects that are too loud would be held down
        var middle = mixer.Hear(0.1)[2400];
        Assert.Equal((left, right), (MathF.Round(middle.X, 3), MathF.Round(middle.Y, 3)));
        mixer.Hear(seconds);
        Assert.False(mixer.Music.IsPlaying);
    }

    [Fact]
    public void Vorbis_keeps_its_pitch_at_the_rate_of_the_mixer()
    {
        var mixer = new Mixer();
        mixer.Music.Play(SoundClip.Decode("left", Sounds.Left));
        var heard = mixer.Hear(0.25)[2400..9600];
        Assert.InRange(heard.Swings(), 65, 67);
        Assert.InRange(heard.Max(frame => frame.X), 0.45f, 0.55f);
        Assert.InRange(heard.Max(frame => frame.Y), -0.01f, 0.01f);
    }

    [Fact]
    public async Task A_missing_file_is_a_silent_clip()
    {
        var clip = await SoundClip.LoadAsync(Path.Combine(AppContext.BaseDirectory, "no such sound.ogg"), File.ReadAllBytes);
        Assert.Equal((true, 0), (clip.IsSilent, clip.Seconds));
    }

    /// <summary>Samples begin on the third page.</summary>
    private static byte[] HeadOfVorbis()
    {
        var second = 4 + Sounds.Left.AsSpan(4).IndexOf("OggS"u8);
        return Sounds.Left[..(second + 4 + Sounds.Left.AsSpan(second + 4).IndexOf("OggS"u8))];
    }

    /// <summary>Heads of three pages: the second and third lie in the first one, and none is whole.</summary>
    private static byte[] HeadsWithinPages()
    {
        var file = new byte[7535];
        foreach (var head in (int[])[0, 44, 7394]) "OggS"u8.CopyTo(file.AsSpan(head));
        file.AsSpan(66, 29).Fill(255); // the lengths of the pages' parts
        (file[26], file[69], file[70], file[71], file[7420], file[7423]) = (68, 254, 30, 64, 9, 71);
        return file;
    }

    private static byte[] Opus()
    {
        var file = Sounds.Left;
        "OpusHead"u8.CopyTo(file.AsSpan(28));
        return file;
    }
}

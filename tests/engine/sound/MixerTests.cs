using Corvane3.Engine.Sound;

namespace Corvane3.Tests.Engine.Sound;

public class MixerTests
{
    private readonly Mixer mixer = new();

    [Fact]
    public void Effects_add_up_and_are_cut_together_while_voices_go_on()
    {
        var clip = SoundClip.Decode("steady", Sounds.Steady(0.2f, 1));
        for (var i = 0; i < 3; i++) mixer.Effects.Play(clip);
        mixer.Voices.Play(clip, 0.5f);
        Assert.Equal(0.7f, mixer.Hear(0.1).Peak(), 0.001f);
        mixer.Effects.StopAll();
        Assert.Equal(0.1f, mixer.Hear(0.1)[480..].Peak(), 0.001f);
        mixer.Voices.Volume = 0.5f;
        Assert.Equal(0.05f, mixer.Hear(0.1)[480..].Peak(), 0.001f);
        Assert.Equal(0, mixer.Hear(1)[33600..].Peak());
    }

    [Fact]
    public void However_much_sounds_nothing_goes_over_the_top()
    {
        var clip = SoundClip.Decode("steady", Sounds.Steady(0.9f, 1));
        for (var i = 0; i < 50; i++) mixer.Effects.Play(clip);
        Assert.InRange(mixer.Hear(0.1).Peak(), 0.95f, 1);
    }

    /// <summary>The first stroke passes, and what follows is held down, but never one sound alone.</summary>
    [Theory]
    [InlineData(1, 0.1f, 0.1f)]
    [InlineData(6, 0.6f, 0.11f)]
    [InlineData(3, 0.3f, 0.11f)]
    public void Sounds_that_pile_up_are_hardly_louder_than_one(int count, float first, float later)
    {
        var clip = SoundClip.Decode("steady", Sounds.Steady(0.1f, 2));
        for (var i = 0; i < count; i++) mixer.Effects.Play(clip);
        var heard = mixer.Hear(0.8);
        Assert.Equal(first, heard[..480].Peak(), 0.001f);
        Assert.Equal(later, heard[24000..].Peak(), 0.005f);
        mixer.Effects.Volume = 0.5f;
        Assert.Equal(later / 2, mixer.Hear(0.8)[24000..].Peak(), 0.005f);
    }

    [Fact]
    public void Music_goes_round_its_loop_and_can_be_sent_anywhere()
    {
        var clip = SoundClip.Decode("steps", Sounds.Steps);
        Assert.Equal(12, clip.Seconds, 0.01);
        mixer.Music.Play(clip, loop: (2, 5));
        Assert.Equal([1, 2, 3, 4, 5, 3, 4, 5, 3], Enumerable.Range(0, 9).Select(_ => Step()));
        mixer.Music.Position = 1;
        Assert.Equal([2, 3, 4, 5, 3], Enumerable.Range(0, 5).Select(_ => Step()));
        Assert.Equal(3, mixer.Music.Position, 0.02);
        mixer.Music.Play(clip, from: 10);
        Assert.Equal([11, 12, 0], Enumerable.Range(0, 3).Select(_ => Step()));
        Assert.False(mixer.Music.IsPlaying);

        int Step() => (int)Math.Round(mixer.Hear(1)[12000..36000].Swings() / 50.0);
    }

    [Fact]
    public void Every_round_of_a_loop_is_the_same_to_the_sample()
    {
        mixer.Music.Play(SoundClip.Decode("steps", Sounds.Steps), loop: (2, 5));
        mixer.Hear(2);
        var (first, second) = (mixer.Hear(3), mixer.Hear(3));
        Assert.Equal(0, first.Zip(second, (a, b) => a - b).Skip(10).Peak(), 0.0001f);
    }
}

using Corvane3.Engine;
using Corvane3.Media.Synth;

namespace Corvane3.Tests.Client;

public sealed class SoundLibraryTests
{
    [Fact]
    public void Every_effect_is_heard_and_none_is_too_loud()
    {
        foreach (var effect in EffectReader.Read(File.ReadAllText(Content.PathOf("sounds/effects.txt"))))
        {
            var sound = effect.Play(effect.Name.Replace('*', '1'));
            Assert.True(sound.Seconds is > 0.1 and < 3, $"{effect.Name} takes {sound.Seconds} s");
            Assert.InRange(Loudness.Of(sound.Frames) / effect.Loudness, 0.7f, 1.1f);
            foreach (var frame in sound.Frames) Assert.True(MathF.Max(MathF.Abs(frame.X), MathF.Abs(frame.Y)) <= Loudness.Peak, effect.Name);
        }
    }

    [Fact]
    public void Music_goes_round_without_a_seam()
    {
        var tune = TuneReader.Read("test", """
            tempo 107
            for TEST
            low strings loud .5
            high bell loud .5
            start one
            round two one
            [one]
            low D3 | A2
            high D4 . F4+A4 - | %
            [two] .5 to 1
            high . A4! D5? .
            low F3 | - | C3 | %
            """);
        using var sound = TunePlayer.Play(tune);
        var (start, end) = TunePlayer.LoopOf(tune);
        Assert.Equal(6 * 4 * 60 / 107.0, end - start, 3);
        var (from, to) = ((int)(start * Sound.Rate), (int)(end * Sound.Rate));
        var (apart, loud) = (0f, 0f);
        for (var i = -Sound.Rate / 4; i < 0; i++) // from here it jumps from the one to the other
        {
            apart += (sound.Frames[from + i] - sound.Frames[to + i]).LengthSquared();
            loud += sound.Frames[from + i].LengthSquared();
        }
        Assert.True(loud > 0.1f);
        Assert.InRange(apart / loud, 0, 1e-9f);
    }

    [Theory]
    [InlineData("SE_A plain | wood D4", "line 2: there is no colon")]
    [InlineData("SE_A: plain | would D4", "line 2: there is no instrument would")]
    [InlineData("SE_A: plain | wood H4", "line 2: \"H4\" is no tone")]
    [InlineData("SE_A: plain | wood D4 loud", "line 2: \"wood D4 loud\" has a word without a value")]
    public void Mistakes_are_named_with_their_line(string line, string problem) =>
        Assert.StartsWith(problem, Assert.Throws<FormatException>(() => EffectReader.Read($"# effects\n{line}")).Message);
}

using Corvane3.Engine.Sound;
using Corvane3.Loop;
using Corvane3.Media;

namespace Corvane3.Tests.Client;

public sealed class EffectPlayerTests
{
    /// <summary>Each word is a wish, "0.1" passes time, "!NAME" mutes it once.</summary>
    [Theory]
    [InlineData("SE_A SE_A", "SE_A")]
    [InlineData("SE_A SE_B SE_A 0.12 SE_A", "SE_A SE_B SE_A")]
    [InlineData("SE_A 0.05 SE_A 0.12 SE_A", "SE_A SE_A")]
    [InlineData("!SE_A SE_B SE_A SE_A", "SE_B SE_A")]
    [InlineData("SE_B_oneshot", "SE_B")]
    [InlineData("SE_B_ONESHOT SE_C_oneshot SE_C", "SE_B SE_C_oneshot? SE_C?")] // what is missing is asked for, which logs it
    public void Effects_are_played_as_asked(string wishes, string expected)
    {
        using var loop = FrameLoop.CreateManual();
        using var scope = loop.Enter();
        var played = new List<string>();
        var player = new EffectPlayer(new Mixer().Effects, address => address is "SE_A" or "SE_B", address =>
        {
            var isThere = address is "SE_A" or "SE_B";
            played.Add(isThere ? address : address + "?");
            return Task.FromResult(isThere ? SoundClip.Silent(address, 1) : null);
        });
        loop.Advance(1);
        foreach (var wish in wishes.Split(' '))
        {
            if (char.IsDigit(wish[0])) loop.Advance(double.Parse(wish));
            else if (wish[0] == '!') player.NextMute = wish[1..];
            else player.Play(wish, 1);
        }
        Assert.Equal(expected, string.Join(' ', played));
    }

    [Fact]
    public void In_a_row_each_effect_begins_when_the_one_before_is_half_over()
    {
        using var loop = FrameLoop.CreateManual();
        using var scope = loop.Enter();
        var begun = new List<double>();
        var player = new EffectPlayer(new Mixer().Effects, _ => true, address =>
        {
            begun.Add(Math.Round(loop.Clock.Time, 1));
            return Task.FromResult(address == "missing" ? null : SoundClip.Silent(address, 0.8));
        });
        player.PlayRow(["one", "two", "missing", "never"], 1).Forget();
        loop.Advance(3);
        Assert.Equal([0, 0.4, 0.8], begun);
    }
}

using System.Numerics;
using Corvane3.Engine.Sound;
using Corvane3.Loop;
using Corvane3.Media;

namespace Corvane3.Tests.Client;

public sealed class MusicPlayerTests : IDisposable
{
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly LoopScope scope;
    private readonly Mixer mixer = new();
    private readonly Dictionary<string, TaskCompletionSource<SoundClip?>> loads = [];
    private readonly MusicPlayer player;

    public MusicPlayerTests()
    {
        scope = loop.Enter();
        player = new MusicPlayer(mixer.Music, address => (loads[address] = new()).Task);
        Ask("first");
        Arrive("first");
    }

    private string? Heard => mixer.Music.IsPlaying ? mixer.Music.Clip!.Name : null;

    public void Dispose()
    {
        scope.Dispose();
        loop.Dispose();
    }

    [Fact]
    public void What_plays_fades_out_before_the_next_one_begins()
    {
        Ask("second", 0.5f);
        loop.Advance(1);
        Assert.Equal(("first", 1f), (Heard, mixer.Music.Volume)); // still loading

        loads["second"].SetResult(SoundClip.Silent("second", 9));
        loop.Advance(0.1);
        Assert.Equal("first", Heard);
        Assert.InRange(mixer.Music.Volume, 0.01f, 0.99f);

        loop.Advance(0.2);
        player.Volume = 0.8f;
        Assert.Equal(("second", 0.4f), (Heard, mixer.Music.Volume));
    }

    [Fact]
    public void Music_that_is_missing_changes_nothing()
    {
        Ask("lost", 0.2f);
        loads["lost"].SetResult(null);
        loop.Advance(1);
        player.Volume = 0.7f;
        Assert.Equal(("first", 0.7f), (Heard, mixer.Music.Volume));
    }

    [Theory]
    [InlineData("older newer", "newer")]
    [InlineData("newer older", "newer")]
    [InlineData("older", "older")] // the newer one may never come
    public void The_newest_wish_that_can_be_met_counts(string arriving, string expected)
    {
        Ask("older");
        Ask("newer");
        foreach (var address in arriving.Split(' ')) Arrive(address);
        Assert.Equal(expected, Heard);
    }

    [Fact]
    public void Nothing_begins_after_the_stop()
    {
        Ask("late");
        player.Stop().Forget();
        loop.Advance(0.25);
        Assert.Equal("first", Heard);
        loop.Advance(0.5);
        Arrive("late");
        Assert.Null(Heard);
        Assert.Equal(1, mixer.Music.Volume); // ready for the next one
    }

    [Fact]
    public void A_wish_during_the_stop_takes_over_the_fade()
    {
        player.Stop().Forget();
        loop.Advance(0.25);
        Ask("next");
        Arrive("next");
        loop.Advance(1);
        Assert.Equal(("next", 1f), (Heard, mixer.Music.Volume));
    }

    [Fact]
    public void Music_is_heard_that_begins_right_after_silence_was_stopped()
    {
        player.Stop().Forget();
        loop.Advance(1);
        player.Stop().Forget();
        Ask("next");
        Arrive("next");
        loop.Advance(1);
        Assert.Equal(("next", 1f), (Heard, mixer.Music.Volume));
    }

    [Fact]
    public void What_plays_already_goes_on()
    {
        var clip = mixer.Music.Clip!;
        mixer.Read(new Vector2[Mixer.Rate]);
        Ask("first", 0.5f);
        loads["first"].SetResult(clip);
        loop.Advance(0.5);
        Assert.Equal(1, mixer.Music.Position, 2);
        Assert.Equal(0.5f, mixer.Music.Volume);
    }

    [Theory]
    [InlineData("BGM_MENU_01", 1)]
    [InlineData("BGM_DECK", 0)]
    public void Only_menu_music_goes_on_where_it_was_left(string address, double expected)
    {
        Ask(address);
        Arrive(address);
        mixer.Read(new Vector2[Mixer.Rate]);
        Ask("other");
        Arrive("other");
        Ask(address);
        Arrive(address);
        Assert.Equal(expected, mixer.Music.Position, 2);
        loop.Advance(1);
        Assert.Equal(1, mixer.Music.Volume);
    }

    private void Ask(string address, float scale = 1) => player.Play(address, scale, clip => (0, clip.Seconds)).Forget();

    private void Arrive(string address)
    {
        loads[address].SetResult(SoundClip.Silent(address, 9));
        loop.Advance(0.5);
    }
}

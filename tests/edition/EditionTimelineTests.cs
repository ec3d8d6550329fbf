using Birchen;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using LumoSystem.Timeline;

namespace Corvane3.Tests.Edition;

public sealed class EditionTimelineTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void An_active_object_is_there_while_its_clip_plays(bool isKept, int left)
    {
        var clip = new ActiveObjectPlayableAsset { Start = 0.2, Length = 0.5, m_prefab = "duel/InlayTrail", m_name = "hand", m_isFullLifespan = isKept };
        var hand = new Node("Hand", Play(game.Tree.Root, new ActiveObjectTrack { Clips = [clip, new SoundPlayableAsset { startLabel = "SE" }] }).Node);
        game.Wait(0.4);
        Assert.True(Assert.Single(hand.Children).Active);
        game.Wait(1);
        Assert.Equal((left, 0), (hand.Children.Count, hand.Children.Count(child => child.Active)));
        Assert.Equal("SE", game.Heard.Take());
    }

    [Fact]
    public void Event_clips_run_what_the_duel_has_left_for_them()
    {
        using var started = new StartedGame();
        started.Start();
        var calls = "";
        var actions = HandOffs.Of(started.Program.kelcore.Session);
        (actions.startCard, actions.nextEventAction, actions.endingAction) = (() => calls += "S", () => calls += "N", () => calls += "E");
        var next = new EventPlayableAsset { label = "Next", eventList = [new() { label = "WinStart", time = 0.1 }, new() { label = "Other" }] };
        Play(started.Program.container_3D, new TimelineTrack { Clips = [new EventPlayableAsset { label = "StartCard" }, next] });
        started.Wait(0.3);
        Assert.Equal("SNE", calls);
    }

    private static Director Play(Node place, TimelineTrack track)
    {
        var director = new Director { Timeline = new Timeline { Tracks = [track] } };
        new Node("Timeline", new Node("Figure", place)).Add(director);
        return director;
    }
}

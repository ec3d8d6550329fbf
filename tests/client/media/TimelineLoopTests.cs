using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using LumoSystem.Timeline;

namespace Corvane3.Tests.Client;

public sealed class TimelineLoopTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Labels_choose_the_section_that_loops()
    {
        LabelClipEX first = Looping("A", 0), second = Looping("B", 2);
        var director = Play(new LabelTrack { Clips = [first, second, new LabelClip { DisplayName = "End", Start = 4, Length = 1 }] });
        game.Wait(0.1);
        var controller = LabeledPlayableController.Create(director);
        game.Wait(2.5);
        controller.PlayLabel("Nowhere", second);
        game.Wait(2.5);
        Assert.InRange(director.Time, 0, 1);

        controller.PlayLabel("B", second);
        game.Wait(2.5);
        Assert.InRange(director.Time, 2, 3);

        controller.PlayLabel("End", null);
        game.Wait(1.2);
        Assert.False(director.IsPlaying);

        static LabelClipEX Looping(string name, double start) => new() { DisplayName = name, Start = start, Length = 1, wrapmode = LabelDirectorWrapMode.Loop };
    }

    [Fact]
    public void A_stopped_loop_plays_its_exit()
    {
        var director = Play(new LoopTrack { Clips = [new LoopClip { Start = 0.2, Length = 0.5 }, new TimelineClip { Start = 0.7, Length = 0.3 }] });
        var manager = director.Node.Add<LoopTrackManager>();
        game.Wait(3);
        Assert.True(director.IsPlaying);
        manager.StopLoop();
        game.Wait(0.9);
        Assert.False(director.IsPlaying);
    }

    private Director Play(TimelineTrack track)
    {
        var director = new Director { Timeline = new Timeline { Tracks = [track] } };
        new Node("Timeline", new Node("Figure", game.Tree.Root)).Add(director);
        return director;
    }
}

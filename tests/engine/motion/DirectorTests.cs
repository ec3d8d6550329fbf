using Corvane3.Engine.Motion;
using Corvane3.Engine.Particles;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Tests.Engine.Motion;

public sealed class DirectorTests : IDisposable
{
    private readonly TestScene scene = new();
    private readonly Node stage;
    private readonly List<string> heard;
    private readonly Timeline timeline = new();

    public DirectorTests()
    {
        var receiver = scene.Tree.Root.Add<Receiver>();
        heard = receiver.Heard;
        stage = new Node("Stage") { Active = false };
        stage.SetParent(scene.Tree.Root);
    }

    public void Dispose() => scene.Dispose();

    [Fact]
    public void Plays_on_activation_and_ends_where_it_began()
    {
        Track("Marks", Event("a", 0), Event("b", 0.5), Event("c", 1));
        var director = Direct();
        scene.Frame(0.1);
        Assert.Equal(["a"], heard);
        Assert.Equal(0, director.Time);
        scene.Frame(0.7);
        Assert.Equal(["a", "b"], heard);
        scene.Frame(0.7);
        Assert.Equal(["a", "b", "c"], heard);
        Assert.Equal((false, 0), (director.IsPlaying, director.Time));
    }

    [Theory]
    [InlineData(1.0, "one two")] // what stands at the target happens, what was passed doesn't
    [InlineData(1.2, "two")] // in the middle of a clip with a length
    [InlineData(2.5, "")]
    public void A_jump_raises_only_what_stands_at_its_target(double target, string expected)
    {
        Track("Marks", Event("early", 0.5), Event("one", 1), Event("two", 1, length: 0.5), new EventClip { Start = 3, DisplayName = "late" });
        var director = Direct();
        scene.Frame(0.1);
        director.Time = target;
        scene.Frame(0.1);
        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void An_event_is_raised_once_a_playing_and_again_in_the_next()
    {
        Track("Marks", Event("e", 0.1), Sound("s", 0.2), new TimelineClip { Length = 1 });
        var director = Direct();
        scene.Loop.Advance(0.5);
        director.Time = 0;
        scene.Loop.Advance(0.5);
        Assert.Equal(["e", "s 1", "s 1"], heard);
        stage.Active = false;
        stage.Active = true;
        scene.Loop.Advance(0.5);
        Assert.Equal(["e", "s 1"], heard[3..]);
    }

    [Fact]
    public void A_stretch_repeats_until_it_is_released()
    {
        Track("Loop", new RepeatClip { Start = 0.5, Length = 0.5, DisplayName = "wait" });
        Track("Sounds", Sound("in", 0.75), Sound("out", 1), Sound("end", 1.5));
        var director = Direct();
        scene.Loop.Advance(2.1, frame: 0.1);
        Assert.Equal(["in 1", "in 1", "in 1"], heard);
        director.Release("other");
        scene.Loop.Advance(0.5, frame: 0.1);
        director.Release("wait");
        scene.Loop.Advance(1.5, frame: 0.1);
        Assert.Equal(["in 1", "in 1", "in 1", "in 1", "out 1", "end 1"], heard);
    }

    [Theory]
    [InlineData(DirectorEnd.Stop, false, 0, "tick 1")]
    [InlineData(DirectorEnd.Hold, true, 1, "tick 1")]
    [InlineData(DirectorEnd.Loop, true, 0.4, "tick 1 tick 1 tick 1")]
    public void At_its_end(DirectorEnd end, bool plays, double time, string sounds)
    {
        Track("Sounds", Sound("tick", 0.25), new TimelineClip { Length = 1 });
        var director = Direct(end);
        scene.Frame();
        scene.Loop.Advance(2.4, frame: 0.1);
        Assert.Equal((plays, sounds), (director.IsPlaying, string.Join(' ', heard)));
        Assert.Equal(time, director.Time, 5);
    }

    [Fact]
    public void Nodes_are_switched_and_values_keyed_and_a_jump_finds_them_as_they_should_be()
    {
        var (beam, card) = (new Node("Beam", stage), new Node("Card", stage));
        timeline.Tracks.Add(new SwitchTrack { Name = "Light", Target = "Beam", Clips = { new TimelineClip { Start = 1, Length = 1 } } });
        timeline.Tracks.Add(
            new KeyTrack { Name = "Move", Target = "Card", Clips = { Keys(0.5, "0:0 1:10", length: 0.5, offset: 0.5), Keys(2, "3", length: 1) } });
        var director = Direct(DirectorEnd.Hold);
        scene.Frame();
        Assert.Equal((false, 0f), (beam.Active, card.Transform.Position.X));
        scene.Loop.Advance(0.75);
        Assert.Equal(7.5, card.Transform.Position.X, 3);
        director.Time = 1.5;
        scene.Frame();
        Assert.Equal((true, 10f), (beam.Active, card.Transform.Position.X));
        director.Time = 2.5;
        scene.Frame();
        Assert.Equal((false, 3f), (beam.Active, card.Transform.Position.X));
        stage.Active = false;
        Assert.Equal(0, card.Transform.Position.X);
    }

    [Fact]
    public void Muted_tracks_are_left_out()
    {
        Track("Three", Sound("three", 0.1));
        Track("Four", Sound("four", 0.1));
        timeline.Tracks[1].IsMuted = true;
        Direct();
        scene.Loop.Advance(0.5);
        Assert.Equal(["three 1"], heard);
    }

    [Fact]
    public void Real_time_passes_when_the_game_stands_still()
    {
        Track("Marks", Event("a", 0.5), new TimelineClip { Length = 1 });
        var director = Direct();
        scene.Loop.Clock.Scale = 0;
        scene.Loop.Advance(0.8);
        Assert.Empty(heard);
        director.Clock = TimeKind.Real;
        scene.Loop.Advance(0.8);
        Assert.Equal(["a"], heard);
    }

    [Fact]
    public void Others_wait_for_a_time_and_for_the_end()
    {
        Track("Marks", new TimelineClip { Length = 1 });
        var director = Direct(DirectorEnd.Loop, plays: false);
        var half = director.WaitToTimeAsync(0.5, needPlay: true);
        var whole = director.AutoDestroy();
        scene.Loop.Advance(0.4);
        Assert.False(half.IsCompleted);
        scene.Loop.Advance(0.2);
        Assert.Equal((true, false), (half.IsCompletedSuccessfully, whole.IsCompleted));
        scene.Loop.Advance(0.6);
        Assert.Equal((true, true), (whole.IsCompletedSuccessfully, stage.IsDestroyed));
        Assert.True(((Director?)null).WaitAsync().IsCompletedSuccessfully);

        using var cancel = new CancellationTokenSource();
        var other = new Node("Other", scene.Tree.Root).Add<Director>();
        other.Timeline = timeline;
        var cancelled = other.WaitAsync(needPlay: true, cancel.Token);
        cancel.Cancel();
        scene.Frame();
        Assert.True(cancelled.IsCanceled);
    }

    /// <summary>So do tracks that hold a stretch until code names the next one.</summary>
    [Fact]
    public void A_track_of_another_kind_may_lead_the_time()
    {
        var track = new HoldingTrack { Clips = { new TimelineClip { Start = 0.5, Length = 0.5 } } };
        timeline.Tracks.Add(track);
        Track("Sounds", Sound("in", 0.6), Sound("out", 1.2), new TimelineClip { Length = 2 });
        var director = Direct();
        scene.Loop.Advance(2, frame: 0.1);
        Assert.Equal(["in 1", "in 1", "in 1"], heard);
        track.IsOpen = true;
        scene.Loop.Advance(2, frame: 0.1);
        Assert.Equal(("out 1", false), (heard[^1], director.IsPlaying));
    }

    [Fact]
    public void A_clip_that_fails_or_ends_the_timeline_holds_up_nobody()
    {
        LoggedErrors.Expect("on purpose");
        Track("Bad", new BrokenClip { Length = 1 }, Sound("after", 0.1), Event("stop", 0.2), Sound("never", 0.2));
        var director = Direct();
        director.Happened.Add(_ => director.Stop());
        var end = director.WaitAsync();
        scene.Loop.Advance(0.5, frame: 0.25);
        Assert.Equal(["after 1", "stop"], heard);
        Assert.True(end.IsCompletedSuccessfully);
    }

    [Fact]
    public void Particles_run_out_behind_their_clip()
    {
        var particles = new Node("Glow", stage).Add<ParticleSystem>();
        (particles.PlaysOnActivation, particles.Life) = (false, 0.5f);
        timeline.Tracks.Add(new TimelineTrack { Target = "Glow", Clips = { new ParticleCue { Start = 0.5, Length = 1 }, new TimelineClip { Length = 3 } } });
        Direct();
        scene.Loop.Advance(0.4);
        Assert.False(particles.IsAlive);
        scene.Loop.Advance(1);
        Assert.True(particles.IsPlaying);
        scene.Loop.Advance(0.3);
        Assert.Equal((false, true), (particles.IsPlaying, particles.IsAlive));
        scene.Loop.Advance(0.5);
        Assert.False(particles.IsAlive);
    }

    private Director Direct(DirectorEnd end = DirectorEnd.Stop, bool plays = true)
    {
        var director = stage.Add<Director>();
        (director.Timeline, director.AtEnd, director.PlaysOnActivation) = (timeline, end, plays);
        director.Happened.Add(heard.Add);
        stage.Active = true;
        return director;
    }

    private void Track(string name, params ReadOnlySpan<TimelineClip> clips) => timeline.Tracks.Add(new TimelineTrack { Name = name, Clips = [.. clips] });

    private static EventClip Event(string name, double start, double length = 0) => new() { DisplayName = name, Start = start, Length = length };

    private static SoundCue Sound(string address, double start) => new() { Sound = address, Start = start };

    private static KeyClip Keys(double start, string curve, double length, double offset = 0) => new()
    {
        Start = start, Length = length, Offset = offset,
        Motion = new MotionClip { Curves = { new MotionCurve { Property = "Position.X", Curve = Curve.Parse(curve) } } },
    };

    private sealed class HoldingTrack : TimelineTrack
    {
        public bool IsOpen { get; set; }

        protected internal override TrackPlayer Play(Director director) => new Player(director, this);

        private sealed class Player(Director director, HoldingTrack track) : TrackPlayer
        {
            protected internal override void OnPrepare()
            {
                if (!track.IsOpen && director.Time > track.Clips[0].End - 0.02) director.Time = track.Clips[0].Start;
            }
        }
    }

    private sealed class BrokenClip : TimelineClip
    {
        protected internal override ClipPlayer Play(Director director, TimelineTrack track) => new Player();

        private sealed class Player : ClipPlayer
        {
            protected internal override void OnFrame(double time) => throw new InvalidOperationException("on purpose");
        }
    }
}

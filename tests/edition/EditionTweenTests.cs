using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using LumoSystem.UI;

namespace Corvane3.Tests.Edition;

public class EditionTweenTests : IDisposable
{
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly SceneTree tree;
    private readonly Probe tween = new() { duration = 1, Enabled = false };

    public EditionTweenTests()
    {
        tree = new SceneTree(loop);
        new Node("Node", tree.Root).Add(tween);
    }

    public void Dispose()
    {
        tree.Dispose();
        loop.Dispose();
    }

    private sealed class Probe : LumoSystem.UI.Tween
    {
        public float Value { get; private set; } = -1;
        public int Captures { get; private set; }
        public override void CaptureFrom() => Captures++;
        public override void OnSetValue(float value) => Value = value;
    }

    [Theory]
    [InlineData(LumoSystem.UI.Tween.Style.Once, 0.5f, 0.5f, false)]
    [InlineData(LumoSystem.UI.Tween.Style.Once, 1.5f, 1, true)]
    [InlineData(LumoSystem.UI.Tween.Style.Loop, 1.25f, 0.25f, false)]
    [InlineData(LumoSystem.UI.Tween.Style.PingPong, 1.5f, 0.5f, false)]
    [InlineData(LumoSystem.UI.Tween.Style.PingPong, 2, 0, true)]
    [InlineData(LumoSystem.UI.Tween.Style.PingPongLoop, 2.25f, 0.25f, false)]
    [InlineData(LumoSystem.UI.Tween.Style.SyncLoop, 3.5f, 0.5f, false)]
    public void A_style_shapes_the_way(LumoSystem.UI.Tween.Style style, float time, float expected, bool ends)
    {
        tween.style = style;
        tween.GotoAndPlay(time);
        Assert.Equal((expected, ends), (tween.Value, tween.IsFinished));
    }

    [Fact]
    public void A_long_frame_adds_little()
    {
        var ends = 0;
        tween.onFinished.Add(_ => ends++);
        tween.Play();
        for (var i = 0; i < 19; i++) loop.Step(0.1);
        Assert.Equal(0, ends);
        for (var i = 0; i < 5; i++) loop.Step(0.1);
        Assert.Equal((1, 1f, false), (ends, tween.Value, tween.Enabled));
        tween.End();
        Assert.Equal(1, ends);
    }

    [Fact]
    public void It_reads_its_start_when_the_wait_is_over()
    {
        (tween.setupWait, tween.startDelay) = (0.2f, 0.3f);
        tween.Play();
        loop.Advance(0.45);
        Assert.Equal((0, -1f), (tween.Captures, tween.Value));
        loop.Advance(0.15);
        Assert.Equal(1, tween.Captures);
        Assert.InRange(tween.Value, 0, 0.2f);
    }

    [Theory]
    [InlineData(LumoSystem.UI.Tween.Easing.BackOut, 0.5f, 1.0877f)]
    [InlineData(LumoSystem.UI.Tween.Easing.BackInOut, 0.25f, -0.0997f)]
    [InlineData(LumoSystem.UI.Tween.Easing.BounceOut, 1, 1)]
    [InlineData(LumoSystem.UI.Tween.Easing.QuartIn, 0.5f, 0.0625f)]
    public void Easings(LumoSystem.UI.Tween.Easing easing, float at, float expected) =>
        Assert.Equal(expected, LumoSystem.UI.Tween.EasingValue(at, easing), 0.001f);

    [Fact]
    public void Labels_play_together()
    {
        var child = new Node("Child", tween.Node);
        var (show, hide) = (new Probe { label = "Show", Enabled = false }, new Probe { label = "Hide", Enabled = false });
        child.Add(show);
        child.Add(hide);
        LumoSystem.UI.Tween.TargetPlayLabel(tween.Node, "Show", children: true);
        Assert.Equal((true, false), (show.IsPlaying(), hide.IsPlaying()));
        Assert.False(LumoSystem.UI.Tween.TargetIsPlaying(tween.Node, "Show"));
        Assert.True(LumoSystem.UI.Tween.TargetIsPlaying(tween.Node, "Show", children: true));
    }

    [Fact]
    public void Steps_go_to_the_even_neighbor()
    {
        var steps = new TweenStepRotation { to = new Vector3(0, 0, 90), step = new Vector3(0, 0, 30), duration = 1 };
        tween.Node.Add(steps);
        steps.GotoAndPause(0.5f);
        Assert.Equal(60, tween.Node.Transform.Angles.Z, 0.01f);
    }
}

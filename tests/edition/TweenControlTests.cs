using Corvane3.Engine.Scene;
using Corvane3.Loop;
using LumoSystem.UI;
using LumoSystem.Utility;

namespace Corvane3.Tests.Edition;

public sealed class TweenControlTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly Node node;

    public TweenControlTests() => node = new Node("Panel", game.Tree.Root);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Launcher_stamps_a_group_and_skips_what_names_no_kind()
    {
        var nested = new TweenGroupInfo { infoList = [new TweenAlphaInfo()] };
        var group = new TweenGroupInfo { prefix = "Main_", suffix = "_In", infoList = [new TweenScaleInfo { label = "Show", to = new(2) }, nested] };
        node.Add(new TweenLauncher { generateTweensOnAwake = true, infoList = [new TweenInfo(), new TweenGenerateInfo(), group] });
        game.Loop.Advance(0.1);
        Assert.Equal("Main_Show_In", Assert.Single(LumoSystem.UI.Tween.GetTweenTarget(node)).label);
        Assert.Equal(2, node.Transform.Scale.X);
    }

    [Fact]
    public void Conductor_plays_labels_in_turn_and_then_removes_its_node()
    {
        var (heard, second) = (new List<string>(), Add("B"));
        Add("A");
        var conductor = TweenConductor.Create(node, node, ["A", "B"], label => heard.Add($"+{label}"), label => heard.Add($"-{label}"), () => heard.Add("end"));
        conductor.destroyOnFinished = true;
        conductor.PlayStart();
        game.Loop.Advance(0.5);
        Assert.False(second.IsPlaying());
        game.Loop.Advance(2);
        Assert.Equal(["+A", "-A", "+B", "-B", "end"], heard);
        Assert.False(node.Alive());
    }

    [Fact]
    public void Container_reports_an_end_once_and_a_stop_never()
    {
        var (container, ends) = (new TweenContainer(), 0);
        container.AddTweens([Add("A")]);
        container.Play("A", () => ends++);
        container.Stop("A");
        Assert.False(container.Update());
        container.Play("A", () => ends++);
        Assert.False(container.Update());
        game.Loop.Advance(1.5);
        Assert.Equal((true, false, 1), (container.Update(), container.Update(), ends));
    }

    [Theory]
    [InlineData(4, 0.25f)]
    [InlineData(0, 1)]
    public void Speed_is_written_from_the_first_durations(float speed, float duration)
    {
        var (tween, writer) = (Add("A"), node.Add<TweenSpeedWriter>());
        writer.WriteSpeed(2);
        writer.WriteSpeed(speed);
        Assert.Equal(duration, tween.duration);
    }

    [Fact]
    public void Transition_without_a_label_waits_for_the_one_before()
    {
        Add("Push_Mobile");
        var view = new TweenViewController { PushLabel = "Push" };
        node.Add(view);
        view.AddLabelSuffix("_Mobile");
        view.CoverLabel = "";
        view.TransitionStart(ViewController.TransitionType.Push);
        view.TransitionStart(ViewController.TransitionType.Cover);
        Assert.False(view.TransitionUpdate(ViewController.TransitionType.Cover));
        game.Loop.Advance(1.5);
        Assert.True(view.TransitionUpdate(ViewController.TransitionType.Cover));
    }

    private TweenScale Add(string label)
    {
        var tween = new TweenScale { label = label, duration = 1, Enabled = false };
        node.Add(tween);
        return tween;
    }
}

using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Tests.Engine.Motion;

public sealed class AnimatorTests : IDisposable
{
    private readonly TestScene scene = new();
    private readonly Node node;
    private readonly Animator animator;

    public AnimatorTests()
    {
        node = new Node("Figure", scene.Tree.Root);
        new Node("Arm", node).Transform.Position = new Vector3(7, 0, 0);
        animator = node.Add<Animator>();
    }

    public void Dispose() => scene.Dispose();

    [Fact]
    public void Curves_reach_places_fields_and_materials_and_leave_the_rest_alone()
    {
        var receiver = node.Add<Receiver>();
        var arm = node.Find("Arm")!;
        animator.Controller = new AnimatorController(Clip("All",
            Key("Arm", "", "Position.Y", "0:0 1:10"), Key("", "Transform", "Scale", "0:1 1:3"),
            Key("", "Receiver", "Glow", "0:0 1:1"), Key("", "Receiver", "Angle", "0:0 1:90"),
            Key("Arm", "Node", "Active", "0:1 0.4:1 0.4:0"),
            Key("Leg", "", "Position.X", "1"), Key("", "Receiver", "Nothing", "1"))); // which there is not
        scene.Frame();
        scene.Loop.Advance(0.5);
        Assert.Equal(new Vector3(7, 5, 0), arm.Transform.Position);
        Assert.Equal(new Vector3(2), node.Transform.Scale);
        Assert.Equal((0.5f, 45.0), (receiver.Glow, receiver.Angle));
        Assert.False(arm.Active);
    }

    /// <summary>A turn beyond 90 degrees about x reads as other angles than were written.</summary>
    [Fact]
    public void One_angle_turns_all_the_way_round()
    {
        animator.Controller = new AnimatorController(Clip("Turn", Key("", "", "Angles.X", "0:0 1:360")));
        scene.Frame();
        scene.Loop.Advance(0.5);
        var up = Vector3.Transform(Vector3.UnitY, node.Transform.Rotation);
        Assert.True(Vector3.Distance(-Vector3.UnitY, up) < 0.01, up.ToString());
    }

    [Fact]
    public void Triggers_bools_and_the_end_of_a_clip_lead_from_state_to_state()
    {
        animator.Controller = Gate();
        var states = new List<string>();
        Look();
        Assert.False(animator.SetTrigger("Sneeze"));
        animator.SetTrigger("Push"); // locked: the trigger waits
        Look();
        animator.SetBool("Unlocked", true);
        Look();
        scene.Loop.Advance(1);
        Look();
        animator.SetTrigger("Reset"); // from every state
        Look();
        Assert.Equal(["Closed", "Closed", "Opening", "Open", "Closed"], states);
        Assert.Equal((true, true, false), (animator.HasState("Open"), animator.HasState("Base.Open"), animator.HasState("Ajar")));

        void Look()
        {
            scene.Frame();
            states.Add(animator.Current().State);
        }
    }

    [Fact]
    public void Time_and_length_follow_the_speeds()
    {
        animator.Controller = Gate();
        animator.Controller.Layers[0].States[1].Speed = 0.5;
        animator.Speed = 2;
        scene.Frame();
        animator.Play("Opening", time: 0.25); // of the clip, which takes two seconds now
        scene.Frame();
        scene.Loop.Advance(0.5);
        var moment = animator.Current();
        Assert.Equal(("Opening", 2), (moment.State, moment.Length));
        Assert.Equal(1.5, moment.Time, 5);
        Assert.Equal(0.75, moment.Progress, 5);
        Assert.Equal(3.75, node.Transform.Position.Y, 3);
    }

    [Fact]
    public void A_change_goes_over_from_what_is_seen_even_in_the_middle_of_another()
    {
        animator.Controller = new AnimatorController(
            Clip("Low", Key("", "", "Position.Y", "0")), Clip("High", Key("", "", "Position.Y", "8")), Clip("Aside", Key("", "", "Position.X", "4")));
        scene.Frame();
        animator.FadeTo("High", 1);
        scene.Frame();
        scene.Loop.Advance(0.5);
        Assert.Equal(4, node.Transform.Position.Y, 3);
        animator.FadeTo("Aside", 1);
        scene.Frame();
        scene.Loop.Advance(0.5);
        Assert.Equal(2, node.Transform.Position.X, 3);
        Assert.Equal(2, node.Transform.Position.Y, 3);
        scene.Loop.Advance(0.6);
        Assert.Equal(new Vector3(4, 0, 0), node.Transform.Position);
    }

    [Fact]
    public void Higher_layers_cover_lower_ones_by_their_weight()
    {
        var controller = new AnimatorController(Clip("Walk", Key("", "", "Position.X", "10"), Key("", "", "Position.Y", "10")));
        controller.Layers.Add(
            new AnimatorLayer { Name = "Lean", Weight = 0.5f, States = { new AnimatorState { Clip = Clip("Lean", Key("", "", "Position.X", "20")) } } });
        animator.Controller = controller;
        scene.Frame();
        Assert.Equal(new Vector3(15, 10, 0), node.Transform.Position);
    }

    [Fact]
    public void One_trigger_moves_all_layers_that_wait_for_it()
    {
        var controller = Gate();
        controller.Layers.Add(new AnimatorLayer { Name = "Sign", States = { new AnimatorState { Name = "Dark" }, new AnimatorState { Name = "Lit" } } });
        controller.Layers[1].States[0].Transitions.Add(new AnimatorTransition { To = "Lit", On = "Push" });
        animator.Controller = controller;
        animator.SetBool("Unlocked", true);
        animator.SetTrigger("Push");
        scene.Frame();
        Assert.Equal(("Opening", "Lit"), (animator.Current().State, animator.Current(1).State));
    }

    [Fact]
    public void What_begins_late_in_a_frame_is_seen_in_it()
    {
        animator.Controller = new AnimatorController(Clip("In", Key("", "", "Scale", "0:0 1:1")));
        node.Active = false;
        scene.Loop.Post(() => node.Active = true); // after the frame steps
        scene.Frame();
        Assert.Equal(0, node.Transform.Scale.X);
        scene.Frame(0.25);
        Assert.Equal(0.25f, node.Transform.Scale.X);
    }

    [Fact]
    public void Events_call_methods_by_name_once_a_round_and_a_failing_one_stops_nothing()
    {
        LoggedErrors.Expect("on purpose");
        var receiver = node.Add<Receiver>();
        var clip = Clip("Loop", Key("", "", "Position.X", "0:0 1:1"));
        clip.Loops = true;
        clip.Events = [Call(0, "Hear", "start"), Call(0.5, "Fail"), Call(0.5, "Count", "12"), Call(0.7, "Missing")];
        animator.Controller = new AnimatorController(clip);
        scene.Frame();
        for (var i = 0; i < 3; i++) scene.Frame(0.8);
        Assert.Equal(["start", "12", "start", "12", "start"], receiver.Heard);
    }

    [Fact]
    public void Switching_off_puts_everything_back_and_on_begins_afresh()
    {
        animator.Controller = Gate();
        scene.Frame();
        animator.Play("Open");
        scene.Frame();
        Assert.Equal(5, node.Transform.Position.Y);
        node.Active = false;
        Assert.Equal(0, node.Transform.Position.Y);
        node.Active = true;
        scene.Frame();
        Assert.Equal("Closed", animator.Current().State);

        animator.KeepsState = true;
        animator.Play("Open");
        node.Active = false;
        node.Active = true;
        scene.Frame();
        Assert.Equal("Open", animator.Current().State);
    }

    [Fact]
    public void A_control_shows_its_state_by_an_animator()
    {
        var box = TestScene.Seen(scene.Top, "Button");
        box.Add<Button>().Look = ControlLook.Animation;
        box.Add<Animator>().Controller = new AnimatorController(
            Clip("Normal", Key("", "", "Scale", "1")), Clip("Highlighted", Key("", "", "Scale", "1.5")));
        scene.Frame();
        scene.Point(0, 0);
        scene.Loop.Advance(1);
        Assert.Equal(1.5f, box.Transform.Scale.X);
        scene.Point(400, 0);
        scene.Loop.Advance(1);
        Assert.Equal(1, box.Transform.Scale.X);
    }

    private static AnimatorController Gate() => new()
    {
        Layers =
        {
            new AnimatorLayer
            {
                States =
                {
                    new AnimatorState { Name = "Closed", Transitions = { new AnimatorTransition { To = "Opening", On = "Push", If = "Unlocked !Broken" } } },
                    new AnimatorState
                    {
                        Name = "Opening", Clip = Clip("Opening", Key("", "", "Position.Y", "0:0 1:5")),
                        Transitions = { new AnimatorTransition { To = "Open", After = 1 } },
                    },
                    new AnimatorState { Name = "Open", Clip = Clip("Open", Key("", "", "Position.Y", "5")) },
                },
                Transitions = { new AnimatorTransition { To = "Closed", On = "Reset" } },
            },
        },
    };

    private static MotionClip Clip(string name, params ReadOnlySpan<MotionCurve> curves) => new() { Name = name, Curves = [.. curves] };

    private static MotionCurve Key(string path, string part, string property, string curve) =>
        new() { Path = path, Part = part, Property = property, Curve = Curve.Parse(curve) };

    private static MotionEvent Call(double time, string method, string? argument = null) => new() { Time = time, Method = method, Argument = argument };
}

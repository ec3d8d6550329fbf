using Birchen.InGameField;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;

namespace Corvane3.Tests.Client;

public sealed class FieldEventTests
{
    [Fact]
    public void An_animation_event_switches_the_parts_whose_names_hold_its_key()
    {
        using var game = new TestGame();
        var figure = new Node("figure", game.Stage);
        Node[] parts = [new("arm_L", figure) { Active = false }, new("leg", figure) { Active = false }];
        var light = new Node("farm_light", parts[1]) { Active = false };
        var receiver = figure.Add<FieldParamEventController_AnimationEventReceiver>();
        receiver.RaiseFromFieldCommandSetBool(null);
        var command = new BoolFieldEventCommandSet { boolFieldEvent = new() { name = "arm_event" }, boolValue = true };
        var clip = new MotionClip { Events = [new() { Method = nameof(receiver.RaiseFromFieldCommandSetBool), Record = command }] };
        figure.Add<Animator>().Controller = new AnimatorController(clip);
        game.Wait();
        Assert.Equal([true, false, true], [parts[0].Active, parts[1].Active, light.Active]);
    }
}

using System.Numerics;
using Birchen.InGameField;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using LumoSystem;

namespace Corvane3.Tests.Client;

public sealed class WorkingClassTests : IDisposable
{
    private readonly TestGame game = new();

    [Fact]
    public void The_auto_scroll_waits_glides_waits_and_begins_again_when_the_content_changes()
    {
        var node = new Node("Window", game.Stage);
        var area = node.Add<ScrollArea>();
        var content = new Node("Content", node);
        content.BecomeFlat();
        (area.Content, node.Rect!.SizeDelta, content.Rect!.SizeDelta) = (content.Rect, new Vector2(100), new Vector2(100, 300));
        node.Add(new ScrollViewAutoScroll { m_ScrollSpeed = 2, m_WaitTimeBegin = 1, m_WaitTimeEnd = 1 });

        foreach (var (seconds, position) in new[] { (0.9, 1), (1.1, 0.5), (1.5, 0), (0.8, 1), (1.7, 0.5) })
        {
            game.Wait(seconds);
            Assert.Equal(position, area.VerticalPosition, 0.06);
        }
        content.Rect.Height = 400;
        game.Wait(0.5);
        Assert.Equal(1, area.VerticalPosition, 0.001);
    }

    [Fact]
    public void The_auto_scroll_stays_idle_without_an_area()
    {
        new Node("Alone", game.Stage).Add<ScrollViewAutoScroll>();
        game.Wait();
    }

    [Fact]
    public void An_animation_event_switches_the_parts_whose_names_hold_its_key()
    {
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

    public void Dispose() => game.Dispose();
}

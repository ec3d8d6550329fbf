using System.Numerics;
using Birchen.InGameField;
using Corvane3.Edition;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;
using LumoGame.Bg;
using LumoSystem;

namespace Corvane3.Tests.Edition;

public sealed class WorkingClassTests : IDisposable
{
    private readonly TestGame game = new();

    private ViewLibrary Views { get; } = new(new ClassRegistry(typeof(Program).Assembly, typeof(ListedClasses).Assembly));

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

    [Theory]
    [InlineData("m_DefaultValue", true)]
    [InlineData("m_MobileValue", false)]
    public void What_belongs_to_the_other_platform_is_removed(string marked, bool stays)
    {
        var part = new PartRecord("PlatformActiveOverrider");
        part.Set("m_SwitchLabel", "Keys");
        part.Set("m_OverrideMode", 1);
        part.Set("m_Active." + marked, true);
        var node = Views.Builder.Build(new NodeTemplate("Hint") { Parts = { part } }, game.Stage);
        game.Wait();
        Assert.Equal(stays, node.Alive());
    }

    [Theory]
    [InlineData("FieldAnimatorController", "SetBool_True", 0)]
    [InlineData("CustomTimelineController", "ClearReplacePrefab", 0)]
    [InlineData("FieldParamEventController_AnimationEventReceiver", "RaiseFromFieldCommandSetInt", 0)]
    [InlineData("ScrollViewAutoScroll", "Misspelled", 2)]
    public void Clips_and_stored_events_may_name_the_operations_of_a_stub(string className, string operation, int warnings)
    {
        var (target, source) = (new PartRecord(className), new PartRecord("ElementObject"));
        var template = new NodeTemplate("figure") { Parts = { target, source } };
        source.Set("callbackVoid", new CallRecord(new PartReference(template, target), operation));
        var lines = new List<string>();
        using (Log.Listen(line => lines.Add(line.Text)))
        {
            var figure = Views.Builder.Build(template, game.Stage, isForeign: true);
            figure.Add<Animator>().Controller = new AnimatorController(new MotionClip { Events = [new() { Method = operation }] });
            game.Wait();
        }
        Assert.Equal(warnings, lines.Count(line => line.Contains(operation)));
    }

    public void Dispose() => game.Dispose();
}

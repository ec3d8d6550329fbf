using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Tests.Engine.Elements;

public sealed class TweenPanelTests : IDisposable
{
    private readonly TestScene scene = new();

    public void Dispose() => scene.Dispose();

    [Fact]
    public void A_panel_comes_by_its_animations_and_switches_itself_off()
    {
        var (panel, part) = Panel();
        scene.Frame();
        Assert.True(part.Transform.Scale.X < 0.5f);
        scene.Loop.Advance(0.3);
        Assert.Equal((Vector3.One, 1), (part.Transform.Scale, part.Get<CanvasGroup>()!.Opacity));

        panel.Hide();
        scene.Loop.Advance(0.3);
        Assert.Equal((0, true), (part.Get<CanvasGroup>()!.Opacity, panel.Node.Active));
        panel.Hide(); // its time counts from here
        scene.Loop.Advance(0.3);
        Assert.True(panel.Node.Active);
        scene.Loop.Advance(0.15);
        Assert.False(panel.Node.Active);
    }

    [Fact]
    public void Without_playing_by_itself_it_waits_in_its_hidden_look()
    {
        var (panel, part) = Panel(autoPlay: false);
        scene.Loop.Advance(0.5);
        Assert.Equal((Vector3.Zero, 0), (part.Transform.Scale, part.Get<CanvasGroup>()!.Opacity));
        panel.Show();
        scene.Loop.Advance(0.5);
        Assert.Equal(Vector3.One, part.Transform.Scale);
    }

    [Fact]
    public void Destruction_stops_the_tweens_of_inactive_children_too()
    {
        var root = TestScene.Box(scene.Top, "root");
        TweenLifecycle.AttachKillOnDestroy(root);
        TweenLifecycle.AttachKillOnDestroy(root);
        Assert.Single(root.Components);
        var child = TestScene.Seen(root, "child");
        var completed = false;
        var tweens = new List<Tween>
        {
            child.Rect!.AnchoredTo(Vector2.One, 1).OnComplete(() => completed = true), child.Get<Picture>()!.FadeTo(0, 1),
        };
        child.Active = false;
        scene.Frame();
        root.DestroyNow();
        Assert.DoesNotContain(tweens, tween => tween.IsActive);
        scene.Loop.Advance(2);
        Assert.False(completed);
        TweenLifecycle.KillAndClear(tweens);
        TweenLifecycle.KillFor(root);
        TweenLifecycle.KillFor(null);
        Assert.Empty(tweens);
    }

    private (TweenPanelManager Panel, Node Part) Panel(bool autoPlay = true)
    {
        var node = Node.Flat("panel");
        var panel = node.Add<TweenPanelManager>();
        panel.autoPlay = autoPlay;
        var part = TestScene.Seen(node, "part");
        part.Add<TweenPanelInitializer>();
        part.Add<CanvasGroup>();
        Animate("Show", TweenKind.Scale, 1);
        Animate("Show", TweenKind.Fade, 1);
        Animate("Hide", TweenKind.Fade, 0);
        Animate("other", TweenKind.Scale, 7);
        node.SetParent(scene.Top);
        return (panel, part);

        void Animate(string id, TweenKind kind, float end)
        {
            var animation = part.Add<TweenAnimation>();
            (animation.Id, animation.Kind, animation.End, animation.Seconds) = (id, kind, new Vector4(end), 0.2f);
        }
    }
}

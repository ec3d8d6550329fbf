using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using LumoSystem.UI;

namespace Corvane3.Tests.Edition;

/// <summary>What each kind does half-way, and where it reads its start.</summary>
public class TweenKindTests
{
    private readonly Node node = Node.Flat("Node");
    private readonly Picture picture;

    public TweenKindTests()
    {
        picture = node.Add<Picture>();
        picture.Tint = new Rgba(0.2f, 0.4f, 0.6f, 0.8f);
        node.Rect!.AnchoredPosition3D = new Vector3(10, 20, 30);
    }

    private T Half<T>(T tween, float at = 0.5f) where T : LumoSystem.UI.Tween
    {
        (tween.duration, tween.Enabled) = (1, false);
        node.Add(tween);
        tween.GotoAndPause(at);
        return tween;
    }

    [Fact]
    public void Fading_changes_the_group_alone_where_there_is_one()
    {
        Half(new TweenAlpha { from = 0, to = 1 });
        Assert.Equal(new Rgba(0.2f, 0.4f, 0.6f, 0.5f), picture.Tint);
        var group = node.Add<CanvasGroup>();
        group.Opacity = 0.4f;
        Half(new TweenAlphaTo { to = 0, isRecusive = true });
        Assert.Equal((0.2f, 0.5f), (group.Opacity, picture.Tint.A));
    }

    [Fact]
    public void Colors_of_a_subtree_start_from_their_own()
    {
        var child = new Node("Child", node).Add<Picture>();
        child.Tint = Rgba.Black;
        Half(new TweenColorTo { to = Rgba.White, isRecusive = true });
        Assert.Equal((0.6f, 0.5f), (picture.Tint.R, child.Tint.R));
        Half(new TweenColorTo { toLabel = "Accent", to = Rgba.White }, 1);
        Assert.Equal(Rgba.Clear, picture.Tint);
    }

    [Fact]
    public void Places_move_on_the_axes_that_are_meant()
    {
        Half(new TweenPositionTarget { from = default, to = new Vector3(100), updateY = true });
        Assert.Equal(new Vector3(10, 50, 30), node.Rect!.AnchoredPosition3D);
        Half(new TweenPositionTo { to = new Vector3(20, 60, 30) });
        Assert.Equal(new Vector3(15, 55, 30), node.Rect.AnchoredPosition3D);
    }

    [Fact]
    public void Scales_stop_at_their_end_and_sides_may_go_beyond()
    {
        Half(new TweenScale { from = Vector3.Zero, to = Vector3.One, easing = LumoSystem.UI.Tween.Easing.BackOut });
        Assert.Equal(1, node.Rect!.Scale.X);
        Half(new TweenStretch { to = new(100, 0, 0, 0), easing = LumoSystem.UI.Tween.Easing.BackOut });
        Assert.Equal(108.77f, node.Rect.OffsetMin.X, 0.01f);
    }

    [Fact]
    public void A_size_is_asked_of_the_layout_where_there_is_one()
    {
        Half(new TweenSize { from = new(0, 0), to = new(200, 80), ignoreHeight = true });
        Assert.Equal(new Vector2(100, 100), node.Rect!.SizeDelta);
        node.Add<LayoutElement>().PreferredWidth = 50;
        Half(new TweenSizeTo { to = new(150, 80) });
        Assert.Equal((100f, 100f), (node.Get<LayoutElement>()!.PreferredWidth, node.Rect.SizeDelta.X));
    }

    [Theory]
    [InlineData("", "50")]
    [InlineData("{0:0.0} LP", "50.0 LP")]
    public void A_text_counts(string format, string expected)
    {
        Half(new TweenCounterText { from = 0, to = 100, format = format });
        node.Add<Label>();
        Half(new TweenCounterText { from = 0, to = 100, format = format });
        Assert.Equal(expected, node.Get<Label>()!.Text);
    }

    [Fact]
    public void The_end_switches_a_node()
    {
        var other = new Node("Other");
        var set = new TweenSet { from = new(), to = new() { scale = new Vector3(3), gameObject = other },
            target = TweenSet.Target.scale | TweenSet.Target.gameObject };
        Half(set);
        Assert.Equal((2f, false), (node.Rect!.Scale.X, other.Active));
        set.GotoAndPause(1);
        Assert.True(other.Active);
    }
}

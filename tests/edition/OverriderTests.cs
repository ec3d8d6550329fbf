using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Tests.Engine;

namespace Corvane3.Tests.Edition;

public sealed class OverriderTests : IDisposable
{
    private readonly TestScene scene = new();

    public void Dispose() => scene.Dispose();

    [Fact]
    public void Another_layout_reaches_hidden_views_too()
    {
        var shown = Sized("shown");
        var hidden = Sized("hidden");
        hidden.Active = false;
        var byDevice = Sized("by device");
        byDevice.Get<PropertyOverrider>()!.decideByUser = false;
        scene.Tree.SetLayout(mobile: true);
        Assert.Equal([20, 20, 10], new[] { shown, hidden, byDevice }.Select(node => node.Rect!.Width));
        scene.Tree.SetLayout(mobile: false, onMobileDevice: true);
        Assert.Equal([10, 10, 20], new[] { shown, hidden, byDevice }.Select(node => node.Rect!.Width));
    }

    [Fact]
    public void A_node_that_only_one_layout_has_comes_back_with_it()
    {
        var node = Node.Flat("mobile only");
        node.Add<PropertyOverrider_Object>().active.m_MobileValue = true;
        node.SetParent(scene.Top);
        Assert.False(node.Active);
        scene.Tree.SetLayout(mobile: true);
        Assert.True(node.Active);
    }

    [Fact]
    public void The_desktops_neighbors_are_those_of_the_control_itself()
    {
        var up = TestScene.Seen(scene.Top, "up").Add<Button>();
        var down = TestScene.Seen(scene.Top, "down").Add<Button>();
        var node = Node.Flat("button");
        var button = node.Add<Button>();
        button.Navigation = new Navigation { Mode = NavigationMode.Explicit, Up = up };
        node.Add<PropertyOverrider_Navigation>().m_Navigation.m_MobileValue = new Navigation { Mode = NavigationMode.Explicit, Down = down };
        node.SetParent(scene.Top);
        scene.Tree.SetLayout(mobile: true);
        Assert.Equal((null, down), (button.Navigation.Up, button.Navigation.Down));
        scene.Tree.SetLayout(mobile: false);
        Assert.Equal((up, null), (button.Navigation.Up, button.Navigation.Down));
    }

    [Fact]
    public void A_count_of_none_leaves_a_grid_its_own()
    {
        var grid = scene.Top.Add<Grid>();
        grid.LimitCount = 4;
        var overrider = scene.Top.Add<PropertyOverrider_GridLayoutGroup>();
        overrider.m_ConstraintCount.m_MobileValue = 3;
        overrider.Override();
        Assert.Equal(4, grid.LimitCount);
        scene.Tree.SetLayout(mobile: true);
        Assert.Equal(3, grid.LimitCount);
    }

    private Node Sized(string name)
    {
        var node = TestScene.Box(scene.Top, name);
        var overrider = new PropertyOverrider_RectTransform();
        overrider.m_SizeDelta.m_DefaultValue = new Vector2(10);
        overrider.m_SizeDelta.m_MobileValue = new Vector2(20);
        node.Add(overrider);
        return node;
    }
}

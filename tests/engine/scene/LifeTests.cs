using Corvane3.Engine.Scene;

namespace Corvane3.Tests.Engine.Scene;

public sealed class LifeTests : IDisposable
{
    private readonly TestScene scene = new();
    private readonly List<string> lines = [];

    public void Dispose() => scene.Dispose();

    [Fact]
    public void All_of_a_subtree_is_created_before_any_of_it_is_enabled()
    {
        var top = new Node("a");
        Keep(top, "a");
        Keep(new Node("b", top), "b");
        Assert.Empty(lines);

        top.SetParent(scene.Top);
        Assert.Equal(["a created", "b created", "a on", "b on"], Said());
        scene.Frame();
        Assert.Equal(["a first", "b first", "a frame", "b frame", "a late", "b late"], Said());
        top.Active = false;
        top.Active = true;
        Assert.Equal(["a off", "b off", "a on", "b on"], Said());
        top.Destroy();
        Assert.True(top.Alive());
        scene.Frame();
        Assert.Equal(["a frame", "b frame", "a late", "b late", "a off", "b off", "a destroyed", "b destroyed"], Said());
        Assert.False(top.Alive());
        Assert.False(top.Children[0].Alive());
    }

    [Fact]
    public void A_node_that_switches_itself_off_while_it_wakes_is_never_enabled()
    {
        var node = new Node("a");
        Keep(node, "a").WhenCreated = () => node.Active = false;
        node.SetParent(scene.Top);
        Assert.Equal(["a created"], Said());
        scene.Frame();
        Assert.Empty(Said());
    }

    [Fact]
    public void Outside_of_the_tree_nothing_happens_to_a_node()
    {
        var node = new Node("a", scene.Top);
        Keep(node, "a");
        scene.Frame();
        Said();
        node.SetParent(null);
        scene.Frame();
        Assert.Equal(["a off"], Said());
        node.SetParent(scene.Top);
        scene.Frame();
        Assert.Equal(["a on", "a frame", "a late"], Said());
    }

    [Fact]
    public void A_component_that_fails_stops_nobody_else()
    {
        LoggedErrors.Expect("meant to fail");
        var node = new Node("a");
        Keep(node, "bad").WhenCreated = () => throw new InvalidOperationException("meant to fail");
        Keep(node, "good");
        node.SetParent(scene.Top);
        Assert.Equal(["bad created", "good created", "bad on", "good on"], Said());
    }

    [Fact]
    public void Delayed_destruction_waits_for_game_time()
    {
        var node = new Node("a", scene.Top);
        node.Destroy(delay: 1);
        scene.Loop.Clock.Scale = 0;
        scene.Frame(5);
        Assert.True(node.Alive());
        scene.Loop.Clock.Scale = 1;
        scene.Frame(0.5);
        Assert.True(node.Alive());
        scene.Frame(0.6);
        Assert.False(node.Alive());
    }

    [Fact]
    public void Tokens_fire_on_disabling_and_on_destruction()
    {
        var diary = new Node("a", scene.Top).Add<Diary>();
        var (disabled, destroyed) = (diary.Disabled, diary.Destroyed);
        diary.Enabled = false;
        Assert.True(disabled.IsCancellationRequested && diary.Disabled.IsCancellationRequested);
        Assert.False(destroyed.IsCancellationRequested);
        diary.Enabled = true;
        Assert.False(diary.Disabled.IsCancellationRequested);
        diary.Node.DestroyNow();
        Assert.True(destroyed.IsCancellationRequested && diary.Destroyed.IsCancellationRequested);
    }

    private Diary Keep(Node node, string who)
    {
        var diary = new Diary { Who = who, Lines = lines };
        node.Add(diary);
        return diary;
    }

    private List<string> Said()
    {
        var said = lines.ToList();
        lines.Clear();
        return said;
    }
}

using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

public sealed class GalleryTests : IDisposable
{
    private readonly FrameLoop loop = new();
    private readonly InputCollector user = new();
    private readonly LoopScope scope;
    private readonly SceneTree tree;
    private readonly Node gallery;

    public GalleryTests()
    {
        scope = loop.Enter();
        tree = new SceneTree(loop) { ScreenSize = new Vector2(1920, 1080) };
        tree.Events.Source = user.NextFrame;
        gallery = Gallery.Build(tree);
        loop.Step();
    }

    public void Dispose()
    {
        tree.Dispose();
        scope.Dispose();
        loop.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_control_can_be_reached_without_a_pointer(bool mobile)
    {
        tree.SetLayout(mobile);
        loop.Step();
        var usable = tree.Events.Controls.Where(control => control.CanBeUsed && control.Navigation.Mode != NavigationMode.None).ToHashSet();
        var reached = new HashSet<Control>();
        var next = new Queue<Control>([tree.Events.Focus.Selected!.Get<Control>()!]);
        while (next.TryDequeue(out var control))
        {
            if (!reached.Add(control)) continue;
            foreach (var direction in Enum.GetValues<MoveDirection>())
                if (control.Neighbour(direction) is { } neighbour) next.Enqueue(neighbour);
        }
        Assert.Empty(usable.Except(reached).Select(control => control.Node.Path));
    }

    [Fact]
    public void It_works_by_pad_alone()
    {
        Tap(PadButton.South);
        Assert.Equal("1 times", tree.Events.Focus.Selected!.GetInChildren<Label>().First().Text);
        Tap(PadButton.Down);
        var toggle = tree.Events.Focus.Selected!.Get<Toggle>()!;
        var was = toggle.IsOn;
        Tap(PadButton.South);
        Assert.NotEqual(was, toggle.IsOn);
    }

    [Fact]
    public void It_works_by_mouse_alone()
    {
        var slider = gallery.GetInChildren<Slider>().First();
        Click(slider.Handle!.Node.Parent!.Rect!.ToScreen(new Vector2(0, 0))!.Value);
        Assert.Equal(5, slider.Value);
        var button = gallery.GetInChildren<Button>().Single(button => button.Node.Name == "Catch me");
        var clicks = 0;
        button.Clicked.Add(_ => clicks++);
        Click(button.Rect!.ToScreen(new Vector2(-80, 20))!.Value); // on a turned view
        Assert.Equal(1, clicks);
    }

    private void Tap(PadButton button)
    {
        user.SetPad(button, true);
        loop.Step();
        user.SetPad(button, false);
        loop.Step();
    }

    private void Click(Vector2 pixel)
    {
        user.MovePointer(pixel);
        user.SetMouse(MouseButton.Left, true);
        user.SetMouse(MouseButton.Left, false);
        loop.Step();
    }
}

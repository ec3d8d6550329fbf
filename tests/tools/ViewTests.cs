/*
 * Runs the lab's view and address commands, which must return 0, and starts the gallery on a
 * headless stage to walk its controls. That walk is a breadth-first search over Neighbor from the
 * selected control.
 */
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Window;
using Corvane3.Loop;
using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

/// <summary>All view files.</summary>
public sealed class ViewTests
{
    [Fact]
    public void All_view_files_are_sound() => Assert.Equal(0, new ViewsCommand().Run(new LabArguments([])));

    [Fact]
    public void Every_sound_and_view_that_is_named_exists() =>
        Assert.Equal(0, new AddressesCommand().Run(new LabArguments(["--missing"])));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_control_of_the_gallery_can_be_reached_without_a_pointer(bool mobile)
    {
        using var loop = FrameLoop.CreateManual();
        using var tree = new SceneTree(loop);
        tree.SetLayout(mobile);
        new GalleryScene().Start(new LabStage(tree, new InputCollector(), new HeadlessDesktop()));
        // The scene is started before this frame and its controls are read after it.
        loop.Step();
        var usable = tree.Events.Controls.Where(control => control.CanBeUsed && control.Navigation.Mode != NavigationMode.None).ToHashSet();
        var reached = new HashSet<Control>();
        var next = new Queue<Control>([tree.Events.Focus.Selected!.Get<Control>()!]);
        while (next.TryDequeue(out var control))
        {
            // Neighbors point back at each other, so without this check the walk would not end.
            if (!reached.Add(control)) continue;
            foreach (var direction in Enum.GetValues<MoveDirection>())
                if (control.Neighbor(direction) is { } neighbor) next.Enqueue(neighbor);
        }
        // Comparing paths names the unreachable controls in the failure.
        Assert.Empty(usable.Except(reached).Select(control => control.Node.Path));
    }
}

using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Window;
using Corvane3.Loop;
using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

/// <summary>All view files, and the flows that play with them.</summary>
public sealed class ViewTests
{
    public static TheoryData<string> Flows => [.. Directory.GetFiles(Path.Combine(Repository.Root, "tests", "flows"), "*.txt").Select(file => Path.GetFileName(file)!)];

    [Fact]
    public void All_view_files_are_sound() => Assert.Equal(0, new ViewsCommand().Run(new LabArguments([], new HashSet<string>())));

    [Theory]
    [MemberData(nameof(Flows))]
    public void A_flow_goes_as_its_file_says(string file) =>
        Flow.Play(Path.Combine(Repository.Root, "tests", "flows", file), Path.Combine(Repository.Root, "build", "pictures"));

    [Theory]
    [InlineData("click Somebody", "there is no Somebody to be seen")]
    [InlineData("click \"Row 30\"", "Row 30 is out of sight")]
    [InlineData("see \"Pressed 9 times\"", "there is no \"Pressed 9 times\"")]
    [InlineData("key Entre", "there is no Key Entre")]
    [InlineData("dance", "nobody knows how to dance")]
    public void What_does_not_go_as_a_flow_says_is_named_with_file_and_line(string line, string problem)
    {
        var file = Path.GetTempFileName();
        try
        {
            File.WriteAllText(file, $"# a flow\nstart gallery\n{line}\n");
            Assert.Equal($"{file}:3: {problem}", Assert.Throws<FlowException>(() => Flow.Play(file, "")).Message);
        }
        finally
        {
            File.Delete(file);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_control_of_the_gallery_can_be_reached_without_a_pointer(bool mobile)
    {
        using var loop = FrameLoop.CreateManual();
        using var tree = new SceneTree(loop);
        tree.SetLayout(mobile);
        new GalleryScene().Start(new LabStage(tree, new InputCollector(), new HeadlessDesktop()));
        loop.Step();
        var usable = tree.Events.Controls.Where(control => control.CanBeUsed && control.Navigation.Mode != NavigationMode.None).ToHashSet();
        var reached = new HashSet<Control>();
        var next = new Queue<Control>([tree.Events.Focus.Selected!.Get<Control>()!]);
        while (next.TryDequeue(out var control))
        {
            if (!reached.Add(control)) continue;
            foreach (var direction in Enum.GetValues<MoveDirection>())
                if (control.Neighbor(direction) is { } neighbor) next.Enqueue(neighbor);
        }
        Assert.Empty(usable.Except(reached).Select(control => control.Node.Path));
    }
}

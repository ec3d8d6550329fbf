using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using LumoSystem.ElementSystem;

namespace Corvane3.Tests.Engine.Elements;

public sealed class LabelScopeTests : IDisposable
{
    private readonly TestScene scene = new();
    private readonly ElementObjectManager view;
    private readonly Node first, settings, port;

    public LabelScopeTests()
    {
        view = scene.Top.Add<ElementObjectManager>();
        first = Part(scene.Top, "Title");
        var second = Part(scene.Top, "Title");
        settings = Part(scene.Top, "Settings");
        port = Part(settings, "Port");
        port.Add<Label>();
        var unnamed = Part(settings, "");
        settings.Add<ElementObjectManager>().serializedElements = [Element(port), Element(unnamed)];
        view.serializedElements = [Element(first), Element(second), Element(settings)];
    }

    public void Dispose() => scene.Dispose();

    [Theory]
    [InlineData("Title", "Title")]
    [InlineData("title", null)]
    [InlineData("Port", null)] // labels do not leak out of their scope
    [InlineData("Settings/Port", "Port")]
    [InlineData("Settings/", "")]
    [InlineData("Title/Port", null)] // opens no scope
    [InlineData("Missing/Port", null)]
    [InlineData("Settings//Port", null)]
    public void A_path_leads_from_scope_to_scope(string path, string? expected) =>
        Assert.Equal(expected, view.GetNestedElement(path)?.Label);

    [Fact]
    public void The_first_of_two_equal_labels_is_found_every_time()
    {
        Assert.Same(first, view.GetElement("Title"));
        Assert.Same(port.Get<Label>(), view.GetNestedElement<Label>("Settings/Port"));
        Assert.Null(view.GetElement<Label>("Title"));
        Assert.Equal((3, true, false), (view.GetElementsCount(), view.IsExistsLabel("Settings"), view.IsExistsLabel("Port")));
    }

    [Fact]
    public void Its_destruction_is_told_in_order_of_registration()
    {
        var told = "";
        view.RegisterOnDestroyEvent(() => told += "a");
        view.RegisterOnDestroyEvent(() => told += "b");
        scene.Top.DestroyNow();
        Assert.Equal("ab", told);
    }

    [Fact]
    public void A_clone_finds_its_own_parts()
    {
        var clone = scene.Top.Clone();
        Assert.Same(clone.Children[0], clone.Get<ElementObjectManager>()!.GetElement("Title"));
    }

    private static Node Part(Node parent, string label) => new(label, parent) { Label = label };

    private static ElementObject Element(Node node) => node.Get<ElementObject>()!;
}

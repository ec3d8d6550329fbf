using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.Tests.Engine.Scene;

public sealed class CloneTests : IDisposable
{
    private readonly TestScene scene = new();

    public void Dispose() => scene.Dispose();

    [Fact]
    public void References_inside_lead_into_the_copy_and_those_to_the_outside_stay()
    {
        var outside = new Node("outside", scene.Top).Add<Links>();
        var original = new Node("original", scene.Top);
        var inner = new Node("inner", original).Add<Links>();
        var links = original.Add<Links>();
        links.Inner = inner;
        links.Outer = outside;
        links.Many = [inner.Node, outside.Node, null];
        links.Record = new Links.Own { Number = 7, Part = inner };
        links.Shared = new object();

        var copy = original.Clone(scene.Top);
        var twin = copy.Get<Links>()!;
        Assert.Equal("original(Clone)", copy.Name);
        Assert.Same(copy.Children[0].Get<Links>(), twin.Inner);
        Assert.Same(outside, twin.Outer);
        Assert.Equal([copy.Children[0], outside.Node, null], twin.Many);
        Assert.NotSame(links.Record, twin.Record);
        Assert.Equal((7, twin.Inner), (twin.Record!.Number, twin.Record.Part));
        Assert.Same(links.Shared, twin.Shared);
    }

    [Fact]
    public void Bound_events_are_copied_and_listeners_are_not()
    {
        var links = new Node("original", scene.Top).Add<Links>();
        links.Happened.Bind(new BoundCall(links, typeof(Links).GetMethod(nameof(Links.Hear))!));
        var heard = 0;
        links.Happened.Add(_ => heard++);

        var twin = links.Node.Clone(scene.Top).Get<Links>()!;
        twin.Happened.Raise("hello");
        Assert.Equal((0, null, "hello"), (heard, links.Heard, twin.Heard));
    }

    private sealed class Links : Component
    {
        public Links? Inner { get; set; }
        public Component? Outer { get; set; }
        public List<Node?>? Many { get; set; }
        public Own? Record { get; set; }
        public object? Shared;
        public Signal<string> Happened { get; } = new();

        [NotCopied]
        public string? Heard { get; set; }

        public void Hear(string what) => Heard = what;

        public sealed class Own : IOwned
        {
            public int Number;
            public Component? Part { get; set; }
        }
    }
}

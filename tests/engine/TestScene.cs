using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Tests.Engine;

/// <summary>A living scene whose frames the test turns by hand.</summary>
internal sealed class TestScene : IDisposable
{
    public TestScene()
    {
        Tree = new SceneTree(Loop);
        Top = Node.Flat("Top");
        Top.Rect!.SizeDelta = new Vector2(1000, 600);
        Top.SetParent(Tree.Root);
    }

    public FrameLoop Loop { get; } = new();

    public SceneTree Tree { get; }

    /// <summary>A rectangle of 1000 by 600 about the origin.</summary>
    public Node Top { get; }

    public void Frame(double seconds = 1 / 60.0) => Loop.Step(seconds);

    /// <summary>A flat node about the middle of its parent.</summary>
    public static Node Box(Node parent, string name, float width = 100, float height = 100, float x = 0, float y = 0)
    {
        var node = new Node(name, parent);
        node.Rect!.SizeDelta = new Vector2(width, height);
        node.Rect.AnchoredPosition = new Vector2(x, y);
        return node;
    }

    public void Dispose()
    {
        Tree.Dispose();
        Loop.Dispose();
    }
}

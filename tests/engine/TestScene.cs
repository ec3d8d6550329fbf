using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Tests.Engine;

/// <summary>A living scene without a window: the test turns its frames and plays the user.</summary>
internal sealed class TestScene : IDisposable
{
    private readonly LoopScope scope;

    public TestScene()
    {
        scope = Loop.Enter();
        Tree = new SceneTree(Loop) { ScreenSize = new Vector2(1000, 600) };
        Tree.Events.Source = User.NextFrame;
        Top = Node.Flat("Top");
        Top.Add<Canvas>().ReferenceSize = new Vector2(1000, 600);
        Top.SetParent(Tree.Root);
    }

    public FrameLoop Loop { get; } = new();

    public SceneTree Tree { get; }

    /// <summary>A canvas of 1000 by 600 about the origin, one unit to the pixel.</summary>
    public Node Top { get; }

    public InputCollector User { get; } = new();

    public void Frame(double seconds = 1 / 60.0) => Loop.Step(seconds);

    /// <summary>A flat node about the middle of its parent.</summary>
    public static Node Box(Node parent, string name, float width = 100, float height = 100, float x = 0, float y = 0)
    {
        var node = new Node(name, parent);
        node.Rect!.SizeDelta = new Vector2(width, height);
        node.Rect.AnchoredPosition = new Vector2(x, y);
        return node;
    }

    /// <summary>A box that is seen and met by the pointer.</summary>
    public static Node Seen(Node parent, string name, float width = 100, float height = 100, float x = 0, float y = 0)
    {
        var node = Box(parent, name, width, height, x, y);
        node.Add<Picture>();
        return node;
    }

    /// <summary>Moves the mouse to a point counted from the middle of the screen.</summary>
    public void Point(float x, float y)
    {
        User.MovePointer(new Vector2(500 + x, 300 + y));
        Frame();
    }

    public void Mouse(bool down, MouseButton button = MouseButton.Left)
    {
        User.SetMouse(button, down);
        Frame();
    }

    public void Click(float x, float y)
    {
        Point(x, y);
        Mouse(true);
        Mouse(false);
    }

    public void Press(Key key, params ReadOnlySpan<Key> with)
    {
        foreach (var held in with) User.SetKey(held, true);
        User.SetKey(key, true);
        Frame();
        User.SetKey(key, false);
        foreach (var held in with) User.SetKey(held, false);
        Frame();
    }

    public void Type(string text)
    {
        User.Type(text);
        Frame();
    }

    public void Dispose()
    {
        Tree.Dispose();
        scope.Dispose();
        Loop.Dispose();
    }
}

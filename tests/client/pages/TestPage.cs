using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Pages;

namespace Corvane3.Tests.Client;

/// <summary>A page from a few lines of script, in a living scene without a window whose frames the test turns.</summary>
internal sealed class TestPage : IDisposable
{
    private readonly TestFolder folder = new();
    private readonly FrameLoop loop = FrameLoop.CreateManual();

    /// <param name="start">Adds to the page before it starts.</param>
    public TestPage(string script, object? bridge = null, Action<PageRenderer>? start = null)
    {
        folder.Write("test.js", script);
        Tree = new SceneTree(loop) { ScreenSize = new Vector2(1920, 1080) };
        Tree.Events.Source = User.NextFrame;
        var canvas = Node.Flat("Canvas");
        canvas.Add<Canvas>();
        canvas.SetParent(Tree.Root);
        var node = new Node("Page", canvas);
        Renderer = new PageRenderer { Page = "test", Files = new PageFiles(folder.Data.Root), Budget = double.PositiveInfinity };
        Renderer.Globals["bridge"] = bridge;
        start?.Invoke(Renderer);
        node.Add(Renderer);
        node.Rect!.Stretch();
        Frame();
    }

    public SceneTree Tree { get; }

    public PageRenderer Renderer { get; }

    public InputCollector User { get; } = new();

    /// <summary>All texts in the order in which they stand.</summary>
    public string Texts =>
        string.Join(" ", Renderer.Node.GetInChildren<Label>().Where(label => label.IsActive && label.Text.Length > 0).Select(label => label.Text));

    public void Frame(double seconds = 1 / 60.0) => loop.Step(seconds);

    public void Wait(double seconds) => loop.Advance(seconds);

    public void Click(string text)
    {
        var rect = Renderer.Node.GetInChildren<Label>().First(label => label.Text == text).Rect!;
        User.MovePointer(rect.ToScreen(rect.Area.Center)!.Value);
        Frame();
        User.SetMouse(MouseButton.Left, true);
        Frame();
        User.SetMouse(MouseButton.Left, false);
        Frame();
    }

    public void Press(Key key)
    {
        User.SetKey(key, true);
        Frame();
        User.SetKey(key, false);
        Frame();
    }

    public void Dispose()
    {
        Tree.Dispose();
        loop.Dispose();
        folder.Dispose();
    }
}

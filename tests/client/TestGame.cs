using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;
using Corvane3.UI;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.All)] // also the tests of one class

namespace Corvane3.Tests.Client;

/// <summary>The program without a window, with a data folder of its own: the test turns its frames and plays the user.</summary>
internal sealed class TestGame : IDisposable
{
    public TestFolder Folder { get; } = new();

    public TestGame()
    {
        Tree = new SceneTree(Loop);
        Loop.On(FramePhase.Input, () => User.NextFrame());
        Tree.Events.Source = () => User.Current;
        Program = new Program(Tree, User, new ViewLibrary(new ClassRegistry(typeof(Program).Assembly))) { Sounds = Heard };
    }

    public FrameLoop Loop { get; } = FrameLoop.CreateManual();

    public SceneTree Tree { get; }

    public InputCollector User { get; } = new();

    public Program Program { get; }

    public RecordedSounds Heard { get; } = new();

    public UIManager Ui => Program.ui_;

    public Node? Selected => Tree.Events.Focus.Selected;

    /// <summary>A place for things of the test's own, in the middle of the screen.</summary>
    public Node Stage => Ui.duelButton;

    public void Wait(double seconds = 0.6) => Loop.Advance(seconds);

    public void Press(Key key)
    {
        User.SetKey(key, true);
        Loop.Step();
        User.SetKey(key, false);
        Loop.Step();
    }

    public void Press(PadButton button)
    {
        User.SetPad(button, true);
        Loop.Step();
        User.SetPad(button, false);
        Loop.Step();
    }

    public void Point(Node node) => Point(MiddleOf(node));

    public void Point(Vector2 pixel)
    {
        User.MovePointer(pixel);
        Loop.Step();
    }

    public void Click(Node node, MouseButton button = MouseButton.Left) => Click(MiddleOf(node), button);

    public void Click(Vector2 pixel, MouseButton button = MouseButton.Left)
    {
        Point(pixel);
        User.SetMouse(button, true);
        Loop.Step();
        User.SetMouse(button, false);
        Loop.Step();
    }

    private static Vector2 MiddleOf(Node node) => node.Rect!.ToScreen(node.Rect.Area.Center)!.Value;

    /// <summary>A control on the stage, with the engine's button beside it.</summary>
    public T Control<T>(string name, float x = 0, float y = 0, Node? parent = null) where T : SelectionButton, new()
    {
        var node = new Node(name, parent ?? Stage);
        node.Rect!.SizeDelta = new Vector2(90);
        node.Rect.AnchoredPosition = new Vector2(x, y);
        node.Add<Picture>();
        node.Add<Button>();
        return node.Add<T>();
    }

    public void Dispose()
    {
        Program.Dispose();
        Tree.Dispose();
        Loop.Dispose();
        Folder.Dispose();
    }
}

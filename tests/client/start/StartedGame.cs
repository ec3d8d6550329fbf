using System.Collections.Concurrent;
using Corvane3.Engine;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;

namespace Corvane3.Tests.Client;

/// <summary>The game as it starts in a fresh data folder, without a window.</summary>
internal sealed class StartedGame : IDisposable
{
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly SceneTree tree;
    private readonly IDisposable listener;

    public StartedGame()
    {
        tree = new SceneTree(loop);
        loop.On(FramePhase.Input, () => User.NextFrame());
        tree.Events.Source = () => User.Current;
        listener = Log.Listen(line => Lines.Enqueue(line.Text));
        Folder.Data.Notices.Shown += (text, _) => Notices.Add(text);
        GameStart.ReadOptions();
    }

    public string[] Arguments { get; init; } = [];

    public bool WarmsPages { get; init; }

    /// <summary>Data that are read already; else they are unpacked and read.</summary>
    public Task<bool>? Data { get; init; }

    public TestFolder Folder { get; } = new();

    public InputCollector User { get; } = new();

    public List<string> Notices { get; } = [];

    /// <summary>What this game has logged.</summary>
    public ConcurrentQueue<string> Lines { get; } = [];

    public Program Program { get; private set; } = null!;

    /// <param name="viewFolder">In place of the game's own views.</param>
    /// <param name="rest">The seconds that pass once the menu is there, under a cover that goes softly.</param>
    public void Start(string? viewFolder = null, double rest = 1)
    {
        var classes = new ClassRegistry(typeof(Program).Assembly);
        var views = viewFolder is null ? new ViewLibrary(classes) : new ViewLibrary(viewFolder, new Theme(Content.PathOf("theme.xml")), classes);
        Program = new GameStart(tree, User, views)
        {
            Arguments = Arguments, IsInstalled = Task.FromResult(Data is not null), Data = Data, WarmsPages = WarmsPages,
        }.Begin();
        Program.ScriptPictures.Sources.WholeCard = _ => Task.FromResult<Texture?>(null); // cards that are painted would be kept in the folder
        Program.ScriptPictures.Sources.Card = (_, _) => Task.FromResult<Texture?>(null);
        WaitUntil(() => Program.BootScreen is null, () => loop.Step());
        loop.Advance(rest);
    }

    public void Step() => loop.Step();

    public void Wait(Task task) => loop.Await(task);

    /// <summary>Starts the work on the main thread, and turns frames until it is done.</summary>
    public void Run(Func<Task> work)
    {
        using (loop.Enter()) loop.Await(work());
    }

    public void Wait(double seconds) => loop.Advance(seconds);

    public void Press(Key key)
    {
        User.SetKey(key, true);
        loop.Step();
        User.SetKey(key, false);
        loop.Advance(0.5);
    }

    /// <summary>Waits for the screen of a run that the command line began, goes back from it, and expects the program to end.</summary>
    public void LeaveToQuit(UI.Servant screen)
    {
        WaitUntil(screen.NeedResponseInput, Step);
        Assert.True(loop.IsRunning);
        screen.OnReturn();
        Assert.False(loop.IsRunning);
    }

    public void Dispose()
    {
        Program.Quit();
        tree.Dispose();
        Program.Dispose();
        loop.Dispose();
        listener.Dispose();
        Folder.Dispose();
    }
}

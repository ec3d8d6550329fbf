/*
 * Starts the game on an empty temporary data folder and runs its loop until the boot screen is
 * gone, so a caller gets it ready for use. The folder is entered before the options are read, and
 * it is deleted last, after the game, the tree and the loop have ended.
 */
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;
using App = Corvane3.Program;

namespace Corvane3.Bench;

/// <summary>A fresh installation of the game at its main menu, without a window.</summary>
internal sealed class BenchGame : IDisposable
{
    private readonly DataFolder data = new(Directory.CreateTempSubdirectory("glyphmoor-").FullName);
    private readonly SceneTree tree;

    public BenchGame()
    {
        data.Enter();
        GameStart.ReadOptions();
        tree = new SceneTree(Loop);
        Program = new GameStart(tree, new InputCollector(), new ViewLibrary(new ClassRegistry(typeof(App).Assembly))).Begin();
        Loop.Await(Loop.Until(() => Program.BootScreen is null));
    }

    public FrameLoop Loop { get; } = FrameLoop.CreateManual();

    public App Program { get; }

    public void Dispose()
    {
        Program.Quit();
        tree.Dispose();
        Program.Dispose();
        Loop.Dispose();
        Directory.Delete(data.Root, recursive: true);
    }
}

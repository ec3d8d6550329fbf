using ArcanSharp.Network.Enums;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;
using Kestrel.Services;
using App = Corvane3.Program;

namespace Corvane3.Bench;

/// <summary>
/// From Start to the server's hand question on a fresh installation, at 60 frames a second without drawing. The maximum is the
/// first launch of the process. Wanted: at most 1 s.
/// </summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 1, iterationCount: 5)]
[MaxColumn]
public class SoloLaunchBenchmarks
{
    private readonly DataFolder data = new(Directory.CreateTempSubdirectory("glyphmoor-").FullName);
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private SceneTree tree = null!;
    private App game = null!;
    private bool isAsked;

    [GlobalSetup]
    public void Start()
    {
        data.Enter();
        GameStart.ReadOptions();
        tree = new SceneTree(loop);
        game = new GameStart(tree, new InputCollector(), new ViewLibrary(new ClassRegistry(typeof(App).Assembly))).Begin();
        loop.Await(loop.Until(() => game.BootScreen is null));
        game.Link.Connection.Receiving += packet => isAsked |= packet[0] == (byte)StocMessage.SelectHand;
    }

    [Benchmark]
    public void StartToHandQuestion()
    {
        var deck = DeckStore.GetDeckNames("")[0];
        Config.SetConfigDeck(deck, needCheck: false);
        isAsked = false;
        DuelLauncher.LaunchSolo(BotRoster.CommandFor(BotRoster.ForDeck(deck), deck));
        while (!isAsked)
        {
            if (!game.Link.Server.IsRunning) throw new InvalidOperationException("The launch has failed.");
            var frame = Task.Delay(16);
            loop.Step();
            frame.Wait();
        }
    }

    [IterationCleanup]
    public void Leave()
    {
        game.room.OnExit();
        loop.Advance(1);
    }

    [GlobalCleanup]
    public void Quit()
    {
        game.Quit();
        tree.Dispose();
        game.Dispose();
        loop.Dispose();
        Directory.Delete(data.Root, recursive: true);
    }
}

using Auton;
using Auton.Game.AI;
using Corvane3.Data;
using Corvane3.Engine.Input;
using Corvane3.Engine.Sound;
using Corvane3.Engine.Views;
using Corvane3.Loop;
using Corvane3.Server;
using Corvane3.Tools.Lab;
using Corvane3.UI;

namespace Corvane3.Bench;

/// <summary>The whole game in a window, with the record of a duel between two AI seats to play back.</summary>
internal sealed class BenchDuel : IDisposable
{
    private readonly BenchWindow window = new(FrameLoop.CreateManual());
    private readonly DataFolder data = new(Directory.CreateTempSubdirectory("glyphmoor-").FullName);
    private readonly List<Package> record;
    private readonly IDisposable visit;

    /// <param name="deck">The library deck of the near side; null for the plain one of the tests.</param>
    public BenchDuel(string? deck = null)
    {
        visit = data.Enter();
        GameStart.ReadOptions();
        Game = new GameStart(window.Tree, window.Input, new ViewLibrary(new ClassRegistry(typeof(Corvane3.Program).Assembly))).Begin();
        Until(() => Game.BootScreen is null);
        record = Record(deck);
    }

    public Corvane3.Program Game { get; }

    public InputCollector Input => window.Input;

    public KelCoreUI Hud => Game.kelcore.GetUI<KelCoreUI>()!;

    /// <summary>Runs music and effects as in the game, but without a sound device.</summary>
    public void AddSound() => Game.AddSound(new SoundOutput(window.Loop, new NoSoundDevice()).Mixer);

    /// <param name="packages">The messages to play in place of the record.</param>
    public void Show(List<Package>? packages = null)
    {
        var setup = Game.kelcore.Setup;
        (setup.condition, setup.isFirst) = (KelCore.Condition.Replay, true);
        Game.ShiftToServant(Game.kelcore);
        Game.kelcore.FlushPackages(packages ?? record);
    }

    public void Leave()
    {
        Game.kelcore.OnExit();
        Until(() => !Game.container_3D.Children.Any(node => node.Get<Duel.DuelStage>() is not null));
    }

    /// <summary>Steps one frame and waits until its picture is drawn.</summary>
    public void Step(double seconds = 1 / 60.0)
    {
        window.Loop.Step(seconds);
        window.Finish();
    }

    /// <summary>Runs in real time, as the game does.</summary>
    public void Until(Func<bool> condition)
    {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        while (!condition())
        {
            Thread.Sleep(1);
            var passed = watch.Elapsed.TotalSeconds;
            watch.Restart();
            Step(passed);
        }
    }

    public void Dispose()
    {
        Game.Quit();
        window.Dispose();
        Game.Dispose();
        visit.Dispose();
        Directory.Delete(data.Root, recursive: true);
    }

    private static List<Package> Record(string? deck)
    {
        Auton.Program.InitDatas("cards.cdb");
        using var engine = CardRules.Current();
        var options = new RoomOptions();
        var setup = new RoomSetup(engine, new DeckValidator(DataFolder.Current.GameData, options)) { Seed = 3 };
        var near = deck is null ? new AutonInfo { Deck = "Test" } : new AutonInfo { Deck = "Lucky", DeckFile = DataFolder.Current.PathOf($"Deck/{deck}.zdk") };
        near.Seed = 6;
        var report = new SeatDuel(options, setup, new AnswerGuard(), near, new AutonInfo { Deck = "Lucky", Seed = 7 }).Play();
        return TcpHelper.GetPackages(ReplayRunner.Record(engine, report.Replay, out _));
    }
}

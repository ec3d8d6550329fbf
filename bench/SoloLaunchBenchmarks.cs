using ArcanSharp.Network.Enums;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Kestrel.Services;

namespace Corvane3.Bench;

/// <summary>
/// Measures the time from Start to the server's hand question on a fresh installation, at 60 frames a second without drawing. The maximum is the first launch
/// of the process. Wanted: at most 1 s.
/// </summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 1, iterationCount: 5)]
[MaxColumn]
public class SoloLaunchBenchmarks
{
    private BenchGame game = null!;
    private bool isAsked;

    [GlobalSetup]
    public void Start()
    {
        game = new BenchGame();
        game.Program.Link.Connection.Receiving += packet => isAsked |= packet[0] == (byte)StocMessage.SelectHand;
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
            if (!game.Program.Link.Server.IsRunning) throw new InvalidOperationException("The launch has failed.");
            var frame = Task.Delay(16);
            game.Loop.Step();
            frame.Wait();
        }
    }

    [IterationCleanup]
    public void Leave()
    {
        game.Program.room.OnExit();
        game.Loop.Advance(1);
    }

    [GlobalCleanup]
    public void Quit() => game.Dispose();
}

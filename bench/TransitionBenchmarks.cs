using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Corvane3.UI;
using Kestrel.Services;

namespace Corvane3.Bench;

/// <summary>From the main menu to the first drawn frame of a screen's transition. A first visit. Wanted: at most 0.3 s.</summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 1, iterationCount: 1)]
public class TransitionBenchmarks
{
    private static readonly Dictionary<string, Action<Corvane3.Program>> Ways = new()
    {
        ["solo"] = _ => Nav.ToSolo(),
        ["online"] = _ => Nav.ToOnline(),
        ["decks"] = _ => Nav.ToDecks(),
        ["editor"] = _ => Nav.ToDeckEditor(DeckEditor.Condition.EditDeck),
        ["replays"] = _ => Nav.ToReplays(),
        ["puzzles"] = _ => Nav.ToPuzzles(),
        ["tournament"] = _ => Nav.ToTournament(),
        ["sandbox"] = _ => Nav.ToSandbox(),
        ["map"] = _ => Nav.ToDuelLegends(),
        ["settings"] = _ => Nav.ToSettings(),
        ["appearance"] = game => Nav.To(game.appearance),
        ["characters"] = game => Nav.To(game.character),
        ["companions"] = game => Nav.To(game.mate),
        ["cut-ins"] = game => Nav.To(game.cutin),
    };

    private BenchDuel window = null!;

    public static IEnumerable<string> Screens => Ways.Keys;

    [ParamsSource(nameof(Screens))]
    public string Screen { get; set; } = "";

    [GlobalSetup]
    public void Start() => window = new BenchDuel();

    [GlobalCleanup]
    public void Close() => window.Dispose();

    [IterationSetup]
    public void GoToMenu()
    {
        Nav.ToMainMenu();
        window.Until(window.Game.menu.NeedResponseInput);
    }

    [Benchmark]
    public void Open()
    {
        Ways[Screen](window.Game);
        window.Until(() => window.Game.FrontServant is { uiLoadInFlight: false, servantUI: { IsPageReady: true, Node.ActiveInTree: true } });
        window.Step();
    }
}

using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Corvane3.Engine.Elements;
using Kestrel.Services;

namespace Corvane3.Bench;

/// <summary>
/// Measures the time from the press on "Decks" until the page lists a group of 500 decks, without the transition and without drawing. Wanted: at most 0.3 s.
/// </summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 1, iterationCount: 5)]
[MaxColumn]
public class DeckPageBenchmarks
{
    private const string Group = "Many";
    private BenchGame game = null!;
    private int visit;

    private string DeckInUse => $"Deck {visit * 50 + 100}";

    [GlobalSetup]
    public void Start()
    {
        game = new BenchGame();
        var deck = DeckStore.TryRead(new DeckKey("", DeckStore.GetDeckNames("")[0]))!;
        deck.type = Group;
        for (var number = 100; number < 600; number++) deck.Save($"Deck {number}", DateTime.UtcNow, upload: false, showHint: false);
    }

    [Benchmark]
    public void OpenPage()
    {
        visit++;
        Config.SetConfigDeck($"{Group}/{DeckInUse}", needCheck: false);
        Nav.ToDecks();
        do game.Loop.Step();
        while (!game.Program.deckSelector.Node.GetInChildren<Label>().Any(label => label.Text == DeckInUse));
    }

    [IterationCleanup]
    public void Leave()
    {
        Nav.ToMainMenu();
        game.Loop.Advance(1);
    }

    [GlobalCleanup]
    public void Quit() => game.Dispose();
}

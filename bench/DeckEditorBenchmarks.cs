using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Views;
using Corvane3.Loop;
using Corvane3.UI;
using Kestrel.Services;
using App = Corvane3.Program;

namespace Corvane3.Bench;

/// <summary>The deck editor with 15,000 cards and a deck of 90, from input to picture. The limits are for drawing in software.</summary>
[SimpleJob(RunStrategy.Monitoring, launchCount: 1, warmupCount: 1, iterationCount: 3)]
public class DeckEditorBenchmarks
{
    private const int Frames = 100, DeckSize = 90, CopiesOfEach = 3, CellsInSight = 30;
    private static readonly DeckKey Large = new("", "Large");

    private readonly DataFolder data = new(Directory.CreateTempSubdirectory("glyphmoor-").FullName);
    private BenchWindow window = null!;
    private App game = null!;
    private int round;

    private DeckEditorUI View => game.deckEditor.View!;

    [GlobalSetup]
    public void Start()
    {
        data.Enter();
        ManyCards.Write(data.PathOf("Expansions/many.cdb"), Language.English);
        GameStart.ReadOptions();
        window = new BenchWindow(new FrameLoop());
        window.Loop.Enter(); // calls between the frames must resume on this thread too
        game = new GameStart(window.Tree, window.Input, new ViewLibrary(new ClassRegistry(typeof(App).Assembly))).Begin();
        StepUntil(() => game.BootScreen is null);
        WriteUnseenDeck();
        OpenDeck();
        StepUntil(() => game.deckEditor.NeedResponseInput() && View.Node.GetInChildren<CardRawImageHandler>().All(face => face.Refreshed));
    }

    [IterationSetup(Targets = [nameof(OpenDeck), nameof(FirstPictures)])]
    public void Leave()
    {
        Nav.ToMainMenu();
        StepUntil(() => game.deckEditor.View is null);
        WriteUnseenDeck();
    }

    /// <summary>Opens a large deck. Wanted: at most 0.5 s.</summary>
    [Benchmark]
    public void OpenDeck()
    {
        game.deckEditor.Edit(Large);
        StepUntil(() => game.deckEditor.View is { DeckView.deckLoaded: true });
    }

    /// <summary>Shows thirty different cards in the deck and thirty in the collection, none of them cached. Wanted: at most 2 s.</summary>
    [Benchmark]
    public void FirstPictures()
    {
        OpenDeck();
        var collection = View.CardCollectionView;
        collection.ShowArea(CardCollectionView.Area.History);
        collection.AddHistoryCards(UnseenCodes(CellsInSight));
        StepUntil(() => View.DeckView.cards.Concat<CardButton>(collection.Cells).All(card => card.Tile.Face.Refreshed));
    }

    /// <summary>Searches for words that nearly every card has. Wanted: at most 100 ms.</summary>
    [Benchmark]
    public void Search()
    {
        var collection = View.CardCollectionView;
        collection.InputSearch.Text = round++ % 2 == 0 ? "lantern keeper" : "glass";
        collection.OnSearchEndEdit(collection.InputSearch.Text);
        Step();
    }

    /// <summary>Steps a frame in which nothing happens. Wanted: at most 4 ms.</summary>
    [Benchmark(OperationsPerInvoke = Frames)]
    public void Idle()
    {
        for (var frame = 0; frame < Frames; frame++) Step();
    }

    /// <summary>Steps a frame while the collection scrolls. Wanted: at most 12 ms.</summary>
    [Benchmark(OperationsPerInvoke = Frames)]
    public void Scrolling()
    {
        for (var frame = 0; frame < Frames; frame++)
        {
            View.CardCollectionView.CardList.ScrollBy(new(0, 12));
            Step();
        }
    }

    [GlobalCleanup]
    public void Quit()
    {
        game.Quit();
        window.Dispose();
        game.Dispose();
        Directory.Delete(data.Root, recursive: true);
    }

    private List<int> UnseenCodes(int count) => [.. Enumerable.Range(0, count).Select(_ => (ManyCards.Count - ++round) * 1000)];

    private void WriteUnseenDeck()
    {
        List<int> codes = [.. UnseenCodes(DeckSize / CopiesOfEach).SelectMany(code => Enumerable.Repeat(code, CopiesOfEach))];
        new Deck(codes[..60], codes[60..75], codes[75..]).Save(Large.Name, DateTime.UtcNow, upload: false, showHint: false);
    }

    private void Step()
    {
        window.Loop.Step();
        window.Finish();
    }

    private void StepUntil(Func<bool> condition)
    {
        do Step();
        while (!condition());
    }
}

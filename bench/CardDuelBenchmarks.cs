using ArcanSharp.KelWrapper;
using ArcanSharp.KelWrapper.Enums;
using BenchmarkDotNet.Attributes;
using Corvane3.Data;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;

namespace Corvane3.Bench;

/// <summary>Duels with card scripts and random answers. Wanted: 1 ms for a duel of the game's decks.</summary>
[MemoryDiagnoser]
public class CardDuelBenchmarks
{
    private const int MainDeck = 40, ExtraDeck = 12, Seeds = 50;

    private RandomPlayer player = null!;
    private readonly List<int> main = [], extra = [];
    private DataFolder data = null!;
    private ManagedEngine engine = null!;
    private Corvane3.Duel.ArcanSharp.Deck burn = null!, calcurion = null!;
    private uint seed;

    [GlobalSetup]
    public void Begin()
    {
        data = BuiltContent.Load();
        engine = CardRules.Of(() => data);
        foreach (var card in data.GameData.Cards.Cards.Values.OrderBy(card => card.Id))
            if (data.GameData.Files.FileExists($"script/c{card.Id}.lua")) (card.IsExtraCard() ? extra : main).Add(card.Id);
        using var visit = data.Enter();
        (burn, calcurion) =
            (new Corvane3.Duel.ArcanSharp.Deck("Data/Auton/Decks/AI_Burn.zdk"), new Corvane3.Duel.ArcanSharp.Deck("Data/Auton/Decks/AI_Calcurion.zdk"));
        player = new RandomPlayer(1, new RulesCards(() => data.GameData.Cards), main);
    }

    [Benchmark]
    public void BurnAgainstCalcurion()
    {
        using var duel = engine.CreateDuel(++seed % Seeds);
        Deal(duel, 0, burn.Main, burn.Extra);
        Deal(duel, 1, calcurion.Main, calcurion.Extra);
        Play(duel);
    }

    /// <summary>Makes decks of all cards that have a script, which are harder for the engine than any real deck.</summary>
    [Benchmark]
    public void AnyCards()
    {
        var random = new MtRandom(++seed % Seeds);
        using var duel = engine.CreateDuel(seed % Seeds);
        for (var side = 0; side < 2; side++) Deal(duel, side, Draw(main, MainDeck), Draw(extra, ExtraDeck));
        Play(duel);

        IEnumerable<int> Draw(List<int> cards, int count) => Enumerable.Range(0, count).Select(_ => cards[random.Next(cards.Count)]);
    }

    private static void Deal(IRulesDuel duel, int side, IEnumerable<int> main, IEnumerable<int> extra)
    {
        foreach (var card in main) duel.AddCard(card, side, side, CardLocation.Deck, 0, CardPosition.FaceDownDefence);
        foreach (var card in extra) duel.AddCard(card, side, side, CardLocation.Extra, 0, CardPosition.FaceDownDefence);
    }

    private void Play(IRulesDuel duel)
    {
        duel.Start(DuelOptions.WithRule(0, 5));
        while (duel.Status != DuelStatus.Ended)
        {
            duel.Process();
            foreach (var message in new MessageBatch(duel.TakeMessages()))
                if (((GameMessage)message[0]).IsPrompt()) duel.Answer(player.AnswerTo(message));
        }
    }
}

using ArcanSharp.KelWrapper;
using ArcanSharp.KelWrapper.Enums;
using BenchmarkDotNet.Attributes;
using Corvane3.Data;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;

namespace Corvane3.Bench;

/// <summary>Duels of random decks of all cards that have a script, with random answers. Wanted: at most 6.6 ms a duel.</summary>
[MemoryDiagnoser]
public class CardDuelBenchmarks
{
    private const int MainDeck = 40, ExtraDeck = 12, Seeds = 50;

    private RandomPlayer player = null!;
    private readonly List<int> main = [], extra = [];
    private DataFolder data = null!;
    private ManagedEngine engine = null!;
    private uint seed;

    [GlobalSetup]
    public void Begin()
    {
        data = BuiltContent.Load();
        engine = CardRules.Of(() => data);
        foreach (var card in data.GameData.Cards.Cards.Values.OrderBy(card => card.Id))
            if (data.GameData.Files.FileExists($"script/c{card.Id}.lua")) (card.IsExtraCard() ? extra : main).Add(card.Id);
        player = new RandomPlayer(1, new RulesCards(() => data.GameData.Cards), main);
    }

    [Benchmark]
    public void WholeDuel()
    {
        var random = new MtRandom(++seed % Seeds);
        using var duel = engine.CreateDuel(seed % Seeds);
        for (var side = 0; side < 2; side++)
        {
            for (var i = 0; i < MainDeck; i++) duel.AddCard(main[random.Next(main.Count)], side, side, CardLocation.Deck, 0, CardPosition.FaceDownDefence);
            for (var i = 0; i < ExtraDeck; i++) duel.AddCard(extra[random.Next(extra.Count)], side, side, CardLocation.Extra, 0, CardPosition.FaceDownDefence);
        }
        duel.Start(DuelOptions.WithRule(0, 5));
        while (duel.Status != DuelStatus.Ended)
        {
            duel.Process();
            foreach (var message in new MessageBatch(duel.TakeMessages()))
                if (((GameMessage)message[0]).IsPrompt()) duel.Answer(player.AnswerTo(message));
        }
    }
}

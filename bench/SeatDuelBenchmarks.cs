/*
 * Plays whole duels between two AI seats with 40 made-up cards, so no built content is needed. The
 * class is itself the card source of the engine and the deck validator of the room. The setup
 * writes the few files into a temporary folder, then enters that folder and the list of card
 * names; both stay entered for all duels until the cleanup.
 */
using ArcanSharp.KelWrapper.Enums;
using Auton;
using Auton.Game.AI;
using BenchmarkDotNet.Attributes;
using Corvane3.Rules;
using Corvane3.Server;

namespace Corvane3.Bench;

/// <summary>Two AI seats in a room of the duel server. Wanted: a hundred duels a second on the whole machine.</summary>
[MemoryDiagnoser]
public class SeatDuelBenchmarks : ICardSource, IDeckValidator
{
    private const int Cards = 40;

    private string folder = "";
    private ManagedEngine engine = null!;
    private IDisposable data = null!;
    private IDisposable cards = null!;
    private int seed;

    public uint BanlistHash => 0;

    [GlobalSetup]
    public void Begin()
    {
        engine = new ManagedEngine(this);
        folder = Directory.CreateTempSubdirectory("glyphmoor-").FullName;
        Write("Data/Auton/Dialogs/default.json", "{}");
        Write("Data/Auton/Decks/AI_Test.zdk", string.Join('\n', Enumerable.Range(1, Cards)));
        data = new DataFolder(folder).Enter();
        // The result of TryGet can be ignored here, because codes 1 to 40 are all known.
        cards = NamedCardsManager.Enter(new NamedCards(Enumerable.Range(1, Cards).Select(code =>
        {
            TryGet(code, out var card);
            return new NamedCard(card, 3, $"Card {code}", "");
        })));
    }

    [GlobalCleanup]
    public void End()
    {
        // Leaves the names and the folder in the reverse order of entering, before the files are
        // deleted.
        cards.Dispose();
        data.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Benchmark]
    public DuelReport WholeDuel()
    {
        // Each call plays a new duel: seed 1 gives the seats 2 and 3, seed 2 gives them 4 and 5.
        seed++;
        var setup = new RoomSetup(engine, this) { Seed = (uint)seed };
        return new SeatDuel(new RoomOptions(), setup, new AnswerGuard(), new AutonInfo { Deck = "Test", Seed = 2 * seed },
            new AutonInfo { Deck = "Lucky", Seed = 2 * seed + 1 }).Play();
    }

    public bool TryGet(int code, out CardData card)
    {
        // Levels run from 1 to 8 for known codes: code 7 has level 8 and attack 2500, code 8 has
        // level 1 and attack 750. The card is filled in for unknown codes too, so only the result
        // tells whether it exists.
        var level = 1 + code % 8;
        card = new CardData { Code = code, Type = CardType.Monster | CardType.Normal, Level = level, Attack = 500 + 250 * level, Defense = 40 * code };
        return code is > 0 and <= Cards;
    }

    public bool IsExtraCard(int code) => false;

    public DeckFault? FaultIn(DuelDeck deck) => null;

    private void Write(string path, string text)
    {
        var file = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}

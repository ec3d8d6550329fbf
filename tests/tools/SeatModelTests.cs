using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Auton;
using Auton.Game;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using Corvane3.Tools.Content;
using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

/// <summary>What an AI seat believes of the table, held against the engine whenever the seat is asked something.</summary>
public sealed class SeatModelTests : IDisposable
{
    private const Query Known =
        Query.Code | Query.Position | Query.Alias | Query.Type | Query.Level | Query.Rank | Query.Attribute | Query.Race | Query.Attack |
        Query.Defence | Query.EquipCard | Query.OverlayCard | Query.Owner | Query.Status | Query.LScale | Query.Link;

    private static readonly CardLocation[] Locations =
    [
        CardLocation.Deck, CardLocation.Hand, CardLocation.MonsterZone, CardLocation.SpellZone, CardLocation.Grave, CardLocation.Removed, CardLocation.Extra,
    ];

    private readonly DirectoryInfo built = Directory.CreateTempSubdirectory("glyphmoor-");
    private readonly LabData data;
    private readonly Dictionary<string, GameBehavior> mirrors = [];
    private readonly List<string> failures = [];
    private IRulesDuel? duel;

    public SeatModelTests()
    {
        var content = new ContentBuilder(Path.Combine(Repository.Root, "content"), built.FullName);
        Assert.Empty(content.Build());
        data = LabData.Open(new LabArguments(["--data", content.DataFolder]));
        Auton.Program.InitDatas("cards.cdb");
        GameClient.KSTR_PacketReceived += Follow;
    }

    [Fact]
    public void A_seat_sees_the_table_as_it_is()
    {
        using var engine = CardRules.Current();
        var options = new RoomOptions();
        var judge = new DeckValidator(DataFolder.Current.GameData, options);
        string[] decks = [.. DecksManager.Names.Order(StringComparer.Ordinal)];
        for (var i = 0; i < decks.Length; i++)
        {
            mirrors.Clear();
            AutonInfo[] players = [Sit(decks[i], 2 * i), Sit(decks[(7 * i + 3) % decks.Length], 2 * i + 1)];
            var setup = new RoomSetup(new WatchedEngine(engine, created => duel = created), judge) { Seed = (uint)i };
            new SeatDuel(options, setup, new AnswerGuard(), players).Play();
        }
        Assert.True(failures.Count == 0, $"{failures.Count} prompts, first {failures.FirstOrDefault()}");
    }

    public void Dispose()
    {
        GameClient.KSTR_PacketReceived -= Follow;
        data.Dispose();
        built.Delete(recursive: true);
    }

    /// <summary>Tests that run beside this one have seats with other names.</summary>
    private AutonInfo Sit(string deck, int seed)
    {
        var info = new AutonInfo { Name = $"Watched {seed}", Deck = deck, Seed = seed, Chat = false };
        mirrors.Add(info.Name, GameBehavior.KSTR_CreateMirror(new GameClient(info), (ai, model) => new Onlooker(ai, model)));
        return info;
    }

    private void Follow(GameClient seat, byte[] packet)
    {
        if (!mirrors.TryGetValue(seat.Username, out var mirror)) return;
        if (packet is [(byte)StocMessage.GameMsg, var id, ..] && ((GameMessage)id).IsPrompt() && Differences(mirror.KSTR_MirrorDuel) is [_, ..] found)
            failures.Add($"{seat.Username}, {seat.Deck}, turn {mirror.KSTR_MirrorDuel.Turn}, {(GameMessage)id}: {found[0]}");
        mirror.KSTR_MirrorPacket(packet);
    }

    private List<string> Differences(Auton.Game.Duel model)
    {
        var found = new List<string>();
        for (var player = 0; player < 2; player++)
        {
            foreach (var location in Locations)
            {
                var cards = model.CardsAt(model.GetLocalPlayer(player), location)!;
                var records = new MessageReader(duel!.QueryCards(player, location, Known));
                var count = 0;
                for (; CardQuery.TryRead(ref records, out var record); count++)
                {
                    var (engine, seat) = Texts(record, cards.ElementAtOrDefault(count), model);
                    if (engine != seat) found.Add($"{location} {count} is {engine}, not {seat}");
                }
                if (count != cards.Count) found.Add($"{location} of player {player} has {count} cards, not {cards.Count}");
            }
        }
        return found;
    }

    /// <summary>A card that the seat cannot see may be unknown to it, but not mistaken for another.</summary>
    private static (string Engine, string Seat) Texts(in CardQuery record, ClientCard? card, Auton.Game.Duel model)
    {
        if (record.IsEmpty || card == null) return (record.IsEmpty ? "nothing" : $"{record.Code}", card == null ? "nothing" : $"{card.Id}");
        var isVisible = record.Place.Location != CardLocation.Deck
            && (model.GetLocalPlayer(record.Place.Controller) == 0 || (record.Place.Position & CardPosition.FaceUp) != 0);
        if (!isVisible) return ($"{record.Code}", $"{(card.Id == 0 ? record.Code : card.Id)}");

        var bearer = record.Has(Query.EquipCard) ? record.EquipTarget : default;
        var engine = $"{record.Code} {record.Alias} {record.Place.Position} {record.Type} {record.Level} {record.Rank} {record.Attribute} {record.Race} "
            + $"{record.Attack}/{record.Defence} {record.LScale} {record.LinkMarker} status {record.Status} owner {model.GetLocalPlayer(record.Owner)} "
            + $"on {bearer.Location} {bearer.Sequence} over {string.Join(',', record.Overlays.ToArray())}";
        var status = card.Disabled | card.ProcCompleted | (card.CannotAttack ? int.MinValue : 0);
        var seat = $"{card.Id} {card.Alias} {card.Position} {card.Type} {card.Level} {card.Rank} {card.Attribute} {card.Race} "
            + $"{card.Attack}/{card.Defense} {card.LScale} {card.LinkMarker} status {status} owner {card.Owner} "
            + $"on {card.EquipTarget?.Location ?? 0} {card.EquipTarget?.Sequence ?? 0} over {string.Join(',', card.Overlays)}";
        return (engine, seat);
    }

    private sealed class Onlooker(GameAI ai, Auton.Game.Duel duel) : Executor(ai, duel);

    private sealed class WatchedEngine(IRulesEngine engine, Action<IRulesDuel> created) : IRulesEngine
    {
        public IRulesDuel CreateDuel(uint seed) => Tell(engine.CreateDuel(seed));

        public IRulesDuel CreateDuel(ReadOnlySpan<uint> seeds) => Tell(engine.CreateDuel(seeds));

        public void Dispose() { }

        private IRulesDuel Tell(IRulesDuel duel)
        {
            created(duel);
            return duel;
        }
    }
}

using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Client;

/// <summary>What the log tells of a duel, without a table or a panel.</summary>
public sealed class LogMessageTests : IDisposable
{
    private const int Dorrel = 200120, Apprentice = 213000;
    private static readonly CardPlace Hand = new(1, CardLocation.Hand, 0), Zone = new(1, CardLocation.MonsterZone, 2), Grave = new(1, CardLocation.Grave, 0);
    private readonly TestFolder folder = new();
    private readonly DuelSession session = new(new DuelSetup());
    private readonly List<LogEntry> entries = [];
    private readonly LogMessage log;

    public LogMessageTests()
    {
        Config.Initialize();
        log = new LogMessage(session, entries.Add, _ => default);
    }

    public void Dispose() => folder.Dispose();

    [Fact]
    public void A_turn_reads_as_a_report_from_the_second_players_seat()
    {
        Begin(player: 1);
        entries.Clear();
        Tell(new NewTurn(1));
        Tell(new Draw(0, [0, 0]));
        Tell(new Draw(1, [Dorrel]));
        Tell(new Move(Dorrel, Hand, Zone, (int)MoveReason.Summon));
        Tell(new Summoning(Dorrel, Zone));
        Tell(new AddCounter(1, Zone, 3));
        Tell(new RemoveCounter(1, Zone, 2));
        Tell(new NewPhase(DuelPhase.BattleStart));
        Tell(new Attack(Zone, default));
        Tell(new Damage(0, 1600));
        Tell(new NewPhase(DuelPhase.Battle));
        Tell(new Chaining(Dorrel, Zone, Zone, 0, 1));
        Tell(new Move(Dorrel, Zone, Grave, (int)(MoveReason.Cost | MoveReason.Release)));
        Tell(new Chaining(Dorrel, Grave, Grave, 0, 2));
        Tell(new ChainSolving(2));
        Tell(new LpUpdate(1, 7000));
        Tell(new ChainSolving(1));
        Tell(GameMessage.ChainEnd);

        Assert.Equal(
        [
            "Turn 2 of 0", "Draw x 2", "Draw", "Normal Summon from Hand", "Counter: 0 to 3", "Counter: 3 to 1", "Battle Phase", "Attack",
            "Damage of 1: -1600 = 6400", "Activate", "Cost", "Tributed from MonsterZone", "Chain 2", "Activate", "Resolving 2",
            "> LP changed of 0: -1000 = 7000", "Resolving 1", "Chain ended 0",
        ], entries.Select(Describe));
    }

    [Fact]
    public void A_swap_is_told_for_both_cards_and_a_new_host_for_no_material()
    {
        CardPlace near = new(0, CardLocation.MonsterZone, 1, CardPosition.FaceUpAttack), far = new(1, CardLocation.MonsterZone, 3, CardPosition.FaceUpDefence);
        Begin();
        Tell(new Move(Dorrel, new(0, CardLocation.Deck, 0), near, 0));
        Tell(new Move(Apprentice, new(1, CardLocation.Deck, 0), far, 0));
        Tell(new Move(Dorrel, new(0, CardLocation.Deck, 0), CardPlace.Overlay(0, CardLocation.MonsterZone, 1, 0), 0));
        entries.Clear();
        Tell(new Move(Dorrel, CardPlace.Overlay(0, CardLocation.MonsterZone, 1, 0), CardPlace.Overlay(1, CardLocation.MonsterZone, 3, 0), 0));
        Tell(new Swap(Dorrel, near, Apprentice, far));

        var (mine, theirs) = (session.Setup.ToGps(near), session.Setup.ToGps(far));
        Assert.Equal(
        [
            new LogEntry.SingleCard("Control switched", Dorrel, mine, theirs with { position = mine.position }),
            new LogEntry.SingleCard("Control switched", Apprentice, theirs, mine with { position = theirs.position }),
        ], entries);
    }

    /// <summary>However late the next message comes.</summary>
    [Theory]
    [InlineData(true, "Activate")]
    [InlineData(false, "Position changed, End Phase")]
    public void A_set_card_that_is_turned_up_to_be_activated_is_told_once(bool isActivated, string told)
    {
        var place = new CardPlace(0, CardLocation.SpellZone, 2, CardPosition.FaceDownDefence);
        Begin();
        Tell(new Move(Dorrel, new(0, CardLocation.Hand, 0), place, 0));
        entries.Clear();
        Tell(new PosChange(Dorrel, place, CardPosition.FaceUpAttack));
        if (isActivated) Tell(new Chaining(Dorrel, place, place, 0, 1));
        else Tell(new NewPhase(DuelPhase.End));
        Assert.Equal(told, string.Join(", ", entries.Select(Describe)));
    }

    private void Begin(int player = 0)
    {
        Tell(new Start(player, IsObserver: false, Generation: 5, 8000, 8000, 40, 15, 40, 15));
        Tell(new NewTurn(0));
    }

    private void Tell<T>(in T message) where T : IMessage<T>, allows ref struct => Tell(Package.Of(message));

    private void Tell(GameMessage message) => Tell(new Package(message));

    private void Tell(Package package)
    {
        log.Process(package);
        session.State.Apply(package);
    }

    private static string Describe(LogEntry entry) => (entry.Indented ? "> " : "") + entry switch
    {
        LogEntry.Turn turn => $"{turn.Text} of {turn.Side}",
        LogEntry.SingleCard { From: { } from } => $"{entry.Text} from {from.location}",
        LogEntry.Counter counter => $"{counter.Text}: {counter.Before} to {counter.After}",
        LogEntry.LifeChange life => $"{life.Text} of {life.Side}: {life.Change} = {life.Total}",
        LogEntry.Chain link => $"{link.Text} {link.Link}",
        _ => entry.Text,
    };
}

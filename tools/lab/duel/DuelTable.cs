using Auton;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Server;

namespace Corvane3.Tools.Lab;

/// <summary>Where two opponents meet again and again. Each number is one duel, and always the same.</summary>
internal sealed class DuelTable(Contestant[] players) : IDisposable
{
    private readonly ManagedEngine engine = CardRules.Current();
    private readonly RoomOptions options = new();

    public DuelStatistics Tally { get; } = new(players);

    /// <summary>Plays a duel. Thread-safe.</summary>
    public DuelReport Play(int number)
    {
        var setup = new RoomSetup(engine, new DeckValidator(DataFolder.Current.GameData, options)) { Seed = (uint)number };
        var duel = new SeatDuel(options, setup, Tally.Guard, players[0].Sit(2 * number), players[1].Sit(2 * number + 1));
        var report = duel.Play();
        Tally.Add(number, duel, report);
        return report;
    }

    /// <summary>The duel in words.</summary>
    public string Tell(int number)
    {
        var replay = Play(number).Replay;
        var account = new DuelAccount(code => NamedCardsManager.GetCard(code)?.Name ?? "a card", [.. replay.Players.Select(player => player.Name)]);
        new ReplayListener(account).Hear(engine, replay);
        return string.Join(Environment.NewLine, account.Lines());
    }

    public void Dispose() => engine.Dispose();
}

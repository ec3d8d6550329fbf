using Auton;
using Auton.Game.AI;
using Corvane3.Server;
using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

/// <summary>
/// An executor goes first with a stacked deck on the real engine: its first five main deck cards are its hand. The opponent summons
/// one plain monster a turn, and the duel ends when it runs out of cards after <see cref="EnemyTurns"/> turns.
/// </summary>
internal sealed class Opening(ShippedContent content, string executor)
{
    private const int PlainMonster = 11091375, MaxSeeds = 64;

    public int EnemyTurns { get; init; }

    public int LifePoints { get; init; } = 8000;

    /// <summary>The duel as the executor sees it at the end. Cards come from the top of the deck; extra deck cards may stand anywhere.</summary>
    public Auton.Game.Duel Play(params int[] deck)
    {
        using var visit = content.Data.Enter();
        Auton.Program.InitDatas("cards.cdb");
        using var engine = CardRules.Current();
        var options = new RoomOptions { NoCheckDeck = true, NoShuffleDeck = true, StartLp = LifePoints };
        var own = new Contestant(executor, WriteDeck(deck));
        var enemy = new Contestant("Blobbin", WriteDeck(Enumerable.Repeat(PlainMonster, options.StartHand + EnemyTurns)));

        // Who begins is decided by the seats, so seeds are tried until it is the executor.
        for (var seed = 1; seed <= MaxSeeds; seed++)
        {
            var setup = new RoomSetup(engine, new DeckValidator(content.Data.GameData, options)) { Seed = (uint)seed };
            var duel = new SeatDuel(options, setup, new AnswerGuard(), own.Sit(2 * seed), enemy.Sit(2 * seed + 1));
            var report = duel.Play();
            Assert.Equal(0, report.Refused);
            Assert.Empty(report.Problems);
            if (duel.AIOf(0).Duel is { IsFirst: true } seen) return seen;
        }
        throw new InvalidOperationException($"{executor} never went first.");
    }

    private string WriteDeck(IEnumerable<int> codes)
    {
        var name = $"Opening-{Guid.NewGuid():N}";
        File.WriteAllText(content.Data.PathOf($"Data/Auton/Decks/{name}.zdk"), string.Join('\n', codes));
        return name;
    }
}

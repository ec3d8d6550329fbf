using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using Corvane3.Tools.Lab;
using Kestrel.Characters;

namespace Corvane3.Tests.Tools;

/// <summary>A short run of "lab follies".</summary>
public sealed class FolliesTests : IClassFixture<ShippedContent>, IDisposable
{
    private readonly IDisposable visit;

    public FolliesTests(ShippedContent content)
    {
        visit = content.Data.Enter();
        Auton.Program.InitDatas("cards.cdb");
        CharacterRegistry.LoadFromDisk(null);
    }

    public void Dispose() => visit.Dispose();

    /// <summary>
    /// The seeds are fixed, so the follies change only with AIs, cards and rules. Some opponents are dull on purpose, but not as dull as this.
    /// </summary>
    [Fact]
    public void No_opponent_is_silly()
    {
        const int Rounds = 5, DuelsEach = 2 * Rounds;
        var players = FollyDuels.Opponents();
        using var duels = new FollyDuels();
        var reports = Enumerable.Range(0, Rounds * players.Count).AsParallel().WithDegreeOfParallelism(2).Select(i =>
        {
            var (first, second) = FollyDuels.Pair(players, [], i);
            return duels.Play(i + 1, first, second);
        }).OrderBy(report => report.Seed).ToList();
        var found = reports.SelectMany(report => report.Follies.Select(one =>
            (one.Player, Text: $"{one.Player}: {one.Folly.Kind}: {one.Folly.What} ({report.Repeat})"))).ToList();
        var silly = found.GroupBy(one => one.Player).Where(own => own.Count() > 1.5 * DuelsEach).SelectMany(own => own);
        Assert.Equal("", string.Join('\n', silly));
        Assert.True(found.Count < 0.4 * reports.Count, $"{found.Count} follies in {reports.Count} duels:\n{string.Join('\n', found)}");
    }

    [Fact]
    public void Players_who_choose_by_chance_commit_them_all()
    {
        using var engine = CardRules.Current();
        var found = Enumerable.Range(1, 500).SelectMany(seed => PlayByChance(engine, (uint)seed)).Select(folly => folly.Kind).ToHashSet();
        Assert.Empty(FollyWatch.All().Select(folly => folly.Name).Except(found));
    }

    private static List<FoundFolly> PlayByChance(ManagedEngine engine, uint seed)
    {
        var watch = new FollyWatch();
        var player = new RandomPlayer(seed);
        using var duel = new WatchedEngine(engine, watch).CreateDuel(seed);
        string[] decks =
        [
            "Good Boots", "Nine Fathoms", "Mending the Sky", "After Dark/Five Sides of One Stone", "After Dark/Frost Fair", "Old Neighbours/Slate and Brass",
            "Mind the Glass", "Letters Come Home",
        ];
        for (var side = 0; side < 2; side++)
        {
            duel.SetPlayer(side, lifePoints: 3000, startHand: 5, drawCount: 1);
            var deck = Auton.Game.Deck.Load(decks[(seed + side) % decks.Length])!;
            var cards = deck.Cards.Select(card => card.Id).ToArray();
            new Random((int)seed + side).Shuffle(cards);
            foreach (var code in cards) duel.AddCard(code, side, side, CardLocation.Deck, 0, CardPosition.FaceDownDefence);
            var extra = side == 0 ? deck.ExtraCards.Take(1) : deck.ExtraCards; // by chance hardly anybody forgets a whole extra deck
            foreach (var card in extra) duel.AddCard(card.Id, side, side, CardLocation.Extra, 0, CardPosition.FaceDownDefence);
        }
        duel.Start(0);
        while (duel.Process() != DuelStatus.Ended && watch.Duel.Turn < 40)
            foreach (var message in new MessageBatch(duel.TakeMessages()))
                if (((GameMessage)message[0]).IsPrompt()) duel.Answer(player.AnswerTo(message));
        watch.Finish();
        return watch.Found;
    }
}

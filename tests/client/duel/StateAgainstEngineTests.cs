using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class StateAgainstEngineTests(ShippedData data) : IClassFixture<ShippedData>
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 100)]
    [InlineData(Viewer.Observer, 200)]
    public void State_equals_the_engine_at_every_prompt(int viewer, int firstSeed)
    {
        using var visit = data.Enter();
        using var engine = CardRules.Current();
        for (var seed = firstSeed; seed < firstSeed + 26; seed++)
        {
            using var duel = new SeededDuel(engine, seed, viewer, withOpponents: true);
            var state = new DuelState(new DuelSetup { condition = KelCore.Condition.Duel });
            var applied = 0;
            duel.Play(() =>
            {
                CatchUp();
                var differences = EngineComparison.Differences(state, duel.Host.Duel, viewer);
                if (differences.Count > 0) Assert.Fail($"Seed {seed}, after {string.Join(' ', duel.Heard.TakeLast(12).Select(p => p.Id))}: {differences[0]}");
                Assert.Equal(duel.Host.Turns, state.turns);
                if (duel.Host.Asked == viewer) state.ClosePrompt();
            });
            CatchUp();
            var expected = duel.Host.Winner == DuelHost.Draw ? KelCore.DuelResult.Draw
                : duel.Host.Winner == viewer % 2 ? KelCore.DuelResult.Win : KelCore.DuelResult.Lose;
            Assert.Equal(expected, state.duelResult);

            void CatchUp()
            {
                while (applied < duel.Heard.Count) Assert.Empty(state.Apply(duel.Heard[applied++]).Problems);
            }
        }
    }

    [Fact]
    public void What_the_opponent_sets_from_his_hand_is_not_known()
    {
        using var visit = data.Enter();
        using var engine = CardRules.Current();
        var (set, known) = (0, new List<string>());
        for (var seed = 0; seed < 20; seed++)
        {
            using var duel = new SeededDuel(engine, seed, viewer: 0, withOpponents: true);
            var state = new DuelState(new DuelSetup { condition = KelCore.Condition.Duel });
            duel.Play();
            foreach (var package in duel.Heard)
            {
                state.Apply(package);
                if (package.Id != GameMessage.Move) continue;
                var move = package.Read<Move>();
                if (move.From is not { Controller: 1, Location: CardLocation.Hand } || !move.To.IsIn(CardLocation.Onfield) || !move.To.IsFaceDown) continue;
                set++;
                if (state.Cards.GCS_Get(state.Setup.ToGps(move.To)) is { data.Id: > 0 } card) known.Add($"seed {seed}: {card}");
            }
        }
        Assert.NotEqual(0, set);
        Assert.True(known.Count == 0, $"{known.Count} of {set}: {string.Join(", ", known.Take(5))}");
    }
}

using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;

namespace Corvane3.Tests.Client;

public sealed class SummonRecognitionTests(ShippedData data) : IClassFixture<ShippedData>
{
    private static readonly CardType[] Kinds = [CardType.Fusion, CardType.Synchro, CardType.Xyz, CardType.Link, CardType.Ritual];

    [Fact]
    public void Every_kind_of_summon_by_the_real_engine_gets_its_scene()
    {
        using var visit = data.Enter();
        var missing = Kinds.ToList();
        for (var seed = 0; seed < 300 && missing.Count > 0; seed++)
        {
            var session = new DuelSession(new DuelSetup());
            var summons = new TimelineHelper(session);
            foreach (var package in SeededDuel.Record(seed, viewer: 0))
            {
                var change = session.State.Apply(package);
                if (package.Id == GameMessage.Move && summons.HasScene(change.Moves[0])) missing.RemoveAll(change.Moves[0].Card.data.HasType);
            }
        }
        Assert.Empty(missing);
    }
}

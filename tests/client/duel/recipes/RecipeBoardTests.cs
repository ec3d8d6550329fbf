using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Loop;
using Corvane3.Rules.Messages;
using Kestrel.Duel.Recipe;

namespace Corvane3.Tests.Client;

public sealed class RecipeBoardTests(ShippedData data) : IClassFixture<ShippedData>
{
    private const int Dorrel = 200120, PrismTwins = 200160, FusionSpell = 216120;

    [Fact]
    public void A_fusion_monster_can_be_summoned_only_while_an_effect_that_fuses_is_offered()
    {
        using var visit = data.Enter();
        using var loop = FrameLoop.CreateManual();
        var session = new DuelSession(new DuelSetup { condition = UI.KelCore.Condition.Duel });
        session.ProcessMessage().Forget();
        Show(Package.Of(new Start(0, IsObserver: false, Generation: 5, 8000, 8000, 40, 15, 40, 15)));
        foreach (var place in (CardPlace[])[new(0, CardLocation.MonsterZone, 0), new(0, CardLocation.Hand, 0)])
            Show(Package.Of(new Move(Dorrel, new CardPlace(0, CardLocation.Deck, 0), place, 0)));
        var found = new List<bool>();
        foreach (var offered in (int[])[Dorrel, FusionSpell])
        {
            Show(Package.Of(new SelectIdleCmd { Effects = [new(offered, new CardPlace(0, CardLocation.Hand, 1), 0)], CanEndTurn = true }));
            var status = RecipeBoardSnapshot.Evaluate(RecipeEngine.Current.Get(PrismTwins), session);
            Assert.True(status.completeWithHand);
            found.Add(status.summonableNow);
            session.SendReturn(7);
            loop.Advance(0.1);
        }
        session.End();
        Assert.Equal([false, true], found);

        void Show(Package message)
        {
            session.Queue.Add(message);
            loop.Advance(0.1);
        }
    }
}

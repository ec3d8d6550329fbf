using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;
using Kestrel.Duel.Recipe;
using static Corvane3.Tests.Client.PromptTable;

namespace Corvane3.Tests.Client;

public sealed class RecipeBoardTests
{
    private const int Dorrel = 200120, PrismTwins = 200160, FusionSpell = 216120;

    [Fact]
    public void A_fusion_monster_can_be_summoned_only_while_an_effect_that_fuses_is_offered()
    {
        using var duel = new TestDuel();
        duel.Start(Me);
        foreach (var place in (CardPlace[])[Mine(0), Hand(0)]) duel.Send(new Move(Dorrel, new CardPlace(Me, CardLocation.Deck, 0), place, 0));
        var found = new List<bool>();
        foreach (var offered in (int[])[Dorrel, FusionSpell])
        {
            duel.Core.AddPackage(Package.Of(new SelectIdleCmd { Player = Me, Effects = [new(offered, Hand(1), 0)], CanEndTurn = true }));
            duel.CatchUp();
            var status = RecipeBoardSnapshot.Evaluate(RecipeEngine.Current.Get(PrismTwins), duel.Session);
            Assert.True(status.completeWithHand);
            found.Add(status.summonableNow);
            duel.Session.SendReturn(7);
            duel.CatchUp();
        }
        Assert.Equal([false, true], found);
    }
}

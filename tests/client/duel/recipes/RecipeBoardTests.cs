using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Corvane3.Rules.Messages;
using Kestrel.Duel.Recipe;

namespace Corvane3.Tests.Client;

public sealed class RecipeBoardTests : IClassFixture<ShippedData>, IDisposable
{
    private const int Dorrel = 200120, PrismTwins = 200160, FusionSpell = 216120, Turnkey = 82633039;

    private readonly IDisposable visit;
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly DuelSession session = new(new DuelSetup { condition = UI.KelCore.Condition.Duel });

    public RecipeBoardTests(ShippedData data)
    {
        visit = data.Enter();
        session.ProcessMessage().Forget();
        Show(Package.Of(new Start(0, IsObserver: false, Generation: 5, 8000, 8000, 40, 15, 40, 15)));
    }

    [Fact]
    public void A_fusion_monster_can_be_summoned_only_while_an_effect_that_fuses_is_offered()
    {
        foreach (var place in (CardPlace[])[new(0, CardLocation.MonsterZone, 0), new(0, CardLocation.Hand, 0)])
            Show(Package.Of(new Move(Dorrel, new CardPlace(0, CardLocation.Deck, 0), place, 0)));
        var found = new List<bool>();
        foreach (var offered in (int[])[Dorrel, FusionSpell])
        {
            Show(Package.Of(new SelectIdleCmd { Effects = [new(offered, new CardPlace(0, CardLocation.Hand, 1), 0)], CanEndTurn = true }));
            var status = Evaluate(PrismTwins);
            Assert.Same(status, Evaluate(PrismTwins)); // a list can hold hundreds of one monster
            Assert.True(status.completeWithHand);
            found.Add(status.summonableNow);
            session.SendReturn(7);
            loop.Advance(0.1);
        }
        Assert.Equal([false, true], found);
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void Material_counts_with_the_level_that_it_has_now(int level, bool isComplete)
    {
        var printed = CardsManager.GetAllCards().First(card => card.HasType(CardType.Normal) && card.Level == 7).Id;
        for (var zone = 0; zone < 2; zone++)
        {
            var place = new CardPlace(0, CardLocation.MonsterZone, zone, CardPosition.FaceUpAttack);
            Show(Package.Of(new Move(printed, new CardPlace(0, CardLocation.Deck, 0), place, 0)));
            var record = new MessageWriter();
            new CardQuery { Fields = Query.Level, Level = level }.Write(ref record);
            Show(Package.Of(new UpdateCard(place, record.Written)));
        }
        Assert.Equal(isComplete, Evaluate(Turnkey).completeWithHand);
    }

    public void Dispose()
    {
        session.End();
        loop.Dispose();
        visit.Dispose();
    }

    private RecipeStatus Evaluate(int code) => session.Highlighter.Check(RecipeEngine.Current.Get(code));

    private void Show(Package message)
    {
        session.Queue.Add(message);
        loop.Advance(0.1);
    }
}

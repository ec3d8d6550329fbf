using Auton.Game.AI;
using Kestrel.Services;
using Deck = Auton.Game.Deck;

namespace Corvane3.Tests.Ai;

public class DeckFileTests
{
    [Theory]
    [InlineData(DeckLimits.MainDeckMax, true)]
    [InlineData(DeckLimits.MainDeckMax + 1, false)]
    public void The_largest_deck_that_is_allowed_can_be_played(int cards, bool isTaken)
    {
        using var folder = new TestFolder();
        using var known = NamedCardsManager.Enter(new NamedCards(PlainCards.All));
        folder.Write("Deck/Large.zdk", string.Join('\n', Enumerable.Repeat(PlainCards.All[0].Id, cards)));
        Assert.Equal(isTaken ? cards : null, Deck.Load("Large")?.Cards.Count);
    }
}

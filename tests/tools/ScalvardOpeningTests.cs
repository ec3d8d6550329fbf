/*
 * Plays the Scalvard executor from a hand with one useful card, the first Boggart, and checks the
 * two monsters it ends with.
 */
using static Auton.Game.AI.Decks.ScalvardExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>Scalvard's planned line, on the real engine.</summary>
public sealed class ScalvardOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    private const int Blank = 33396948;

    [Fact]
    public void One_boggart_leads_to_the_bindweed_and_the_fusion()
    {
        var bot = new Opening(content, "Scalvard").Play(
            BoggartWhoShowsYouRound, Blank, Blank, Blank, Blank, BoggartWhoLeavesANote, HandshakeAtThePithead, Ildreth, Coalwing, BindweedGoBetween,
                Scalvard).Fields[0];
        // Both ids are listed in ascending order because the actual ones are sorted.
        Assert.Equal([Scalvard, BindweedGoBetween], bot.GetMonsters().Select(card => card.Id).Order());
    }
}

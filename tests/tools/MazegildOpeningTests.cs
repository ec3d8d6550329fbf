/*
 * Plays the Mazegild executor from two stacked decks and checks the board it ends its only turn
 * with.
 */
using static Auton.Game.AI.Decks.MazegildExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>Mazegild's two planned lines, on the real engine.</summary>
public sealed class MazegildOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    private const int Blank = 33396948;

    [Fact]
    public void The_dinner_bell_brings_the_dowager_in_the_first_turn()
    {
        // Only the first five cards are the hand, so the Change of Rooms and the Dowager must be
        // brought out of the deck.
        var duel = new Opening(content, "Mazegild").Play(
            MazegildDinnerBell, MazegildWarmingPan, SecondHandSnare, Blank, Blank, MazegildChangeOfRooms, MazegildDowager, Blank);
        Assert.True(duel.Fields[0].HasInMonstersZone(MazegildDowager));
        Assert.True(duel.Fields[0].HasInSpellZone(MazegildChangeOfRooms));
        Assert.Single(duel.Fields[1].Graveyard);
    }

    [Fact]
    public void The_footman_leads_to_the_bull_and_the_hound_revives_the_goat()
    {
        var bot = new Opening(content, "Mazegild").Play(
            MazegildFootman, AFingerOnTheLips, OneOfFiveDoors, Blank, Blank, MazegildChandelier, FetterlessGoat, Blank,
            FetterlessHound, FetterlessBull, FetterlessRam).Fields[0];
        // Order sorts by id, so the expected ids must be listed from low to high.
        Assert.Equal([FetterlessGoat, FetterlessBull], bot.GetMonsters().Select(card => card.Id).Order());
    }
}

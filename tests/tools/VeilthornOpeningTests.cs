/*
 * Plays fixed deck orders with the Veilthorn executor and checks the card codes that Monsters
 * reads from the bot's field.
 */
using static Auton.Game.AI.Decks.VeilthornExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>Veilthorn's combinations, on the real engine.</summary>
public sealed class VeilthornOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    private const int Blank = 33396948;

    /// <summary>
    /// Monsters returns its codes in ascending order, so the expected pair must be written that way
    /// too.
    /// </summary>
    [Fact]
    public void The_outrider_alone_reaches_thicket_and_reeve() => Assert.Equal(
        [VeilthornReeve, VeilthornThicket],
        Monsters(VeilthornOutrider, Blank, Blank, Blank, Blank, VeilthornMuster, VeilthornWolfhound, VeilthornOutrider, VeilthornOutrider,
            VeilthornThicket, VeilthornReeve));

    /// <summary>
    /// Only the dragon is asked for; other monsters may stand beside it.
    /// </summary>
    [Fact]
    public void Two_riders_climb_the_link_line_to_the_dragon() => Assert.Contains(TackleDragon, Monsters(
        VeilthornOutrider, VeilthornWolfhound, VeilthornGapInTheHedge, Blank, Blank, ReedPipeOnAKiteString, ThistleGoneToSeed, RummagerInTheCartShed,
        CourierBetweenTwoFields, KiteLoftOnTheWing, CrossroadsConstable, LionOnTheWeathervane, TackleDragon));

    private int[] Monsters(params int[] deck) => [.. new Opening(content, "Veilthorn").Play(deck).Fields[0].GetMonsters().Select(card => card.Id).Order()];
}

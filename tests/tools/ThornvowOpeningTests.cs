using static Auton.Game.AI.Decks.ThornvowExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>The Thornvow executor's two lines, each from a single card.</summary>
public sealed class ThornvowOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    private const int Blank = 33396948;

    [Fact]
    public void The_Master_Chandler_climbs_to_the_Parson() => Assert.Equal([ParsonWhoObjects], MonstersAfter(
        MasterChandler, Blank, Blank, Blank, Blank, ChandlersOrderBook, ChandlersStub, ChandlersDaughter, ChandlersLastOrders,
        ChandlersSnuffer, ChandlersTallowMan, ParsonWhoObjects));

    [Fact]
    public void The_Bower_leads_by_Posy_and_Banns_to_the_Impediment() => Assert.Contains(JustCauseOrImpediment, MonstersAfter(
        Bower, Blank, Blank, Blank, Blank, Usher, Posy, ThornvowBetrothed, ThornvowBanns, ThornvowBride, BestMan, JustCauseOrImpediment));

    private List<int> MonstersAfter(params int[] deck) => new Opening(content, "Thornvow").Play(deck).Fields[0].GetMonsters().ConvertAll(card => card.Id);
}

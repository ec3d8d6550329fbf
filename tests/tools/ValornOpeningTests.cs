/*
 * Plays fixed deck orders with the Valorn executor and compares the bot's monsters with an
 * expected board through AssertBoard.
 */
using static Auton.Game.AI.Decks.ValornExecutor.CardId;

namespace Corvane3.Tests.Tools;

public sealed class ValornOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    /// <summary>A spell that the executor has no row for.</summary>
    private const int Blank = 12580477;

    [Fact]
    public void The_well_wisher_leads_to_the_token_and_its_rider() => AssertBoard([ValornWayfarerToken, ValornHeronRider],
        ValornWellWisher, Blank, Blank, Blank, Blank, ValornCallToTheRoad, ValornLongWayRound, ValornHeronRider);

    [Fact]
    public void The_boggart_links_up_to_the_fusion_from_the_deck() => AssertBoard([BindweedGoBetween, StrawManBackNextYear],
        BoggartWhoLeavesANote, Blank, Blank, Blank, Blank, PageWhoTagsAlong, HandshakeOverTheEmbers, LadWhoBringsTheStraw, LassWhoBringsTheMatch,
        HareInTheHearth, BindweedGoBetween, StrawManBackNextYear);

    /// <summary>
    /// Sorting both sides makes the zones irrelevant, but the comparison stays exact: a monster too
    /// many, or one copy where two are expected, fails.
    /// </summary>
    private void AssertBoard(int[] expected, params int[] deck) =>
        Assert.Equal(expected.Order(), new Opening(content, "Valorn").Play(deck).Fields[0].GetMonsters().Select(card => card.Id).Order());
}

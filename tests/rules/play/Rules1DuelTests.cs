/*
 * Checks how a duel opens and how it is won, lost or drawn. Each test stocks a Scene with life
 * points, decks and cards, lets Begin run the duel to its first prompt, and drives it on with
 * commands. The outcome is then read from the scene's winner, its messages and the duel's table.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Section 1 of the rules of play.</summary>
public class Rules1DuelTests
{
    /// <summary>The zones are those for a monster of the extra deck, while a link arrow points at the third main zone.</summary>
    [Theory]
    [InlineData(2, 1, 0x1D)]
    [InlineData(3, 0, 0x1D)]
    [InlineData(4, 0, 0x64)]
    [InlineData(5, 0, 0x7D)]
    public void Rule_1_6_older_generations(int generation, int drawn, int zones)
    {
        using var scene = new Scene();
        var arrow = scene.Card(new CardData { Type = CardType.Monster | CardType.Link, Level = 1, LinkMarker = CardLinkMarker.Right });
        scene.Extra(0, scene.Card(new CardData { Type = CardType.Monster | CardType.Fusion, Level = 2 })).Begin(generation: generation);
        Assert.Equal(drawn, scene.Table[0].Hand.Count);
        scene.Duel.AddCard(arrow, 0, 0, CardLocation.MonsterZone, 1, CardPosition.FaceUpAttack);
        // Bits 0 to 4 are the main zones, 5 and 6 the extra ones. The arrow fills zone 1 and
        // points right at zone 2, so 0x1D is the main zones without its own, 0x64 is zone 2 with
        // both extra zones, and 0x7D is everything but zone 1.
        Assert.Equal(zones, scene.Duel.Summons.ZonesForSpecial(scene.Table[0].Extra[0], 0));
    }

    private static readonly int Strong = CardPool.Monster(4, 2000);

    [Fact]
    public void Rule_1_1_opening_hands()
    {
        using var scene = new Scene().Life(0, 8000, 5).Life(1, 8000, 4).Begin(fillers: 20);
        Assert.Equal((5, 4), (scene.Table[0].Hand.Count, scene.Table[1].Hand.Count));
        // Both draws come before NewTurn and none follows, so the starting player draws nothing in
        // turn 1.
        Assert.Equal(
            [GameMessage.Draw, GameMessage.Draw, GameMessage.NewTurn, GameMessage.NewPhase, GameMessage.NewPhase,
             GameMessage.NewPhase, GameMessage.SelectIdleCmd],
            scene.Heard);
        Assert.Equal(0, scene.Duel.TurnPlayer);
    }

    [Fact]
    public void Rule_1_2_no_life_points()
    {
        using var scene = new Scene().Life(1, 1900).Field(0, Strong).Begin();
        scene.Attack(Strong);
        Assert.Equal((0, WinReason.LifePoints), (scene.Winner, scene.WinReason));
    }

    [Fact]
    public void Rule_1_2_both_at_zero_is_a_draw()
    {
        using var scene = new Scene().Life(0, 500).Life(1, 500);
        var burn = scene.Card(Spells.Normal, _ => Spells.Activate(use =>
        {
            // Player 0 is at zero after the first pass, yet the loop goes on; a winner of 2 stands
            // for neither player.
            for (var player = 0; player < 2; player++) use.Duel.Do.Damage(player, 500, use.Cause);
        }));
        scene.Hand(0, burn).Begin().Do(IdleCommand.Activate, burn);
        Assert.Equal(2, scene.Winner);
    }

    [Fact]
    public void Rule_1_3_an_empty_deck()
    {
        // One card per deck and no draw in turn 1: player 1 draws in turn 2, player 0 in turn 3,
        // and in turn 4 player 1 finds the deck empty.
        using var scene = new Scene().Begin(fillers: 1);
        scene.EndTurn().EndTurn();
        Assert.Equal(0, scene.Duel.TurnPlayer);
        scene.EndTurn();
        Assert.Equal((0, WinReason.EmptyDeck), (scene.Winner, scene.WinReason));
    }

    [Fact]
    public void Rule_1_4_an_effect_is_finished_before_anyone_has_lost()
    {
        using var scene = new Scene().Life(0, 500);
        var pact = scene.Card(Spells.Normal, _ => Spells.Activate(use =>
        {
            // Life goes from 500 to 0 to 100 within one effect, so a check between the two steps
            // would end the duel too early.
            use.Duel.Do.Damage(0, 500, use.Cause);
            use.Duel.Do.Recover(0, 100, use.Cause);
        }));
        scene.Hand(0, pact).Begin().Do(IdleCommand.Activate, pact);
        Assert.Equal((GameMessage.SelectIdleCmd, 100), (scene.Prompt, scene.Table[0].LifePoints));
    }
}

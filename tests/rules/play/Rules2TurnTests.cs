/*
 * Checks the course of a turn: the order of phases, the limits of the first turn, responses before
 * a phase ends, the hand limit, and partners who share one side. The tests give commands to a
 * Scene and compare the phase, the turn player and the turn number afterwards. A command that is
 * not allowed sets IsRefused and leaves the same prompt open, so a test can go on with another
 * answer. In the partner tests the players of a side alternate, so side 0 is played by its first
 * player in turns 1 and 5 and by the partner in turn 3.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Section 2 of the rules of play.</summary>
public class Rules2TurnTests
{
    [Fact]
    public void Rule_2_1_the_phases()
    {
        using var scene = new Scene().Begin();
        scene.Do(IdleCommand.EnterBattlePhase);
        Assert.Equal(DuelPhase.BattleStart, scene.Duel.Phase);
        scene.Do(BattleCommand.EnterMainPhase2);
        Assert.Equal(DuelPhase.Main2, scene.Duel.Phase);
        // There is no way back from the second main phase to battle; the refusal leaves the prompt
        // open, so the turn can still be ended.
        scene.Do(IdleCommand.EnterBattlePhase);
        Assert.True(scene.IsRefused);
        scene.EndTurn();
        Assert.Equal((1, DuelPhase.Main1), (scene.Duel.TurnPlayer, scene.Duel.Phase));
    }

    [Fact]
    public void Rule_2_2_the_first_turn()
    {
        using var scene = new Scene().Begin();
        // The switch still counts when it is thrown after Begin, with the first prompt already
        // open. It binds turn 1 only, as player 1 may go to battle in turn 2.
        scene.Duel.AttacksInFirstTurn = false;
        scene.Do(IdleCommand.EnterBattlePhase);
        Assert.True(scene.IsRefused);
        Assert.Empty(scene.Table[0].Hand);
        scene.EndTurn();
        Assert.Single(scene.Table[1].Hand);
        scene.Do(IdleCommand.EnterBattlePhase);
        Assert.Equal(GameMessage.SelectBattleCmd, scene.Prompt);
    }

    [Fact]
    public void Rule_2_3_one_thing_after_another()
    {
        using var scene = new Scene();
        var gift = scene.Card(Spells.Normal, _ => Spells.Activate(use => use.Duel.Do.Recover(0, 100, use.Cause)));
        scene.Hand(0, gift, gift, Scene.Filler).Begin();
        scene.Do(IdleCommand.Activate, gift).Do(IdleCommand.Summon, Scene.Filler).Do(IdleCommand.Activate, gift);
        // Two gifts of 100 on 8000 give 8200, and the summon between them neither ends the turn
        // nor closes the main phase.
        Assert.Equal((8200, 1), (scene.Table[0].LifePoints, scene.Duel.Turn));
    }

    [Fact]
    public void Rule_2_4_a_response_before_a_phase_ends()
    {
        using var scene = new Scene();
        var trap = scene.Card(Spells.Trap, _ => Spells.Activate(use => use.Duel.Do.Damage(0, 100, use.Cause), speed: 2));
        scene.Backrow(1, trap).Begin();
        // With this set, the scene stops at a chance to chain and leaves the answer to the test.
        scene.Responds = true;
        scene.EndTurn();
        Assert.Equal((GameMessage.SelectChain, DuelPhase.Main1), (scene.Prompt, scene.Duel.Phase));
        // The turn end asked for before the trap is carried out once the chain is done, without a
        // second EndTurn.
        scene.Chain(trap);
        Assert.Equal((7900, 1), (scene.Table[0].LifePoints, scene.Duel.TurnPlayer));
    }

    [Fact]
    public void Rule_2_5_the_hand_limit()
    {
        var kept = CardPool.Monster(3, 1500);
        // Eight cards against a limit of six: exactly two must go, so choosing one or none is
        // refused.
        using var scene = new Scene().Hand(0, Scene.Filler, kept, kept, kept, kept, kept, kept, Scene.Filler).Begin();
        scene.EndTurn().Choose(Scene.Filler);
        Assert.True(scene.IsRefused);
        scene.Choose();
        Assert.True(scene.IsRefused);
        scene.Choose(Scene.Filler, Scene.Filler);
        Assert.Equal((6, 2, 1), (scene.Table[0].Hand.Count, scene.Table[0].Grave.Count, scene.Duel.TurnPlayer));
    }

    [Fact]
    public void Rule_2_6_partners()
    {
        // Different cards in the two decks show whose hand is on the table.
        int own = CardPool.Monster(1, 200), partners = CardPool.Monster(1, 300);
        using var scene = new Scene().Life(0, 8000, 1).Partner(0, partners, partners, partners).Deck(0, own, own, own)
            .Partner(1, partners, partners, partners).Begin(fillers: 3);
        scene.Do(IdleCommand.Summon, Scene.Filler).EndTurn();
        Assert.DoesNotContain(GameMessage.TagSwap, scene.Heard);
        scene.EndTurn();
        Assert.Contains(GameMessage.TagSwap, scene.Heard);
        // The partner holds two cards in turn 3: one from the opening hand, set to 1 by Life, and
        // one drawn for the turn. The summoned filler stays, since the field belongs to the side
        // and not to the player.
        Assert.Equal([partners, partners], scene.Table[0].Hand.Select(card => card.Code));
        Assert.Equal(Scene.Filler, scene.Table[0].Monsters[0]!.Code);
        scene.EndTurn().EndTurn();
        Assert.DoesNotContain(partners, scene.Table[0].Hand.Select(card => card.Code));
    }

    [Fact]
    public void Rule_2_6_your_next_phase_is_not_the_partners()
    {
        // The effect waits for the standby phase of the player who used it. Turn 3 belongs to the
        // same side but to the partner, so the 100 points arrive only in turn 5.
        using var scene = new Scene();
        var promise = scene.Scripted(Spells.Normal, """
            c:RegisterEffect(Effect.Activation{operation = function(_, p)
              aux.Later(p, function() Duel.Recover(p, 100) end, aux.OwnPhase(PHASE_STANDBY))
            end})
            """);
        int[] deck = [Scene.Filler, Scene.Filler, Scene.Filler];
        scene.Hand(0, promise).Partner(0, deck).Partner(1, deck).Begin().Do(IdleCommand.Activate, promise).EndTurn().EndTurn();
        Assert.Equal((3, 8000), (scene.Duel.Turn, scene.Table[0].LifePoints));
        scene.EndTurn().EndTurn();
        Assert.Equal((5, 8100), (scene.Duel.Turn, scene.Table[0].LifePoints));
    }

    [Fact]
    public void Rule_2_6_the_partners_deck_is_turned_too()
    {
        int top = CardPool.Monster(1, 200), bottom = CardPool.Monster(1, 300);
        using var scene = new Scene();
        var turner = scene.Scripted(Spells.Normal, """
            c:RegisterEffect(Effect.Activation{operation = function(_, p) aux.Forbid(p, EFFECT_REVERSES_DECKS, nil, RESET_LEAVE) end})
            """);
        // A deck is listed from the bottom up. Once it is turned over, the partner's draw in turn
        // 3 takes the card named bottom, although that deck was not in play when the spell was
        // used.
        scene.Hand(0, turner).Partner(0, bottom, Scene.Filler, top).Partner(1, Scene.Filler).Begin().Do(IdleCommand.Activate, turner).EndTurn().EndTurn();
        Assert.Contains(bottom, scene.Table[0].Hand.Select(card => card.Code));
        Assert.DoesNotContain(top, scene.Table[0].Hand.Select(card => card.Code));
    }
}

/*
 * Checks battle from the declared attack to the end of the damage step: who may attack, what
 * happens when either side changes on the way, how damage and destruction are worked out, and
 * which effects may be used meanwhile. Attack enters the battle phase if needed and names the
 * attacker, with an optional target; without one, Choose answers the prompt for a target if the
 * other side has monsters. Several tests let a mandatory trigger step in at a chosen moment, often
 * from the graveyard through InDamageStep, so that nobody has to activate anything.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Section 4 of the rules of play.</summary>
public class Rules4BattleTests
{
    /// <summary>
    /// Strong beats Weak by 300 when both are in attack position, the margin on which the life
    /// point checks below rest.
    /// </summary>
    private static readonly int Strong = CardPool.Monster(4, 1800, 1000);
    private static readonly int Weak = CardPool.Monster(4, 1500, 2000);

    [Fact]
    public void Rule_4_1_one_attack_each()
    {
        using var scene = new Scene().Field(0, Strong, Weak).Begin().Forget();
        scene.Attack(Strong);
        Assert.Equal(
            [
                GameMessage.NewPhase, GameMessage.SelectBattleCmd, GameMessage.Attack, GameMessage.DamageStepStart, GameMessage.Battle,
                GameMessage.Damage, GameMessage.DamageStepEnd, GameMessage.Hint, GameMessage.SelectBattleCmd,
            ],
            scene.Heard);
        // The raw answer names the second attacker in the list. After Strong's attack only Weak is
        // left, at index 0, so index 1 is refused.
        scene.Answer(new CommandAnswer(BattleCommand.Attack, 1).Value);
        Assert.True(scene.IsRefused);
        scene.Attack(Weak);
        Assert.Equal(8000 - 1800 - 1500, scene.Table[1].LifePoints);
    }

    [Fact]
    public void Rule_4_1_an_attack_can_be_taken_back()
    {
        using var scene = new Scene().Field(0, Strong).Field(1, Weak).Begin();
        // An empty choice of target withdraws the attack without using it up, even twice in a row.
        // The third attempt goes through and costs 1800 - 1500 = 300.
        scene.Attack(Strong).Choose().Attack(Strong).Choose();
        scene.Attack(Strong).Choose(Weak);
        Assert.Equal(7700, scene.Table[1].LifePoints);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Rule_4_2_the_other_side_changes(bool attacksAgain)
    {
        using var scene = new Scene();
        var escape = scene.Card(Spells.Trap, _ => Spells.Activate(
            use => use.Duel.Do.SendToHand(use.Duel.Groups.Rent(use.Duel.Table[1].Monsters[0]!), use.Cause), speed: 2, inAnswerTo: DuelEvent.AttackDeclared));
        scene.Field(0, Strong).Field(1, Weak).Backrow(1, escape).Begin();
        scene.Responds = true;
        // The trap returns the target to the hand after the attack is declared, so the attacker's
        // player is asked whether to go on. A yes becomes a direct attack for 1800, leaving 6200;
        // a no ends the attack without damage.
        scene.Attack(Strong, Weak).Chain(escape);
        Assert.Equal(GameMessage.SelectYesNo, scene.Prompt);
        scene.Answer(attacksAgain ? 1 : 0);
        Assert.Equal(attacksAgain ? 6200 : 8000, scene.Table[1].LifePoints);
        Assert.Equal(GameMessage.SelectBattleCmd, scene.Prompt);
    }

    [Fact]
    public void Rule_4_2_an_attacker_that_is_turned_to_defence_fights_nobody()
    {
        using var scene = new Scene();
        // The hook prints no attack, so an ordinary battle would cost its player 1800 and the
        // monster itself. Turning the attacker to defence as the damage step begins cancels both.
        var hook = scene.Card(new CardData { Type = CardType.Monster | CardType.Effect, Level = 1 }, _ => new Effect
        {
            Kind = EffectKind.Trigger,
            Event = DuelEvent.DamageStepBegins,
            IsMandatory = true,
            Operation = use => Spells.Run(_ => use.Duel.Do.ChangePosition(use.Duel.Attacker!, CardPosition.FaceUpDefence, use.Cause), use),
        });
        scene.Field(0, Strong).Field(1, hook).Begin().Attack(Strong, hook);
        Assert.Equal((8000, 0), (scene.Table[1].LifePoints, scene.Table[1].Grave.Count));
    }

    [Fact]
    public void Rule_4_2_a_direct_attacker_that_changes_sides_hurts_nobody()
    {
        using var scene = new Scene();
        // The trigger's player is the one under attack, who takes over the attacker at the start
        // of the damage step. The direct attack then hurts neither side, not even the attacker's
        // former player.
        var piper = scene.Card(Spells.Trap, _ => InDamageStep(DuelEvent.DamageStepBegins, async use =>
            await use.Duel.Do.TakeControl(use.Duel.Attacker!, use.Player, use.Cause)));
        scene.Field(0, Strong).Grave(1, piper).Begin().Attack(Strong);
        Assert.Equal((8000, 8000), (scene.Table[0].LifePoints, scene.Table[1].LifePoints));
        Assert.Equal(Strong, scene.Table[1].Monsters[0]?.Code);
    }

    /// <summary>
    /// The weaker monster falls and its player loses the difference, equal values destroy both
    /// without damage, and two monsters with 0 attack leave each other standing.
    /// </summary>
    [Theory]
    [InlineData(1800, 1500, 0, 300, false, true)]
    [InlineData(1500, 1800, 300, 0, true, false)]
    [InlineData(1500, 1500, 0, 0, true, true)]
    [InlineData(0, 0, 0, 0, false, false)]
    public void Rule_4_3_attack_against_attack(int attack, int other, int ownLoss, int otherLoss, bool attackerFalls, bool targetFalls)
    {
        // The defence values 10 and 20 play no part in the battle; they keep the two cards
        // different in the rows with equal attack.
        int attacker = CardPool.Monster(4, attack, 10), target = CardPool.Monster(4, other, 20);
        using var scene = new Scene().Field(0, attacker).Field(1, target).Begin();
        scene.Attack(attacker, target);
        Assert.Equal((8000 - ownLoss, 8000 - otherLoss), (scene.Table[0].LifePoints, scene.Table[1].LifePoints));
        Assert.Equal((attackerFalls, targetFalls), (scene.Table[0].Grave.Count == 1, scene.Table[1].Grave.Count == 1));
    }

    /// <summary>
    /// Against a defender no damage reaches the defending player: 1800 against 1000 only destroys
    /// the monster. Against 2000 the attacker's player loses 200 but keeps the attacker, and equal
    /// values change nothing.
    /// </summary>
    [Theory]
    [InlineData(1800, 1000, 0, true)]
    [InlineData(1800, 2000, 200, false)]
    [InlineData(1800, 1800, 0, false)]
    public void Rule_4_4_attack_against_defence(int attack, int defence, int ownLoss, bool targetFalls)
    {
        int attacker = CardPool.Monster(4, attack), target = CardPool.Monster(4, 0, defence);
        using var scene = new Scene().Field(0, attacker).Defending(1, target).Begin();
        scene.Attack(attacker, target);
        Assert.Equal((8000 - ownLoss, 8000), (scene.Table[0].LifePoints, scene.Table[1].LifePoints));
        Assert.Equal((0, targetFalls ? 1 : 0), (scene.Table[0].Grave.Count, scene.Table[1].Grave.Count));
    }

    [Fact]
    public void Rule_4_5_the_damage_step()
    {
        using var scene = new Scene();
        // The monster prints no defence and is sure to be destroyed, while its effect works only
        // from the monster zone.
        var trap = scene.Card(
            new CardData { Type = CardType.Monster | CardType.Effect | CardType.Flip, Level = 2 },
            _ => new Effect
            {
                Kind = EffectKind.Trigger,
                Event = DuelEvent.Flipped,
                OnlyOwnCard = true,
                IsMandatory = true,
                Range = CardLocation.MonsterZone,
                Operation = use => Spells.Run(_ => use.Duel.Do.Recover(1, 500, use.Cause), use),
            });
        scene.Field(0, Strong).FaceDown(1, trap).Begin().Attack(Strong).Forget().Choose(trap);
        // The target is turned up before the battle, but its flip effect is chained only
        // afterwards. The Move to the graveyard follows ChainEnd, so the beaten monster is still
        // on the field while its effect resolves.
        Assert.Equal(
            [
                GameMessage.Attack, GameMessage.DamageStepStart, GameMessage.PosChange, GameMessage.Battle, GameMessage.Chaining,
                GameMessage.Chained, GameMessage.ChainSolving, GameMessage.Recover, GameMessage.ChainSolved, GameMessage.ChainEnd,
                GameMessage.Move, GameMessage.DamageStepEnd, GameMessage.Hint, GameMessage.SelectBattleCmd,
            ],
            scene.Heard);
        Assert.Equal(MoveReason.Destroy | MoveReason.Battle, scene.Table[1].Grave[0].Reason);
    }

    [Fact]
    public void Rule_4_5_a_loser_that_becomes_equipment_does_not_fall()
    {
        using var scene = new Scene();
        // Weak has already lost by the time damage is calculated, but it is not yet destroyed.
        // Becoming Strong's equipment at that moment takes it out of the battle, so it ends up
        // attached on the attacker's side.
        var collar = scene.Card(Spells.Trap, _ => InDamageStep(DuelEvent.DamageCalculated, async use =>
            await use.Duel.Summons.Equip(use.Duel.AttackTarget!, use.Duel.Attacker!, use.Cause)));
        scene.Field(0, Strong).Field(1, Weak).Grave(1, collar).Begin().Attack(Strong, Weak);
        Assert.Equal([Weak], scene.Table[0].Monsters[0]!.Equipment.Select(card => card.Code));
    }

    [Fact]
    public void Rule_4_6_only_what_is_made_for_the_damage_step()
    {
        using var scene = new Scene();
        var late = scene.Card(Spells.Trap, _ => Spells.Activate(_ => { }, speed: 2));
        // WorksInDamageStep lets this trap in, and its condition keeps it out of earlier moments.
        // The boost it adds lasts for the current turn.
        var boost = scene.Card(Spells.Trap, _ => new Effect
        {
            Kind = EffectKind.Activation,
            Speed = 2,
            WorksInDamageStep = true,
            Condition = use => use.Duel.IsDamageStep,
            Operation = use => Spells.Run(_ => use.Duel.Effects.Add(new Effect
            {
                Kind = EffectKind.Continuous,
                Changes = Change.AddAttack,
                AppliesTo = card => card.Code == Weak,
                Value = _ => 1000,
                LastTurn = use.Duel.Turn,
            }), use),
        });
        scene.Field(0, Strong).Field(1, Weak).Backrow(1, late, boost).Begin();
        scene.Attack(Strong);
        // Set only after the attacker is named, so that the chances to respond on the way into
        // battle do not stop the test.
        scene.Responds = true;
        scene.Choose(Weak);
        while (scene.OfferedCodes().Contains(late)) scene.Pass();
        // The loop passes each chance at which the ordinary trap may still be used; the first one
        // without it lies in the damage step, where the boost alone is offered.
        Assert.Equal([boost], scene.OfferedCodes());
        scene.Chain(boost);
        scene.Responds = false;
        // Weak rises from 1500 to 2500 and beats the attacker's 1800 by 700.
        Assert.Equal(8000 - 700, scene.Table[0].LifePoints);
    }

    /// <summary>An effect that has to be used from the graveyard then.</summary>
    private static Effect InDamageStep(DuelEvent moment, Func<Activation, Step> does) =>
        new() { Kind = EffectKind.Trigger, Event = moment, IsMandatory = true, Range = CardLocation.Grave, Operation = does };
}

using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules.Messages;
using static Auton.Game.AI.Decks.ChainBurnExecutor.CardId;
using static Auton.Game.AI.Decks.OldSchoolExecutor.CardId;
using static Auton.Game.AI.Decks.RadiantorExecutor.CardId;

namespace Corvane3.Tests.Ai;

/// <summary>What the AI does not do, even if its table agrees.</summary>
public class PrudenceTests
{
    private const int Aeonward = 7733560;
    private const string Snuffer = "destroy the face-up monster your opponent controls with the highest ATK, then draw 1 card.";
    private const int HighWindOnWashingDay = 18144506; // Scalvard's table plays it at once

    /// <summary>A card's code is its attack.</summary>
    [Theory]
    [InlineData(2000, IdleCommand.SetMonster, IdleCommand.ChangePosition)]
    [InlineData(1400, IdleCommand.Summon, IdleCommand.EndTurn)]
    public void No_monster_stands_upright_only_to_be_beaten(int threat, IdleCommand withNewOne, IdleCommand withOldOne)
    {
        var (fresh, old) = (Before(CardLocation.Hand), Before(CardLocation.MonsterZone));
        fresh.Executor.AddExecutor(ExecutorType.Summon, 1500);
        Assert.Equal(withNewOne, Answer(fresh, new SelectIdleCmd { Summons = Own(fresh), MonsterSets = Own(fresh), CanEndTurn = true }));
        Assert.Equal(withOldOne, Answer(old, new SelectIdleCmd { PositionChanges = Own(old), CanEndTurn = true }));

        ScriptedSeat Before(CardLocation place) =>
            new([.. ScriptedSeat.Row(0, place, 1500), .. ScriptedSeat.Row(1, CardLocation.MonsterZone, threat)]);
        static ListedCard[] Own(ScriptedSeat seat) => [new(1500, seat.Table.Field[0].Place)];
        static IdleCommand Answer(ScriptedSeat seat, in SelectIdleCmd prompt) => CommandAnswer.From(seat.AskNumber(prompt)).Idle;
    }

    /// <summary>One that draws a card when the hand is empty.</summary>
    [Theory]
    [InlineData(new int[0], "Summon 45812361")]
    [InlineData(new[] { 3 }, "SetMonster 45812361")]
    public void Nobody_stands_upright_for_an_effect_that_has_to_wait(int[] others, string expected) =>
        Assert.Equal(expected, Scene.For("ChainBurn").Card(CinderlingWithAnEmptySack, attack: 800,
                text: "Once per turn, if you have no cards in your hand: you can draw 1 card.")
            .Card(2, attack: 2000).Hand([CinderlingWithAnEmptySack, .. others]).EnemyMonsters(2)
            .Idle(summon: CinderlingWithAnEmptySack, setMonster: CinderlingWithAnEmptySack));

    [Theory]
    [InlineData(new int[0], "SetMonster 11091375")]
    [InlineData(new[] { 3 }, "Summon 11091375")]
    public void Only_who_has_an_extra_deck_saves_material_for_it(int[] extra, string expected) =>
        Assert.Equal(expected, Scene.For("OldSchool").Card(2, attack: 2000).Defenders(1).Hand(MoorwatchDrover).EnemyMonsters(2).Extra(extra)
            .Idle(summon: MoorwatchDrover, setMonster: MoorwatchDrover));

    [Theory]
    [InlineData("", "ChangePosition 1")]
    [InlineData("Monsters your opponent controls cannot attack.", "EnterBattlePhase")]
    public void A_weak_monster_takes_cover_only_from_those_who_can_attack(string ownSpell, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Card(1, attack: 1000).Card(2, attack: 2000).Card(4, CardType.Spell | CardType.Continuous, text: ownSpell)
            .Monsters(1).EnemyMonsters(2).OpenSpells(4).Turn(3).Idle(turn: 1));

    [Theory]
    [InlineData(200, DuelPhase.Main1, "ChangePosition 1")]
    [InlineData(200, DuelPhase.Main2, "EndTurn")]
    [InlineData(1500, DuelPhase.Main2, "ChangePosition 1")]
    public void No_player_is_advised_to_turn_up_a_weak_monster_after_the_battle(int attack, DuelPhase phase, string expected) =>
        Assert.Equal(expected, Scene.For("Gold").Card(1, CardType.Monster | CardType.Effect | CardType.Flip, attack: attack, text: "FLIP: Draw 1 card.")
            .SetMonsters(1).Turn(3, phase: phase).Idle(turn: 1));

    /// <summary>It is set. The other monsters are named by their attack: the enemy's, a fallen one, and a friend beside it.</summary>
    [Theory]
    [InlineData(200, Snuffer, new int[0], 0, "EndTurn")]
    [InlineData(200, Snuffer, new[] { 1900 }, 0, "ChangePosition 1")]
    [InlineData(200, Snuffer, new[] { 1900, 1800 }, 0, "EndTurn")]
    [InlineData(200, Snuffer, new[] { 1900, 1800 }, 0, "ChangePosition 1", 1850)]
    [InlineData(1700, "target 1 monster your opponent controls; destroy it.", new int[0], 0, "ChangePosition 1")]
    [InlineData(200, "return 1 monster your opponent controls to the hand.", new[] { 1900 }, 0, "EndTurn")] // it would come again
    [InlineData(200, "Special Summon 6 Tokens (ATK 500/DEF 500).", new int[0], 0, "EndTurn")]
    [InlineData(200, "draw 1 card.", new[] { 1900 }, 0, "EndTurn")]
    [InlineData(200, "inflict 500 damage to your opponent for each monster you control.", new int[0], 0, "ChangePosition 1")]
    [InlineData(200, "target 1 \"Frog\" monster in your Graveyard; Special Summon it.", new int[0], 1800, "EndTurn")]
    [InlineData(200, "target 1 \"Card\" monster in your Graveyard; Special Summon it.", new int[0], 1800, "ChangePosition 1")]
    public void A_flip_monster_waits_until_its_effect_pays(int attack, string effect, int[] enemies, int fallen, string expected, int friend = 0)
    {
        const CardType Flip = CardType.Monster | CardType.Effect | CardType.Flip;
        Assert.All(["Gold", "Smart"], player => Assert.Equal(expected, Scene.For(player).Card(1, Flip, attack: attack, text: "FLIP: you can " + effect)
            .Card(1900, attack: 1900).Card(1850, attack: 1850).Card(1800, attack: 1800).EnemyMonsters(enemies)
            .SetMonsters(1).Monsters(friend == 0 ? [] : [friend]).Grave(fallen == 0 ? [] : [fallen]).Turn(3).Idle(turn: 1)));
    }

    [Theory]
    [InlineData("", "ChangePosition 1")]
    [InlineData("Negate the effects of all face-up monsters on the field.", "EndTurn")]
    public void No_flip_monster_rises_for_an_effect_that_is_negated(string trap, string expected) =>
        Assert.Equal(expected, Scene.For("Gold").Card(1, CardType.Monster | CardType.Effect | CardType.Flip, attack: 200, text: "FLIP: you can " + Snuffer)
            .Card(2, attack: 1400).Card(3, CardType.Trap | CardType.Continuous, text: trap).SetMonsters(1).EnemyMonsters(2).EnemySpells(3)
            .Turn(3).Idle(turn: 1));

    [Theory]
    [InlineData(500, "ChangePosition 1")]
    [InlineData(501, "EndTurn")]
    public void A_flip_monster_comes_out_to_win(int enemyLifePoints, string expected) =>
        Assert.Equal(expected, Scene.For("Gold").Lp(8000, enemyLifePoints).Card(2, attack: 1900).SetMonsters(1).EnemyMonsters(2)
            .Card(1, CardType.Monster | CardType.Effect | CardType.Flip, attack: 100, text: "FLIP: Inflict 500 damage to your opponent.")
            .Turn(3, phase: DuelPhase.Main2).Idle(turn: 1));

    /// <summary>A strong monster stands beside a weak defender.</summary>
    [Theory]
    [InlineData(3, "", "ChangePosition 1")]
    [InlineData(31764700, "", "EndTurn")] // no battle destroys it
    [InlineData(3, "Monsters your opponent controls cannot attack.", "EndTurn")]
    public void Nobody_rises_who_cannot_win_a_battle(int defender, string enemySpell, string expected) =>
        Assert.Equal(expected, Scene.For("Oozeling").Card(2, attack: 2000).Card(defender, defense: 500)
            .Card(4, CardType.Spell | CardType.Continuous, text: enemySpell)
            .Defenders(1).EnemyMonsters(2).EnemyDefenders(defender).EnemySpells(4).Turn(3).Idle(turn: 1));

    [Theory]
    [InlineData(500, 8000, "EndTurn")]
    [InlineData(500, 500, "ChangePosition 1")]
    [InlineData(600, 8000, "ChangePosition 1")]
    public void A_tiny_monster_rises_only_to_win(int attack, int enemyLifePoints, string expected) =>
        Assert.Equal(expected, Scene.For("Oozeling").Lp(8000, enemyLifePoints).Card(1, attack: attack, defense: 500).Defenders(1).Turn(3).Idle(turn: 1));

    [Theory]
    [InlineData("The equipped monster gains 100 ATK.", "ChangePosition 1")]
    [InlineData("If the equipped monster battles an opponent's monster, its ATK becomes that monster's ATK + 100.", "EnterBattlePhase")]
    public void Who_is_stronger_than_any_rival_does_not_hide(string equip, string expected) =>
        Assert.Equal(expected, Scene.For("Oozeling").Card(2, attack: 2000).Card(3, CardType.Spell | CardType.Equip, text: equip)
            .Monsters(1).EnemyMonsters(2).OpenSpells(3).Equip(3, 1).Turn(3).Idle(turn: 1));

    /// <summary>Two of the three others can only beat the same weak monster, or one of two attacks past the strong one.</summary>
    [Theory]
    [InlineData(new[] { 2, 3, 6 }, new[] { 1000, 2000, 2500 })]
    [InlineData(new[] { 2, 7 }, new[] { 1000, 2500 })]
    public void Nobody_rises_before_a_strong_monster_that_stays(int[] others, int[] rivals)
    {
        var scene = Scene.For("Gold").Card(1, attack: 1200).Card(2, attack: 1500).Card(3, attack: 1500).Card(6, attack: 2600)
            .Card(7, attack: 600, text: "This card can attack directly.").Defenders(1).Monsters(others).EnemyMonsters(rivals).Turn(3);
        foreach (var rival in rivals) scene.Card(rival, attack: rival);
        Assert.Equal("EnterBattlePhase", scene.Idle(turn: 1));
    }

    /// <summary>The defender and the new monster are weaker than the opponent's monster, which the friend may beat.</summary>
    [Theory]
    [InlineData(2500, "ChangePosition 1", CardPosition.FaceUpAttack)]
    [InlineData(1800, "EndTurn", CardPosition.FaceUpDefence)]
    public void Who_finds_an_open_field_behind_another_stands_upright(int friend, string turned, CardPosition summoned)
    {
        var scene = Scene.For("Gold").Card(1, attack: 1600).Card(2, attack: friend).Card(3, attack: 1900)
            .Defenders(1).Monsters(2).EnemyMonsters(3).Turn(3);
        Assert.Equal(turned, scene.Idle(turn: 1));
        Assert.Equal(summoned, scene.Position(1));
    }

    /// <summary>A stronger friend takes one of the opponent's monsters, and nobody takes the strong one that is left.</summary>
    [Theory]
    [InlineData(new[] { 3 }, "EnterBattlePhase", CardPosition.FaceUpDefence)]
    [InlineData(new[] { 3, 4 }, "ChangePosition 1", CardPosition.FaceUpAttack)]
    [InlineData(new[] { 5 }, "EnterBattlePhase", CardPosition.FaceUpDefence, 2600)]
    public void Who_finds_no_rival_of_his_own_stays_down(int[] others, string turned, CardPosition summoned, int friend = 1700)
    {
        var scene = Scene.For("Falcryne").Card(1, attack: 1600).Card(2, attack: friend).Card(3, attack: 1000).Card(4, attack: 1000).Card(5, attack: 2500)
            .Defenders(1).Monsters(2).EnemyMonsters([5, .. others]).Turn(3);
        Assert.Equal(turned, scene.Idle(turn: 1));
        Assert.Equal(summoned, scene.Position(1));
    }

    /// <summary>The opponent's monster has 2400 attack.</summary>
    [Theory]
    [InlineData(800, "", "ChangePosition 1", CardPosition.FaceUpDefence)]
    [InlineData(800, "If this card attacks a Defense Position monster, inflict piercing battle damage.", "EndTurn", CardPosition.FaceUpAttack)]
    [InlineData(1700, "If this card attacks a Defense Position monster, inflict piercing battle damage.", "ChangePosition 1", CardPosition.FaceUpDefence)]
    public void Nobody_lies_low_where_that_costs_more(int defense, string text, string turned, CardPosition summoned)
    {
        var scene = Scene.For("Gold").Card(1, attack: 1700, defense: defense).Card(2, attack: 2400, text: text).Monsters(1).EnemyMonsters(2)
            .Turn(3, phase: DuelPhase.Main2);
        Assert.Equal(turned, scene.Idle(turn: 1, battle: false));
        Assert.Equal(summoned, scene.Position(1));
    }

    /// <summary>The table has a row for the monster's effect.</summary>
    [Theory]
    [InlineData("If this card is in your Graveyard: Special Summon it.", 3, CardPosition.FaceUpDefence)]
    [InlineData("You can discard this card; draw 1 card. If this card is in your Graveyard: Special Summon it.", 3, CardPosition.FaceUpDefence)]
    [InlineData("If this card is Special Summoned: draw 1 card.", 3, CardPosition.FaceUpDefence)]
    [InlineData("If this card is Special Summoned: target 1 Spell your opponent controls; destroy it.", 3, CardPosition.FaceUpDefence)]
    [InlineData("When your opponent activates a monster effect: negate it, and destroy that monster.", 3, CardPosition.FaceUpDefence)]
    [InlineData("If this card is Normal or Pendulum Summoned: target 1 monster; destroy it.", 3, CardPosition.FaceUpAttack)]
    [InlineData("Once per turn: target 1 monster; destroy it.", 3, CardPosition.FaceUpAttack)]
    [InlineData("Once per turn: target 1 monster; destroy it.", 2, CardPosition.FaceUpDefence)] // the opponent attacks next
    public void Only_an_effect_that_clears_the_way_lets_a_weak_monster_stand_upright(string text, int turn, CardPosition expected) =>
        Assert.Equal(expected, Scene.For("Radiantor").Card(OnionThatCameUpAgain, attack: 100, text: text)
            .Card(1, attack: 2500).EnemyMonsters(1).Turn(turn, player: 1 - turn % 2).Position(OnionThatCameUpAgain));

    [Theory]
    [InlineData("If this card is Normal or Pendulum Summoned: target 1 monster; destroy it.", CardPosition.FaceUpDefence)]
    [InlineData("If this card is Normal or Special Summoned: target 1 monster; destroy it.", CardPosition.FaceUpAttack)]
    public void Whom_an_effect_brings_has_not_been_summoned_otherwise(string text, CardPosition expected) =>
        Assert.Equal(expected, Scene.For("Radiantor").Card(OnionThatCameUpAgain, attack: 100, text: text).Card(1, attack: 2500)
            .Card(2, CardType.Spell).OpenSpells(2).EnemyMonsters(1).Turn(3).Solves(2).Position(OnionThatCameUpAgain));

    /// <summary>The table would summon the monster, and has a row for its effect.</summary>
    [Theory]
    [InlineData("If this card is Special Summoned: draw 1 card.", "SetMonster 45812361")]
    [InlineData("If this card is Normal Summoned: draw 1 card.", "Summon 45812361")]
    [InlineData("If this card is Special Summoned: draw 1 card. Once per turn: draw 1 card.", "Summon 45812361")]
    [InlineData("This card can attack directly. If this card is Special Summoned: draw 1 card.", "Summon 45812361")]
    public void Nobody_is_summoned_upright_without_a_use_for_his_effects(string text, string expected) =>
        Assert.Equal(expected, Scene.For("ChainBurn").Card(CinderlingWithAnEmptySack, attack: 800, text: text).Card(2, attack: 2000)
            .Hand(CinderlingWithAnEmptySack).EnemyMonsters(2).Idle(summon: CinderlingWithAnEmptySack, setMonster: CinderlingWithAnEmptySack));

    [Theory]
    [InlineData(2000, "", "EnterBattlePhase")]
    [InlineData(2001, "", "Activate 18144506")]
    [InlineData(2000, "Monsters your opponent controls cannot attack.", "Activate 18144506")]
    public void No_table_goes_on_while_the_attacks_would_win(int enemyLifePoints, string enemySpell, string expected) =>
        Assert.Equal(expected, Scene.For("Scalvard").Lp(8000, enemyLifePoints).Card(HighWindOnWashingDay, CardType.Spell)
            .Card(1, attack: 2000).Card(4, CardType.Spell | CardType.Continuous, text: enemySpell)
            .Monsters(1).Hand(HighWindOnWashingDay).EnemySpells(4).Turn(3).Idle(activate: HighWindOnWashingDay));

    [Theory]
    [InlineData(3000, "Activate 18144506")]
    [InlineData(2999, "EndTurn")]
    public void Nobody_pays_with_the_last_life_points(int lifePoints, string expected) =>
        Assert.Equal(expected, Scene.For("Scalvard").Lp(lifePoints, 8000).Card(HighWindOnWashingDay, CardType.Spell, text: "You can pay 2000 LP; draw 1 card.")
            .Hand(HighWindOnWashingDay).Idle(activate: HighWindOnWashingDay));

    [Fact]
    public void No_table_uses_an_effect_that_is_negated()
    {
        var scene = Scene.For("Scalvard").Card(HighWindOnWashingDay, CardType.Spell | CardType.Continuous).OpenSpells(HighWindOnWashingDay);
        Assert.Equal("Activate 18144506", scene.Idle(activate: HighWindOnWashingDay));
        Assert.Equal("EndTurn", scene.Negated(HighWindOnWashingDay).Idle(activate: HighWindOnWashingDay));
    }

    [Fact]
    public void What_cannot_be_destroyed_is_no_target_while_there_is_another() =>
        Assert.Equal([2], Scene.For("Test").EnemyMonsters(Aeonward, 2).Choose(from: new[] { Aeonward, 2 }, hint: HintMsg.Destroy));

    [Theory]
    [InlineData(CardType.Trap, 2)]
    [InlineData(CardType.Spell, 1)]
    public void Boots_that_keep_traps_off_make_their_wearer_no_target_of_one(CardType source, int target)
    {
        const int GoodBoots = 215080;
        Assert.Equal([target], Scene.For("Smart").Card(1, attack: 2000)
            .Card(GoodBoots, CardType.Spell | CardType.Equip, text: "It is unaffected by Trap effects.")
            .EnemyMonsters(1, 2).EnemySpells(GoodBoots).Equip(GoodBoots, 1).Card(3, source).Spells(3).Activates(3)
            .Choose(from: new[] { 1, 2 }, hint: HintMsg.Destroy));
    }

    [Fact]
    public void What_survives_its_destruction_is_no_target_again()
    {
        var seat = new ScriptedSeat(
            [.. ScriptedSeat.Row(1, CardLocation.MonsterZone, 1, 2), .. ScriptedSeat.Row(0, CardLocation.SpellZone, 3)]);
        Assert.Equal([1], Destroy());
        Assert.Equal([2], Destroy());

        int[] Destroy()
        {
            var source = seat.Table.Field[2].Place;
            seat.Table.Tell(new Chaining(3, source, source, 48, 1));
            var chosen = seat.Choose(hint: HintMsg.Destroy);
            seat.Table.Tell(GameMessage.ChainEnd);
            return chosen;
        }
    }

    [Theory]
    [InlineData(CardType.Spell, "", 2)]
    [InlineData(CardType.Spell | CardType.Continuous, "", 1)]
    [InlineData(CardType.Spell, "After activation, this card remains on the field.", 1)]
    public void A_spell_that_is_gone_after_the_chain_is_no_target(CardType type, string text, int target) =>
        Assert.Equal([target], Scene.For("Smart").Card(1, type, text: text).Card(2, CardType.Trap).EnemySpells(1).EnemySetSpells(2).EnemyActivates(1)
            .Choose(from: new[] { 1, 2 }, hint: HintMsg.ReturnToHand));

    [Theory]
    [InlineData(0, "Pass")]
    [InlineData(1, "Activate 3")]
    public void The_AI_does_not_negate_itself(int player, string expected)
    {
        var scene = Scene.For("Smart").Card(1, CardType.Trap).Card(3, text: "When a card or effect is activated: you can negate that effect.").Monsters(3);
        Assert.Equal(expected, (player == 0 ? scene.Spells(1) : scene.EnemySpells(1)).EnemyActivates(1).Chain(3));
    }

    private const int Removal = 9;

    /// <summary>No row of the table knows the card.</summary>
    [Theory]
    [InlineData(1500, "Activate 9")]
    [InlineData(1501, "EnterBattlePhase")]
    public void The_last_monster_before_the_victory_is_removed(int enemyLifePoints, string expected) =>
        Assert.Equal(expected, WithRemoval(8000, enemyLifePoints).Hand(Removal).Monsters(1).EnemyMonsters(2).Idle(activate: Removal));

    [Theory]
    [InlineData(1500, "Activate 9")]
    [InlineData(1501, "Pass")]
    public void An_attack_that_would_end_the_duel_is_stopped(int lifePoints, string expected) =>
        Assert.Equal(expected, WithRemoval(lifePoints, 8000).Turn(2, player: 1, phase: DuelPhase.BattleStart).Spells(Removal).EnemyMonsters(2).Attack(2)
            .Chain(Removal));

    [Theory]
    [InlineData("return it to the hand", "Activate 9")]
    [InlineData("destroy it", "Pass")]
    public void An_attacker_that_nothing_destroys_can_still_be_sent_away(string deed, string expected)
    {
        const int Morta = 7733560;
        Assert.Equal(expected, WithRemoval(1500, 8000, deed).Turn(2, player: 1, phase: DuelPhase.BattleStart).Spells(Removal).EnemyMonsters(Morta).Attack(Morta)
            .Chain(Removal));
    }

    private static Scene WithRemoval(int own, int enemy, string deed = "return it to the hand") =>
        Scene.For("Armsheart").Lp(own, enemy).Card(Removal, CardType.Spell, text: $"Target 1 face-up monster on the field; {deed}.");

    [Theory]
    [InlineData(2000, "Activate 56832966")]
    [InlineData(1000, "Pass")]
    public void Nothing_is_paid_for_a_battle_that_is_won(int defense, string expected)
    {
        const int Lamplighter = 56832966; // the table always agrees
        const string Growth = "You can detach 2 materials from this card; it gains 2500 ATK for that battle only.";
        Assert.Equal(expected, Scene.For("Armsheart").Turn(3, phase: DuelPhase.BattleStart).Card(Lamplighter, text: Growth).Card(2, defense: defense)
            .Monsters(Lamplighter).EnemyDefenders(2).Attack(Lamplighter, 2).Chain(Lamplighter));
    }

    [Theory]
    [InlineData(CardType.Normal, "Pass")]
    [InlineData(CardType.Effect, "Activate 44095762")]
    public void No_trap_is_spent_on_boots_that_keep_traps_off(CardType kind, string expected)
    {
        const int TheDogsKnewFirst = 44095762, GoodBoots = 215080; // the table answers every attack
        Assert.Equal(expected, Scene.For("OldSchool").Turn(2, player: 1, phase: DuelPhase.BattleStart)
            .Card(TheDogsKnewFirst, CardType.Trap, text: "When an opponent's monster declares an attack: negate the attack, and destroy that monster.")
            .Card(GoodBoots, CardType.Spell | CardType.Equip, text: "If it is a Normal Monster, it is unaffected by Trap effects.")
            .Card(1, CardType.Monster | kind).Spells(TheDogsKnewFirst).EnemyMonsters(1).EnemySpells(GoodBoots).Equip(GoodBoots, 1).Attack(1)
            .Chain(TheDogsKnewFirst));
    }

    [Theory]
    [InlineData(new[] { 7902349 }, "EndTurn")]
    [InlineData(new[] { 7902349, 2 }, "Activate 3")]
    public void No_part_of_a_winning_set_is_gambled_away(int[] others, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Card(3, CardType.Spell, text: "Toss a coin. If you call it wrong, discard 1 card.")
            .Hand([3, .. others]).Idle(activate: 3, battle: false));

    /// <summary>It comes to the field only to save its player.</summary>
    [Theory]
    [InlineData(1501, "", "EndTurn")]
    [InlineData(1500, "", "SetMonster 7902349")]
    [InlineData(1500, "Monsters your opponent controls cannot attack.", "EndTurn")]
    public void A_part_of_a_winning_set_is_no_guard(int lifePoints, string spell, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Lp(lifePoints, 8000).Card(2, CardType.Spell, text: spell).OpenSpells(2).Hand(7902349).EnemyMonsters(1)
            .Idle(setMonster: 7902349, battle: false));

    /// <summary>The table has no rows. The monster would guard its player, and the trap stop an attack that ends the duel.</summary>
    [Theory]
    [InlineData(false, IdleCommand.SetMonster, 0)]
    [InlineData(true, IdleCommand.EndTurn, -1)]
    public void What_a_player_never_uses_is_no_last_resort(bool isRuledOut, IdleCommand inOwnTurn, int underAttack)
    {
        SceneCard guard = new(1, 0, CardLocation.Hand, 0, CardPosition.FaceUpAttack);
        SceneCard trap = new(2, 0, CardLocation.SpellZone, 0, CardPosition.FaceDownAttack);
        SceneCard attacker = new(3, 1, CardLocation.MonsterZone, 0, CardPosition.FaceUpAttack);
        const string removal = "Target 1 monster your opponent controls; destroy it.";
        NamedCard[] cards = [SceneCards.Make(1), SceneCards.Make(2, CardType.Trap, text: removal), SceneCards.Make(3, attack: 2000)];
        ScriptedExecutor player = null!;
        var table = new SeatTable("", cards, executor: (ai, duel) => player = new ScriptedExecutor(ai, duel));
        if (isRuledOut) player.Rules.never.AddRange([guard.Code, trap.Code]);
        table.Start(lifePoints: 2000);
        table.Tell(new NewTurn(0));
        foreach (var card in (SceneCard[])[guard, trap, attacker]) table.Put(card);
        table.Refresh();
        var command = table.Ask(new SelectIdleCmd { MonsterSets = [new(guard.Code, guard.Place)], CanEndTurn = true });
        Assert.Equal(inOwnTurn, CommandAnswer.From(BitConverter.ToInt32(command)).Idle);

        table.Tell(new NewTurn(1));
        table.Tell(new Attack(attacker.Place, default));
        Assert.Equal(underAttack, BitConverter.ToInt32(table.Ask(new SelectChain(0, 0, 0, 0, [new(false, trap.Code, trap.Place, 0)]))));
    }

    /// <summary>No battle destroys the second.</summary>
    [Theory]
    [InlineData(7902349, 2, "SetMonster 2")]
    [InlineData(2, 31305911, "SetMonster 31305911")]
    public void The_best_guard_is_set(int other, int guard, string expected) =>
        Assert.Equal(expected, Scene.For("Galewisp").Lp(1500, 8000).Card(other, defense: 2000).Card(guard, defense: 500).Hand(other, guard).EnemyMonsters(1)
            .Idle(setMonster: new[] { other, guard }, battle: false));

    /// <summary>The table summons whatever it can.</summary>
    [Theory]
    [InlineData(2, 2000, "Summon 1")]
    [InlineData(2, 2100, "EndTurn")]
    [InlineData(1, 2000, "EndTurn")] // the same again
    public void No_tribute_is_wasted(int tribute, int attack, string expected) =>
        Assert.Equal(expected, Scene.For("BlobbinKing").Card(1, level: 5, attack: 2100).Card(2, attack: attack).Hand(1).Monsters(tribute)
            .Idle(summon: 1, battle: false));

    /// <summary>The table sets whatever it can.</summary>
    [Theory]
    [InlineData(2, 1100, "SetMonster 1")]
    [InlineData(2, 1101, "EndTurn")]
    [InlineData(31305911, 500, "EndTurn")] // no battle destroys it
    public void No_wall_is_given_for_one_that_is_hardly_better(int tribute, int defense, string expected) =>
        Assert.Equal(expected, Scene.For("Oozeling").Card(1, level: 5, defense: 1600).Card(tribute, attack: 500, defense: defense).Hand(1)
            .Defenders(tribute).Idle(setMonster: 1, battle: false));

    [Theory]
    [InlineData(1900, "Summon 1")]
    [InlineData(2100, "EndTurn")]
    public void No_player_is_advised_to_tribute_for_a_monster_that_would_hide(int threat, string expected) =>
        Assert.Equal(expected, Scene.For("Gold").Card(1, level: 5, attack: 2000, defense: 2200).Card(2, attack: 500).Card(3, attack: threat).Hand(1)
            .Defenders(2).EnemyMonsters(3).Idle(summon: 1, setMonster: 1, battle: false));

    /// <summary>In a team duel the partner's trap lies there, too, and no row knows it.</summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, -1)]
    public void A_partners_trap_answers_the_opponent(bool isTeam, int expected)
    {
        var seat = new ScriptedSeat([.. ScriptedSeat.Row(0, CardLocation.SpellZone, 1), .. ScriptedSeat.Row(1, CardLocation.MonsterZone, 2),
            .. ScriptedSeat.Row(0, CardLocation.MonsterZone, 3)]);
        if (isTeam) seat.Table.Tell(new TagSwap(0, 40, 0, 0, [], []));
        var (trap, enemy) = (seat.Table.Field[0].Place, seat.Table.Field[1].Place);
        ListedChainEffect[] effects = [new(false, 1, trap, 16)];
        seat.Table.Tell(new Attack(seat.Table.Field[2].Place, enemy)); // nothing to answer
        Assert.Equal(-1, seat.AskNumber(new SelectChain(0, 0, 0, 0, effects)));
        seat.Table.Tell(new Chaining(2, enemy, enemy, 32, 1));
        Assert.Equal(expected, seat.AskNumber(new SelectChain(0, 0, 0, 0, effects)));
    }

    /// <summary>The sixth spell lies in the field zone. A spell that the hand limit would throw away is set in place of it.</summary>
    [Theory]
    [InlineData(new[] { 5, 5, 5, 5, 5, 1 }, "SetSpell 2")]
    [InlineData(new[] { 5 }, "SetSpell 1")]
    public void A_full_hand_does_not_cost_the_field_spell_in_play(int[] open, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Card(1, CardType.Spell | CardType.Field).Card(2, CardType.Spell).Card(5, CardType.Spell | CardType.Continuous)
            .Hand(1, 2, 3, 3, 3, 3, 3).OpenSpells(open).Idle(setSpell: new[] { 1, 2 }, battle: false));

    /// <summary>The table knows nothing of the monsters that the partner has left.</summary>
    [Theory]
    [InlineData(true, 1500, "EndTurn")]
    [InlineData(true, 2100, "SpecialSummon 1")]
    [InlineData(false, 1500, "SpecialSummon 1")]
    [InlineData(true, 1500, "SpecialSummon 1", "1 monster")] // a weaker one will do
    public void A_partners_monster_is_not_spent_on_a_weaker_one(bool isTeam, int attack, string expected, string material = "1 Normal Monster or Token")
    {
        var scene = Scene.For("BlobbinKing").Card(1, CardType.Monster | CardType.Link, level: 1, attack: attack, text: material)
            .Card(2, CardType.Monster | CardType.Normal, attack: 2500).Card(3, attack: 300);
        if (isTeam) scene.Team();
        Assert.Equal(expected, scene.Monsters(2, 3).Extra(1).Idle(special: 1, battle: false));
    }

    [Theory]
    [InlineData(true, HintMsg.LinkMaterial, 1000)]
    [InlineData(true, HintMsg.Destroy, 2000)]
    [InlineData(false, HintMsg.LinkMaterial, 3000)]
    public void A_partners_best_cards_are_given_up_last(bool isTeam, int hint, int expected)
    {
        var seat = new ScriptedSeat([.. ScriptedSeat.Row(0, CardLocation.MonsterZone, 3000, 1000), .. ScriptedSeat.Row(1, CardLocation.MonsterZone, 2000)]);
        if (isTeam) seat.Table.Tell(new TagSwap(0, 40, 0, 0, [], []));
        Assert.Equal([expected], seat.Choose(hint: hint));
    }
}

using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using static Corvane3.Duel.ArcanSharp.CardDeeds;

namespace Corvane3.Tests.Ai;

/// <summary>Single moves of the scoring bot. A monster's code is its attack.</summary>
public sealed class ScoringBotMoveTests
{
    [Theory]
    [InlineData(DuelPhase.Main1, new int[0], new int[0], "ChangePosition 1500")] // the way is free
    [InlineData(DuelPhase.Main2, new int[0], new int[0], "EndTurn")]             // too late to attack
    [InlineData(DuelPhase.Main1, new int[0], new[] { 1400 }, "ChangePosition 1500")]
    [InlineData(DuelPhase.Main1, new[] { 1900 }, new[] { 1400 }, "ChangePosition 1500")] // the other one clears the way
    [InlineData(DuelPhase.Main1, new int[0], new[] { 1400, 2500 }, "ChangePosition 1500")]
    [InlineData(DuelPhase.Main1, new[] { 1900 }, new[] { 1400, 2500 }, "EnterBattlePhase")] // the other one takes the only prey
    public void A_defender_is_turned_only_to_attack(DuelPhase phase, int[] attackers, int[] enemies, string expected)
    {
        var scene = Scene.For("Smart").Turn(3, phase: phase).Defenders(1500).Monsters(attackers).EnemyDefenders(enemies);
        foreach (var code in (int[])[1500, .. attackers, .. enemies]) scene.Card(code, attack: code, defense: code);
        Assert.Equal(expected, scene.Idle(turn: 1500, battle: phase == DuelPhase.Main1));
    }

    [Fact]
    public void A_defender_is_not_turned_while_a_card_forbids_attacks() =>
        Assert.Equal("EndTurn", Scene.For("Smart").Card(Spell, CardType.Spell, text: "Monsters your opponent controls cannot attack.").EnemySpells(Spell)
            .Defenders(1500).Card(1500, defense: 1500).Idle(turn: 1500));

    [Theory]
    [InlineData("If the equipped monster battles an opponent's monster, its ATK becomes that monster's ATK + 100 during damage calculation.",
        "ChangePosition 1500")]
    [InlineData("The equipped monster cannot be destroyed by battle.", "EndTurn")]
    public void A_defender_is_turned_if_what_it_wears_beats_anybody(string text, string expected) =>
        Assert.Equal(expected, Scene.For("Gold").Turn(3).Card(Spell, CardType.Spell | CardType.Equip, text: text).OpenSpells(Spell).Equip(Spell, 1500)
            .Card(1500, attack: 1500).Defenders(1500).Card(2600, attack: 2600).EnemyMonsters(2600).Idle(turn: 1500));

    /// <summary>Another one of the opponent is stronger.</summary>
    [Theory]
    [InlineData(1300, "ChangePosition 2700")]
    [InlineData(1301, "EndTurn")]
    public void A_defender_is_turned_for_the_attack_that_wins(int enemyLife, string expected) =>
        Assert.Equal(expected, Scene.For("Gold").Turn(3).Lp(8000, enemyLife).Card(2700, attack: 2700, defense: 2000).Defenders(2700)
            .Card(1400, attack: 1400).Card(2900, attack: 2900).EnemyMonsters(1400, 2900).Idle(turn: 2700, battle: true));

    /// <summary>The opponent has no monster.</summary>
    [Theory]
    [InlineData(3, 600, 2200, 8000, "SetMonster 1")]
    [InlineData(3, 100, 100, 8000, "SetMonster 1")]
    [InlineData(3, 600, 2200, 600, "Summon 1")]      // it wins
    [InlineData(3, 1100, 2200, 8000, "Summon 1")]
    [InlineData(3, 900, 600, 8000, "Summon 1")]
    [InlineData(1, 900, 600, 8000, "SetMonster 1")]  // nobody attacks in the first turn
    public void A_weak_monster_stands_upright_only_for_its_attack(int turn, int attack, int defense, int enemyLife, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Turn(turn).Lp(8000, enemyLife).Card(1, attack: attack, defense: defense).Hand(1)
            .Idle(summon: 1, setMonster: 1, battle: turn > 1));

    [Theory]
    [InlineData(1, CardPosition.FaceUpDefence)] // nobody attacks in the first turn
    [InlineData(3, CardPosition.FaceUpAttack)]
    public void An_effect_brings_a_weak_monster_upright_only_for_its_attack(int turn, CardPosition expected) =>
        Assert.Equal(expected, Scene.For("Smart").Turn(turn).Card(1, attack: 500, defense: 500).Position(1));

    [Theory]
    [InlineData(500, true, "SetMonster 1")]
    [InlineData(500, false, "Summon 1")] // it beats that one
    [InlineData(600, false, "SetMonster 1")]
    [InlineData(500, true, "SetMonster 1", 600)]
    public void A_weak_monster_stands_upright_only_before_what_it_beats(int defense, bool isHidden, string expected, int ownDefense = 2200)
    {
        var scene = Scene.For("Smart").Card(1, attack: 600, defense: ownDefense).Card(2, defense: defense).Hand(1);
        Assert.Equal(expected, (isHidden ? scene.EnemySetMonsters(2) : scene.EnemyDefenders(2)).Idle(summon: 1, setMonster: 1));
    }

    [Theory]
    [InlineData(2000, "Summon 1")]
    [InlineData(2001, "SetMonster 1")]
    [InlineData(8000, "Summon 1", 1100)] // the field is open for it
    [InlineData(2000, "SetMonster 1", 1000, 31305911)] // no battle destroys that one
    public void A_weak_monster_comes_behind_a_stronger_one_for_a_good_attack(int enemyLife, string expected, int attack = 1000, int enemy = 2000) =>
        Assert.Equal(expected, Scene.For("Smart").Lp(8000, enemyLife).Card(1, attack: attack, defense: 1500).Hand(1).Card(3000, attack: 3000).Monsters(3000)
            .Card(enemy, attack: 2000).EnemyMonsters(enemy).Idle(summon: 1, setMonster: 1, battle: true));

    /// <summary>The other monster keeps attackers off those of set 468.</summary>
    [Theory]
    [InlineData(0, "Summon 1")]
    [InlineData(468, "SetMonster 1")]
    public void Nobody_comes_to_attack_what_is_guarded(int set, string expected) => Assert.Equal(expected,
        Scene.For("Gold").Card(1, attack: 1900).Hand(1).Card(211280, attack: 2400, defense: 2000).Card(2, attack: 1300, sets: set).EnemyMonsters(211280, 2)
            .Idle(summon: 1, setMonster: 1));

    /// <summary>2400 is in defense position.</summary>
    [Theory]
    [InlineData(2500, 0, "Summon 1")]
    [InlineData(2300, 0, "SetMonster 1")]
    [InlineData(2500, 2000, "SetMonster 1")] // too much for the two of them
    public void A_monster_comes_upright_when_others_beat_what_is_stronger(int beside, int second, string expected)
    {
        var scene = Scene.For("Smart").Card(1, attack: 1900, defense: 900).Hand(1).Card(beside, attack: beside).Monsters(beside).Card(5, defense: 2000)
            .Card(2400, attack: 2400, defense: 2400).EnemyDefenders(2400).EnemySetMonsters(5);
        if (second > 0) scene.Card(second, attack: second).EnemyMonsters(second);
        Assert.Equal(expected, scene.Idle(summon: 1, setMonster: 1, battle: true));
    }

    /// <summary>2500 beats the other 2400, unless a wall keeps attackers off those of set 468.</summary>
    [Theory]
    [InlineData(0, "Summon 1")]
    [InlineData(468, "SetMonster 1")]
    public void Nobody_beats_what_is_guarded(int set, string expected) => Assert.Equal(expected,
        Scene.For("Smart").Card(1, attack: 1900, defense: 900).Hand(1).Card(2500, attack: 2500).Monsters(2500).Card(211280, attack: 1000, defense: 2600)
            .Card(2400, attack: 2400, sets: set).EnemyDefenders(211280).EnemyMonsters(2400).Idle(summon: 1, setMonster: 1));

    /// <summary>Card 1 has no defense to speak of, so it falls next turn either way.</summary>
    [Theory]
    [InlineData("", 2400, new[] { 2500, 1900 }, "Summon 1")]
    [InlineData("", 2400, new[] { 2500 }, "SetMonster 1")]
    [InlineData("", 1500, new[] { 2600, 1400 }, "SetMonster 1")]                   // too much damage for what it takes
    [InlineData("", 2400, new[] { 2500, 1900 }, "SetMonster 1", 100)]              // the damage would lose the duel
    [InlineData("", 2400, new[] { 2500, 1900 }, "SetMonster 1", 8000, 8000, 2000)] // the other one takes the only prey
    [InlineData("", 1500, new[] { 2600, 900 }, "Summon 1", 100, 600)]              // it wins
    [InlineData("This card can attack directly.", 2100, new[] { 2300 }, "Summon 1")]
    [InlineData("This card can attack directly.", 900, new[] { 2300 }, "SetMonster 1")]
    [InlineData("This card can attack directly.", 900, new[] { 2300 }, "Summon 1", 100, 900)]
    [InlineData("This card can attack directly. It cannot attack the turn it is Summoned.", 2100, new[] { 2300 }, "SetMonster 1")]
    public void A_monster_comes_upright_before_a_stronger_one_if_its_attack_is_worth_it(
        string text, int attack, int[] enemies, string expected, int life = 8000, int enemyLife = 8000, params int[] beside)
    {
        var scene = Scene.For("Smart").Lp(life, enemyLife).Card(1, attack: attack, defense: 300, text: text).Hand(1).Monsters(beside).EnemyMonsters(enemies);
        foreach (var code in (int[])[.. beside, .. enemies]) scene.Card(code, attack: code);
        Assert.Equal(expected, scene.Idle(summon: 1, setMonster: 1));
    }

    [Theory]
    [InlineData(1200, "Summon 1")]
    [InlineData(2300, "SetMonster 1")] // too much damage for what it does
    public void A_weak_monster_comes_upright_to_attack_past_a_defender(int defender, string expected) =>
        Assert.Equal(expected, Scene.For("Gold").Card(1, attack: 900, defense: 300, text: "This card can attack directly.").Hand(1)
            .Card(defender, attack: defender, defense: 1500).EnemyDefenders(defender).Turn(3).Idle(summon: 1, setMonster: 1));

    /// <summary>2000 takes a tribute, 600 defends with 2200, and 9 is a spell. Whoever follows the gold takes any of the moves that glow.</summary>
    [Theory]
    [InlineData(new[] { 600, 1400, 1500 }, new int[0], new int[0], "SetMonster 600")]
    [InlineData(new[] { 600 }, new int[0], new[] { 9 }, "Activate 9")]
    [InlineData(new[] { 2000 }, new[] { 2000 }, new int[0], "SpecialSummon 2000")]
    public void Only_the_best_way_glows(int[] summon, int[] special, int[] activate, string expected)
    {
        var scene = Scene.For("Gold").Hand([.. summon, .. activate]).Monsters(1000).EnemyMonsters(1900).Card(1000, attack: 1000).Card(1900, attack: 1900)
            .Card(600, attack: 600, defense: 2200).Card(1400, attack: 1400).Card(1500, attack: 1500).Card(2000, level: 6, attack: 2000)
            .Card(9, CardType.Spell, text: "Draw 2 cards.");
        Assert.All(Enumerable.Range(0, 9), _ => Assert.Equal(expected, scene.Idle(summon, special, setMonster: summon, activate: activate, battle: false)));
    }

    [Theory]
    [InlineData("Once per turn, if you Normal Summon a monster: you can draw 1 card.", true)]
    [InlineData("Once per turn: you can draw 1 card.", false)]
    public void A_summon_waits_for_the_card_that_pays_for_it(string text, bool waits)
    {
        var scene = Scene.For("Gold").Hand(9, 1900).Card(9, CardType.Spell | CardType.Continuous, text: text).Card(1900, attack: 1900);
        Assert.Equal(waits, Enumerable.Range(0, 9).All(dice => scene.Seed(dice).Idle(summon: 1900, activate: 9) == "Activate 9"));
    }

    /// <summary>The weak one has no effect. One of the two orders would show it if both glowed, since the dice always fall the same.</summary>
    [Theory]
    [InlineData(900, true)]
    [InlineData(1100, false)] // it defends better
    [InlineData(900, true, CardType.Effect)]
    [InlineData(900, false, CardType.Effect | CardType.Spirit)] // it would not stay
    public void A_weak_monster_waits_for_a_stronger_one(int defense, bool waits, CardType stronger = CardType.Normal)
    {
        var scene = Scene.For("Gold").Hand(800, 1900).Card(800, CardType.Monster | CardType.Normal, attack: 800, defense: defense)
            .Card(1900, CardType.Monster | stronger, attack: 1900).EnemyMonsters(700).Card(700, attack: 700);
        int[][] orders = [[800, 1900], [1900, 800]];
        Assert.Equal(waits, Array.TrueForAll(orders, order => scene.Idle(summon: order) == "Summon 1900"));
    }

    [Theory]
    [InlineData(CardType.Normal, true)]
    [InlineData(CardType.Effect, false)] // it may do something when it is summoned itself
    public void A_monster_without_an_effect_waits_for_who_brings_it_along(CardType called, bool waits)
    {
        const string text = "When this card is Normal Summoned: you can Special Summon 1 Level 4 or lower \"Card\" monster from your hand.";
        var scene = Scene.For("Gold").Hand(1000, 1900).Card(1000, attack: 1000, text: text).Card(1900, CardType.Monster | called, attack: 1900);
        int[][] orders = [[1000, 1900], [1900, 1000]];
        Assert.Equal(waits, Array.TrueForAll(orders, order => scene.Idle(summon: order) == "Summon 1000"));
    }

    /// <summary>Both would fall to 2500.</summary>
    [Theory]
    [InlineData(CardType.Normal, true)]
    [InlineData(CardType.Effect, false)]
    public void A_weak_monster_is_not_set_instead_of_a_stronger_one(CardType weak, bool waits)
    {
        var scene = Scene.For("Gold").Hand(800, 1600).Card(800, CardType.Monster | weak, attack: 800, defense: 800)
            .Card(1600, CardType.Monster | CardType.Effect, attack: 400, defense: 1600).EnemyMonsters(2500).Card(2500, attack: 2500);
        int[][] orders = [[800, 1600], [1600, 800]];
        Assert.Equal(waits, Array.TrueForAll(orders, order => scene.Idle(setMonster: order) == "SetMonster 1600"));
    }

    [Theory]
    [InlineData(2200, "Summon 2600")]
    [InlineData(2700, "EndTurn")]
    [InlineData(1300, "EnterBattlePhase")] // one of the two beats it
    public void Two_tributes_glow_for_who_beats_a_wall(int wall, string expected) =>
        Assert.Equal(expected, Scene.For("Gold").Hand(2600).Monsters(1300, 1400).Card(1300, attack: 1300).Card(1400, attack: 1400)
            .Card(2600, level: 7, attack: 2600).EnemyDefenders(wall).Card(wall, attack: 600, defense: wall).Idle(summon: 2600));

    /// <summary>No battle destroys the Doorstop. The tuner makes 2400 with the monster that stands there, and both would glow otherwise.</summary>
    [Theory]
    [InlineData("If this card attacks a Defense Position monster, inflict piercing battle damage.", true)]
    [InlineData("Once per turn: you can detach 1 material from this card, then target 1 face-up card your opponent controls; destroy it.", true)]
    [InlineData("Once per turn: you can draw 1 card.", false)]
    public void Before_a_wall_others_wait_for_who_helps_to_get_past_it(string text, bool waits)
    {
        var scene = Scene.For("Gold").Monsters(1700).Card(1700, attack: 1700).Hand(900, 1900).Card(1900, attack: 1900)
            .Card(900, CardType.Monster | CardType.Tuner, level: 2, attack: 900).Card(31305911, attack: 500, defense: 500).EnemyDefenders(31305911)
            .Card(2400, CardType.Monster | CardType.Synchro, level: 6, attack: 2400, text: "2 monsters\n" + text).Extra(2400);
        int[][] orders = [[900, 1900], [1900, 900]];
        Assert.Equal(waits, Array.TrueForAll(orders, order => scene.Idle(summon: order) == "Summon 900"));
    }

    /// <summary>"No Running on the Causeway" forbids some attacks, and falls before a monster that does not win with its own. Card 1 only lies there.</summary>
    [Theory]
    [InlineData(8000, 5851097, 2600)]
    [InlineData(2600, 2600, 5851097)]
    public void What_only_forbids_something_can_wait_while_a_monster_could_win(int life, params int[] expected) =>
        Assert.Equal(expected, Scene.For("Smart").Lp(life, 8000).Card(1, CardType.Trap | CardType.Continuous).Card(5851097, CardType.Trap | CardType.Continuous)
            .EnemySpells(1, 5851097).Card(2600, attack: 2600).EnemyMonsters(2600).Choose(new[] { 1, 5851097, 2600 }, 2, 2, HintMsg.Destroy));

    /// <summary>Cards 1 and 2 lie there.</summary>
    [Theory]
    [InlineData("This card can attack directly.", "EnterBattlePhase")]
    [InlineData("", "EndTurn")]
    [InlineData("While you control \"Card 1\", this card can attack directly.", "EnterBattlePhase")]
    [InlineData("While you control \"Card 2\", this card can attack directly.", "EndTurn")] // face-down
    [InlineData("This card can attack directly while it has material.", "EndTurn")]
    [InlineData("This card can attack directly. It cannot attack the turn it is Summoned.", "EndTurn")]
    public void The_battle_glows_for_a_weak_monster_that_passes_the_others(string text, string expected) =>
        Assert.Equal(expected, Scene.For("Gold").Monsters(900).Card(900, attack: 900, text: text).Summons(900).EnemyMonsters(1900).Card(1900, attack: 1900)
            .Card(1, CardType.Spell).Card(2, CardType.Spell).OpenSpells(1).Spells(2).Idle());

    private const int Spell = 9;
    private const string SecondSummon = "You can Normal Summon or Set 1 monster in addition to your Normal Summon or Set.";
    private const string Coals = "If your opponent Summons a monster: inflict 300 damage to them.";
    private const string Guest = "Special Summon 1 monster from your hand. During the End Phase: return it to the hand.";
    private const string Loan = "Target 1 face-up monster your opponent controls; take control of it until the End Phase.";

    [Theory]
    [InlineData(SecondSummon, new[] { 1500 }, new int[0], true)]
    [InlineData(SecondSummon, new int[0], new int[0], false)]      // nobody is left to summon
    [InlineData(Guest, new[] { 1500 }, new[] { 1400 }, true)]
    [InlineData(Guest, new[] { 1500 }, new[] { 1600 }, false)]     // the guest could only watch
    [InlineData(Loan, new int[0], new[] { 1600 }, true)]
    [InlineData(Loan, new int[0], new[] { 1600, 1600 }, false)]
    [InlineData("Target 1 face-up monster with 1500 or less ATK; take control of it until the End Phase.", new int[0], new[] { 1600 }, false)]
    public void A_spell_waits_until_it_comes_to_something(string text, int[] hand, int[] enemies, bool isUsed)
    {
        var scene = Scene.For("Smart").Card(Spell, CardType.Spell, text: text).Hand([Spell, .. hand]).EnemyMonsters(enemies);
        foreach (var code in (int[])[.. hand, .. enemies]) scene.Card(code, attack: code);
        Assert.Equal(isUsed ? $"Activate {Spell}" : "EndTurn", scene.Idle(activate: Spell));
    }

    [Theory]
    [InlineData(new[] { 1500 }, "Activate 53129443")]
    [InlineData(new[] { 1500, 1400 }, "EndTurn")]
    public void A_clean_sweep_costs_no_more_than_it_takes(int[] own, string expected)
    {
        var scene = Scene.For("Smart").Card(53129443, CardType.Spell).Hand(53129443).Monsters(own).EnemyMonsters(2500).Card(2500, attack: 2500);
        foreach (var code in own) scene.Card(code, attack: code);
        Assert.Equal(expected, scene.Idle(activate: 53129443, battle: false));
    }

    [Theory]
    [InlineData(8000, "EnterBattlePhase")]
    [InlineData(1900, "Activate 12580477")]
    [InlineData(3800, "Activate 12580477", "This card can make a second attack during each Battle Phase.")]
    public void All_monsters_are_removed_when_the_attacks_behind_them_win(int enemyLife, string expected, string text = "") =>
        Assert.Equal(expected, Scene.For("Gold").Lp(8000, enemyLife).Card(12580477, CardType.Spell).Hand(12580477).Monsters(1900)
            .Card(1900, attack: 1900, text: text).EnemySetMonsters(1, 2).Idle(activate: 12580477));

    [Theory]
    [InlineData(500, "Activate 12580477")]
    [InlineData(501, "EndTurn")]
    public void All_monsters_are_removed_when_no_wall_stops_them(int life, string expected) =>
        Assert.Equal(expected, Scene.For("Gold").Lp(life, 8000).Card(12580477, CardType.Spell).Hand(12580477).Defenders(1900).Card(1900, attack: 1900)
            .EnemyMonsters(1).Card(1, attack: 500, text: "This card can attack directly.").Idle(activate: 12580477, battle: false));

    [Fact]
    public void All_monsters_are_removed_when_no_battle_destroys_them() =>
        Assert.Equal("Activate 12580477", Scene.For("Gold").Card(12580477, CardType.Spell).Hand(12580477).Monsters(1900).Card(1900, attack: 1900)
            .EnemyDefenders(31305911).Card(31305911, attack: 500, defense: 500).Idle(activate: 12580477));

    [Theory]
    [InlineData(1900, 8000, DuelPhase.Main1, true)]
    [InlineData(2000, 8000, DuelPhase.Main1, false)]
    [InlineData(2000, 8000, DuelPhase.Main2, true)]
    [InlineData(2000, 2000, DuelPhase.Main1, true)] // somebody has to stop the attack
    public void Nobody_comes_back_only_to_fall_again(int rival, int life, DuelPhase phase, bool comes) =>
        Assert.Equal(comes, Scene.For("Gold").Turn(4, player: 1, phase).Lp(life, 8000).Card(97077563, CardType.Trap | CardType.Continuous).Spells(97077563)
            .Card(1, attack: 1900).Grave(1).Card(2, attack: rival).EnemyMonsters(2).Chain(97077563) == "Activate 97077563");

    /// <summary>The next main phase prompt may offer the fallen monster.</summary>
    [Theory]
    [InlineData("If this card is in your Graveyard: you can Special Summon this card.", "Pass")]
    [InlineData("", "Activate 9")]
    public void Between_two_moves_nobody_is_tributed_before_a_weaker_monster_can_come(string fallen, string expected) =>
        Assert.Equal(expected, Scene.For("Gold")
            .Card(9, CardType.Spell | CardType.QuickPlay, text: "Tribute 1 monster, then target 1 card on the field; destroy it.").Hand(9)
            .Card(1, attack: 1700).Monsters(1, 1).Card(2, attack: 2600).EnemyMonsters(2).Card(3, attack: 300, text: fallen).Grave(3).Chain(9));

    [Fact]
    public void A_counter_that_any_monster_could_get_is_for_the_opponent() =>
        Assert.Equal(2, Scene.For("Smart").Card(3, text: "You can place 1 Thorn Counter on 1 face-up monster on the field.").Monsters(1, 3).EnemyMonsters(2)
            .Aim(3, [1, 3, 2]));

    [Fact]
    public void A_monster_is_turned_that_falls_to_the_attack_then() =>
        Assert.Equal(2, Scene.For("Smart").Card(3, attack: 1700, text: "You can target 1 face-up monster on the field; change its battle position.")
            .Card(2, attack: 1900, defense: 1000).Card(4, attack: 2500, defense: 2000).Monsters(1, 3).EnemyMonsters(2, 4).Aim(3, [1, 3, 4, 2]));

    [Fact]
    public void Of_two_effects_that_trigger_together_none_is_forgotten() =>
        Assert.Equal("Activate 1", Scene.For("Smart").Card(1, text: "If this card is Summoned: you can draw 1 card.").Monsters(1, 2).Chain(new[] { 1, 2 }));

    [Theory]
    [InlineData(1500, 8000, "EnterBattlePhase")]
    [InlineData(1500, 1900, "Activate 26412047")] // the attack behind it wins
    [InlineData(1900, 8000, "Activate 26412047")] // both monsters would fall
    [InlineData(1500, 1900, "Activate 14087893", 14087893)]
    [InlineData(1500, 8000, "EnterBattlePhase", 14087893)] // it would come back
    [InlineData(68881650, 1900, "EnterBattlePhase", 14087893)] // it cannot be targeted, and the attacker could
    public void A_guard_is_removed_when_that_opens_the_way(int guard, int enemyLife, string expected, int removal = 26412047)
    {
        var scene = Scene.For("Gold").Turn(3).Lp(8000, enemyLife).Card(removal, CardType.Spell).Hand(removal).Monsters(1900).EnemyMonsters(guard);
        foreach (var code in (int[])[1500, 1900]) scene.Card(code, attack: code);
        Assert.Equal(expected, scene.Idle(activate: removal));
    }

    [Theory]
    [InlineData(94192409, "Activate 94192409")]
    [InlineData(14087893, "EnterBattlePhase")] // it takes only what is face-up
    public void A_set_guard_is_removed_by_what_can_reach_it(int removal, string expected) =>
        Assert.Equal(expected, Scene.For("Gold").Turn(3).Lp(8000, 1900).Card(removal, CardType.Spell).Hand(removal).Card(1900, attack: 1900).Monsters(1900)
            .EnemySetMonsters(1500).Idle(activate: removal));

    private const string Boost = "Target 1 face-up monster you control; it gains 1000 ATK until the end of this turn.";
    private const string Fusion = "Fusion Summon 1 Fusion Monster from your Extra Deck, using monsters from your hand or field as material.";
    private const string Ritual = "This card is used to Ritual Summon any Ritual Monster. You must also Tribute monsters from your hand or field.";
    private const string Name = "Declare 1 card name, then your opponent reveals their hand. If the declared card is there, they discard it.";

    /// <summary>2500 is a fusion monster, of which another copy waits in the extra deck, and 2600 a ritual monster.</summary>
    [Theory]
    [InlineData(Boost, new int[0], new[] { 1500 }, 3, true)]
    [InlineData(Boost, new int[0], new[] { 1500 }, 1, false)]              // nobody attacks in the first turn
    [InlineData(Boost, new int[0], new int[0], 3, false)]
    [InlineData(Fusion, new[] { 1500, 1400 }, new[] { 2500 }, 3, true)]
    [InlineData(Fusion, new[] { 1500 }, new[] { 2500 }, 3, false)]         // it would only make itself again
    [InlineData(Ritual, new[] { 2600, 1500 }, new int[0], 3, true)]
    [InlineData(Ritual, new[] { 2600, 1500 }, new[] { 2600 }, 3, false)]
    [InlineData(Name, new int[0], new int[0], 3, false)]                   // nothing is known yet
    public void A_card_is_not_played_for_nothing(string text, int[] hand, int[] field, int turn, bool isUsed)
    {
        var scene = Scene.For("Smart").Turn(turn).Card(Spell, CardType.Spell, text: text).Hand([Spell, .. hand]).Monsters(field).Extra(2500);
        foreach (var code in (int[])[1400, 1500]) scene.Card(code, attack: code);
        scene.Card(2500, CardType.Monster | CardType.Fusion, attack: 2500).Card(2600, CardType.Monster | CardType.Ritual, attack: 2600);
        Assert.Equal(isUsed, scene.Idle(activate: Spell) == $"Activate {Spell}");
    }

    [Fact]
    public void A_monster_is_revived_rather_than_another_strengthened()
    {
        const string Text = "Target 1 \"Card\" monster you control or in your Graveyard; it gains 1000 ATK until the end of this turn, or comes back.";
        var scene = Scene.For("Smart").Card(Spell, CardType.Spell, text: Text).Hand(Spell).Monsters(1500).Grave(1300, 1400);
        foreach (var code in (int[])[1300, 1400, 1500]) scene.Card(code, attack: code);
        Assert.Equal(1400, scene.Aim(Spell, [1500, 1300, 1400]));
    }

    private const int Link = 1700;

    /// <summary>1700 is a link monster, made of two, of which another copy may lie on the field.</summary>
    [Theory]
    [InlineData("2 monsters", new[] { 500, 600 }, 8000, true)]
    [InlineData("2 monsters", new[] { 500, 600 }, 1100, false)]               // the two win as they are
    [InlineData("2 monsters", new[] { 500, Link }, 8000, false)]              // it would be made of itself
    [InlineData("2 monsters", new[] { 500, 600, Link }, 8000, true)]
    [InlineData("2 \"Card 1\" monsters", new[] { 500, 600, Link }, 8000, false)] // the others are no material
    public void Monsters_are_not_used_up_for_nothing(string materials, int[] field, int enemyLifePoints, bool isSummoned)
    {
        var scene = Scene.For("Smart").Lp(8000, enemyLifePoints).Card(500, attack: 500).Card(600, attack: 600)
            .Card(Link, CardType.Monster | CardType.Link, level: 2, attack: Link, text: materials + "\n").Extra(Link).Monsters(field);
        Assert.Equal(isSummoned, scene.Idle(special: Link) == $"SpecialSummon {Link}");
    }

    /// <summary>What glows for the player: a synchro monster instead of two others, above all in the first turn, when those could not attack.</summary>
    [Theory]
    [InlineData(1, 1000, 2500, true)]
    [InlineData(1, 1000, 1800, false)]
    [InlineData(1, 1700, 2500, true)]
    [InlineData(3, 1700, 2500, false)]
    public void The_extra_deck_is_worth_two_monsters_if_it_brings_the_strongest(int turn, int tuner, int attack, bool isAdvised)
    {
        var scene = Scene.For("Gold").Turn(turn).Card(tuner, CardType.Monster | CardType.Tuner, level: 3, attack: tuner).Card(1900, attack: 1900)
            .Card(attack, CardType.Monster | CardType.Synchro, level: 7, attack: attack).Extra(attack).Monsters(tuner, 1900);
        Assert.Equal(isAdvised, scene.Idle(special: attack) == $"SpecialSummon {attack}");
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("When this card is Synchro Summoned: you can equip 1 Equip Spell from your Deck to this card. "
        + "This card gains 300 ATK for each Equip Spell you control.", true)]
    public void What_a_monster_takes_up_counts_before_it_comes(string text, bool isAdvised) =>
        Assert.Equal(isAdvised, Scene.For("Gold").Card(1000, CardType.Monster | CardType.Tuner, level: 3, attack: 1000).Card(1800, attack: 1800)
            .Card(2600, level: 7, attack: 2600).Card(2500, CardType.Monster | CardType.Synchro, level: 7, attack: 2500, text: "2 monsters\n" + text)
            .Extra(2500).Monsters(1000, 1800, 2600).Card(1900, attack: 1900).EnemyMonsters(1900).Idle(special: 2500) == "SpecialSummon 2500");

    /// <summary>No battle destroys the Doorstop.</summary>
    [Theory]
    [InlineData(1800, true)]
    [InlineData(800, false)]
    public void A_monster_that_would_fall_is_not_set_in_place_of_a_wall(int enemy, bool isWallFirst)
    {
        const int doorstop = 31305911;
        var scene = Scene.For("Gold").Hand(9, doorstop).Card(9, attack: 500, defense: 800).Card(doorstop, attack: 500, defense: 500)
            .EnemyMonsters(enemy).Card(enemy, attack: enemy);
        int[][] orders = [[9, doorstop], [doorstop, 9]];
        Assert.Equal(isWallFirst, Array.TrueForAll(orders, order => scene.Idle(setMonster: order) == $"SetMonster {doorstop}"));
    }

    [Theory]
    [InlineData("", CardType.Synchro, 4, "SetMonster 1500")]
    [InlineData("", CardType.Synchro, 6, "Summon 1500")]  // with the tuner on the field
    [InlineData("The equipped monster gains 500 ATK.", CardType.Fusion, 6, "SetMonster 1500")]
    [InlineData("The equipped monster gains 800 ATK.", CardType.Fusion, 6, "Summon 1500")]
    public void A_monster_comes_upright_if_that_leads_somewhere(string equip, CardType extra, int level, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Card(1500, attack: 1500).Card(2200, attack: 2200).Card(Spell, CardType.Spell | CardType.Equip, text: equip)
            .Card(200, CardType.Monster | CardType.Tuner, level: 2, attack: 200).Card(2400, CardType.Monster | extra, level, attack: 2400)
            .Hand(1500, Spell).Defenders(200).EnemyMonsters(2200).Extra(2400).Idle(summon: 1500, setMonster: 1500));

    [Theory]
    [InlineData(1800, "", "SetMonster 9")]
    [InlineData(1800, "If this card is Normal Summoned: you can add 1 monster from your Deck to your hand.", "Summon 9")]
    [InlineData(0, "You can Tribute this card; draw 1 card.", "Summon 9")]
    public void Who_cannot_attack_is_set_even_on_an_open_field(int defense, string text, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Card(9, attack: 0, defense: defense, text: text).Hand(9).Idle(summon: 9, setMonster: 9));

    [Theory]
    [InlineData("Level 4 or lower monsters gain 800 ATK.", "Summon 1500")]
    [InlineData("Draw 1 card. \"Card 15\" monsters you control gain 800 ATK and DEF.", "Summon 1500")]
    [InlineData("Monsters your opponent controls cannot attack.", "Summon 1500")]
    [InlineData("Level 3 or lower monsters gain 800 ATK.", "SetMonster 1500")]
    [InlineData("\"Card 16\" monsters gain 800 ATK.", "SetMonster 1500")]
    [InlineData("Sea Serpent monsters gain 800 ATK.", "SetMonster 1500")]
    [InlineData("While there is a monster in your Graveyard, Level 4 or lower monsters you control gain 800 ATK.", "SetMonster 1500")]
    public void What_an_open_card_gives_counts_before_the_monster_comes(string text, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Card(1500, attack: 1500).Card(2200, attack: 2200).Card(Spell, CardType.Spell | CardType.Field, text: text)
            .Hand(1500).OpenSpells(Spell).EnemyMonsters(2200).Idle(summon: 1500, setMonster: 1500));

    [Theory]
    [InlineData("Monsters your opponent controls cannot attack.", "Summon 900")]
    [InlineData("Draw 1 card.", "SetMonster 900")]
    public void What_rewards_its_summon_is_summoned_when_nobody_can_strike_it(string text, string expected) =>
        Assert.Equal(expected, Scene.For("Smart")
            .Card(900, attack: 900, defense: 1300, text: "During the End Phase, if this card was Normal Summoned this turn: gain 500 LP.")
            .Hand(900).EnemyMonsters(2500).Card(2500, attack: 2500).Card(Spell, CardType.Spell | CardType.Continuous, text: text).OpenSpells(Spell)
            .Idle(summon: 900, setMonster: 900));

    /// <summary>The last place among the spells is that of the field spell.</summary>
    [Theory]
    [InlineData("When this card is activated: add 1 monster from your Deck to your hand.", "Activate 100")]
    [InlineData("Monsters you control gain 300 ATK.", "EndTurn")]
    public void A_second_field_spell_is_played_for_what_it_brings(string text, string expected) =>
        Assert.Equal(expected, Scene.For("Gold").Card(100, CardType.Spell | CardType.Field, text: text).Card(9, CardType.Trap | CardType.Continuous)
            .Hand(100).OpenSpells(9, 9, 9, 9, 9, 100).Idle(activate: 100, battle: false));

    /// <summary>What an Xyz or Link Monster has in place of a level gains nothing.</summary>
    [Theory]
    [InlineData(CardType.Synchro, "SpecialSummon 1400")]
    [InlineData(CardType.Xyz, "EndTurn")]
    [InlineData(CardType.Link, "EndTurn")]
    public void An_open_card_for_levels_strengthens_nobody_without_one(CardType kind, string expected) =>
        Assert.Equal(expected, Scene.For("Gold").Card(1300, level: 2, attack: 1300).Card(1400, CardType.Monster | kind, level: 2, attack: 1400)
            .Card(Spell, CardType.Spell | CardType.Field, text: "Level 2 or lower monsters gain 1200 ATK.").OpenSpells(Spell).Monsters(1300, 1300)
            .Extra(1400).Idle(special: 1400, battle: false));

    /// <summary>A Gargantar with 2200 attack comes to the opponent, in place of a monster of his, or to the own side if he has one already.</summary>
    [Theory]
    [InlineData(2200, false, 2000, true)]
    [InlineData(2100, false, 2000, false)]
    [InlineData(2100, false, 2300, true)] // the next one beats it
    [InlineData(2100, true, 2000, true)]
    [InlineData(2200, true, 2000, true)] // they hold each other in check
    [InlineData(2200, true, 2300, false)]
    public void A_monster_for_either_side_counts_by_its_attack(int enemy, bool isSameKind, int next, bool comes)
    {
        var rival = isSameKind ? 36956512 : enemy;
        Assert.Equal(comes ? "SpecialSummon 55063751" : "EndTurn", Scene.For("Smart").Card(55063751, level: 6, attack: 2200, defense: 2150)
            .Card(63941210, level: 8, attack: next).Card(rival, attack: enemy).Hand(55063751, 63941210).EnemyMonsters(rival)
            .Idle(special: 55063751, battle: false));
    }

    [Fact]
    public void Of_two_monsters_for_either_side_the_opponent_gets_the_weaker() =>
        Assert.Equal("SpecialSummon 55063751", Scene.For("Smart").Card(55063751, level: 6, attack: 2200).Card(63941210, level: 8, attack: 3000)
            .Card(3100, attack: 3100).Hand(55063751, 63941210).EnemyMonsters(3100).Idle(special: new[] { 63941210, 55063751 }, battle: false));

    [Theory]
    [InlineData(300, "EndTurn")]
    [InlineData(301, "SpecialSummon 55063751")]
    public void Nobody_comes_by_the_table_for_the_last_life_points(int life, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Lp(life, 8000).Card(55063751, level: 6, attack: 2200).Card(2300, attack: 2300).Hand(55063751)
            .EnemyMonsters(2300).Card(Spell, CardType.Trap | CardType.Continuous, text: Coals).EnemySpells(Spell).Idle(special: 55063751, battle: false));

    /// <summary>The Gargantar has 2200 attack. An Aeonward leaves by itself, and the other one is trouble for more than its attack.</summary>
    [Theory]
    [InlineData(33015627, 0, 2200, false)]
    [InlineData(33015627, 0, 2300, true)] // the own monster beats it at once
    [InlineData(18940556, 2100, 1000, false)]
    [InlineData(18940556, 2200, 1000, true)]
    public void The_opponent_gets_no_stronger_monster_that_nobody_beats(int enemy, int attack, int own, bool comes) =>
        Assert.Equal(comes ? "SpecialSummon 55063751" : "EndTurn", Scene.For("Gold").Card(55063751, level: 6, attack: 2200).Card(enemy, attack: attack)
            .Card(own, attack: own).Hand(55063751).Monsters(own).EnemyMonsters(enemy).Idle(special: 55063751, battle: false));

    /// <summary>The Gargantar has 2200 attack. The one in the hand cannot attack now, but it stands before an empty field.</summary>
    [Theory]
    [InlineData(3000, true)]
    [InlineData(2000, false)]
    public void A_stronger_monster_defends_an_empty_field_while_no_attack_is_allowed(int next, bool comes) =>
        Assert.Equal(comes ? "SpecialSummon 55063751" : "EndTurn", Scene.For("Gold").Card(55063751, level: 6, attack: 2200)
            .Card(63941210, level: 8, attack: next).Card(1700, attack: 1700).Hand(55063751, 63941210).EnemyMonsters(1700)
            .Card(Spell, CardType.Spell | CardType.Continuous, text: "Monsters your opponent controls cannot attack.").EnemySpells(Spell)
            .Idle(special: 55063751, battle: false));

    [Theory]
    [InlineData(301, "Activate 99330325")]
    [InlineData(300, "EndTurn")]
    public void Hills_change_places_for_an_empty_field_if_that_does_not_cost_the_duel(int life, string expected) =>
        Assert.Equal(expected, Scene.For("Gold").Lp(life, 8000).Card(99330325, CardType.Spell).Hand(99330325).Card(1, attack: 100).EnemySetMonsters(1)
            .Card(Spell, CardType.Trap | CardType.Continuous, text: Coals).EnemySpells(Spell).Idle(activate: 99330325, battle: false));

    /// <summary>"The Hills Change Places" leaves one monster on each side.</summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(2, false)]
    public void Hills_change_places_with_many_weak_monsters(int enemies, bool isWorthIt) =>
        Assert.Equal(isWorthIt ? "Activate 99330325" : "EndTurn", Scene.For("Gold").Card(99330325, CardType.Spell).Hand(99330325).Card(3300, attack: 3300)
            .Monsters(3300).Card(1, attack: 100).EnemyDefenders([.. Enumerable.Repeat(1, enemies)]).Idle(activate: 99330325, battle: false));

    [Theory]
    [InlineData(new[] { 99330325 }, "Activate 99330325")]
    [InlineData(new int[0], "SpecialSummon 55063751")]
    public void No_monster_goes_to_the_opponent_before_hills_change_places(int[] hills, string expected)
    {
        var scene = Scene.For("Gold").Card(99330325, CardType.Spell).Card(55063751, level: 6, attack: 2200).Card(63941210, level: 8, attack: 3000)
            .Hand(99330325, 55063751, 63941210).Card(1, attack: 100).EnemySetMonsters(1);
        Assert.All(Enumerable.Range(1, 9), seed => Assert.Equal(expected, scene.Seed(seed).Idle(special: 55063751, activate: hills, battle: false)));
    }

    /// <summary>The opponent's Gargantar has 2200 attack, and the player's Aeonward none.</summary>
    [Theory]
    [InlineData(new[] { 63941210 }, "SpecialSummon 63941210")]
    [InlineData(new int[0], "Activate 99330325")]
    public void Hills_wait_for_a_monster_that_beats_the_opponents(int[] special, string expected) =>
        Assert.Equal(expected, Scene.For("Gold").Card(99330325, CardType.Spell).Card(55063751, level: 6, attack: 2200).Card(33015627, attack: 0)
            .Card(63941210, level: 8, attack: 3000).Hand(99330325, 63941210).Monsters(33015627).EnemyMonsters(55063751)
            .Idle(special: special, activate: 99330325, battle: false));

    /// <summary>The Gargantar has 2200 attack, and takes the place of a monster that would only defend.</summary>
    [Theory]
    [InlineData(5, 2700, true)]
    [InlineData(4, 2700, false)]
    [InlineData(5, 2600, false)]
    [InlineData(6, 2600, true)] // one is thrown away this turn
    public void A_full_hand_spares_a_monster_to_be_beaten(int others, int own, bool comes) =>
        Assert.Equal(comes ? "SpecialSummon 55063751" : "EndTurn", Scene.For("Gold").Card(55063751, level: 6, attack: 2200).Card(own, attack: own)
            .Card(9, CardType.Spell).Hand([55063751, .. Enumerable.Repeat(9, others)]).Monsters(own).Card(1, attack: 100).EnemySetMonsters(1)
            .Idle(special: 55063751, battle: false));

    [Theory]
    [InlineData(94192409, 5, true)]
    [InlineData(94192409, 4, false)]
    [InlineData(99330325, 5, true)]
    [InlineData(99330325, 4, false)]
    public void A_full_hand_spares_a_card_against_walls(int code, int others, bool isPlayed) =>
        Assert.Equal(isPlayed ? $"Activate {code}" : "EnterBattlePhase", Scene.For("Gold").Turn(3).Card(code, CardType.Spell).Card(9, CardType.Spell)
            .Hand([code, .. Enumerable.Repeat(9, others)]).Card(2900, attack: 2900).Monsters(2900).Card(1, attack: 100).EnemySetMonsters(1)
            .Idle(activate: code));

    [Fact]
    public void A_defender_does_not_count_as_one_who_beats_the_opponents_new_monster() =>
        Assert.Equal("EndTurn", Scene.For("Gold").Card(55063751, level: 6, attack: 2200).Card(33015627, attack: 0)
            .Card(2300, attack: 2300).Hand(55063751).Defenders(2300).EnemyMonsters(33015627).Idle(special: 55063751, battle: false));

    [Fact]
    public void No_monster_replaces_one_that_a_sweep_takes_anyway() =>
        Assert.Equal($"Activate {Spell}", Scene.For("Smart").Card(55063751, level: 6, attack: 2200).Card(2500, attack: 2500)
            .Card(Spell, CardType.Spell, text: "Destroy all monsters on the field.").Hand(55063751, Spell).EnemyMonsters(2500)
            .Idle(special: 55063751, activate: Spell, battle: false));

    [Theory]
    [InlineData(new[] { 2200 }, "SetMonster 1500")]
    [InlineData(new[] { 2200, 800 }, "Summon 1500")]
    public void Before_defenders_a_monster_comes_upright_if_it_beats_one(int[] defenders, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Card(1500, attack: 1500).Card(2200, attack: 2200, defense: 2200).Card(800, attack: 800, defense: 800)
            .Hand(1500).EnemyDefenders(defenders).Idle(summon: 1500, setMonster: 1500));

    [Theory]
    [InlineData(500, "ChangePosition 500")]
    [InlineData(1500, "EndTurn")]
    public void A_weak_monster_does_not_end_the_turn_upright(int attack, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Turn(3, phase: DuelPhase.Main2).Card(attack, attack: attack, defense: 500).Card(1, attack: 0, defense: 2000)
            .Monsters(attack).EnemyDefenders(1).Idle(turn: attack, battle: false));

    [Theory]
    [InlineData("When this card is Normal Summoned or flipped face-up: draw 1 card.", "Summon 1900")]
    [InlineData("When this card is flipped face-up: draw 1 card.", "SetMonster 1900")]
    public void Only_what_waits_to_be_turned_up_is_set_for_that(string text, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Card(1900, attack: 1900, text: text).Card(800, attack: 800).Hand(1900).EnemyMonsters(800)
            .Idle(summon: 1900, setMonster: 1900));

    [Theory]
    [InlineData("Monsters your opponent controls cannot attack.", "ChangePosition 500")]
    [InlineData("Draw 1 card.", "EndTurn")]
    public void A_flip_monster_comes_out_when_nobody_can_strike_it(string text, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Card(500, CardType.Monster | CardType.Flip, attack: 500).SetMonsters(500).EnemyMonsters(2500)
            .Card(2500, attack: 2500).Card(Spell, CardType.Spell | CardType.Continuous, text: text).OpenSpells(Spell).Idle(turn: 500));

    [Fact]
    public void Materials_are_no_targets()
    {
        const string Text = "1 Tuner + 1 or more non-Tuner monsters\nYou can target 1 Spell or Trap on the field; destroy it.";
        var scene = Scene.For("Smart").Monsters(2100).Spells(8).EnemyMonsters(3000)
            .Card(8, CardType.Trap).Card(2100, CardType.Monster | CardType.Effect | CardType.Synchro, text: Text);
        Assert.Equal("EnterBattlePhase", scene.Idle(activate: 2100));
    }

    [Theory]
    [InlineData(CardType.Spell)]
    [InlineData(CardType.Spell | CardType.Continuous)]
    public void Two_cards_that_could_trade_each_other_are_played(CardType type)
    {
        const string text = "You can discard 1 \"Card\" card; draw 1 card.";
        Assert.StartsWith("Activate", Scene.For("Smart").Card(1, type, text: text).Card(2, type, text: text).Hand(1, 2).Idle(activate: new[] { 1, 2 }));
    }

    [Fact]
    public void What_gains_by_its_destruction_is_the_first_to_fall() =>
        Assert.Equal([1500], Scene.For("Smart").Card(100, attack: 100).Card(1500, text: "If this card is destroyed: draw 1 card.").Hand(100, 1500)
            .Choose(from: new[] { 100, 1500 }, hint: HintMsg.Destroy));

    [Fact]
    public void Parts_of_a_set_that_wins_the_duel_are_given_up_last()
    {
        const int Part = 7902349;
        Assert.Equal([1500], Scene.For("Smart").Card(Part, attack: 200).Hand(Part, 1500).Choose(from: new[] { Part, 1500 }, hint: HintMsg.ToDeck));
    }

    [Theory]
    [InlineData(CardType.Synchro, 1500)]
    [InlineData(CardType.Effect, 2500)]
    public void The_opponent_does_not_get_a_monster_back_to_summon_it_again(CardType fallen, int expected) =>
        Assert.Equal([expected], Scene.For("Smart").Card(2500, CardType.Monster | fallen, attack: 2500).Grave(1500).EnemyGrave(2500)
            .Choose(from: new[] { 1500, 2500 }, hint: HintMsg.ToDeck));

    [Theory]
    [InlineData(8000, "EnterBattlePhase")]
    [InlineData(600, "ChangePosition 600")]
    public void A_wall_comes_out_only_to_win(int enemyLifePoints, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Lp(8000, enemyLifePoints).Card(600, attack: 600, defense: 2200).Defenders(600).Monsters(500)
            .Card(500, attack: 1).Idle(turn: 600));

    [Theory]
    [InlineData(8000, "Activate 9")]
    [InlineData(2500, "EndTurn")]
    public void Life_points_that_are_needed_buy_nothing(int lifePoints, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Lp(lifePoints, 8000).Hand(Spell)
            .Card(Spell, CardType.Spell, text: "You can pay 800 LP; add 1 monster from your Deck to your hand.").Idle(activate: Spell));

    [Theory]
    [InlineData(5000, new[] { 1500, 1400, 1300 })]
    [InlineData(4999, new[] { 1500, 1400 })]
    public void As_many_monsters_come_back_as_the_life_points_allow(int lifePoints, int[] expected) =>
        Assert.Equal(expected, Scene.For("Smart").Lp(lifePoints, 8000).Hand(Spell).Grave(1300, 1400, 1500).Card(1300, attack: 1300).Card(1400, attack: 1400)
            .Card(Spell, CardType.Spell, text: "Target any number of monsters in your Graveyard; Special Summon them, then pay the price: 1000 LP each.")
            .Revive(Spell, [1300, 1400, 1500]));

    [Theory]
    [InlineData(8000, "add 1 monster from your Deck to your hand.", "Summon 1500")]
    [InlineData(500, "add 1 monster from your Deck to your hand.", "SetMonster 1500")] // it would not live to see another turn
    [InlineData(8000, "Special Summon 1 \"Card Token\" (ATK 500/DEF 500).", "Summon 1500")]
    [InlineData(8000, "send the top 3 cards of your Deck to the Graveyard.", "Summon 1500")]
    [InlineData(8000, "target 1 monster your opponent controls; return it to the hand.", "Summon 1500")]
    [InlineData(8000, "target 1 Spell or Trap your opponent controls; destroy it.", "SetMonster 1500")]
    public void A_monster_that_does_something_when_summoned_is_not_set(int lifePoints, string effect, string expected) =>
        Assert.Equal(expected, Scene.For("Smart").Lp(lifePoints, 8000).Card(1500, text: "When this card is Normal Summoned: you can " + effect).Hand(1500)
            .Card(2000, attack: 2000).EnemyMonsters(2000).Idle(summon: 1500, setMonster: 1500));

    [Fact]
    public void The_graveyard_gets_what_works_there() =>
        Assert.Equal([2], Scene.For("Smart").Card(1, attack: 0).Card(2, text: "If this card is sent to the Graveyard: you can draw 1 card.").Deck(1, 2)
            .Choose(from: new[] { 1, 2 }, hint: HintMsg.ToGrave));

    [Fact]
    public void Effects_hit_the_opponent_in_the_battle_phase_too() =>
        Assert.Equal([2], Scene.For("Smart").Turn(3, phase: DuelPhase.BattleStart).Monsters(1).EnemyMonsters(2)
            .Choose(from: new[] { 1, 2 }, hint: HintMsg.Destroy));

    [Fact]
    public void A_search_brings_what_the_hand_lacks() =>
        Assert.Equal([1400], Scene.For("Smart").Card(2500, attack: 2500).Card(1400, attack: 1400).Deck(2500, 1400).Hand(2500)
            .Choose(from: new[] { 2500, 1400 }, hint: HintMsg.AddToHand));

    [Theory]
    [InlineData(new int[0], new[] { 1400 }, 2)]
    [InlineData(new[] { 1500 }, new[] { 1400 }, 1)]
    [InlineData(new int[0], new int[0], 1)]
    public void A_search_brings_the_spell_that_fills_an_empty_field(int[] own, int[] fallen, int expected) =>
        Assert.Equal([expected], Scene.For("Smart").Card(1, CardType.Spell).Card(2, CardType.Spell, category: SpecialSummons)
            .Deck(1, 2).Monsters(own).Grave(fallen).Choose(from: new[] { 1, 2 }, hint: HintMsg.AddToHand));

    [Theory]
    [InlineData(2900, Spell)]
    [InlineData(Spell, 2400)]
    public void A_search_brings_the_other_half_of_a_ritual(int held, int expected) =>
        Assert.Equal([expected], Scene.For("Smart").Card(Spell, CardType.Spell | CardType.Ritual).Card(2900, CardType.Monster | CardType.Ritual, attack: 2900)
            .Card(2400, CardType.Monster | CardType.Ritual, attack: 2400).Deck(2400, Spell).Hand(held)
            .Choose(from: new[] { 2400, Spell }, hint: HintMsg.AddToHand));
}

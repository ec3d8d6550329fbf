using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.StormplankExecutor.CardId;
using Apex = Auton.Game.AI.Decks.PallidrakeApexExecutor.CardId;
using Boundspirit = Auton.Game.AI.Decks.BoundspiritExecutor.CardId;
using Tombwarden = Auton.Game.AI.Decks.TombwardenExecutor.CardId;

namespace Corvane3.Tests.Ai;

public sealed class TrapDeckTests
{
    private const int Foe = 900, Lasting = 901, Passing = 902, RainButt = Boundspirit.BoundspiritOfTheRainButt;

    [Theory]
    [InlineData(Lasting, Passing, 1001, true)]
    [InlineData(Lasting, Passing, 1000, false)]
    [InlineData(Passing, Lasting, 8000, true)]
    public void The_flood_waits_for_a_lasting_card(int first, int second, int lifePoints, bool activates)
    {
        var answer = Scene.For("Stormplank").Card(WashedOutByMorning, CardType.Trap)
            .Card(Lasting, CardType.Spell | CardType.Continuous).Card(Passing, CardType.Spell | CardType.Equip)
            .Lp(lifePoints, 8000).Spells(WashedOutByMorning).EnemySpells(first, second).Chain(WashedOutByMorning);
        Assert.Equal(activates, answer == $"Activate {WashedOutByMorning}");
    }

    [Theory]
    [InlineData("Stormplank", CardType.Spell, true)]
    [InlineData("Stormplank", CardType.Trap, false)]
    [InlineData("Boundspirit", CardType.Trap, false)]
    public void Spelling_is_forbidden_when_a_spell_is_played(string deck, CardType kind, bool activates)
    {
        var answer = Scene.For(deck).Turn(2, player: 1).Card(ByOrderNoSpelling, CardType.Trap | CardType.Continuous).Card(Passing, kind)
            .Spells(ByOrderNoSpelling).EnemySpells(Passing).EnemyActivates(Passing).Chain(ByOrderNoSpelling);
        Assert.Equal(activates, answer == $"Activate {ByOrderNoSpelling}");
    }

    [Theory]
    [InlineData("Stormplank", GargantarEggStillWarm)]
    [InlineData("Specterline", GargantarEggStillWarm)]
    [InlineData("Boundspirit", ScytheTailOfTheLongMeadow)]
    public void A_battle_effect_is_declined_when_nobody_battles(string deck, int code) =>
        Assert.NotEqual($"Activate {code}", Scene.For(deck).Turn(2, player: 1).Monsters(code).EnemyMonsters(Foe).Chain(code));

    /// <summary>Against a link monster, which has no defense, or one that cannot be targeted, only the AI's own monsters could be turned.</summary>
    [Theory]
    [InlineData("PallidrakeApex", Foe, CardType.Effect, true)]
    [InlineData("PallidrakeApex", Foe, CardType.Link, false)]
    [InlineData("PallidrakeApex", Apex.PallidrakeApex, CardType.Ritual, false)]
    [InlineData("PallidrakeApex", RainButt, CardType.Effect, false)]
    [InlineData("Boundspirit", Foe, CardType.Link, false)]
    public void The_scythe_tail_turns_only_enemies(string deck, int foe, CardType kind, bool activates)
    {
        var scene = Scene.For(deck).Card(foe, CardType.Monster | kind).Monsters(ScytheTailOfTheLongMeadow).EnemyMonsters(foe);
        Assert.Equal(activates, scene.Battle(activate: ScytheTailOfTheLongMeadow) == $"Activate {ScytheTailOfTheLongMeadow}");
    }

    /// <summary>A face-down Wyrlmote cannot be left with the neighbours: they would get the Apex.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void The_neighbours_never_get_the_apex(bool isFaceup, bool activates)
    {
        var scene = Scene.For("PallidrakeApex").Hand(Apex.LeftOnTheNeighboursStep).Monsters(Apex.PallidrakeApex).EnemyMonsters(Foe);
        scene = isFaceup ? scene.Defenders(Apex.WyrlmoteFirstFlake) : scene.SetMonsters(Apex.WyrlmoteFirstFlake);
        Assert.Equal(activates, scene.Idle(activate: Apex.LeftOnTheNeighboursStep) == $"Activate {Apex.LeftOnTheNeighboursStep}");
    }

    [Theory]
    [InlineData(new[] { GargantarEggStillWarm }, false)]
    [InlineData(new[] { GargantarEggStillWarm, Foe }, true)]
    public void The_egg_is_not_given_for_a_candle_end(int[] monsters, bool activates)
    {
        var answer = Scene.For("Stormplank").Card(GargantarEggStillWarm, level: 1, attack: 2200).Card(Foe, level: 1, attack: 0).Monsters(monsters)
            .Grave(CinderlingOnTheCandleEnd).Idle(activate: CinderlingOnTheCandleEnd);
        Assert.Equal(activates, answer == $"Activate {CinderlingOnTheCandleEnd}");
    }

    [Theory]
    [InlineData(1500, 1400, false)]
    [InlineData(1501, 1499, true)]
    [InlineData(1501, 1500, false)]
    public void Sleepers_are_turned_when_their_other_side_is_weaker(int attack, int defense, bool activates)
    {
        const int turner = Tombwarden.TombwardenWhoTurnsTheSleepers;
        var answer = Scene.For("Tombwarden").Card(Foe, attack: attack, defense: defense).Monsters(turner).EnemyMonsters(Foe).Idle(activate: turner);
        Assert.Equal(activates, answer == $"Activate {turner}");
    }

    /// <summary>Own Lantern keeps its bearer from being targeted, which leaves a wall that threatens nobody.</summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void The_usher_does_not_leave_with_just_anyone(bool hasLantern, bool activates)
    {
        const int usher = Tombwarden.TombwardenUsher, lantern = 215120, wall = 1600;
        var scene = Scene.For("Tombwarden").Card(usher, attack: 1500).Card(Foe, attack: 2500).Card(wall, attack: 1000, defense: 1600)
            .Monsters(usher).EnemyMonsters(Foe).EnemyDefenders(wall);
        if (hasLantern) scene.EnemySpells(lantern).Equip(lantern, Foe);
        Assert.Equal(activates, scene.Idle(activate: usher) == $"Activate {usher}");
    }
}

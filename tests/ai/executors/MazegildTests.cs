using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI.Decks;
using static Auton.Game.AI.Decks.MazegildExecutor.CardId;

namespace Corvane3.Tests.Ai;

/// <summary>Decisions of Mazegild that duels seldom reach.</summary>
public sealed class MazegildTests
{
    [Theory]
    [InlineData(DuelPhase.Standby, MazegildDowager, false)]
    [InlineData(DuelPhase.End, MazegildDowager, true)]
    [InlineData(DuelPhase.End, WrenBehindTheChimney, false)]
    public void Furniture_waits_for_the_end_phase_and_spares_hand_traps(DuelPhase phase, int other, bool activates) => Assert.Equal(
        activates ? $"Activate {MazegildChandelier}" : "Pass",
        Scene.For("Mazegild").Turn(2, 1, phase).Hand(MazegildChandelier, other).Chain(MazegildChandelier));

    [Theory]
    [InlineData(5, false)]
    [InlineData(6, true)]
    public void The_field_is_cleared_against_six_monsters(int count, bool activates) => Assert.Equal(
        activates ? $"Activate {EverybodyOut}" : "Pass",
        Scene.For("Mazegild").Turn(2, 1).Card(EverybodyOut, CardType.Trap).Spells(EverybodyOut)
            .EnemyMonsters([.. Enumerable.Range(1001, count)]).Chain(EverybodyOut));

    [Theory]
    [InlineData(2400, false)]
    [InlineData(3000, true)]
    [InlineData(3001, false)]
    public void The_yard_is_summoned_only_for_the_missing_damage(int enemyLifePoints, bool summons) => Assert.Equal(summons,
        Scene.For("Mazegild").Lp(8000, enemyLifePoints).Card(FetterlessRam, attack: 2400).Card(MazegildDinnerBell, level: 1, attack: 0)
            .Monsters(FetterlessRam, MazegildDinnerBell).Extra(FetterlessWholeYard).Idle(special: FetterlessWholeYard).StartsWith("Sp"));

    /// <summary>Change of Rooms would return one of the AI's own Fiends if the enemy's monster cannot be targeted.</summary>
    [Theory]
    [InlineData(MothAtTheWindow, true)]
    [InlineData(PallidrakeApexExecutor.CardId.PallidrakeApex, false)]
    public void Rooms_are_changed_only_with_enemies(int enemy, bool activates) => Assert.Equal(
        activates ? $"Activate {MazegildChangeOfRooms}" : "Pass",
        Scene.For("Mazegild").Turn(2, 1, DuelPhase.End).Card(MazegildDowager, level: 8, race: CardRace.Fiend).Monsters(MazegildDowager)
            .Grave(MazegildChangeOfRooms).EnemyMonsters(enemy).Chain(MazegildChangeOfRooms));

    /// <summary>An outmatched monster leaves the field together with an enemy's. If that cannot be targeted, another of the AI's own would leave.</summary>
    [Theory]
    [InlineData(MothAtTheWindow, true)]
    [InlineData(PallidrakeApexExecutor.CardId.PallidrakeApex, false)]
    public void The_porter_takes_no_second_monster_of_his_own_side(int enemy, bool activates) => Assert.Equal(
        activates ? $"Activate {NightPorterOfTheHalt}" : "Pass",
        Scene.For("Mazegild").Turn(2, 1).Card(enemy, attack: 3000).Monsters(NightPorterOfTheHalt, MazegildMaid).EnemyMonsters(enemy).EnemyActivates(enemy)
            .Effect(1).Chain(NightPorterOfTheHalt));
}

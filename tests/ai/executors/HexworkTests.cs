using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.HexworkExecutor.CardId;

namespace Corvane3.Tests.Ai;

/// <summary>Decisions of Hexwork that duels seldom reach.</summary>
public sealed class HexworkTests
{
    [Theory]
    [InlineData(2000, true)]
    [InlineData(500, false)]
    public void A_link_summon_uses_own_monsters_that_are_weaker_than_the_opponents(int enemyAttack, bool summons) => Assert.Equal(summons,
        Scene.For("Hexwork").Card(1001, CardType.Monster | CardType.Tuner, attack: 500).Card(1002, attack: 500).Card(1003, attack: enemyAttack)
            .Monsters(1001, 1002).EnemyMonsters(1003).Extra(PianoTunersVan).Idle(special: PianoTunersVan).Contains($"{PianoTunersVan}"));
}

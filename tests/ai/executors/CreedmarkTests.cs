using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using static Auton.Game.AI.Decks.CreedmarkExecutor.CardId;

namespace Corvane3.Tests.Ai;

/// <summary>Decisions of Creedmark that duels seldom reach.</summary>
public sealed class CreedmarkTests
{
    [Fact]
    public void A_forced_banish_takes_the_weakest_of_the_offered_cards() => Assert.Equal([1002],
        Scene.For("Creedmark").Turn(2, 1, DuelPhase.Battle).Card(1001, attack: 100).Card(1002, attack: 200).Card(1003, attack: 300)
            .Monsters(1003, 1002, 1001).EnemyMonsters(1004, 1005).EnemyActivates(1004).Choose(new[] { 1003, 1002 }, hint: HintMsg.Remove));

    [Theory]
    [InlineData(12, true)]
    [InlineData(11, false)]
    public void Without_the_abbess_the_ritual_needs_twelve_levels_from_one_face_up_card(int level, bool activates) => Assert.Equal(activates,
        Scene.For("Creedmark").Card(CreedmarkUnveiling, CardType.Spell | CardType.Ritual).Card(CreedmarkSaint, level: 12).Card(1001, level: level)
            .Monsters(1001).Hand(CreedmarkUnveiling, CreedmarkSaint, 1002).Idle(activate: CreedmarkUnveiling).StartsWith("Activate"));
}

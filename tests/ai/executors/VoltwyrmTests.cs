using Auton.Game.AI;
using static Auton.Game.AI.Decks.VoltwyrmExecutor.CardId;

namespace Corvane3.Tests.Ai;

/// <summary>Voltwyrm's answers to prompts that seldom come up in its duels.</summary>
public sealed class VoltwyrmTests
{
    private const int Own = 1000, Other = 2000;

    [Fact]
    public void Returns_its_own_cards_to_the_deck() => Assert.Equal([Own], Scene.For("Voltwyrm").Monsters(DrakeOfBothTwilights).Grave(Own).EnemyMonsters(Other)
        .Solves(DrakeOfBothTwilights).Choose(new[] { Other, Own }, hint: HintMsg.ToDeck));
}

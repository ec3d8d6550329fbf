using ArcanSharp.KelWrapper.Enums;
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

    [Theory]
    [InlineData(DrakeAfterSundown, Elver, DrakeOfBothTwilights, DrakeOfBothTwilights)]
    [InlineData(DrakeBeforeSunup, DrakeBeforeSunup, OakSplitter, OakSplitter)]
    public void Searches_by_the_printed_level(int held, int first, int second, int expected) => Assert.Equal(expected, Scene.For("Voltwyrm")
        .Card(BetweenFlashAndBang, CardType.Spell).Card(DrakeOfBothTwilights, level: 8).Card(DrakeBeforeSunup, level: 5)
        .Hand(BetweenFlashAndBang, held, ForkedThrice).Deck(first, second).Aim(BetweenFlashAndBang, [first, second], ForkedThrice));
}

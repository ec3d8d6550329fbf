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

    [Fact]
    public void Searches_the_deck_by_the_printed_level() => Assert.Equal(DrakeOfBothTwilights, Scene.For("Voltwyrm")
        .Card(BetweenFlashAndBang, CardType.Spell).Card(DrakeOfBothTwilights, level: 8).Hand(BetweenFlashAndBang, DrakeAfterSundown, ForkedThrice)
        .Deck(Elver, DrakeOfBothTwilights).Aim(BetweenFlashAndBang, [Elver, DrakeOfBothTwilights], ForkedThrice));
}

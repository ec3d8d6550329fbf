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

    [Theory]
    [InlineData(2, "Activate 65741786")]
    [InlineData(1, "Pass")] // the two are worth three materials, and the next one in the extra deck is kept for later
    public void Links_into_the_Constable_only_with_four_materials(int rating, string expected) => Assert.Equal(expected, Scene.For("Voltwyrm")
        .Card(Carter, CardType.Monster | CardType.Link, level: 2).Card(BindweedGoBetween, CardType.Monster | CardType.Link, level: rating)
        .Hand(Own).Monsters(Courier, Carter, BindweedGoBetween).Extra(CrossroadsConstable, BadDreamOfHooves)
        .EnemyMonsters(Other).EnemyActivates(Other).Chain(Courier));
}

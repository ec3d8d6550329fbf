using Auton.Game.AI;
using static Auton.Game.AI.Decks.WeepwaterExecutor.CardId;

namespace Corvane3.Tests.Ai;

/// <summary>Weepwater's answers to prompts that seldom come up in its duels.</summary>
public sealed class WeepwaterTests
{
    private const int Plain = 1000, Other = 2000;

    [Theory]
    [InlineData(HintMsg.Remove)]
    [InlineData(HintMsg.ToDeck)]
    public void Fills_up_to_the_minimum(int hint)
    {
        var scene = Scene.For("Weepwater").Card(Plain).Card(Other).Grave(Plain).EnemyMonsters(Other);
        Assert.Equal([Plain, Other], scene.Choose(new[] { Plain, Other }, min: 2, max: 2, hint: hint).Order());
    }

    [Theory]
    [InlineData(new[] { Plain, AngelWithASpade, AngelWithABarrow }, AngelWithABarrow)]
    [InlineData(new[] { CherubWhoSaysHush, Trickle, Plain }, Plain)] // the counter and the normal summon are kept
    public void Sends_from_the_hand(int[] hand, int expected) =>
        Assert.Equal([expected], Scene.For("Weepwater").Card(Plain).Hand(hand).Choose(hand, hint: HintMsg.ToGrave));

    [Theory]
    [InlineData(Plain, "SpecialSummon 65741786")]
    [InlineData(InFullSpate, "EndTurn")]
    public void The_turnstile_makes_way_for_a_courier_only_with_a_small_partner(int partner, string expected) =>
        Assert.Equal(expected, Scene.For("Weepwater").Monsters(Turnstile, partner).Hand(Wellspring).Extra(Courier).Idle(special: Courier, battle: false));

    [Fact]
    public void Takes_what_is_missing_from_the_deck() => Assert.Equal([SuddenShower], Scene.For("Weepwater").Monsters(BrimmingMere).Deck(Plain, SuddenShower)
        .Solves(BrimmingMere).Choose(new[] { Plain, SuddenShower }, hint: AIUtil.GetStringId(BrimmingMere, 0)));
}

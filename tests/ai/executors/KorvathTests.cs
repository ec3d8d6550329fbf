using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Corvane3.Tests.Ai;

/// <summary>Korvath's choices in moments that seldom come up in its duels.</summary>
public sealed class KorvathTests
{
    private const int Plain = 1000, Other = 2000, Large = 3000;

    [Theory]
    [InlineData(new[] { ScorchveilGuestBook, KorvathsStoat }, ScorchveilGuestBook)]
    [InlineData(new[] { OneMoreForSupper, ScorchveilHush }, ScorchveilHush)] // it comes back
    public void Discards_what_it_misses_least(int[] hand, int expected) =>
        Assert.Equal([expected], Scene.For("Korvath").Hand(hand).Choose(hand, hint: HintMsg.Discard));

    [Theory]
    [InlineData(new[] { MothAtTheWindow, Plain, Korvath, ScorchveilToast }, new[] { ScorchveilToast, Korvath })] // the first works in the graveyard
    [InlineData(new[] { Korvath, Plain, Other, Large, Large, Other, Plain }, new[] { Large, Other })] // the last duplicates
    public void Discards_several(int[] hand, int[] expected) =>
        Assert.Equal(expected, Scene.For("Korvath").Hand(hand).Choose(hand, 2, 2, HintMsg.Discard));

    [Theory]
    [InlineData(6, false, "Summon 3000")]
    [InlineData(7, false, "EnterBattlePhase")] // no second tribute
    [InlineData(7, true, "Summon 3000")]
    public void Tributes_the_enemys_gift(int level, bool hasOther, string expected) => Assert.Equal(expected, Scene.For("Korvath")
        .Card(Large, level: level, attack: 2500).Hand(Large).Monsters(hasOther ? [CuckooInTheVestry, Plain] : [CuckooInTheVestry]).Idle(summon: Large));

    [Theory]
    [InlineData(true, "Activate 92892239")]
    [InlineData(false, "Pass")]
    public void Gatecrasher_needs_an_enemy_card_in_the_end_phase(bool hasTarget, string expected) => Assert.Equal(expected, Scene.For("Korvath")
        .Turn(4, 1, DuelPhase.End).Monsters(TwinGatecrasher, Plain).EnemySetSpells(hasTarget ? [Other] : []).Chain(TwinGatecrasher));
}

using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Monsters that summon themselves while their player's field is full.</summary>
public sealed class SummonZoneTests : ScriptTest
{
    private static readonly int InExtraZone = CardPool.Monster(4, 1200);

    [Theory]
    [InlineData("cost = aux.DiscardCost()", false)]
    [InlineData("cost = aux.TributeCost()", true)]
    [InlineData("cost = aux.TributeCost(function(m) return m:IsAttack(1200) end)", false)]
    [InlineData("cost = aux.Both(aux.DiscardCost(), aux.SendCost(nil, LOCATION_ONFIELD))", true)]
    [InlineData("cost = aux.TributeCost(), toOther = true", false)]
    public void Rule_3_11_a_monster_that_summons_itself_needs_a_zone(string entries, bool isOffered)
    {
        var card = With(Monster, $"Procedure{{range = LOCATION_HAND, {entries}}}");
        FillField().Hand(0, card, Plain).Field(1, Plain, Plain, Plain, Plain, Plain).Begin();
        Assert.Equal(isOffered, scene.Offers(IdleCommand.SpecialSummon, card));
        scene.Duel.Do.SendToGrave(scene.Table[0].Monsters[0]!, Cause.Rule(0));
        scene.Duel.Do.SendToGrave(scene.Table[1].Monsters[0]!, Cause.Rule(0));
        Assert.True(scene.Do(IdleCommand.ShuffleHand).Offers(IdleCommand.SpecialSummon, card));
    }

    [Fact]
    public void Rule_3_11_the_first_of_several_tributes_makes_room()
    {
        var card = With(Monster, "Procedure{range = LOCATION_HAND, cost = aux.TributeCost(nil, 2)}");
        FillField().Hand(0, card).Begin().Do(IdleCommand.SpecialSummon, card);
        Assert.DoesNotContain(InExtraZone, scene.OfferedCodes());
        scene.Choose(Plain).Choose(InExtraZone).AnswerAtRandom(1);
        Assert.Equal([card, Plain, Plain, Plain, Plain], Codes(0, CardLocation.MonsterZone));
    }

    private Scene FillField() => scene.Field(0, Plain, Plain, Plain, Plain, Plain, InExtraZone);
}

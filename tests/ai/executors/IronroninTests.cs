using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using static Auton.Game.AI.Decks.IronroninExecutor.CardId;

namespace Corvane3.Tests.Ai;

public sealed class IronroninTests
{
    [Theory]
    [InlineData(new[] { SpareLegs }, true)]
    [InlineData(new[] { SpareLegs, Stovepipe }, false)]
    [InlineData(new[] { SpareLegs, EggTimer }, false)]
    [InlineData(new[] { SpareLegs, Oven }, false)]
    public void The_legs_wait_until_the_hand_has_no_other_play(int[] hand, bool equips) => Assert.Equal(equips,
        Scene.For("Ironronin").Card(CoalScuttle).Monsters(CoalScuttle).Hand(hand).Idle(activate: SpareLegs) == $"Activate {SpareLegs}");

    [Theory]
    [InlineData(Oven, "SpecialSummon")]
    [InlineData(Rummager, "EnterBattlePhase")] // the Courier takes no Link Monsters, and the Dame is too good for it
    public void The_courier_is_made_of_leftovers(int leftover, string expected) =>
        Assert.StartsWith(expected, Scene.For("Ironronin").Card(Rummager, CardType.Monster | CardType.Effect | CardType.Link)
            .Card(Courier, CardType.Monster | CardType.Effect | CardType.Link).Card(DameOfTheGorseHunt, attack: 3000)
            .Monsters(DameOfTheGorseHunt, Kettle, leftover).Extra(Courier).Turn(3).Idle(special: Courier), StringComparison.Ordinal);

    [Fact]
    public void The_final_board_is_the_last_link_material() => Assert.Equal([Spark],
        Scene.For("Ironronin").Monsters(DameOfTheGorseHunt, Spark).Choose(from: new[] { DameOfTheGorseHunt, Spark }, hint: HintMsg.LinkMaterial));
}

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
}

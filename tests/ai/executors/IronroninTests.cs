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

    [Fact]
    public void The_pendulum_summon_takes_one_monster_of_level_four()
    {
        var scene = Scene.For("Ironronin").Card(EggTimer, level: 2, sets: 0x9A).Card(Oven, sets: 0x9A).Card(CoalScuttle, sets: 0x9A)
            .Hand(EggTimer, Oven, CoalScuttle).Spells(OldBoiler);
        scene.Idle(special: OldBoiler);
        Assert.Equal([Oven], scene.Choose(new[] { EggTimer, Oven, CoalScuttle }, max: 3, hint: HintMsg.SpSummon));
    }
}

using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using static Auton.Game.AI.Decks.AuralithExecutor.CardId;

namespace Corvane3.Tests.Ai;

public sealed class AuralithTests
{
    [Theory]
    [InlineData(2, new[] { Drone, Echo })]
    [InlineData(3, new[] { Drone, Echo, MothAtTheWindow })]
    public void The_pendulum_summon_takes_all_it_can_and_the_moth_last(int room, int[] expected)
    {
        int[] hand = [MothAtTheWindow, Drone, Echo];
        var scene = Scene.For("Auralith").Hand(hand).Spells(Descant);
        scene.Idle(special: Descant);
        Assert.Equal(expected, scene.Choose(hand, max: room, hint: HintMsg.SpSummon));
    }

    [Theory]
    [InlineData(new[] { Drone, BogDragon }, true)] // the dragon will make the Van with it
    [InlineData(new[] { Drone }, false)]
    public void A_monster_is_summoned_only_as_material(int[] hand, bool summons) => Assert.Equal(summons,
        Scene.For("Auralith").Card(Drone, CardType.Monster).Extra(PianoTunersVan).Hand(hand).Idle(summon: Drone) == $"Summon {Drone}");
}

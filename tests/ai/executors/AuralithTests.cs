using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;
using Auton.Game.AI.Decks;
using static Auton.Game.AI.Decks.AuralithExecutor.CardId;

namespace Corvane3.Tests.Ai;

public sealed class AuralithTests
{
    [Theory]
    [InlineData(new[] { Drone, PitchStone, SleepingPartner }, SleepingPartner)]
    [InlineData(new[] { PitchStone, Echo, Drone, Drone }, Drone)] // held twice
    [InlineData(new[] { PitchStone, MothAtTheWindow, Echo }, Echo)] // the others are worth keeping
    public void The_first_card_to_go_back_into_the_deck(int[] hand, int expected) =>
        Assert.Equal(expected, Scene.For("Auralith").Hand(hand).Choose(hand, min: 3, max: 3, hint: HintMsg.ToDeck)[0]);

    [Theory]
    [InlineData(new[] { Drone, BogDragon }, true)] // the dragon will make the Van with it
    [InlineData(new[] { Drone }, false)]
    public void A_monster_is_summoned_only_as_material(int[] hand, bool summons) => Assert.Equal(summons,
        Scene.For("Auralith").Card(Drone, CardType.Monster).Extra(PianoTunersVan).Hand(hand).Idle(summon: Drone) == $"Summon {Drone}");

    [Fact]
    public void The_usher_comes_before_the_steward_can_use_up_her_materials()
    {
        const CardType pendulum = CardType.Monster | CardType.Pendulum;
        Assert.Equal($"SpecialSummon {Usher}", Scene.For("Auralith").Card(WhistleHoleWyrm, pendulum, level: 6).Card(Echo, pendulum, level: 3)
            .Card(MilkChurnRocket, CardType.Monster | CardType.Tuner, level: 1).Card(PitchStone, pendulum, level: 7)
            .Monsters(WhistleHoleWyrm, Echo, MilkChurnRocket).OpenSpells(PitchStone).Extra(Usher, Steward, DovecoteFantail, LandingBoard, DovecoteFlock)
            .Idle(special: new[] { Steward, Usher }));
    }

    [Fact]
    public void Scales_bring_only_the_levels_between_them()
    {
        var bot = new ClientField();
        for (var level = 1; level <= 9; level++) bot.Hand.Add(new ClientCard(level, CardLocation.Hand) { Type = CardType.Monster, Level = level });
        Assert.Equal([4, 5, 6], AuralithExecutor.Func.GetPSpSummonMonster(bot, Scale(7), Scale(3))!.Select(card => card.Level));

        static ClientCard Scale(int value) =>
            new(100 + value, CardLocation.Hand) { Type = CardType.Monster | CardType.Pendulum, LScale = value, RScale = value };
    }
}

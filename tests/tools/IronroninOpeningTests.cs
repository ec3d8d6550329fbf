using static Auton.Game.AI.Decks.IronroninExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>Ironronin's combinations, on the real engine.</summary>
public sealed class IronroninOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    private const int Blank = 33396948;

    [Fact]
    public void The_egg_timer_alone_reaches_the_dame()
    {
        var duel = new Opening(content, "Ironronin").Play(
            EggTimer, Blank, Blank, Blank, Blank, Kettle, OldBoiler, Stovepipe, Bellows, CoalScuttle, Oven, SpareLegs, Tinker, TractionEngine,
            DameOfTheGorseHunt);
        Assert.Contains(DameOfTheGorseHunt, duel.Fields[0].GetMonsters().Select(card => card.Id));
    }

    [Fact]
    public void The_pendulum_summon_takes_a_single_monster() => Assert.Equal(
        [Fireguard],
        new Opening(content, "Ironronin").Play(Kettle, OldBoiler, OldBoiler, Fireguard, Fireguard).Fields[0].GetMonsters().Select(card => card.Id));
}

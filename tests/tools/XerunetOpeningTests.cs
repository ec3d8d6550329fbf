/*
 * Plays two fixed deck orders with the Xerunet executor, each of which must bring its own large
 * monster to the bot's field.
 */
using static Auton.Game.AI.Decks.XerunetExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>Xerunet's two ways to a level 10 monster, on the real engine.</summary>
public sealed class XerunetOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    private const int Blank = 33396948;

    [Fact]
    public void The_shaft_alone_makes_a_synchro_monster_and_sets_the_cave_in()
    {
        var bot = new Opening(content, "Xerunet").Play(
            DeepseamShaft, Blank, Blank, Blank, Blank, DeepseamCaveIn, DeepseamSleeper, DeepseamWhelp,
            EdgeauraReeveOfTheColdTarn, DameOfTheGorseHunt).Fields[0];
        // An exact comparison: material left on the field would fail it.
        Assert.Equal([DameOfTheGorseHunt], bot.GetMonsters().Select(card => card.Id));
        Assert.True(bot.HasInSpellZone(DeepseamCaveIn));
    }

    [Fact]
    public void The_hound_and_its_cat_become_the_bear()
    {
        // This line is played with two enemy turns, and only the bear's presence is checked
        // afterwards.
        var bot = new Opening(content, "Xerunet") { EnemyTurns = 2 }.Play(
            XerunetStatueWalk, Blank, Blank, Blank, Blank, XerunetStoneHound, XerunetStoneCat, Blank, Blank, Blank, XerunetGatepostBear).Fields[0];
        Assert.True(bot.HasInMonstersZone(XerunetGatepostBear));
    }
}

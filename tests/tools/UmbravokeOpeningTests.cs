/*
 * Plays fixed deck orders with the Umbravoke executor through Opening and checks the fields that
 * result. Fields[0] is the bot's side and Fields[1] the opponent's.
 */
using static Auton.Game.AI.Decks.UmbravokeExecutor.CardId;

namespace Corvane3.Tests.Tools;

public sealed class UmbravokeOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    /// <summary>A spell that the executor has no row for.</summary>
    private const int Blank = 12580477;

    [Fact]
    public void One_chime_climbs_to_Slatewing()
    {
        var duel = new Opening(content, "Umbravoke").Play(
            GalewispIcicleChime, Blank, Blank, Blank, Blank, GalewispWindowChime, GalewispSleetChime, GalewispWinterPeal, Slatewing, Glasswing);
        // Single fails on an empty field as well as on a second monster, so Slatewing must stand
        // alone.
        Assert.Equal(Slatewing, Assert.Single(duel.Fields[0].GetMonsters()).Id);
        Assert.Equal(7200, duel.Fields[1].LifePoints);
    }

    [Fact]
    public void The_roll_call_summons_Ildreth_and_the_circle_banishes_the_opponents_monster()
    {
        // The initializer sets EnemyTurns before Play runs.
        var duel = new Opening(content, "Umbravoke") { EnemyTurns = 1 }.Play(
            UmbravokeReadingCircle, UmbravokeRollCall, Ildreth, Blank, Blank, Blank, Blank, Blank, Blank, UmbravokePageTurner);
        Assert.True(duel.Fields[0].HasInMonstersZone(Ildreth));
        Assert.Single(duel.Fields[1].Banished);
    }
}

using static Auton.Game.AI.Decks.EdgeauraExecutor.CardId;

namespace Corvane3.Tests.Tools;

public sealed class EdgeauraOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    /// <summary>A spell that the executor has no row for.</summary>
    private const int Blank = 12580477;

    [Fact]
    public void The_whetter_becomes_the_cutler_who_finds_the_steward_for_a_level_10()
    {
        var duel = new Opening(content, "Edgeaura").Play(
            EdgeauraWhetter, MorvastHillFog, Blank, Blank, Blank, Blank, Blank, EdgeauraSteward, Blank, EdgeauraMasterCutler, DameOfTheGorseHunt);
        Assert.Equal([EdgeauraMasterCutler, DameOfTheGorseHunt], duel.Fields[0].GetMonsters().Select(card => card.Id).Order());
        Assert.Equal(7000, duel.Fields[1].LifePoints);
    }
}

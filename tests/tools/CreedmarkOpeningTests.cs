using static Auton.Game.AI.Decks.CreedmarkExecutor.CardId;

namespace Corvane3.Tests.Tools;

public sealed class CreedmarkOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    /// <summary>A spell that the executor has no row for.</summary>
    private const int Blank = 12580477;

    [Fact]
    public void The_cuckoo_changes_sides_and_the_sale_finds_the_whole_ritual()
    {
        var duel = new Opening(content, "Creedmark").Play(
            CuckooInTheVestry, CreedmarkJumbleSale, Blank, Blank, Blank, CreedmarkSaint, CreedmarkUnveiling, HareInTheHearth, CreedmarkAbbess);
        Assert.True(duel.Fields[0].HasInMonstersZone(CreedmarkSaint));
        Assert.True(duel.Fields[1].HasInMonstersZone(CuckooInTheVestry));
    }
}

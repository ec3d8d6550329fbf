using static Auton.Game.AI.Decks.CloisteriaExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>Cloisteria's combinations, on the real engine.</summary>
public sealed class CloisteriaOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    private const int Blank = 33396948;

    [Fact]
    public void Two_sisters_reach_the_choir_and_a_trap()
    {
        var bot = new Opening(content, "Cloisteria").Play(
            CloisteriaPortress, CloisteriaCellaress, Blank, Blank, Blank, CloisteriaSchoolmistress, CloisteriaNovice, CloisteriaLastOffices,
            CloisteriaAbbess, CloisteriaPrioress, CloisteriaChoir).Fields[0];
        Assert.Equal([CloisteriaChoir], bot.GetMonsters().Select(card => card.Id));
        Assert.True(bot.HasInSpellZone(CloisteriaLastOffices));
    }
}

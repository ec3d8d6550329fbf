using Auton.Game;
using static Auton.Game.AI.Decks.DirgewrightExecutor.CardId;
using Galewisp = Auton.Game.AI.Decks.GalewispExecutor.CardId;
using Level8 = Auton.Game.AI.Decks.Level8Executor.CardId;
using Murkmaw = Auton.Game.AI.Decks.RadiantorMurkmaw.CardId;
using Radiantor = Auton.Game.AI.Decks.RadiantorExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>The decks that build their boards through the graveyard reach them from a fixed hand.</summary>
public sealed class GraveyardOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    /// <summary>A card that none of these executors has a row for.</summary>
    private const int Blank = 33396948;

    [Fact]
    public void Dirgewright_climbs_from_one_pallbearer_to_the_organ()
    {
        var bot = Play("Dirgewright", PallbearerInACloak, Blank, Blank, Blank, Blank,
            CoatThatStoodUp, DirgewrightSleepwalker, DirgewrightHarper, DirgewrightDrummerBoy, DirgewrightChapelOfRest, PallbearerInACloak, PallbearersHush,
            HareInTheHearth, BadDreamOfThatch, BadDreamOfTheWell, DirgewrightChiefMourner, PallbearerWhoSetsThePace, DirgewrightGreatOrgan);
        Assert.Equivalent(new[] { PallbearerWhoSetsThePace, DirgewrightGreatOrgan }, Monsters(bot), strict: true);
        Assert.True(bot.HasInSpellZone(DirgewrightChapelOfRest) && bot.HasInSpellZone(PallbearersHush));
    }

    [Fact]
    public void Level8_pairs_the_carter_with_a_tuner() => Assert.Equal([Level8.Slatewing],
        Monsters(Play("Level VIII", Level8.CarterWhoGivesALift, Level8.BuglerOfTheMorningShift, Blank, Blank, Blank, Blank, Level8.Slatewing)));

    [Fact]
    public void Galewisp_rings_three_chimes_for_Slatewing() => Assert.Equal([Galewisp.Slatewing],
        Monsters(Play("Galewisp", Galewisp.GalewispIcicleChime, Blank, Blank, Blank, Blank, Galewisp.GalewispWindowChime, Galewisp.GalewispSleetChime,
            Galewisp.GalewispWinterPeal, Galewisp.Slatewing)));

    [Fact]
    public void Radiantor_overlays_the_carter_and_the_clown() => Assert.Equal([Radiantor.HollowVigilLamplighter], Monsters(Play(
        "Radiantor", Radiantor.CarterWhoGivesALift, Radiantor.ClownWhoWillNotStayDown, Blank, Blank, Blank, Blank, Radiantor.HollowVigilLamplighter)));

    [Fact]
    public void Radiantor_overlays_two_who_are_up_already() => Assert.Equal([Radiantor.HollowVigilLamplighter],
        Monsters(Play("Radiantor", Radiantor.RadiantorMastiff, Radiantor.RadiantorBaker, Blank, Blank, Blank, Blank, Radiantor.HollowVigilLamplighter)));

    [Fact]
    public void Murkmaw_fuses_two_flips_and_uses_both()
    {
        var bot = Play("RadiantorMurkmaw", Murkmaw.GloamrigBalingTwine, Murkmaw.GloamrigBesomHedgehog, Murkmaw.GloamrigPaperHawk, Blank, Blank,
            Murkmaw.GloamrigTinLizard, Blank, Murkmaw.GloamrigTurnstile);
        Assert.Equivalent(new[] { Murkmaw.GloamrigTurnstile, Murkmaw.GloamrigPaperHawk, Murkmaw.GloamrigTinLizard }, Monsters(bot), strict: true);
    }

    private ClientField Play(string executor, params int[] deck) => new Opening(content, executor).Play(deck).Fields[0];

    private static List<int> Monsters(ClientField field) => field.GetMonsters().ConvertAll(card => card.Id);
}

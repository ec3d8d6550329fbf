using Auton.Game;
using static Auton.Game.AI.Decks.BoundspiritExecutor.CardId;
using Mirrorite = Auton.Game.AI.Decks.MirroriteExecutor.CardId;
using Prismlet = Auton.Game.AI.Decks.PrismletExecutor.CardId;
using Specterline = Auton.Game.AI.Decks.SpecterlineExecutor.CardId;
using Tombwarden = Auton.Game.AI.Decks.TombwardenExecutor.CardId;

namespace Corvane3.Tests.Tools;

/// <summary>The decks of few monsters and many traps reach their boards from a good hand.</summary>
public sealed class TrapDeckOpeningTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    /// <summary>A spell that none of these executors has a row for.</summary>
    private const int Blank = 43422537;

    [Theory]
    [InlineData("Stormplank")]
    [InlineData("Boundspirit")]
    public void Four_scarecrows_become_Crook_Neck(string executor) => AssertMonsters(
        Play(executor, 1, ARowOfScarecrows, Blank, Blank, Blank, Blank, Blank, Blank,
            CinderlingOnTheCandleEnd, BadDreamOfDogs, SpiderInTheLedger, CrookNeckDragonThatHerds),
        CrookNeckDragonThatHerds);

    [Fact]
    public void Boundspirit_links_the_summoned_spirit_with_the_one_that_answers_the_knocks()
    {
        var bot = Play("Boundspirit", 1, BoundspiritOfTheNightLight, ThreeKnocksOnTheLintel, Blank, Blank, Blank,
            Blank, Blank, BoundspiritOfTheNightLight, Blank, Blank, GirlWhoTrimsTheWick);
        Assert.True(bot.HasInMonstersZone(GirlWhoTrimsTheWick));
    }

    [Fact]
    public void Specterline_raises_its_shield()
    {
        var bot = Play("Specterline", 1, Specterline.AskTheWayToTheFair, Specterline.SpecterlinePulledTaut, Blank, Blank, Blank,
            Blank, Specterline.SpecterlinePond, Blank);
        AssertMonsters(bot, Specterline.SpecterlineToken);
        Assert.True(bot.HasInSpellZone(Specterline.SpecterlinePond) && bot.HasInSpellZone(Specterline.SpecterlinePulledTaut, faceUp: true));
    }

    [Fact]
    public void Tombwarden_finds_the_barrow_for_its_tenant() => AssertMonsters(
        Play("Tombwarden", 0, Tombwarden.TombwardenGuide, Tombwarden.TombwardenGuide, Tombwarden.SittingTenantOfTheBarrow, Blank, Blank,
            Tombwarden.TheLongBarrow, Blank),
        Tombwarden.SittingTenantOfTheBarrow, Tombwarden.TombwardenGuide);

    [Fact]
    public void Mirrorite_fetches_the_understudy_for_its_largest_monster() => AssertMonsters(
        Play("Mirrorite", 0, Mirrorite.KnockingAtEveryDoor, Mirrorite.MirroriteRiteOfTheMendedPane, Mirrorite.MirroriteInTheWholeTarn, Blank, Blank,
            Mirrorite.MirroriteUnderstudy, Blank),
        Mirrorite.MirroriteInTheWholeTarn);

    [Fact]
    public void Prismlet_turns_the_hare_into_the_guarding_pike() => AssertMonsters(
        Play("Prismlet", 0, Prismlet.HareAtTheRainbowsEnd, Blank, Blank, Blank, Blank, Prismlet.PrismletYellow, Prismlet.PrismletYellow,
            Prismlet.PikeOlderThanThePond, Prismlet.PikeOlderThanThePond, Prismlet.PrismletPikeRainbowBacked, Prismlet.HollowVigilLamplighter),
        Prismlet.PrismletPikeRainbowBacked);

    [Fact]
    public void Prismlet_spends_the_twins_and_keeps_the_odd_one() => AssertMonsters(
        Play("Prismlet", 0, Prismlet.SomebodyAtTheDoor, Prismlet.HareAtTheRainbowsEnd, Blank, Blank, Blank,
            Prismlet.PrismletGreen, Prismlet.PikeOlderThanThePond, Prismlet.PikeOlderThanThePond, Prismlet.HollowVigilLamplighter),
        Prismlet.PrismletGreen, Prismlet.HollowVigilLamplighter);

    private ClientField Play(string executor, int enemyTurns, params int[] deck) =>
        new Opening(content, executor) { EnemyTurns = enemyTurns }.Play(deck).Fields[0];

    private static void AssertMonsters(ClientField field, params int[] codes) =>
        Assert.Equal(codes.Order(), field.GetMonsters().Select(card => card.Id).Order());
}

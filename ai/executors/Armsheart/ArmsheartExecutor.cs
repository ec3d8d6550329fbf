using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Makes an xyz monster of every pair of level 4 or 5, and hands it a weapon.</summary>
[Deck("Armsheart", "AI_Armsheart")]
public sealed partial class ArmsheartExecutor : DefaultExecutor
{
    private static readonly int[] PreferredMaterials = [CardId.FiveOClockChildHalfFare, CardId.FiveOClockInnSign, CardId.CarterWhoGivesALift];

    public ArmsheartExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.GustOverTheTor, DefaultCard5318639);
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, CardId.TheSkySplits, DefaultCard12580477);
        AddExecutor(ExecutorType.Activate, CardId.KnockingUpTheNeighbours, Card32807846);
        AddExecutor(ExecutorType.Activate, CardId.ShillingOnTheDrumhead, Card11705261);

        AddExecutor(ExecutorType.SpSummon, CardId.MoorwatchKeeperOfTheNarrowBridge);
        AddExecutor(ExecutorType.SpSummon, CardId.MoorwatchKeeperOfTheWiderBridge);
        AddExecutor(ExecutorType.SpSummon, CardId.HollowVigilLamplighter);
        AddExecutor(ExecutorType.SpSummon, CardId.FiveOClockShadow, Card29669359);
        AddExecutor(ExecutorType.SpSummon, CardId.ArmsheartQuartermaster);
        AddExecutor(ExecutorType.SpSummon, CardId.ArmsheartMasterOfTheForge);
        AddExecutor(ExecutorType.Activate, CardId.MoorwatchKeeperOfTheNarrowBridge, Card84013237);
        AddExecutor(ExecutorType.Activate, CardId.MoorwatchKeeperOfTheWiderBridge);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilLamplighter, DefaultCard56832966Effect);
        AddExecutor(ExecutorType.Activate, CardId.ArmsheartQuartermaster, Card60992364);
        AddExecutor(ExecutorType.Activate, CardId.ArmsheartMasterOfTheForge);
        AddExecutor(ExecutorType.Activate, CardId.FiveOClockShadow);
        AddExecutor(ExecutorType.Activate, CardId.ArmsheartPitchfork, ArmsheartWeapon);
        AddExecutor(ExecutorType.Activate, CardId.ArmsheartPotLid, ArmsheartWeapon);
        AddExecutor(ExecutorType.Activate, CardId.ArmsheartFlail, ArmsheartWeapon);

        AddExecutor(ExecutorType.SpSummon, CardId.EarlyRiserOfTheWatch);
        AddExecutor(ExecutorType.SpSummon, CardId.MailCoachInAHurryReprint);
        AddExecutor(ExecutorType.SpSummon, CardId.FiveOClockInnSign, Card33911264);
        AddExecutor(ExecutorType.Activate, CardId.JumpOnWhileItMoves, Card1845204);
        AddExecutor(ExecutorType.Summon, CardId.CarterWhoGivesALift, Card25259669First);
        AddExecutor(ExecutorType.Summon, CardId.ArmsheartDrummer, Card25259669First);
        AddExecutor(ExecutorType.Summon, CardId.FiveOClockChildHalfFare);
        AddExecutor(ExecutorType.Summon, CardId.ArmsheartFarrier);
        AddExecutor(ExecutorType.Summon, CardId.ArmsheartGrindstoneBoy);
        AddExecutor(ExecutorType.Summon, CardId.CarterWhoGivesALift);
        AddExecutor(ExecutorType.Summon, CardId.ArmsheartDrummer);
        AddExecutor(ExecutorType.Summon, CardId.ArmsheartRecruitingSergeant);
        AddExecutor(ExecutorType.Summon, CardId.MoorwatchLanternBearer);
        AddExecutor(ExecutorType.Activate, CardId.CarterWhoGivesALift, Card25259669Effect);
        AddExecutor(ExecutorType.Activate, CardId.ArmsheartDrummer, Card25259669Effect);
        AddExecutor(ExecutorType.Activate, CardId.ArmsheartLittleBrother, Card94656263Effect);
        AddExecutor(ExecutorType.Activate, CardId.ArmsheartRecruitingSergeant, Card423585Effect);
        AddExecutor(ExecutorType.Activate, CardId.MoorwatchLanternBearer, DefaultCard37742478Effect);

        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.SpSummon, CardId.FiveOClockStruckSix);
        AddExecutor(ExecutorType.SpellSet, DefaultSpellSet);
        AddExecutor(ExecutorType.Activate, CardId.ChalkCircle, DefaultCard78474168);
        AddExecutor(ExecutorType.Activate, CardId.IronFordVerdict, DefaultCard84749824);
        AddExecutor(ExecutorType.Activate, CardId.TheQuietBell, DefaultCard40605147);
    }

    public override bool OnSelectHand() => false;

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        var hasLantern = attacker.HasAttribute(CardAttribute.Light) && Bot.HasInHand(CardId.MoorwatchLanternBearer);
        if (hasLantern && !defender.IsMonsterHasPreventActivationEffectInBattle()) attacker.RealPower += defender.Attack;
        return base.OnPreBattleBetween(attacker, defender);
    }

    public override IList<ClientCard>? OnSelectXyzMaterial(IList<ClientCard> cards, int min, int max) =>
        Util.CheckSelectCount(Util.SelectPreferredCards(PreferredMaterials, cards, min, max), cards, min, max);
}

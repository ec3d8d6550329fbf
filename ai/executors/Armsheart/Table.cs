using ArcanSharp.KelWrapper.Enums;
using Corvane3;

namespace Auton.Game.AI.Decks;

/// <summary>Makes an Xyz monster of each pair of level 4 or 5 monsters, and equips it.</summary>
[Deck("Armsheart", "AI_Armsheart")]
public sealed class ArmsheartExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int CarterWhoGivesALift = 25259669;
        public const int ArmsheartDrummer = 18063928;
        public const int FiveOClockChildHalfFare = 24610207;
        public const int ArmsheartFarrier = 30914564;
        public const int ArmsheartGrindstoneBoy = 34143852;
        public const int ArmsheartRecruitingSergeant = 423585;
        public const int MoorwatchLanternBearer = 37742478;
        public const int ArmsheartLittleBrother = 94656263;
        public const int FiveOClockInnSign = 33911264;
        public const int EarlyRiserOfTheWatch = 65367484;
        public const int MailCoachInAHurryReprint = 70095155;
        public const int FiveOClockStruckSix = 91949988;
        public const int ArmsheartPitchfork = 81471108;
        public const int ArmsheartPotLid = 45082499;
        public const int ArmsheartFlail = 40941889;
        public const int KnockingAtEveryDoor = 32807846;
        public const int JumpOnWhileItMoves = 1845204;
        public const int ShillingOnTheDrumhead = 11705261;
        public const int GustOverTheTor = 5318639;
        public const int NightWithoutStars = 53129443;
        public const int TheSkySplits = 12580477;
        public const int ChalkCircle = 78474168;
        public const int IronFordVerdict = 84749824;
        public const int TheQuietBell = 40605147;
        public const int MoorwatchKeeperOfTheNarrowBridge = 84013237;
        public const int MoorwatchKeeperOfTheWiderBridge = 86532744;
        public const int HollowVigilLamplighter = 56832966;
        public const int ArmsheartQuartermaster = 60992364;
        public const int ArmsheartMasterOfTheForge = 94119480;
        public const int FiveOClockShadow = 29669359;
        public const int PloughThatWentForASoldier = 45231177;
        public const int TwoBoysInOneHauberk = 17881964;
        [Contract] public const int Card71594310 = 71594310;
        [Contract] public const int Card25341652 = 25341652;
        [Contract] public const int PoacherBehindTheWall = 12014404;
    }

    private static readonly int[] PreferredMaterials = [CardId.FiveOClockChildHalfFare, CardId.FiveOClockInnSign, CardId.CarterWhoGivesALift];

    private static readonly int[] SpareSpells = [CardId.ShillingOnTheDrumhead, CardId.NightWithoutStars, CardId.GustOverTheTor, CardId.JumpOnWhileItMoves];

    public ArmsheartExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.GustOverTheTor, DefaultCard5318639);
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, CardId.TheSkySplits, DefaultCard12580477);
        AddExecutor(ExecutorType.Activate, CardId.KnockingAtEveryDoor, KnockingAtEveryDoorEffect);
        AddExecutor(ExecutorType.Activate, CardId.ShillingOnTheDrumhead, ShillingOnTheDrumheadEffect);

        AddExecutor(ExecutorType.SpSummon, CardId.MoorwatchKeeperOfTheNarrowBridge);
        AddExecutor(ExecutorType.SpSummon, CardId.MoorwatchKeeperOfTheWiderBridge);
        AddExecutor(ExecutorType.SpSummon, CardId.HollowVigilLamplighter);
        AddExecutor(ExecutorType.SpSummon, CardId.FiveOClockShadow, FiveOClockShadowSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.ArmsheartQuartermaster);
        AddExecutor(ExecutorType.SpSummon, CardId.ArmsheartMasterOfTheForge);
        AddExecutor(ExecutorType.Activate, CardId.MoorwatchKeeperOfTheNarrowBridge, MoorwatchKeeperOfTheNarrowBridgeEffect);
        AddExecutor(ExecutorType.Activate, CardId.MoorwatchKeeperOfTheWiderBridge);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilLamplighter, DefaultCard56832966Effect);
        AddExecutor(ExecutorType.Activate, CardId.ArmsheartQuartermaster, ArmsheartQuartermasterEffect);
        AddExecutor(ExecutorType.Activate, CardId.ArmsheartMasterOfTheForge);
        AddExecutor(ExecutorType.Activate, CardId.FiveOClockShadow);
        AddExecutor(ExecutorType.Activate, CardId.ArmsheartPitchfork, WeaponEffect);
        AddExecutor(ExecutorType.Activate, CardId.ArmsheartPotLid, WeaponEffect);
        AddExecutor(ExecutorType.Activate, CardId.ArmsheartFlail, WeaponEffect);

        AddExecutor(ExecutorType.SpSummon, CardId.EarlyRiserOfTheWatch);
        AddExecutor(ExecutorType.SpSummon, CardId.MailCoachInAHurryReprint);
        AddExecutor(ExecutorType.SpSummon, CardId.FiveOClockInnSign, FiveOClockInnSignSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.JumpOnWhileItMoves, JumpOnWhileItMovesEffect);
        AddExecutor(ExecutorType.Summon, CardId.CarterWhoGivesALift, BringerSummonFirst);
        AddExecutor(ExecutorType.Summon, CardId.ArmsheartDrummer, BringerSummonFirst);
        AddExecutor(ExecutorType.Summon, CardId.FiveOClockChildHalfFare);
        AddExecutor(ExecutorType.Summon, CardId.ArmsheartFarrier);
        AddExecutor(ExecutorType.Summon, CardId.ArmsheartGrindstoneBoy);
        AddExecutor(ExecutorType.Summon, CardId.CarterWhoGivesALift);
        AddExecutor(ExecutorType.Summon, CardId.ArmsheartDrummer);
        AddExecutor(ExecutorType.Summon, CardId.ArmsheartRecruitingSergeant);
        AddExecutor(ExecutorType.Summon, CardId.MoorwatchLanternBearer);
        AddExecutor(ExecutorType.Activate, CardId.CarterWhoGivesALift, BringerEffect);
        AddExecutor(ExecutorType.Activate, CardId.ArmsheartDrummer, BringerEffect);
        AddExecutor(ExecutorType.Activate, CardId.ArmsheartLittleBrother, ArmsheartLittleBrotherEffect);
        AddExecutor(ExecutorType.Activate, CardId.ArmsheartRecruitingSergeant, ArmsheartRecruitingSergeantEffect);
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

    /// <summary>Searches for a monster that summons another one.</summary>
    private bool KnockingAtEveryDoorEffect() => ChooseIds(
        CardId.CarterWhoGivesALift, CardId.ArmsheartDrummer, CardId.FiveOClockChildHalfFare, CardId.ArmsheartLittleBrother,
        CardId.ArmsheartFarrier);

    /// <summary>Activates Shilling on the Drumhead if the bot has more than 500 life points.</summary>
    private bool ShillingOnTheDrumheadEffect() => Bot.LifePoints > 500;

    /// <summary>Summons Five O'Clock Shadow if an enemy monster has more than 2000 power.</summary>
    private bool FiveOClockShadowSpSummon() => Util.IsOneEnemyBetterThanValue(2000);

    /// <summary>Negates an enemy attack that no trap of the bot has answered, and keeps the last material.</summary>
    private bool MoorwatchKeeperOfTheNarrowBridgeEffect() =>
        !Util.HasChainedTrap(0) && IsEnemyTurn && Duel.Phase == DuelPhase.BattleStart && Card.HasXyzMaterial(2);

    /// <summary>Always activates the Quartermaster's search; its other effect only if it is not negated.</summary>
    private bool ArmsheartQuartermasterEffect() =>
        ActivateDescription == AIUtil.GetStringId(CardId.ArmsheartQuartermaster, 0)
        || (ActivateDescription == AIUtil.GetStringId(CardId.ArmsheartQuartermaster, 1) && !Card.IsDisabled());

    /// <summary>Always activates the weapon's effect.</summary>
    private static bool WeaponEffect() => true;

    /// <summary>Summons the Inn Sign in defense position if the hand has a partner for it.</summary>
    private bool FiveOClockInnSignSpSummon()
    {
        if (!Bot.HasInHand([CardId.FiveOClockChildHalfFare, CardId.JumpOnWhileItMoves])) return false;
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Activates Jump On While It Moves if there is just one monster of level 5 or 4; the fusion monster of that level completes the pair.</summary>
    private bool JumpOnWhileItMovesEffect()
    {
        if (Bot.LifePoints <= 1000) return false;
        if (HasJustOneOfLevel(5)) AI.SelectCard(CardId.PloughThatWentForASoldier);
        else if (HasJustOneOfLevel(4)) AI.SelectCard(CardId.TwoBoysInOneHauberk);
        else return false;
        return true;
    }

    private bool HasJustOneOfLevel(int level) => Bot.GetMonsters().Count(card => card.Level == level) == 1;

    /// <summary>Summons the monster if the hand has another level 4 monster for its effect.</summary>
    private bool BringerSummonFirst() => Bot.Hand.GetMonsters().Exists(card => card != Card && card.Level == 4);

    /// <summary>Activates the monster's effect; summons the best monster from the hand.</summary>
    private bool BringerEffect() =>
        ChooseIds(CardId.ArmsheartFarrier, CardId.ArmsheartGrindstoneBoy, CardId.FiveOClockChildHalfFare, CardId.ArmsheartRecruitingSergeant);

    /// <summary>Activates Little Brother, unless the monster that was just summoned brings a partner by itself.</summary>
    private bool ArmsheartLittleBrotherEffect() => Util.GetLastChainCard()?.IsCode(CardId.CarterWhoGivesALift, CardId.ArmsheartDrummer) != true;

    /// <summary>Activates the Sergeant if the hand has a spell to spare; the summoned monster comes in defense position.</summary>
    private bool ArmsheartRecruitingSergeantEffect()
    {
        if (!Bot.HasInHand(SpareSpells)) return false;
        AI.SelectCard(SpareSpells);
        AI.SelectNextCard(CardId.ArmsheartFarrier, CardId.FiveOClockChildHalfFare, CardId.CarterWhoGivesALift, CardId.ArmsheartDrummer);
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Changes positions by the standard rule, but never turns the Lamplighter to defense.</summary>
    private bool MonsterRepos() => !(Card.IsCode(CardId.HollowVigilLamplighter) && Card.IsAttack()) && DefaultMonsterRepos();
}

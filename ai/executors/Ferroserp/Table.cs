using ArcanSharp.KelWrapper.Enums;
using Corvane3;

namespace Auton.Game.AI.Decks;

/// <summary>Keeps its field empty so that the Mail Coach can summon itself, and fuses two or three coaches and wagons.</summary>
[Deck("Ferroserp", "AI_Ferroserp", DeckAttribute.NotFinished)]
public sealed class FerroserpExecutor : DefaultExecutor
{
    public static class CardId
    {
        [Contract] public const int FiveOClockCoach = 58069384;
        [Contract] public const int Card92773018 = 92773018;
        public const int ReliefService = 95286165;
        public const int ParcelToFollow = 11961740;
        public const int TheSkySplits = 12580477;
        public const int CartersHandshake = 24094653;
        public const int WeldedOvernight = 37630732;
        public const int ClearTheLine = 52875873;
        public const int NightWithoutStars = 53129443;
        public const int FoundInTheSidings = 66607691;
        public const int BogWithNoBottom = 29401950;
        public const int TheDogsKnewFirst = 44095762;
        public const int LevelCrossing = 91989718;
        public const int SignalAtDanger = 3819470;
        public const int ANameAcrossTheHeather = 97077563;
        public const int FerroserpWagonFirstClass = 59281922;
        public const int FerroserpShunter = 3370104;
        public const int FerroserpTailLamp = 3657444;
        public const int FerroserpWagonDeadLetters = 23893227;
        public const int FerroserpCowcatcher = 67159705;
        public const int FerroserpWagonUnpainted = 26439287;
        public const int FerroserpClaimsClerk = 76986005;
        public const int MailCoachInAHurry = 70095154;
        public const int FerroserpExpress = 1546123;
        public const int FerroserpDoubleHeader = 74157028;
        public const int FerroserpBoiler = 68774379;
        public const int FerroserpBreakdownCrane = 4162088;
    }

    private bool usedWeldedOvernight;

    public FerroserpExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.SpellSet, CardId.ReliefService);
        AddExecutor(ExecutorType.Activate, CardId.ParcelToFollow, ParcelToFollowEffect);
        AddExecutor(ExecutorType.Activate, CardId.TheSkySplits, DefaultCard12580477);
        AddExecutor(ExecutorType.Activate, CardId.CartersHandshake, CartersHandshakeEffect);
        AddExecutor(ExecutorType.Activate, CardId.WeldedOvernight, WeldedOvernightEffect);
        AddExecutor(ExecutorType.Activate, CardId.ClearTheLine, ClearTheLineEffect);
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, CardId.FoundInTheSidings);
        AddExecutor(ExecutorType.Activate, CardId.ReliefService, ReliefServiceEffect);

        AddExecutor(ExecutorType.Activate, CardId.BogWithNoBottom, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.TheDogsKnewFirst, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.LevelCrossing);
        AddExecutor(ExecutorType.Activate, CardId.SignalAtDanger, DefaultTrap);
        AddExecutor(ExecutorType.Activate, CardId.ANameAcrossTheHeather, DefaultCard97077563);

        AddExecutor(ExecutorType.SummonOrSet, CardId.FerroserpWagonFirstClass, SummonOrSetUnlessCoach);
        AddExecutor(ExecutorType.SummonOrSet, CardId.FerroserpShunter, SummonOrSetUnlessCoach);
        AddExecutor(ExecutorType.Summon, CardId.FerroserpTailLamp, SummonOrSetUnlessCoach);
        AddExecutor(ExecutorType.MonsterSet, CardId.FerroserpWagonDeadLetters, SummonOrSetUnlessCoach);
        AddExecutor(ExecutorType.MonsterSet, CardId.FerroserpCowcatcher, FerroserpCowcatcherSet);
        AddExecutor(ExecutorType.SummonOrSet, CardId.FerroserpWagonUnpainted, FerroserpWagonUnpaintedSummon);
        AddExecutor(ExecutorType.Summon, CardId.FerroserpClaimsClerk, FerroserpClaimsClerkSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.MailCoachInAHurry);
        AddExecutor(ExecutorType.SpSummon, CardId.FerroserpExpress);
        AddExecutor(ExecutorType.SpSummon, CardId.FerroserpDoubleHeader);
        AddExecutor(ExecutorType.SpSummon, CardId.FerroserpBoiler);
        AddExecutor(ExecutorType.SpSummon, CardId.FerroserpBreakdownCrane);

        AddExecutor(ExecutorType.Activate, CardId.FerroserpBoiler);
        AddExecutor(ExecutorType.Activate, CardId.FerroserpBreakdownCrane);
        AddExecutor(ExecutorType.Activate, CardId.FerroserpWagonFirstClass);
        AddExecutor(ExecutorType.Activate, CardId.FerroserpShunter);
        AddExecutor(ExecutorType.Activate, CardId.FerroserpClaimsClerk);
        AddExecutor(ExecutorType.Activate, CardId.FerroserpCowcatcher, FerroserpCowcatcherEffect);
        AddExecutor(ExecutorType.Activate, CardId.FerroserpTailLamp);
        AddExecutor(ExecutorType.SpellSet, DefaultSpellSet);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
    }

    private bool FerroserpInHand() => Bot.HasInHand(CardId.MailCoachInAHurry);

    /// <summary>The number of cards with these codes in a zone. A code that is given twice counts twice.</summary>
    private int Count(IEnumerable<ClientCard?> zone, params int[] codes) => codes.Sum(code => Bot.GetCountCardInZone(zone, code));

    /// <summary>True if the hand has a stronger monster to summon, and no enemy attacker would beat it.</summary>
    private bool HasBetterSummon() => Bot.HasInHand([CardId.FerroserpWagonFirstClass, CardId.FerroserpShunter]) && !Util.IsOneEnemyBetterThanValue(1800, true);

    private bool SelectFusion(int materials)
    {
        AI.SelectCard(materials < 3 ? CardId.FerroserpDoubleHeader : CardId.FerroserpExpress);
        return true;
    }

    /// <summary>Banishes Welded Overnight with Parcel to Follow to get it next turn, or else a spell that removes several cards.</summary>
    private bool ParcelToFollowEffect() => ChooseIds(CardId.WeldedOvernight, CardId.NightWithoutStars, CardId.TheSkySplits);

    /// <summary>Activates Carters' Handshake for the largest possible fusion. A first-class wagon on the field counts twice.</summary>
    private bool CartersHandshakeEffect() => SelectFusion(
        Count(Bot.MonsterZone, CardId.MailCoachInAHurry, CardId.FerroserpWagonUnpainted, CardId.FerroserpWagonFirstClass, CardId.FerroserpWagonFirstClass)
        + Count(Bot.Hand, CardId.MailCoachInAHurry));

    /// <summary>Activates Welded Overnight for the largest possible fusion, with materials from the graveyard too.</summary>
    private bool WeldedOvernightEffect()
    {
        usedWeldedOvernight = true;
        return SelectFusion(
            Count(Bot.MonsterZone, CardId.MailCoachInAHurry, CardId.FerroserpWagonUnpainted, CardId.FerroserpWagonFirstClass)
            + Count(Bot.Hand, CardId.MailCoachInAHurry, CardId.FerroserpWagonDeadLetters)
            + Count(Bot.Graveyard, CardId.MailCoachInAHurry, CardId.FerroserpWagonDeadLetters, CardId.FerroserpWagonFirstClass));
    }

    /// <summary>Activates Clear the Line! if an enemy monster is stronger than the bot's best.</summary>
    private bool ClearTheLineEffect() => Bot.GetMonsters().GetHighestAttackMonster() is { } best && Choose(TargetAbove(best.Attack));

    /// <summary>Summons or sets the monster, unless the Mail Coach could special summon itself.</summary>
    private bool SummonOrSetUnlessCoach() => !(FerroserpInHand() && Bot.GetMonsterCount() == 0 && Enemy.GetMonsterCount() > 0);

    /// <summary>Sets the Cowcatcher if nothing better can be summoned.</summary>
    private bool FerroserpCowcatcherSet() => SummonOrSetUnlessCoach() && !HasBetterSummon();

    /// <summary>Summons the unpainted wagon to complete a fusion, or if nothing better can be summoned.</summary>
    private bool FerroserpWagonUnpaintedSummon()
    {
        var coaches = Count(Bot.Hand, CardId.MailCoachInAHurry) + Count(Bot.MonsterZone, CardId.MailCoachInAHurry);
        if (Bot.HasInHand(CardId.CartersHandshake) && coaches + Count(Bot.MonsterZone, CardId.FerroserpWagonDeadLetters) > 0) return true;
        var buried = Count(Bot.Graveyard, CardId.MailCoachInAHurry, CardId.FerroserpWagonDeadLetters);
        return (Bot.HasInHand(CardId.WeldedOvernight) && coaches + buried > 0) || FerroserpCowcatcherSet();
    }

    /// <summary>Summons the Claims Clerk after Welded Overnight has been used.</summary>
    private bool FerroserpClaimsClerkSummon() => usedWeldedOvernight;

    /// <summary>Always equips the Cowcatcher from the hand. Once equipped, it is used against a stronger enemy attacker.</summary>
    private bool FerroserpCowcatcherEffect() => Card.Location switch
    {
        CardLocation.Hand => true,
        CardLocation.SpellZone => ActivateDescription == AIUtil.GetStringId(CardId.FerroserpCowcatcher, 2)
            && Bot.GetMonsters().GetHighestAttackMonster() is { } best && Util.IsOneEnemyBetterThanValue(best.Attack, true),
        _ => false,
    };

    /// <summary>Activates Relief Service in the battle phase if the bot has no attacker left.</summary>
    private bool ReliefServiceEffect() => Duel.Phase == DuelPhase.Battle && !Bot.HasAttackingMonster();
}

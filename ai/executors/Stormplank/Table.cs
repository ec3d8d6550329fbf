using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Draws many cards, answers everything with traps, and attacks with monsters that gain from banished cards.</summary>
[Deck("Stormplank", "AI_Stormplank")]
public sealed partial class StormplankExecutor : DefaultExecutor
{
    private readonly ScarecrowLinks links;

    private bool usedLarder;

    /// <summary>True if a fusion, synchro, xyz, link or ritual monster was on the field when a phase of this turn began.</summary>
    private bool wasExtraMonsterOnField;

    public StormplankExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        links = new ScarecrowLinks(ai, duel, Util);

        AddExecutor(ExecutorType.GoToBattlePhase, GoToBattlePhase);
        AddExecutor(ExecutorType.Activate, CardId.FairSharesAtClosingTime, FairSharesAtClosingTimeEffect);
        AddExecutor(ExecutorType.Activate, CardId.WindThatKeepsTheDead, WindThatKeepsTheDeadEffect);
        AddExecutor(ExecutorType.Activate, CardId.NoWordsAfterCurfew, NoWordsAfterCurfewEffect);
        AddExecutor(ExecutorType.Activate, CardId.WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, CardId.MothAtTheWindow, DefaultCard23434538);
        AddExecutor(ExecutorType.Activate, CardId.AFingerOnTheLips, DefaultCard10045474);
        AddExecutor(ExecutorType.Activate, CardId.IronFordVerdict, DefaultCard84749824);
        AddExecutor(ExecutorType.Activate, CardId.TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.Activate, CardId.ByOrderNoSpelling, ByOrderNoSpellingEffectFirst);
        AddExecutor(ExecutorType.Activate, CardId.GritInBothEyes, GritInBothEyesEffect);
        AddExecutor(ExecutorType.Activate, CardId.WashedOutByMorning, WashedOutByMorningEffect);
        AddExecutor(ExecutorType.Activate, CardId.BridgeClosedWithApologies, BridgeClosedWithApologiesEffect);
        AddExecutor(ExecutorType.Activate, CardId.ByOrderNoSpelling, ByOrderNoSpellingEffect);
        AddExecutor(ExecutorType.Activate, CardId.CustomsManOfTheStorm, CustomsManOfTheStormEffect);
        AddExecutor(ExecutorType.Activate, CardId.TheLastWord, DefaultCard41420027);
        AddExecutor(ExecutorType.Activate, CardId.FordInSpate, FordInSpateEffect);

        AddExecutor(ExecutorType.Activate, CardId.BorrowedLantern, BorrowedLanternEffect);
        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDay, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, CardId.ThePedlarsTray, ThePedlarsTrayEffect);
        AddExecutor(ExecutorType.Activate, CardId.WellOfForgetting, WellOfForgettingEffect);
        AddExecutor(ExecutorType.Activate, CardId.EverythingOutOfTheLarder, EverythingOutOfTheLarderEffect);

        AddExecutor(ExecutorType.Activate, CardId.CinderlingOnTheCandleEnd, CinderlingOnTheCandleEndEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.CinderlingOnTheCandleEnd, CinderlingOnTheCandleEndSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.BadDreamOfDogs, BadDreamSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.BadDreamOfThatch, BadDreamSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.MotherOfMolehills, MotherOfMolehillsSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.MotherOfMolehills, MotherOfMolehillsEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.CinderlingOnTheCandleEnd, CinderlingOnTheCandleEndSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.SpiderInTheLedger);
        AddExecutor(ExecutorType.SpSummon, CardId.CrookNeckDragonThatHerds, CrookNeckDragonThatHerdsSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.CrookNeckDragonThatHerds, CrookNeckDragonThatHerdsEffect);

        AddExecutor(ExecutorType.Activate, CardId.GargantarEggStillWarm, GargantarEggStillWarmEffect);
        AddExecutor(ExecutorType.Activate, CardId.LetSleepingThingsLie, LetSleepingThingsLieEffect);
        AddExecutor(ExecutorType.Summon, CardId.InspectorOfWeightsAndMeasures, InspectorOfWeightsAndMeasuresSummon);
        AddExecutor(ExecutorType.Summon, CardId.ImpOfLostProperty, ImpOfLostPropertySummon);
        AddExecutor(ExecutorType.Summon, CardId.CustomsManOfTheStorm, CustomsManOfTheStormSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.CrookNeckDragonThatHerds, CrookNeckDragonThatHerdsSpSummonLater);
        AddExecutor(ExecutorType.SpSummon, CardId.GargantarEggStillWarm, GargantarEggStillWarmSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.WormOfTheEightSluices, WormOfTheEightSluicesEffectInHand);
        AddExecutor(ExecutorType.Activate, CardId.WormOfTheEightSluices, WormOfTheEightSluicesEffect);

        AddExecutor(ExecutorType.Activate, CardId.BootsFullOfWater, BootsFullOfWaterEffect);
        AddExecutor(ExecutorType.Activate, CardId.ALongerStick, ALongerStickEffect);
        AddExecutor(ExecutorType.Activate, CardId.ARowOfScarecrows, DefaultCard73915051);
        AddExecutor(ExecutorType.Activate, CardId.ShoulderToThePlank, ShoulderToThePlankEffect);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }

    private bool InspectorStopsEgg => Bot.HasInMonstersZone(CardId.InspectorOfWeightsAndMeasures) && !wasExtraMonsterOnField;

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        usedLarder = wasExtraMonsterOnField = false;
        base.OnNewTurn();
    }

    public override void OnNewPhase()
    {
        const CardType kinds = CardType.Fusion | CardType.Xyz | CardType.Synchro | CardType.Link | CardType.Ritual;
        wasExtraMonsterOnField |= Bot.GetMonsters().Concat(Enemy.GetMonsters()).Any(monster => monster.HasType(kinds));
        base.OnNewPhase();
    }

    public override ClientCard? OnSelectAttacker(IList<ClientCard> attackers, IList<ClientCard> defenders) =>
        attackers.FirstOrDefault(card => card.IsCode(CardId.ScytheTailOfTheLongMeadow, CardId.GargantarEggStillWarm));

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        if (!attacker.IsCode(CardId.GargantarEggStillWarm) || attacker.IsDisabled() || InspectorStopsEgg) return base.OnPreBattleBetween(attacker, defender);
        attacker.RealPower = 9999;
        return true;
    }

    /// <summary>Goes to the battle phase with an empty field, so that Fair Shares can be activated from the hand at its end.</summary>
    private bool GoToBattlePhase() => Bot.HasInHand(CardId.FairSharesAtClosingTime) && Duel.Turn > 1 && Enemy.GetFieldCount() >= 2 && Bot.GetFieldCount() == 0;

    /// <summary>Keeps the Egg in attack position.</summary>
    private bool MonsterRepos() => !(Card.IsCode(CardId.GargantarEggStillWarm) && Card.IsAttack()) && DefaultMonsterRepos();

    /// <summary>Sets traps after the battle and keeps one zone free; sets everything before the Larder empties the hand.</summary>
    private bool SpellSet()
    {
        var used = Bot.GetSpellCountWithoutField();
        if (Bot.Hand.Count == 2 && Bot.Hand.GetCardCount(CardId.EverythingOutOfTheLarder) == 2 && used < 3) return true;
        if (Card.IsCode(CardId.WindThatKeepsTheDead, CardId.NoWordsAfterCurfew) && Bot.HasInSpellZone(Card.Id)) return false;
        if (usedLarder) return true;
        if (Card.IsCode(CardId.FairSharesAtClosingTime) && Enemy.GetFieldCount() < Bot.GetFieldCount()) return false;
        if (IsBattleAhead) return false;
        if (Card.IsCode(CardId.AFingerOnTheLips)) return Bot.GetFieldCount() > 0 && used < 4;
        if (Card.IsCode(CardId.ARowOfScarecrows)) return true;
        if (Card.IsTrap()) return used < 4;

        // While the Curfew applies, spells have to be set for a turn too.
        if (!Bot.HasInSpellZone(CardId.NoWordsAfterCurfew, notDisabled: true)) return false;
        if (Card.IsCode(CardId.BorrowedLantern, CardId.WellOfForgetting, CardId.ThePedlarsTray)) return true;
        return Card.IsSpell() && used < 4 && !(Card.IsCode(CardId.EverythingOutOfTheLarder) && Bot.HasInSpellZone(Card.Id));
    }
}

using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Keeps one large monster behind the Pond and the Line, which win its battles, and guards all three with traps.</summary>
[Deck("Specterline", "AI_Specterline")]
public sealed partial class SpecterlineExecutor : DefaultExecutor
{
    private static readonly int[] PondOrFloat = [CardId.SpecterlinePond, CardId.AFloatThatBobsByItself];

    private readonly ScarecrowLinks links;

    // What has happened this turn.
    private bool summoned;
    private bool usedLarder;
    private bool usedLine;

    public SpecterlineExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        links = new ScarecrowLinks(ai, duel, Util);

        AddExecutor(ExecutorType.GoToBattlePhase, GoToBattlePhase);
        AddExecutor(ExecutorType.Activate, CardId.HecklerInTheBackRow, CounterTrapEffect);
        AddExecutor(ExecutorType.Activate, CardId.TheFerrymanShakesHisHead, CounterTrapEffect);
        AddExecutor(ExecutorType.Activate, CardId.MournerAtTheGate, DefaultCard73642296);
        AddExecutor(ExecutorType.Activate, CardId.StruckFromTheParishBook, DefaultCard24224830);
        AddExecutor(ExecutorType.Activate, CardId.ShyListener, DefaultCard97268402);
        AddExecutor(ExecutorType.Activate, CardId.AFingerOnTheLips, DefaultCard10045474);
        AddExecutor(ExecutorType.Activate, CardId.WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, CardId.WillOTheDitch, DefaultCard59438930);
        AddExecutor(ExecutorType.Activate, CardId.SpecterlinePulledTaut, SpecterlinePulledTautEffect);
        AddExecutor(ExecutorType.Activate, CardId.SpecterlineGaff, SpecterlineGaffEffect);
        AddExecutor(ExecutorType.Activate, CardId.SpecterlineLandingNet, SpecterlineLandingNetEffect);
        AddExecutor(ExecutorType.Activate, CardId.FordInSpate, FordInSpateEffect);
        AddExecutor(ExecutorType.Activate, CardId.OneFlockToAFold, OneFlockToAFoldEffect);
        AddExecutor(ExecutorType.Activate, CardId.BadLightForReading, BadLightForReadingEffect);
        AddExecutor(ExecutorType.Activate, CardId.AFloatThatBobsByItself, AFloatThatBobsByItselfEffect);

        AddExecutor(ExecutorType.SpSummon, CardId.ScytheTailOfTheLongMeadow, ScytheTailOfTheLongMeadowSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.ScytheTailOfTheLongMeadow, ScytheTailOfTheLongMeadowEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.MotherOfMolehills, MotherOfMolehillsSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.MotherOfMolehills, MotherOfMolehillsEffect);
        AddExecutor(ExecutorType.Activate, CardId.CinderlingOnTheCandleEnd, CinderlingOnTheCandleEndEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.CinderlingOnTheCandleEnd, CinderlingOnTheCandleEndSpSummon);

        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDay, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, CardId.DredgingTheDeepEnd, DredgingTheDeepEndEffect);
        AddExecutor(ExecutorType.Activate, CardId.AskTheWayToTheFair, AskTheWayToTheFairEffect);
        AddExecutor(ExecutorType.Activate, CardId.ThePedlarsTray, ThePedlarsTrayEffect);
        AddExecutor(ExecutorType.Activate, CardId.WellOfForgetting, WellOfForgettingEffect);
        AddExecutor(ExecutorType.Activate, CardId.SpecterlinePond, SpecterlinePondEffect);
        AddExecutor(ExecutorType.Summon, CardId.PikeOlderThanThePond, PikeOlderThanThePondSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.GargantarEggStillWarm, GargantarEggStillWarmSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.GargantarEggStillWarm, GargantarEggStillWarmEffect);
        AddExecutor(ExecutorType.Activate, CardId.ARowOfScarecrows, DefaultCard73915051);

        AddExecutor(ExecutorType.SpellSet, CardId.SpecterlinePulledTaut, SingleTrapSet);
        AddExecutor(ExecutorType.SpellSet, CardId.HecklerInTheBackRow, HecklerInTheBackRowSet);
        AddExecutor(ExecutorType.SpellSet, CardId.TheFerrymanShakesHisHead, TheFerrymanShakesHisHeadSet);
        AddExecutor(ExecutorType.SpellSet, CardId.FordInSpate);
        AddExecutor(ExecutorType.SpellSet, CardId.AFingerOnTheLips, AFingerOnTheLipsSet);
        AddExecutor(ExecutorType.SpellSet, CardId.ARowOfScarecrows, SingleTrapSet);
        AddExecutor(ExecutorType.SpellSet, CardId.OneFlockToAFold, SingleTrapSet);
        AddExecutor(ExecutorType.SpellSet, CardId.BadLightForReading, SingleTrapSet);
        AddExecutor(ExecutorType.SpellSet, CardId.AFloatThatBobsByItself);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
        AddExecutor(ExecutorType.Activate, CardId.EverythingOutOfTheLarder, EverythingOutOfTheLarderEffect);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }

    private bool HasPond => Bot.HasInSpellZone(CardId.SpecterlinePond);

    /// <summary>True if the Pond and the Line are in play: monsters of level 5 or more then destroy whatever they battle.</summary>
    private bool HasShield => HasPond && Bot.HasInSpellZone(CardId.SpecterlinePulledTaut, faceUp: true);

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        summoned = usedLarder = usedLine = false;
        base.OnNewTurn();
    }

    public override ClientCard? OnSelectAttacker(IList<ClientCard> attackers, IList<ClientCard> defenders) =>
        attackers.FirstOrDefault(card => card.IsCode(CardId.GargantarEggStillWarm));

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        var isEgg = defender.IsCode(CardId.GargantarEggStillWarm);
        if (isEgg && attacker.IsCode(CardId.SpecterlineToken) && attacker.RealPower >= defender.RealPower) return true;
        if (attacker.Level <= 4 || !HasShield) return base.OnPreBattleBetween(attacker, defender);
        attacker.RealPower = 9999;
        return isEgg || base.OnPreBattleBetween(attacker, defender);
    }

    /// <summary>Goes to the battle phase at once if direct attacks win the duel.</summary>
    private bool GoToBattlePhase() => Enemy.GetMonsterCount() == 0 && Util.GetTotalAttackingMonsterAttack(0) >= Enemy.LifePoints;

    /// <summary>Keeps monsters that win every battle in attack position.</summary>
    private bool MonsterRepos()
    {
        var winsBattles = (Card.Level >= 5 && HasShield) || (Card.IsCode(CardId.GargantarEggStillWarm) && !Card.IsDisabled());
        return !(winsBattles && Card.IsAttack()) && DefaultMonsterRepos();
    }

    /// <summary>Sets the trap after the battle, one copy at a time.</summary>
    private bool SingleTrapSet() => IsSetWithout(Card.Id);

    /// <summary>Sets the Heckler after the battle, unless the Ferryman is set.</summary>
    private bool HecklerInTheBackRowSet() => IsSetWithout(CardId.TheFerrymanShakesHisHead);

    /// <summary>Sets the Ferryman after the battle, unless the Heckler is set.</summary>
    private bool TheFerrymanShakesHisHeadSet() => IsSetWithout(CardId.HecklerInTheBackRow);

    private bool IsSetWithout(int code) => !IsBattleAhead && !Bot.HasInSpellZone(code);

    /// <summary>Sets the Finger, unless the field is empty: then it can be activated from the hand.</summary>
    private bool AFingerOnTheLipsSet() => !Bot.IsFieldEmpty();

    /// <summary>Sets all it can around the Larder. Otherwise sets the Gaff and the Net if there is no Pond to activate them from the hand.</summary>
    private bool SpellSet()
    {
        if (Card.HasType(CardType.Field)) return false;
        if (usedLarder) return true;
        if (Bot.HasInHandOrInSpellZone(CardId.EverythingOutOfTheLarder))
            return Bot.Hand.Count(card => card.IsTrap() || (card.IsSpell() && !card.HasType(CardType.Field))) + Bot.GetSpellCountWithoutField() < 5;
        return Card.IsCode(CardId.SpecterlineGaff, CardId.SpecterlineLandingNet) && Bot.HasInMonstersZone(CardId.PikeOlderThanThePond)
            && !Bot.HasInHandOrInSpellZone(PondOrFloat);
    }
}

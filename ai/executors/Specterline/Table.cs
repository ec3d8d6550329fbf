using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Keeps one large monster behind the Pond and the Line, which win its battles, and guards all three with traps.</summary>
[Deck("Specterline", "AI_Specterline")]
public sealed partial class SpecterlineExecutor : DefaultExecutor
{
    private static readonly int[] PondOrFloat = [CardId.SpecterlinePond, CardId.AFloatThatBobsByItself];

    private readonly ScarecrowLinks links;

    // What has happened this turn.
    private bool summon_used;
    private bool Card59750328eff_used;
    private bool Card19089195eff_used;

    public SpecterlineExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        links = new ScarecrowLinks(ai, duel, Util);

        AddExecutor(ExecutorType.GoToBattlePhase, GoToBattlePhase);
        AddExecutor(ExecutorType.Activate, CardId.HecklerInTheBackRow, PreventCard18144506eff);
        AddExecutor(ExecutorType.Activate, CardId.TheFerrymanShakesHisHead, PreventCard18144506eff);
        AddExecutor(ExecutorType.Activate, CardId.MournerAtTheGate, DefaultCard73642296);
        AddExecutor(ExecutorType.Activate, CardId.StruckFromTheParishBook, DefaultCard24224830);
        AddExecutor(ExecutorType.Activate, CardId.ShyListener, DefaultCard97268402);
        AddExecutor(ExecutorType.Activate, CardId.AFingerOnTheLips, DefaultCard10045474);
        AddExecutor(ExecutorType.Activate, CardId.WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, CardId.WillOTheDitch, DefaultCard59438930);
        AddExecutor(ExecutorType.Activate, CardId.SpecterlinePulledTaut, Card19089195eff);
        AddExecutor(ExecutorType.Activate, CardId.SpecterlineGaff, Card34302287eff);
        AddExecutor(ExecutorType.Activate, CardId.SpecterlineLandingNet, Card61397885eff);
        AddExecutor(ExecutorType.Activate, CardId.FordInSpate, Card47475363eff);
        AddExecutor(ExecutorType.Activate, CardId.OneFlockToAFold, Card53334471eff);
        AddExecutor(ExecutorType.Activate, CardId.BadLightForReading, Card82732705eff);
        AddExecutor(ExecutorType.Activate, CardId.AFloatThatBobsByItself, Card89208725eff);

        AddExecutor(ExecutorType.SpSummon, CardId.ScytheTailOfTheLongMeadow, Card85289965sp);
        AddExecutor(ExecutorType.Activate, CardId.ScytheTailOfTheLongMeadow, Card85289965eff);
        AddExecutor(ExecutorType.SpSummon, CardId.MotherOfMolehills, Card3987233sp);
        AddExecutor(ExecutorType.Activate, CardId.MotherOfMolehills, Card3987233eff);
        AddExecutor(ExecutorType.Activate, CardId.CinderlingOnTheCandleEnd, Card41999284eff);
        AddExecutor(ExecutorType.SpSummon, CardId.CinderlingOnTheCandleEnd, Card41999284sp);

        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDay, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, CardId.DredgingTheDeepEnd, Card47325505eff);
        AddExecutor(ExecutorType.Activate, CardId.AskTheWayToTheFair, Card73628505eff);
        AddExecutor(ExecutorType.Activate, CardId.ThePedlarsTray, Card98645731eff);
        AddExecutor(ExecutorType.Activate, CardId.WellOfForgetting, Card35261759eff);
        AddExecutor(ExecutorType.Activate, CardId.SpecterlinePond, Card2819435eff);
        AddExecutor(ExecutorType.Summon, CardId.PikeOlderThanThePond, Card81823360summon);
        AddExecutor(ExecutorType.SpSummon, CardId.GargantarEggStillWarm, Card63845230sp);
        AddExecutor(ExecutorType.Activate, CardId.GargantarEggStillWarm, Card63845230eff);
        AddExecutor(ExecutorType.Activate, CardId.ARowOfScarecrows, DefaultCard73915051);

        AddExecutor(ExecutorType.SpellSet, CardId.SpecterlinePulledTaut, NoSetAlreadyDone);
        AddExecutor(ExecutorType.SpellSet, CardId.HecklerInTheBackRow, Card58120309set);
        AddExecutor(ExecutorType.SpellSet, CardId.TheFerrymanShakesHisHead, Card99188141set);
        AddExecutor(ExecutorType.SpellSet, CardId.FordInSpate);
        AddExecutor(ExecutorType.SpellSet, CardId.AFingerOnTheLips, Card10045474set);
        AddExecutor(ExecutorType.SpellSet, CardId.ARowOfScarecrows, NoSetAlreadyDone);
        AddExecutor(ExecutorType.SpellSet, CardId.OneFlockToAFold, NoSetAlreadyDone);
        AddExecutor(ExecutorType.SpellSet, CardId.BadLightForReading, NoSetAlreadyDone);
        AddExecutor(ExecutorType.SpellSet, CardId.AFloatThatBobsByItself);
        AddExecutor(ExecutorType.SpellSet, SpellSeteff);
        AddExecutor(ExecutorType.Activate, CardId.EverythingOutOfTheLarder, Card59750328eff);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
    }

    private bool HasPond => Bot.HasInSpellZone(CardId.SpecterlinePond);

    /// <summary>True if the Pond and the Line are in play: monsters of level 5 or more then destroy whatever they battle.</summary>
    private bool HasShield => HasPond && Bot.HasInSpellZone(CardId.SpecterlinePulledTaut, faceUp: true);

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        summon_used = Card59750328eff_used = Card19089195eff_used = false;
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
    private bool NoSetAlreadyDone() => IsSetWithout(Card.Id);

    /// <summary>Sets the Heckler after the battle, unless the Ferryman is set.</summary>
    private bool Card58120309set() => IsSetWithout(CardId.TheFerrymanShakesHisHead);

    /// <summary>Sets the Ferryman after the battle, unless the Heckler is set.</summary>
    private bool Card99188141set() => IsSetWithout(CardId.HecklerInTheBackRow);

    private bool IsSetWithout(int code) => !IsBattleAhead && !Bot.HasInSpellZone(code);

    /// <summary>Sets the Finger, unless the field is empty: then it can be activated from the hand.</summary>
    private bool Card10045474set() => !Bot.IsFieldEmpty();

    /// <summary>Sets all it can around the Larder. Otherwise sets the Gaff and the Net if there is no Pond to activate them from the hand.</summary>
    private bool SpellSeteff()
    {
        if (Card.HasType(CardType.Field)) return false;
        if (Card59750328eff_used) return true;
        if (Bot.HasInHandOrInSpellZone(CardId.EverythingOutOfTheLarder))
            return Bot.Hand.Count(card => card.IsTrap() || (card.IsSpell() && !card.HasType(CardType.Field))) + Bot.GetSpellCountWithoutField() < 5;
        return Card.IsCode(CardId.SpecterlineGaff, CardId.SpecterlineLandingNet) && Bot.HasInMonstersZone(CardId.PikeOlderThanThePond)
            && !Bot.HasInHandOrInSpellZone(PondOrFloat);
    }
}

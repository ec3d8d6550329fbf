using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

// Players are 0 for the AI and 1 for the opponent, unless a hook says otherwise. No answer leaves the question to GameAI.
public abstract partial class Executor
{
    /// <summary>1 scissors, 2 rock, 3 paper.</summary>
    public virtual int OnRockPaperScissors() => Program.Rand.Next(1, 4);

    /// <summary>After winning the hands: whether to go first.</summary>
    public virtual bool OnSelectHand() => Program.Rand.Next(2) > 0;

    /// <summary>The whole battle answer. Both lists begin with the strongest.</summary>
    public virtual BattlePhaseAction? OnBattle(IList<ClientCard> attackers, IList<ClientCard> defenders) => null;

    /// <summary>The attacker to try first.</summary>
    public virtual ClientCard? OnSelectAttacker(IList<ClientCard> attackers, IList<ClientCard> defenders) => null;

    /// <summary>Asked for one attacker after another until there is an answer.</summary>
    public virtual BattlePhaseAction? OnSelectAttackTarget(ClientCard attacker, IList<ClientCard> defenders) => null;

    /// <summary>False forbids the attack. May correct <see cref="ClientCard.RealPower"/> of both.</summary>
    public virtual bool OnPreBattleBetween(ClientCard attacker, ClientCard defender) => true;

    /// <summary>False forbids the activation, whatever the table says.</summary>
    public virtual bool OnPreActivate(ClientCard card) => true;

    public virtual void OnChaining(int player, ClientCard card) { }

    public virtual void OnChainSolved(int chainIndex) { }

    /// <summary>The model still shows the chain that has ended.</summary>
    public virtual void OnChainEnd() { }

    /// <summary>Somebody has chosen an option. The player is the one of the rules.</summary>
    public virtual void OnReceivingAnnouce(int player, int data) { }

    public virtual void OnNewPhase() { }

    public virtual void OnNewTurn() { }

    public virtual void OnDraw(int player) { }

    public virtual void OnPlayerHint(int player, PlayerHintType hintType, int description) { }

    /// <summary>An effect has named zones. The player is the one of the rules.</summary>
    public virtual void OnHintZone(int player, int zone) { }

    /// <summary>The model already shows the card in its new place.</summary>
    public virtual void OnMove(ClientCard? card, int previousControler, CardLocation previousLocation, int currentControler, CardLocation currentLocation) { }

    public virtual IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable) => null;

    /// <summary>Cards whose values make up a sum: exactly when <paramref name="mode"/> is set, else at least.</summary>
    public virtual IList<ClientCard>? OnSelectSum(IList<ClientCard> cards, int sum, int min, int max, int hint, bool mode) => null;

    public virtual IList<ClientCard>? OnSelectFusionMaterial(IList<ClientCard> cards, int min, int max) => null;

    public virtual IList<ClientCard>? OnSelectSynchroMaterial(IList<ClientCard> cards, int sum, int min, int max) => null;

    public virtual IList<ClientCard>? OnSelectXyzMaterial(IList<ClientCard> cards, int min, int max) => null;

    public virtual IList<ClientCard>? OnSelectLinkMaterial(IList<ClientCard> cards, int min, int max) => null;

    public virtual IList<ClientCard>? OnSelectRitualTribute(IList<ClientCard> cards, int sum, int min, int max) => null;

    public virtual IList<ClientCard>? OnSelectPendulumSummon(IList<ClientCard> cards, int max) => null;

    public virtual IList<ClientCard>? OnCardSorting(IList<ClientCard> cards) => null;

    /// <summary>Told what could be chained, before the table is asked.</summary>
    public virtual void OnSelectChain(IList<ClientCard> cards) { }

    public virtual bool OnSelectYesNo(int desc) => true;

    /// <summary>-1 is no answer.</summary>
    public virtual int OnSelectOption(IList<int> options) => -1;

    /// <summary>Zones as in <see cref="Zones"/>; 0 is no answer.</summary>
    public virtual int OnSelectPlace(int cardId, int player, CardLocation location, int available) => 0;

    /// <summary>0 is no answer.</summary>
    public virtual CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions) => 0;

    /// <summary>The attack may be declared again; whether to.</summary>
    public virtual bool OnSelectBattleReplay() => false;

    /// <summary>True sets the monster, false summons it.</summary>
    public virtual bool OnSelectMonsterSummonOrSet(ClientCard card) => false;

    /// <summary>0 is no answer.</summary>
    public virtual int OnAnnounceCard(IList<int> avail) => 0;

    public virtual void OnSpSummoned() { }
}

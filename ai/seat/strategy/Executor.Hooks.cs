using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

// Players are 0 for the AI and 1 for the opponent, unless a hook says otherwise. No answer leaves the question to GameAI.
public abstract partial class Executor
{
    /// <summary>Chooses the hand to play: 1 scissors, 2 rock, 3 paper.</summary>
    public virtual int OnRockPaperScissors() => Program.Rand.Next(1, 4);

    /// <summary>Called after winning rock, paper, scissors. True to go first.</summary>
    public virtual bool OnSelectHand() => Program.Rand.Next(2) > 0;

    /// <summary>Chooses the whole action in the battle phase, or null to leave it to the other hooks. Both lists begin with the strongest monster.</summary>
    public virtual BattlePhaseAction? OnBattle(IList<ClientCard> attackers, IList<ClientCard> defenders) => null;

    /// <summary>Chooses the attacker to try first, or null.</summary>
    public virtual ClientCard? OnSelectAttacker(IList<ClientCard> attackers, IList<ClientCard> defenders) => null;

    /// <summary>Chooses the target for one attacker. Called for each attacker in turn until one answer is not null.</summary>
    public virtual BattlePhaseAction? OnSelectAttackTarget(ClientCard attacker, IList<ClientCard> defenders) => null;

    /// <summary>False forbids the attack. May adjust <see cref="ClientCard.RealPower"/> of both monsters.</summary>
    public virtual bool OnPreBattleBetween(ClientCard attacker, ClientCard defender) => true;

    /// <summary>False forbids the activation, whatever the action table says.</summary>
    public virtual bool OnPreActivate(ClientCard card) => true;

    public virtual void OnChaining(int player, ClientCard card) { }

    public virtual void OnChainSolved(int chainIndex) { }

    /// <summary>Called when a chain has ended, while the model still shows it.</summary>
    public virtual void OnChainEnd() { }

    /// <summary>Called when a player has chosen an option. The player is numbered as in the rules.</summary>
    public virtual void OnReceivingAnnouce(int player, int data) { }

    public virtual void OnNewPhase() { }

    public virtual void OnNewTurn() { }

    public virtual void OnDraw(int player) { }

    public virtual void OnPlayerHint(int player, PlayerHintType hintType, int description) { }

    /// <summary>Called when an effect has named zones. The player is numbered as in the rules.</summary>
    public virtual void OnHintZone(int player, int zone) { }

    /// <summary>Called when a card has moved. The model already shows it in its new place.</summary>
    public virtual void OnMove(ClientCard? card, int previousControler, CardLocation previousLocation, int currentControler, CardLocation currentLocation) { }

    public virtual IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable) => null;

    /// <summary>Chooses cards with this sum: exactly if <paramref name="mode"/> is set, else at least. Null for no answer.</summary>
    public virtual IList<ClientCard>? OnSelectSum(IList<ClientCard> cards, int sum, int min, int max, int hint, bool mode) => null;

    public virtual IList<ClientCard>? OnSelectFusionMaterial(IList<ClientCard> cards, int min, int max) => null;

    public virtual IList<ClientCard>? OnSelectSynchroMaterial(IList<ClientCard> cards, int sum, int min, int max) => null;

    public virtual IList<ClientCard>? OnSelectXyzMaterial(IList<ClientCard> cards, int min, int max) => null;

    public virtual IList<ClientCard>? OnSelectLinkMaterial(IList<ClientCard> cards, int min, int max) => null;

    public virtual IList<ClientCard>? OnSelectRitualTribute(IList<ClientCard> cards, int sum, int min, int max) => null;

    public virtual IList<ClientCard>? OnSelectPendulumSummon(IList<ClientCard> cards, int max) => null;

    public virtual IList<ClientCard>? OnCardSorting(IList<ClientCard> cards) => null;

    /// <summary>Called with the cards that could be chained, before the action table is asked.</summary>
    public virtual void OnSelectChain(IList<ClientCard> cards) { }

    public virtual bool OnSelectYesNo(int desc) => true;

    /// <summary>Chooses an option by its index, or -1 for no answer.</summary>
    public virtual int OnSelectOption(IList<int> options) => -1;

    /// <summary>Chooses zones, as flags of <see cref="Zones"/>, or 0 for no answer.</summary>
    public virtual int OnSelectPlace(int cardId, int player, CardLocation location, int available) => 0;

    /// <summary>Leaves out bad zones where neither <see cref="OnSelectPlace"/> nor a prepared answer has chosen. 0 if any will do.</summary>
    public virtual int OnSelectAnyPlace(int player, CardLocation location, int available) => 0;

    /// <summary>Chooses the position of a summoned card, or 0 for no answer.</summary>
    public virtual CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions) => 0;

    /// <summary>True if the attack should be declared again after the enemy's monsters have changed.</summary>
    public virtual bool OnSelectBattleReplay() => false;

    /// <summary>True to set the monster, false to summon it.</summary>
    public virtual bool OnSelectMonsterSummonOrSet(ClientCard card) => false;

    /// <summary>True if that answer already reckons with what could attack the monster.</summary>
    public virtual bool WeighsSummons => false;

    /// <summary>Chooses the code of the card to declare, or 0 for no answer.</summary>
    public virtual int OnAnnounceCard(IList<int> avail) => 0;

    public virtual void OnSpSummoned() { }
}

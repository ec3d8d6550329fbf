using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.WeepwaterExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers, and the hooks that keep it up to date.
public sealed partial class WeepwaterExecutor
{
    // Effects used this turn. For the three fusers, _1 is the effect that mills and _2 the fusion.
    private bool usedWellspring, fusedWithWellspring;
    private bool showerMilled, fusedWithSuddenShower;
    private bool trickleMilled, fusedWithTrickle;
    private bool mournerMilled, mournerRevived;
    private bool mereTookCard, mereExchanged, mereMilled;
    private bool widowerRemoved, widowerRevived, spateRevived;
    private bool barrowMilled, spadeMilled, usedVale, usedFallenCherub, usedNoteCherub;
    private bool summoned, specialSummoned, summonedMere, summonedSpark;

    /// <summary>True if the card that the Mere takes from the deck goes to the hand, false for the graveyard.</summary>
    private bool mereAddsToHand = true;

    /// <summary>True if the next card prompt is the Vale's search.</summary>
    private bool isValeSearching;

    /// <summary>The bot's Sundew, and the enemy monsters that it negates.</summary>
    private ClientCard? ownSundew;
    private readonly List<ClientCard> cardsNegatedBySundew = [];

    /// <summary>The targets chosen for the Sundew and the Wet Blanket.</summary>
    private ClientCard? sundewTarget, wetBlanketTarget;

    /// <summary>The monster in the zone that the next link monster will take.</summary>
    private ClientCard? monsterInLinkZone;

    /// <summary>The first cards that the bot could have activated in response since the last chain ended.</summary>
    private List<ClientCard> chainableCards = [];

    /// <summary>The enemy card already chosen for removal in this chain, and the card sent from the deck for its own effect.</summary>
    private ClientCard? removalTarget, cardSentForItself;

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        ownSundew ??= Bot.ExtraDeck.Find(card => card.Id == Sundew);
        if (ownSundew != null && !IsFaceupMonster(ownSundew)) cardsNegatedBySundew.Clear();
        cardsNegatedBySundew.RemoveAll(card => !IsFaceupMonster(card));

        usedWellspring = fusedWithWellspring = showerMilled = fusedWithSuddenShower = false;
        trickleMilled = fusedWithTrickle = mournerMilled = mournerRevived = false;
        mereTookCard = mereExchanged = mereMilled = false;
        widowerRemoved = widowerRevived = spateRevived = false;
        barrowMilled = spadeMilled = usedVale = usedFallenCherub = usedNoteCherub = false;
        summoned = specialSummoned = summonedMere = summonedSpark = false;
        base.OnNewTurn();
    }

    public override void OnChaining(int player, ClientCard card)
    {
        if (!hasSnapshot) unusedFusers.Clear();
        TakeSnapshot();
        base.OnChaining(player, card);
    }

    public override void OnChainEnd()
    {
        ForgetFusionPlan();
        chainableCards.Clear();
        removalTarget = cardSentForItself = null;
        base.OnChainEnd();
    }

    public override void OnSelectChain(IList<ClientCard> cards)
    {
        if (chainableCards.Count == 0) chainableCards = [.. cards];
        base.OnSelectChain(cards);
    }

    public override bool OnSelectYesNo(int desc)
    {
        if (desc == AIUtil.GetStringId(WeepwaterVale, 0)) isValeSearching = true;
        return base.OnSelectYesNo(desc);
    }

    public override int OnSelectOption(IList<int> options)
    {
        if (options.Count != 2 || !options.Contains(SystemText.AddToHand)) return base.OnSelectOption(options);
        return mereAddsToHand ? 0 : 1;
    }

    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available) => (player, location) switch
    {
        (0, CardLocation.MonsterZone) => ZoneOrder.First(available, PreferredMonsterZones(cardId)),
        (0, CardLocation.SpellZone) => ZoneOrder.First(available, [.. Shuffles.Fair([0, 1, 2, 3, 4])]),
        _ => base.OnSelectPlace(cardId, player, location, available),
    };

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions)
    {
        if (NamedCard.Get(cardId) is not { Attack: var attack }) return base.OnSelectPosition(cardId, positions);
        if (IsEnemyTurn) return attack < 2000 || Util.GetBestAttack(Enemy) > attack ? CardPosition.FaceUpDefence : CardPosition.FaceUpAttack;
        if (Duel.Turn >= 2 && Enemy.GetMonsterCount() == 0 && (cardId == Dogcart || attack > 0)) return CardPosition.FaceUpAttack;
        return attack > 1000 ? base.OnSelectPosition(cardId, positions) : CardPosition.FaceUpDefence;
    }

    /// <summary>Lists the zones to prefer: an extra zone for the Spark, and for others those that it points to.</summary>
    private int[] PreferredMonsterZones(int cardId) =>
    [
        .. If(cardId == InFullSpate && Bot.HasInExtra(SparkThatFetchesItsFriends), 2, 0),
        .. If(cardId == SparkThatFetchesItsFriends, 5, 6),
        .. If(Bot.MonsterZone[5]?.Id == SparkThatFetchesItsFriends, 0, 2),
        .. If(Bot.MonsterZone[6]?.Id == SparkThatFetchesItsFriends, 4, 2),
    ];
}

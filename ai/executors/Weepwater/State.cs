using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.WeepwaterExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers, and the hooks that keep it up to date.
public sealed partial class WeepwaterExecutor
{
    // Effects used this turn. For the three fusers, _1 is the effect that mills and _2 the fusion.
    private bool activate_Card572850_1, activate_Card572850_2;
    private bool activate_Card37961969_1, activate_Card37961969_2;
    private bool activate_Card74078255_1, activate_Card74078255_2;
    private bool activate_Card73956664_1, activate_Card73956664_2;
    private bool activate_Card92731385_1, activate_Card92731385_2, activate_Card92731385_3;
    private bool activate_Card28226490_1, activate_Card28226490_2, activate_Card84330567_2;
    private bool activate_Card62320425_2, activate_Card25926710_2, activate_Card77103950_2, activate_Card40177746, activate_Card92919429;
    private bool summoned, spsummoned, Card92731385_summoned, summon_Card27381364;

    /// <summary>True if the card that the Mere takes from the deck goes to the hand, false for the graveyard.</summary>
    private bool Card92731385tohand = true;

    /// <summary>True if the next card prompt is the Vale's search.</summary>
    private bool pre_activate_Card77103950;

    /// <summary>The bot's Sundew, and the enemy monsters that it negates.</summary>
    private ClientCard? _Card69946549;
    private readonly List<ClientCard> e_Card69946549_cards = [];

    /// <summary>The targets chosen for the Sundew and the Wet Blanket.</summary>
    private ClientCard? chain_Card69946549, chain_Card74920585;

    /// <summary>The monster in the zone that the next link monster will take.</summary>
    private ClientCard? link_card;

    /// <summary>The first cards that the bot could have activated in response since the last chain ended.</summary>
    private List<ClientCard> on_chaining_cards = [];

    /// <summary>The enemy card already chosen for removal in this chain, and the card sent from the deck for its own effect.</summary>
    private ClientCard? tgcard, no_fusion_card;

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        _Card69946549 ??= Bot.ExtraDeck.Find(card => card.Id == Sundew);
        if (_Card69946549 != null && !IsFaceupMonster(_Card69946549)) e_Card69946549_cards.Clear();
        e_Card69946549_cards.RemoveAll(card => !IsFaceupMonster(card));

        activate_Card572850_1 = activate_Card572850_2 = activate_Card37961969_1 = activate_Card37961969_2 = false;
        activate_Card74078255_1 = activate_Card74078255_2 = activate_Card73956664_1 = activate_Card73956664_2 = false;
        activate_Card92731385_1 = activate_Card92731385_2 = activate_Card92731385_3 = false;
        activate_Card28226490_1 = activate_Card28226490_2 = activate_Card84330567_2 = false;
        activate_Card62320425_2 = activate_Card25926710_2 = activate_Card77103950_2 = activate_Card40177746 = activate_Card92919429 = false;
        summoned = spsummoned = Card92731385_summoned = summon_Card27381364 = false;
        base.OnNewTurn();
    }

    public override void OnChaining(int player, ClientCard card)
    {
        if (!chainlist) remainCards.Clear();
        TakeSnapshot();
        base.OnChaining(player, card);
    }

    public override void OnChainEnd()
    {
        ForgetFusionPlan();
        on_chaining_cards.Clear();
        tgcard = no_fusion_card = null;
        base.OnChainEnd();
    }

    public override void OnSelectChain(IList<ClientCard> cards)
    {
        if (on_chaining_cards.Count == 0) on_chaining_cards = [.. cards];
        base.OnSelectChain(cards);
    }

    public override bool OnSelectYesNo(int desc)
    {
        if (desc == AIUtil.GetStringId(WeepwaterVale, 0)) pre_activate_Card77103950 = true;
        return base.OnSelectYesNo(desc);
    }

    public override int OnSelectOption(IList<int> options)
    {
        if (options.Count != 2 || !options.Contains(SystemText.AddToHand)) return base.OnSelectOption(options);
        return Card92731385tohand ? 0 : 1;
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

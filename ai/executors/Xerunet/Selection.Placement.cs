using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;

namespace Auton.Game.AI.Decks;

// Options, zones, positions, and the rows that set and turn any card.
public sealed partial class XerunetExecutor
{
    private const int GavelPrice = 1500;

    private static readonly int[] CardsToBanishWithGavel =
        [_CardId.GustOverTheTor, 63166095, 9726840, 5380979, 92714517, 6153210, 32548318, 30271097, 45171524, 81560239];

    public override int OnSelectOption(IList<int> options)
    {
        if (options.IndexOf(AIUtil.GetStringId(_CardId.CurtainsDrawnEarly, 1)) is >= 0 and var drawTwo) return drawTwo;
        var forbid = options.IndexOf(AIUtil.GetStringId(CardId.GavelBeforeBreakfast, 1));
        var banish = options.IndexOf(AIUtil.GetStringId(CardId.GavelBeforeBreakfast, 2));
        if (forbid >= 0 && banish >= 0)
            return Duel.CurrentChain is [.., var answered, _] && (WantsOwnCopy(answered.Id) || answered.IsCode(CardsToBanishWithGavel)) ? banish
                : forbid;
        return IsResolvingOwn(CardId.XerunetGardener) && options.Contains(SystemText.AddToHand)
            ? options.IndexOf(SystemText.AddToHand) : base.OnSelectOption(options);
    }

    public override bool OnSelectYesNo(int desc) => desc != AIUtil.GetStringId(CardId.DeepseamCaveIn, 0) && base.OnSelectYesNo(desc);

    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        if (player == 0 && location == CardLocation.MonsterZone)
        {
            var zones = ZoneOrder.ExtraZonesFirst(Bot);
            if (FirstFree(zones.Where(zone => !TrapMonsters.Contains(cardId) || !MayBeNegatedIn(zone))) is > 0 and var mask) return mask;
        }
        var isHound = IsResolvingOwn(CardId.XerunetStoneHound);
        if (!isHound && !IsResolvingOwn(CardId.XerunetStatueWalk)) return base.OnSelectPlace(cardId, player, location, available);
        return FirstFree(ShuffleList([0, 1, 2, 3, 4]).Where(zone => !isHound || !card10045474NegatedColumns.Contains(zone)));

        int FirstFree(IEnumerable<int> zones) => SpellZones.MaskOf(zones.Where(zone => (available & 1 << zone) != 0 && Bot.MonsterZone[zone] == null).Take(1));
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions)
    {
        if (NamedCard.Get(cardId) is not { } data) return base.OnSelectPosition(cardId, positions);
        var attack = data.Attack + cardId switch
        {
            CardId.EdgeauraReeveOfTheColdTarn => ReeveBonus,
            CardId.SteamPloughOfTenParishes when CanActivateMonsterEffect(CardAttribute.Earth) => 2000,
            _ => 0,
        };
        var defends = (data.Defense >= data.Attack && (IsBattleOver || IsEnemyTurn))
            || (IsEnemyTurn && Util.IsOneEnemyBetterThanValue(data.Attack, true))
            || Util.IsAllEnemyBetterThanValue(Math.Max(GetBotBestPower(true), attack), true);
        return defends ? CardPosition.FaceUpDefence : base.OnSelectPosition(cardId, positions);
    }

    /// <summary>True if the bot could still activate a trap of this name, which the Gavel's first option would forbid.</summary>
    private bool WantsOwnCopy(int id)
    {
        var isSet = Bot.GetSpells().Exists(card => card.IsCode(id) && !placedThisTurn.Contains(card));
        var isUnused = !WasUsed(id) && !HasOwnLink(id);
        return id switch
        {
            CardId.VorraneEviction => isUnused && (isSet || (Bot.HasInHand(id) && enemyUsedMonsterOffField)),
            _CardId.AFingerOnTheLips or CardId.XerunetStoneCat => isSet,
            CardId.NotInThisParish or CardId.VorraneInjunction => isUnused && (isSet || Bot.HasInHand(id)),
            CardId.VorraneObjection => isUnused && (isSet || (Bot.HasInHand(id) && Bot.GetGraveyardMonsters().Count == 0)),
            CardId.XerunetStoneHound => isSet && !WasUsed(id),
            _ => false,
        };
    }

    private bool MayBeNegatedIn(int column) =>
        card10045474NegatedColumns.Contains(column) || Bot.GetSpells().Exists(card => card.IsCode(_CardId.AFingerOnTheLips) && card.Sequence == column);

    private void SelectSpellZone(bool avoidAFingerOnTheLips)
    {
        if (Card.Location != CardLocation.SpellZone) AI.SelectPlace(SpellZones.Choose(Duel, Card, avoidAFingerOnTheLips, card10045474NegatedColumns));
    }

    /// <summary>Pre-loads the current card's zone. Always true.</summary>
    private bool Place(bool avoidNegation = true)
    {
        SelectSpellZone(avoidNegation);
        return true;
    }

    /// <summary>Flips face-down extra deck monsters.</summary>
    private bool ExtraMonsterRepos() => Card.IsFacedown() && Card.HasType(CardType.Fusion | CardType.Synchro | CardType.Xyz);

    /// <summary>Turns a monster to defense if every enemy monster beats the bot's best attack, and to attack otherwise.</summary>
    private bool MonsterRepos() => Positions.ShouldTurn(Util, Card);

    /// <summary>Sets two cards before anything is summoned, since the Statue Walk and the Gavel need them.</summary>
    private bool SpellSetFirst()
    {
        var setCount = Bot.GetSpells().Count(card => card.IsFacedown() && card.Sequence < 5);
        if (setCount > 1 || Bot.LifePoints <= GavelPrice) return false;
        var holdsGavel = Bot.HasInHand(CardId.GavelBeforeBreakfast);
        var isGavel = Card.IsCode(CardId.GavelBeforeBreakfast);
        if (setCount == 1 && holdsGavel && !Bot.HasInSpellZone(CardId.GavelBeforeBreakfast)
            && Bot.GetSpells().Exists(card => card.IsFacedown() && card.IsTrap()))
            return isGavel && Place();
        return GetSettableCards().Contains(Card) && (!holdsGavel || Card.IsTrap()) && Place(isGavel);
    }

    /// <summary>Sets the rest after the battle, and normal spells only if they must be set before they are activated.</summary>
    private bool SpellSet()
    {
        if (IsBattleAhead) return false;
        if (!IsUsableInEnemyTurn(Card))
        {
            return SpellZones.MustSetSpellsFirst(Duel) && Card.IsSpell() && !Bot.HasInSpellZone(Card.Id) && Place(false);
        }
        if (StaysInHand()) return false;
        AI.SelectPlace(SpellZones.ChooseForSet(Duel, Card));
        return true;
    }

    private static bool IsUsableInEnemyTurn(ClientCard card) => card.HasType(CardType.Trap | CardType.QuickPlay);

    private bool StaysInHand() => Card.Id switch
    {
        CardId.VorraneEviction or CardId.NotInThisParish or CardId.XerunetStoneHound or CardId.VorraneInjunction => HasSet(Card.Id),
        _CardId.AFingerOnTheLips => Bot.IsFieldEmpty() && Bot.Hand.Count < 7 && !Bot.Hand.Exists(card => IsUsableInEnemyTurn(card) && !card.IsCode(Card.Id)),
        CardId.VorraneObjection => (Bot.GetGraveyardMonsters().Count == 0 && Bot.GetMonsterCount() == 0) || HasSet(Card.Id),
        CardId.GavelBeforeBreakfast => Bot.LifePoints <= GavelPrice,
        CardId.XerunetStoneCat => !HasOtherContinuousTrap(Card) && !Bot.HasInHandOrInSpellZone(CardId.DeepseamCaveIn)
            && (Bot.GetMonsterCount() > 0 || Bot.Hand.Exists(card => card != Card && card.IsCode(TrapMonsters)) || TrapMonsters.Any(HasSet)),
        _ => false,
    };

    /// <summary>Lists the cards of the hand that lose nothing by being set early.</summary>
    private List<ClientCard> GetSettableCards() => Bot.Hand.FindAll(card => card.Id switch
    {
        CardId.VorraneEviction => !enemyUsedMonsterOffField,
        _CardId.AFingerOnTheLips or CardId.XerunetStare or CardId.GavelBeforeBreakfast => true,
        CardId.NotInThisParish or CardId.VorraneInjunction => Enemy.IsFieldEmpty(),
        CardId.DeepseamShaft => CanUseShaft() && card == Bot.Hand.Find(first => first.Id == card.Id),
        CardId.VorraneObjection => Bot.GetGraveyardMonsters().Count == 0,
        CardId.AskTheWayToTheFair => CheckRemainInDeck(CardId.XerunetStatueWalk) > 0 && CanSearch,
        CardId.XerunetStoneCat => HasOtherContinuousTrap(card),
        CardId.XerunetStoneHound => CheckRemainInDeck(CardId.XerunetStoneCat) > 0 || Bot.HasInHandOrInSpellZone(CardId.XerunetStoneCat),
        _ => false,
    });
}

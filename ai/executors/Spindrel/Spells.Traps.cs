using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// The Shuttle, the Darning, and the traps that are no Spindrel cards.
public sealed partial class SpindrelExecutor
{
    private const int GloamrigTurnstile = 94977269;

    private static readonly int[] ChangelingFirst =
        [CardId.SpindrelChangeling, CardId.SpindrelWeaver, CardId.SpindrelMoneySpider, CardId.SpindrelDoorcurtain, CardId.SpindrelUnpicker];

    private static readonly int[] SpiderFirst = [CardId.SpindrelMoneySpider, CardId.SpindrelWeaver, CardId.SpindrelChangeling, CardId.SpindrelDoorcurtain];

    private static readonly int[] WeaverFirst = [CardId.SpindrelWeaver, CardId.SpindrelMoneySpider, CardId.SpindrelChangeling, CardId.SpindrelDoorcurtain];

    private static readonly int[] SleepersByStrength =
    [
        CardId.KestrelAboveTheWeather, CardId.ScytheTailOfTheLongMeadow, CardId.OldManOfTheMoss, CardId.DoormanOfTheSnug,
        CardId.BeadleWithThreeStaves, CardId.StewardOfTheTwoStones, CardId.Card59934749, CardId.SpindrelGreatWheel, CardId.PianoTunersVan,
        CardId.SpindrelChangeling, CardId.SpindrelDoorcurtain,
    ];

    /// <summary>Flips to summon the Changeling, trades for the monster that the turn lacks, or saves a card that would be lost.</summary>
    private bool SpindrelShuttleEffect()
    {
        if (Util.ChainContainsCard(CardId.SpindrelShuttle) || Card.IsDisabled()) return false;
        if (Card.IsFacedown())
        {
            if (!Util.ChainContainPlayer(0) && ChangelingIsWaiting)
            {
                AI.SelectYesNo(false);
                return true;
            }
            if (!Bot.Hand.Exists(IsSpindrel) && !Bot.GetSpells().Concat(Bot.GetMonsters()).Any(IsFaceupSpindrel)) return false;
        }
        var canCallChangeling = (CanChangelingBeSummoned() || Card.IsFacedown()) && HasNotSpecialSummoned;
        if (IsEnemyTurn)
        {
            if (canCallChangeling && !Bot.HasInHand(CardId.SpindrelChangeling))
                return TradeUnpicker(CardId.SpindrelChangeling, CardId.SpindrelDoorcurtain) || Trade(ChangelingFirst);
        }
        else if (canCallChangeling) return Trade(ChangelingFirst);
        else if (!summoned && SummonToFetch() is { } order) return TradeUnpicker(order[..2]) || Trade(order);

        if (Duel.LastChainPlayer == 0 || !Choose(CardToRescue())) return false;
        AI.SelectNextCard(WeaverFirst);
        return true;
    }

    private int[]? SummonToFetch()
    {
        if (!Bot.HasInHandOrInGraveyard(CardId.SpindrelMoneySpider) && IsInDeck(CardId.SpindrelMoneySpider) && HasProblemToBounce()) return SpiderFirst;
        return !Bot.HasInHand(CardId.SpindrelWeaver) && IsInDeck(CardId.SpindrelWeaver) ? WeaverFirst : null;
    }

    private ClientCard? CardToRescue() =>
        Bot.GetSpells().Find(card => IsFaceupSpindrel(card) && (Util.IsChainTarget(card) || Util.ChainContainsCard(_CardId.HighWindOnWashingDay)))
        ?? Bot.GetMonsters().Find(card => IsFaceupSpindrel(card)
            && (Util.IsChainTarget(card) || Util.ChainContainsCard(CardId.NightWithoutStars) || (card.IsDisabled() && !IsSnarlWorking())));

    private bool TradeUnpicker(params int[] wanted)
    {
        if (!Choose(Bot.Hand.Find(card => card.IsCode(CardId.SpindrelUnpicker)))) return false;
        AI.SelectNextCard(wanted);
        return true;
    }

    private bool Trade(int[] wanted)
    {
        if (ChooseForShuttle(ShuttleCosts)) AI.SelectNextCard(wanted);
        else AI.SelectCard(wanted);
        return true;
    }

    private bool ChooseForShuttle(int[] ids) => Choose(
        Duel.CurrentChain.Find(card => card is { Controller: 0, Location: CardLocation.SpellZone } && card.IsCode(CardId.SpindrelDarning) && card.IsFaceup())
        ?? Bot.Hand.Find(card => card.IsCode(ids) && !(card.IsCode(CardId.SpindrelChangeling) && card == Util.GetLastChainCard()))
        ?? Bot.GetSpells().Concat(Bot.GetMonsters()).FirstOrDefault(card => card.IsFaceup() && card.IsCode(ids)));

    /// <summary>Revives the most useful monster; in the graveyard it returns a Snarl to the hand if the bot has none.</summary>
    private bool SpindrelDarningEffect()
    {
        if (Card.Location == CardLocation.Grave)
        {
            return !Util.ChainContainsCard([CardId.SpindrelUnpicker, CardId.SpindrelSnarl]) && !Bot.HasInHandOrInSpellZone(CardId.SpindrelSnarl)
                && ChooseIds(CardId.SpindrelSnarl);
        }
        if (Util.ChainContainsCard([CardId.SpindrelDarning, CardId.SpindrelShuttle])) return false;
        if (Duel.LastChainPlayer == 0 && !IsWheel(Util.GetLastChainCard())) return false;
        return SummonSuitsWheels && MonsterForDarning() is > 0 and var id && ChooseIds(id);
    }

    private int MonsterForDarning()
    {
        var hasUnpicker = Bot.HasInGraveyard(CardId.SpindrelUnpicker);
        var holdsChangeling = Bot.HasInHand(CardId.SpindrelChangeling);
        if (hasUnpicker && Enemy.HasInMonstersZone(GloamrigTurnstile)) return CardId.SpindrelUnpicker;
        if (ChangelingIsWorthReviving)
            return holdsChangeling && hasUnpicker && !IsInDeck(CardId.SpindrelUnpicker) ? CardId.SpindrelUnpicker : CardId.SpindrelChangeling;

        List<int> order = [CardId.SpindrelGreatWheel, CardId.SpindrelUnpicker, CardId.SpindrelMoneySpider, CardId.SpindrelWeaver];
        if (holdsChangeling && CanChangelingSummonFromDeck()) order.Add(CardId.SpindrelDoorcurtain);
        return order.Find(Bot.HasInGraveyard);
    }

    /// <summary>Activates, unless a copy is face-up and the last effect was the bot's own.</summary>
    private bool NoWordsAfterCurfewEffect() => !(Bot.HasInSpellZone(CardId.NoWordsAfterCurfew, faceUp: true) && Duel.LastChainPlayer == 0);

    /// <summary>Activates against an enemy spell, or in the end phase to summon a Changeling.</summary>
    private bool ByOrderNoSpellingEffect() =>
        Card.IsFaceup() || (Enemy.GetSpells().Exists(card => card.IsSpell()) && WouldResolve()) || (IsEnemyEndPhase && ChangelingIsWaiting);

    /// <summary>Always activates: summons the strongest monster that the Changeling's restriction allows.</summary>
    private bool LetSleepingThingsLieEffect()
    {
        var facesSpells = Enemy.HasInSpellZoneOrInGraveyard(KnownCards.Aerolances);
        var id = SleepersByStrength.OrderByDescending(id => facesSpells && id == CardId.OldManOfTheMoss)
            .FirstOrDefault(id => Bot.HasInExtra(id) && (IsSpindrel(id) || !changelingSummonedFromDeck));
        if (id == 0) return true;
        summonedOther |= !IsSpindrel(id);
        return ChooseIds(id);
    }

    /// <summary>Activates Fair Shares whenever it would resolve.</summary>
    private bool FairSharesAtClosingTimeEffect() => WouldResolve();

    /// <summary>Activates against two lasting cards, in the end phase, or before its own removal.</summary>
    private bool GritInBothEyesEffect()
    {
        if (!WouldResolve()) return false;
        var spells = Shuffles.Fair(Enemy.GetSpells());
        var lasting = spells.FindAll(card => card.IsFaceup() && card.HasType(CardType.Equip | CardType.Pendulum | CardType.Field | CardType.Continuous));
        var isDue = lasting.Count > 1 || Duel.Phase == DuelPhase.End || Util.IsChainTarget(Card) || IsEnemyLastLink(_CardId.HighWindOnWashingDay);
        if (!isDue || spells.Count == 0) return false;
        AI.SelectCard(lasting.Union(spells.Where(card => card.IsFacedown())).Union(spells).ToList());
        return true;
    }
}

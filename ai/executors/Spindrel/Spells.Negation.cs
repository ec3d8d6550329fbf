using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// Counter traps, the Snarl, and the cards that answer from the hand.
public sealed partial class SpindrelExecutor
{
    private static readonly int[] OldManCostOrder =
    [
        _CardId.HighWindOnWashingDay, CardId.WellOfForgetting, CardId.RuntOfTheLitter, CardId.WillOTheDitch, CardId.WrenBehindTheChimney,
        CardId.SpoilsportOnTheStile, CardId.MothAtTheWindow, CardId.SpindrelShuttle, CardId.TheLastWord, CardId.TheQuietBell, CardId.ByOrderNoSpelling,
        CardId.GritInBothEyes, CardId.FairSharesAtClosingTime, CardId.LetSleepingThingsLie, CardId.AFingerOnTheLips, CardId.SpindrelWeaver,
    ];

    /// <summary>Negates a summon or a monster effect, unless the Snarl makes the effect harmless.</summary>
    private bool TheQuietBellEffect() => IsWorthAnswering() && DefaultCard40605147() && WouldResolve(true);

    /// <summary>Negates a summon, or a spell or trap that would resolve.</summary>
    private bool TheLastWordEffect()
    {
        if (Util.IsChainTargetOnly(Card) && (Bot.HasInHand(CardId.SpindrelChangeling) || CanChangelingSummonFromDeck())) return false;
        if (!IsWorthAnswering() || !DefaultCard41420027() || !WouldResolve(true)) return false;
        return Util.GetLastChainCard() is not { } last || last.IsMonster() || WouldResolve(false, last);
    }

    /// <summary>Negates with the Snarl before the Finger is used, if the opponent has a stronger monster.</summary>
    private bool SpindrelSnarlEffectFirst() => Util.GetOneEnemyBetterThanMyBest(true) != null && SpindrelSnarlEffect();

    /// <summary>Negates any monster effect that is worth it, and pays with the least important card.</summary>
    private bool SpindrelSnarlEffect()
    {
        if (!IsEffect(1) || IsSilenced || !IsWorthAnswering() || Negation.IsNotWorthNegating(Util) || ShouldPlaySnarl()) return false;
        var otherSnarl = Bot.GetSpells().Find(card => card != Card && card.IsCode(CardId.SpindrelSnarl) && card.IsFaceup());
        if ((Card.IsFacedown() || !Card.IsDisabled()) && Choose(otherSnarl)) return true;
        return (WheelZones.Any() && Choose(Bot.GetMonsters().Find(IsUselessToWheels))) || ChooseIds([.. SnarlCostOrder()]);
    }

    private bool IsUselessToWheels(ClientCard card) =>
        IsFaceupSpindrel(card) && !(IsWheel(card) && IsFaceupSpindrel(PartnerOfWheelIn(card.Sequence))) && !IsUnderWheel(card.Sequence);

    private IEnumerable<int> SnarlCostOrder()
    {
        var darningIsChained = Util.ChainContainsCard(CardId.SpindrelDarning);
        (int Id, bool Applies)[] order =
        [
            (CardId.SpindrelDarning, darningIsChained),
            (CardId.SpindrelSnarl, !Card.IsDisabled()),
            (CardId.SpindrelChangeling, true),
            (CardId.SpindrelWeaver, true),
            (CardId.SpindrelDoorcurtain, true),
            (CardId.SpindrelMoneySpider, spiderSearched),
            (CardId.SpindrelUnpicker, unpickerBounced),
            (CardId.SpindrelGreatWheel, WheelZones.Any(zone => !IsSpindrel(PartnerOfWheelIn(zone)))),
            (CardId.SpindrelUnpicker, !unpickerBounced),
            (CardId.SpindrelMoneySpider, !spiderSearched),
            (CardId.SpindrelDarning, !darningIsChained),
        ];
        return order.Where(row => row.Applies).Select(row => row.Id);
    }

    /// <summary>Flips the Snarl to protect an effect, to summon the Changeling, or to give another Spindrel card what it needs.</summary>
    private bool PlaySpindrelSnarl()
    {
        if ((Util.GetLastChainCard() is { Controller: 0 } last && last.IsTrap()) || IsEffect(1)) return false;
        if ((Util.IsChainTarget(Card) && Card.IsFacedown()) || ShouldPlaySnarl()) return true;
        if (HasNotSpecialSummoned && (Bot.HasInHand(CardId.SpindrelChangeling) || Bot.HasInSpellZone(CardId.SpindrelShuttle)) && SummonSuitsWheels) return true;

        var family = Bot.GetMonsters().FindAll(IsFaceupSpindrel);
        var unpickerLacksCost = !unpickerBounced && family.FindAll(card => !IsWheel(card)) is [{ Id: CardId.SpindrelUnpicker }];
        return unpickerLacksCost || (family.Exists(card => card.IsDisabled()) && !IsSnarlWorking())
            || (IsBattlePhase && Bot.HasInHand(CardId.SpindrelDoorcurtain) && EnemyIsStronger);
    }

    /// <summary>Negates a monster; once set, also for a card in its column, before its removal, or to summon the Changeling.</summary>
    private bool AFingerOnTheLipsEffect()
    {
        if (!IsWorthAnswering() || !WouldResolve()) return false;
        var threat = Enemy.GetMonsters().Find(CardExtension.IsMonsterShouldBeDisabledBeforeItUseEffect);
        if (Duel.LastChainPlayer != 0 && threat != null) return PlayFingerAt(threat);

        var last = Util.GetLastChainCard();
        var isBait = IsEnemyEndPhase && ChangelingIsWaiting;
        if (last == null && !isBait) return false;
        var strongest = StrongestEnemiesFirst.Find(card => card.IsFaceup() && CardQueries.IsOpenToTraps(card));
        if (Card.Location == CardLocation.SpellZone && strongest != null && (ColumnNegation.IsDue(Util, Card) || isBait)) return PlayFingerAt(strongest);

        if (!isBait && !(last is { Controller: 1, Location: CardLocation.MonsterZone } && !last.IsDisabled() && CardQueries.IsOpenToTraps(last))) return false;
        return !(Negation.IsNotWorthNegating(Util) && last?.Location == CardLocation.MonsterZone) && PlayFingerAt(last ?? strongest);
    }

    private bool PlayFingerAt(ClientCard? target)
    {
        AI.SelectCard(target);
        if (SpellZones.IndexOf(Bot, Card) is >= 0 and var column) negatedColumns.Add(column);
        return Card.Location != CardLocation.Hand || Place();
    }

    /// <summary>Answers any effect of the opponent.</summary>
    private bool HandTrapEffect()
    {
        if (IsNegated) return false;
        if (Card.IsCode(CardId.WrenBehindTheChimney) && Util.GetLastChainCard() is { Location: CardLocation.Hand } last && last.HasSetcode(_Setcode.Set286))
            return false;
        if (Card.IsCode(CardId.WillOTheDitch) && Card.Location == CardLocation.Hand && Bot.HasInMonstersZone(CardId.WillOTheDitch)) return false;
        return Duel.LastChainPlayer == 1;
    }

    /// <summary>Activates the Moth in the opponent's turn.</summary>
    private bool MothAtTheWindowEffect() => DefaultCard23434538();

    /// <summary>Negates any spell or trap of the opponent.</summary>
    private bool OldManOfTheMossEffect() => Duel.LastChainPlayer != 0 && ChooseIds(OldManCostOrder);

    /// <summary>Activates once the opponent's field shows which extra deck monster comes next.</summary>
    private bool SpoilsportOnTheStileEffect() => !IsNegated && PredictExtraDeckMonster() is > 0 and var id && ChooseIds(id);

    private int PredictExtraDeckMonster()
    {
        var monsters = Enemy.GetMonsters();
        var playsAerolance = Enemy.HasInMonstersZone(
            [CardId.AerolanceKindling, CardId.AerolanceDrizzle, CardId.AerolanceCrosswind, CardId.AerolancePilot, CardId.AerolanceToken]);
        var hasFourLinks = monsters.Sum(LinkPlans.RatingOf) >= 4;
        (int Id, bool IsLikely)[] guesses =
        [
            (CardId.AerolanceKindling, playsAerolance),
            (CardId.AerolanceDrizzle, playsAerolance),
            (CardId.StewardOfTheTwoStones, monsters.Count(card => card.HasType(CardType.Pendulum)) >= 2 && IsUnplayed(CardId.StewardOfTheTwoStones)),
            (CardId.Card59934749, monsters.Count(card => card.HasRace(CardRace.Warrior)) >= 2 && IsUnplayed(CardId.Card59934749)),
            (CardId.PianoTunersVan, monsters.Count > 1 && monsters.Exists(card => card.IsTuner()) && !Enemy.HasInMonstersZone(CardId.PianoTunersVan)),
            (CardId.CinderlingOnTheCandleEnd, monsters.Exists(card => card.Level == 1 && !card.HasType(CardType.Link | CardType.Xyz))
                && !Enemy.HasInHandOrInMonstersZoneOrInGraveyard(CardId.CinderlingOnTheCandleEnd)),
            (CardId.SpindrelGreatWheel, monsters.Exists(IsSpindrel)),
            (CardId.ScytheTailOfTheLongMeadow, hasFourLinks && IsUnplayed(CardId.ScytheTailOfTheLongMeadow)
                && Bot.HasInMonstersZone([CardId.KestrelAboveTheWeather, CardId.OldManOfTheMoss])),
            (CardId.DoormanOfTheSnug, hasFourLinks && IsUnplayed(CardId.DoormanOfTheSnug)),
        ];
        return guesses.FirstOrDefault(row => row.IsLikely && Bot.HasInExtra(row.Id) && !Enemy.HasInBanished(row.Id)).Id;

        bool IsUnplayed(int id) => !Enemy.HasInMonstersZoneOrInGraveyard(id);
    }
}

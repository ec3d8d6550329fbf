using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// The effects of the Spindrel monsters, and the normal summons.
public sealed partial class SpindrelExecutor
{
    private const int BadLightForReading = 82732705;

    private bool WantsChangeling =>
        !Bot.HasInHandOrHasInMonstersZone(CardId.SpindrelChangeling) && IsInDeck(CardId.SpindrelChangeling) && CanChangelingBeSummoned();

    /// <summary>True if the Changeling, once revived, can summon a monster from the deck.</summary>
    private bool ChangelingIsWorthReviving => CanChangelingSummonFromDeck() && Bot.HasInGraveyard(CardId.SpindrelChangeling) && IsAnySpindrelInDeck();

    private bool NeedsFromDeck(int trap) => !Bot.HasInHandOrInSpellZone(trap) && IsInDeck(trap);

    /// <summary>Negates the opponent's effect, unless a neighboring Wheel should; always searches.</summary>
    private bool SpindrelGreatWheelEffect()
    {
        if (Card.Location == CardLocation.MonsterZone && Duel.LastChainPlayer != 0 && !IsSilenced)
        {
            if ((Util.GetLastChainCard() is { } last && !WouldResolve(false, last)) || !IsWorthAnswering()) return false;
            return !(PartnerOfWheelIn(GetSequence(Card)) is { } partner && IsWheel(partner) && IsSpindrel(PartnerOfWheelIn(partner.Sequence)));
        }
        if (IsEffect(0)) return false;
        wheelSearched = true;
        return ChooseIds(WheelSearchOrder());
    }

    private int[] WheelSearchOrder()
    {
        if (Enemy.HasInSpellZone(BadLightForReading) && Bot.GetRemainingCount(CardId.SpindrelSnarl, 3) > 0 && !Bot.HasInHandOrInSpellZone(CardId.SpindrelSnarl))
            return [CardId.SpindrelSnarl];
        if (IsOwnTurn && !summoned && IsInDeck(CardId.SpindrelWeaver)) return [CardId.SpindrelWeaver];
        if (WantsChangeling) return [CardId.SpindrelChangeling];
        if (!Bot.HasInHand(CardId.SpindrelWeaver) && IsInDeck(CardId.SpindrelWeaver)) return [CardId.SpindrelWeaver];
        if (NeedsFromDeck(CardId.SpindrelDarning)) return [CardId.SpindrelDarning];
        if (NeedsFromDeck(CardId.SpindrelSnarl)) return [CardId.SpindrelSnarl];
        return
        [
            CardId.SpindrelMoneySpider, CardId.SpindrelDoorcurtain, CardId.SpindrelWeaver, CardId.SpindrelChangeling, CardId.SpindrelDarning,
            CardId.SpindrelSnarl, CardId.SpindrelUnpicker,
        ];
    }

    /// <summary>Returns a card to the hand after its attack; always searches.</summary>
    private bool SpindrelMoneySpiderEffect()
    {
        if (IsEffect(0) || (ActivateDescription == -1 && Card.Location == CardLocation.MonsterZone))
        {
            spidersThatAttacked.Add(Card);
            return Choose(FindProblematicCard(true) ?? Util.GetOneEnemyBetterThanMyBest(true, true)
                ?? Shuffles.Fair(Enemy.GetSpells()).FirstOrDefault() ?? FindBestEnemyCard());
        }
        spiderSearched = true;
        return ChooseIds(SpiderSearchOrder());
    }

    private int[] SpiderSearchOrder()
    {
        var holdsWeaver = Bot.HasInHand(CardId.SpindrelWeaver);
        var hasSetTrap = Bot.GetSpells().Exists(card => card.IsFacedown() && !card.IsCode(CardId.LetSleepingThingsLie));
        if (IsOwnTurn && !summoned && !holdsWeaver && IsInDeck(CardId.SpindrelWeaver)) return [CardId.SpindrelWeaver];
        if (WantsChangeling && (IsOwnTurn || (CanChangelingSummonFromDeck() && hasSetTrap))) return [CardId.SpindrelChangeling];
        return (IsOwnTurn && holdsWeaver) || !IsInDeck(CardId.SpindrelWeaver)
            ? [CardId.SpindrelDoorcurtain, CardId.SpindrelWeaver, CardId.SpindrelChangeling, CardId.SpindrelUnpicker]
            : [CardId.SpindrelWeaver];
    }

    /// <summary>Returns a threat at once, a stronger enemy in battle, and anything in the bot's turn or an end phase. Always recovers a trap.</summary>
    private bool SpindrelUnpickerEffect()
    {
        if (!IsEffect(0))
        {
            unpickerRecycled = true;
            var wantsDarning = !Bot.HasInHandOrInSpellZone(CardId.SpindrelDarning) && Bot.HasInGraveyard(CardId.SpindrelDarning);
            return ChooseIds(wantsDarning ? CardId.SpindrelDarning : CardId.SpindrelSnarl);
        }
        var own = CardToTakeBack();
        var answersOwnLink = Duel.LastChainPlayer == 0;
        if (FindProblematicCard(true) is { } problem && !answersOwnLink && !CanMoneySpiderAttack()) return Bounce(own, problem);
        if (IsBattlePhase) return !answersOwnLink && BounceInBattle(own);
        var waits = Duel.Phase == DuelPhase.End ? answersOwnLink : IsEnemyTurn || (Duel.Phase < DuelPhase.Main2 && summoned && own?.IsMonster() == true);
        return !waits && FindBestEnemyCard() is { } target && Bounce(own, target);
    }

    private ClientCard? CardToTakeBack()
    {
        var traps = Bot.GetSpells().FindAll(IsFaceupSpindrel);
        var snarl = traps.FindLast(card => card.IsCode(CardId.SpindrelSnarl));
        var snarlIsSpare = IsOwnTurn || Bot.SpellZone.GetCardCount(CardId.SpindrelSnarl) > 1;
        var monsters = WeakestMonstersFirst.FindAll(card => IsFaceupSpindrel(card) && card != Card);
        return (snarlIsSpare ? snarl : null)
            ?? traps.FindLast(card => card.IsCode(CardId.SpindrelDarning))
            ?? traps.Concat(monsters).LastOrDefault(card => Duel.LastChainPlayer != 0 && Util.IsChainTarget(card))
            ?? monsters.Find(card => card.IsCode(CardId.SpindrelChangeling))
            ?? monsters.Find(card => !IsWheel(card));
    }

    private bool BounceInBattle(ClientCard? own)
    {
        if (Util.ChainContainsCard(CardId.CinderlingOnTheCandleEnd) || Bot.HasInHand(CardId.SpindrelDoorcurtain)) return false;
        if (Bot.BattlingMonster is not { } fighter || Enemy.BattlingMonster is not { } foe || foe.GetDefensePower() < fighter.GetDefensePower()) return false;
        return Bounce(
            Bot.GetMonsters().Find(card => card.IsCode(CardId.SpindrelDoorcurtain)) ?? own,
            StrongestEnemiesFirst.Find(card => card.IsAttack() && CardQueries.CanBeTargeted(card, true, CardType.Monster)) ?? foe);
    }

    private bool Bounce(ClientCard? own, ClientCard target)
    {
        AI.SelectCard(own);
        AI.SelectNextCard(target);
        unpickerBounced = true;
        return true;
    }

    /// <summary>Summons the Changeling from the hand if it can still summon another monster from the deck.</summary>
    private bool SpindrelChangelingEffectInHand()
    {
        if (!CanChangelingSummonFromDeck() || Card.Location != CardLocation.Hand) return false;
        changelingCameFromHand = true;
        if (IsEnemyTurn && EnemyIsStronger) AI.SelectPosition(CardPosition.FaceUpDefence);
        return true;
    }

    /// <summary>Always summons a monster from the deck.</summary>
    private bool SpindrelChangelingEffectToSummon()
    {
        if (Card.Location == CardLocation.Hand) return false;
        changelingSummonedFromDeck = true;
        return ChooseIds(MonsterForChangeling());
    }

    private int MonsterForChangeling()
    {
        var hasProblem = FindProblematicCard(true) != null;
        if (Duel is { Player: 1, Phase: >= DuelPhase.Main2 } && !hasProblem && IsInDeck(CardId.SpindrelMoneySpider)) return CardId.SpindrelMoneySpider;
        if (!unpickerBounced && !Bot.HasInMonstersZone(CardId.SpindrelUnpicker) && IsInDeck(CardId.SpindrelUnpicker) && (hasProblem || IsEnemyTurn))
            return CardId.SpindrelUnpicker;
        if (!spiderSearched && !Bot.HasInMonstersZone(CardId.SpindrelMoneySpider) && IsInDeck(CardId.SpindrelMoneySpider))
            return CardId.SpindrelMoneySpider;
        return IsInDeck(CardId.SpindrelDoorcurtain) ? CardId.SpindrelDoorcurtain : CardId.SpindrelWeaver;
    }

    /// <summary>Stops a harmful attack; on the field it negates any card that has an effect.</summary>
    private bool SpindrelDoorcurtainEffect()
    {
        if (Card.Location != CardLocation.Hand)
        {
            return Choose(FindProblematicCard(false) ?? Shuffles.Fair(Enemy.GetSpells()).Find(IsWorking)
                ?? Shuffles.Fair(Enemy.GetMonsters()).Find(card => IsWorking(card) && CardQueries.CanBeTargeted(card, true, CardType.Monster)));
        }
        if (!IsBattlePhase || Util.ChainContainsCard(CardId.CinderlingOnTheCandleEnd)) return false;
        if (Bot.BattlingMonster is { } fighter
            && (Enemy.BattlingMonster is not { } foe || (foe.Attack < fighter.GetDefensePower() && !foe.IsMonsterDangerous()))) return false;
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Always sets a trap; trades a spare card for a monster of the graveyard that is worth it.</summary>
    private bool SpindrelWeaverEffect()
    {
        if (ActivateDescription == -1)
        {
            AI.SelectPlace(SelectSetPlace());
            return NeedsFromDeck(CardId.SpindrelSnarl)
                ? ChooseIds(CardId.SpindrelSnarl, CardId.SpindrelDarning)
                : ChooseIds(CardId.SpindrelDarning, CardId.SpindrelSnarl);
        }
        if (IsSilenced || (Util.IsTurn1OrMain2() ? RevivalAfterBattle() : RevivalBeforeBattle()) is not var (revived, keepsWeaver)) return false;

        var hasSpareSnarl = Bot.HasInSpellZone(CardId.SpindrelSnarl, faceUp: true) && Bot.Hand.Concat(Bot.GetSpells()).GetCardCount(CardId.SpindrelSnarl) > 1;
        if (hasSpareSnarl) AI.SelectCard(CardId.SpindrelSnarl);
        else if (!Choose(WeakestMonstersFirst.Find(card => IsSpindrel(card) && !(keepsWeaver && card == Card)))) return false;
        AI.SelectNextCard(revived);
        if (revived == CardId.SpindrelMoneySpider && Util.IsTurn1OrMain2()) AI.SelectPosition(CardPosition.FaceUpDefence);
        weaverRevived = true;
        return true;
    }

    private (int Id, bool KeepsWeaver)? RevivalBeforeBattle()
    {
        if (Bot.HasInGraveyard(CardId.SpindrelMoneySpider) && (HasProblemToBounce() || (Enemy.GetMonsterCount() <= 1 && Enemy.GetFieldCount() > 0)))
            return (CardId.SpindrelMoneySpider, false);
        var hasCompany = Bot.GetSpells().Concat(Bot.GetMonsters()).Any(card => card != Card && IsFaceupSpindrel(card));
        var wheelWins = Util.GetProblematicEnemySpell() == null && Util.GetOneEnemyBetterThanValue(3100, true) == null;
        return hasCompany && wheelWins && Bot.HasInGraveyard(CardId.SpindrelGreatWheel)
            ? (CardId.SpindrelGreatWheel, Util.GetOneEnemyBetterThanMyBest(true) != null)
            : null;
    }

    private (int Id, bool KeepsWeaver)? RevivalAfterBattle()
    {
        if (!spiderSearched && !Bot.HasInMonstersZone(CardId.SpindrelMoneySpider) && Bot.HasInGraveyard(CardId.SpindrelMoneySpider))
            return (ChangelingIsWorthReviving && IsInDeck(CardId.SpindrelMoneySpider) ? CardId.SpindrelChangeling : CardId.SpindrelMoneySpider, false);
        if (ChangelingIsWorthReviving) return (CardId.SpindrelChangeling, false);
        if (Bot.HasInGraveyard(CardId.SpindrelGreatWheel))
            return (CardId.SpindrelGreatWheel, Bot.GetMonsterCount() < 2 && !Bot.HasInHand(CardId.SpindrelChangeling));
        var unpickerHasCost = Bot.Hand.Exists(card => IsSpindrel(card) && (card.IsTrap() || (card.IsMonster() && !summoned)))
            || Bot.GetSpells().Concat(Bot.GetMonsters()).Any(card => card != Card && IsSpindrel(card));
        return unpickerHasCost && Bot.HasInGraveyard(CardId.SpindrelUnpicker) ? (CardId.SpindrelUnpicker, false) : null;
    }

    /// <summary>Uses the normal summon, unless the field has to stay as it is for Fair Shares.</summary>
    private bool SummonIf(bool isWanted)
    {
        if (!isWanted || IsFairSharesPlanned()) return false;
        summoned = true;
        return true;
    }

    /// <summary>Summons the Money Spider, unless the Weaver can be summoned and revive another one.</summary>
    private bool SpindrelMoneySpiderSummon() =>
        SummonIf(!(Bot.HasInHand(CardId.SpindrelWeaver) && Bot.HasInGraveyard(CardId.SpindrelMoneySpider) && !weaverRevived));

    /// <summary>Summons the Weaver whenever possible.</summary>
    private bool SpindrelWeaverSummon() => SummonIf(true);

    /// <summary>Summons a tuner as link material if a link monster can then beat the opponent's best.</summary>
    private bool SpoilsportOnTheStileSummon()
    {
        if (HasBlockingExtraMonster || changelingSummonedFromDeck || FaceupMonsters.Count == 0) return false;
        if (!FacesAerolance)
        {
            var linkRating = Bot.GetMonsterCount() + (Bot.HasInExtra(CardId.PianoTunersVan) ? 1 : 0) + 1;
            if (EnemyPower == 0 || EnemyPower < BotPower || (linkRating <= 3 && EnemyPower >= BeadleAttack)) return false;
            if (!Bot.HasInExtra([CardId.BeadleWithThreeStaves, CardId.ScytheTailOfTheLongMeadow])) return false;
        }
        if (!SummonIf(true)) return false;
        AI.SelectPlace(LeftExtraZone);
        return true;
    }

    /// <summary>Summons the Unpicker for the last attack, or if there is a card that it can return to the hand.</summary>
    private bool SpindrelUnpickerSummon() => (IsLethal(800) && !IsFairSharesPlanned())
        || SummonIf(Bot.GetSpells().Concat(Bot.GetMonstersInMainZone()).Concat(Bot.Hand.Where(card => card.IsTrap())).Any(IsSpindrel));

    /// <summary>Summons the Changeling for the last attack, or if another card can take it off the field again.</summary>
    private bool SpindrelChangelingSummon() => (IsLethal(1200) && !IsFairSharesPlanned())
        || SummonIf(Bot.HasInMonstersZone(CardId.SpindrelUnpicker) || Bot.HasInHandOrInSpellZone(CardId.SpindrelShuttle));
}

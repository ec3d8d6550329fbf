using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CreedmarkExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The cards that search the deck, and the two ritual spells.
public sealed partial class CreedmarkExecutor
{
    private static readonly int[] SecondSearchOrder =
    [
        CreedmarkPenance, CreedmarkNovice, CreedmarkJumbleSale, CreedmarkParson, CreedmarkVerger, CreedmarkSaint, CreedmarkUnveiling,
        CreedmarkRollOfTheDeparted,
    ];

    private static readonly int[] WorthSendingOnce = [BrassEagleFlown, CreedmarkAbbess, KorvathInAshes, DragonOfTheChoirLoft, LodgerWhoIsNeverIn];

    /// <summary>Always activates the Notice.</summary>
    private bool NoticeOnTheChurchDoorEffect()
    {
        if (!IsBeingPlayed) return true;
        RecordUse();
        SelectSpellZone();
        return true;
    }

    /// <summary>Summons the Novice if her search can still be used.</summary>
    private bool CreedmarkNoviceSummon()
    {
        if (enemyUsedWaspInTheJam || WouldBeNegated() || WasUsed(Card.Id)) return false;
        summoned = true;
        return true;
    }

    /// <summary>Activates the Novice from the hand for her search or to enable the Verger; on the field if there is something left to search for.</summary>
    private bool CreedmarkNoviceEffect()
    {
        if (WouldBeNegated()) return false;
        if (Card.Location == CardLocation.Hand) return !WasUsed(Card.Id) && (VergerNeedsCompany || !(ShouldStopSummoning() || enemyUsedWaspInTheJam));
        if (Card.Location != CardLocation.MonsterZone || NoviceSearch() is not { } wanted) return false;
        AI.SelectCard(wanted);
        RecordUse();
        BanExtraSummons(1);
        return true;
    }

    private int? NoviceSearch()
    {
        var isForEnemyTurn = IsEnemyTurn != (Duel.Phase == DuelPhase.End);
        if (isForEnemyTurn && !Bot.HasInHand(CreedmarkVerger) && IsInDeck(CreedmarkVerger)) return CreedmarkVerger;
        if (IsAhead() && enemyUsedMothAtTheWindow && FirstMissingCard() is { } missing) return missing;

        var isSaleAvailable = CanPlayJumbleSale() && !WasUsed(CreedmarkJumbleSale) && IsInDeck(CreedmarkJumbleSale)
            && !Bot.HasInHand(CreedmarkJumbleSale);
        if (isSaleAvailable && (Enemy.GetMonsterCount() > 0 || GetMissingRitualCards().Count > 0)) return CreedmarkJumbleSale;
        return IsParsonWorthSearching ? CreedmarkParson : FirstMissingCard();
    }

    private int? FirstMissingCard()
    {
        List<int> order =
            [CreedmarkPenance, CreedmarkVerger, CreedmarkParson, CreedmarkSaint, CreedmarkRollOfTheDeparted, CreedmarkUnveiling, CreedmarkJumbleSale];
        if (CanPlayJumbleSale()) order.Insert(2, CreedmarkJumbleSale);
        return order.Find(id => !Bot.HasInHandOrInSpellZone(id) && IsInDeck(id)) is not 0 and var found ? found : null;
    }

    private bool CanPlayJumbleSale() => CheckRemainInDeck(CreedmarkSaint, CreedmarkUnveiling, CreedmarkRollOfTheDeparted) > 0;

    /// <summary>Plays the Jumble Sale for two searches, for a missing ritual card or together with the Saint. Always uses it on the field.</summary>
    private bool CreedmarkJumbleSaleEffect() => !WouldBeNegated() && (IsBeingPlayed ? PlayJumbleSale() : UseJumbleSale());

    private bool PlayJumbleSale()
    {
        var needed = GetMissingRitualCards();
        var searchesTwice = Enemy.GetMonsterCount() > 0;
        if (!searchesTwice && needed.Count == 0 && !FaceupMonsters.Exists(card => card.HasType(CardType.Ritual) && IsCreedmark(card))) return false;

        SelectSpellZone();
        AI.SelectYesNo(true);
        RecordUse();
        if (searchesTwice && needed.Count == 0 && IsInDeck(CreedmarkSaint) && CheckRemainInDeck(CreedmarkUnveiling, CreedmarkRollOfTheDeparted) > 0)
        {
            AI.SelectCard(CreedmarkSaint);
            AI.SelectNextCard(CreedmarkUnveiling, CreedmarkRollOfTheDeparted);
            return true;
        }
        AI.SelectCard(searchesTwice && needed.Count == 0 ? [CreedmarkSaint, CreedmarkUnveiling, CreedmarkRollOfTheDeparted] : needed);
        if (searchesTwice) ChooseSecondSearch();
        return true;
    }

    private void ChooseSecondSearch()
    {
        var hasExtra = HasExtraOnField();
        if (IsNoviceAvailable && (hasExtra || !summoned)) AI.SelectNextCard(CreedmarkNovice);
        else if (IsParsonWorthSearching) AI.SelectNextCard(CreedmarkParson);
        else if (IsInDeck(CreedmarkVerger) && !Bot.HasInHand(CreedmarkVerger) && hasExtra && HasFaceupCreedmark) AI.SelectNextCard(CreedmarkVerger);
        else if (Array.Find(SecondSearchOrder, id => IsInDeck(id)) is not 0 and var any) AI.SelectNextCard(any);
    }

    private bool UseJumbleSale()
    {
        var hasOwnUse = (Bot.HasInExtra(AuntWhoSlamsTheDoor) && GetNormalEnemyTargetList().Count > 0)
            || WorthSendingOnce.Any(id => Bot.HasInExtra(id) && IsFresh(id));
        var sendsFromEnemy = !hasOwnUse || WouldBeBanished() || (!checkedEnemyExtra && Enemy.ExtraDeck.Count > 0)
            || (Enemy.HasInMonstersZone(CuckooInTheVestry) && fearsTwoMonsters);
        AI.SelectOption(sendsFromEnemy ? 1 : 0);
        isJumbleSaleResolving = true;
        usedJumbleSales.Add(Card);
        return true;
    }

    /// <summary>Activates the Alms if there is a monster to fetch and an extra deck card strong enough to pay for it.</summary>
    private bool AlmsFromTheCryptEffect()
    {
        if (WouldBeNegated() || WouldBeBanished()) return false;
        var hasNovice = Bot.HasInGraveyard(CreedmarkNovice) || IsInDeck(CreedmarkNovice);
        (int Id, int Attack, bool IsWanted)[] plans =
        [
            (CreedmarkNovice, 1500, hasNovice && IsUsable(CreedmarkNovice) && !Bot.HasInHand(CreedmarkNovice) && (HasExtraOnField() || !summoned)),
            (CreedmarkParson, 1500, IsInDeck(CreedmarkParson) || (IsUsable(CreedmarkParson) && Bot.HasInGraveyard(CreedmarkParson))),
            (CreedmarkVerger, 2500, IsInDeck(CreedmarkVerger)
                || (!Bot.HasInHand(CreedmarkVerger) && HasFaceupCreedmark && Bot.HasInGraveyard(CreedmarkVerger))),
            (CreedmarkNovice, 1500, hasNovice),
        ];
        foreach (var (id, attack, isWanted) in plans)
        {
            if (!isWanted || RecordSent(GetExtraToSend(attack)) is not { } price) continue;
            AI.SelectCard(price);
            if (Bot.Graveyard.Find(card => card.IsCode(id)) is { } buried) AI.SelectNextCard(buried);
            else AI.SelectNextCard(id);
            return PlayAndGiveUpExtraDeck();
        }
        return false;

        bool IsUsable(int id) => !WasUsed(id) && !CheckCard24224830(id);
    }

    /// <summary>Activates the Unveiling if the Abbess can be sent from the extra deck as the whole tribute.</summary>
    private bool CreedmarkUnveilingEffect()
    {
        if (WouldBeNegated() || !Bot.HasInExtra(CreedmarkAbbess)) return false;
        AI.SelectYesNo(true);
        AI.SelectCard(CreedmarkSaint);
        AI.SelectNextCard(CreedmarkAbbess);
        extraSentThisTurn.Add(CreedmarkAbbess);
        return PlayAndGiveUpExtraDeck();
    }

    /// <summary>Activates the Unveiling without the Abbess: set monsters and at most one other supply the levels.</summary>
    private bool CreedmarkUnveilingEffectLater()
    {
        if (WouldBeNegated() || Bot.HasInExtra(CreedmarkAbbess) || Bot.HasInMonstersZone(CreedmarkSaint, faceUp: true)) return false;
        if (Bot.Hand.Find(card => card.IsCode(CreedmarkSaint)) is not { } saint) return false;
        var others = HighestLevelFirst(FaceupMonsters.Where(card => !card.HasType(CardType.Xyz | CardType.Link)))
            .Concat(HighestLevelFirst(Bot.Hand.Where(card => card.IsMonster() && card != saint)));
        var candidates = HighestLevelFirst(FacedownMonsters(Bot).Where(card => !card.HasType(CardType.Xyz))).Concat(others.Take(1));
        if (TakeRitualLevels(candidates) is not { } tributes) return false;
        AI.SelectYesNo(false);
        AI.SelectCard(CreedmarkSaint);
        AI.SelectNextCard(tributes);
        return PlayAndGiveUpExtraDeck();
    }

    /// <summary>Activates the Roll if the graveyard has enough levels for the Saint, without monsters that can still use their own effects.</summary>
    private bool CreedmarkRollOfTheDepartedEffect()
    {
        if (Bot.HasInMonstersZone(CreedmarkSaint) || WouldBeNegated()) return false;
        var candidates = GraveyardRitualMaterial().Where(card =>
            !card.IsCode(LodgerWhoIsNeverIn) && !(card.IsCode(CreedmarkAbbess, KorvathInAshes) && WasSent(card.Id) && IsAhead()));
        if (TakeRitualLevels(HighestLevelFirst(candidates)) is not { } material) return false;
        if (!Choose(Bot.Graveyard.Find(card => card.IsCode(CreedmarkSaint)))) AI.SelectCard(CreedmarkSaint);
        AI.SelectMaterials(material, HintMsg.Remove);
        SelectSpellZone();
        return true;
    }

    private static IEnumerable<ClientCard> HighestLevelFirst(IEnumerable<ClientCard> cards) => cards.OrderByDescending(card => card.Level);

    /// <summary>The first cards whose levels together reach the Saint's level; null if all of them are not enough.</summary>
    private static List<ClientCard>? TakeRitualLevels(IEnumerable<ClientCard> candidates)
    {
        var taken = new List<ClientCard>();
        foreach (var card in candidates)
        {
            taken.Add(card);
            if (taken.Sum(each => each.Level) >= RitualLevel) return taken;
        }
        return null;
    }

    private bool PlayAndGiveUpExtraDeck()
    {
        RecordUse();
        BanExtraSummons(1);
        SelectSpellZone();
        return true;
    }
}

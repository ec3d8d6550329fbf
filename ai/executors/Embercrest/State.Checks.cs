using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.EmbercrestExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Whether effects would work, whether to go on summoning, and what to aim at.
public sealed partial class EmbercrestExecutor
{
    private static readonly int[] NeverNegated = [58699500, 20343502, 25451383, 19403423];

    /// <summary>Codes of the cards that survive destruction or profit from it.</summary>
    private static readonly int[] IndestructibleCards =
    [
        94977269, 58604027, 8062132, 10817524, 53315891, 10000090, 86221741, 71222868, 83257450, 97489701, 97165977, 24550676, 55410871,
        72664875, 85908279, 13331639, 20654247, 43228023, 99585850, 92770064, 10497636, 77313225,
    ];

    private bool IsNoBattleAhead => Duel.Turn == 1 || Duel.Phase >= DuelPhase.Main2;
    private bool HasXyz => FaceupMonsters.Exists(IsXyz);
    private bool HoldsRekindling => Bot.HasInHandOrInSpellZone(Rekindling);
    private bool HasWorkingChain => Bot.HasInSpellZone(ChainOfFires, notDisabled: true, faceUp: true);
    private bool EnemyHasFloodgate => Enemy.GetMonsters().Exists(card => IsWorking(card) && card.IsFloodgate());
    private List<ClientCard> EnemyBadgers => Enemy.GetMonsters().FindAll(Negation.IsSleepingBadger);

    private static bool IsXyz(ClientCard card) => card.HasType(CardType.Xyz);
    private static bool IsEmbercrest(ClientCard card) => card.HasSetcode(SetcodeEmbercrest);
    private static bool IsKeeper(ClientCard card) => IsEmbercrest(card) && card.Level == 4 && !IsXyz(card);
    private static bool IsWorking(ClientCard card) => card.IsFaceup() && !card.IsDisabled();
    private static ClientCard? Find(IEnumerable<ClientCard> cards, int id) => cards.FirstOrDefault(card => card.IsCode(id));

    /// <summary>True if the card's effect has not been used, and the card is not negated by name.</summary>
    private bool IsUsable(int id) => !Used(id) && !DefaultCheckWhetherCardIdIsNegated(id);

    private bool HasFinalMonster() => Bot.GetMonsters().Exists(card =>
        card.IsCode(BadgerSleepingItOff) ? card.IsDefense() : card.IsCode(EelThatGuardsTheDrowned, GreatBeacon) && card.HasXyzMaterial());

    /// <summary>True if the current card is negated where it is.</summary>
    private bool WouldBeNegated() => DefaultCheckWhetherCardIsNegated(Card) || Negation.IsNegatedInPlace(Duel, Card);

    /// <summary>True if the current card would be negated if it came to the field as a monster or a spell.</summary>
    private bool WouldBeNegated(CardType type) =>
        (type == CardType.Monster ? Negation.HitsMonsterOnField(Duel, Card) : Negation.HitsSpellOrTrap(Duel, Card, negatedColumns))
        || WouldBeNegated();

    private bool ShouldNegateLastLink() => Util.GetLastChainCard() is { Controller: 1 } last && ShouldNegate(last);

    private bool ShouldNegate(ClientCard card) => IsWorthNegating(card, card.Location == CardLocation.MonsterZone && card.IsDefense());

    private bool ShouldNegate(ChainInfo link) =>
        IsWorthNegating(link.RelatedCard, link.HasLocation(CardLocation.MonsterZone) && link.HasPosition(CardPosition.Defence));

    private bool IsWorthNegating(ClientCard card, bool isDefending)
    {
        if (IsLeavingAeonward(card)) return false;
        if (NeverNegated.Contains(card.Id) || (card.HasSetcode(_Setcode.Set286) && card.Location == CardLocation.Hand)) return false;
        if (card.IsMonster() && isDefending && Duel.Fields.Any(side => side.MonsterZone.Any(Negation.IsSleepingBadger))) return false;
        return !DefaultCheckWhetherCardIsNegated(card) && (IsOwnTurn || !card.IsCode(Glimmerkin)) && !card.IsDisabled();
    }

    private bool IsAhead() => GetProblematicEnemyMonster(false) == null && (IsOwnTurn || Bot.GetMonsterCount() > 0);

    /// <summary>True if more special summons from these places would let the opponent draw, and the bot will not attack this turn.</summary>
    private bool ShouldStopSummoning(CardLocation loc)
    {
        if (WaspInTheJamSolved || !IsNoBattleAhead) return false;
        return (enemyUsedMothAtTheWindow && IsAhead())
            || (enemyUsedCricketCountingCallers && loc.HasFlag(CardLocation.Hand))
            || (enemyUsedOwletCountingVisitors && (loc & (CardLocation.Deck | CardLocation.Extra)) != 0)
            || (enemyUsedToadCountingRisers && (loc & (CardLocation.Grave | CardLocation.Removed)) != 0);
    }

    private bool CanNormalSummon() => IsOwnTurn && Duel.Phase < DuelPhase.End && summonCount > 0;

    private bool WouldBeBanished() => SextonOnStrikeCount > 0 || CardQueries.IsGraveyardLocked(Duel);

    private bool IsOpenTarget(ClientCard card, bool canBeTarget, CardType selfType) =>
        CardQueries.CanBeTargeted(card, canBeTarget, selfType) && !currentDestroyCardList.Contains(card);

    private ClientCard? GetProblematicEnemyMonster(bool canBeTarget, CardType selfType = 0) =>
        ThreatRanking.WorstMonster(Duel, card => IsOpenTarget(card, canBeTarget, selfType))
        ?? Enemy.GetMonsters().Except(currentDestroyCardList).Except(currentNegateCardList)
            .FirstOrDefault(card => card.IsCode(KorvathWhoComesUninvited) && !card.IsDisabled() && Duel.CurrentChain.Contains(card))
        ?? ThreatRanking.StrongAttacker(Util, card => IsOpenTarget(card, canBeTarget, selfType));

    private List<ClientCard> GetProblematicEnemyCardList() => ThreatRanking.Problems(Duel, card => IsOpenTarget(card, true, CardType.Monster));

    /// <summary>Targets for a monster's effect: problem cards, then other face-up monsters, then set cards, the newest first.</summary>
    private List<ClientCard> GetNormalEnemyTargetList(bool ignoreCurrentDestroy, bool forNegate)
    {
        var threats = GetProblematicEnemyCardList().FindAll(IsFit);
        var monsters = Enemy.GetMonsters().FindAll(card => IsLeft(card) && CardQueries.IsOpenToMonsters(card) && IsFit(card));
        var setSpells = Enemy.GetSpells().FindAll(card => card.IsFacedown() && IsLeft(card));
        return ThreatRanking.Targets(threats, monsters, setSpells, enemyPlaceThisTurn);

        bool IsFit(ClientCard card) => !forNegate || !card.IsMonster() || (card.HasType(CardType.Effect) && !card.IsDisabled());
        bool IsLeft(ClientCard card) => !ignoreCurrentDestroy || !currentDestroyCardList.Contains(card);
    }

    /// <summary>The enemy monsters to negate: first one that is about to use its effect, then those whose effects are in the chain.</summary>
    private List<ClientCard> GetMonsterListForTargetNegate(CardType selfType)
    {
        return ThreatRanking.ToNegate(Duel, IsOpen);

        bool IsOpen(ClientCard card) => CardQueries.CanBeTargeted(card, true, selfType) && !currentNegateCardList.Contains(card);
    }

    private List<ClientCard> GetDangerousCardsInEnemyGrave() => ThreatRanking.InGraveyard(Duel, true, SetcodeDirgewright, Setcode4315, SetcodeFalcryne);

    private List<ClientCard> GetDestructibleCards(bool ignoreCurrentDestroy)
    {
        var hasSetCard = Enemy.GetMonsters().Concat(Enemy.GetSpells()).Any(card => card.IsFacedown());
        return [.. GetNormalEnemyTargetList(ignoreCurrentDestroy, false).Except(currentNegateCardList).Where(card => !IsPointless(card))];

        bool IsPointless(ClientCard card) =>
            card.IsCode(ThreatRanking.NotToDestroy) || (hasSetCard && card.IsCode(MazegildHostess))
            || (!card.IsDisabled() && (card.IsCode(IndestructibleCards) || card.HasSetcode(Setcode208)));
    }
}

using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// The enemy's cards, ranked by how much the bot wants them gone.
public sealed partial class KorvathExecutor
{
    private ClientCard? GetProblematicEnemyMonster(bool canBeTarget = false, bool ignoreCurrentDestroy = false, CardType selfType = 0)
    {
        return ThreatRanking.WorstMonster(Duel, IsOpen)
            ?? Enemy.GetMonsters().Find(card => IsKorvath(card) && !card.IsDisabled() && !IsDealtWith(card) && Duel.CurrentChain.Contains(card))
            ?? ThreatRanking.StrongAttacker(Util, IsOpen);

        bool IsOpen(ClientCard card) =>
            CardQueries.CanBeTargeted(card, canBeTarget, selfType) && (ignoreCurrentDestroy || !currentDestroyCardList.Contains(card));
    }

    private List<ClientCard> GetProblematicEnemyCardList(bool canBeTarget = false, bool ignoreSpells = false, CardType selfType = 0)
    {
        return ignoreSpells ? ThreatRanking.Urgent(Duel, IsOpen) : ThreatRanking.Problems(Duel, IsOpen);

        bool IsOpen(ClientCard card) => CardQueries.CanBeTargeted(card, canBeTarget, selfType) && !currentDestroyCardList.Contains(card);
    }

    /// <summary>The threats, then every other enemy card that this chain does not remove yet.</summary>
    private List<ClientCard> GetNormalEnemyTargetList(CardType selfType)
    {
        var (monsters, spells) = (Enemy.GetMonsters().Except(currentDestroyCardList), Enemy.GetSpells().Except(currentDestroyCardList));
        return ThreatRanking.Targets(GetProblematicEnemyCardList(true, false, selfType), monsters, spells, enemyPlaceThisTurn);
    }

    private List<ClientCard> GetMonsterListForTargetNegate(bool canBeTarget = false, CardType selfType = 0)
    {
        if (WouldBeNegated()) return [];
        var waiting = Enemy.GetMonsters().Where(card =>
            card.Data != null && card.IsMonsterShouldBeDisabledBeforeItUseEffect() && card.IsFaceup() && !card.IsShouldNotBeTarget() && IsOpen(card));
        return [.. waiting.Take(1), .. Duel.CurrentChain.Where(card => IsInMonsterZone(card) && IsEnemys(card) && !card.IsDisabled() && IsOpen(card))];

        bool IsOpen(ClientCard card) => CardQueries.CanBeTargeted(card, canBeTarget, selfType) && !currentNegateCardList.Contains(card);
    }

    private ClientCard? GetDangerousCardInEnemyGrave() =>
        ThreatRanking.InGraveyard(Duel, onlyMonster: true, SetcodeDirgewright, SetcodeGhastmail, SetcodeFalcryne).FirstOrDefault();

    /// <summary>True if an earlier link of this chain negates or removes the card.</summary>
    private bool IsDealtWith(ClientCard card) => currentNegateCardList.Contains(card) || currentDestroyCardList.Contains(card);

    /// <summary>The bot's monsters that the enemy's last effect targets.</summary>
    private List<ClientCard> TargetedMonsters() => Duel.LastChainPlayer == 1 ? Duel.LastChainTargets.FindAll(card => IsOwn(card) && IsInMonsterZone(card)) : [];

    private bool LastLinkNegatesTarget() => Util.GetLastChainCard()?.IsCode(KnownCards.TargetingNegations) == true;
}

using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.ThornvowExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Which of the opponent's cards to remove, and the answers to their effects.
public sealed partial class ThornvowExecutor
{
    private static readonly int[] NeverNegated = [58699500, 20343502, 19403423];
    private static readonly int[] GraveyardSets = [283, 219, _Setcode.Falcryne];

    private bool WouldBeNegated() => DefaultCheckWhetherCardIsNegated(Card) || Negation.IsNegatedInPlace(Duel, Card);

    private bool ShouldNegateLastLink() =>
        Util.GetLastChainCard() is { Controller: 1 } last
        && !IsLeavingAeonward(last)
        && !last.IsCode(NeverNegated) && !DefaultCheckWhetherCardIsNegated(last) && !(Duel.Turn == 1 && last.IsCode(MothAtTheWindow));

    private bool IsAhead() => GetProblematicEnemyMonster(false) == null && FaceupMonsters.Count > 0;

    /// <summary>True if the last effect is worth an answer from the hand. A Moth is not, once the bot is ahead.</summary>
    private bool ShouldAnswer() => !WouldBeNegated() && ShouldNegateLastLink() && !(Util.GetLastChainCard()!.IsCode(MothAtTheWindow) && IsAhead());

    private bool IsOpenTarget(ClientCard card, bool canBeTarget, CardType selfType) =>
        !currentDestroyCardList.Contains(card) && CardQueries.CanBeTargeted(card, canBeTarget, selfType);

    private ClientCard? GetProblematicEnemyMonster(bool canBeTarget) =>
        ThreatRanking.WorstMonster(Duel, card => IsOpenTarget(card, canBeTarget, 0))
        ?? ThreatRanking.StrongAttacker(Util, card => IsOpenTarget(card, canBeTarget, 0));

    private List<ClientCard> GetProblematicEnemyCardList(CardType selfType) => ThreatRanking.Problems(Duel, card => IsOpenTarget(card, true, selfType));

    /// <summary>Lists the threats, the other face-up monsters, spells and traps, then set monsters.</summary>
    private List<ClientCard> GetNormalEnemyTargetList(CardType selfType)
    {
        var (monsters, spells) = (Enemy.GetMonsters().Except(currentDestroyCardList), Enemy.GetSpells().Except(currentDestroyCardList));
        return ThreatRanking.Targets(GetProblematicEnemyCardList(selfType), monsters, spells);
    }

    private ClientCard? GetBestEnemyMonster(bool onlyFaceup, bool canBeTarget) =>
        GetProblematicEnemyMonster(canBeTarget) ?? Enemy.MonsterZone.GetHighestAttackMonster(canBeTarget)
        ?? (onlyFaceup ? null : Shuffles.Fair(Enemy.GetMonsters()).FirstOrDefault());

    private ClientCard? GetBestEnemySpell(bool onlyFaceup, bool canBeTarget)
    {
        var spells = Enemy.GetSpells().FindAll(card => card.IsFacedown() || !card.IsCode(FairSharesAtClosingTime));
        var best = Enemy.GetSpells().FindAll(card => card.IsFaceup() && card.IsFloodgate() && !(canBeTarget && card.IsShouldNotBeTarget()));
        if (best.Count == 0) best = spells.FindAll(card => card.IsFaceup() && card.HasType(CardType.Continuous | CardType.Field | CardType.Pendulum));
        return Shuffles.Fair(best.Count > 0 || onlyFaceup ? best : spells).FirstOrDefault();
    }

    private ClientCard? GetBestEnemyCard(bool onlyFaceup, bool canBeTarget) =>
        GetBestEnemyMonster(onlyFaceup, canBeTarget) ?? GetBestEnemySpell(onlyFaceup, canBeTarget);

    private List<ClientCard> GetDangerousCardsInEnemyGrave(bool onlyMonster) => ThreatRanking.InGraveyard(Duel, onlyMonster, GraveyardSets);

    /// <summary>Rates an enemy card: the highest is removed first.</summary>
    private static int ScoreEnemyCardForRemoval(ClientCard card) =>
        (card.IsFloodgate() ? 6000 : 0) + (card.IsMonsterDangerous() ? 4000 : 0) + (card.IsMonsterInvincible() ? 3500 : 0)
        + (card.EquipCards.Count > 0 ? 800 : 0) + (CardQueries.IsBoss(card) ? 700 : 0) + Math.Max(0, card.Attack);

    private static bool CanImpedimentDestroy(ClientCard? target) => target != null && ScoreEnemyCardForRemoval(target) >= 3000;

    /// <summary>True unless the last effect of the chain is the bot's own.</summary>
    private bool NotAgainstOwnEffect() => Duel.LastChainPlayer != 0;

    /// <summary>Activates the Wren to negate any worthwhile effect.</summary>
    private bool WrenBehindTheChimneyEffect() => !WaitsForBower("WrenBehindTheChimney") && ShouldAnswer() && DefaultCard14558127();

    /// <summary>Activates the Moth in the opponent's turn, but not in answer to the bot's own effect.</summary>
    private bool MothAtTheWindowEffect() => !WaitsForBower("MothAtTheWindow") && !WouldBeNegated() && NotAgainstOwnEffect() && DefaultCard23434538();

    /// <summary>Activates the Finger against a monster that is about to act, its column, or the monster whose effect was activated last.</summary>
    private bool AFingerOnTheLipsEffect()
    {
        if (WouldBeNegated()) return false;
        var column = SpellZones.IndexOf(Bot, Card);
        var target = NotAgainstOwnEffect() ? Enemy.GetMonsters().Find(CardExtension.IsMonsterShouldBeDisabledBeforeItUseEffect) : null;
        if (target == null && column >= 0 && ColumnNegation.IsDue(Util, Card))
        {
            target = GetProblematicEnemyMonster(true);
        }
        else if (target == null)
        {
            target = Util.GetLastChainCard();
            if (target is not { Controller: 1, Location: CardLocation.MonsterZone } || target.IsDisabled()) return false;
            if (!CardQueries.CanBeTargeted(target, true, CardType.Trap)) return false;
        }
        if (column >= 0) negatedColumns.Add(column);
        AI.SelectCard(target);
        return Play();
    }

    /// <summary>Negates a card if the bot's deck holds a copy of it.</summary>
    private bool WeHaveOneOfThoseAtHomeEffect()
    {
        if (WouldBeNegated() || !ShouldNegateLastLink() || Duel.LastChainPlayer != 1) return false;
        var code = Negation.CodeToDeclare(Util.GetLastChainCard()!);
        if (DefaultCheckWhetherCardIdIsNegated(code) || !IsInDeck(code)) return false;
        AI.SelectAnnounceID(code);
        return Play();
    }

    /// <summary>Banishes a copy of the monster that acts, or a monster in the graveyard that the chain targets. Also used before it is lost.</summary>
    private bool StruckFromTheParishBookEffect()
    {
        if (!ShouldAnswer() || Util.GetLastChainCard() is not { } last) return false;
        if (Duel.LastChainPlayer != 1) return Banish(GetDangerousCardsInEnemyGrave(true).FirstOrDefault());
        var (buried, code) = (Enemy.GetGraveyardMonsters(), last.GetOriginCode());
        if (last.IsMonster() && (code == 0 || DefaultCheckWhetherCardIdIsNegated(code))) return false;
        return Banish(buried.Find(card => last.IsMonster() ? card.GetOriginCode() == code : Duel.ChainTargets.Contains(card))
            ?? (Duel.ChainTargets.Contains(Card) ? buried.MaxBy(card => card.Attack) : null));

        bool Banish(ClientCard? target)
        {
            if (target != null) currentDestroyCardList.Add(target);
            return Choose(target) && Play();
        }
    }
}

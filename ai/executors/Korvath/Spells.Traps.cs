using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The traps, and the Understudy, who like the Objection recovers a spell from the graveyard.
public sealed partial class KorvathExecutor
{
    /// <summary>The most useful card in the graveyard, or null. With <paramref name="takesReturning"/>, also those that may return by themselves.</summary>
    private ClientCard? SpellToRecover(bool takesReturning) => CardQueries.FirstOffered(Bot.Graveyard,
        (ScorchveilWedding, CanWed),
        (ScorchveilGuestBook, IsFusionReady),
        (ScorchveilToast, () => takesReturning && CanPlayToast()),
        (ScorchveilEncore, CanEncore),
        (ScorchveilWake, CanPlayWake),
        (ScorchveilHush, () => takesReturning && HasKorvathFusion),
        (ScorchveilInvitation, () => Bot.Hand.Count > 2 && !Used(ScorchveilInvitation)));

    /// <summary>Always uses the Understudy's search, unless it is negated. Sets a spell from the graveyard if one is useful.</summary>
    private bool MurkcrownUnderstudyEffect()
    {
        if (!IsEffect(1)) return !NegatedAsMonster && Use(MurkcrownUnderstudy);
        if (WouldBeNegated(false, CardType.Trap) || SpellToRecover(takesReturning: true) is not { } spell) return false;
        AI.SelectCard(spell);
        SelectSpellZone(spell, true);
        return Use(MurkcrownUnderstudy);
    }

    /// <summary>Sets the Understudy if the graveyard has a spell or trap to recover after it is destroyed.</summary>
    private bool MurkcrownUnderstudySet() => Bot.Graveyard.Exists(IsScorchveilSpellOrTrap) && UseSummon();

    /// <summary>Negates the enemy with the Objection if the cost is low. In the graveyard it recovers a useful spell.</summary>
    private bool ScorchveilObjectionEffect()
    {
        if (IsInSpellZone(Card))
        {
            var isCheap = KorvathFusionsInGrave > 1 || Bot.HasInMonstersZone([KorvathInLamplight, KorvathInIron, KorvathInCompany], faceUp: true);
            return Duel.LastChainPlayer == 1 && !WouldBeNegated(true, CardType.Trap) && isCheap && Use(ScorchveilObjection);
        }
        if (!IsInGrave(Card) || WouldBeNegated(false, CardType.Trap)) return false;
        if (SpellToRecover(takesReturning: IsOwnTurn || (IsEndPhase && !isFusionSentToGrave)) is not { } spell) return false;
        AI.SelectCard(spell);
        return Use(ScorchveilObjection);
    }

    /// <summary>Activates the Hush against an enemy card in the chain if it negates none of the bot's. Always sets it again from the graveyard.</summary>
    private bool ScorchveilHushEffect()
    {
        if (!IsInSpellZone(Card)) return IsInGrave(Card) && !WouldBeNegated(false, CardType.Trap) && Use(ScorchveilHush);
        var links = Duel.CurrentChain.FindAll(card => card.IsFaceup() && IsInZone(card));
        if (links.Exists(card => IsOwn(card) && !IsKorvathFusion(card)) || !links.Exists(card => IsEnemys(card) && !IsDealtWith(card))) return false;
        currentNegateCardList.AddRange(Enemy.GetMonsters().Concat(Enemy.GetSpells()).Where(card => card.IsFaceup()));
        return Use(ScorchveilHush);
    }

    /// <summary>Activates A Finger on the Lips against a monster's effect. A set copy also answers cards in its column and its own removal.</summary>
    private bool AFingerOnTheLipsEffect()
    {
        if (WouldBeNegated()) return false;
        var column = SpellZones.IndexOf(Bot, Card);
        if (column >= 0 && ColumnNegation.IsDue(Util, Card))
        {
            AI.SelectCard(One(GetProblematicEnemyMonster(canBeTarget: true)) ?? Enemy.GetMonsters());
            negatedColumns.Add(column);
            return true;
        }
        if (GetMonsterListForTargetNegate(true, CardType.Trap) is not [var target, ..]) return false;
        currentNegateCardList.Add(target);
        if (column >= 0) negatedColumns.Add(column);
        AI.SelectCard(target);
        return !IsInHand(Card) || Place();
    }

    /// <summary>Tributes a dragon with the Kennel to destroy an enemy card. In the end phase it returns the Guest Book.</summary>
    private bool ScorchveilKennelEffect()
    {
        if (WouldBeNegated(true, CardType.Trap)) return false;
        if (IsEffect(0) && KennelTrade() is ({ } tribute, { } target))
        {
            AI.SelectCard(tribute);
            AI.SelectNextCard(target);
            currentDestroyCardList.Add(target);
            return Use(ScorchveilKennel);
        }
        if (!IsEndPhase || !Bot.HasInGraveyard(ScorchveilGuestBook)) return false;
        AI.SelectCard(ScorchveilGuestBook);
        return Use(Second(ScorchveilKennel));
    }

    private (ClientCard? Tribute, ClientCard? Target) KennelTrade()
    {
        var target = GetProblematicEnemyCardList(true, false, CardType.Trap).FirstOrDefault()
            ?? (IsOwnTurn ? Util.GetOneEnemyBetterThanMyBest(true, true) : IsMainPhaseEnding ? AnyTarget() : null);
        ClientCard? doomed = null;
        if (target == null && IsKennelAboutToBeLost()) (doomed, target) = (TargetedHollowrifts().FirstOrDefault(), AnyTarget());

        var embers = CanEmbersFetch() ? Weakest(Bot.GetMonsters().Where(card => card.IsCode(KorvathInEmbers))) : null;
        var dragons = Bot.GetMonsters().Where(card => IsDragon(card) && !(IsRealKorvath(card) && Util.ChainContainsCard(Korvath)));
        return (embers ?? doomed ?? Weakest(dragons), target);

        ClientCard? AnyTarget() => GetNormalEnemyTargetList(CardType.Trap).FirstOrDefault();
    }

    private List<ClientCard> TargetedHollowrifts() => Duel.ChainTargets.FindAll(card => IsOwn(card) && IsInMonsterZone(card) && IsFaceupHollowrift(card));

    private bool IsKennelAboutToBeLost() =>
        (HasHollowrift && Bot.GetMonsters().Count(IsFaceupHollowrift) == TargetedHollowrifts().Count) || DefaultOnBecomeTarget()
        || Duel.CurrentChain.Exists(card => IsEnemys(card) && IsInSpellZone(card) && card.IsCode(_CardId.TheSkySplits));
}

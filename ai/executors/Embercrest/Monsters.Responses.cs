using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.EmbercrestExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Hand traps and other answers to the opponent's cards.
public sealed partial class EmbercrestExecutor
{
    /// <summary>Activates the Owlet early on the opponent's turn, unless Wasp in the Jam has resolved this turn.</summary>
    private bool OwletCountingVisitorsEffect()
    {
        if (WouldBeNegated() || IsOwnTurn || WaspInTheJamSolved || Util.ChainContainsCard(WaspInTheJam) || Duel.Phase > DuelPhase.Main1) return false;
        usedGlimmerkin = true;
        return true;
    }

    /// <summary>Activates the Cricket or the Toad like <see cref="OwletCountingVisitorsEffect"/>, if none of the three has been used this turn.</summary>
    private bool CricketCountingCallersEffect() => !usedGlimmerkin && OwletCountingVisitorsEffect();
    private bool ToadCountingRisersEffect() => CricketCountingCallersEffect();

    /// <summary>Activates Wasp in the Jam against the opponent's searches, but rather not while the bot itself draws for special summons.</summary>
    private bool WaspInTheJamEffect()
    {
        if (WouldBeNegated() || IsOwnTurn || resolvedCards.Contains(MothAtTheWindow)) return false;
        var isDrawing = resolvedCards.Contains(CricketCountingCallers) || resolvedCards.Contains(OwletCountingVisitors);
        return !isDrawing || Enemy.GetFieldCount() + 6 >= Bot.Hand.Count;
    }

    /// <summary>Activates the Moth on the opponent's turn, unless the last chain link is the bot's own.</summary>
    private bool MothAtTheWindowEffect() => !WouldBeNegated() && Duel.LastChainPlayer != 0 && !WaspInTheJamSolved && DefaultCard23434538();

    /// <summary>Activates the Wren against any effect worth negating.</summary>
    private bool WrenBehindTheChimneyEffect()
    {
        if (WouldBeNegated() || !ShouldNegateLastLink() || !DefaultCard14558127()) return false;
        if (Util.GetLastChainCard() is { Location: CardLocation.MonsterZone or CardLocation.SpellZone } last) currentNegateCardList.Add(last);
        return true;
    }

    /// <summary>Activates the Will-o'-the-Ditch against spells, traps and extra deck monsters only.</summary>
    private bool WillOTheDitchEffect() =>
        !WouldBeNegated() && Duel.LastChainPlayer != 0
        && Util.GetLastChainCard() is { } last && !last.IsDisabled() && (!last.IsMonster() || last.IsExtraCard());

    /// <summary>Activates the Shy Listener against a monster that uses its effect or is about to.</summary>
    private bool ShyListenerEffect() => !WouldBeNegated() && Negate(GetMonsterListForTargetNegate(CardType.Monster).FirstOrDefault());

    private bool Negate(ClientCard? target)
    {
        if (target != null) currentNegateCardList.Add(target);
        return Choose(target);
    }

    private bool Remove(ClientCard? target)
    {
        if (target != null) currentDestroyCardList.Add(target);
        return Choose(target);
    }

    private void NoteNegated(int code) => currentNegateCardList.AddRange(FaceupEnemies.Where(card => card.IsCode(code)));

    /// <summary>Activates Struck from the Parish Book if the enemy's graveyard has the monster to negate or a target, or before it is lost.</summary>
    private bool StruckFromTheParishBookEffect()
    {
        if (WouldBeNegated() || !ShouldNegateLastLink() || Util.GetLastChainCard() is not { } last) return false;
        if (Duel.LastChainPlayer != 1) return Remove(GetDangerousCardsInEnemyGrave().FirstOrDefault()) && Play();
        var buried = Enemy.GetGraveyardMonsters();
        if (last.IsMonster())
        {
            var code = last.GetOriginCode();
            if (code == 0 || DefaultCheckWhetherCardIdIsNegated(code) || (IsOwnTurn && Bot.HasInHand(code) && !Glimmerkin.Contains(code))) return false;
            if (Remove(buried.Find(card => card.GetOriginCode() == code)))
            {
                NoteNegated(code);
                return Play();
            }
        }
        if (Remove(buried.Find(Duel.ChainTargets.Contains))) return Play();
        return Duel.ChainTargets.Contains(Card) && Remove(buried.MaxBy(card => card.Attack));
    }

    /// <summary>Activates We Have One of Those at Home if the deck has a copy of the card to negate.</summary>
    private bool WeHaveOneOfThoseAtHomeEffect()
    {
        if (WouldBeNegated() || !ShouldNegateLastLink() || Duel.LastChainPlayer != 1 || Util.GetLastChainCard() is not { } last) return false;
        var code = Negation.CodeToDeclare(last);
        if (DefaultCheckWhetherCardIdIsNegated(code) || CheckRemainInDeck(code) == 0) return false;
        AI.SelectAnnounceID(code);
        NoteNegated(code);
        return Play();
    }

    /// <summary>Activates A Finger on the Lips against its column, or against a monster that uses its effect.</summary>
    private bool AFingerOnTheLipsEffect()
    {
        if (WouldBeNegated()) return false;
        var column = SpellZones.IndexOf(Bot, Card);
        if (column >= 0 && ColumnNegation.IsDue(Util, Card))
        {
            if (!Choose(GetProblematicEnemyMonster(true))) AI.SelectCard(Enemy.GetMonsters());
        }
        else if (!Negate(GetMonsterListForTargetNegate(CardType.Trap).FirstOrDefault()))
        {
            return false;
        }
        if (column >= 0) negatedColumns.Add(column);
        return Play();
    }
}

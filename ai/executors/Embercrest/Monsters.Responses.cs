using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.EmbercrestExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Hand traps and other answers to the opponent's cards.
public sealed partial class EmbercrestExecutor
{
    /// <summary>The Owlet comes early in the opponent's turn, unless drawing is forbidden.</summary>
    private bool Card42141493Activate()
    {
        if (CheckWhetherNegated() || IsOwnTurn || Card94145021Solved || Util.ChainContainsCard(WaspInTheJam) || Duel.Phase > DuelPhase.Main1) return false;
        botActivateGlimmerkin = true;
        return true;
    }

    /// <summary>The Cricket and the Toad do the same, if none of the three has come yet.</summary>
    private bool Card84192580Activate() => !botActivateGlimmerkin && Card42141493Activate();
    private bool Card87126721Activate() => Card84192580Activate();

    /// <summary>The Wasp stops the opponent's searches, unless it would stop the bot's own draws.</summary>
    private bool Card94145021Activate()
    {
        if (CheckWhetherNegated() || IsOwnTurn || botSolvedCardIdList.Contains(MothAtTheWindow)) return false;
        var isDrawing = botSolvedCardIdList.Contains(CricketCountingCallers) || botSolvedCardIdList.Contains(OwletCountingVisitors);
        return !isDrawing || Enemy.GetFieldCount() + 6 >= Bot.Hand.Count;
    }

    /// <summary>The Moth comes in the opponent's turn, but not on top of the bot's own link.</summary>
    private bool Card23434538Activate() => !CheckWhetherNegated() && Duel.LastChainPlayer != 0 && !Card94145021Solved && DefaultCard23434538();

    /// <summary>The Wren negates whatever is worth it.</summary>
    private bool Card14558127Activate()
    {
        if (CheckWhetherNegated() || !CheckLastChainShouldNegated() || !DefaultCard14558127()) return false;
        if (Util.GetLastChainCard() is { Location: CardLocation.MonsterZone or CardLocation.SpellZone } last) currentNegateCardList.Add(last);
        return true;
    }

    /// <summary>The Will-o'-the-Ditch is kept for spells, traps and extra deck monsters.</summary>
    private bool Card59438930Activate() =>
        !CheckWhetherNegated() && Duel.LastChainPlayer != 0
        && Util.GetLastChainCard() is { } last && !last.IsDisabled() && (!last.IsMonster() || last.IsExtraCard());

    /// <summary>The Listener negates a monster that uses its effect or is about to.</summary>
    private bool Card97268402Activate() => !CheckWhetherNegated() && Negate(GetMonsterListForTargetNegate(CardType.Monster).FirstOrDefault());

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

    /// <summary>The Parish Book banishes a copy of the monster that acts, or what the chain wants from the graveyard; it is not left to be destroyed.</summary>
    private bool Card24224830Activate()
    {
        if (CheckWhetherNegated() || !CheckLastChainShouldNegated() || Util.GetLastChainCard() is not { } last) return false;
        if (Duel.LastChainPlayer != 1) return Remove(GetDangerousCardinEnemyGrave().FirstOrDefault()) && Play();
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

    /// <summary>Negates a card of which the deck holds a copy.</summary>
    private bool Card65681983Activate()
    {
        if (CheckWhetherNegated() || !CheckLastChainShouldNegated() || Duel.LastChainPlayer != 1 || Util.GetLastChainCard() is not { } last) return false;
        var code = Negation.CodeToDeclare(last);
        if (DefaultCheckWhetherCardIdIsNegated(code) || CheckRemainInDeck(code) == 0) return false;
        AI.SelectAnnounceID(code);
        NoteNegated(code);
        return Play();
    }

    /// <summary>The Finger negates its column, or a monster that uses its effect.</summary>
    private bool Card10045474Activate()
    {
        if (CheckWhetherNegated()) return false;
        var column = SpellZones.IndexOf(Bot, Card);
        if (column >= 0 && ColumnNegation.IsDue(Util, Card))
        {
            if (!Choose(GetProblematicEnemyMonster(true))) AI.SelectCard(Enemy.GetMonsters());
        }
        else if (!Negate(GetMonsterListForTargetNegate(CardType.Trap).FirstOrDefault()))
        {
            return false;
        }
        if (column >= 0) Card10045474List.Add(column);
        return Play();
    }
}

using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The spells.
public sealed partial class KorvathExecutor
{
    /// <summary>An extra deck monster would work from the graveyard.</summary>
    private bool Card1984618Activate() =>
        !NegatedAsSpellOnField && !CheckWhetherWillbeRemoved() && Card1984618ActivateCheck(Bot.ExtraDeck, force: false) != null && Place();

    /// <summary>The guest can fuse at once. The Guest Book is played first.</summary>
    private bool Card6498706Activate() => !NegatedAsSpellOnField && Card6498706SpSummonTarget() != 0 && !Bot.HasInHand(ScorchveilGuestBook) && Place();

    /// <summary>Fuses when a monster is wanted; sets itself from the graveyard whenever it can.</summary>
    private bool Card34995106Activate()
    {
        if (!IsInGrave(Card)) return Card34995106ActivateCheck() && Use(ScorchveilWake) && Place();
        if (CheckWhetherNegated(false, CardType.Spell)) return false;
        SelectSTPlace();
        return Use(Second(ScorchveilWake));
    }

    /// <summary>A Korvath is left to fuse.</summary>
    private bool Card44362883Activate() => CanWed() && Place();

    /// <summary>The deck holds a monster that searches when it is banished.</summary>
    private bool Card75500286Activate() => !NegatedAsSpellOnField && Card75500286Target(DeckCards(MurkcrownUnderstudy, KorvathsJackdaw)) != null && Place();

    /// <summary>The deck holds a monster that is wanted in the graveyard.</summary>
    private bool Card81439173Activate() => !NegatedAsSpellOnField && !CheckWhetherWillbeRemoved()
        && Card81439173Target(DeckCards(MurkcrownUnderstudy, HollowriftDitchworm, KorvathsShadow, Korvath)) != null && Place();

    /// <summary>A monster is worth revealing; returns from the graveyard whenever it can.</summary>
    private bool Card29948294Activate() => IsInGrave(Card)
        ? !CheckWhetherNegated(false, CardType.Spell) && Use(ScorchveilToast)
        : Card29948294ActivateCheck() && Use(ScorchveilToast) && Place();

    /// <summary>The Fool or the Nurse can be fetched, and no other play should come first.</summary>
    private bool Card36637374Activate()
    {
        if (NegatedAsSpellOnField || (IsOwnTurn && InvitationWaits())) return false;
        var hasGuest = (InDeck(MurkcrownFool) && !Used(MurkcrownFool) && !enemyActivateCard94145021) || InDeck(MurkcrownNurse);
        return hasGuest && Use(ScorchveilInvitation) && Place();
    }

    private bool InvitationWaits() =>
        (Bot.HasInHand(KorvathsShadow) && !CheckWhetherWillbeRemoved() && !Used(KorvathsShadow))
        || (Bot.HasInHand(KorvathsFiddler) && !summoned)
        || (!Used(OneMoreForSupper) && Bot.HasInHandOrInSpellZone(OneMoreForSupper) && !CheckShouldNoMoreSpSummon()
            && Bot.HasInExtra(DragonOfTheChoirLoft) && InDeck(KorvathsFiddler));

    /// <summary>The deck holds a copy of the card that the enemy has just used.</summary>
    private bool Card65681983Activate()
    {
        if (CheckWhetherNegated() || !CheckLastChainShouldNegated() || Duel.LastChainPlayer != 1) return false;
        var code = Negation.CodeToDeclare(Util.GetLastChainCard()!);
        if (IsIdNegated(code) || !InDeck(code)) return false;
        AI.SelectAnnounceID(code);
        return IsInSpellZone(Card) || Place();
    }

    /// <summary>The enemy's graveyard holds the monster that he uses or targets; else the best one, before this card is lost.</summary>
    private bool Card24224830Activate()
    {
        if (CheckWhetherNegated() || !CheckLastChainShouldNegated()) return false;
        if (Duel.LastChainPlayer != 1) return StrikeByCode(GetDangerousCardinEnemyGrave()) && (IsInSpellZone(Card) || Place());
        var last = Util.GetLastChainCard()!;
        var code = last.GetOriginCode();
        if ((last.IsCode(MothAtTheWindow) && CheckAtAdvantage()) || (last.IsMonster() && (code == 0 || IsIdNegated(code)))) return false;

        var monsters = Enemy.GetGraveyardMonsters();
        if ((monsters.Find(card => last.IsMonster() && card.GetOriginCode() == code) ?? monsters.Find(Util.IsChainTarget)) is not { } target)
            return Util.IsChainTarget(Card) && StrikeByCode(monsters.MaxBy(card => card.Attack));
        AI.SelectCard(target);
        currentDestroyCardList.Add(target);
        return IsInSpellZone(Card) || Place();
    }

    private bool StrikeByCode(ClientCard? target)
    {
        if (target == null) return false;
        AI.SelectCard(target.Id);
        currentDestroyCardList.Add(target);
        return true;
    }

    /// <summary>A graveyard monster makes a fusion that is wanted now.</summary>
    private bool Card82738008Activate()
    {
        if (Card82738008ActivateCheck(true) is not { } key) return false;
        AI.SelectCard(key);
        return Place();
    }

    /// <summary>Is played unless Korvath needs it as a discard.</summary>
    private bool Card18973184CardActivate() => !Card18973184Activate() && !NegatedAsSpellOnField
        && !(!summoned && Bot.HasInHand(Korvath) && CheckKorvathFusion() && Bot.Hand.Count < 3) && Place();

    /// <summary>Searches whenever it can.</summary>
    private bool Card18973184Activate() => IsInSpellZone(Card) && Card.IsFaceup();
}

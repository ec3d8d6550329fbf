using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The spells.
public sealed partial class KorvathExecutor
{
    /// <summary>Activates the Alms if an extra deck monster would have a useful effect in the graveyard.</summary>
    private bool AlmsFromTheCryptEffect() =>
        !NegatedAsSpellOnField && !WouldBeBanished() && AlmsFromTheCryptCost(Bot.ExtraDeck, force: false) != null && Place();

    /// <summary>Activates One More for Supper if its monster can be fused at once. The Guest Book is played first.</summary>
    private bool OneMoreForSupperEffect() => !NegatedAsSpellOnField && OneMoreForSupperSpSummonTarget() != 0 && !Bot.HasInHand(ScorchveilGuestBook) && Place();

    /// <summary>Activates the Wake if a fusion monster is wanted. Always sets it again from the graveyard.</summary>
    private bool ScorchveilWakeEffect()
    {
        if (!IsInGrave(Card)) return CanPlayWake() && Use(ScorchveilWake) && Place();
        if (WouldBeNegated(false, CardType.Spell)) return false;
        SelectSpellZone();
        return Use(Second(ScorchveilWake));
    }

    /// <summary>Activates the Wedding if there is a Korvath left to fuse.</summary>
    private bool ScorchveilWeddingEffect() => CanWed() && Place();

    /// <summary>Activates Put By in the Tea Caddy if the deck has a monster that searches when it is banished.</summary>
    private bool PutByInTheTeaCaddyEffect() =>
        !NegatedAsSpellOnField && PutByInTheTeaCaddyTarget(DeckCards(MurkcrownUnderstudy, KorvathsJackdaw)) != null && Place();

    /// <summary>Activates What the Peat Keeps if the deck has a monster that is wanted in the graveyard.</summary>
    private bool WhatThePeatKeepsEffect() => !NegatedAsSpellOnField && !WouldBeBanished()
        && WhatThePeatKeepsTarget(DeckCards(MurkcrownUnderstudy, HollowriftDitchworm, KorvathsShadow, Korvath)) != null && Place();

    /// <summary>Activates the Toast if a monster is worth revealing. Always returns it from the graveyard.</summary>
    private bool ScorchveilToastEffect() => IsInGrave(Card)
        ? !WouldBeNegated(false, CardType.Spell) && Use(ScorchveilToast)
        : CanPlayToast() && Use(ScorchveilToast) && Place();

    /// <summary>Activates the Invitation if it can fetch the Fool or the Nurse, and no other card should be played first.</summary>
    private bool ScorchveilInvitationEffect()
    {
        if (NegatedAsSpellOnField || (IsOwnTurn && InvitationWaits())) return false;
        var hasGuest = (InDeck(MurkcrownFool) && !Used(MurkcrownFool) && !enemyUsedWaspInTheJam) || InDeck(MurkcrownNurse);
        return hasGuest && Use(ScorchveilInvitation) && Place();
    }

    private bool InvitationWaits() =>
        (Bot.HasInHand(KorvathsShadow) && !WouldBeBanished() && !Used(KorvathsShadow))
        || (Bot.HasInHand(KorvathsFiddler) && !summoned)
        || (!Used(OneMoreForSupper) && Bot.HasInHandOrInSpellZone(OneMoreForSupper) && !ShouldStopSummoning()
            && Bot.HasInExtra(DragonOfTheChoirLoft) && InDeck(KorvathsFiddler));

    /// <summary>Activates We Have One of Those at Home if the deck has a copy of the card to negate.</summary>
    private bool WeHaveOneOfThoseAtHomeEffect()
    {
        if (WouldBeNegated() || !ShouldNegateLastLink() || Duel.LastChainPlayer != 1) return false;
        var code = Negation.CodeToDeclare(Util.GetLastChainCard()!);
        if (IsIdNegated(code) || !InDeck(code)) return false;
        AI.SelectAnnounceID(code);
        return IsInSpellZone(Card) || Place();
    }

    /// <summary>Activates Struck from the Parish Book if the enemy's graveyard has the monster that they use or target, or before it is lost.</summary>
    private bool StruckFromTheParishBookEffect()
    {
        if (WouldBeNegated() || !ShouldNegateLastLink()) return false;
        if (Duel.LastChainPlayer != 1) return StrikeByCode(GetDangerousCardInEnemyGrave()) && (IsInSpellZone(Card) || Place());
        var last = Util.GetLastChainCard()!;
        var code = last.GetOriginCode();
        if ((last.IsCode(MothAtTheWindow) && IsAhead()) || (last.IsMonster() && (code == 0 || IsIdNegated(code)))) return false;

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

    /// <summary>Activates the Encore if it can recover a monster for a fusion that is wanted now.</summary>
    private bool ScorchveilEncoreEffect()
    {
        if (EncoreTarget(true) is not { } key) return false;
        AI.SelectCard(key);
        return Place();
    }

    /// <summary>Plays the Guest Book, unless Korvath needs it as a discard.</summary>
    private bool PlayGuestBook() => !ScorchveilGuestBookEffect() && !NegatedAsSpellOnField
        && !(!summoned && Bot.HasInHand(Korvath) && CanFuseKorvath() && Bot.Hand.Count < 3) && Place();

    /// <summary>Always activates the Guest Book's search.</summary>
    private bool ScorchveilGuestBookEffect() => IsInSpellZone(Card) && Card.IsFaceup();
}

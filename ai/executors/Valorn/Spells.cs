using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.ValornExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The token, its companions and the spells.
public sealed partial class ValornExecutor
{
    private static readonly (int Id, int Copies)[] DeclarableCards =
    [
        (ValornWellWisher, 3), (BoggartWhoLeavesANote, 3), (WrenBehindTheChimney, 3), (MothAtTheWindow, 2), (ShyListener, 1),
        (ValornCallToTheRoad, 3), (HighWindOnWashingDay, 1), (HandshakeOverTheEmbers, 3), (WhatThePeatKeeps, 1), (WhoeverAnswersFirst, 1),
        (StruckFromTheParishBook, 2), (WeHaveOneOfThoseAtHome, 3), (AFingerOnTheLips, 3),
    ];

    /// <summary>Always activates, and places the Long Way Round.</summary>
    private bool ValornCallToTheRoadEffect()
    {
        AI.SelectYesNo(true);
        return true;
    }

    /// <summary>Always searches from the graveyard; from the hand only if there is neither a token nor a way to one.</summary>
    private bool ValornWellWisherEffectToSearch()
    {
        if (IsNegated) return false;
        if (Card.Location != CardLocation.Grave) return !IsEffect(0) && !Bot.HasInHand(ValornCallToTheRoad) && !HasToken;
        AI.SelectCard(CardLocation.Deck);
        return true;
    }

    /// <summary>Summons the Well-Wisher if the bot has fewer than four monsters.</summary>
    private bool ValornWellWisherEffectToSummon() => IsEffect(0) && Bot.GetMonsterCount() < 4;

    /// <summary>Activates the Long Way Round from the hand at once.</summary>
    private bool PlayValornLongWayRound() => Card.Location == CardLocation.Hand;

    /// <summary>Takes the Pony; or fetches the Heron Rider for the token, else the Well-Wisher.</summary>
    private bool ValornLongWayRoundEffect()
    {
        if (Card.Location == CardLocation.Hand) return false;
        if (ActivateDescription == -1 || IsEffect(1))
        {
            AI.SelectOption(0);
            return true;
        }
        var wantsRider = Bot.GetRemainingCount(ValornHeronRider, 1) > 0 && Bot.Hand.Count > 0 && HasToken;
        AI.SelectCard(wantsRider ? ValornHeronRider : ValornWellWisher);
        AI.SelectNextCard(!wantsRider && Bot.HasInHandOrInMonstersZoneOrInGraveyard(ValornWellWisher) ? [ValornWellWisher] : GetHandCost());
        return true;
    }

    /// <summary>Summons the Rider beside the token at any time; without it only in the bot's turn, in a chain only with the Long Way Round.</summary>
    private bool ValornHeronRiderEffectToSummon() =>
        Card.Location == CardLocation.Hand && (HasToken || (IsOwnTurn && (Duel.LastChainPlayer == -1 || Bot.HasInSpellZone(ValornLongWayRound))));

    /// <summary>Negates any effect of the opponent.</summary>
    private bool ValornHeronRiderEffectToNegate() => Card.Location != CardLocation.Hand && Duel.LastChainPlayer == 1;

    /// <summary>Always returns a card to the hand, the most dangerous first.</summary>
    private bool ValornPonyEffectToReturn()
    {
        if (Card.Location != CardLocation.SpellZone || Card.IsFacedown()) return false;
        AI.SelectCard(Util.GetProblematicEnemyCard());
        return true;
    }

    /// <summary>Equips the Pony if there is a token to carry.</summary>
    private bool ValornPonyEffectToEquip() => Card.Location switch
    {
        CardLocation.SpellZone when Card.IsFaceup() => false,
        CardLocation.Grave => true,
        _ => Bot.HasInMonstersZone(ValornWayfarerToken, faceUp: true) && ChooseIds(ValornWayfarerToken),
    };

    /// <summary>Sends the Well-Wisher to the graveyard if nothing else leads to the token.</summary>
    private bool WhatThePeatKeepsEffectFirst() =>
        !Bot.HasInHand(ValornCallToTheRoad) && !Bot.HasInHandOrInGraveyard(ValornWellWisher) && !HasToken && ChooseIds(ValornWellWisher);

    /// <summary>Sends the Spool to the graveyard for its token if link material is missing.</summary>
    private bool WhatThePeatKeepsEffect() => !usedHandshake && LacksLinkMaterial() && ChooseIds(KiteFlyersSpool);

    /// <summary>Revives the Dame or the Heron Rider, or link material if some is missing.</summary>
    private bool WhoeverAnswersFirstEffect()
    {
        if (Bot.HasInGraveyard(DameOfTheGorseHunt)) return ChooseIds(DameOfTheGorseHunt);
        if (Bot.HasInGraveyard(ValornHeronRider)) return ChooseIds(ValornHeronRider);
        return LacksLinkMaterial() && ChooseIds(BoggartWhoLeavesANote, KiteFlyersSpool, PageWhoTagsAlong, WrenBehindTheChimney);
    }

    /// <summary>Always activates the Handshake.</summary>
    private bool HandshakeOverTheEmbersEffect()
    {
        usedHandshake = true;
        return true;
    }

    /// <summary>Activates if the bot's deck holds a copy of the card that the opponent has activated.</summary>
    private bool WeHaveOneOfThoseAtHomeEffect() =>
        Util.GetLastChainCard() is { } last && Duel.LastChainPlayer == 1 && DeclarableCards.Any(row => HasCopyOfLastLink(last, row.Id, row.Copies));

    private bool HasCopyOfLastLink(ClientCard card, int id, int count)
    {
        if (!card.IsCode(id) || Bot.GetRemainingCount(id, count) < 1) return false;
        AI.SelectAnnounceID(id);
        return true;
    }
}

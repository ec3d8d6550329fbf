using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.AuralithExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Spells and traps.
public sealed partial class AuralithExecutor
{
    /// <summary>Banishes a monster that used its effect, or a copy of it, from the opponent's graveyard. Also clears the left pendulum zone.</summary>
    private bool StruckFromTheParishBookEffect()
    {
        if ((Card == Bot.SpellZone[5] || Card == Bot.SpellZone[0]) && IsOwnTurn) return CountActivation();
        if (Util.GetLastChainCard() is not { } last || Duel.LastChainPlayer == 0 || !last.IsMonster()) return false;
        var targets = last.Location == CardLocation.Grave ? [last] : Enemy.Graveyard.FindAll(card => card.IsCode(last.Id));
        return targets.Count > 0 && CountActivation(targets);
    }

    private bool UnderQuellithIceEffect() => Duel.LastChainPlayer != 0 && CountActivation(
        [.. Func.CardsIdToClientCards([QuellithFalls], Bot.GetMonsters()), .. Func.CardsIdToClientCards([QuellithFalls, QuellithSpring], Bot.GetSpells())]);

    private bool DiscordEffect() =>
        Duel.LastChainPlayer != 0 && CountActivation(Echo, Drone, Descant, WhistleHoleWyrm, Precentor, QuellithFalls, QuellithSpring);

    private bool AskTheWayToTheFairEffect() => Bot.HasInHand(AuralithRing) && CountActivation();

    private bool BarrowOfTheLongDragonsEffect() => CountActivation();

    private bool WhatThePeatKeepsEffect() => CountActivation();

    /// <summary>Activates Small Print if the deck has a Bailiff's Cat to fetch, or if a negated Page-Turner is in a pendulum zone.</summary>
    private bool SmallPrintEffect() =>
        (!Func.SpellActivate(Card) || IsInDeck(BailiffsCat) || FaceupScales.Any(card => card.IsCode(PageTurner) && card.IsDisabled())) && CountActivation();

    private bool AuralithRingEffect()
    {
        usedAuralithRing = true;
        return CountActivation();
    }

    /// <summary>Always searches with Evensong. Uses it to prevent a destruction unless the executor itself wants the card destroyed.</summary>
    private bool EvensongEffect()
    {
        if (ActivateDescription != SystemText.ReplaceDestruction) usedEvensong = true;
        else if (wantsDestruction)
        {
            wantsDestruction = false;
            return false;
        }
        return CountActivation();
    }

    private bool RuntOfTheLitterEffect()
    {
        AI.SelectCard(GetCostIds());
        AI.SelectNextCard(MilkChurnRocket, Icicle, BailiffsCat);
        return CountActivation();
    }

    private bool TrapSet() => SetIf(Card.IsTrap());

    private bool QuickPlaySpellSet() => SetIf(Card.HasType(CardType.QuickPlay));

    private bool SetIf(bool isWanted)
    {
        if (isWanted) AI.SelectPlace(Zones.SpellZones);
        return isWanted;
    }
}

using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.AuralithExecutor.CardId;

namespace Auton.Game.AI.Decks;

// When a pendulum monster becomes a scale, and what the scales do.
public sealed partial class AuralithExecutor
{
    private static bool IsAuralithScaleAbove(ClientCard card) => card.IsCode(Descant, QuellithFalls, WhistleHoleWyrm, Precentor);

    private static bool IsAuralithScaleBelow(ClientCard card) => card.IsCode(Echo, QuellithSpring, Drone);

    private static bool IsAuralithScale(ClientCard card) =>
        IsAuralithScaleAbove(card) || IsAuralithScaleBelow(card) || card.IsCode(AuntInTheFrontRow, PageTurner);

    private bool IsPlacingScale() => Func.PendulumActivate(ActivateDescription, Card);

    /// <summary>True if an effect needs a face-up card to give up, and a scale would supply it.</summary>
    private bool NeedsScaleAsCost() => (homerLacksCost || stewardLacksCost) && FaceupScales.Count == 0;

    private bool IsScaleUseful() => NeedsScaleAsCost() || (LeadsToPendulumSummon() && Func.IsActivateScale(Bot, Card));

    /// <summary>True if this scale can still lead to a pendulum summon. The last zone is kept for a Pitch-Stone in the hand.</summary>
    private bool LeadsToPendulumSummon()
    {
        if (pendulumSummoned) return false;
        if (HasScale(PitchStone)) return true;
        if (PendulumZoneCards.Count == 0) return Bot.HasInHand(PitchStone) || Bot.Hand.Any(IsPartner);
        return !Bot.HasInHand(PitchStone) && !(SummonsNothing(Bot.SpellZone[0]) && SummonsNothing(Bot.SpellZone[4]));

        bool SummonsNothing(ClientCard? other) => Func.GetPSpSummonMonster(Bot, other, Card) is { Count: 0 };

        bool IsPartner(ClientCard other) => IsAuralithScale(other) && (Card.LScale >= 5 ? other.LScale < 5 : other.LScale > 5)
            && Func.GetPSpSummonMonster(Bot, other, Card) is { Count: > 0 };
    }

    private bool PlaceScale() => IsPlacingScale() && IsScaleUseful() && CountActivation();

    private bool UseEffect() => !IsPlacingScale() && CountActivation();

    private bool PlaceScaleOrUseEffect() => PlaceScale() || UseEffect();

    private bool QuellithFallsEffect()
    {
        if (!IsPlacingScale()) usedQuellithFalls = true;
        return PlaceScaleOrUseEffect();
    }

    /// <summary>Places a single scale so that Under Quellith Ice has something to destroy.</summary>
    private bool PlaceScaleForQuellithIce() => IsPlacingScale() && Card.IsCode(QuellithSpring, QuellithFalls)
        && Bot.HasInHandOrInSpellZone(UnderQuellithIce) && FaceupSpells.Count == 0 && CountActivation();

    /// <summary>Places one Pitch-Stone each turn and uses its effect.</summary>
    private bool PitchStoneEffect()
    {
        if (IsPlacingScale()) return !usedPitchStone || NeedsScaleAsCost();
        if (Card.Location != CardLocation.SpellZone) return false;
        usedPitchStone = true;
        return CountActivation();
    }

    /// <summary>Places the Page-Turner if enough spells will follow. It leaves its zone early, unless the Pitch-Stone needs it as a partner.</summary>
    private bool PageTurnerEffect()
    {
        if (IsPlacingScale())
            return (NeedsScaleAsCost() || ((IsInDeck(FirstFiddle) || IsInDeck(RosinwoodHound)) && GetSpellActivateCount() >= 2)) && CountActivation();
        if (Card.Location == CardLocation.MonsterZone) return CountActivation();
        return (!HasInHandOrAsScale(PitchStone) || Bot.Hand.Any(IsAuralithScale)) && PageTurnerEffectOnScale();
    }

    private bool PageTurnerEffectOnScale() => Card.Location == CardLocation.SpellZone && CountActivation();

    /// <summary>Places First Fiddle as a scale, or negates an opponent's effect with it, returning the Page-Turner if possible.</summary>
    private bool FirstFiddleEffect()
    {
        if (IsPlacingScale()) return PlaceScale();
        if (Card.Location != CardLocation.MonsterZone) return CountActivation();
        return Duel.LastChainPlayer != 0 && CountActivation(PageTurner, FirstFiddle);
    }

    /// <summary>Estimates how many spells can still be activated this turn.</summary>
    private int GetSpellActivateCount()
    {
        var hasEvensong = !usedEvensong && Bot.HasInHand(Evensong);
        bool[] spells =
        [
            Bot.HasInHand(BarrowOfTheLongDragons) && (IsInDeck(WhistleHoleWyrm) || IsInDeck(BogDragon) || IsInDeck(Dragonet)),
            Bot.HasInHand(CallForTheBand) && (IsInDeck(FirstFiddle) || IsInDeck(PageTurner)),
            Bot.HasInHand(SmallPrint),
            hasEvensong,
            !usedAuralithRing && (Bot.HasInHand(AuralithRing) || (hasEvensong && IsInDeck(AuralithRing))),
            Bot.HasInHand(AskTheWayToTheFair) && IsInDeck(AuralithRing),
            Bot.HasInHand(WhatThePeatKeeps),
            Bot.Hand.Count(IsPendulum) >= 2 && PendulumZoneCards.Count == 0,
            !summoned && Bot.HasInHand(OfficeBoy) && IsInDeck(SmallPrint),
        ];
        return spells.Count(isOpen => isOpen);
    }

    /// <summary>Starts the pendulum summon, which is offered on a scale.</summary>
    private bool PendulumSummon()
    {
        if (Card.Location != CardLocation.SpellZone) return false;
        pendulumSummoned = isPendulumSummoning = true;
        return true;
    }
}

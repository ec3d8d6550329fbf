using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.AuralithExecutor.CardId;

namespace Auton.Game.AI.Decks;

// When a pendulum monster becomes a scale, and what the scales do.
public sealed partial class AuralithExecutor
{
    private static bool IsAuralithScaleAbove(ClientCard card) => card.IsCode(Descant, QuellithFalls, WhistleHoleWyrm, Precentor);

    private static bool IsAuralithScaleBelow(ClientCard card) => card.IsCode(Echo, QuellithSpring, Drone);

    private static bool IsSpsummonPMonster(ClientCard card) =>
        IsAuralithScaleAbove(card) || IsAuralithScaleBelow(card) || card.IsCode(AuntInTheFrontRow, PageTurner);

    private bool PendulumActivate() => Func.PendulumActivate(ActivateDescription, Card);

    /// <summary>True if an effect needs a face-up card to give up, and a scale would supply it.</summary>
    private bool IsActivateCard14785765() => (Card14785765_activate || Card24094258_activate) && FaceupScales.Count == 0;

    private bool PendulumDefaultActivate() => IsActivateCard14785765() || (checkPActivate() && Func.IsActivateScale(Bot, Card));

    /// <summary>True if this scale can still lead to a pendulum summon. The last zone is kept for a Pitch-Stone in the hand.</summary>
    private bool checkPActivate()
    {
        if (p_summoned) return false;
        if (HasScale(PitchStone)) return true;
        if (PendulumZoneCards.Count == 0) return Bot.HasInHand(PitchStone) || Bot.Hand.Any(IsPartner);
        return !Bot.HasInHand(PitchStone) && !(SummonsNothing(Bot.SpellZone[0]) && SummonsNothing(Bot.SpellZone[4]));

        bool SummonsNothing(ClientCard? other) => Func.GetPSpSummonMonster(Bot, other, Card) is { Count: 0 };

        bool IsPartner(ClientCard other) => IsSpsummonPMonster(other) && (Card.LScale >= 5 ? other.LScale < 5 : other.LScale > 5)
            && Func.GetPSpSummonMonster(Bot, other, Card) is { Count: > 0 };
    }

    private bool PlaceScale() => PendulumActivate() && PendulumDefaultActivate() && CountActivation();

    private bool UseEffect() => !PendulumActivate() && CountActivation();

    private bool PlaceScaleOrUseEffect() => PlaceScale() || UseEffect();

    private bool Card96227613Effect() => PlaceScale();
    private bool Card96223501Effect() => PlaceScale();
    private bool Card92559258Effect_3() => PlaceScale();
    private bool Card21495657Effect() => PlaceScaleOrUseEffect();
    private bool Card57777714Effect() => PlaceScaleOrUseEffect();
    private bool Card20773176Effect() => PlaceScaleOrUseEffect();
    private bool Card95401059Effect() => PlaceScaleOrUseEffect();
    private bool Card22617205Effect() => PlaceScaleOrUseEffect();
    private bool Card27354732Effect() => PlaceScaleOrUseEffect();
    private bool Card11609969Effect() => UseEffect();
    private bool Card76794549Effect() => UseEffect();

    private bool Card58990362Effect()
    {
        if (!PendulumActivate()) activate_Card58990362 = true;
        return PlaceScaleOrUseEffect();
    }

    /// <summary>Places a single scale so that Under Quellith Ice has something to destroy.</summary>
    private bool DefaultPActivate() => PendulumActivate() && Card.IsCode(QuellithSpring, QuellithFalls)
        && Bot.HasInHandOrInSpellZone(UnderQuellithIce) && FaceupSpells.Count == 0 && CountActivation();

    /// <summary>Places one Pitch-Stone each turn and uses its effect.</summary>
    private bool Card29432356Effect()
    {
        if (PendulumActivate()) return !activate_p_Card29432356 || IsActivateCard14785765();
        if (Card.Location != CardLocation.SpellZone) return false;
        activate_p_Card29432356 = true;
        return CountActivation();
    }

    /// <summary>Places the Page-Turner if enough spells will follow. It leaves its zone early, unless the Pitch-Stone needs it as a partner.</summary>
    private bool Card92559258Effect()
    {
        if (PendulumActivate())
            return (IsActivateCard14785765() || ((IsInDeck(FirstFiddle) || IsInDeck(RosinwoodHound)) && GetSpellActivateCount() >= 2)) && CountActivation();
        if (Card.Location == CardLocation.MonsterZone) return CountActivation();
        return (!HasInHandOrAsScale(PitchStone) || Bot.Hand.Any(IsSpsummonPMonster)) && Card92559258Effect_2();
    }

    private bool Card92559258Effect_2() => Card.Location == CardLocation.SpellZone && CountActivation();

    /// <summary>Places First Fiddle as a scale, or negates an opponent's effect with it, returning the Page-Turner if possible.</summary>
    private bool Card3611830Effect()
    {
        if (PendulumActivate()) return PlaceScale();
        if (Card.Location != CardLocation.MonsterZone) return CountActivation();
        return Duel.LastChainPlayer != 0 && CountActivation(PageTurner, FirstFiddle);
    }

    /// <summary>Estimates how many spells can still be activated this turn.</summary>
    private int GetSpellActivateCount()
    {
        var hasEvensong = !activate_Card74580251 && Bot.HasInHand(Evensong);
        bool[] spells =
        [
            Bot.HasInHand(BarrowOfTheLongDragons) && (IsInDeck(WhistleHoleWyrm) || IsInDeck(BogDragon) || IsInDeck(Dragonet)),
            Bot.HasInHand(CallForTheBand) && (IsInDeck(FirstFiddle) || IsInDeck(PageTurner)),
            Bot.HasInHand(SmallPrint),
            hasEvensong,
            !activate_Card32354768 && (Bot.HasInHand(AuralithRing) || (hasEvensong && IsInDeck(AuralithRing))),
            Bot.HasInHand(AskTheWayToTheFair) && IsInDeck(AuralithRing),
            Bot.HasInHand(WhatThePeatKeeps),
            Bot.Hand.Count(IsPendulum) >= 2 && PendulumZoneCards.Count == 0,
            !summoned && Bot.HasInHand(OfficeBoy) && IsInDeck(SmallPrint),
        ];
        return spells.Count(isOpen => isOpen);
    }

    /// <summary>Starts the pendulum summon, which is offered on a scale.</summary>
    private bool Psummon()
    {
        if (Card.Location != CardLocation.SpellZone) return false;
        p_summoned = p_summoning = true;
        return true;
    }
}

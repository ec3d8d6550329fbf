using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.IronroninExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The main deck's monsters.
public sealed partial class IronroninExecutor
{
    private static readonly int[] ScuttleTargets = [Stovepipe, EggTimer, Kettle, Oven, SpareLegs];

    private bool IsInHand => Card.Location == CardLocation.Hand;
    private bool IsInSpellZone => Card.Location == CardLocation.SpellZone;
    private bool NeedsEggTimer => !Bot.HasInHand(EggTimer) && !usedEggTimer;
    private bool NeedsKettle => !HasInHandOrOnField(Kettle) && !usedKettle;
    private bool NeedsBellows => !Bot.HasInHand(Bellows) && !usedBellows;
    private bool NeedsLegs => !Bot.HasInHand(SpareLegs) && !usedSpareLegs;
    private int NextSpare => NeedsBellows ? Bellows : NeedsLegs ? SpareLegs : NoCard;

    /// <summary>Flips face-down monsters, and turns the two ranges to defense, where their effects work.</summary>
    private bool MonsterRepos() => Card.IsFacedown() || (Card.IsCode(GreatRange, NightRange) && Card.IsAttack());

    /// <summary>Activates Moth at the Window by the standard rule, but not in a turn in which Wasp in the Jam was used.</summary>
    private bool MothAtTheWindowEffect()
    {
        usedMothAtTheWindow = true;
        return DefaultCard23434538() && !usedWaspInTheJam;
    }

    /// <summary>Activates Wasp in the Jam once on the opponent's turn, unless Moth at the Window was used first.</summary>
    private bool WaspInTheJamEffect()
    {
        if (IsNegated || IsOwnTurn || usedWaspInTheJam) return false;
        usedWaspInTheJam = true;
        return !usedMothAtTheWindow;
    }

    private bool HandTrapEffect() => !IsNegated && Duel.LastChainPlayer == 1;

    private bool RecordedSummon()
    {
        summoned = true;
        return DefaultMonsterSummon();
    }

    /// <summary>Summons the Spare Legs if a second copy in the hand can be equipped to it.</summary>
    private bool SpareLegsSummon() => RecordedSummon() && !usedSpareLegs && Bot.Hand.GetCardCount(SpareLegs) > 1;

    /// <summary>Summons the Coal Scuttle if there is a monster for it to summon.</summary>
    private bool CoalScuttleSummon() => RecordedSummon() && (Bot.HasInGraveyard(ScuttleTargets) || (Bot.HasInHand(SpareLegs) && !usedSpareLegs));

    private bool CoalScuttleEffect()
    {
        AI.SelectCard(ScuttleTargets);
        usedCoalScuttle = true;
        return true;
    }

    /// <summary>Always searches with the Egg Timer in the hand. On the field it raises its own level if it was summoned for that.</summary>
    private bool EggTimerEffect()
    {
        if (Card.Location == CardLocation.MonsterZone && timerRaisesLevel)
        {
            AI.SelectCard(Card);
            timerRaisesLevel = false;
            return true;
        }
        if (!IsInHand || IsNegated) return false;
        usedEggTimer = true;
        if (NeedsKettle) return Pick(Kettle);
        if ((FaceupMonsters.Count == 0 && !summoned) || Bot.HasInHandOrInSpellZone(Bellows) || usedBellows) return Pick(Stovepipe);
        return Pick(summoned || Controls(Tinker) ? Bellows : Stovepipe);
    }

    /// <summary>Turns the Oven to defense, and back to attack to search.</summary>
    private bool OvenEffect()
    {
        if (ActivateDescription == AIUtil.GetStringId(Oven, 0)) return Card.IsAttack();
        if (ActivateDescription != AIUtil.GetStringId(Oven, 1)) return true;
        usedOven = true;
        return Pick(Bot.HasInHandOrHasInMonstersZone(Stovepipe) ? NextSpare : Stovepipe);
    }

    private bool StovepipeEffect() => Card.Location == CardLocation.Grave && Pick(NextMissingPiece());

    private int NextMissingPiece()
    {
        if (NeedsEggTimer) return EggTimer;
        if (NeedsKettle) return Kettle;
        if (NeedsBellows) return Bellows;
        var canSummonScuttle = !(summoned && pendulumSummoned) && (usedBellows || !Bot.HasInHandOrInSpellZone(Bellows));
        if (!Bot.HasInHand(CoalScuttle) && !usedCoalScuttle && canSummonScuttle) return CoalScuttle;
        if (!Bot.HasInHand(Oven) && !usedOven) return Oven;
        if (PendulumCandidates <= 1 && !pendulumSummoned) return Kettle;
        if (NeedsLegs) return SpareLegs;
        return Bot.HasInHandOrInSpellZone(Fireguard) || !(Controls(NightRange) || Controls(GreatRange)) ? Kettle : Fireguard;
    }

    private bool PlaceKettle() => IsInHand && !Controls(Kettle) && FitsScales();

    private bool KettleEffectToReturn() => Card.Location is CardLocation.Extra or CardLocation.Removed && FitsScales();

    private bool FitsScales() => (Util.GetPZone(0, 0), Util.GetPZone(0, 1)) switch
    {
        (null, null) => true,
        ({ } left, null) => Card.RScale != left.LScale,
        (null, { } right) => Card.LScale != right.RScale,
        _ => false,
    };

    private bool KettleEffect()
    {
        if (!IsInSpellZone) return false;
        usedKettle = true;
        return Pick(OldBoiler);
    }

    /// <summary>Places the Old Boiler from the hand only if the deck has no copy left for the Kettle.</summary>
    private bool PlaceOldBoiler() => IsInHand && !Bot.HasInSpellZone(OldBoiler)
        && (Bot.Hand.GetCardCount(OldBoiler) > 1 || Bot.HasInGraveyardOrInBanished(OldBoiler) || Bot.HasInExtra(OldBoiler));

    private bool OldBoilerEffect()
    {
        if (!IsInSpellZone) return false;
        usedOldBoiler = true;
        return Pick(HasInHandOrOnField(Stovepipe) || (Controls(Tinker) && !usedBellows) ? NextSpare : Stovepipe);
    }

    /// <summary>Equips the Spare Legs if no other card can continue the turn, so that two level 4 monsters make the Mangle.</summary>
    private bool EquipSpareLegsForMangle()
    {
        if (!IsInHand || usedSpareLegs) return false;
        if (Bot.Hand.Any(HasPlayFromHand) || Bot.GetSpells().Any(card => card.IsFaceup() && HasUnusedEffect(card))) return false;
        var partners = FaceupMonsters.FindAll(card => card.Level == 4);
        if (partners.Count == 0 || partners.ContainsCardWithId(Stovepipe)) return false;
        if (Bot.HasInGraveyard(Stovepipe) && (Controls(Tinker) || Bot.HasInExtra(Tinker))) return false;
        if (Bot.HasInHand(CoalScuttle) && !summoned && Bot.Graveyard.Any(card => card.Level == 4 && card.HasRace(CardRace.Machine))) return false;
        if (!(Bot.HasInExtra(Courier) && pendulumSummoned)) needMangle = true;
        return true;
    }

    private bool HasPlayFromHand(ClientCard card) => card.Id switch
    {
        Oven => !(usedOven && summoned),
        EggTimer => !usedEggTimer,
        _ => HasUnusedEffect(card),
    };

    private bool HasUnusedEffect(ClientCard card) => card.Id switch
    {
        OldBoiler => !usedOldBoiler,
        Kettle => !usedKettle,
        Bellows => !usedBellows,
        _ => card.Id == Stovepipe,
    };

    /// <summary>Equips the Spare Legs so that they can be summoned as material for the Courier.</summary>
    private bool EquipSpareLegsForCourier() => Bot.HasInExtra(Courier) && pendulumSummoned && !usedSpareLegs;

    /// <summary>Equips the Spare Legs so that they can be summoned as a partner for the Courier.</summary>
    private bool EquipSpareLegsAsCourierPartner() =>
        Controls(Courier) && pendulumSummoned && !usedSpareLegs && !FaceupMonsters.Any(card => IsSpare(card) && !card.IsCode(Tinker));

    private bool SpareLegsEffect()
    {
        if (IsInSpellZone) usedSpareLegs = true;
        return IsInSpellZone;
    }

    private bool EquipStovepipe() => EquipTo(Oven, Kettle);

    private bool EquipFireguard() => EquipTo(GreatRange, NightRange);

    /// <summary>Equips the Bellows, preferably to the Tinker in an extra monster zone, which they then tribute.</summary>
    private bool EquipBellows()
    {
        var tinkers = Bot.GetMonstersInExtraZone().FindAll(card => card.IsCode(Tinker));
        if (!IsInHand || tinkers.Count == 0) return EquipTo(Tinker, Stovepipe);
        AI.SelectCard(tinkers);
        return true;
    }

    private bool EquipTo(params int[] bearers) => IsInHand && FirstOf(Controls, bearers) is var bearer and not NoCard && Pick(bearer);

    private bool BellowsEffect()
    {
        if (!IsInSpellZone) return false;
        usedBellows = true;
        return Pick(Controls(Stovepipe) ? Kettle : Bot.HasInGraveyard(Stovepipe) || !usedCoalScuttle ? CoalScuttle : Stovepipe);
    }

    /// <summary>Always summons the Dray by its effect. On the field it negates the opponent's effects.</summary>
    private bool ScrapDrayEffect()
    {
        if (!IsInHand) return Duel.LastChainPlayer == 1;
        usedRummager = true;
        return Pick(FirstOf(Bot.HasInGraveyard, Stovepipe, EggTimer));
    }
}

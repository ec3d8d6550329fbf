using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.IronroninExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The main deck's monsters.
public sealed partial class IronroninExecutor
{
    private static readonly int[] ScuttleTargets = [Stovepipe, EggTimer, Kettle, Oven, SpareLegs];

    private bool IsInHand => Card.Location == CardLocation.Hand;
    private bool IsInSpellZone => Card.Location == CardLocation.SpellZone;
    private bool NeedsEggTimer => !Bot.HasInHand(EggTimer) && !activate_Card83334932;
    private bool NeedsKettle => !HasInHandOrOnField(Kettle) && !activate_Card82112494;
    private bool NeedsBellows => !Bot.HasInHand(Bellows) && !activate_Card95500396;
    private bool NeedsLegs => !Bot.HasInHand(SpareLegs) && !activate_Card56727340;
    private int NextSpare => NeedsBellows ? Bellows : NeedsLegs ? SpareLegs : NoCard;

    /// <summary>Flips face-down monsters, and turns the two ranges to defense, where their effects work.</summary>
    private bool MonsterRepos() => Card.IsFacedown() || (Card.IsCode(GreatRange, NightRange) && Card.IsAttack());

    /// <summary>Activates Moth at the Window by the standard rule, but not in a turn in which Wasp in the Jam was used.</summary>
    private bool Card23434538Function()
    {
        activate_Card23434538 = true;
        return DefaultCard23434538() && !activate_Card94145021;
    }

    /// <summary>Activates Wasp in the Jam once on the opponent's turn, unless Moth at the Window was used first.</summary>
    private bool Card94145021Function()
    {
        if (IsNegated || IsOwnTurn || activate_Card94145021) return false;
        activate_Card94145021 = true;
        return !activate_Card23434538;
    }

    private bool FunctionInHand() => !IsNegated && Duel.LastChainPlayer == 1;

    private bool NormalSummonFunction()
    {
        normal_summon = true;
        return DefaultMonsterSummon();
    }

    /// <summary>Summons the Spare Legs if a second copy in the hand can be equipped to it.</summary>
    private bool Card56727340NormalSummonFunction() => NormalSummonFunction() && !activate_Card56727340 && Bot.Hand.GetCardCount(SpareLegs) > 1;

    /// <summary>Summons the Coal Scuttle if there is a monster for it to summon.</summary>
    private bool Card78391364NormalSummonFunction() =>
        NormalSummonFunction() && (Bot.HasInGraveyard(ScuttleTargets) || (Bot.HasInHand(SpareLegs) && !activate_Card56727340));

    private bool Card78391364Function()
    {
        AI.SelectCard(ScuttleTargets);
        activate_Card78391364 = true;
        return true;
    }

    /// <summary>Always searches with the Egg Timer in the hand. On the field it raises its own level if it was summoned for that.</summary>
    private bool Card83334932Function()
    {
        if (Card.Location == CardLocation.MonsterZone && activate_Card27381364)
        {
            AI.SelectCard(Card);
            activate_Card27381364 = false;
            return true;
        }
        if (!IsInHand || IsNegated) return false;
        activate_Card83334932 = true;
        if (NeedsKettle) return Pick(Kettle);
        if ((FaceupMonsters.Count == 0 && !normal_summon) || Bot.HasInHandOrInSpellZone(Bellows) || activate_Card95500396) return Pick(Stovepipe);
        return Pick(normal_summon || Controls(Tinker) ? Bellows : Stovepipe);
    }

    /// <summary>Turns the Oven to defense, and back to attack to search.</summary>
    private bool Card34496660Function()
    {
        if (ActivateDescription == AIUtil.GetStringId(Oven, 0)) return Card.IsAttack();
        if (ActivateDescription != AIUtil.GetStringId(Oven, 1)) return true;
        activate_Card34496660 = true;
        return Pick(Bot.HasInHandOrHasInMonstersZone(Stovepipe) ? NextSpare : Stovepipe);
    }

    private bool Card90361010Function() => Card.Location == CardLocation.Grave && Pick(NextMissingPiece());

    private int NextMissingPiece()
    {
        if (NeedsEggTimer) return EggTimer;
        if (NeedsKettle) return Kettle;
        if (NeedsBellows) return Bellows;
        var canSummonScuttle = !(normal_summon && p_summoned) && (activate_Card95500396 || !Bot.HasInHandOrInSpellZone(Bellows));
        if (!Bot.HasInHand(CoalScuttle) && !activate_Card78391364 && canSummonScuttle) return CoalScuttle;
        if (!Bot.HasInHand(Oven) && !activate_Card34496660) return Oven;
        if (PendulumCandidates <= 1 && !p_summoned) return Kettle;
        if (NeedsLegs) return SpareLegs;
        return Bot.HasInHandOrInSpellZone(Fireguard) || !(Controls(NightRange) || Controls(GreatRange)) ? Kettle : Fireguard;
    }

    private bool Card82112494Function() => IsInHand && !Controls(Kettle) && FitsScales();

    private bool Card82112494ReturnPFunction() => Card.Location is CardLocation.Extra or CardLocation.Removed && FitsScales();

    private bool FitsScales() => (Util.GetPZone(0, 0), Util.GetPZone(0, 1)) switch
    {
        (null, null) => true,
        ({ } left, null) => Card.RScale != left.LScale,
        (null, { } right) => Card.LScale != right.RScale,
        _ => false,
    };

    private bool Card82112494EffectFunction()
    {
        if (!IsInSpellZone) return false;
        activate_Card82112494 = true;
        return Pick(OldBoiler);
    }

    /// <summary>Places the Old Boiler from the hand only if the deck has no copy left for the Kettle.</summary>
    private bool Card19510093Function() => IsInHand && !Bot.HasInSpellZone(OldBoiler)
        && (Bot.Hand.GetCardCount(OldBoiler) > 1 || Bot.HasInGraveyardOrInBanished(OldBoiler) || Bot.HasInExtra(OldBoiler));

    private bool Card19510093EffectFunction()
    {
        if (!IsInSpellZone) return false;
        activate_Card19510093 = true;
        return Pick(HasInHandOrOnField(Stovepipe) || (Controls(Tinker) && !activate_Card95500396) ? NextSpare : Stovepipe);
    }

    /// <summary>Equips the Spare Legs if no other card can continue the turn, so that two level 4 monsters make the Mangle.</summary>
    private bool Card56727340EquipFunction()
    {
        if (!IsInHand || activate_Card56727340) return false;
        if (Bot.Hand.Any(HasPlayFromHand) || Bot.GetSpells().Any(card => card.IsFaceup() && HasUnusedEffect(card))) return false;
        var partners = FaceupMonsters.FindAll(card => card.Level == 4);
        if (partners.Count == 0 || partners.ContainsCardWithId(Stovepipe)) return false;
        if (Bot.HasInGraveyard(Stovepipe) && (Controls(Tinker) || Bot.HasInExtra(Tinker))) return false;
        if (Bot.HasInHand(CoalScuttle) && !normal_summon && Bot.Graveyard.Any(card => card.Level == 4 && card.HasRace(CardRace.Machine))) return false;
        if (!(Bot.HasInExtra(Courier) && p_summoned)) need_Card28912357 = true;
        return true;
    }

    private bool HasPlayFromHand(ClientCard card) => card.Id switch
    {
        Oven => !(activate_Card34496660 && normal_summon),
        EggTimer => !activate_Card83334932,
        _ => HasUnusedEffect(card),
    };

    private bool HasUnusedEffect(ClientCard card) => card.Id switch
    {
        OldBoiler => !activate_Card19510093,
        Kettle => !activate_Card82112494,
        Bellows => !activate_Card95500396,
        _ => card.Id == Stovepipe,
    };

    /// <summary>Equips the Spare Legs so that they can be summoned as material for the Courier.</summary>
    private bool Card56727340EquipFunction2() => Bot.HasInExtra(Courier) && p_summoned && !activate_Card56727340;

    /// <summary>Equips the Spare Legs so that they can be summoned as a partner for the Courier.</summary>
    private bool Card56727340EquipFunction3() =>
        Controls(Courier) && p_summoned && !activate_Card56727340 && !FaceupMonsters.Any(card => IsSpare(card) && !card.IsCode(Tinker));

    private bool Card56727340Function()
    {
        if (IsInSpellZone) activate_Card56727340 = true;
        return IsInSpellZone;
    }

    private bool Card90361010EquipFunction() => EquipTo(Oven, Kettle);

    private bool Card14624296EquipFunction() => EquipTo(GreatRange, NightRange);

    /// <summary>Equips the Bellows, preferably to the Tinker in an extra monster zone, which they then tribute.</summary>
    private bool Card95500396EquipFunction()
    {
        var tinkers = Bot.GetMonstersInExtraZone().FindAll(card => card.IsCode(Tinker));
        if (!IsInHand || tinkers.Count == 0) return EquipTo(Tinker, Stovepipe);
        AI.SelectCard(tinkers);
        return true;
    }

    private bool EquipTo(params int[] bearers) => IsInHand && FirstOf(Controls, bearers) is var bearer and not NoCard && Pick(bearer);

    private bool Card95500396Function()
    {
        if (!IsInSpellZone) return false;
        activate_Card95500396 = true;
        return Pick(Controls(Stovepipe) ? Kettle : Bot.HasInGraveyard(Stovepipe) || !activate_Card78391364 ? CoalScuttle : Stovepipe);
    }

    /// <summary>Always summons the Dray by its effect. On the field it negates the opponent's effects.</summary>
    private bool Card10604644Function()
    {
        if (!IsInHand) return Duel.LastChainPlayer == 1;
        activate_Card22423493 = true;
        return Pick(FirstOf(Bot.HasInGraveyard, Stovepipe, EggTimer));
    }
}

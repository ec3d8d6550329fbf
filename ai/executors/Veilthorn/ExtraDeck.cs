using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.VeilthornExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The Xyz monsters, and the link combination: Thistle, Rummager, Courier, Kite Loft, then Lion and Dragon.
public sealed partial class VeilthornExecutor
{
    private List<ClientCard> Level7s => FaceupMonsters.FindAll(card => card.Level == 7);

    private List<ClientCard> MonstersOf(params int[] ids) => CardsIdToClientCards(ids, Bot.GetMonsters(), false);
    private bool HasFaceup(params int[] ids) => Bot.HasInMonstersZone(ids, faceUp: true);

    private bool ChooseWeakestMaterials() => ChooseMaterials(WeakestFirst(Bot.GetMonsters()), 0);

    /// <summary>Returns the first candidates that add up to the link rating; none if all of them fall short.</summary>
    private static List<ClientCard> TakeForRating(List<ClientCard> candidates, int rating)
    {
        var sum = 0;
        var last = candidates.FindIndex(card => (sum += card.HasType(CardType.Link) ? card.LinkCount : 1) >= rating);
        return candidates[..(last + 1)];
    }

    /// <summary>Summons the Thicket from two level 7 monsters, if none is on the field.</summary>
    private bool VeilthornThicketSpSummon() => !HasActive(VeilthornThicket) && ChooseMaterials(WeakestFirst(Level7s.Take(2)), 2);

    /// <summary>Always activates: the Thicket summons a monster that is not on the field yet.</summary>
    private bool VeilthornThicketEffect()
    {
        usedThicket = true;
        var missing = Applying((VeilthornOutrider, Enemy.ExtraDeck.Count > 0), (VeilthornWolfhound, true), (VeilthornGatepost, true))
            .Find(id => !HasActive(id) && IsInDeck(id));
        return missing != 0 ? ChooseIds(missing) : ChooseIds(VeilthornEelWife, VeilthornOutrider, VeilthornWolfhound, VeilthornGatepost);
    }

    /// <summary>Summons the Reeve before the Cart if there are two level 7 monsters and one that cannot be paired.</summary>
    private bool VeilthornReeveSpSummonFirst()
    {
        var hasOddOne = FaceupMonsters.Exists(card => card.Level == 7 ? !IsVeilthorn(card) : IsVeilthorn(card) && !card.HasType(CardType.Xyz));
        return Level7s.Count >= 2 && hasOddOne && VeilthornReeveSpSummon();
    }

    /// <summary>Summons the Reeve from one monster after the Thicket's effect, or from three if there is no Thicket.</summary>
    private bool VeilthornReeveSpSummon()
    {
        if (!usedThicket) return !HasFaceup(VeilthornThicket) && ChooseWeakestMaterials();
        return ChooseMaterials([.. WeakestFirst(FaceupMonsters.Where(card => !card.IsExtraCard() && IsVeilthorn(card))).OrderBy(card => card.Level)]);
    }

    /// <summary>The Reeve attaches a card whenever possible, and banishes a card that is worth it.</summary>
    private bool VeilthornReeveEffect() => !Card.IsDisabled() && (IsEffect(1) || SelectEnemyCard(faceUp: false, isXyz: true));

    /// <summary>Always summons the Cart, if nothing else needs the pair.</summary>
    private bool CartThatCallsOnQuarterDaySpSummon() => ChooseWeakestMaterials();

    /// <summary>Summons the first Cart before the Reeve.</summary>
    private bool CartThatCallsOnQuarterDaySpSummonFirst() => !Bot.HasInMonstersZone(CartThatCallsOnQuarterDay) && CartThatCallsOnQuarterDaySpSummon();

    /// <summary>Always activates: the Cart detaches the card that the Gap would best bring back.</summary>
    private bool CartThatCallsOnQuarterDayEffect() => ChooseIds(VeilthornWolfhound, VeilthornOutrider, VeilthornGatepost, VeilthornEelWife);

    /// <summary>Summons the Thistle if the whole link combination can be played this turn.</summary>
    private bool ThistleGoneToSeedSpSummon()
    {
        if (!IsInDeck(ReedPipeOnAKiteString) || Bot.GetMonsterCount() > 3 || canOnlySummonXyz || isSextonWorking || HasActive(VeilthornReeve)) return false;
        if (!Bot.HasInExtra([CrossroadsConstable, LionOnTheWeathervane, TackleDragon])) return false;
        inLinkCombo = true;
        return ChooseWeakestMaterials();
    }

    /// <summary>Summons the Rummager from three tokens.</summary>
    private bool RummagerInTheCartShedSpSummon() => ChooseMaterials(MonstersOf(ThistledownToken), 3);

    /// <summary>Summons the Kite Loft from the Rummager and a token, or from three tokens.</summary>
    private bool KiteLoftOnTheWingSpSummon() => ChooseMaterials(TakeForRating(MonstersOf(RummagerInTheCartShed, ThistledownToken), 3));

    /// <summary>Always makes its tokens; tributes monsters if there are enough for one of its three effects.</summary>
    private bool KiteLoftOnTheWingEffect()
    {
        if (ActivateDescription == -1) return true;
        var (hasTarget, hasTuner, hasTrap) = (GetEnemyOnFields().Count > 0, IsInDeck(ReedPipeOnAKiteString), Bot.GetGraveyardTraps().Count > 0);
        if (!hasTarget && !hasTuner && !hasTrap) return false;
        var tributes = Bot.GetMonsters().Count(IsExpendable);
        (canDestroy, canSummonTuner, canTakeTrap) = (tributes >= 1 && hasTarget, tributes >= 2 && hasTuner, tributes >= 3 && hasTrap);
        return canDestroy || canSummonTuner || canTakeTrap;
    }

    /// <summary>Summons the Courier from tokens if the link combination can go on up to the Constable.</summary>
    private bool CourierBetweenTwoFieldsSpSummon()
    {
        if (!Bot.HasInMonstersZone([ThistledownToken, PaperKiteToken])) return false;
        if (!Bot.HasInExtra(KiteLoftOnTheWing) || !Bot.HasInExtra(CrossroadsConstable)) return false;
        if (!Bot.HasInExtra(RummagerInTheCartShed) && !HasFaceup(RummagerInTheCartShed)) return false;
        var candidates = FaceupMonsters.FindAll(card => !card.HasType(CardType.Link | CardType.Xyz));
        return ChooseMaterials(CardsIdToClientCards([ThistleGoneToSeed, ThistledownToken], candidates, false), 2)
            || ChooseMaterials(WeakestFirst(candidates), inLinkCombo ? 0 : 2);
    }

    /// <summary>Activates the Courier if the link monsters add up to the Constable. Pre-loads him even if they do not.</summary>
    private bool CourierBetweenTwoFieldsEffect()
    {
        if (!Bot.HasInExtra(CrossroadsConstable) && !HasFaceup(RummagerInTheCartShed, KiteLoftOnTheWing)) return false;
        AI.SelectCard(CrossroadsConstable);
        return ChooseMaterials(ConstableMaterials());
    }

    private List<ClientCard> ConstableMaterials() =>
        TakeForRating(CardsIdToClientCards([KiteLoftOnTheWing, CourierBetweenTwoFields, RummagerInTheCartShed], Bot.GetMonsters(), true), 4);

    /// <summary>Summons the Lion from the tuner or a kite token.</summary>
    private bool LionOnTheWeathervaneSpSummon() => ChooseMaterials(MonstersOf(ReedPipeOnAKiteString, PaperKiteToken));

    /// <summary>Summons the Tackle-Dragon from the Lion or a kite token, which ends the link combination.</summary>
    private bool TackleDragonSpSummon()
    {
        if (!ChooseMaterials(MonstersOf(LionOnTheWeathervane, PaperKiteToken))) return false;
        inLinkCombo = false;
        return true;
    }

    /// <summary>Always activates: the Tackle-Dragon equips the largest link monster.</summary>
    private bool TackleDragonEffect() =>
        ActivateDescription != -1 || ChooseIds(CrossroadsConstable, KiteLoftOnTheWing, CourierBetweenTwoFields, RummagerInTheCartShed);

    /// <summary>Summons the Constable from link monsters that add up to four.</summary>
    private bool CrossroadsConstableSpSummon() => ChooseMaterials(ConstableMaterials(), 2);

    /// <summary>Activates the Constable. In the graveyard he needs a target.</summary>
    private bool CrossroadsConstableEffect()
    {
        if (Card.Location != CardLocation.Grave) return true;
        List<ClientCard> targets = [.. StrongestFirst(Enemy.GetMonsters()), .. Enemy.GetSpells()];
        if (targets.Count > 0) AI.SelectCard(targets);
        return targets.Count > 0;
    }
}

using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.IronroninExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Pendulum, synchro, link and xyz summons. Monsters of the final board are never offered as material.
public sealed partial class IronroninExecutor
{
    private static readonly int[] LinkMonsters = [BadDream, Rummager, Spark, Courier, Tinker];

    private bool ControlsLevelEight => Controls(TractionEngine) || Controls(OldBoiler);
    private List<ClientCard> SpareMainMonsters => Bot.GetMonstersInMainZone().FindAll(card => card.IsFaceup() && IsSpare(card));

    private bool PendulumSummon()
    {
        if (PendulumCandidates == 0 || !IsInSpellZone) return false;
        pendulumSummoned = isPendulumSummoning = true;
        return true;
    }

    private bool GreatRangeSpSummon() => SelectSynchroMaterials(12, oneNonTuner: ControlsLevelEight) && NightRangeSpSummon();

    private bool DameOfTheGorseHuntSpSummon() => SelectSynchroMaterials(10, oneNonTuner: Controls(EggTimer) && ControlsLevelEight);

    private bool SelectSynchroMaterials(int level, bool oneNonTuner)
    {
        if (Util.GetSynchroMaterials(Bot.MonsterZone, level, 1, 1, false, !oneNonTuner, null, IsSpare) is not [var materials, ..]) return false;
        AI.SelectMaterials(materials);
        return true;
    }

    /// <summary>Pre-loads a level 2 tuner as material. False if none is on the field.</summary>
    private bool SelectSmallTuner()
    {
        var tuner = FirstOf(Controls, EggTimer, LampBoy);
        if (tuner != NoCard) AI.SelectMaterials(tuner);
        return tuner != NoCard;
    }

    /// <summary>Summons the Traction Engine if there will be a level 2 tuner for it to summon from the graveyard.</summary>
    private bool TractionEngineSpSummon() => Bot.HasInGraveyard([EggTimer, LampBoy]) ? Bot.HasInExtra([DameOfTheGorseHunt, GreatRange]) : SelectSmallTuner();

    /// <summary>Summons the Lodger if the Coal Scuttle or the Lodger itself has been used this turn.</summary>
    private bool LodgerSpSummon()
    {
        SelectSmallTuner();
        return usedLodger || usedCoalScuttle;
    }

    /// <summary>Summons the Tackle-Dragon if the graveyard has a link monster to equip.</summary>
    private bool TackleDragonSpSummon() => Bot.HasInGraveyard(LinkMonsters);

    private bool NightRangeSpSummon() => SummonIn(CardPosition.FaceUpDefence);

    /// <summary>Link summons the first Tinker of the turn if there will be a monster for it to summon from the graveyard. Asked only once a turn.</summary>
    private bool TinkerSpSummonFirst()
    {
        if (Bot.GetMonstersInExtraZone().ContainsCardWithId(Tinker) || triedTinker || usedTinker) return false;
        if (Bot.MonsterZone[0] is { } left && Bot.MonsterZone[2] is { } middle)
        {
            // Its arrow needs one of these two zones.
            List<ClientCard> blockers = [left, middle];
            var material = blockers.Find(card => card.IsCode(Stovepipe)) ?? blockers.Find(card => IsSpare(card) && IsIronronin(card));
            if (material != null) AI.SelectMaterials(material);
        }
        else if (FirstOf(Controls, Stovepipe, Oven) is var id and not NoCard) AI.SelectMaterials(id);
        triedTinker = true;
        return Bot.HasInMonstersZoneOrInGraveyard([Stovepipe, Oven, Kettle]) || Bot.HasInGraveyard(OldBoiler);
    }

    private bool TinkerSpSummonAgain()
    {
        if (hasEnoughTinkers) return false;
        hasEnoughTinkers = true;
        return true;
    }

    /// <summary>Link summons the Rummager before the pendulum summon if the Dray is still in the deck.</summary>
    private bool RummagerSpSummon()
    {
        if ((SpareIn(4) != null && SpareIn(0) != null) || (PendulumCandidates <= 1 && !Controls(Stovepipe))) return false;
        if (HasInHandOrOnField(ScrapDray) || Bot.HasInGraveyardOrInBanished(ScrapDray)) return false;
        var extra = new[] { SpareIn(6), SpareIn(5) }.OfType<ClientCard>().Where(card => !card.IsCode(Tinker)).Take(1).ToList();
        List<ClientCard> materials = [.. extra, .. SpareMainMonsters.Where(card => card.HasRace(CardRace.Machine))];
        if (materials.Count < 2) return false;
        AI.SelectMaterials(materials);
        return (Bot.GetMonstersExtraZoneCount() == 0 || extra.Count > 0) && !pendulumSummoned && !usedRummager;
    }

    /// <summary>Link summons the Spark if the graveyard has an Egg Timer for it. Uses tuners or other monsters, whichever there are more of.</summary>
    private bool SparkSpSummon()
    {
        if (!Bot.HasInGraveyard(EggTimer)) return false;
        var tuners = SpareMainMonsters.FindAll(card => IsTunerCode(card.Id));
        var others = SpareMainMonsters.FindAll(card => !IsTunerCode(card.Id));
        var surplus = tuners.Count >= others.Count ? tuners : others;
        var materials = surplus.Prepend(SpareIn(6) ?? SpareIn(5)).OfType<ClientCard>().DistinctBy(card => card.Id).ToList();
        if (others.Count == 0 || materials.Count < 2) return false;
        AI.SelectMaterials(materials);
        summonedSpark = true;
        return true;
    }

    /// <summary>Link summons the Courier with two leftover monsters, unless the final board blocks the arrows of the link monster that is there.</summary>
    private bool CourierSpSummon()
    {
        var materials = FaceupMonsters.FindAll(card => IsLeftover(card) && !card.HasType(CardType.Link)); // it takes no Link Monsters
        var isBlocked = HoldsFinal(2) && (HoldsLink(6) ? HoldsFinal(4) : HoldsLink(5) && HoldsFinal(0));
        if (materials.Count < 2 || isBlocked) return false;
        AI.SelectMaterials(materials);
        return true;

        bool HoldsFinal(int zone) => Bot.MonsterZone[zone] is { } card && !IsSpare(card);
        bool HoldsLink(int zone) => Bot.MonsterZone[zone] is { Controller: 0 } card && card.HasType(CardType.Link);
    }

    private bool IsLeftover(ClientCard card) => IsSpare(card) && !card.IsCode(Tinker) && !(card.IsCode(Spark) && summonedSpark);

    private bool MangleSpSummon()
    {
        var isNeeded = needMangle;
        needMangle = false;
        return isNeeded;
    }
}

using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.EmbercrestExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Which extra deck monster to summon. Rows for any card agree only for the one that the plan has chosen.
public sealed partial class EmbercrestExecutor
{
    private const int StrongAttack = 2500;

    private bool ShouldStopExtra => ShouldStopSummoning(CardLocation.Extra);

    /// <summary>Level 4 monsters that can be used as material without loss: all except an Ash Raker who can still use her effect.</summary>
    private List<ClientCard> SpentLevel4 => GetLevel4OnField().FindAll(card => !card.IsCode(AshRaker) || card.IsDisabled() || Used(AshRaker));

    private bool IsOffered(int id) => Find(Duel.MainPhase.SpecialSummonableCards, id) != null;

    /// <summary>True if the Warden should be summoned first, since his search can still work.</summary>
    private bool ShouldSummonWardenFirst() =>
        IsOffered(Warden) && !Bot.HasInMonstersZone(Warden, notDisabled: true, hasXyzMaterial: true, faceUp: true)
        && CheckRemainInDeck([.. Keepers, Rekindling, ChainOfFires]) > 1 && CanWardenSearch() && !ShouldStopExtra;

    /// <summary>Summons the Warden after the Lookout has sent a card to attach, if possible without an Ash Raker who can still use her effect.</summary>
    private bool WardenSpSummon()
    {
        if (!ShouldSummonWardenFirst()) return false;
        var isLookoutFirst = !Bot.Graveyard.Exists(card => card.IsMonster() && IsEmbercrest(card)) && !ShouldStopSummoning(CardLocation.Hand)
            && CanSummonItself(Lookout) && IsOffered(Lookout) && Bot.ExtraDeck.Count(card => card.IsCode(GreatBeacon, Warden)) > 2;
        if (isLookoutFirst) return false;
        var pool = GetLevel4OnField();
        return ChoosePair(SpentLevel4) || (((pool.Count > 2 && !CanContinueSummoning()) || !CanContinueSummoning(true)) && ChoosePair(pool));
    }

    private bool SecondXyzSpSummon() => Card.Location == CardLocation.Extra && SummonSecondXyz();
    private bool FinalXyzSpSummon() => Card.Location == CardLocation.Extra && SummonFinalXyz();

    /// <summary>If two pairs are possible, summons the Xyz monster that suits the duel with the first one.</summary>
    private bool SummonSecondXyz()
    {
        if (ShouldStopExtra || ShouldSummonWardenFirst() || GetLevel4FinalCountOnField(true, out var hasRaker) <= 3) return false;
        var pool = GetLevel4OnField();
        var guardsWarden = CountMaterials(Bot.GetMonsters().Where(card => card.IsCode(Warden))) + (HoldsRekindling ? 1 : 0) >= 2;
        var isBadgerMaterial = hasRaker && Util.IsTurn1OrMain2() && Bot.HasInExtra(TwoHandedBellows) && HasXyz
            && (GetNegateEffectCount() >= 2 || WaspInTheJamSolved);
        (int Id, bool IsWanted, bool MayUseRaker)[] candidates =
        [
            (EelThatGuardsTheDrowned, IsEelUseful(), pool.Count > 2 && !CanContinueSummoning()),
            (BadgerSleepingItOff, isBadgerMaterial, HoldsRekindling),
            (WindbreakOfOldDoors, guardsWarden && seenDeckTypes.Contains(SetcodeAerolance), false),
            (ReckonerOfTheNightWatch, !WaspInTheJamSolved && Bot.Deck.Count > 2, HoldsRekindling),
            (WindbreakOfOldDoors, guardsWarden, false),
            (GreatBeacon, true, HoldsRekindling),
            (DustDevilOnTheDrove, !IsOffered(GreatBeacon) && IsDustDevilUseful(), HoldsRekindling),
        ];
        foreach (var (id, _, mayUseRaker) in candidates.Where(candidate => candidate.IsWanted && IsOffered(candidate.Id)))
        {
            if (!Card.IsCode(id)) return false;
            if (ChoosePair(SpentLevel4) || (mayUseRaker && ChoosePair(pool))) return true;
        }
        return false;
    }

    /// <summary>Summons an Xyz monster with the last pair of the turn.</summary>
    private bool SummonFinalXyz() =>
        !ShouldSummonWardenFirst() && GetLevel4FinalCountOnField(false) <= 3
        && (SummonFinisher() ?? (Card.IsCode(DustDevilOnTheDrove) && IsDustDevilUseful() && ChoosePair(GetLevel4OnField())));

    /// <summary>Summons only one Xyz monster when special summons let the opponent draw.</summary>
    private bool OnlyXyzSpSummon() => ShouldStopExtra && SummonFinisher() == true;

    /// <summary>True if the current card is the Xyz monster to end the turn with; null if none of them is on offer.</summary>
    private bool? SummonFinisher()
    {
        var pool = GetLevel4OnField();
        foreach (var (id, suits) in new[] { (BadgerSleepingItOff, IsBadgerUseful()), (EelThatGuardsTheDrowned,
            IsEelUseful()) })
        {
            if (!suits || !IsOffered(id)) continue;
            if (!Card.IsCode(id)) return false;
            if (ChoosePair(pool)) return true;
        }
        return IsOffered(GreatBeacon) ? Card.IsCode(GreatBeacon) && ChoosePair(pool.FindAll(IsEmbercrest)) : null;
    }

    private bool TwoHandedBellowsSpSummon() => !ShouldStopExtra && (Util.IsTurn1OrMain2() ? SummonBellowsAsCost() : SummonBellowsToAttack());

    /// <summary>Summons the Bellows with Xyz monsters that are no longer needed, so that the Ash Raker can send them to the graveyard.</summary>
    private bool SummonBellowsAsCost()
    {
        ClientCard?[] done =
        [
            Used(WardenSearches) ? Find(FaceupMonsters, Warden) : null,
            Find(FaceupMonsters, ReckonerOfTheNightWatch) is { } reckoner && (Used(ReckonerOfTheNightWatch) || reckoner.IsDisabled()) ? reckoner : null,
            Find(FaceupMonsters, BadgerSleepingItOff),
        ];
        var materials = done.OfType<ClientCard>().ToList();
        var isInReach = CanSummonItself(AshRaker) || HasActive(AshRaker)
            || (HoldsRekindling && Find(Fallen, AshRaker) != null);
        var isFreed = !WouldBeBanished() && materials.Exists(card => card.Overlays.Contains(AshRaker));
        return ((isInReach && IsUsable(AshRaker)) || isFreed) && ChoosePair(materials);
    }

    /// <summary>Summons the Bellows with two weak monsters if they can destroy two enemies, or have more attack than both materials.</summary>
    private bool SummonBellowsToAttack()
    {
        var weakXyz = FaceupMonsters.FindAll(card => IsXyz(card) && card.Rank == 4 && card.Attack < StrongAttack);
        if (resolvedCards.Contains(HollowVigilBailiff) || GetLevel4FinalCountOnField(true) + weakXyz.Count < 4) return false;
        var materials = LowestPowerFirst(GetLevel4OnField().Where(card => card.Attack < StrongAttack).Concat(weakXyz)).Take(2).ToList();
        var hasVictims = Enemy.GetMonsters().Count(card => card.GetDefensePower() < StrongAttack) > 1
            && !WouldBeNegated(CardType.Monster) && !DefaultCheckWhetherCardIdIsNegated(TwoHandedBellows);
        var lostAttack = CardQueries.TotalAttack(materials.Where(card => IsXyz(card) || !resolvedCards.Contains(Rekindling)));
        return (hasVictims || (lostAttack < StrongAttack && !IsOffered(GreatBeacon))) && ChoosePair(materials);
    }

    /// <summary>Link summons the Powder Monkey with monsters that cannot be Xyz material, or with borrowed ones before they return to the opponent.</summary>
    private bool PowderMonkeyOfTheQuarrySpSummon()
    {
        if (ShouldStopExtra) return false;
        var targets = WouldBeNegated(CardType.Monster) ? [] : Enemy.GetMonsters().FindAll(card => !card.IsShouldNotBeMonsterTarget());
        var leftovers = LowestPowerFirst(FaceupMonsters.Where(card => card.Level != 4 && card.Rank != 4));
        if ((CanSummonItself(Lookout) && !Used(Lookout) && leftovers.Count > 0) || targets.Exists(card => card.IsFloodgate() && !card.IsDisabled()))
        {
            if (leftovers.Count == 1 && targets.Count > 0)
                leftovers.AddRange(WeakestFirst(FaceupMonsters.Except(leftovers).Where(card => card.Owner == 1 || !IsXyz(card))));
            if (ChooseLinkPair(leftovers)) return true;
        }
        if (Duel.Phase != DuelPhase.Main2 || targets.Count == 0) return false;
        var borrowed = LowestPowerFirst(FaceupMonsters.Where(card => card.Owner == 1));
        if (borrowed.Count == 1) borrowed.AddRange(LowestPowerFirst(FaceupMonsters.Except(borrowed).Where(card => !IsXyz(card) || !card.HasXyzMaterial())));
        return ChooseLinkPair(borrowed);
    }

    private bool ChooseLinkPair(List<ClientCard> materials) =>
        materials.Count > 1 && Util.GetBotAvailZonesFromExtraDeck(materials[..2]) > 0 && ChoosePair(materials);

    /// <summary>Summons the Bailiff, who destroys all other cards, if the bot is behind.</summary>
    private bool HollowVigilBailiffSpSummon() => !WouldBeNegated(CardType.Monster) && Duel.Turn != 1 && DefaultCard46772449Summon();

    /// <summary>True if the Eel suits the duel: against decks that use the graveyard, and very large ones.</summary>
    private bool IsEelUseful()
    {
        var cards = Enemy.Hand.Count + Enemy.Deck.Count + Enemy.Graveyard.Count + Enemy.Banished.Count + Enemy.ExtraDeck.Count;
        return seenDeckTypes.SetEquals([SetcodeWeepwater]) || seenDeckTypes.Overlaps([Setcode119, SetcodeDirgewright, Setcode4315])
            || (cards >= 66 && !seenDeckTypes.Contains(Setcode187));
    }

    /// <summary>True if the Dust Devil suits the duel: against decks with many spells and traps, or to allow a direct attack.</summary>
    private bool IsDustDevilUseful()
    {
        if (WouldBeNegated(CardType.Monster)) return false;
        var removable = Enemy.GetSpells().Count(card => !card.IsShouldNotBeMonsterTarget() && !card.IsCode(ThreatRanking.NotToDestroy));
        if (seenDeckTypes.Contains(SetcodeMazegild) || removable > 2 || Enemy.GetSpells().Exists(card => IsWorking(card) && card.IsFloodgate()))
            return true;
        return removable > 0 && !Util.IsTurn1OrMain2() && !resolvedCards.Contains(HollowVigilBailiff) && Enemy.GetMonsterCount() == 0;
    }

    /// <summary>True if the Badger suits the duel: against decks that depend on monster effects.</summary>
    private bool IsBadgerUseful() => Util.IsTurn1OrMain2() && seenDeckTypes.Overlaps([Setcode365, Setcode349, SetcodeEmbercrest]);
}

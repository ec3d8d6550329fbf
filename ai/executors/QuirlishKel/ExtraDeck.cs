using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.QuirlishKelExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Link Summons with their material in order of preference, and the choice of zones.
public sealed partial class QuirlishKelExecutor
{
    private const int BettorMaxAttack = 2000;

    /// <summary>A zone, and the slots that a Link Monster in it would point to.</summary>
    private readonly record struct ZoneData(int Zone, params int[] CheckZone);

    private static readonly ZoneData[] LandlordArrows =
    [
        new(Zones.z0, 1), new(Zones.z1, 0, 2), new(Zones.z2, 1, 3), new(Zones.z3, 2, 4), new(Zones.z4, 3), new(Zones.z5, 0, 1, 2), new(Zones.z6, 2, 3, 4),
    ];

    private static readonly ZoneData[] LandlordExtraZones = [new(Zones.z6, 3, 4), new(Zones.z5, 0, 1)];

    private static readonly ZoneData[] CartArrows =
        [new(Zones.z6, 3), new(Zones.z5, 1), new(Zones.z0, 1), new(Zones.z1, 2), new(Zones.z2, 3), new(Zones.z3, 4)];

    private List<ClientCard> LowMonsters => Monsters.FindAll(IsLow);
    private List<ClientCard> DistinctLowMonsters => [.. FaceupMonsters.Where(IsLow).DistinctBy(card => card.Id)];
    private IEnumerable<ClientCard> FaceupNonLinks => FaceupMonsters.Where(card => !IsLink(card));
    private bool HasLink2 => Monsters.Exists(card => card.LinkCount == 2);

    private bool LinkWith(IEnumerable<ClientCard> materials)
    {
        AI.SelectMaterials(materials.ToList());
        return true;
    }

    /// <summary>Summons the Eggcup from a Link 2 monster and a pawn. While cards are banished, any material will do unless a Link 2 is better.</summary>
    private bool QuirlishQueenEggcupSpSummon()
    {
        if (!HasLink2 || !Monsters.Exists(card => IsQuirlish(card) && !IsLink(card)))
        {
            if (!IsBanishWindowOpen || (Bot.HasInExtra([BellForThePotboy, HandDownTheCushions]) && Bot.Graveyard.Exists(IsCyberse))) return false;
            if (Bot.HasInExtra(BettorByTheFender) && Bot.GetGraveyardMonsters().Exists(WouldReturn)) return false;
        }
        var links = FaceupMonsters.FindAll(card => card.LinkCount == 2);
        var pawns = FaceupMonsters.Where(card => IsQuirlish(card) && card.LinkCount < 2);
        return LinkWith(links.Concat(links.Count > 2 ? pawns : pawns.Take(2 - links.Count)));
    }

    /// <summary>Summons the Hand from two small monsters, or the Eggcup and one, if there is something for it to revive.</summary>
    private bool HandDownTheCushionsSpSummon()
    {
        var recyclesEggcup = Controls(QuirlishQueenEggcup) && IsBanishFree(QuirlishQueenEggcup) && Bot.GetMonsterCount() == 2 && IsFree(QuirlishQueenInkpot);
        if (LowMonsters.Count <= 1 && !recyclesEggcup) return false;
        return (!IsBanishWindowOpen || Bot.GetGraveyardMonsters().Exists(card => IsCyberse(card) && !IsLink(card))) && LinkWith(FaceupNonLinks);
    }

    /// <summary>Summons the Bettor from two different small monsters, if a pawn will be banished as material or by his effect.</summary>
    private bool BettorByTheFenderSpSummon()
    {
        var candidates = DistinctLowMonsters;
        if (candidates.Count <= 1) return false;
        if (IsBanishWindowOpen && candidates.Exists(WouldReturn)) return LinkWith(candidates.OrderByDescending(WouldReturn).ThenByDescending(IsQuirlish));
        if (Bot.HasInExtra(HandDownTheCushions)) return false;
        var hasStake = IsBanishWindowOpen ? Bot.Graveyard.Exists(card => IsStake(card) && IsFree(card)) : Monsters.Concat(Bot.Graveyard).Any(IsStake);
        return hasStake && LinkWith(candidates.OrderByDescending(IsStake));
    }

    private bool IsStake(ClientCard card) => card.IsMonster() && card.BaseAttack <= BettorMaxAttack && WouldReturn(card);

    /// <summary>Summons the Cat to send a monster to where another card needs it.</summary>
    private bool CatUnderTheSettleSpSummon()
    {
        var pawns = Monsters.FindAll(card => card.Level <= 4 && WouldReturn(card));
        if (pawns.Count > 0 && (IsBanishWindowOpen || HoldsUnused(QuirlishBeetle))) return LinkWith(pawns);
        if (IsBanishWindowOpen) return false;
        var small = Monsters.FindAll(card => card.LinkCount < 3);
        if (small.Count > 2 && small.Exists(IsQuirlish)) return LinkWith(small.Where(IsQuirlish));
        if (Controls(BellForThePotboy)) AI.SelectMaterials(BellForThePotboy);
        else if (Controls(PotboyKeepingScore) && Bot.HasInHand(OnlookerWhoKnowsBetter)) AI.SelectMaterials(PotboyKeepingScore);
        else return false;
        return true;
    }

    /// <summary>Summons the Bell if the Potboy can be fetched and another summon can follow to trigger it.</summary>
    private bool BellForThePotboySpSummon()
    {
        if (!IsFree(KnockThatNobodyMade) || (!IsFree(SextonOnStrike) && !Bot.Graveyard.Exists(IsCyberse))) return false;
        if (Bot.HasInHand(PotboyKeepingScore) || !IsFree(PotboyKeepingScore) || !(CanRingWithCat() || CanRingFromHand())) return false;
        return LinkWith(FaceupMonsters.Where(card => card.Sequence > 4).Concat(FaceupNonLinks));
    }

    private bool CanRingWithCat() =>
        FaceupMonsters.Exists(card => IsCyberse(card) && card.Level <= 4) && Bot.GetMonsterCount() == 3 && Bot.Hand.Count > 0
        && Bot.HasInExtra(QuirlishQueenSandglass) && Bot.HasInExtra(CatUnderTheSettle);

    private bool CanRingFromHand()
    {
        if (LowMonsters.Count < 2 || Bot.GetMonstersInExtraZone().Exists(card => card.LinkCount >= 4)) return false;
        var cyberse = Bot.Graveyard.FindAll(IsCyberse);
        if (cyberse.Count < 2 || MainZoneCount > 3) return false;
        return (HoldsUnused(OnlookerWhoKnowsBetter) && cyberse.Exists(card => card.HasAttribute(CardAttribute.Dark)))
            || (HoldsUnused(QuirlishBeetle) && IsBeetleUseful(CardLocation.Hand));
    }

    /// <summary>Summons the Sandglass from small monsters that are left over.</summary>
    private bool QuirlishQueenSandglassSpSummon()
    {
        var hasEnough = IsBanishWindowOpen
            ? !Bot.HasInExtra(QuirlishQueenEggcup) && LowMonsters.Count >= (HasLink2 ? 1 : 3)
            : Monsters.Count(card => card.LinkCount < 3) >= (Controls(CatUnderTheSettle) ? 3 : 5);
        return hasEnough && LinkWith(LowMonsters);
    }

    /// <summary>Summons the Inkpot, using a queen as material whom she can then banish.</summary>
    private bool QuirlishQueenInkpotSpSummon() =>
        Monsters.Exists(card => card.LinkCount == 3 && WouldReturn(card)) && LinkWith(Monsters.Where(card => WouldReturn(card) || card.LinkCount < 3));

    private bool UmpireFromOverTheHillSpSummon() => !IsBanishWindowOpen && !Controls(LandlordCallingTime) && LinkWith(ClosingMaterials());

    private bool LandlordCallingTimeSpSummon() => !IsBanishWindowOpen && Monsters.Count(card => card.LinkCount < 4) > 2 && LinkWith(ClosingMaterials());

    /// <summary>Lists the first three materials in order of preference.</summary>
    private IEnumerable<ClientCard> ClosingMaterials()
    {
        Predicate<ClientCard>[] groups =
        [
            card => card.IsCode(QuirlishQueenInkpot),
            card => IsLink(card) && card.LinkCount < 4 && card.Sequence > 4,
            card => IsQuirlish(card) && !IsLink(card),
            IsQuirlishLink,
            card => IsLink(card) && card.LinkCount < 4 && card.Sequence <= 4,
            card => !IsLink(card),
        ];
        return groups.SelectMany(Monsters.FindAll).Distinct().Take(3);
    }

    /// <summary>Summons the Cart if a Link 2 and a small monster are left, and no Quirlish card.</summary>
    private bool LostPropertyCartSpSummon()
    {
        var links = Monsters.FindAll(card => card.LinkCount == 2);
        if (Monsters.Exists(IsQuirlish) || LowMonsters.Count == 0 || links.Count == 0) return false;
        var pointedAt = links[0].Sequence switch { 5 => 1, 6 => 3, var main => main + 1 };
        return LinkWith(links
            .Concat(Monsters.Where(card => card.IsCode(CatUnderTheSettle)))
            .Concat(LowMonsters.Where(card => !IsLink(card) || card.Sequence == pointedAt))
            .Concat(LowMonsters)
            .Take(2));
    }

    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        if (player != 0 || location != CardLocation.MonsterZone) return base.OnSelectPlace(cardId, player, location, available);
        if (cardId is QuirlishQueenEggcup or HandDownTheCushions) AI.SendCustomChat(0);
        int[] preferences =
        [
            .. cardId is BellForThePotboy or LandlordCallingTime ? WithRoom(LandlordExtraZones) : [],
            .. ZonesThatRingTheBell(),
            .. cardId == LandlordCallingTime ? LandlordArrows.OrderByDescending(EmptySlots).Select(row => row.Zone) : [],
            .. cardId == LostPropertyCart ? WithRoom(CartArrows) : [],
            Zones.z6,
            Zones.z5,
        ];
        return Array.Find(preferences, zone => (available & zone) != 0);
    }

    private int EmptySlots(ZoneData row) => row.CheckZone.Count(slot => Bot.MonsterZone[slot] == null);

    private IEnumerable<int> WithRoom(ZoneData[] rows) => rows.Where(row => EmptySlots(row) > 0).Select(row => row.Zone);

    private int[] ZonesThatRingTheBell() => Monsters.FindLast(card => card.IsCode(BellForThePotboy) && IsFree(BellForThePotboy))?.Sequence switch
    {
        6 => [Zones.z3, Zones.z4],
        5 => [Zones.z1, Zones.z2],
        _ => [],
    };
}

using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.QuirlishExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Zones and positions. Monster zones are bits as in Zones; 0 leaves the choice open.
public sealed partial class QuirlishExecutor
{
    private const int MZ0 = 1, MZ1 = 2, MZ2 = 4, MZ3 = 8, MZ4 = 16, EMZ_L = 32, EMZ_R = 64, EMZ_ALL = EMZ_L | EMZ_R;
    private const int EMZ_LEFT = 5, EMZ_RIGHT = 6;

    private static readonly int[] CenterFirst = [MZ2, MZ1, MZ3, MZ0, MZ4];

    private static int LowestBit(int mask) => mask & -mask;
    private static int Centermost(int mask) => Array.Find(CenterFirst, zone => (mask & zone) != 0);
    private static int Or(int zone, int fallback) => zone != 0 ? zone : fallback;
    private static int GetLinkedMaskFor(ClientCard? card) => card?.IsFaceup() == true && IsLink(card) ? card.GetLinkedZones() & Zones.MainMonsterZones : 0;
    private static int LinkedMaskOf(IEnumerable<ClientCard> cards) => cards.Aggregate(0, (mask, card) => mask | GetLinkedMaskFor(card));
    private static bool IsInEMZ(ClientCard card) => card.Sequence >= EMZ_LEFT;

    private static bool IsUnderBell(ClientCard bell, ClientCard card) => (bell.Sequence, card.Sequence) is (EMZ_LEFT, 1 or 2) or (EMZ_RIGHT, 3 or 4);

    private int GetLinkedMainZones() => LinkedMaskOf(Bot.GetMonsters());
    private int GetMainZonesUnderQueens() => LinkedMaskOf(Bot.GetMonsters().Where(card => card.IsCode(Queens)));
    private ClientCard? GetBell() => FirstOf(FaceupMonsters, BellForThePotboy);
    private bool HasFreeEMZ() => Bot.GetMonstersInExtraZone().Count < 2;

    /// <summary>Selects the zone for a card. A monster's zone is also pre-loaded, which answers the next prompt and not this one.</summary>
    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        if (player != 0 || location != CardLocation.MonsterZone)
        {
            if (Card != null) SelectSpellZone();
            return base.OnSelectPlace(cardId, player, location, available);
        }
        switch (cardId)
        {
            case LostPropertyCart: return Or(bellZone & available, LowestBit(available & EMZ_ALL));
            case BellForThePotboy: return ChooseZoneForBell(available);
            case QuirlishQueenInkpot or LocksmithWithTheLastKey or QuirlishQueenSandglass: return PreferSafeSummonZones(available);
        }
        var zone = Or(PlannedZone(cardId, available), DefaultZone(available & Zones.MainMonsterZones));
        AI.SelectPlace(zone);
        return zone;
    }

    private int PlannedZone(int cardId, int available) => cardId switch
    {
        _ when Pawns.Contains(cardId) => Centermost(available & GetMainZonesUnderQueens()),
        QuirlishQueenEggcup when isEggcupReturning => ZoneForReturningEggcup(available),
        CatUnderTheSettle => Centermost(available & ~GetLinkedMaskFor(OnField(LostPropertyCart))),
        DoormanOfTheSnug => LowestBit(available & (MZ1 | MZ3) & GetLinkedMaskFor(OnField(LostPropertyCart))),
        LandlordCallingTime => ZoneForLandlord(available),
        _ => 0,
    };

    private int DefaultZone(int mainZones)
    {
        var linked = GetLinkedMainZones();
        return LowestBit(Or(avoidLinkedZones ? mainZones & ~linked : 0, Or(mainZones & linked, mainZones)));
    }

    private int ZoneForReturningEggcup(int available)
    {
        var zone = LowestBit(available & (MZ1 | MZ3) & ~GetLinkedMaskFor(GetBell()));
        isEggcupReturning = zone == 0;
        return zone;
    }

    /// <summary>Picks an extra monster zone, best one that the Doorman points to. If he stands in the middle, the side with more room.</summary>
    private int ZoneForLandlord(int available)
    {
        if (OnField(DoormanOfTheSnug) is not { } doorman || !doorman.IsFaceup()) return PreferSafeSummonZones(available);
        var linked = available & doorman.GetLinkedZones();
        var extra = Or(linked & EMZ_ALL, available & EMZ_ALL);
        if (extra == 0) return Or(Centermost(linked), PreferSafeSummonZones(available));
        if (extra != EMZ_ALL || doorman.Sequence != 2) return LowestBit(extra);
        return int.PopCount(available & (MZ3 | MZ4)) > int.PopCount(available & (MZ0 | MZ1)) ? EMZ_R : EMZ_L;
    }

    private int PreferSafeSummonZones(int available) =>
        Or(LowestBit(available & ~Zones.MainMonsterZones), Or(Centermost(available & ~Enemy.GetLinkedZones()), LowestBit(available)));

    /// <summary>Picks the extra monster zone above a free main zone; the left one if they are alike.</summary>
    private int ChooseZoneForBell(int available)
    {
        var aboveFreeZone = (Bot.MonsterZone[1] == null ? EMZ_L : 0) | (Bot.MonsterZone[3] == null ? EMZ_R : 0);
        var zone = LowestBit(Or(available & aboveFreeZone, available & EMZ_ALL));
        bellZone = Or(zone, bellZone);
        return zone;
    }

    private void SelectSpellZone() => AI.SelectPlace(SpellZones.Choose(Duel, Card, true, negatedColumns));

    private void PlaceIfInHand()
    {
        if (Card.Location == CardLocation.Hand) SelectSpellZone();
    }

    private void SelectSafeSpellZone()
    {
        var free = SpellZones.MaskOf(Enumerable.Range(0, 5).Where(zone => Bot.SpellZone[zone] == null));
        AI.SelectPlace(Or(free & ~SpellZones.MaskOf(negatedColumns), free));
    }

    /// <summary>Sets traps and quick-play spells after the battle.</summary>
    private bool SpellSet()
    {
        if (IsBattleAhead) return false;
        if (!Card.HasType(CardType.Trap | CardType.QuickPlay)) return false;
        AI.SelectPlace(SpellZones.ChooseForSet(Duel, Card));
        if (!HoldsAny(AFingerOnTheLips)) NoteTrapSet(Card.Id);
        return true;
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions) =>
        Positions.PrefersDefense(Util, cardId) ? CardPosition.FaceUpDefence : base.OnSelectPosition(cardId, positions);

    private bool MonsterRepos() => Positions.ShouldTurn(Util, Card);
}

using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Card prompts for fusion materials, one card at a time.
public sealed partial class KorvathExecutor
{
    private static readonly Dictionary<int, int[]> WeddingPartners = new()
    {
        [KorvathInWhite] = [KorvathsFiddler, _CardId.ShyListener, MurkcrownNurse],
        [KorvathInFrost] = [DragonOfTheChoirLoft, KorvathInEmbers, CreedmarkAbbess],
        [KorvathInLamplight] = [MurkcrownUnderstudy, HollowriftDitchworm, KorvathsShadow, MurkcrownFool, KorvathsJackdaw],
        [KorvathInAshes] = [HollowriftElder, KorvathsShadow, HollowriftDitchworm],
        [KorvathInFeathers] = [KorvathsJackdaw, KorvathsStoat],
        [KorvathInEmbers] = [HollowriftElder, KorvathsFiddler, MurkcrownNurse],
    };

    private bool IsFirstMaterial => selectedFusionMaterial.Count == 0;

    private static bool IsBanishedFaceup(ClientCard card) => card.Location == CardLocation.Removed && card.IsFaceup();

    private bool IsSpareInGrave(ClientCard card) => IsInGrave(card) && IsSpare(card);

    /// <summary>Records the first card of an answer as material, and returns the answer.</summary>
    private List<ClientCard>? Record(List<ClientCard>? answer)
    {
        if (answer is [var first, ..]) selectedFusionMaterial.Add(first);
        return answer;
    }

    /// <summary>The cards that pass the first test that any card passes, the weakest first. Null if none passes any.</summary>
    private static List<ClientCard>? Cheapest(IEnumerable<ClientCard> cards, params Func<ClientCard, bool>[] tests) =>
        tests.Select(test => LowestPowerFirst(cards.Where(test))).FirstOrDefault(group => group.Count > 0);

    /// <summary>Chooses materials for the Wake and Korvath in Embers, which can take them from the graveyard.</summary>
    private List<ClientCard>? BanishedMaterial(IList<ClientCard> cards, bool isWake, bool cancelable)
    {
        if (fusionTarget is not { } target) return null;
        if (target.IsCode(TwinGatecrasher)) return Record(One(GatecrasherMaterial(cards)));
        if (target.IsCode(MurkcrownDowager)) return Record(DowagerMaterial(cards));
        if (target.IsCode(ThreeInOneCoat)) return isWake ? NonEmpty(FindCoatMaterialForWake().Where(cards.Contains)) : null;
        if (!IsKorvathFusion(target)) return null;
        if (IsFirstMaterial) return Record(One(Cheapest(cards.Where(IsKorvath), IsInGrave, IsInMonsterZone, IsInHand)?[0]));
        if (target.IsOriginalCode(KorvathInCompany) && cancelable) return [];

        var choir = isWake && Util.IsTurn1OrMain2() && !WouldBeBanished() ? FirstOf(cards.Where(IsInMonsterZone), DragonOfTheChoirLoft) : null;
        Func<ClientCard, bool>[] dearer = isWake ? [IsInHand, IsInGrave, IsInMonsterZone] : [IsInGrave, IsInHand, IsInMonsterZone];
        return Record(One(choir ?? Cheapest(cards, [IsSpareInGrave, card => IsInMonsterZone(card) && card.GetDefensePower() <= 2000, .. dearer])?[0]));
    }

    /// <summary>Chooses a material for the Twin Gatecrasher, but keeps one Korvath for later.</summary>
    private ClientCard? GatecrasherMaterial(IList<ClientCard> cards)
    {
        var keepsKorvath = Bot.Banished.Concat(selectedFusionMaterial).Any(IsRealKorvath);
        return Cheapest(cards.Where(card => !(keepsKorvath && IsRealKorvath(card))), IsInGrave, IsInHand, IsInMonsterZone)?[0];
    }

    private List<ClientCard>? DowagerMaterial(IList<ClientCard> cards)
    {
        if (IsFirstMaterial) return Cheapest(cards.Where(IsMurkcrown), IsSpareInGrave, IsInHand, IsInMonsterZone);
        if (Cheapest(cards.Where(IsLightOrDark), IsSpareInGrave, IsInHand, IsInMonsterZone) is not { } partners) return null;
        return One(CardQueries.FirstOffered(partners,
            (KorvathsJackdaw, () => !Used(Second(KorvathsJackdaw))),
            (MurkcrownUnderstudy, () => !Used(MurkcrownUnderstudy) && InDeck(MurkcrownFool, MurkcrownNurse)))) ?? partners;
    }

    /// <summary>Chooses materials for Korvath in Lamplight, which returns them to the deck, so banished cards come first.</summary>
    private List<ClientCard>? LamplightMaterial(IList<ClientCard> cards, bool cancelable)
    {
        if (fusionTarget is not { } target) return null;
        if (target.IsCode(TwinGatecrasher) && LamplightGatecrasherMaterial(cards) is { } dragon) return Record([dragon]);

        Func<ClientCard, bool>[] free = [IsBanishedFaceup, IsSpareInGrave, card => card.IsCode(KorvathInLamplight)];
        Func<ClientCard, bool>[] any = [.. free, IsInGrave, IsInMonsterZone, IsInHand];
        if (IsFirstMaterial)
        {
            var named = cards.Where(card => target.IsOriginalCode(MurkcrownDowager) ? IsMurkcrown(card) : IsKorvathFusion(target) && IsKorvath(card));
            if (Cheapest(named, any) is { } first) return Record(first);
        }
        var isCompany = target.IsCode(KorvathInCompany);
        return Record(Cheapest(cards, isCompany && !IsFirstMaterial ? free : any)) ?? (isCompany && cancelable ? [] : null);
    }

    private ClientCard? LamplightGatecrasherMaterial(IList<ClientCard> cards) => Cheapest(cards,
        card => IsBanishedFaceup(card) && card.IsCode(KorvathInEmbers),
        card => IsBanishedFaceup(card) && IsKorvath(card),
        card => IsSpareInGrave(card) && card.IsCode(KorvathInEmbers),
        card => IsBanishedFaceup(card) && card.IsCode(KorvathInAshes),
        IsBanishedFaceup, IsSpareInGrave, IsInGrave, IsInHandOrMonsterZone)?[0];

    private ClientCard? WeddingMaterial(IList<ClientCard> cards)
    {
        Func<ClientCard, bool>[] places = [IsInDeck, IsInHand, IsInMonsterZone];
        if (IsFirstMaterial && FirstByPlace(cards, places, Korvath) is { } korvath) return korvath;
        return fusionTarget != null && WeddingPartners.TryGetValue(fusionTarget.GetOriginCode(), out var codes) ? FirstByPlace(cards, places, codes) : null;
    }

    private List<ClientCard>? FiddlerMaterial(IList<ClientCard> cards)
    {
        if (NonEmpty(requiredFiddlerMaterials.Where(cards.Contains)) is { } planned) return Record(planned);
        var elderIsDone = !Bot.HasInHandOrInSpellZone(ScorchveilKennel) && (Used(Second(HollowriftElder)) || !CanElderPlace())
            && (Util.IsTurn1OrMain2() || Enemy.GetMonsters().Exists(card => card.GetDefensePower() < 2500));
        return (elderIsDone ? One(FirstOf(cards.Where(IsInMonsterZone), HollowriftElder)) : null) ?? Record(CheapestMaterial(cards));
    }

    private List<ClientCard>? CheapestMaterial(IList<ClientCard> cards) =>
        One(Weakest(cards.Where(card => card.Attack <= MaxMaterialPower && !IsReservedForSummon(card))) ?? Weakest(cards));

    /// <summary>Chooses the fusion monster that the Objection returns to the extra deck.</summary>
    private ClientCard? ObjectionPrice(IList<ClientCard> cards) =>
        FirstOf(cards, KorvathInLamplight)
        ?? FirstOf(cards.Where(IsSpareInGrave), KorvathInEmbers, KorvathInFrost, KorvathInAshes, KorvathInCompany, KorvathInWhite, KorvathInIron)
        ?? cards.FirstOrDefault(IsInGrave) ?? Weakest(cards.Where(IsInMonsterZone));
}

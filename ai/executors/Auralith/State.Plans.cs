using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.AuralithExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What is within reach this turn, and which cards can be spared.
public sealed partial class AuralithExecutor
{
    private List<ClientCard> GetSynchroMaterials() => FaceupMonsters.FindAll(card => !StaysOnField(card) && !card.HasType(CardType.Xyz | CardType.Link));

    private bool CanSynchroSummon => GetSynchroMaterials().Any(card => (card.Level + Card.Level) switch
    {
        8 => Bot.HasInExtra([TackleDragon, Lodger]),
        7 => CanBeSpared(card) && Bot.HasInExtra([Usher, Dogcart]),
        5 => Bot.HasInExtra(IceHarper),
        4 => Bot.HasInExtra(Crier),
        _ => false,
    });

    /// <summary>True if the card can be spared. False for Quellith Falls if Under Quellith Ice needs it.</summary>
    private bool CanBeSpared(ClientCard card) => !card.IsCode(QuellithFalls) || !Bot.HasInHandOrInSpellZone(UnderQuellithIce)
        || !Bot.Hand.Concat(FaceupMonsters).Concat(FaceupScales).Any(other => other.HasSetcode(QuellithSet) && IsPendulum(other));

    /// <summary>True if a level 1 tuner can still be summoned from the graveyard.</summary>
    private bool CanReviveLevel1Tuner() => (HasFaceupOrInGraveyard(BailiffsCat) && !usedBailiffsCat && CanPayForCat)
        || (HasFaceupOrInGraveyard(MilkChurnRocket) && !usedMilkChurnRocket && MainZoneCount < 4);

    private bool HasFaceupOrInGraveyard(int id) => HasFaceup(id) || Bot.HasInGraveyard(id);

    /// <summary>The link monsters worth working toward, of the Steward and Piano Tuner's Van.</summary>
    private List<int> LinksWorthSummoning()
    {
        var hasBothScales = PendulumZoneCards.Count == 2;
        var canFindScale = (Bot.HasInHand(AuralithRing) && !usedAuralithRing) || (Bot.HasInHand(Evensong) && !usedEvensong)
            || (Bot.HasInHand(PitchStone) && !usedPitchStone);
        if (!hasBothScales && !canFindScale) return [];

        var hasPendulums = !hasBothScales || (Func.GetPSpSummonMonster(Bot, Bot.SpellZone[0], Bot.SpellZone[4]) is { } candidates
            && (candidates.Any(IsPendulum) || FaceupMonsters.Any(IsPendulum)));
        List<int> wanted = hasPendulums && StewardLeadsToVan() ? [Steward, PianoTunersVan] : [PianoTunersVan];
        return wanted.FindAll(Bot.HasInExtra);
    }

    /// <summary>True if the Steward can lead to Piano Tuner's Van, by fetching the Office Boy, who finds a tuner, or the Latecomer, who joins one.</summary>
    private bool StewardLeadsToVan()
    {
        var reachesCat = !summoned && IsInDeck(OfficeBoy) && (IsInDeck(SmallPrint) || Bot.HasInHandOrInSpellZone(SmallPrint)) && IsInDeck(BailiffsCat);
        return Bot.HasInExtra(PianoTunersVan) && (reachesCat || (HoldsTuner && (IsInDeck(Latecomer) || Bot.HasInHand(Latecomer))));
    }

    /// <summary>The cards to pay costs with, the best first.</summary>
    private List<int> GetCostIds() =>
    [
        BogDragon, DovecoteHomer, DovecoteTumbler, DovecoteSquab, SleepingPartner,
        .. When(!Bot.HasInGraveyard(DovecoteKeeper) || !Bot.HasInExtra(DovecoteFlock), AllTheDovesAtOnce),
        .. When(Bot.HasInBanished(SleepingPartner), LampBoy),
        Icicle, BailiffsCat, .. Func.GetCardsRepeatCardsId(Bot.Hand), .. SortedHandIds(),
    ];

    /// <summary>The cards to return to the deck, the best first.</summary>
    private List<int> GetSendToDeckIds() =>
    [
        KiteFlyersSpool, .. Func.GetCardsRepeatCardsId(Bot.Hand), DovecoteSquab, DovecoteTumbler, DovecoteHomer, SleepingPartner, Icicle, AllTheDovesAtOnce,
        .. When(usedEvensong, Evensong), .. When(usedAuralithRing, AuralithRing), .. SortedHandIds(),
    ];

    private IEnumerable<int> SortedHandIds() => Bot.Hand.OrderBy(IsGivenUpLast).Select(card => card.Id).Distinct();

    /// <summary>Sort key for costs: true for the cards to give up last.</summary>
    private bool IsGivenUpLast(ClientCard card) =>
        card.IsCode(MothAtTheWindow, PitchStone, RosinwoodHound, FirstFiddle) || card.IsTuner() || card.IsTrap()
        || (card.IsCode(Echo) && !summoned && Bot.HasInExtra(Crier) && CanReviveLevel1Tuner());

    private static int[] When(bool applies, params int[] ids) => applies ? ids : [];
}

using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Card prompts that take a card from the deck or the extra deck.
public sealed partial class KorvathExecutor
{
    private ClientCard? Search(int solvingId, IList<ClientCard> cards) => solvingId switch
    {
        AlmsFromTheCrypt => AlmsSearch(cards),
        KorvathInCompany => CardQueries.FirstOffered(cards, (ScorchveilWedding, () => CanPlayWedding(false)), (OneMoreForSupper, Always)),
        ScorchveilGuestBook or KorvathsJackdaw or ScorchveilToast => MostUsefulMonster(cards),
        MurkcrownFool or MurkcrownFool + 1 or KorvathsStoat => MostUsefulSpell(cards, cards, () => (IsEndPhase && usedAlms) || CanEncore()),
        _ => null,
    };

    private ClientCard? AlmsSearch(IList<ClientCard> cards)
    {
        if (!summoned && FirstOf(cards, MurkcrownNurse) is { } nurse) return nurse;
        var feathersNeedsKorvath = Bot.HasInGraveyard(KorvathInFeathers) && cards.Count(card => IsInGrave(card) && IsRealKorvath(card)) == 1;
        Func<ClientCard, bool>[] places = feathersNeedsKorvath ? [IsInDeck, IsInGrave] : [IsInGrave, IsInDeck];
        return FirstByPlace(cards, places, Korvath) ?? FirstByPlace(cards, places, MurkcrownNurse);
    }

    private ClientCard? AlmsGift(IList<ClientCard> cards) =>
        FirstOriginal(cards,
            (CreedmarkAbbess, () => summoned && InDeck(KorvathsFiddler)),
            (KorvathInIron, () => summoned && !Bot.GetMonsters().Exists(card => card.HasType(CardType.Fusion)) && InDeck(KorvathsStoat)))
        ?? AlmsFromTheCryptCost(cards, force: true);

    private ClientCard? MostUsefulMonster(IList<ClientCard> cards) => CardQueries.FirstOffered(cards,
        (KorvathsJackdaw, () => HasKorvathFusion || (Bot.HasInMonstersZone(KorvathsFiddler) && Bot.HasInHandOrHasInMonstersZone(Korvath))),
        (KorvathsStoat, () => CanNormalSummon() && !Used(Second(KorvathsStoat))),
        (Korvath, () => (CanNormalSummon() && CanFuseKorvath()) || Bot.HasInMonstersZone(KorvathsFiddler)),
        (MurkcrownNurse, CanNormalSummon),
        (KorvathsFiddler, () => CanNormalSummon() || (!ShouldStopSummoning() && Bot.HasInMonstersZoneOrInGraveyard(Korvath))),
        (KorvathsShadow, () => !WouldBeBanished() && !Used(KorvathsShadow)));

    private ClientCard? MostUsefulSpell(IList<ClientCard> candidates, IList<ClientCard> offered, Func<bool> wantsEncore) => CardQueries.FirstOffered(candidates,
        (ScorchveilWedding, CanWed),
        (ScorchveilGuestBook, IsFusionReady),
        (ScorchveilToast, CanPlayToast),
        (ScorchveilEncore, wantsEncore),
        (ScorchveilWake, CanPlayWake),
        (ScorchveilObjection, () => offered.Any(card => card.IsCode(ScorchveilObjection) && card.Location == CardLocation.Removed)),
        (ScorchveilHush, () => HasKorvathFusion),
        (ScorchveilInvitation, () => Bot.Hand.Count > 2));

    private ClientCard? ChoirSummon(IList<ClientCard> cards) => FirstOriginal(cards,
        (MurkcrownDowager, () => EnemyFearsDowager(Util.GetBestPower(Bot))),
        (MurkcrownNurse, () => Bot.HasInMonstersZone(KorvathInFrost) || Util.GetOneEnemyBetterThanValue(1500) == null),
        (CreedmarkAbbess, () => IsEnemyTurn || !Bot.HasInHandOrInSpellZone(ScorchveilWedding)));

    private ClientCard? ElderChoice(IList<ClientCard> cards, int hint)
    {
        var choice = hint == HintMsg.AddToHand ? cards.FirstOrDefault(card => card.Id == HollowriftDitchworm)
            : FirstPassing(cards, card => card.Id == ScorchveilGuestBook && HasPathToFusion(), card => card.Id == ScorchveilKennel);
        if (choice != null) SelectSpellZone(choice);
        return choice;
    }

    private bool HasPathToFusion()
    {
        var canSearchWedding = !summoned && InDeck(ScorchveilWedding) && Bot.HasInHand([MurkcrownFool, KorvathsStoat]);
        return Bot.HasInHandOrHasInMonstersZone(KorvathsFiddler) || CanFuseWithoutWedding()
            || (!Used(ScorchveilWedding) && (Bot.HasInHand(ScorchveilWedding) || canSearchWedding));
    }

    private ClientCard? InvitationGuest(IList<ClientCard> cards) => CardQueries.FirstOffered(cards,
        (MurkcrownFool, () => !Used(MurkcrownFool) && !IsIdNegated(MurkcrownFool) && !(CanNormalSummon() && Bot.HasInHand(MurkcrownFool))),
        (MurkcrownNurse, Always),
        (MurkcrownUnderstudy, Always));

    private ClientCard? DowagerGuest(IList<ClientCard> cards) => CardQueries.FirstOffered(cards,
        (Korvath, KorvathFuses),
        (MurkcrownNurse, () => !IsIdNegated(MurkcrownNurse)),
        (MurkcrownFool, () => !IsIdNegated(MurkcrownFool)),
        (MurkcrownUnderstudy, Always));

    private ClientCard? WeddingFusion(IList<ClientCard> cards) => CardQueries.FirstOffered(cards,
        (KorvathInAshes, () => Enemy.HasInMonstersZone(VeilthornReeveOfLostThings)),
        (KorvathInFeathers, () => WouldBeBanished() && InDeck(KorvathsJackdaw)),
        (KorvathInWhite, ShouldStopSummoning),
        (KorvathInEmbers, () => Bot.HasInHandOrHasInMonstersZone(KorvathsJackdaw)
            || Bot.GetGraveyardMonsters().Concat(Bot.GetMonsters().Where(card => card.GetDefensePower() <= 1800)).Any(Usable(IsDark))),
        (KorvathInLamplight, () => !NegatedAsMonsterOnField && Bot.Hand.Count > 0),
        (KorvathInFrost, () => Bot.HasInMonstersZone([DragonOfTheChoirLoft, KorvathInEmbers, KorvathInLamplight])));

    private ClientCard? NurseSend(IList<ClientCard> cards) => CardQueries.FirstOffered(cards,
        (KorvathsFiddler, () => SentThisTurn(KorvathInEmbers) && InDeck(ScorchveilToast)),
        (ScorchveilWedding, () => Bot.HasInGraveyard(ScorchveilObjection)),
        (Korvath, () => !Bot.HasInGraveyard(Korvath)),
        (KorvathsJackdaw, () => Bot.HasInHandOrInSpellZone(ScorchveilWake)),
        (ScorchveilObjection, Always),
        (ScorchveilHush, () => !(isFusionSentToGrave && HasKorvathFusion)),
        (ScorchveilToast, () => isFusionSentToGrave),
        (KorvathsShadow, Always));

    private ClientCard? EmbersSpell(IList<ClientCard> cards) => FirstOriginal(cards,
        (ScorchveilToast, () => Bot.HasInMonstersZone(MurkcrownNurse) && CanPlayToast()),
        (ScorchveilHush, () => HasKorvathFusion),
        (ScorchveilEncore, () => Bot.Graveyard.Exists(card => IsMurkcrown(card) || IsKorvath(card))),
        (ScorchveilObjection, () => KorvathFusionsInGrave > 1),
        (ScorchveilWedding, () => InDeck(Korvath)),
        (ScorchveilKennel, () => HasHollowrift),
        (ScorchveilGuestBook, Always),
        (ScorchveilWake, Always));

    private ClientCard? SupperReveal(IList<ClientCard> cards) => OneMoreForSupperSpSummonTarget() switch
    {
        Korvath => ShuffleList(cards).Find(IsKorvathFusion),
        KorvathsFiddler => FirstOf(cards, DragonOfTheChoirLoft),
        _ => null,
    };

    private ClientCard? ToastReveal(IList<ClientCard> cards) => FirstOriginal(cards,
        (KorvathsFiddler, () => IsEndPhase && Bot.HasInMonstersZone(MurkcrownNurse)),
        (KorvathsShadow, () => Duel.CurrentChain.Exists(card => card.IsOriginalCode(KorvathsShadow) && IsInHand(card))),
        (HollowriftDitchworm, Always),
        (KorvathsShadow, Always),
        (HollowriftElder, () => !ElderWillSearch()),
        (KorvathsFiddler, Always),
        (Korvath, Always),
        (KorvathsJackdaw, Always));

    private ClientCard? ToastFusion(IList<ClientCard> cards) =>
        FirstOf(cards.Where(card => !SentThisTurn(card.Id)), KorvathInEmbers, KorvathInAshes, KorvathInFeathers, KorvathInCompany, DragonOfTheChoirLoft);

    private ClientCard? FiddlerFusion(IList<ClientCard> cards)
    {
        requiredFiddlerMaterials.RemoveAll(card => !IsInHandOrMonsterZone(card));
        return (PlanFor(wantedFiddlerFusion) ?? PlanFor(AnyFusion))?.Monster;

        FusionPlan? PlanFor(int goal) => FindFiddlerFusion(cards, goal, MaterialsByPower(), requiredFiddlerMaterials);
    }

    private ClientCard? ChooseKorvathFusion(IList<ClientCard> cards) => FirstOf(cards.Where(card => Bot.Hand.Count > 0 || !card.IsCode(KorvathInLamplight)),
        KorvathInFrost, KorvathInCompany, KorvathInEmbers, KorvathInWhite, KorvathInLamplight, TwinGatecrasher, KorvathInAshes, KorvathInFeathers);
}

using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Card prompts. A rule gives the cards that it wants, best first, or null to pass the prompt on to the next rule.
public sealed partial class KorvathExecutor
{
    private static readonly int[] DiscardFirst =
        [ScorchveilObjection, KorvathsShadow, HollowriftDitchworm, ScorchveilHush, ScorchveilToast, KorvathsFiddler, MurkcrownUnderstudy];

    private static readonly int[] WorkInGrave = [KorvathsShadow, ScorchveilObjection, ScorchveilToast, ScorchveilHush, MurkcrownUnderstudy];

    private static readonly int[] LeastMissed =
    [
        OneMoreForSupper, ScorchveilKennel, KorvathsShadow, ScorchveilInvitation, PutByInTheTeaCaddy, WhatThePeatKeeps, Korvath, ScorchveilEncore,
        AFingerOnTheLips, HollowriftElder, ScorchveilGuestBook, KorvathsStoat, MurkcrownNurse, WeHaveOneOfThoseAtHome, StruckFromTheParishBook,
        KorvathsJackdaw, WrenBehindTheChimney, MothAtTheWindow,
    ];

    private static readonly int[] ShadowFodder =
    [
        ScorchveilObjection, ScorchveilToast, ScorchveilHush, ScorchveilWake, ScorchveilInvitation, ScorchveilEncore, ScorchveilKennel, ScorchveilGuestBook,
    ];

    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        var solving = Duel.GetCurrentSolvingChainCard();
        var wanted = (solving == null ? null : SelectForLink(solving, cards, hint, cancelable)) ?? SelectByCommonRules(solving, cards, min, max, hint);
        return wanted == null ? base.OnSelectCard(cards, min, max, hint, cancelable) : Util.CheckSelectCount(wanted.Where(cards.Contains), cards, min, max);
    }

    private List<ClientCard>? SelectForLink(ClientCard solving, IList<ClientCard> cards, int hint, bool cancelable)
    {
        if (IsEnemys(solving) && solving.IsCode(FairSharesAtClosingTime)) return OwnCardsToGiveUp();
        if (hint == HintMsg.AddToHand && Search(solving.Id, cards) is { } found) return [found];
        return (solving.Id, hint) switch
        {
            (KorvathInIron, _) => Aim(CardQueries.FirstOffered(cards, (Korvath, KorvathFuses), (KorvathsStoat, () => !IsIdNegated(KorvathsStoat)))),
            (AlmsFromTheCrypt, HintMsg.ToGrave) => One(AlmsGift(cards)),
            (OneMoreForSupper, HintMsg.SpSummon) => OneMoreForSupperSpSummonTarget() is not 0 and var guest ? One(FirstOf(cards, guest)) : null,
            (OneMoreForSupper, HintMsg.Confirm) => One(SupperReveal(cards)),
            (ThreeInOneCoat, _) => CoatTargets(),
            (ScorchveilObjection, _) => Record(One(ObjectionPrice(cards))),
            (ScorchveilHush, HintMsg.Faceup) => One(HushException(cards)),
            (DragonOfTheChoirLoft, HintMsg.SpSummon) => One(ChoirSummon(cards)),
            (DragonOfTheChoirLoft, HintMsg.ToGrave) => One(ChoirLoftSendTarget(cards)),
            (ScorchveilToast, HintMsg.ToGrave) => One(ToastFusion(cards)),
            (ScorchveilToast, HintMsg.Confirm) => Aim(ToastReveal(cards)),
            (HollowriftElder, HintMsg.ToField or HintMsg.AddToHand) => One(ElderChoice(cards, hint)),
            (ScorchveilWake, HintMsg.SpSummon) => Aim(ScorchveilWakeFusionTarget(cards)),
            (ScorchveilWake or KorvathInEmbers, HintMsg.FusionMaterial) => BanishedMaterial(cards, isWake: solving.Id == ScorchveilWake, cancelable),
            (ScorchveilInvitation, HintMsg.OperateCard) => One(InvitationGuest(cards)),
            (KorvathInWhite, _) when hint == AIUtil.GetStringId(KorvathInWhite, 1) => WhiteKeeps(cards),
            (KorvathInAshes, _) => Aim(CardQueries.FirstOffered(cards, (Korvath, KorvathFuses), (MurkcrownNurse, () => !IsIdNegated(MurkcrownNurse)))),
            (KorvathInFrost, _) => FrostTargets(cards),
            (ScorchveilWedding, HintMsg.SpSummon) => Aim(WeddingFusion(cards)),
            (ScorchveilWedding, HintMsg.FusionMaterial) => Record(One(WeddingMaterial(cards))),
            (MurkcrownNurse, _) => One(NurseSend(cards)),
            (KorvathInFeathers, HintMsg.SpSummon) => One(FirstOriginal(cards, (Korvath, KorvathFuses), (KorvathInFeathers, Always), (KorvathsShadow, Always))),
            (KorvathInFeathers, HintMsg.ReturnToHand) => FeathersTargets(cards),
            (CreedmarkAbbess, HintMsg.SpSummon) => One(FirstByPlace(cards, [IsInDeck, IsInHand], KorvathsFiddler, MurkcrownNurse)),
            (CreedmarkAbbess, HintMsg.Disable) => AbbessTargets(cards),
            (Korvath or Korvath + 1, HintMsg.SpSummon) => Aim(ChooseKorvathFusion(cards)),
            (Korvath or Korvath + 1, HintMsg.FusionMaterial) => Record(NonEmpty(HighestPowerFirst(cards))),
            (KorvathInLamplight, HintMsg.SpSummon) => Aim(KorvathInLamplightFusionTarget(cards)),
            (KorvathInLamplight, HintMsg.FusionMaterial) => LamplightMaterial(cards, cancelable),
            (MurkcrownDowager, _) => Aim(DowagerGuest(cards)),
            (PutByInTheTeaCaddy, _) => One(PutByInTheTeaCaddyTarget(cards)),
            (WhatThePeatKeeps or WhatThePeatKeeps + 1, _) => One(WhatThePeatKeepsTarget(cards)),
            (ScorchveilEncore, HintMsg.SpSummon) => Aim(FindEncoreFusion(cards, AnyFusion, MaterialsByPower(),
                encoreMaterials)?.Monster),
            (ScorchveilEncore, HintMsg.FusionMaterial) => Record(NonEmpty(encoreMaterials.Where(cards.Contains)) ?? CheapestMaterial(cards)),
            (KorvathInEmbers, HintMsg.OperateCard) => Aim(EmbersSpell(cards)),
            (KorvathInEmbers, HintMsg.SpSummon) => Aim(KorvathInEmbersFusionTarget(cards)),
            (KorvathsFiddler or KorvathsFiddler + 1, HintMsg.SpSummon) => Aim(FiddlerFusion(cards)),
            (KorvathsFiddler or KorvathsFiddler + 1, HintMsg.FusionMaterial) => FiddlerMaterial(cards),
            _ => null,
        };
    }

    private List<ClientCard>? SelectByCommonRules(ClientCard? solving, IList<ClientCard> cards, int min, int max, int hint)
    {
        var isDiscard = hint == HintMsg.Discard;
        if (min == 1 && max == 1 && (isDiscard || (hint == HintMsg.ToDeck && cards.All(IsInHand))))
        {
            if (HandCardToLose(solving, cards, isDiscard) is { } card) return [card];
        }
        else if (isDiscard && min == max && min > 0) return Discards(cards);

        if (isElderSelecting)
        {
            isElderSelecting = false;
            return One(HollowriftElderSpSummonCost(cards)) ?? WeakestFirst(cards);
        }
        return isShadowSelecting || solving?.IsCode(HollowriftDitchworm) == true ? One(SpellToSend(cards)) ?? ShuffleList(cards) : null;
    }

    private ClientCard? HandCardToLose(ClientCard? solving, IList<ClientCard> cards, bool isDiscard)
    {
        if (solving?.IsCode(ScorchveilInvitation) == true && FirstOf(cards, MurkcrownUnderstudy) is { } understudy) return understudy;
        var chainedShadow = cards.FirstOrDefault(card => card.IsCode(KorvathsShadow) && Duel.CurrentChain.Contains(card));
        var keepsGuestBook = Bot.HasInHand(ScorchveilWedding) && CanWed();
        return (isDiscard ? chainedShadow ?? FirstOf(cards, DiscardFirst) : null)
            ?? cards.FirstOrDefault(card => cards.Count(other => other.IsCode(card.Id)) > 1)
            ?? FirstOf(cards.Where(card => !(keepsGuestBook && card.IsCode(ScorchveilGuestBook))),
                [ScorchveilObjection, ScorchveilToast, MurkcrownUnderstudy, .. LeastMissed]);
    }

    /// <summary>The cards to discard: those with an effect in the graveyard, then duplicates, then those that are missed least.</summary>
    private static List<ClientCard> Discards(IList<ClientCard> cards)
    {
        var rest = cards.Where(card => !card.IsCode(WorkInGrave)).Reverse().ToList();
        var singles = rest.DistinctBy(card => card.Id).ToList();
        return
        [
            .. ShuffleList(cards.Except(rest)),
            .. rest.Except(singles),
            .. LeastMissed.Select(code => FirstOf(singles, code)).OfType<ClientCard>(),
        ];
    }

    /// <summary>The card to send with the Shadow or the Ditchworm: the Objection, or a spell for it to recover.</summary>
    private ClientCard? SpellToSend(IList<ClientCard> cards)
    {
        if (FirstOf(cards, ScorchveilObjection) is { } objection && (IsInDeck(objection) || KorvathFusionsInGrave <= 1)) return objection;
        var deck = cards.Where(IsInDeck).ToList();
        var canRecover = Bot.HasInGraveyard(ScorchveilObjection) || (Bot.HasInGraveyard(MurkcrownUnderstudy) && !Used(MurkcrownUnderstudy));
        if (canRecover && MostUsefulSpell(deck, cards, CanEncore) is { } spell) return spell;
        if (isShadowSelecting && DigsForKorvath() && FirstOf(cards, CanWed() ? ShadowFodder : [.. ShadowFodder, ScorchveilWedding]) is { } fodder)
            return fodder;
        return FirstOf(deck, ScorchveilToast, ScorchveilInvitation, ScorchveilHush, ScorchveilKennel, ScorchveilGuestBook);
    }

    private bool KorvathFuses() => CanFuseKorvath();

    /// <summary>Answers with a card, and stores it for later prompts of the same effect.</summary>
    private List<ClientCard>? Aim(ClientCard? card)
    {
        fusionTarget = card ?? fusionTarget;
        return One(card);
    }

    private static List<ClientCard>? One(ClientCard? card) => card == null ? null : [card];

    private static List<ClientCard>? NonEmpty(IEnumerable<ClientCard> cards) => cards.ToList() is [_, ..] list ? list : null;

    /// <summary>The first card that passes the earliest possible test, or null.</summary>
    private static ClientCard? FirstPassing(IEnumerable<ClientCard> cards, params Func<ClientCard, bool>[] tests) =>
        tests.SelectMany(cards.Where).FirstOrDefault();

    /// <summary>The first offered card whose row in a table of preferences applies, or null. Cards that only count as another one are ignored.</summary>
    private static ClientCard? FirstOriginal(IEnumerable<ClientCard> cards, params (int Code, Func<bool> Applies)[] table) =>
        table.SelectMany(row => cards.Where(card => card.IsOriginalCode(row.Code)).Take(1).Where(_ => row.Applies())).FirstOrDefault();

    /// <summary>The card in the earliest place that has any of the codes, by the order of the codes. Null if there is none.</summary>
    private static ClientCard? FirstByPlace(IList<ClientCard> cards, Func<ClientCard, bool>[] places, params int[] codes) =>
        places.SelectMany(place => codes.SelectMany(code => cards.Where(card => place(card) && card.IsOriginalCode(code)))).FirstOrDefault();
}

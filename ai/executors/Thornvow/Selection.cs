using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.ThornvowExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Card prompts and yes/no questions.
public sealed partial class ThornvowExecutor
{
    private static readonly int[] FiendsWithoutAttack = [ThornvowBetrothed, Posy, Usher, RingBearer, ThornvowBride];

    private static bool IsFiendWithoutAttack(int id) => FiendsWithoutAttack.Contains(id);

    private static ClientCard? Offered(IList<ClientCard> cards, params int[] ids) =>
        ids.SelectMany(id => cards.Where(card => id != 0 && card.IsCode(id))).FirstOrDefault();

    private bool IsCurrent(params int[] ids) => Card?.IsCode(ids) == true;
    private bool IsResolving(int id) => Duel.GetCurrentSolvingChainCard()?.IsCode(id) == true;

    /// <summary>Selects one card by rules. If the prompt asks for more, adds the first ones on offer.</summary>
    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        Logger.DebugWriteLine($"[DEBUG] OnSelectCard: hint={hint} (0x{hint:X}), min={min}, max={max}, cancelable={cancelable}, candidates={cards.Count}");
        var chosen = cards.Count == 0 ? null : SelectForBower(cards) ?? SelectForGate(cards) ?? SelectTribute(cards, hint) ?? SelectForBoss(cards, hint);
        return chosen == null ? base.OnSelectCard(cards, min, max, hint, cancelable) : [.. cards.Prepend(chosen).Distinct().Take(Math.Max(1, min))];
    }

    private ClientCard? SelectForBower(IList<ClientCard> cards)
    {
        var isResolving = IsResolving(Bower);
        if (bowerStage != BowerStage.Searching || bowerSearched || !(isResolving || (isBowerPending && IsCurrent(Bower)))) return null;
        (bowerSearched, bowerStage) = (true, BowerStage.AwaitDestroyPrompt);
        var pick = Offered(cards, wantedFromBower) ?? cards.FirstOrDefault(card => isResolving && card.IsCode(Thornvows)) ?? cards[0];
        Logger.DebugWriteLine($"[BOWER] Search pick => {CardStr(pick)}");
        return pick;
    }

    private ClientCard? SelectForGate(IList<ClientCard> cards)
    {
        if (!IsCurrent(LychGate)) return null;
        if (gateWantsRecycling && (Offered(cards, ThornvowBanns) ?? cards.FirstOrDefault(IsContinuousSpell)) is { } spell) return spell;
        if (gateDiscard != 0 && cards.All(card => card is { Controller: 0, Location: CardLocation.Hand }))
            return Offered(cards, gateDiscard) ?? cards.MinBy(ScoreOwnCardForCost);
        if (!cards.Any(card => card.Location == CardLocation.Grave)) return null;
        int[] wanted = summonedSnuffer ? [ThornvowBetrothed]
            : gateRevivalTarget != 0 ? [gateRevivalTarget]
            : summonedMoon ? [ThornvowBetrothed, ThornvowBride]
            : FiendsWithoutAttack;
        return Offered(cards, wanted) ?? cards.FirstOrDefault(card => IsFiendWithoutAttack(card.Id));

        static bool IsContinuousSpell(ClientCard card) => card.IsSpell() && card.HasType(CardType.Continuous);
    }

    private ClientCard? SelectTribute(IList<ClientCard> cards, int hint)
    {
        if (hint != HintMsg.Release || !brideWantsTribute) return null;
        brideWantsTribute = false;
        return Offered(cards, Posy);
    }

    private ClientCard? SelectForBoss(IList<ClientCard> cards, int hint)
    {
        if (hint == HintMsg.Destroy && IsCurrent(JustCauseOrImpediment, FetterlessWholeYard))
            return cards.Where(card => card.Controller == 1).MaxBy(ScoreEnemyCardForRemoval) ?? cards[0];
        if (!IsResolving(FetterlessBull) || !cards.Any(card => card.Location == CardLocation.Extra)) return null;
        return Offered(cards, NightPorterOfTheHalt, HasFreeEMZ() ? GargoyleOnTheRidge : 0) ?? cards[0];
    }

    public override bool OnSelectYesNo(int desc)
    {
        Logger.DebugWriteLine($"[DEBUG] OnSelectYesNo: desc={desc}");
        DumpChain("OnSelectYesNo");
        Logger.DebugWriteLine($"[BOWER] OnSelectYesNo desc={desc} stage={bowerStage} solving={CardStr(Duel.GetCurrentSolvingChainCard())}");
        if (Duel.GetCurrentSolvingChainInfo() is { ActivatePlayer: 1 }) return false;
        if (IsResolving(Bower)) return AnswerBower(desc);
        if (YesNoFor(desc, JustCauseOrImpediment, 1)) return CanImpedimentDestroy(GetBestEnemyCard(false, false));
        if (IsResolving(JustCauseOrImpediment)) return CanImpedimentDestroy(GetNormalEnemyTargetList(0).FirstOrDefault());
        if (!YesNoFor(desc, ThornvowBride, 2)) return base.OnSelectYesNo(desc);
        brideWantsTribute = Controls(Posy);
        return brideWantsTribute;
    }

    /// <summary>Agrees to the search, and declines to destroy the card that was found.</summary>
    private bool AnswerBower(int desc)
    {
        DebugThroneDescMap(desc);
        var searches = bowerStage != BowerStage.AwaitDestroyPrompt && !bowerSearched;
        bowerStage = searches ? BowerStage.Searching : BowerStage.None;
        return searches;
    }

    private bool YesNoFor(int desc, int cardId, int index) =>
        desc == AIUtil.GetStringId(cardId, index) && (Duel.GetCurrentSolvingChainInfo()?.IsCode(cardId) == true || IsResolving(cardId));
}

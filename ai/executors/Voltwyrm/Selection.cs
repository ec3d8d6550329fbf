using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.VoltwyrmExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Conditions announce the prompt that their effect will raise; a few other prompts are known by their hint.
public sealed partial class VoltwyrmExecutor
{
    /// <summary>The prompts that a condition can announce.</summary>
    private enum Select
    {
        ForkedThriceSearch,
        DrakeOfBothTwilightsTarget,
        BetweenFlashAndBangCost,
        BetweenFlashAndBangSearch,
        ThunderheadTribute,
        LocksmithCost,

        /// <summary>The cards that a fusion monster banishes instead of being destroyed.</summary>
        DestroyReplace,
    }

    private readonly HashSet<Select> selectFlag = [];

    private void ResetFlag() => selectFlag.Clear();

    /// <summary>Announces a prompt in place of all others. Always true.</summary>
    private bool Expect(Select prompt)
    {
        ResetFlag();
        return selectFlag.Add(prompt);
    }

    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        // Two of the announcements may be left over from prompts that never came. Any other conflict cannot be resolved.
        if (selectFlag.Count == 2 && !selectFlag.Remove(Select.DestroyReplace)) selectFlag.Remove(Select.DrakeOfBothTwilightsTarget);
        if (selectFlag.Count > 1)
        {
            ResetFlag();
            return null;
        }

        if (selectFlag.Remove(Select.ForkedThriceSearch))
        {
            if (cards.Count < 2 || cards.Any(card => card.Controller != 0)) return null;
            var count = WantsAllCopies() ? max : min;
            return Util.CheckSelectCount(cards, cards, count, count);
        }
        if (selectFlag.Remove(Select.BetweenFlashAndBangCost))
        {
            selectFlag.Add(Select.BetweenFlashAndBangSearch);
            return Answer(CardsIdToClientCards([.. new[] { LongRumble, LampSnuffer }.Where(IsUnused), ForkedThrice, Elver], cards));
        }
        if (selectFlag.Remove(Select.BetweenFlashAndBangSearch)) return Answer(ToSearchByFlash(cards));
        if (selectFlag.Remove(Select.ThunderheadTribute)) return cards.Count < 2 ? null : Answer(ToTribute(cards));
        if (selectFlag.Remove(Select.LocksmithCost)) return Answer(ToPayForLocksmith(cards));
        if (selectFlag.Remove(Select.DestroyReplace) && min == max && min is 1 or 2)
            return Answer(min == 1 ? OneToBanishInstead(cards) : TwoToBanishInstead(cards));

        if (hint == HintMsg.FusionMaterial) return Answer(ToFuse(cards));
        if (hint == HintMsg.AddToHand && Duel.Phase == DuelPhase.End)
            return Answer([.. cards.OrderBy(card => card.Id switch { SinkholeWyrm => 0, DrakeAfterSundown or DrakeBeforeSunup => 1, _ => 2 })]);
        if (hint == HintMsg.ToDeck && Duel.GetCurrentSolvingChainCard()?.Id == DrakeOfBothTwilights) return Answer(ToReturnFromBanishment(cards));
        if (selectFlag.Remove(Select.DrakeOfBothTwilightsTarget)) return Answer(StrongestFirst(cards));
        return base.OnSelectCard(cards, min, max, hint, cancelable);

        IList<ClientCard>? Answer(List<ClientCard> choice) => choice.Count > 0 ? Util.CheckSelectCount(choice, cards, min, max) : null;
    }

    /// <summary>True to take all copies with Forked Thrice, which leaves more to pay with. One at a time puts more of them into the graveyard.</summary>
    private bool WantsAllCopies() =>
        (Bot.HasInHand(BetweenFlashAndBang) && !usedFlashAndBang)
        || (Bot.HasInHand(BoyWhoCountsTheSeconds) && !summoned && CountVoltwyrmsInDeck(isOnlyVoltwyrm: true) > 0)
        || !(Bot.HasInHand(WeatherFront) || HoldsUnused(DrakeAfterSundown, SinkholeWyrm, CulvertDrake, HollowriftElder, SteeplePercher));

    private List<ClientCard> ToSearchByFlash(IList<ClientCard> cards)
    {
        if (cards.Any(card => card.Id is DrakeOfBothTwilights or DrakeAfterSundown))
            return [.. CardsIdToClientCards(If(Lacks(DrakeAfterSundown), DrakeAfterSundown), cards), .. cards.OrderByDescending(card => card.Data?.Level)];
        if (!cards.Any(card => card.Id is OakSplitter or HollowriftElder or DrakeBeforeSunup)) return [];
        int[] wanted =
        [
            .. If(Lacks(DrakeBeforeSunup) && Bot.HasInExtra([DrakeCurledInTheFlue, Carter]), DrakeBeforeSunup),
            .. If(IsUnused(HollowriftElder) && (IsInDeck(CulvertDrake) || (IsInDeck(SinkholeWyrm) && !Bot.HasInHand(HollowriftElder))), HollowriftElder),
            .. If(Lacks(DrakeBeforeSunup), DrakeBeforeSunup),
        ];
        return [.. CardsIdToClientCards(wanted, cards), .. cards.OrderBy(card => card.Data?.Level)];

        bool Lacks(int drake) => IsUnused(drake) && !Bot.HasInHand(drake);
    }

    /// <summary>Lists the strongest Voltwyrm that gains from leaving the field, then all monsters from the weakest on.</summary>
    private List<ClientCard> ToTribute(IList<ClientCard> cards)
    {
        var gaining = Unused(CardLocation.MonsterZone, [.. If(HasFreeZone, LongRumble), LampSnuffer, Elver]);
        var sorted = WeakestFirst(cards);
        return [.. sorted.Where(card => gaining.Contains(card.Id)).TakeLast(1), .. sorted];
    }

    private List<ClientCard> ToPayForLocksmith(IList<ClientCard> cards)
    {
        var sorted = WeakestFirst(cards).OrderByDescending(card => card.Location == CardLocation.Grave).ToList();
        if (sorted.Count > 0) attributesBanishedByLocksmith.Add(sorted[0].Attribute);
        return sorted;
    }

    private List<ClientCard> OneToBanishInstead(IList<ClientCard> cards) =>
    [
        .. StrongestFirst(cards.Where(card => (card.Id == LampSnuffer || (card.Id == LongRumble && HasFreeZone)) && IsUnused(card.Id))),
        .. WeakestFirst(cards),
    ];

    private List<ClientCard> TwoToBanishInstead(IList<ClientCard> cards)
    {
        int[] gaining = [.. If(HasFreeZone, LongRumble), LampSnuffer, .. If(HoldsPair, SteeplePercher), .. If(IsInDeck(Elver), Elver)];
        return
        [
            .. CardsIdToClientCards(gaining.Where(IsUnused), cards, uniqueId: true),
            .. cards.Where(card => card.Id is not (WeatherFront or BetweenFlashAndBang)),
            .. StrongestFirst(cards.Where(card => !IsThunder(card))),
        ];
    }

    /// <summary>Lists fusion material: banished cards first, then the graveyard, where those that gain from being banished come last.</summary>
    private static List<ClientCard> ToFuse(IList<ClientCard> cards) =>
    [
        .. cards.Where(card => card.Location == CardLocation.Removed),
        .. cards.Where(card => card.Location == CardLocation.Grave).OrderBy(card => card.Id is LampSnuffer or LongRumble),
        .. WeakestFirst(cards.Where(card => card.Location == CardLocation.MonsterZone)),
    ];

    private List<ClientCard> ToReturnFromBanishment(IList<ClientCard> cards)
    {
        selectFlag.Add(Select.DrakeOfBothTwilightsTarget);
        return [.. cards.Where(card => card.Controller == 0 && IsFusion(card)), .. cards.OrderBy(card => card.Controller)];
    }
}

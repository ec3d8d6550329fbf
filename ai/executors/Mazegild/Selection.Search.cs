using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.MazegildExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What to add to the hand, by the Maid or by Change of Rooms on an empty field.
public sealed partial class MazegildExecutor
{
    private static readonly int[] FurnitureToFetch = [MazegildWarmingPan, MazegildDinnerBell, MazegildChandelier];

    private static readonly int[] SearchOrder =
        [MazegildChangeOfRooms, .. FurnitureToFetch, MazegildHostess, MazegildButler, MazegildFootman, MazegildInvitation];

    private List<ClientCard?>? SearchChoice(IList<ClientCard> cards) =>
        SearchForOwnTurn(cards)
        ?? Only(SearchToUseTrapEarly(cards))
        ?? SearchForNextTurn(cards)
        ?? Only(SearchForButlerOnEnemyTurn(cards) ?? HostessToSearch(cards) ?? MaidToSearch(cards) ?? FurnitureToSearch(cards))
        ?? SearchAnything(cards);

    private List<ClientCard?>? SearchForOwnTurn(IList<ClientCard> cards)
    {
        if (!IsOwnTurnBeforeEnd) return null;
        if (!summoned && MaidToSearch(cards) is { } maid) return [maid];
        if (ShouldStopSummoning(true)) return null;
        if (!WasUsed(MazegildButler) && Bot.HasInHandOrHasInMonstersZone(MazegildButler)
            && GetCheapestCopy(cards, MazegildChangeOfRooms) is { } trap) return [trap];
        var canUseAtOnce = (canUseFreshTrap || Bot.HasInHand(MazegildDinnerBell)) && HasMazegildMonster;
        return canUseAtOnce && !Bot.HasInHandOrInSpellZone(MazegildChangeOfRooms) && !WasUsed(MazegildChangeOfRooms)
            ? [SearchInvitation(cards, MazegildChangeOfRooms)]
            : null;
    }

    /// <summary>Finds the Butler or the Dinner Bell for a trap that would otherwise have to wait a turn.</summary>
    private ClientCard? SearchToUseTrapEarly(IList<ClientCard> cards)
    {
        var (butler, bell) = (Missing(cards, MazegildButler), Missing(cards, MazegildDinnerBell));
        if (butler == null && bell == null) return null;
        foreach (var (id, isWorthIt) in TrapSetChecks)
        {
            if (HasSetEarlier(id) || WasUsed(id)) continue;
            if (bell != null && HasSetThisTurn(id)) return bell;
            if (!Bot.HasInHand(id) || !isWorthIt()) continue;
            if (butler != null) return butler;
            if (IsOwnTurnBeforeEnd) return bell;
        }
        var canSetTrap = TrapSetters.Any(id => Bot.HasInHand(id) && IsReady(id));
        return canSetTrap && !IsHandThin() && GetCheapestCopy(cards, MazegildChangeOfRooms) != null ? bell : null;
    }

    private List<ClientCard?>? SearchForNextTurn(IList<ClientCard> cards)
    {
        if (!IsOwnTurnBeforeEnd) return null;
        if (FurnitureToSearch(cards) is { } furniture) return [furniture];
        var hasChangeOfRooms = Bot.HasInHandOrInSpellZone(MazegildChangeOfRooms);
        var helpsDowager = HasActiveDowager ? !Bot.HasInGraveyard(MazegildChangeOfRooms) : FirstOf(cards, MazegildDowager) != null;
        if (!hasChangeOfRooms && !helpsDowager) return null;
        var trap = hasChangeOfRooms ? MazegildInvitation : MazegildChangeOfRooms;
        return GetCheapestCopy(cards, trap) != null && !Bot.HasInHandOrInSpellZone(trap)
            ? [SearchInvitation(cards, trap)]
            : null;
    }

    /// <summary>Finds the missing one of the Butler and Change of Rooms, while he can still set it this turn.</summary>
    private ClientCard? SearchForButlerOnEnemyTurn(IList<ClientCard> cards)
    {
        if (!IsEnemyTurn || IsBattlePhase || IsEndPhase) return null;
        if (WasUsed(MazegildChangeOfRooms) || WasUsed(MazegildButler) || Bot.HasInSpellZone(MazegildChangeOfRooms)) return null;
        if (Bot.HasInHand(MazegildChangeOfRooms)) return Bot.HasInMonstersZone(MazegildButler) ? null : Missing(cards, MazegildButler);
        return Bot.HasInHand(MazegildButler) ? GetCheapestCopy(cards, MazegildChangeOfRooms) : null;
    }

    private ClientCard? HostessToSearch(IList<ClientCard> cards)
    {
        var hasTrap = (IsOwnTurnBeforeEnd && Bot.Hand.Exists(IsNormalTrap)) || SetCards.Exists(IsNormalTrap);
        return hasTrap && !Bot.HasInHandOrHasInMonstersZone(MazegildHostess) && !WasUsed(MazegildHostess)
            ? GetCheapestCopy(cards, MazegildHostess)
            : null;
    }

    private ClientCard? MaidToSearch(IList<ClientCard> cards) =>
        MaidWouldSearch && !CheckCard24224830(MazegildMaid) && !Bot.HasInHand(MazegildMaid)
            ? GetCheapestCopy(cards, MazegildMaid) : null;

    private ClientCard? FurnitureToSearch(IList<ClientCard> cards)
    {
        if (IsHandThin()) return null;
        var skipsBell = !EnemyHasNoMonster && Lacks(MazegildChandelier);
        return FirstCopy(cards, FurnitureToFetch.Where(id => Lacks(id) && !(id == MazegildDinnerBell && skipsBell)));
    }

    private List<ClientCard?>? SearchAnything(IList<ClientCard> cards)
    {
        var missing = SearchOrder.Where(id =>
            !Bot.HasInMonstersZone(id) && !Bot.HasInHandOrInSpellZone(id) && GetCheapestCopy(cards, id) != null);
        var choice = missing.Concat(SearchOrder.Where(IsInDeck)).FirstOrDefault();
        if (choice == 0) return null;
        return [HouseTraps.Contains(choice) ? SearchInvitation(cards, choice)
            : GetCheapestCopy(cards, choice)];
    }

    /// <summary>Finds the trap itself, or furniture that sets it if the hand holds a card that is better off in the graveyard.</summary>
    private ClientCard? SearchInvitation(IList<ClientCard> cards, int trapId)
    {
        var setters = Bot.HasInHand([MazegildDowager, SecondHandSnare, MazegildButler]) ? TrapSetters.Where(IsReady).ToArray() : [];
        return FirstCopy(cards, [.. setters.Where(Lacks), .. setters, trapId]);
    }

    private static ClientCard? FirstCopy(IList<ClientCard> cards, IEnumerable<int> ids) =>
        ids.Select(id => GetCheapestCopy(cards, id)).FirstOrDefault(card => card != null);

    /// <summary>Finds the offered copy of a card that is unused and not yet in the hand.</summary>
    private ClientCard? Missing(IList<ClientCard> cards, int id) => !WasUsed(id) && IsInDeck(id) && !Bot.HasInHand(id) ? GetCheapestCopy(cards, id) : null;

    /// <summary>True if no trap is set and the hand has nothing that furniture should discard.</summary>
    private bool IsHandThin() => !HouseTraps.Any(HasSet) && HoldsOnlyAFew(MothAtTheWindow, WrenBehindTheChimney, MazegildDinnerBell);

    /// <summary>True if the hand holds at most two cards beside the current one, and only these.</summary>
    private bool HoldsOnlyAFew(params int[] ids) => Bot.Hand.FindAll(card => card != Card) is { Count: <= 2 } rest && rest.TrueForAll(card => card.IsCode(ids));
}

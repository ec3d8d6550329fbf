using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.MazegildExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Card prompts of resolving effects: what is set, summoned and returned.
public sealed partial class MazegildExecutor
{
    private static readonly int[] InvitationOrder =
        [MazegildHostess, MazegildWarmingPan, MazegildChandelier, MazegildDinnerBell, MazegildButler, MazegildFootman, MazegildMaid];

    private static readonly int[] ReturnOrder =
    [
        MothAtTheWindow, MazegildMaid, WrenBehindTheChimney, MazegildDinnerBell, MazegildHostess, MazegildChandelier, MazegildWarmingPan, MazegildButler,
        FetterlessGoat, MazegildFootman,
    ];

    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        var wanted = Duel.GetCurrentSolvingChainCard() is { } solving ? Wanted(solving, cards, min, max, hint) : null;
        return wanted == null
            ? base.OnSelectCard(cards, min, max, hint, cancelable)
            : Util.CheckSelectCount(wanted.OfType<ClientCard>().Where(cards.Contains), cards, min, max);
    }

    /// <summary>Lists the cards in order of preference; null leaves the choice to the default. Entries that are not on offer are skipped.</summary>
    private List<ClientCard?>? Wanted(ClientCard solving, IList<ClientCard> cards, int min, int max, int hint)
    {
        if (solving.Controller == 1 && solving.IsCode(FairSharesAtClosingTime)) return [.. BanishOrder()];

        // The choices below depend on the card that the table was last asked about.
        if (Card == null) return null;
        if (solving.IsCode(MazegildHostess) && hint == HintMsg.Set && min == 1 && max == 1) return Only(TrapForHostess(cards));
        if (solving.IsCode(MazegildInvitation)) fiendOnlyTurns = 2;
        if (Resolves(MazegildInvitation)) return GuestsForInvitation(cards) is { Count: > 0 } guests ? [.. guests] : null;
        if (solving.IsCode(MazegildMaid) && hint == HintMsg.AddToHand) return SearchChoice(cards);
        if (!Resolves(MazegildChangeOfRooms)) return null;
        return hint switch
        {
            // On an empty field the summoned monster goes straight to the hand, so it is a search.
            HintMsg.SpSummon => (HasNoMonster ? SearchChoice(cards) : null) ?? MonsterForChangeOfRooms(cards),
            HintMsg.ReturnToHand => MonstersToReturn(cards),
            _ => null,
        };

        bool Resolves(int trap) => solving.IsCode(trap) || (solving.IsCode(SecondHandSnare) && copiedTrap == trap);
    }

    private static List<ClientCard?>? Only(ClientCard? card) => card == null ? null : [card];

    /// <summary>Finds the offered copy that costs the least: from the graveyard, else the deck, else the hand.</summary>
    private static ClientCard? GetCheapestCopy(IList<ClientCard> cards, int cardId) =>
        new[] { CardLocation.Grave, CardLocation.Deck, CardLocation.Hand }
            .SelectMany(location => cards.Where(card => card.Location == location && card.IsCode(cardId))).FirstOrDefault();

    private bool WasSummonedInChain(int id) => summonInChainList.Exists(card => card.IsCode(id));

    /// <summary>Lists the bot's field from the cheapest loss to the Dowager.</summary>
    private IEnumerable<ClientCard> BanishOrder()
    {
        var monsters = Bot.GetMonsters().FindAll(card => !card.HasType(CardType.Token));
        var byAttack = monsters.OrderBy(card => card.Attack).ToList();
        return monsters.Where(card => card.IsFacedown())
            .Union(byAttack.Where(card => (card.IsExtraCard() && Bot.HasInExtra(card.Id)) || IsInDeck(card.Id)))
            .Union(ShuffleList(Bot.GetSpells().Where(card => card.IsFaceup())))
            .Union(ShuffleList(SetCards))
            .Union(byAttack.OrderBy(card => card.IsCode(MazegildDowager)));
    }

    private ClientCard? TrapForHostess(IList<ClientCard> cards)
    {
        var trap = CardQueries.FirstOffered(cards,
            (AFingerOnTheLips, CanUseFingerIfSet), (EverybodyOut, CanUseEverybodyOutIfSet), (OneOfFiveDoors, OneOfFiveDoorsEffect));
        if (trap == null && FirstOf(cards, SecondHandSnare) is { } snare && (GoatWouldEatSnare() || FootmanWouldSpendSnare())) return snare;

        trap ??= CardQueries.FirstOffered(cards,
                (MazegildInvitation, () => !Bot.HasInHandOrInGraveyard(MazegildInvitation) && !HasSet(MazegildInvitation)),
                (MazegildChangeOfRooms, () => !Bot.HasInHand(MazegildChangeOfRooms) && !HasSet(MazegildChangeOfRooms)))
            ?? FirstOf(cards, AFingerOnTheLips, OneOfFiveDoors, EverybodyOut, MazegildChangeOfRooms, SecondHandSnare, MazegildInvitation);
        if (trap != null) SelectSpellZone(null, true);
        return trap;
    }

    private bool GoatWouldEatSnare()
    {
        var houndFetchesGoat = IsOwnTurnBeforeEnd && Bot.HasInExtra(FetterlessHound) && !WasUsed(FetterlessHound)
            && (IsInDeck(FetterlessGoat) || Bot.HasInGraveyard(FetterlessGoat)) && FaceupMonsters.Count(card => IsFiend(card) && card.Level < 5) > 1;
        return !WasUsed(FetterlessGoat) && (Bot.HasInHand(FetterlessGoat) || houndFetchesGoat);
    }

    private bool FootmanWouldSpendSnare() =>
        !WasUsed(MazegildFootman) && IsOwnTurnBeforeEnd
        && (Bot.HasInMonstersZone(MazegildFootman) || (Bot.HasInHand(MazegildFootman) && !summoned) || HouseTraps.Any(HasUsableSet));

    private List<ClientCard> GuestsForInvitation(IList<ClientCard> cards)
    {
        (int Id, bool IsWanted)[] staff =
        [
            (MazegildFootman, Bot.HasInHandOrInSpellZone(SecondHandSnare) && (IsOwnTurn ? !IsEndPhase : Duel.Phase >= DuelPhase.Main2)),
            (MazegildMaid, MaidWouldSearch && (!HasChangeOfRoomsLeft() || !CanGetDowager || HasUsableSet(MazegildChangeOfRooms))),
            (MazegildButler, !Bot.HasInHandOrHasInMonstersZone(MazegildButler) && !WasUsed(MazegildButler) && !WouldBeNegatedOnField(CardType.Monster)
                && Bot.HasInHand(MazegildDowager)),
            (MazegildDowager, HasUnusedChangeOfRooms),
        ];
        int[] order =
        [
            .. staff.Where(row => row.IsWanted && !WasSummonedInChain(row.Id)).Select(row => row.Id),
            .. HasUnusedChangeOfRooms && !HasLargeFiend ? [MazegildHostess] : Array.Empty<int>(),
            .. DecisiveMonster(cards) is { } decisive ? [decisive] : Array.Empty<int>(),
            .. Furniture.Append(MazegildButler).Where(Lacks),
            .. InvitationOrder,
        ];
        return [.. order.Select(id => GetCheapestCopy(cards, id)).OfType<ClientCard>()];

        bool HasChangeOfRoomsLeft() => !WasUsed(MazegildChangeOfRooms) && (Bot.HasInGraveyard(MazegildChangeOfRooms) || HasSet(MazegildChangeOfRooms));
    }

    /// <summary>Finds the strongest monster on offer, if it wins the duel or blocks a direct attack.</summary>
    private int? DecisiveMonster(IList<ClientCard> cards)
    {
        var attacks = CanAttackDirectly();
        if (!attacks && !IsAttackedDirectly) return null;
        var best = cards.Select(card => NamedCard.Get(card.Id)).OfType<NamedCard>().MaxBy(Power);
        return best != null && (IsAttackedDirectly || WouldFinish(Power(best))) ? best.Id : null;

        int Power(NamedCard card) => attacks ? card.Attack : Math.Max(card.Attack, card.Defense);
    }

    private List<ClientCard?>? MonsterForChangeOfRooms(IList<ClientCard> cards)
    {
        int[] order =
        [
            .. new (int Id, bool IsWanted)[]
            {
                (MazegildDowager, NeedsDowagerNow() && !WasUsed(DowagerDestroys)),
                (MazegildMaid, !WasUsed(MazegildMaid) && !Bot.HasInMonstersZone(MazegildMaid)),
                (MazegildDowager, !WasUsed(DowagerDestroys)),
                (MazegildMaid, !WasUsed(MazegildMaid) && !summoningCodes.Contains(MazegildMaid)),
                (MazegildHostess, Duel.Turn >= 2 && Duel.Phase < DuelPhase.Main2 && IsOwnTurn && EnemyHasNoMonster),
            }.Where(row => row.IsWanted).Select(row => row.Id),
            .. FurnitureToFetch.Append(MazegildButler).Where(Lacks),
            MazegildFootman, MazegildHostess, MazegildMaid, .. FurnitureToFetch, MazegildButler,
        ];
        return FirstOf(cards, order) is { } first ? [GetCheapestCopy(cards, first.GetOriginCode())] : null;
    }

    private List<ClientCard?>? MonstersToReturn(IList<ClientCard> cards)
    {
        if (monsterToRescue is { } rescued && cards.Contains(rescued)) return [rescued];
        if (FirstOf(cards, MazegildDinnerBell) is { } bell && WouldRingBellAgain()) return [bell];
        if (HostessToReturn(cards) is { } hostess) return [hostess];
        if (WasSummonedInChain(MazegildDowager)) return Only(FirstOf(cards, ReturnOrder)) ?? [.. cards.OrderBy(card => card.Attack)];
        if (cards.Count == 1) return [cards[0]];
        return Only(FirstOf(cards.Except(summonInChainList), MazegildMaid)
            ?? Bot.GetMonsters().Where(card => !card.IsCode(MazegildDowager)).MinBy(card => card.Attack));
    }

    private bool WouldRingBellAgain()
    {
        if (setTrapThisTurn.Count > 0) return true;
        var willSetTrap = CheckRemainInDeck(HouseTraps) > 0 && (Bot.HasInHandOrHasInMonstersZone(TrapSetters) || WasSummonedInChain(MazegildMaid)
            || (IsOwnTurn && !summoned && !WasUsed(MazegildMaid) && Bot.HasInHand(MazegildMaid)));
        return Duel.Turn == 1 && (willSetTrap || (!WasUsed(MazegildHostess) && Bot.HasInHandOrHasInMonstersZone(MazegildHostess)));
    }

    /// <summary>Finds a Hostess who will not attack, if she can come back or has set her trap already.</summary>
    private ClientCard? HostessToReturn(IList<ClientCard> cards)
    {
        if (!Bot.GetMonsters().Exists(card => card.IsCode(MazegildHostess) && (card.IsDefense() || IsEnemyTurn))) return null;
        if (WasUsed(MazegildHostess) && !WasUsed(HostessSets)) return null;
        return FirstOf(cards.Where(card => card.IsDefense()), MazegildHostess) ?? FirstOf(cards.Where(card => card.IsAttack()), MazegildHostess);
    }
}

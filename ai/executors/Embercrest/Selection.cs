using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.EmbercrestExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Card prompts, answered by the resolving card and the hint. A rule that gives null leaves the prompt to the next.
public sealed partial class EmbercrestExecutor
{
    private static readonly int[] WorkWhenDetached = [TwoHandedBellows, MagistrateOfSmallHours];

    private static readonly int[] DetachOrder =
        [WindbreakOfOldDoors, Warden, TwoHandedBellows, DrummerWhoWakesTheValley, HollowVigilBailiff, ReckonerOfTheNightWatch, GreatBeacon];

    private static readonly int[] DiscardOrder =
    [
        ShyListener, AFingerOnTheLips, WillOTheDitch, ThreeWaysToReadSmoke, AshRaker, WaspInTheJam, Rekindling, WeHaveOneOfThoseAtHome,
        StruckFromTheParishBook, ChainOfFires, TinderGirl, Lookout, Kindler,
    ];

    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        var preferred = Duel.GetCurrentSolvingChainInfo() is { } link
            ? SelectForNegation(cards, hint) ?? SelectForLink(link, cards, hint) ?? SelectDiscards(cards, hint)
            : SelectOnActivation(cards, hint);
        return preferred == null
            ? base.OnSelectCard(cards, min, max, hint, cancelable)
            : Util.CheckSelectCount(preferred.Where(cards.Contains), cards, min, max);
    }

    private static List<ClientCard>? Only(ClientCard? card) => card == null ? null : [card];

    /// <summary>The first offered card that passes the earliest possible test, or null.</summary>
    private static ClientCard? FirstPassing(IList<ClientCard> cards, params Func<ClientCard, bool>[] tests) => tests.SelectMany(cards.Where).FirstOrDefault();

    private static ClientCard? FirstWanted(IList<ClientCard> cards, params (int Id, bool IsWanted)[] table) =>
        table.Where(row => row.IsWanted).Select(row => Find(cards, row.Id)).FirstOrDefault(card => card != null);

    /// <summary>Chooses the material that the Chain of Fires detaches, and the monster that loses it.</summary>
    private List<ClientCard>? SelectForNegation(IList<ClientCard> cards, int hint)
    {
        if (!botSolvingChainOfFires) return null;
        if (hint == HintMsg.DeattachFrom) return Only(InOrder([.. cards.OrderBy(card => !card.IsDisabled())], [Warden, GreatBeacon]).FirstOrDefault());
        if (hint != HintMsg.RemoveXyz) return null;
        botSolvingChainOfFires = false;
        return WeakestFirst(cards);
    }

    private List<ClientCard>? SelectForLink(ChainInfo link, IList<ClientCard> cards, int hint)
    {
        if (link.ActivatePlayer == 1) return link.IsCode(FairSharesAtClosingTime) ? BanishOrder() : null;
        var byHint = hint switch
        {
            HintMsg.AddToHand when link.IsCode(TinderGirl) => Only(SearchOfTinderGirl(cards)),
            HintMsg.AddToHand when link.IsCode(Lookout) => Only(SearchOfLookout(cards)),
            HintMsg.AddToHand when link.IsCode(ArmfulOfDryGorse, SignalFromTheNextHill) => Only(SearchOfSpell(cards)),
            HintMsg.AddToHand when link.IsCode(Warden) => Only(SearchOfWarden(cards)) ?? ShuffleList(cards),
            HintMsg.ToDeck when link.IsCode(ThreeWaysToReadSmoke) => StudyEnemyHand(cards),
            HintMsg.SpSummon when link.IsCode(Kindler) => Only(SummonOfKindler(cards)),
            HintMsg.SpSummon when link.IsCode(TwoHandedBellows) => Only(BellowsRevivalTarget(cards)),
            HintMsg.XyzMaterial when link.IsCode(GreatBeacon, Warden, Rekindling) => Only(MaterialToAttach(cards)),
            HintMsg.RemoveXyz when link.IsCode(Warden) => MaterialsToDetach(cards),
            _ => null,
        };
        if (byHint != null || cards.Any(card => card.Location != CardLocation.MonsterZone)) return byHint;
        if (link.IsCode(Rekindling)) return Only(HolderOfMaterial(cards));
        return link.IsCode(ReckonerOfTheNightWatch) ? Only(cards.Where(CanStillAttack).MaxBy(card => card.Attack)) : null;
    }

    /// <summary>The bot's cards on the field, the easiest to replace first.</summary>
    private List<ClientCard> BanishOrder()
    {
        var monsters = WeakestFirst(Bot.GetMonsters().Where(card => !card.HasType(CardType.Token)));
        var keepsRekindling = Bot.Graveyard.Exists(card => card.IsCode(GreatBeacon) && card.IsCanRevive());
        return
        [
            .. Bot.GetMonsters().Intersect(monsters).Where(card => card.IsFacedown())
                .Union(monsters.Where(card => CheckRemainInDeck(card.Id) > 0))
                .Union(ShuffleList(Bot.GetSpells().Where(card => card.IsFaceup())))
                .Union(ShuffleList(Bot.GetSpells().Where(card => card.IsFacedown() && !(keepsRekindling && card.IsCode(Rekindling)))))
                .Union(monsters.Where(card => !card.IsExtraCard()))
                .Union(monsters.Where(card => Bot.HasInExtra(card.Id)))
                .Union(monsters),
        ];
    }

    private bool NeedsKindlerAsCleaner =>
        Bot.HasInMonstersZone(CardsForKindlerToClear, notDisabled: true, faceUp: true) && !SummonedItself(Kindler) && !WouldBeBanished();

    private bool IsUntouched(int id) => !Bot.HasInHand(id) && !SummonedItself(id) && !Used(id);

    private ClientCard? SearchOfTinderGirl(IList<ClientCard> cards)
    {
        var isKindlerBetter = CanNormalSummon() ? !Bot.HasInHand(Kindler) && IsUsable(Kindler) : SummonedItself(Lookout) || !IsUsable(Lookout);
        return FirstWanted(cards,
            (Kindler, isKindlerBetter || NeedsKindlerAsCleaner || Find(cards, Lookout) == null),
            (Lookout, Bot.HasInHand(Kindler) || Find(cards, Kindler) == null || IsUntouched(Lookout)));
    }

    private ClientCard? SearchOfLookout(IList<ClientCard> cards)
    {
        var isGirlSpent = SummonedItself(TinderGirl) && Used(TinderGirl) && !DefaultCheckWhetherCardIdIsNegated(TinderGirl);
        var isGraveSafer = ShouldStopSummoning(CardLocation.Hand) && !ShouldStopSummoning(CardLocation.Grave) && !SummonedItself(AshRaker);
        return FirstWanted(cards,
            (TinderGirl, Find(cards, AshRaker) == null || IsUntouched(TinderGirl)),
            (AshRaker, Find(cards, TinderGirl) == null || isGirlSpent || isGraveSafer));
    }

    private ClientCard? SearchOfSpell(IList<ClientCard> cards) => FirstWanted(cards,
        (Lookout, LacksLookout && !WouldBeBanished()),
        (Kindler, !Bot.HasInHand(Kindler) && ((summonCount > 0 && !Used(Kindler)) || (!SummonedItself(Kindler) && Bot.Hand.Count > 0))),
        (Lookout, true),
        (Kindler, true));

    private ClientCard? SearchOfWarden(IList<ClientCard> cards)
    {
        var spellsWork = !WouldBeNegated(CardType.Spell);
        return FirstWanted(cards, (ChainOfFires, spellsWork), (Rekindling, spellsWork))
            ?? FirstWanted([.. cards.Where(card => !Bot.HasInHand(card.Id))],
                (Kindler, NeedsKindlerAsCleaner),
                (Lookout, !SummonedItself(Lookout) && IsUsable(Lookout) && !WouldBeBanished()),
                (Kindler, CouldStartWithKindler),
                (TinderGirl, !SummonedItself(TinderGirl) && IsUsable(TinderGirl)),
                (AshRaker, !SummonedItself(AshRaker)),
                (Lookout, true), (Kindler, true), (TinderGirl, true), (AshRaker, true));
    }

    private List<ClientCard> StudyEnemyHand(IList<ClientCard> cards)
    {
        foreach (var card in cards) NoteSets(card);
        return ShuffleList(cards);
    }

    private ClientCard? SummonOfKindler(IList<ClientCard> cards) => FirstWanted(cards,
        (TinderGirl, IsUsable(TinderGirl) || CanSummonItself(Lookout) || !cards.Any(card => card.IsCode(Lookout, AshRaker))),
        (Lookout, IsUsable(Lookout) || CanSummonItself(TinderGirl) || !cards.Any(card => card.IsCode(TinderGirl, AshRaker))),
        (AshRaker, true));

    private ClientCard? MaterialToAttach(IList<ClientCard> cards) =>
        FirstPassing(cards, card => card.IsCode(WorkWhenDetached), card => Bot.HasInHand(card.Id), card => cards.GetCardCount(card.Id) >= 2);

    /// <summary>
    /// The materials to detach, from the monster that needs them least. Cards that can be summoned or returned to the deck come first, those with unused
    /// effects last.
    /// </summary>
    private List<ClientCard> MaterialsToDetach(IList<ClientCard> cards)
    {
        var recycles = Bot.HasInSpellZone(ChainOfFires);
        return [.. DetachOrder.SelectMany(holder => Rank(cards.Where(card => card.OwnTargets.Exists(other => other.IsCode(holder))).ToList()))];

        IEnumerable<ClientCard> Rank(List<ClientCard> materials) =>
            materials.Where(card => card.IsCode(GreatBeacon)).Take(1)
                .Union(materials.Where(card => !card.IsCode(WorkWhenDetached))
                    .OrderBy(card => !(recycles && IsEmbercrest(card)))
                    .ThenBy(card => card.Data is { } data && ((CardAttribute)data.Attribute & LightAndDark) == 0))
                .Union(materials);
    }

    private ClientCard? HolderOfMaterial(IList<ClientCard> cards)
    {
        return FirstPassing(cards,
            card => Works(card, EelThatGuardsTheDrowned) && card.Overlays.Count < 2 && IsEelUseful(),
            card => Works(card, Warden) && card.Overlays.Count == 1 && HasActive(WindbreakOfOldDoors),
            card => Works(card, GreatBeacon),
            card => HasWorkingChain && IsEmbercrest(card),
            card => Works(card, DustDevilOnTheDrove) && card.Overlays.Count == 1 && IsDustDevilUseful(),
            card => card.IsCode(BadgerSleepingItOff) && IsBadgerUseful(),
            card => Works(card, Warden));

        static bool Works(ClientCard card, int id) => card.IsCode(id) && !card.IsDisabled();
    }

    private static List<ClientCard>? SelectDiscards(IList<ClientCard> cards, int hint)
    {
        if (hint is not (HintMsg.Discard or HintMsg.ToGrave or HintMsg.ToDeck)) return null;
        if (!cards.All(card => card is { Controller: 0, Location: CardLocation.Hand })) return null;
        var discards = InOrder(cards, UnimportantCards);
        AddDuplicates(discards, cards);
        return [.. discards, .. DiscardOrder.Select(id => Find(cards.Except(discards), id)).OfType<ClientCard>()];
    }

    /// <summary>Chooses costs and targets for the Beacon, and for other cards the material that Rekindling can summon later.</summary>
    private List<ClientCard>? SelectOnActivation(IList<ClientCard> cards, int hint)
    {
        if (Util.GetLastChainCard() is not { } last) return null;
        if (last.Controller != 0 || !last.IsCode(GreatBeacon))
        {
            return hint == HintMsg.RemoveXyz && HoldsRekindling
                ? Only(FirstWanted(cards, (AshRaker, !Used(AshRaker)), (TinderGirl, !Used(TinderGirl)), (Lookout, !Used(Lookout))))
                : null;
        }
        if (hint == HintMsg.RemoveXyz)
            return Only(cards.FirstOrDefault(card => beaconToDestroy != null && card.IsCode(WorkWhenDetached))) ?? WeakestFirst(cards);
        if (hint != HintMsg.Destroy) return null;
        if (beaconToDestroy is { } itself && cards.Contains(itself)) return [itself];
        var target = GetDestructibleCards(false).Find(cards.Contains);
        if (target != null) currentDestroyCardList.Add(target);
        return Only(target);
    }
}

using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.WeepwaterExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Card prompts are told apart by their hint and by where the offered cards lie.
public sealed partial class WeepwaterExecutor
{
    private sealed record Prompt(IList<ClientCard> Cards, int Min, int Max)
    {
        public bool Has(int code) => HasInList(Cards, code);

        public bool HasIn(CardLocation places) => Cards.Any(card => (card.Location & places) != 0);

        public List<ClientCard> Matching(params IEnumerable<int> codes) => CardsIdToClientCards(codes, Cards);
    }

    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        if (hint == HintMsg.FusionMaterial) return null;
        if (AI.HaveSelectedCards() && plannedFusions.All(card => card == null) && !freeFusions.Contains(true)) return null;
        var prompt = new Prompt(cards, min, max);
        if (isValeSearching)
        {
            isValeSearching = false;
            return Answer(prompt, prompt.Matching(GetCodesToSearch()));
        }

        var sendsOne = hint == HintMsg.ToGrave && min == 1 && max == 1;
        return hint switch
        {
            HintMsg.Remove when cards.Any(card => IsLightFairy(card) || card.Controller == 1) => SelectToBanish(prompt),
            _ when sendsOne && prompt.HasIn(CardLocation.MonsterZone) => Answer(prompt, ToSendFromField(prompt)),
            _ when sendsOne && prompt.HasIn(CardLocation.Hand) => Answer(prompt, ToSendFromHand(prompt)),
            _ when sendsOne && prompt.HasIn(CardLocation.Deck | CardLocation.Extra) => AnswerIfAny(prompt, ToSendFromDeck(prompt)),
            HintMsg.AddToHand when prompt.HasIn(CardLocation.Deck) => AnswerIfAny(prompt with { Min = max }, prompt.Matching(ToSearch())),
            HintMsg.ToDeck when prompt.HasIn(CardLocation.Grave) => SelectToShuffle(prompt),
            HintMsg.SpSummon when cards.Any(card => card.Location == CardLocation.Grave && (card.Level == 2 || card.LinkCount == 2)) =>
                AnswerIfAny(prompt, prompt.Matching(IsEnemyTurn ? ToReviveInEnemyTurn(prompt) : ToReviveInOwnTurn(prompt))),
            HintMsg.Faceup when cards.Any(card => card.Controller == 1) => SelectSundewTarget(prompt),
            HintMsg.Disable => AnswerIfAny(prompt, [.. cards.Where(card => card == wetBlanketTarget)]),
            _ when prompt.HasIn(CardLocation.Deck) && Duel.GetCurrentSolvingChainCard()?.Id == BrimmingMere => SelectForMere(prompt),
            _ => SelectFusionMonster(prompt, hint, cancelable),
        };
    }

    private IList<ClientCard>? Answer(Prompt prompt, List<ClientCard> choice) => Util.CheckSelectCount(choice, prompt.Cards, prompt.Min, prompt.Max);

    private IList<ClientCard>? AnswerIfAny(Prompt prompt, List<ClientCard> choice) => choice.Count > 0 ? Answer(prompt, choice) : null;

    /// <summary>Selects as many of the chosen cards as are allowed, and other cards only to reach the minimum.</summary>
    private IList<ClientCard>? AnswerWithAll(Prompt prompt, List<ClientCard> choice)
    {
        var count = Math.Clamp(choice.Count, prompt.Min, prompt.Max);
        return AnswerIfAny(prompt with { Min = count, Max = count }, choice);
    }

    private IList<ClientCard>? SelectToBanish(Prompt prompt)
    {
        var enemies = StrongestFirst(prompt.Cards.Where(card => card.Controller == 1 && !NeverBanished.Contains(card.Id)));
        var cherubs = prompt.Matching(CherubWhoShutsTheHymnal, CherubWhoSaysHush, CherubWhoGivesTheNote).FindAll(card => card.Location == CardLocation.Grave);
        return AnswerWithAll(prompt, enemies.Count > 0 ? enemies : cherubs);
    }

    private IEnumerable<int> Unfused(params int[] fusers) => fusers.Where(code => !HasFused(code));

    private List<ClientCard> ToSendFromField(Prompt prompt)
    {
        var meres = prompt.Matching(BrimmingMere);
        if (meres.Count > 0 && WantsMereToMill()) return meres;
        if (HasMaterialFor(Flag.All) && StartersOfAFusion(prompt, meres) is [_, ..] starters) return starters;
        if (!widowerRevived && CanSpecialSummon() && prompt.Has(WidowerOfTheWeir)) return prompt.Matching(WidowerOfTheWeir);
        if (!spateRevived && CanSpecialSummon() && prompt.Has(InFullSpate)) return prompt.Matching(InFullSpate);
        return
        [
            .. prompt.Cards.Where(card => card.Location == CardLocation.SpellZone),
            .. prompt.Cards.Where(card => card.Location == CardLocation.Hand),
            .. WeakestFirst(prompt.Cards),
        ];
    }

    /// <summary>True if the Mere should go to the graveyard, to mill the deck for a fuser that has material.</summary>
    private bool WantsMereToMill() => !mereMilled && CanMillForFusion() && ShouldSummonFusion(withFuser: true);

    /// <summary>
    /// Lists the copies of a fuser, or of the Chief Mourner, which sends one; those in the hand first, unless a monster zone has to be cleared.
    /// </summary>
    private List<ClientCard> StartersOfAFusion(Prompt prompt, List<ClientCard> otherwise)
    {
        var mourner = prompt.Cards.FirstOrDefault(card => card is { Id: ChiefMourner, Location: CardLocation.Hand });
        var canMourn = !mournerRevived
            && (HasFreshFuser(CardLocation.Hand) || (Bot.Hand.Exists(card => card != mourner && IsWeepwater(card)) && CanMillForFusion()));
        int[] codes = [.. Unfused(Fusers).Where(prompt.Has), .. If(canMourn, ChiefMourner)];
        if (codes.Length == 0) return otherwise;
        var copies = prompt.Matching(codes[0]).Where(card => card.Location is CardLocation.Hand or CardLocation.MonsterZone);
        return [.. copies.OrderBy(card => (card.Location == CardLocation.Hand) == (MainZoneCount >= 5))];
    }

    private List<ClientCard> ToSendFromHand(Prompt prompt)
    {
        int[] fusers = [.. If(usedWellspring, Wellspring), .. If(summoned, Trickle), SuddenShower, Trickle, Wellspring];
        var wanted = prompt.Matching(
        [
            .. If(!barrowMilled, AngelWithABarrow),
            .. If(!spadeMilled, AngelWithASpade),
            .. If(ShouldSummonFusion(withFuser: true), [.. Unfused(fusers)]),
            .. If(Enemy.GetSpellCount() > 0, WickerDragon),
            .. If(Bot.Deck.Count > 0, StrawBeast),
            .. If(Enemy.Graveyard.Count > 0, TinOwl),
            .. If(!usedFallenCherub && Bot.Graveyard.Exists(IsLightFairy) && HasCounterCherubInDeck, CherubFallenOffTheFont),
            .. If(!HoldsCounterCherub || Bot.Hand.Count(card => card.HasRace(CardRace.Fairy)) > 2, AngelWithARake, AngelWithABroom),
            .. If(IsInDeck(WetBlanket), DrippingEaves),
            WetBlanket,
            .. If(!mournerRevived, ChiefMourner),
            .. If(prompt.Cards.All(card => card.HasRace(CardRace.Fairy)), CherubWhoShutsTheHymnal, CherubWhoSaysHush),
        ]);
        if (wanted.Count > 0) return wanted;

        int[] kept =
            [CherubWhoSaysHush, CherubWhoShutsTheHymnal, .. If(!summoned, CherubWhoGivesTheNote), .. If(!summoned && !showerMilled, Trickle)];
        var spare = WeakestFirst(prompt.Cards.Where(card => !kept.Contains(card.Id)));
        return spare.Count > 0 ? spare : [prompt.Cards[^1]];
    }

    private List<ClientCard> ToSendFromDeck(Prompt prompt)
    {
        var canBarrow = !barrowMilled && prompt.Has(AngelWithABarrow) && !AllActivated();
        var canSpade = !spadeMilled && !AllActivated();
        var wanted = prompt.Matching(
        [
            .. If(canBarrow && canSpade && Bot.HasInHand(AngelWithABarrow), AngelWithASpade),
            .. If(canBarrow, AngelWithABarrow),
            .. If(canSpade, AngelWithASpade),
            .. If(EnemyTargets.Count > 0, AuntWhoSlamsTheDoor),
            .. If(!usedFallenCherub && HasCounterCherubInDeck, CherubFallenOffTheFont),
            AngelWithARake, AngelWithABroom,
            .. If(HasMaterialFor(Flag.All), [.. Unfused(SuddenShower, Trickle, Wellspring)]),
            WetBlanket,
            .. If(IsInDeck(WetBlanket), DrippingEaves),
        ]);
        if (wanted.Count > 0) cardSentForItself = wanted[0];
        return wanted;
    }

    private int[] ToSearch() =>
    [
        .. If(!Bot.HasInSpellZoneOrInGraveyard(CherubWhoGivesTheNote) && HoldsCounterCherub, CherubWhoGivesTheNote),
        CherubWhoSaysHush, CherubWhoShutsTheHymnal, CherubWhoGivesTheNote, .. GetCodesToSearch(),
    ];

    /// <summary>Selects the cards to shuffle into the deck: enemy cards that matter in the graveyard, and the bot's own if its deck runs out.</summary>
    private IList<ClientCard>? SelectToShuffle(Prompt prompt)
    {
        var own = prompt.Cards.Where(card => card.Controller == 0).ToList();
        var enemies = prompt.Cards.Where(card => card.Controller == 1).ToList();
        var buried = enemies.FindAll(card => card.Location == CardLocation.Grave);
        var inChain = Duel.CurrentChain.Concat(Duel.ChainTargets).Where(card => buried.Contains(card) && !NeverShuffled.Contains(card.Id)).ToList();
        IEnumerable<ClientCard> choice =
        [
            .. IsAboutToDrawFromEmptyDeck ? ToDraw(own) : [],
            .. inChain.Where(IsKeyCard), .. inChain, .. buried.Where(IsKeyCard),
            .. Bot.Deck.Count <= 2 ? ToRefillDeck(own) : [],
            .. enemies,
        ];
        return AnswerWithAll(prompt, [.. choice.Distinct()]);
    }

    private static bool IsKeyCard(ClientCard card) => ShuffledFirst.Contains(card.Id);

    private bool IsAboutToDrawFromEmptyDeck => Bot.Deck.Count == 0 && Duel.CurrentChain.Exists(card => card is { Controller: 0, Id: StrawBeast });

    private static IEnumerable<ClientCard> ToDraw(List<ClientCard> own) =>
        (CardsIdToClientCards([Wellspring, Trickle, SuddenShower], own, uniqueId: true) is [_, ..] fusers ? fusers : own).Take(2).Reverse();

    private List<ClientCard> ToRefillDeck(List<ClientCard> own)
    {
        int[] wanted =
            [.. If(HasFusionLeft, Wellspring, Trickle, SuddenShower), TinOwl, AngelWithASpade, AngelWithABarrow, CherubWhoSaysHush, CherubWhoShutsTheHymnal];
        return [.. CardsIdToClientCards(wanted.Where(code => code == TinOwl || !IsInDeck(code)), own, uniqueId: true), .. own];
    }

    private static readonly int[] RevivedOtherwise = [CherubWhoGivesTheNote, Trickle, CherubWhoSaysHush, CherubWhoShutsTheHymnal];

    private int[] ToReviveInEnemyTurn(Prompt prompt)
    {
        int[] useful =
        [
            .. If(!trickleMilled && ShouldSummonFusion(withFuser: false, all: true) && CanMillForFusion(), Trickle),
            .. If(Bot.HasInExtra(AuntWhoSlamsTheDoor) && EnemyTargets.Count > 0, CherubWhoGivesTheNote),
            .. If(HasLargeLinkLeft, Courier),
        ];
        if (!useful.Any(prompt.Has)) return RevivedOtherwise;
        return [.. If(!usedNoteCherub && CanMillForFusion() && CanSendDigger, CherubWhoGivesTheNote), .. useful];
    }

    private int[] ToReviveInOwnTurn(Prompt prompt)
    {
        int[] useful =
        [
            .. If(!trickleMilled && CanFusionSummon(), Trickle),
            .. If(!usedNoteCherub, CherubWhoGivesTheNote),
            .. If(!trickleMilled, Trickle),
            .. If(HasLargeLinkLeft, Courier),
        ];
        return useful.Any(prompt.Has) ? useful : RevivedOtherwise;
    }

    private IList<ClientCard>? SelectSundewTarget(Prompt prompt)
    {
        if (sundewTarget == null || !prompt.Cards.Contains(sundewTarget)) return null;
        cardsNegatedBySundew.Add(sundewTarget);
        return Answer(prompt, [sundewTarget]);
    }

    /// <summary>Selects the card that the Mere takes from the deck, and decides where it goes.</summary>
    private IList<ClientCard>? SelectForMere(Prompt prompt)
    {
        var (codes, toHand) = (IsEnemyTurn ? MereChoicesInEnemyTurn() : MereChoicesInOwnTurn(prompt))
            .FirstOrDefault(row => row.Codes.Any(prompt.Has), ([], true));
        mereAddsToHand = toHand || (specialSummoned && HasActive(Turnstile));
        return AnswerIfAny(prompt, prompt.Matching(codes));
    }

    private (int[] Codes, bool ToHand)[] MereChoicesInEnemyTurn()
    {
        int[] fusers = [.. Unfused(SuddenShower, Wellspring, Trickle)];
        return
        [
            (If(ShouldSummonFusion(withFuser: true, all: true), [.. NotInHand(fusers), .. fusers]), false),
            (If(!showerMilled, NotInHand(SuddenShower)), true),
            (If(!mournerRevived && Bot.Hand.Exists(IsWeepwater), ChiefMourner), false),
            ([WetBlanket], false),
            (NotInHand(WeepwaterVale, Wellspring, Trickle, ChiefMourner, DrippingEaves), true),
        ];
    }

    private (int[] Codes, bool ToHand)[] MereChoicesInOwnTurn(Prompt prompt)
    {
        var starters = NotInHand(
        [
            .. If(!usedWellspring && !AllActivated(), Wellspring),
            .. If(!trickleMilled && !AllActivated(), Trickle),
            SuddenShower,
            .. If(!mournerMilled, ChiefMourner),
        ]);
        var hasNothingToSummon = !mereExchanged && !GetZoneCards(CardLocation.Hand | CardLocation.Grave, Bot).Exists(IsWeepwaterMonster);
        return
        [
            (starters.Any(prompt.Has) ? starters : If(hasNothingToSummon, Wellspring, Trickle, ChiefMourner, SuddenShower), true),
            ([DrippingEaves, .. If(!HasInList(chainableCards, DrippingEaves), WetBlanket), WeepwaterVale], true),
            (If(ShouldSummonFusion(withFuser: true), [.. Unfused(SuddenShower, Wellspring, Trickle)]), false),
        ];
    }

    private int[] NotInHand(params int[] codes) => [.. codes.Where(code => !Bot.HasInHand(code))];
}

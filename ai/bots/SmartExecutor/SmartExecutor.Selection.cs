using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

public partial class SmartExecutor
{
    private const float KeepPenalty = 1_000_000;

    /// <summary>A face-up monster of at least this priority is not used as a cost or material while other cards will do.</summary>
    private const float FieldMaterialFloor = 2;

    private static readonly int[] HintsForEnemy =
        [HintMsg.Release, HintMsg.Destroy, HintMsg.Remove, HintMsg.ToGrave, HintMsg.ReturnToHand, HintMsg.ToDeck, HintMsg.Disable, HintMsg.Control];

    private static readonly int[] HintsForOwnCost =
    [
        HintMsg.Release, HintMsg.Discard, HintMsg.ToGrave, HintMsg.Remove, HintMsg.ToDeck, HintMsg.Tribute,
        HintMsg.FusionMaterial, HintMsg.SynchroMaterial, HintMsg.XyzMaterial, HintMsg.LinkMaterial, HintMsg.ReturnToHand,
    ];

    private static readonly int[] HintsForGain = [HintMsg.SpSummon, HintMsg.AddToHand, HintMsg.Summon, HintMsg.ToField, HintMsg.Equip];
    private static readonly int[] HintsForMax = [HintMsg.SpSummon, HintMsg.AddToHand, HintMsg.Destroy];

    /// <summary>What the bot has searched for this turn, and so wants to keep.</summary>
    private readonly HashSet<ClientCard> fetched = [];

    private sealed record CardPrompt(IList<ClientCard> Cards, int Need, int Max, int Hint, bool Cancelable)
    {
        public bool ForEnemy => HintsForEnemy.Contains(Hint);
        public bool ForCost => HintsForOwnCost.Contains(Hint);
        public bool ForGain => HintsForGain.Contains(Hint);
        public bool CanDecline => Need <= 1 && Cancelable;

        /// <summary>A tribute is the price of an effect, never what that aims at.</summary>
        public bool IsPrice => Hint == HintMsg.Release;
    }

    /// <summary>Chooses the cards for a prompt. Null leaves the choice to <see cref="GameAI"/>; an empty list cancels.</summary>
    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        if (base.OnSelectCard(cards, min, max, hint, cancelable) is { } stock) return stock;
        if (hint == HintMsg.AttackTarget || AI.HaveSelectedCards() || cards.Count == 0) return null;

        max = Math.Min(max, cards.Count);
        var prompt = new CardPrompt(cards, Math.Min(min, max), max, hint, cancelable);
        var open = OpenModelledActivation();
        if (open?.Model!.Kind == EffectKind.Position && hint == HintMsg.PosChange) return SimulatedSelection(open, prompt, hitsEnemy: true);
        if (!prompt.ForEnemy && !prompt.ForCost && !prompt.ForGain)
            return prompt.Need == 1 && TargetByText(cards) is { } target ? [target] : null;

        var planned = open == null ? null
            : prompt.ForGain || (open.IsDecisive && !prompt.IsPrice) ? SimulatedTarget(open, prompt)
            : SimulatedSelection(open, prompt, prompt.ForEnemy && !prompt.IsPrice);
        if (planned != null) return planned;
        if ((hint == HintMsg.Equip ? EquipSelection(prompt) ?? SelectionByValue(prompt) : SelectionByValue(prompt)) is not { } chosen) return null;
        Journal?.Select(hint, chosen);
        Explain($"select hint {hint}: {Names(chosen)}");
        return chosen;
    }

    /// <summary>The plan of the bot's effect that is resolving or being paid for; null if the effect has no model.</summary>
    private EffectPlan? OpenModelledActivation()
    {
        var plan = Duel.GetCurrentSolvingChainCard() is { } solving && solving.IsOurs() && solving != openActivation?.Card
            ? new EffectPlan(solving, Rules.EffectFor(solving.Id))
            : openActivation;
        return plan?.Model == null ? null : plan;
    }

    /// <summary>The target where the prompt does not say what becomes of it, and only the text of the card tells.</summary>
    private ClientCard? TargetByText(IList<ClientCard> cards)
    {
        var (source, rivals) = (openActivation?.Card.Data, cards.Where(card => !card.IsOurs()));
        return texts.Of(source) switch
        {
            { MarksMonster: true } => rivals.MaxBy(card => (card.Counters == 0, EnemyCardValue(card))),
            { TurnsMonster: true } => rivals.Where(card => Outlook.IsOwnTurn ? Outlook.FallsOnlyTurned(card) : card.IsAttack()).MaxBy(EnemyCardValue),
            { DrainsAttack: true } or { WeakensForTurn: true } =>
                rivals.Where(card => card.IsAttack()).MaxBy(card => (card == Outlook.RivalToDrain, card.Attack)),
            { BoostsForTurn: true, RevivedSet: "" } text when Outlook.IsAttackAhead => cards.Where(card => card.IsOurs() && card.CanAttack())
                .MaxBy(card => (Outlook.BoostValue(card, text.GainForTurn) == 2, Outlook.HasGoodAttack(card), card.Attack)),
            _ => cards.Where(card => texts.Revives(source, card)).MaxBy(Outlook.OwnCardValue), // rather than to strengthen one on the field
        };
    }

    private List<ClientCard>? EquipSelection(CardPrompt prompt)
    {
        if (prompt.Need > 1) return null;
        var (own, equip) = (prompt.Cards.Where(card => card.IsOurs()).ToList(), openActivation?.Card);
        if (texts.Of(equip?.Data).TributesWearer && own.MinBy(Outlook.OwnCardValue) is { } cheapest) return [cheapest];
        var carrier = own.Where(card => Outlook.WorthEquipping(card, equip))
            .MaxBy(card => (Outlook.BoostValue(card, Outlook.GainFrom(equip, card)), card.Attack));
        if (carrier == null && prompt.CanDecline)
        {
            Explain("equip: no worthy carrier among the legal targets, cancelling");
            return [];
        }
        carrier ??= own.Where(card => card.CanAttack()).MaxBy(card => card.Attack) ?? own.MaxBy(Outlook.OwnCardValue);
        return carrier == null ? null : [carrier];
    }

    /// <summary>Chooses by card value: the enemy's best cards to harm, the best cards to gain, and the bot's cheapest cards as a cost.</summary>
    private List<ClientCard>? SelectionByValue(CardPrompt prompt)
    {
        var (cards, need, max, hint, _) = prompt;
        var chosen = new List<ClientCard>();
        if (prompt.ForEnemy) Fill(max, cards.Where(card => !card.IsOurs() && !RejoinsExtraDeck(card)).OrderByDescending(EnemyCardValue));
        if (prompt.ForGain)
        {
            Fill(HintsForMax.Contains(hint) ? Math.Clamp(Affordable, need, max) : need,
                cards.OrderBy(IsSpareCopy).ThenByDescending(CompletesRitual).ThenByDescending(FillsField).ThenByDescending(Outlook.OwnCardValue));
        }
        if (prompt.ForCost)
        {
            Fill(need, cards.Where(card => card.IsOurs())
                .OrderBy(card => (IsKeptCost(prompt, card), !IsGladToReturn(card), IsDearCost(card), IsDeadCost(card), Outlook.OwnCardValue(card))));
        }
        Fill(need, cards.OrderBy(card => (IsKeptCost(prompt, card), !IsGladToFall(card), IsDearLoss(card), -SignedValue(card))));
        return chosen.Count < need ? null : chosen;

        // What the hand holds, or has just given for this search, or what lies there already and would only take its own place.
        bool IsSpareCopy(ClientCard card) => hint switch
        {
            HintMsg.AddToHand => card.Location == CardLocation.Deck
                && (Bot.Hand.Exists(own => own.Id == card.Id) || Bot.Graveyard.LastOrDefault()?.Id == card.Id || Bot.GetFieldSpellCard()?.Id == card.Id),
            HintMsg.SpSummon => (card.Is(CardType.Fusion) || card.Is(CardType.Ritual)) && Outlook.IsFaceUp(card),
            _ => false,
        };
        // The spell for the ritual monsters of the hand, or a monster for its spell.
        bool CompletesRitual(ClientCard card) => hint == HintMsg.AddToHand && card.Is(CardType.Ritual)
            && Bot.Hand.FindAll(own => own.Is(CardType.Ritual)) is { Count: > 0 } rites
            && rites.TrueForAll(own => own.Is(CardType.Monster) != card.Is(CardType.Monster));
        // With no monster left, a spell that brings back one of the fallen.
        bool FillsField(ClientCard card) => hint == HintMsg.AddToHand && Outlook.IsOwnTurn && Bot.GetMonsterCount() == 0
            && Bot.GetGraveyardMonsters().Count > 0 && card.Is(CardType.Spell) && Outlook.OnlySummons(card)
            && texts.Of(card.Data) is { IsFusionSpell: false, IsRitualSpell: false };
        bool IsGladToFall(ClientCard card) => hint == HintMsg.Destroy && card.IsOurs() && Outlook.GainsByDestruction(card);
        bool IsGladToReturn(ClientCard card) => RejoinsExtraDeck(card) || (hint == HintMsg.ReturnToHand && Outlook.GainsByReturn(card));
        // It can be summoned again.
        bool RejoinsExtraDeck(ClientCard card) => hint == HintMsg.ToDeck && card.Location == CardLocation.Grave && card.IsExtraCard();
        bool IsDearLoss(ClientCard card) => hint == HintMsg.Destroy && card.IsOurs() && Outlook.IsDear(card);
        bool IsDearCost(ClientCard card) => ExpensiveFieldMaterial(card) || (hint == HintMsg.Discard && fetched.Contains(card))
            || (hint == HintMsg.ToDeck && card.Location == CardLocation.Hand && !card.Is(CardType.Monster)); // it can be played today
        bool IsDeadCost(ClientCard card) => hint == HintMsg.ToGrave && card.Location == CardLocation.Deck && !texts.Of(card.Data).WorksInGraveyard;
        void Fill(int count, IEnumerable<ClientCard> ordered) => chosen.AddRange([.. ordered.Except(chosen).Take(count - chosen.Count)]);
    }

    /// <summary>How many cards the open effect may take, if each of them costs life points.</summary>
    private int Affordable => texts.Of(openActivation?.Card.Data) is { PaysForEach: true, LifeCost: > 0 and var price }
        ? Math.Max(1, (Bot.LifePoints - TooDear.UsualReserve) / price) : int.MaxValue;

    private List<ClientCard>? SimulatedTarget(EffectPlan open, CardPrompt prompt)
    {
        if (open is { IsDecisive: true, Target: { } guard } && prompt.Cards.Contains(guard)) return [guard];
        if (open is not { Target: { } target, Model.Kind: EffectKind.Boost or EffectKind.Protect } || prompt.Need > 1 || !prompt.Cards.Contains(target))
            return null;
        if (!target.IsOurs()) return null;
        Explain($"select hint {prompt.Hint} for {open.Card.Label()}: simulated target {target.Label()}");
        Journal?.Select(prompt.Hint, [target], open);
        return [target];
    }

    /// <summary>Chooses by simulation: tries each offered card as the effect's target or as its cost.</summary>
    private List<ClientCard>? SimulatedSelection(EffectPlan open, CardPrompt prompt, bool hitsEnemy)
    {
        var model = open.Model!;
        var enemyMode = hitsEnemy && prompt.Cards.Any(card => !card.IsOurs());
        if (enemyMode && model.Scope == EffectScope.Self) return null;
        if (hitsEnemy && !enemyMode && model.Scope == EffectScope.Enemy && (model.IsRemoval || model.Kind == EffectKind.Position))
            return ForcedSelection(open, prompt);

        var context = Outlook.EffectContextNow(null);
        var worths = prompt.Cards.Distinct()
            .Where(card => enemyMode ? !card.IsOurs() && (card.IsOnField() || card.Location == CardLocation.Hand) : card.IsOurs())
            .ToDictionary(card => card, card =>
                (enemyMode ? Outlook.GainOf(model, context with { Target = card }) : Outlook.GainOf(board => RemoveOwn(board.Bot, card)))
                + 0.001f * SignedValue(card) - (IsKeptCost(prompt, card) ? KeepPenalty : 0));

        var sparesField = !enemyMode && worths.Count > prompt.Need && worths.Keys.Count(card => !card.IsOnField()) >= prompt.Need;
        var chosen = worths.Keys.Where(card => !sparesField || !ExpensiveFieldMaterial(card)).OrderByDescending(card => worths[card])
            .TakeWhile((card, place) => place < prompt.Need || (enemyMode && place < prompt.Max && worths[card] >= 0)).ToList();
        if (chosen.Count < Math.Max(1, prompt.Need)) return null;

        if (open.Target == null || (!prompt.IsPrice && !chosen.Contains(open.Target))) open.Target = chosen[0];
        ExplainSelection(open, prompt, string.Join(", ", chosen.Select(card => $"{card.Label()} {Whole(worths[card])}")));
        Journal?.Select(prompt.Hint, chosen, open, worths: worths);
        return chosen;
    }

    /// <summary>Answers a prompt where an effect meant for the enemy can only hit the bot's own cards: cancels it, or gives the least valuable.</summary>
    private List<ClientCard> ForcedSelection(EffectPlan open, CardPrompt prompt)
    {
        var turns = open.Model!.Kind == EffectKind.Position;
        List<ClientCard> chosen = prompt.CanDecline
            ? []
            : [.. prompt.Cards.OrderBy(card => (turns ? -PositionFlipDelta(card) : 0, Outlook.OwnCardValue(card))).Take(prompt.Need)];
        ExplainSelection(open, prompt, "scope enemy, no enemy target, " + (prompt.CanDecline ? "cancelling" : "FORCED onto our own " + Names(chosen)));
        Journal?.Select(prompt.Hint, chosen, open, forcedSelfPick: true);
        return chosen;
    }

    private void ExplainSelection(EffectPlan open, CardPrompt prompt, string choice) =>
        Explain($"select hint {prompt.Hint} for {open.Card.Label()} ({open.Model}): {choice}");

    private static string Names(List<ClientCard> cards) => string.Join(", ", cards.Select(card => card.Label()));
}

using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <content>Prompts that offer a list of cards. They are picked on the field if all lie there, else in the card popup.</content>
public sealed partial class PromptMessage
{
    private const int UnlimitedCards = 99;

    /// <summary>The engine names the purpose only before the first step of a choice.</summary>
    private string ES_selectUnselectHint = "";

    /// <summary>
    /// The last card that was sent, and those that were chosen together with it and are still to be sent. Empty where the player could choose only one:
    /// there the next step may be for another.
    /// </summary>
    private List<GameCard> steps = [];

    /// <summary>The player has declined a choice that belonged to a command, and with it the command.</summary>
    private bool isCalledOff;

    protected override Task GameMessage_SelectCard(SelectCard message)
    {
        var cards = ListCards(message.Cards.ToArray().Select(entry => (entry.Place, entry.Code)));
        if (MayAnswerItself && AnswersItself(message, cards)) return Done;
        var fromDeck = cards.FindAll(card => card.p.InLocation(CardLocation.Deck));
        SortByCard(fromDeck);
        var fromHand = new Queue<GameCard>(cards.FindAll(IsInHand).OrderBy(card => (card.p.controller, Session.Cards.SlotInHand(card.p))));
        List<GameCard> listed = [.. fromDeck, .. cards.Except(fromDeck).Select(card => IsInHand(card) ? fromHand.Dequeue() : card)];
        return Choose(SelectionQuestionFor(cards), new CountSelection(listed, message.Min, message.Max) { CountsOne = listed.Count > 1 }, message.Cancelable);
    }

    protected override Task GameMessage_SelectUnselect(SelectUnselect message)
    {
        if (State.ES_selectHint.Length > 0) ES_selectUnselectHint = SelectionQuestion;
        var cards = ListCards(message.Cards.ToArray().Concat(message.Chosen.ToArray()).Select(entry => (entry.Place, entry.Code)));
        var (offered, chosen) = (message.Cards.Length, message.Chosen.Length);
        if (TakeNextStep(cards, offered, message.Finishable)) return Done;
        var mayStop = message.Cancelable || message.Finishable;
        if (MayAnswerItself && (offered, chosen) is (1, 0) && TakeAll(AutoAnswer.TryTakeAll(mayStop, min: 1, max: 1, cards), cards)) return Done;
        // On the field each card is sent at once, so that the next step shows what goes with it.
        var isOnField = cards.TrueForAll(controls.Field.CanOffer);
        var selection = new StepSelection(cards, offered, message.Finishable, message.Min, message.Max, Lacking(message.Min), Lacking(message.Max));
        var mayCancel = message.Cancelable && !message.Finishable;
        return Choose(ES_selectUnselectHint, selection, mayCancel, confirmed: () => steps = selection.IsSingle ? [] : [.. selection.Steps]);

        int Lacking(int count) => isOnField ? 1 : Math.Clamp(count - chosen, 1, Math.Max(1, offered));
    }

    protected override Task GameMessage_SelectTribute(SelectTribute message)
    {
        var entries = message.Cards.ToArray();
        var cards = ListCards(entries.Select(entry => ((CardPlace)entry.Place, entry.Code)));
        foreach (var (card, entry) in cards.Zip(entries)) card.levelForSelect_1 = card.levelForSelect_2 = entry.Value;
        if (MayAnswerItself && TakeAll(AutoAnswer.TryTakeAllTribute(message.Cancelable, message.Min, message.Max, cards), cards)) return Done;
        return Choose(SelectionQuestion, new TributeSelection(cards, message.Min, message.Max), message.Cancelable);
    }

    protected override Task GameMessage_SelectSum(SelectSum message)
    {
        ListedSummand[] entries = [.. message.FixedCards, .. message.Cards];
        var cards = ListCards(entries.Select(entry => ((CardPlace)entry.Place, entry.Code)));
        var fixedCount = message.FixedCards.Length;
        foreach (var (card, entry) in cards.Zip(entries)) (card.levelForSelect_1, card.levelForSelect_2) = (entry.First, entry.Second);
        foreach (var card in cards.Skip(fixedCount)) card.selectPtr -= fixedCount;
        var max = message.Max < 1 ? UnlimitedCards : message.Max;
        var selection = new SumSelection(cards, fixedCount, message.Target, Math.Max(1, message.Min), max, message.MayExceed);
        if (MayAnswerItself && selection.ForcedChoice() is { } forced) return Send(CardSelection.AnswerWith(forced));
        return Choose(SelectionQuestion, selection, cancelable: false);
    }

    protected override Task GameMessage_SelectCounter(SelectCounter message)
    {
        var entries = message.Cards.ToArray();
        var cards = ListCards(entries.Select(entry => ((CardPlace)entry.Place, entry.Code)));
        foreach (var (card, entry) in cards.Zip(entries)) card.counterCanCount = entry.Count;
        var selection = new CounterSelection(cards, message.Amount);
        if (MayAnswerItself && AutoAnswer.Enabled && selection.TakeOnlyChoice()) return Send(selection.Answer());
        var question = QuestionOf(Loc.Text("Choose where to remove counters"));
        if (!cards.TrueForAll(controls.Field.CanOffer)) return ShowCounters(question, selection);
        controls.Field.FieldSelect(new CardPrompt(question, selection, () => Send(selection.Answer()), selection.Reset)
        {
            IsRevocable = true,
            CancelText = Loc.Text("Reset"),
        });
        return Done;
    }

    /// <summary>Picks are only taken back all together, which starts the choice again.</summary>
    private Task ShowCounters(string title, CounterSelection selection)
    {
        selection.Reset();
        Action confirm = () => Session.SendReturn(selection.Answer(), PopupDuel.AnswerDelay);
        return ShowCards(new CardPrompt(title, selection, confirm, () => ShowCounters(title, selection))
        {
            CancelText = Loc.Text("Reset"),
        });
    }

    protected override Task GameMessage_SortChain(SortChain message) => MayAnswerItself && AutoAnswer.CanLeaveOrder(message.Cards)
        ? Send(RanksAnswer.AsListed)
        : Sort(message.Cards, Loc.Text("These effects form a chain. Number 1 goes on it first, and resolves last."));

    protected override Task GameMessage_SortCard(SortCard message) => Sort(message.Cards, QuestionOf(Loc.Text("Put the cards in order.")));

    private Task Sort(ReadOnlySpan<ListedCard> entries, string question)
    {
        var selection = new OrderSelection(ListCards(entries.ToArray().Select(entry => ((CardPlace)entry.Place, entry.Code))));
        return ShowCards(new CardPrompt(question, selection, () => Session.SendReturn(selection.Answer(), PopupDuel.AnswerDelay)));
    }

    private static bool IsInHand(GameCard card) => card.p.location == CardLocation.Hand;

    /// <summary>Sorts cards as the deck editor does, with copies side by side. Each card keeps its number for the answer.</summary>
    private static void SortByCard(List<GameCard> cards)
    {
        var order = CardsManager.ComparisonOfCard();
        cards.Sort((one, other) => order(one.data, other.data));
    }

    /// <summary>
    /// Goes on with what the player has chosen together, as far as it goes with the card that was sent before. If all of it does, that was the whole choice.
    /// </summary>
    private bool TakeNextStep(List<GameCard> cards, int offered, bool finishable)
    {
        var goesOn = MayAnswerItself && steps is [var sent, ..] && cards.IndexOf(sent) >= offered;
        var left = steps.Skip(1).ToList();
        var next = goesOn ? left.Find(cards.Take(offered).Contains) : null;
        steps = next is null ? [] : [next, .. left.Where(card => card != next)];
        if (next is not null) Send(CardSelection.AnswerWith([next]));
        else if (goesOn && finishable && left.Count == 0) Send(CardsAnswer.None);
        else return false;
        return true;
    }

    private bool AnswersItself(SelectCard message, List<GameCard> cards)
    {
        var dragged = controls.Drag.TakeTarget(cards, message.Min, message.Cancelable, out var target);
        if (message.Cancelable && (State.ES_selectCardFromFieldFirstFlag || dragged == DragToAttack.TargetResolution.Missing)) Send(CardsAnswer.None);
        else if (target is not null) Send(CardSelection.AnswerWith([target]));
        else if (cards.Count == 1 && message.Min == 1) Send([1, 0, 0, 0, 0]); // the count, and index 0 as an int32
        else return TakeAll(AutoAnswer.TryTakeAll(message.Cancelable, message.Min, message.Max, cards), cards);
        return true;
    }

    private bool TakeAll(byte[]? answer, List<GameCard> cards)
    {
        if (answer is null) return false;
        AutoAnswer.Announce(cards[0].data.Name);
        Send(answer);
        return true;
    }

    /// <summary>One card for each entry, numbered. A place that is listed again gets a temporary card.</summary>
    private List<GameCard> ListCards(IEnumerable<(CardPlace Place, int Code)> entries)
    {
        var cards = new List<GameCard>();
        foreach (var (place, code) in entries)
        {
            var gps = Setup.ToGps(place);
            var card = Session.Cards.GCS_Get(gps) is { } found && !cards.Contains(found) ? found : Session.Cards.GCS_Create(gps, temporary: true);
            card.SetCode(code);
            card.selectPtr = cards.Count;
            cards.Add(card);
        }
        return cards;
    }

    private Task Choose(string hint, CardSelection selection, bool cancelable, Action? confirmed = null)
    {
        var isOnField = selection.Cards.All(controls.Field.CanOffer);
        var delay = isOnField ? 0 : PopupDuel.AnswerDelay;
        var isRevocable = cancelable && State.ActingLink is null; // an effect goes on without the card that is declined
        var prompt = new CardPrompt(hint, selection, Confirm, cancelable ? Cancel : null)
        {
            IsForMany = IsAskedFor([SelectToSummon, SelectToAdd, .. HarmfulTexts]),
            Rank = IsAskedFor(SelectToAttack) ? RankOfTarget
                : IsAskedFor(GivenTexts) ? RankOfGiven
                : IsAskedFor(HarmfulTexts) ? card => card.p.InMyControl() ? 1 : card.data.HasType(CardType.Token) ? 0 : -1
                : _ => 0,
            IsRevocable = isRevocable,
        };
        if (!isOnField) return ShowCards(prompt);
        controls.Field.FieldSelect(prompt);
        return Done;

        void Confirm()
        {
            confirmed?.Invoke();
            Session.SendReturn(selection.Answer(), delay);
        }

        void Cancel()
        {
            isCalledOff = isRevocable;
            Session.SendReturn(CardsAnswer.None, delay);
        }
    }
}

using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <content>Questions that one choice answers: yes or no, an option, an effect to chain.</content>
public sealed partial class PromptMessage
{
    private const int TriggerEffect = 221;

    /// <summary>The digits of a chain entry's code above this are flags.</summary>
    private const int CodeRange = 1_000_000_000;

    private const string Placeholder = "[%ls]";

    protected override Task GameMessage_SelectEffectYn(SelectEffectYn message)
    {
        if (IsKeptBack(0)) return Send(0);
        var card = CardAt(message.Place, message.Code);
        hud.CardDescription.Show(card);
        State.Saver = Threatened is null ? null : card;
        return ShowCards(new CardPrompt(EffectQuestion(card, message.Description), new CountSelection([card], 1, 1), () => Reply(1), () => Reply(0))
        {
            IsOffer = Session.Adviser.IsDoubtful,
            ConfirmText = Loc.Text("Yes"),
            CancelText = Loc.Text("No"),
        });
    }

    protected override Task GameMessage_SelectYesNo(SelectYesNo message)
    {
        if (MayAnswerItself && controls.Drag.HasTarget) return Send(0); // whether to attack the player instead
        var question = StringHelper.GetEffectDescription(message.Description) is { Length: > 0 } text ? text : Loc.Text("Use this effect?");
        // No other card than the threatened one is named here, so it saves itself.
        State.Saver = Threatened is { Id: var code } ? State.Cards.FirstOrDefault(card => card.data.Id == code && card.p.IsOnField) : null;
        hud.ShowPopupYesOrNo(AfterThreat(question) ?? QuestionOf(question), () => Session.SendReturn(1), () => Session.SendReturn(0));
        return Done;
    }

    protected override Task GameMessage_SelectOption(SelectOption message)
    {
        if (message.Options.IsEmpty) return SendOnly(BitConverter.GetBytes(0));
        var options = message.Options.ToArray().Select(StringHelper.GetEffectDescription)
            .Select((text, i) => new PromptOption(text.Length > 0 ? text : Loc.Text("Activate Effect"), i));
        // Options need not be effects: heads or tails, the top or the bottom of the deck. The name of the effect that asks fits them all.
        return ShowOptions(QuestionOf(ChainLink.NameOf(State.ActingLink?.Description ?? 0) ?? Loc.Text("Choose an Effect")), options);
    }

    protected override Task GameMessage_SelectChain(SelectChain message)
    {
        var entries = message.Effects.ToArray();
        var (isForced, isTriggered) = (entries.Any(entry => entry.IsForced), entries.Any(entry => entry.IsTrigger));
        if (entries.Length == 0) return SendOnly(BitConverter.GetBytes(CardsAnswer.None));
        if (!(isForced || isTriggered || Session.IsRetry || WantsToBeAsked(message.SpecialCount))) return Send(CardsAnswer.None);
        var offers = entries.Index().Where(entry => entry.Item.IsForced || !IsKeptBack(entry.Index));
        List<GameCard> cards = [.. offers.Select(entry => OfferChain(entry.Item, entry.Index)).DistinctBy(card => card.Likeness)];
        if (cards.Count == 0) return Send(CardsAnswer.None);
        if (MayAnswerItself && AutoAnswer.TryForcedChain(cards) is { } forced)
        {
            AutoAnswer.Announce(cards[0].data.Name);
            return Send(forced);
        }
        if (Answered is { } link)
        {
            if (link.Card.data.Id > 0) hud.CardDescription.Show(link.Card);
            controls.Targets.Show(link);
        }
        var selection = new CountSelection(cards, 1, 1);
        Action? pass = isForced ? null : () => Reply(CardsAnswer.None);
        return ShowCards(
            new CardPrompt(ChainQuestion(isForced, cards), selection, () => controls.Actions.Activate(selection.Picked.First(), PopupDuel.AnswerDelay), pass)
        {
            IsOffer = isTriggered ? Session.Adviser.IsDoubtful : !isForced,
            ConfirmText = Loc.Text("Activate"),
            CancelText = Loc.Text("Pass"),
        });
    }

    private void Reply(int answer) => Session.SendReturn(answer, PopupDuel.AnswerDelay);

    /// <summary>True if the player wants to be asked now. A puzzle's solution may answer a card of one's own, which seldom makes sense in a duel.</summary>
    private bool WantsToBeAsked(int specialCount) => Session.chainCondition switch
    {
        KelCore.ChainCondition.All => true,
        KelCore.ChainCondition.Smart => specialCount != 0 || (Setup.inPuzzle && State.Chain.Count > 0),
        _ => false,
    };

    /// <summary>True for an effect that could only hurt the player, unless every one is to be asked about.</summary>
    /// <param name="index">Its place in the list of the prompt.</param>
    private bool IsKeptBack(int index) =>
        MayAnswerItself && Session.chainCondition != KelCore.ChainCondition.All && Session.Adviser.Harmful.Contains(index);

    private GameCard OfferChain(ListedChainEffect entry, int index)
    {
        var card = CardAt(entry.Place, entry.Code % CodeRange);
        card.effects.Add(new Effect(StringHelper.GetEffectDescription(entry.Description), index, entry.Flag, entry.IsForced));
        return card;
    }

    /// <summary>The link that a further one would answer.</summary>
    private ChainLink? Answered => State.chainSolvingIndex == 0 ? State.Chain.LastOrDefault() : null;

    /// <summary>What has just happened. While a chain grows that is its last link, whatever was paid for it since.</summary>
    private string Moment => Answered is { } link ? MomentOf(link) : State.ES_hint;

    /// <summary>Puts what has just happened in front.</summary>
    private string AfterMoment(string question) => Moment is { Length: > 0 } moment ? Loc.Text("[?].@n", moment) + question : question;

    /// <summary>The card that would be destroyed, if the question is whether to save it.</summary>
    private Card? Threatened => State.ES_selectHint.Length > 0 ? HintedCard : null;

    /// <summary>Puts in front which card would be destroyed; null if none is threatened.</summary>
    private string? AfterThreat(string question) =>
        Threatened is { Name: { } name } ? Loc.Text("[?].@n", Loc.Text("“[?]” would be destroyed", name)) + question : null;

    /// <summary>Tells which effect is activated, and names the targets whose marks cannot be seen.</summary>
    private string MomentOf(ChainLink link)
    {
        var name = CardsManager.Get(link.Code).Name ?? "";
        var unseen = link.Targets.Where(target => (!target.Place.IsOnField || IsBelowQuestion(target.Place)) && target.Card.data.Id > 0)
            .Select(target => Loc.Text("“[?]”", target.Card.data.Name ?? "")).ToList();
        var deed = AnswersOwnCard ? link.EffectName : link.RivalsEffectName;
        return deed is { } effect ? Loc.Text("“{0}”: {1}", name, WithTargets(effect)) : WithTargets(Loc.Text("“[?]” is activated", name));

        string WithTargets(string text) =>
            unseen.Count == 0 ? text : Loc.Text("{0} ({1})", text, unseen.Aggregate((one, other) => Loc.Text("{0}, {1}", one, other)));

        static bool IsBelowQuestion(GPS place) => place.InMyControl() && place.InLocation(CardLocation.SpellZone);
    }

    /// <summary>What is offered could undo what the player has just activated.</summary>
    private bool AnswersOwnCard => Answered?.Controller == Session.Dispatcher.PromptController;

    private string ChainQuestion(bool isForced, List<GameCard> cards) => (Moment, isForced) switch
    {
        (_, false) when cards is [{ data.Name: { } name }] =>
            AfterMoment(Loc.Text(AnswersOwnCard ? "Answer your own card with “[?]”?" : "Activate “[?]” now?", name)),
        ("", true) => Loc.Text("Choose an effect to activate."),
        ("", false) => Loc.Text("Activate a card now?"),
        (var moment, true) => Loc.Text("[?].@nChoose an effect to activate.", moment),
        (var moment, false) => Loc.Text("[?].@nActivate a card now?", moment),
    };

    private string EffectQuestion(GameCard card, int description)
    {
        var name = Loc.Text("“[?]”", card.data.Name ?? "");
        var location = StringHelper.FormatLocation((uint)card.p.HostLocation, (uint)card.p.sequence);
        var own = description == TriggerEffect ? "" : StringHelper.GetEffectDescription(description);
        if (own.Contains(Placeholder, StringComparison.Ordinal)) return own.Replace(Placeholder, name, StringComparison.Ordinal);
        var question = description == TriggerEffect ? Loc.Text("{1} ({0}) can be activated now.@nActivate it?", location, name)
            : Threatened is null && State.chainSolvingIndex == 0 ? Loc.Text("Activate {1} ({0})?", location, name)
            : Loc.Text("Use {1} ({0})?", location, name); // what saves a card or joins an effect that resolves is not activated
        return AfterThreat(question) ?? (own.Length > 0 ? $"{question}\n{own}" : AfterMoment(question));
    }
}

using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <content>Opens the duel's popups.</content>
public sealed partial class KelCoreUI
{
    private PopupDuel? lastPopup;

    /// <summary>The open popup. One that slides away is open no longer.</summary>
    public PopupDuel? currentPopup => lastPopup.Alive() && !lastPopup.IsClosing ? lastPopup : null;

    private bool IsOverCommand => Session.currentMessage is GameMessage.SelectIdleCmd or GameMessage.SelectBattleCmd;

    /// <summary>The room in the middle that leaves the text of a card at the left free.</summary>
    private float RoomBesideText
    {
        get
        {
            const float gap = 8;
            var column = CardDescription.Rect!;
            return column.Node.Parent!.Rect!.Width - 2 * (column.AnchoredPosition.X + column.Width + gap);
        }
    }

    public void ShowPopupYesOrNo(string question, Action confirmAction, Action cancelAction) => ShowPopup<PopupDuelYesOrNo>(
        popup => (popup.description.Text, popup.confirmAction, popup.cancelAction) = (question, confirmAction, cancelAction),
        plain => plain.Ask(question, [(Loc.Text("Yes"), confirmAction), (Loc.Text("No"), cancelAction)]));

    /// <param name="phases">Those that may be entered.</param>
    /// <param name="suggested">The one whose button is gold; null for that which closes the question.</param>
    public void ShowPopupPhase(IReadOnlyList<DuelPhase> phases, DuelPhase? suggested, string question) => ShowPopup<PopupDuelPhase>(
        popup => (popup.Phases, popup.Suggested, popup.selections) = (phases, suggested, [question]),
        plain => plain.Ask(question, [.. phases.Select(PhaseOption), new(Loc.Text("Cancel"), null)], 1));

    /// <param name="number">Which of several monsters of that name is meant, from 1.</param>
    public void ShowPopupPosition(int code, int number, IReadOnlyList<CardPosition> positions) => ShowPopup<PopupDuelPosition>(
        popup => (popup.code, popup.Number, popup.Positions) = (code, number, positions),
        plain => plain.Ask(
            Loc.Text("Choose a battle position"), [.. positions.Select(each => new PromptOption(PopupDuelPosition.NameOf(each), (int)each))], 1));

    /// <param name="count">How many options make the answer.</param>
    public void ShowPopupSelection(string title, IReadOnlyList<PromptOption> options, int count = 1)
    {
        count = Math.Clamp(count, 1, Math.Max(1, options.Count));
        ShowPopup<PopupDuelSelection>(
            popup => (popup.selections, popup.Options, popup.Count) = ([title], options, count),
            plain => plain.Ask(title, options, count));
    }

    public void ShowPopupInput(string title, string confirm, Action<string> confirmAction) => ShowPopup<PopupDuelInput>(
        popup => (popup.selections, popup.confirmAction) = ([title, confirm], confirmAction),
        _ => Game.ui_.Prompt(title, "", confirmAction, () => confirmAction("")));

    public void ShowPopupSelectCard(CardPrompt prompt) =>
        ShowPopup<PopupDuelSelectCard>(popup => popup.Ask(prompt, RoomBesideText), plain => plain.Ask(prompt));

    /// <summary>Shows revealed cards in the card popup until the player has seen them, or the duel ends.</summary>
    public async Task ShowRevealedCards(IReadOnlyList<GameCard> cards)
    {
        var session = Session;
        var hint = Loc.Text("Cards revealed: [?]", $"{cards.Count}");
        ShowPopupSelectCard(new CardPrompt(hint, new CountSelection(cards, 0, 0), () => session.Dispatcher.playerResponed = true));
        await session.WaitForPlayer();
        currentPopup?.Hide();
        await session.Delay(PopupDuel.AnswerDelay);
    }

    public void DestroyPopups()
    {
        if (!this.Alive()) return;
        foreach (var popup in RectPopup.Node.GetInChildren<PopupDuel>(inactive: true).ToList()) popup.Node.Destroy();
        lastPopup = null; // or the duel's pictures would stay in memory
    }

    private PromptOption PhaseOption(DuelPhase phase) => new(
        phase == DuelPhase.BattleStart ? Loc.Text("Battle Phase") : phase == DuelPhase.Main2 ? Loc.Text("Main Phase 2") : Loc.Text("End Turn"),
        PopupDuelPhase.AnswerFor(phase, Session.currentMessage));

    private void ShowPopup<T>(Action<T> prepare, Action<PlainPrompt> fallback) where T : PopupDuel
    {
        currentPopup?.Hide();
        Game.kelcore.GreenBackgroundOff(); // it would hide the popup, which keeps G from bringing the table back
        Node? node = null;
        try
        {
            node = RectPopup.Node.AddView($"UI/{typeof(T).Name}");
            var popup = node.Get<T>()!;
            (popup.Session, popup.exitable, lastPopup) = (Session, IsOverCommand, popup);
            prepare(popup);
            popup.Show();
        }
        catch (ViewException failure)
        {
            Log.Error($"{typeof(T).Name} cannot be built: {failure.Message}");
            node?.DestroyNow();
            fallback(new PlainPrompt(Session));
        }
    }
}

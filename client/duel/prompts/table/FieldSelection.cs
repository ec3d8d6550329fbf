using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>
/// Lets the player pick cards where they lie on the field. A click shows a card's text and its select button; the button picks it, as does
/// a second click on the card.
/// </summary>
public sealed class FieldSelection
{
    /// <summary>The places of the two buttons from the middle of the screen: beside the phase plate, as far as a narrow screen has room there.</summary>
    private static readonly Vector2 ConfirmOffset = new(742, 45), CancelOffset = new(742, -125);

    private const float HalfWidth = 92, HalfHeight = 74;

    /// <summary>Further left the buttons would lie on the phase plate and the piles.</summary>
    private const float LeastColumn = 620;

    private static readonly Vector2 ConfirmBesidePanel = new(366, 45), CancelBesidePanel = new(550, 45);

    private readonly DuelSession session;
    private readonly KelCoreUI hud;
    private readonly IReadOnlyList<PlaceSelector> places;
    private readonly ActionButtons buttons;
    private readonly DuelButton btnConfirm, btnCancel;
    private readonly Node layer;
    private GameCard? asked;

    /// <summary>The card that was picked last. The second click of a double click does not release it.</summary>
    private (GameCard? Card, double Time) picked;

    public FieldSelection(DuelSession session, KelCoreUI hud, IReadOnlyList<PlaceSelector> places, ActionButtons buttons, Node layer)
    {
        this.session = session;
        this.hud = hud;
        this.places = places;
        this.buttons = buttons;
        this.layer = layer;
        btnConfirm = DuelButton.Create(layer, new DuelAction(ButtonType.Decide, FieldSelectedSend));
        btnCancel = DuelButton.Create(layer, new DuelAction(ButtonType.Cancel, FieldSelectedCancel));
        Step();
    }

    /// <summary>Null while no selection is in progress.</summary>
    public CardPrompt? Prompt { get; private set; }

    /// <summary>Places the buttons above those of the duel, and left of the log or the card list if one is open, so that its rows stay in sight.</summary>
    public void Step()
    {
        var area = layer.Rect!;
        var controls = hud.Controls.Rect!;
        var top = controls.ToScreen(controls.Area.Max) is { } corner && area.FromScreen(corner) is { } above ? above.Y - area.Area.Center.Y : float.MinValue;
        var lift = new Vector2(0, Math.Max(0, top + HalfHeight - CancelOffset.Y)); // those of a phone reach higher
        var end = hud.SidePanelEdge is { } pixel && area.FromScreen(new(pixel, 0)) is { } point ? point.X - area.Area.Center.X : area.Width / 2;
        var edge = new Vector2(end - HalfWidth, float.MaxValue);
        var hasColumn = edge.X >= LeastColumn;
        btnConfirm.Rect!.AnchoredPosition = hasColumn ? Vector2.Min(ConfirmOffset + lift, edge) : ConfirmBesidePanel;
        btnCancel.Rect!.AnchoredPosition = hasColumn ? Vector2.Min(CancelOffset + lift, edge) : CancelBesidePanel;
    }

    /// <summary>Whether the card lies in a zone where it can be clicked.</summary>
    public bool CanOffer(GameCard card) => !card.IsTemporary && card.p.IsOnField && places.Any(place => place.Covers(card.p));

    public void FieldSelect(CardPrompt prompt)
    {
        Prompt = prompt;
        (btnConfirm.hint, btnCancel.hint) = (prompt.ConfirmText, prompt.CancelText);
        Refresh();
    }

    /// <summary>False if the card is not on offer.</summary>
    public bool OnClick(GameCard card)
    {
        if (Prompt?.Selection is not { } selection || selection.Cards.ToList().IndexOf(card) is not (>= 0 and var index)) return false;
        if (asked == card && buttons.Row.Count > 0) Toggle(index);
        else if (selection.CanRelease(index))
        {
            if (picked.Card != card || Frame.Clock.RealTime - picked.Time > UserInput.DoubleClickSeconds) Toggle(index);
        }
        else if (selection.CanPick(index))
        {
            asked = card;
            var givesBack = selection is StepSelection && selection.IsChosen(index);
            var hint = givesBack ? Loc.Text("Deselect") : DuelButton.HintOf(ButtonType.Select);
            buttons.Show(session.Table.ViewOf(card), [new DuelAction(ButtonType.Select, () => Toggle(index)) { Hint = hint }]);
        }
        return true;
    }

    public bool Offers(GameCard card) => Prompt?.Selection.Cards.Contains(card) == true;

    /// <summary>Takes back the last card of a choice that is made card by card, or else what the selection belongs to, if the player has begun it.</summary>
    public bool Decline()
    {
        if (Prompt is not { Selection: var selection } prompt) return false;
        var last = selection is StepSelection ? Enumerable.Range(0, selection.Cards.Count).LastOrDefault(selection.IsChosen, -1) : -1;
        if (last < 0 && (!prompt.IsRevocable || selection is CounterSelection && !selection.Picked.Any())) return false;
        Sounds.PlaySE("SE_DUEL_CANCEL");
        if (last < 0) FieldSelectedCancel();
        else Toggle(last);
        return true;
    }

    public void End()
    {
        if (Prompt is null) return;
        Prompt = null;
        asked = null;
        btnConfirm.Hide();
        btnCancel.Hide();
        foreach (var place in places) place.Show(PlaceSelector.Mark.None);
    }

    private void FieldSelectedSend() => Prompt?.Confirm();

    private void FieldSelectedCancel()
    {
        Prompt?.Cancel?.Invoke();
        Refresh();
    }

    private void Toggle(int index)
    {
        asked = null;
        if (Prompt?.Selection is not { } selection) return;
        selection.Toggle(index);
        picked = selection.IsPicked(index) ? (selection.Cards[index], Frame.Clock.RealTime) : default;
        Refresh();
        if (selection.IsComplete) FieldSelectedSend();
    }

    private void Refresh()
    {
        if (Prompt is not { Selection: var selection } prompt) return;
        hud.SetHint(prompt.Title);
        btnConfirm.SetShown(selection.CanConfirm);
        btnCancel.SetShown(prompt.Cancel is not null);
        foreach (var (index, card) in selection.Cards.Index())
        {
            var (canPick, number) = (selection.CanPick(index), selection.NumberOn(index));
            var isChosen = selection.IsChosen(index) && !(canPick && number > 0); // a card that can give more counters is still on offer
            var mark = isChosen ? PlaceSelector.Mark.Chosen : canPick ? PlaceSelector.Mark.Offered : PlaceSelector.Mark.None;
            places.First(place => place.Covers(card.p)).Show(mark, card, number);
        }
    }
}

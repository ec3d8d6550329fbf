using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>
/// One card in the pile viewer or a popup. The focus shows its description; a click also shows what can be done with it. A popup puts the
/// focus on its first card by itself, and the description then stays that of the card that asks. A command has none.
/// </summary>
public sealed class CardListItem : Component, IFlat, ISelected, IDeselected
{
    private int code;

    public CardRawImageHandler face { get; set; } = null!;
    public Node cardBack { get; set; } = null!;
    public Node stars { get; set; } = null!;
    public Picture levelIcon { get; set; } = null!;
    public Label textLevel { get; set; } = null!;
    public Node chain { get; set; } = null!;
    public Label chainText { get; set; } = null!;
    public Node target { get; set; } = null!;
    public Picture attachedEffectPlayerIcon { get; set; } = null!;

    /// <summary>Null for an attached effect.</summary>
    public GameCard? card { get; private set; }

    /// <summary>It shows a back, but the card is known by now.</summary>
    public bool IsOutdated => code == 0 && card?.GetData().Id > 0;

    /// <summary>It got the focus, or lost it.</summary>
    public event Action<bool>? Focused;

    private KelCoreUI Hud => Node.GetInParents<KelCoreUI>()!;

    public void OnSelected(SelectionEvent e)
    {
        Focused?.Invoke(true);
        var isAskerShown = Hud.CardDescription.showing && Node.GetInParents<PopupDuel>() is { exitable: false };
        if (e.Cause == SelectionCause.Move || (e.Cause == SelectionCause.Code && !isAskerShown)) Describe();
    }

    public void OnDeselected(SelectionEvent e) => Focused?.Invoke(false);

    public void ShowCard(GameCard shown, DuelState state)
    {
        card = shown;
        var data = shown.GetData();
        ShowFace(data.Id);
        if (data.Id == 0)
        {
            face.SetSleeve(shown.p.controller);
            return;
        }
        cardBack.Active = shown.p.IsFaceDown;
        stars.Active = data.HasType(CardType.Monster);
        levelIcon.Sprite = TextureManager.GetCardLevelIcon(data);
        textLevel.Text = $"{(data.HasType(CardType.Link) ? data.GetLinkCount() : data.Level)}";
        var link = state.Chain.FindIndex(entry => entry.Card == shown) + 1;
        chain.Active = link > 0;
        (chainText.Text, chainText.Tint) = ($"{link}", KelCoreUI.SideColor(shown.p.InMyControl()));
        target.Active = link == 0 && state.cardsBeTarget.Contains(shown);
    }

    /// <param name="players">Bit 0 for the near player, bit 1 for the far one.</param>
    public void ShowAttachedEffect(int cardCode, int players)
    {
        ShowFace(cardCode);
        var icons = TextureManager.container;
        attachedEffectPlayerIcon.Node.Active = true;
        attachedEffectPlayerIcon.Sprite = players switch { 1 => icons.attachedEffect_Blue, 2 => icons.attachedEffect_Red, _ => icons.attachedEffect_BlueRed };
    }

    /// <summary>
    /// Enter does not use a card of a pile that the wheel has turned out of sight since the keys framed it, but brings it back. A popup does so itself.
    /// </summary>
    public void OnClick()
    {
        if (UserInput.WasSubmitPressed && !CursorStops.IsInSight(Node) && Node.GetInParents<UIScrollToSelection>() is { } list)
        {
            list.VerticalScrollTo(Rect!);
            if (CursorStops.IsInSight(Node)) return;
        }
        Describe();
        if (card is not null) Hud.Session.Controls.Actions.ShowInList(card, Rect!);
    }

    private void Describe()
    {
        if (card is null) Hud.CardDescription.Show(code, place: null);
        else Hud.CardDescription.Show(card);
    }

    private void ShowFace(int cardCode)
    {
        code = cardCode;
        cardBack.Active = stars.Active = chain.Active = target.Active = attachedEffectPlayerIcon.Node.Active = false;
        if (code != 0) face.SetCard(code);
    }
}

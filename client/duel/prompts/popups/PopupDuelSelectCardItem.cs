using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>One card of the card popup, under the name of the place where it lies.</summary>
public sealed class PopupDuelSelectCardItem : Component, IFlat
{
    private bool hasFocus;

    public CardListItem item { get; set; } = null!;
    public Label head { get; set; } = null!;
    public Label nameText { get; set; } = null!;
    public Graphic sideBar { get; set; } = null!;
    public Node frame { get; set; } = null!;
    public Node focus { get; set; } = null!;
    public Node veil { get; set; } = null!;
    public Node badge { get; set; } = null!;
    public Node checkOn { get; set; } = null!;
    public Label orderText { get; set; } = null!;

    public Node scalePlate { get; set; } = null!;

    public Picture pendulumIcon { get; set; } = null!;

    public Label textPendulum { get; set; } = null!;

    public Picture tunerIcon { get; set; } = null!;

    public Button button => item.Node.Get<Button>()!;

    /// <param name="startsRun">The tile before it is of another place or side.</param>
    public void Show(GameCard card, DuelState state, bool startsRun)
    {
        item.ShowCard(card, state);
        item.Focused += isFocused => hasFocus = isFocused;
        ShowMarks(card.data);
        (nameText.Node.Parent!.Active, nameText.Text) = (card.data.Id > 0, card.data.Name ?? "");
        item.cardBack.Active &= !card.p.InLocation(CardLocation.Deck | CardLocation.Extra); // dimming them all would read as "cannot be chosen"
        button.Navigation = button.Navigation with { Mode = NavigationMode.Automatic };
        var hasPlace = card.p.location != CardLocation.Search;
        (head.Node.Active, sideBar.Node.Active) = (startsRun && hasPlace, hasPlace);
        head.Tint = sideBar.Tint = KelCoreUI.SideColor(card.p.InMyControl());
        if (hasPlace) head.Text = PlaceOf(card.p);
    }

    public void Refresh(CardSelection selection, int index, bool isOnlyShown)
    {
        var number = selection.NumberOn(index);
        frame.Active = selection.IsPicked(index);
        veil.Active = !isOnlyShown && !selection.IsPicked(index) && !selection.CanPick(index);
        (badge.Active, checkOn.Active) = (selection.IsChosen(index), number == 0);
        orderText.Text = number > 0 ? $"{number}" : "";
    }

    /// <summary>
    /// Frames the card that a key would choose. For whoever plays by mouse alone it would only look chosen, but a touch of the mouse does not take it
    /// from the keys.
    /// </summary>
    protected override void OnFrame() => focus.Active = hasFocus && (focus.Active || UserInput.NeedDefaultSelect());

    /// <summary>Says whose pile it is, since a list may show the same one of both. On the table the cards are seen where they lie.</summary>
    private static string PlaceOf(GPS place)
    {
        var name = StringHelper.FormatLocation((uint)(place.IsOverlay ? CardLocation.Overlay : place.location), (uint)place.sequence);
        return place.InMyControl() || place.IsOnField || place.IsOverlay ? name : $"{StringHelper.GetUnsafe(103)}{Language.GetBlankIfNeed()}{name}";
    }

    private void ShowMarks(Card data)
    {
        var icons = TextureManager.container;
        (scalePlate.Active, pendulumIcon.Sprite, textPendulum.Text) = (data.HasType(CardType.Pendulum), icons.pendulumScale, $"{data.LScale}");
        (tunerIcon.Node.Active, tunerIcon.Sprite) = (data.HasType(CardType.Tuner), icons.tuner);
    }
}

using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>The panel at the left that shows one card with its whole text. A card of the duel is followed while it changes.</summary>
public sealed partial class CardDescription : Component, IFlat
{
    private const string ShortSeparator = "──────────"; // the usual one would wrap

    /// <summary>Words in the text of every card that limits its own use, in English and Chinese.</summary>
    private static readonly string[] TurnLimits = ["per turn", "1\u56DE\u5408"];

    private GameCard? followed;
    private Card? data;
    private bool isStale;

    public RectTransform Window { get; set; } = null!;
    public CardSheet Sheet { get; set; } = null!;
    public Graphic Owner { get; set; } = null!;
    public Node ActivatedMark { get; set; } = null!;
    public ScrollArea TextArea { get; set; } = null!;

    public bool showing => Window.Node.Active;

    private KelCoreUI View => Node.GetInParents<KelCoreUI>()!;

    /// <summary>Shows a card as it is now. One that the player does not know closes the panel.</summary>
    public void Show(GameCard card)
    {
        Follow(card);
        Show(card.GetData(), card.p, Colored(card.tails.managedString, "cardNotes"));
    }

    /// <summary>Shows a card as it is printed.</summary>
    public void Show(int code, GPS? place)
    {
        Follow(null);
        Show(CardsManager.Get(code), place, "");
    }

    /// <summary>Shows any card before the curtain opens, since the first one takes far longer than a frame may.</summary>
    public void Rehearse()
    {
        Show(CardsManager._cards.Keys.FirstOrDefault(), place: null);
        Snapshot.Take(Window.Node);
        Hide();
    }

    public void Hide()
    {
        Follow(null);
        Window.Node.Active = false;
    }

    public void ShowDetail()
    {
        View.CardList.Hide();
        if (data is not null) Program.instance.ui_.ShowCardInfoDetail(data);
    }

    protected override void OnLateFrame()
    {
        if (isStale && followed is { } card && card.GetData().Id == data?.Id) Show(card);
        isStale = false;
        if (showing) FitToText();
    }

    protected override void OnDestroyed() => Follow(null);

    private void Show(Card shown, GPS? place, string notes)
    {
        if (shown.Id == 0)
        {
            Hide();
            return;
        }
        data = shown.Clone();
        Window.Node.Active = true;
        var text = shown.HasType(CardType.Pendulum) ? BuildPendulumDescription(shown, CardsManager.Get(shown.Id), place) : shown.GetDescription(true);
        Sheet.Show(shown, notes + text.Replace(Card.PendulumSeparatorLine, ShortSeparator));
        ShowOwner(shown, place?.InLocation(CardLocation.Search) == true ? null : place);
        FitToText();
    }

    private void ShowOwner(Card shown, GPS? place)
    {
        Owner.Tint = place is null ? ThemeColor("night") : KelCoreUI.SideColor(place.Value.InMyControl());
        var isUsable = followed is { effects.Count: > 0 } || followed?.buttons.Count > 0 || View.State.Chain.Exists(link => link.Card == followed);
        var isLimited = TurnLimits.Any(words => shown.Desc?.Contains(words, StringComparison.OrdinalIgnoreCase) == true);
        ActivatedMark.Active = isLimited && !isUsable && place is { controller: 0 or 1 } at && View.State.Sides[at.controller].Activated.Contains(shown.Id);
    }

    /// <summary>Makes the window as high as the text needs, if there is room.</summary>
    private void FitToText()
    {
        var chrome = -TextArea.Rect!.SizeDelta.Y;
        Window.SizeDelta = Window.SizeDelta with { Y = Math.Min(chrome + TextArea.Content!.Height + 2, Rect!.Height) };
    }

    private void Follow(GameCard? card)
    {
        if (followed is not null) followed.Changed -= MarkStale;
        followed = card;
        if (card is not null) card.Changed += MarkStale;
    }

    private void MarkStale(GameCard card) => isStale = true;
}

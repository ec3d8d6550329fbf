using Corvane3.Duel.ArcanSharp;

namespace Corvane3.UI;

/// <summary>A full-screen panel that shows one deck during a duel.</summary>
public sealed class DeckBrowserUIForDuel : UIWidgetFullScreen
{
    private Deck? deck;

    public DeckViewForDuel DeckViewForDuel { get; set; } = null!;

    public CardDetailView? CardDetailView { get; set; }

    public void SetDeck(Deck shown) => deck = shown;

    public override void Show()
    {
        if (deck is not null) base.Show();
    }

    public override void ShowEvent()
    {
        base.ShowEvent();
        DeckViewForDuel.SetCardDetailView(CardDetailView);
        DeckViewForDuel.PrintDeck(deck!);
        CardDetailView?.ShowCard([.. deck!.Main, .. deck.Extra, .. deck.Side], 0);
    }
}

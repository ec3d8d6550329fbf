using Corvane3.Duel.ArcanSharp;

namespace Corvane3.UI;

public sealed partial class UIManager
{
    public void ShowDeckBrowserUIForDuel(Deck deck)
    {
        var panel = MakePanel<DeckBrowserUIForDuel>("UIWidges/DeckBrowserUIForDuel");
        panel.SetDeck(deck);
        panel.Show();
    }
}

using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>The panel beside a deck that shows the card last selected, and a hint until there is one.</summary>
public sealed class CardDetailView : UIWidget
{
    public CardInfoManager Info { get; set; } = null!;

    public Node Placeholder { get; set; } = null!;

    public Card? Card => Info.Card;

    [Contract] public void ShowCard(Card? card) => ShowCard(card is null ? [] : [card.Id], 0);

    public void ShowCard(IReadOnlyList<int> codes, int index)
    {
        (Info.Node.Active, Placeholder.Active) = (codes.Count > 0, codes.Count == 0);
        Info.SetCards(codes, index);
    }
}

namespace Corvane3.UI;

/// <summary>Looks through the decks of other players.</summary>
public sealed class DeckBrowser() : UnbuiltServant("卡组浏览", "Deck Browser")
{
    public override int Depth => 8;
}

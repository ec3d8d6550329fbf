using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Shows a deck's open case with its three showcase cards and their names.</summary>
public sealed class DeckPickup : Component, IFlat
{
    public DeckCasePicture DeckCase { get; set; } = null!;

    public List<CardRawImageHandler> Cards { get; set; } = [];

    public Label TextSetting { get; set; } = null!;

    public static string GetCardName(int code, int index) =>
        $"{index} : {(CardsManager.GetCard(code) is { Id: not 0 } card ? card.Name : Loc.Text("Not set"))}\r\n";

    public void SetDeck(Deck deck)
    {
        TextSetting.Text = "";
        foreach (var (slot, card) in Cards.Index())
        {
            TextSetting.Text += GetCardName(deck.Pickup[slot], slot + 1);
            card.protectorCode = $"{deck.Protector}";
            card.SetCard(deck.Pickup[slot]);
        }
        DeckCase.Show(deck.Case);
    }
}

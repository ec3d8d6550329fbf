using System.Globalization;
using Auton.Game.AI;
using Kestrel.Services;

namespace Auton.Game;

/// <summary>A deck file that the AI plays.</summary>
public sealed class Deck
{
    private const string SideHeader = "!side";
    private const char Remark = '#';

    public List<NamedCard> Cards { get; } = [];
    public List<NamedCard> ExtraCards { get; } = [];
    public List<NamedCard> SideCards { get; } = [];

    private bool IsWithinLimits =>
        Cards.Count <= DeckLimits.MainDeckMax && ExtraCards.Count <= DeckLimits.ExtraDeckMax && SideCards.Count <= DeckLimits.SideDeckMax;

    /// <summary>Adds a card to the deck. An unknown code is ignored.</summary>
    public void AddNewCard(int cardId, bool sideDeck)
    {
        if (NamedCardsManager.GetCard(cardId) is not { } card) return;
        if (sideDeck) SideCards.Add(card);
        else AddCard(card);
    }

    public void AddCard(NamedCard card) => (card.IsExtraCard() ? ExtraCards : Cards).Add(card);

    /// <summary>Loads a deck file. Null if it cannot be read or holds too many cards. The cards decide whether they belong to the extra deck.</summary>
    public static Deck? Load(string name)
    {
        try
        {
            using var reader = new StreamReader(Program.ReadFile("Decks", name, "zdk"));
            var deck = Read(reader);
            return deck.IsWithinLimits ? deck : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private static Deck Read(TextReader reader)
    {
        var deck = new Deck();
        var side = false;
        while (reader.ReadLine()?.Trim() is { } line)
        {
            if (line.StartsWith(Remark)) continue;
            if (line == SideHeader) side = true;
            else if (int.TryParse(line, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var code)) deck.AddNewCard(code, side);
        }
        return deck;
    }
}

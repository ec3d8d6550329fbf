using Corvane3.Duel.ArcanSharp;
using Kestrel.Services;
using DeckLocation = Corvane3.UI.DeckView.DeckLocation;

namespace Corvane3.UI;

/// <summary>What may be changed. With <c>showToast</c>, a refusal tells the player why.</summary>
public sealed partial class DeckDraft
{
    /// <summary>No section is too large. Without a banlist any size will do.</summary>
    public bool IsWithinSizeLimits => BanlistManager.currentBanList.Name == "N/A" || Locations.All(location => sections[location].Count <= MaxOf(location));

    /// <summary>How many copies the banlist in force allows. The editor marks more than that, and takes them.</summary>
    public static int AllowedCopies(int code) => Math.Min(DeckLimits.Copies, BanlistManager.MarkingBanlist.GetQuantity(code));

    public bool HasTooManyOf(int code) => GetCardCount(code) > AllowedCopies(code);

    public static int MaxOf(DeckLocation location) => location switch
    {
        DeckLocation.MainDeck => DeckLimits.MainDeckMax,
        DeckLocation.ExtraDeck => DeckLimits.ExtraDeckMax,
        _ => DeckLimits.SideDeckMax,
    };

    /// <summary>The fewest and the most cards that belong in a section. Between the duels of a match, each keeps its size.</summary>
    public (int Least, int Most) SizeOf(DeckLocation location)
    {
        if (Condition != DeckView.Condition.ChangeSide) return (location == DeckLocation.MainDeck ? DeckLimits.MainDeckMin : 0, MaxOf(location));
        var size = (location switch { DeckLocation.MainDeck => Deck.Main, DeckLocation.ExtraDeck => Deck.Extra, _ => Deck.Side }).Count;
        return (size, size);
    }

    /// <summary>Whether the card may lie in this section.</summary>
    public static bool CanSwitchPosition(Card card, DeckLocation location, bool showToast)
    {
        if (location == DeckLocation.SideDeck || location == HomeOf(card)) return true;
        if (!showToast) return false;
        Notify.Warn(Loc.Text(location == DeckLocation.MainDeck ? "This card doesn't belong in the Main Deck" : "This card doesn't belong in the Extra Deck"));
        return false;
    }

    public bool CanEditCard(bool showToast)
    {
        if (showToast && Condition == DeckView.Condition.NonEditable) WarnSaveFirst();
        return Condition == DeckView.Condition.Editable;
    }

    /// <summary>Whether the current banlist allows one more copy.</summary>
    public bool CanAddCard(int code, bool showToast)
    {
        if (GetCardCount(code) < BanlistManager.currentBanList.GetQuantity(code)) return true;
        if (showToast) Notify.Warn(Loc.Text("A deck can't hold more than 3 copies of a card"));
        return false;
    }

    public bool CanAddCardToLocation(Card card, DeckLocation location, bool showToast) =>
        CanEditCard(showToast) && CanSwitchPosition(card, location, showToast) && CanAddCard(card.Id, showToast);

    /// <summary>What allows no more than <see cref="AllowedCopies"/>.</summary>
    internal static string WhyTooMany(int code)
    {
        var list = Loc.NameTitle(BanlistManager.MarkingBanlist.Name);
        return AllowedCopies(code) switch
        {
            0 => Loc.Text("“[?]” forbids this card.", list),
            DeckLimits.Copies => Loc.Text("The rules allow no more than 3 copies of a card."),
            var copies => Loc.Text("“{0}” allows no more than {1} of this card.", list, copies),
        };
    }

    internal static void WarnSaveFirst() =>
        Notify.Warn(Loc.Text(Program.Current is { deckEditor.IsViewOnly: true } ? "You are only viewing this deck." : "Save the deck first."));

    private static DeckLocation HomeOf(Card card) => card.IsExtraCard() ? DeckLocation.ExtraDeck : DeckLocation.MainDeck;

    private bool CanArrange() => Condition == DeckView.Condition.ChangeSide || CanEditCard(showToast: true);
}

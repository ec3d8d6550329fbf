using Corvane3.Data;

namespace Corvane3.Duel.ArcanSharp;

/// <summary>A deck: its cards, the three that stand for it, and how it looks on the table.</summary>
public sealed partial class Deck
{
    private const int PickupSlots = 3;

    public List<int> Main = [];
    public List<int> Extra = [];
    public List<int> Side = [];

    /// <summary>The showcase cards; 0 is an empty slot.</summary>
    public List<int> Pickup = [];

    public int Protector = 1070001;
    public int Case = 1080001;
    public int Field = 1090001;
    public int Grave = 1100001;
    public int Stand = 1110001;
    public int Mate = 1000001;

    /// <summary>All of the looks with the showcase cards, to compare them or to hand them on.</summary>
    public int[] Look
    {
        get => [Case, Protector, Field, Grave, Stand, Mate, .. Pickup];
        set => (Case, Protector, Field, Grave, Stand, Mate, Pickup) = (value[0], value[1], value[2], value[3], value[4], value[5], [.. value[6..]]);
    }

    /// <summary>The account that owns the copy in the deck cloud.</summary>
    public string userId = "";

    /// <summary>The deck's id in the deck cloud.</summary>
    public string deckId = "";

    /// <summary>The group's folder; empty for decks without a group.</summary>
    public string type = "";

    public Deck() => FillPickup();

    /// <inheritdoc cref="DeckFiles.ReadText"/>
    public Deck(string path)
    {
        Read(DeckFiles.ReadText(DataFolder.Current.PathOf(path)));
        var folder = Path.GetDirectoryName(path) ?? "";
        type = folder == "Deck" ? "" : Path.GetFileName(folder);
    }

    /// <summary>Reads the text of a deck file. Ids in the text count only where none is given.</summary>
    public Deck(string zdk, string deckId, string userId)
    {
        this.deckId = deckId;
        this.userId = userId;
        Read(zdk);
    }

    /// <summary>Keeps the lists themselves, and brings old card codes in them up to date.</summary>
    public Deck(List<int> main, List<int> extra, List<int> side)
    {
        (Main, Extra, Side) = (main, extra, side);
        FillPickup();
        ZdkIdHelper.NormalizeDeck(this);
    }

    private void FillPickup()
    {
        while (Pickup.Count < PickupSlots) Pickup.Add(0);
    }
}

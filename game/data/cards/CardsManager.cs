using System.Text;
using Corvane3.Data;

namespace Corvane3.Duel.ArcanSharp;

/// <summary>The cards of the running program. See <see cref="CardStore"/>.</summary>
public static partial class CardsManager
{
    /// <summary>The text of a placeholder.</summary>
    public const string nullString = "";

    private static CardStore Store => DataFolder.Current.GameData.Cards;

    /// <summary>The name of a placeholder.</summary>
    public static string nullName => Store.UnknownName;

    /// <summary>The stored records by code; never change one.</summary>
    public static IReadOnlyDictionary<int, Card> _cards => Store.Cards;

    /// <summary>Loads the databases of the languages that are set now. False when a main database could not be read.</summary>
    public static bool Initialize() => Store.Initialize();

    /// <summary>A copy of the card or of one whose code lies up to nine below; else a placeholder. Copies have no pack: see <see cref="Find"/>.</summary>
    public static Card Get(int id, bool noneIsZero = false) => Store.Get(id, noneIsZero);

    /// <summary>The stored record that <see cref="Get"/> would copy, or none.</summary>
    public static Card? Find(int id) => Store.Find(id);

    public static Card? GetCard(int id) => Store.GetCard(id);

    /// <summary>Returns a card like <see cref="GetCard"/>, in the language of the card faces.</summary>
    public static Card? GetRenderCard(int id) => Store.GetRenderCard(id);

    /// <summary>The stored record itself; never change it.</summary>
    public static Card? GetCardRaw(int id) => Store.GetRaw(id);

    public static int GetAlias(int id) => Store.GetAlias(id);

    public static List<Card> GetAllCards() => [.. Store.Cards.Values];

    public static List<int> GetAllCardCodes() => [.. Store.Cards.Keys];

    public static bool IsAscii(string? value) => value == null || Ascii.IsValid(value);
}

using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Data;

/// <summary>Brings decks with old card codes up to date. See <see cref="CardCodeChanges"/>.</summary>
public static class ZdkIdHelper
{
    private static CardCodeChanges Changes => DataFolder.Current.GameData.CodeChanges;

    /// <summary>The number of codes that were replaced.</summary>
    public static int NormalizeDeck(Deck deck) =>
        Changes.NormalizeList(deck.Main) + Changes.NormalizeList(deck.Extra) + Changes.NormalizeList(deck.Side);

    public static int ToOfficial(int code) => Changes.ToOfficial(code);

    public static int NormalizeZdkFile(string path) => Changes.NormalizeZdkFile(path);

    public static void SetDirty() => Changes.SetDirty();
}

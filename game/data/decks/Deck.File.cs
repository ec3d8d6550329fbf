using Corvane3.Data;

namespace Corvane3.Duel.ArcanSharp;

public sealed partial class Deck
{
    private static DeckFiles Files => DataFolder.Current.GameData.Decks;

    /// <summary>Writes the deck into the folder of its group. False for an impossible name, and when the file cannot be written.</summary>
    public bool Save(string deckName, DateTime saveTime, bool upload, bool showHint) => Files.Save(this, deckName, saveTime, upload, showHint);

    public static string NormalizeDeckFileName(string? deckName)
    {
        var name = deckName.AsSpan().Trim();
        while (name.EndsWith(DeckFiles.Extension, StringComparison.OrdinalIgnoreCase)) name = name[..^DeckFiles.Extension.Length].Trim();
        return name.ToString();
    }

    public static bool IsValidDeckFileName(string deckName) =>
        !string.IsNullOrWhiteSpace(deckName) && deckName.IndexOfAny(Path.GetInvalidFileNameChars()) < 0;
}

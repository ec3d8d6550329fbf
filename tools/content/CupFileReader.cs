namespace Corvane3.Tools.Content;

/// <summary>Reads content/cups.txt, which says who has a deck in the groups of the themed tournaments.</summary>
internal sealed class CupFileReader(List<ContentException> problems)
{
    public const string FileName = "cups.txt";

    /// <summary>Fills in <see cref="CharacterEntry.CupDecks"/>.</summary>
    public void Read(string text, IReadOnlyList<CharacterEntry> characters)
    {
        foreach (var (source, line) in ContentText.Blocks(FileName, text).SelectMany(block => block))
        {
            if (line.Split(':', 2, StringSplitOptions.TrimEntries) is not [var group, var ids] || !SafeName.IsSafe(group))
            {
                problems.Add(source.Problem("expected a deck group, a colon and character ids"));
                continue;
            }
            foreach (var id in ids.Split(',', StringSplitOptions.TrimEntries))
            {
                if (characters.FirstOrDefault(character => character.Id == id) is { Decks: [var first, ..] } entrant)
                    entrant.CupDecks.Add($"{group}/{first.Path.Split('/')[^1]}");
                else problems.Add(source.Problem($"there is no character \"{id}\" with a deck"));
            }
        }
    }
}

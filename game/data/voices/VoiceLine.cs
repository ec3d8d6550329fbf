using System.Globalization;

namespace Kestrel.Characters;

/// <summary>One line of a corpus, merged from its parts. The second and third fields of its key are category and sub-category.</summary>
/// <param name="IsStock">Many characters share it, so it is spoken only when no line of the character's own is left.</param>
public sealed record VoiceLine(string key, int[] cards, int[] codes, int[] duelists, int[] situations, string text, bool IsStock = false)
{
    public int category { get; } = FieldOf(key, 1);

    public int sub { get; } = FieldOf(key, 2);

    public bool IsAboutACard => cards.Length > 0 || codes.Length > 0;

    /// <summary>0 for a field that is missing or no number.</summary>
    public static int FieldOf(string key, int index) =>
        int.TryParse(key.Split('_').ElementAtOrDefault(index), CultureInfo.InvariantCulture, out var number) ? number : 0;

    public bool MentionsCard(int cid, int code) => (cid > 0 && cards.Contains(cid)) || (code > 0 && codes.Contains(code));

    public bool FitsMood(int mood) => situations.Length == 0 || situations.Contains(mood);

    public bool AimedAt(IReadOnlyList<int>? opponentIds) => opponentIds is not null && duelists.Any(opponentIds.Contains);
}

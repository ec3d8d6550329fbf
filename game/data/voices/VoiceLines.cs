using Corvane3;

namespace Kestrel.Characters;

/// <summary>A character's lines in one language. Immutable, so any thread may read it.</summary>
public sealed class VoiceLines(IReadOnlyList<VoiceLine> lines)
{
    private static readonly LineTier[] Tiers = [LineTier.Card, LineTier.Opponent, LineTier.Generic];

    private readonly ILookup<int, VoiceLine> byCategory = lines.ToLookup(line => line.category);
    private readonly Dictionary<string, string> byKey = lines.ToDictionary(line => line.key, line => line.text);

    public static VoiceLines Empty { get; } = new([]);

    [Contract] public bool IsEmpty => byKey.Count == 0;

    public bool TryGetText(string key, out string? text) => byKey.TryGetValue(key, out text);

    /// <summary>Prefers lines not yet spoken; then the better tier; then the mood; then lines of at most <paramref name="maxChars"/> (0: any).</summary>
    public VoiceChoice Pick(
        IReadOnlyList<CorpusEvent> events, int cid, int code, IReadOnlyList<int>? opponentIds, IReadOnlySet<string>? spoken, int maxChars, int mood,
        Random random)
    {
        var buckets = events
            .SelectMany(wanted => byCategory[(int)wanted.category].Where(line => wanted.sub == CorpusEvent.AnySub || wanted.sub == line.sub))
            .ToLookup(TierOf);
        return Choose(spoken) is { Found: true } fresh ? fresh : Choose(null);

        VoiceChoice Choose(IReadOnlySet<string>? excluded)
        {
            foreach (var tier in Tiers)
            {
                var candidates = buckets[tier].Where(line => excluded?.Contains(line.text) != true).ToList();
                if (candidates.Count == 0) continue;
                Prefer(candidates, line => line.FitsMood(mood));
                Prefer(candidates, line => maxChars <= 0 || line.text.Length <= maxChars);
                if (excluded is not null) Prefer(candidates, line => !line.IsStock);
                var chosen = candidates[random.Next(candidates.Count)];
                return new VoiceChoice(chosen.text, tier, chosen.key, repeat: excluded is null, index: -1);
            }
            return VoiceChoice.None;
        }

        LineTier TierOf(VoiceLine line) =>
            line.MentionsCard(cid, code) ? LineTier.Card
            : line.IsAboutACard ? LineTier.None
            : line.AimedAt(opponentIds) ? LineTier.Opponent
            : line.duelists.Length == 0 ? LineTier.Generic : LineTier.None;
    }

    private static void Prefer(List<VoiceLine> lines, Predicate<VoiceLine> test)
    {
        if (lines.Exists(test)) lines.RemoveAll(line => !test(line));
    }
}

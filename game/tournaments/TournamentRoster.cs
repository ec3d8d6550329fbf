using Corvane3;
using Kestrel.Characters;
using Kestrel.Services;

namespace Kestrel.Tournament;

/// <summary>Draws a format's opponents from the characters who own a usable deck.</summary>
public static class TournamentRoster
{
    private const double MinPower = 0.3, PowerRange = 0.55;

    /// <summary>Leaves out the default bot and the owner of the excluded deck.</summary>
    public static List<Candidate> Pool(TournamentFormat? format, string? excludedDeck)
    {
        var excludedOwner = CharacterRegistry.ForDeck(excludedDeck)?.id;
        var excluded = Character.NormalizeDeckPath(excludedDeck);
        return
        [
            .. from character in CharacterRegistry.All()
               where !Same(character.id, BotRoster.DefaultId) && !Same(character.id, excludedOwner)
               let origins = character.decks.Select(deck => Character.NormalizeDeckPath(deck?.path)).Where(IsInPool)
               let decks = origins.Select(DeckOrigins.Now).Where(IsUsable).ToList()
               where decks.Count > 0
               select new Candidate(character, decks),
        ];

        // A format means the group that the character names, also after the player has regrouped the deck.
        bool IsInPool(string origin) => format?.deckGroups is not { Count: > 0 } groups || Contains(groups, Split(origin).Group);

        bool IsUsable(string path) => Split(path).Exists && !Same(path, excluded);
    }

    public static int PoolSize(TournamentFormat? format, string? excludedDeck) => Pool(format, excludedDeck).Count;

    /// <summary>The featured characters first. Fewer than asked for when the pool is too small.</summary>
    public static List<TournamentEntrant> Draw(TournamentFormat format, string? excludedDeck, int count, int randomSeed)
    {
        var random = new TournamentRandom(randomSeed);
        var pool = Pool(format, excludedDeck);
        var featured = (format.featured ?? []).Select(id => pool.Find(candidate => Same(candidate.character.id, id))).OfType<Candidate>().Distinct().ToList();
        var rest = pool.Except(featured).ToList();
        Shuffle(rest, random);
        return
        [
            .. featured.Concat(rest).Take(count).Select(candidate => new TournamentEntrant
            {
                kind = EntrantKind.Cpu,
                characterId = candidate.character.id,
                name = string.IsNullOrEmpty(candidate.character.name) ? candidate.character.id : candidate.character.name,
                deckPath = candidate.decks[random.Between(0, candidate.decks.Count)],
                power = random.NextDouble() * PowerRange + MinPower,
            }),
        ];
    }

    public static DeckKey Split(string? deckPath) => DeckKey.Parse(deckPath);

    public static bool Contains(IEnumerable<string?> groups, string group) => groups.Any(entry => Same(entry ?? "", group));

    public static void Shuffle<T>(IList<T> list, TournamentRandom random)
    {
        for (var count = list.Count; count > 1; count--)
        {
            var picked = random.Between(0, count);
            (list[picked], list[count - 1]) = (list[count - 1], list[picked]);
        }
    }

    private static bool Same(string? one, string? other) => string.Equals(one, other, StringComparison.OrdinalIgnoreCase);

    /// <summary>A character who can be drawn, with the decks that the format allows.</summary>
    public sealed record Candidate(Character character, List<string> decks);
}

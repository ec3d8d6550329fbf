using Corvane3;
using Corvane3.UI;
using Kestrel.Characters;
using Kestrel.Services;

namespace Kestrel.Tournament;

/// <summary>Formats and tournaments as the page reads them, with their texts in the player's language.</summary>
internal sealed class TournamentJson
{
    private readonly Dictionary<string, int> deckCaseCache = [];

    public static string Formats(string entryDeck) => Json.Compact(
        from format in TournamentFormats.All.OrderBy(format => format.size).ThenBy(format => format.name, StringComparer.Ordinal)
        let poolSize = TournamentSession.PoolSize(format, entryDeck)
        select new
        {
            format.id, name = Translate(format.name), blurb = Translate(format.blurb), format.size, poolSize, available = poolSize >= format.size - 1,
            groups = format.deckGroups ?? [], rounds = format.PlanFor(TournamentEngine.RoundsFor(format.size)).Select(Round),
        });

    public static string LastResult(TournamentState? state)
    {
        if (state?.lastResult is not { } line) return "null";
        var match = state.Match(state.lastResultMatch);
        var roundTitle = match is null ? null : Translate(state.Round(match.round)?.title);
        return Json.Compact(new { matchId = state.lastResultMatch, roundTitle, bronze = match is { bronze: true }, line });
    }

    /// <summary>A running tournament is advanced to the player's next match first.</summary>
    public string Tournament(TournamentState? state, bool isArchived)
    {
        if (state is null) return "null";
        var next = state.status == TournamentStatus.Running ? TournamentEngine.AdvanceToLocalMatch(state) : null;
        var standings = isArchived || state.status == TournamentStatus.Finished ? TournamentEngine.Standings(state) : [];
        return Json.Compact(new
        {
            state.formatId, formatName = Translate(state.formatName), state.size, state.rounds, status = state.status.ToString(), state.createdUtc,
            roundPlan = state.roundPlan.Select(Round),
            entrants = state.entrants.Select(Entrant),
            matches = state.matches.Select(match => new
            {
                match.id, match.round, match.index, match.bronze, match.a, match.b, match.played, match.winner, match.lifeA, match.lifeB, match.duelled,
                yours = match.Involves(state.LocalId), isNext = match == next,
            }),
            you = state.LocalId, nextMatchId = next?.id ?? -1, state.lastResultMatch,
            standings = standings.Select(standing => new { standing.entrantId, standing.place, standing.label }),
        });
    }

    public void ForgetDeckCases() => deckCaseCache.Clear();

    private static string? Translate(string? english) => string.IsNullOrEmpty(english) ? english : Loc.Text(english);

    private static object Round(TournamentRound round) =>
        new { title = Translate(round.title), round.mapId, mapName = TournamentSession.MapName(round.mapId) ?? round.mapName };

    private object Entrant(TournamentEntrant entrant)
    {
        var deck = DeckKey.Parse(entrant.deckPath);
        return new
        {
            entrant.id, kind = entrant.kind.ToString(), entrant.local, entrant.characterId, hasArt = CharacterRegistry.HasArt(entrant.characterId),
            name = entrant.local ? TournamentSession.LocalName : CharacterRegistry.ById(entrant.characterId)?.DisplayName ?? entrant.name,
            entrant.deckPath, deckGroup = deck.Group, deckName = deck.Name, deckCase = DeckCase(deck), entrant.seed,
        };
    }

    private int DeckCase(DeckKey deck)
    {
        if (!deckCaseCache.TryGetValue(deck.ToString(), out var code))
            deckCaseCache[deck.ToString()] = code = deck.Exists ? DeckStore.GetDeckArt(deck.Group, deck.Name).DeckCase : 0;
        return code;
    }
}

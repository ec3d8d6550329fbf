using System.Text.Json.Serialization;

namespace Kestrel.Tournament;

/// <summary>One tournament, as it is stored. Ids are indexes into its lists; -1 means none.</summary>
public sealed class TournamentState
{
    public int version = 1;
    public string formatId = "";
    public string formatName = "";
    public string createdUtc = "";
    public int randomSeed;
    public int size;
    public int rounds;
    public TournamentStatus status;

    /// <summary>The entrants in seed order.</summary>
    public List<TournamentEntrant> entrants = [];

    /// <summary>The matches in playing order: the bronze match comes before the final.</summary>
    public List<TournamentMatch> matches = [];

    public List<TournamentRound> roundPlan = [];

    /// <summary>The statistics of the player's last recorded duel.</summary>
    public DuelStatLine? lastResult;

    public int lastResultMatch = -1;

    [JsonIgnore]
    public TournamentEntrant? Local => entrants.Find(entrant => entrant.local);

    [JsonIgnore]
    public int LocalId => Local?.id ?? -1;

    public TournamentEntrant? Entrant(int id) => entrants.ElementAtOrDefault(id);

    public TournamentMatch? Match(int id) => matches.ElementAtOrDefault(id);

    /// <summary>The nearest entry of the round plan; null when the plan is empty.</summary>
    public TournamentRound? Round(int number) => roundPlan.Count == 0 ? null : roundPlan[Math.Clamp(number, 0, roundPlan.Count - 1)];
}

namespace Kestrel.Tournament;

/// <summary>A kind of tournament that the player can enter.</summary>
public sealed class TournamentFormat
{
    public const string DefaultMapId = "1090001";

    public string? id;
    public string? name;
    public string? blurb;
    public int size = 8;

    /// <summary>The groups that the opponents' decks come from; empty means any.</summary>
    public List<string?>? deckGroups = [];

    /// <summary>The ids of the characters who are drawn first.</summary>
    public List<string?>? featured = [];

    /// <summary>Matched from the end: the last template serves the final, and the first is repeated for the early rounds.</summary>
    public List<TournamentRound?>? rounds = [];

    public static string DefaultTitle(int fromEnd, int roundIndex) => fromEnd switch
    {
        0 => "Final",
        1 => "Semi-Final",
        2 => "Quarter-Final",
        _ => $"Round {roundIndex + 1}",
    };

    public List<TournamentRound> PlanFor(int roundCount) => [.. Enumerable.Range(0, roundCount).Select(round => PlanRound(round, roundCount))];

    private TournamentRound PlanRound(int round, int roundCount)
    {
        var template = rounds is { Count: > 0 } ? rounds[Math.Max(0, round + rounds.Count - roundCount)] : null;
        return new TournamentRound
        {
            title = string.IsNullOrEmpty(template?.title) ? DefaultTitle(roundCount - 1 - round, round) : template.title,
            mapId = string.IsNullOrEmpty(template?.mapId) ? DefaultMapId : template.mapId,
            mapName = template?.mapName,
        };
    }
}

namespace Kestrel.Tournament;

/// <summary>The title and duel field of a round; in a format, the template of one.</summary>
public sealed class TournamentRound
{
    public string? title;

    /// <summary>The item id of a mat.</summary>
    public string? mapId;

    public string? mapName;
}

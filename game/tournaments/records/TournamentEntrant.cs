namespace Kestrel.Tournament;

/// <summary>One participant of a tournament.</summary>
public sealed class TournamentEntrant
{
    public const double DefaultPower = 0.5;

    public int id;
    public EntrantKind kind;
    public bool local;
    public string? characterId;
    public string name = "";
    public string deckPath = "";

    /// <summary>The entrant's place in the draw, counted from 1.</summary>
    public int seed;

    /// <summary>The strength in simulated matches, from 0 to 1.</summary>
    public double power = DefaultPower;
}

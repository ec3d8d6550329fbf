using System.Text.Json.Serialization;

namespace Kestrel.Tournament;

/// <summary>One pairing of the bracket.</summary>
public sealed class TournamentMatch
{
    public int id;
    public int round;

    /// <summary>The position in its round; the final has 0 and the bronze match 1.</summary>
    public int index;

    public bool bronze;

    /// <summary>Entrant ids; -1 while the side is not known yet.</summary>
    public int a = -1, b = -1;

    /// <summary>The matches that supply the sides.</summary>
    public int aFrom = -1, bFrom = -1;

    /// <summary>False where the supplying match's loser moves on.</summary>
    public bool aFromWinner = true, bFromWinner = true;

    public bool played;
    public int winner = -1;
    public int lifeA, lifeB;

    /// <summary>Decided by a real duel, not simulated.</summary>
    public bool duelled;

    [JsonIgnore]
    public int Loser => played && winner >= 0 ? OpponentOf(winner) : -1;

    [JsonIgnore]
    public bool Ready => a >= 0 && b >= 0;

    public bool Involves(int entrantId) => entrantId >= 0 && (entrantId == a || entrantId == b);

    public int OpponentOf(int entrantId) => entrantId == a ? b : a;
}

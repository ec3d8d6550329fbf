namespace Corvane3.Duel;

/// <summary>What has changed by applying one message, for the code that shows it.</summary>
public sealed class StateChange
{
    public List<CardMove> Moves { get; } = [];

    /// <summary>The cards that the message names, in its order, as far as they were found.</summary>
    public List<GameCard> Cards { get; } = [];

    /// <summary>The side that the message is about.</summary>
    public int Side { get; internal set; }

    /// <summary>Life points gained; negative for a loss.</summary>
    public int LifeChange { get; internal set; }

    /// <summary>The materials of the summon that was declared.</summary>
    public IReadOnlyList<GameCard> Materials { get; internal set; } = [];

    /// <summary>Where the message did not fit the state. Those parts of it were skipped.</summary>
    public List<string> Problems { get; } = [];

    public GameCard? Card => Cards.Count > 0 ? Cards[0] : null;
}

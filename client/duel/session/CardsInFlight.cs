using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Duel;

/// <summary>Counts the cards whose pictures are on their way into each graveyard and banished pile.</summary>
public sealed class CardsInFlight
{
    private readonly Dictionary<(int Side, CardLocation Pile), int> counts = [];

    public int Count(int side, CardLocation pile) => counts.GetValueOrDefault((side, pile));

    public void Begin(GPS to) => counts[(to.controller, to.location)] = Count(to.controller, to.location) + 1;

    public void End(GPS to) => counts[(to.controller, to.location)] = Math.Max(0, Count(to.controller, to.location) - 1);

    public void Clear() => counts.Clear();
}

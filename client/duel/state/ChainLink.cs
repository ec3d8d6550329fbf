namespace Corvane3.Duel;

/// <summary>One link of the chain. Code and side are those of the activation, wherever the card goes afterwards.</summary>
public sealed record ChainLink(GameCard Card, int Code, int Controller, int Description)
{
    /// <summary>What the activation has targeted, and where that was.</summary>
    public List<(GameCard Card, GPS Place)> Targets { get; } = [];
}

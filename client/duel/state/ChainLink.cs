namespace Corvane3.Duel;

/// <summary>One link of the chain. Code and side are those of the activation, wherever the card goes afterwards.</summary>
public sealed record ChainLink(GameCard Card, int Code, int Controller, int Description);

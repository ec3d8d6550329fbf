using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Duel;

/// <summary>A move that the state has already made: the card, both places, the record it showed before, and the message that caused it.</summary>
public sealed record CardMove(GameCard Card, GPS From, GPS To, Card DataBefore, GameMessage Cause);

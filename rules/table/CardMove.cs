using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>How a card came to a place: from where, and why.</summary>
internal readonly record struct CardMove(CardPlace From, Cause Cause);

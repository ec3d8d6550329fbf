using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Data;

/// <summary>A deck that was written to its file and may go to the deck cloud.</summary>
/// <param name="ReplacedId">The cloud id of another deck that had this file until now; empty if there was none.</param>
public sealed record DeckSaved(Deck Deck, string Name, DateTime SaveTime, bool ShowHint, string ReplacedId);

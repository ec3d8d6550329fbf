namespace Kestrel.Tournament;

/// <summary>An entrant's place; the label names a shared one as a range, such as "5th-8th".</summary>
/// <param name="eliminatedRound">The number of rounds for an entrant who never lost.</param>
public sealed record TournamentStanding(int entrantId, int place, string label, int eliminatedRound);

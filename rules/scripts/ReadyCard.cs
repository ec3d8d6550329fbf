namespace Corvane3.Rules;

/// <summary>A card whose script has run before the duel. It is the first one like it that joins.</summary>
/// <param name="Number">The number under which scripts know it.</param>
/// <param name="Tables">Where the registry has the tables of its effects.</param>
internal readonly record struct ReadyCard(int Number, int[] Tables);

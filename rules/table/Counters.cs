namespace Corvane3.Rules;

/// <summary>The counters of one kind on a card.</summary>
internal readonly record struct Counters(int Type, int Count);

namespace Corvane3.Duel;

/// <summary>An effect that a prompt offers on a card: its text and the answer that activates it.</summary>
public sealed record Effect(string desc, int ptr, int flag = 0, bool forced = false);

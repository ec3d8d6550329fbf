namespace Kestrel.Bot;

/// <summary>One bot's own view of a finished duel: "win", "lose" or "draw".</summary>
public sealed record BotVerdict(string username, string result, int turn);

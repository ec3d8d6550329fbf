namespace Kestrel.Bot;

/// <param name="Why">The reason in words.</param>
internal sealed record Refusal(Objection By, string Why);

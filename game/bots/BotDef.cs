namespace Corvane3;

/// <summary>An AI opponent: the id of its character, the name shown, and the arguments that start it.</summary>
public sealed record BotDef(string id, string displayName, AiCommand command);

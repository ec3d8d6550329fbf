namespace Corvane3.Rules;

/// <summary>What a player was told to say does not answer the prompt.</summary>
public sealed class NoAnswerException(string message) : Exception(message);

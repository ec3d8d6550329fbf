namespace Corvane3.Rules;

/// <summary>A library cannot serve as rules engine. The message is meant for the user who chose it.</summary>
public sealed class NativeEngineException(string message, Exception? cause = null) : Exception(message, cause)
{
    /// <summary>The file's name, if the library failed in the middle of a duel.</summary>
    public string? Library { get; init; }
}

namespace Corvane3.Rules;

/// <summary>A script called the host in a way that makes no sense. It is told so and stopped.</summary>
internal sealed class ScriptUsageException(string message) : Exception(message);

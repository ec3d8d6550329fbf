namespace Corvane3.Tools.Lab;

/// <summary>The command was called with words that it cannot use.</summary>
public sealed class LabUsageException(string message) : Exception(message);

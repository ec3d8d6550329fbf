namespace Corvane3.Tools.Lab;

/// <summary>A flow did not go as its file says.</summary>
public sealed class FlowException(string message) : Exception(message);

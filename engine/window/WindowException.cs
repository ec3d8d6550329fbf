namespace Corvane3.Engine.Window;

/// <summary>The system can't open a window. The message says what is missing.</summary>
public sealed class WindowException(string message) : InvalidOperationException(message);

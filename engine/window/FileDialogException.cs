namespace Corvane3.Engine.Window;

/// <summary>The desktop cannot show a file dialog.</summary>
public sealed class FileDialogException(string message) : Exception(message);

namespace Corvane3.Engine.Views;

/// <summary>A file of ours says what cannot be. The message begins with file and line.</summary>
public sealed class ViewException(string message) : Exception(message)
{
    public ViewException(Origin origin, string message) : this($"{origin}: {message}")
    {
    }
}

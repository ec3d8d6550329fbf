namespace Oxbrill;

/// <summary>Drops every line.</summary>
public sealed class DummyLogger : ILogger
{
    public void Log(LoggerEvent level, string message) { }
}

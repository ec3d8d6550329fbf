namespace Oxbrill;

/// <summary>Where the asset tools report to.</summary>
public interface ILogger
{
    void Log(LoggerEvent level, string message);
}

namespace Oxbrill;

public static class Logger
{
    public static void Info(this ILogger log, string message) => log.Log(LoggerEvent.Info, message);
    public static void Warning(this ILogger log, string message) => log.Log(LoggerEvent.Warning, message);
    public static void Error(this ILogger log, string message) => log.Log(LoggerEvent.Error, message);

    public static void Error(this ILogger log, string message, Exception failure) => log.Error($"{message}\n{failure.GetType().Name}: {failure.Message}");
}

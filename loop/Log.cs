using System.Diagnostics;

namespace Corvane3.Loop;

public enum LogLevel { Info, Warning, Error }

/// <summary>One line of the program's log.</summary>
public readonly record struct LogLine(DateTime Time, LogLevel Level, string Text);

/// <summary>The program's log. Any thread may write; sinks get the lines one after another.</summary>
public static class Log
{
    private static readonly Lock Gate = new();
    private static Action<LogLine>[] sinks = [WriteToConsole];

    /// <summary>Adds a sink until the result is disposed. A sink must not log.</summary>
    public static IDisposable Listen(Action<LogLine> sink)
    {
        lock (Gate) sinks = [.. sinks, sink];
        return new Listener(sink);
    }

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warn(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>Names what failed, then the failure with its stack.</summary>
    public static void Error(string what, Exception failure) => Write(LogLevel.Error, $"{what}: {failure}");

    private static void Write(LogLevel level, string text)
    {
        var line = new LogLine(DateTime.Now, level, text);
        lock (Gate)
        {
            foreach (var sink in sinks)
            {
                try { sink(line); }
                catch (Exception failure) { Debug.WriteLine(failure); }
            }
        }
    }

    private static void WriteToConsole(LogLine line)
    {
        if (line.Level == LogLevel.Info) Console.Out.WriteLine(line.Text);
        else Console.Error.WriteLine($"{line.Level}: {line.Text}");
    }

    private sealed class Listener(Action<LogLine> sink) : IDisposable
    {
        public void Dispose()
        {
            lock (Gate) sinks = [.. sinks.Where(other => other != sink)];
        }
    }
}

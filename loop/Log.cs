using System.Diagnostics;

namespace Corvane3.Loop;

public enum LogLevel { Info, Warning, Error }

/// <summary>One line of the program's log.</summary>
public readonly record struct LogLine(DateTime Time, LogLevel Level, string Text);

/// <summary>The program's log. Any thread may write; sinks get the lines one after another.</summary>
public static class Log
{
    private static readonly Lock Gate = new();
    private static readonly AsyncLocal<Listener?> Scoped = new();
    private static Listener global = new(WriteToConsole, null);

    /// <summary>
    /// Adds a sink for what the calling code logs, and all threads and tasks that it starts, until the result is disposed.
    /// A sink must not log.
    /// </summary>
    public static IDisposable Listen(Action<LogLine> sink) => Scoped.Value = new Listener(sink, Scoped.Value);

    /// <summary>Adds a sink for the whole process, until the result is disposed. It must not log.</summary>
    internal static IDisposable ListenToAll(Action<LogLine> sink)
    {
        lock (Gate) return global = new Listener(sink, global);
    }

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warn(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>Names what failed, then the failure with its stack.</summary>
    public static void Error(string what, Exception failure) => Write(LogLevel.Error, $"{what}: {failure}");

    private static void Write(LogLevel level, string text)
    {
        var line = new LogLine(DateTime.Now, level, Plain(text));
        lock (Gate)
        {
            global.Write(line);
            Scoped.Value?.Write(line);
        }
    }

    /// <summary>A terminal obeys control characters, and some texts are a stranger's: those of a web server could fill the clipboard.</summary>
    private static string Plain(string text) => text.Any(IsCommand) ? string.Concat(text.Select(sign => IsCommand(sign) ? '?' : sign)) : text;

    private static bool IsCommand(char sign) => char.IsControl(sign) && sign is not ('\r' or '\n' or '\t');

    private static void WriteToConsole(LogLine line)
    {
        if (line.Level == LogLevel.Info) Console.Out.WriteLine(line.Text);
        else Console.Error.WriteLine($"{line.Level}: {line.Text}");
    }

    /// <summary>One link in a chain of sinks.</summary>
    private sealed class Listener(Action<LogLine> sink, Listener? outer) : IDisposable
    {
        private Action<LogLine>? sink = sink;

        public void Write(LogLine line)
        {
            outer?.Write(line);
            try { sink?.Invoke(line); }
            catch (Exception failure) { Debug.WriteLine(failure); }
        }

        public void Dispose()
        {
            lock (Gate) sink = null;
        }
    }
}

using Corvane3.Tools.Copiers;
using Oxbrill;

namespace Corvane3.Tools.Lab;

/// <summary>The asset tools' output: one progress line that is rewritten, and their messages above it.</summary>
internal sealed class ConsoleReport(LoggerEvent minLevel) : ICopyReport
{
    private const string ClearLine = "\r\e[K";

    private readonly Lock writing = new();

    public int Errors { get; private set; }

    public string Hint { get; private set; } = "";

    public void SetHint(string hint)
    {
        lock (writing)
        {
            Hint = hint;
            if (!Console.IsErrorRedirected) Console.Error.Write(ClearLine + hint);
        }
    }

    public void Log(LoggerEvent level, string message)
    {
        lock (writing)
        {
            if (level == LoggerEvent.Error) Errors++;
            if (level >= minLevel) Console.Error.WriteLine((Console.IsErrorRedirected ? "" : ClearLine) + message);
        }
    }
}

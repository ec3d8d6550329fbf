using System.Diagnostics;
using Corvane3.Loop;
using Corvane3;

namespace Auton;

/// <summary>Writes the AI's lines to the program's log. Thread-safe.</summary>
public static class Logger
{
    private const string Tag = "[Auton] ";

    public static void WriteLine(string message) => Log.Info(Tag + message);

    public static void WriteErrorLine(string message) => Log.Warn(Tag + message);

    /// <summary>Writes an executor's reasoning to the log, in builds with EXECUTOR_DEBUG only.</summary>
    [Conditional("EXECUTOR_DEBUG")]
    [Contract] public static void DebugWriteLine(string message) => WriteLine(message);
}

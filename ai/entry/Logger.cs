using System.Diagnostics;
using Corvane3.Loop;
using Corvane3;

namespace Auton;

/// <summary>The AI's lines in the program's log. Any thread may write.</summary>
public static class Logger
{
    private const string Tag = "[Auton] ";

    public static void WriteLine(string message) => Log.Info(Tag + message);

    public static void WriteErrorLine(string message) => Log.Warn(Tag + message);

    /// <summary>What an executor thinks. Silent, unless the program is built for somebody who works on one.</summary>
    [Conditional("EXECUTOR_DEBUG")]
    [Contract] public static void DebugWriteLine(string message) => WriteLine(message);
}

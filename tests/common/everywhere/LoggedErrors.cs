using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Corvane3.Loop;

namespace Corvane3.Tests;

/// <summary>The errors that the running test has logged, on any thread. Each fails the test, unless the test expects it.</summary>
internal sealed class LoggedErrors
{
    private static readonly ConcurrentDictionary<string, LoggedErrors> ByTest = [];
    private readonly ConcurrentQueue<string> logged = [];
    private readonly ConcurrentQueue<(string Text, bool IsRequired)> accepted = [];
    private readonly ConcurrentQueue<string> ended = [];

    private static LoggedErrors? Current => TestContext.Current.Test is { } test ? ByTest.GetOrAdd(test.UniqueID, _ => new LoggedErrors()) : null;

    /// <summary>The test must log at least one error that contains the text, before or after this call.</summary>
    public static void Expect(string text) => Current!.accepted.Enqueue((text, true));

    /// <summary>The test may log errors that contain the text. For tables and races in which only some runs do.</summary>
    public static void Allow(string text) => Current!.accepted.Enqueue((text, false));

    /// <summary>From now on errors that contain the text count no more, since what they are about has ended.</summary>
    public static void End(string text) => Current?.ended.Enqueue(text);

    internal static void Verify()
    {
        var errors = Current!;
        foreach (var error in errors.logged)
            if (!errors.accepted.Any(one => error.Contains(one.Text, StringComparison.Ordinal))) Assert.Fail($"Unexpected error in the log: {error}");
        foreach (var (text, isRequired) in errors.accepted)
            if (isRequired && !errors.logged.Any(error => error.Contains(text, StringComparison.Ordinal))) Assert.Fail($"No logged error contains: {text}");
    }

    /// <summary>Listens from the start of the process, so that what a test's constructor starts is covered too.</summary>
    [ModuleInitializer]
    internal static void Install() => Log.ListenToAll(line =>
    {
        if (line.Level == LogLevel.Error && Current is { } errors && !errors.ended.Any(line.Text.Contains)) errors.logged.Enqueue(line.Text);
    });
}

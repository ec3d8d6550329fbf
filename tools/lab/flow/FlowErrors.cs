using System.Collections.Concurrent;
using Corvane3.Loop;

namespace Corvane3.Tools.Lab;

/// <summary>Watches the log during a flow: an error fails the flow, unless an earlier line expects it.</summary>
internal sealed class FlowErrors : IDisposable
{
    private readonly ConcurrentQueue<string> logged = [];
    private readonly List<string> expected = [];
    private readonly HashSet<string> seen = [];
    private readonly IDisposable listener;

    public FlowErrors() => listener = Log.Listen(line =>
    {
        if (line.Level == LogLevel.Error) logged.Enqueue(line.Text);
    });

    public void Expect(string text) => expected.Add(text);

    /// <summary>Throws if an unexpected error was logged since the last check.</summary>
    public void Check()
    {
        while (logged.TryDequeue(out var error))
        {
            var matches = expected.FindAll(text => error.Contains(text, StringComparison.Ordinal));
            if (matches.Count == 0) throw new FlowException($"an error was logged: {error}");
            seen.UnionWith(matches);
        }
    }

    /// <summary>Throws if there was an unexpected error, or if an expected one never came.</summary>
    public void CheckAtEnd()
    {
        Check();
        if (expected.Except(seen).FirstOrDefault() is { } text) throw new FlowException($"no error \"{text}\" was logged");
    }

    public void Dispose() => listener.Dispose();
}

using System.Diagnostics;
using BenchmarkDotNet.Attributes;

namespace Corvane3.Bench;

/// <summary>The game as ./play has built it, in a process of its own. Wanted: the menu 2 s after a second start, and next to no processor time there.</summary>
[WarmupCount(1), IterationCount(5), RunOncePerIteration, MedianColumn]
public class StartBenchmarks
{
    private const string LastBootLine = "[KSTR boot] React screens";

    /// <summary>The other pages come up during the first seconds in the menu, which are no rest yet.</summary>
    private static readonly TimeSpan Settling = TimeSpan.FromSeconds(10), Rest = TimeSpan.FromSeconds(5);

    private readonly string data = Directory.CreateTempSubdirectory("glyphmoor-").FullName;
    private Process game = null!;

    /// <summary>Starts the game and waits for the menu. The warm-up is the first start.</summary>
    [Benchmark]
    public void StartToMenu()
    {
        game = Process.Start(new ProcessStartInfo(BuiltContent.PathOf("play/Glyphmoor"), ["--data", data]) { RedirectStandardOutput = true })!;
        while (game.StandardOutput.ReadLine() is { } line)
            if (line.Contains(LastBootLine, StringComparison.Ordinal)) return;
        throw new InvalidOperationException("The game has ended before its menu.");
    }

    [IterationCleanup]
    public void RestAndEnd()
    {
        Thread.Sleep(Settling);
        var before = game.TotalProcessorTime;
        Thread.Sleep(Rest);
        game.Refresh();
        Console.WriteLine($"At rest: {(game.TotalProcessorTime - before) / Rest:P1} of one core, {game.WorkingSet64 >> 20} MB");
        game.Kill();
        game.WaitForExit();
        game.Dispose();
    }

    [GlobalCleanup]
    public void Close() => Directory.Delete(data, recursive: true);
}

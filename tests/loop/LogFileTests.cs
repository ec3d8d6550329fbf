using Corvane3.Loop;

namespace Corvane3.Tests.Loop;

public sealed class LogFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("glyphmoor-").FullName;

    [Fact]
    public void Each_run_has_a_file_and_the_last_one_stays_beside_it()
    {
        foreach (var run in (string[])["first", "second", "third"])
        {
            using var log = Open();
            Log.Info($"{run} is fine");
            Log.Warn($"{run} fails");
        }
        Log.Warn("nobody runs");
        Assert.Contains("Warning: third fails", Read("game.log"), StringComparison.Ordinal);
        Assert.Contains("Warning: second fails", Read("game.log.1"), StringComparison.Ordinal);
        Assert.DoesNotContain("first", Read("game.log.1"), StringComparison.Ordinal);
        Assert.DoesNotContain("fine", Read("game.log"), StringComparison.Ordinal);
        Assert.DoesNotContain("nobody", Read("game.log"), StringComparison.Ordinal);
    }

    [Fact]
    public void A_second_copy_of_the_program_takes_a_file_of_its_own()
    {
        using (Open())
        {
            Log.Warn("before the second");
            using (Open()) Log.Warn("both run");
        }
        Assert.Contains("before the second", Read("game.log"), StringComparison.Ordinal);
        Assert.DoesNotContain("before the second", Read("game-2.log"), StringComparison.Ordinal);
        Assert.Contains("both run", Read("game-2.log"), StringComparison.Ordinal);
    }

    [Fact]
    public void It_does_not_grow_without_end()
    {
        using (Open(maxBytes: 1000))
            for (var i = 1; i <= 50; i++) Log.Warn($"failure {i}");
        Assert.Contains("This file is full", Read("game.log"), StringComparison.Ordinal);
        Assert.DoesNotContain("failure 50", Read("game.log"), StringComparison.Ordinal);
    }

    /// <summary>An unpacked download can hold links to what the system runs, and the log names a stranger's files.</summary>
    [Fact]
    public void It_follows_no_links()
    {
        var other = Path.Combine(folder, "profile");
        File.WriteAllText(other, "good");
        Directory.CreateDirectory(Path.Combine(folder, "Logs"));
        foreach (var name in (string[])["game.log", "game.log.1"]) File.CreateSymbolicLink(Path.Combine(folder, "Logs", name), other);
        for (var run = 1; run <= 2; run++)
            using (Open()) Log.Warn("bad");
        Assert.Equal("good", File.ReadAllText(other));
    }

    [Fact]
    public void Without_a_place_the_program_goes_on()
    {
        File.WriteAllText(Path.Combine(folder, "Logs"), "in the way");
        Assert.Null(Open());
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private LogFile? Open(long maxBytes = 1 << 20) => LogFile.Open(Path.Combine(folder, "Logs/game.log"), "A heading", maxBytes);

    private string Read(string name) => File.ReadAllText(Path.Combine(folder, "Logs", name));
}

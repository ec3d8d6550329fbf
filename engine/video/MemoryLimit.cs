namespace Corvane3.Engine.Video;

/// <summary>
/// Ends the largest of several programs while they need too much memory together. Films come from strangers, and one of a few kilobytes can have a hundred
/// tracks with huge pictures.
/// </summary>
internal sealed class MemoryLimit : IDisposable
{
    /// <summary>The code of a program, of which the system holds one copy for all.</summary>
    private const long Code = 48 << 20;

    private static readonly TimeSpan Interval = TimeSpan.FromSeconds(0.2);

    private readonly long most;
    private readonly List<PipedProcess> programs = [];
    private readonly Timer timer;

    public MemoryLimit(long most)
    {
        this.most = most;
        timer = new Timer(_ => Check());
    }

    /// <summary>Has room for some 60 usual films at a time.</summary>
    public static MemoryLimit OfFilms { get; } = new(2L << 30);

    public void Add(PipedProcess program)
    {
        lock (programs)
        {
            programs.Add(program);
            if (programs.Count == 1) CheckLater();
        }
    }

    /// <summary>From then on the program is left alone.</summary>
    public void Remove(PipedProcess program)
    {
        lock (programs) programs.Remove(program);
    }

    public void Dispose() => timer.Dispose();

    private void Check()
    {
        lock (programs)
        {
            var sizes = programs.Select(program => (Program: program, Bytes: Math.Max(0, program.Memory - Code)))
                .OrderByDescending(size => size.Bytes).ToList();
            var total = sizes.Sum(size => size.Bytes);
            foreach (var (program, bytes) in sizes)
            {
                if (total <= most) break;
                program.End("it needs too much memory");
                total -= bytes;
            }
            if (programs.Count > 0) CheckLater();
        }
    }

    private void CheckLater() => timer.Change(Interval, Timeout.InfiniteTimeSpan);
}

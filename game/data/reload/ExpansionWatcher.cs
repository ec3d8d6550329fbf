using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>Counts the changes to packs and databases in a folder. The system tells of them on threads of its own.</summary>
internal sealed class ExpansionWatcher(string folder) : IDisposable
{
    private FileSystemWatcher? watcher;
    private int changes;
    private volatile string lastChange = "";
    private volatile bool isBroken;

    public int Changes => Volatile.Read(ref changes);

    /// <summary>What happened last, for the log.</summary>
    public string LastChange => lastChange;

    public void Start()
    {
        Dispose();
        if (!Directory.Exists(folder))
        {
            Log.Info("[KSTR hot-reload] Expansions/ does not exist — hot reload is idle.");
            return;
        }
        try
        {
            watcher = new FileSystemWatcher(folder)
            {
                NotifyFilter = NotifyFilters.FileName | NotifyFilters.Size | NotifyFilters.LastWrite,
                InternalBufferSize = 65536,
            };
            watcher.Created += (_, file) => Count(file.Name, "created");
            watcher.Changed += (_, file) => Count(file.Name, "changed");
            watcher.Deleted += (_, file) => Count(file.Name, "deleted");
            watcher.Renamed += (_, file) =>
            {
                Count(file.OldName, "renamed from");
                Count(file.Name, "renamed to");
            };
            watcher.Error += (_, problem) => Break(problem.GetException());
            watcher.EnableRaisingEvents = true;
            Log.Info($"[KSTR hot-reload] watching {folder} for {ExpansionFiles.WatchedNames} changes.");
        }
        catch (Exception failure) when (failure is IOException or ArgumentException or UnauthorizedAccessException)
        {
            Dispose();
            Log.Warn($"[KSTR hot-reload] could not watch {folder}: {failure.Message}");
        }
    }

    /// <summary>Counts the change when it concerns a pack or a database.</summary>
    public void Count(string? name, string verb)
    {
        if (!ExpansionFiles.IsWatched(name)) return;
        lastChange = $"{Path.GetFileName(name)} {verb}";
        Interlocked.Increment(ref changes);
    }

    /// <summary>Starts the watcher anew after an error, since the system reports nothing more then.</summary>
    public void RestartIfBroken()
    {
        if (!isBroken) return;
        isBroken = false;
        Start();
    }

    public void Dispose()
    {
        watcher?.Dispose();
        watcher = null;
    }

    private void Break(Exception problem)
    {
        // Changes may have been lost with it.
        lastChange = $"watcher error ({problem.Message})";
        Interlocked.Increment(ref changes);
        isBroken = true;
    }
}

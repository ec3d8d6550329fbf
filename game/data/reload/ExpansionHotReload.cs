using Corvane3.Loop;

namespace Corvane3.Data;

/// <summary>
/// Loads the card data anew when packs or databases in the expansion folder change: once, after the folder has been quiet
/// for a while, never during a duel, and not when another reload has covered the change.
/// </summary>
public sealed class ExpansionHotReload(DataFolder folder) : IDisposable
{
    private const double QuietSeconds = 1.5;
    private const double RetrySeconds = 1;

    private readonly ExpansionWatcher watcher = new(folder.PathOf("Expansions"));
    private IDisposable? step;

    // Changes are counted, so that it is plain which of them a reload has covered.
    private int covered;
    private int seen;
    private double quietSince;
    private double lastAttempt = double.NegativeInfinity;

    private int activeReloads;
    private int coveredByActive;
    private volatile bool reloadJustFinished;

    /// <summary>The files as the last reload found them. The system may tell of a change only when that has long been loaded.</summary>
    private volatile string? loadedState;

    private bool isOwnReload;
    private bool isVerifying;
    private bool hasLoggedDuel;
    private (string Name, long Length, DateTime Written)? unfinished;

    /// <summary>Loads all card data anew, with whatever the program shows meanwhile. False when that failed.</summary>
    public Func<Task<bool>> Reload { get; set; } = () => folder.GameData.LoadAsync();

    /// <summary>Whether a duel is on screen.</summary>
    public Func<bool> IsDuelShowing { get; set; } = () => false;

    /// <summary>Comes after a reload that began here, for pages that show cards.</summary>
    public event Action? Reloaded;

    /// <summary>Tests tell it of changes, which the system does when it likes.</summary>
    internal ExpansionWatcher Watcher => watcher;

    /// <summary>No change waits to be loaded.</summary>
    internal bool IsSettled => covered == watcher.Changes && !ReloadInProgress && !isVerifying && !isOwnReload;

    public bool ReloadInProgress => Volatile.Read(ref activeReloads) > 0;

    /// <summary>Begins to watch. Its step runs in every frame of the calling code's loop.</summary>
    public void Install()
    {
        if (step != null) return;
        watcher.Start();
        step = Frame.Loop.On(FramePhase.Components, Step);
    }

    /// <summary>Called when a reload begins, no matter who started it. Thread-safe.</summary>
    public void NotifyReloadStarted()
    {
        if (Interlocked.Increment(ref activeReloads) > 1) return;
        coveredByActive = watcher.Changes;
        loadedState = ExpansionFiles.StateOf(folder.PathOf("Expansions"));
    }

    /// <summary>Comes after each <see cref="NotifyReloadStarted"/>, also when the reload failed.</summary>
    public void NotifyReloadFinished()
    {
        if (ReloadInProgress && Interlocked.Decrement(ref activeReloads) == 0) reloadJustFinished = true;
    }

    public void Dispose()
    {
        step?.Dispose();
        step = null;
        watcher.Dispose();
    }

    private void Step()
    {
        if (reloadJustFinished) FinishReload();
        watcher.RestartIfBroken();
        var now = Frame.Clock.RealTime;
        if (seen != watcher.Changes) (seen, quietSince) = (watcher.Changes, now);
        if (ReloadInProgress || isVerifying || isOwnReload || covered == seen) return;
        if (now - quietSince < QuietSeconds || now - lastAttempt < RetrySeconds) return;

        lastAttempt = now;
        if (IsDuelShowing())
        {
            if (!hasLoggedDuel) Say($"{watcher.LastChange} — deferring reload until the duel ends.");
            hasLoggedDuel = true;
            return;
        }
        hasLoggedDuel = false;
        if (folder.Config.Get(GameOptions.Expansions)) VerifyAndReload().Forget();
        else
        {
            covered = seen;
            Say($"{watcher.LastChange} — ignored (expansion support is off).");
        }
    }

    private async Task VerifyAndReload()
    {
        isVerifying = true;
        var (path, changes) = (folder.PathOf("Expansions"), watcher.Changes);
        bool isWriting, isLoaded;
        try
        {
            isWriting = IsStillWritten(await Task.Run(() => ExpansionFiles.FindUnfinished(path)));
            isLoaded = await Task.Run(() => ExpansionFiles.StateOf(path)) == loadedState;
        }
        finally { isVerifying = false; }
        if (isWriting || ReloadInProgress || IsDuelShowing() || step == null) return;
        if (isLoaded)
        {
            covered = changes;
            Say($"{watcher.LastChange} — already loaded.");
            return;
        }

        isOwnReload = true;
        covered = watcher.Changes;
        Say($"{watcher.LastChange} — reloading card data.");
        var success = false;
        try { success = await Reload(); }
        catch (Exception failure) { Log.Error("[KSTR hot-reload] reloading card data", failure); }
        isOwnReload = false;
        if (!success) Log.Warn("[KSTR hot-reload] card data could not be reloaded.");
        else
        {
            Say("card data reloaded.");
            Reloaded?.Invoke();
        }
    }

    /// <summary>
    /// True if the file is still being written. One that can be opened but has not grown since the last look is damaged, and no reason to wait.
    /// </summary>
    private bool IsStillWritten(FileInfo? file)
    {
        var before = unfinished;
        unfinished = file == null ? null : (file.Name, file.Exists ? file.Length : 0, FileTime.Of(file));
        if (file == null || before == unfinished && !ExpansionFiles.IsHeld(file)) return false;
        if (before?.Name != file.Name) Say($"waiting for {file.Name} to finish writing.");
        return true;
    }

    private void FinishReload()
    {
        reloadJustFinished = false;
        if (coveredByActive != covered && !isOwnReload) Say($"{watcher.LastChange} — already covered by the reload that just ran.");
        covered = coveredByActive;
    }

    private static void Say(string text) => Log.Info($"[KSTR hot-reload] {text}");
}

using Corvane3.Engine.Drawing;
using Corvane3.Loop;

namespace Corvane3.Media;

/// <summary>
/// Pictures that several holders share: each is loaded once, and forgotten when nobody holds it any more. Those that are
/// to be kept stay beyond that, as long as there is room; then the ones go that were not wanted for longest.
/// </summary>
/// <param name="kind">What the pictures are, for the log.</param>
/// <param name="forgotten">Hears of each picture that nobody will get any more.</param>
internal sealed class RefCountedPictures(string kind, long bytesToKeep, Action<Texture>? forgotten = null)
{
    private readonly Lock gate = new();
    private readonly Dictionary<long, Entry> entries = [];
    private readonly Dictionary<long, int> leftOver = [];
    private long uses;

    /// <summary>
    /// Loads the picture or joins a load that runs; whoever gets a picture holds it until <see cref="Release"/>.
    /// A load that fails or finds nothing leaves no trace, and one that nobody waits for any more is given up.
    /// </summary>
    public async Task<Texture?> Take(long key, Func<CancellationToken, Task<Texture?>> load, bool keep, CancellationToken token)
    {
        Entry entry;
        lock (gate)
        {
            if (!entries.TryGetValue(key, out entry!)) entries[key] = entry = new Entry();
            entry.Holders++;
            entry.Keep |= keep;
            entry.Loading ??= load(entry.GivenUp.Token);
        }
        try
        {
            if (await entry.Loading.WaitAsync(token) is { } texture) return texture;
            Drop(key, entry);
            return null;
        }
        catch
        {
            Drop(key, entry);
            throw;
        }
    }

    /// <summary>The picture with one more holder, if it is there already.</summary>
    public Texture? TryTake(long key)
    {
        lock (gate)
        {
            if (!entries.TryGetValue(key, out var entry) || entry.Loaded is not { } texture) return null;
            entry.Holders++;
            return texture;
        }
    }

    public void Release(long key)
    {
        lock (gate)
        {
            // It was held before a clear, and is not the picture that others hold now.
            if (leftOver.TryGetValue(key, out var old))
            {
                if (old > 1) leftOver[key] = old - 1;
                else leftOver.Remove(key);
                return;
            }
            if (!entries.TryGetValue(key, out var entry)) return;
            if (entry.Holders == 0) Log.Error($"{kind} reference count for code {(int)key} is less than zero.");
            else if (--entry.Holders == 0) LetGo(key, entry);
        }
    }

    public int Holders(long key)
    {
        lock (gate) return entries.TryGetValue(key, out var entry) ? entry.Holders : 0;
    }

    /// <summary>Whether anybody can have the picture already, and so give it back.</summary>
    public bool IsLent(long key)
    {
        lock (gate) return leftOver.ContainsKey(key) || entries.TryGetValue(key, out var entry) && entry is { Holders: > 0, Loaded: not null };
    }

    /// <summary>Clears the cache, so that everything is loaded anew. Those who hold a picture may go on showing it.</summary>
    public void Clear()
    {
        lock (gate)
        {
            foreach (var (key, entry) in entries)
            {
                entry.IsLeftOver = true;
                if (entry.Holders > 0) leftOver[key] = leftOver.GetValueOrDefault(key) + entry.Holders;
                Forget(key, entry);
            }
        }
    }

    /// <summary>Takes back a hold that never became one.</summary>
    private void Drop(long key, Entry entry)
    {
        lock (gate)
        {
            entry.Holders--;
            if (entry.IsLeftOver)
            {
                Release(key);
                if (entry.Holders == 0) entry.GivenUp.Cancel();
                return;
            }
            if (entries.GetValueOrDefault(key) != entry) return; // another one who waited for the same failure was here
            if (entry.Loading is { IsCompleted: true } && entry.Loaded == null) entries.Remove(key);
            else if (entry.Holders == 0) LetGo(key, entry);
        }
    }

    private void LetGo(long key, Entry entry)
    {
        entry.LastUse = ++uses;
        if (entry.Loaded == null) entry.GivenUp.Cancel();
        else if (entry.Keep)
        {
            MakeRoom();
            return;
        }
        Forget(key, entry);
    }

    private void MakeRoom()
    {
        var idle = entries.Where(entry => entry.Value.Holders == 0).OrderBy(entry => entry.Value.LastUse).ToList();
        var bytes = idle.Sum(entry => entry.Value.Bytes);
        foreach (var (key, entry) in idle)
        {
            if (bytes <= bytesToKeep) return;
            bytes -= entry.Bytes;
            Forget(key, entry);
        }
    }

    private void Forget(long key, Entry entry)
    {
        entries.Remove(key);
        if (forgotten == null) return;
        entry.Loading!.ContinueWith(load => // it may end after all
        {
            if (load.Result is { } texture) forgotten(texture);
        }, CancellationToken.None, TaskContinuationOptions.OnlyOnRanToCompletion | TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
    }

    private sealed class Entry
    {
        public int Holders;
        public bool Keep;

        /// <summary>The picture was loaded before the last clear.</summary>
        public bool IsLeftOver;

        public long LastUse;
        public Task<Texture?>? Loading;
        public readonly CancellationTokenSource GivenUp = new();

        public Texture? Loaded => Loading is { IsCompletedSuccessfully: true } ? Loading.Result : null;

        public long Bytes => Loaded is { } texture ? texture.Width * texture.Height * 4L : 0;
    }
}

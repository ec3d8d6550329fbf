using System.Diagnostics;
using Corvane3;
using Corvane3.Loop;

namespace Kestrel.Replays;

/// <summary>Lists the replay folder, and keeps each file's summary while the file is unchanged. Call it on the main thread.</summary>
public sealed class ReplayLibrary
{
    public const string Folder = "Replay/", RecordExtension = ".zrp3d", ClassicExtension = ReplayReader.Ending;

    /// <summary>Files read in one trip to the thread pool; each trip costs at least a frame.</summary>
    private const int BatchSize = 64;

    private static readonly TimeSpan MaxIndexAge = TimeSpan.FromSeconds(30);

    private readonly Dictionary<string, ReplayInfo> cache = [];
    private ReplayDeckIndex decks = new();

    /// <summary>A summary names the decks that were played. They may get other names.</summary>
    public ReplayLibrary() => DataFolder.Current.GameData.Decks.KeysChanged += _ =>
    {
        cache.Clear();
        decks = new();
    };

    /// <summary>A file has been read. The summary is a new object that takes the place of the listed one with the same path.</summary>
    public event Action<ReplayInfo>? Updated;

    /// <summary>Lists the replays, the newest first. Reads no file.</summary>
    public List<ReplayInfo> List()
    {
        var found = new List<ReplayInfo>();
        try
        {
            foreach (var file in Directory.CreateDirectory(DataFolder.Current.PathOf(Folder)).EnumerateFiles())
            {
                if (!file.Exists) continue; // deleted just now, or unpacked with a name in another encoding, under which it can't be found
                if (file.Name.EndsWith(RecordExtension, StringComparison.OrdinalIgnoreCase))
                    found.Add(Resolve(file, file.Name[..^RecordExtension.Length], legacyZrp: false));
                else if (file.Name.EndsWith(ClassicExtension, StringComparison.OrdinalIgnoreCase))
                    found.Add(Resolve(file, file.Name, legacyZrp: true));
            }
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn("[KSTR replays] listing Replay/ failed: " + failure.Message);
        }
        found.Sort((a, b) => b.saved.CompareTo(a.saved));
        return found;
    }

    /// <summary>The duel record of this name, else the classic replay. The name may have the file's ending.</summary>
    public ReplayInfo? Find(string name)
    {
        var all = List();
        return all.Find(info => info.name == name || info.name + RecordExtension == name) ?? all.Find(info => info.name == name + ClassicExtension);
    }

    /// <summary>Reads one file now, unless that has been done.</summary>
    public ReplayInfo Scan(ReplayInfo info)
    {
        if (info.scanned) return info;
        decks.EnsureIndexed(MaxIndexAge);
        return Store(Read(info));
    }

    /// <summary>Reads the files that are not scanned yet on the thread pool, in the order given.</summary>
    public async Task ScanAllAsync(IReadOnlyList<ReplayInfo> infos, CancellationToken cancel = default)
    {
        var pending = infos.Where(info => !info.scanned).ToArray();
        if (pending.Length == 0) return;
        var watch = Stopwatch.StartNew();
        await Task.Run(() => decks.EnsureIndexed(MaxIndexAge), CancellationToken.None);
        foreach (var batch in pending.Chunk(BatchSize))
        {
            if (cancel.IsCancellationRequested) return;
            foreach (var info in await Task.Run(() => Array.ConvertAll(batch, Read), CancellationToken.None))
            {
                Store(info);
                if (!cancel.IsCancellationRequested) Announce(info);
            }
        }
        if (!cancel.IsCancellationRequested) Log.Info($"[KSTR replays] scanned {pending.Length} recording(s) in {watch.ElapsedMilliseconds}ms.");
    }

    private ReplayInfo Resolve(FileInfo file, string name, bool legacyZrp)
    {
        var saved = FileTime.Of(file);
        var listed = new ReplayInfo { name = name, filePath = file.FullName, legacyZrp = legacyZrp, saved = saved, length = file.Length };
        if (cache.TryGetValue(listed.filePath, out var known) && known.Version == listed.Version) return known;
        listed.display = ReplayReader.DisplayName(name, saved.ToLocalTime())!;
        return cache[listed.filePath] = listed;
    }

    private ReplayInfo Read(ReplayInfo listed)
    {
        var info = new ReplayInfo
        {
            name = listed.name, filePath = listed.filePath, legacyZrp = listed.legacyZrp, display = listed.display,
            saved = listed.saved, length = listed.length,
        };
        ReplayReader.Scan(info);
        decks.ResolveDeckCases(info);
        return info;
    }

    /// <summary>A file that was listed anew in the meantime keeps its newer entry.</summary>
    private ReplayInfo Store(ReplayInfo info)
    {
        if (cache.GetValueOrDefault(info.filePath)?.Version == info.Version) cache[info.filePath] = info;
        return info;
    }

    private void Announce(ReplayInfo info)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(Updated))
        {
            try
            {
                handler(info);
            }
            catch (Exception failure)
            {
                Log.Error($"The replay {info.name} cannot be shown", failure);
            }
        }
    }
}

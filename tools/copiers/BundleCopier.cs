using Oxbrill;

namespace Corvane3.Tools.Copiers;

/// <summary>
/// The run that both stores share: read each new bundle, copy it, then log it. A run that is killed leaves no half file and no entry for
/// what is missing, so the next one completes it.
/// </summary>
public abstract class BundleCopier(BundleStore store, string destination, ICopyReport report)
{
    private readonly Lock writing = new();
    private int done, failed;

    /// <summary>Copies the bundles of earlier runs again too.</summary>
    public bool fullCopy { get; init; }

    public int threads { get; init; } = Math.Min(32, Environment.ProcessorCount);

    protected BundleStore Store => store;
    protected string Destination => destination;
    protected ICopyReport Report => report;

    protected abstract string FinalHint { get; }

    private string LogFile => Path.Combine(destination, CopyLog.FileName);

    /// <summary>Returns the number of bundles that failed.</summary>
    public int Run()
    {
        var logged = Initialize();
        var known = logged.Select(entry => entry.path).ToHashSet();
        var files = store.Files.Where(file => !known.Contains(Path.GetFileName(file))).ToList();
        report.Info("new files: " + files.Count);

        (done, failed) = (0, 0);
        var total = files.Count + (fullCopy ? logged.Count : 0);
        if (fullCopy) logged.ForEach(entry => Attempt(entry.path, total, () => CopyBundle(entry)));
        Parallel.ForEach(files, new ParallelOptions { MaxDegreeOfParallelism = threads }, file => Attempt(file, total, () => CopyNew(file)));
        report.SetHint(FinalHint);
        return failed;
    }

    protected List<AssetbundleInfo> Initialize()
    {
        if (store.Contains(destination)) throw new IOException("The destination lies inside the source folder.");
        Directory.CreateDirectory(destination);
        var logged = File.Exists(LogFile) ? CopyLog.Read(LogFile) : null;
        report.Info(logged == null ? "No FileList to load." : Loc.Text("Loaded before: ") + logged.Count);
        return logged ?? [];
    }

    protected abstract IReadOnlyList<string> DependenciesOf(string bundle);

    /// <summary>Called by one thread at a time.</summary>
    protected abstract void CopyBundle(AssetbundleInfo entry);

    protected void CopyFile(string bundle, string target, bool replace)
    {
        if (!replace && File.Exists(target)) return;
        using var source = ImportHelper.Open(store.GetFullPath(bundle) ?? throw new FileNotFoundException("File not found: " + bundle));
        SafeFile.Write(target, source.CopyTo);
    }

    private void CopyNew(string file)
    {
        var name = Path.GetFileName(file);
        var containerPath = store.ReadContainerPath(file) ?? throw new InvalidDataException("It is no readable bundle.");
        var entry = new AssetbundleInfo(name, containerPath, DependenciesOf(name));
        lock (writing)
        {
            CopyBundle(entry);
            CopyLog.Append(LogFile, entry);
        }
    }

    private void Attempt(string bundle, int total, Action copy)
    {
        try
        {
            copy();
        }
        catch (Exception failure)
        {
            Interlocked.Increment(ref failed);
            report.Error("Skipped " + Path.GetFileName(bundle), failure);
        }
        report.SetHint($"Copying: {Interlocked.Increment(ref done)}/{total}");
    }
}

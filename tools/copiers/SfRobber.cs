using System.Text;
using Oxbrill;

namespace Corvane3.Tools.Copiers;

/// <summary>Lists the addressable bundles of the third edition, and copies those that depend on no other.</summary>
public sealed class SfRobber(string source, string destination, ICopyReport report)
{
    public const string DefaultDestination = "StreamingAssets/Starfold/";

    private const int NameLength = 36;

    private string ListFile => Path.Combine(destination, CopyLog.FileName);

    public bool HasList => File.Exists(ListFile);

    /// <summary>Scans the source folder and writes the list. Returns the number of bundles that could not be read.</summary>
    public int RefreshList()
    {
        var files = Directory.GetFiles(source).Order(StringComparer.Ordinal).ToList();
        var list = new StringBuilder();
        var failed = ForEach(files, file =>
        {
            var (bytes, inner) = BundleStore.Decompress(file);
            var cab = inner.Replace(".resource", "").Replace(".resS", "").Replace(".sharedAssets", "");
            list.Append(CopyLog.Format(new AssetbundleInfo(Path.GetFileName(file), cab, GetDependencise(Path.GetFileName(file), bytes))));
        });
        SafeFile.WriteText(ListFile, list.ToString());
        return failed;
    }

    /// <summary>Returns the number of bundles that could not be copied. What an earlier run copied stays.</summary>
    public int Copy() => ForEach([.. CopyLog.Read(ListFile).Where(entry => entry.dependencies.Count == 0).Select(entry => entry.path)], bundle =>
    {
        var name = ImportHelper.PlainName(bundle);
        var target = Path.Combine(destination, "Copy", name);
        if (File.Exists(target)) return;
        using var from = File.OpenRead(Path.Combine(source, name));
        SafeFile.Write(target, from.CopyTo);
    });

    /// <summary>The dependency table follows the bundle's own name. It is trusted only if it is found exactly once.</summary>
    public List<string> GetDependencise(string name, ReadOnlySpan<byte> bytes)
    {
        var starts = new List<int>();
        for (var i = 0; i + 20 <= bytes.Length; i++)
            if (bytes[i..].StartsWith(".bundle\0\u0005\0\0\0"u8) && bytes[(i + 12)..] is [_, 0, 0, 0, _, (byte)'a', (byte)'b', (byte)'-', ..])
                starts.Add(i + 16);
        if (starts.Count != 1)
        {
            report.Info(Loc.Text(starts.Count == 0 ? "Not found: @ui" : "Found more than one: ") + name);
            return [];
        }

        var names = new List<string>();
        for (var rest = bytes[starts[0]..]; rest.Length >= NameLength; rest = rest[(NameLength + 4)..])
        {
            names.Add(Encoding.UTF8.GetString(rest[..NameLength]));
            if (rest[NameLength..] is not [NameLength, 0, 0, 0, ..]) break;
        }
        return names;
    }

    private int ForEach(List<string> bundles, Action<string> work)
    {
        if (new BundleStore([source], report).Contains(destination)) throw new IOException("The destination lies inside the source folder.");
        var failed = 0;
        foreach (var (index, bundle) in bundles.Index())
        {
            report.SetHint($"{index}/{bundles.Count}");
            try
            {
                work(bundle);
            }
            catch (Exception failure)
            {
                failed++;
                report.Error("Skipped " + Path.GetFileName(bundle), failure);
            }
        }
        return failed;
    }
}

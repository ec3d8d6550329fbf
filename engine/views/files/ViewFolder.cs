using System.Xml.Linq;
using Corvane3.Engine.Packs;

namespace Corvane3.Engine.Views;

/// <summary>
/// Finds view files by address: "rooms/list" is rooms/list.xml. A file named "mats/mat_{code}.xml" serves every address of
/// that form, and each row of a <see cref="ViewTable"/> is a view too. Files that changed are read anew.
/// </summary>
internal sealed class ViewFolder(string folder)
{
    private const string Ending = ".xml";
    private readonly Dictionary<string, (DateTime Time, XElement Root)> read = new(StringComparer.Ordinal);
    private readonly Lazy<Dictionary<string, string>> tableOfRow =
        new(() => ViewTable.Index(folder, FilesIn(folder).Where(ViewTable.Is).Select(table => table + Ending)));
    private List<NamePattern>? patterns;

    /// <summary>The addresses of all files and table rows; patterns as they are written.</summary>
    public IEnumerable<string> Addresses() => FilesIn(folder).Where(file => !ViewTable.Is(file)).Union(tableOfRow.Value.Keys).Order();

    public ViewFile? Find(string address)
    {
        if (address.Contains("..", StringComparison.Ordinal) || Path.IsPathRooted(address)) return null;
        if (File.Exists(PathOf(address))) return Open(address, address, new Dictionary<string, string>());
        if (tableOfRow.Value.TryGetValue(address, out var table))
            return ViewTable.Row(Open(address, table[..^Ending.Length], new Dictionary<string, string>()));
        patterns ??= [.. Addresses().Where(NamePattern.Is).OrderByDescending(known => known.Length).Select(known => new NamePattern(known))];
        foreach (var pattern in patterns)
            if (pattern.Match(address) is { } values) return Open(address, pattern.Name, values);
        return null;
    }

    /// <summary>When the newest of these files changed.</summary>
    public DateTime Newest(IEnumerable<string> paths) => paths.Max(path => File.GetLastWriteTimeUtc(Path.Combine(folder, path)));

    private static IEnumerable<string> FilesIn(string folder) =>
        from path in Directory.Exists(folder) ? Directory.EnumerateFiles(folder, "*" + Ending, SearchOption.AllDirectories) : []
        select Path.GetRelativePath(folder, path)[..^Ending.Length].Replace('\\', '/');

    private ViewFile Open(string address, string known, IReadOnlyDictionary<string, string> values)
    {
        var (path, time) = (known + Ending, File.GetLastWriteTimeUtc(PathOf(known)));
        if (!read.TryGetValue(known, out var file) || file.Time != time)
            read[known] = file = (time, ViewFile.Read(PathOf(known), path));
        return new ViewFile(address, path, file.Root, values);
    }

    private string PathOf(string address) => Path.Combine(folder, address + Ending);
}

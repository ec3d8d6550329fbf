using System.IO.Compression;
using System.IO.Enumeration;
using System.Text.RegularExpressions;

namespace Oxbrill;

/// <summary>What happens to a file before it is parsed: joining its numbered parts and unwrapping its compression.</summary>
public static partial class ImportHelper
{
    private static readonly EnumerationOptions Everything = new() { RecurseSubdirectories = true, AttributesToSkip = 0 };

    /// <summary>The last segment of a stored path, safe to use as a file name.</summary>
    public static string PlainName(string path)
    {
        var name = path[(path.LastIndexOfAny(['/', '\\', ':']) + 1)..].Replace('\0', '_');
        return name is "" or "." or ".." ? "_" : name;
    }

    /// <summary>"a.assets" for "a.assets.split3"; null for a path that is no numbered part.</summary>
    public static string? JoinedPath(string path) => SplitPart().Match(path) is { Success: true } part ? path[..part.Index] : null;

    /// <summary>The files to load: the whole ones first, then one path for each set of parts.</summary>
    public static string[] ProcessingSplitFiles(IReadOnlyCollection<string> selection) =>
        [.. selection.Where(path => JoinedPath(path) == null).Union(selection.Select(JoinedPath).OfType<string>().Where(Exists))];

    /// <summary>Whether the file is there, whole or in parts.</summary>
    public static bool Exists(string path) => File.Exists(path) || File.Exists(path + ".split0");

    /// <summary>Looks for a file in a folder, and then below it.</summary>
    public static string? Find(string folder, string name)
    {
        var direct = Path.Combine(folder, name);
        if (Exists(direct)) return direct;
        if (!Directory.Exists(folder)) return null;
        return Below(folder, isFolder: true).Select(inner => Path.Combine(inner, name)).FirstOrDefault(Exists);
    }

    /// <summary>All files or all folders below a folder. Linked folders are not entered: they may lead back up.</summary>
    internal static IEnumerable<string> Below(string folder, bool isFolder) =>
        new FileSystemEnumerable<string>(folder, (ref entry) => entry.ToSpecifiedFullPath(), Everything)
        {
            ShouldIncludePredicate = (ref entry) => entry.IsDirectory == isFolder,
            ShouldRecursePredicate = (ref entry) => (entry.Attributes & FileAttributes.ReparsePoint) == 0,
        };

    /// <summary>Opens a file, or joins its parts. A gap in their numbers is an error.</summary>
    public static Stream Open(string path)
    {
        if (File.Exists(path) || !Exists(path)) return new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);

        var whole = Path.GetFullPath(path);
        var count = Directory.EnumerateFiles(Path.GetDirectoryName(whole)!).Count(file => JoinedPath(file) == whole);
        var parts = Enumerable.Range(0, count).Select(number => new FileInfo($"{path}.split{number}")).ToList();
        var joined = ScratchStream.Create(parts.Sum(part => part.Length));
        foreach (var part in parts)
        {
            using var source = part.OpenRead();
            source.CopyTo(joined);
        }
        joined.Position = 0;
        return joined;
    }

    public static FileReader DecompressGZip(FileReader reader) => Unwrap(reader, new GZipStream(reader.BaseStream, CompressionMode.Decompress));

    public static FileReader DecompressBrotli(FileReader reader) => Unwrap(reader, new BrotliStream(reader.BaseStream, CompressionMode.Decompress));

    private static FileReader Unwrap(FileReader reader, Stream decoder)
    {
        using (decoder) return new FileReader(reader.FullPath, reader.Budget.Drain(decoder), reader);
    }

    [GeneratedRegex(@"\.split\d+$")]
    private static partial Regex SplitPart();
}

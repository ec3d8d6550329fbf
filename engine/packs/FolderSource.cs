namespace Corvane3.Engine.Packs;

/// <summary>
/// The files of a folder by their paths, with or without their endings. A file whose name holds words in braces serves all
/// addresses of that form that have no file of their own.
/// </summary>
/// <param name="open">Opens a file of the folder by its whole path.</param>
public sealed class FolderSource(string folder, Func<string, Stream> open) : IAssetSource
{
    private readonly Lazy<Listing> listing = new(() => new Listing(folder));

    public bool Has(string address) => Find(address) is not null;

    public Stream? Open(string address) => Find(address) is { } file ? open(Path.Combine(folder, file)) : null;

    /// <summary>The file that serves an address, as a path in the folder.</summary>
    public string? Find(string address)
    {
        address = address.Replace('\\', '/');
        if (address.Length == 0 || Path.IsPathRooted(address) || address.Split('/').Contains("..")) return null;
        return File.Exists(Path.Combine(folder, address)) ? address : listing.Value.Find(address);
    }

    private sealed class Listing
    {
        private readonly Dictionary<string, string> files = new(StringComparer.OrdinalIgnoreCase);
        private readonly List<(NamePattern Pattern, string File)> patterns = [];

        public Listing(string folder)
        {
            if (!Directory.Exists(folder)) return;
            var paths = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
                .Select(path => Path.GetRelativePath(folder, path).Replace('\\', '/'));
            foreach (var file in paths.Order(StringComparer.Ordinal))
            {
                var name = Path.ChangeExtension(file, null);
                files.TryAdd(name, file);
                files.TryAdd(file, file);
                if (NamePattern.Is(name)) patterns.Add((new NamePattern(name), file));
            }
            patterns.Sort((a, b) => b.File.Length - a.File.Length); // the one that says most comes first
        }

        public string? Find(string address) =>
            files.GetValueOrDefault(address) ?? patterns.Find(known => known.Pattern.Match(address) is not null).File;
    }
}

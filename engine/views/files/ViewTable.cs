using System.Xml.Linq;

namespace Corvane3.Engine.Views;

/// <summary>
/// A file "NAME.table.xml" whose rows are views in its folder. A row names a maker, the addresses it serves, and the values
/// for the maker's parameters.
/// </summary>
internal static class ViewTable
{
    /// <summary>The attribute of a row that lists its names, separated by white space.</summary>
    public const string Names = "for";

    public static bool Is(string address) => address.EndsWith(".table", StringComparison.Ordinal);

    /// <summary>Maps the address of every row to the path of its table.</summary>
    public static Dictionary<string, string> Index(string folder, IEnumerable<string> paths)
    {
        var index = new Dictionary<string, string>(StringComparer.Ordinal);
        foreach (var path in paths)
        {
            var prefix = path[..(path.LastIndexOf('/') + 1)];
            foreach (var row in ViewFile.Read(Path.Combine(folder, path), path).Elements())
                foreach (var name in NamesOf(row))
                    if (!index.TryAdd(prefix + name, path))
                        throw new ViewException(ViewFile.OriginOf(row, path), $"{name} already has a row in {index[prefix + name]}");
        }
        return index;
    }

    /// <summary>Narrows a table to the row of its address. Null if the row was removed since the index was built.</summary>
    public static ViewFile? Row(ViewFile table)
    {
        var name = table.Address[(table.Address.LastIndexOf('/') + 1)..];
        return table.Root.Elements().FirstOrDefault(row => NamesOf(row).Contains(name)) is { } found ? table with { Root = found } : null;
    }

    /// <summary>The folder of the makers if the element is a row, else null.</summary>
    public static string? MakersOf(XElement element) =>
        element.Parent is { Parent: null, Name.LocalName: "table" } table ? table.Attribute("makers")?.Value ?? ViewLibrary.Pieces : null;

    private static string[] NamesOf(XElement row) => row.Attribute(Names)?.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];
}

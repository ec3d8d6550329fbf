using System.Reflection;
using Corvane3.Engine.Scene;

namespace Corvane3.Edition;

/// <summary>The edition's script classes that have no type of their own here.</summary>
public sealed class ClassTables
{
    private const string ResourceFolder = "edition/";
    private static readonly Assembly[] Working = [typeof(ClassTables).Assembly, typeof(Program).Assembly, typeof(Component).Assembly];
    private static readonly Lazy<ClassTables> Embedded = new(() => new ClassTables());

    private readonly Dictionary<(string Name, int Arity), ClassRow> byName = [];
    private readonly Dictionary<string, Type> realTypes = [];

    private ClassTables()
    {
        var assembly = typeof(ClassTables).Assembly;
        foreach (var table in assembly.GetManifestResourceNames().Where(name => name.StartsWith(ResourceFolder, StringComparison.Ordinal)).Order())
        {
            using var text = new StreamReader(assembly.GetManifestResourceStream(table)!);
            Rows.AddRange(new TableReader(table).Read(text));
        }
        foreach (var row in Rows.Where(row => row.Kind != ClassKind.Rest)) byName.Add((Dotted(row.FullName), row.TypeParameters.Count), row);
        foreach (var type in Working.SelectMany(known => known.GetExportedTypes())) realTypes[Dotted(type.FullName!)] = type;
    }

    /// <summary>The tables, read at first use.</summary>
    public static ClassTables All => Embedded.Value;

    public List<ClassRow> Rows { get; } = [];

    /// <summary>Finds a class by its full name, with "/" or "." before a nested class.</summary>
    public ClassRow? Find(string fullName) => byName.GetValueOrDefault((Dotted(fullName), 0));

    public Type? RealType(string fullName) => realTypes.GetValueOrDefault(Dotted(fullName));

    /// <summary>The class itself; a generic one with "any object" for its parameters.</summary>
    public static FoundType TypeOf(ClassRow row) => new(row.Name, [.. row.TypeParameters.Select(_ => TypeWords.AnyObject)], row);

    /// <summary>Looks up a type that the row of <paramref name="user"/> names: in that class, in its outer classes, in its namespace, anywhere.</summary>
    public FoundType Resolve(TypeName type, FoundType user)
    {
        var row = user.Row!;
        var arguments = type.Arguments.Select(argument => Resolve(argument, user)).ToList();
        for (var scope = row; scope is not null; scope = scope.Outer)
        {
            var parameter = scope.TypeParameters.Select(name => name.Name).ToList().IndexOf(type.Name);
            if (parameter >= 0) return scope == row ? user.Arguments[parameter] : TypeWords.AnyObject;
        }
        foreach (var name in Prefixes(row).Select(prefix => prefix + type.Name))
        {
            if (byName.TryGetValue((name, arguments.Count), out var found)) return new FoundType(type.Name, arguments, found);
            if (realTypes.TryGetValue(name, out var real)) return new FoundType(type.Name, arguments, Real: real);
        }
        return new FoundType(type.Name, arguments);
    }

    /// <summary>The class and its bases, the class first. The last may be a type of our own or a word for a class of the engine.</summary>
    public IEnumerable<FoundType> Lineage(FoundType type)
    {
        for (FoundType? at = type; at is not null; at = at.Row is { Base: { } parent, IsEnumeration: false } ? Resolve(parent, at) : null)
            yield return at;
    }

    /// <summary>The class, its bases, and then the interfaces of them all.</summary>
    public IEnumerable<FoundType> Ancestry(FoundType type) => Lineage(type).Concat(
        from generation in Lineage(type)
        from contract in generation.Row?.Interfaces ?? []
        from ancestor in Ancestry(Resolve(contract, generation))
        select ancestor);

    /// <summary>The stored fields in their stored order: from the topmost listed base down.</summary>
    public IEnumerable<(string Name, FoundType Type)> StoredFields(FoundType type) =>
        from generation in Lineage(type).Reverse()
        from field in generation.Row?.Fields ?? []
        where field.IsStored || (field.Type is not null && generation.Row!.Kind == ClassKind.Class && type.Row!.IsRecord)
        select (field.Name, Resolve(field.Type!, generation));

    private IEnumerable<string> Prefixes(ClassRow row)
    {
        for (var scope = row; scope is not null; scope = scope.Outer) yield return Dotted(scope.FullName) + ".";
        if (row.Namespace.Length > 0) yield return row.Namespace + ".";
        yield return "";
    }

    private static string Dotted(string name) => name.Replace('/', '.').Replace('+', '.');
}

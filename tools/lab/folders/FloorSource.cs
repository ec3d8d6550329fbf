using System.Reflection;
using System.Xml.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Corvane3.Tools.Lab.Folders;

/// <summary>
/// Asks the compiler which folders of a floor use each other. A folder uses what its files name; inferred types don't count.
/// Files that lie in no folder are left out.
/// </summary>
public static class FloorSource
{
    public static List<FolderUse> Uses(string floor)
    {
        var compilation = Compile(Path.Combine(Places.Root, floor));
        return [.. compilation.SyntaxTrees.AsParallel().SelectMany(tree => UsesOf(tree, compilation)).OrderBy(use => (use.File, use.Line))];

        IEnumerable<FolderUse> UsesOf(SyntaxTree tree, Compilation compilation)
        {
            if (FolderOf(tree) is not { } from) yield break;
            var model = compilation.GetSemanticModel(tree);
            foreach (var node in tree.GetRoot().DescendantNodes())
            {
                if (node is not (SimpleNameSyntax { IsVar: false } or ImplicitObjectCreationExpressionSyntax)) continue;
                var found = model.GetSymbolInfo(node);
                if ((found.Symbol ?? found.CandidateSymbols.FirstOrDefault()) is not { } symbol || symbol is INamedTypeSymbol && IsQualifier(node)) continue;
                if (FolderOf(FileOf(symbol)) is not { } to || to == from) continue;
                var line = tree.GetLineSpan(node.Span).StartLinePosition.Line + 1;
                yield return new(from, to, NameOf(symbol), Path.GetRelativePath(Places.Root, tree.FilePath), line);
            }
        }

        string? FolderOf(SyntaxTree? file) =>
            file != null && Path.GetRelativePath(Path.Combine(Places.Root, floor), file.FilePath).Split(Path.DirectorySeparatorChar) is [not "..", _, ..] parts
                ? parts[0] : null;
    }

    /// <summary>Where a type or one of its members is declared; for a type in parts, the file that is named after it.</summary>
    private static SyntaxTree? FileOf(ISymbol symbol)
    {
        if (symbol is IMethodSymbol { ReducedFrom: { } extension }) symbol = extension;
        if (symbol is not INamedTypeSymbol and not { ContainingType: not null }) return null;
        var files = symbol.OriginalDefinition.DeclaringSyntaxReferences.Select(part => part.SyntaxTree);
        return files.MinBy(file => Path.GetFileName(file.FilePath).Length) ?? (symbol.ContainingType is { } type ? FileOf(type) : null);
    }

    /// <summary>Whether a member is named behind it, which may be declared in another part of the type.</summary>
    private static bool IsQualifier(SyntaxNode name)
    {
        if (name.Parent is MemberAccessExpressionSyntax outer && outer.Name == name || name.Parent is QualifiedNameSyntax full && full.Right == name)
            name = name.Parent;
        return name.Parent is MemberAccessExpressionSyntax access && access.Expression == name || name.Parent is QualifiedNameSyntax type && type.Left == name;
    }

    private static string NameOf(ISymbol symbol) => symbol switch
    {
        INamedTypeSymbol => symbol.Name,
        IMethodSymbol { MethodKind: MethodKind.Constructor } => symbol.ContainingType.Name,
        _ => $"{symbol.ContainingType.Name}.{symbol.Name}",
    };

    /// <summary>What source generators add stays missing: nobody else names it.</summary>
    private static CSharpCompilation Compile(string folder)
    {
        var project = Directory.GetFiles(folder, "*.csproj").SingleOrDefault() ?? throw new LabUsageException($"there is no project in {folder}");
        var name = Path.GetFileNameWithoutExtension(project);
        var assembly = Assembly.Load(XDocument.Load(project).Descendants("AssemblyName").FirstOrDefault()?.Value ?? name);
        var configuration = Path.GetFileName(Path.TrimEndingDirectorySeparator(AppContext.BaseDirectory));
        var usings = Path.Combine(Places.Root, "build", "obj", name, configuration, $"{name}.GlobalUsings.g.cs");
        var trees = Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories).Append(usings).AsParallel()
            .Select(path => CSharpSyntaxTree.ParseText(File.ReadAllText(path), path: path));
        return CSharpCompilation.Create(assembly.GetName().Name, trees, ReferencesOf(assembly),
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary, allowUnsafe: true));
    }

    private static IEnumerable<MetadataReference> ReferencesOf(Assembly assembly)
    {
        var known = assembly.GetReferencedAssemblies().Select(name => name.Name).ToHashSet();
        return from path in ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
               where !path.StartsWith(AppContext.BaseDirectory, StringComparison.Ordinal) || known.Contains(Path.GetFileNameWithoutExtension(path))
               select MetadataReference.CreateFromFile(path);
    }
}
